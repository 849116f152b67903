/*
 * Covers six stories with a product or a quotient. Numbers and Fits together see to it that the
 * right solution is whole, and Show builds the answers from the same two numbers. Variant 1 asks
 * for the equation only; the others add a solution.
 */
namespace Vantoq.App.Topics;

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

    /// <summary>
    /// Just the variants that divide freely drawn numbers need a test: 2 multiplies, and 4 and 5
    /// draw multiples of their fixed divisor.
    /// </summary>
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
                    Solved($"x ÷ {A} = {B}", A * B + 10),
                    Solved($"{B}x = {A}", A * B),
                    Solved($"{A}x = {B}", A * B + 10)
                );
                break;
            case 6:
                // With A 96 and B 12 this is 96 ÷ x = 12, solved by 8.
                Answer(
                    Solved($"{A} ÷ x = {B}", A / B),
                    Solved($"{B} ÷ x = {A}", A / B + 1),
                    Solved($"{A}x = {B}", A / B),
                    Solved($"x ÷ {B} = {A}", A / B + 1)
                );
                break;
            // Serves variants 3, 4 and 5, which share the form Bx = A. With A 20 and B 4 the
            // solution is 5, while x + 4 = 20 with 16 is true but does not fit the story.
            default:
                Answer(
                    Solved($"{B}x = {A}", A / B),
                    Solved($"x ÷ {A} = {B}", A * B),
                    Solved($"{A}x = {B}", A / B),
                    Solved($"x + {B} = {A}", A - B)
                );
                break;
        }
    }
}
