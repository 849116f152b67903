using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>The number in the text of an answer choice, and the text around the number. Examples: "45 cm", "x = -2", "1\frac{2}{3}", "٤٥".</summary>
public readonly partial record struct ChoiceNumber(Ratio Value, string SurroundingText)
{
    /// <summary>Finds the number in a choice's text. Returns null if the text has no number, or more than one.</summary>
    public static ChoiceNumber? Parse(string choice)
    {
        var text = BlankPattern()
            .Replace(string.Concat(choice.Select(c => char.IsDigit(c) ? (char)('0' + char.GetNumericValue(c)) : c)), "");
        if (NumberPattern().Matches(text) is not [var match])
            return null;
        Ratio PartValue(string name, int fallback) =>
            match.Groups[name] is { Success: true } part && Ratio.TryParse(part.Value, out var value) ? value : new(fallback, 1);
        if (PartValue("below", 1) is not { IsZero: false } denominator)
            return null;
        var absoluteValue = PartValue("whole", 0) + PartValue("above", 0) / denominator;
        return new(match.Groups["minus"].Success ? -absoluteValue : absoluteValue, text.Remove(match.Index, match.Length));
    }

    /// <summary>Matches blanks, including the TeX blank "\ ".</summary>
    [GeneratedRegex(@"\\? |\s")]
    private static partial Regex BlankPattern();

    /// <summary>Matches a decimal number, a fraction ("\frac{2}{3}") or a mixed number ("1\frac{2}{3}"), with its minus sign.</summary>
    [GeneratedRegex(
        @"(?<minus>[-−])?(?:(?<whole>\d+(?:\.\d+)?)(?:\\frac\{(?<above>\d+)\}\{(?<below>\d+)\})?|\\frac\{(?<above>-?\d+(?:\.\d+)?)\}\{(?<below>\d+(?:\.\d+)?)\})"
    )]
    private static partial Regex NumberPattern();
}
