/*
 * Builds three questions that rest on one relation: a mixed number has whole part times
 * denominator plus numerator equal parts. In each class DrawValues fills the list x, StoreValues
 * passes it on together with the text key, and Show reads it back by position, so a new order in x
 * has to be made in all three methods. Show passes the right answer to SetAnswers first, followed
 * by the wrong ones.
 */
namespace Vantoq.Questions.Topics;

/// <summary>Asks for a mixed number as an improper fraction. x holds the numerator, the whole part and the denominator.</summary>
public sealed class Fraction434() : TopicQuestion(variants: 3)
{
    protected override void DrawValues()
    {
        var denominator = DrawInteger(3, 9);
        // Half the denominator, rounded down, plus or minus 1 gives 3 or 5 for 8. The formula
        // could give 0 for 3, and only the reducible 2/6 or 4/6 for 6, so these two have their own
        // numerators.
        var numerator =
            denominator == 3 ? 2
            : denominator == 6 ? PickOne(1, 5)
            : denominator / 2 + PickOne(-1, 1);
        x = [numerator, DrawInteger(2, 5), denominator];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ComputedValue($"q332_{Variant}").ScreenLetter();

    protected override void Show()
    {
        var (numerator, wholePart, denominator) = (x[0], x[1], x[2]);
        var improperNumerator = numerator + wholePart * denominator;
        SetQuestionText($"q332_{Variant}", WideFractionTex(numerator, denominator, wholePart));
        // With numerator 2 and whole part 2, product and sum are both 4, so 5 replaces the sum to
        // keep the answers different.
        SetAnswers(
            WideFractionTex(improperNumerator, denominator),
            WideFractionTex(numerator * wholePart, denominator),
            WideFractionTex(numerator == 2 && wholePart == 2 ? 5 : numerator + wholePart, denominator),
            WideFractionTex(improperNumerator - numerator, denominator)
        );
    }
}

/// <summary>Asks for an improper fraction as a mixed number. x holds the numerator, the whole part of the result, and the denominator.</summary>
public sealed class Fraction436 : TopicQuestion
{
    protected override void DrawValues()
    {
        int denominator = DrawInteger(2, 9),
            wholePart = DrawInteger(1, 5);
        // Adding 1 to denominator - 1 extra parts keeps the remainder above 0 and the whole part
        // exact: 4 * 2 + 3 gives 11/4, which is 2 3/4.
        x = [denominator * wholePart + DrawInteger(1, denominator - 1), wholePart, denominator];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ComputedValue("q333").ScreenLetter();

    protected override void Show()
    {
        var (numerator, wholePart, denominator) = (x[0], x[1], x[2]);
        var remainder = numerator % denominator;
        SetQuestionText("q333", WideFractionTex(numerator, denominator));
        SetAnswers(
            WideFractionTex(remainder, denominator, wholePart),
            WideFractionTex(remainder, denominator, wholePart + 1),
            WideFractionTex(wholePart + remainder, denominator, wholePart),
            WideFractionTex(remainder, denominator)
        );
    }
}

/// <summary>Asks how often a fraction is contained in a mixed number with the same denominator, such as 2/5 in 1 3/5.</summary>
public sealed class Fraction437 : TopicQuestion
{
    /// <summary>
    /// The divisor must be smaller than the fraction's numerator and divide the total number of
    /// parts, so the quotient is a whole number of at least 3 and quotient - 1 stays positive.
    /// </summary>
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () =>
            {
                var denominator = DrawInteger(4, 9);
                return [DrawInteger(2, denominator - 1), DrawInteger(1, denominator - 1), denominator, DrawInteger(1, 2)];
            },
            numbers => numbers[1] < numbers[0] && (numbers[2] * numbers[3] + numbers[0]) % numbers[1] == 0
        );

    protected override void StoreValues(StoredValues stored)
    {
        // The index and the slice below need four values, so a shorter list is replaced by zeros.
        if (x.Count < 4)
            x = [0, 0, 0, 0];
        var wholePart = x[3];
        var parts = x[..3];
        stored.Numbers(parts, 3).ComputedValue("q334").Number(ref wholePart).ScreenLetter();
        // The calls above work on copies, so x is rebuilt from them, with the whole part last
        // again.
        x = [.. parts, wholePart];
    }

    protected override void Show()
    {
        var (numerator, divisorNumerator, denominator, wholePart) = (x[0], x[1], x[2], x[3]);
        // The equal denominators cancel out: for 2/5 in 1 3/5, (5 * 1 + 3) / 2 = 4.
        var quotient = (denominator * wholePart + numerator) / divisorNumerator;
        SetQuestionText("q334", WideFractionTex(numerator, denominator, wholePart), WideFractionTex(divisorNumerator, denominator));
        ShowPicture(new FractionShapesFigure([.. Enumerable.Repeat(Circle(denominator), (int)wholePart), Circle(numerator)]));
        SetAnswers(quotient, quotient + 1, quotient + 2, quotient - 1);

        FractionShapesFigure.Shape Circle(double shaded) => new("circle", (int)denominator, (int)shaded);
    }
}
