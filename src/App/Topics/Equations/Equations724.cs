/*
 * Draws the tiles of an equation and offers four pairs of equation and solution, of which just the
 * first has both right. The variant chooses between a sum and a difference, for the picture and
 * the answers alike.
 */
namespace Vantoq.App.Topics;

/// <summary>Tiles show an equation: which one is it, and what is its solution?</summary>
public sealed class Equations724() : EquationQuestion("q22", 2)
{
    protected override List<double> Numbers() => [Between(1, 4), Between(1, 6)];

    /// <summary>
    /// A sum needs b &gt; a for a solution above 0; a difference is solved by adding, so it takes
    /// any pair.
    /// </summary>
    protected override bool Fits(double a, double b) => Variant == 2 || b > a;

    protected override void Show()
    {
        Ask("q22");
        Picture(new TilesFigure(1, Variant == 1 ? '+' : '−', (int)A, (int)B));
        if (Variant == 1)
            Answer(
                Solved($"x + {A} = {B}", B - A),
                Solved($"x + {A} = {B}", B + A),
                Solved($"x + {A} = {B + 1}", B - A),
                Solved($"x + {A} = {B + 1}", A + B)
            );
        else
            Answer(
                Solved($"x - {A} = {B}", A + B),
                Solved($"x + {A} = {B}", A + B + 1),
                Solved($"x - {A} = {B + 1}", A + B),
                Solved($"x + {A} = {B + 1}", A + B)
            );
    }
}
