namespace Vantoq.Questions;

/// <summary>A clock with an hour hand and a minute hand. A hand that pupils can move has a knob at its end.</summary>
public sealed class ClockFigure(double hour, double minute) : Figure
{
    public const double Radius = 210,
        HourHandLength = Radius * .5,
        KnobDistance = Radius * .74;
    const double KnobRadius = 26;

    public bool ShowsNumbers { get; init; } = true;
    public string HourColour { get; init; } = Colours.Text;
    public string MinuteColour { get; init; } = Colours.Orange;
    public bool HasMinuteHand { get; init; } = true;
    public bool CanMoveHourHand { get; init; }
    public bool CanMoveMinuteHand { get; init; }

    /// <summary>The direction of the hour hand, in degrees clockwise from the top. It depends on the minutes, too.</summary>
    public static double HourAngleOf(double hour, double minute) => (hour % 12 + minute / 60) * 30;

    public static double MinuteAngleOf(double minute) => minute * 6;

    public static Vec PointAt(double degrees, double radius)
    {
        var (sin, cos) = Math.SinCos(degrees * Math.PI / 180);
        return (sin * radius, -cos * radius);
    }

    /// <summary>The length of the minute hand. The hand reaches the marks of the minutes, or ends earlier if it has a knob.</summary>
    double MinuteHandLength => CanMoveMinuteHand ? KnobDistance : Radius - 22;

    public override Vec Size => (2 * Radius + 10, 2 * Radius + 10);

    public override void Draw(ICanvas canvas)
    {
        var centre = Size * .5;
        canvas.Ellipse(centre, (Radius, Radius), Colours.CardBackground, Colours.Blue, 12);
        for (int i = 0; i < 60; i++)
            canvas.Line(
                centre + PointAt(i * 6, Radius - (i % 5 == 0 ? 30 : 18)),
                centre + PointAt(i * 6, Radius - 10),
                Colours.Text,
                i % 5 == 0 ? 6 : 3
            );
        DrawHand(canvas, centre + PointAt(HourAngleOf(hour, minute), HourHandLength), HourColour, 15, CanMoveHourHand);
        if (HasMinuteHand)
            DrawHand(canvas, centre + PointAt(MinuteAngleOf(minute), MinuteHandLength), MinuteColour, 10, CanMoveMinuteHand);
        for (int i = 1; i <= 12 && ShowsNumbers; i++)
        {
            var isOnKnob =
                CanMoveMinuteHand && (PointAt(i * 30, KnobDistance) - PointAt(MinuteAngleOf(minute), KnobDistance)).Length < KnobRadius / 2;
            canvas.Text(
                NumberText.Format(i),
                centre + PointAt(i * 30, Radius - 58),
                isOnKnob ? 36 : 42,
                isOnKnob ? Colours.CardBackground : Colours.Text,
                isBold: true
            );
        }
        canvas.Ellipse(centre, (14, 14), Colours.Text);
    }

    void DrawHand(ICanvas canvas, Vec tip, string colour, double width, bool hasKnob)
    {
        canvas.Line(Size * .5, tip, colour, width);
        if (hasKnob)
            canvas.Ellipse(tip, (KnobRadius, KnobRadius), colour, Colours.CardBackground, 5);
    }
}
