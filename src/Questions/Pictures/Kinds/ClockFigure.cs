namespace Vantoq.Questions;

/// <summary>A clock with two hands. Those that can be moved end in a knob.</summary>
public sealed class ClockFigure(double hour, double minute) : Figure
{
    public const double Radius = 210,
        HourReach = Radius * .5,
        MinuteReach = Radius * .74;
    const double Knob = 26;

    public bool ShowNumbers { get; init; } = true;
    public string HourColour { get; init; } = Colours.Text;
    public string MinuteColour { get; init; } = Colours.Orange;
    public bool HasMinuteHand { get; init; } = true;
    public bool HourMoves { get; init; }
    public bool MinuteMoves { get; init; }

    /// <summary>Degrees clockwise from the top; the hour hand goes on with the minutes.</summary>
    public static double HourAngle(double hour, double minute) => (hour % 12 + minute / 60) * 30;

    public static double MinuteAngle(double minute) => minute * 6;

    public static Vec On(double degrees, double radius)
    {
        var (sin, cos) = Math.SinCos(degrees * Math.PI / 180);
        return (sin * radius, -cos * radius);
    }

    /// <summary>The length of the minute hand: to the marks of the minutes, or a little less where it has a knob to move it.</summary>
    double MinuteEnd => MinuteMoves ? MinuteReach : Radius - 22;

    public override Vec Size => (2 * Radius + 10, 2 * Radius + 10);

    public override void Draw(ICanvas canvas)
    {
        var centre = Size * .5;
        canvas.Ellipse(centre, (Radius, Radius), Colours.Card, Colours.Blue, 12);
        for (int i = 0; i < 60; i++)
            canvas.Line(
                centre + On(i * 6, Radius - (i % 5 == 0 ? 30 : 18)),
                centre + On(i * 6, Radius - 10),
                Colours.Text,
                i % 5 == 0 ? 6 : 3
            );
        Hand(canvas, centre + On(HourAngle(hour, minute), HourReach), HourColour, 15, HourMoves);
        if (HasMinuteHand)
            Hand(canvas, centre + On(MinuteAngle(minute), MinuteEnd), MinuteColour, 10, MinuteMoves);
        for (int i = 1; i <= 12 && ShowNumbers; i++)
        {
            var isOnKnob = MinuteMoves && (On(i * 30, MinuteReach) - On(MinuteAngle(minute), MinuteReach)).Length < Knob / 2;
            canvas.Text(
                NumberText.Of(i),
                centre + On(i * 30, Radius - 58),
                isOnKnob ? 36 : 42,
                isOnKnob ? Colours.Card : Colours.Text,
                bold: true
            );
        }
        canvas.Ellipse(centre, (14, 14), Colours.Text);
    }

    void Hand(ICanvas canvas, Vec end, string colour, double width, bool moves)
    {
        canvas.Line(Size * .5, end, colour, width);
        if (moves)
            canvas.Ellipse(end, (Knob, Knob), colour, Colours.Card, 5);
    }
}
