namespace Vantoq.Questions;

public enum CubeView
{
    Front,
    Top,
    Side,
}

/// <summary>Where cubes stand: x to the right, y to the back, z upwards. The side view is seen from the right.</summary>
public sealed class CubeSolid(IEnumerable<(int X, int Y, int Z)> cubes)
{
    public IReadOnlySet<(int X, int Y, int Z)> Cubes { get; } = cubes.ToHashSet();
    public int Count => Cubes.Count;

    /// <summary>How high the cubes are piled, place by place; the first row stands at the back.</summary>
    public static CubeSolid Piled(IReadOnlyList<string> heights) =>
        new(
            heights.SelectMany(
                (row, back) =>
                    row.SelectMany((height, x) => Enumerable.Range(0, height - '0').Select(z => (x, heights.Count - 1 - back, z)))
            )
        );

    /// <summary>A full block from which the first cubes were taken away, beginning with those that are seen best from one side.</summary>
    public static CubeSolid Block(int wide, int deep, int high, int removed, CubeView from) =>
        new(BlockFrom(from, wide, deep, high).Skip(removed));

    /// <summary>The cubes of a block in the order in which they are taken away.</summary>
    public static IEnumerable<(int X, int Y, int Z)> BlockFrom(CubeView from, int wide, int deep, int high)
    {
        var all =
            from x in Enumerable.Range(0, wide)
            from y in Enumerable.Range(0, deep)
            from z in Enumerable.Range(0, high)
            select (X: x, Y: y, Z: z);
        return from switch
        {
            CubeView.Top => all.OrderByDescending(c => c.Z).ThenBy(c => c.Y).ThenByDescending(c => c.X),
            CubeView.Front => all.OrderBy(c => c.Y).ThenByDescending(c => c.Z).ThenByDescending(c => c.X),
            _ => all.OrderByDescending(c => c.X).ThenByDescending(c => c.Z).ThenBy(c => c.Y),
        };
    }

    /// <summary>The squares that are seen from a side, counted from the lower left corner.</summary>
    public IReadOnlySet<(int Across, int Up)> Seen(CubeView view) =>
        Cubes
            .Select(c =>
                view switch
                {
                    CubeView.Front => (c.X, c.Z),
                    CubeView.Top => (c.X, c.Y),
                    _ => (c.Y, c.Z),
                }
            )
            .ToHashSet();
}

/// <summary>The colours of a cube's front, top and side.</summary>
sealed record CubePaint(string Front, string Top, string Side)
{
    public static readonly CubePaint Plain = new("#A9CBE2", "#E3F1F8", "#6FA5C9"),
        Red = new("#E8605A", "#F6B3AF", "#B93A34"),
        Blue = new("#2F86D9", "#8FC3F5", "#1A5C9E");
}

/// <summary>Cubes piled up, seen a little from above and from the right. One of them may be marked.</summary>
sealed class CubesFigure(CubeSolid solid, (int X, int Y, int Z)? marked = null, CubePaint? mark = null) : Figure
{
    const double Edge = 100,
        Slant = 44;
    int Wide => solid.Cubes.Max(c => c.X) + 1;
    int Deep => solid.Cubes.Max(c => c.Y) + 1;
    int High => solid.Cubes.Max(c => c.Z) + 1;

    public override Vec Size => (Wide * Edge + Deep * Slant + 10, High * Edge + Deep * Slant + 10);

    public override void Draw(ICanvas canvas)
    {
        foreach (var (x, y, z) in solid.Cubes.OrderByDescending(c => c.Y).ThenBy(c => c.Z).ThenBy(c => c.X)) // nearer ones cover those behind
            Cube(
                canvas,
                (5 + x * Edge + y * Slant, Size.Y - 5 - (z + 1) * Edge - y * Slant),
                (x, y, z) == marked && mark != null ? mark : CubePaint.Plain
            );
    }

    static void Cube(ICanvas canvas, Vec corner, CubePaint paint)
    {
        Vec right = corner + (Edge, 0),
            back = (Slant, -Slant),
            down = (0, Edge);
        canvas.Polygon([corner, right, right + down, corner + down], paint.Front, Colours.Text, Line);
        canvas.Polygon([corner, corner + back, right + back, right], paint.Top, Colours.Text, Line);
        canvas.Polygon([right, right + back, right + back + down, right + down], paint.Side, Colours.Text, Line);
    }
}

/// <summary>The squares of a solid that are seen from one side, with the side's name below if it has one.</summary>
sealed class CubeViewFigure(CubeSolid solid, CubeView view, string name = "") : Figure
{
    const double Edge = 100,
        Name = 80;
    readonly IReadOnlySet<(int Across, int Up)> seen = solid.Seen(view);
    double Wide => (seen.Max(square => square.Across) + 1) * Edge;
    double High => (seen.Max(square => square.Up) + 1) * Edge;

    public override Vec Size => (Math.Max(Wide, WidthOf(name, 46)) + 10, High + 10 + (name == "" ? 0 : Name));

    public override void Draw(ICanvas canvas)
    {
        var left = (Size.X - Wide) / 2;
        foreach (var (across, up) in seen)
            canvas.Rectangle((left + across * Edge, 5 + High - (up + 1) * Edge), (Edge, Edge), "#F9D38B", Colours.Text, Line);
        Write(canvas, name, (Size.X / 2, Size.Y - Name / 2), 46, bold: true);
    }
}
