using System.Text.RegularExpressions;

namespace Vantoq.Runtime;

/// <summary>Keyboards write a hyphen for every minus, which is wider.</summary>
static partial class MinusSign
{
    public static string In(string text) => Hyphen().Replace(text, "−");

    [GeneratedRegex(
        """
            (?<!\S)-(?!\S)                                                     # between blanks
            | ((?<![\p{L}\d)²³])|(?<=\bو))-(?=[\d(|]|[a-z]{1,2}(?![A-Za-z]))    # in front of a number or a variable
            | (?<=[)²³]|(?<![A-Za-z])[a-z])-(?=[\d(]|[a-z](?![A-Za-z]))         # x−3, but x-axis
            | (?<=\d)-(?=\(|\d*[a-z](?![A-Za-z]))                              # 7−2y, but 7-9 years
            """,
        RegexOptions.IgnorePatternWhitespace
    )]
    private static partial Regex Hyphen();
}
