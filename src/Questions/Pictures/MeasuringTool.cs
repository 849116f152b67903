namespace Vantoq.Questions;

/// <summary>
/// A tool that pupils lay on a figure to measure it. A protractor waits small below the figure and grows when it is picked up; then it hangs a little
/// above the finger, which would hide it. A ruler has its true size from the beginning, because some pupils compare by eye, and stays where the
/// finger holds it. A tool can have a point that it is made for: near that point it snaps into place.
/// </summary>
public sealed class MeasuringTool : Component, IFigureTool, IPointerDown, IDrag
{
    public const double ParkingRoom = 210;
    const double ParkedScale = .42,
        AboveFinger = 60,
        Settling = 26;

    Vec grip;
    Vec? target;

    /// <summary>A protractor that snaps to this point, counted from the upper left corner of the figure on which it lies.</summary>
    public static Picture SettlingProtractor(Vec point)
    {
        var look = new ProtractorFigure();
        return Make("protractor", look, look.Pivot, (look.Size.X / 2 + 120, -point.Y - ParkingRoom), (point.X, -point.Y));
    }

    /// <summary>Waits below a figure of this size.</summary>
    public static Picture Protractor(Vec figure)
    {
        var look = new ProtractorFigure();
        return Make("protractor", look, look.Pivot, (figure.X / 2, -figure.Y - ParkingRoom), null);
    }

    /// <summary>Waits below a figure of this size, with centimetres of the given length.</summary>
    public static Picture Ruler(Vec figure, double centimetre, int length) =>
        Make(
            "ruler",
            new RulerFigure(centimetre, length),
            (.5, 1),
            (figure.X / 2, -figure.Y - (ParkingRoom - RulerFigure.Height) / 2),
            null,
            scale: 1
        );

    static Picture Make(string name, Figure look, Vec pivot, Vec parked, Vec? target, double scale = ParkedScale) =>
        new(name)
        {
            At = Place.Held((0, 1), pivot, parked, look.Size),
            Scale = (scale, scale),
            Colour = "",
            Drawing = look,
            Components = [new MeasuringTool { target = target }, new DragHint((target ?? (parked.X, parked.Y / 2)) - parked)],
        };

    public object State
    {
        get => (Object.Position, Object.Scale);
        set
        {
            if (value.Equals(State))
                return;
            (Object.Position, Object.Scale) = ((Vec, Vec))value;
            Object.Need<DragHint>().End();
        }
    }

    Vec FingerOn(Pointer pointer) =>
        Object.Parent is { } figure ? figure.FromScreen(pointer.Position) + figure.Size * (figure.Pivot - (0, 1)) : default;

    public void PointerDown(Pointer pointer)
    {
        grip = Object.Scale.X < 1 ? (0, AboveFinger) : Object.Position - FingerOn(pointer);
        Object.Scale = (1, 1);
        Object.PutLast();
        Drag(pointer);
    }

    public void Drag(Pointer pointer)
    {
        var place = FingerOn(pointer) + grip;
        Object.Position = target is { } point && (place - point).Length < Settling ? point : place;
    }
}

/// <summary>Half a turn with a scale from either side.</summary>
sealed class ProtractorFigure : Figure
{
    const double Radius = 390,
        Foot = 44,
        Inner = 300;
    static Vec Centre => (Radius, Radius);

    /// <summary>The middle of its straight edge, by which it is laid on a corner.</summary>
    public Vec Pivot => (.5, Foot / Size.Y);
    public override Vec Size => (2 * Radius, Radius + Foot);

    public override void Draw(ICanvas canvas)
    {
        canvas.Rectangle((0, Radius - 2), (2 * Radius, Foot), "#78B9DDF0", Colours.Blue, 4, 14);
        canvas.Slice(Centre, (Radius, Radius), -90, 180, "#78B9DDF0", Colours.Blue, 4);
        for (int degrees = 0; degrees <= 180; degrees += 5)
        {
            var isLabelled = degrees % 10 == 0;
            var way = new Vec(1, 0).Turned(-degrees);
            canvas.Line(Centre + way * (Radius - (isLabelled ? 30 : 18)), Centre + way * Radius, Colours.Text, isLabelled ? 4 : 3);
            if (!isLabelled)
                continue;
            canvas.Line(Centre + way * (degrees % 90 == 0 ? 0 : 150), Centre + way * (Inner - 26), "#600779AC", 2);
            Turned(canvas, 180 - degrees, Radius - 48, 27, Colours.Text, degrees);
            Turned(canvas, degrees, Inner, 25, Colours.Orange, degrees);
        }
        canvas.Ellipse(Centre, (9, 9), "", Colours.Blue, 4);
    }

    static void Turned(ICanvas canvas, int number, double radius, double letters, string colour, int degrees)
    {
        using var _ = canvas.Shift(Centre + new Vec(radius, 0).Turned(-degrees), 90 - degrees);
        canvas.Text(NumberText.Of(number), (0, 0), letters, colour, bold: true);
    }
}

/// <summary>Centimetres with their tenths along the upper edge.</summary>
sealed class RulerFigure(double centimetre, int length) : Figure
{
    public const double Height = 130;
    const double Margin = 24;

    public override Vec Size => (length * centimetre + 2 * Margin, Height);

    public override void Draw(ICanvas canvas)
    {
        canvas.Rectangle((0, 0), Size, "#B0F8D039", Colours.Text, 4, 10);
        for (int tenth = 0; tenth <= length * 10; tenth++)
        {
            var x = Margin + tenth * centimetre / 10;
            var end =
                tenth % 10 == 0 ? 46
                : tenth % 5 == 0 ? 34
                : 20;
            canvas.Line((x, 0), (x, end), Colours.Text, tenth % 10 == 0 ? 4 : 2);
            if (tenth % 10 == 0)
                canvas.Text(NumberText.Of(tenth / 10), (x, 76), 36, Colours.Text, bold: true);
        }
    }
}
