namespace Vantoq.Runtime;

/// <summary>A tap on a chart's point: the name of the point's category, and its coordinates as texts.</summary>
public sealed record ChartTap(string Category, string X, string Y)
{
    /// <summary>The point where the pointer went down, if the user has dragged from there to this point.</summary>
    public ChartTap? DragStart { get; init; }
}

/// <summary>A coordinate system with points, lines, curves and areas, on whose points the user can tap.</summary>
public sealed class GraphChart : AxisChart
{
    const double GridDotDiameter = 10,
        MinPointDiameter = 14,
        MinLineThickness = 5,
        TapRadius = 62, // how far from a point a tap still counts: from the middle of a grid square to the dots at its corners
        IconShare = .64;
    readonly List<ChartCategory> categories = [];

    public GraphChart(string name = "")
        : base(name)
    {
        AcceptsClicks = true;
        Attach(new TapHandler());
    }

    /// <summary>Whether a legend above the data names the lines. Taps aren't located correctly in charts with a legend.</summary>
    public bool HasLegend { get; init; }

    /// <summary>Called when the user taps on a point or near it.</summary>
    public Action<ChartTap>? OnTap { get; set; }

    // ---- categories

    public IReadOnlyList<ChartCategory> Categories
    {
        get => categories;
        init
        {
            foreach (var category in value)
                Add(category);
        }
    }

    /// <summary>The category with this name; null if there is none.</summary>
    public ChartCategory? this[string name] => categories.Find(c => c.Name == name);

    public ChartCategory Add(ChartCategory category)
    {
        if (this[category.Name] != null)
            throw new InvalidOperationException($"{Path} has a category \"{category.Name}\" already.");
        category.Chart = this;
        categories.Add(category);
        Redraw();
        return category;
    }

    public void Remove(params IEnumerable<string> names)
    {
        if (categories.RemoveAll(c => names.Contains(c.Name)) > 0)
            Redraw();
    }

    // ---- positions and taps

    /// <summary>Converts coordinates of the axes to a position measured from the chart's centre, with y upwards.</summary>
    public Vec PositionOf(double x, double y)
    {
        var plotPoint = LayOutPlot(DataSize).PointOf((x, y));
        return (plotPoint.X - Size.X / 2, Size.Y / 2 - TitleHeight - plotPoint.Y);
    }

    /// <summary>The chart's size without its title.</summary>
    Vec DataSize => (Size.X, Size.Y - TitleHeight);

    sealed class TapHandler : Component, IPointerDown, IPointerClick
    {
        ChartTap? pressedPoint;

        ChartTap? FindPointUnder(Pointer pointer)
        {
            var chart = (GraphChart)Owner;
            return chart.FindPointNear(chart.FromScreen(pointer.Position) + chart.Size * (chart.Pivot - (.5, .5)));
        }

        public void OnPointerDown(Pointer pointer) => pressedPoint = FindPointUnder(pointer);

        public void OnPointerClick(Pointer pointer)
        {
            if (FindPointUnder(pointer) is { } releasedPoint)
                ((GraphChart)Owner).OnTap?.Invoke(releasedPoint with { DragStart = pressedPoint == releasedPoint ? null : pressedPoint });
        }
    }

    /// <summary>
    /// The visible point closest to a position, which is measured from the chart's centre; null if no point is near. Of two points in one place, the
    /// larger one counts.
    /// </summary>
    internal ChartTap? FindPointNear(Vec positionFromCentre)
    {
        var plot = LayOutPlot(DataSize);
        Vec tapPosition = (positionFromCentre.X + Size.X / 2, Size.Y / 2 - TitleHeight - positionFromCentre.Y);
        var nearbyPoints =
            from category in categories
            where category is { IsShown: true, PointColour: not "" }
            from point in category.Points
            where IsInRange(point)
            let distance = (plot.PointOf((point.X, point.Y)) - tapPosition).Length
            where distance <= TapRadius
            orderby Math.Round(distance), DiameterOf(category, point, plot) descending
            select new ChartTap(category.Name, NumberText.Format(point.X), NumberText.Format(point.Y));
        return nearbyPoints.FirstOrDefault();
    }

    bool IsInRange(ChartCategory.Point point) => HorizontalAxis.IsInRange(point.X) && VerticalAxis.IsInRange(point.Y);

    static double DiameterOf(ChartCategory category, ChartCategory.Point point, Plot plot) =>
        category.IsTapGrid ? GridDotDiameter
        : point.Diameter >= 0 ? point.Diameter * Math.Min(plot.UnitSize.X, plot.UnitSize.Y)
        : Math.Max(MinPointDiameter, category.PointRadius * 2);

    // ---- look

    protected override double SpaceAboveData => categories.Exists(category => category.HasLabelsAbove) ? LineHeight * .8 : 0;

    protected override void DrawData(ICanvas canvas, Vec size)
    {
        var legendHeight = HasLegend ? DrawLegend(canvas, [.. categories.Select(c => (c.Name, c.LineColour))], 0, size.X) : 0;
        using var _ = canvas.PushTransform((0, legendHeight));
        size -= (0, legendHeight);
        var plot = LayOutPlot(size);
        DrawAxes(canvas, plot);
        var visibleCategories = categories.Where(c => c.IsShown).ToList();
        foreach (var category in visibleCategories.Where(c => c.IsTapGrid))
            DrawPoints(canvas, plot, category);
        using (canvas.PushClip(plot.TopLeft - (2, 2), plot.Size + (4, 4)))
            foreach (var category in visibleCategories)
                DrawLineAndArea(canvas, plot, category);
        var placer = DrawLabelsAndTitles(canvas, plot, size);
        foreach (var category in visibleCategories.Where(c => c.LineColour != ""))
            placer.OccupyLine([.. category.LinePoints().Select(plot.PointOf)]);
        foreach (var category in visibleCategories.Where(c => !c.IsTapGrid))
            DrawPoints(canvas, plot, category);
        foreach (var category in visibleCategories)
            DrawPointLabels(canvas, plot, category, placer);
    }

    static void DrawLineAndArea(ICanvas canvas, Plot plot, ChartCategory category)
    {
        if (category.Count < 2 || category is { LineColour: "", FillColour: "" })
            return;
        var linePoints = category.LinePoints().Select(plot.PointOf).ToList();
        var fillEdge = category.FillsUpwards ? plot.TopLeft.Y : plot.Bottom;
        canvas.Polygon([.. linePoints, (linePoints[^1].X, fillEdge), (linePoints[0].X, fillEdge)], category.FillColour);
        canvas.Polygon(
            linePoints,
            "",
            category.LineColour,
            Math.Max(MinLineThickness, category.LineThickness),
            isClosed: false,
            category.IsDashed
        );
    }

    void DrawPoints(ICanvas canvas, Plot plot, ChartCategory category)
    {
        foreach (var point in category.Points)
        {
            if (!IsInRange(point))
                continue;
            var (centre, radius) = (plot.PointOf((point.X, point.Y)), DiameterOf(category, point, plot) / 2);
            canvas.Ellipse(centre, (radius, radius), category.PointColour);
            if (category.IconName != "")
                canvas.Image(
                    category.IconName,
                    centre - (Vec)(radius, radius) * IconShare,
                    (Vec)(radius, radius) * (2 * IconShare),
                    "#FFFFFF"
                );
        }
    }

    void DrawPointLabels(ICanvas canvas, Plot plot, ChartCategory category, LabelPlacer placer)
    {
        foreach (var point in category.Points.Where(point => point.Label != "" && IsInRange(point)))
        {
            Vec padding = (4, 8),
                labelSize = LabelPlacer.LetterSizeOf(canvas.MeasureText(point.Label, FontSize, isBold: true).X, FontSize) + padding;
            var (centre, radius) = (plot.PointOf((point.X, point.Y)), DiameterOf(category, point, plot) / 2);
            var labelPosition = category.HasLabelsAbove
                ? centre - (0, radius + FontSize * .6)
                : placer.PlaceBeside(centre, radius + 4, labelSize, (point.LabelDirection.X, -point.LabelDirection.Y));
            canvas.Text(point.Label, labelPosition, FontSize, TextColour, isBold: true);
        }
    }
}
