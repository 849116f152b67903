namespace Vantoq.Runtime;

/// <summary>Bars in groups: one of each category stands in every group.</summary>
public sealed class BarChart : AxisChart
{
    const double Rounding = 8,
        WidestBar = 90,
        SmallestNames = 28;
    readonly List<string> groups = [];
    readonly List<(string Name, string Colour)> categories = [];
    readonly Dictionary<(string Category, int Group), double> values = [];
    bool showsValues,
        wrapsNames,
        hasLegend = true;
    int? valueDigits;
    IReadOnlyList<string> barColours = [];

    public BarChart(string name = "")
        : base(name) => Horizontal.Divisions = 0;

    /// <summary>Writes each bar's value above it.</summary>
    public bool ShowsValues
    {
        get => showsValues;
        set => Set(ref showsValues, value, Change.Look);
    }
    public int? ValueDigits
    {
        get => valueDigits;
        set => Set(ref valueDigits, value, Change.Look);
    }

    /// <summary>Names of groups take a second line, and end with "…", before they are hard to read. Otherwise they stay whole, however small.</summary>
    public bool WrapsNames
    {
        get => wrapsNames;
        set => Set(ref wrapsNames, value, Change.Look);
    }

    /// <summary>Names the colours where there are several categories.</summary>
    public bool HasLegend
    {
        get => hasLegend;
        set => Set(ref hasLegend, value, Change.Look);
    }

    /// <summary>Colours for the single bars in turn, in place of their category's.</summary>
    public IReadOnlyList<string> BarColours
    {
        get => barColours;
        set => Set(ref barColours, value, Change.Look);
    }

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
        if (categories.Exists(c => c.Name == name))
            throw new InvalidOperationException($"{Path} has a category \"{name}\" already.");
        categories.Add((name, colour));
        Redraw();
    }

    /// <summary>Groups are found by their index, because several may share a name.</summary>
    public void SetValue(string category, int group, double value)
    {
        if (group < 0 || group >= groups.Count || !categories.Exists(c => c.Name == category))
            throw new ArgumentException($"{Path} has no bar \"{category}\" in group {group}.");
        values[(category, group)] = value;
        Redraw();
    }

    public void SetValue(string category, string group, double value) => SetValue(category, groups.IndexOf(group), value);

    public double ValueOf(string category, int group) => values.GetValueOrDefault((category, group));

    protected override void DrawData(ICanvas canvas, Vec size)
    {
        var legend = HasLegend && categories.Count > 1 ? DrawLegend(canvas, categories, 0, size.X) : 0;
        using (canvas.Shift((0, legend)))
            DrawBars(canvas, (size.X, size.Y - legend));
    }

    void DrawBars(ICanvas canvas, Vec size)
    {
        var plot = Lay(size);
        var room = plot.Size.X / Math.Max(1, groups.Count);
        var names = BarNames.Fitting(groups, name => canvas.Measure(name, FontSize).X, room * .94);
        var nameSize = FittingSize(canvas, names, room * .94);
        Vec? nameRoom = null;
        if (WrapsNames && nameSize < SmallestNames)
        {
            plot = Lay(size, labelLines: 2);
            (nameSize, nameRoom) = (SmallestNames, (room * .94, plot.LabelHeight));
        }
        DrawAxes(canvas, plot);
        DrawNumbers(canvas, plot, size);
        var width = Math.Min(WidestBar, room * .76 / Math.Max(1, categories.Count));
        var valueSize = FittingSize(canvas, values.Values.Select(v => ChartNumber.Text(v, ValueDigits)), width);
        for (int g = 0; g < groups.Count; g++)
        {
            var middle = plot.Corner.X + (g + .5) * room;
            canvas.Text(names[g], (middle, plot.Bottom + plot.LabelHeight / 2 + 4), nameSize, Ink, room: nameRoom);
            for (int c = 0; c < categories.Count; c++)
            {
                var value = ValueOf(categories[c].Name, g);
                Vec end = (middle + (c - (categories.Count - 1) / 2.0) * width, plot.Y(Vertical.Bound(value)));
                DrawBar(canvas, end, plot.Y(Vertical.Crossing), width, ColourOf(g, c));
                if (ShowsValues)
                    canvas.Text(ChartNumber.Text(value, ValueDigits), end - (0, valueSize * .6), valueSize, Ink, bold: true);
            }
        }
    }

    /// <summary>Round at the free end only, which lies above the floor or below it.</summary>
    static void DrawBar(ICanvas canvas, Vec end, double floor, double width, string colour)
    {
        var (top, height) = (Math.Min(end.Y, floor), Math.Abs(end.Y - floor));
        using (canvas.Clip((end.X - width / 2, top), (width, height)))
            canvas.Rectangle(
                (end.X - width / 2 + 2, end.Y < floor ? top : top - Rounding),
                (width - 4, height + Rounding),
                colour,
                radius: Rounding
            );
    }

    /// <summary>Single colours go along the groups of the first category, then along those of the next.</summary>
    string ColourOf(int group, int category) =>
        BarColours.Count == 0 ? categories[category].Colour : BarColours[(category * groups.Count + group) % BarColours.Count];
}
