using System.Numerics;

namespace Vantoq.Questions;

/// <summary>
/// A solid with flat faces, seen from above and from the right; edges behind it are dashed. Sizes are width, depth and height.
/// A box can have its measures at three of its edges, in this order; so can a lying prism with a right angle: both legs, its length and the third side.
/// </summary>
sealed class SolidFigure : Figure
{
    const double Unit = 100,
        Edge = 10;

    /// <summary>With measures it is turned further, so that the edges that lead away from the eye, too, can be as long as their numbers say.</summary>
    static readonly Matrix4x4 usual = View(-.45f, .35f),
        measuring = View(-.6f, .42f);

    static readonly (int From, int To)[] ofBox = [(3, 0), (0, 1), (3, 7)],
        ofRightPrism = [(0, 1), (0, 2), (1, 4), (4, 5)];

    readonly List<Vector3> corners;
    readonly List<int[]> faces;
    readonly IReadOnlyList<string> measures;
    readonly (int From, int To)[] measured;
    readonly Vec least,
        most;

    SolidFigure(IEnumerable<Vector3> corners, List<int[]> faces, IReadOnlyList<string> measures, (int From, int To)[]? measured = null)
    {
        (this.corners, this.faces, this.measures, this.measured) = (
            [.. corners.Select(corner => Vector3.Transform(corner, measures.Count > 0 ? measuring : usual))],
            faces,
            measures,
            measured ?? ofBox
        );
        var flat = this.corners.ConvertAll(Flat);
        (least, most) = ((flat.Min(at => at.X), flat.Min(at => at.Y)), (flat.Max(at => at.X), flat.Max(at => at.Y)));
    }

    /// <summary>A lying one shows one of its bases.</summary>
    public static SolidFigure Prism(int sides, Vector3 size, bool isLying, IReadOnlyList<string> measures)
    {
        if (sides == 4 && !isLying)
            size = Proportions(size, measures, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
        var low = Base(sides, size, isLying);
        var all = low.Concat(low.Select(corner => corner with { Z = size.Z }));
        if (isLying)
            all = all.Select(corner => new Vector3(corner.X, corner.Z, corner.Y));
        return new(all, PrismFaces(sides), measures);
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

    /// <summary>It lies, with the right angle in front.</summary>
    public static SolidFigure RightPrism(Vector3 size, IReadOnlyList<string> measures)
    {
        size = Proportions(size, measures, Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY);
        Vector3[] front = [new(0, 0, 0), new(size.X, 0, 0), new(0, 0, size.Y)];
        return new(front.Concat(front.Select(corner => corner with { Y = size.Z })), PrismFaces(3), measures, ofRightPrism);
    }

    /// <summary>Edges are drawn as long as their measures say, but none is too short to be read. Where one isn't known, its size is its length.</summary>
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
        for (int i = 0; i < 3; i++)
            size[i] = (float)(Math.Max(size[i] / most * longest, least) / Flat(Vector3.Transform(ways[i], measuring)).Length);
        return size;
    }

    public static SolidFigure Pyramid(int sides, Vector3 size)
    {
        int[] around = [.. Enumerable.Range(0, sides)];
        return new([.. Base(sides, size), new(0, 0, size.Z)], [around, .. around.Select(i => new[] { i, (i + 1) % sides, sides })], []);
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

    Vec Margin => measures.Count > 0 ? (measures.Max(text => WidthOf(text)) + 60, 60) : (Edge, Edge);

    Vec At(int corner) => Flat(corners[corner]) - least + Margin;

    Vector3 Outward(int[] face)
    {
        var (at, middle) = (corners[face[0]], corners.Aggregate((a, b) => a + b) / corners.Count);
        var across = Vector3.Normalize(Vector3.Cross(corners[face[1]] - at, corners[face[2]] - at));
        return Vector3.Dot(across, at - middle) < 0 ? -across : across;
    }

    static IEnumerable<(int One, int Other)> Edges(int[] face) =>
        face.Zip(face[1..].Append(face[0]), (a, b) => (Math.Min(a, b), Math.Max(a, b)));

    public override Vec Size => most - least + Margin * 2;
    public override IEnumerable<Labelled> Written =>
        measured.Zip(measures, (edge, text) => new Labelled(text, (At(edge.To) - At(edge.From)).Length));
    internal override double Footprint => faces[0].Max(corner => At(corner).Y) - faces[0].Min(corner => At(corner).Y) + 2 * Margin.Y;

    public override void Draw(ICanvas canvas)
    {
        var inFront = faces.Where(face => Outward(face).Y < -.001).ToList();
        foreach (var face in inFront)
            canvas.Polygon(
                [.. face.Select(At)],
                Outward(face) switch
                {
                    { Z: > .6f } => CubePaint.Plain.Top,
                    { X: > .3f } => CubePaint.Plain.Side,
                    _ => CubePaint.Plain.Front,
                }
            );
        var seen = inFront.SelectMany(Edges).ToHashSet();
        foreach (var edge in faces.SelectMany(Edges).Except(seen))
            canvas.Line(At(edge.One), At(edge.Other), Colours.Text, 3, dashed: true);
        foreach (var edge in seen)
            canvas.Line(At(edge.One), At(edge.Other), Colours.Text, Line);
        foreach (var ((from, to), text) in measured.Zip(measures))
        {
            Vec middle = (At(from) + At(to)) * .5,
                along = (At(to) - At(from)) * (1 / (At(to) - At(from)).Length),
                outward = (along.Y, -along.X),
                away = middle - Size * .5;
            if (outward.X * away.X + outward.Y * away.Y < 0)
                outward *= -1;
            Write(
                canvas,
                text,
                middle + outward * (16 + (Math.Abs(outward.X) * WidthOf(text) + Math.Abs(outward.Y) * Letters) / 2),
                bold: true
            );
        }
    }
}

/// <summary>A cylinder, a cone or a ball, perhaps with its radius and height.</summary>
sealed class RoundFigure(string shape, double wide, double high, IReadOnlyList<string> measures) : Figure
{
    const double Unit = 100,
        Edge = 8,
        Flat = .3,
        Thinnest = .6;

    /// <summary>A needle shows its base, too.</summary>
    double Radius => Math.Max(wide, Thinnest) * Unit / 2;
    double High => shape == "sphere" ? 2 * Radius : high * Unit + (shape == "cone" ? 1 : 2) * Radius * Flat;

    string Measure(int place) => measures.ElementAtOrDefault(place) ?? "";

    double Beside => Measure(1) == "" ? 0 : WidthOf(Measure(1)) + 50;

    public override Vec Size => (2 * Radius + 2 * Edge + 2 * Beside, High + 2 * Edge);
    internal override double Footprint => shape == "sphere" ? 0 : 2 * (Radius * Flat + Edge);

    public override void Draw(ICanvas canvas)
    {
        Vec middle = Size * .5,
            low = (middle.X, Edge + High - Radius * Flat),
            top = low - (0, high * Unit),
            side = (Radius, 0),
            round = (Radius, Radius * Flat);
        var (paint, behind) = (CubePaint.Plain, 0.0); // the sides of a cone touch its base behind the middle: the flatter it is, the further
        if (shape == "sphere")
        {
            (low, round) = (middle, (Radius, Radius * Flat));
            canvas.Ellipse(middle, (Radius, Radius), paint.Front, Colours.Text, Line);
        }
        else
        {
            canvas.Ellipse(low, round, paint.Front);
            if (shape == "cone")
                behind = Math.Asin(Math.Min(1, round.Y / (high * Unit)));
            Vec right = (round.X * Math.Cos(behind), -round.Y * Math.Sin(behind)),
                left = (-right.X, right.Y);
            canvas.Polygon(
                shape == "cone" ? [low + left, top, low + right] : [low + left, top + left, top + right, low + right],
                paint.Front
            );
            foreach (var end in new[] { left, right })
                canvas.Line(low + end, shape == "cone" ? top : top + end, Colours.Text, Line);
            if (shape == "cylinder")
                canvas.Ellipse(top, round, paint.Top, Colours.Text, Line);
        }
        behind *= 180 / Math.PI;
        canvas.Arc(low, round, 90 - behind, 180 + 2 * behind, Colours.Text, Line);
        canvas.Arc(low, round, 270 + behind, 180 - 2 * behind, Colours.Text, 3, dashed: true);

        if (Measure(0) != "")
        {
            var from = shape == "cylinder" ? top : low;
            canvas.Line(from, from + side, Colours.Red, Line);
            Write(canvas, Measure(0), from + (Radius / 2, -24), 40, bold: true, room: Radius);
        }
        if (Measure(1) == "")
            return;
        var beside = side + (26, 0);
        canvas.Line(low + beside, top + beside, Colours.Red, Line);
        Write(canvas, Measure(1), (low + top) * .5 + beside + (16 + WidthOf(Measure(1)) / 2, 0), bold: true);
    }
}
