/*
 * Solves a sum by subtracting and a difference by adding, with the opposite operation and near
 * misses as wrong answers.
 */
namespace Vantoq.App.Topics;

/// <summary>The solution of an equation with a sum or a difference.</summary>
public sealed class Equations727() : EquationQuestion("q17", 2)
{
    protected override List<double> Numbers() => [Between(2, 98), Between(4, 100)];

    /// <summary>
    /// Leaves B - A - 1, a wrong answer in both variants, at 1 or more.
    /// </summary>
    protected override bool Fits(double a, double b) => a + 1 < b;

    protected override void Show()
    {
        AskVariant();
        if (Variant == 1)
            Answer($"x = {B - A}", $"x = {B + A}", $"x = {B - A - 1}", $"x = {B + A + 1}");
        else
            Answer($"x = {B + A}", $"x = {B - A}", $"x = {B + A - 1}", $"x = {B - A - 1}");
    }
}
