namespace Vantoq.Runtime;

/// <summary>A tap on a point of a chart: the point's category and its place, as texts.</summary>
public sealed record ChartClick(string Category, string X, string Y)
{
    /// <summary>The other point from which somebody has drawn to this one.</summary>
    public ChartClick? From { get; init; }
}

/// <summary>Points, lines, curves and areas on a grid. The view reports where somebody taps.</summary>
public sealed class GraphChart : AxisChart
{
    const double GridDot = 10,
        SmallestPoint = 14,
        ThinnestLine = 5,
        Reach = 62, // from the middle of a square to its dots
        IconPart = .64;
    readonly List<ChartCategory> categories = [];

    public GraphChart(string name = "")
        : base(name)
    {
        TakesClicks = true;
        Attach(new Taps());
    }

    /// <summary>Names the lines above the data; for charts that nobody taps on.</summary>
    public bool HasLegend { get; init; }

    /// <summary>Called when somebody taps on a point or near it.</summary>
    public Action<ChartClick>? OnTap { get; set; }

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

    /// <summary>The category of this name, or nothing: "chart["Line"]?.Clear()" is safe when there is none.</summary>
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

    // ---- places

    /// <summary>Where a point of the data lies, measured from the chart's middle, y upwards.</summary>
    public Vec PlaceOf(double x, double y)
    {
        var at = Lay(DataSize).At((x, y));
        return (at.X - Size.X / 2, Size.Y / 2 - TitleHeight - at.Y);
    }

    Vec DataSize => (Size.X, Size.Y - TitleHeight);

    sealed class Taps : Component, IPointerDown, IPointerClick
    {
        ChartClick? first;

        ChartClick? Under(Pointer pointer)
        {
            var chart = (GraphChart)Object;
            return chart.PointAt(chart.FromScreen(pointer.Position) + chart.Size * (chart.Pivot - (.5, .5)));
        }

        public void PointerDown(Pointer pointer) => first = Under(pointer);

        public void PointerClick(Pointer pointer)
        {
            if (Under(pointer) is { } hit)
                ((GraphChart)Object).OnTap?.Invoke(hit with { From = first == hit ? null : first });
        }
    }

    /// <summary>The nearest point that can be seen; a mark wins over the grid's dot under it.</summary>
    internal ChartClick? PointAt(Vec fromMiddle)
    {
        var plot = Lay(DataSize);
        Vec at = (fromMiddle.X + Size.X / 2, Size.Y / 2 - TitleHeight - fromMiddle.Y);
        var near =
            from category in categories
            where category is { IsShown: true, PointColour: not "" }
            from point in category.Points
            where IsInSight(point)
            let away = (plot.At((point.X, point.Y)) - at).Length
            where away <= Reach
            orderby Math.Round(away), Diameter(category, point, plot) descending
            select new ChartClick(category.Name, NumberText.Of(point.X), NumberText.Of(point.Y));
        return near.FirstOrDefault();
    }

    bool IsInSight(ChartCategory.Point point) => Horizontal.IsInSight(point.X) && Vertical.IsInSight(point.Y);

    static double Diameter(ChartCategory category, ChartCategory.Point point, Plot plot) =>
        category.IsGrid ? GridDot
        : point.Size >= 0 ? point.Size * Math.Min(plot.Step.X, plot.Step.Y)
        : Math.Max(SmallestPoint, category.PointSize * 2);

    // ---- look

    protected override double AboveData => categories.Exists(category => category.HasLabelsAbove) ? LineHeight * .8 : 0;

    protected override void DrawData(ICanvas canvas, Vec size)
    {
        var legend = HasLegend ? DrawLegend(canvas, [.. categories.Select(c => (c.Name, c.Line))], 0, size.X) : 0;
        using var _ = canvas.Shift((0, legend));
        size -= (0, legend);
        var plot = Lay(size);
        DrawAxes(canvas, plot);
        var shown = categories.Where(c => c.IsShown).ToList();
        foreach (var category in shown.Where(c => c.IsGrid))
            DrawPoints(canvas, plot, category);
        using (canvas.Clip(plot.Corner - (2, 2), plot.Size + (4, 4)))
            foreach (var category in shown)
                DrawLine(canvas, plot, category);
        var placer = DrawNumbers(canvas, plot, size);
        foreach (var category in shown.Where(c => c.Line != ""))
            placer.TakeLine([.. category.Course().Select(plot.At)]);
        foreach (var category in shown.Where(c => !c.IsGrid))
            DrawPoints(canvas, plot, category);
        foreach (var category in shown)
            DrawLetters(canvas, plot, category, placer);
    }

    static void DrawLine(ICanvas canvas, Plot plot, ChartCategory category)
    {
        if (category.Count < 2 || category is { Line: "", Fill: "" })
            return;
        var course = category.Course().Select(plot.At).ToList();
        var edge = category.FillsUp ? plot.Corner.Y : plot.Bottom;
        canvas.Polygon([.. course, (course[^1].X, edge), (course[0].X, edge)], category.Fill);
        canvas.Polygon(course, "", category.Line, Math.Max(ThinnestLine, category.Thickness), closed: false, category.IsDashed);
    }

    void DrawPoints(ICanvas canvas, Plot plot, ChartCategory category)
    {
        foreach (var point in category.Points)
        {
            if (!IsInSight(point))
                continue;
            var (at, radius) = (plot.At((point.X, point.Y)), Diameter(category, point, plot) / 2);
            canvas.Ellipse(at, (radius, radius), category.PointColour);
            if (category.Icon != "")
                canvas.Image(category.Icon, at - (Vec)(radius, radius) * IconPart, (Vec)(radius, radius) * (2 * IconPart), "#FFFFFF");
        }
    }

    void DrawLetters(ICanvas canvas, Plot plot, ChartCategory category, LabelPlacer placer)
    {
        foreach (var point in category.Points.Where(point => point.Label != "" && IsInSight(point)))
        {
            Vec air = (4, 8),
                extent = LabelPlacer.SizeOf(canvas.Measure(point.Label, FontSize, bold: true).X, FontSize) + air;
            var (at, radius) = (plot.At((point.X, point.Y)), Diameter(category, point, plot) / 2);
            var place = category.HasLabelsAbove
                ? at - (0, radius + FontSize * .6)
                : placer.Beside(at, radius + 4, extent, (point.Towards.X, -point.Towards.Y));
            canvas.Text(point.Label, place, FontSize, Ink, bold: true);
        }
    }
}
