/*
 * Draws the sea, then the axis with its ticks and numbers, then the shapes, so that later parts
 * lie over earlier ones. YOf turns levels into heights for all of them and for the sea's surface.
 * HasEveryNumber changes the width, the ticks, the size of the numbers and where shapes stand.
 */
namespace Vantoq.Questions;

/// <summary>A vertical number line with the surface of the sea at 0, and shapes at some levels above and below.</summary>
public sealed class SeaLevelFigure(List<(string Shape, int Level)> shapes) : Figure
{
    const double LevelHeight = 38,
        AxisX = 330,
        MaxLevel = 11;

    /// <summary>Whether every level has a number, not only every fifth level. If so, shapes can be at any level, and stand side by side.</summary>
    public bool HasEveryNumber { get; init; }
    /// <summary>
    /// The keys are the shapes that can be drawn; any other name throws in DrawShape.
    /// </summary>
    static readonly Dictionary<string, string> colours = new()
    {
        ["cube"] = Colours.Orange,
        ["square"] = Colours.Purple,
        ["triangle"] = Colours.Green,
        ["circle"] = Colours.Yellow,
    };

    /// <summary>
    /// Higher levels have a smaller y: 11 gives 10, 0 gives 428 and -11 gives 846, which leaves 10
    /// free at both ends.
    /// </summary>
    static double YOf(double level) => (MaxLevel - level) * LevelHeight + 10;

    public override Vec Size => (HasEveryNumber ? 820 : 760, 2 * MaxLevel * LevelHeight + 20);

    public override void Draw(ICanvas canvas)
    {
        canvas.Rectangle((0, YOf(0)), (Size.X, MaxLevel * LevelHeight), "#CFE6F2");
        canvas.Line((AxisX, YOf(MaxLevel)), (AxisX, YOf(-MaxLevel)), Colours.Text, 6);
        for (int level = -10; level <= 10; level += HasEveryNumber ? 1 : 5)
        {
            canvas.Line((AxisX - 16, YOf(level)), (AxisX + 16, YOf(level)), Colours.Text, 6);
            canvas.Text(NumberText.Format(level), (AxisX - 34, YOf(level)), HasEveryNumber ? 34 : 48, isBold: true, align: Align.Right);
        }
        // With every number, shapes stand at x 410, 510 and so on; a cube in fourth place ends at
        // 772 of 820. Otherwise all share x 500, where a cube, about 102 high, needs three levels
        // (114) to clear its neighbour.
        for (int i = 0; i < shapes.Count; i++)
            DrawShape(canvas, shapes[i].Shape, (AxisX + (HasEveryNumber ? 80 + 100 * i : 170), YOf(shapes[i].Level)));
    }

    static void DrawShape(ICanvas canvas, string shape, Vec centre)
    {
        const double halfSize = 40;
        var colour = colours[shape];
        if (shape == "circle")
            canvas.Ellipse(centre, (halfSize, halfSize), colour, Colours.Text, StrokeWidth);
        else if (shape == "triangle")
            canvas.Polygon(
                [centre + (0, -halfSize), centre + (halfSize, halfSize), centre + (-halfSize, halfSize)],
                colour,
                Colours.Text,
                StrokeWidth
            );
        else
            canvas.Rectangle(centre - (halfSize, halfSize), (2 * halfSize, 2 * halfSize), colour, Colours.Text, StrokeWidth);
        // A cube has its front from the square branch above and still needs its top and right
        // side, both shifted by 22 to the right and up.
        if (shape != "cube")
            return;
        canvas.Polygon(
            [
                centre + (-halfSize, -halfSize),
                centre + (-halfSize + 22, -halfSize - 22),
                centre + (halfSize + 22, -halfSize - 22),
                centre + (halfSize, -halfSize),
            ],
            colour,
            Colours.Text,
            StrokeWidth
        );
        canvas.Polygon(
            [
                centre + (halfSize, -halfSize),
                centre + (halfSize + 22, -halfSize - 22),
                centre + (halfSize + 22, halfSize - 22),
                centre + (halfSize, halfSize),
            ],
            colour,
            Colours.Text,
            StrokeWidth
        );
    }
}
