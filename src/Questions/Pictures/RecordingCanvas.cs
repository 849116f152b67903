namespace Vantoq.Questions;

/// <summary>A canvas that draws nothing but records what a figure draws: to measure the figure, or to check it without a screen.</summary>
public sealed class RecordingCanvas : ICanvas
{
    public readonly List<string> Texts = [],
        Images = [];

    /// <summary>The fill colours of all ellipses, and in the second list the fill colours of all rectangles and slices.</summary>
    public readonly List<string> EllipseColours = [],
        CellColours = [];
    readonly List<(Vec From, Vec To)> lines = [];

    /// <summary>The directions of the hands of a drawn clock, in degrees clockwise from the top, the longest hand first.</summary>
    public List<double> ClockHandAngles =>
        [
            .. lines
                .GroupBy(line => line.From)
                .First(linesFromPoint => linesFromPoint.Count() == 2)
                .Select(line => line.To - line.From)
                .OrderByDescending(direction => direction.Length)
                .Select(direction => (Math.Atan2(direction.X, -direction.Y) * 180 / Math.PI + 360) % 360),
        ];

    readonly List<Vec> drawnPoints = [];
    readonly List<(Vec Centre, Func<Vec> Size)> drawnTexts = [];

    /// <summary>The corners of each polygon. A closed polygon has its first corner again at the end.</summary>
    public readonly List<IReadOnlyList<Vec>> Polygons = [];

    public IEnumerable<(Vec Middle, Vec Size)> TextBoxes => drawnTexts.Select(text => (text.Centre, text.Size()));

    /// <summary>The bounding box of all lines, polygons, ellipses, arcs and texts.</summary>
    public (Vec From, Vec To) Bounds
    {
        get
        {
            List<Vec> points =
            [
                .. drawnPoints,
                .. Polygons.SelectMany(polygon => polygon),
                .. TextBoxes.SelectMany(text => new[] { text.Middle - text.Size * .5, text.Middle + text.Size * .5 }),
            ];
            return (
                (points.Min(point => point.X), points.Min(point => point.Y)),
                (points.Max(point => point.X), points.Max(point => point.Y))
            );
        }
    }

    public void Line(Vec from, Vec to, string colour, double strokeWidth, bool isDashed)
    {
        lines.Add((from, to));
        drawnPoints.AddRange(from, to);
    }

    public void Rectangle(Vec topLeft, Vec size, string fillColour, string strokeColour, double strokeWidth, double cornerRadius) =>
        CellColours.Add(fillColour);

    public void Ellipse(Vec centre, Vec radii, string fillColour, string strokeColour, double strokeWidth)
    {
        EllipseColours.Add(fillColour);
        drawnPoints.AddRange(centre - radii, centre + radii);
    }

    public void Slice(
        Vec centre,
        Vec radii,
        double startAngle,
        double sweepAngle,
        string fillColour,
        string strokeColour,
        double strokeWidth
    ) => CellColours.Add(fillColour);

    public void Arc(Vec centre, Vec radii, double startAngle, double sweepAngle, string colour, double strokeWidth, bool isDashed)
    {
        const int segments = 12;
        drawnPoints.AddRange(
            Enumerable.Range(0, segments + 1).Select(i => centre + new Vec(0, -1).Rotated(startAngle + sweepAngle * i / segments) * radii)
        );
    }

    public void Polygon(
        IReadOnlyList<Vec> points,
        string fillColour,
        string strokeColour,
        double strokeWidth,
        bool isClosed,
        bool isDashed
    ) => Polygons.Add(isClosed ? [.. points, points[0]] : points);

    public void Path(string svgPath, string fillColour, string strokeColour, double strokeWidth, bool isDashed) { }

    public void Text(string text, Vec position, double fontSize, string colour, bool isBold, Align align, Vec? availableSize)
    {
        Texts.Add(text);
        drawnTexts.Add((position, () => Figure.SizeOf(text, fontSize, isBold)));
    }

    public void Image(string imageName, Vec topLeft, Vec size, string tint) => Images.Add(imageName);

    public Vec MeasureText(string text, double fontSize, bool isBold) => (text.Length * fontSize / 2, fontSize);

    public IDisposable PushTransform(Vec origin, double rotation, double scaleX, double scaleY) => new EmptyScope();

    public IDisposable PushClip(Vec topLeft, Vec size) => new EmptyScope();

    sealed class EmptyScope : IDisposable
    {
        public void Dispose() { }
    }
}
