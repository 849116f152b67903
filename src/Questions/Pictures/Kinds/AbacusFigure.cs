/*
 * Draws the digits in list order, each in its own column 200 wide, whatever the language. Size
 * leaves height for nine beads, so digits must be 0 to 9. Both lists share one index, so
 * placeNames needs an entry for each digit.
 */
namespace Vantoq.Questions;

/// <summary>An abacus: for each digit of a number a rod with beads, and below the rod the name of the digit's place.</summary>
sealed class AbacusFigure(List<int> digits, List<string> placeNames) : Figure
{
    const double RodSpacing = 200,
        BeadHeight = 46,
        MaxBeads = 9,
        LabelHeight = 90;
    static readonly string[] colours = [Colours.Yellow, Colours.Purple, Colours.Red, Colours.Blue];
    public override Vec Size => (digits.Count * RodSpacing, MaxBeads * BeadHeight + 40 + LabelHeight);

    public override void Draw(ICanvas canvas)
    {
        var baseY = MaxBeads * BeadHeight + 40;
        for (int i = 0; i < digits.Count; i++)
        {
            var x = (i + .5) * RodSpacing;
            canvas.Line((x, 0), (x, baseY), Colours.Muted, 10);
            // Beads stack upwards from the base: the first has its centre at 454 - 23 - 6 = 425,
            // the ninth at 57.
            for (int bead = 0; bead < digits[i]; bead++)
                canvas.Ellipse(
                    (x, baseY - (bead + .5) * BeadHeight - 6),
                    (62, BeadHeight / 2),
                    colours[i % colours.Length],
                    Colours.Text,
                    3
                );
            DrawText(canvas, placeNames[i], (x, baseY + 52), 42, maxWidth: RodSpacing - 16);
        }
        canvas.Line((10, baseY), (Size.X - 10, baseY), Colours.Text, 14);
    }
}
