using System.Globalization;
using System.Numerics;

namespace Vantoq.Questions;

/// <summary>An exact fraction in lowest terms. Calculations with it have no rounding errors: 3 × 1/3 is exactly 1.</summary>
public readonly record struct Ratio : IComparable<Ratio>
{
    readonly BigInteger numerator,
        denominator;

    public Ratio(BigInteger numerator, BigInteger denominator)
    {
        // the denominator's sign is included, so that the new denominator is always positive
        var divisor = BigInteger.GreatestCommonDivisor(numerator, denominator) * denominator.Sign;
        (this.numerator, this.denominator) = (numerator / divisor, denominator / divisor);
    }

    /// <summary>The numerator in lowest terms. It has the sign of the number, because the denominator is always positive.</summary>
    public BigInteger Numerator => numerator;
    public BigInteger Denominator => denominator;
    public double AsDouble => (double)numerator / (double)denominator;
    public Ratio Floor => new(BigInteger.Divide(numerator - (IsNegative ? denominator - 1 : 0), denominator), 1);

    public bool IsZero => numerator.IsZero;
    public bool IsNegative => numerator.Sign < 0;
    public bool IsWhole => denominator.IsOne;

    public static Ratio operator +(Ratio a, Ratio b) =>
        new(a.numerator * b.denominator + b.numerator * a.denominator, a.denominator * b.denominator);

    public static Ratio operator -(Ratio a, Ratio b) => a + -b;

    public static Ratio operator -(Ratio a) => new(-a.numerator, a.denominator);

    public static Ratio operator *(Ratio a, Ratio b) => new(a.numerator * b.numerator, a.denominator * b.denominator);

    public static Ratio operator /(Ratio a, Ratio b) => new(a.numerator * b.denominator, a.denominator * b.numerator);

    /// <summary>The remainder of a division, with the sign of the first number: -7 % 3 is -1.</summary>
    public static Ratio operator %(Ratio a, Ratio b) =>
        a - b * new Ratio(BigInteger.Divide(a.numerator * b.denominator, a.denominator * b.numerator), 1);

    /// <summary>
    /// Writes "1/2". The record's generated ToString would never end, because it prints the property Floor, which is a Ratio itself.
    /// </summary>
    public override string ToString() => $"{numerator}/{denominator}";

    public int CompareTo(Ratio other) => (numerator * other.denominator).CompareTo(other.numerator * denominator);

    /// <summary>Reads a whole number, a decimal such as "2.5", or a fraction such as "5/2".</summary>
    public static bool TryParse(string text, out Ratio value)
    {
        value = default;
        if (text.Split('/') is [var numeratorText, var denominatorText])
        {
            if (!TryParse(numeratorText, out var numerator) || !TryParse(denominatorText, out var denominator) || denominator.IsZero)
                return false;
            value = numerator / denominator;
            return true;
        }
        var pointIndex = text.IndexOf('.');
        var withoutPoint = pointIndex < 0 ? text : text.Remove(pointIndex, 1);
        if (!BigInteger.TryParse(withoutPoint, NumberStyles.AllowLeadingSign, NumberText.Culture, out var digits))
            return false;
        value = new(digits, BigInteger.Pow(10, pointIndex < 0 ? 0 : text.Length - pointIndex - 1));
        return true;
    }

    /// <summary>The number as a decimal, or null if it needs more than 12 decimal places, as 1/3 does.</summary>
    public string? DecimalText
    {
        get
        {
            const int maxPlaces = 12;
            for (int decimalPlaces = 0; decimalPlaces <= maxPlaces; decimalPlaces++)
                if ((numerator * BigInteger.Pow(10, decimalPlaces) % denominator).IsZero)
                    return FormatDecimal(BigInteger.Abs(numerator) * BigInteger.Pow(10, decimalPlaces) / denominator, decimalPlaces);
            return null;
        }
    }

    string FormatDecimal(BigInteger digits, int decimalPlaces)
    {
        var text = NumberText.Format(digits).PadLeft(decimalPlaces + 1, '0');
        return (IsNegative ? "-" : "") + (decimalPlaces == 0 ? text : $"{text[..^decimalPlaces]}.{text[^decimalPlaces..]}");
    }
}
