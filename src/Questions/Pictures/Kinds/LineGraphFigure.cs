/*
 * Draws a graph on a grid that is fitted to the data. Construction finds how many steps each axis
 * needs, and Draw places grid, numbers, line and dots through ToCanvas, which keeps them aligned.
 * There must be at least one point, and the greatest value on each axis must be above 0, because
 * ToCanvas divides by the axis length.
 */
namespace Vantoq.Questions;

/// <summary>A line graph: points joined by a line, on axes that begin at 0 and have titles.</summary>
sealed class LineGraphFigure(List<Vec> points, double stepX, double stepY, string titleX, string titleY) : Figure
{
    const double PlotLeft = 130,
        PlotTop = 90,
        PlotWidth = 720,
        PlotHeight = 460,
        TextHeight = 130;
    /// <summary>
    /// Rounded up, so that an axis ends at the first grid line at or beyond the greatest value: 23
    /// in steps of 5 gives 5 steps, up to 25.
    /// </summary>
    readonly double markCountX = Math.Ceiling(points.Max(point => point.X) / stepX),
        markCountY = Math.Ceiling(points.Max(point => point.Y) / stepY);

    public override Vec Size => (PlotLeft + PlotWidth + 40, PlotTop + PlotHeight + TextHeight);

    Vec ToCanvas(double x, double y) =>
        (PlotLeft + x / (markCountX * stepX) * PlotWidth, PlotTop + PlotHeight - y / (markCountY * stepY) * PlotHeight);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i <= markCountX; i++)
        {
            canvas.Line(
                ToCanvas(i * stepX, 0),
                ToCanvas(i * stepX, markCountY * stepY),
                i == 0 ? Colours.Text : Colours.Outline,
                i == 0 ? StrokeWidth : 3
            );
            DrawText(canvas, NumberText.Format(i * stepX), ToCanvas(i * stepX, 0) + (0, 34), 34);
        }
        for (int i = 0; i <= markCountY; i++)
        {
            canvas.Line(
                ToCanvas(0, i * stepY),
                ToCanvas(markCountX * stepX, i * stepY),
                i == 0 ? Colours.Text : Colours.Outline,
                i == 0 ? StrokeWidth : 3
            );
            // The loop for x has already written the 0 at the corner.
            if (i > 0)
                canvas.Text(NumberText.Format(i * stepY), ToCanvas(0, i * stepY) - (18, 0), 34, align: Align.Right);
        }
        DrawText(canvas, titleX, (PlotLeft + PlotWidth / 2, PlotTop + PlotHeight + 94), 40, bold: true);
        // Adding half the text's width keeps the left edge at 70, so a longer title grows to the
        // right.
        DrawText(canvas, titleY, (PlotLeft + WidthOf(titleY, 40) / 2 - 60, 34), 40, bold: true);
        canvas.Polygon(points.ConvertAll(point => ToCanvas(point.X, point.Y)), "", Colours.Blue, 8, isClosed: false);
        foreach (var point in points)
            canvas.Ellipse(ToCanvas(point.X, point.Y), (10, 10), Colours.Blue);
    }
}
