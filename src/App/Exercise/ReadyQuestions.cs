namespace Vantoq.App;

/// <summary>
/// The questions that can be shown: those whose texts, pictures and widgets have all been written, in both languages.
/// The others wait in the stock, and nobody meets them.
/// </summary>
public static class ReadyQuestions
{
    static readonly Dictionary<int, bool> known = [];

    public static bool Contains(int number)
    {
        if (known.TryGetValue(number, out var ready)) return ready;
        return known[number] = Builder(number) is { } build && Missing(build).Count == 0;
    }
    public static IEnumerable<int> All => TheMain.Banks.SelectMany(bank => bank.AnswerTypes.Keys).Distinct().Where(Contains);
    /// <summary>After the content or the stock has changed.</summary>
    public static void Forget() => known.Clear();

    /// <summary>What builds the question that a number stands for.</summary>
    public static Func<Question>? Builder(int number)
        => TheMain.Banks.SelectMany(b => b.ClassQuestions).Concat(TheMain.Banks.SelectMany(b => b.Templates))
            .FirstOrDefault(table => table.ContainsKey(number))?[number];

    /// <summary>What is still to be written for a question: keys of texts, "picture 12", "widget 7".</summary>
    public static List<string> Missing(Func<Question> build)
    {
        var texts = new HashSet<string>();
        var asked = Terms.Asked;
        Terms.Asked = texts;
        Question question;
        try { question = build(); }
        finally { Terms.Asked = asked; }
        return [.. texts.Where(key => !Terms.IsWritten(key)), .. (question.getMultiQuestionList() ?? [question]).SelectMany(MissingDrawings).Distinct()];
    }
    static IEnumerable<string> MissingDrawings(Question question)
    {
        var picture = question switch
        {
            SimpleQuestion { imagesCount: > 0 or -2 } q => q.imageNumber,
            FractionQuestion { imagesCount: 1, imageNumber: > 0 } q => q.imageNumber,
            _ => -1,
        };
        if (picture >= 0 && Terms.Picture(picture) == null) yield return $"picture {picture}";
        if (question is SimpleQuestion { Shades: true } shading)
        {
            // A number of equal parts draws itself; columns have names and heights that only content knows.
            if (shading.qusPrefabNum == -1) yield break;
            var numbers = shading is SimpleQuestion2 grouped ? grouped.limitationsGroups[0][0] : shading.variablesLimitations[0];
            for (var number = numbers.minInt; number < Math.Max(numbers.maxInt, numbers.minInt + 1); number++)
                if (Terms.Shading(number) == null) yield return $"shading {number}";
        }
        else if (question.WidgetNumber is > 0 and var widget && Terms.Widget(widget) == null) yield return $"widget {widget}";
    }
}
