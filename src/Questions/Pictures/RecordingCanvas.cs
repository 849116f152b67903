namespace Vantoq.Questions;

/// <summary>A canvas that records what is drawn, so that pictures can be read without a screen.</summary>
public sealed class RecordingCanvas : ICanvas
{
    public readonly List<string> Texts = [],
        Images = [];

    /// <summary>The colours of round things, and of the cells or slices of shapes.</summary>
    public readonly List<string> Balls = [],
        Parts = [];
    readonly List<(Vec From, Vec To)> lines = [];

    /// <summary>Where the hands of a clock point, in degrees from the top, the longest first.</summary>
    public List<double> Hands =>
        [
            .. lines
                .GroupBy(line => line.From)
                .First(ray => ray.Count() == 2)
                .Select(line => line.To - line.From)
                .OrderByDescending(way => way.Length)
                .Select(way => (Math.Atan2(way.X, -way.Y) * 180 / Math.PI + 360) % 360),
        ];

    readonly List<Vec> reached = [];
    readonly List<(Vec Middle, Func<Vec> Size)> written = [];

    /// <summary>The corners of each polygon. Closed ones have their first corner again at the end.</summary>
    public readonly List<IReadOnlyList<Vec>> Polygons = [];

    /// <summary>Where texts stand, and how large they are.</summary>
    public IEnumerable<(Vec Middle, Vec Size)> Places => written.Select(text => (text.Middle, text.Size()));

    /// <summary>The bounding box of everything drawn: lines, polygons, round things and texts.</summary>
    public (Vec From, Vec To) Extent
    {
        get
        {
            List<Vec> all =
            [
                .. reached,
                .. Polygons.SelectMany(polygon => polygon),
                .. Places.SelectMany(text => new[] { text.Middle - text.Size * .5, text.Middle + text.Size * .5 }),
            ];
            return ((all.Min(at => at.X), all.Min(at => at.Y)), (all.Max(at => at.X), all.Max(at => at.Y)));
        }
    }

    public void Line(Vec from, Vec to, string colour, double width, bool dashed)
    {
        lines.Add((from, to));
        reached.AddRange(from, to);
    }

    public void Rectangle(Vec corner, Vec size, string fill, string line, double width, double radius) => Parts.Add(fill);

    public void Ellipse(Vec centre, Vec radii, string fill, string line, double width)
    {
        Balls.Add(fill);
        reached.AddRange(centre - radii, centre + radii);
    }

    public void Slice(Vec centre, Vec radii, double from, double sweep, string fill, string line, double width) => Parts.Add(fill);

    public void Arc(Vec centre, Vec radii, double from, double sweep, string colour, double width, bool dashed)
    {
        const int parts = 12;
        reached.AddRange(Enumerable.Range(0, parts + 1).Select(i => centre + new Vec(0, -1).Turned(from + sweep * i / parts) * radii));
    }

    public void Polygon(IReadOnlyList<Vec> points, string fill, string line, double width, bool closed, bool dashed) =>
        Polygons.Add(closed ? [.. points, points[0]] : points);

    public void Path(string data, string fill, string line, double width, bool dashed) { }

    public void Text(string text, Vec at, double size, string colour, bool bold, Align align, Vec? room)
    {
        Texts.Add(text);
        written.Add((at, () => Figure.SizeOf(text, size, bold)));
    }

    public void Image(string source, Vec corner, Vec size, string tint) => Images.Add(source);

    public Vec Measure(string text, double size, bool bold) => (text.Length * size / 2, size);

    public IDisposable Shift(Vec to, double turn, double scaleX, double scaleY) => new Nothing();

    public IDisposable Clip(Vec corner, Vec size) => new Nothing();

    sealed class Nothing : IDisposable
    {
        public void Dispose() { }
    }
}
