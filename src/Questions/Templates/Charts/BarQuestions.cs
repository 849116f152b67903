namespace Vantoq.Questions;

/// <summary>
/// Bars for the variables. The list holds the titles of the axes and of the chart; the groups; the categories; into how many parts the axes are
/// divided; the least and the greatest value; and perhaps one text more, which writes the values on the bars. Where each group is a category of
/// its own, one bar stands in each.
/// </summary>
public class BarQuestions(Template template, List<List<string>> barList, bool checkLimInLabels) : ChartSimpleQuestion(template)
{
    protected virtual IReadOnlyList<string> BarColours => [Colours.Yellow, Colours.Blue, Colours.Orange];

    /// <summary>The values of the bars: all of the first category, then those of the next one.</summary>
    protected virtual List<double> Bars => yBarPoints(checkLimInLabels).ConvertAll(value => (double)value);

    protected virtual double Bound(string text) => Whole(text);

    protected override Chart Chart()
    {
        List<string> titles = Words(barList[0]),
            groups = Words(barList[1]),
            categories = Words(barList[2]);
        var chart = new BarChart("bars")
        {
            Size = (1000, 680),
            Colour = "",
            FontSize = 34,
            Title = titles.ElementAtOrDefault(2) ?? "",
            ShowsValues = barList.Count > 5 && barList[5].Count == 1,
        };
        (chart.Horizontal.Title, chart.Vertical.Title, chart.Vertical.Divisions) = (titles[0], titles[1], Whole(barList[3][1]));
        chart.SetRange(Bound(barList[4][0]), Bound(barList[4][1]));
        var bars = Bars;
        if (categories.Count > 1 && categories.SequenceEqual(groups))
            (categories, bars) = ([titles[1]], [.. groups.Select((_, i) => bars[i * groups.Count + i])]);
        foreach (var group in groups)
            chart.AddGroup(group);
        for (int i = 0; i < categories.Count; i++)
            chart.AddCategory(categories[i], BarColours[i]);
        var each = bars.Count / categories.Count;
        for (int i = 0; i < each * categories.Count; i++)
            chart.SetValue(categories[i / each], i % each, bars[i]);
        return chart;
    }

    public override string getQuestionString(bool withTextAndImage) =>
        WithList(base.getQuestionString(withTextAndImage), barList, checkLimInLabels ? "true" : "false");
}

/// <summary>Bars with decimals. Their bounds can be formulas, and every bar can have a colour of its own.</summary>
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
    protected override List<double> Bars => [.. (labels ?? []).Select(label => variables[VariableIn(label)])];

    protected override double Bound(string text) =>
        NumberText.Read(doOperatorAndFillVarsSpical(text)) ?? throw new FormatException($"{this}: \"{text}\" is no bound for bars.");

    protected override Chart Chart()
    {
        var chart = (BarChart)base.Chart();
        (chart.ValueDigits, chart.Vertical.Digits, chart.HasLegend) = (FractionDigits, FractionDigits, !hideCategoryImage);
        if (changeBarObjColor)
            chart.BarColours = BarColours;
        return chart;
    }
}
