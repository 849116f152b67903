/*
 * Lays out an expression as tiles and, if equals is above 0, its value as small tiles in a second
 * row. Draw places the letter tiles itself, while Row draws a sign and the small tiles after it
 * for either row. Size adds up the same widths that Draw steps through, so the two must change
 * together.
 */
namespace Vantoq.Questions;

/// <summary>An expression laid with tiles: long ones for a letter, small ones for 1. What it equals lies below it.</summary>
sealed class TilesFigure(int letters, char sign, int ones, int equals = 0, string name = "x") : Figure
{
    const double Height = 170,
        One = 84,
        Letter = 110,
        Gap = 14,
        Signs = 90;
    /// <summary>
    /// Two letters and three ones take 2 * 124 + 90 + 3 * 98 = 632.
    /// </summary>
    double Upper => letters * (Letter + Gap) + (ones > 0 ? Signs + ones * (One + Gap) : 0);
    public override Vec Size => (Math.Max(Upper, Signs + equals * (One + Gap)), equals > 0 ? 2 * Height : Height);

    public override void Draw(ICanvas canvas)
    {
        var x = 0.0;
        for (int i = 0; i < letters; i++, x += Letter + Gap)
        {
            canvas.Rectangle((x, 8), (Letter, Height - 24), Colours.Blue, radius: 16);
            Write(canvas, name, (x + Letter / 2, Height / 2 - 6), 64, Colours.Card, bold: true);
        }
        if (ones > 0)
            Row(canvas, sign, ones, x, Height / 2 - 4);
        if (equals > 0)
            Row(canvas, '=', equals, 0, Height * 1.5);
    }

    static void Row(ICanvas canvas, char sign, int ones, double x, double y)
    {
        // Half a gap is taken off because a letter tile leaves a gap behind it, so the sign stands
        // midway between the tiles beside it.
        Write(canvas, $"{sign}", (x + Signs / 2 - Gap / 2, y), 70, bold: true);
        for (int i = 0; i < ones; i++)
        {
            Vec corner = (x + Signs + i * (One + Gap), y - One / 2);
            canvas.Rectangle(corner, (One, One), Colours.Orange, radius: 14);
            Write(canvas, "1", corner + (One / 2, One / 2), 46, Colours.Card, bold: true);
        }
    }
}
