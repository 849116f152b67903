namespace Vantoq.Questions;

/// <summary>The net of a solid: its faces laid flat, so that they could be folded into the solid.</summary>
sealed class NetFigure : Figure
{
    const double UnitSize = 100,
        Margin = 8;
    readonly List<List<Vec>> faces;
    readonly Vec minimum,
        maximum;

    NetFigure(IEnumerable<IEnumerable<Vec>> faces)
    {
        this.faces = [.. faces.Select(face => face.ToList())];
        var points = this.faces.SelectMany(face => face).ToList();
        (minimum, maximum) = (
            (points.Min(point => point.X), points.Min(point => point.Y)),
            (points.Max(point => point.X), points.Max(point => point.Y))
        );
    }

    /// <summary>Creates the net of a prism: a row of rectangles, with a base above and below one of them.</summary>
    public static NetFigure CreatePrism(int sideCount, double height)
    {
        var baseIndex = (sideCount - 1) / 2;
        var rectangles = Enumerable.Range(0, sideCount).Select(i => new Vec[] { (i, 0), (i + 1, 0), (i + 1, height), (i, height) });
        return new([
            .. rectangles,
            CreateRegularPolygon((baseIndex, 0), (baseIndex + 1, 0), sideCount),
            CreateRegularPolygon((baseIndex + 1, height), (baseIndex, height), sideCount),
        ]);
    }

    /// <summary>Creates the net of a pyramid: a base with a triangle at each side.</summary>
    public static NetFigure CreatePyramid(int sideCount, double height)
    {
        var baseCorners = CreateRegularPolygon((1, 0), (0, 0), sideCount);
        return new([baseCorners, .. baseCorners.Select(CreateTriangle)]);

        Vec[] CreateTriangle(Vec corner, int i)
        {
            var next = baseCorners[(i + 1) % sideCount];
            return [corner, next, (corner + next) * .5 + (next - corner).Rotated(90) * height];
        }
    }

    /// <summary>Creates a net of equal squares from rows of digits, such as "010" and "111": 1 stands for a square.</summary>
    public static NetFigure CreateFromSquares(IReadOnlyList<string> rows) =>
        new(
            from y in Enumerable.Range(0, rows.Count)
            from x in Enumerable.Range(0, rows[y].Length)
            where rows[y][x] == '1'
            select new Vec[] { (x, y), (x + 1, y), (x + 1, y + 1), (x, y + 1) }
        );

    /// <summary>The corners of a regular polygon that lies on the left of its first side.</summary>
    static List<Vec> CreateRegularPolygon(Vec from, Vec to, int sideCount)
    {
        List<Vec> corners = [from];
        for (var side = to - from; corners.Count < sideCount; side = side.Rotated(-360.0 / sideCount))
            corners.Add(corners[^1] + side);
        return corners;
    }

    public override Vec Size => (maximum - minimum) * UnitSize + (2 * Margin, 2 * Margin);

    public override void Draw(ICanvas canvas)
    {
        foreach (var face in faces)
            canvas.Polygon(
                [.. face.Select(point => (point - minimum) * UnitSize + (Margin, Margin))],
                ShapeFill,
                Colours.Text,
                StrokeWidth
            );
    }
}
