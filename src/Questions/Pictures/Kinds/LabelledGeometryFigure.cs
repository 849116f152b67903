namespace Vantoq.Questions;

/// <summary>
/// A geometric drawing: points joined by lines, with texts at the points, in the angles and at the lines. A point is named by a letter, a line or an
/// angle by the letters of its points ("AB", "ABC"). Only capital letters are drawn.
/// </summary>
sealed class LabelledGeometryFigure(Dictionary<string, Vec> points, List<string> lines, List<string> shapes) : AutoSizedFigure
{
    /// <summary>The text in each angle. An angle with an empty text gets the mark of a right angle.</summary>
    public Dictionary<string, string> AngleTexts { get; init; } = [];

    /// <summary>The text at each line.</summary>
    public Dictionary<string, string> SideTexts { get; init; } = [];

    /// <summary>The texts that are drawn at points in place of their letters.</summary>
    public Dictionary<string, string> PointNames { get; init; } = [];

    /// <summary>Lines that are drawn dashed, such as a height, which is no side of the figure.</summary>
    public List<string> DashedLines { get; init; } = [];

    /// <summary>Shapes that are cut out of larger shapes as holes.</summary>
    public List<string> Holes { get; init; } = [];

    /// <summary>Groups of sides of equal length, such as "AB DE". Sides of the first group get one mark, those of the second group two.</summary>
    public List<string> EqualSides { get; init; } = [];

    /// <summary>Groups of parallel sides, such as "AB DC". Sides of the first group get one arrowhead, those of the second group two.</summary>
    public List<string> ParallelSides { get; init; } = [];

    /// <summary>Groups of angles of equal size, such as "ABC DEF". Angles of the first group get one arc, those of the second group two.</summary>
    public List<string> EqualAngles { get; init; } = [];

    const double MaxHeight = 540,
        MinHeightWithTexts = 125,
        AngleArcRadius = 58,
        LabelFontSize = 48;

    readonly Vec minimum = (points.Values.Min(point => point.X), points.Values.Min(point => point.Y));
    readonly Vec maximum = (points.Values.Max(point => point.X), points.Values.Max(point => point.Y));

    /// <summary>
    /// The width and height of one unit of the coordinates in the drawing. The figure is at most
    /// 800 wide, or 944 (nearly the width of the card) if its texts need more room.
    /// </summary>
    Vec UnitSize
    {
        get
        {
            if (field == default)
                foreach (var maxWidth in new[] { 800, 944 })
                {
                    (field, placedLabels) = (UnitSizeFor(maxWidth, default), null);
                    var (boundsStart, boundsEnd) = MeasureBounds();
                    // the unit size is calculated again, now that the space for the texts at the edges is known
                    (field, placedLabels) = (UnitSizeFor(maxWidth, boundsEnd - boundsStart - (maximum - minimum) * field), null);
                    if (PlacedLabels.TrueForAll(text => text is { IsFree: true, FontSize: LabelFontSize }))
                        break;
                }
            return field;
        }
    }

    /// <summary>
    /// The largest unit size that leaves room for the texts beside the lines. A very flat figure with texts at its sides is drawn higher.
    /// </summary>
    Vec UnitSizeFor(double maxWidth, Vec textSpace)
    {
        var ((width, height), available) = (maximum - minimum, new Vec(maxWidth, MaxHeight) - textSpace);
        var unit = Math.Min(available.X / Math.Max(1, width), available.Y / Math.Max(1, height));
        return (unit, height > 0 && SideTexts.Count > 0 ? Math.Max(unit, MinHeightWithTexts / height) : unit);
    }

    Vec ToCanvas(char point) =>
        points.TryGetValue($"{point}", out var position)
            ? new Vec(position.X - minimum.X, maximum.Y - position.Y) * UnitSize
            : throw new FormatException($"there is no point {point}");

    List<Vec> ToCanvas(string letters) => [.. letters.Select(ToCanvas)];

    public override IEnumerable<LabelledMeasure> LabelledMeasures =>
        [
            .. AngleTexts.Select(angle => new LabelledMeasure(angle.Value, AngleSizeOf(ToCanvas(angle.Key)), IsAngle: true)),
            .. SideTexts.Select(side => new LabelledMeasure(side.Value, (ToCanvas(side.Key[0]) - ToCanvas(side.Key[^1])).Length)),
        ];

    protected override void DrawContent(ICanvas canvas)
    {
        foreach (var shape in shapes)
            canvas.Polygon(ToCanvas(shape), Holes.Contains(shape) ? Colours.CardBackground : ShapeFill, Colours.Blue, 7);
        foreach (var line in lines)
            canvas.Polygon(ToCanvas(line), "", Colours.Blue, 7, isClosed: false, isDashed: DashedLines.Contains(line));
        foreach (var mark in MarkLines)
            canvas.Polygon(mark, "", Colours.Red, StrokeWidth, isClosed: false);
        foreach (var point in points.Keys.Where(point => NameOf(point) != "" && IsWithinStraightLine(point[0])))
            canvas.Ellipse(ToCanvas(point[0]), (11, 11), Colours.Blue);
        foreach (var text in PlacedLabels)
            DrawText(canvas, text.Text, text.Centre, text.FontSize, text.Colour, bold: true);
    }

    /// <summary>Whether a point lies on a straight line between two others. Such a point needs a dot, because the line has no corner there.</summary>
    bool IsWithinStraightLine(char point) =>
        NeighboursOf(point).Distinct().Select(other => DirectionTo(ToCanvas(point), ToCanvas(other))).ToList() is [var direction, var other]
        && Math.Abs(TurnBetween(direction, other)) > 179;

    // ---- marks

    IEnumerable<List<Vec>> MarkLines =>
        [
            .. AngleTexts.Select(angle =>
                angle.Value == "" ? CreateRightAngleMark(ToCanvas(angle.Key)) : CreateAngleArc(ToCanvas(angle.Key), AngleArcRadius)
            ),
            .. ListRepeatedMarks(EqualAngles).Select(arc => CreateAngleArc(ToCanvas(arc.Name), 44 + 13 * arc.Number)),
            .. ListRepeatedMarks(EqualSides)
                .Select(mark => CreateSideMark(ToCanvas(mark.Name), mark.Number - mark.GroupIndex * .5, arrowLength: 0)),
            .. ListRepeatedMarks(ParallelSides)
                .Select(mark => CreateSideMark(ToCanvas(mark.Name), mark.Number - mark.GroupIndex * .5, arrowLength: 1)),
        ];

    /// <summary>
    /// Lists the marks for groups of sides or angles: one mark at each side or angle of the first group, two marks for the second group.
    /// </summary>
    static IEnumerable<(string Name, int Number, int GroupIndex)> ListRepeatedMarks(List<string> groups) =>
        groups.SelectMany(
            (names, groupIndex) =>
                names.Split(' ').SelectMany(name => Enumerable.Range(0, groupIndex + 1).Select(i => (name, i, groupIndex)))
        );

    static List<Vec> CreateSideMark(List<Vec> sideEnds, double offset, double arrowLength)
    {
        Vec halfMark = OutwardNormalOf(sideEnds[0], sideEnds[1]) * 15,
            step = (sideEnds[1] - sideEnds[0]) * (14 / (sideEnds[1] - sideEnds[0]).Length),
            middle = (sideEnds[0] + sideEnds[1]) * .5 + step * offset;
        return [middle - halfMark, middle + step * arrowLength, middle + halfMark];
    }

    static List<Vec> CreateRightAngleMark(List<Vec> anglePoints)
    {
        const double side = 34;
        Vec firstLeg = UnitVectorAt(DirectionTo(anglePoints[1], anglePoints[0])) * side,
            secondLeg = UnitVectorAt(DirectionTo(anglePoints[1], anglePoints[2])) * side;
        return [anglePoints[1] + firstLeg, anglePoints[1] + firstLeg + secondLeg, anglePoints[1] + secondLeg];
    }

    static List<Vec> CreateAngleArc(List<Vec> anglePoints, double radius)
    {
        const int segmentCount = 36;
        double startDirection = DirectionTo(anglePoints[1], anglePoints[0]),
            sweep = TurnBetween(startDirection, DirectionTo(anglePoints[1], anglePoints[2]));
        return
        [
            .. Enumerable
                .Range(0, segmentCount + 1)
                .Select(i => anglePoints[1] + UnitVectorAt(startDirection + sweep * i / segmentCount) * radius),
        ];
    }

    // ---- texts

    readonly record struct PlacedLabel(string Text, Vec Centre, double FontSize, string Colour, bool IsFree);

    List<PlacedLabel>? placedLabels;
    List<PlacedLabel> PlacedLabels => placedLabels ??= PlaceLabels();

    /// <summary>Finds a place for each text, if possible one where the text covers neither lines, marks nor other texts.</summary>
    List<PlacedLabel> PlaceLabels()
    {
        var (placer, labels) = (new LabelPlacer(), new List<PlacedLabel>());
        foreach (var line in DrawnLines.Concat(MarkLines))
            placer.OccupyLine(line);
        foreach (var point in points.Keys)
            PlaceLabel(NameOf(point), Colours.Purple, size => FindPointLabelPositions(point[0], size));
        // the widest angles first, because the texts of narrow angles can also move along the sides
        foreach (var (angle, text) in AngleTexts.OrderByDescending(angle => AngleSizeOf(ToCanvas(angle.Key))))
            PlaceLabel(text, Colours.Text, size => FindAngleLabelPositions(angle, size));
        foreach (var (side, text) in SideTexts)
            PlaceLabel(text, Colours.Text, size => FindSideLabelPositions(side, size));
        return labels;

        void PlaceLabel(string text, string colour, Func<Vec, IEnumerable<(Vec Middle, bool IsClear)>> candidatesFor)
        {
            if (string.IsNullOrWhiteSpace(text))
                return;
            Vec padding = (20, 4),
                fullSize = new Vec(WidthOf(text, LabelFontSize, bold: true), HeightOf(text, LabelFontSize)) + padding;
            var candidates =
                from scale in new[] { 1, .9, .8, .7, .6 } // the text's size: smaller if there is no room for full size
                from place in candidatesFor(fullSize * scale)
                select (place.Middle, place.IsClear, Size: fullSize * scale);
            var (centre, size, isFree) = placer.PlaceAtFirstFree(
                candidates.Where(place => place.IsClear).Concat(candidates).Select(place => (place.Middle, place.Size))
            );
            labels.Add(new(text, centre, LabelFontSize * size.X / fullSize.X, colour, isFree));
        }
    }

    IEnumerable<List<Vec>> DrawnLines => lines.Concat(shapes.Select(shape => shape + shape[0])).Select(ToCanvas);

    bool CrossesLine(Vec from, Vec to)
    {
        static double SideOfLine(Vec from, Vec to, Vec point) =>
            (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
        return DrawnLines
            .SelectMany(line => line.Zip(line.Skip(1)))
            .Any(line =>
                SideOfLine(line.First, line.Second, from) * SideOfLine(line.First, line.Second, to) < -1
                && SideOfLine(from, to, line.First) * SideOfLine(from, to, line.Second) < -1
            );
    }

    string NameOf(string point) => PointNames.GetValueOrDefault(point, char.IsUpper(point[0]) ? point : "");

    /// <summary>Possible centres for the name of a point, the best first. The edge or a corner of the name's box is beside the point.</summary>
    IEnumerable<(Vec, bool)> FindPointLabelPositions(char point, Vec size) =>
        from distance in Enumerable.Range(0, 8)
        from turn in new[] { 0, -45, 45 }
        let direction = FindFreeDirection(point).Rotated(turn)
        let boxDirection = direction * (1 / Math.Max(Math.Abs(direction.X), Math.Abs(direction.Y)))
        orderby distance + Math.Abs(turn) * .1
        select (ToCanvas(point) + boxDirection * (size * .5 + new Vec(10, 10) * (1 + distance * .5)), true);

    /// <summary>
    /// Possible centres for the text of an angle, the best first: inside the angle, beyond its arc. The second value is true if the
    /// text there clearly belongs to this angle: no line lies between them, and no other point is much nearer.
    /// </summary>
    IEnumerable<(Vec, bool)> FindAngleLabelPositions(string name, Vec size)
    {
        var (anglePoints, otherPoints) = (ToCanvas(name), points.Keys.Select(point => point[0]).Except(name).Select(ToCanvas).ToList());
        double startDirection = DirectionTo(anglePoints[1], anglePoints[0]),
            sweep = TurnBetween(startDirection, DirectionTo(anglePoints[1], anglePoints[2])),
            longestLeg = Math.Max((anglePoints[0] - anglePoints[1]).Length, (anglePoints[2] - anglePoints[1]).Length);
        return from extraDistance in Enumerable.Range(0, 45).Select(i => i * 8)
            from sideShift in new[] { 0, -.1, .1, -.2, .2 }
            let direction = UnitVectorAt(startDirection + sweep * (.5 + sideShift))
            let distance = AngleArcRadius + 4 + extraDistance + HalfExtentAlong(size, direction)
            let centre = anglePoints[1] + direction * distance
            where extraDistance == 0 || distance < longestLeg
            orderby extraDistance + Math.Abs(sideShift * sweep) * 3
            select (
                centre,
                !CrossesLine(anglePoints[1], centre) && otherPoints.TrueForAll(other => (other - centre).Length > distance * .7)
            );
    }

    /// <summary>
    /// Possible centres for the text of a line, the best first: near the middle of the line, and outside the shape if the line is its side.
    /// Centres with free space behind the text are better, so that the text doesn't seem to belong to another line.
    /// </summary>
    IEnumerable<(Vec, bool)> FindSideLabelPositions(string side, Vec size)
    {
        const double freeSpace = 50;
        Vec start = ToCanvas(side[0]),
            line = ToCanvas(side[^1]) - start,
            middle = start + line * .5,
            normal = OutwardNormalOf(start, start + line);
        var shape = shapes.Find(shape => (shape + shape[0]).Contains(side) || (shape + shape[0]).Contains($"{side[^1]}{side[0]}"));
        var surroundingPoints = ToCanvas(shape ?? string.Concat(points.Keys));
        var towardsInside = surroundingPoints.Aggregate((a, b) => a + b) * (1.0 / surroundingPoints.Count) - middle;
        if (towardsInside.X * normal.X + towardsInside.Y * normal.Y > 0)
            normal *= -1;
        return from direction in shape == null ? new[] { normal, normal * -1 } : [normal]
            from shift in Enumerable.Range(-5, 11).Select(i => i * .05)
            let linePoint = middle + line * shift
            let hasLineBehind = CrossesLine(linePoint, linePoint + direction * (2 * HalfExtentAlong(size, direction) + freeSpace))
            from distance in Enumerable.Range(2, 9).Select(i => i * 8)
            orderby Math.Abs(shift) * line.Length + distance + (direction == normal ? 0 : 30) + (hasLineBehind ? 60 : 0)
            let centre = linePoint + direction * (distance + HalfExtentAlong(size, direction))
            select (centre, !CrossesLine(linePoint, centre));
    }

    /// <summary>The direction of the widest gap between the lines that meet at a point, preferably a gap without a marked angle.</summary>
    Vec FindFreeDirection(char point)
    {
        List<double> directions = [.. NeighboursOf(point).Select(other => DirectionTo(ToCanvas(point), ToCanvas(other))).Order()];
        if (directions.Count == 0)
            return (0, -1);
        var gaps = directions.Select(
            (direction, i) => (direction, gap: i + 1 < directions.Count ? directions[i + 1] - direction : directions[0] + 360 - direction)
        );
        // the widest gap wins; a gap with a marked angle counts 360 degrees less, and of equal gaps the lower one wins
        var (start, widest) = gaps.MaxBy(candidate =>
            candidate.gap
            - (HasMarkedAngle(point, candidate.direction + candidate.gap / 2) ? 360 : 0)
            + UnitVectorAt(candidate.direction + candidate.gap / 2).Y
        );
        return UnitVectorAt(start + widest / 2);
    }

    bool HasMarkedAngle(char point, double direction) =>
        AngleTexts
            .Keys.Concat(EqualAngles.SelectMany(angles => angles.Split(' ')))
            .Where(angle => angle[1] == point)
            .Any(angle =>
            {
                double startDirection = DirectionTo(ToCanvas(point), ToCanvas(angle[0])),
                    endDirection = DirectionTo(ToCanvas(point), ToCanvas(angle[2]));
                return Math.Abs(TurnBetween(startDirection, direction)) + Math.Abs(TurnBetween(direction, endDirection))
                    < Math.Abs(TurnBetween(startDirection, endDirection)) + 1;
            });

    /// <summary>The size of an angle, in degrees. The angle's corner is the second of the three points.</summary>
    static double AngleSizeOf(List<Vec> anglePoints) =>
        Math.Abs(TurnBetween(DirectionTo(anglePoints[1], anglePoints[0]), DirectionTo(anglePoints[1], anglePoints[2])));

    /// <summary>The turn from one direction to another in degrees, from -180 to 180: the shorter way round.</summary>
    static double TurnBetween(double from, double to) => (to - from + 900) % 360 - 180;

    IEnumerable<char> NeighboursOf(char point) =>
        lines
            .Concat(shapes.Select(shape => shape + shape[0]))
            .SelectMany(line => line.Zip(line.Skip(1)))
            .Where(ends => ends.First == point || ends.Second == point)
            .Select(ends => ends.First == point ? ends.Second : ends.First);

    /// <summary>The direction from one point to another, in degrees clockwise from the top.</summary>
    static double DirectionTo(Vec from, Vec to) => Math.Atan2(to.X - from.X, from.Y - to.Y) * 180 / Math.PI;

    static Vec UnitVectorAt(double degrees) => (Math.Sin(degrees * Math.PI / 180), -Math.Cos(degrees * Math.PI / 180));
}
