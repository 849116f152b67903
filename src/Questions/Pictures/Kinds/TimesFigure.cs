/*
 * Draws times side by side as clock faces or digits, with an optional caption above each and an
 * optional picture at the right end. Each and Above give the size of a slot and the room over it;
 * Size and Draw both build on them, so the layout matches the reported size. In Arabic the slots
 * and the arrow run from right to left, but the picture stays on the right.
 */
namespace Vantoq.Questions;

/// <summary>
/// The times that a question tells: on one clock, on two, of which the arrow leads to the later one, or in digits. The sun or the moon stands beside them
/// where it matters.
/// </summary>
sealed class TimesFigure(IReadOnlyList<(int Hour, int Minute)> times, string caption, string thing, bool digital, bool showNumbers) : Figure
{
    const double Caption = 70,
        Between = 110,
        Sky = 150,
        Gap = 40,
        Digits = 130;
    /// <summary>
    /// One clock's size serves for them all, so the layout relies on a size that doesn't depend on
    /// the time shown.
    /// </summary>
    static readonly Vec clock = new ClockFigure(0, 0).Size,
        display = (420, 190);
    Vec Each => digital ? display : clock;
    double Above => caption == "" ? 0 : Caption;

    public override Vec Size => (times.Count * Each.X + (times.Count - 1) * Between + (thing == "" ? 0 : Sky + Gap), Above + Each.Y);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < times.Count; i++)
        {
            // In Arabic the first of two times gets slot 1, on the right, and the second gets slot
            // 0.
            Vec corner = ((Language.IsArabic ? times.Count - 1 - i : i) * (Each.X + Between), Above);
            Write(canvas, caption, (corner.X + Each.X / 2, Caption / 2), 46, bold: true);
            if (digital)
                DrawDigits(canvas, times[i], corner);
            else
                DrawClock(canvas, times[i], corner);
        }
        // The arrow stands in the space after the first slot only, so the layout suits two times.
        if (times.Count > 1)
            DrawArrow(canvas, (Each.X + Between / 2, Above + Each.Y / 2), Language.IsArabic ? -1 : 1);
        if (thing != "")
            Thing(canvas, thing, (Size.X - Sky, Above + (Each.Y - Sky) / 2), (Sky, Sky));
    }

    void DrawClock(ICanvas canvas, (int Hour, int Minute) time, Vec corner)
    {
        // ClockFigure draws from its own origin, so the canvas is moved to the slot until this
        // method returns.
        using var _ = canvas.Shift(corner);
        new ClockFigure(time.Hour, time.Minute) { ShowNumbers = showNumbers }.Draw(canvas);
    }

    static void DrawDigits(ICanvas canvas, (int Hour, int Minute) time, Vec corner)
    {
        canvas.Rectangle(corner, display, Colours.Text, Colours.Blue, 10, 30);
        canvas.Text($"{time.Hour:00}:{time.Minute:00}", corner + display * .5, Digits, "#FFFFFF", bold: true);
    }

    static void DrawArrow(ICanvas canvas, Vec middle, int direction)
    {
        // Direction 1 puts the tip 36 to the right of the middle, and -1 the same distance to the
        // left; the head's strokes run back from it.
        var tip = middle + (36 * direction, 0);
        canvas.Line(middle - (36 * direction, 0), tip, Colours.Blue, 10);
        canvas.Polygon([tip + (-24 * direction, -24), tip, tip + (-24 * direction, 24)], "", Colours.Blue, 10, closed: false);
    }
}
