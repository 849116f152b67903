namespace Vantoq.App;

/// <summary>
/// The pupil fills the boxes of the question's widget (method 11). The question puts two copies of it into the answer area:
/// one to fill in, and a hidden one for the right answer.
/// </summary>
public class TextBoxPrefabAnswer : FatherOfTheAnswer
{
    protected virtual SceneObject PupilsCopy => Main.AnsParents!.Children[^2];
    protected virtual SceneObject CorrectCopy => Main.AnsParents!.Children[^1];
    /// <summary>The boxes are the children of a copy's second child.</summary>
    protected virtual List<InputField> Boxes(SceneObject copy) => [.. copy.Children[1].Children.OfType<InputField>().Take(Question.answerNum)];
    List<string> Typed => [.. Boxes(PupilsCopy).Select(box => AnswerText.Clean(box.Value))];

    /// <summary>What is right in each box.</summary>
    protected virtual string[] Correct => Question.theCorrectAnswer.Split('!');
    /// <summary>Judges every box and the whole; an empty box stays open.</summary>
    protected virtual (bool IsRight, Verdict[] Boxes) Judge(IReadOnlyList<string> typed, string[] correct) => BoxMarking.InOrder(typed, correct);
    /// <summary>A filled box as results keep it.</summary>
    protected virtual string Stored(string typed, string correct) => AnswerText.Stored(typed, correct);

    // ---- marking

    public override bool getResult() => Judge(Typed, Correct).IsRight;
    public override bool checkResult(ref string studentAnswer)
    {
        var (typed, correct) = (Typed, Correct);
        var (right, verdicts) = Judge(typed, correct);
        studentAnswer = string.Join('!', typed.Select((text, i) => text == "" ? NoAnswer.Text : Stored(text, correct.ElementAtOrDefault(i) ?? "")));
        ShowMarked(verdicts, correct, right);
        return right;
    }

    void ShowMarked(Verdict[] verdicts, string[] correct, bool right)
    {
        foreach (var (box, verdict) in Boxes(PupilsCopy).Zip(verdicts))
        {
            box.Mark(verdict);
            box.Interactable = false;
        }
        foreach (var (box, part) in Boxes(CorrectCopy).Zip(correct))
        {
            box.Value = AnswerText.AsTyped(part);
            box.Mark(Verdict.Right);
        }
        CorrectCopy.Active = !right;
    }

    // ---- stored answers

    public override string getNoAnswerString() => new('!', Math.Max(0, Question.answerNum - 1));
    public override string getStudentAnswer() => string.Join('!', Typed);
    public override string getStuAnswerForDB() => string.Join('!', Typed.Select(text => text == "" ? NoAnswer.Text : text));

    public override void setStudentAnswer(string stuAnswer)
    {
        Fill(stuAnswer.Split('!'));
        CorrectCopy.Active = false;
    }
    void Fill(string[] parts)
    {
        foreach (var (box, part) in Boxes(PupilsCopy).Zip(parts)) box.Value = NoAnswer.Is(part) ? "" : part;
    }

    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        Fill(stuAnswer);
        var (right, verdicts) = Judge(Typed, correctAnswers);
        if (isCorrect == "1") (right, verdicts) = (true, [.. verdicts.Select(_ => Verdict.Right)]);
        ShowMarked(verdicts, correctAnswers, right);
    }
}

/// <summary>The same, in any order (method 16).</summary>
public sealed class TextBoxPrefabManyAnswer : TextBoxPrefabAnswer
{
    protected override (bool, Verdict[]) Judge(IReadOnlyList<string> typed, string[] correct) => BoxMarking.InAnyOrder(typed, correct);
}

/// <summary>Many answers can be right: the boxes are tested by conditions, and the right answer is an example (method 15).</summary>
public sealed class TextBoxPrefabRelativeAnswer : TextBoxPrefabAnswer
{
    protected override string[] Correct => Question.answer0.Split('!');
    protected override (bool, Verdict[]) Judge(IReadOnlyList<string> typed, string[] correct) => BoxConditions.Judge(Question.correctAnswer, typed);
}
