namespace Vantoq.Questions;

/// <summary>The pupil circles the pictures that answer the question (answer method 21). A second grid of pictures shows the right ones.</summary>
public sealed class ImageChoiceAnswerCircler : FatherOfTheAnswer
{
    static imageChoiceAnswerMgr PupilsGrid => Widget.PupilsWidget.GetRequired<imageChoiceAnswerMgr>();
    static imageChoiceAnswerMgr SolutionGrid => Widget.RightAnswerWidget.GetRequired<imageChoiceAnswerMgr>();
    static List<int> CorrectPictureNumbers => ParsePictureNumbers(Question.theCorrectAnswer.Split('!').Take(Question.answerNum));

    /// <summary>The numbers of pictures in an answer. Parts that are no number, such as "no answer", are left out.</summary>
    static List<int> ParsePictureNumbers(IEnumerable<string> parts) =>
        [.. parts.Select(part => int.TryParse(part, NumberText.Culture, out var number) ? number : -1).Where(number => number >= 0)];

    /// <summary>Tells the grid of pictures how many of them the pupil should circle.</summary>
    public override void storeAnswer() => PupilsGrid.answerNum = Question.answerNum;

    public override void ShuffleChoices() => PupilsGrid.ShufflePictures();

    // ---- marking

    public override bool getResult() => ChoiceAnswer.IsRight(PupilsGrid.AnswerStudnt, CorrectPictureNumbers);

    /// <summary>Marks the circled pictures, and returns whether they are right. The parameter receives the pupil's answer.</summary>
    public override bool checkResult(ref string studentAnswer)
    {
        studentAnswer = getStudentAnswer();
        return MarkPictures(CorrectPictureNumbers);
    }

    static bool MarkPictures(List<int> correctNumbers)
    {
        var isRight = ChoiceAnswer.IsRight(PupilsGrid.AnswerStudnt, correctNumbers);
        foreach (var grid in new[] { PupilsGrid, SolutionGrid })
            // This doesn't hide the pictures. It only locks them.
            grid.HideBottn();
        foreach (var number in PupilsGrid.AnswerStudnt)
            PupilsGrid.Mark(number, correctNumbers.Contains(number) ? Verdict.Right : Verdict.Wrong);
        foreach (var number in correctNumbers)
            SolutionGrid.Mark(number, Verdict.Right);
        SolutionGrid.Owner.Active = !isRight;
        return isRight;
    }

    // ---- stored answers

    /// <summary>
    /// Whether the pupil has circled as many pictures as are right. Where an empty answer can be right, any number of circles will do.
    /// </summary>
    public override bool IsComplete => Question.treatsEmptyAsZero || PupilsGrid.AnswerStudnt.Count >= Question.answerNum;

    public override string getStudentAnswer() => string.Join('!', PupilsGrid.AnswerStudnt);

    public override void setStudentAnswer(string stuAnswer) => CircleStoredPictures(stuAnswer.Split('!'));

    static void CircleStoredPictures(string[] storedParts)
    {
        foreach (
            var number in ParsePictureNumbers(storedParts)
                .Where(number => number < PupilsGrid.buttons2.Count && !PupilsGrid.AnswerStudnt.Contains(number))
        )
            PupilsGrid.OnButtonClick(number);
    }

    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        CircleStoredPictures(stuAnswer);
        MarkPictures(ParsePictureNumbers(correctAnswers));
    }
}
