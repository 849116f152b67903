namespace Vantoq.Questions;

/// <summary>
/// Points with the variables as coordinates, x and y by turns. The list says what they make: one line (1, 5), two lines (2), or points with names (3, 4);
/// then come the titles, the size of a point, into how many parts the axes are divided, and what they show: origin and length of each, perhaps how far they
/// are moved.
/// </summary>
public class ChartQuestions(Template template, List<List<string>> chartList) : ChartSimpleQuestion(template)
{
    string Kind => chartList[0][0];
    bool HasTwoLines => Kind == "2";

    /// <summary>Other variables serve only for the answers.</summary>
    public override IEnumerable<string?> AlsoShown => xChartPoints().Concat(yChartPoints()).Select(at => NumberText.Of(at));

    protected override Chart Chart()
    {
        List<string> titles = Words(chartList[1]);
        var chart = new GraphChart("graph")
        {
            Size = (1000, 760),
            Colour = "",
            FontSize = 34,
            TakesClicks = false,
            HasLegend = HasTwoLines,
        };
        chart.Title = (HasTwoLines ? titles[2..3] : titles[2..]).Find(title => title != "") ?? "";
        (chart.Horizontal.Title, chart.Vertical.Title) = (titles[0], titles[1]);
        var points = xChartPoints().Zip(yChartPoints()).ToList();
        Lay(chart.Horizontal, 0, points.ConvertAll(point => point.First));
        Lay(chart.Vertical, 1, points.ConvertAll(point => point.Second));

        if (Kind is "3" or "4")
        {
            var named = chart.Add(new("points") { PointColour = Colours.Purple });
            for (int i = 0; i < points.Count; i++)
                named.Add(points[i].First, points[i].Second, .4, $"{(char)('A' + i)}");
            return chart;
        }
        var inFirst = HasTwoLines ? points.Count / 2 : points.Count;
        var width = HasTwoLines ? 13 : 7; // seen where the second one covers it
        AddLine(chart, HasTwoLines ? titles[3] : "line1", Colours.Blue, points[..inFirst], width);
        if (HasTwoLines)
            AddLine(chart, titles[4], Colours.Red, points[inFirst..], 6);
        return chart;
    }

    /// <summary>An axis isn't moved where that would hide a point.</summary>
    void Lay(ChartAxis axis, int place, List<int> shown)
    {
        var view = chartList[4].ConvertAll(Whole);
        (axis.Origin, axis.Span, axis.Divisions) = (view[2 * place], view[2 * place + 1], Whole(chartList[3][place]));
        var moved = view.Count == 6 ? view[4 + place] : 0;
        if (shown.TrueForAll(at => at >= axis.Origin + moved && at <= axis.Origin + moved + axis.Span))
            axis.Scroll = moved;
    }

    static void AddLine(GraphChart chart, string name, string colour, List<(int X, int Y)> points, double thickness)
    {
        var line = chart.Add(
            new(name)
            {
                Line = colour,
                PointColour = colour,
                Thickness = thickness,
                PointSize = thickness + 3,
            }
        );
        foreach (var (x, y) in points)
            line.Add(x, y);
    }

    public override string getQuestionString(bool withTextAndImage) => WithList(base.getQuestionString(withTextAndImage), chartList);
}
