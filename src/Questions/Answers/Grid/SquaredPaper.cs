namespace Vantoq.Questions;

/// <summary>How a line is drawn. Wrong ones are dashed, for those who can't tell red from green.</summary>
public readonly record struct Pen(string Colour, bool IsDashed = false)
{
    public static readonly Pen Pupils = Of(Verdict.Open),
        Right = Of(Verdict.Right),
        Wrong = Of(Verdict.Wrong);

    static Pen Of(Verdict verdict) => new(VerdictLook.Mark(verdict), IsDashed: verdict == Verdict.Wrong);
}

/// <summary>
/// A chart to draw on: pupils tap the points where the lines of its grid cross. Questions may have drawn something on it before.
/// Its four lasting categories are the dots to tap on, the points that were tapped, and after marking right and wrong ones.
/// </summary>
public sealed class SquaredPaper : Component, ISharedWidget
{
    public const string Dots = "Default",
        Tapped = "Change",
        Right = "Right",
        Wrong = "Wrong";
    const double Width = 900,
        PointSize = 17,
        MarkedSize = 24;

    int from,
        to;
    GraphChart Chart => (GraphChart)Object;

    public static GraphChart Make(string name, Action<ChartClick> tapped)
    {
        var paper = new SquaredPaper();
        var chart = new GraphChart(name)
        {
            Size = (Width, Width),
            OnTap = tapped,
            Colour = "",
            FontSize = 44,
            Components = [paper],
            Categories =
            [
                new(Dots) { PointColour = Colours.Faint, IsGrid = true },
                new(Tapped) { PointColour = Pen.Pupils.Colour, PointSize = PointSize },
                new(Right)
                {
                    PointColour = Pen.Right.Colour,
                    PointSize = MarkedSize,
                    Icon = "icons/check",
                },
                new(Wrong)
                {
                    PointColour = Pen.Wrong.Colour,
                    PointSize = MarkedSize,
                    Icon = "icons/close",
                },
            ],
        };
        paper.Reset();
        return chart;
    }

    public static Vec PointOf(ChartClick click) => (double.Parse(click.X, NumberText.Culture), double.Parse(click.Y, NumberText.Culture));

    /// <summary>The two points of a drag. One that begins at a point already drawn moves the second point, such as a circle's edge.</summary>
    public static List<Vec> Pair(ChartClick from, ChartClick to, IReadOnlyList<Vec> drawn) =>
        [.. new[] { from.Category == Tapped ? drawn[0] : PointOf(from), PointOf(to) }.Distinct()];

    public void Reset()
    {
        Chart.Remove(Chart.Categories.Select(category => category.Name).Except([Dots, Tapped, Right, Wrong]).ToList());
        Clear();
        Show(0, 10);
    }

    /// <summary>Which whole numbers both axes show.</summary>
    public void Show(int from, int to)
    {
        (this.from, this.to) = (from, to);
        var count = to - from + 1;
        foreach (var axis in new[] { Chart.Horizontal, Chart.Vertical })
            (axis.Origin, axis.Span, axis.Scroll, axis.Divisions) = (from, count, -.5, count);
    }

    public void ShowDots()
    {
        var dots = Chart[Dots]!;
        dots.Clear();
        for (int x = from; x <= to; x++)
        for (int y = from; y <= to; y++)
            dots.Add(x, y);
    }

    /// <summary>Wipes off dots, points and the given drawings.</summary>
    public void Clear(params string[] drawings)
    {
        foreach (var name in new[] { Dots, Tapped, Right, Wrong })
            Chart[name]!.Clear();
        Chart.Remove(drawings);
    }

    public void Mark(string category, params IEnumerable<Vec> points)
    {
        foreach (var point in points)
            Chart[category]!.Add(point.X, point.Y);
    }

    // ---- lines; one of the same name is drawn anew

    ChartCategory Drawing(string name, Pen pen)
    {
        Chart.Remove(name);
        return Chart.Add(
            new(name)
            {
                Line = pen.Colour,
                Thickness = 8,
                IsDashed = pen.IsDashed,
                KeepsOrder = true,
            }
        );
    }

    public void Path(string name, Pen pen, params IEnumerable<Vec> points)
    {
        var path = Drawing(name, pen);
        foreach (var point in points)
            path.Add(point.X, point.Y);
    }

    public void Circle(string name, Pen pen, Vec centre, double radius)
    {
        const double pull = .5523; // a quarter of a circle as a Bézier curve
        var circle = Drawing(name, pen);
        circle.StartCurve(centre.X + radius, centre.Y);
        for (Vec from = (radius, 0); circle.Count < 5; from = from.Turned(90))
        {
            var to = from.Turned(90);
            circle.CurveTo(centre + from + to * pull, centre + to + from * pull, centre + to);
        }
    }

    /// <summary>Writes letters beside points. With a colour the points themselves are drawn, too.</summary>
    public void Letter(IEnumerable<(Vec At, string Letter, Vec Towards)> letters, string colour = "")
    {
        var name = $"letters{colour}";
        var category = Chart[name] ?? Chart.Add(new(name) { PointColour = colour, PointSize = 12 });
        foreach (var (at, letter, towards) in letters)
            category.Add(at.X, at.Y, label: letter, towards: towards);
    }

    /// <summary>The whole line through two points.</summary>
    public void Line(string name, Pen pen, Vec one, Vec other)
    {
        var line = Drawing(name, pen);
        foreach (var end in Beyond(one, other))
            line.Add(end.X, end.Y);
    }

    /// <summary>The side of a line on which a point lies.</summary>
    public void Side(string name, string colour, Vec one, Vec other, Half side)
    {
        var area = Drawing(name, new(""));
        area.Fill = colour;
        if (one.X == other.X)
            foreach (var x in new[] { one.X, side == Half.Right ? to + 1 : from - 1 })
                area.Add(x, to + 1);
        else
        {
            var ends = Beyond(one, other).OrderBy(end => end.X).ToList();
            // beside the ends of a steep line the whole height lies on one side of it
            area.Add(Math.Min(ends[0].X, from - 1), ends[0].Y);
            foreach (var end in ends)
                area.Add(end.X, end.Y);
            area.Add(Math.Max(ends[1].X, to + 1), ends[1].Y);
        }
        area.FillsUp = one.X != other.X && side == Half.Right;
    }

    Vec[] Beyond(Vec one, Vec other)
    {
        var way = (other - one) * ((to - from + 2) * 2 / (other - one).Length);
        return [one - way, one + way];
    }
}
