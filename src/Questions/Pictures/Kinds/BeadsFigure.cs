/*
 * Draws a rod for each digit in list order, left to right, with a base line across all rods at the
 * end. Each digit needs an entry in places at the same index, and must not exceed Most, for which
 * the height is calculated.
 */
namespace Vantoq.Questions;

/// <summary>A counting frame: a rod for each digit of a number, with its place written below.</summary>
sealed class BeadsFigure(List<int> digits, List<string> places) : Figure
{
    const double Rod = 200,
        Bead = 46,
        Most = 9,
        Foot = 90;
    static readonly string[] colours = [Colours.Yellow, Colours.Purple, Colours.Red, Colours.Blue];
    public override Vec Size => (digits.Count * Rod, Most * Bead + 40 + Foot);

    public override void Draw(ICanvas canvas)
    {
        var ground = Most * Bead + 40;
        for (int i = 0; i < digits.Count; i++)
        {
            var x = (i + .5) * Rod;
            canvas.Line((x, 0), (x, ground), Colours.Faint, 10);
            // A digit of 0 leaves the rod bare; colours repeat from the fifth rod on.
            for (int bead = 0; bead < digits[i]; bead++)
                canvas.Ellipse((x, ground - (bead + .5) * Bead - 6), (62, Bead / 2), colours[i % colours.Length], Colours.Text, 3);
            Write(canvas, places[i], (x, ground + 52), 42, room: Rod - 16);
        }
        canvas.Line((10, ground), (Size.X - 10, ground), Colours.Text, 14);
    }
}
