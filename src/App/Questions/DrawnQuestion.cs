namespace Vantoq.App;

/// <summary>
/// One instance of a question as its pupil meets it, drawn without a screen: the text, the labels for the picture or the
/// widget, the choices, and what counts as right.
/// </summary>
public sealed record DrawnQuestion(Question Question, string Text, List<string> Labels, List<string> Choices, string RightAnswer,
    List<string> Stored, IReadOnlyList<double> Variables, IReadOnlyList<string?> Shown)
{
    /// <summary>Stands for wrong answers in questions that offer none.</summary>
    const string Unused = ".";

    /// <summary>Where many answers are right, they hold these conditions.</summary>
    string Conditions { get; init; } = "";

    /// <summary>Marks an answer: a choice, a typed one, or what stands in the boxes with "!" between them.</summary>
    public bool IsRight(string answer)
    {
        var parts = answer.Split('!');
        return (Conditions.Contains("b0@") ? BoxConditions.Judge(Conditions, parts) : BoxMarking.InOrder(parts, RightAnswer.Split('!'))).IsRight;
    }

    /// <summary>A new instance, or a stored one.</summary>
    public static DrawnQuestion Of(Question entry, int state = 1, List<string>? stored = null)
    {
        entry.setState(state);
        var question = entry.GetClassQuestion();
        if (stored == null) question.getLimitations(); else question.setValues([.. stored, NumberText.Of(state)]);
        if (stored == null) question.AvoidEqualChoices();
        question.prepareUI(null!);
        var values = question.getValues();
        (question.solution1, question.solution2, question.solution3, question.solution4) = ("", "", "", "");
        question.getAnswer();
        question.checkAnswer();
        List<string> choices = [question.solution1, question.solution2, question.solution3, question.solution4];
        if (choices.Contains(Unused)) choices = []; // the answer is drawn, set or typed
        return new(question, question.ShownText.Trim(), [.. question.Labels], [.. choices.Where(choice => choice != "")], question.theCorrectAnswer,
            values, [.. question.Values], [.. question.AlsoShown]) { Conditions = question.theSecondCorrectAnswer };
    }
}
