namespace Vantoq.App;

/// <summary>A strip, and below it as many like things as it is long.</summary>
sealed class MeasuredFigure(string name, string unit, int length) : Figure
{
    const double Cell = 110, Height = 90, Gap = 24;
    public override Vec Size => (length * Cell, Height + Gap + Cell);
    public override void Draw(ICanvas canvas)
    {
        canvas.Rectangle((3, 3), (Size.X - 6, Height - 6), "#FBEBB4", Colours.Text, Line, 12);
        Write(canvas, name, (Size.X / 2, Height / 2), bold: true, room: Size.X - 30);
        for (int i = 0; i < length; i++) SortsFigure.DrawSort(canvas, unit, Colours.Blue, (i * Cell + 2, Height + Gap), (Cell - 4, Cell - 4));
    }
}
