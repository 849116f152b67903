using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// What the boxes of a widget make together. Each number has its boxes in their order: "[]/[]" is a fraction, "[] []/[]" a mixed number. Equal fractions are
/// right, 1/2 for 2/4, unless the question asks for a form. Numbers that are added or multiplied may change places, unless it asks for an order.
/// </summary>
public sealed partial record BoxNumbers(IReadOnlyList<int[]> Together, bool FormCounts = false)
{
    /// <summary>Every box is a number of its own.</summary>
    public static readonly BoxNumbers Single = new([]);

    /// <summary>Boxes that may change places with others, one by one: the parts of a sum or of a product.</summary>
    public IReadOnlyList<(int[] One, int[] Other)> Exchanges { get; init; } = [];

    /// <summary>The question asks for a decimal, so a fraction in a box isn't right.</summary>
    public bool AsDecimal { get; init; }

    public static BoxNumbers Of(Question question) =>
        NotationOf(question) is { } notation
            ? new([.. In(notation)], question.formCounts)
            {
                Exchanges = question.orderCounts ? [] : [.. ExchangesIn(notation)],
                AsDecimal = question.asDecimal,
            }
            : new([], question.formCounts) { AsDecimal = question.asDecimal };

    /// <summary>How the question's boxes are written down, if it has any.</summary>
    public static string? NotationOf(Question question) =>
        question.WidgetNumber >= 0 && Terms.Widget(question.WidgetNumber) is { } widget ? Widget.Notation(widget) : null;

    /// <summary>What stands beside the box of an answer: its row, with "◻" for the box, or the heading of its column.</summary>
    public static string RowOf(Question question, int answer)
    {
        if (question is TableFractionQuestion { inboxTable: true } table)
            return table.HeadingOf(answer);
        if (NotationOf(question) is not { } notation)
            return "";
        var at = Places(notation).FirstOrDefault(box => box.Value == answer, new(-1, answer)).Key;
        if (at < 0)
            return "";
        var row = notation[..at].Split('\n')[^1] + Box().Replace(notation[at..].Split('\n')[0], "◻", 1);
        return Label()
            .Replace(row, name =>
                name.Value[0] == '<'
                    ? Terms.Get(name.Value[1..^1])
                    : question.Labels.ElementAtOrDefault(int.Parse(name.Value[1..^1], NumberText.Culture)) ?? ""
            );
    }

    [GeneratedRegex(@"\{\d+\}|<[^<>\s]+>")]
    private static partial Regex Label();

    /// <summary>The answers that stand as exponents. An empty one is 1: people write 2³ × 5.</summary>
    public static IEnumerable<int> ExponentsOf(Question question) =>
        NotationOf(question) is { } notation
            ? Places(notation).Where(box => notation[..box.Key].EndsWith('^')).Select(box => box.Value)
            : [];

    public static IEnumerable<int[]> In(string notation)
    {
        var places = Places(notation);
        return Numbers().Matches(notation).Select(number => Within(number, places)).Where(boxes => boxes.Length > 1);
    }

    /// <summary>The boxes that may change places: numbers in a sum or a product. Boxes for single digits of a number never do.</summary>
    public static IEnumerable<(int[] One, int[] Other)> ExchangesIn(string notation)
    {
        var places = Places(notation);
        foreach (var parts in Sums().Matches(notation).Concat(Products().Matches(notation)).Select(found => found.Groups["part"].Captures))
            for (int i = 0; i < parts.Count; i++)
            for (int j = 0; j < i; j++)
                if (parts[i].Value.Contains('[') && Shape(parts[i]) == Shape(parts[j]))
                    yield return (Within(parts[j], places), Within(parts[i], places));
    }

    static string Shape(Capture part) => Box().Replace(part.Value, "[]");

    /// <summary>The number of the answer for each box, by the box's position in the notation. "[]" takes the next answer, "[2]" the second one.</summary>
    static Dictionary<int, int> Places(string notation)
    {
        var (places, made) = (new Dictionary<int, int>(), 0);
        foreach (Match box in Box().Matches(notation))
        {
            var place = box.Groups[1].Value is "" ? made : int.Parse(box.Groups[1].Value, NumberText.Culture) - 1;
            made = Math.Max(made, place + 1);
            places.Add(box.Index, place);
        }
        return places;
    }

    static int[] Within(Capture part, Dictionary<int, int> places) =>
        [.. places.Where(box => box.Key >= part.Index && box.Key < part.Index + part.Length).Select(box => box.Value)];

    const string Number = @"(?:(?:\[\d*\] )?\[\d*\]/\[\d*\]|(?:\[\d*\]|\{\d+\}|\d+)(?:[/^](?:\[\d*\]|\{\d+\}|\d+))?)",
        Product = $@"{Number}(?:\s*×\s*{Number})*";

    [GeneratedRegex(@"(?:\[\d*\] )?\[\d*\]/\[\d*\]|\[\d*\]")]
    private static partial Regex Numbers();

    [GeneratedRegex(@"\[(\d*)\]")]
    private static partial Regex Box();

    [GeneratedRegex($@"(?<![\]}}\d^/]|[×÷−-]\s*)(?<part>{Product})(?:\s*\+\s*(?<part>{Product}))+(?![\[{{\d^/]|\s*[×÷])")]
    private static partial Regex Sums();

    [GeneratedRegex($@"(?<![\]}}\d^/]|[×÷]\s*)(?<part>{Number})(?:\s*×\s*(?<part>{Number}))+(?![\[{{\d^/])")]
    private static partial Regex Products();
}
