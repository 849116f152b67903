namespace Vantoq.Questions;

/// <summary>
/// Two pictures on the pans of a balance, whose heavier side is lower. The first picture is on the left; in Arabic on the right, unless it is an
/// equation.
/// </summary>
sealed class PictureBalanceFigure(Figure first, Figure second, string heavierSide) : Figure
{
    const double FigureWidth = 940,
        PanWidth = 400,
        MaxLoadHeight = 290,
        PanHeight = 52,
        Tilt = 50,
        StandHeight = 130;

    /// <summary>The vector from the centre of the beam to the end with the second picture. The first picture is at the opposite end.</summary>
    Vec HalfBeam =>
        (
            (FigureWidth - PanWidth) / 2 * (Language.IsArabic && first is not EquationFigure ? -1 : 1),
            heavierSide switch
            {
                "first" => -Tilt,
                "second" => Tilt,
                _ => 0,
            }
        );

    /// <summary>Whether both sides hold a figure of the same kind. They then get the same scale, so that equal things look equal.</summary>
    bool HaveSameKind =>
        first.ComponentFigures.Any(figure => second.ComponentFigures.Any(otherFigure => otherFigure.GetType() == figure.GetType()));

    double ScaleOf(Figure load) => HaveSameKind ? Math.Min(FittingScaleOf(first), FittingScaleOf(second)) : FittingScaleOf(load);

    static double FittingScaleOf(Figure load) => Math.Min((PanWidth - 40) / load.Size.X, MaxLoadHeight / load.Size.Y);

    public override Vec Size =>
        (
            FigureWidth,
            Math.Max(first.Size.Y * ScaleOf(first), second.Size.Y * ScaleOf(second)) + PanHeight + Math.Abs(HalfBeam.Y) + StandHeight
        );

    public override void Draw(ICanvas canvas)
    {
        Vec beamCentre = (FigureWidth / 2, Size.Y - StandHeight);
        canvas.Polygon([beamCentre, beamCentre + (-80, StandHeight), beamCentre + (80, StandHeight)], Colours.Blue);
        canvas.Line(beamCentre - HalfBeam, beamCentre + HalfBeam, Colours.Text, 14);
        DrawPan(canvas, first, beamCentre - HalfBeam);
        DrawPan(canvas, second, beamCentre + HalfBeam);
    }

    void DrawPan(ICanvas canvas, Figure load, Vec beamEnd)
    {
        var scale = ScaleOf(load);
        canvas.Line(beamEnd, beamEnd - (0, 30), Colours.Text, 10);
        canvas.Rectangle(beamEnd - (PanWidth / 2, PanHeight), (PanWidth, 24), Colours.Orange, cornerRadius: 12);
        using var _ = canvas.PushTransform(beamEnd - (load.Size.X * scale / 2, PanHeight + load.Size.Y * scale), 0, scale, scale);
        load.Draw(canvas);
    }
}
