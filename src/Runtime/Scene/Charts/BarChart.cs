namespace Vantoq.Runtime;

/// <summary>Bars in groups: one of each category stands in every group.</summary>
public sealed class BarChart : AxisChart
{
    const double Rounding = 8;
    readonly List<string> groups = [];
    readonly List<(string Name, string Colour)> categories = [];
    readonly Dictionary<(string Category, int Group), double> values = [];
    bool showsValues, hasLegend = true;
    int? valueDigits;
    IReadOnlyList<string> barColours = [];

    public BarChart(string name = "") : base(name) => Horizontal.Divisions = 0;

    /// <summary>Writes each bar's value above it.</summary>
    public bool ShowsValues { get => showsValues; set => Set(ref showsValues, value, Change.Look); }
    public int? ValueDigits { get => valueDigits; set => Set(ref valueDigits, value, Change.Look); }
    /// <summary>Names the colours where there are several categories.</summary>
    public bool HasLegend { get => hasLegend; set => Set(ref hasLegend, value, Change.Look); }
    /// <summary>Colours for the single bars in turn, in place of their category's.</summary>
    public IReadOnlyList<string> BarColours { get => barColours; set => Set(ref barColours, value, Change.Look); }

    public IReadOnlyList<string> Groups => groups;
    public IReadOnlyList<string> Categories => [.. categories.Select(c => c.Name)];

    public void SetRange(double lowest, double highest) => (Vertical.Origin, Vertical.Span) = (lowest, highest - lowest);

    public void Clear()
    {
        groups.Clear();
        categories.Clear();
        values.Clear();
        Redraw();
    }
    public void AddGroup(string name)
    {
        groups.Add(name);
        Redraw();
    }
    public void AddCategory(string name, string colour)
    {
        if (categories.Exists(c => c.Name == name)) throw new InvalidOperationException($"{Path} has a category \"{name}\" already.");
        categories.Add((name, colour));
        Redraw();
    }
    /// <summary>Groups may share a name, so they go by their place.</summary>
    public void SetValue(string category, int group, double value)
    {
        if (group < 0 || group >= groups.Count || !categories.Exists(c => c.Name == category)) throw new ArgumentException($"{Path} has no bar \"{category}\" in group {group}.");
        values[(category, group)] = value;
        Redraw();
    }
    public void SetValue(string category, string group, double value) => SetValue(category, groups.IndexOf(group), value);
    public double ValueOf(string category, int group) => values.GetValueOrDefault((category, group));

    protected override void DrawData(ICanvas canvas, Vec size)
    {
        var legend = HasLegend && categories.Count > 1 ? DrawLegend(canvas, categories, 0, size.X) : 0;
        using (canvas.Shift((0, legend))) DrawBars(canvas, (size.X, size.Y - legend));
    }

    void DrawBars(ICanvas canvas, Vec size)
    {
        var plot = Lay(size);
        DrawAxes(canvas, plot);
        if (groups.Count == 0) return;
        double room = plot.Size.X / groups.Count, width = Math.Min(90, room * .76 / Math.Max(1, categories.Count)), floor = plot.Y(Vertical.Crossing);
        var nameSize = FittingSize(canvas, groups, room * .94);
        var valueSize = FittingSize(canvas, values.Values.Select(v => ChartNumber.Text(v, ValueDigits)), width);
        for (int g = 0; g < groups.Count; g++)
        {
            var middle = plot.Corner.X + (g + .5) * room;
            for (int c = 0; c < categories.Count; c++)
                DrawBar(canvas, plot, floor, middle + (c - categories.Count / 2.0) * width, width, values.GetValueOrDefault((categories[c].Name, g)), ColourOf(g, c), valueSize);
            canvas.Text(groups[g], (middle, plot.Bottom + LineHeight / 2 + 4), nameSize, Ink);
        }
    }
    string ColourOf(int group, int category) => barColours.Count == 0 ? categories[category].Colour : barColours[(category * groups.Count + group) % barColours.Count];

    void DrawBar(ICanvas canvas, Plot plot, double floor, double left, double width, double value, string colour, double textSize)
    {
        var end = plot.Y(Math.Clamp(value, Math.Min(Vertical.From, Vertical.To), Math.Max(Vertical.From, Vertical.To)));
        var (top, height) = (Math.Min(end, floor), Math.Abs(end - floor));
        using (canvas.Clip((left, top), (width, height))) // round at the free end only
            canvas.Rectangle((left + 2, end < floor ? top : top - Rounding), (width - 4, height + Rounding), colour, radius: Rounding);
        if (ShowsValues) canvas.Text(ChartNumber.Text(value, ValueDigits), (left + width / 2, top - textSize * .6), textSize, Ink, bold: true);
    }
}
