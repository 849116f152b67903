namespace Vantoq.Runtime;

/// <summary>An object that can draw itself into a rectangle, such as a question's figure or a chart.</summary>
public interface IDrawing
{
    void Draw(ICanvas canvas, Vec size);
}

/// <summary>
/// The surface on which drawings draw. Unlike in scenes, y grows downwards from the upper left corner. Angles are in degrees, clockwise.
/// Colours are written as "#RRGGBB" or "#AARRGGBB"; an empty colour draws nothing.
/// </summary>
public interface ICanvas
{
    void Line(Vec from, Vec to, string colour, double strokeWidth = 4, bool isDashed = false);
    void Rectangle(Vec topLeft, Vec size, string fillColour, string strokeColour = "", double strokeWidth = 4, double cornerRadius = 0);
    void Ellipse(Vec centre, Vec radii, string fillColour, string strokeColour = "", double strokeWidth = 4);

    /// <summary>Draws a slice of an ellipse, as in a pie chart. The start angle is counted from the top.</summary>
    void Slice(
        Vec centre,
        Vec radii,
        double startAngle,
        double sweepAngle,
        string fillColour,
        string strokeColour = "",
        double strokeWidth = 4
    );

    /// <summary>Draws a part of an ellipse's outline. The start angle is counted from the top.</summary>
    void Arc(Vec centre, Vec radii, double startAngle, double sweepAngle, string colour, double strokeWidth = 4, bool isDashed = false);
    void Polygon(
        IReadOnlyList<Vec> points,
        string fillColour,
        string strokeColour = "",
        double strokeWidth = 4,
        bool isClosed = true,
        bool isDashed = false
    );

    /// <summary>Draws a path given in SVG notation, such as "M0 0L10 5Z".</summary>
    void Path(string svgPath, string fillColour, string strokeColour = "", double strokeWidth = 4, bool isDashed = false);

    /// <summary>
    /// Draws one line of text whose middle is at the position; with Align.Left it begins there, with Align.Right it ends there.
    /// Arabic texts may be written normally, or with letters that are already joined and in display order.
    /// If a size is given, the text may wrap in a rectangle of this size around the position, and ends with "…" if it doesn't fit.
    /// </summary>
    void Text(
        string text,
        Vec position,
        double fontSize,
        string colour = "#3D4D65",
        bool isBold = false,
        Align align = Align.Centre,
        Vec? availableSize = null
    );
    Vec MeasureText(string text, double fontSize, bool isBold = false);

    /// <summary>Draws an image from the folder content/pictures, as large as it fits into the rectangle.</summary>
    void Image(string imageName, Vec topLeft, Vec size, string tint = "");

    /// <summary>Moves the origin to this point, and rotates and scales everything around it, until the returned object is disposed.</summary>
    IDisposable PushTransform(Vec origin, double rotation = 0, double scaleX = 1, double scaleY = 1);

    /// <summary>Limits drawing to this rectangle until the returned object is disposed.</summary>
    IDisposable PushClip(Vec topLeft, Vec size);
}
