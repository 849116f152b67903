namespace Vantoq.Questions;

/// <summary>
/// A figure with a text at each side, beginning at the top or the upper right. It is regular unless its sides are named differently;
/// then longer sides are drawn longer.
/// </summary>
sealed class PolygonFigure(List<string> sides) : Figure
{
    const double Radius = 210;

    /// <summary>Sides without a number differ a little.</summary>
    static readonly double[] unknown = [1, .8, 1.05, .9];
    readonly List<double> lengths = Lengths(sides);
    double Room => 40 + sides.Max(side => WidthOf(side));

    public override Vec Size => (2 * (Radius + Room), 2 * Radius + 170);

    public override void Draw(ICanvas canvas)
    {
        var centre = Size * .5;
        var points = Enumerable.Range(0, sides.Count).Select(i => Corner(i) + centre).ToArray();
        canvas.Polygon(points, "#CFE6F2", Colours.Blue, 7);
        for (int i = 0; i < sides.Count; i++)
        {
            Vec from = points[i],
                along = points[(i + 1) % sides.Count] - from,
                outward = new Vec(along.Y, -along.X) * (1 / along.Length);
            Write(canvas, sides[i], from + along * .5 + outward * (34 + Math.Abs(outward.X) * WidthOf(sides[i]) / 2), bold: true);
        }
    }

    /// <summary>On a circle, of which each side takes its share. The lowest side lies flat.</summary>
    Vec Corner(int i)
    {
        var lowest = sides.Count / 2;
        var turn = .5 + (lengths.Take(i).Sum() - lengths.Take(lowest).Sum() - lengths[lowest] / 2) / lengths.Sum();
        var (sin, cos) = Math.SinCos(turn * 2 * Math.PI);
        return new Vec(sin, -cos) * Radius;
    }

    /// <summary>None is so short that the others couldn't meet or its text had no room.</summary>
    static List<double> Lengths(List<string> sides)
    {
        if (sides.Distinct().Count() == 1 || sides.Contains(""))
            return sides.ConvertAll(_ => 1.0);
        var known = sides.ConvertAll(LengthIn);
        var usual = known.Average() ?? 1;
        List<double> lengths = [.. known.Select((length, i) => length ?? usual * unknown[i % unknown.Length])];
        var least = lengths.Max() * 1.2 / (sides.Count - 1);
        return lengths.ConvertAll(length => Math.Max(length, least));
    }
}
