namespace Vantoq.Questions;

/// <summary>A clock whose hands the pupil moves. A hand that is let go stands on a mark, and the hour hand goes on with the minutes.</summary>
public sealed class ClockMgr : Component, IPointerDown, IDrag
{
    const double Growth = 1.35;
    string hourColour = Colours.Text,
        minuteColour = Colours.Orange;
    bool isMinuteHeld;

    public int hourAnswer = 12,
        minAnswer;

    /// <summary>The minute hand stops at every so many minutes.</summary>
    public int multiForMin = 1;
    public bool HourMoves = true,
        MinuteMoves = true,
        ShowNumbers = true;

    public static Picture Make()
    {
        var clock = new ClockMgr();
        var face = new Picture("clock") { Size = new ClockFigure(0, 0).Size * Growth, Components = [clock] };
        clock.Draw();
        return face;
    }

    public void SetTime(int hour, int minute)
    {
        (hourAnswer, minAnswer) = (hour, minute);
        Draw();
    }

    public void Mark(bool hourIsRight, bool minuteIsRight)
    {
        (HourMoves, MinuteMoves) = (false, false);
        (hourColour, minuteColour) = (VerdictLook.Mark(hourIsRight), VerdictLook.Mark(minuteIsRight));
        Draw();
    }

    void Draw() =>
        Object.Need<Picture>().Drawing = new ClockFigure(hourAnswer, minAnswer)
        {
            HourColour = hourColour,
            MinuteColour = minuteColour,
            HourMoves = HourMoves,
            MinuteMoves = MinuteMoves,
            ShowNumbers = ShowNumbers,
        };

    // ---- moving the hands

    /// <summary>The finger takes the hand on which it lies, and where both lie together the one whose end is nearer.</summary>
    public void PointerDown(Pointer pointer)
    {
        var finger = OnFace(pointer);
        var toMinute = Away(ClockFigure.On(ClockFigure.MinuteAngle(minAnswer), ClockFigure.MinuteReach));
        var toHour = Away(ClockFigure.On(ClockFigure.HourAngle(hourAnswer, minAnswer), ClockFigure.HourReach));
        isMinuteHeld = !HourMoves || (MinuteMoves && toMinute <= toHour);

        double Away(Vec end)
        {
            var along = Math.Clamp((finger.X * end.X + finger.Y * end.Y) / (end.Length * end.Length), 0, 1);
            return (finger - end * along).Length + (finger - end).Length / 4;
        }
    }

    public void Drag(Pointer pointer)
    {
        if (!HourMoves && !MinuteMoves)
            return;
        var (x, y) = (OnFace(pointer).X, OnFace(pointer).Y);
        var angle = Math.Atan2(x, -y) * 180 / Math.PI;
        SetTime(isMinuteHeld ? hourAnswer : HourAt(angle, minAnswer), isMinuteHeld ? MinuteAt(angle, multiForMin) : minAnswer);
    }

    /// <summary>The finger's place, measured from the middle of the clock in the units of its drawing, where y grows downwards.</summary>
    Vec OnFace(Pointer pointer) => Object.FromScreen(pointer.Position) * (1 / Growth) * (1, -1);

    /// <summary>The nearest allowed minute to an angle, clockwise from the top.</summary>
    public static int MinuteAt(double angle, int step) =>
        (int)Math.Round((angle + 360) % 360 / 6 / step, MidpointRounding.AwayFromZero) * step % 60;

    /// <summary>
    /// The hour for an hour hand at this angle. The hand may point at the figure itself, or beyond it as it does later in that hour: the minutes may
    /// be set afterwards, often to half past.
    /// </summary>
    public static int HourAt(double angle, int minute) =>
        ((int)Math.Round((angle + 720 - Math.Max(minute, 30) / 4.0) / 30, MidpointRounding.AwayFromZero) + 11) % 12 + 1;
}
