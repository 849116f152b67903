using System.Text.Json;
using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>Questions as lists name them.</summary>
public static partial class QuestionLines
{
    /// <summary>How many letters a line of a list holds, and two lines.</summary>
    const int OneLine = 44,
        TwoLines = 64;
    static readonly Dictionary<(int Number, int State, string Values, bool Arabic), string> known = [];

    /// <summary>How a question begins, in two lines: with numbers that were kept, or an example.</summary>
    public static string Of(int number, int state, string values = "") => FirstWords(TextOf(number, state, values), TwoLines);

    /// <summary>All of its text, with formulas as people type them. Some questions of long ago can't be drawn any more.</summary>
    public static string TextOf(int number, int state, string values = "")
    {
        var key = (number, state, values, Language.IsArabic);
        if (known.TryGetValue(key, out var text))
            return text;
        List<string>? stored = values == "" ? null : [.. values.Split('!').SkipLast(1)];
        try
        {
            if (stored != null)
                StoredCheck.RefuseTooMuch(number, state, stored);
            text = QuestionStock.Builder(number) is { } build ? TypedFormula.Of(WithNumbers(DrawnQuestion.Of(build(), state, stored))) : "";
        }
        catch (Exception e)
        {
            Log.Warning($"Question {number} can't be drawn: {e.Message}");
            if (values != "")
                text = TextOf(number, state);
        }
        return known[key] = text is null or "" ? NumberText.Of(number) : text;
    }

    /// <summary>Many questions with the same words have their numbers beside them only, and are told apart by these.</summary>
    static string WithNumbers(DrawnQuestion drawn)
    {
        if (drawn.Text.Any(char.IsDigit))
            return drawn.Text;
        // a question mark would turn the formula round in an Arabic line
        var line = Mark().Replace(Beside(drawn.Question), Filled).Replace('?', '◻').Trim();
        return line.Any(char.IsDigit) && !line.Contains('{') ? $"{drawn.Text}\n{line}" : drawn.Text;

        string Filled(Match mark) =>
            mark.Value[..2] switch
            {
                "{x" => NumberText.Of(drawn.Variables.ElementAtOrDefault(Number(mark.Value[2..^1]))),
                ['{', _] => Label(Number(mark.Value[1..^1])),
                ['<', _] => Terms.Get(mark.Value[1..^1]),
                _ => "◻",
            };
        static int Number(string digits) => int.Parse(digits, NumberText.Culture);
        // digits that stand below each other have blanks between them
        string Label(int place)
        {
            var label = drawn.Labels.ElementAtOrDefault(place) ?? "";
            return label.All(letter => letter == ' ' || char.IsDigit(letter)) ? label.Replace(" ", "") : label;
        }
    }

    [GeneratedRegex(@"\{x?\d+\}|\[[^\]]*\]|<[^<>\s]+>")]
    private static partial Regex Mark();

    /// <summary>The first line of the boxes to fill in, or what a picture writes, with places for labels.</summary>
    static string Beside(Question question)
    {
        if (Terms.Widget(question.WidgetNumber) is { ValueKind: JsonValueKind.String } boxes)
            return boxes.GetString()!.Split('\n') is var rows && rows.Contains("---")
                ? string.Join(' ', rows.TakeWhile(row => row != "---"))
                : rows[0].TrimStart('>', ' ', '×').Replace('|', ' ');
        return Terms.Picture(question.PictureNumber) is not { } picture
            ? ""
            : Said("kind") switch
            {
                "equation" => Said("text"),
                "compare" => $"{Said("left")} [] {Said("right")}",
                "column" => string.Join($" {Said("sign")} ", picture.GetProperty("rows").EnumerateArray().Select(row => row.GetString())),
                _ => "",
            };
        string Said(string name) =>
            picture.TryGetProperty(name, out var text) && text.ValueKind == JsonValueKind.String ? text.GetString()! : "";
    }

    /// <summary>A question's text in a line of a list: its first words, and the numbers below them. In small letters an empty box would look like a missing sign.</summary>
    public static string FirstWords(string text, int longest = OneLine) => NumberText.Grouped(Shortened(text, longest)).Replace('◻', '○');

    static string Shortened(string text, int longest)
    {
        const int numbers = 20;
        var lines = TypedFormula.Of(text).Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var kept =
            lines is [.. { Length: > 0 } words, { Length: <= numbers } last] && string.Join(' ', lines).Length > longest
                ? $"{Cut(string.Join('\n', words), longest - last.Length)}\n{last}"
                : Cut(string.Join('\n', lines), longest);
        // numbers that had a line of their own still run from left to right beside Arabic words
        return (Language.IsArabic ? LinesWithoutWords().Replace(kept, "\u2066$0\u2069") : kept).Replace('\n', ' ');
    }

    [GeneratedRegex(@"^[^\u0621-\u064A]+$", RegexOptions.Multiline)]
    private static partial Regex LinesWithoutWords();

    /// <summary>
    /// At most so many letters, in whole words if there are several. A picture, or a sign for colour, counts as one letter and stays whole.
    /// A full stop before the three dots would look like a fourth.
    /// </summary>
    public static string Cut(string line, int longest)
    {
        const char sign = '\uFFFC';
        var signs = Signs().Matches(line);
        var letters = Signs().Replace(line, $"{sign}");
        if (letters.Length <= longest)
            return line;
        var end = letters.LastIndexOfAny([' ', '\n'], longest) is > 0 and var blank ? blank : longest;
        var kept = letters[..end].TrimEnd('.', ',', '،', ':', ' ', '\n').Split(sign);
        return string.Concat(kept.Select((part, i) => i == 0 ? part : signs[i - 1].Value + part)) + "…";
    }

    [GeneratedRegex(@"</?(?:b|color|sprite)\b[^<>]*>")]
    private static partial Regex Signs();
}
