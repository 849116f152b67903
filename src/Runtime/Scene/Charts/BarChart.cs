namespace Vantoq.Runtime;

/// <summary>A bar chart. Its bars stand in groups, and each group has one bar for every category.</summary>
public sealed class BarChart : AxisChart
{
    const double BarCornerRadius = 8,
        MaxBarWidth = 90,
        MinNameFontSize = 28;
    readonly List<string> groups = [];
    readonly List<(string Name, string Colour)> categories = [];
    readonly Dictionary<(string Category, int Group), double> values = [];
    bool showsValues,
        wrapsNames,
        hasLegend = true;
    int? valueDecimals;
    IReadOnlyList<string> barColours = [];

    public BarChart(string name = "")
        : base(name) => HorizontalAxis.Divisions = 0;

    /// <summary>Whether each bar's value is written at the bar's end.</summary>
    public bool ShowsValues
    {
        get => showsValues;
        set => Set(ref showsValues, value, Change.Appearance);
    }
    public int? ValueDecimals
    {
        get => valueDecimals;
        set => Set(ref valueDecimals, value, Change.Appearance);
    }

    /// <summary>Whether long group names wrap to a second line, and may end with "…". If not, they get smaller letters.</summary>
    public bool WrapsNames
    {
        get => wrapsNames;
        set => Set(ref wrapsNames, value, Change.Appearance);
    }

    /// <summary>Whether a legend names the categories' colours if there are several categories.</summary>
    public bool HasLegend
    {
        get => hasLegend;
        set => Set(ref hasLegend, value, Change.Appearance);
    }

    /// <summary>Colours for single bars, in place of the categories' colours: first all bars of the first category, then those of the next.</summary>
    public IReadOnlyList<string> BarColours
    {
        get => barColours;
        set => Set(ref barColours, value, Change.Appearance);
    }

    public IReadOnlyList<string> Groups => groups;
    public IReadOnlyList<string> Categories => [.. categories.Select(c => c.Name)];

    public void SetRange(double minimum, double maximum) => (VerticalAxis.Origin, VerticalAxis.Span) = (minimum, maximum - minimum);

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

    /// <summary>Sets the value of one bar. The group is given by its index, because several groups may have the same name.</summary>
    public void SetValue(string category, int groupIndex, double value)
    {
        if (groupIndex < 0 || groupIndex >= groups.Count || !categories.Exists(c => c.Name == category))
            throw new ArgumentException($"{Path} has no bar \"{category}\" in group {groupIndex}.");
        values[(category, groupIndex)] = value;
        Redraw();
    }

    public void SetValue(string category, string groupName, double value) => SetValue(category, groups.IndexOf(groupName), value);

    public double ValueOf(string category, int groupIndex) => values.GetValueOrDefault((category, groupIndex));

    protected override void DrawData(ICanvas canvas, Vec size)
    {
        var legendHeight = HasLegend && categories.Count > 1 ? DrawLegend(canvas, categories, 0, size.X) : 0;
        using (canvas.PushTransform((0, legendHeight)))
            DrawBars(canvas, (size.X, size.Y - legendHeight));
    }

    void DrawBars(ICanvas canvas, Vec size)
    {
        var plot = LayOutPlot(size);
        var groupWidth = plot.Size.X / Math.Max(1, groups.Count);
        var names = BarNames.ShortenToFit(groups, name => canvas.MeasureText(name, FontSize).X, groupWidth * .94);
        var nameFontSize = FontSizeThatFits(canvas, names, groupWidth * .94);
        Vec? availableNameSize = null;
        if (WrapsNames && nameFontSize < MinNameFontSize)
        {
            plot = LayOutPlot(size, labelLines: 2);
            (nameFontSize, availableNameSize) = (MinNameFontSize, (groupWidth * .94, plot.LabelHeight));
        }
        DrawAxes(canvas, plot);
        DrawLabelsAndTitles(canvas, plot, size);
        var barWidth = Math.Min(MaxBarWidth, groupWidth * .76 / Math.Max(1, categories.Count));
        var valueFontSize = FontSizeThatFits(canvas, values.Values.Select(v => ChartNumber.Format(v, ValueDecimals)), barWidth);
        for (int groupIndex = 0; groupIndex < groups.Count; groupIndex++)
        {
            var groupCentre = plot.TopLeft.X + (groupIndex + .5) * groupWidth;
            canvas.Text(
                names[groupIndex],
                (groupCentre, plot.Bottom + plot.LabelHeight / 2 + 4),
                nameFontSize,
                TextColour,
                availableSize: availableNameSize
            );
            for (int categoryIndex = 0; categoryIndex < categories.Count; categoryIndex++)
            {
                var value = ValueOf(categories[categoryIndex].Name, groupIndex);
                Vec barEnd = (groupCentre + (categoryIndex - (categories.Count - 1) / 2.0) * barWidth, plot.YOf(VerticalAxis.Clamp(value)));
                DrawBar(canvas, barEnd, plot.YOf(VerticalAxis.CrossingValue), barWidth, ColourOf(groupIndex, categoryIndex));
                if (ShowsValues)
                    canvas.Text(
                        ChartNumber.Format(value, ValueDecimals),
                        barEnd - (0, valueFontSize * .6),
                        valueFontSize,
                        TextColour,
                        isBold: true
                    );
            }
        }
    }

    /// <summary>Draws a bar from the axis to its free end. Only the free end has round corners. Bars of negative values go downwards.</summary>
    static void DrawBar(ICanvas canvas, Vec freeEnd, double baselineY, double width, string colour)
    {
        var (top, height) = (Math.Min(freeEnd.Y, baselineY), Math.Abs(freeEnd.Y - baselineY));
        using (canvas.PushClip((freeEnd.X - width / 2, top), (width, height)))
            canvas.Rectangle(
                (freeEnd.X - width / 2 + 2, freeEnd.Y < baselineY ? top : top - BarCornerRadius),
                (width - 4, height + BarCornerRadius),
                colour,
                cornerRadius: BarCornerRadius
            );
    }

    /// <summary>The colour of a bar: its category's, or its own from <see cref="BarColours"/>.</summary>
    string ColourOf(int groupIndex, int categoryIndex) =>
        BarColours.Count == 0
            ? categories[categoryIndex].Colour
            : BarColours[(categoryIndex * groups.Count + groupIndex) % BarColours.Count];
}
