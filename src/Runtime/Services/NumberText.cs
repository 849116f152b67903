using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Vantoq.Runtime;

/// <summary>
/// The one way from numbers to texts and back. Answers are compared as texts, so this decides right or wrong:
/// en-US, 15 significant digits (7 for floats), never "-0".
/// </summary>
public static partial class NumberText
{
    public static readonly CultureInfo Culture = CultureInfo.GetCultureInfo("en-US");

    public static string Of(double value) => Plain(value.ToString("G15", Culture));

    public static string Of(float value) => Plain(value.ToString("G7", Culture));

    public static string Of(decimal value) => Plain(value.ToString("G29", Culture));

    public static string Of(long value) => value.ToString(Culture);

    public static string Of(int value) => value.ToString(Culture);

    public static string Of(BigInteger value) => value.ToString(Culture);

    /// <summary>In a format such as "00" or "0.##".</summary>
    public static string Of(double value, string format) => Plain(value.ToString(format, Culture));

    static string Plain(string text) => text.StartsWith('-') && text.AsSpan(1).IndexOfAnyExcept("0.,") < 0 ? text[1..] : text;

    /// <summary>Reads a number as people write it, thousands separators allowed; "NaN" and "Infinity" are no numbers.</summary>
    public static bool TryRead(string? text, out double value)
    {
        if (double.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, Culture, out value) && double.IsFinite(value))
            return true;
        value = 0;
        return false;
    }

    public static double? Read(string? text) => TryRead(text, out var value) ? value : null;

    /// <summary>
    /// Long numbers and lists in a text as they are easy to read, "34 500 000" and "(3, 4)". Only for the eye: the thin blanks keep a number together,
    /// whatever the direction of reading.
    /// </summary>
    public static string Grouped(string text) =>
        LongNumber().Replace(Listed().Replace(text, ", "), number => Thousands().Replace(number.Value, "\u202F"));

    [GeneratedRegex(@"(?<=[\d)]) ?, ?(?=[-−(]*\d)")]
    private static partial Regex Listed();

    /// <summary>Numbers of five digits and more, but none in which one digit has a colour.</summary>
    [GeneratedRegex(@"(?<![\d}]|\d\.|\d</?color[^>]*>)\d{5,}(?![\d\\]|</?color[^>]*>\d)")]
    private static partial Regex LongNumber();

    [GeneratedRegex(@"\B(?=(\d{3})+$)")]
    private static partial Regex Thousands();
}
