namespace Vantoq.Questions;

/// <summary>
/// A ruler or protractor that pupils drag onto a figure to measure it. A protractor waits below the figure in a small size. When picked up, it grows,
/// and stays above the finger, so that the finger doesn't hide it. A ruler has its true size from the beginning, because some pupils compare by eye.
/// </summary>
public sealed class MeasuringTool : Component, IFigureTool, IPointerDown, IDragMove
{
    public const double ToolAreaHeight = 210;
    const double ParkedScale = .42,
        FingerDistance = 60,
        SnapDistance = 26;

    Vec offsetFromFinger;
    Vec? snapPoint;

    /// <summary>Creates a protractor that snaps to a point when it is near. The point is counted from the figure's upper left corner.</summary>
    public static Picture CreateSnappingProtractor(Vec point)
    {
        var drawing = new ProtractorFigure();
        return Create("protractor", drawing, drawing.Pivot, (drawing.Size.X / 2 + 120, -point.Y - ToolAreaHeight), (point.X, -point.Y));
    }

    /// <summary>Creates a protractor that waits below a figure of this size.</summary>
    public static Picture CreateProtractor(Vec figureSize)
    {
        var drawing = new ProtractorFigure();
        return Create("protractor", drawing, drawing.Pivot, (figureSize.X / 2, -figureSize.Y - ToolAreaHeight), null);
    }

    /// <summary>Creates a ruler that waits below a figure of the given size. Its length is in centimetres, each drawn with the given width.</summary>
    public static Picture CreateRuler(Vec figureSize, double centimetreWidth, int centimetres) =>
        Create(
            "ruler",
            new RulerFigure(centimetreWidth, centimetres),
            (.5, 1),
            (figureSize.X / 2, -figureSize.Y - (ToolAreaHeight - RulerFigure.Height) / 2),
            null,
            scale: 1
        );

    static Picture Create(string name, Figure drawing, Vec pivot, Vec parkedPosition, Vec? snapPoint, double scale = ParkedScale) =>
        new(name)
        {
            Placement = Placement.AnchoredAt((0, 1), pivot, parkedPosition, drawing.Size),
            Scale = (scale, scale),
            Colour = "",
            Drawing = drawing,
            Components =
            [
                new MeasuringTool { snapPoint = snapPoint },
                new DragHint((snapPoint ?? (parkedPosition.X, parkedPosition.Y / 2)) - parkedPosition),
            ],
        };

    public object State
    {
        get => (Owner.Position, Owner.Scale);
        set
        {
            if (value.Equals(State))
                return;
            (Owner.Position, Owner.Scale) = ((Vec, Vec))value;
            Owner.GetRequired<DragHint>().Stop();
        }
    }

    Vec FingerPositionOf(Pointer pointer) =>
        Owner.Parent is { } figure ? figure.FromScreen(pointer.Position) + figure.Size * (figure.Pivot - (0, 1)) : default;

    public void OnPointerDown(Pointer pointer)
    {
        offsetFromFinger = Owner.Scale.X < 1 ? (0, FingerDistance) : Owner.Position - FingerPositionOf(pointer);
        Owner.Scale = (1, 1);
        Owner.MakeLastChild();
        OnDragMove(pointer);
    }

    public void OnDragMove(Pointer pointer)
    {
        var position = FingerPositionOf(pointer) + offsetFromFinger;
        Owner.Position = snapPoint is { } snap && (position - snap).Length < SnapDistance ? snap : position;
    }
}

/// <summary>The drawing of a protractor for 180°, with one scale from the left and one from the right.</summary>
sealed class ProtractorFigure : Figure
{
    const double Radius = 390,
        EdgeHeight = 44,
        InnerScaleRadius = 300;
    static Vec Centre => (Radius, Radius);

    /// <summary>The point of the protractor that is laid on an angle's corner, as shares of its width and height.</summary>
    public Vec Pivot => (.5, EdgeHeight / Size.Y);
    public override Vec Size => (2 * Radius, Radius + EdgeHeight);

    public override void Draw(ICanvas canvas)
    {
        canvas.Rectangle((0, Radius - 2), (2 * Radius, EdgeHeight), "#78B9DDF0", Colours.Blue, 4, 14);
        canvas.Slice(Centre, (Radius, Radius), -90, 180, "#78B9DDF0", Colours.Blue, 4);
        for (int degrees = 0; degrees <= 180; degrees += 5)
        {
            var isLabelled = degrees % 10 == 0;
            var direction = new Vec(1, 0).Rotated(-degrees);
            canvas.Line(
                Centre + direction * (Radius - (isLabelled ? 30 : 18)),
                Centre + direction * Radius,
                Colours.Text,
                isLabelled ? 4 : 3
            );
            if (!isLabelled)
                continue;
            canvas.Line(Centre + direction * (degrees % 90 == 0 ? 0 : 150), Centre + direction * (InnerScaleRadius - 26), "#600779AC", 2);
            DrawTurnedNumber(canvas, 180 - degrees, Radius - 48, 27, Colours.Text, degrees);
            DrawTurnedNumber(canvas, degrees, InnerScaleRadius, 25, Colours.Orange, degrees);
        }
        canvas.Ellipse(Centre, (9, 9), "", Colours.Blue, 4);
    }

    static void DrawTurnedNumber(ICanvas canvas, int number, double radius, double fontSize, string colour, int degrees)
    {
        using var _ = canvas.PushTransform(Centre + new Vec(radius, 0).Rotated(-degrees), 90 - degrees);
        canvas.Text(NumberText.Format(number), (0, 0), fontSize, colour, isBold: true);
    }
}

/// <summary>The drawing of a ruler, with marks for centimetres and millimetres along its upper edge.</summary>
sealed class RulerFigure(double centimetreWidth, int centimetres) : Figure
{
    public const double Height = 130;
    const double Margin = 24;

    public override Vec Size => (centimetres * centimetreWidth + 2 * Margin, Height);

    public override void Draw(ICanvas canvas)
    {
        canvas.Rectangle((0, 0), Size, "#B0F8D039", Colours.Text, 4, 10);
        for (int millimetre = 0; millimetre <= centimetres * 10; millimetre++)
        {
            var x = Margin + millimetre * centimetreWidth / 10;
            var markLength =
                millimetre % 10 == 0 ? 46
                : millimetre % 5 == 0 ? 34
                : 20;
            canvas.Line((x, 0), (x, markLength), Colours.Text, millimetre % 10 == 0 ? 4 : 2);
            if (millimetre % 10 == 0)
                canvas.Text(NumberText.Format(millimetre / 10), (x, 76), 36, Colours.Text, isBold: true);
        }
    }
}
