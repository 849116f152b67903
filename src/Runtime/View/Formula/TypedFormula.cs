using System.Text.RegularExpressions;

namespace Vantoq.Runtime;

/// <summary>Texts with formulas as people would type them in one line: 3 5/8, x², √x, ≤.</summary>
public static partial class TypedFormula
{
    const string Raised = "⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻⁽⁾ⁿˣʸ",
        Plain = "0123456789+−()nxy";

    /// <summary>These stand for the braces of a set, until all braces that only hold parts together are gone.</summary>
    const char Open = '\uE000',
        Close = '\uE001';

    public static string Of(string text)
    {
        if (text.AsSpan().IndexOfAny('\\', '^', '{') < 0)
            return text;
        var line = Command().Replace(LineBreak().Replace(Look().Replace(text, ""), "\n"), ReadCommand);
        while (WithoutInnermost(line) is var next && next != line)
            line = next;
        return MixedNumber().Replace(Blanks().Replace(line, " "), "\u00A0").Replace(Open, '{').Replace(Close, '}').Trim();
    }

    /// <summary>Converts the innermost parts, which hold no others.</summary>
    static string WithoutInnermost(string line)
    {
        line = Root().Replace(Fraction().Replace(line, ReadFraction), ReadRoot);
        line = Bar().Replace(line, bar => ReadBar(bar.Groups[1].Value));
        return Group().Replace(Power().Replace(line, ReadPower), "$1");
    }

    /// <summary>Fractions, roots and bars are left for later steps. Other commands become their symbol, or vanish if they only change the look.</summary>
    static string ReadCommand(Match command) =>
        command.Groups[1].Value switch
        {
            "frac" or "sqrt" or "overline" => command.Value,
            "{" => $"{Open}",
            "}" => $"{Close}",
            "%" or "$" or "&" or "#" or "_" => command.Groups[1].Value,
            var name when Symbols.TryGet(name, out var sign) => sign,
            [not (>= 'a' and <= 'z' or >= 'A' and <= 'Z')] => " ",
            _ => "",
        };

    /// <summary>Blanks keep a fraction apart from the whole number before it, and from a factor behind it: 1/2 x.</summary>
    static string ReadFraction(Match fraction) =>
        (fraction.Groups[1].Success ? " " : "")
        + $"{Part(fraction.Groups[2].Value)}/{Part(fraction.Groups[3].Value)}"
        + (fraction.Groups[4].Success ? " " : "");

    static string ReadRoot(Match root) =>
        root.Groups[1].Value switch
        {
            "" or "2" => "√",
            "3" => "∛",
            "4" => "∜",
            var index => $" {Raise(index)}√", // the factor before it isn't raised
        } + Part(root.Groups[2].Value);

    /// <summary>A bar marks digits that recur, and the opposite of an event. Over the name of a side it is left out.</summary>
    static string ReadBar(string below) =>
        below.All(char.IsAsciiDigit) ? $"{below}{below}{below}…"
        : below.Length == 1 ? below + '\u0305'
        : below;

    static string ReadPower(Match power)
    {
        var raised = power.Groups[1].Value.Trim('{', '}', ' ').Replace('-', '−');
        return raised == "°" ? raised
            : raised.All(Plain.Contains) ? Raise(raised)
            : $"^{Part(raised)}";
    }

    static string Raise(string text) => string.Concat(text.Select(sign => Raised[Plain.IndexOf(sign)]));

    static string Part(string text) => text.Trim() is var part && Several().IsMatch(part) ? $"({part})" : part;

    [GeneratedRegex(
        @"\\(displaystyle|text|mathrm|mathbf|bf|left|right|large|Large|LARGE|huge|small|tiny|normalsize)(?![a-zA-Z])\.?"
            + @"|\\(color|fontsize|vspace|begin|end)\s*(\[[^\]]*\]|\{[^{}]*\})|\$"
    )]
    private static partial Regex Look();

    [GeneratedRegex(@"\\\\")]
    private static partial Regex LineBreak();

    [GeneratedRegex(@"\\([a-zA-Z]+|.)")]
    private static partial Regex Command();

    [GeneratedRegex(@"(?:(?<=(\d)[\s{]*))?\\frac\s*\{([^{}]*)\}\s*\{([^{}]*)\}(?=([a-zA-Z(])?)")]
    private static partial Regex Fraction();

    [GeneratedRegex(@"\\sqrt\s*(?:\[(\d)\])?\s*(?:\{([^{}]*)\}|(?<2>\w))")]
    private static partial Regex Root();

    [GeneratedRegex(@"\\overline\s*\{([^{}]*)\}")]
    private static partial Regex Bar();

    [GeneratedRegex(@"\^\s*(\{[^{}\\]*\}|[-−]?\d+|[^\s{(])")]
    private static partial Regex Power();

    [GeneratedRegex(@"(?<!\\frac\s*|\\frac\s*\{[^{}]*\}\s*|\\sqrt\s*(?:\[\d\])?\s*|\^\s*)\{([^{}]*)\}")]
    private static partial Regex Group();

    /// <summary>Parts that need brackets, also a product such as "2x": 1/2x would be half of x.</summary>
    [GeneratedRegex(@"[^\w.,√∛∜]|\d[\p{L}√∛∜]")]
    private static partial Regex Several();

    [GeneratedRegex("[ \u00a0]{2,}")]
    private static partial Regex Blanks();

    /// <summary>The blank in "2 1/3": neither a line nor a cut text ends there.</summary>
    [GeneratedRegex(@"(?<=\d) (?=\d+/)")]
    private static partial Regex MixedNumber();
}
