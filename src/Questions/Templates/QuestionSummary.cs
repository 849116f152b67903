using System.Text.Json;
using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>The short texts by which lists name questions.</summary>
public static partial class QuestionSummary
{
    /// <summary>How many letters a line of a list holds, and two lines.</summary>
    const int OneLine = 44,
        TwoLines = 72;
    static readonly Dictionary<(int Number, int State, string Values, bool Arabic), string> known = [];

    /// <summary>How a question begins, in two lines: with numbers that were kept, or an example.</summary>
    public static string Of(int number, int state, string values = "", int longest = TwoLines) =>
        FirstWords(TextOf(number, state, values), longest);

    /// <summary>The whole text of a question, with formulas as people type them. Some very old questions can't be drawn any more.</summary>
    public static string TextOf(int number, int state, string values = "")
    {
        var key = (number, state, values, Language.IsArabic);
        if (known.TryGetValue(key, out var text))
            return text;
        List<string>? stored = values == "" ? null : [.. values.Split('!').SkipLast(1)];
        try
        {
            if (stored != null)
                StoredValueCheck.RefuseTooMuch(number, state, stored);
            text = QuestionStock.Builder(number) is { } build
                ? TypedFormula.Of(WithNumbers(GeneratedQuestion.Of(build(), state, stored)))
                : "";
        }
        catch (Exception e)
        {
            Log.Warning($"Question {number} can't be drawn: {e.Message}");
            if (values != "")
                text = TextOf(number, state);
        }
        return known[key] = text is null or "" ? NumberText.Of(number) : text;
    }

    /// <summary>Adds the numbers that stand beside the text, if it has none itself: many questions have the same words and differ only in these.</summary>
    static string WithNumbers(GeneratedQuestion drawn)
    {
        if (drawn.Text.Any(char.IsDigit))
            return drawn.Text;
        // a question mark would turn the formula round in an Arabic line
        var line = Mark().Replace(Beside(drawn.Question), Filled).Replace('?', '◻').Trim();
        // an Arabic table begins on the right, and its comma keeps the numbers in this order
        var comma = line.Any(DisplayOrder.IsArabicLetter) ? "، " : ", ";
        if (line.Split(CellEnd) is [[var first, ..] head, _, ..] cells)
            line = char.IsLetter(first) ? $"{head}: {string.Join(comma, cells[1..])}" : string.Join(comma, cells);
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

    [GeneratedRegex(@"\{x?\d+\}|\[[^\]]*\]|\(\)|<[^<>\s]+>")]
    private static partial Regex Mark();

    const char CellEnd = '\t';

    /// <summary>The cells of a table to complete, the first line of the boxes to fill in, or what a picture writes, with places for labels.</summary>
    static string Beside(Question question)
    {
        if (question is TableFractionQuestion { inboxTable: true } table)
            return string.Join(CellEnd, table.AlsoShown.Select(cell => cell ?? "[]"));
        if (Terms.Widget(question.WidgetNumber) is { ValueKind: JsonValueKind.String } boxes)
            return boxes.GetString()!.Split('\n') is var rows && rows.Contains("---")
                ? string.Join(' ', rows.TakeWhile(row => row != "---").Where(row => row[0] != '<'))
                : string.Join(CellEnd, rows[0].TrimStart('>', ' ', '×', '|').Split('|', StringSplitOptions.TrimEntries));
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

    /// <summary>
    /// A question's text in a line of a list: its first words, and how it ends. The box ◻ becomes a circle, because in small letters it would look
    /// like a missing glyph.
    /// </summary>
    public static string FirstWords(string text, int longest = OneLine) => NumberText.Grouped(Shortened(text, longest)).Replace('◻', '○');

    static string Shortened(string text, int longest)
    {
        var lines = string.Join('\n', text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));
        lines = LinesWithoutWords()
            .Replace(DisplayOrder.WithCalculations(DisplayOrder.WithUnits(lines)), found => found.Value.Replace("\n", "; "));
        var kept = Cut(lines, longest);
        if (kept != lines && End().Match(lines) is { Index: > 0 and var at } end)
        {
            var last = Cut(end.Value, longest / 2);
            var both = Cut(lines[..(at - 1)], longest - 1 - last.Length) + lines[at - 1] + last;
            kept = both.Count(char.IsDigit) < kept.Count(char.IsDigit) ? kept : both; // numbers tell more than last words
        }
        // numbers that had a line of their own still run from left to right beside Arabic words
        return (Language.IsArabic ? LinesWithoutWords().Replace(kept, "\u2066$0\u2069") : kept).Replace('\n', ' ');
    }

    /// <summary>Units and the names of figures are no words.</summary>
    const string Word = @"[\u0621-\u064A]|(?!sin|cos|tan|min)\p{L}\p{Ll}{2}";

    [GeneratedRegex($"^(?:(?!{Word}).)+$", RegexOptions.Multiline | RegexOptions.Singleline)]
    private static partial Regex LinesWithoutWords();

    /// <summary>The formula or the short line at the end of a question, or else its last words: they tell it from others that begin alike.</summary>
    [GeneratedRegex($"(?<=\n)(?:.{{1,20}}|(?:(?!{Word}).)+)$|(?<= )[^<>\n]{{1,14}}$")]
    private static partial Regex End();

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
