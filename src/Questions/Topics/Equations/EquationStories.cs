/*
 * Builds multiple-choice questions that pair a word problem with an equation, a solution or both.
 * The classes with two numbers let EquationQuestion redraw until AreValid accepts the pair, then
 * read it as A and B; the price-list question runs its own draw and reads x by index. Show sets
 * the text for the current Variant and passes the answers to SetAnswers, the right one first.
 * Ranges, validity checks and answer formulas depend on each other: the draw must ensure that the
 * differences and quotients in the right answers are positive whole numbers.
 */
namespace Vantoq.Questions.Topics;

/// <summary>Asks which equation with a sum or a difference matches a word problem, and for its solution.</summary>
public sealed class Equations728() : EquationQuestion("q21", 4)
{
    /// <summary>
    /// The two ranges of a variant don't overlap, so A is greater than B and A - B stays positive.
    /// Keep that gap when changing a range.
    /// </summary>
    protected override List<double> DrawNumbers() =>
        Variant switch
        {
            1 => [DrawInteger(11, 20), DrawInteger(3, 10)],
            2 => [DrawMultiple(5, 105, 200), DrawMultiple(5, 5, 100)],
            3 => [DrawMultiple(50, 6000, 6950), DrawMultiple(50, 100, 300)],
            _ => [DrawInteger(20, 49), DrawInteger(1, 19)],
        };

    protected override void Show()
    {
        SetVariantText();
        switch (Variant)
        {
            // With A = 15 and B = 4, the right answer is x - 15 = 4 with x = 19. The second answer
            // has the same equation but subtracts, giving 11, so the equation alone doesn't
            // decide.
            case 1:
                SetAnswers(
                    WithSolution($"x - {A} = {B}", A + B),
                    WithSolution($"x - {A} = {B}", A - B),
                    WithSolution($"x + {A} = {B}", A + B + 1),
                    WithSolution($"x + {A} = {B}", A - B + 1)
                );
                break;
            case 2:
                SetAnswers(
                    WithSolution($"x + {B} = {A}", A - B),
                    WithSolution($"x - {A} = {B}", A - B + 1),
                    WithSolution($"x + {A} = {B}", A + B),
                    WithSolution($"x - {B} = {A}", A + B - 1)
                );
                break;
            // Here x is the number taken away: 6500 - x = 200 gives x = 6300. The last two answers
            // swap A and B.
            case 3:
                SetAnswers(
                    WithSolution($"{A} - x = {B}", A - B),
                    WithSolution($"{A} - x = {B}", A - B + 1),
                    WithSolution($"{B} - x = {A}", A + B),
                    WithSolution($"{B} - x = {A}", A + B - 1)
                );
                break;
            // Variant 4. The third answer is a correctly solved equation, but it adds B where the
            // story needs x - B, so it is wrong only as a match for the text.
            default:
                SetAnswers(
                    WithSolution($"x - {B} = {A}", A + B),
                    WithSolution($"x - {B} = {A}", A + B - 1),
                    WithSolution($"x + {B} = {A}", A - B),
                    WithSolution($"x + {B} = {A}", A - B + 1)
                );
                break;
        }
    }
}

/// <summary>Asks which equation with a product or a quotient matches a word problem, and except in variant 1 also for its solution.</summary>
public sealed class Equations735() : EquationQuestion("q24", 6)
{
    /// <summary>
    /// Variants 4 and 5 fix B at 4 or 2 and draw A as a multiple of it, so they need no
    /// divisibility check. The default branch of Show relies on this for A / B.
    /// </summary>
    protected override List<double> DrawNumbers() =>
        Variant switch
        {
            1 => [DrawInteger(11, 24), DrawInteger(60, 99)],
            2 => [DrawInteger(30, 39), DrawMultiple(10, 10, 90)],
            3 => [DrawMultiple(10, 100, 200), DrawInteger(4, 9)],
            4 => [DrawMultiple(4, 20, 76), 4],
            5 => [DrawMultiple(2, 6, 14), 2],
            _ => [DrawInteger(50, 149), DrawInteger(11, 49)],
        };

    /// <summary>
    /// Rejects pairs with a fractional solution. Variant 1 divides B by A, as in 12x = 84, while
    /// variants 3 and 6 divide A by B. Variant 2 multiplies, so any pair fits.
    /// </summary>
    protected override bool AreValid(double a, double b) =>
        Variant switch
        {
            1 => b % a == 0,
            3 or 6 => a % b == 0 && a / b > 1,
            _ => true,
        };

    protected override void Show()
    {
        SetVariantText();
        switch (Variant)
        {
            case 1:
                SetAnswers($"{A}x = {B}", $"{B}x = {A}", $"x ÷ {A} = {B}", $"x ÷ {B} = {A}");
                break;
            case 2:
                SetAnswers(
                    WithSolution($"x ÷ {A} = {B}", A * B),
                    WithSolution($"x ÷ {A} = {B}", A * B + 1),
                    WithSolution($"{B}x = {A}", A * B),
                    WithSolution($"{A}x = {B}", A * B + 1)
                );
                break;
            // The unknown is the divisor: 120 ÷ x = 40 gives x = 3. The third answer has the right
            // solution under a wrong equation.
            case 6:
                SetAnswers(
                    WithSolution($"{A} ÷ x = {B}", A / B),
                    WithSolution($"{B} ÷ x = {A}", A / B + 1),
                    WithSolution($"{A}x = {B}", A / B),
                    WithSolution($"x ÷ {B} = {A}", A / B + 1)
                );
                break;
            // Variants 3 to 5, where 6x = 120 gives x = 20. The last answer differs in variant 4:
            // with A = 20 it is 2x = 20 with x = 40. In variant 5, where B is 2, that equation
            // would repeat the right one.
            default:
                SetAnswers(
                    WithSolution($"{B}x = {A}", A / B),
                    WithSolution($"x ÷ {A} = {B}", A * B),
                    WithSolution($"{A}x = {B}", A / B),
                    Variant == 4 ? WithSolution($"2x = {A}", 2 * A) : WithSolution($"x + {B} = {A}", A - B)
                );
                break;
        }
    }
}

/// <summary>Asks which equation with a sum matches a word problem, and for its solution.</summary>
public sealed class Equations743() : EquationQuestion("q28", 1)
{
    protected override List<double> DrawNumbers() => [DrawInteger(20, 29), DrawInteger(11, 19)];

    /// <summary>
    /// Combines two equations with two solutions. For 25 and 12, only x + 12 = 25 with x = 13 is
    /// right; x - 25 = 12 with x = 37 is solved correctly but doesn't fit the story.
    /// </summary>
    protected override void Show()
    {
        SetVariantText();
        SetAnswers(
            WithSolution($"x + {B} = {A}", A - B),
            WithSolution($"x + {B} = {A}", A + B),
            WithSolution($"x - {A} = {B}", A - B),
            WithSolution($"x - {A} = {B}", A + B)
        );
    }
}

/// <summary>A word problem whose answer is a quotient (variant 1) or a product (variant 2).</summary>
public sealed class Equations736() : EquationQuestion("q25", 2)
{
    protected override List<double> DrawNumbers() =>
        Variant == 1 ? [DrawInteger(2, 10), DrawInteger(60, 129)] : [DrawInteger(3, 9), DrawInteger(3, 19)];

    protected override bool AreValid(double a, double b) => Variant == 2 || b % a == 0;

    /// <summary>
    /// In variant 1, B is at least 60 and A at least 2, so the quotient stays below the sums and
    /// the product. In variant 2, 4 and 7 give 28, 30, 34 and 32.
    /// </summary>
    protected override void Show()
    {
        SetVariantText();
        if (Variant == 1)
            SetAnswers(B / A, B + A + 1, B * A, B + A);
        else
            SetAnswers(A * B, A * B + 2, A * B + 6, A * B + 4);
    }
}

/// <summary>
/// Word problems with a price list for pizzas and juice. Variant 1 asks for the matching equation, variant 2 for the size that is sold more often. x
/// holds the revenues for two sizes (in variant 1 for one size, and then 0) and the four prices.
/// </summary>
public sealed class Equations739() : TopicQuestion(variants: 2)
{
    /// <summary>
    /// The order must match the prices in x[2] to x[5], because the table finds a price by adding 2
    /// to the index here.
    /// </summary>
    static readonly string[] priceListKeys = ["bigPizza", "middlePizza", "smallPizza", "juice"];

    /// <summary>
    /// Revenues must be multiples of their prices, so that the numbers sold are whole. The price
    /// ranges don't overlap, which keeps a larger pizza dearer than a smaller one.
    /// </summary>
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () => [.. DrawRevenues(), DrawInteger(11, 13), DrawInteger(8, 10), DrawInteger(5, 7), DrawInteger(3, 4)],
            numbers => Variant == 1 ? numbers[0] % numbers[2] == 0 : numbers[0] % numbers[3] == 0 && numbers[1] % numbers[4] == 0
        );

    List<double> DrawRevenues() => Variant == 1 ? [DrawInteger(200, 299), 0] : [DrawInteger(130, 149), DrawInteger(110, 129)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 6).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText($"q27_{Variant}");
        ShowPicture(
            new TableFigure(
                [
                    [Translate("listOfPrice"), "JD"],
                    .. priceListKeys.Select((name, i) => new List<string> { Translate(name), NumberText.Format(x[i + 2]) }),
                ],
                "row"
            )
        );
        if (Variant == 1)
        {
            SetAnswers($"{x[2]}y = {x[0]}", $"{x[3]}y = {x[0]}", $"y ÷ {x[2]} = {x[0]}", $"y ÷ {x[3]} = {x[0]}");
            return;
        }
        // Whole quotients can be compared exactly: 144 / 9 and 112 / 7 are both 16, which selects
        // "toEqual". "bigPizza" has no revenue in this variant and is always a wrong answer.
        var (middleCount, smallCount) = (x[0] / x[3], x[1] / x[4]);
        string[] answerKeys = ["middlePizza", "smallPizza", "toEqual", "bigPizza"];
        var rightIndex =
            middleCount > smallCount ? 0
            : middleCount < smallCount ? 1
            : 2;
        SetAnswers(
            Translate(answerKeys[rightIndex]),
            [.. answerKeys.Where((_, i) => i != rightIndex).Select(key => (FormattedText)Translate(key))]
        );
    }
}
