using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// Creates a card with pie charts that show how marks are distributed over five ranges, with one
/// legend for all charts. A distribution without marks gets a line of text in place of a chart.
/// </summary>
static class ChartsFillerTest
{
    static readonly string[] rangeColours = [Colours.Red, Colours.Orange, Colours.Yellow, Colours.Lime, Colours.Green];
    const double PieHeight = 510;

    /// <param name="highestMark">The highest possible mark.</param>
    /// <param name="distributions">
    /// For each chart, the percentage of marks in each range, the lowest range first; all 0 if there are no marks.
    /// </param>
    public static Picture Create(Text title, int highestMark, params (string NameTerm, IReadOnlyList<double> Percentages)[] distributions)
    {
        // the key is true for distributions with marks, and false for distributions without marks
        var distributionsByHasMarks = distributions.ToLookup(distribution => distribution.Percentages.Sum() > 0);
        return Card([
            title,
            .. distributionsByHasMarks[true].Any() ? [CreateLegend(highestMark)] : Array.Empty<SceneObject>(),
            .. distributionsByHasMarks[true]
                .Chunk(2)
                .Select(pair =>
                    SideBySide([.. pair.Select(distribution => CreatePie(distribution.NameTerm, distribution.Percentages, highestMark))])
                ),
            .. distributionsByHasMarks[false].Select(distribution => LabelledValue(distribution.NameTerm, "ChartNoMarks")),
        ]);
    }

    static SceneObject CreateLegend(int highestMark) =>
        new("Legend")
        {
            Size = (0, 60),
            Components = [LayoutDirection.Row(10)],
            Children = [.. rangeColours.Select((colour, i) => CreateLegendEntry(colour, FormatRange(i, highestMark)))],
        };

    static SceneObject CreateLegendEntry(string colour, string range) =>
        new()
        {
            Size = (0, 60),
            Children =
            [
                new Picture
                {
                    Placement = LayoutDirection.AtStart(0, 36, 36),
                    Colour = colour,
                    CornerRadius = 8,
                    AcceptsClicks = false,
                },
                Label(range, Sizes.SmallFontSize, align: LayoutDirection.AlignStart).WithPlacement(LayoutDirection.Fill(48)),
            ],
        };

    static string FormatRange(int rangeIndex, int highestMark) =>
        $"{NumberText.Format(highestMark / 5 * rangeIndex)}-{NumberText.Format(highestMark / 5 * (rangeIndex + 1))}";

    /// <summary>Creates a pie chart. If all marks are in one range, the chart shows that range, because "100%" would look like a mark.</summary>
    static SceneObject CreatePie(string nameTerm, IReadOnlyList<double> percentages, int highestMark)
    {
        var isInOneRange = percentages.Count(percentage => percentage > 0) == 1;
        var pie = new PieChart
        {
            Placement = Placement.Fill(0, 60),
            Colour = "",
            FontSize = Sizes.SmallFontSize,
            ShowsNames = isInOneRange,
            HasLegend = false,
            ShowsValues = !isInOneRange,
            Suffix = "%",
            Decimals = 0,
            MinLabelAngle = 18,
        };
        foreach (var (i, percentage) in percentages.Index())
            pie.Add(FormatRange(i, highestMark), rangeColours[i], percentage);
        var name = TranslatedText(nameTerm, Sizes.SmallFontSize)
            .Configure(text => (text.Placement, text.MaxFontSize) = (new((0, 0), (1, 0), (.5, 0), (0, 0), (0, 56)), Sizes.SmallFontSize));
        return new(nameTerm) { Size = (0, PieHeight), Children = [pie, name] };
    }
}
