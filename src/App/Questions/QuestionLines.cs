namespace Vantoq.App;

/// <summary>Questions in lines of lists.</summary>
static class QuestionLines
{
    static readonly Dictionary<(int Number, int State, string Values, bool Arabic), string> known = [];

    /// <summary>How a question begins: with numbers that were kept, or an example. Some of long ago can't be drawn any more.</summary>
    public static string Of(int number, int state, string values = "")
    {
        var key = (number, state, values, Language.IsArabic);
        if (known.TryGetValue(key, out var line)) return line;
        List<string>? stored = values == "" ? null : [.. values.Split('!').SkipLast(1)];
        try { line = QuestionStock.Builder(number) is { } build ? FirstWords(DrawnQuestion.Of(build(), state, stored).Text) : ""; }
        catch (Exception e)
        {
            Log.Warning($"Question {number} can't be drawn: {e.Message}");
            if (values != "") line = Of(number, state);
        }
        return known[key] = line is null or "" ? NumberText.Of(number) : line;
    }

    /// <summary>A question's text in a line of a list: its first words, and the numbers below them.</summary>
    public static string FirstWords(string text)
    {
        const int longest = 44, numbers = 20;
        var lines = text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return lines is [.. { Length: > 0 } words, { Length: <= numbers } last] && string.Join(' ', lines).Length > longest
            ? $"{Cut(string.Join(' ', words), longest - last.Length)} {last}" : Cut(string.Join(' ', lines), longest);
    }
    static string Cut(string line, int longest) => line.Length <= longest ? line : line[..Math.Max(1, line.LastIndexOf(' ', longest))] + "…";
}
