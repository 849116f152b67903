namespace Vantoq.Questions;

/// <summary>A lying thing, and below it as many units, end to end, as it is long.</summary>
sealed class MeasuredFigure(string thing, string unit, int length) : Figure
{
    /// <summary>Things are drawn five times as long as high.</summary>
    public const double Slim = 5;
    const double Cell = 110,
        Gap = 24;
    double High => length * Cell / Slim;

    public override Vec Size => (length * Cell, High + Gap + Cell);

    public override void Draw(ICanvas canvas)
    {
        Thing(canvas, thing, default, (Size.X, High));
        for (int i = 0; i < length; i++)
            SortsFigure.DrawSort(canvas, unit, Colours.Blue, (i * Cell + 2, High + Gap), (Cell - 4, Cell - 4));
    }
}

/// <summary>A thing, or a strip with its name, that is so many centimetres long on its ruler.</summary>
sealed class StripFigure(string name, string thing, int length) : Figure
{
    public const double Centimetre = 90;
    public const int Longest = 10;
    const double Height = 110;

    double Wide => length * Centimetre;
    double High => thing == "" ? Height : Wide / MeasuredFigure.Slim;
    public override Vec Size => (Longest * Centimetre, High);

    public override void Draw(ICanvas canvas)
    {
        Vec corner = ((Size.X - Wide) / 2, 0);
        if (thing != "")
            Thing(canvas, thing, corner, (Wide, High));
        else
            canvas.Rectangle(corner, (Wide, High), "#FBEBB4", Colours.Text, Line);
        Write(canvas, name, Size * .5, bold: true, room: Wide - 30);
    }
}
