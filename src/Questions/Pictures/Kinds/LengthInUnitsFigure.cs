namespace Vantoq.Questions;

/// <summary>A thing, and below it a row of equal units, such as squares, that is as long as the thing.</summary>
sealed class LengthInUnitsFigure(string thing, string unit, int length) : Figure
{
    /// <summary>The length of a drawn thing divided by its height.</summary>
    public const double LengthToHeightRatio = 5;
    const double UnitSize = 110,
        Gap = 24;
    double ThingHeight => length * UnitSize / LengthToHeightRatio;

    public override Vec Size => (length * UnitSize, ThingHeight + Gap + UnitSize);

    public override void Draw(ICanvas canvas)
    {
        DrawIllustration(canvas, thing, default, (Size.X, ThingHeight));
        for (int i = 0; i < length; i++)
            CountableThingsFigure.DrawThing(
                canvas,
                unit,
                Colours.Blue,
                (i * UnitSize + 2, ThingHeight + Gap),
                (UnitSize - 4, UnitSize - 4)
            );
    }
}

/// <summary>A thing, or a strip with a name, that is a whole number of centimetres long when measured with the ruler.</summary>
sealed class CentimetreStripFigure(string name, string thing, int length) : Figure
{
    public const double CentimetreWidth = 90;
    public const int MaxCentimetres = 10;
    const double NamedStripHeight = 110;

    double StripWidth => length * CentimetreWidth;
    double StripHeight => thing == "" ? NamedStripHeight : StripWidth / LengthInUnitsFigure.LengthToHeightRatio;
    public override Vec Size => (MaxCentimetres * CentimetreWidth, StripHeight);

    public override void Draw(ICanvas canvas)
    {
        Vec topLeft = ((Size.X - StripWidth) / 2, 0);
        if (thing != "")
            DrawIllustration(canvas, thing, topLeft, (StripWidth, StripHeight));
        else
            canvas.Rectangle(topLeft, (StripWidth, StripHeight), "#FBEBB4", Colours.Text, StrokeWidth);
        DrawText(canvas, name, Size * .5, bold: true, maxWidth: StripWidth - 30);
    }
}
