/*
 * Checks charts in two ways. One test draws eight of them, built by the Create methods with
 * English or Arabic texts, on a single picture for people to look at. The others check exact
 * results: the order of points, the places of labels, shortened names, taps and axis labels.
 * CreatePointGrid supplies the coordinate grid for several drawings and for the tap test, so a
 * change to its ranges or categories affects them all.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Runtime.Tests;

public class ChartTests
{
    /// <summary>
    /// Shared by the charts, so that they can be told apart in the saved picture.
    /// </summary>
    const string Blue = "#0779AC",
        Purple = "#A6529A",
        Red = "#E73A33",
        Yellow = "#F8D039",
        Orange = "#EE7231",
        Green = "#3FA66B";

    /// <summary>
    /// The lists are split at commas. The charts need four months, two categories and at most four
    /// sports.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(
        "charts-en",
        "Books read",
        "Month",
        "Books",
        "January,February,March,April",
        "Boys,Girls",
        "Football,Basketball,Swimming,Chess"
    )]
    [InlineData(
        "charts-ar",
        "الكتب المقروءة",
        "الشهر",
        "عدد الكتب",
        "كانون الثاني,شباط,آذار,نيسان",
        "أولاد,بنات",
        "كرة القدم,كرة السلة,السباحة,الشطرنج"
    )]
    public void Every_kind_of_chart_is_drawn(
        string pictureName,
        string title,
        string xAxisTitle,
        string yAxisTitle,
        string months,
        string categories,
        string sports
    )
    {
        Chart[] charts =
        [
            CreateBarChart(title, xAxisTitle, yAxisTitle, months.Split(','), categories.Split(',')),
            CreatePieChart(title, sports.Split(','), showsNames: true),
            CreateGridWithTriangle(),
            CreatePieChart("", sports.Split(','), showsNames: false),
            CreateGridWithCircle(),
            CreateLineChart(title, xAxisTitle, yAxisTitle, months.Split(',')),
            CreateDotPlot(xAxisTitle),
            CreateShadedRegion(),
        ];
        var scene = new Picture("Canvas") { Colour = "#FFF8EE" };
        // Puts two charts in a row, each on a white card. Chart 3, for example, has the column 3 %
        // 2 = 1 and the row 3 / 2 = 1, so its card starts at (565, -575) from the top left corner.
        for (int i = 0; i < charts.Length; i++)
        {
            charts[i].Placement = Placement.Fill(10, 10, 10, 10);
            scene
                .Add(
                    new Picture
                    {
                        Placement = Placement.AnchoredAt((0, 1), (0, 1), (15 + i % 2 * 550, -15 - i / 2 * 560), (540, 545)),
                        Colour = "#FFFFFF",
                        CornerRadius = 24,
                    }
                )
                .Add(charts[i]);
        }
        TestWindow.Show(scene, 2830).SavePicture(pictureName);
    }

    /// <summary>
    /// Groups and categories are added before the values that refer to them.
    /// </summary>
    static BarChart CreateBarChart(string title, string xAxisTitle, string yAxisTitle, string[] groups, string[] categories)
    {
        var chart = new BarChart
        {
            Title = title,
            ShowsValues = true,
            HorizontalAxis = { Title = xAxisTitle },
            VerticalAxis = { Title = yAxisTitle, Divisions = 5 },
        };
        chart.SetRange(0, 50);
        foreach (var group in groups)
            chart.AddGroup(group);
        chart.AddCategory(categories[0], Blue);
        chart.AddCategory(categories[1], Yellow);
        for (int groupIndex = 0; groupIndex < groups.Length; groupIndex++)
        {
            // One category finds its group by index and the other by name, so both ways are used.
            // The values are 10, 20, 30, 40 and 45, 37.5, 30, 22.5, within the range of 0 to 50.
            chart.SetValue(categories[0], groupIndex, 10 + groupIndex * 10);
            chart.SetValue(categories[1], groups[groupIndex], 45 - groupIndex * 7.5);
        }
        return chart;
    }

    /// <summary>
    /// Shows either names or values, never both. The values add up to 100, which suits the percent
    /// sign; a fifth name would run past the end of the arrays.
    /// </summary>
    static PieChart CreatePieChart(string title, string[] names, bool showsNames)
    {
        var chart = new PieChart
        {
            Title = title,
            ShowsNames = showsNames,
            ShowsValues = !showsNames,
            Suffix = "%",
        };
        string[] colours = [Blue, Yellow, Purple, Orange];
        double[] values = [45, 30, 20, 5];
        for (int i = 0; i < names.Length; i++)
            chart.Add(names[i], colours[i], values[i]);
        return chart;
    }

    /// <summary>
    /// Builds a square grid whose two axes are alike. As many divisions as the span has units give
    /// a line at each whole number, so the span should be whole. The coordinates may go beyond the
    /// visible range: with origin -5 and span 10 the axes show -5 to 5, while callers add points
    /// from -10 to 10.
    /// </summary>
    static GraphChart CreatePointGrid(double origin, double span, double scrollOffset, int firstCoordinate, int lastCoordinate)
    {
        var chart = new GraphChart
        {
            HorizontalAxis =
            {
                Origin = origin,
                Span = span,
                ScrollOffset = scrollOffset,
                Divisions = (int)span,
            },
            VerticalAxis =
            {
                Origin = origin,
                Span = span,
                ScrollOffset = scrollOffset,
                Divisions = (int)span,
            },
            Categories =
            [
                new("Default") { PointColour = "#8A97A8", IsTapGrid = true },
                new("Change") { PointColour = Blue },
                new("Right") { PointColour = Green },
                new("Wrong") { PointColour = Red },
            ],
        };
        AddGridPoints(chart, firstCoordinate, lastCoordinate);
        return chart;
    }

    /// <summary>
    /// Adds a point at every whole position, both ends included: -10 to 10 gives 21 x 21 = 441
    /// points. The chart must already have the category "Default".
    /// </summary>
    static void AddGridPoints(GraphChart chart, int firstCoordinate, int lastCoordinate)
    {
        for (int x = firstCoordinate; x <= lastCoordinate; x++)
        for (int y = firstCoordinate; y <= lastCoordinate; y++)
            chart["Default"]!.Add(x, y, .05);
    }

    /// <summary>
    /// The triangle must keep its insertion order, because points are otherwise sorted by x, which
    /// would spoil the outline.
    /// </summary>
    static GraphChart CreateGridWithTriangle()
    {
        var chart = CreatePointGrid(-5, 10, 0, -10, 10);
        chart["Change"]!.Add(-3, 2, .5);
        var triangle = chart.Add(
            new("shape")
            {
                LineColour = Purple,
                PointColour = Purple,
                KeepsInsertionOrder = true,
            }
        );
        // The first corner is repeated at the end to close the figure.
        foreach (var (x, y) in ((int, int)[])[(1, 1), (4, 1), (2, 4), (1, 1)])
            triangle.Add(x, y);
        return chart;
    }

    /// <summary>
    /// With a scroll offset of -.7 the axes run from -.7 to 10.3, which leaves a margin around the
    /// points 0 to 10.
    /// </summary>
    static GraphChart CreateGridWithCircle()
    {
        var chart = CreatePointGrid(0, 11, -.7, 0, 10);
        chart["Right"]!.Add(5, 5, .4);
        // Draws the left half for -1 and the right half for 1, each from the top (5, 8) to the
        // bottom (5, 2).
        foreach (var side in (int[])[-1, 1])
        {
            var halfCircle = chart.Add(new("curve" + side) { LineColour = Green });
            halfCircle.StartCurve(5, 8);
            // The control points lie 4.02 to the side because a cubic curve reaches three quarters
            // of that distance at its middle: .75 x 4.02 is about 3, the radius.
            halfCircle.CurveTo((5 + side * 4.02, 8), (5 + side * 4.02, 2), (5, 2)); // half a circle of radius 3
        }
        return chart;
    }

    /// <summary>
    /// The months stand at x = 1 to 4, and the ends of the axis, 0 and 5, get empty labels. The
    /// label function subtracts 1 to get the index, so x = 1 shows months[0]; at least four months
    /// are needed.
    /// </summary>
    static GraphChart CreateLineChart(string title, string xAxisTitle, string yAxisTitle, string[] months)
    {
        var chart = new GraphChart
        {
            Title = title,
            HorizontalAxis =
            {
                Title = xAxisTitle,
                Span = 5,
                Divisions = 5,
                CustomLabel = x => x is >= 1 and <= 4 ? months[(int)x - 1] : "",
            },
            VerticalAxis =
            {
                Title = yAxisTitle,
                Span = 100,
                Divisions = 5,
            },
            Categories =
            [
                new("line1")
                {
                    LineColour = Blue,
                    LineThickness = 6,
                    PointColour = Blue,
                    PointRadius = 10,
                },
            ],
        };
        // Added out of order on purpose of the drawing: the line must still run from x = 1 to 4.
        foreach (var (x, y) in ((int, int)[])[(4, 90), (1, 20), (3, 45), (2, 60)])
            chart["line1"]!.Add(x, y);
        return chart;
    }

    /// <summary>
    /// The horizontal axis starts at 2 - 1 = 1 and ends at 9, with a step of 8 / 4 = 2. This puts
    /// the labels 2, 4, 6 and 8 under the columns of dots, with space on both sides.
    /// </summary>
    static GraphChart CreateDotPlot(string title)
    {
        var chart = new GraphChart
        {
            HorizontalAxis =
            {
                Title = title,
                Origin = 2,
                Span = 8,
                ScrollOffset = -1,
                Divisions = 4,
            },
            VerticalAxis = { IsShown = false, Span = 11 },
            Categories = [new("Wrong") { PointColour = Red }],
        };
        // Each pair is a position and a number of dots, stacked from y = 1 upwards; (4, 6) gives
        // six dots above the 4.
        foreach (var (x, count) in ((int, int)[])[(2, 3), (4, 6), (6, 1), (8, 4)])
            for (int y = 1; y <= count; y++)
                chart["Wrong"]!.Add(x, y, .6);
        return chart;
    }

    /// <summary>
    /// The boundary line follows y = x + 1 across the whole width, and its right end at y = 6 lies
    /// above the visible range. Its points are added from right to left, so the drawing also
    /// depends on sorting.
    /// </summary>
    static GraphChart CreateShadedRegion()
    {
        var chart = CreatePointGrid(-5, 10, 0, -10, 10);
        var line = chart.Add(
            new("Line")
            {
                LineColour = Blue,
                IsDashed = true,
                FillColour = "#50F8D039",
                FillsUpwards = true,
            }
        );
        foreach (var (x, y) in ((int, int)[])[(5, 6), (-5, -4)])
            line.Add(x, y);
        return chart;
    }

    /// <summary>
    /// Points with the same x come out in the order in which they were added here: (1, 1) before
    /// (1, 2).
    /// </summary>
    [Fact]
    public void Points_are_sorted_by_x_and_missing_categories_are_ignored()
    {
        var category = new ChartCategory("line");
        foreach (var (x, y) in ((int, int)[])[(3, 1), (1, 1), (2, 1), (1, 2), (3, 2)])
            category.Add(x, y);
        Assert.Equal([(1, 1), (1, 2), (2, 1), (3, 1), (3, 2)], category.LinePoints());
        Assert.Equal([(1, 1), (4, 1), (2, 4), (1, 1)], CreateGridWithTriangle()["shape"]!.LinePoints()); // a figure keeps the order in which its corners were added
        var chart = new GraphChart { Categories = [category] };
        // The indexer gives null for an unknown name, so nothing is added, and Remove skips the
        // unknown name but still removes "line".
        chart["none"]?.Add(1, 1);
        chart.Remove("none", "line");
        Assert.Empty(chart.Categories);
        chart.Add(new("twice"));
        // Names are the keys by which categories are found, so a second one with the same name is
        // refused.
        Assert.Throws<InvalidOperationException>(() => chart.Add(new("twice")));
    }

    /// <summary>The labels in this test belong on the right of their point, at the same height, unless that space is occupied.</summary>
    [Fact]
    public void Labels_of_points_do_not_overlap_numbers_lines_or_each_other()
    {
        var placer = new LabelPlacer((200, 200));
        // Asks for a label of 20 x 20 at a distance of 10 to the right of (100, 100). Each call
        // also occupies the place it returns, so the same request gives a different answer next
        // time.
        Vec PlaceNextLabel() => placer.PlaceBeside((100, 100), 10, (20, 20), (1, 0));
        // The first label is centred at 100 + 10 + 10 = 120 and reaches just to x = 130. Touching
        // the line there doesn't count as an overlap.
        placer.OccupyLine([(130, 0), (130, 99)]);
        Assert.Equal((120, 100), PlaceNextLabel());
        Assert.True(PlaceNextLabel().Y > 110);
        // This text fills the space below the point, so the third label has to go above the first
        // one, which begins at y = 90; with half its height of 10, its centre is at 80 or less.
        placer.OccupyText((100, 150), (200, 100));
        Assert.True(PlaceNextLabel().Y < 81); // above the first label
    }

    /// <summary>
    /// Each letter counts as 10 wide, so "Wednesday" needs 90. At 80 it doesn't fit, and "Sunday"
    /// is shortened with it although its 60 would fit. Names that aren't days stay whole, however
    /// narrow the space.
    /// </summary>
    [Theory]
    [InlineData("Sunday Wednesday", 80, "Sun Wed")]
    [InlineData("Sunday Wednesday", 90, "Sunday Wednesday")]
    [InlineData("Swimming Football", 10, "Swimming Football")]
    public void Names_of_days_below_narrow_bars_have_three_letters(string names, double availableWidth, string expected) =>
        Assert.Equal(expected.Split(' '), BarNames.ShortenToFit(names.Split(' '), name => name.Length * 10, availableWidth));

    [AvaloniaFact]
    public void A_tap_selects_the_nearest_point_and_a_marked_point_before_the_grid_point_below_it()
    {
        var chart = CreatePointGrid(-5, 10, 0, -10, 10);
        chart.Placement = Placement.Centre(0, 0, 700, 700);
        var taps = new List<ChartTap>();
        chart.OnTap = taps.Add;
        chart.Add(new("line") { LineColour = Purple }).Add(-3, 2); // the points of this line have no colour, so taps ignore them
        var window = TestWindow.Show(new Picture("Canvas") { Children = [chart] });
        // This position is 15 away from the point, so a tap needn't hit a point exactly to select
        // it.
        window.Click(chart, chart.PositionOf(-3, 2) + (12, -9));
        // From now on a marked point and a grid point share this position, and the next tap must
        // report the marked one.
        chart["Change"]!.Add(-3, 2, .5);
        window.Click(chart, chart.PositionOf(-3, 2) + (5, 5));
        window.Click(chart, chart.PositionOf(0, 0));
        window.Click(chart, chart.PositionOf(5, 5) + (200, 0)); // outside the grid
        // Four clicks give three taps, because the one outside the grid reports nothing.
        Assert.Equal([new("Default", "-3", "2"), new("Change", "-3", "2"), new("Default", "0", "0")], taps);
    }

    /// <summary>
    /// Labels stand at steps of span / divisions from the origin, and the scroll offset only moves
    /// the visible range. Origin 2, span 1.5 and 5 divisions give steps of .3; offset -.7 with span
    /// 11 shows -.7 to 10.3, so 11 gets no label. A negative span still lists its values in
    /// ascending order, and zero divisions give no labels.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(0, 11, -.7, 11, "0 1 2 3 4 5 6 7 8 9 10")]
    [InlineData(-1, 10, 1, 10, "0 1 2 3 4 5 6 7 8 9 10")]
    [InlineData(2, 8, -1, 4, "2 4 6 8")]
    [InlineData(8, -8, 0, 8, "0 1 2 3 4 5 6 7 8")]
    [InlineData(2, 1.5, 0, 5, "2 2.3 2.6 2.9 3.2 3.5")]
    [InlineData(0, 10, 0, 0, "")]
    public void Axis_labels_follow_the_number_of_divisions(
        double origin,
        double span,
        double scrollOffset,
        int divisions,
        string expectedLabels
    )
    {
        // The axis is taken from a chart, whose initializer sets the properties of the axis that
        // the chart already has.
        var axis = new GraphChart
        {
            HorizontalAxis =
            {
                Origin = origin,
                Span = span,
                ScrollOffset = scrollOffset,
                Divisions = divisions,
            },
        }.HorizontalAxis;
        Assert.Equal(expectedLabels, string.Join(" ", axis.TickValues.Select(axis.LabelFor)));
    }
}
