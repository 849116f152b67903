namespace Vantoq.Questions;

/// <summary>A wheel with equal sectors in several colours, perhaps numbered, and an arrow to spin. Or the numbers say how many degrees each sector has.</summary>
sealed class SpinnerFigure(List<int> numbers, List<string> colours, List<int>? sectorNumbers = null) : Figure
{
    const double Radius = 260,
        NumbersAt = 205,
        DegreesAt = 198;
    public bool InDegrees { get; init; }
    public override Vec Size => (2 * Radius + 10, 2 * Radius + 10);

    public override void Draw(ICanvas canvas)
    {
        List<string> sectors = [.. numbers.SelectMany((count, i) => Enumerable.Repeat(NamedColours.Of(colours[i]), InDegrees ? 1 : count))];
        var centre = Size * .5;
        if (InDegrees)
            DrawDegrees(canvas, centre, sectors);
        else
            for (int i = 0; i < sectors.Count; i++)
                canvas.Slice(centre, (Radius, Radius), 360.0 * i / sectors.Count, 360.0 / sectors.Count, sectors[i], Colours.Card, 6);
        for (int i = 0; i < sectorNumbers?.Count; i++)
        {
            var (sin, cos) = Math.SinCos((i + .5) * 2 * Math.PI / sectors.Count);
            var at = centre + (sin * NumbersAt, -cos * NumbersAt);
            canvas.Ellipse(at, (38, 38), Colours.Card);
            Write(canvas, $"{sectorNumbers[i]}", at, 48, bold: true);
        }
        using var _ = canvas.Shift(centre, 40); // between sectors of the usual numbers
        var reach = InDegrees ? .7 : 1; // the texts stay readable
        canvas.Line((0, 70 * reach), (0, -120 * reach), Colours.Text, 16);
        canvas.Polygon([(-32, -110 * reach), (0, -175 * reach), (32, -110 * reach)], Colours.Text);
        canvas.Ellipse((0, 0), (26, 26), Colours.Text, Colours.Card, 6);
    }

    void DrawDegrees(ICanvas canvas, Vec centre, List<string> sectors)
    {
        for (int i = 0, from = 0; i < sectors.Count; from += numbers[i++])
        {
            canvas.Slice(centre, (Radius, Radius), from, numbers[i], sectors[i], Colours.Card, 6);
            var (sin, cos) = Math.SinCos((from + numbers[i] / 2.0) * Math.PI / 180);
            var at = centre + (sin * DegreesAt, -cos * DegreesAt);
            canvas.Ellipse(at, (56, 34), Colours.Card);
            Write(canvas, $"{numbers[i]}°", at, 44, bold: true);
        }
    }
}
