/*
 * Draws a row of dials, one for each hand position, with a width that grows by a dial and a gap
 * each time. Positions are counted in marks, not in the unit, so a hand at 2.5 with a mark value
 * of 100 points to 250. Ticks, numbers and hand all get their angle from DirectionOf, which keeps
 * them in line.
 */
namespace Vantoq.Questions;

/// <summary>The round dials of kitchen scales. Each dial has ten numbers (0 to 9, times a step) and a hand.</summary>
sealed class ScaleDialsFigure(List<double> handPositions, double markValue, string unit) : Figure
{
    const double Radius = 225,
        Gap = 40,
        PanHeight = 60,
        MarkCount = 10;
    public override Vec Size => (handPositions.Count * (2 * Radius + Gap) - Gap, 2 * Radius + PanHeight);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < handPositions.Count; i++)
        {
            Vec centre = (Radius + (Language.IsArabic ? handPositions.Count - 1 - i : i) * (2 * Radius + Gap), Radius + PanHeight);
            canvas.Rectangle(centre - (Radius * .8, Radius + PanHeight), (Radius * 1.6, 26), Colours.Orange, cornerRadius: 12);
            // Reaches 20 below the top of the dial; the dial is drawn afterwards and covers that
            // end, so no gap shows.
            canvas.Rectangle(centre - (24, Radius + PanHeight - 20), (48, PanHeight), Colours.Orange);
            canvas.Ellipse(centre, (Radius, Radius), Colours.CardBackground, Colours.Blue, 14);
            // Halves are exact in a double, so the test for whole marks is reliable.
            for (double mark = 0; mark < MarkCount; mark += .5)
                canvas.Line(
                    centre + DirectionOf(mark) * (Radius - 7),
                    centre + DirectionOf(mark) * (Radius - (mark % 1 == 0 ? 24 : 18)),
                    Colours.Text,
                    mark % 1 == 0 ? 6 : 3
                );
            for (int mark = 0; mark < MarkCount; mark++)
                DrawText(canvas, NumberText.Format(mark * markValue), centre + DirectionOf(mark) * (Radius * .68), 36);
            // the unit is written on the side where the hand doesn't point: -1 is above the centre, 1 below
            var oppositeSide = DirectionOf(handPositions[i]).Y > 0 ? -1 : 1;
            DrawText(canvas, unit, centre + (0, oppositeSide * Radius * .38), 44, bold: true);
            canvas.Line(centre, centre + DirectionOf(handPositions[i]) * (Radius * .52), Colours.Red, 12);
            canvas.Ellipse(centre, (16, 16), Colours.Text);
        }
    }

    /// <summary>
    /// Clockwise from the top, as y grows downwards: 0 gives (0, -1), 2.5 gives (1, 0).
    /// </summary>
    static Vec DirectionOf(double mark) => (Math.Sin(mark / MarkCount * Math.Tau), -Math.Cos(mark / MarkCount * Math.Tau));
}
