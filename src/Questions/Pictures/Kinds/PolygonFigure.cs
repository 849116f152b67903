namespace Vantoq.Questions;

/// <summary>
/// A figure with a text at each side, beginning at the top or the upper right. It is regular unless its sides are named differently;
/// then they are as long as their numbers say.
/// </summary>
sealed class PolygonFigure(List<string> sides) : FreeFigure
{
    const double Largest = 420;

    /// <summary>Sides without a number differ a little, unless they have the same name.</summary>
    static readonly double[] unknown = [1, .8, 1.05, .9];
    readonly List<Vec> corners = Corners(Shares(Lengths(sides)));

    public override IEnumerable<Labelled> Written =>
        sides.Select((text, i) => new Labelled(text, (corners[(i + 1) % corners.Count] - corners[i]).Length));

    protected override void Sketch(ICanvas canvas)
    {
        canvas.Polygon(corners, Plain, Colours.Blue, 7);
        for (int i = 0; i < sides.Count; i++)
            WriteBeside(canvas, sides[i], corners[i], corners[(i + 1) % sides.Count]);
    }

    /// <summary>The corners lie on a circle, of which each side takes its share. The lowest side lies flat.</summary>
    static List<Vec> Corners(List<double> shares)
    {
        var lowest = shares.Count / 2;
        var first = .5 - shares.Take(lowest).Sum() - shares[lowest] / 2;
        List<Vec> corners = [.. shares.Select((_, i) => new Vec(0, -1).Turned((first + shares.Take(i).Sum()) * 360))];
        Vec least = (corners.Min(at => at.X), corners.Min(at => at.Y)),
            size = (corners.Max(at => at.X) - least.X, corners.Max(at => at.Y) - least.Y);
        return corners.ConvertAll(at => (at - least) * (Largest / Math.Max(size.X, size.Y)));
    }

    /// <summary>Each side's share of the circle through all corners. The longest side's share is found by bisection, and the others follow from it.</summary>
    static List<double> Shares(List<double> lengths)
    {
        var longest = lengths.Max();
        var (low, high) = (0.0, 1.0);
        while (true)
        {
            var share = (low + high) / 2;
            var shares = lengths.ConvertAll(length =>
                length == longest ? share : Math.Asin(length / longest * Math.Sin(share * Math.PI)) / Math.PI
            );
            if (high - low < 1e-9)
                return shares;
            (low, high) = shares.Sum() < 1 ? (share, high) : (low, share);
        }
    }

    /// <summary>The lengths as they are drawn: none is so short that its text had no room, or so long that the others couldn't meet.</summary>
    static List<double> Lengths(List<string> sides)
    {
        if (sides.Distinct().Count() == 1 || sides.Contains(""))
            return sides.ConvertAll(_ => 1.0);
        var known = sides.ConvertAll(LengthIn);
        var usual = known.Average() ?? 1;
        List<double> lengths = [.. known.Zip(sides, (length, text) => length ?? usual * unknown[sides.IndexOf(text) % unknown.Length])];
        var least = lengths.Max() * .2;
        lengths = lengths.ConvertAll(length => Math.Max(length, least));
        var most = (lengths.Sum() - lengths.Max()) * .95;
        return lengths.ConvertAll(length => Math.Min(length, most));
    }
}
