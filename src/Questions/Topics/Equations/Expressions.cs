namespace Vantoq.Questions.Topics;

/// <summary>Which expression do the tiles show?</summary>
public sealed class Equations714() : TopicQuestion(variants: 3)
{
    protected override void Draw() => x = [Between(2, 4)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    protected override void Show()
    {
        var number = x[0];
        List<Phrase> all = [$"x + {number}", $"x - {number}", $"{number}x", $"x ÷ {number}"];
        Ask("q15");
        Picture(Variant == 3 ? new TilesFigure((int)number, ' ', 0) : new TilesFigure(1, Variant == 1 ? '+' : '−', (int)number));
        var right = all[Variant - 1];
        all.RemoveAt(Variant - 1);
        Answer(right, [.. all]);
    }
}

/// <summary>The value of an expression for a given x.</summary>
public sealed class Equations717() : TopicQuestion(variants: 4)
{
    protected override void Draw() =>
        x = Until<List<double>>(
            () => [Between(2, 9), Between(1, 8)],
            n => n[1] < n[0] && (Variant != 4 || n[0] % n[1] == 0) && Results(n[0], n[1]).Distinct().Count() == 4
        );

    /// <summary>The value of the expression, then three wrong ones.</summary>
    double[] Results(double value, double number) =>
        Variant switch
        {
            1 => [value + number, value - number, value * number, value * number + 2],
            2 => [value - number, value * number + 3, value * number, value + number + 1],
            3 => [value * number, value - number, value + number, value * number + 1],
            _ => [value / number, value * value + 2, value * value + 4, value + number],
        };

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        var (value, number) = (x[0], x[1]);
        Phrase expression = Variant switch
        {
            1 => $"x + {number}",
            2 => $"x - {number}",
            3 => $"{number}x",
            _ => $"x ÷ {number}",
        };
        var results = Results(value, number);
        Ask("q11", expression, value);
        Answer(results[0], results[1], results[2], results[3]);
    }
}

/// <summary>Which expression fits the story, and what is its value?</summary>
public sealed class Equations716() : EquationQuestion("q12", 9)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => [Between(3, 9), 0],
            2 => [Multiple(10, 10, 100), Multiple(10, 110, 200)],
            3 => [12, 20],
            4 => [Between(16, 30), Between(2, 15)],
            5 => [Multiple(10, 10, 50), Multiple(10, 100, 150)],
            6 => [2, 7],
            9 => [Between(4, 9), 0],
            _ => [Between(11, 24), Between(11, 24)],
        };

    protected override bool Fits(double a, double b) => Variant != 5 || b % a == 0;

    protected override void Show()
    {
        AskVariant();
        if (Variant is 1)
            Answer($"x + {A}", $"x - {A}", $"x ÷ {A}", $"{A}x");
        else if (Variant is 9)
            Answer($"{A}x + 3", $"{A}x - 3", $"{A}x × 3", $"{A}x ÷ 3");
        else if (Variant is 4)
            Answer($"{A}x, {A * B}", $"x ÷ {A}, {A * B}", $"x + {A}, {A + B}", $"{A}x, {A + B}");
        else if (Variant is 6)
            Answer("2x, 14", "2x, 12", "x ÷ 2, 12", "x ÷ 2, 14");
        else if (Variant is 5)
            Answer($"x ÷ {A}, {B / A}", $"x ÷ {A}, {B / A + 2}", $"{A}x, {B / A}", $"{A}x, {B / A + 2}");
        else
        {
            var other = Variant > 6 ? B : B - A;
            Answer($"x + {A}, {A + B}", $"x - {A}, {A + B}", $"x + {A}, {other}", $"x - {A}, {other}");
        }
    }
}

/// <summary>Which expression fits the story, and what is its value? The wrong ones have the wrong number or value.</summary>
public sealed class Equations719() : EquationQuestion("q13", 4)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => [Between(1, 49), Between(1, 29)],
            2 => [Between(8, 29), Between(2, 5)],
            3 => [Between(1, 9), Between(11, 29)],
            _ => [Between(3, 9), Between(3, 9)],
        };

    protected override bool Fits(double a, double b) => a != b && (Variant != 2 || a % b == 0);

    protected override void Show()
    {
        AskVariant();
        switch (Variant)
        {
            case 1:
                Answer($"x + {B}, {A + B}", $"x + {B}, {A + B + 1}", $"x + {A}, {A + B + 2}", $"x + {A}, {A + B}");
                break;
            case 2:
                Answer($"x ÷ {B}, {A / B}", $"x ÷ {B}, {A / B - 2}", $"x ÷ {B}, {A / B + 2}", $"x ÷ {B}, {A / B + 1}");
                break;
            case 3:
                Answer($"{B} - x, {B - A}", $"{B} - x, {B - A - 1}", $"x - {B}, {B - A}", $"x - {B}, {B - A - 1}");
                break;
            default:
                Answer($"{B}x, {A * B}", $"{B}x, {A * B + A}", $"{A}x, {A * B + 1}", $"{A}x, {A * B - A}");
                break;
        }
    }
}
