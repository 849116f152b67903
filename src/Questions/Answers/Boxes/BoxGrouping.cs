using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Which boxes of a widget make a number together: the two of a fraction, "[]/[]", and the three of a mixed number, "[] []/[]". Any equal fraction is
/// right, such as 1/2 for 2/4, unless the question requires a certain form.
/// </summary>
public sealed partial record BoxGrouping(IReadOnlyList<int[]> BoxGroups, bool RequiresExactForm = false)
{
    /// <summary>The grouping for answers in which no boxes make a number together. Each box is compared by itself.</summary>
    public static readonly BoxGrouping SeparateBoxes = new([]);

    /// <summary>Pairs of numbers that may change places, because they are added or multiplied. Each number is a list of its boxes' indices.</summary>
    public IReadOnlyList<(int[] First, int[] Second)> ExchangeableBoxes { get; init; } = [];

    /// <summary>Whether the question asks for a decimal. A fraction typed into a box is then wrong.</summary>
    public bool RequiresDecimal { get; init; }

    public static BoxGrouping ForQuestion(Question question) =>
        NotationOf(question) is { } notation
            ? new([.. FindBoxGroups(notation)], question.requiresExactForm)
            {
                ExchangeableBoxes = question.requiresOrder ? [] : [.. FindExchangeableBoxes(notation)],
                RequiresDecimal = question.requiresDecimal,
            }
            : new([], question.requiresExactForm) { RequiresDecimal = question.requiresDecimal };

    /// <summary>The notation of the question's widget, such as "{0} + [] = {1}", or null for a question without one.</summary>
    public static string? NotationOf(Question question) =>
        question.WidgetNumber >= 0 && Terms.FindWidget(question.WidgetNumber) is { } widget ? Widget.NotationOf(widget) : null;

    /// <summary>
    /// The text around an answer's box: the box's line in the widget, with "◻" for the box, or in a table the heading of the column.
    /// </summary>
    public static string TextBesideBox(Question question, int answerIndex)
    {
        if (question is TableFractionQuestion { inboxTable: true } table)
            return table.HeadingOf(answerIndex);
        if (NotationOf(question) is not { } notation)
            return "";
        var position = AnswerIndicesByPosition(notation).FirstOrDefault(box => box.Value == answerIndex, new(-1, answerIndex)).Key;
        if (position < 0)
            return "";
        var lineWithBox = notation[..position].Split('\n')[^1] + BoxPattern().Replace(notation[position..].Split('\n')[0], "◻", 1);
        return LabelPattern()
            .Replace(lineWithBox, label =>
                label.Value[0] == '<'
                    ? Terms.Get(label.Value[1..^1])
                    : question.Labels.ElementAtOrDefault(int.Parse(label.Value[1..^1], NumberText.Culture)) ?? ""
            );
    }

    /// <summary>Matches the two placeholders in a widget's notation: a label such as "{0}", and the key of a word such as "&lt;key&gt;".</summary>
    [GeneratedRegex(@"\{\d+\}|<[^<>\s]+>")]
    private static partial Regex LabelPattern();

    /// <summary>
    /// The indices of the answers whose boxes are exponents. An empty exponent counts as 1, because people write 2³ × 5 and not 2³ × 5¹.
    /// </summary>
    public static IEnumerable<int> ExponentAnswerIndices(Question question) =>
        NotationOf(question) is { } notation
            ? AnswerIndicesByPosition(notation).Where(box => notation[..box.Key].EndsWith('^')).Select(box => box.Value)
            : [];

    /// <summary>
    /// For each fraction and mixed number in a widget's notation whose parts are all boxes, the indices of the answers in these boxes.
    /// </summary>
    public static IEnumerable<int[]> FindBoxGroups(string notation)
    {
        var answerIndices = AnswerIndicesByPosition(notation);
        return MultiBoxNumberPattern()
            .Matches(notation)
            .Select(number => AnswerIndicesWithin(number, answerIndices))
            .Where(boxes => boxes.Length > 1);
    }

    /// <summary>
    /// Finds the numbers that may change places, because they are added or multiplied. Boxes for the single digits of a number may not change places.
    /// </summary>
    public static IEnumerable<(int[] First, int[] Second)> FindExchangeableBoxes(string notation)
    {
        var answerIndices = AnswerIndicesByPosition(notation);
        foreach (
            var parts in SumPattern()
                .Matches(notation)
                .Concat(ProductPattern().Matches(notation))
                .Select(match => match.Groups["part"].Captures)
        )
            for (int i = 0; i < parts.Count; i++)
            for (int j = 0; j < i; j++)
                if (parts[i].Value.Contains('[') && ShapeOf(parts[i]) == ShapeOf(parts[j]))
                    yield return (AnswerIndicesWithin(parts[j], answerIndices), AnswerIndicesWithin(parts[i], answerIndices));
    }

    /// <summary>
    /// Removes the numbers of the boxes from a part of a sum or product: "[2]/[3]" becomes "[]/[]". Only parts that are equal in this form may change
    /// places.
    /// </summary>
    static string ShapeOf(Capture part) => BoxPattern().Replace(part.Value, "[]");

    /// <summary>
    /// Returns the index of the answer for each box; the keys are the boxes' positions in the notation. A box "[]" gets the next answer, a box "[2]"
    /// the second answer.
    /// </summary>
    static Dictionary<int, int> AnswerIndicesByPosition(string notation)
    {
        var (answerIndices, nextIndex) = (new Dictionary<int, int>(), 0);
        foreach (Match box in BoxPattern().Matches(notation))
        {
            var answerIndex = box.Groups[1].Value is "" ? nextIndex : int.Parse(box.Groups[1].Value, NumberText.Culture) - 1;
            nextIndex = Math.Max(nextIndex, answerIndex + 1);
            answerIndices.Add(box.Index, answerIndex);
        }
        return answerIndices;
    }

    static int[] AnswerIndicesWithin(Capture part, Dictionary<int, int> answerIndices) =>
        [.. answerIndices.Where(box => box.Key >= part.Index && box.Key < part.Index + part.Length).Select(box => box.Value)];

    // A number in a widget's notation, such as "[] []/[]", "[]^2", "{0}" or "12"; and a product of such numbers.
    const string NumberNotation = @"(?:(?:\[\d*\] )?\[\d*\]/\[\d*\]|(?:\[\d*\]|\{\d+\}|\d+)(?:[/^](?:\[\d*\]|\{\d+\}|\d+))?)",
        ProductNotation = $@"{NumberNotation}(?:\s*×\s*{NumberNotation})*";

    /// <summary>Matches the boxes of a mixed number, "[] []/[]", or of a fraction, "[]/[]", or a single box.</summary>
    [GeneratedRegex(@"(?:\[\d*\] )?\[\d*\]/\[\d*\]|\[\d*\]")]
    private static partial Regex MultiBoxNumberPattern();

    /// <summary>Matches a box, "[]" or "[2]". The group is its number.</summary>
    [GeneratedRegex(@"\[(\d*)\]")]
    private static partial Regex BoxPattern();

    /// <summary>
    /// Matches a sum in a widget's notation, such as "[] + 2 × []". The captures of "part" are the numbers and products that are added.
    /// </summary>
    [GeneratedRegex($@"(?<![\]}}\d^/]|[×÷−-]\s*)(?<part>{ProductNotation})(?:\s*\+\s*(?<part>{ProductNotation}))+(?![\[{{\d^/]|\s*[×÷])")]
    private static partial Regex SumPattern();

    /// <summary>Matches a product in a widget's notation, such as "2 × []^[]". The captures of "part" are its factors.</summary>
    [GeneratedRegex($@"(?<![\]}}\d^/]|[×÷]\s*)(?<part>{NumberNotation})(?:\s*×\s*(?<part>{NumberNotation}))+(?![\[{{\d^/])")]
    private static partial Regex ProductPattern();
}
