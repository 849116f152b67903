/*
 * Draws a dot plot whose measures all follow from the column count and the highest dot count. Draw
 * walks the columns from minimum to maximum, and places tick, number and dots around AxisY, with
 * the title below.
 */
namespace Vantoq.Questions;

/// <summary>A dot plot: an axis with numbers, and above each number one dot for each time that it was counted.</summary>
sealed class DotPlotFigure(IReadOnlyDictionary<double, int> dotCounts, double minimum, double maximum, double step, string title) : Figure
{
    const double DotRadius = 17,
        RowHeight = 44,
        TextHeight = 130;
    /// <summary>
    /// Rounding absorbs floating-point error: .3 / .1 comes out just under 3 and would be cut to 2.
    /// The 1 counts both ends, so 0 to .3 has 4 columns.
    /// </summary>
    readonly int columnCount = (int)Math.Round((maximum - minimum) / step) + 1;
    double ColumnWidth => Math.Min(150, 900.0 / columnCount);
    /// <summary>
    /// Leaves room for at least five dots, so low or empty counts still give an axis at 5 * 44 + 20
    /// = 240.
    /// </summary>
    double AxisY => Math.Max(5, dotCounts.Values.DefaultIfEmpty().Max()) * RowHeight + 20;

    public override Vec Size => (Math.Max(columnCount * ColumnWidth, WidthOf(title, 40)) + 40, AxisY + TextHeight);

    public override void Draw(ICanvas canvas)
    {
        var left = (Size.X - columnCount * ColumnWidth) / 2;
        canvas.Line((left, AxisY), (Size.X - left, AxisY), Colours.Text, StrokeWidth);
        for (int i = 0; i < columnCount; i++)
        {
            double value = minimum + i * step,
                x = left + (i + .5) * ColumnWidth;
            canvas.Line((x, AxisY - 8), (x, AxisY + 8), Colours.Text, StrokeWidth);
            DrawText(canvas, NumberText.Format(value), (x, AxisY + 38), 42);
            // A value without an entry counts as 0 and gets no dots.
            for (int dot = 0; dot < dotCounts.GetValueOrDefault(value); dot++)
                canvas.Ellipse((x, AxisY - (dot + .5) * RowHeight - 8), (DotRadius, DotRadius), Colours.Purple);
        }
        DrawText(canvas, title, (Size.X / 2, AxisY + 96), 40, bold: true);
    }
}
