namespace Vantoq.Questions;

/// <summary>The pupil circles the pictures that answer the question (method 21). A second grid shows the right ones.</summary>
public sealed class ImageChoiceAnswerCircler : FatherOfTheAnswer
{
    static imageChoiceAnswerMgr Pupils => Widget.PupilsCopy.Need<imageChoiceAnswerMgr>();
    static imageChoiceAnswerMgr Correct => Widget.CorrectCopy.Need<imageChoiceAnswerMgr>();
    static List<int> Right => Numbers(Question.theCorrectAnswer.Split('!').Take(Question.answerNum));

    static List<int> Numbers(IEnumerable<string> parts) =>
        [.. parts.Select(part => int.TryParse(part, NumberText.Culture, out var number) ? number : -1).Where(number => number >= 0)];

    public override void storeAnswer() => Pupils.answerNum = Question.answerNum;

    public override void Mix() => Pupils.Mix();

    // ---- marking

    public override bool getResult() => ChoiceAnswer.IsRight(Pupils.AnswerStudnt, Right);

    public override bool checkResult(ref string studentAnswer)
    {
        studentAnswer = getStudentAnswer();
        return Mark(Right);
    }

    static bool Mark(List<int> right)
    {
        var isRight = ChoiceAnswer.IsRight(Pupils.AnswerStudnt, right);
        foreach (var grid in new[] { Pupils, Correct })
            grid.HideBottn();
        foreach (var number in Pupils.AnswerStudnt)
            Pupils.Mark(number, right.Contains(number) ? Verdict.Right : Verdict.Wrong);
        foreach (var number in right)
            Correct.Mark(number, Verdict.Right);
        Correct.Object.Active = !isRight;
        return isRight;
    }

    // ---- stored answers

    /// <summary>As many are circled as the text says, if it says how many.</summary>
    public override bool IsComplete => Question.emptyIsNone || Pupils.AnswerStudnt.Count >= Question.answerNum;

    public override string getStudentAnswer() => string.Join('!', Pupils.AnswerStudnt);

    public override void setStudentAnswer(string stuAnswer) => Circle(stuAnswer.Split('!'));

    static void Circle(string[] stored)
    {
        foreach (var number in Numbers(stored).Where(number => number < Pupils.buttons2.Count && !Pupils.AnswerStudnt.Contains(number)))
            Pupils.OnButtonClick(number);
    }

    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        Circle(stuAnswer);
        Mark(Numbers(correctAnswers));
    }
}
