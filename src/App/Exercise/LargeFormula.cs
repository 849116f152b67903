using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>Lines without words are what a question or a step is about, and stand large.</summary>
static partial class LargeFormula
{
    public const string Name = "formula";

    /// <summary>The lines as large as the width allows; null if they would be too small.</summary>
    public static Text? Of(string lines, double largest, double smallest, double width)
    {
        var formula = new Text(lines, Name)
        {
            FontSize = largest,
            Bold = true,
            Direction = TextDirection.RightToLeft,
        };
        var natural = formula.Unwrapped.X;
        formula.FontSize *= Math.Min(1, width / natural);
        formula.Width = Math.Min(natural, width) + 1;
        return formula.FontSize < smallest ? null : formula;
    }

    public static bool HasWords(string line) => Word().IsMatch(line);

    /// <summary>
    /// Finds words: Arabic letters but not digits, or three others that aren't "sin", a command or the start of a table. The hint "π ≈ 3.14" counts, too.
    /// </summary>
    [GeneratedRegex(@"[\u0600-\u065F\u066E-\u06FF\uFB50-\uFEFC]|\\approx|(?<!\\)\b(?!sin|cos|tan|array)\p{L}{3}")]
    private static partial Regex Word();

    /// <summary>Whether a line has neither words nor a name. One with a name, such as "A: 5 × 2 = 10", belongs to a list.</summary>
    public static bool IsMathematics(string line) => Written(line) is var written && !HasWords(written) && !Colon().IsMatch(written);

    /// <summary>Whether a line is more than a plain number, a list, a length or a time.</summary>
    public static bool IsCalculation(string line) => IsMathematics(line) && Sign().IsMatch(Written(line));

    static string Written(string line) => ColourMark().Replace(line, "");

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColourMark();

    [GeneratedRegex(@":(\s|$)")]
    private static partial Regex Colon();

    /// <summary>A sign between two terms, or what is higher than a line: a fraction, a root, a power, the line below written arithmetic.</summary>
    [GeneratedRegex(@"[=<>+×÷≤≥≠≈]|(?<=[^\s{([,] ?)[−-]|\\(leq|geq|less|gtr|neq|hline|frac|sqrt)|\^")]
    private static partial Regex Sign();
}
