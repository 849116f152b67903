using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>Recognises lines that consist only of mathematics, and shows them in a large font.</summary>
static partial class LargeFormula
{
    public const string WidgetName = "formula";

    /// <summary>
    /// Creates a text for the lines, in the largest font with which they fit into the width. Returns null if that is below the smallest size.
    /// </summary>
    public static Text? Create(string lines, double maxFontSize, double minFontSize, double maxWidth)
    {
        var formula = new Text(lines, WidgetName)
        {
            FontSize = maxFontSize,
            IsBold = true,
            Direction = TextDirection.RightToLeft,
        };
        var naturalWidth = formula.UnwrappedSize.X;
        formula.FontSize *= Math.Min(1, maxWidth / naturalWidth);
        formula.Width = Math.Min(naturalWidth, maxWidth) + 1;
        return formula.FontSize < minFontSize ? null : formula;
    }

    public static bool HasWords(string line) => WordPattern().IsMatch(line);

    /// <summary>
    /// Matches words: an Arabic letter, or three Latin letters that aren't a function such as "sin" or a TeX command. It also matches "\approx", the
    /// TeX command for "≈", because the hint "π ≈ 3.14" counts as words.
    /// </summary>
    [GeneratedRegex(@"[\u0600-\u065F\u066E-\u06FF\uFB50-\uFEFC]|\\approx|(?<!\\)\b(?!sin|cos|tan|array)\p{L}{3}")]
    private static partial Regex WordPattern();

    /// <summary>Whether a line contains neither words nor a label, such as the "A:" in "A: 5 × 2 = 10".</summary>
    public static bool IsMathematics(string line) =>
        WithoutColourTags(line) is var plainLine && !HasWords(plainLine) && !ColonPattern().IsMatch(plainLine);

    /// <summary>Whether a line is a calculation such as "5 × 2 = 10", and not only a number, a list or a time.</summary>
    public static bool IsCalculation(string line) => IsMathematics(line) && OperatorPattern().IsMatch(WithoutColourTags(line));

    static string WithoutColourTags(string line) => ColourTagPattern().Replace(line, "");

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColourTagPattern();

    [GeneratedRegex(@":(\s|$)")]
    private static partial Regex ColonPattern();

    /// <summary>
    /// Matches an operator or a comparison sign, or a TeX command for a fraction, a root, a power or column arithmetic. The minus sign of a negative
    /// number doesn't count.
    /// </summary>
    [GeneratedRegex(@"[=<>+×÷≤≥≠≈]|(?<=[^\s{([,] ?)[−-]|\\(leq|geq|less|gtr|neq|hline|frac|sqrt)|\^")]
    private static partial Regex OperatorPattern();
}
