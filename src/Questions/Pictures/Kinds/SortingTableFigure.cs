namespace Vantoq.Questions;

/// <summary>
/// Shapes sorted into a table: each cell holds the shapes that match the headings of its column
/// and its row. One shape is missing, and pupils can tell from the headings what it must be.
/// </summary>
sealed class SortingTableFigure(List<string> columnHeadings, List<string> rowHeadings, List<List<string>> cells, int missingIndex) : Figure
{
    const double HeadingHeight = 96,
        ShapeSize = 110,
        Padding = 20,
        ShapesPerRow = 3;
    int RowCount => Math.Max(1, rowHeadings.Count);
    double RowHeadingWidth => rowHeadings.Count == 0 ? 0 : rowHeadings.Max(heading => WidthOf(heading)) + 3 * Padding;
    double CellWidth => Math.Max(ShapesPerRow * ShapeSize, columnHeadings.Max(heading => WidthOf(heading))) + 2 * Padding;
    double CellHeight => Math.Ceiling(cells.Max(cell => cell.Count) / ShapesPerRow) * ShapeSize + 2 * Padding;

    public override Vec Size => (RowHeadingWidth + columnHeadings.Count * CellWidth, HeadingHeight + RowCount * CellHeight);

    public override void Draw(ICanvas canvas)
    {
        for (int row = 0; row < rowHeadings.Count; row++)
            DrawHeading(
                canvas,
                (Language.IsArabic ? Size.X - RowHeadingWidth : 0, HeadingHeight + row * CellHeight),
                (RowHeadingWidth, CellHeight),
                rowHeadings[row]
            );
        var shapesBefore = 0; // the missing shape's index counts the shapes of all cells, column by column
        for (int i = 0; i < cells.Count; i++)
        {
            var (column, row) = (i / RowCount, i % RowCount);
            var x = Language.IsArabic ? Size.X - RowHeadingWidth - (column + 1) * CellWidth : RowHeadingWidth + column * CellWidth;
            if (row == 0)
                DrawHeading(canvas, (x, 0), (CellWidth, HeadingHeight), columnHeadings[column]);
            canvas.Rectangle((x, HeadingHeight + row * CellHeight), (CellWidth, CellHeight), Colours.CardBackground, Colours.Muted, 3);
            DrawShapes(canvas, cells[i], (x + Padding, HeadingHeight + row * CellHeight + Padding), missingIndex - shapesBefore);
            shapesBefore += cells[i].Count;
        }
    }

    static void DrawHeading(ICanvas canvas, Vec topLeft, Vec size, string heading)
    {
        canvas.Rectangle(topLeft, size, Colours.PaleBlue, Colours.Muted, 3);
        DrawText(canvas, heading, topLeft + size * .5, bold: true);
    }

    /// <summary>
    /// Draws the shapes of a cell, which are given as "red circle". In place of the missing shape stands a "?" without a box, because a box would
    /// look like a yellow square.
    /// </summary>
    static void DrawShapes(ICanvas canvas, List<string> shapes, Vec cellTopLeft, int missingIndex)
    {
        for (int i = 0; i < shapes.Count; i++)
        {
            var topLeft = cellTopLeft + (i % ShapesPerRow * ShapeSize, Math.Floor(i / ShapesPerRow) * ShapeSize);
            if (i == missingIndex)
                DrawText(canvas, "?", topLeft + (ShapeSize / 2, ShapeSize / 2), ShapeSize * .7, bold: true);
            else if (shapes[i].Split(' ') is [var colour, var shape])
                CountableThingsFigure.DrawThing(
                    canvas,
                    shape,
                    NamedColours.CodeOf(colour),
                    topLeft + (ShapeSize * .08, ShapeSize * .08),
                    (ShapeSize * .84, ShapeSize * .84)
                );
        }
    }
}
