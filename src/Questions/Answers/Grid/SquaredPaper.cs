namespace Vantoq.Questions;

/// <summary>The colour and style of a line. Wrong lines are dashed, for people who can't tell red from green.</summary>
public readonly record struct Pen(string Colour, bool IsDashed = false)
{
    public static readonly Pen Unmarked = For(Verdict.Open),
        Right = For(Verdict.Right),
        Wrong = For(Verdict.Wrong);

    static Pen For(Verdict verdict) => new(VerdictColours.AccentFor(verdict), IsDashed: verdict == Verdict.Wrong);
}

/// <summary>
/// Squared paper on which pupils draw by tapping the points where its lines cross. It is a chart with four permanent categories: the points that can
/// be tapped, the tapped points, and the right and the wrong points after marking.
/// </summary>
public sealed class SquaredPaper : Component, ISharedWidget
{
    public const string DotCategory = "Default",
        TappedCategory = "Change",
        RightCategory = "Right",
        WrongCategory = "Wrong";
    const double Width = 900,
        PointRadius = 17,
        MarkedPointRadius = 24;

    int minCoordinate,
        maxCoordinate;
    GraphChart Chart => (GraphChart)Owner;

    public static GraphChart Make(string name, Action<ChartTap> onTap)
    {
        var paper = new SquaredPaper();
        var chart = new GraphChart(name)
        {
            Size = (Width, Width),
            OnTap = onTap,
            Colour = "",
            FontSize = 44,
            Components = [paper],
            Categories =
            [
                new(DotCategory) { PointColour = Colours.Muted, IsTapGrid = true },
                new(TappedCategory) { PointColour = Pen.Unmarked.Colour, PointRadius = PointRadius },
                new(RightCategory)
                {
                    PointColour = Pen.Right.Colour,
                    PointRadius = MarkedPointRadius,
                    IconName = "icons/check",
                },
                new(WrongCategory)
                {
                    PointColour = Pen.Wrong.Colour,
                    PointRadius = MarkedPointRadius,
                    IconName = "icons/close",
                },
            ],
        };
        paper.Reset();
        return chart;
    }

    public static Vec PointOf(ChartTap tap) => (double.Parse(tap.X, NumberText.Culture), double.Parse(tap.Y, NumberText.Culture));

    /// <summary>
    /// The points that a drag draws: where the finger began, and where it ended. A drag from a drawn point moves only the second drawn point.
    /// </summary>
    public static List<Vec> PointsOfDrag(ChartTap start, ChartTap end, IReadOnlyList<Vec> drawnPoints) =>
        [.. new[] { start.Category == TappedCategory ? drawnPoints[0] : PointOf(start), PointOf(end) }.Distinct()];

    public void Reset()
    {
        Chart.Remove(
            Chart.Categories.Select(category => category.Name).Except([DotCategory, TappedCategory, RightCategory, WrongCategory]).ToList()
        );
        Clear();
        SetRange(0, 10);
    }

    /// <summary>Sets the smallest and the largest whole number on both axes.</summary>
    public void SetRange(int minCoordinate, int maxCoordinate)
    {
        (this.minCoordinate, this.maxCoordinate) = (minCoordinate, maxCoordinate);
        var numberCount = maxCoordinate - minCoordinate + 1;
        foreach (var axis in new[] { Chart.HorizontalAxis, Chart.VerticalAxis })
            (axis.Origin, axis.Span, axis.ScrollOffset, axis.Divisions) = (minCoordinate, numberCount, -.5, numberCount);
    }

    public void ShowDots()
    {
        var dots = Chart[DotCategory]!;
        dots.Clear();
        for (int x = minCoordinate; x <= maxCoordinate; x++)
        for (int y = minCoordinate; y <= maxCoordinate; y++)
            dots.Add(x, y);
    }

    /// <summary>Removes all points, and the drawings with these names.</summary>
    public void Clear(params string[] drawingNames)
    {
        foreach (var category in new[] { DotCategory, TappedCategory, RightCategory, WrongCategory })
            Chart[category]!.Clear();
        Chart.Remove(drawingNames);
    }

    public void AddPoints(string category, params IEnumerable<Vec> points)
    {
        foreach (var point in points)
            Chart[category]!.Add(point.X, point.Y);
    }

    // ---- drawing lines; a new line replaces the one with the same name

    ChartCategory StartLine(string drawingName, Pen pen)
    {
        Chart.Remove(drawingName);
        return Chart.Add(
            new(drawingName)
            {
                LineColour = pen.Colour,
                LineThickness = 8,
                IsDashed = pen.IsDashed,
                KeepsInsertionOrder = true,
            }
        );
    }

    public void DrawPath(string drawingName, Pen pen, params IEnumerable<Vec> points)
    {
        var path = StartLine(drawingName, pen);
        foreach (var point in points)
            path.Add(point.X, point.Y);
    }

    public void DrawCircle(string drawingName, Pen pen, Vec centre, double radius)
    {
        const double controlPointRatio = .5523; // a Bézier curve looks like a quarter of a circle if its control points are this far from its ends, measured in radii
        var circle = StartLine(drawingName, pen);
        circle.StartCurve(centre.X + radius, centre.Y);
        for (Vec startOffset = (radius, 0); circle.Count < 5; startOffset = startOffset.Rotated(90))
        {
            var endOffset = startOffset.Rotated(90);
            circle.CurveTo(
                centre + startOffset + endOffset * controlPointRatio,
                centre + endOffset + startOffset * controlPointRatio,
                centre + endOffset
            );
        }
    }

    /// <summary>Writes letters beside points. If a colour is given, the points are drawn, too.</summary>
    public void AddLetters(IEnumerable<(Vec Position, string Letter, Vec Direction)> letters, string colour = "")
    {
        var name = $"letters{colour}";
        var category = Chart[name] ?? Chart.Add(new(name) { PointColour = colour, PointRadius = 12 });
        foreach (var (position, letter, direction) in letters)
            category.Add(position.X, position.Y, label: letter, labelDirection: direction);
    }

    /// <summary>Draws the line through two points, across the whole paper.</summary>
    public void DrawLine(string drawingName, Pen pen, Vec firstPoint, Vec secondPoint)
    {
        var line = StartLine(drawingName, pen);
        foreach (var end in ExtendLine(firstPoint, secondPoint))
            line.Add(end.X, end.Y);
    }

    /// <summary>Shades the paper on one side of the line through two points.</summary>
    public void ShadeSide(string drawingName, string colour, Vec firstPoint, Vec secondPoint, LineSide side)
    {
        var area = StartLine(drawingName, new(""));
        area.FillColour = colour;
        if (firstPoint.X == secondPoint.X)
            foreach (var x in new[] { firstPoint.X, side == LineSide.Right ? maxCoordinate + 1 : minCoordinate - 1 })
                area.Add(x, maxCoordinate + 1);
        else
        {
            var ends = ExtendLine(firstPoint, secondPoint).OrderBy(end => end.X).ToList();
            // the ends of a steep line are above and below the paper, but the shaded area must also reach the paper's left and right edges
            area.Add(Math.Min(ends[0].X, minCoordinate - 1), ends[0].Y);
            foreach (var end in ends)
                area.Add(end.X, end.Y);
            area.Add(Math.Max(ends[1].X, maxCoordinate + 1), ends[1].Y);
        }
        area.FillsUpwards = firstPoint.X != secondPoint.X && side == LineSide.Right;
    }

    /// <summary>Returns the ends of a line that runs through both points and across the whole paper. The ends lie outside the paper.</summary>
    Vec[] ExtendLine(Vec firstPoint, Vec secondPoint)
    {
        var offset = (secondPoint - firstPoint) * ((maxCoordinate - minCoordinate + 2) * 2 / (secondPoint - firstPoint).Length);
        return [firstPoint - offset, firstPoint + offset];
    }
}
