using System.Runtime.CompilerServices;
using System.Xml;
using System.Xml.Linq;
using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Vantoq.Runtime;

/// <summary>
/// A picture of coloured shapes, as an SVG file describes it: paths, circles, ellipses, and groups of them with colours,
/// lines and transformations. A library for everything that SVG can do would be the slowest part of the program's start.
/// </summary>
sealed class VectorPicture : IImage
{
    readonly record struct Shape(Geometry Geometry, IBrush? Fill, IPen? Line)
    {
        public Shape In(Color colour) =>
            new(
                Geometry,
                In(Fill, colour),
                Line == null ? null : new Pen(In(Line.Brush, colour), Line.Thickness, null, Line.LineCap, Line.LineJoin).ToImmutable()
            );

        static ImmutableSolidColorBrush? In(IBrush? brush, Color colour) => brush == null ? null : new(colour, brush.Opacity);
    }

    /// <summary>What an element hands down to those inside it.</summary>
    sealed record Style(string Fill, string Stroke, double Width, PenLineCap Cap, PenLineJoin Join, double Opacity, Matrix Place);

    static readonly Style plain = new("#000", "none", 1, PenLineCap.Flat, PenLineJoin.Miter, 1, Matrix.Identity);

    readonly Rect view;
    readonly List<Shape> shapes = [];
    readonly Dictionary<string, VectorPicture> tinted = [];

    public VectorPicture(byte[] file)
    {
        using var reader = XmlReader.Create(new MemoryStream(file)); // refuses what reaches outside the file
        var root = XDocument.Load(reader).Root!;
        view = Numbers(root, "viewBox") is [var x, var y, var width, var height]
            ? new(x, y, width, height)
            : throw new FormatException("There is no viewBox.");
        Read(root, plain);
        if (shapes.Count == 0)
            throw new FormatException("It shows nothing.");
    }

    VectorPicture(Rect view, List<Shape> shapes) => (this.view, this.shapes) = (view, shapes);

    /// <summary>The same shapes, all in one colour.</summary>
    public VectorPicture In(string colour) =>
        tinted.TryGetValue(colour, out var known)
            ? known
            : tinted[colour] = new(view, shapes.ConvertAll(shape => shape.In(Color.Parse(colour))));

    public Size Size => view.Size;

    /// <summary>The share of the height that stays empty above what is drawn.</summary>
    public double EmptyAbove => Math.Max(0, shapes.Min(shape => shape.Geometry.Bounds.Top) - view.Top) / view.Height;

    public void Draw(DrawingContext context, Rect source, Rect target)
    {
        var scale = new Vector(target.Width / source.Width, target.Height / source.Height);
        using var clip = context.PushClip(target);
        using var place = context.PushTransform(
            Matrix.CreateTranslation(-view.Position - source.Position)
                * Matrix.CreateScale(scale)
                * Matrix.CreateTranslation(target.Position)
        );
        foreach (var shape in shapes)
            context.DrawGeometry(shape.Fill, shape.Line, shape.Geometry);
    }

    void Read(XElement element, Style outer)
    {
        var style = outer with
        {
            Fill = Text(element, "fill", outer.Fill),
            Stroke = Text(element, "stroke", outer.Stroke),
            Width = Number(element, "stroke-width", outer.Width),
            Cap = Text(element, "stroke-linecap") == "round" ? PenLineCap.Round : outer.Cap,
            Join = Text(element, "stroke-linejoin") == "round" ? PenLineJoin.Round : outer.Join,
            Opacity = Number(element, "opacity", 1) * outer.Opacity,
            Place = Transformation(element) * outer.Place,
        };
        RuntimeHelpers.EnsureSufficientExecutionStack(); // groups can lie in groups without end
        if (element.Name.LocalName is "svg" or "g")
        {
            foreach (var inner in element.Elements())
                Read(inner, style);
            return;
        }
        var geometry = Outline(element);
        if (!style.Place.IsIdentity)
            geometry.Transform = new MatrixTransform(style.Place);
        var line = Brush(style.Stroke, style.Opacity) is { } brush
            ? new Pen(brush, style.Width, null, style.Cap, style.Join).ToImmutable()
            : null;
        shapes.Add(new(geometry, Brush(style.Fill, style.Opacity), line));
    }

    static Geometry Outline(XElement element) =>
        element.Name.LocalName switch
        {
            "path" => VectorPath.Read(Text(element, "d")),
            "circle" => Oval(element, Number(element, "r"), Number(element, "r")),
            "ellipse" => Oval(element, Number(element, "rx"), Number(element, "ry")),
            var other => throw new FormatException($"<{other}> is unknown here."),
        };

    static EllipseGeometry Oval(XElement element, double across, double down) =>
        new()
        {
            Center = new(Number(element, "cx"), Number(element, "cy")),
            RadiusX = across,
            RadiusY = down,
        };

    static IBrush? Brush(string colour, double opacity) =>
        colour == "none" ? null : new SolidColorBrush(Color.Parse(colour), opacity).ToImmutable();

    static Matrix Transformation(XElement element)
    {
        if (Text(element, "transform") is not { Length: > 0 } text)
            return Matrix.Identity;
        return (text[..text.IndexOf('(')], Numbers(text[(text.IndexOf('(') + 1)..^1])) switch
        {
            ("matrix", [var a, var b, var c, var d, var x, var y]) => new(a, b, c, d, x, y),
            ("rotate", [var angle, var x, var y]) => Matrix.CreateTranslation(-x, -y)
                * Matrix.CreateRotation(angle * Math.PI / 180)
                * Matrix.CreateTranslation(x, y),
            _ => throw new FormatException($"The transformation \"{text}\" is unknown here."),
        };
    }

    // ---- attributes

    static string Text(XElement element, string name, string missing = "") => element.Attribute(name)?.Value ?? missing;

    static double Number(XElement element, string name, double missing = 0) =>
        element.Attribute(name) is { } found ? double.Parse(found.Value, NumberText.Culture) : missing;

    static double[] Numbers(XElement element, string name) => Numbers(Text(element, name));

    static double[] Numbers(string text) =>
        [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(number => double.Parse(number, NumberText.Culture))];
}
