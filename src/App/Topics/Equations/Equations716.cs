/*
 * Each variant has its own number ranges, picture and pattern of answers, and the first answer
 * given is the right one.
 */
namespace Vantoq.App.Topics;

/// <summary>Which expression fits the story, and what is its value?</summary>
public sealed class Equations716() : EquationQuestion("q12", 9)
{
    static readonly string[] things = ["girl", "coin", "bus", "pen", "rice", "boy", "bicycle", "books", "ticket"];

    /// <summary>
    /// Variants 1 and 9 use only A; the 0 fills the second place, because Store and Fits expect two
    /// numbers.
    /// </summary>
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => [Between(3, 9), 0],
            2 => [Multiple(10, 20, 100), Multiple(10, 110, 200)],
            3 => [12, 20],
            4 => [Between(16, 30), Between(2, 15)],
            5 => [Multiple(10, 20, 50), Multiple(10, 100, 150)],
            6 => [2, 7],
            9 => [Between(4, 9), 0],
            _ => [Between(11, 24), Between(11, 24)],
        };

    /// <summary>
    /// Variant 5 divides B by A, so pairs are redrawn until the result is whole: 20 and 100 pass,
    /// 30 and 100 don't.
    /// </summary>
    protected override bool Fits(double a, double b) => Variant != 5 || b % a == 0;

    /// <summary>
    /// Variants 2, 3, 7 and 8 share the last branch: 12 and 20 give "x + 12, 32" as right.
    /// </summary>
    protected override void Show()
    {
        AskVariant();
        Picture(new SceneFigure([things[Variant - 1]]));
        if (Variant is 1)
            Answer($"x + {A}", $"x - {A}", $"x ÷ {A}", $"{A}x");
        else if (Variant is 9)
            Answer($"{A}x + 3", $"{A}x - 3", $"x + {A + 3}", $"{A + 3}x");
        else if (Variant is 4 or 6)
            Answer($"{A}x, {A * B}", $"x ÷ {A}, {A * B}", $"x + {A}, {A + B}", $"{A}x, {A + B}");
        else if (Variant is 5)
            Answer($"x ÷ {A}, {B / A}", $"x ÷ {A}, {B / A + 2}", $"{A}x, {B / A}", $"{A}x, {B / A + 2}");
        else
            Answer($"x + {A}, {A + B}", $"x - {A}, {A + B}", $"x + {A}, {Math.Abs(B - A)}", $"x - {A}, {Math.Abs(B - A)}");
    }
}
