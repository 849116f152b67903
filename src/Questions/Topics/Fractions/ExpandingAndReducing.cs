namespace Vantoq.Questions.Topics;

/// <summary>Asks whether two fractions are equal. x holds the numerator and the denominator of the first fraction.</summary>
public sealed class Fraction414() : TopicQuestion(variants: 2)
{
    protected override void DrawValues()
    {
        var numerator = DrawInteger(2, 5);
        x = [numerator, numerator * DrawInteger(2, 3)];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ComputedValue(Variant).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q308", WideFractionTex(x[0], x[1]), WideFractionTex(1, x[1] / x[0] + (Variant == 2 ? 1 : 0)));
        SetYesNoAnswers(Variant == 1);
    }
}

/// <summary>The base class for questions with a random fraction below 1 in lowest terms.</summary>
public abstract class ProperFraction(int variants = 1) : TopicQuestion(variants)
{
    protected List<double> DrawProperFraction(int minDenominator) =>
        DrawUntil<List<double>>(
            () => [DrawInteger(1, 9), DrawInteger(minDenominator, 10)],
            fraction => fraction[0] < fraction[1] && ReduceFraction(fraction[0], fraction[1]).Numerator == fraction[0]
        );
}

/// <summary>Asks which fraction equals the given one. The right answer is expanded by 2 (variant 1) or 3 (variant 2).</summary>
public sealed class Fraction415() : ProperFraction(variants: 2)
{
    protected override void DrawValues() => x = DrawProperFraction(minDenominator: 2);

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    public override bool AsksWhichOfThese => true;

    protected override void Show()
    {
        var (numerator, denominator, factor) = (x[0], x[1], Variant + 1);
        SetQuestionText("q309", WideFractionTex(numerator, denominator));
        SetAnswers(
            WideFractionTex(factor * numerator, factor * denominator),
            WideFractionTex(factor * numerator, (factor + 1) * denominator),
            WideFractionTex((factor - 1) * numerator, factor * denominator),
            WideFractionTex((factor - 1) * numerator, (factor + 1) * denominator)
        );
    }
}

/// <summary>Shows a fraction that was expanded by 2 or 3, and asks for the original fraction.</summary>
public sealed class Fraction416 : TopicQuestion
{
    protected override void DrawValues()
    {
        // if the two numbers were equal, a wrong answer would have the right value
        var (numerator, difference) = DrawUntil(() => (DrawInteger(2, 7), DrawInteger(1, 3)), numbers => numbers.Item1 != numbers.Item2);
        x = [numerator, numerator + difference, DrawInteger(2, 3)];
    }

    public override bool AsksWhichOfThese => true;

    protected override void Show()
    {
        var (numerator, denominator, factor) = (x[0], x[1], x[2]);
        SetQuestionText("q310", WideFractionTex(factor * numerator, factor * denominator));
        SetAnswers(
            WideFractionTex(numerator, denominator),
            WideFractionTex(Math.Floor(factor * numerator / (factor - 1)), denominator),
            WideFractionTex(numerator, Math.Floor(factor * denominator / (factor + 1))),
            WideFractionTex(numerator + 1, denominator + 2)
        );
    }
}

/// <summary>
/// Asks for a fraction in lowest terms. x holds the reduced numerator and denominator, and the factor by which the fraction is expanded.
/// </summary>
public sealed class Fraction417(string qusid, string qImg) : ProperFraction
{
    protected override void DrawValues() => x = [.. DrawProperFraction(minDenominator: 3), DrawInteger(2, 7)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        var (numerator, denominator, factor) = (x[0], x[1], x[2]);
        var wrongFactor = factor == 2 ? 3 : factor - 1;
        SetQuestionText(qusid, WideFractionTex(factor * numerator, factor * denominator));
        SetAnswers(
            WideFractionTex(numerator, denominator),
            WideFractionTex(numerator + 1, denominator + 1),
            WideFractionTex(wrongFactor * numerator, wrongFactor * denominator),
            WideFractionTex(numerator + 1, denominator)
        );
    }
}

/// <summary>
/// Asks for a part of a cake as a fraction in lowest terms. x holds a fraction, which may not be in lowest terms, and a factor to expand it.
/// </summary>
public sealed class Fraction418 : TopicQuestion
{
    protected override void DrawValues() => x = [DrawInteger(1, 7), DrawInteger(8, 14), DrawInteger(2, 3)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        var (numerator, denominator, factor) = (x[0], x[1], x[2]);
        var reduced = ReduceFraction(numerator, denominator);
        var wrongFactor = 5 - factor;
        SetQuestionText("q311", WideFractionTex(factor * numerator, factor * denominator));
        SetAnswers(
            WideFractionTex(reduced.Numerator, reduced.Denominator),
            WideFractionTex(factor * numerator, denominator),
            WideFractionTex(wrongFactor * numerator, wrongFactor * denominator),
            WideFractionTex(numerator + 1, denominator + 2)
        );
    }
}

/// <summary>Asks for a part of 24 pupils as a fraction in lowest terms. x holds the number of pupils in this part.</summary>
public sealed class Fraction419 : TopicQuestion
{
    const int PupilCount = 24;

    protected override void DrawValues() => x = [DrawMultiple(2, 4, 16)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ComputedValue(PupilCount).ScreenLetter();

    protected override void Show()
    {
        var (numerator, denominator) = ReduceFraction(x[0], PupilCount);
        SetQuestionText("q312");
        SetAnswers(
            WideFractionTex(numerator, denominator),
            WideFractionTex(x[0], PupilCount),
            WideFractionTex(x[0] / 2, 8),
            WideFractionTex(x[0], 12)
        );
    }
}
