using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// Creates a card with a bar chart: a bar with its value for each group, and the total below the title. In Arabic the first bar is on the right.
/// </summary>
public static class BarFiller
{
    /// <summary>The largest number of bars in one chart, so that their names stay readable. More groups are divided among several charts.</summary>
    const int MaxBarsPerChart = 9;

    /// <param name="total">The total of all groups, if that is less than the sum of their values.</param>
    public static Picture Create(
        string titleTerm,
        string horizontalAxisTerm,
        IReadOnlyList<(string Name, int Value)> groups,
        string colour = Colours.Blue,
        int? total = null
    )
    {
        var chartCount = Math.Max(1, (groups.Count + MaxBarsPerChart - 1) / MaxBarsPerChart);
        var highestValue = groups.Select(group => group.Value).DefaultIfEmpty().Max();
        return Card([
                TranslatedText(titleTerm, bold: true, align: LayoutDirection.AlignStart),
                Label(
                    Terms.Format("ChartTotal", NumberText.Format(total ?? groups.Sum(group => group.Value))),
                    Sizes.SmallFontSize,
                    Colours.Muted,
                    align: LayoutDirection.AlignStart
                ),
                .. groups
                    .Chunk(Math.Max(1, (groups.Count + chartCount - 1) / chartCount))
                    .Select(groupsInChart => CreateChart(titleTerm, horizontalAxisTerm, groupsInChart, highestValue, colour)),
            ])
            .Configure(card => (card.Name, card.GetRequired<Column>().Spacing) = (titleTerm, (0, 12)));
    }

    static BarChart CreateChart(
        string titleTerm,
        string horizontalAxisTerm,
        IReadOnlyList<(string Name, int Value)> groups,
        int highestValue,
        string colour
    )
    {
        var title = TextLocaliser.Translate(titleTerm);
        var chart = new BarChart
        {
            Size = (0, 460),
            Colour = "",
            FontSize = 34,
            ShowsValues = true,
            WrapsNames = true,
            HorizontalAxis = { Title = TextLocaliser.Translate(horizontalAxisTerm) },
        };
        chart.VerticalAxis.SetRange(highestValue);
        chart.AddCategory(title, colour);
        foreach (var (i, group) in (Language.IsArabic ? groups.Reverse() : groups).Index())
        {
            chart.AddGroup(group.Name);
            chart.SetValue(title, i, group.Value);
        }
        return chart;
    }

    /// <summary>Makes an axis run from 0 to a round number above the largest value.</summary>
    public static void SetRange(this ChartAxis axis, int largestValue, int minimumSpan = 0)
    {
        axis.Span = Math.Max(minimumSpan, getAxis_Y_MaxVal(largestValue));
        axis.Divisions = axis.Span % 5 == 0 ? 5 : 4;
    }

    /// <summary>The round number above a value at which an axis ends: 5, 10, 12, 25, 50, 100, 125, 250 and so on.</summary>
    public static long getAxis_Y_MaxVal(int maxVal)
    {
        var limit = 10L;
        while (limit <= maxVal)
            limit *= 10;
        while (limit > 4 && limit / 2 > maxVal)
            limit /= 2;
        return limit <= 4 ? 5
            : limit < 10 ? 10
            : limit;
    }
}
