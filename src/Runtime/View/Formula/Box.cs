using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>A laid-out part of a formula. Ascent is its height above the baseline, descent its depth below it.</summary>
abstract record Box(double Width, double Ascent, double Descent)
{
    public double Height => Ascent + Descent;

    /// <summary>Draws the box. The brush is for parts that have no colour of their own.</summary>
    public abstract void Draw(DrawingContext context, Point baseline, IBrush? brush);
}

/// <summary>An empty box, which keeps other boxes apart.</summary>
sealed record EmptyBox(double Width) : Box(Width, 0, 0)
{
    public override void Draw(DrawingContext context, Point baseline, IBrush? brush) { }
}

/// <summary>Characters of one font, drawn from left to right.</summary>
sealed record GlyphBox(
    GlyphTypeface Typeface,
    double FontSize,
    string Text,
    ushort[] GlyphIndexes,
    IBrush? Colour,
    double Width,
    double Ascent,
    double Descent
) : Box(Width, Ascent, Descent)
{
    GlyphRun? glyphRun;

    public override void Draw(DrawingContext context, Point baseline, IBrush? brush)
    {
        glyphRun ??= new GlyphRun(Typeface, FontSize, Text.AsMemory(), GlyphIndexes, new Point(0, 0));
        using (context.PushTransform(Matrix.CreateTranslation(baseline.X, baseline.Y)))
            context.DrawGlyphRun(Colour ?? brush, glyphRun);
    }
}

/// <summary>A sign made of lines, such as a fraction's bar, a root or a tall bracket. The outline's point (0, 0) is on the baseline.</summary>
sealed record OutlineBox(Geometry Outline, IBrush? Colour, double Width, double Ascent, double Descent, double Thickness = 0)
    : Box(Width, Ascent, Descent)
{
    public override void Draw(DrawingContext context, Point baseline, IBrush? brush)
    {
        var colour = Colour ?? brush;
        var pen = Thickness == 0 ? null : new Pen(colour, Thickness, lineCap: PenLineCap.Round, lineJoin: PenLineJoin.Round);
        using (context.PushTransform(Matrix.CreateTranslation(baseline.X, baseline.Y)))
            context.DrawGeometry(Thickness == 0 ? colour : null, pen, Outline);
    }

    public static OutlineBox Bar(double width, double thickness, IBrush? colour) =>
        new(new RectangleGeometry(new Rect(0, -thickness / 2, width, thickness)), colour, width, thickness / 2, thickness / 2);
}

/// <summary>A box that consists of other boxes. Their offsets are counted to the right and upwards.</summary>
sealed record CompoundBox(IReadOnlyList<(Box Box, double X, double Y)> Parts, double Width, double Ascent, double Descent)
    : Box(Width, Ascent, Descent)
{
    public override void Draw(DrawingContext context, Point baseline, IBrush? brush)
    {
        foreach (var (box, x, y) in Parts)
            box.Draw(context, new Point(baseline.X + x, baseline.Y - y), brush);
    }

    /// <summary>Combines boxes to one box. Its size is computed from the parts, unless a width is given.</summary>
    public static CompoundBox Create(double? width, params IReadOnlyList<(Box Box, double X, double Y)> parts) =>
        new(parts, width ?? parts.Max(p => p.X + p.Box.Width), parts.Max(p => p.Box.Ascent + p.Y), parts.Max(p => p.Box.Descent - p.Y));

    /// <summary>Puts boxes side by side. Without any boxes, the result is empty, but as high as a capital letter.</summary>
    public static Box InRow(IReadOnlyList<Box> boxes, double fontSize = 0)
    {
        if (boxes.Count == 0)
            return new CompoundBox([], 0, FormulaFont.CapHeight * fontSize, 0);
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
        return new CompoundBox(parts, x, ascent, descent);
    }
}
