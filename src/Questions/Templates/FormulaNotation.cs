using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Evaluates the formulas of answers, labels and computed variables after their placeholders are filled. "#" encloses an expression:
/// "z = #3 + 4#" becomes "z = 7". "##3 + 4" isn't evaluated and becomes "3 + 4". A tag after an expression changes the result: "#20 / 3##DF"
/// rounds down. Without "#", the whole text is evaluated if possible: "1 + 1,2 + 2" becomes "2,4".
/// </summary>
public static partial class FormulaNotation
{
    /// <summary>
    /// Returns the text with its expression evaluated and truncated to the given decimal places. If "#" encloses several expressions, only the first
    /// is evaluated. "number" receives the result before a tag such as "##DF" changes it.
    /// </summary>
    public static string Evaluate(string text, int decimalPlaces, out double number, int trigonometryDecimalPlaces = 3)
    {
        number = 0;
        // "##OF" prevents the evaluation; only numbers such as 1.5E-05 are written as plain decimals
        if (text.Contains("##OF"))
            return ExpandExponents(text).Replace("#", "").Replace("OF", "");
        if (text.Contains("Round"))
            text = ReplaceRoundings(text);
        if (!text.Contains('#'))
            return EvaluateWithoutMarkers(text, decimalPlaces, out number);

        var parts = text.Split('#');
        if (parts.Length < 3)
            throw new FormatException($"\"{text}\" has a formula without an end.");
        var value = Arithmetic.Evaluate(parts[1]);
        if (Arithmetic.TryParse(value, out var parsedNumber))
            number = (double)parsedNumber;
        if (parts.Length > 3 && ApplyTag(parts[3], value, parts.ElementAtOrDefault(4) ?? "", trigonometryDecimalPlaces) is { } taggedValue)
        {
            value = taggedValue;
            if (parts.Length > 4 && parts[4].StartsWith("DC", StringComparison.Ordinal))
                text = text.Replace("#" + parts[4], " ");
            text = text.Replace("#" + parts[3], " ");
        }
        return text.Replace($"#{parts[1]}#", TruncateUnlessZero(value, decimalPlaces));
    }

    /// <summary>Truncates a number to the given decimal places. A number that would become 0 keeps all its places.</summary>
    static string TruncateUnlessZero(string value, int decimalPlaces)
    {
        if (!value.Contains('.') || !Arithmetic.TryParse(value, out var number))
            return value;
        var truncated = TruncateDecimals(value, decimalPlaces);
        return number != 0 && Arithmetic.TryParse(truncated, out var truncatedNumber) && truncatedNumber == 0 ? value : truncated;
    }

    static string EvaluateWithoutMarkers(string text, int decimalPlaces, out double number)
    {
        number = 0;
        if (Arithmetic.TryEvaluate(text, out var result))
        {
            if (Arithmetic.TryParse(result, out var parsedNumber))
                number = (double)parsedNumber;
            return TruncateUnlessZero(result, decimalPlaces);
        }
        var separator = text.Contains(',') ? ',' : ':';
        if (!text.Contains(separator))
            return text;
        var parts = text.Split(separator);
        for (int i = 0; i < parts.Length; i++)
            if (!TryEvaluateListItem(parts[i], decimalPlaces, out parts[i]))
                return text;
        return string.Join(separator, parts).Trim(',');
    }

    /// <summary>Evaluates an item of a list. The point "(3 + 1,4 * 2)" has the items "(3 + 1" and "4 * 2)", whose single brackets are kept.</summary>
    static bool TryEvaluateListItem(string part, int decimalPlaces, out string result)
    {
        part = part.Trim();
        var unclosedBrackets = part.Count(c => c == '(') - part.Count(c => c == ')');
        var (openingBracket, closingBracket) = (
            unclosedBrackets > 0 && part.StartsWith('(') ? "(" : "",
            unclosedBrackets < 0 && part.EndsWith(')') ? ")" : ""
        );
        var isEvaluated = Arithmetic.TryEvaluate(part[openingBracket.Length..^closingBracket.Length], out result);
        result = openingBracket + TruncateUnlessZero(result, decimalPlaces) + closingBracket;
        return isEvaluated;
    }

    // Applies a tag to a result. DF rounds down, ABS removes the minus sign, DT returns the digits after the decimal point, AZ writes two digits
    // ("07"), and SN puts blanks between the digits ("1 2 5"). After SN, the digit count tag "DC4" adds zeros in front, so that the number has four
    // digits.
    static string? ApplyTag(string tag, string value, string digitCountTag, int trigonometryDecimalPlaces)
    {
        if (!Arithmetic.TryParse(value, out var number))
            return null;
        return tag switch
        {
            "DF" => Arithmetic.Format(decimal.Floor(number)),
            "ABS" => Arithmetic.Format(Math.Abs(number)),
            "Round1" => Arithmetic.Format(Math.Round(number, 1)),
            "Round3" => Arithmetic.Format(Math.Round(number, 3)),
            "DT" => DecimalDigits(value),
            "AZ" => Math.Round(number).ToString("00", NumberText.Culture),
            "SN" => string.Join(
                ' ',
                (
                    digitCountTag.StartsWith("DC", StringComparison.Ordinal) && int.TryParse(digitCountTag[2..], out var count)
                        ? value.PadLeft(count, '0')
                        : value
                ).AsEnumerable()
            ),
            "SIN" or "COS" or "TAN" => Arithmetic.Format(
                (decimal)Math.Round(EvaluateTrigonometry(tag, (double)number), trigonometryDecimalPlaces)
            ),
            "INVSIN" or "INVCOS" or "INVTAN" => Arithmetic.Format((decimal)EvaluateTrigonometry(tag, (double)number)),
            _ => null,
        };
    }

    /// <summary>The digits after the decimal point as a number: 25 for "3.25". A whole number is returned unchanged.</summary>
    public static string DecimalDigits(string value) =>
        value.IndexOf('.') is >= 0 and var pointIndex && Arithmetic.TryParse(value.AsSpan(pointIndex + 1), out var digits)
            ? Arithmetic.Format(digits)
            : value;

    /// <summary>Evaluates SIN, COS, TAN or an inverse function (INVSIN …) in degrees. Rounding to 12 places makes sin 30° exactly 0.5.</summary>
    public static double EvaluateTrigonometry(string function, double value)
    {
        var result = function switch
        {
            "SIN" => Math.Sin(value * Math.PI / 180),
            "COS" => Math.Cos(value * Math.PI / 180),
            "TAN" => Math.Tan(value * Math.PI / 180),
            "INVSIN" => Math.Asin(value) * 180 / Math.PI,
            "INVCOS" => Math.Acos(value) * 180 / Math.PI,
            _ => Math.Atan(value) * 180 / Math.PI,
        };
        return double.IsFinite(result) ? Math.Round(result, 12) : throw new FormatException($"{function} of {value} is no number.");
    }

    /// <summary>
    /// Replaces two rounding functions by their results: "RoundToNearest(4567)" by 5000, and "Round(5.5,0)" at the text's end by 6.
    /// </summary>
    static string ReplaceRoundings(string text)
    {
        text = RoundToNearestPattern()
            .Replace(text, match =>
            {
                var digits = match.Groups[1].Value;
                var (firstDigit, secondDigit) = (digits[0] - '0', digits.Length > 1 ? digits[1] - '0' : 0);
                return (secondDigit > 4 ? firstDigit + 1 : firstDigit) + new string('0', digits.Length - 1);
            });
        return RoundToPlacesPattern()
            .Replace(text, match =>
                Arithmetic.Format(
                    Math.Round(
                        decimal.Parse(match.Groups[1].Value, NumberText.Culture),
                        (int)decimal.Parse(match.Groups[2].Value, NumberText.Culture),
                        MidpointRounding.AwayFromZero
                    )
                )
            );
    }

    [GeneratedRegex(@"RoundToNearest\((\d+)\)")]
    private static partial Regex RoundToNearestPattern();

    /// <summary>Matches "Round(5.5,0)" at the end of a text: the number, then the decimal places.</summary>
    [GeneratedRegex(@"Round\((\d+(?:\.\d+)?),(\d+(?:\.\d+)?)\)$")]
    private static partial Regex RoundToPlacesPattern();

    /// <summary>Replaces scientific notation by plain decimals: "1.5E-05" becomes "0.000015".</summary>
    static string ExpandExponents(string text) =>
        ExponentPattern()
            .Replace(text, match => Arithmetic.TryParse(match.Value, out var number) ? Arithmetic.Format(number) : match.Value);

    [GeneratedRegex(@"-?\d+(\.\d+)?[eE][-+]?\d+")]
    private static partial Regex ExponentPattern();

    /// <summary>Truncates a number's text to the given decimal places, without rounding.</summary>
    public static string TruncateDecimals(string number, int decimalPlaces)
    {
        var pointIndex = number.IndexOf('.');
        if (pointIndex < 0)
            return number;
        number = number.TrimEnd('0').TrimEnd('.');
        return number.Length - pointIndex - 1 <= decimalPlaces ? number : number[..(pointIndex + 1 + decimalPlaces)];
    }
}
