namespace Vantoq.Runtime;

/// <summary>Something that draws itself into a rectangle: a figure of a question, a chart.</summary>
public interface IDrawing
{
    void Draw(ICanvas canvas, Vec size);
}

/// <summary>
/// What drawings draw on. Here y grows downwards from the upper left corner, as on paper, and angles are in degrees, clockwise.
/// Colours are "#RRGGBB" or "#AARRGGBB"; an empty colour draws nothing.
/// </summary>
public interface ICanvas
{
    void Line(Vec from, Vec to, string colour, double width = 4, bool dashed = false);
    void Rectangle(Vec corner, Vec size, string fill, string line = "", double width = 4, double radius = 0);
    void Ellipse(Vec centre, Vec radii, string fill, string line = "", double width = 4);

    /// <summary>A slice of an ellipse, from an angle counted from the top.</summary>
    void Slice(Vec centre, Vec radii, double from, double sweep, string fill, string line = "", double width = 4);

    /// <summary>A part of an ellipse's edge, from an angle counted from the top.</summary>
    void Arc(Vec centre, Vec radii, double from, double sweep, string colour, double width = 4, bool dashed = false);
    void Polygon(IReadOnlyList<Vec> points, string fill, string line = "", double width = 4, bool closed = true, bool dashed = false);

    /// <summary>A path in the notation of SVG.</summary>
    void Path(string data, string fill, string line = "", double width = 4, bool dashed = false);

    /// <summary>
    /// One line of text, its middle at the point; aligned left it begins there, aligned right it ends there.
    /// Arabic may come as people write it or shaped for display.
    /// In a room around the point it may take more lines, and ends with "…" if they aren't enough.
    /// </summary>
    void Text(string text, Vec at, double size, string colour = "#3D4D65", bool bold = false, Align align = Align.Centre, Vec? room = null);
    Vec Measure(string text, double size, bool bold = false);

    /// <summary>A picture of the program's resources, fitted into the rectangle.</summary>
    void Image(string source, Vec corner, Vec size, string tint = "");

    /// <summary>Until it is disposed, drawings have their origin at this point, turned and scaled around it.</summary>
    IDisposable Shift(Vec to, double turn = 0, double scaleX = 1, double scaleY = 1);

    /// <summary>Until it is disposed, nothing is drawn outside the rectangle.</summary>
    IDisposable Clip(Vec corner, Vec size);
}
