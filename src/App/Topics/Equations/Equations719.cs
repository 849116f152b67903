/*
 * Pairs an expression with its value in every answer, so both have to be right. Numbers gives the
 * ranges for the variant, Fits narrows them, and Show passes the right pair first.
 */
namespace Vantoq.App.Topics;

/// <summary>Which expression fits the story, and what is its value? The wrong ones have the wrong number or value.</summary>
public sealed class Equations719() : EquationQuestion("q13", 4)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => [Between(22, 60), Between(11, 29)],
            2 => [Between(8, 29), Between(2, 5)],
            3 => [Between(1, 9), Between(11, 29)],
            _ => [Between(3, 9), Between(3, 9)],
        };

    /// <summary>
    /// Equal numbers would make the first and last answers of variant 1 the same text. Variant 2
    /// also needs a whole quotient.
    /// </summary>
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
                Answer($"x ÷ {B}, {A / B}", $"x ÷ {B}, {A / B + 1}", $"x ÷ {B}, {A / B + 2}", $"{B}x, {A * B}");
                break;
            case 3:
                // B starts above the range of A, so the difference is at least 2 and the wrong B -
                // A - 1 stays positive.
                Answer($"{B} - x, {B - A}", $"{B} - x, {B - A - 1}", $"x - {B}, {B - A}", $"x - {B}, {B - A - 1}");
                break;
            default:
                Answer($"{B}x, {A * B}", $"{B}x, {A * B + A}", $"{A}x, {A * B + 1}", $"{A}x, {A * B - A}");
                break;
        }
    }
}
