/*
 * Draws a number as groups of blocks, from thousands on the left to ones on the right. Thousands
 * and hundreds begin a new row after three blocks, tens stay in a single row, and ones fill
 * columns of five. Draw moves x on by the same group widths that Size adds up, so the two must
 * change together.
 */
namespace Vantoq.Questions;

/// <summary>Base-ten blocks: cubes of a thousand, squares of a hundred, rods of ten, single ones.</summary>
public sealed class BlocksFigure(int thousands, int hundreds, int tens, int ones) : Figure
{
    const double Unit = 20,
        Gap = 22,
        Depth = 46;

    /// <summary>So many of the last tens are crossed out.</summary>
    public int Crossed { get; init; }

    /// <summary>
    /// The position in this list is the kind that the other methods take: 0 thousands, 1 hundreds,
    /// 2 tens, 3 ones. A new order would break their checks for 0, 2 and 3.
    /// </summary>
    readonly List<(int Count, double Width, Action<ICanvas, Vec> Draw)> blocks =
    [
        (thousands, 10 * Unit + Depth, Cube),
        (hundreds, 10 * Unit, (canvas, at) => Cells(canvas, at, 10, 10, "#BFE3CD")),
        (tens, Unit, (canvas, at) => Cells(canvas, at, 1, 10, "#FBD9A8")),
        (ones, Unit * 1.2, (canvas, at) => Cells(canvas, at, 1, 1, "#F6B8C9")),
    ];

    /// <summary>Five blocks of a kind stand side by side, then a new row begins; ones stand in columns of five.</summary>
    static int Across(int kind, int count) =>
        kind == 3 ? (count + 4) / 5
        : kind == 2 ? count
        : Math.Min(count, 3);

    static int Down(int kind, int count) =>
        kind == 3 ? Math.Min(5, count)
        : count == 0 ? 0
        : (count + Across(kind, count) - 1) / Across(kind, count);

    /// <summary>
    /// Ones are 38 apart, tens and hundreds 222, and thousands 268, because a cube's top face adds
    /// Depth.
    /// </summary>
    static double RowHeight(int kind) => kind == 3 ? Unit * 1.9 : 10 * Unit + (kind == 0 ? Depth : 0) + Gap;

    /// <summary>
    /// For 4 thousands and 12 ones the width is (3 * 268 + 22) + (3 * 46 + 22) = 986. The two rows
    /// of cubes decide the height: 2 * 268 + 10 = 546.
    /// </summary>
    public override Vec Size =>
        (
            Enumerable.Range(0, 4).Where(k => blocks[k].Count > 0).Sum(k => Across(k, blocks[k].Count) * (blocks[k].Width + Gap) + Gap),
            Math.Max(10 * Unit, Enumerable.Range(0, 4).Max(k => Down(k, blocks[k].Count) * RowHeight(k))) + 10
        );

    public override void Draw(ICanvas canvas)
    {
        var x = 0.0;
        for (int kind = 0; kind < 4; kind++)
        {
            var (count, width, draw) = blocks[kind];
            if (count == 0)
                continue;
            var across = Across(kind, count);
            for (int i = 0; i < count; i++)
            {
                Vec at =
                    kind == 3
                        ? (x + i / 5 * (width + Gap), 5 + i % 5 * RowHeight(3))
                        : (x + i % across * (width + Gap), 5 + i / across * RowHeight(kind));
                draw(canvas, at);
                // Counts from the right: with 4 tens and Crossed = 1, just the rod at i = 3 is
                // crossed out. Its place in the layout stays the same.
                if (kind == 2 && i >= count - Crossed)
                    CrossOut(canvas, at);
            }
            x += across * (width + Gap) + Gap;
        }
    }

    static void CrossOut(ICanvas canvas, Vec ten)
    {
        // The cross reaches about 7 past each side of the rod, less than half of Gap, so crosses
        // on neighbouring rods stay apart.
        canvas.Line(ten + (-Gap / 3, 3 * Unit), ten + (Unit + Gap / 3, 7 * Unit), Colours.Red, 6);
        canvas.Line(ten + (Unit + Gap / 3, 3 * Unit), ten + (-Gap / 3, 7 * Unit), Colours.Red, 6);
    }

    static void Cells(ICanvas canvas, Vec at, int across, int down, string colour)
    {
        canvas.Rectangle(at, (across * Unit, down * Unit), colour, Colours.Text, 3);
        // Starts at 1 because the rectangle already draws the outer edges; a single one gets no
        // inner lines.
        for (int i = 1; i < across; i++)
            canvas.Line(at + (i * Unit, 0), at + (i * Unit, down * Unit), Colours.Text, 1.5);
        for (int i = 1; i < down; i++)
            canvas.Line(at + (0, i * Unit), at + (across * Unit, i * Unit), Colours.Text, 1.5);
    }

    static void Cube(ICanvas canvas, Vec at)
    {
        const double side = 10 * Unit;
        Vec front = at + (0, Depth);
        canvas.Polygon([front, at + (Depth, 0), at + (side + Depth, 0), front + (side, 0)], "#DCEBF6", Colours.Text, 3);
        canvas.Polygon(
            [front + (side, 0), at + (side + Depth, 0), at + (side + Depth, side), front + (side, side)],
            "#A9CBE2",
            Colours.Text,
            3
        );
        Cells(canvas, front, 10, 10, "#C4DDEE");
    }
}
