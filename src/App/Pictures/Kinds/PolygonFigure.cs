namespace Vantoq.App;

/// <summary>A figure with a text at each side, beginning at the top or the upper right. It is regular unless its sides are named differently.</summary>
sealed class PolygonFigure(List<string> sides) : Figure
{
    const double Radius = 210;
    /// <summary>How far the corners of an irregular figure lie from its centre.</summary>
    static readonly double[] reaches = [1, .8, 1.05, .9];
    readonly bool isRegular = sides.Distinct().Count() == 1 || sides.Contains("");
    double Room => 40 + sides.Max(side => WidthOf(side));

    public override Vec Size => (2 * (Radius + Room), 2 * Radius + 170);
    public override void Draw(ICanvas canvas)
    {
        var centre = Size * .5;
        var points = Enumerable.Range(0, sides.Count).Select(i => Corner(i) + centre).ToArray();
        canvas.Polygon(points, "#CFE6F2", Colours.Blue, 7);
        for (int i = 0; i < sides.Count; i++)
        {
            Vec from = points[i], along = points[(i + 1) % sides.Count] - from, outward = new Vec(along.Y, -along.X) * (1 / along.Length);
            Write(canvas, sides[i], from + along * .5 + outward * (34 + Math.Abs(outward.X) * WidthOf(sides[i]) / 2), bold: true);
        }
    }
    /// <summary>An even number of sides stands on a flat one.</summary>
    Vec Corner(int i)
    {
        var (sin, cos) = Math.SinCos((i + (sides.Count % 2 == 0 ? -.5 : 0)) * 2 * Math.PI / sides.Count);
        return new Vec(sin, -cos) * (Radius * (isRegular ? 1 : reaches[i % reaches.Length]));
    }
}
