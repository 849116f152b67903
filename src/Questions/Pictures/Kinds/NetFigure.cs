namespace Vantoq.Questions;

/// <summary>Flat figures side by side that fold into a solid.</summary>
sealed class NetFigure : Figure
{
    const double Unit = 100,
        Edge = 8;
    readonly List<List<Vec>> faces;
    readonly Vec least,
        most;

    NetFigure(IEnumerable<IEnumerable<Vec>> faces)
    {
        this.faces = [.. faces.Select(face => face.ToList())];
        var all = this.faces.SelectMany(face => face).ToList();
        (least, most) = ((all.Min(at => at.X), all.Min(at => at.Y)), (all.Max(at => at.X), all.Max(at => at.Y)));
    }

    /// <summary>A row of rectangles with a base above and below one of them.</summary>
    public static NetFigure Prism(int sides, double high)
    {
        var at = (sides - 1) / 2;
        var rectangles = Enumerable.Range(0, sides).Select(i => new Vec[] { (i, 0), (i + 1, 0), (i + 1, high), (i, high) });
        return new([.. rectangles, Regular((at, 0), (at + 1, 0), sides), Regular((at + 1, high), (at, high), sides)]);
    }

    /// <summary>A base with a triangle at each side.</summary>
    public static NetFigure Pyramid(int sides, double high)
    {
        var ground = Regular((1, 0), (0, 0), sides);
        return new([ground, .. ground.Select(Triangle)]);

        Vec[] Triangle(Vec corner, int i)
        {
            var next = ground[(i + 1) % sides];
            return [corner, next, (corner + next) * .5 + (next - corner).Turned(90) * high];
        }
    }

    /// <summary>Equal squares: a digit 1 for each, row by row.</summary>
    public static NetFigure Squares(IReadOnlyList<string> rows) =>
        new(
            from y in Enumerable.Range(0, rows.Count)
            from x in Enumerable.Range(0, rows[y].Length)
            where rows[y][x] == '1'
            select new Vec[] { (x, y), (x + 1, y), (x + 1, y + 1), (x, y + 1) }
        );

    /// <summary>A regular figure to the left of its first side, with y downwards.</summary>
    static List<Vec> Regular(Vec from, Vec to, int sides)
    {
        List<Vec> corners = [from];
        for (var side = to - from; corners.Count < sides; side = side.Turned(-360.0 / sides))
            corners.Add(corners[^1] + side);
        return corners;
    }

    public override Vec Size => (most - least) * Unit + (2 * Edge, 2 * Edge);

    public override void Draw(ICanvas canvas)
    {
        foreach (var face in faces)
            canvas.Polygon([.. face.Select(at => (at - least) * Unit + (Edge, Edge))], Plain, Colours.Text, Line);
    }
}
