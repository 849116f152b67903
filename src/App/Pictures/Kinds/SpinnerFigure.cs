/*
 * Draws a wheel in layers: sectors, then numbers on discs, then the arrow, each covering what came
 * before. The counts in numbers are unrolled to one colour per sector, and the length of that list
 * sets every angle.
 */
namespace Vantoq.App;

/// <summary>A wheel with equal sectors in several colours, perhaps numbered, and an arrow to spin.</summary>
sealed class SpinnerFigure(List<int> numbers, List<string> colours, List<int>? sectorNumbers = null) : Figure
{
    const double Radius = 260, NumbersAt = 205;
    public override Vec Size => (2 * Radius + 10, 2 * Radius + 10);
    public override void Draw(ICanvas canvas)
    {
        List<string> sectors = [.. numbers.SelectMany((count, i) => Enumerable.Repeat(NamedColours.Of(colours[i]), count))];
        var centre = Size * .5;
        for (int i = 0; i < sectors.Count; i++)
            canvas.Slice(centre, (Radius, Radius), 360.0 * i / sectors.Count, 360.0 / sectors.Count, sectors[i], Colours.Card, 6);
        // Without sectorNumbers the comparison with null is false, so nothing is written.
        for (int i = 0; i < sectorNumbers?.Count; i++)
        {
            // Half a step leads to the middle of a sector: with four sectors the first number
            // stands at 45°, clockwise from the top.
            var (sin, cos) = Math.SinCos((i + .5) * 2 * Math.PI / sectors.Count);
            var at = centre + (sin * NumbersAt, -cos * NumbersAt);
            canvas.Ellipse(at, (38, 38), Colours.Card);
            Write(canvas, $"{sectorNumbers[i]}", at, 48, bold: true);
        }
        using var _ = canvas.Shift(centre, 40); // between sectors of the usual numbers
        canvas.Line((0, 70), (0, -120), Colours.Text, 16);
        canvas.Polygon([(-32, -110), (0, -175), (32, -110)], Colours.Text);
        canvas.Ellipse((0, 0), (26, 26), Colours.Text, Colours.Card, 6);
    }
}
