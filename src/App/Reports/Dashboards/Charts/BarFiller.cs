using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A bar for each group, with its number, and below the title what they make together. The first one stands where reading begins.</summary>
public static class BarFiller
{
    /// <summary>With more bars beside each other nobody could read their names.</summary>
    const int MostBeside = 9;

    /// <param name="total">What they make together, if that is less than their sum.</param>
    public static Picture Make(
        string titleTerm,
        string groupsTerm,
        IReadOnlyList<(string Name, int Value)> groups,
        string colour = Colours.Blue,
        int? total = null
    )
    {
        var lines = Math.Max(1, (groups.Count + MostBeside - 1) / MostBeside);
        var highest = groups.Select(group => group.Value).DefaultIfEmpty().Max();
        return Card([
                Words(titleTerm, bold: true, align: Side.AtStart),
                Label(
                    Terms.Filled("ChartTotal", NumberText.Of(total ?? groups.Sum(group => group.Value))),
                    Sizes.SmallText,
                    Colours.Faint,
                    align: Side.AtStart
                ),
                .. groups
                    .Chunk(Math.Max(1, (groups.Count + lines - 1) / lines))
                    .Select(some => Bars(titleTerm, groupsTerm, some, highest, colour)),
            ])
            .With(card => (card.Name, card.Need<Column>().Spacing) = (titleTerm, (0, 12)));
    }

    static BarChart Bars(string titleTerm, string groupsTerm, IReadOnlyList<(string Name, int Value)> groups, int highest, string colour)
    {
        var title = Localised.Words(titleTerm);
        var chart = new BarChart
        {
            Size = (0, 460),
            Colour = "",
            FontSize = 34,
            ShowsValues = true,
            WrapsNames = true,
            Horizontal = { Title = Localised.Words(groupsTerm) },
        };
        chart.Vertical.Reach(highest);
        chart.AddCategory(title, colour);
        foreach (var (i, group) in (Language.IsArabic ? groups.Reverse() : groups).Index())
        {
            chart.AddGroup(group.Name);
            chart.SetValue(title, i, group.Value);
        }
        return chart;
    }

    /// <summary>Makes the axis reach from 0 to a round number above the largest value.</summary>
    public static void Reach(this ChartAxis axis, int largest, int atLeast = 0)
    {
        axis.Span = Math.Max(atLeast, getAxis_Y_MaxVal(largest));
        axis.Divisions = axis.Span % 5 == 0 ? 5 : 4;
    }

    /// <summary>5, 10, 12, 25, 50, 100, 125, 250 and so on.</summary>
    public static long getAxis_Y_MaxVal(int maxVal)
    {
        var top = 10L;
        while (top <= maxVal)
            top *= 10;
        while (top > 4 && top / 2 > maxVal)
            top /= 2;
        return top <= 4 ? 5
            : top < 10 ? 10
            : top;
    }
}
