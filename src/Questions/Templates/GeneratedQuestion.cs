namespace Vantoq.Questions;

/// <summary>
/// One instance of a question as its pupil meets it, drawn without a screen: the text, the labels for the picture or the
/// widget, the choices, and what counts as right.
/// </summary>
public sealed record GeneratedQuestion(
    Question Question,
    string Text,
    List<string> Labels,
    List<string> Choices,
    string RightAnswer,
    List<string> Stored,
    IReadOnlyList<double> Variables,
    IReadOnlyList<string?> Shown
)
{
    /// <summary>Stands for wrong answers in questions that offer none.</summary>
    const string Unused = ".";

    /// <summary>Marks an answer: the text of a choice, what was typed, or what stands in the boxes with "!" between them.</summary>
    public bool IsRight(string answer) => judge(answer.Split('!'), RightAnswer.Split('!')).IsRight;

    BoxJudge judge = null!;

    /// <summary>The answer method, or null if it needs a screen. Some questions ask for something else, depending on the method.</summary>
    static FatherOfTheAnswer? Asking(int way) =>
        AnswerMethods.All.GetValueOrDefault(way)?.Invoke() is { } method
        && method is ChoiceAnswer or TextBoxAnswerMethod or TextBoxPrefabAnswer
            ? method
            : null;

    /// <summary>A new instance, or a stored one, to be answered in this way, or else in the first one that suits it.</summary>
    public static GeneratedQuestion Of(Question entry, int state = 1, List<string>? stored = null, int way = 0)
    {
        var question = entry.InState(state);
        if (stored == null)
            question.getLimitations();
        else
            question.setValues(Topics.ForeignValues.Converted(question, [.. stored, NumberText.Of(state)]));
        var method = Asking(way != 0 ? way : question.ways.FirstOrDefault());
        if (way != 0 || question.ways.Count > 0)
            question.fixAnswerWay(method);
        if (stored == null)
            question.AvoidEqualChoices();
        question.prepareUI(null!);
        var values = question.getValues();
        (question.solution1, question.solution2, question.solution3, question.solution4) = ("", "", "", "");
        question.getAnswer();
        question.checkAnswer();
        List<string> choices = [question.solution1, question.solution2, question.solution3, question.solution4];
        if (choices.Contains(Unused) || method is TextBoxAnswerMethod)
            choices = []; // the answer is drawn, set or typed
        return new(
            question,
            question.PicturesInWords(question.ShownText).Trim(),
            [.. question.Labels],
            [.. choices.Where(choice => choice != "")],
            question.theCorrectAnswer,
            values,
            [.. question.Values],
            [.. question.AlsoShown]
        )
        {
            judge =
                method is TextBoxAnswerMethod
                    ? TextBoxAnswerMethod.MarkingOf(question)
                    : (method as TextBoxPrefabAnswer ?? BoxesOf(question)).MarkingOf(question),
        };
    }

    /// <summary>How boxes are marked. Where the second answer names boxes ("@b0@"), it is a condition, and otherwise the right answers are compared.</summary>
    static TextBoxPrefabAnswer BoxesOf(Question question) =>
        question.theSecondCorrectAnswer.Contains("b0@") ? new TextBoxPrefabRelativeAnswer() : new TextBoxPrefabAnswer();
}
