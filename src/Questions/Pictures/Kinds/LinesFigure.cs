namespace Vantoq.Questions;

/// <summary>
/// Points joined by lines, with texts in the angles and at the lines. Points, lines ("AB", "ABC") and angles ("ABC") are called by letters;
/// capital ones are shown.
/// </summary>
sealed class LinesFigure(Dictionary<string, Vec> points, List<string> lines, List<string> shapes) : Figure
{
    public Dictionary<string, string> Angles { get; init; } = [];
    public Dictionary<string, string> Sides { get; init; } = [];

    /// <summary>What stands at a point in place of its letter.</summary>
    public Dictionary<string, string> Names { get; init; } = [];

    /// <summary>Lines for a height or a measure, which are no sides of the figure.</summary>
    public List<string> Dashed { get; init; } = [];

    /// <summary>Shapes that are cut out of others.</summary>
    public List<string> Holes { get; init; } = [];

    /// <summary>Sides of equal length, "AB DE": the first ones get one mark, the next ones two.</summary>
    public List<string> Equal { get; init; } = [];

    /// <summary>Parallel sides, "AB DC": the first ones get one arrowhead, the next ones two.</summary>
    public List<string> Parallel { get; init; } = [];

    /// <summary>Angles of equal size, "ABC DEF": the first ones get one arc, the next ones two.</summary>
    public List<string> EqualAngles { get; init; } = [];

    const double Widest = 944,
        Highest = 420,
        Lowest = 125,
        Edge = 62,
        Radius = 58,
        Small = 48;

    /// <summary>What is written at a level side stands above or below the figure.</summary>
    Vec Edges
    {
        get
        {
            var beside = Sides.Where(side => !IsLevel(side.Key)).Select(side => side.Value).Concat(Names.Values);
            var level = Sides.Where(side => IsLevel(side.Key)).Select(side => side.Value);
            return (
                Math.Max(Edge, beside.Append("").Max(text => WidthOf(text, Small)) + 24),
                Edge - Small + level.Append("").Max(text => HeightOf(text, Small))
            );
        }
    }

    bool IsLevel(string side) =>
        points.TryGetValue(side[..1], out var from) && points.TryGetValue(side[^1..], out var to) && Math.Abs(from.Y - to.Y) < .001;

    readonly Vec least = (points.Values.Min(at => at.X), points.Values.Min(at => at.Y));
    readonly Vec most = (points.Values.Max(at => at.X), points.Values.Max(at => at.Y));

    /// <summary>Long texts take their room from the lines, so that nobody has to make the whole figure smaller. In a very flat figure they need more height.</summary>
    Vec Unit
    {
        get
        {
            var (wide, high) = most - least;
            var unit = Math.Min((Widest - 2 * Edges.X) / Math.Max(1, wide), Highest / Math.Max(1, high));
            return (unit, high > 0 && Sides.Count > 0 ? Math.Max(unit, Lowest / high) : unit);
        }
    }

    public override Vec Size => (most - least) * Unit + Edges * 2;

    Vec At(char point) =>
        points.TryGetValue($"{point}", out var at)
            ? Edges + new Vec(at.X - least.X, most.Y - at.Y) * Unit
            : throw new FormatException($"there is no point {point}");

    List<Vec> At(string letters) => [.. letters.Select(At)];

    public override IEnumerable<Labelled> Written =>
        [
            .. Angles.Select(angle => new Labelled(angle.Value, Opening(At(angle.Key)), IsAngle: true)),
            .. Sides.Select(side => new Labelled(side.Value, (At(side.Key[0]) - At(side.Key[^1])).Length)),
        ];

    public override void Draw(ICanvas canvas)
    {
        foreach (var shape in shapes)
            canvas.Polygon(At(shape), Holes.Contains(shape) ? Colours.Card : "#CFE6F2", Colours.Blue, 7);
        foreach (var line in lines)
            canvas.Polygon(At(line), "", Colours.Blue, 7, closed: false, dashed: Dashed.Contains(line));
        foreach (var (angle, text) in Angles)
            Angle(canvas, At(angle[1]), At(angle[0]), At(angle[2]), text);
        foreach (var (side, text) in Sides)
            Side(canvas, side, text);
        foreach (var (sides, i) in Equal.Select((sides, i) => (sides, i)))
        foreach (var side in sides.Split(' '))
            Marks(canvas, At(side[0]), At(side[1]), i + 1);
        foreach (var (sides, i) in Parallel.Select((sides, i) => (sides, i)))
        foreach (var side in sides.Split(' '))
            Marks(canvas, At(side[0]), At(side[1]), i + 1, areArrows: true);
        foreach (var (angles, i) in EqualAngles.Select((angles, i) => (angles, i)))
        foreach (var angle in angles.Split(' '))
            Arcs(canvas, At(angle[1]), At(angle[0]), At(angle[2]), i + 1);
        foreach (var point in points.Keys)
        {
            var (name, free) = (NameOf(point), FreeDirection(point[0]));
            if (name != "" && IsInsideLine(point[0]))
                canvas.Ellipse(At(point[0]), (11, 11), Colours.Blue);
            Write(canvas, name, At(point[0]) + (name.Length > 1 ? Beside(name, free) : free * 38), Small, Colours.Purple, bold: true);
        }
    }

    /// <summary>A long name stands with its edge or corner at the point.</summary>
    static Vec Beside(string name, Vec free)
    {
        free *= 1 / Math.Max(Math.Abs(free.X), Math.Abs(free.Y));
        return (free.X * (WidthOf(name, Small) / 2 + 14), free.Y * 36);
    }

    /// <summary>Nothing but a dot shows where such a point is.</summary>
    bool IsInsideLine(char point) =>
        Neighbours(point).Distinct().Select(other => Towards(At(point), At(other))).ToList() is [var one, var other]
        && Math.Abs(Turn(one, other)) > 179;

    string NameOf(string point) => Names.GetValueOrDefault(point, char.IsUpper(point[0]) ? point : "");

    /// <summary>The middle of the widest gap between the lines that meet at a point, if there is one without a marked angle.</summary>
    Vec FreeDirection(char point)
    {
        List<double> ways = [.. Neighbours(point).Select(other => Towards(At(point), At(other))).Order()];
        if (ways.Count == 0)
            return (0, -1);
        var gaps = ways.Select((way, i) => (way, gap: i + 1 < ways.Count ? ways[i + 1] - way : ways[0] + 360 - way));
        var (from, widest) = gaps.MaxBy(gap => gap.gap - (IsMarked(point, gap.way + gap.gap / 2) ? 360 : 0) + Way(gap.way + gap.gap / 2).Y); // rather below than above
        return Way(from + widest / 2);
    }

    bool IsMarked(char point, double way) =>
        Angles
            .Keys.Concat(EqualAngles.SelectMany(angles => angles.Split(' ')))
            .Where(angle => angle[1] == point)
            .Any(angle =>
            {
                double one = Towards(At(point), At(angle[0])),
                    other = Towards(At(point), At(angle[2]));
                return Math.Abs(Turn(one, way)) + Math.Abs(Turn(way, other)) < Math.Abs(Turn(one, other)) + 1;
            });

    /// <summary>Of an angle whose corner stands in the middle.</summary>
    static double Opening(List<Vec> at) => Math.Abs(Turn(Towards(at[1], at[0]), Towards(at[1], at[2])));

    /// <summary>The shorter way round, in degrees.</summary>
    static double Turn(double from, double to) => (to - from + 900) % 360 - 180;

    IEnumerable<char> Neighbours(char point) =>
        lines
            .Concat(shapes.Select(shape => shape + shape[0]))
            .SelectMany(line => line.Zip(line.Skip(1)))
            .Where(ends => ends.First == point || ends.Second == point)
            .Select(ends => ends.First == point ? ends.Second : ends.First);

    /// <summary>Outside the shape that has this side. At a line within a shape, where there is more room.</summary>
    void Side(ICanvas canvas, string side, string text)
    {
        Vec from = At(side[0]),
            to = At(side[1]),
            middle = (from + to) * .5;
        var shape = shapes.Find(shape => (shape + shape[0]).Contains(side) || (shape + shape[0]).Contains($"{side[^1]}{side[0]}"));
        var around = At(shape ?? string.Concat(points.Keys));
        Vec inside = around.Aggregate((a, b) => a + b) * (1.0 / around.Count) - middle,
            across = Across(from, to);
        var isWithin = shape == null && shapes.Exists(shape => Covers(At(shape), middle));
        if (inside.X * across.X + inside.Y * across.Y > 0 != isWithin)
            across *= -1;
        if (shape == null)
            middle = Freest(from, to, across, text);
        var hasFoot = isWithin && Angles.Keys.Any(angle => angle[1] == side[1]);
        if (hasFoot)
            middle = to + (from - to) * Math.Clamp(70 / (to - from).Length, .3, .5); // a height has more room near its foot
        bool IsInTheWay(string point) =>
            NameOf(point) != "" && (At(point[0]) + FreeDirection(point[0]) * 36 - middle - across * 36).Length < 30;
        var away =
            points.Keys.Any(IsInTheWay) ? 66 // behind the name of a point halfway
            : hasFoot && (to - middle).Length < 60 ? 48 // behind the mark of a right angle
            : Equal.Exists(sides => sides.Split(' ').Contains(side)) ? 28 // behind the mark of equal sides
            : 18;
        var isEnclosed = isWithin || Holes.Contains(shape ?? "");
        var share = isEnclosed ? Math.Clamp((RoomBeside(middle, across) - away - 8) / (WidthOf(text, Small) * 1.08), .6, 1) : 1; // bold letters are wider
        Write(canvas, text, middle + across * (away + Reach(text, across, Small) * share), Small * share, bold: true);
    }

    /// <summary>Where a text at a line is clearly nearer to it than to any other, as near to the middle as possible.</summary>
    Vec Freest(Vec from, Vec to, Vec across, string text)
    {
        const double enough = 30;
        Vec half = (WidthOf(text, Small) / 2, Small / 3);
        bool IsOn(Vec at) => Math.Abs((at.X - from.X) * across.X + (at.Y - from.Y) * across.Y) < 1;
        var others = Segments.Where(line => !IsOn(line.One) || !IsOn(line.Other)).ToList();
        double Room(Vec place)
        {
            var centre = place + across * (18 + Reach(text, across, Small));
            return others
                .SelectMany(line => Enumerable.Range(0, 41).Select(i => line.One + (line.Other - line.One) * (i / 40.0) - centre))
                .Select(way => new Vec(Math.Max(0, Math.Abs(way.X) - half.X), Math.Max(0, Math.Abs(way.Y) - half.Y)).Length)
                .Append(enough)
                .Min();
        }
        return new[] { .5, .4, .6, .3, .7 }.Select(share => from + (to - from) * share).MaxBy(Room);
    }

    IEnumerable<(Vec One, Vec Other)> Segments =>
        lines
            .Concat(shapes.Select(shape => shape + shape[0]))
            .SelectMany(line => line.Zip(line.Skip(1), (one, other) => (At(one), At(other))));

    /// <summary>From an upright line to the next one on that side, as high as a text is.</summary>
    double RoomBeside(Vec start, Vec across)
    {
        if (Math.Abs(across.X) < .99)
            return double.PositiveInfinity;
        var crossings =
            from ends in Segments
            from y in new[] { start.Y - Small / 3, start.Y + Small / 3 }
            where ends.One.Y > y != ends.Other.Y > y
            select (ends.One.X + (y - ends.One.Y) / (ends.Other.Y - ends.One.Y) * (ends.Other.X - ends.One.X) - start.X) * across.X;
        return crossings.Where(distance => distance > 1).DefaultIfEmpty(double.PositiveInfinity).Min();
    }

    /// <summary>A line from there to the right leaves the shape once more often than it enters it.</summary>
    static bool Covers(List<Vec> shape, Vec place)
    {
        bool Crosses(Vec from, Vec to) =>
            from.Y > place.Y != to.Y > place.Y && place.X < from.X + (to.X - from.X) * (place.Y - from.Y) / (to.Y - from.Y);
        return shape.Zip(shape.Skip(1).Append(shape[0]), Crosses).Count(crosses => crosses) % 2 == 1;
    }

    static void Marks(ICanvas canvas, Vec from, Vec to, int count, bool areArrows = false)
    {
        Vec across = Across(from, to) * 15,
            along = (to - from) * (14 / (to - from).Length),
            tip = areArrows ? along : default;
        for (int i = 0; i < count; i++)
        {
            var middle = (from + to) * .5 + along * (i - (count - 1) / 2.0);
            canvas.Polygon([middle - across, middle + tip, middle + across], "", Colours.Red, 5, closed: false);
        }
    }

    static void Arcs(ICanvas canvas, Vec corner, Vec one, Vec other, int count)
    {
        const double first = 44,
            apart = 13;
        double from = Towards(corner, one),
            sweep = Turn(from, Towards(corner, other));
        for (int i = 0; i < count; i++)
            canvas.Arc(corner, (first + i * apart, first + i * apart), from, sweep, Colours.Red, 5);
    }

    /// <summary>One unit away from a line, at a right angle to it.</summary>
    public static Vec Across(Vec from, Vec to) => ((to.Y - from.Y) / (to - from).Length, (from.X - to.X) / (to - from).Length);

    /// <summary>An arc and the text behind it. Without a text it is the square of a right angle.</summary>
    public static void Angle(ICanvas canvas, Vec corner, Vec one, Vec other, string text)
    {
        double from = Towards(corner, one),
            sweep = Turn(from, Towards(corner, other));
        if (text == "")
        {
            Vec first = Way(from) * 34,
                second = Way(from + sweep) * 34;
            canvas.Polygon([corner + first, corner + first + second, corner + second], "", Colours.Red, 6, closed: false);
            return;
        }
        canvas.Arc(corner, (Radius, Radius), from, sweep, Colours.Red, 6);
        var way = Way(from + sweep / 2);
        var away = RoomFor((WidthOf(text, Small) * .54 + 6, Small / 2 + 2), way, Way(from), Way(from + sweep)); // bold letters are wider
        Write(canvas, text, corner + way * away, Small, bold: true);
    }

    /// <summary>How far from its corner an angle has room for a text, given by half its size.</summary>
    static double RoomFor(Vec half, Vec way, params Vec[] sides)
    {
        const int farthest = 400,
            step = 8;
        for (int away = step; away < farthest; away += step)
        {
            var middle = way * away;
            bool Covers(Vec place) => Math.Abs(place.X - middle.X) < half.X && Math.Abs(place.Y - middle.Y) < half.Y;
            Vec nearest = (Math.Max(0, Math.Abs(middle.X) - half.X), Math.Max(0, Math.Abs(middle.Y) - half.Y));
            if (nearest.Length > Radius && !sides.Any(side => Enumerable.Range(0, farthest / step).Any(i => Covers(side * (i * step)))))
                return away;
        }
        return farthest;
    }

    /// <summary>In degrees, clockwise from the top.</summary>
    static double Towards(Vec from, Vec to) => Math.Atan2(to.X - from.X, from.Y - to.Y) * 180 / Math.PI;

    static Vec Way(double degrees) => (Math.Sin(degrees * Math.PI / 180), -Math.Cos(degrees * Math.PI / 180));
}
