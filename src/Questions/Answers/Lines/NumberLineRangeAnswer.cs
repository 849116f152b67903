/*
 * Turns touches on a number line into ranges and compares them, as text, with the correct answer.
 * ReadSettings has to run before BuildWidget, which creates the line and the DrawnRanges from the
 * tick values; Answer, IsComplete and marking need both. DrawnRanges holds the pupil's state, and
 * the line only displays it, so each change to the ranges is followed by ShowRanges.
 */
namespace Vantoq.Questions;

/// <summary>The pupil draws the solutions of an inequality on a number line (answer method 23).</summary>
public sealed class NumberLineRangeAnswer : DrawnAnswer
{
    List<string> tickValues = [];
    int maxRanges = 1;
    NumberLine line = null!;
    DrawnRanges ranges = null!;

    public override void ReadSettings(Question question)
    {
        if (question.propertiesHolder.GetValueOrDefault(AnswerMethods.MarkRange) is not NumberLineRangeProperties properties)
            return;
        // Going through float before decimal drops digits beyond float precision, so that labels
        // don't show rounding noise.
        var start = (decimal)(float)properties.startValue.getNo([.. question.Values]);
        // The two unlabelled outer ticks are included in indicatorsCount, hence the - 2: a count
        // of 7 with start -2 and step 1 gives "", -2, -1, 0, 1, 2, "". A count below 2 makes Range
        // throw.
        tickValues =
        [
            "",
            .. Enumerable
                .Range(0, (int)properties.indicatorsCount - 2)
                .Select(i => NumberText.Format(start + i * (decimal)properties.stepSize)),
            "",
        ];
        maxRanges = properties.numOfRangeLines;
    }

    protected override string InstructionTerm => maxRanges > 1 ? "HowToDrawRanges" : "HowToDrawRange";

    protected override void BuildWidget()
    {
        (line, ranges) = (MakeLine(), new DrawnRanges(tickValues, maxRanges));
        line.OnTouch = position =>
        {
            ranges.BeginTouch(position);
            ShowRanges(line, ranges);
        };
        line.OnRelease = position =>
        {
            ranges.EndTouch(position);
            ShowRanges(line, ranges);
        };
        AnswerArea.Add(line.Owner);
    }

    /// <summary>
    /// Only the labels get the typographic minus sign; tickValues keeps the hyphen for DrawnRanges.
    /// </summary>
    NumberLine MakeLine() => NumberLine.Make([.. tickValues.Select(value => value.Replace('-', '−'))], NumberLineDrawing.RangeAreaHeight);

    /// <summary>
    /// The index passed to colourOfEnd counts the ends across all ranges; without the function,
    /// they are blue.
    /// </summary>
    static void ShowRanges(NumberLine line, DrawnRanges ranges, Func<int, string>? colourOfEnd = null)
    {
        line.Drawing.RangeEnds.Clear();
        line.Drawing.RangeEnds.AddRange(
            ranges.Ends.Select((end, i) => new RangeEnd(end.Tick, end.IsClosed, colourOfEnd?.Invoke(i) ?? Colours.Blue))
        );
        line.Redraw();
    }

    protected override string Answer
    {
        get => ranges.Text;
        set
        {
            ranges.Text = value;
            ShowRanges(line, ranges);
        }
    }

    /// <summary>Whether the pupil has drawn as many ranges as there can be, each with both ends.</summary>
    public override bool IsComplete => ranges.Ends.Count() == 2 * maxRanges;

    protected override bool IsRight(string answer, string correctAnswer) => answer == correctAnswer;

    protected override void ShowMarked(string correctAnswer, bool isRight)
    {
        line.IsLocked = true;
        var (drawnEnds, correctEnds) = (ranges.Text.Split('!'), correctAnswer.Split('!'));
        // Ends are compared by position, so an end beyond those in the correct answer counts as
        // wrong.
        ShowRanges(line, ranges, i => VerdictColours.AccentFor(drawnEnds[i] == correctEnds.ElementAtOrDefault(i)));
        AddBadge(line, isRight ? Verdict.Right : Verdict.Wrong);
        if (isRight)
            return;
        // This second line gets no touch handlers, so the pupil can't draw on it.
        var solutionLine = MakeLine();
        ShowRanges(solutionLine, new DrawnRanges(tickValues, maxRanges) { Text = correctAnswer }, _ => VerdictColours.AccentFor(true));
        AddBadge(solutionLine, Verdict.Right);
        AnswerArea.Add(solutionLine.Owner);
    }

    /// <summary>Adds a check mark or a cross below the line's right end, where there is no number.</summary>
    static void AddBadge(NumberLine line, Verdict verdict) =>
        line.Owner.Add(VerdictBadge.Make(verdict, 56)).Placement = Placement.AnchoredAt((1, 0), (.5, .5), (-34, 34), (56, 56));
}
