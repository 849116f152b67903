using System.Numerics;

namespace Vantoq.Questions;

/// <summary>
/// A solid with flat faces, seen from above and from the right; edges behind it are dashed. Sizes are width, depth and height.
/// Standing ones can have their measures in this order, and pyramids their slant height behind them; so can a lying prism with a right angle:
/// both legs, its length and the third side.
/// </summary>
sealed class SolidFigure : FreeFigure
{
    const double Unit = 100;

    /// <summary>
    /// The directions from which solids are seen. Those with measures are turned further, so that edges that lead away from the eye can also be as
    /// long as their numbers say.
    /// </summary>
    static readonly Matrix4x4 usual = View(-.45f, .35f),
        measuring = View(-.6f, .42f);

    static readonly (int From, int To)[] ofRightPrism = [(0, 1), (0, 2), (1, 4), (4, 5)];

    readonly List<Vector3> corners;
    readonly List<int[]> faces;
    readonly IReadOnlyList<string> measures;
    readonly (int From, int To)[] measured;

    /// <summary>A pyramid with its slant height is turned less, so that there is room for it on the face in front.</summary>
    readonly bool isSlanted;

    SolidFigure(IEnumerable<Vector3> corners, List<int[]> faces, IReadOnlyList<string> measures, params (int From, int To)[] measured)
    {
        isSlanted = measures.Count > 3 && faces.Count == faces[0].Length + 1;
        var view = measures.Count == 0 || isSlanted ? usual : measuring;
        (this.corners, this.faces, this.measures, this.measured) = (
            [.. corners.Select(corner => Vector3.Transform(corner, view))],
            faces,
            measures,
            measured
        );
    }

    /// <summary>A lying prism shows one of its bases.</summary>
    public static SolidFigure Prism(int sides, Vector3 size, bool isLying, IReadOnlyList<string> measures)
    {
        if (sides == 4 && !isLying)
            size = Proportions(size, measures, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
        var low = Base(sides, size, isLying);
        var all = low.Concat(low.Select(corner => corner with { Z = size.Z }));
        if (isLying)
            all = all.Select(corner => new Vector3(corner.X, corner.Z, corner.Y));
        var left = low.IndexOf(low.MinBy(corner => Vector3.Transform(corner, measuring).X));
        return new(all, PrismFaces(sides), measures, (sides - 1, 0), (0, 1), (left, left + sides));
    }

    static List<int[]> PrismFaces(int sides)
    {
        int[] around = [.. Enumerable.Range(0, sides)];
        return
        [
            around,
            [.. around.Select(i => i + sides)],
            .. around.Select(i => new[] { i, (i + 1) % sides, (i + 1) % sides + sides, i + sides }),
        ];
    }

    /// <summary>A lying prism with a right-angled triangle in front.</summary>
    public static SolidFigure RightPrism(Vector3 size, IReadOnlyList<string> measures)
    {
        size = Proportions(size, measures, Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY);
        Vector3[] front = [new(0, 0, 0), new(size.X, 0, 0), new(0, 0, size.Y)];
        return new(front.Concat(front.Select(corner => corner with { Y = size.Z })), PrismFaces(3), measures, ofRightPrism);
    }

    /// <summary>
    /// Changes the size so that edges are drawn as long as their measures say, but none too short to be read. An edge whose measure isn't known keeps
    /// its length.
    /// </summary>
    static Vector3 Proportions(Vector3 size, IReadOnlyList<string> measures, params Vector3[] ways)
    {
        const double longest = 320,
            least = 70;
        if (measures.Count == 0)
            return size;
        var known = measures.Take(3).Select(LengthIn).ToList();
        if (known.Count(length => length != null) > 1)
            for (int i = 0; i < 3; i++)
                size[i] = (float)(known[i] ?? size[i]);
        var most = Math.Max(size.X, Math.Max(size.Y, size.Z));
        var lengths = ways.Select((_, i) => Math.Max(size[i] / most * longest, least)).ToList();
        var level = Enumerable.Range(0, 3).Where(i => ways[i].Z == 0).ToList(); // their measures stand side by side below them
        var missing = Math.Max(0, level.Sum(i => WidthOf(measures[i]) * .86 - lengths[i]) / 2);
        for (int i = 0; i < 3; i++)
            size[i] = (float)((lengths[i] + (level.Contains(i) ? missing : 0)) / Flat(Vector3.Transform(ways[i], measuring)).Length);
        return size;
    }

    /// <summary>The last two corners are the feet of the height and of the slant height: the middle of the base, and of the edge in front.</summary>
    public static SolidFigure Pyramid(int sides, Vector3 size, IReadOnlyList<string> measures)
    {
        if (measures.Count == 3)
            size = Proportions(size, measures, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
        int[] around = [.. Enumerable.Range(0, sides)];
        var low = Base(sides, size);
        int front = sides == 3 ? 0 : sides - 1,
            next = (front + 1) % sides;
        return new(
            [.. low, new(0, 0, size.Z), Vector3.Zero, (low[front] + low[next]) / 2],
            [around, .. around.Select(i => new[] { i, (i + 1) % sides, sides })],
            measures,
            (front, next),
            (next, next + 1),
            (sides + 1, sides),
            (sides + 2, sides)
        );
    }

    /// <summary>A regular figure with a side in front; a triangle that stands shows two of its sides, a hexagon three.</summary>
    static List<Vector3> Base(int sides, Vector3 size, bool isLying = false)
    {
        var first = isLying
            ? .5f
            : sides switch
            {
                3 => 0,
                5 => .85f,
                6 => .75f,
                _ => .5f,
            };
        var corners = Enumerable.Range(0, sides).Select(i => MathF.SinCos((i + first) * MathF.Tau / sides)).ToList();
        var wide = corners.Max(corner => corner.Sin) * 2;
        return corners.ConvertAll(corner => new Vector3(corner.Sin * size.X, -corner.Cos * size.Y, 0) / wide);
    }

    // ---- to the right, away from the eye, upwards

    static Matrix4x4 View(float turn, float above) => Matrix4x4.CreateRotationZ(turn) * Matrix4x4.CreateRotationX(above);

    static Vec Flat(Vector3 at) => (at.X * Unit, -at.Z * Unit);

    Vec At(int corner) => Flat(corners[corner]);

    Vec Middle(int[] face) => face.Select(At).Aggregate((a, b) => a + b) * (1.0 / face.Length);

    Vector3 Outward(int[] face)
    {
        var (at, middle) = (corners[face[0]], corners.Aggregate((a, b) => a + b) / corners.Count);
        var across = Vector3.Normalize(Vector3.Cross(corners[face[1]] - at, corners[face[2]] - at));
        return Vector3.Dot(across, at - middle) < 0 ? -across : across;
    }

    string PaintOf(int[] face) =>
        Outward(face) switch
        {
            { Z: > .6f } => CubePaint.Plain.Top,
            { X: > .3f } => CubePaint.Plain.Side,
            _ => CubePaint.Plain.Front,
        };

    static IEnumerable<(int One, int Other)> Edges(int[] face) =>
        face.Zip(face[1..].Append(face[0]), (a, b) => (Math.Min(a, b), Math.Max(a, b)));

    public override IEnumerable<Labelled> Written =>
        measured.Zip(measures, (edge, text) => new Labelled(text, (At(edge.To) - At(edge.From)).Length));
    internal override (Vec, Vec)? Standing => (Middle(faces[1]) - Extent.From, Middle(faces[0]) - Extent.From);

    protected override void Sketch(ICanvas canvas)
    {
        var inFront = faces.Where(face => Outward(face).Y < -.001).ToList();
        foreach (var face in inFront)
            canvas.Polygon([.. face.Select(At)], PaintOf(face));
        var seen = inFront.SelectMany(Edges).ToHashSet();
        foreach (var edge in faces.SelectMany(Edges).Except(seen))
            canvas.Line(At(edge.One), At(edge.Other), Colours.Text, 3, dashed: true);
        foreach (var edge in seen)
            canvas.Line(At(edge.One), At(edge.Other), Colours.Text, Line);
        var apex = faces[0].Length;
        foreach (var ((from, to), text) in measured.Zip(measures).Where(measure => measure.Second != ""))
            if (to != apex || from < apex)
                WriteOutside(canvas, text, At(from), At(to));
            else if (from == apex + 1)
                WriteHeight(canvas, text, corners.Min(corner => Flat(corner).X), At(from).Y, At(to).Y);
            else
                WriteSlant(canvas, text, At(from), At(to));
    }

    void WriteOutside(ICanvas canvas, string text, Vec from, Vec to)
    {
        var (across, away) = (Outward(from, to), (from + to) * .5 - Flat(corners.Aggregate((a, b) => a + b) / corners.Count));
        var isOutside = across.X * away.X + across.Y * away.Y > 0;
        WriteBeside(canvas, text, isOutside ? from : to, isOutside ? to : from);
    }

    /// <summary>Writes the slant height into its line, so that nobody takes it for the measure of an edge.</summary>
    void WriteSlant(ICanvas canvas, string text, Vec foot, Vec top)
    {
        const double up = .25,
            air = 16;
        canvas.Line(foot, top, Colours.Red, Line);
        var middle = foot + (top - foot) * up;
        var room = 2 * Math.Abs(At(0).X - foot.X) * (1 - up) - 2 * air;
        Vec size = (Math.Min(room, WidthOf(text, bold: true)) + air, Letters * .9);
        canvas.Rectangle(middle - size * .5, size, PaintOf(faces[1 + measured[0].From]));
        Write(canvas, text, middle, bold: true, room: room);
    }

    /// <summary>A pointed solid has its height on its left.</summary>
    public static void WriteHeight(ICanvas canvas, string text, double left, double low, double top)
    {
        const double away = 26,
            end = 10;
        left -= away;
        canvas.Line((left, low), (left, top), Colours.Red, Line);
        foreach (var y in new[] { low, top })
            canvas.Line((left - end, y), (left + end, y), Colours.Red, Line);
        Write(canvas, text, (left - 16 - WidthOf(text) / 2, (low + top) / 2), bold: true);
    }
}

/// <summary>
/// A cylinder, a cone, a ball or half of one; a cone with a negative height stands on its point.
/// Its measures are radius, height, diameter and slant height.
/// </summary>
sealed class RoundFigure(string shape, double wide, double high, IReadOnlyList<string> measures) : FreeFigure
{
    const double Unit = 100,
        Flat = .3,
        Thinnest = .6;

    /// <summary>As wide and as high as its measures say, but no cone is so flat that its point would be inside its base.</summary>
    public static (double Wide, double High) Proportions(string shape, IReadOnlyList<string> measures)
    {
        const double both = 6,
            flattest = .4;
        double Length(int place) => LengthIn(measures.ElementAtOrDefault(place) ?? "") ?? 0;
        double wide = Math.Max(2 * Length(0), Length(2)),
            high = Math.Max(Length(1), Math.Sqrt(Math.Max(0, Math.Pow(Length(3), 2) - Math.Pow(wide / 2, 2))));
        if (shape == "cone")
            high = Math.Max(high, wide * flattest);
        return wide > 0 && high > 0 ? (wide * both / (wide + high), high * both / (wide + high)) : (3, 3);
    }

    /// <summary>Half the width. A very thin solid is drawn wider, so that its base can be seen.</summary>
    double Radius => Math.Max(wide, Thinnest) * Unit / 2;

    /// <summary>From the middle of the base to the top.</summary>
    double Rise => shape is "sphere" or "hemisphere" ? Radius : high * Unit;

    /// <summary>The angle by which the sides of a cone touch its base behind the middle: the flatter the cone, the larger it is.</summary>
    double Behind => shape == "cone" ? Math.Asin(Math.Clamp(Radius * Flat / Rise, -1, 1)) : 0;
    Vec Right => (Radius * Math.Cos(Behind), -Radius * Flat * Math.Sin(Behind));

    string Measure(int place) => measures.ElementAtOrDefault(place) ?? "";

    internal override (Vec, Vec)? Standing =>
        shape == "sphere" ? null : (new Vec(0, Math.Min(0, -Rise)) - Extent.From, new Vec(0, Math.Max(0, -Rise)) - Extent.From);

    protected override void Sketch(ICanvas canvas)
    {
        Vec low = default,
            top = (0, -Rise),
            round = (Radius, Radius * Flat),
            ball = (Radius, Radius),
            left = (-Right.X, Right.Y);
        var paint = CubePaint.Plain;
        canvas.Ellipse(low, round, paint.Front);
        if (shape == "sphere")
            canvas.Ellipse(low, ball, paint.Front, Colours.Text, Line);
        else if (shape == "hemisphere")
        {
            canvas.Slice(low, ball, 270, 180, paint.Front);
            canvas.Arc(low, ball, 270, 180, Colours.Text, Line);
        }
        else
        {
            canvas.Polygon(
                shape == "cone" ? [low + left, top, low + Right] : [low + left, top + left, top + Right, low + Right],
                paint.Front
            );
            foreach (var end in new[] { left, Right })
                canvas.Line(low + end, shape == "cone" ? top : top + end, Colours.Text, Line);
        }
        if (shape == "cylinder" || Rise < 0)
            canvas.Ellipse(Rise < 0 ? low : top, round, paint.Top, Colours.Text, Line);
        if (Rise > 0)
        {
            var behind = Behind * 180 / Math.PI;
            canvas.Arc(low, round, 90 - behind, 180 + 2 * behind, Colours.Text, Line);
            canvas.Arc(low, round, 270 + behind, 180 - 2 * behind, Colours.Text, 3, dashed: true);
        }
        DrawMeasures(canvas, low, top);
    }

    void DrawMeasures(ICanvas canvas, Vec low, Vec top)
    {
        Vec side = (Radius, 0),
            middle = shape == "cylinder" ? top : low;
        var (radius, height, diameter, slant) = (Measure(0), Measure(1), Measure(2), Measure(3));
        if (radius + diameter is { Length: > 0 } across)
        {
            canvas.Line(radius == "" ? middle - side : middle, middle + side, Colours.Red, Line);
            if (radius != "")
                canvas.Ellipse(middle, (8, 8), Colours.Red);
            Write(canvas, across, middle + side + (16 + WidthOf(across) / 2, 0), bold: true);
        }
        if (shape == "cylinder")
            WriteBeside(canvas, height, low - side, top - side);
        else if (height != "")
            SolidFigure.WriteHeight(canvas, height, low.X - Radius, low.Y, top.Y);
        if (slant == "")
            return;
        canvas.Line(low + Right, top, Colours.Red, Line);
        WriteBeside(canvas, slant, top, low + Right);
    }
}
