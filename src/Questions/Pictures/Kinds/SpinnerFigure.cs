namespace Vantoq.Questions;

/// <summary>
/// A spinner: a wheel with coloured sectors, which can have numbers, and an arrow. For
/// each colour there is the number of its equal sectors, or the angle of its only sector.
/// </summary>
sealed class SpinnerFigure(List<int> sectorCounts, List<string> colours, List<int>? sectorNumbers = null) : Figure
{
    const double Radius = 260,
        NumberDistance = 205,
        DegreesDistance = 198;
    public bool CountsAreDegrees { get; init; }
    public override Vec Size => (2 * Radius + 10, 2 * Radius + 10);

    public override void Draw(ICanvas canvas)
    {
        List<string> sectorColours =
        [
            .. sectorCounts.SelectMany((count, i) => Enumerable.Repeat(NamedColours.CodeOf(colours[i]), CountsAreDegrees ? 1 : count)),
        ];
        var centre = Size * .5;
        if (CountsAreDegrees)
            DrawDegrees(canvas, centre, sectorColours);
        else
            for (int i = 0; i < sectorColours.Count; i++)
                canvas.Slice(
                    centre,
                    (Radius, Radius),
                    360.0 * i / sectorColours.Count,
                    360.0 / sectorColours.Count,
                    sectorColours[i],
                    Colours.CardBackground,
                    6
                );
        for (int i = 0; i < sectorNumbers?.Count; i++)
        {
            var (sin, cos) = Math.SinCos((i + .5) * 2 * Math.PI / sectorColours.Count);
            var textCentre = centre + (sin * NumberDistance, -cos * NumberDistance);
            canvas.Ellipse(textCentre, (38, 38), Colours.CardBackground);
            DrawText(canvas, $"{sectorNumbers[i]}", textCentre, 48, bold: true);
        }
        // the arrow is turned by 40 degrees, because there it doesn't point at a border between two of the usual sectors
        using var _ = canvas.PushTransform(centre, 40);
        var arrowScale = CountsAreDegrees ? .7 : 1; // the arrow is shorter if the sectors show their angles, so that it doesn't cover these texts
        canvas.Line((0, 70 * arrowScale), (0, -120 * arrowScale), Colours.Text, 16);
        canvas.Polygon([(-32, -110 * arrowScale), (0, -175 * arrowScale), (32, -110 * arrowScale)], Colours.Text);
        canvas.Ellipse((0, 0), (26, 26), Colours.Text, Colours.CardBackground, 6);
    }

    void DrawDegrees(ICanvas canvas, Vec centre, List<string> sectorColours)
    {
        for (int i = 0, startAngle = 0; i < sectorColours.Count; startAngle += sectorCounts[i++])
        {
            canvas.Slice(centre, (Radius, Radius), startAngle, sectorCounts[i], sectorColours[i], Colours.CardBackground, 6);
            var (sin, cos) = Math.SinCos((startAngle + sectorCounts[i] / 2.0) * Math.PI / 180);
            var textCentre = centre + (sin * DegreesDistance, -cos * DegreesDistance);
            canvas.Ellipse(textCentre, (56, 34), Colours.CardBackground);
            DrawText(canvas, $"{sectorCounts[i]}°", textCentre, 44, bold: true);
        }
    }
}
