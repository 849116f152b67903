namespace Vantoq.App;

/// <summary>A regular figure with a text at each side, beginning at the top or the upper right.</summary>
sealed class PolygonFigure(List<string> sides) : Figure
{
    const double Radius = 210;
    double Room => 40 + sides.Max(side => WidthOf(side));

    public override Vec Size => (2 * (Radius + Room), 2 * Radius + 170);
    public override void Draw(ICanvas canvas)
    {
        var centre = Size * .5;
        var points = Enumerable.Range(0, sides.Count).Select(i => Corner(i, Radius) + centre).ToArray();
        canvas.Polygon(points, "#CFE6F2", Colours.Blue, 7);
        for (int i = 0; i < sides.Count; i++)
        {
            var middle = (Corner(i, 1) + Corner(i + 1, 1)) * .5;
            var outward = middle * (1 / middle.Length);
            Write(canvas, sides[i], centre + middle * Radius + outward * (34 + Math.Abs(outward.X) * WidthOf(sides[i]) / 2), bold: true);
        }
    }
    /// <summary>An even number of sides stands on a flat one.</summary>
    Vec Corner(int i, double radius)
    {
        var (sin, cos) = Math.SinCos((i + (sides.Count % 2 == 0 ? -.5 : 0)) * 2 * Math.PI / sides.Count);
        return (sin * radius, -cos * radius);
    }
}
