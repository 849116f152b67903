namespace Vantoq.Questions.Topics;

/// <summary>Asks for a fraction or mixed number as a decimal. Wrong answers have a shifted decimal point.</summary>
public abstract class FractionAsDecimal(string key, int variants, bool offersTwoPlacesRight = false, bool storesWholePart = true)
    : TopicQuestion(variants)
{
    /// <summary>Draws x: the whole part, the numerator and the denominator.</summary>
    protected override void DrawValues() => x = DrawMixedNumber();

    protected abstract List<double> DrawMixedNumber();
    protected double Value => x[0] + x[1] / x[2];

    protected override void StoreValues(StoredValues stored)
    {
        if (x.Count == 0)
            x = [0, 0, 1];
        var (wholePart, numerator, denominator) = (x[0], x[1], x[2]);
        if (storesWholePart)
            stored.Number(ref wholePart);
        stored.ComputedValue(Value).Number(ref numerator).Number(ref denominator).ScreenLetter();
        x = [wholePart, numerator, denominator];
    }

    protected override void Show()
    {
        SetQuestionText(key, WideFractionTex(x[1], x[2], x[0]));
        SetAnswers(Value, Value * 10, Value / 10, offersTwoPlacesRight ? Value * 100 : Value / 100);
    }

    /// <summary>Draws a mixed number with the denominator 100, or with 50, 20, 5 or 4, which can be expanded to 100.</summary>
    protected static List<double> DrawWithSimpleDenominator(bool hasHundredths, int maxNumerator = 49)
    {
        var denominator = hasHundredths ? 100 : PickOne(50, 20, 5, 4);
        return
        [
            DrawInteger(1, 9),
            hasHundredths ? DrawInteger(30, 99) : DrawInteger(1, Math.Min(maxNumerator, denominator - 1)),
            denominator,
        ];
    }
}

public sealed class Decimals424() : FractionAsDecimal("q280", 1, offersTwoPlacesRight: true, storesWholePart: false)
{
    protected override List<double> DrawMixedNumber() => [0, DrawInteger(20, 98), 100];
}

public sealed class Decimals434() : FractionAsDecimal("q283", 1)
{
    protected override List<double> DrawMixedNumber() => [DrawInteger(1, 49), DrawInteger(1, 9), 10];
}

public sealed class Decimals435() : FractionAsDecimal("q284", 1, offersTwoPlacesRight: true)
{
    protected override List<double> DrawMixedNumber() => [DrawInteger(1, 19), DrawInteger(1, 9), 10];
}

/// <summary>Asks for a mixed number as a decimal. Odd variants have tenths, even variants hundredths.</summary>
public abstract class TenthsOrHundredths(string key, int variants) : FractionAsDecimal(key, variants)
{
    protected override List<double> DrawMixedNumber() =>
        Variant % 2 == 1 ? [DrawInteger(1, 9), DrawInteger(1, 9), 10] : [DrawInteger(1, 9), DrawInteger(1, 99), 100];
}

public sealed class Decimals436() : TenthsOrHundredths("q285", 6);

public sealed class Decimals438() : TenthsOrHundredths("q4378", 2);

public sealed class Decimals444() : FractionAsDecimal("q297", 1, offersTwoPlacesRight: true)
{
    protected override List<double> DrawMixedNumber() => DrawWithSimpleDenominator(DrawInteger(1, 2) == 2);
}

public sealed class Decimals445() : FractionAsDecimal("q298", 2, offersTwoPlacesRight: true)
{
    protected override List<double> DrawMixedNumber() => DrawWithSimpleDenominator(Variant == 2, maxNumerator: 9);
}

/// <summary>Asks for a fraction as a decimal: hundredths in variant 1, thousandths in variant 2.</summary>
public sealed class Decimals624() : FractionAsDecimal("q86", 2)
{
    protected override List<double> DrawMixedNumber() => Variant == 1 ? [0, DrawInteger(10, 99), 100] : [0, DrawInteger(100, 999), 1000];
}

public sealed class Decimals625() : FractionAsDecimal("q92", 1)
{
    protected override List<double> DrawMixedNumber() =>
        DrawUntil<List<double>>(
            () =>
            {
                var numerator = DrawInteger(3, 9);
                return [DrawInteger(0, 5), numerator, numerator * DrawInteger(1, 2) + DrawInteger(1, 3)];
            },
            numbers => 1000 * numbers[1] % numbers[2] == 0
        );
}

/// <summary>
/// Asks for the sum of two fractions as a decimal. x holds both numerators and the common denominator. No question bank uses this class yet.
/// </summary>
public sealed class Decimals6210 : TopicQuestion
{
    protected override void DrawValues() =>
        x = DrawUntil(DrawFractionPair, numbers =>
            numbers[1] >= Math.Pow(10, DigitCount(numbers[2]) - 2)
            && numbers[1] < Math.Pow(10, DigitCount(numbers[2]) - 1)
            && numbers[1] % 1 == 0
        );

    /// <summary>Draws two numerators and a denominator. The values may be invalid, and DrawValues then draws again.</summary>
    static List<double> DrawFractionPair()
    {
        var minimum = PickOne(10, 100);
        double denominator = 10 * DrawInteger(minimum, 10 * minimum - 1) + 4,
            numerator = 10 * DrawInteger(minimum, (int)denominator / 10 - 1) + 2;
        return [numerator, PickOne(.25, .5, .75, 1, 1.25, 1.5) * denominator - numerator, denominator];
    }

    static int DigitCount(double number) => NumberText.Format(number).Length;

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        var sum = (x[0] + x[1]) / x[2];
        SetQuestionText("q92", $"{WideFractionTex(x[0], x[2])} + {WideFractionTex(x[1], x[2])}");
        SetAnswers(sum, sum * 10, sum / 10, sum / 100);
    }
}
