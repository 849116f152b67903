namespace Vantoq.Questions.Topics;

/// <summary>A fraction or a mixed number as a decimal. Wrong answers have their point elsewhere, one of them ("far") two places to the right.</summary>
public abstract class FractionAsDecimal(string key, int variants, bool far = false, bool stored = true) : TopicQuestion(variants)
{
    /// <summary>Whole part, numerator, denominator.</summary>
    protected override void Draw() => x = Mixed();

    protected abstract List<double> Mixed();
    protected double Value => x[0] + x[1] / x[2];

    protected override void Store(StoredValues values)
    {
        if (x.Count == 0)
            x = [0, 0, 1];
        var (whole, above, below) = (x[0], x[1], x[2]);
        if (stored)
            values.Number(ref whole);
        values.Also(Value).Number(ref above).Number(ref below).Letter();
        x = [whole, above, below];
    }

    protected override void Show()
    {
        Ask(key, WideFrac(x[1], x[2], x[0]));
        Answer(Value, Value * 10, Value / 10, far ? Value * 100 : Value / 100);
    }

    /// <summary>A numerator over 50, 20, 5 or 4, or one of two digits over 100.</summary>
    protected static List<double> Friendly(bool hundredths, int most = 49)
    {
        var below = hundredths ? 100 : One(50, 20, 5, 4);
        return [Between(1, 9), hundredths ? Between(30, 99) : Between(1, Math.Min(most, below - 1)), below];
    }
}

public sealed class Decimals424() : FractionAsDecimal("q280", 1, far: true, stored: false)
{
    protected override List<double> Mixed() => [0, Between(20, 98), 100];
}

public sealed class Decimals434() : FractionAsDecimal("q283", 1)
{
    protected override List<double> Mixed() => [Between(1, 49), Between(1, 9), 10];
}

public sealed class Decimals435() : FractionAsDecimal("q284", 1, far: true)
{
    protected override List<double> Mixed() => [Between(1, 19), Between(1, 9), 10];
}

/// <summary>Mixed numbers with tenths in odd variants and hundredths in even ones.</summary>
public abstract class TenthsOrHundredths(string key, int variants) : FractionAsDecimal(key, variants)
{
    protected override List<double> Mixed() => Variant % 2 == 1 ? [Between(1, 9), Between(1, 9), 10] : [Between(1, 9), Between(1, 99), 100];
}

public sealed class Decimals436() : TenthsOrHundredths("q285", 6);

public sealed class Decimals438() : TenthsOrHundredths("q4378", 2);

public sealed class Decimals444() : FractionAsDecimal("q297", 1, far: true)
{
    protected override List<double> Mixed() => Friendly(Between(1, 2) == 2);
}

public sealed class Decimals445() : FractionAsDecimal("q298", 2, far: true)
{
    protected override List<double> Mixed() => Friendly(Variant == 2, most: 9);
}

/// <summary>Hundredths in the first variant, thousandths in the second.</summary>
public sealed class Decimals624() : FractionAsDecimal("q86", 2)
{
    protected override List<double> Mixed() => Variant == 1 ? [0, Between(10, 99), 100] : [0, Between(100, 999), 1000];
}

public sealed class Decimals625() : FractionAsDecimal("q92", 1)
{
    protected override List<double> Mixed() =>
        Until<List<double>>(
            () =>
            {
                var above = Between(3, 9);
                return [Between(0, 5), above, above * Between(1, 2) + Between(1, 3)];
            },
            n => 1000 * n[1] % n[2] == 0
        );
}

/// <summary>The sum of two fractions with the same denominator as a decimal. x holds both numerators and the denominator. No bank asks for it yet.</summary>
public sealed class Decimals6210 : TopicQuestion
{
    protected override void Draw() =>
        x = Until(Pair, n => n[1] >= Math.Pow(10, Digits(n[2]) - 2) && n[1] < Math.Pow(10, Digits(n[2]) - 1) && n[1] % 1 == 0);

    /// <summary>Two numerators and a denominator, which has a digit more than the second numerator.</summary>
    static List<double> Pair()
    {
        var least = One(10, 100);
        double below = 10 * Between(least, 10 * least - 1) + 4,
            above = 10 * Between(least, (int)below / 10 - 1) + 2;
        return [above, One(.25, .5, .75, 1, 1.25, 1.5) * below - above, below];
    }

    static int Digits(double number) => NumberText.Of(number).Length;

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var sum = (x[0] + x[1]) / x[2];
        Ask("q92", $"{WideFrac(x[0], x[2])} + {WideFrac(x[1], x[2])}");
        Answer(sum, sum * 10, sum / 10, sum / 100);
    }
}
