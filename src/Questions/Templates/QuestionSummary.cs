using System.Text.Json;
using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>Creates the short texts that represent questions in lists.</summary>
public static partial class QuestionSummary
{
    /// <summary>The maximum numbers of characters for list items with one line and with two lines.</summary>
    const int OneLineLength = 44,
        TwoLinesLength = 72;

    /// <summary>The full texts of questions that have already been generated.</summary>
    static readonly Dictionary<(int Number, int Variant, string Values, bool Arabic), string> textCache = [];

    /// <summary>
    /// Returns a question's shortened text, by default for two lines. Without stored values, a random instance serves as an example.
    /// </summary>
    public static string Create(int number, int variant, string storedValues = "", int maxLength = TwoLinesLength) =>
        Shorten(FullTextOf(number, variant, storedValues), maxLength);

    /// <summary>
    /// Returns a question's full text with plain-text formulas. For a question that can't be generated any more, the result is its number.
    /// </summary>
    public static string FullTextOf(int number, int variant, string storedValues = "")
    {
        var key = (number, variant, storedValues, Language.IsArabic);
        if (textCache.TryGetValue(key, out var text))
            return text;
        List<string>? valueTexts = storedValues == "" ? null : [.. storedValues.Split('!').SkipLast(1)];
        try
        {
            if (valueTexts != null)
                StoredValueCheck.ThrowIfTooLarge(number, variant, valueTexts);
            text = QuestionStock.FindBuilder(number) is { } build
                ? TypedFormula.FromTex(AddNumbersBesideText(GeneratedQuestion.Create(build(), variant, valueTexts)))
                : "";
        }
        catch (Exception e)
        {
            Log.Warning($"Question {number} can't be drawn: {e.Message}");
            if (storedValues != "")
                text = FullTextOf(number, variant);
        }
        return textCache[key] = text is null or "" ? NumberText.Format(number) : text;
    }

    /// <summary>Appends the numbers from the question's picture or table if the text has none. Many questions differ only in these numbers.</summary>
    static string AddNumbersBesideText(GeneratedQuestion question)
    {
        if (question.Text.Any(char.IsDigit))
            return question.Text;
        // a question mark would reverse the formula's direction in an Arabic line, so a box replaces it
        var line = PlaceholderPattern().Replace(ContentBesideText(question.Question), ReplacementFor).Replace('?', '◻').Trim();
        // the Arabic comma keeps the numbers of an Arabic table in order from right to left
        var comma = line.Any(DisplayOrder.IsArabicLetter) ? "، " : ", ";
        if (line.Split(CellSeparator) is [[var first, ..] firstCell, _, ..] cells)
            line = char.IsLetter(first) ? $"{firstCell}: {string.Join(comma, cells[1..])}" : string.Join(comma, cells);
        return line.Any(char.IsDigit) && !line.Contains('{') ? $"{question.Text}\n{line}" : question.Text;

        string ReplacementFor(Match placeholder) =>
            placeholder.Value[..2] switch
            {
                "{x" => NumberText.Format(question.Variables.ElementAtOrDefault(ParseIndex(placeholder.Value[2..^1]))),
                ['{', _] => LabelAt(ParseIndex(placeholder.Value[1..^1])),
                ['<', _] => Terms.Get(placeholder.Value[1..^1]),
                _ => "◻",
            };
        static int ParseIndex(string digits) => int.Parse(digits, NumberText.Culture);
        // returns a label without the blanks between its digits, which labels for written arithmetic have
        string LabelAt(int index)
        {
            var label = question.Labels.ElementAtOrDefault(index) ?? "";
            return label.All(letter => letter == ' ' || char.IsDigit(letter)) ? label.Replace(" ", "") : label;
        }
    }

    /// <summary>
    /// Matches the placeholders in pictures and widgets: labels "{0}", variables "{x0}", answer boxes "[…]" and "()", text keys "&lt;key&gt;".
    /// </summary>
    [GeneratedRegex(@"\{x?\d+\}|\[[^\]]*\]|\(\)|<[^<>\s]+>")]
    private static partial Regex PlaceholderPattern();

    const char CellSeparator = '\t';

    /// <summary>
    /// Returns the text beside the question with its placeholders: the cells of a table, the widget's first line, or the picture's equation.
    /// </summary>
    static string ContentBesideText(Question question)
    {
        if (question is TableFractionQuestion { inboxTable: true } table)
            return string.Join(CellSeparator, table.AdditionalContent.Select(cell => cell ?? "[]"));
        if (Terms.FindWidget(question.WidgetNumber) is { ValueKind: JsonValueKind.String } boxes)
            // a widget with the line "---" is a written calculation, whose numbers are above this line; of other widgets, only the first line is used
            return boxes.GetString()!.Split('\n') is var rows && rows.Contains("---")
                ? string.Join(' ', rows.TakeWhile(row => row != "---").Where(row => row[0] != '<'))
                : string.Join(CellSeparator, rows[0].TrimStart('>', ' ', '×', '|').Split('|', StringSplitOptions.TrimEntries));
        return Terms.FindPicture(question.PictureNumber) is not { } picture
            ? ""
            : TextProperty("kind") switch
            {
                "equation" => TextProperty("text"),
                "compare" => $"{TextProperty("left")} [] {TextProperty("right")}",
                "column" => string.Join(
                    $" {TextProperty("sign")} ",
                    picture.GetProperty("rows").EnumerateArray().Select(row => row.GetString())
                ),
                _ => "",
            };
        string TextProperty(string name) =>
            picture.TryGetProperty(name, out var text) && text.ValueKind == JsonValueKind.String ? text.GetString()! : "";
    }

    /// <summary>
    /// Shortens a question's text to its beginning and its end. The box ◻ is replaced by a circle, because a small box would look like a missing
    /// character.
    /// </summary>
    public static string Shorten(string text, int maxLength = OneLineLength) =>
        NumberText.GroupDigits(BeginningAndEnd(text, maxLength)).Replace('◻', '○');

    static string BeginningAndEnd(string text, int maxLength)
    {
        var lines = string.Join('\n', text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));
        lines = WordlessLinesPattern()
            .Replace(DisplayOrder.KeepCalculationsOnOneLine(DisplayOrder.KeepUnitsWithNumbers(lines)), match =>
                match.Value.Replace("\n", "; ")
            );
        var shortened = Truncate(lines, maxLength);
        if (shortened != lines && DistinctiveEndPattern().Match(lines) is { Index: > 0 and var endStart } endMatch)
        {
            var ending = Truncate(endMatch.Value, maxLength / 2);
            var beginningAndEnding = Truncate(lines[..(endStart - 1)], maxLength - 1 - ending.Length) + lines[endStart - 1] + ending;
            // of the two shortened texts, the one with more digits distinguishes the question better
            shortened = beginningAndEnding.Count(char.IsDigit) < shortened.Count(char.IsDigit) ? shortened : beginningAndEnding;
        }
        // isolates formulas (U+2066 to U+2069), so that they still run from left to right between Arabic words
        return (Language.IsArabic ? WordlessLinesPattern().Replace(shortened, "\u2066$0\u2069") : shortened).Replace('\n', ' ');
    }

    /// <summary>Matches the beginning of a word. Function names such as "sin", units and the letters of figures don't count as words.</summary>
    const string WordPattern = @"[\u0621-\u064A]|(?!sin|cos|tan|min)\p{L}\p{Ll}{2}";

    /// <summary>Matches lines without words, such as formulas.</summary>
    [GeneratedRegex($"^(?:(?!{WordPattern}).)+$", RegexOptions.Multiline | RegexOptions.Singleline)]
    private static partial Regex WordlessLinesPattern();

    /// <summary>
    /// Matches a formula, a short line or the last words at the end of a question. They distinguish it from questions with the same beginning.
    /// </summary>
    [GeneratedRegex($"(?<=\n)(?:.{{1,20}}|(?:(?!{WordPattern}).)+)$|(?<= )[^<>\n]{{1,14}}$")]
    private static partial Regex DistinctiveEndPattern();

    /// <summary>
    /// Truncates a line to a maximum number of characters, between words if possible, and appends "…". Tags for pictures, colours and bold type count
    /// as one character and aren't split.
    /// </summary>
    public static string Truncate(string line, int maxLength)
    {
        const char tagPlaceholder = '\uFFFC';
        var tags = TagPattern().Matches(line);
        var visibleText = TagPattern().Replace(line, $"{tagPlaceholder}");
        if (visibleText.Length <= maxLength)
            return line;
        var end = visibleText.LastIndexOfAny([' ', '\n'], maxLength) is > 0 and var blank ? blank : maxLength;
        var textParts = visibleText[..end].TrimEnd('.', ',', '،', ':', ' ', '\n').Split(tagPlaceholder);
        return string.Concat(textParts.Select((part, i) => i == 0 ? part : tags[i - 1].Value + part)) + "…";
    }

    /// <summary>Matches the tags for bold type, colours and pictures.</summary>
    [GeneratedRegex(@"</?(?:b|color|sprite)\b[^<>]*>")]
    private static partial Regex TagPattern();
}
