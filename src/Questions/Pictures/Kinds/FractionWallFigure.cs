namespace Vantoq.Questions;

/// <summary>
/// A fraction wall: strips of one length, one below the other, each cut into equal parts. Parts can be shaded or show their fractions.
/// </summary>
sealed class FractionWallFigure(params IReadOnlyList<FractionWallFigure.Strip> strips) : Figure
{
    /// <summary>A strip of a fraction wall. With unit fractions, each of four parts shows 1/4. The first shaded part is counted from 0.</summary>
    public readonly record struct Strip(int PartCount, bool HasUnitFractions = false, int ShadedCount = 0, int FirstShaded = 0);

    const double StripWidth = 940,
        StripHeight = 92,
        Gap = 14;

    public override Vec Size => (StripWidth, strips.Count * (StripHeight + Gap));

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < strips.Count; i++)
            DrawStrip(canvas, strips[i], i * (StripHeight + Gap) + Gap / 2);
    }

    static void DrawStrip(ICanvas canvas, Strip strip, double top)
    {
        var partWidth = (StripWidth - 8) / strip.PartCount;
        for (int part = 0; part < strip.PartCount; part++)
        {
            canvas.Rectangle(
                (4 + part * partWidth, top),
                (partWidth, StripHeight),
                part >= strip.FirstShaded && part < strip.FirstShaded + strip.ShadedCount ? Colours.Orange : Colours.CardBackground,
                Colours.Text,
                StrokeWidth
            );
            if (strip.HasUnitFractions)
                DrawText(canvas, $@"\frac{{1}}{{{strip.PartCount}}}", (4 + (part + .5) * partWidth, top + StripHeight / 2), 36);
        }
    }
}
