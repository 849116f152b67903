using System.Text.RegularExpressions;

namespace Vantoq.Runtime;

/// <summary>Converts TeX formulas to plain text, as people would type them: 3 5/8, x², √x, ≤.</summary>
public static partial class TypedFormula
{
    const string SuperscriptCharacters = "⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻⁽⁾ⁿˣʸ",
        NormalCharacters = "0123456789+−()nxy";

    /// <summary>Temporary characters for "\{" and "\}", the braces around a set, which are shown. All other braces are removed.</summary>
    const char SetBraceStart = '\uE000',
        SetBraceEnd = '\uE001';

    public static string FromTex(string text)
    {
        if (text.AsSpan().IndexOfAny('\\', '^', '{') < 0)
            return text;
        var converted = CommandPattern().Replace(LineBreakPattern().Replace(StylePattern().Replace(text, ""), "\n"), FormatCommand);
        while (ConvertInnermost(converted) is var next && next != converted)
            converted = next;
        return MixedNumberPattern()
            .Replace(BlanksPattern().Replace(converted, " "), "\u00A0")
            .Replace(SetBraceStart, '{')
            .Replace(SetBraceEnd, '}')
            .Trim();
    }

    /// <summary>Converts the innermost fractions, roots, powers and groups, which contain no others.</summary>
    static string ConvertInnermost(string text)
    {
        text = RootPattern().Replace(FractionPattern().Replace(text, FormatFraction), FormatRoot);
        text = BarPattern().Replace(text, bar => FormatBar(bar.Groups[1].Value));
        return GroupPattern().Replace(PowerPattern().Replace(text, FormatPower), "$1");
    }

    /// <summary>
    /// Replaces a command by its symbol, or removes it if it only changes the style. Fractions, roots and bars are converted later.
    /// </summary>
    static string FormatCommand(Match command) =>
        command.Groups[1].Value switch
        {
            "frac" or "sqrt" or "overline" => command.Value,
            "{" => $"{SetBraceStart}",
            "}" => $"{SetBraceEnd}",
            "%" or "$" or "&" or "#" or "_" => command.Groups[1].Value,
            var name when Symbols.TryGet(name, out var sign) => sign,
            [not (>= 'a' and <= 'z' or >= 'A' and <= 'Z')] => " ",
            _ => "",
        };

    /// <summary>Writes a fraction as "1/2", with a space between it and a number before it or a factor behind it.</summary>
    static string FormatFraction(Match fraction) =>
        (fraction.Groups[1].Success ? " " : "")
        + $"{BracketIfNeeded(fraction.Groups[2].Value)}/{BracketIfNeeded(fraction.Groups[3].Value)}"
        + (fraction.Groups[4].Success ? " " : "");

    static string FormatRoot(Match root) =>
        root.Groups[1].Value switch
        {
            "" or "2" => "√",
            "3" => "∛",
            "4" => "∜",
            var index => $" {ToSuperscript(index)}√", // the space in "2 ⁵√x" shows that the index 5 doesn't belong to the number before the root
        } + BracketIfNeeded(root.Groups[2].Value);

    /// <summary>
    /// Converts a bar: over digits to a recurring decimal ("333…"), over a single letter to a combining character. Bars over longer names are left
    /// out.
    /// </summary>
    static string FormatBar(string content) =>
        content.All(char.IsAsciiDigit) ? $"{content}{content}{content}…"
        : content.Length == 1 ? content + '\u0305'
        : content;

    static string FormatPower(Match power)
    {
        var exponent = power.Groups[1].Value.Trim('{', '}', ' ').Replace('-', '−');
        return exponent == "°" ? exponent
            : exponent.All(NormalCharacters.Contains) ? ToSuperscript(exponent)
            : $"^{BracketIfNeeded(exponent)}";
    }

    static string ToSuperscript(string text) =>
        string.Concat(text.Select(character => SuperscriptCharacters[NormalCharacters.IndexOf(character)]));

    static string BracketIfNeeded(string text) => text.Trim() is var part && NeedsBracketsPattern().IsMatch(part) ? $"({part})" : part;

    [GeneratedRegex(
        @"\\(displaystyle|text|mathrm|mathbf|bf|left|right|large|Large|LARGE|huge|small|tiny|normalsize)(?![a-zA-Z])\.?"
            + @"|\\(color|fontsize|vspace|begin|end)\s*(\[[^\]]*\]|\{[^{}]*\})|\$"
    )]
    private static partial Regex StylePattern();

    [GeneratedRegex(@"\\\\")]
    private static partial Regex LineBreakPattern();

    [GeneratedRegex(@"\\([a-zA-Z]+|.)")]
    private static partial Regex CommandPattern();

    /// <summary>Matches a fraction. Group 1 is a digit before it, 2 the numerator, 3 the denominator, 4 a letter or bracket behind it.</summary>
    [GeneratedRegex(@"(?:(?<=(\d)[\s{]*))?\\frac\s*\{([^{}]*)\}\s*\{([^{}]*)\}(?=([a-zA-Z(])?)")]
    private static partial Regex FractionPattern();

    /// <summary>Matches a root. Group 1 is its index, 2 the radicand.</summary>
    [GeneratedRegex(@"\\sqrt\s*(?:\[(\d)\])?\s*(?:\{([^{}]*)\}|(?<2>\w))")]
    private static partial Regex RootPattern();

    [GeneratedRegex(@"\\overline\s*\{([^{}]*)\}")]
    private static partial Regex BarPattern();

    [GeneratedRegex(@"\^\s*(\{[^{}\\]*\}|[-−]?\d+|[^\s{(])")]
    private static partial Regex PowerPattern();

    /// <summary>Matches braces that only group their content, and are no argument of a fraction, a root or a power.</summary>
    [GeneratedRegex(@"(?<!\\frac\s*|\\frac\s*\{[^{}]*\}\s*|\\sqrt\s*(?:\[\d\])?\s*|\^\s*)\{([^{}]*)\}")]
    private static partial Regex GroupPattern();

    /// <summary>
    /// Matches texts that need brackets as a part of a fraction, a root or a power, such as "x + 1" and "2x": 1/2x would be half of x.
    /// </summary>
    [GeneratedRegex(@"[^\w.,√∛∜]|\d[\p{L}√∛∜]")]
    private static partial Regex NeedsBracketsPattern();

    [GeneratedRegex("[ \u00a0]{2,}")]
    private static partial Regex BlanksPattern();

    /// <summary>Matches the space in a mixed number such as "2 1/3". It becomes a no-break space.</summary>
    [GeneratedRegex(@"(?<=\d) (?=\d+/)")]
    private static partial Regex MixedNumberPattern();
}
