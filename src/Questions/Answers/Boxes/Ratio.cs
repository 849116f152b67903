using System.Globalization;
using System.Numerics;

namespace Vantoq.Questions;

/// <summary>An exact fraction: three times 1/3 is 1, which no decimal gives.</summary>
public readonly record struct Ratio : IComparable<Ratio>
{
    readonly BigInteger above,
        below;

    public Ratio(BigInteger above, BigInteger below)
    {
        var common = BigInteger.GreatestCommonDivisor(above, below) * below.Sign;
        (this.above, this.below) = (above / common, below / common);
    }

    /// <summary>The numerator in lowest terms. It has the minus of a negative number.</summary>
    public BigInteger Above => above;
    public BigInteger Below => below;
    public double AsDouble => (double)above / (double)below;
    public Ratio Floor => new(BigInteger.Divide(above - (IsNegative ? below - 1 : 0), below), 1);

    public bool IsZero => above.IsZero;
    public bool IsNegative => above.Sign < 0;
    public bool IsWhole => below.IsOne;

    public static Ratio operator +(Ratio a, Ratio b) => new(a.above * b.below + b.above * a.below, a.below * b.below);

    public static Ratio operator -(Ratio a, Ratio b) => a + -b;

    public static Ratio operator -(Ratio a) => new(-a.above, a.below);

    public static Ratio operator *(Ratio a, Ratio b) => new(a.above * b.above, a.below * b.below);

    public static Ratio operator /(Ratio a, Ratio b) => new(a.above * b.below, a.below * b.above);

    /// <summary>The remainder, with the sign of the first number.</summary>
    public static Ratio operator %(Ratio a, Ratio b) => a - b * new Ratio(BigInteger.Divide(a.above * b.below, a.below * b.above), 1);

    /// <summary>Replaces the record's own ToString: it prints all properties, and so would go from Floor to Floor without end.</summary>
    public override string ToString() => $"{above}/{below}";

    public int CompareTo(Ratio other) => (above * other.below).CompareTo(other.above * below);

    /// <summary>Reads digits with or without a decimal point, and a fraction such as "5/2".</summary>
    public static bool TryRead(string text, out Ratio value)
    {
        value = default;
        if (text.Split('/') is [var numerator, var denominator])
        {
            if (!TryRead(numerator, out var above) || !TryRead(denominator, out var below) || below.IsZero)
                return false;
            value = above / below;
            return true;
        }
        var point = text.IndexOf('.');
        var withoutPoint = point < 0 ? text : text.Remove(point, 1);
        if (!BigInteger.TryParse(withoutPoint, NumberStyles.AllowLeadingSign, NumberText.Culture, out var digits))
            return false;
        value = new(digits, BigInteger.Pow(10, point < 0 ? 0 : text.Length - point - 1));
        return true;
    }

    /// <summary>The number as a decimal, or null if that needs more than 12 places, as for 1/3.</summary>
    public string? Decimal
    {
        get
        {
            const int most = 12;
            for (int places = 0; places <= most; places++)
                if ((above * BigInteger.Pow(10, places) % below).IsZero)
                    return Written(BigInteger.Abs(above) * BigInteger.Pow(10, places) / below, places);
            return null;
        }
    }

    string Written(BigInteger digits, int places)
    {
        var text = NumberText.Of(digits).PadLeft(places + 1, '0');
        return (IsNegative ? "-" : "") + (places == 0 ? text : $"{text[..^places]}.{text[^places..]}");
    }
}
