namespace Vantoq.Questions;

/// <summary>The pupil types the answer into one field (method 5). A second one shows the right answer where it is needed.</summary>
public sealed class TextBoxAnswerMethod : FatherOfTheAnswer
{
    static InputField Pupils => Screen.TypedAnswer!;
    static InputField Second => Screen.RightAnswer!;

    static string Correct => WithoutUnit(Question.theCorrectAnswer.Split('!')[0]);

    /// <summary>Some answers carry their unit behind formula spaces; the number alone is typed.</summary>
    static string WithoutUnit(string answer) => answer.Split(@"\ \ \")[0];

    public override void storeAnswer()
    {
        clearUiA();
        Pupils.Active = true;
    }

    public override bool getResult() => AreRight([Pupils.Value]);

    protected override bool AreRight(IReadOnlyList<string> typed) => MarkingOf(Question)(typed, [Correct]).IsRight;

    /// <summary>How the answers to an instance are judged, apart from any screen.</summary>
    public static BoxJudge MarkingOf(Question question)
    {
        var text = question.ShownText;
        var all = AllOf(question);
        var beside = Beside(question);
        var gaps = LineWithGap.AllOf(question);
        var asDecimal = question.asDecimal;
        return (given, correct) =>
        {
            var (typed, right) = (TypedNumber.Read(given[0], text, beside), WithoutUnit(correct[0]));
            if (!asDecimal)
                typed = AnswerText.WithoutComma(typed, all);
            var isRight = !AnswerText.IsTask(typed, all) && AnswerText.IsRight(typed, right, asDecimal);
            return (isRight || gaps.Exists(line => line.IsFilled(given[0], right)), []);
        };
    }

    public override bool checkResult(ref string studentAnswer)
    {
        var (typed, right) = (getStudentAnswer(), getResult());
        studentAnswer = typed == "" ? "" : AnswerText.Stored(typed);
        var verdict =
            right ? Verdict.Right
            : typed == "" ? Verdict.Open
            : Verdict.Wrong;
        Pupils.Mark(verdict);
        if (!right)
        {
            Show(Second, Correct, Verdict.Right);
            Name(pupils: Pupils, right: Second);
        }
        return right;
    }

    public override string getStudentAnswer() => Pupils.Typed();

    public override void setStudentAnswer(string stuAnswer) => Pupils.Value = stuAnswer;

    /// <summary>The right answer stands above the pupil's.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        clearUiA();
        Show(Pupils, WithoutUnit(correctAnswers[0]), Verdict.Right);
        Show(Second, NoAnswer.Is(stuAnswer[0]) ? NoAnswer.Text : stuAnswer[0], isCorrect == "1" ? Verdict.Right : Verdict.Wrong);
        Name(pupils: Second, right: Pupils);
    }

    static void Name(InputField pupils, InputField right)
    {
        pupils.AddTab(AnswerTab.Pupils);
        right.AddTab(AnswerTab.Right);
    }

    static void Show(InputField field, string answer, Verdict verdict)
    {
        (field.Active, field.Value) = (true, AnswerText.AsTyped(answer));
        field.Mark(verdict);
    }
}
