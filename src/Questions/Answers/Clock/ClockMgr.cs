namespace Vantoq.Questions;

/// <summary>A clock whose hands the pupil moves with a finger. The minute hand stops only at allowed minutes, and the hour hand follows it.</summary>
public sealed class ClockMgr : Component, IPointerDown, IDragMove
{
    const double ScaleFactor = 1.35;
    string hourColour = Colours.Text,
        minuteColour = Colours.Orange;
    bool isMovingMinuteHand;

    /// <summary>The hour and the minute that the clock shows.</summary>
    public int hourAnswer = 12,
        minAnswer;

    /// <summary>The step of the minute hand: with 5 it stops only at 0, 5, 10 minutes and so on.</summary>
    public int multiForMin = 1;
    public bool CanMoveHourHand = true,
        CanMoveMinuteHand = true,
        ShowNumbers = true;

    public static Picture Make()
    {
        var clock = new ClockMgr();
        var face = new Picture("clock") { Size = new ClockFigure(0, 0).Size * ScaleFactor, Components = [clock] };
        clock.Draw();
        return face;
    }

    public void SetTime(int hour, int minute)
    {
        (hourAnswer, minAnswer) = (hour, minute);
        Draw();
    }

    public void Mark(bool isHourRight, bool isMinuteRight)
    {
        (CanMoveHourHand, CanMoveMinuteHand) = (false, false);
        (hourColour, minuteColour) = (VerdictColours.AccentFor(isHourRight), VerdictColours.AccentFor(isMinuteRight));
        Draw();
    }

    void Draw() =>
        Owner.GetRequired<Picture>().Drawing = new ClockFigure(hourAnswer, minAnswer)
        {
            HourColour = hourColour,
            MinuteColour = minuteColour,
            CanMoveHourHand = CanMoveHourHand,
            CanMoveMinuteHand = CanMoveMinuteHand,
            ShowsNumbers = ShowNumbers,
        };

    // ---- moving the hands

    /// <summary>
    /// Chooses the hand to move. If the pupil can move both, it is the one nearer to the finger; if the finger is on both hands, the nearer end
    /// decides.
    /// </summary>
    public void OnPointerDown(Pointer pointer)
    {
        var finger = ToClockUnits(pointer);
        var minuteHandDistance = DistanceToHand(ClockFigure.PointAt(ClockFigure.MinuteAngleOf(minAnswer), ClockFigure.KnobDistance));
        var hourHandDistance = DistanceToHand(
            ClockFigure.PointAt(ClockFigure.HourAngleOf(hourAnswer, minAnswer), ClockFigure.HourHandLength)
        );
        isMovingMinuteHand = !CanMoveHourHand || (CanMoveMinuteHand && minuteHandDistance <= hourHandDistance);

        double DistanceToHand(Vec handEnd)
        {
            var nearestPointRatio = Math.Clamp((finger.X * handEnd.X + finger.Y * handEnd.Y) / (handEnd.Length * handEnd.Length), 0, 1);
            return (finger - handEnd * nearestPointRatio).Length + (finger - handEnd).Length / 4;
        }
    }

    public void OnDragMove(Pointer pointer)
    {
        if (!CanMoveHourHand && !CanMoveMinuteHand)
            return;
        var (x, y) = (ToClockUnits(pointer).X, ToClockUnits(pointer).Y);
        var angle = Math.Atan2(x, -y) * 180 / Math.PI;
        SetTime(isMovingMinuteHand ? hourAnswer : HourAt(angle, minAnswer), isMovingMinuteHand ? MinuteAt(angle, multiForMin) : minAnswer);
    }

    /// <summary>
    /// Converts the finger's position to the clock drawing's coordinates: their origin is the clock's centre, and y grows downwards.
    /// </summary>
    Vec ToClockUnits(Pointer pointer) => Owner.FromScreen(pointer.Position) * (1 / ScaleFactor) * (1, -1);

    /// <summary>The allowed minute that is nearest to the angle of the minute hand, in degrees clockwise from 12.</summary>
    public static int MinuteAt(double angle, int step) =>
        (int)Math.Round((angle + 360) % 360 / 6 / step, MidpointRounding.AwayFromZero) * step % 60;

    /// <summary>
    /// The hour that the pupil means with the hour hand at this angle. The hand may point exactly at the hour's number, or as far past it as it
    /// should at this minute.
    /// </summary>
    public static int HourAt(double angle, int minute) =>
        // 7.5 to 15 degrees are taken off the angle before it is rounded to an hour, because the hand may be past the hour's number.
        ((int)Math.Round((angle + 720 - Math.Max(minute, 30) / 4.0) / 30, MidpointRounding.AwayFromZero) + 11) % 12
        + 1;
}
