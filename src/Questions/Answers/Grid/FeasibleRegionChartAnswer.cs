namespace Vantoq.Questions;

/// <summary>
/// The pupil draws the solutions of an inequality with two unknowns (answer method 24): taps two points of the boundary line, makes the line solid or
/// dashed, and taps the side with the solutions.
/// </summary>
public sealed class FeasibleRegionChartAnswer : DrawnAnswer
{
    const string LineName = "line",
        RegionName = "region";
    HalfPlane drawnRegion = HalfPlane.Empty;
    GraphChart chart = null!;
    ToggleGroup styleGroup = null!;

    protected override string InstructionTerm => "HowToDrawRegion";

    protected override void BuildWidget()
    {
        chart = AnswerArea.Add(SquaredPaper.Make("feasibleChart", OnTap));
        AnswerArea.Add(MakeStyleButtons(styleGroup = new(), isDashed => SetRegion(drawnRegion with { IsDashed = isDashed })));
        SetRegion(HalfPlane.Empty);
    }

    void OnTap(ChartTap tap)
    {
        if (IsMarked)
            return;
        var point = SquaredPaper.PointOf(tap);
        SetRegion(
            // A drag draws the line. If there already is a line, the drag must begin on one of its two drawn points, and moves the second point.
            tap.DragStart
                is { } dragStart
            && (drawnRegion.Points.Count < 2 || dragStart.Category == SquaredPaper.TappedCategory)
                ? drawnRegion with
                {
                    Points = SquaredPaper.PointsOfDrag(dragStart, tap, drawnRegion.Points),
                    Side = LineSide.None,
                }
            // A tap on a drawn point removes all points.
            : tap.Category == SquaredPaper.TappedCategory ? drawnRegion with { Points = [], Side = LineSide.None }
            : drawnRegion.Points.Count < 2 ? drawnRegion with { Points = [.. drawnRegion.Points, point] }
            // A tap beside the line shades this side of the line. Another tap on the same side removes the shading.
            : drawnRegion.SideContaining(point) switch
            {
                LineSide.None => drawnRegion,
                var side => drawnRegion with { Side = side == drawnRegion.Side ? LineSide.None : side },
            }
        );
    }

    void SetRegion(HalfPlane region)
    {
        drawnRegion = region;
        styleGroup.Members[drawnRegion.IsDashed ? 1 : 0].SetWithoutNotifying(true);
        ShowRegion(chart, drawnRegion, SquaredPaper.TappedCategory, Colours.Blue);
        chart.GetRequired<SquaredPaper>().ShowDots();
    }

    static void ShowRegion(GraphChart chart, HalfPlane region, string pointCategory, string colour)
    {
        var paper = chart.GetRequired<SquaredPaper>();
        paper.Clear(LineName, RegionName);
        // The points of a right answer can lie between the points that pupils can tap. Such points aren't shown.
        paper.AddPoints(pointCategory, region.Points.Where(point => point.Y == Math.Floor(point.Y)));
        if (region.Points.Count < 2)
            return;
        if (region.Side != LineSide.None)
            // "#40" instead of "#" makes the colour transparent.
            paper.ShadeSide(RegionName, "#40" + colour[1..], region.Points[0], region.Points[1], region.Side);
        paper.DrawLine(LineName, new(colour, region.IsDashed), region.Points[0], region.Points[1]);
    }

    // ---- the answer as a text, and marking

    public override string getNoAnswerString() => HalfPlane.Empty.ToString();

    public override string getStuAnswerForDB() => getStudentAnswer();

    protected override string Answer
    {
        get => drawnRegion.ToString() is var text && text != getNoAnswerString() ? text : "";
        set => SetRegion(HalfPlane.Parse(value));
    }
    public override bool IsComplete => drawnRegion is { Points.Count: 2, Side: not LineSide.None };

    protected override bool IsRight(string answer, string correctAnswer) =>
        HalfPlane.Parse(answer).IsSameAs(HalfPlane.ParseCorrectAnswer(correctAnswer));

    /// <summary>Marks the drawing. After a wrong answer, two tabs switch between the pupil's drawing and the right one.</summary>
    protected override void ShowMarked(string correctAnswer, bool isRight)
    {
        styleGroup.Owner.Destroy();
        var correctRegion = HalfPlane.ParseCorrectAnswer(correctAnswer);
        ShowRegion(
            chart,
            drawnRegion,
            drawnRegion.HasSameLineAs(correctRegion) ? SquaredPaper.RightCategory : SquaredPaper.WrongCategory,
            VerdictColours.AccentFor(isRight)
        );
        if (isRight)
            return;
        var solutionChart = AnswerArea.Add(SquaredPaper.Make("solution", _ => { }));
        ShowRegion(solutionChart, correctRegion, SquaredPaper.RightCategory, VerdictColours.AccentFor(true));
        AnswerArea.Add(TogglesMgr.Make()).GetRequired<TogglesMgr>().ShowAnswers(chart, solutionChart);
    }

    // ---- the buttons for a solid and a dashed line

    static SceneObject MakeStyleButtons(ToggleGroup styleGroup, Action<bool> onChosen)
    {
        return new SceneObject
        {
            Size = (900, 116),
            Components = [styleGroup, LayoutDirection.Row(24)],
            Children = [MakeStyleButton("solid", false), MakeStyleButton("dashed", true)],
        };

        Toggle MakeStyleButton(string name, bool isDashed)
        {
            var button = Widgets.OptionButton(
                name,
                styleGroup,
                new Picture
                {
                    Placement = Placement.Fill(80, 0, 80, 0),
                    Colour = "",
                    AcceptsClicks = false,
                    Drawing = new LineSample(isDashed),
                }
            );
            button.Pressed.Add(() => onChosen(isDashed));
            return button;
        }
    }

    sealed record LineSample(bool IsDashed) : IDrawing
    {
        public void Draw(ICanvas canvas, Vec size) => canvas.Line((0, size.Y / 2), (size.X, size.Y / 2), Colours.Blue, 10, IsDashed);
    }
}
