namespace Vantoq.Questions.Topics;

/// <summary>Which equation fits the story, and what is its solution?</summary>
public sealed class Equations728() : EquationQuestion("q21", 4)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => [Between(11, 20), Between(3, 10)],
            2 => [Multiple(5, 105, 200), Multiple(5, 5, 100)],
            3 => [Multiple(50, 6000, 6950), Multiple(50, 100, 300)],
            _ => [Between(20, 49), Between(1, 19)],
        };

    protected override void Show()
    {
        AskVariant();
        switch (Variant)
        {
            case 1:
                Answer(
                    Solved($"x - {A} = {B}", A + B),
                    Solved($"x - {A} = {B}", A - B),
                    Solved($"x + {A} = {B}", A + B + 1),
                    Solved($"x + {A} = {B}", A - B + 1)
                );
                break;
            case 2:
                Answer(
                    Solved($"x + {B} = {A}", A - B),
                    Solved($"x - {A} = {B}", A - B + 1),
                    Solved($"x + {A} = {B}", A + B),
                    Solved($"x - {B} = {A}", A + B - 1)
                );
                break;
            case 3:
                Answer(
                    Solved($"{A} - x = {B}", A - B),
                    Solved($"{A} - x = {B}", A - B + 1),
                    Solved($"{B} - x = {A}", A + B),
                    Solved($"{B} - x = {A}", A + B - 1)
                );
                break;
            default:
                Answer(
                    Solved($"x - {B} = {A}", A + B),
                    Solved($"x - {B} = {A}", A + B - 1),
                    Solved($"x + {B} = {A}", A - B),
                    Solved($"x + {B} = {A}", A - B + 1)
                );
                break;
        }
    }
}

/// <summary>Which equation with a product or a quotient fits the story, and what is its solution?</summary>
public sealed class Equations735() : EquationQuestion("q24", 6)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => [Between(11, 24), Between(60, 99)],
            2 => [Between(30, 39), Multiple(10, 10, 90)],
            3 => [Multiple(10, 100, 200), Between(4, 9)],
            4 => [Multiple(4, 20, 76), 4],
            5 => [Multiple(2, 6, 14), 2],
            _ => [Between(50, 149), Between(11, 49)],
        };

    protected override bool Fits(double a, double b) =>
        Variant switch
        {
            1 => b % a == 0,
            3 or 6 => a % b == 0 && a / b > 1,
            _ => true,
        };

    protected override void Show()
    {
        AskVariant();
        switch (Variant)
        {
            case 1:
                Answer($"{A}x = {B}", $"{B}x = {A}", $"x ÷ {A} = {B}", $"x ÷ {B} = {A}");
                break;
            case 2:
                Answer(
                    Solved($"x ÷ {A} = {B}", A * B),
                    Solved($"x ÷ {A} = {B}", A * B + 1),
                    Solved($"{B}x = {A}", A * B),
                    Solved($"{A}x = {B}", A * B + 1)
                );
                break;
            case 6:
                Answer(
                    Solved($"{A} ÷ x = {B}", A / B),
                    Solved($"{B} ÷ x = {A}", A / B + 1),
                    Solved($"{A}x = {B}", A / B),
                    Solved($"x ÷ {B} = {A}", A / B + 1)
                );
                break;
            default:
                Answer(
                    Solved($"{B}x = {A}", A / B),
                    Solved($"x ÷ {A} = {B}", A * B),
                    Solved($"{A}x = {B}", A / B),
                    Variant == 4 ? Solved($"2x = {A}", 2 * A) : Solved($"x + {B} = {A}", A - B)
                );
                break;
        }
    }
}

/// <summary>Which equation fits the story, and what is its solution?</summary>
public sealed class Equations743() : EquationQuestion("q28", 1)
{
    protected override List<double> Numbers() => [Between(20, 29), Between(11, 19)];

    protected override void Show()
    {
        AskVariant();
        Answer(
            Solved($"x + {B} = {A}", A - B),
            Solved($"x + {B} = {A}", A + B),
            Solved($"x - {A} = {B}", A - B),
            Solved($"x - {A} = {B}", A + B)
        );
    }
}

/// <summary>A story whose answer is a quotient, or a product.</summary>
public sealed class Equations736() : EquationQuestion("q25", 2)
{
    protected override List<double> Numbers() => Variant == 1 ? [Between(2, 10), Between(60, 129)] : [Between(3, 9), Between(3, 19)];

    protected override bool Fits(double a, double b) => Variant == 2 || b % a == 0;

    protected override void Show()
    {
        AskVariant();
        if (Variant == 1)
            Answer(B / A, B + A + 1, B * A, B + A);
        else
            Answer(A * B, A * B + 2, A * B + 6, A * B + 4);
    }
}

/// <summary>
/// Pizzas and their prices: which equation fits the story, or which size is sold more often? x holds what was taken for one size or two, then the
/// prices.
/// </summary>
public sealed class Equations739() : TopicQuestion(variants: 2)
{
    static readonly string[] goods = ["bigPizza", "middlePizza", "smallPizza", "juice"];

    protected override void Draw() =>
        x = Until<List<double>>(
            () => [.. Sales(), Between(11, 13), Between(8, 10), Between(5, 7), Between(3, 4)],
            n => Variant == 1 ? n[0] % n[2] == 0 : n[0] % n[3] == 0 && n[1] % n[4] == 0
        );

    List<double> Sales() => Variant == 1 ? [Between(200, 299), 0] : [Between(130, 149), Between(110, 129)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 6).Letter();

    protected override void Show()
    {
        Ask($"q27_{Variant}");
        Picture(
            new TableFigure(
                [
                    [Word("listOfPrice"), "JD"],
                    .. goods.Select((name, i) => new List<string> { Word(name), NumberText.Of(x[i + 2]) }),
                ],
                "row"
            )
        );
        if (Variant == 1)
        {
            Answer($"{x[2]}y = {x[0]}", $"{x[3]}y = {x[0]}", $"y ÷ {x[2]} = {x[0]}", $"y ÷ {x[3]} = {x[0]}");
            return;
        }
        var (middle, small) = (x[0] / x[3], x[1] / x[4]);
        string[] replies = ["middlePizza", "smallPizza", "toEqual", "bigPizza"];
        var right =
            middle > small ? 0
            : middle < small ? 1
            : 2;
        Answer(Word(replies[right]), [.. replies.Where((_, i) => i != right).Select(key => (Phrase)Word(key))]);
    }
}
