using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A line of values over days, the earliest on the left. Where there is no value, there is no point.</summary>
static class StudentDashboardChartFiller
{
    const int LowestTop = 50,
        WideDays = 6;

    /// <param name="highest">What no value can exceed, if there is such a limit; the axis ends there.</param>
    public static Picture Make(
        string titleTerm,
        string daysTerm,
        string unitTerm,
        IReadOnlyList<(DateOnly Day, int? Value)> points,
        int? highest = null
    )
    {
        var isOverYears = points.Count > 0 && points[^1].Day >= points[0].Day.AddYears(1); // then a day and a month tell too little
        var chart = new GraphChart
        {
            FontSize = points.Count > WideDays ? .9 * Sizes.SmallText : Sizes.SmallText, // so that days stand apart
            Horizontal =
            {
                Title = Localised.Words(isOverYears ? "ChartMonths" : daysTerm),
                Span = points.Count + 1,
                Divisions = points.Count + 1,
                LabelOf = LabelOf,
            },
            Vertical = { Title = Localised.Words(unitTerm) },
        };
        if (highest is { } top)
            (chart.Vertical.Span, chart.Vertical.Divisions) = (top, 5);
        else
            chart.Vertical.Reach(points.Select(point => point.Value ?? 0).DefaultIfEmpty().Max(), LowestTop);
        var line = chart.Add(
            new ChartCategory("line")
            {
                Line = Colours.Blue,
                Thickness = 6,
                PointColour = Colours.Orange,
                PointSize = 12,
                HasLabelsAbove = true,
            }
        );
        foreach (var (i, point) in points.Index())
            if (point.Value is { } value)
                line.Add(i + 1, value, label: NumberText.Of(value));
        return ChartCard(titleTerm, chart, 480).With(card => card.Name = titleTerm);

        string LabelOf(double place) =>
            points.ElementAtOrDefault((int)place - 1) is { Day: var day } && day != default
                ? isOverYears
                    ? $"{NumberText.Of(day.Month)}/{day.Year % 100:00}"
                    : TimeText.DayWithoutYear(day)
                : "";
    }
}
