/*
 * Builds questions about expressions with one operation, asking for the expression, its value or
 * both. Drawing and showing are separate steps that share only x and Variant, so Show recomputes
 * the answers from the drawn numbers. The draw therefore has to exclude pairs that would make a
 * quotient fractional or two answers equal. The right answer goes first to SetAnswers.
 */
namespace Vantoq.Questions.Topics;

/// <summary>Asks which expression a picture of algebra tiles represents.</summary>
public sealed class Equations714() : TopicQuestion(variants: 3)
{
    protected override void DrawValues() => x = [DrawInteger(2, 4)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ScreenLetter();

    protected override void Show()
    {
        var number = x[0];
        // The first three expressions are in the order of the variants, so Variant - 1 finds the
        // right one. The quotient is only ever a wrong answer.
        List<FormattedText> expressions = [$"x + {number}", $"x - {number}", $"{number}x", $"x ÷ {number}"];
        SetQuestionText("q15");
        ShowPicture(
            Variant == 3 ? new AlgebraTilesFigure((int)number, ' ', 0) : new AlgebraTilesFigure(1, Variant == 1 ? '+' : '−', (int)number)
        );
        // Read the right expression before removing it, since removal shifts the later ones. In
        // variant 2 with 3, x - 3 is right and x + 3, 3x and x ÷ 3 remain.
        var rightExpression = expressions[Variant - 1];
        expressions.RemoveAt(Variant - 1);
        SetAnswers(rightExpression, [.. expressions]);
    }
}

/// <summary>Asks for the value of an expression for a given x.</summary>
public sealed class Equations717() : TopicQuestion(variants: 4)
{
    /// <summary>
    /// The distinctness check runs on the same values that Show offers. In variant 2, 3 and 2 would
    /// give 1, 9, 6 and 6, so that pair is redrawn; variant 3 rejects 1 as the second number for
    /// the same reason.
    /// </summary>
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () => [DrawInteger(2, 9), DrawInteger(1, 8)],
            numbers =>
                numbers[1] < numbers[0]
                && (Variant != 4 || numbers[0] % numbers[1] == 0)
                && ValuesToOffer(numbers[0], numbers[1]).Distinct().Count() == 4
        );

    /// <summary>Returns the expression's value and three wrong answers.</summary>
    double[] ValuesToOffer(double value, double number) =>
        Variant switch
        {
            1 => [value + number, value - number, value * number, value * number + 2],
            2 => [value - number, value * number + 3, value * number, value + number + 1],
            3 => [value * number, value - number, value + number, value * number + 1],
            _ => [value / number, value * value + 2, value * value + 4, value + number],
        };

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        var (value, number) = (x[0], x[1]);
        FormattedText expression = Variant switch
        {
            1 => $"x + {number}",
            2 => $"x - {number}",
            3 => $"{number}x",
            _ => $"x ÷ {number}",
        };
        var values = ValuesToOffer(value, number);
        SetQuestionText("q11", expression, value);
        SetAnswers(values[0], values[1], values[2], values[3]);
    }
}

/// <summary>Asks which expression matches a word problem, and in some variants for its value.</summary>
public sealed class Equations716() : EquationQuestion("q12", 9)
{
    /// <summary>
    /// Variants 1 and 9 use only A, but the base class reads and stores two numbers, hence the 0.
    /// Variants 3 and 6 have fixed numbers.
    /// </summary>
    protected override List<double> DrawNumbers() =>
        Variant switch
        {
            1 => [DrawInteger(3, 9), 0],
            2 => [DrawMultiple(10, 10, 100), DrawMultiple(10, 110, 200)],
            3 => [12, 20],
            4 => [DrawInteger(16, 30), DrawInteger(2, 15)],
            5 => [DrawMultiple(10, 10, 50), DrawMultiple(10, 100, 150)],
            6 => [2, 7],
            9 => [DrawInteger(4, 9), 0],
            _ => [DrawInteger(11, 24), DrawInteger(11, 24)],
        };

    protected override bool AreValid(double a, double b) => Variant != 5 || b % a == 0;

    /// <summary>
    /// Where a value is asked for, A is the number in the expression and B is the value of x. In
    /// variant 5, 30 and 120 give x ÷ 30 with the value 4. The answers of variant 6 are literals,
    /// so changing its drawn numbers doesn't change them.
    /// </summary>
    protected override void Show()
    {
        SetVariantText();
        if (Variant is 1)
            SetAnswers($"x + {A}", $"x - {A}", $"x ÷ {A}", $"{A}x");
        else if (Variant is 9)
            SetAnswers($"{A}x + 3", $"{A}x - 3", $"{A}x × 3", $"{A}x ÷ 3");
        else if (Variant is 4)
            SetAnswers($"{A}x, {A * B}", $"x ÷ {A}, {A * B}", $"x + {A}, {A + B}", $"{A}x, {A + B}");
        else if (Variant is 6)
            SetAnswers("2x, 14", "2x, 12", "x ÷ 2, 12", "x ÷ 2, 14");
        else if (Variant is 5)
            SetAnswers($"x ÷ {A}, {B / A}", $"x ÷ {A}, {B / A + 2}", $"{A}x, {B / A}", $"{A}x, {B / A + 2}");
        else
        {
            // Variants 2, 3, 7 and 8 get here. In 2 and 3, B is greater than A, so 12 and 20 give
            // the wrong value 8. In 7 and 8 both numbers share a range and B - A could be 0 or
            // negative, so B is used.
            var wrongValue = Variant > 6 ? B : B - A;
            SetAnswers($"x + {A}, {A + B}", $"x - {A}, {A + B}", $"x + {A}, {wrongValue}", $"x - {A}, {wrongValue}");
        }
    }
}

/// <summary>Asks which expression matches a word problem, and for its value. Wrong answers have a wrong expression, a wrong value, or both.</summary>
public sealed class Equations719() : EquationQuestion("q13", 4)
{
    protected override List<double> DrawNumbers() =>
        Variant switch
        {
            1 => [DrawInteger(1, 49), DrawInteger(1, 29)],
            2 => [DrawInteger(8, 29), DrawInteger(2, 5)],
            3 => [DrawInteger(1, 9), DrawInteger(11, 29)],
            _ => [DrawInteger(3, 9), DrawInteger(3, 9)],
        };

    /// <summary>
    /// With equal numbers, swapping A and B would change nothing: in variant 1, the first and last
    /// answers would be identical.
    /// </summary>
    protected override bool AreValid(double a, double b) => a != b && (Variant != 2 || a % b == 0);

    /// <summary>
    /// Here x has the value A and B is the number in the expression: in variant 3, 4 and 15 give 15
    /// - x with the value 11. In variant 2 the quotient is at least 2, so subtracting 2 can't make
    /// a wrong value negative.
    /// </summary>
    protected override void Show()
    {
        SetVariantText();
        switch (Variant)
        {
            case 1:
                SetAnswers($"x + {B}, {A + B}", $"x + {B}, {A + B + 1}", $"x + {A}, {A + B + 2}", $"x + {A}, {A + B}");
                break;
            case 2:
                SetAnswers($"x ÷ {B}, {A / B}", $"x ÷ {B}, {A / B - 2}", $"x ÷ {B}, {A / B + 2}", $"x ÷ {B}, {A / B + 1}");
                break;
            case 3:
                SetAnswers($"{B} - x, {B - A}", $"{B} - x, {B - A - 1}", $"x - {B}, {B - A}", $"x - {B}, {B - A - 1}");
                break;
            default:
                SetAnswers($"{B}x, {A * B}", $"{B}x, {A * B + A}", $"{A}x, {A * B + 1}", $"{A}x, {A * B - A}");
                break;
        }
    }
}
