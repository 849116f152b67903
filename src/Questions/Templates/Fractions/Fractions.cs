using System.Globalization;
using System.Numerics;

namespace Vantoq.Questions;

/// <summary>
/// A fraction or mixed number with its arithmetic. The parts are texts, as they appear in formulas. Results are only reduced by
/// <see cref="simplify"/>. The whole part can also be a decimal, without a fraction after it.
/// </summary>
public partial class Fractions
{
    /// <summary>The numerator, the denominator and the whole part.</summary>
    public string num = "0",
        dom = "1",
        trueNum = "0";

    /// <summary>
    /// The result of <see cref="getrounded"/>: 0 if it rounded down to a whole number, 1 if it rounded up to one, 2 if it rounded to a half.
    /// </summary>
    public double trueAnsNum;
    public int sign = 1;

    public Fractions() { }

    public Fractions(string numerator, string denominator, string wholePart, int sign) =>
        (num, dom, trueNum, this.sign) = (numerator, denominator, wholePart, sign);

    Fractions(BigInteger numerator, BigInteger denominator, BigInteger wholePart, int sign = 1)
        : this(NumberText.Format(numerator), NumberText.Format(denominator), NumberText.Format(wholePart), sign) { }

    Fractions Copy() => new(num, dom, trueNum, sign);

    public void setFrac(string numerator, string denominator) => (num, dom) = (numerator, denominator);

    public void setFrac(string numerator, string denominator, string wholePart) =>
        (num, dom, trueNum) = (numerator, denominator, wholePart);

    static BigInteger ParseInteger(string text) =>
        BigInteger.TryParse(text, NumberStyles.AllowLeadingSign, NumberText.Culture, out var value)
            ? value
            : throw new FormatException($"\"{text}\" is no whole number.");

    static decimal ParseDecimal(string text) =>
        decimal.TryParse(text, NumberStyles.Float, NumberText.Culture, out var value)
            ? value
            : throw new FormatException($"\"{text}\" is no number.");

    protected bool IsNegative => sign < 0 || num.StartsWith('-') || dom.StartsWith('-') || trueNum.StartsWith('-');

    void RemoveMinusSigns() => (num, dom, trueNum) = (num.Replace("-", ""), dom.Replace("-", ""), trueNum.Replace("-", ""));

    // ---- methods that change the fraction itself

    /// <summary>Reduces the numerator and the denominator to lowest terms. The whole part doesn't change. The parameter is ignored.</summary>
    public void simplify(bool useSign = false)
    {
        var (absoluteNumerator, absoluteDenominator) = (BigInteger.Abs(ParseInteger(num)), BigInteger.Abs(ParseInteger(dom)));
        var divisor = BigInteger.Max(1, BigInteger.GreatestCommonDivisor(absoluteNumerator, absoluteDenominator));
        (num, dom) = (
            NumberText.Format((IsNegative ? -absoluteNumerator : absoluteNumerator) / divisor),
            NumberText.Format(absoluteDenominator / divisor)
        );
    }

    /// <summary>Converts a mixed number to an improper fraction: 1 1/2 becomes 3/2.</summary>
    public void converttoimproper(bool useSign)
    {
        var isNegative = useSign && IsNegative;
        RepairDenominator();
        var improperNumerator =
            BigInteger.Abs(ParseInteger(num)) + BigInteger.Abs(ParseInteger(trueNum)) * BigInteger.Abs(ParseInteger(dom));
        (num, dom, trueNum) = (NumberText.Format(isNegative ? -improperNumerator : improperNumerator), dom.Replace("-", ""), "0");
    }

    /// <summary>Replaces a denominator of 0, which has no value, by the numerator plus 1. The fraction is then smaller than 1.</summary>
    void RepairDenominator()
    {
        if (ParseInteger(dom) == 0)
            dom = NumberText.Format(BigInteger.Abs(ParseInteger(num)) + 1);
    }

    /// <summary>Converts an improper fraction to a mixed number: 3/2 becomes 1 1/2.</summary>
    public void converttomixed(bool useSign)
    {
        if (ParseInteger(dom) == 0)
            dom = "1";
        var wholePart = ParseInteger(trueNum) + BigInteger.DivRem(ParseInteger(num), ParseInteger(dom), out var remainder);
        (trueNum, num) = (NumberText.Format(wholePart), NumberText.Format(remainder));
        if (!useSign || sign > 0)
            return;
        if (wholePart != 0)
            (trueNum, num) = (NumberText.Format(-BigInteger.Abs(wholePart)), NumberText.Format(BigInteger.Abs(remainder)));
        else
            num = NumberText.Format(-BigInteger.Abs(remainder));
    }

    /// <summary>Converts a decimal whole part to a mixed number: 1.25 becomes 1 25/100.</summary>
    public void convertDecToFrac()
    {
        if (!trueNum.Contains('.'))
            return;
        var parts = DecimalText(ParseDecimal(trueNum)).Split('.');
        if (parts[0].StartsWith('-'))
            (parts[0], sign) = (parts[0][1..], -1);
        trueNum = parts[0];
        (num, dom) =
            parts.Length == 1
                ? ("0", "1")
                : (NumberText.Format(ParseInteger(parts[1])), NumberText.Format(BigInteger.Pow(10, parts[1].Length)));
    }

    static string DecimalText(decimal value) => value.ToString(NumberText.Culture);

    /// <summary>Converts the fraction to a decimal, which is stored as the whole part: 1 1/4 becomes 1.25.</summary>
    public void convertFracToDec()
    {
        RepairDenominator();
        sign = IsNegative ? -1 : 1;
        RemoveMinusSigns();
        var value =
            NumberText.ParseOrNull(trueNum) + (double)ParseInteger(num) / (double)ParseInteger(dom)
            ?? throw new FormatException($"\"{trueNum}\" is no number.");
        (trueNum, num, dom) = (NumberText.Format(sign * value), "0", "1");
    }

    /// <summary>Removes the zeros at the end of both numerator and denominator: 30/200 becomes 3/20.</summary>
    public void delCommonZeroz()
    {
        while (dom.Length > 1 && num.EndsWith('0') && dom.EndsWith('0'))
            (num, dom) = (num.Length > 1 ? num[..^1] : "0", dom[..^1]);
    }

    /// <summary>Expands two fractions to their least common denominator.</summary>
    public static void equaldom(Fractions first, Fractions second)
    {
        if (first.dom == second.dom)
            return;
        var (firstDenominator, secondDenominator) = (ParseInteger(first.dom), ParseInteger(second.dom));
        var commonDenominator = LeastCommonMultiple(firstDenominator, secondDenominator);
        if (commonDenominator == 0)
            throw new DivideByZeroException("A denominator is 0.");
        (first.num, first.dom) = (
            NumberText.Format(ParseInteger(first.num) * (commonDenominator / firstDenominator)),
            NumberText.Format(commonDenominator)
        );
        (second.num, second.dom) = (
            NumberText.Format(ParseInteger(second.num) * (commonDenominator / secondDenominator)),
            NumberText.Format(commonDenominator)
        );
    }

    static BigInteger LeastCommonMultiple(BigInteger a, BigInteger b) =>
        a == 0 || b == 0 ? 0 : BigInteger.Abs(a / BigInteger.GreatestCommonDivisor(a, b) * b);

    public static double GCD(params double[] args) => args.Aggregate(GCD);

    public static double GCD(double a, double b)
    {
        while (b > 0)
            (a, b) = (b, a % b);
        return a;
    }

    public static int LCM(int num1, int num2) => (int)LeastCommonMultiple(num1, num2);

    // ---- arithmetic, which doesn't change the operands; without useSign, their minus signs are ignored

    public static Fractions sum(Fractions first, Fractions second, bool useSign) =>
        AddMultiple(ToImproperCopy(first, useSign), ToImproperCopy(second, useSign), 1, useSign);

    public static Fractions minus(Fractions first, Fractions second, bool useSign) =>
        AddMultiple(ToImproperCopy(first, useSign), ToImproperCopy(second, useSign), -1, useSign);

    static Fractions AddMultiple(Fractions a, Fractions b, int factor, bool useSign)
    {
        equaldom(a, b);
        return ToMixed(ParseInteger(a.num) + factor * ParseInteger(b.num), ParseInteger(a.dom), useSign);
    }

    public static Fractions multy(Fractions first, Fractions second, bool useSign)
    {
        var (a, b) = (ToImproperCopy(first, useSign), ToImproperCopy(second, useSign));
        return ToMixed(ParseInteger(a.num) * ParseInteger(b.num), ParseInteger(a.dom) * ParseInteger(b.dom), useSign);
    }

    public static Fractions dive(Fractions first, Fractions second, bool useSign)
    {
        var (a, b) = (ToImproperCopy(first, useSign), ToImproperCopy(second, useSign));
        return ToMixed(ParseInteger(a.num) * ParseInteger(b.dom), ParseInteger(a.dom) * ParseInteger(b.num), useSign);
    }

    static Fractions ToImproperCopy(Fractions source, bool useSign)
    {
        var copy = source.Copy();
        copy.convertDecToFrac();
        copy.converttoimproper(useSign);
        return copy;
    }

    static Fractions ToMixed(BigInteger numerator, BigInteger denominator, bool useSign)
    {
        if (denominator < 0)
            (numerator, denominator) = (-numerator, -denominator);
        var result = new Fractions(numerator, denominator, 0, useSign && numerator < 0 ? -1 : 1);
        result.converttomixed(useSign);
        return result;
    }

    // ---- typical mistakes of pupils, and results that they forget to reduce

    /// <summary>
    /// Adds two fractions with the product of their denominators as common denominator, and doesn't reduce the result. If one of them is 0, the
    /// result is 0.
    /// </summary>
    public static Fractions sumWithoutSimply(Fractions first, Fractions second) => AddWithProductDenominator(first, second, 1, "0");

    public static Fractions minusWithOutSimply(Fractions first, Fractions second) => AddWithProductDenominator(first, second, -1, "1");

    static Fractions AddWithProductDenominator(Fractions first, Fractions second, int factor, string denominatorOfZero)
    {
        var (a, b) = (ToImproperCopy(first, false), ToImproperCopy(second, false));
        if (a.num == "0" || b.num == "0")
            return new("0", denominatorOfZero, "0", 1);
        return new(
            ParseInteger(a.num) * ParseInteger(b.dom) + factor * ParseInteger(b.num) * ParseInteger(a.dom),
            ParseInteger(a.dom) * ParseInteger(b.dom),
            0
        );
    }

    /// <summary>Multiplies mixed numbers wrongly: whole part by whole part, numerator by numerator, denominator by denominator.</summary>
    public static Fractions WrongMultyWithOutSimply(Fractions first, Fractions second)
    {
        var (a, b) = (first.Copy(), second.Copy());
        foreach (var copy in (Fractions[])[a, b])
        {
            copy.convertDecToFrac();
            copy.RemoveMinusSigns();
        }
        return new(
            ParseInteger(a.num) * ParseInteger(b.num),
            ParseInteger(a.dom) * ParseInteger(b.dom),
            ParseInteger(a.trueNum) * ParseInteger(b.trueNum)
        );
    }

    // ---- rounding

    /// <summary>Rounds a mixed number to the nearest half: 2 1/8 becomes 2, 2 3/8 becomes 2 1/2, and 2 7/8 becomes 3.</summary>
    public void getrounded()
    {
        var fractionalValue = (double)ParseInteger(num) / (double)BigInteger.Max(1, ParseInteger(dom));
        trueAnsNum =
            fractionalValue < .25 ? 0
            : fractionalValue > .75 ? 1
            : 2;
        if (trueAnsNum == 1)
            trueNum = NumberText.Format(ParseInteger(trueNum) + 1);
        if (trueAnsNum == 2)
            (num, dom) = ("1", "2");
        else
            num = "0";
    }

    /// <summary>Returns three wrong answers for a question that asks for the result of <see cref="getrounded"/>.</summary>
    public List<string> getWrongFrac()
    {
        var whole = ParseInteger(trueNum);
        string WithHalf(BigInteger wholePart) => FractionTex("1", "2", NumberText.Format(wholePart));
        return trueAnsNum switch
        {
            0 => [WithHalf(0), WithHalf(whole + 1), NumberText.Format(whole + 1)],
            1 => [WithHalf(whole), NumberText.Format(whole + 1), NumberText.Format(whole - 1)],
            2 => [WithHalf(whole + 1), NumberText.Format(whole + 1), trueNum],
            _ => [],
        };
    }

    /// <summary>
    /// Rounds the decimal in the first fraction's whole part to an integer. Halves are rounded to the even neighbour. The second fraction is ignored.
    /// </summary>
    public static Fractions nearestNumber(Fractions first, Fractions second) =>
        new("0", "1", NumberText.Format(Math.Round(ParseDecimal(first.trueNum))), 1);

    /// <summary>Returns the fraction as a decimal with the given number of decimal places. Halves are rounded to the even neighbour.</summary>
    public static Fractions round(Fractions first, int digits)
    {
        var copy = first.Copy();
        copy.convertFracToDec();
        var value = Math.Round(ParseDecimal(copy.trueNum), Math.Clamp(digits, 0, 15));
        return new("0", "1", NumberText.Format(value), value < 0 ? -1 : 1);
    }

    public static Fractions absolute(Fractions first)
    {
        var copy = first.Copy();
        copy.RemoveMinusSigns();
        copy.sign = 1;
        copy.converttomixed(true);
        return copy;
    }

    // ---- comparing and sorting

    /// <summary>
    /// Returns "B" if this fraction is bigger than the other one, "S" if it is smaller, "E" if they are equal. Ignores whole parts.
    /// </summary>
    public string compare(Fractions other) =>
        (ParseInteger(num) * ParseInteger(other.dom)).CompareTo(ParseInteger(other.num) * ParseInteger(dom)) switch
        {
            > 0 => "B",
            < 0 => "S",
            _ => "E",
        };

    public static List<Fractions> sortMax(List<Fractions> fractions) =>
        [.. WithValues(fractions).OrderDescending(valueComparer).Select(f => f.Fraction)];

    public static List<Fractions> sortMin(List<Fractions> fractions) =>
        [.. WithValues(fractions).Order(valueComparer).Select(f => f.Fraction)];

    static readonly Comparer<(Fractions Fraction, BigInteger Numerator, BigInteger Denominator)> valueComparer = Comparer<(
        Fractions Fraction,
        BigInteger Numerator,
        BigInteger Denominator
    )>.Create((a, b) => (a.Numerator * b.Denominator).CompareTo(b.Numerator * a.Denominator));

    static IEnumerable<(Fractions Fraction, BigInteger Numerator, BigInteger Denominator)> WithValues(List<Fractions> fractions)
    {
        foreach (var fraction in fractions)
        {
            fraction.convertDecToFrac();
            var value = ToImproperCopy(fraction, useSign: true);
            yield return (fraction, ParseInteger(value.num), ParseInteger(value.dom));
        }
    }
}
