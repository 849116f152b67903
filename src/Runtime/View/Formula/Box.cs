using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>A laid-out piece of a formula. It stands on a baseline; ascent and descent are counted away from it.</summary>
abstract record Box(double Width, double Ascent, double Descent)
{
    public double Height => Ascent + Descent;

    /// <summary>Parts without a colour of their own take the brush.</summary>
    public abstract void Draw(DrawingContext context, Point baseline, IBrush? brush);
}

/// <summary>An empty place.</summary>
sealed record Gap(double Width) : Box(Width, 0, 0)
{
    public override void Draw(DrawingContext context, Point baseline, IBrush? brush) { }
}

/// <summary>Characters of one font, drawn from left to right as they stand.</summary>
sealed record Glyphs(
    GlyphTypeface Face,
    double Size,
    string Text,
    ushort[] Indexes,
    IBrush? Colour,
    double Width,
    double Ascent,
    double Descent
) : Box(Width, Ascent, Descent)
{
    GlyphRun? run;

    public override void Draw(DrawingContext context, Point baseline, IBrush? brush)
    {
        run ??= new GlyphRun(Face, Size, Text.AsMemory(), Indexes, new Point(0, 0));
        using (context.PushTransform(Matrix.CreateTranslation(baseline.X, baseline.Y)))
            context.DrawGlyphRun(Colour ?? brush, run);
    }
}

/// <summary>A drawn sign: a bar, a root, a tall bracket. Its outline has its origin on the baseline.</summary>
sealed record Stroke(Geometry Outline, IBrush? Colour, double Width, double Ascent, double Descent, double Thickness = 0)
    : Box(Width, Ascent, Descent)
{
    public override void Draw(DrawingContext context, Point baseline, IBrush? brush)
    {
        var colour = Colour ?? brush;
        var pen = Thickness == 0 ? null : new Pen(colour, Thickness, lineCap: PenLineCap.Round, lineJoin: PenLineJoin.Round);
        using (context.PushTransform(Matrix.CreateTranslation(baseline.X, baseline.Y)))
            context.DrawGeometry(Thickness == 0 ? colour : null, pen, Outline);
    }

    public static Stroke Bar(double width, double thickness, IBrush? colour) =>
        new(new RectangleGeometry(new Rect(0, -thickness / 2, width, thickness)), colour, width, thickness / 2, thickness / 2);
}

/// <summary>Boxes at fixed places beside, above and inside one another; their offsets point right and up.</summary>
sealed record Compound(IReadOnlyList<(Box Box, double X, double Up)> Parts, double Width, double Ascent, double Descent)
    : Box(Width, Ascent, Descent)
{
    public override void Draw(DrawingContext context, Point baseline, IBrush? brush)
    {
        foreach (var (box, x, up) in Parts)
            box.Draw(context, new Point(baseline.X + x, baseline.Y - up), brush);
    }

    /// <summary>As large as its parts need, but not wider than told when a width is given.</summary>
    public static Compound Of(double? width, params IReadOnlyList<(Box Box, double X, double Up)> parts) =>
        new(parts, width ?? parts.Max(p => p.X + p.Box.Width), parts.Max(p => p.Box.Ascent + p.Up), parts.Max(p => p.Box.Descent - p.Up));

    /// <summary>Side by side. Without any boxes it keeps the height of a letter.</summary>
    public static Box Row(IReadOnlyList<Box> boxes, double size = 0)
    {
        if (boxes.Count == 0)
            return new Compound([], 0, Letters.CapHeight * size, 0);
        if (boxes.Count == 1)
            return boxes[0];
        var parts = new (Box, double, double)[boxes.Count];
        double x = 0,
            ascent = 0,
            descent = 0;
        for (int i = 0; i < parts.Length; i++)
        {
            parts[i] = (boxes[i], x, 0);
            x += boxes[i].Width;
            (ascent, descent) = (Math.Max(ascent, boxes[i].Ascent), Math.Max(descent, boxes[i].Descent));
        }
        return new Compound(parts, x, ascent, descent);
    }
}
