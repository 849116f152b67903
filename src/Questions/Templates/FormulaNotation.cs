using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// The notation of answers, labels and computed variables, once their places are filled. "#" encloses what is worked out:
/// "z = #3 + 4#" is "z = 7", "##3 + 4" stays "3 + 4", and in "#20 / 3##DF" the tag behind rounds the result down.
/// Without "#" the whole text is worked out if it can be: "1 + 1,2 + 2" is "2,4".
/// </summary>
public static partial class FormulaNotation
{
    /// <summary>The text with its results, cut to the given decimal places, and the number before any tag changed it.</summary>
    public static string Evaluate(string text, int decimalPlaces, out double number, int anglePlaces = 3)
    {
        number = 0;
        if (text.Contains("##OF"))
            return WithoutExponents(text).Replace("#", "").Replace("OF", "");
        if (text.Contains("Round"))
            text = Rounded(text);
        if (!text.Contains('#'))
            return WholeText(text, decimalPlaces, out number);

        var parts = text.Split('#');
        if (parts.Length < 3)
            throw new FormatException($"\"{text}\" has a formula without an end.");
        var value = Arithmetic.Evaluate(parts[1]);
        if (Arithmetic.TryRead(value, out var read))
            number = (double)read;
        if (parts.Length > 3 && Tagged(parts[3], value, parts.ElementAtOrDefault(4) ?? "", anglePlaces) is { } tagged)
        {
            value = tagged;
            if (parts.Length > 4 && parts[4].StartsWith("DC", StringComparison.Ordinal))
                text = text.Replace("#" + parts[4], " ");
            text = text.Replace("#" + parts[3], " ");
        }
        return text.Replace($"#{parts[1]}#", Shown(value, decimalPlaces));
    }

    /// <summary>A number with the decimal places that are shown; one that is too small for them keeps its own.</summary>
    static string Shown(string value, int decimalPlaces)
    {
        if (!value.Contains('.') || !Arithmetic.TryRead(value, out var number))
            return value;
        var cut = Cut(value, decimalPlaces);
        return number != 0 && Arithmetic.TryRead(cut, out var left) && left == 0 ? value : cut;
    }

    static string WholeText(string text, int decimalPlaces, out double number)
    {
        number = 0;
        if (Arithmetic.TryEvaluate(text, out var result))
        {
            if (Arithmetic.TryRead(result, out var read))
                number = (double)read;
            return Shown(result, decimalPlaces);
        }
        var separator = text.Contains(',') ? ',' : ':';
        if (!text.Contains(separator))
            return text;
        var parts = text.Split(separator);
        for (int i = 0; i < parts.Length; i++)
            if (!TryPart(parts[i], decimalPlaces, out parts[i]))
                return text;
        return string.Join(separator, parts).Trim(',');
    }

    /// <summary>Works out a part of a list, or of a point such as "(3 + 1,4 * 2)", where a part has only one of the brackets.</summary>
    static bool TryPart(string part, int decimalPlaces, out string result)
    {
        part = part.Trim();
        var open = part.Count(c => c == '(') - part.Count(c => c == ')');
        var (before, after) = (open > 0 && part.StartsWith('(') ? "(" : "", open < 0 && part.EndsWith(')') ? ")" : "");
        var done = Arithmetic.TryEvaluate(part[before.Length..^after.Length], out result);
        result = before + Shown(result, decimalPlaces) + after;
        return done;
    }

    static string? Tagged(string tag, string value, string digits, int anglePlaces)
    {
        if (!Arithmetic.TryRead(value, out var number))
            return null;
        return tag switch
        {
            "DF" => Arithmetic.Text(decimal.Floor(number)),
            "ABS" => Arithmetic.Text(Math.Abs(number)),
            "Round1" => Arithmetic.Text(Math.Round(number, 1)),
            "Round3" => Arithmetic.Text(Math.Round(number, 3)),
            "DT" => Decimals(value),
            "AZ" => Math.Round(number).ToString("00", NumberText.Culture),
            "SN" => string.Join(
                ' ',
                (
                    digits.StartsWith("DC", StringComparison.Ordinal) && int.TryParse(digits[2..], out var count)
                        ? value.PadLeft(count, '0')
                        : value
                ).AsEnumerable()
            ),
            "SIN" or "COS" or "TAN" => Arithmetic.Text((decimal)Math.Round(Angle(tag, (double)number), anglePlaces)),
            "INVSIN" or "INVCOS" or "INVTAN" => Arithmetic.Text((decimal)Angle(tag, (double)number)),
            _ => null,
        };
    }

    /// <summary>The digits behind the point as a number of their own; a whole number stays itself.</summary>
    public static string Decimals(string value) =>
        value.IndexOf('.') is >= 0 and var point && Arithmetic.TryRead(value.AsSpan(point + 1), out var digits)
            ? Arithmetic.Text(digits)
            : value;

    /// <summary>Angles are in degrees. Twelve places keep sin 30° at one half.</summary>
    public static double Angle(string function, double value)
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

    /// <summary>Two notations of their own: "RoundToNearest(4567)" is 5000, and "Round(5.5,0)" at the end is 6.</summary>
    static string Rounded(string text)
    {
        text = ToNearest()
            .Replace(text, m =>
            {
                var digits = m.Groups[1].Value;
                var (first, next) = (digits[0] - '0', digits.Length > 1 ? digits[1] - '0' : 0);
                return (next > 4 ? first + 1 : first) + new string('0', digits.Length - 1);
            });
        return ToPlaces()
            .Replace(text, m =>
                Arithmetic.Text(
                    Math.Round(
                        decimal.Parse(m.Groups[1].Value, NumberText.Culture),
                        (int)decimal.Parse(m.Groups[2].Value, NumberText.Culture),
                        MidpointRounding.AwayFromZero
                    )
                )
            );
    }

    [GeneratedRegex(@"RoundToNearest\((\d+)\)")]
    private static partial Regex ToNearest();

    [GeneratedRegex(@"Round\((\d+(?:\.\d+)?),(\d+(?:\.\d+)?)\)$")]
    private static partial Regex ToPlaces();

    /// <summary>Writes numbers such as 1.5E-05 in full.</summary>
    static string WithoutExponents(string text) =>
        Exponent().Replace(text, m => Arithmetic.TryRead(m.Value, out var number) ? Arithmetic.Text(number) : m.Value);

    [GeneratedRegex(@"-?\d+(\.\d+)?[eE][-+]?\d+")]
    private static partial Regex Exponent();

    /// <summary>Cuts off decimal places without rounding.</summary>
    public static string Cut(string number, int decimalPlaces)
    {
        var point = number.IndexOf('.');
        if (point < 0)
            return number;
        number = number.TrimEnd('0').TrimEnd('.');
        return number.Length - point - 1 <= decimalPlaces ? number : number[..(point + 1 + decimalPlaces)];
    }
}
