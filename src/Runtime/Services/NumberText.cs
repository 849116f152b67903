using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Vantoq.Runtime;

/// <summary>
/// Formats and parses numbers for the whole program: en-US, never "-0", doubles with at most 15 significant digits, and floats with 7.
/// Answers are compared as texts, so a different format would make right answers wrong.
/// </summary>
public static partial class NumberText
{
    public static readonly CultureInfo Culture = CultureInfo.GetCultureInfo("en-US");

    public static string Format(double value) => WithoutNegativeZero(value.ToString("G15", Culture));

    public static string Format(float value) => WithoutNegativeZero(value.ToString("G7", Culture));

    public static string Format(decimal value) => WithoutNegativeZero(value.ToString("G29", Culture));

    public static string Format(long value) => value.ToString(Culture);

    public static string Format(int value) => value.ToString(Culture);

    public static string Format(BigInteger value) => value.ToString(Culture);

    /// <summary>Formats a number with a .NET format string such as "00" or "0.##".</summary>
    public static string Format(double value, string format) => WithoutNegativeZero(value.ToString(format, Culture));

    static string WithoutNegativeZero(string text) => text.StartsWith('-') && text.AsSpan(1).IndexOfAnyExcept("0.,") < 0 ? text[1..] : text;

    /// <summary>Parses a number, which may have thousands separators. Returns false for other texts, also for "NaN" and "Infinity".</summary>
    public static bool TryParse(string? text, out double value)
    {
        if (double.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, Culture, out value) && double.IsFinite(value))
            return true;
        value = 0;
        return false;
    }

    public static double? ParseOrNull(string? text) => TryParse(text, out var value) ? value : null;

    /// <summary>
    /// Makes numbers in a text easier to read: "34500000" becomes "34 500 000", and "(3,4)" becomes "(3, 4)". For display only, because the narrow
    /// no-break spaces can't be parsed again.
    /// </summary>
    public static string GroupDigits(string text) =>
        LongNumberPattern()
            .Replace(ListCommaPattern().Replace(text, ", "), number => ThousandsBoundaryPattern().Replace(number.Value, "\u202F"));

    /// <summary>Matches the comma between two numbers of a list, with the spaces around it.</summary>
    [GeneratedRegex(@"(?<=[\d)]) ?, ?(?=[-−(]*\d)")]
    private static partial Regex ListCommaPattern();

    /// <summary>Matches five or more digits in a row, but not behind a decimal point, nor in numbers of which only a part is coloured.</summary>
    [GeneratedRegex(@"(?<![\d}]|\d\.|\d</?color[^>]*>)\d{5,}(?![\d\\]|</?color[^>]*>\d)")]
    private static partial Regex LongNumberPattern();

    /// <summary>Matches the places in a number where a separator belongs: before each group of three digits, counted from the end.</summary>
    [GeneratedRegex(@"\B(?=(\d{3})+$)")]
    private static partial Regex ThousandsBoundaryPattern();
}
