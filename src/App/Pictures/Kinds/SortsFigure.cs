/*
 * Lays out counted things in a grid of square cells. The numbers are unrolled into one list of
 * sort indexes, from which Rows, Cell and Size follow; Draw walks that list and leaves each cell
 * to DrawSort.
 */
namespace Vantoq.App;

/// <summary>Several sorts of things or plain shapes, each as many times as its number says, one after another in rows.</summary>
sealed class SortsFigure(List<string> things, List<int> numbers, List<string> colours, int mostInARow = 0) : Figure
{
    /// <summary>
    /// Numbers 2 and 1 become 0, 0, 1, so a position in the grid leads straight to its sort.
    /// </summary>
    readonly List<int> sorts = [.. numbers.SelectMany((count, sort) => Enumerable.Repeat(sort, count))];
    readonly int inARow = CountFigure.InARow(numbers.Sum(), mostInARow);
    int Rows => Math.Max(1, (sorts.Count + inARow - 1) / inARow);
    /// <summary>
    /// Keeps the grid within 900 by 620: ten in a row make cells of 90.
    /// </summary>
    double Cell => Math.Min(150, Math.Min(900.0 / inARow, 620.0 / Rows));

    public override Vec Size => (inARow * Cell, Rows * Cell);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < sorts.Count; i++)
        {
            Vec corner = (i % inARow * Cell + Cell * .08, i / inARow * Cell + Cell * .08), size = (Cell * .84, Cell * .84);
            // Things and colours start again when there are more sorts than entries.
            DrawSort(canvas, things[sorts[i] % things.Count], NamedColours.Of(colours[sorts[i] % colours.Count]), corner, size);
        }
    }
    /// <summary>A plain shape in its colour, or the drawing of a thing.</summary>
    internal static void DrawSort(ICanvas canvas, string thing, string colour, Vec corner, Vec size)
    {
        switch (thing)
        {
            case "circle": canvas.Ellipse(corner + size * .5, size * .5, colour, Colours.Text, Line); break;
            case "square": canvas.Rectangle(corner, size, colour, Colours.Text, Line, 8); break;
            case "triangle": canvas.Polygon([corner + (size.X / 2, 0), corner + size, corner + (0, size.Y)], colour, Colours.Text, Line); break;
            // The half step gives flat sides at top and bottom; .54 * cos(22.5°) is about .5, so
            // they just reach the edges of size.
            case "octagon": canvas.Polygon([.. Enumerable.Range(0, 8).Select(i
                => corner + size * .5 + (size.X * .54 * Math.Cos((i + .5) * Math.PI / 4), size.X * .54 * Math.Sin((i + .5) * Math.PI / 4)))], colour,
                Colours.Text, Line); break;
            default: Thing(canvas, thing, corner, size); break;
        }
    }
}
