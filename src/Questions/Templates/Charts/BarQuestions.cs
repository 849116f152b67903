namespace Vantoq.Questions;

/// <summary>
/// Shows the question's variables as a bar chart. barList holds: [0] the titles of the axes and the chart, [1] the groups, [2] the categories, [3]
/// the numbers of divisions of the axes, [4] the smallest and the greatest value, [5] a single text if the bars show their values. If the categories
/// equal the groups, each group has a single bar. With checkLimInLabels, the labels name the variables that hold the bars' heights.
/// </summary>
public class BarQuestions(Template template, List<List<string>> barList, bool checkLimInLabels) : ChartSimpleQuestion(template)
{
    protected virtual IReadOnlyList<string> BarColours => [Colours.Yellow, Colours.Blue, Colours.Orange];

    /// <summary>The values of the bars: first those of the first category, one for each group, then those of the next category.</summary>
    protected virtual List<double> BarValues => yBarPoints(checkLimInLabels).ConvertAll(value => (double)value);

    protected virtual double ParseBound(string text) => ParseInteger(text);

    protected override Chart CreateChart()
    {
        List<string> titles = TextsWithoutHashes(barList[0]),
            groups = TextsWithoutHashes(barList[1]),
            categories = TextsWithoutHashes(barList[2]);
        var chart = new BarChart("bars")
        {
            Size = (1000, 680),
            Colour = "",
            FontSize = 34,
            Title = titles.ElementAtOrDefault(2) ?? "",
            ShowsValues = barList.Count > 5 && barList[5].Count == 1,
        };
        (chart.HorizontalAxis.Title, chart.VerticalAxis.Title, chart.VerticalAxis.Divisions) = (
            titles[0],
            titles[1],
            ParseInteger(barList[3][1])
        );
        chart.SetRange(ParseBound(barList[4][0]), ParseBound(barList[4][1]));
        var bars = BarValues;
        if (categories.Count > 1 && categories.SequenceEqual(groups))
            // groups and categories have the same names: each group keeps only its bar from the category with its own name, and these bars form a
            // single category
            (categories, bars) = ([titles[1]], [.. groups.Select((_, i) => bars[i * groups.Count + i])]);
        foreach (var group in groups)
            chart.AddGroup(group);
        for (int i = 0; i < categories.Count; i++)
            chart.AddCategory(categories[i], BarColours[i]);
        var barsPerCategory = bars.Count / categories.Count;
        for (int i = 0; i < barsPerCategory * categories.Count; i++)
            chart.SetValue(categories[i / barsPerCategory], i % barsPerCategory, bars[i]);
        return chart;
    }

    public override string getQuestionString(bool withTextAndImage) =>
        InsertChartList(base.getQuestionString(withTextAndImage), barList, checkLimInLabels ? "true" : "false");
}

/// <summary>
/// A bar chart with decimal values. The bounds of the value axis can be formulas. With changeBarObjColor, each bar has its own colour. With
/// hideCategoryImage, there is no legend.
/// </summary>
public class BarQuestionsFrac(
    Template template,
    List<List<string>> barList,
    bool checkLimInLabels,
    int FractionDigits,
    bool changeBarObjColor,
    bool hideCategoryImage
) : BarQuestions(template, barList, checkLimInLabels)
{
    protected override IReadOnlyList<string> BarColours => [Colours.Yellow, Colours.Red, Colours.Orange, Colours.Blue, Colours.Green];
    protected override List<double> BarValues => [.. (labels ?? []).Select(label => variables[VariableIndexIn(label)])];

    protected override double ParseBound(string text) =>
        NumberText.ParseOrNull(doOperatorAndFillVarsSpical(text)) ?? throw new FormatException($"{this}: \"{text}\" is no bound for bars.");

    protected override Chart CreateChart()
    {
        var chart = (BarChart)base.CreateChart();
        (chart.ValueDecimals, chart.VerticalAxis.Decimals, chart.HasLegend) = (FractionDigits, FractionDigits, !hideCategoryImage);
        if (changeBarObjColor)
            chart.BarColours = BarColours;
        return chart;
    }
}
