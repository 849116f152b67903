using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>Creates a card with a line chart of values over days, the earliest on the left. Days without a value have no point.</summary>
static class StudentDashboardChartFiller
{
    const int MinAxisMaximum = 50,
        MaxFullSizeLabels = 6;

    /// <param name="maximum">The highest possible value, at which the axis ends; null if there is no limit.</param>
    public static Picture Create(
        string titleTerm,
        string horizontalAxisTerm,
        string verticalAxisTerm,
        IReadOnlyList<(DateOnly Day, int? Value)> points,
        int? maximum = null
    )
    {
        // over a year or more, the labels show months and years instead of days
        var showsMonths = points.Count > 0 && points[^1].Day >= points[0].Day.AddYears(1);
        var chart = new GraphChart
        {
            // many labels get smaller letters, so that they don't touch
            FontSize = points.Count > MaxFullSizeLabels ? .9 * Sizes.SmallFontSize : Sizes.SmallFontSize,
            HorizontalAxis =
            {
                Title = TextLocaliser.Translate(showsMonths ? "ChartMonths" : horizontalAxisTerm),
                Span = points.Count + 1,
                Divisions = points.Count + 1,
                CustomLabel = DateLabelAt,
            },
            VerticalAxis = { Title = TextLocaliser.Translate(verticalAxisTerm) },
        };
        if (maximum is { } axisMaximum)
            (chart.VerticalAxis.Span, chart.VerticalAxis.Divisions) = (axisMaximum, 5);
        else
            chart.VerticalAxis.SetRange(points.Select(point => point.Value ?? 0).DefaultIfEmpty().Max(), MinAxisMaximum);
        var category = chart.Add(
            new ChartCategory("line")
            {
                LineColour = Colours.Blue,
                LineThickness = 6,
                PointColour = Colours.Orange,
                PointRadius = 12,
                HasLabelsAbove = true,
            }
        );
        foreach (var (i, point) in points.Index())
            if (point.Value is { } value)
                category.Add(i + 1, value, label: NumberText.Format(value));
        return ChartCard(titleTerm, chart, 480).Configure(card => card.Name = titleTerm);

        string DateLabelAt(double position) =>
            points.ElementAtOrDefault((int)position - 1) is { Day: var day } && day != default
                ? showsMonths
                    ? $"{NumberText.Format(day.Month)}/{day.Year % 100:00}"
                    : TimeText.DayAndMonth(day)
                : "";
    }
}
