/*
 * Loads an SVG file into a flat list of shapes and draws them scaled into any rectangle. The
 * constructor walks down the XML tree once; ReadElement merges each element's attributes with
 * those of its parent, so that every shape ends up with its own finished geometry, brush and pen,
 * and Draw needs no tree. Tinted makes copies in one colour, which share the geometries and are
 * kept for the next request. Whatever the reader doesn't know throws while loading, so a picture
 * is never drawn with parts left out unnoticed.
 */
using System.Runtime.CompilerServices;
using System.Xml;
using System.Xml.Linq;
using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Vantoq.Runtime;

/// <summary>
/// An image read from an SVG file. It supports paths, circles, ellipses and groups, with colours, strokes and transformations.
/// A complete SVG library would slow down the program's start.
/// </summary>
sealed class VectorPicture : IImage
{
    readonly record struct Shape(Geometry Geometry, IBrush? Fill, IPen? Stroke)
    {
        /// <summary>
        /// A missing fill or stroke stays missing, so an outline doesn't turn into a filled area.
        /// The brush's opacity is kept, and only the colour is exchanged.
        /// </summary>
        public Shape Tinted(Color colour) =>
            new(
                Geometry,
                Tinted(Fill, colour),
                Stroke == null
                    ? null
                    : new Pen(Tinted(Stroke.Brush, colour), Stroke.Thickness, null, Stroke.LineCap, Stroke.LineJoin).ToImmutable()
            );

        static ImmutableSolidColorBrush? Tinted(IBrush? brush, Color colour) => brush == null ? null : new(colour, brush.Opacity);
    }

    /// <summary>The attributes that an SVG element passes on to the elements inside it.</summary>
    sealed record Style(
        string Fill,
        string Stroke,
        double StrokeWidth,
        PenLineCap LineCap,
        PenLineJoin LineJoin,
        double Opacity,
        Matrix Transform
    );

    static readonly Style defaultStyle = new("#000", "none", 1, PenLineCap.Flat, PenLineJoin.Miter, 1, Matrix.Identity);

    readonly Rect viewBox;
    readonly List<Shape> shapes = [];
    /// <summary>
    /// The key is the colour as it was written, so "#F00" and "#FF0000" get a copy each.
    /// </summary>
    readonly Dictionary<string, VectorPicture> tintedCopies = [];

    public VectorPicture(byte[] file)
    {
        using var reader = XmlReader.Create(new MemoryStream(file)); // the default settings of XmlReader forbid references to other files
        var root = XDocument.Load(reader).Root!;
        // The pattern wants exactly four numbers. A missing attribute is read as an empty text,
        // gives no numbers and ends in the same exception.
        viewBox = ReadNumbers(root, "viewBox") is [var x, var y, var width, var height]
            ? new(x, y, width, height)
            : throw new FormatException("There is no viewBox.");
        ReadElement(root, defaultStyle);
        // EmptyShareAbove relies on there being at least one shape, because Min throws on an empty
        // list. Tinted copies have as many shapes as their model.
        if (shapes.Count == 0)
            throw new FormatException("It shows nothing.");
    }

    VectorPicture(Rect viewBox, List<Shape> shapes) => (this.viewBox, this.shapes) = (viewBox, shapes);

    /// <summary>A copy of the image with all shapes in this colour.</summary>
    public VectorPicture Tinted(string colour) =>
        tintedCopies.TryGetValue(colour, out var cached)
            ? cached
            : tintedCopies[colour] = new(viewBox, shapes.ConvertAll(shape => shape.Tinted(Color.Parse(colour))));

    /// <summary>
    /// In units of the viewBox, as is the source rectangle that Draw expects.
    /// </summary>
    public Size Size => viewBox.Size;

    /// <summary>The share of the image's height that is empty above its shapes.</summary>
    public double EmptyShareAbove => Math.Max(0, shapes.Min(shape => shape.Geometry.Bounds.Top) - viewBox.Top) / viewBox.Height;

    /// <summary>
    /// The matrices work from left to right: the visible corner moves to (0, 0), then comes the
    /// scale, then the move to the target. With the viewBox "-12 -12 24 24", the whole image as
    /// source and a target of 48 by 48 at (10, 10), the point (0, 0) goes to (12, 12), (24, 24) and
    /// at last (34, 34). The clip is pushed before the transformation, because the target is given
    /// in the caller's coordinates.
    /// </summary>
    public void Draw(DrawingContext context, Rect source, Rect target)
    {
        var scale = new Vector(target.Width / source.Width, target.Height / source.Height);
        using var clip = context.PushClip(target);
        using var transform = context.PushTransform(
            Matrix.CreateTranslation(-viewBox.Position - source.Position)
                * Matrix.CreateScale(scale)
                * Matrix.CreateTranslation(target.Position)
        );
        foreach (var shape in shapes)
            context.DrawGeometry(shape.Fill, shape.Stroke, shape.Geometry);
    }

    void ReadElement(XElement element, Style parentStyle)
    {
        // Most attributes replace the inherited value, but two are combined with it. Opacities are
        // multiplied: .5 within a group of .5 gives .25. The element's own transformation stands
        // on the left and so acts before that of its group; the other order would turn or move
        // shapes about the wrong point.
        var style = parentStyle with
        {
            Fill = ReadText(element, "fill", parentStyle.Fill),
            Stroke = ReadText(element, "stroke", parentStyle.Stroke),
            StrokeWidth = ReadNumber(element, "stroke-width", parentStyle.StrokeWidth),
            LineCap = ReadText(element, "stroke-linecap") == "round" ? PenLineCap.Round : parentStyle.LineCap,
            LineJoin = ReadText(element, "stroke-linejoin") == "round" ? PenLineJoin.Round : parentStyle.LineJoin,
            Opacity = ReadNumber(element, "opacity", 1) * parentStyle.Opacity,
            Transform = ReadTransform(element) * parentStyle.Transform,
        };
        RuntimeHelpers.EnsureSufficientExecutionStack(); // throws an exception if groups are nested so deeply that the stack would overflow
        if (element.Name.LocalName is "svg" or "g")
        {
            foreach (var child in element.Elements())
                ReadElement(child, style);
            return;
        }
        var geometry = GeometryOf(element);
        if (!style.Transform.IsIdentity)
            geometry.Transform = new MatrixTransform(style.Transform);
        var stroke = CreateBrush(style.Stroke, style.Opacity) is { } brush
            ? new Pen(brush, style.StrokeWidth, null, style.LineCap, style.LineJoin).ToImmutable()
            : null;
        // Shapes are added in the order of the file, and Draw keeps to it, so later ones cover
        // earlier ones.
        shapes.Add(new(geometry, CreateBrush(style.Fill, style.Opacity), stroke));
    }

    /// <summary>
    /// Elements without a shape, such as a title, are refused too. Only the local name counts, not
    /// the XML namespace.
    /// </summary>
    static Geometry GeometryOf(XElement element) =>
        element.Name.LocalName switch
        {
            "path" => SvgPathReader.Read(ReadText(element, "d")),
            "circle" => CreateEllipse(element, ReadNumber(element, "r"), ReadNumber(element, "r")),
            "ellipse" => CreateEllipse(element, ReadNumber(element, "rx"), ReadNumber(element, "ry")),
            var other => throw new FormatException($"<{other}> is unknown here."),
        };

    static EllipseGeometry CreateEllipse(XElement element, double radiusX, double radiusY) =>
        new()
        {
            Center = new(ReadNumber(element, "cx"), ReadNumber(element, "cy")),
            RadiusX = radiusX,
            RadiusY = radiusY,
        };

    /// <summary>
    /// No brush at all stands for "none", and ReadElement then makes no pen either.
    /// </summary>
    static IBrush? CreateBrush(string colour, double opacity) =>
        colour == "none" ? null : new SolidColorBrush(Color.Parse(colour), opacity).ToImmutable();

    static Matrix ReadTransform(XElement element)
    {
        if (ReadText(element, "transform") is not { Length: > 0 } text)
            return Matrix.Identity;
        // Takes one transformation only: the name before the bracket, and the numbers up to the
        // last character, which has to be the closing bracket. A rotation needs its centre as
        // well: "rotate(90 12 12)" moves the point (12, 0) to (0, -12), turns it to (12, 0) and
        // moves it back to (24, 12).
        return (text[..text.IndexOf('(')], ReadNumbers(text[(text.IndexOf('(') + 1)..^1])) switch
        {
            ("matrix", [var a, var b, var c, var d, var x, var y]) => new(a, b, c, d, x, y),
            ("rotate", [var angle, var x, var y]) => Matrix.CreateTranslation(-x, -y)
                * Matrix.CreateRotation(angle * Math.PI / 180)
                * Matrix.CreateTranslation(x, y),
            _ => throw new FormatException($"The transformation \"{text}\" is unknown here."),
        };
    }

    // ---- attributes

    static string ReadText(XElement element, string name, string fallback = "") => element.Attribute(name)?.Value ?? fallback;

    /// <summary>
    /// The fallback is only for a missing attribute; a value with a unit, such as "3px", throws.
    /// </summary>
    static double ReadNumber(XElement element, string name, double fallback = 0) =>
        element.Attribute(name) is { } attribute ? double.Parse(attribute.Value, NumberText.Culture) : fallback;

    static double[] ReadNumbers(XElement element, string name) => ReadNumbers(ReadText(element, name));

    static double[] ReadNumbers(string text) =>
        [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(number => double.Parse(number, NumberText.Culture))];
}
