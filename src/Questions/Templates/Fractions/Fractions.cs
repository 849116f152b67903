using System.Globalization;
using System.Numerics;

namespace Vantoq.Questions;

/// <summary>
/// A fraction as pupils write it: whole part, numerator and denominator are texts that go straight into formulas.
/// Results come with a common denominator and are not reduced until <see cref="simplify"/>. A whole part may hold a decimal number instead.
/// </summary>
public partial class Fractions
{
    public string num = "0",
        dom = "1",
        trueNum = "0";

    /// <summary>How <see cref="getrounded"/> rounded: 0 down to the whole part, 1 up to the next one, 2 to a half.</summary>
    public double trueAnsNum;
    public int sign = 1;

    public Fractions() { }

    public Fractions(string n, string d, string tnum, int sign) => (num, dom, trueNum, this.sign) = (n, d, tnum, sign);

    Fractions(BigInteger n, BigInteger d, BigInteger whole, int sign = 1)
        : this(NumberText.Of(n), NumberText.Of(d), NumberText.Of(whole), sign) { }

    Fractions Copy() => new(num, dom, trueNum, sign);

    public void setFrac(string n, string d) => (num, dom) = (n, d);

    public void setFrac(string n, string d, string tn) => (num, dom, trueNum) = (n, d, tn);

    static BigInteger Whole(string text) =>
        BigInteger.TryParse(text, NumberStyles.AllowLeadingSign, NumberText.Culture, out var value)
            ? value
            : throw new FormatException($"\"{text}\" is no whole number.");

    static decimal Decimal(string text) =>
        decimal.TryParse(text, NumberStyles.Float, NumberText.Culture, out var value)
            ? value
            : throw new FormatException($"\"{text}\" is no number.");

    protected bool IsNegative => sign < 0 || num.StartsWith('-') || dom.StartsWith('-') || trueNum.StartsWith('-');

    void DropSigns() => (num, dom, trueNum) = (num.Replace("-", ""), dom.Replace("-", ""), trueNum.Replace("-", ""));

    // ---- changes in place

    /// <summary>Reduces the fraction and leaves the whole part alone.</summary>
    public void simplify(bool useSign = false)
    {
        var (n, d) = (BigInteger.Abs(Whole(num)), BigInteger.Abs(Whole(dom)));
        var divisor = BigInteger.Max(1, BigInteger.GreatestCommonDivisor(n, d));
        (num, dom) = (NumberText.Of((IsNegative ? -n : n) / divisor), NumberText.Of(d / divisor));
    }

    /// <summary>1 1/2 becomes 3/2.</summary>
    public void converttoimproper(bool useSign)
    {
        var negative = useSign && IsNegative;
        RepairDenominator();
        var n = BigInteger.Abs(Whole(num)) + BigInteger.Abs(Whole(trueNum)) * BigInteger.Abs(Whole(dom));
        (num, dom, trueNum) = (NumberText.Of(negative ? -n : n), dom.Replace("-", ""), "0");
    }

    /// <summary>A denominator of 0 would have no value; one above the numerator keeps the fraction proper.</summary>
    void RepairDenominator()
    {
        if (Whole(dom) == 0)
            dom = NumberText.Of(BigInteger.Abs(Whole(num)) + 1);
    }

    /// <summary>3/2 becomes 1 1/2.</summary>
    public void converttomixed(bool useSign)
    {
        if (Whole(dom) == 0)
            dom = "1";
        var whole = Whole(trueNum) + BigInteger.DivRem(Whole(num), Whole(dom), out var rest);
        (trueNum, num) = (NumberText.Of(whole), NumberText.Of(rest));
        if (!useSign || sign > 0)
            return;
        if (whole != 0)
            (trueNum, num) = (NumberText.Of(-BigInteger.Abs(whole)), NumberText.Of(BigInteger.Abs(rest)));
        else
            num = NumberText.Of(-BigInteger.Abs(rest));
    }

    /// <summary>A decimal whole part becomes a fraction over 10, 100 …</summary>
    public void convertDecToFrac()
    {
        if (!trueNum.Contains('.'))
            return;
        var parts = PlainDecimal(Decimal(trueNum)).Split('.');
        if (parts[0].StartsWith('-'))
            (parts[0], sign) = (parts[0][1..], -1);
        trueNum = parts[0];
        (num, dom) = parts.Length == 1 ? ("0", "1") : (NumberText.Of(Whole(parts[1])), NumberText.Of(BigInteger.Pow(10, parts[1].Length)));
    }

    static string PlainDecimal(decimal value) => value.ToString(NumberText.Culture);

    /// <summary>The whole part takes the decimal value.</summary>
    public void convertFracToDec()
    {
        RepairDenominator();
        sign = IsNegative ? -1 : 1;
        DropSigns();
        var value =
            NumberText.Read(trueNum) + (double)Whole(num) / (double)Whole(dom) ?? throw new FormatException($"\"{trueNum}\" is no number.");
        (trueNum, num, dom) = (NumberText.Of(sign * value), "0", "1");
    }

    /// <summary>Cancels the zeros that numerator and denominator both end in.</summary>
    public void delCommonZeroz()
    {
        while (dom.Length > 1 && num.EndsWith('0') && dom.EndsWith('0'))
            (num, dom) = (num.Length > 1 ? num[..^1] : "0", dom[..^1]);
    }

    /// <summary>Brings two fractions to their least common denominator.</summary>
    public static void equaldom(Fractions frac1, Fractions frac2)
    {
        if (frac1.dom == frac2.dom)
            return;
        var (d1, d2) = (Whole(frac1.dom), Whole(frac2.dom));
        var common = LeastCommonMultiple(d1, d2);
        if (common == 0)
            throw new DivideByZeroException("A denominator is 0.");
        (frac1.num, frac1.dom) = (NumberText.Of(Whole(frac1.num) * (common / d1)), NumberText.Of(common));
        (frac2.num, frac2.dom) = (NumberText.Of(Whole(frac2.num) * (common / d2)), NumberText.Of(common));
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

    // ---- arithmetic; the operands stay as they are

    public static Fractions sum(Fractions frac1, Fractions frac2, bool useSign) =>
        Add(Improper(frac1, useSign), Improper(frac2, useSign), 1, useSign);

    public static Fractions minus(Fractions frac1, Fractions frac2, bool useSign) =>
        Add(Improper(frac1, useSign), Improper(frac2, useSign), -1, useSign);

    static Fractions Add(Fractions a, Fractions b, int times, bool useSign)
    {
        equaldom(a, b);
        return Mixed(Whole(a.num) + times * Whole(b.num), Whole(a.dom), useSign);
    }

    public static Fractions multy(Fractions frac1, Fractions frac2, bool useSign)
    {
        var (a, b) = (Improper(frac1, useSign), Improper(frac2, useSign));
        return Mixed(Whole(a.num) * Whole(b.num), Whole(a.dom) * Whole(b.dom), useSign);
    }

    public static Fractions dive(Fractions frac1, Fractions frac2, bool useSign)
    {
        var (a, b) = (Improper(frac1, useSign), Improper(frac2, useSign));
        return Mixed(Whole(a.num) * Whole(b.dom), Whole(a.dom) * Whole(b.num), useSign);
    }

    static Fractions Improper(Fractions of, bool useSign)
    {
        var copy = of.Copy();
        copy.convertDecToFrac();
        copy.converttoimproper(useSign);
        return copy;
    }

    static Fractions Mixed(BigInteger n, BigInteger d, bool useSign)
    {
        if (d < 0)
            (n, d) = (-n, -d);
        var result = new Fractions(n, d, 0, useSign && n < 0 ? -1 : 1);
        result.converttomixed(useSign);
        return result;
    }

    // ---- methods that pupils use by mistake, or stop halfway through

    /// <summary>Adds over the product of the denominators, without reducing the result.</summary>
    public static Fractions sumWithoutSimply(Fractions frac1, Fractions frac2) => CrossMultiplied(frac1, frac2, 1, "0");

    public static Fractions minusWithOutSimply(Fractions frac1, Fractions frac2) => CrossMultiplied(frac1, frac2, -1, "1");

    static Fractions CrossMultiplied(Fractions frac1, Fractions frac2, int times, string domOfNothing)
    {
        var (a, b) = (Improper(frac1, false), Improper(frac2, false));
        if (a.num == "0" || b.num == "0")
            return new("0", domOfNothing, "0", 1);
        return new(Whole(a.num) * Whole(b.dom) + times * Whole(b.num) * Whole(a.dom), Whole(a.dom) * Whole(b.dom), 0);
    }

    /// <summary>Multiplies whole parts, numerators and denominators each by themselves.</summary>
    public static Fractions WrongMultyWithOutSimply(Fractions frac1, Fractions frac2)
    {
        var (a, b) = (frac1.Copy(), frac2.Copy());
        foreach (var copy in (Fractions[])[a, b])
        {
            copy.convertDecToFrac();
            copy.DropSigns();
        }
        return new(Whole(a.num) * Whole(b.num), Whole(a.dom) * Whole(b.dom), Whole(a.trueNum) * Whole(b.trueNum));
    }

    // ---- rounding

    /// <summary>Rounds to the whole part, the next one, or a half.</summary>
    public void getrounded()
    {
        var part = (double)Whole(num) / (double)BigInteger.Max(1, Whole(dom));
        trueAnsNum =
            part < .25 ? 0
            : part > .75 ? 1
            : 2;
        if (trueAnsNum == 1)
            trueNum = NumberText.Of(Whole(trueNum) + 1);
        if (trueAnsNum == 2)
            (num, dom) = ("1", "2");
        else
            num = "0";
    }

    /// <summary>Three wrong answers to a question that asks for what <see cref="getrounded"/> gave.</summary>
    public List<string> getWrongFrac()
    {
        var whole = Whole(trueNum);
        string AndHalf(BigInteger of) => Tex("1", "2", NumberText.Of(of));
        return trueAnsNum switch
        {
            0 => [AndHalf(0), AndHalf(whole + 1), NumberText.Of(whole + 1)],
            1 => [AndHalf(whole), NumberText.Of(whole + 1), NumberText.Of(whole - 1)],
            2 => [AndHalf(whole + 1), NumberText.Of(whole + 1), trueNum],
            _ => [],
        };
    }

    /// <summary>The whole part without its decimal places; halves go to the even neighbour.</summary>
    public static Fractions nearestNumber(Fractions frac1, Fractions frac2) =>
        new("0", "1", NumberText.Of(Math.Round(Decimal(frac1.trueNum))), 1);

    /// <summary>The decimal value; halves go to the even neighbour.</summary>
    public static Fractions round(Fractions frac1, int digits)
    {
        var copy = frac1.Copy();
        copy.convertFracToDec();
        var value = Math.Round(Decimal(copy.trueNum), Math.Clamp(digits, 0, 15));
        return new("0", "1", NumberText.Of(value), value < 0 ? -1 : 1);
    }

    public static Fractions absolute(Fractions frac1)
    {
        var copy = frac1.Copy();
        copy.DropSigns();
        copy.sign = 1;
        copy.converttomixed(true);
        return copy;
    }

    // ---- order

    /// <summary>"B" for bigger, "S" for smaller, "E" for equal, without whole parts and signs.</summary>
    public string compare(Fractions frac) =>
        (Whole(num) * Whole(frac.dom)).CompareTo(Whole(frac.num) * Whole(dom)) switch
        {
            > 0 => "B",
            < 0 => "S",
            _ => "E",
        };

    public static List<Fractions> sortMax(List<Fractions> fractions) => [.. Valued(fractions).OrderDescending(byValue).Select(f => f.Of)];

    public static List<Fractions> sortMin(List<Fractions> fractions) => [.. Valued(fractions).Order(byValue).Select(f => f.Of)];

    static readonly Comparer<(Fractions Of, BigInteger N, BigInteger D)> byValue = Comparer<(
        Fractions Of,
        BigInteger N,
        BigInteger D
    )>.Create((a, b) => (a.N * b.D).CompareTo(b.N * a.D));

    static IEnumerable<(Fractions Of, BigInteger N, BigInteger D)> Valued(List<Fractions> fractions)
    {
        foreach (var fraction in fractions)
        {
            fraction.convertDecToFrac();
            var value = Improper(fraction, useSign: true);
            yield return (fraction, Whole(value.num), Whole(value.dom));
        }
    }
}
