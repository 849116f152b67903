using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Vantoq.Runtime;

/// <summary>Drawings on the toolkit's surface, with the texts of the scenes.</summary>
sealed class Canvas(DrawingContext context) : ICanvas
{
    static readonly ImmutableDashStyle dashes = new([3, 2.5], 0);
    static readonly Dictionary<(string, double, bool), IPen> pens = [];

    public void Line(Vec from, Vec to, string colour, double width, bool dashed)
    {
        if (Pen(colour, width, dashed) is { } pen)
            context.DrawLine(pen, At(from), At(to));
    }

    public void Rectangle(Vec corner, Vec size, string fill, string line, double width, double radius) =>
        context.DrawRectangle(Brushes.Find(fill), Pen(line, width), Area(corner, size), radius, radius);

    public void Ellipse(Vec centre, Vec radii, string fill, string line, double width) =>
        context.DrawEllipse(Brushes.Find(fill), Pen(line, width), At(centre), radii.X, radii.Y);

    public void Slice(Vec centre, Vec radii, double from, double sweep, string fill, string line, double width)
    {
        if (Math.Abs(sweep) >= 360)
            Ellipse(centre, radii, fill, line, width);
        else
            context.DrawGeometry(Brushes.Find(fill), Pen(line, width), Round(centre, radii, from, sweep, fromCentre: true));
    }

    public void Arc(Vec centre, Vec radii, double from, double sweep, string colour, double width, bool dashed)
    {
        if (Math.Abs(sweep) >= 360)
            context.DrawEllipse(null, Pen(colour, width, dashed), At(centre), radii.X, radii.Y);
        else
            context.DrawGeometry(null, Pen(colour, width, dashed), Round(centre, radii, from, sweep, fromCentre: false));
    }

    public void Polygon(IReadOnlyList<Vec> points, string fill, string line, double width, bool closed, bool dashed)
    {
        if (points.Count < 2)
            return;
        var geometry = new StreamGeometry();
        using (var path = geometry.Open())
        {
            path.BeginFigure(At(points[0]), fill != "");
            for (int i = 1; i < points.Count; i++)
                path.LineTo(At(points[i]));
            path.EndFigure(closed);
        }
        context.DrawGeometry(Brushes.Find(fill), Pen(line, width, dashed), geometry);
    }

    public void Path(string data, string fill, string line, double width, bool dashed) =>
        context.DrawGeometry(Brushes.Find(fill), Pen(line, width, dashed), StreamGeometry.Parse(data));

    public void Text(string text, Vec at, double size, string colour, bool bold, Align align, Vec? room)
    {
        var laid = CanvasTexts.Of(text, size, bold, colour, room);
        using (context.PushTransform(Matrix.CreateTranslation(at.X - Before(room?.X ?? laid.Width, align), at.Y)))
            laid.Draw(context, default);
    }

    static double Before(double width, Align align) =>
        align switch
        {
            Align.Left => 0,
            Align.Right => width,
            _ => width / 2,
        };

    public Vec Measure(string text, double size, bool bold) =>
        CanvasTexts.Of(text, size, bold, "#3D4D65") is var laid ? (laid.Width, laid.Height) : default;

    public void Image(string source, Vec corner, Vec size, string tint)
    {
        if (Pictures.Find(source) is { } image)
            PictureLook.DrawImage(context, image, PictureLook.Fitted(image.Size, Area(corner, size)), tint);
    }

    public IDisposable Shift(Vec to, double turn, double scaleX, double scaleY) =>
        context.PushTransform(
            Matrix.CreateScale(scaleX, scaleY) * Matrix.CreateRotation(turn * Math.PI / 180) * Matrix.CreateTranslation(to.X, to.Y)
        );

    public IDisposable Clip(Vec corner, Vec size) => context.PushClip(Area(corner, size));

    static Point At(Vec p) => new(p.X, p.Y);

    static Rect Area(Vec corner, Vec size) => new(corner.X, corner.Y, size.X, size.Y);

    static IPen? Pen(string colour, double width, bool dashed = false)
    {
        if (colour == "")
            return null;
        if (pens.TryGetValue((colour, width, dashed), out var pen))
            return pen;
        var (dash, cap) = dashed ? (dashes, PenLineCap.Flat) : (null, PenLineCap.Round);
        return pens[(colour, width, dashed)] = new ImmutablePen(
            (IImmutableBrush)Brushes.Find(colour)!,
            width,
            dash,
            cap,
            PenLineJoin.Round
        );
    }

    static StreamGeometry Round(Vec centre, Vec radii, double from, double sweep, bool fromCentre)
    {
        var geometry = new StreamGeometry();
        using var path = geometry.Open();
        path.BeginFigure(fromCentre ? At(centre) : On(from), fromCentre);
        if (fromCentre)
            path.LineTo(On(from));
        path.ArcTo(
            On(from + sweep),
            new Size(radii.X, radii.Y),
            0,
            Math.Abs(sweep) > 180,
            sweep > 0 ? SweepDirection.Clockwise : SweepDirection.CounterClockwise
        );
        path.EndFigure(fromCentre);
        return geometry;

        Point On(double angle)
        {
            var (sin, cos) = Math.SinCos(angle * Math.PI / 180);
            return new(centre.X + radii.X * sin, centre.Y - radii.Y * cos);
        }
    }
}
