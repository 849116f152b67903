namespace Vantoq.Questions;

/// <summary>
/// The pupil fills the boxes of the question's widget (method 11). The question puts two copies of it into the answer area:
/// one to fill in, and a hidden one for the right answer.
/// </summary>
public class TextBoxPrefabAnswer : FatherOfTheAnswer
{
    protected virtual SceneObject PupilsCopy => Widget.PupilsCopy;
    protected virtual SceneObject CorrectCopy => Widget.CorrectCopy;

    /// <summary>The boxes are the children of a copy's second child.</summary>
    protected virtual IEnumerable<InputField> Boxes(SceneObject copy) =>
        copy.Children[1].Children.OfType<InputField>().Take(Question.answerNum);

    /// <summary>What the pupil has given, part by part.</summary>
    protected virtual List<string> Given => [.. Boxes(PupilsCopy).Select(AnswerBoxes.Typed)];

    /// <summary>What is right for each part.</summary>
    protected virtual string[] Correct => Question.theCorrectAnswer.Split('!');

    (bool IsRight, Verdict[] Parts) Judge(IReadOnlyList<string> given, string[] correct) => MarkingOf(Question)(given, correct);

    /// <summary>How the answers to an instance are judged, apart from any screen.</summary>
    public virtual BoxJudge MarkingOf(Question question)
    {
        var (text, all, beside, judge) = (question.ShownText, AllOf(question), Beside(question), JudgeOf(question));
        HashSet<int> exponents = [.. BoxNumbers.ExponentsOf(question)];
        return (given, correct) =>
        {
            var isBegun = given.Any(part => part != "");
            var judged = judge([.. given.Select((part, i) => part == "" ? Unwritten(i, isBegun) : Bare(part, i))], correct);
            return (judged.IsRight, [.. judged.Parts.Zip(given, (verdict, part) => part == "" ? Verdict.Open : verdict)]);
        };

        string Unwritten(int i, bool isBegun) =>
            !isBegun ? ""
            : exponents.Contains(i) ? "1"
            : question.emptyIsNone ? "0"
            : "";

        string Bare(string part, int i) =>
            question.Meant(AnswerText.WithoutComma(TypedNumber.Read(part, $"{text}\n{BoxNumbers.RowOf(question, i)}", beside), all), i);
    }

    /// <summary>Judges the numbers, without units and names of things.</summary>
    protected virtual BoxJudge JudgeOf(Question question)
    {
        var numbers = BoxNumbers.Of(question);
        return (given, correct) => BoxMarking.InOrder(given, correct, numbers);
    }

    /// <summary>A part as results keep it.</summary>
    protected virtual string Stored(string given) => AnswerText.Stored(given);

    // ---- marking

    public override bool getResult() => AreRight(Given);

    protected override bool AreRight(IReadOnlyList<string> typed) => Judge(typed, Correct).IsRight;

    public override bool checkResult(ref string studentAnswer)
    {
        var (given, correct) = (Given, Correct);
        var (right, verdicts) = Judge(given, correct);
        studentAnswer = string.Join('!', given.Select(part => part == "" ? NoAnswer.Text : Stored(part)));
        ShowMarked(verdicts, correct);
        CorrectCopy.Active = !right;
        return right;
    }

    protected virtual void ShowMarked(Verdict[] verdicts, string[] correct)
    {
        foreach (var (box, verdict) in Boxes(PupilsCopy).Zip(verdicts))
            box.Mark(verdict);
        foreach (var (box, part) in Boxes(CorrectCopy).Zip(correct))
        {
            box.Value = NumberText.Grouped(AnswerText.AsTyped(part));
            box.Mark(Verdict.Right);
        }
    }

    // ---- stored answers

    public override bool IsComplete => Question.emptyIsNone || !Given.Contains("");

    public override string getNoAnswerString() => new('!', Math.Max(0, Question.answerNum - 1));

    public override string getStudentAnswer() => string.Join('!', Given);

    public override string getStuAnswerForDB() => string.Join('!', Given.Select(part => part == "" ? NoAnswer.Text : part));

    public override void setStudentAnswer(string stuAnswer) => Fill(stuAnswer.Split('!'));

    protected virtual void Fill(string[] parts)
    {
        foreach (var (box, part) in Boxes(PupilsCopy).Zip(parts))
            box.Value = NoAnswer.Is(part) ? "" : part;
    }

    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        Fill(stuAnswer);
        var (right, verdicts) = Judge(Given, correctAnswers);
        if (isCorrect == "1")
            (right, verdicts) = (true, [.. verdicts.Select(_ => Verdict.Right)]);
        ShowMarked(verdicts, correctAnswers);
        CorrectCopy.Active = !right;
    }
}

/// <summary>Boxes whose answers may stand in any order (method 16).</summary>
public sealed class TextBoxPrefabManyAnswer : TextBoxPrefabAnswer
{
    protected override BoxJudge JudgeOf(Question question)
    {
        var numbers = BoxNumbers.Of(question);
        return (given, correct) => BoxMarking.InAnyOrder(given, correct, numbers);
    }
}

/// <summary>Many answers can be right: the boxes are tested by conditions, and the right answer is an example (method 15).</summary>
public sealed class TextBoxPrefabRelativeAnswer : TextBoxPrefabAnswer
{
    protected override string[] Correct => Question.answer0.Split('!');

    protected override BoxJudge JudgeOf(Question question)
    {
        var (conditions, asDecimal) = (question.theSecondCorrectAnswer, question.asDecimal);
        return (given, _) =>
        {
            List<string> parts = [.. given.Select(part => asDecimal ? part.Replace("/", " of ").Replace("%", " of ") : part)]; // so that a fraction is no number
            var judged = BoxConditions.Judge(conditions, parts);
            return !judged.IsRight && BoxConditions.Judge(conditions, [.. parts.Select(AnswerText.WithPoint)]) is { IsRight: true } other
                ? other
                : judged;
        };
    }

    protected override string Stored(string given) => given;
}
