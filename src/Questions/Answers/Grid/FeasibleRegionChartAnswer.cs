namespace Vantoq.Questions;

/// <summary>
/// The pupil draws the solutions of an inequality with two unknowns (method 24): taps two points of the boundary line, says whether the line itself
/// belongs to the solutions, and taps the side on which they lie.
/// </summary>
public sealed class FeasibleRegionChartAnswer : DrawnAnswer
{
    const string Line = "line",
        Region = "region";
    HalfPlane drawn = HalfPlane.Empty;
    GraphChart chart = null!;
    ToggleGroup style = null!;

    protected override string HowTo => "HowToDrawRegion";

    protected override void Build()
    {
        chart = Area.Add(SquaredPaper.Make("feasibleChart", Tap));
        Area.Add(Styles(style = new(), isDashed => Change(drawn with { IsDashed = isDashed })));
        Change(HalfPlane.Empty);
    }

    void Tap(ChartClick click)
    {
        if (IsMarked)
            return;
        var point = SquaredPaper.PointOf(click);
        Change(
            click.From is { } first && (drawn.Points.Count < 2 || first.Category == SquaredPaper.Tapped)
                ? drawn with
                {
                    Points = SquaredPaper.Pair(first, click, drawn.Points),
                    Side = Half.None,
                }
            : click.Category == SquaredPaper.Tapped ? drawn with { Points = [], Side = Half.None }
            : drawn.Points.Count < 2 ? drawn with { Points = [.. drawn.Points, point] }
            : drawn.SideWith(point) switch
            {
                Half.None => drawn,
                var side => drawn with { Side = side == drawn.Side ? Half.None : side },
            }
        );
    }

    void Change(HalfPlane to)
    {
        drawn = to;
        style.Members[drawn.IsDashed ? 1 : 0].SetQuietly(true);
        Show(chart, drawn, SquaredPaper.Tapped, Colours.Blue);
        chart.Need<SquaredPaper>().ShowDots();
    }

    static void Show(GraphChart chart, HalfPlane half, string points, string colour)
    {
        var paper = chart.Need<SquaredPaper>();
        paper.Clear(Line, Region);
        paper.Mark(points, half.Points.Where(point => point.Y == Math.Floor(point.Y)));
        if (half.Points.Count < 2)
            return;
        if (half.Side != Half.None)
            paper.Side(Region, "#40" + colour[1..], half.Points[0], half.Points[1], half.Side);
        paper.Line(Line, new(colour, half.IsDashed), half.Points[0], half.Points[1]);
    }

    // ---- the answer

    public override string getNoAnswerString() => HalfPlane.Empty.ToString();

    public override string getStuAnswerForDB() => getStudentAnswer();

    protected override string Answer
    {
        get => drawn.ToString() is var text && text != getNoAnswerString() ? text : "";
        set => Change(HalfPlane.Read(value));
    }
    public override bool IsComplete => drawn is { Points.Count: 2, Side: not Half.None };

    protected override bool IsRight(string answer, string correct) => HalfPlane.Read(answer).IsSameAs(HalfPlane.ReadCorrect(correct));

    /// <summary>Two shaded areas on top of each other can't be read, so the pupil switches between the own answer and the right one.</summary>
    protected override void ShowMarked(string correct, bool isRight)
    {
        style.Object.Destroy();
        var right = HalfPlane.ReadCorrect(correct);
        Show(chart, drawn, drawn.HasLineOf(right) ? SquaredPaper.Right : SquaredPaper.Wrong, VerdictLook.Mark(isRight));
        if (isRight)
            return;
        var solution = Area.Add(SquaredPaper.Make("solution", _ => { }));
        Show(solution, right, SquaredPaper.Right, VerdictLook.Mark(true));
        Area.Add(TogglesMgr.Make()).Need<TogglesMgr>().Offer(chart, solution);
    }

    // ---- the two buttons below

    static SceneObject Styles(ToggleGroup group, Action<bool> chosen)
    {
        return new SceneObject
        {
            Size = (900, 116),
            Components = [group, Side.Row(24)],
            Children = [Style("solid", false), Style("dashed", true)],
        };

        Toggle Style(string name, bool isDashed)
        {
            var option = Parts.Option(
                name,
                group,
                new Picture
                {
                    At = Place.Fill(80, 0, 80, 0),
                    Colour = "",
                    TakesClicks = false,
                    Drawing = new Sample(isDashed),
                }
            );
            option.Pressed.Add(() => chosen(isDashed));
            return option;
        }
    }

    sealed record Sample(bool IsDashed) : IDrawing
    {
        public void Draw(ICanvas canvas, Vec size) => canvas.Line((0, size.Y / 2), (size.X, size.Y / 2), Colours.Blue, 10, IsDashed);
    }
}
