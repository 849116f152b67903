/*
 * Turns the drawing calls of figures and charts, with points as Vec, angles in degrees and colours
 * as texts, into calls on one DrawingContext. Shapes take their fill from BrushCache and their
 * outline from GetOrCreatePen, while texts come laid out from CanvasTextCache. Whatever is drawn
 * goes through the transforms and clips that were pushed before and aren't disposed yet. The pens
 * are shared by all canvases, but the context belongs to one instance.
 */
using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Vantoq.Runtime;

/// <summary>Implements the drawing surface of figures and charts with the toolkit's drawing context.</summary>
sealed class Canvas(DrawingContext context) : ICanvas
{
    /// <summary>
    /// Dashes and gaps are measured in pen widths: at width 2, a dash is 6 long and a gap 5.
    /// </summary>
    static readonly ImmutableDashStyle dashStyle = new([3, 2.5], 0);
    static readonly Dictionary<(string, double, bool), IPen> pens = [];

    public void Line(Vec from, Vec to, string colour, double strokeWidth, bool isDashed)
    {
        if (GetOrCreatePen(colour, strokeWidth, isDashed) is { } pen)
            context.DrawLine(pen, ToPoint(from), ToPoint(to));
    }

    public void Rectangle(Vec topLeft, Vec size, string fillColour, string strokeColour, double strokeWidth, double cornerRadius) =>
        context.DrawRectangle(
            BrushCache.FromColour(fillColour),
            GetOrCreatePen(strokeColour, strokeWidth),
            ToRect(topLeft, size),
            cornerRadius,
            cornerRadius
        );

    public void Ellipse(Vec centre, Vec radii, string fillColour, string strokeColour, double strokeWidth) =>
        context.DrawEllipse(
            BrushCache.FromColour(fillColour),
            GetOrCreatePen(strokeColour, strokeWidth),
            ToPoint(centre),
            radii.X,
            radii.Y
        );

    public void Slice(
        Vec centre,
        Vec radii,
        double startAngle,
        double sweepAngle,
        string fillColour,
        string strokeColour,
        double strokeWidth
    )
    {
        // At 360 degrees the arc would end where it starts, and an arc between equal points draws
        // nothing. The ellipse also has no outline running from the centre to the edge.
        if (Math.Abs(sweepAngle) >= 360)
            Ellipse(centre, radii, fillColour, strokeColour, strokeWidth);
        else
            context.DrawGeometry(
                BrushCache.FromColour(fillColour),
                GetOrCreatePen(strokeColour, strokeWidth),
                CreateArc(centre, radii, startAngle, sweepAngle, isSlice: true)
            );
    }

    public void Arc(Vec centre, Vec radii, double startAngle, double sweepAngle, string colour, double strokeWidth, bool isDashed)
    {
        if (Math.Abs(sweepAngle) >= 360)
            context.DrawEllipse(null, GetOrCreatePen(colour, strokeWidth, isDashed), ToPoint(centre), radii.X, radii.Y);
        else
            context.DrawGeometry(
                null,
                GetOrCreatePen(colour, strokeWidth, isDashed),
                CreateArc(centre, radii, startAngle, sweepAngle, isSlice: false)
            );
    }

    public void Polygon(IReadOnlyList<Vec> points, string fillColour, string strokeColour, double strokeWidth, bool isClosed, bool isDashed)
    {
        // Without points, points[0] would throw, and a single point gives no line.
        if (points.Count < 2)
            return;
        var geometry = new StreamGeometry();
        // The path has to be disposed before the geometry is drawn, because this completes the
        // figure.
        using (var path = geometry.Open())
        {
            path.BeginFigure(ToPoint(points[0]), fillColour != "");
            for (int i = 1; i < points.Count; i++)
                path.LineTo(ToPoint(points[i]));
            // An open figure lacks only the outline from the last point to the first; a fill still
            // covers the area up to that edge.
            path.EndFigure(isClosed);
        }
        context.DrawGeometry(BrushCache.FromColour(fillColour), GetOrCreatePen(strokeColour, strokeWidth, isDashed), geometry);
    }

    public void Path(string svgPath, string fillColour, string strokeColour, double strokeWidth, bool isDashed) =>
        context.DrawGeometry(
            BrushCache.FromColour(fillColour),
            GetOrCreatePen(strokeColour, strokeWidth, isDashed),
            StreamGeometry.Parse(svgPath)
        );

    public void Text(string text, Vec position, double fontSize, string colour, bool isBold, Align align, Vec? availableSize)
    {
        // The layout is drawn at once and not kept, because a later LayoutOf that finds the cache
        // full disposes all layouts.
        var layout = CanvasTextCache.LayoutOf(text, fontSize, isBold, colour, availableSize);
        using (
            context.PushTransform(
                Matrix.CreateTranslation(position.X - WidthBeforePosition(availableSize?.X ?? layout.Width, align), position.Y)
            )
        )
            layout.Draw(context, default);
    }

    /// <summary>
    /// How far to the left of the position the text, or its available area, begins. With width 80
    /// and position 100, Left begins at 100, Right at 20 and the centre at 60.
    /// </summary>
    static double WidthBeforePosition(double width, Align align) =>
        align switch
        {
            Align.Left => 0,
            Align.Right => width,
            _ => width / 2,
        };

    /// <summary>
    /// The colour is part of the cache's key, so only a text drawn in this colour, without an
    /// available size, reuses the measured layout.
    /// </summary>
    public Vec MeasureText(string text, double fontSize, bool isBold) =>
        CanvasTextCache.LayoutOf(text, fontSize, isBold, "#3D4D65") is var layout ? (layout.Width, layout.Height) : default;

    public void Image(string imageName, Vec topLeft, Vec size, string tint)
    {
        if (ImageCache.Find(imageName) is { } image)
            PictureRenderer.DrawImage(context, image, PictureRenderer.FitInto(image.Size, ToRect(topLeft, size)), tint);
    }

    /// <summary>
    /// Scales first, then rotates, then moves. With origin (100, 50), rotation 90 and scales of 2,
    /// the point (10, 0) becomes (20, 0), then (0, 20), then (100, 70). The caller disposes the
    /// result to end the transform, inner ones first.
    /// </summary>
    public IDisposable PushTransform(Vec origin, double rotation, double scaleX, double scaleY) =>
        context.PushTransform(
            Matrix.CreateScale(scaleX, scaleY)
                * Matrix.CreateRotation(rotation * Math.PI / 180)
                * Matrix.CreateTranslation(origin.X, origin.Y)
        );

    public IDisposable PushClip(Vec topLeft, Vec size) => context.PushClip(ToRect(topLeft, size));

    static Point ToPoint(Vec vector) => new(vector.X, vector.Y);

    static Rect ToRect(Vec topLeft, Vec size) => new(topLeft.X, topLeft.Y, size.X, size.Y);

    static IPen? GetOrCreatePen(string colour, double width, bool isDashed = false)
    {
        // A null pen leaves out the outline.
        if (colour == "")
            return null;
        if (pens.TryGetValue((colour, width, isDashed), out var pen))
            return pen;
        // Round caps would lengthen each dash by half a pen width at both ends, and shrink the
        // gaps from 2.5 widths to 1.5.
        var (penDashStyle, lineCap) = isDashed ? (dashStyle, PenLineCap.Flat) : (null, PenLineCap.Round);
        return pens[(colour, width, isDashed)] = new ImmutablePen(
            (IImmutableBrush)BrushCache.FromColour(colour)!,
            width,
            penDashStyle,
            lineCap,
            PenLineJoin.Round
        );
    }

    /// <summary>Creates a part of an ellipse's outline. For a slice, both ends are joined to the centre.</summary>
    static StreamGeometry CreateArc(Vec centre, Vec radii, double startAngle, double sweepAngle, bool isSlice)
    {
        var geometry = new StreamGeometry();
        using var path = geometry.Open();
        path.BeginFigure(isSlice ? ToPoint(centre) : PointAt(startAngle), isSlice);
        if (isSlice)
            path.LineTo(PointAt(startAngle));
        // Two arcs of these radii join the points, so the flags choose one: a sweep of 270 takes
        // the large one clockwise, -90 the small one counter-clockwise.
        path.ArcTo(
            PointAt(startAngle + sweepAngle),
            new Size(radii.X, radii.Y),
            0,
            Math.Abs(sweepAngle) > 180,
            sweepAngle > 0 ? SweepDirection.Clockwise : SweepDirection.CounterClockwise
        );
        path.EndFigure(isSlice);
        return geometry;

        // Angles start at the top and run clockwise: 0 gives (centre.X, centre.Y - radii.Y), 90
        // gives (centre.X + radii.X, centre.Y).
        Point PointAt(double angle)
        {
            var (sin, cos) = Math.SinCos(angle * Math.PI / 180);
            return new(centre.X + radii.X * sin, centre.Y - radii.Y * cos);
        }
    }
}
