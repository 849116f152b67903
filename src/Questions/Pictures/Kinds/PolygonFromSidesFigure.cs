namespace Vantoq.Questions;

/// <summary>
/// A polygon with a text at each side, beginning at the top or the upper right. The sides are about as long as the numbers in their texts say.
/// If all texts are equal, or a text is empty, the polygon is regular.
/// </summary>
sealed class PolygonFromSidesFigure(List<string> sideTexts) : AutoSizedFigure
{
    const double MaxSize = 420;

    /// <summary>
    /// The lengths of sides whose texts hold no number, as shares of the average length. Sides with the same text have the same length.
    /// </summary>
    static readonly double[] defaultLengths = [1, .8, 1.05, .9];
    readonly List<Vec> corners = CalculateCorners(CalculateCircleShares(CalculateDrawnLengths(sideTexts)));

    public override IEnumerable<LabelledMeasure> LabelledMeasures =>
        sideTexts.Select((text, i) => new LabelledMeasure(text, (corners[(i + 1) % corners.Count] - corners[i]).Length));

    protected override void DrawContent(ICanvas canvas)
    {
        canvas.Polygon(corners, ShapeFill, Colours.Blue, 7);
        for (int i = 0; i < sideTexts.Count; i++)
            DrawTextBesideLine(canvas, sideTexts[i], corners[i], corners[(i + 1) % sideTexts.Count]);
    }

    /// <summary>Calculates the corners, which lie on a circle. Each side spans its share of the circle, and the lowest side is horizontal.</summary>
    static List<Vec> CalculateCorners(List<double> shares)
    {
        var lowestSide = shares.Count / 2;
        var start = .5 - shares.Take(lowestSide).Sum() - shares[lowestSide] / 2;
        List<Vec> corners = [.. shares.Select((_, i) => new Vec(0, -1).Rotated((start + shares.Take(i).Sum()) * 360))];
        Vec minimum = (corners.Min(corner => corner.X), corners.Min(corner => corner.Y)),
            size = (corners.Max(corner => corner.X) - minimum.X, corners.Max(corner => corner.Y) - minimum.Y);
        return corners.ConvertAll(corner => (corner - minimum) * (MaxSize / Math.Max(size.X, size.Y)));
    }

    /// <summary>
    /// Each side's share of the circle through all corners. The longest side's share is found by bisection, and the others follow from it.
    /// </summary>
    static List<double> CalculateCircleShares(List<double> lengths)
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

    /// <summary>The lengths with which the sides are drawn: none too short for its text, and none too long for the other sides to meet.</summary>
    static List<double> CalculateDrawnLengths(List<string> sideTexts)
    {
        if (sideTexts.Distinct().Count() == 1 || sideTexts.Contains(""))
            return sideTexts.ConvertAll(_ => 1.0);
        var knownLengths = sideTexts.ConvertAll(ParseLength);
        var averageLength = knownLengths.Average() ?? 1;
        List<double> lengths =
        [
            .. knownLengths.Zip(sideTexts, (length, text) =>
                length ?? averageLength * defaultLengths[sideTexts.IndexOf(text) % defaultLengths.Length]
            ),
        ];
        var minimum = lengths.Max() * .2;
        lengths = lengths.ConvertAll(length => Math.Max(length, minimum));
        var maximum = (lengths.Sum() - lengths.Max()) * .95;
        return lengths.ConvertAll(length => Math.Min(length, maximum));
    }
}
