using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>Lines without words are what a question or a step is about, and stand large.</summary>
static partial class LargeFormula
{
    public const string Name = "formula";

    /// <summary>As large as the width allows; nothing if that is too small.</summary>
    public static Text? Of(string lines, double largest, double smallest, double width)
    {
        var formula = new Text(lines, Name)
        {
            FontSize = largest,
            Bold = true,
            Script = Script.RightToLeft,
        };
        var natural = formula.Unwrapped.X;
        formula.FontSize *= Math.Min(1, width / natural);
        formula.Width = Math.Min(natural, width) + 1;
        return formula.FontSize < smallest ? null : formula;
    }

    public static bool HasWords(string line) => Word().IsMatch(line);

    /// <summary>"π ≈ 3.14" only helps, and "sin" is no word, nor is what begins a table, nor a number in Eastern Arabic digits.</summary>
    [GeneratedRegex(@"[\u0600-\u065F\u066E-\u06FF\uFB50-\uFEFC]|\\approx|(?<!\\)\b(?!sin|cos|tan|array)\p{L}{3}")]
    private static partial Regex Word();

    /// <summary>It has neither words nor a name. What has one, such as "A: 5 × 2 = 10", is one of a list.</summary>
    public static bool IsMathematics(string line) => Written(line) is var written && !HasWords(written) && !Colon().IsMatch(written);

    /// <summary>It says more than a plain number, a list, a length or a time.</summary>
    public static bool IsCalculation(string line) => IsMathematics(line) && Sign().IsMatch(Written(line));

    static string Written(string line) => ColourMark().Replace(line, "");

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColourMark();

    [GeneratedRegex(@":(\s|$)")]
    private static partial Regex Colon();

    /// <summary>Between two terms, or what needs more than one height: a fraction, a root, a power, the line below written arithmetic.</summary>
    [GeneratedRegex(@"[=<>+×÷≤≥≠≈]|(?<=[^\s{([,] ?)[−-]|\\(leq|geq|less|gtr|neq|hline|frac|sqrt)|\^")]
    private static partial Regex Sign();
}
