/*
 * Shows a balance with x and one mass against another, and asks for the equation alone, not its
 * solution.
 */
namespace Vantoq.App.Topics;

/// <summary>A balance with an unknown mass: which equation says the same?</summary>
public sealed class Equations726() : EquationQuestion("q18", 1)
{
    protected override List<double> Numbers() => [Between(2, 14), Between(1, 10)];

    /// <summary>
    /// Keeps the unknown mass above 0; equal numbers would also make the first and third answers
    /// the same.
    /// </summary>
    protected override bool Fits(double a, double b) => a > b;

    protected override void Show()
    {
        AskVariant();
        Picture(new BalanceFigure(["x", $"{NumberText.Of(B)} kg"], [$"{NumberText.Of(A)} kg"]));
        Describe("q18_balance", A, B);
        Answer($"x + {B} = {A}", $"x - {B} = {A}", $"x + {A} = {B}", $"x - {A} = {B}");
    }
}
