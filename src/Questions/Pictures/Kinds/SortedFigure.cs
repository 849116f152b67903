namespace Vantoq.Questions;

/// <summary>
/// Shapes sorted into a table: each cell holds those that fit the head of its column, and that of its row where there are any.
/// One of them is missing; who reads the heads knows what it must be.
/// </summary>
sealed class SortedFigure(List<string> columns, List<string> rows, List<List<string>> cells, int missing) : Figure
{
    const double Head = 96,
        Shape = 110,
        Air = 20,
        InARow = 3;
    int Lines => Math.Max(1, rows.Count);
    double Side => rows.Count == 0 ? 0 : rows.Max(row => WidthOf(row)) + 3 * Air;
    double Width => Math.Max(InARow * Shape, columns.Max(column => WidthOf(column))) + 2 * Air;
    double Height => Math.Ceiling(cells.Max(cell => cell.Count) / InARow) * Shape + 2 * Air;

    public override Vec Size => (Side + columns.Count * Width, Head + Lines * Height);

    public override void Draw(ICanvas canvas)
    {
        for (int row = 0; row < rows.Count; row++)
            DrawCell(canvas, (Language.IsArabic ? Size.X - Side : 0, Head + row * Height), (Side, Height), rows[row]);
        var before = 0; // shapes are counted column by column
        for (int i = 0; i < cells.Count; i++)
        {
            var (column, row) = (i / Lines, i % Lines);
            var x = Language.IsArabic ? Size.X - Side - (column + 1) * Width : Side + column * Width;
            if (row == 0)
                DrawCell(canvas, (x, 0), (Width, Head), columns[column]);
            canvas.Rectangle((x, Head + row * Height), (Width, Height), Colours.Card, Colours.Faint, 3);
            DrawShapes(canvas, cells[i], (x + Air, Head + row * Height + Air), missing - before);
            before += cells[i].Count;
        }
    }

    static void DrawCell(ICanvas canvas, Vec corner, Vec size, string head)
    {
        canvas.Rectangle(corner, size, Colours.PaleBlue, Colours.Faint, 3);
        Write(canvas, head, corner + size * .5, bold: true);
    }

    /// <summary>A shape is written as "red circle". The question mark stands there by itself: on a tile, it would be a yellow square.</summary>
    static void DrawShapes(ICanvas canvas, List<string> shapes, Vec corner, int missing)
    {
        for (int i = 0; i < shapes.Count; i++)
        {
            var at = corner + (i % InARow * Shape, Math.Floor(i / InARow) * Shape);
            if (i == missing)
                Write(canvas, "?", at + (Shape / 2, Shape / 2), Shape * .7, bold: true);
            else if (shapes[i].Split(' ') is [var colour, var shape])
                SortsFigure.DrawSort(canvas, shape, NamedColours.Of(colour), at + (Shape * .08, Shape * .08), (Shape * .84, Shape * .84));
        }
    }
}
