using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>Draws a picture's ground, its image or its own drawing, as far as it is filled.</summary>
static class PictureLook
{
    public static void Draw(DrawingContext context, Picture picture, Size size)
    {
        if (picture.Fill == 0)
            return;
        if (picture.Fill == 1)
        {
            DrawWhole(context, picture, size);
            return;
        }
        using (context.PushGeometryClip(Filled(picture, size)))
            DrawWhole(context, picture, size);
    }

    static void DrawWhole(DrawingContext context, Picture picture, Size size)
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

    /// <summary>White leaves an image as it is; another colour takes only a drawing's shapes.</summary>
    public static void DrawImage(DrawingContext context, IImage image, Rect area, string tint) =>
        context.DrawImage(tint is not ("" or "#FFFFFF") && image is VectorPicture drawing ? drawing.In(tint) : image, area);

    public static Rect Fitted(Size image, Rect area)
    {
        var scale = Math.Min(area.Width / image.Width, area.Height / image.Height);
        return area.CenterRect(new Rect(image * scale));
    }

    static Geometry Filled(Picture picture, Size size)
    {
        var (width, height) = (size.Width * picture.Fill, size.Height * picture.Fill);
        return picture.FillFrom switch
        {
            FillFrom.Left => new RectangleGeometry(new Rect(0, 0, width, size.Height)),
            FillFrom.Right => new RectangleGeometry(new Rect(size.Width - width, 0, width, size.Height)),
            FillFrom.Top => new RectangleGeometry(new Rect(0, 0, size.Width, height)),
            FillFrom.Bottom => new RectangleGeometry(new Rect(0, size.Height - height, size.Width, height)),
            _ => Sector(size, picture.Fill * 360),
        };
    }

    /// <summary>Clockwise from the top, large enough to reach the corners.</summary>
    static StreamGeometry Sector(Size size, double degrees)
    {
        var (centre, radius) = (new Point(size.Width / 2, size.Height / 2), size.Width + size.Height);
        var geometry = new StreamGeometry();
        using var path = geometry.Open();
        path.BeginFigure(centre, isFilled: true);
        path.LineTo(centre - new Point(0, radius));
        var (sin, cos) = Math.SinCos(degrees * Math.PI / 180);
        path.ArcTo(centre + new Point(sin * radius, -cos * radius), new Size(radius, radius), 0, degrees > 180, SweepDirection.Clockwise);
        path.EndFigure(isClosed: true);
        return geometry;
    }
}
