using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>Draws a picture's background, its image or its own drawing.</summary>
static class PictureLook
{
    public static void Draw(DrawingContext context, Picture picture, Size size)
    {
        var area = new Rect(size);
        if (picture.Drawing is { } drawing)
            Stage.Guard(picture, () => drawing.Draw(new Canvas(context), (size.Width, size.Height)));
        else if (picture.Source == "")
            context.DrawRectangle(Brushes.Find(picture.Colour), null, area, picture.Radius, picture.Radius);
        else if (Pictures.Find(picture.Source) is { } image)
            DrawImage(context, image, picture.KeepsAspect ? Fitted(image.Size, area) : area, picture.Colour);
        if (picture.Border != "")
            DrawBorder(context, picture, area);
        if (picture is Dropdown { OnlyTells: false } dropdown)
            DrawArrow(context, dropdown, area);
    }

    public static void DrawBorder(DrawingContext context, Picture picture, Rect area)
    {
        var inset = picture.BorderWidth / 2;
        var radius = Math.Max(0, picture.Radius - inset);
        context.DrawRectangle(null, new Pen(Brushes.Find(picture.Border), picture.BorderWidth), area.Deflate(inset), radius, radius);
    }

    /// <summary>Shows that a list opens; it stands on the side where the caption ends.</summary>
    static void DrawArrow(DrawingContext context, Dropdown dropdown, Rect area)
    {
        const double margin = 44,
            half = 14;
        var tip = new Point(dropdown.Caption.Align == Align.Right ? margin : area.Width - margin, area.Height / 2 + half / 2);
        var pen = new Pen(Brushes.Find(dropdown.Caption.Colour), 6, lineCap: PenLineCap.Round);
        context.DrawLine(pen, tip, tip + new Point(-half, -half));
        context.DrawLine(pen, tip, tip + new Point(half, -half));
    }

    /// <summary>White leaves an image as it is. Another colour is given to all shapes of a vector drawing, and to no other image.</summary>
    public static void DrawImage(DrawingContext context, IImage image, Rect area, string tint) =>
        context.DrawImage(tint is not ("" or "#FFFFFF") && image is VectorPicture drawing ? drawing.In(tint) : image, area);

    public static Rect Fitted(Size image, Rect area)
    {
        var scale = Math.Min(area.Width / image.Width, area.Height / image.Height);
        return area.CenterRect(new Rect(image * scale));
    }
}
