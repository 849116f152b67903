using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>Draws a scene's <see cref="Picture"/>: its colour, its image or its own drawing, and its border.</summary>
static class PictureRenderer
{
    public static void Draw(DrawingContext context, Picture picture, Size size)
    {
        var area = new Rect(size);
        if (picture.Drawing is { } drawing)
            Stage.RunLoggingErrors(picture, () => drawing.Draw(new Canvas(context), (size.Width, size.Height)));
        else if (picture.ImageName == "")
            context.DrawRectangle(BrushCache.FromColour(picture.Colour), null, area, picture.CornerRadius, picture.CornerRadius);
        else if (ImageCache.Find(picture.ImageName) is { } image)
            DrawImage(context, image, picture.KeepsAspectRatio ? FitInto(image.Size, area) : area, picture.Colour);
        if (picture.BorderColour != "")
            DrawBorder(context, picture, area);
        if (picture is Dropdown { IsDisplayOnly: false } dropdown)
            DrawArrow(context, dropdown, area);
    }

    public static void DrawBorder(DrawingContext context, Picture picture, Rect area)
    {
        var inset = picture.BorderWidth / 2;
        var radius = Math.Max(0, picture.CornerRadius - inset);
        context.DrawRectangle(
            null,
            new Pen(BrushCache.FromColour(picture.BorderColour), picture.BorderWidth),
            area.Deflate(inset),
            radius,
            radius
        );
    }

    /// <summary>Draws the arrow of a dropdown, on the side where the caption's lines end.</summary>
    static void DrawArrow(DrawingContext context, Dropdown dropdown, Rect area)
    {
        const double margin = 44,
            halfWidth = 14;
        var tip = new Point(dropdown.Caption.Align == Align.Right ? margin : area.Width - margin, area.Height / 2 + halfWidth / 2);
        var pen = new Pen(BrushCache.FromColour(dropdown.Caption.Colour), 6, lineCap: PenLineCap.Round);
        context.DrawLine(pen, tip, tip + new Point(-halfWidth, -halfWidth));
        context.DrawLine(pen, tip, tip + new Point(halfWidth, -halfWidth));
    }

    /// <summary>
    /// Draws an image. If the tint isn't white or empty, all shapes of an SVG image get this colour; other images stay as they are.
    /// </summary>
    public static void DrawImage(DrawingContext context, IImage image, Rect area, string tint) =>
        context.DrawImage(tint is not ("" or "#FFFFFF") && image is VectorPicture vectorPicture ? vectorPicture.Tinted(tint) : image, area);

    public static Rect FitInto(Size imageSize, Rect area)
    {
        var scale = Math.Min(area.Width / imageSize.Width, area.Height / imageSize.Height);
        return area.CenterRect(new Rect(imageSize * scale));
    }
}
