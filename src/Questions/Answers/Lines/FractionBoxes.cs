namespace Vantoq.Questions;

/// <summary>
/// A number line from 0 to 1 with some fractions missing. With an expansion factor of 2, fifths are labelled as tenths: 2/10, 4/10 …
/// </summary>
public sealed record FractionLine(
    int PartCount,
    int ExpansionFactor,
    IReadOnlyCollection<int> LabelledTicks,
    IReadOnlyList<int> MissingTicks
)
{
    public int Denominator => PartCount * ExpansionFactor;
}

/// <summary>
/// One or two number lines with boxes for the missing fractions. An answer lists all numerators and then all denominators, separated by "^". With two
/// lines, the fractions alternate between the lines, beginning with the lower one.
/// </summary>
sealed class FractionBoxes : INumberLineInput
{
    const double BoxWidth = 104,
        BoxHeight = 96,
        SpaceAboveBoxes = 30,
        BarAreaHeight = 16,
        BarSideGaps = 24;
    const string EmptyPart = "noAnswer";

    readonly IReadOnlyList<FractionLine> fractionLines;
    readonly List<InputField> numerators = [],
        denominators = [];

    public FractionBoxes(IReadOnlyList<FractionLine> fractionLines)
    {
        this.fractionLines = fractionLines;
        RootObject = new("FractionBoxes")
        {
            Size = (NumberLineDrawing.Width, 0),
            Components = [new Column { FitsHeightToChildren = true, Spacing = (0, 24) }],
        };
        var lines = fractionLines.Select(MakeLine).ToList();
        foreach (var line in Enumerable.Reverse(lines))
            RootObject.Add(line); // the lines are added in reverse order, so that the first line is at the bottom
        for (int i = 0; i < fractionLines[0].MissingTicks.Count; i++)
            foreach (var (line, fractionLine) in lines.Zip(fractionLines))
                AddBoxes(line, fractionLine, fractionLine.MissingTicks[i]);
    }

    public SceneObject RootObject { get; }

    static SceneObject MakeLine(FractionLine fractionLine)
    {
        var labels = Enumerable
            .Range(0, fractionLine.PartCount + 1)
            .Select(tick =>
                !fractionLine.LabelledTicks.Contains(tick) || fractionLine.MissingTicks.Contains(tick) ? ""
                : tick == 0 ? "0"
                : $@"\frac{{{tick * fractionLine.ExpansionFactor}}}{{{fractionLine.Denominator}}}"
            );
        var line = NumberLine.Make([.. labels], NumberLineDrawing.RangeAreaHeight).Owner;
        return new()
        {
            Size = (line.Width, NumberLineDrawing.RangeAreaHeight + SpaceAboveBoxes + 2 * BoxHeight + BarAreaHeight + 10),
            Children = [line.WithPlacement(Placement.Top(0, line.Width, line.Height))],
        };
    }

    void AddBoxes(SceneObject line, FractionLine fractionLine, int tick)
    {
        double x = line.Find<NumberLine>()!.Drawing.XOfTick(tick) - NumberLineDrawing.Width / 2,
            top = NumberLineDrawing.RangeAreaHeight + SpaceAboveBoxes;
        var width = Math.Min(BoxWidth, (NumberLineDrawing.Width - 2 * NumberLineDrawing.SideMargin) / fractionLine.PartCount);
        numerators.Add(line.Add(AnswerBox.Make("numerator", width, BoxHeight).WithPlacement(Placement.Top(top, width, BoxHeight, x))));
        line.Add(
            new Picture("bar")
            {
                Placement = Placement.Top(top + BoxHeight + BarAreaHeight / 2 - 3, width - BarSideGaps, 6, x),
                Colour = Colours.Text,
                AcceptsClicks = false,
            }
        );
        denominators.Add(
            line.Add(
                AnswerBox
                    .Make("denominator", width, BoxHeight)
                    .WithPlacement(Placement.Top(top + BoxHeight + BarAreaHeight, width, BoxHeight, x))
            )
        );
    }

    IEnumerable<InputField> Boxes => numerators.Concat(denominators);
    public string Answer
    {
        get =>
            Boxes.All(box => AnswerText.Clean(box.Value) == "")
                ? ""
                : string.Join('^', Boxes.Select(box => AnswerText.Clean(box.Value) is not "" and var typed ? typed : EmptyPart));
        set
        {
            foreach (var (box, part) in Boxes.Zip(value.Split('^')))
                box.Value = part == EmptyPart ? "" : part;
        }
    }

    /// <summary>
    /// Judges the typed fractions. On a single line, any equal fraction is right, such as 1/2 for 2/4. With two lines, each fraction must have the
    /// denominator of its line.
    /// </summary>
    public static (bool IsRight, Verdict[] Boxes) Judge(
        IReadOnlyList<FractionLine> fractionLines,
        IReadOnlyList<string> typedParts,
        string correctAnswer
    )
    {
        var fractionCount = fractionLines.Sum(fractionLine => fractionLine.MissingTicks.Count);
        return BoxMarking.JudgeInOrder(
            typedParts,
            correctAnswer.Split('^'),
            new(
                [.. Enumerable.Range(0, fractionCount).Select(i => new[] { i, i + fractionCount })],
                RequiresExactForm: fractionLines.Count > 1
            )
        );
    }

    /// <summary>Marks the boxes. After a wrong answer, the lines are shown again below, with the right fractions.</summary>
    public void ShowMarked(string correctAnswer, bool isRight)
    {
        foreach (
            var (box, verdict) in Boxes.Zip(
                Judge(fractionLines, [.. Boxes.Select(box => AnswerText.Clean(box.Value))], correctAnswer).Boxes
            )
        )
        {
            box.Mark(verdict);
            box.Interactable = false;
        }
        if (isRight)
            return;
        var solution = new FractionBoxes(fractionLines) { Answer = correctAnswer };
        solution.RootObject.GetRequired<Column>().Padding = (0, 0, 0, AnswerTab.Height);
        solution.RootObject.Add(AnswerTab.MakeRightAnswerBackground()).MakeFirstChild();
        RootObject.Parent!.Add(solution.RootObject);
        solution.ShowMarked(correctAnswer, true);
    }
}
