namespace Vantoq.Questions;

/// <summary>
/// Shows a graph whose points have the variables as coordinates. chartList holds: [0] the kind (1 and 5: one line, 2: two lines, 3 and 4: points with
/// letters), [1] the titles, [2] the size of a point, [3] the numbers of divisions of the axes, [4] the origin and the length of each axis, and
/// optionally how far the axes are scrolled.
/// </summary>
public class ChartQuestions(Template template, List<List<string>> chartList) : ChartSimpleQuestion(template)
{
    string Kind => chartList[0][0];
    bool HasTwoLines => Kind == "2";

    /// <summary>The coordinates of the points. Further variables aren't visible, because only answers use them.</summary>
    public override IEnumerable<string?> AdditionalContent =>
        xChartPoints().Concat(yChartPoints()).Select(coordinate => NumberText.Format(coordinate));

    protected override Chart CreateChart()
    {
        List<string> titles = TextsWithoutHashes(chartList[1]);
        var chart = new GraphChart("graph")
        {
            Size = (1000, 760),
            Colour = "",
            FontSize = 34,
            AcceptsClicks = false,
            HasLegend = HasTwoLines,
        };
        chart.Title = (HasTwoLines ? titles[2..3] : titles[2..]).Find(title => title != "") ?? "";
        (chart.HorizontalAxis.Title, chart.VerticalAxis.Title) = (titles[0], titles[1]);
        var points = xChartPoints().Zip(yChartPoints()).ToList();
        SetAxisRange(chart.HorizontalAxis, 0, points.ConvertAll(point => point.First));
        SetAxisRange(chart.VerticalAxis, 1, points.ConvertAll(point => point.Second));

        if (Kind is "3" or "4")
        {
            var namedPoints = chart.Add(new("points") { PointColour = Colours.Purple });
            for (int i = 0; i < points.Count; i++)
                namedPoints.Add(points[i].First, points[i].Second, .4, $"{(char)('A' + i)}");
            return chart;
        }
        var firstLinePointCount = HasTwoLines ? points.Count / 2 : points.Count;
        var firstLineThickness = HasTwoLines ? 13 : 7; // the first of two lines is thicker, so that it remains visible below the second
        AddLine(chart, HasTwoLines ? titles[3] : "line1", Colours.Blue, points[..firstLinePointCount], firstLineThickness);
        if (HasTwoLines)
            AddLine(chart, titles[4], Colours.Red, points[firstLinePointCount..], 6);
        return chart;
    }

    /// <summary>Sets the range and the divisions of an axis (0 for x, 1 for y). The axis is only scrolled if all points remain visible.</summary>
    void SetAxisRange(ChartAxis axis, int axisIndex, List<int> coordinates)
    {
        var axisSettings = chartList[4].ConvertAll(ParseInteger);
        (axis.Origin, axis.Span, axis.Divisions) = (
            axisSettings[2 * axisIndex],
            axisSettings[2 * axisIndex + 1],
            ParseInteger(chartList[3][axisIndex])
        );
        var scroll = axisSettings.Count == 6 ? axisSettings[4 + axisIndex] : 0;
        if (coordinates.TrueForAll(coordinate => coordinate >= axis.Origin + scroll && coordinate <= axis.Origin + scroll + axis.Span))
            axis.ScrollOffset = scroll;
    }

    static void AddLine(GraphChart chart, string name, string colour, List<(int X, int Y)> points, double thickness)
    {
        var line = chart.Add(
            new(name)
            {
                LineColour = colour,
                PointColour = colour,
                LineThickness = thickness,
                PointRadius = thickness + 3,
            }
        );
        foreach (var (x, y) in points)
            line.Add(x, y);
    }

    public override string getQuestionString(bool withTextAndImage) => InsertChartList(base.getQuestionString(withTextAndImage), chartList);
}
