namespace Vantoq.Questions;

/// <summary>A dot for each thing that was counted, in columns over a line with the numbers below it.</summary>
sealed class DotPlotFigure(IReadOnlyDictionary<double, int> dots, double from, double to, double step, string title) : Figure
{
    const double Dot = 17,
        Row = 44,
        Below = 130;
    readonly int columns = (int)Math.Round((to - from) / step) + 1;
    double Column => Math.Min(150, 900.0 / columns);
    double Bottom => Math.Max(5, dots.Values.DefaultIfEmpty().Max()) * Row + 20;

    public override Vec Size => (Math.Max(columns * Column, WidthOf(title, 40)) + 40, Bottom + Below);

    public override void Draw(ICanvas canvas)
    {
        var left = (Size.X - columns * Column) / 2;
        canvas.Line((left, Bottom), (Size.X - left, Bottom), Colours.Text, Line);
        for (int i = 0; i < columns; i++)
        {
            double value = from + i * step,
                x = left + (i + .5) * Column;
            canvas.Line((x, Bottom - 8), (x, Bottom + 8), Colours.Text, Line);
            Write(canvas, NumberText.Of(value), (x, Bottom + 38), 42);
            for (int k = 0; k < dots.GetValueOrDefault(value); k++)
                canvas.Ellipse((x, Bottom - (k + .5) * Row - 8), (Dot, Dot), Colours.Purple);
        }
        Write(canvas, title, (Size.X / 2, Bottom + 96), 40, bold: true);
    }
}
