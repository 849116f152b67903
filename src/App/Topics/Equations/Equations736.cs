/*
 * Asks for a bare number, with the right one passed first and wrong ones made by fixed offsets or
 * a subtraction.
 */
namespace Vantoq.App.Topics;

/// <summary>A story whose answer is a quotient, or a product.</summary>
public sealed class Equations736() : EquationQuestion("q25", 2)
{
    protected override List<double> Numbers() => Variant == 1 ? [Between(3, 10), Between(60, 129)] : [Between(3, 9), Between(3, 19)];

    /// <summary>
    /// Redraws until the quotient is whole, as 60 ÷ 5 = 12; a product needs no test.
    /// </summary>
    protected override bool Fits(double a, double b) => Variant == 2 || b % a == 0;

    protected override void Show()
    {
        AskVariant();
        if (Variant == 1)
            Answer(B / A, B / A + 2, B - A, B / A + 10);
        else
            Answer(A * B, A * B + 2, A * B + 6, A * B + 4);
    }
}
