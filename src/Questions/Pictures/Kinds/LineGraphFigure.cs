namespace Vantoq.Questions;

/// <summary>Points joined by a line, on axes that begin at 0 and say what they show.</summary>
sealed class LineGraphFigure(List<Vec> points, double stepX, double stepY, string titleX, string titleY) : Figure
{
    const double Left = 130,
        Top = 90,
        Width = 720,
        Height = 460,
        Below = 130;
    readonly double marksX = Math.Ceiling(points.Max(point => point.X) / stepX),
        marksY = Math.Ceiling(points.Max(point => point.Y) / stepY);

    public override Vec Size => (Left + Width + 40, Top + Height + Below);

    Vec At(double x, double y) => (Left + x / (marksX * stepX) * Width, Top + Height - y / (marksY * stepY) * Height);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i <= marksX; i++)
        {
            canvas.Line(At(i * stepX, 0), At(i * stepX, marksY * stepY), i == 0 ? Colours.Text : Colours.Line, i == 0 ? Line : 3);
            Write(canvas, NumberText.Of(i * stepX), At(i * stepX, 0) + (0, 34), 34);
        }
        for (int i = 0; i <= marksY; i++)
        {
            canvas.Line(At(0, i * stepY), At(marksX * stepX, i * stepY), i == 0 ? Colours.Text : Colours.Line, i == 0 ? Line : 3);
            if (i > 0)
                canvas.Text(NumberText.Of(i * stepY), At(0, i * stepY) - (18, 0), 34, align: Align.Right);
        }
        Write(canvas, titleX, (Left + Width / 2, Top + Height + 94), 40, bold: true);
        Write(canvas, titleY, (Left + WidthOf(titleY, 40) / 2 - 60, 34), 40, bold: true);
        canvas.Polygon(points.ConvertAll(point => At(point.X, point.Y)), "", Colours.Blue, 8, closed: false);
        foreach (var point in points)
            canvas.Ellipse(At(point.X, point.Y), (10, 10), Colours.Blue);
    }
}
