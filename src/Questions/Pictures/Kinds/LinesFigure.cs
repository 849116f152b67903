namespace Vantoq.Questions;

/// <summary>
/// Points joined by lines, with texts in the angles and at the lines. Points, lines ("AB", "ABC") and angles ("ABC") are called by letters;
/// capital ones are shown.
/// </summary>
sealed class LinesFigure(Dictionary<string, Vec> points, List<string> lines, List<string> shapes) : FreeFigure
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

    const double Highest = 540,
        Lowest = 125,
        Radius = 58,
        Small = 48;

    readonly Vec least = (points.Values.Min(at => at.X), points.Values.Min(at => at.Y));
    readonly Vec most = (points.Values.Max(at => at.X), points.Values.Max(at => at.Y));

    /// <summary>
    /// How wide and how high one unit of the coordinates is drawn. Letters are as large as in narrow figures, unless the texts need all the room of
    /// the card.
    /// </summary>
    Vec Unit
    {
        get
        {
            if (field == default)
                foreach (var widest in new[] { 800, 944 })
                {
                    (field, texts) = (Fitting(widest, default), null);
                    var (from, to) = Measured();
                    (field, texts) = (Fitting(widest, to - from - (most - least) * field), null); // with the room that texts take
                    if (Texts.TrueForAll(text => text is { IsFree: true, Letters: Small }))
                        break;
                }
            return field;
        }
    }

    /// <summary>The largest unit that leaves room for the texts beside the lines. A very flat figure is drawn higher for its texts.</summary>
    Vec Fitting(double widest, Vec beside)
    {
        var ((wide, high), room) = (most - least, new Vec(widest, Highest) - beside);
        var unit = Math.Min(room.X / Math.Max(1, wide), room.Y / Math.Max(1, high));
        return (unit, high > 0 && Sides.Count > 0 ? Math.Max(unit, Lowest / high) : unit);
    }

    Vec At(char point) =>
        points.TryGetValue($"{point}", out var at)
            ? new Vec(at.X - least.X, most.Y - at.Y) * Unit
            : throw new FormatException($"there is no point {point}");

    List<Vec> At(string letters) => [.. letters.Select(At)];

    public override IEnumerable<Labelled> Written =>
        [
            .. Angles.Select(angle => new Labelled(angle.Value, Opening(At(angle.Key)), IsAngle: true)),
            .. Sides.Select(side => new Labelled(side.Value, (At(side.Key[0]) - At(side.Key[^1])).Length)),
        ];

    protected override void Sketch(ICanvas canvas)
    {
        foreach (var shape in shapes)
            canvas.Polygon(At(shape), Holes.Contains(shape) ? Colours.Card : Plain, Colours.Blue, 7);
        foreach (var line in lines)
            canvas.Polygon(At(line), "", Colours.Blue, 7, closed: false, dashed: Dashed.Contains(line));
        foreach (var mark in Marks)
            canvas.Polygon(mark, "", Colours.Red, Line, closed: false);
        foreach (var point in points.Keys.Where(point => NameOf(point) != "" && IsInsideLine(point[0])))
            canvas.Ellipse(At(point[0]), (11, 11), Colours.Blue);
        foreach (var text in Texts)
            Write(canvas, text.Text, text.At, text.Letters, text.Colour, bold: true);
    }

    /// <summary>The point lies within a straight line, where only a dot shows it.</summary>
    bool IsInsideLine(char point) =>
        Neighbours(point).Distinct().Select(other => Towards(At(point), At(other))).ToList() is [var one, var other]
        && Math.Abs(Turn(one, other)) > 179;

    // ---- marks

    IEnumerable<List<Vec>> Marks =>
        [
            .. Angles.Select(angle => angle.Value == "" ? Square(At(angle.Key)) : Arc(At(angle.Key), Radius)),
            .. Several(EqualAngles).Select(arc => Arc(At(arc.Name), 44 + 13 * arc.Number)),
            .. Several(Equal).Select(mark => Stroke(At(mark.Name), mark.Number - mark.Last * .5, tip: 0)),
            .. Several(Parallel).Select(mark => Stroke(At(mark.Name), mark.Number - mark.Last * .5, tip: 1)),
        ];

    /// <summary>One mark at each of the first sides or angles, two at the next ones.</summary>
    static IEnumerable<(string Name, int Number, int Last)> Several(List<string> equal) =>
        equal.SelectMany((names, last) => names.Split(' ').SelectMany(name => Enumerable.Range(0, last + 1).Select(i => (name, i, last))));

    static List<Vec> Stroke(List<Vec> ends, double place, double tip)
    {
        Vec across = Outward(ends[0], ends[1]) * 15,
            along = (ends[1] - ends[0]) * (14 / (ends[1] - ends[0]).Length),
            middle = (ends[0] + ends[1]) * .5 + along * place;
        return [middle - across, middle + along * tip, middle + across];
    }

    static List<Vec> Square(List<Vec> angle)
    {
        const double side = 34;
        Vec one = Way(Towards(angle[1], angle[0])) * side,
            other = Way(Towards(angle[1], angle[2])) * side;
        return [angle[1] + one, angle[1] + one + other, angle[1] + other];
    }

    static List<Vec> Arc(List<Vec> angle, double radius)
    {
        const int parts = 36;
        double from = Towards(angle[1], angle[0]),
            sweep = Turn(from, Towards(angle[1], angle[2]));
        return [.. Enumerable.Range(0, parts + 1).Select(i => angle[1] + Way(from + sweep * i / parts) * radius)];
    }

    // ---- texts

    readonly record struct Placed(string Text, Vec At, double Letters, string Colour, bool IsFree);

    List<Placed>? texts;
    List<Placed> Texts => texts ??= Place();

    /// <summary>Finds a place for each text where it covers neither lines, marks nor other texts.</summary>
    List<Placed> Place()
    {
        var (placer, placed) = (new LabelPlacer(), new List<Placed>());
        foreach (var line in Drawn.Concat(Marks))
            placer.TakeLine(line);
        foreach (var point in points.Keys)
            Put(NameOf(point), Colours.Purple, size => AtPoint(point[0], size));
        foreach (var (angle, text) in Angles.OrderByDescending(angle => Opening(At(angle.Key)))) // narrow ones have more places along their sides
            Put(text, Colours.Text, size => InAngle(angle, size));
        foreach (var (side, text) in Sides)
            Put(text, Colours.Text, size => AtSide(side, size));
        return placed;

        void Put(string text, string colour, Func<Vec, IEnumerable<(Vec Middle, bool IsClear)>> places)
        {
            if (string.IsNullOrWhiteSpace(text))
                return;
            Vec air = (20, 4),
                full = new Vec(WidthOf(text, Small, bold: true), HeightOf(text, Small)) + air;
            var all =
                from share in new[] { 1, .9, .8, .7, .6 } // where there is no room, letters are smaller
                from place in places(full * share)
                select (place.Middle, place.IsClear, Size: full * share);
            var (at, size, isFree) = placer.First(
                all.Where(place => place.IsClear).Concat(all).Select(place => (place.Middle, place.Size))
            );
            placed.Add(new(text, at, Small * size.X / full.X, colour, isFree));
        }
    }

    IEnumerable<List<Vec>> Drawn => lines.Concat(shapes.Select(shape => shape + shape[0])).Select(At);

    bool IsLineBetween(Vec one, Vec other)
    {
        static double Side(Vec from, Vec to, Vec at) => (to.X - from.X) * (at.Y - from.Y) - (to.Y - from.Y) * (at.X - from.X);
        return Drawn
            .SelectMany(line => line.Zip(line.Skip(1)))
            .Any(line =>
                Side(line.First, line.Second, one) * Side(line.First, line.Second, other) < -1
                && Side(one, other, line.First) * Side(one, other, line.Second) < -1
            );
    }

    string NameOf(string point) => Names.GetValueOrDefault(point, char.IsUpper(point[0]) ? point : "");

    /// <summary>Places for the name of a point. A long name stands with its edge or corner at the point.</summary>
    IEnumerable<(Vec, bool)> AtPoint(char point, Vec size) =>
        from away in Enumerable.Range(0, 8)
        from turn in new[] { 0, -45, 45 }
        let way = FreeDirection(point).Turned(turn)
        let corner = way * (1 / Math.Max(Math.Abs(way.X), Math.Abs(way.Y)))
        orderby away + Math.Abs(turn) * .1
        select (At(point) + corner * (size * .5 + new Vec(10, 10) * (1 + away * .5)), true);

    /// <summary>
    /// Places for the text of an angle: as near as possible behind the middle of the arc, and not beyond both sides. A place is clear where no other
    /// corner is much nearer.
    /// </summary>
    IEnumerable<(Vec, bool)> InAngle(string name, Vec size)
    {
        var (angle, others) = (At(name), points.Keys.Select(point => point[0]).Except(name).Select(At).ToList());
        double first = Towards(angle[1], angle[0]),
            sweep = Turn(first, Towards(angle[1], angle[2])),
            longest = Math.Max((angle[0] - angle[1]).Length, (angle[2] - angle[1]).Length);
        return from beyond in Enumerable.Range(0, 45).Select(i => i * 8)
            from beside in new[] { 0, -.1, .1, -.2, .2 }
            let way = Way(first + sweep * (.5 + beside))
            let away = Radius + 4 + beyond + Reach(size, way)
            let place = angle[1] + way * away
            where beyond == 0 || away < longest
            orderby beyond + Math.Abs(beside * sweep) * 3
            select (place, !IsLineBetween(angle[1], place) && others.TrueForAll(other => (other - place).Length > away * .7));
    }

    /// <summary>
    /// Places for the text of a line, as near as possible to its middle. Sides of shapes have their texts outside. Other lines have them where there
    /// is room behind the text, so that it doesn't seem to belong to the next line.
    /// </summary>
    IEnumerable<(Vec, bool)> AtSide(string side, Vec size)
    {
        const double room = 50;
        Vec start = At(side[0]),
            line = At(side[^1]) - start,
            middle = start + line * .5,
            across = Outward(start, start + line);
        var shape = shapes.Find(shape => (shape + shape[0]).Contains(side) || (shape + shape[0]).Contains($"{side[^1]}{side[0]}"));
        var around = At(shape ?? string.Concat(points.Keys));
        var inside = around.Aggregate((a, b) => a + b) * (1.0 / around.Count) - middle;
        if (inside.X * across.X + inside.Y * across.Y > 0)
            across *= -1;
        return from way in shape == null ? new[] { across, across * -1 } : [across]
            from along in Enumerable.Range(-5, 11).Select(i => i * .05)
            let foot = middle + line * along
            let isNarrow = IsLineBetween(foot, foot + way * (2 * Reach(size, way) + room))
            from away in Enumerable.Range(2, 9).Select(i => i * 8)
            orderby Math.Abs(along) * line.Length + away + (way == across ? 0 : 30) + (isNarrow ? 60 : 0)
            let place = foot + way * (away + Reach(size, way))
            select (place, !IsLineBetween(foot, place));
    }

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

    /// <summary>The size of an angle, in degrees. Its corner is the second of the three points.</summary>
    static double Opening(List<Vec> at) => Math.Abs(Turn(Towards(at[1], at[0]), Towards(at[1], at[2])));

    /// <summary>The turn from one direction to another, the shorter way round, in degrees.</summary>
    static double Turn(double from, double to) => (to - from + 900) % 360 - 180;

    IEnumerable<char> Neighbours(char point) =>
        lines
            .Concat(shapes.Select(shape => shape + shape[0]))
            .SelectMany(line => line.Zip(line.Skip(1)))
            .Where(ends => ends.First == point || ends.Second == point)
            .Select(ends => ends.First == point ? ends.Second : ends.First);

    /// <summary>The direction from one point to another, in degrees clockwise from the top.</summary>
    static double Towards(Vec from, Vec to) => Math.Atan2(to.X - from.X, from.Y - to.Y) * 180 / Math.PI;

    static Vec Way(double degrees) => (Math.Sin(degrees * Math.PI / 180), -Math.Cos(degrees * Math.PI / 180));
}
