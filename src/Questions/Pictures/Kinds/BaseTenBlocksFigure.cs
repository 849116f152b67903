/*
 * Lays out the blocks in groups from left to right, thousands first, and leaves out kinds with a
 * count of 0. The blocks list gives each kind its count, width and drawing method, while
 * ColumnCountOf, RowCountOf and RowHeightOf turn a count into a grid. Size and Draw both build on
 * these, so a change to the spacing in one must be made in the other too.
 */
namespace Vantoq.Questions;

/// <summary>Base-ten blocks: cubes of a thousand, squares of a hundred, rods of ten, single ones.</summary>
public sealed class BaseTenBlocksFigure(int thousands, int hundreds, int tens, int ones) : Figure
{
    const double UnitSize = 20,
        Gap = 22,
        Depth = 46;

    /// <summary>How many rods of ten are crossed out, counted from the last one.</summary>
    public int CrossedOutTens { get; init; }

    // the index is the kind of block: 0 thousands, 1 hundreds, 2 tens, 3 ones
    readonly List<(int Count, double Width, Action<ICanvas, Vec> Draw)> blocks =
    [
        (thousands, 10 * UnitSize + Depth, DrawCube),
        (hundreds, 10 * UnitSize, (canvas, topLeft) => DrawCells(canvas, topLeft, 10, 10, "#BFE3CD")),
        (tens, UnitSize, (canvas, topLeft) => DrawCells(canvas, topLeft, 1, 10, "#FBD9A8")),
        (ones, UnitSize * 1.2, (canvas, topLeft) => DrawCells(canvas, topLeft, 1, 1, "#F6B8C9")),
    ];

    /// <summary>How many blocks of a kind stand side by side: up to three thousands or hundreds, all tens, and ones in columns of five.</summary>
    static int ColumnCountOf(int kind, int count) =>
        kind == 3 ? (count + 4) / 5
        : kind == 2 ? count
        : Math.Min(count, 3);

    /// <summary>
    /// Rounds up, so that a row just begun counts as a whole one: 7 hundreds in 3 columns give (7 +
    /// 3 - 1) / 3 = 3 rows. The check for 0 comes first because the column count would be 0 as
    /// well, and the division would fail.
    /// </summary>
    static int RowCountOf(int kind, int count) =>
        kind == 3 ? Math.Min(5, count)
        : count == 0 ? 0
        : (count + ColumnCountOf(kind, count) - 1) / ColumnCountOf(kind, count);

    static double RowHeightOf(int kind) => kind == 3 ? UnitSize * 1.9 : 10 * UnitSize + (kind == 0 ? Depth : 0) + Gap;

    /// <summary>
    /// For 2 hundreds and 3 tens the width is (2 * 222 + 22) + (3 * 42 + 22) = 614, and the height
    /// is 222 + 10 = 232.
    /// </summary>
    public override Vec Size =>
        (
            Enumerable
                .Range(0, 4)
                .Where(kind => blocks[kind].Count > 0)
                .Sum(kind => ColumnCountOf(kind, blocks[kind].Count) * (blocks[kind].Width + Gap) + Gap),
            Math.Max(10 * UnitSize, Enumerable.Range(0, 4).Max(kind => RowCountOf(kind, blocks[kind].Count) * RowHeightOf(kind))) + 10
        );

    public override void Draw(ICanvas canvas)
    {
        var x = 0.0;
        for (int kind = 0; kind < 4; kind++)
        {
            var (count, width, draw) = blocks[kind];
            if (count == 0)
                continue;
            var columns = ColumnCountOf(kind, count);
            for (int i = 0; i < count; i++)
            {
                // Ones fill a column of five before the next begins, so the seventh (i = 6) is in
                // column 1, row 1. The other kinds fill a row first.
                Vec topLeft =
                    kind == 3
                        ? (x + i / 5 * (width + Gap), 5 + i % 5 * RowHeightOf(3))
                        : (x + i % columns * (width + Gap), 5 + i / columns * RowHeightOf(kind));
                draw(canvas, topLeft);
                // Crossed-out rods are part of the count: with 5 tens and 2 crossed out, the rods
                // at i = 3 and 4 get a cross.
                if (kind == 2 && i >= count - CrossedOutTens)
                    DrawCross(canvas, topLeft);
            }
            x += columns * (width + Gap) + Gap;
        }
    }

    static void DrawCross(ICanvas canvas, Vec topLeft)
    {
        canvas.Line(topLeft + (-Gap / 3, 3 * UnitSize), topLeft + (UnitSize + Gap / 3, 7 * UnitSize), Colours.Red, 6);
        canvas.Line(topLeft + (UnitSize + Gap / 3, 3 * UnitSize), topLeft + (-Gap / 3, 7 * UnitSize), Colours.Red, 6);
    }

    static void DrawCells(ICanvas canvas, Vec topLeft, int columns, int rows, string colour)
    {
        canvas.Rectangle(topLeft, (columns * UnitSize, rows * UnitSize), colour, Colours.Text, 3);
        for (int i = 1; i < columns; i++)
            canvas.Line(topLeft + (i * UnitSize, 0), topLeft + (i * UnitSize, rows * UnitSize), Colours.Text, 1.5);
        for (int i = 1; i < rows; i++)
            canvas.Line(topLeft + (0, i * UnitSize), topLeft + (columns * UnitSize, i * UnitSize), Colours.Text, 1.5);
    }

    static void DrawCube(ICanvas canvas, Vec topLeft)
    {
        const double side = 10 * UnitSize;
        // The front is moved down by Depth, so that the top and right faces stay inside a square
        // of 246, the width given in the blocks list.
        Vec frontTopLeft = topLeft + (0, Depth);
        canvas.Polygon(
            [frontTopLeft, topLeft + (Depth, 0), topLeft + (side + Depth, 0), frontTopLeft + (side, 0)],
            "#DCEBF6",
            Colours.Text,
            3
        );
        canvas.Polygon(
            [frontTopLeft + (side, 0), topLeft + (side + Depth, 0), topLeft + (side + Depth, side), frontTopLeft + (side, side)],
            "#A9CBE2",
            Colours.Text,
            3
        );
        DrawCells(canvas, frontTopLeft, 10, 10, "#C4DDEE");
    }
}
