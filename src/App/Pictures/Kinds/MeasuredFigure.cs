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

/// <summary>A strip that is so many centimetres long on its ruler.</summary>
sealed class StripFigure(string name, int length) : Figure
{
    public const double Centimetre = 90;
    public const int Longest = 10;
    const double Height = 110;

    public override Vec Size => (Longest * Centimetre, Height);
    public override void Draw(ICanvas canvas)
    {
        var width = length * Centimetre;
        canvas.Rectangle(((Size.X - width) / 2, 0), (width, Height), "#FBEBB4", Colours.Text, Line);
        Write(canvas, name, Size * .5, bold: true, room: width - 30);
    }
}
