using System.Text.RegularExpressions;

namespace Vantoq.Runtime;

/// <summary>Replaces hyphens that stand for a minus ("x-3") by a real minus sign, which is wider, but not those in words ("x-axis").</summary>
static partial class MinusSign
{
    public static string ReplaceHyphens(string text) => HyphenForMinusPattern().Replace(text, "−");

    [GeneratedRegex(
        """
            (?<!\S)-(?!\S)                                                     # between blanks
            | ((?<![\p{L}\d)²³])|(?<=\bو))-(?=[\d(|]|[a-z]{1,2}(?![A-Za-z]))    # in front of a number or a variable
            | (?<=[)²³]|(?<![A-Za-z])[a-z])-(?=[\d(]|[a-z](?![A-Za-z]))         # x−3, but x-axis
            | (?<=\d)-(?=\(|\d*[a-z](?![A-Za-z]))                              # 7−2y, but 7-9 years
            """,
        RegexOptions.IgnorePatternWhitespace
    )]
    private static partial Regex HyphenForMinusPattern();
}
