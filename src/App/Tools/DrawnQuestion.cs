namespace Vantoq.App;

/// <summary>
/// One instance of a question as its pupil meets it, drawn without a screen: the text, the labels for the picture or the
/// widget, the choices, and what counts as right.
/// </summary>
public sealed record DrawnQuestion(Question Question, string Text, List<string> Labels, List<string> Choices, string RightAnswer, List<string> Stored, IReadOnlyList<double> Variables, IReadOnlyList<string?> Shown)
{
    /// <summary>Stands for wrong answers in questions that offer none.</summary>
    const string Unused = ".";

    /// <summary>A new instance, or a stored one.</summary>
    public static DrawnQuestion Of(Question entry, int state = 1, List<string>? stored = null)
    {
        entry.setState(state);
        var question = entry.GetClassQuestion();
        if (stored == null) question.getLimitations(); else question.setValues([.. stored, NumberText.Of(state)]);
        question.prepareUI(null!);
        var values = question.getValues();
        (question.solution1, question.solution2, question.solution3, question.solution4) = ("", "", "", "");
        question.getAnswer();
        question.checkAnswer();
        List<string> choices = [question.solution1, question.solution2, question.solution3, question.solution4];
        var (text, labels, variables) = question switch
        {
            SimpleQuestion simple => (simple.questionText, simple.convertedlabels, simple.variables),
            FractionQuestion fraction => (fraction.questionText, fraction.convertedlabels, fraction.variables),
            _ => (question.getQuestion(), [], []),
        };
        if (choices.Contains(Unused)) choices = []; // the answer is drawn, set or typed
        return new(question, AsWritten(text), [.. labels], [.. choices.Where(choice => choice != "")], question.theCorrectAnswer, values, [.. variables], ShownBy(question));
    }

    /// <summary>What stands on the screen besides texts and labels: cells, items, things to count.</summary>
    static IReadOnlyList<string?> ShownBy(Question question) => question switch
    {
        TableFractionQuestion table => [.. table.Body().SelectMany(row => row)],
        SortingQuestion sorting => [.. sorting.valuesInt.Select(NumberText.Of)],
        FrequencyTableQuestion data => [.. data.Images_name],
        ClockSimpleQuestion clock => [.. clock.TimesOnScreen],
        SimpleQuestion { PictureChoice.Figures: not null } own => [.. own.variables.Select(NumberText.Of)],
        SimpleQuestion { PictureChoice: var choice } when choice != default => [$"{choice.Count} {choice.Variant} {string.Join(',', choice.Counts ?? [])}"],
        _ => [],
    };

    /// <summary>In reading order. Texts that shape themselves carry that form along; others are turned back.</summary>
    public static string AsWritten(string text)
    {
        var halves = text.Split(TheMain.Halves);
        return halves.Length > 1 ? halves[0].Trim('\n', '\\') : LanguageManager.hasArabicCharacters(text) ? ArabicFixer.UnFix(text) : text;
    }
}
