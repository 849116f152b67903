/*
 * Lays out times in equal boxes side by side, each with the caption above it, and adds an arrow
 * and a picture where needed. Size and Draw build on the same box size, caption space and gaps, so
 * a change to the layout must be made in both. In Arabic the boxes run from right to left and the
 * arrow points left, while the picture stays on the right.
 */
namespace Vantoq.Questions;

/// <summary>
/// Times on clocks or on digital displays. An arrow leads from the first of two times
/// to the second. A thing, such as the sun or the moon, can stand on the right.
/// </summary>
sealed class ClockTimesFigure(
    IReadOnlyList<(int Hour, int Minute)> times,
    string caption,
    string skyThing,
    bool isDigital,
    bool showsNumbers
) : Figure
{
    const double CaptionHeight = 70,
        ArrowSpace = 110,
        SkyThingSize = 150,
        Gap = 40,
        DigitFontSize = 130;
    static readonly Vec clockSize = new ClockFigure(0, 0).Size,
        displaySize = (420, 190);
    Vec TimeSize => isDigital ? displaySize : clockSize;
    double CaptionSpace => caption == "" ? 0 : CaptionHeight;

    /// <summary>
    /// Two clocks, each 430 wide, with a thing beside them need 2 * 430 + 110 + 150 + 40 = 1160.
    /// </summary>
    public override Vec Size =>
        (times.Count * TimeSize.X + (times.Count - 1) * ArrowSpace + (skyThing == "" ? 0 : SkyThingSize + Gap), CaptionSpace + TimeSize.Y);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < times.Count; i++)
        {
            // In Arabic the first of two times gets place 1, the right one, and the second gets
            // place 0.
            Vec topLeft = ((Language.IsArabic ? times.Count - 1 - i : i) * (TimeSize.X + ArrowSpace), CaptionSpace);
            DrawText(canvas, caption, (topLeft.X + TimeSize.X / 2, CaptionHeight / 2), 46, bold: true);
            if (isDigital)
                DrawDigits(canvas, times[i], topLeft);
            else
                DrawClock(canvas, times[i], topLeft);
        }
        // The arrow's centre is the middle of the gap after the leftmost box, for clocks at x =
        // 430 + 55 = 485.
        if (times.Count > 1)
            DrawArrow(canvas, (TimeSize.X + ArrowSpace / 2, CaptionSpace + TimeSize.Y / 2), Language.IsArabic ? -1 : 1);
        if (skyThing != "")
            DrawIllustration(
                canvas,
                skyThing,
                (Size.X - SkyThingSize, CaptionSpace + (TimeSize.Y - SkyThingSize) / 2),
                (SkyThingSize, SkyThingSize)
            );
    }

    void DrawClock(ICanvas canvas, (int Hour, int Minute) time, Vec topLeft)
    {
        // A clock draws itself from its own origin, so the canvas is moved to the box until this
        // method returns.
        using var _ = canvas.PushTransform(topLeft);
        new ClockFigure(time.Hour, time.Minute) { ShowsNumbers = showsNumbers }.Draw(canvas);
    }

    static void DrawDigits(ICanvas canvas, (int Hour, int Minute) time, Vec topLeft)
    {
        canvas.Rectangle(topLeft, displaySize, Colours.Text, Colours.Blue, 10, 30);
        canvas.Text($"{time.Hour:00}:{time.Minute:00}", topLeft + displaySize * .5, DigitFontSize, "#FFFFFF", isBold: true);
    }

    static void DrawArrow(ICanvas canvas, Vec centre, int direction)
    {
        var tip = centre + (36 * direction, 0);
        canvas.Line(centre - (36 * direction, 0), tip, Colours.Blue, 10);
        // Multiplying by the direction keeps both barbs behind the tip, whichever way the arrow
        // points.
        canvas.Polygon([tip + (-24 * direction, -24), tip, tip + (-24 * direction, 24)], "", Colours.Blue, 10, isClosed: false);
    }
}
