using Avalonia.Headless.XUnit;

namespace Vantoq.Runtime.Tests;

public class ChartTests
{
    const string Blue = "#0779AC",
        Purple = "#A6529A",
        Red = "#E73A33",
        Yellow = "#F8D039",
        Orange = "#EE7231",
        Green = "#3FA66B";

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
    public void Every_kind_is_drawn(string file, string title, string across, string up, string months, string series, string sports)
    {
        Chart[] charts =
        [
            Bars(title, across, up, months.Split(','), series.Split(',')),
            Pie(title, sports.Split(','), named: true),
            Centred(),
            Pie("", sports.Split(','), named: false),
            Corner(),
            Lines(title, across, up, months.Split(',')),
            DotPlot(across),
            Region(),
        ];
        var scene = new Picture("Canvas") { Colour = "#FFF8EE" };
        for (int i = 0; i < charts.Length; i++)
        {
            charts[i].At = Place.Fill(10, 10, 10, 10);
            scene
                .Add(
                    new Picture
                    {
                        At = Place.Held((0, 1), (0, 1), (15 + i % 2 * 550, -15 - i / 2 * 560), (540, 545)),
                        Colour = "#FFFFFF",
                        Radius = 24,
                    }
                )
                .Add(charts[i]);
        }
        TestWindow.Show(scene, 2830).Save(file);
    }

    static BarChart Bars(string title, string across, string up, string[] groups, string[] categories)
    {
        var chart = new BarChart
        {
            Title = title,
            ShowsValues = true,
            Horizontal = { Title = across },
            Vertical = { Title = up, Divisions = 5 },
        };
        chart.SetRange(0, 50);
        foreach (var group in groups)
            chart.AddGroup(group);
        chart.AddCategory(categories[0], Blue);
        chart.AddCategory(categories[1], Yellow);
        for (int g = 0; g < groups.Length; g++)
        {
            chart.SetValue(categories[0], g, 10 + g * 10);
            chart.SetValue(categories[1], groups[g], 45 - g * 7.5);
        }
        return chart;
    }

    static PieChart Pie(string title, string[] names, bool named)
    {
        var chart = new PieChart
        {
            Title = title,
            ShowsNames = named,
            ShowsValues = !named,
            Suffix = "%",
        };
        string[] colours = [Blue, Yellow, Purple, Orange];
        double[] values = [45, 30, 20, 5];
        for (int i = 0; i < names.Length; i++)
            chart.Add(names[i], colours[i], values[i]);
        return chart;
    }

    static GraphChart GridOfDots(double origin, double span, double scroll, int from, int to)
    {
        var chart = new GraphChart
        {
            Horizontal =
            {
                Origin = origin,
                Span = span,
                Scroll = scroll,
                Divisions = (int)span,
            },
            Vertical =
            {
                Origin = origin,
                Span = span,
                Scroll = scroll,
                Divisions = (int)span,
            },
            Categories =
            [
                new("Default") { PointColour = "#8A97A8", IsGrid = true },
                new("Change") { PointColour = Blue },
                new("Right") { PointColour = Green },
                new("Wrong") { PointColour = Red },
            ],
        };
        Dot(chart, from, to);
        return chart;
    }

    static void Dot(GraphChart chart, int from, int to)
    {
        for (int x = from; x <= to; x++)
        for (int y = from; y <= to; y++)
            chart["Default"]!.Add(x, y, .05);
    }

    static GraphChart Centred()
    {
        var chart = GridOfDots(-5, 10, 0, -10, 10);
        chart["Change"]!.Add(-3, 2, .5);
        var triangle = chart.Add(
            new("shape")
            {
                Line = Purple,
                PointColour = Purple,
                KeepsOrder = true,
            }
        );
        foreach (var (x, y) in ((int, int)[])[(1, 1), (4, 1), (2, 4), (1, 1)])
            triangle.Add(x, y);
        return chart;
    }

    static GraphChart Corner()
    {
        var chart = GridOfDots(0, 11, -.7, 0, 10);
        chart["Right"]!.Add(5, 5, .4);
        foreach (var side in (int[])[-1, 1])
        {
            var half = chart.Add(new("curve" + side) { Line = Green });
            half.StartCurve(5, 8);
            half.CurveTo((5 + side * 4.02, 8), (5 + side * 4.02, 2), (5, 2)); // half a circle of radius 3
        }
        return chart;
    }

    static GraphChart Lines(string title, string across, string up, string[] months)
    {
        var chart = new GraphChart
        {
            Title = title,
            Horizontal =
            {
                Title = across,
                Span = 5,
                Divisions = 5,
                LabelOf = x => x is >= 1 and <= 4 ? months[(int)x - 1] : "",
            },
            Vertical =
            {
                Title = up,
                Span = 100,
                Divisions = 5,
            },
            Categories =
            [
                new("line1")
                {
                    Line = Blue,
                    Thickness = 6,
                    PointColour = Blue,
                    PointSize = 10,
                },
            ],
        };
        foreach (var (x, y) in ((int, int)[])[(4, 90), (1, 20), (3, 45), (2, 60)])
            chart["line1"]!.Add(x, y);
        return chart;
    }

    static GraphChart DotPlot(string title)
    {
        var chart = new GraphChart
        {
            Horizontal =
            {
                Title = title,
                Origin = 2,
                Span = 8,
                Scroll = -1,
                Divisions = 4,
            },
            Vertical = { IsShown = false, Span = 11 },
            Categories = [new("Wrong") { PointColour = Red }],
        };
        foreach (var (x, count) in ((int, int)[])[(2, 3), (4, 6), (6, 1), (8, 4)])
            for (int y = 1; y <= count; y++)
                chart["Wrong"]!.Add(x, y, .6);
        return chart;
    }

    static GraphChart Region()
    {
        var chart = GridOfDots(-5, 10, 0, -10, 10);
        var line = chart.Add(
            new("Line")
            {
                Line = Blue,
                IsDashed = true,
                Fill = "#50F8D039",
                FillsUp = true,
            }
        );
        foreach (var (x, y) in ((int, int)[])[(5, 6), (-5, -4)])
            line.Add(x, y);
        return chart;
    }

    [Fact]
    public void Points_stand_in_order_of_x_and_a_missing_category_is_no_fault()
    {
        var line = new ChartCategory("line");
        foreach (var (x, y) in ((int, int)[])[(3, 1), (1, 1), (2, 1), (1, 2), (3, 2)])
            line.Add(x, y);
        Assert.Equal([(1, 1), (1, 2), (2, 1), (3, 1), (3, 2)], line.Course());
        Assert.Equal([(1, 1), (4, 1), (2, 4), (1, 1)], Centred()["shape"]!.Course()); // a figure keeps the order in which its corners were added
        var chart = new GraphChart { Categories = [line] };
        chart["none"]?.Add(1, 1);
        chart.Remove("none", "line");
        Assert.Empty(chart.Categories);
        chart.Add(new("twice"));
        Assert.Throws<InvalidOperationException>(() => chart.Add(new("twice")));
    }

    /// <summary>A letter is placed on the right of its point, at the same height, unless something is there already.</summary>
    [Fact]
    public void Letters_of_points_keep_clear_of_numbers_lines_and_one_another()
    {
        var placer = new LabelPlacer((200, 200));
        Vec Next() => placer.Beside((100, 100), 10, (20, 20), (1, 0));
        placer.TakeLine([(130, 0), (130, 99)]);
        Assert.Equal((120, 100), Next());
        Assert.True(Next().Y > 110);
        placer.Take((100, 150), (200, 100));
        Assert.True(Next().Y < 81); // above the first letter
    }

    [Theory]
    [InlineData("Sunday Wednesday", 80, "Sun Wed")]
    [InlineData("Sunday Wednesday", 90, "Sunday Wednesday")]
    [InlineData("Swimming Football", 10, "Swimming Football")]
    public void Days_below_narrow_bars_have_three_letters(string names, double room, string shown) =>
        Assert.Equal(shown.Split(' '), BarNames.Fitting(names.Split(' '), name => name.Length * 10, room));

    [AvaloniaFact]
    public void A_tap_finds_the_nearest_point_and_a_mark_before_the_dot_below_it()
    {
        var chart = GridOfDots(-5, 10, 0, -10, 10);
        chart.At = Place.Centre(0, 0, 700, 700);
        var taps = new List<ChartClick>();
        chart.OnTap = taps.Add;
        chart.Add(new("line") { Line = Purple }).Add(-3, 2); // this line's points have no colour, so they can't be seen
        var window = TestWindow.Show(new Picture("Canvas") { Children = [chart] });
        window.Click(chart, chart.PlaceOf(-3, 2) + (12, -9));
        chart["Change"]!.Add(-3, 2, .5);
        window.Click(chart, chart.PlaceOf(-3, 2) + (5, 5));
        window.Click(chart, chart.PlaceOf(0, 0));
        window.Click(chart, chart.PlaceOf(5, 5) + (200, 0)); // beside the grid
        Assert.Equal([new("Default", "-3", "2"), new("Change", "-3", "2"), new("Default", "0", "0")], taps);
    }

    [AvaloniaTheory]
    [InlineData(0, 11, -.7, 11, "0 1 2 3 4 5 6 7 8 9 10")]
    [InlineData(-1, 10, 1, 10, "0 1 2 3 4 5 6 7 8 9 10")]
    [InlineData(2, 8, -1, 4, "2 4 6 8")]
    [InlineData(8, -8, 0, 8, "0 1 2 3 4 5 6 7 8")]
    [InlineData(2, 1.5, 0, 5, "2 2.3 2.6 2.9 3.2 3.5")]
    [InlineData(0, 10, 0, 0, "")]
    public void Marks_follow_the_divisions(double origin, double span, double scroll, int divisions, string marks)
    {
        var axis = new GraphChart
        {
            Horizontal =
            {
                Origin = origin,
                Span = span,
                Scroll = scroll,
                Divisions = divisions,
            },
        }.Horizontal;
        Assert.Equal(marks, string.Join(" ", axis.Marks.Select(axis.Label)));
    }
}
