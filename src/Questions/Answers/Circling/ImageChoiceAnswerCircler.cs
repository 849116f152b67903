namespace Vantoq.Questions;

/// <summary>The pupil circles the pictures that answer the question (answer method 21). A second grid of pictures shows the right ones.</summary>
public sealed class ImageChoiceAnswerCircler : FatherOfTheAnswer
{
    static imageChoiceAnswerMgr PupilsPictures => Widget.PupilsWidget.GetRequired<imageChoiceAnswerMgr>();
    static imageChoiceAnswerMgr SolutionPictures => Widget.RightAnswerWidget.GetRequired<imageChoiceAnswerMgr>();
    static List<int> CorrectNumbers => ParseNumbers(Question.theCorrectAnswer.Split('!').Take(Question.answerNum));

    /// <summary>The numbers of pictures in an answer. Parts that are no number, such as "no answer", are left out.</summary>
    static List<int> ParseNumbers(IEnumerable<string> parts) =>
        [.. parts.Select(part => int.TryParse(part, NumberText.Culture, out var number) ? number : -1).Where(number => number >= 0)];

    public override void storeAnswer() => PupilsPictures.answerNum = Question.answerNum;

    public override void ShuffleChoices() => PupilsPictures.ShufflePictures();

    // ---- marking

    public override bool getResult() => ChoiceAnswer.IsRight(PupilsPictures.AnswerStudnt, CorrectNumbers);

    public override bool checkResult(ref string studentAnswer)
    {
        studentAnswer = getStudentAnswer();
        return MarkPictures(CorrectNumbers);
    }

    static bool MarkPictures(List<int> correctNumbers)
    {
        var isRight = ChoiceAnswer.IsRight(PupilsPictures.AnswerStudnt, correctNumbers);
        foreach (var grid in new[] { PupilsPictures, SolutionPictures })
            grid.HideBottn();
        foreach (var number in PupilsPictures.AnswerStudnt)
            PupilsPictures.Mark(number, correctNumbers.Contains(number) ? Verdict.Right : Verdict.Wrong);
        foreach (var number in correctNumbers)
            SolutionPictures.Mark(number, Verdict.Right);
        SolutionPictures.Owner.Active = !isRight;
        return isRight;
    }

    // ---- stored answers

    /// <summary>
    /// Whether the pupil has circled as many pictures as are right. Where an empty answer can be right, any number of circles will do.
    /// </summary>
    public override bool IsComplete => Question.treatsEmptyAsZero || PupilsPictures.AnswerStudnt.Count >= Question.answerNum;

    public override string getStudentAnswer() => string.Join('!', PupilsPictures.AnswerStudnt);

    public override void setStudentAnswer(string stuAnswer) => CircleStored(stuAnswer.Split('!'));

    static void CircleStored(string[] stored)
    {
        foreach (
            var number in ParseNumbers(stored)
                .Where(number => number < PupilsPictures.buttons2.Count && !PupilsPictures.AnswerStudnt.Contains(number))
        )
            PupilsPictures.OnButtonClick(number);
    }

    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        CircleStored(stuAnswer);
        MarkPictures(ParseNumbers(correctAnswers));
    }
}
