/*
 * Draws a row of dials, one for each entry in marks, running from the right in Arabic. Size gives
 * the room that Draw fills, and Towards turns a mark into a direction for the ticks, numbers and
 * hand. Later shapes cover earlier ones, so the order of the calls in Draw matters.
 */
namespace Vantoq.Questions;

/// <summary>The round dials of kitchen scales, with marks from 0 to 9 times a step, and a hand on each.</summary>
sealed class DialFigure(List<double> marks, double step, string unit) : Figure
{
    const double Radius = 225,
        Gap = 40,
        Pan = 60,
        Places = 10;
    public override Vec Size => (marks.Count * (2 * Radius + Gap) - Gap, 2 * Radius + Pan);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < marks.Count; i++)
        {
            Vec centre = (Radius + (Language.IsArabic ? marks.Count - 1 - i : i) * (2 * Radius + Gap), Radius + Pan);
            canvas.Rectangle(centre - (Radius * .8, Radius + Pan), (Radius * 1.6, 26), Colours.Orange, radius: 12);
            // The stem reaches down to y 80 but the dial's edge is at 60, so the face drawn next
            // hides its lower end.
            canvas.Rectangle(centre - (24, Radius + Pan - 20), (48, Pan), Colours.Orange);
            canvas.Ellipse(centre, (Radius, Radius), Colours.Card, Colours.Blue, 14);
            // Halves are exact in a double, so mark % 1 == 0 finds the whole marks reliably.
            for (double mark = 0; mark < Places; mark += .5)
                canvas.Line(
                    centre + Towards(mark) * (Radius - 7),
                    centre + Towards(mark) * (Radius - (mark % 1 == 0 ? 24 : 18)),
                    Colours.Text,
                    mark % 1 == 0 ? 6 : 3
                );
            for (int mark = 0; mark < Places; mark++)
                Write(canvas, NumberText.Of(mark * step), centre + Towards(mark) * (Radius * .68), 36);
            var free = Towards(marks[i]).Y > 0 ? -1 : 1; // where the hand doesn't point
            Write(canvas, unit, centre + (0, free * Radius * .38), 44, bold: true);
            canvas.Line(centre, centre + Towards(marks[i]) * (Radius * .52), Colours.Red, 12);
            canvas.Ellipse(centre, (16, 16), Colours.Text);
        }
    }

    /// <summary>
    /// Mark 0 points up and marks run clockwise, since y grows downwards: 2.5 is a quarter turn,
    /// (1, 0).
    /// </summary>
    static Vec Towards(double mark) => (Math.Sin(mark / Places * Math.Tau), -Math.Cos(mark / Places * Math.Tau));
}
