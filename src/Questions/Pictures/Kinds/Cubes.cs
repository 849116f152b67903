namespace Vantoq.Questions;

public enum CubeView
{
    Front,
    Top,
    Side,
}

/// <summary>A solid made of cubes, given by their positions: x to the right, y to the back, z upwards. The side view is from the right.</summary>
public sealed class CubeSolid(IEnumerable<(int X, int Y, int Z)> cubes)
{
    public IReadOnlySet<(int X, int Y, int Z)> Cubes { get; } = cubes.ToHashSet();
    public int Count => Cubes.Count;

    /// <summary>
    /// Creates a solid from the heights of its piles, one digit for each pile: "321" is a row of three piles. The first row is at the back.
    /// </summary>
    public static CubeSolid FromHeights(IReadOnlyList<string> heights) =>
        new(
            heights.SelectMany(
                (row, rowIndex) =>
                    row.SelectMany((height, x) => Enumerable.Range(0, height - '0').Select(z => (x, heights.Count - 1 - rowIndex, z)))
            )
        );

    /// <summary>Creates a block from which some cubes are removed, beginning with those nearest to a viewer on the given side.</summary>
    public static CubeSolid FromBlock(int width, int depth, int height, int removedCount, CubeView view) =>
        new(CreateBlockCubes(view, width, depth, height).Skip(removedCount));

    /// <summary>The cubes of a block, beginning with those nearest to a viewer on the given side.</summary>
    public static IEnumerable<(int X, int Y, int Z)> CreateBlockCubes(CubeView view, int width, int depth, int height)
    {
        var cubes =
            from x in Enumerable.Range(0, width)
            from y in Enumerable.Range(0, depth)
            from z in Enumerable.Range(0, height)
            select (X: x, Y: y, Z: z);
        return view switch
        {
            CubeView.Top => cubes.OrderByDescending(cube => cube.Z).ThenBy(cube => cube.Y).ThenByDescending(cube => cube.X),
            CubeView.Front => cubes.OrderBy(cube => cube.Y).ThenByDescending(cube => cube.Z).ThenByDescending(cube => cube.X),
            _ => cubes.OrderByDescending(cube => cube.X).ThenByDescending(cube => cube.Z).ThenBy(cube => cube.Y),
        };
    }

    /// <summary>The squares that a viewer sees from one side, counted from the lower left corner.</summary>
    public IReadOnlySet<(int Column, int Row)> FindVisibleSquares(CubeView view) =>
        Cubes
            .Select(cube =>
                view switch
                {
                    CubeView.Front => (cube.X, cube.Z),
                    CubeView.Top => (cube.X, cube.Y),
                    _ => (cube.Y, cube.Z),
                }
            )
            .ToHashSet();
}

sealed record CubeColours(string Front, string Top, string Side)
{
    public static readonly CubeColours Default = new("#A9CBE2", "#E3F1F8", "#6FA5C9"),
        Red = new("#E8605A", "#F6B3AF", "#B93A34"),
        Blue = new("#2F86D9", "#8FC3F5", "#1A5C9E");
}

/// <summary>A solid made of cubes, seen from the front, a little from above and from the right. One cube can have another colour.</summary>
sealed class CubesFigure(CubeSolid solid, (int X, int Y, int Z)? markedCube = null, CubeColours? markedCubeColours = null) : Figure
{
    const double EdgeLength = 100,
        DepthOffset = 44;
    int WidthInCubes => solid.Cubes.Max(cube => cube.X) + 1;
    int DepthInCubes => solid.Cubes.Max(cube => cube.Y) + 1;
    int HeightInCubes => solid.Cubes.Max(cube => cube.Z) + 1;

    public override Vec Size =>
        (WidthInCubes * EdgeLength + DepthInCubes * DepthOffset + 10, HeightInCubes * EdgeLength + DepthInCubes * DepthOffset + 10);

    public override void Draw(ICanvas canvas)
    {
        // cubes at the back are drawn first, so that nearer cubes cover them
        foreach (var (x, y, z) in solid.Cubes.OrderByDescending(cube => cube.Y).ThenBy(cube => cube.Z).ThenBy(cube => cube.X))
            DrawCube(
                canvas,
                (5 + x * EdgeLength + y * DepthOffset, Size.Y - 5 - (z + 1) * EdgeLength - y * DepthOffset),
                (x, y, z) == markedCube && markedCubeColours != null ? markedCubeColours : CubeColours.Default
            );
    }

    static void DrawCube(ICanvas canvas, Vec topLeft, CubeColours colours)
    {
        Vec topRight = topLeft + (EdgeLength, 0),
            backOffset = (DepthOffset, -DepthOffset),
            downOffset = (0, EdgeLength);
        canvas.Polygon([topLeft, topRight, topRight + downOffset, topLeft + downOffset], colours.Front, Colours.Text, StrokeWidth);
        canvas.Polygon([topLeft, topLeft + backOffset, topRight + backOffset, topRight], colours.Top, Colours.Text, StrokeWidth);
        canvas.Polygon(
            [topRight, topRight + backOffset, topRight + backOffset + downOffset, topRight + downOffset],
            colours.Side,
            Colours.Text,
            StrokeWidth
        );
    }
}

/// <summary>The view of a solid made of cubes from one side, as squares, with the side's name below if one is given.</summary>
sealed class CubeViewFigure(CubeSolid solid, CubeView view, string name = "") : Figure
{
    const double SquareSize = 100,
        NameHeight = 80;
    readonly IReadOnlySet<(int Column, int Row)> visibleSquares = solid.FindVisibleSquares(view);
    double ViewWidth => (visibleSquares.Max(square => square.Column) + 1) * SquareSize;
    double ViewHeight => (visibleSquares.Max(square => square.Row) + 1) * SquareSize;

    public override Vec Size => (Math.Max(ViewWidth, WidthOf(name, 46)) + 10, ViewHeight + 10 + (name == "" ? 0 : NameHeight));

    public override void Draw(ICanvas canvas)
    {
        var left = (Size.X - ViewWidth) / 2;
        foreach (var (column, row) in visibleSquares)
            canvas.Rectangle(
                (left + column * SquareSize, 5 + ViewHeight - (row + 1) * SquareSize),
                (SquareSize, SquareSize),
                "#F9D38B",
                Colours.Text,
                StrokeWidth
            );
        DrawText(canvas, name, (Size.X / 2, Size.Y - NameHeight / 2), 46, bold: true);
    }
}
