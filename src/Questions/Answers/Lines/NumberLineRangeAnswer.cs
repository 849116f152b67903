namespace Vantoq.Questions;

/// <summary>The pupil draws the solutions of an inequality on a number line (method 23).</summary>
public sealed class NumberLineRangeAnswer : DrawnAnswer
{
    List<string> values = [];
    int most = 1;
    NumberLine line = null!;
    DrawnRanges ranges = null!;

    public override void TakeSettings(Question question)
    {
        if (question.propertiesHolder.GetValueOrDefault(AnswerMethods.MarkRange) is not NumberLineRangeProperties range)
            return;
        var start = (decimal)(float)range.startValue.getNo([.. question.Values]);
        values =
        [
            "",
            .. Enumerable.Range(0, (int)range.indicatorsCount - 2).Select(i => NumberText.Of(start + i * (decimal)range.stepSize)),
            "",
        ];
        most = range.numOfRangeLines;
    }

    protected override string HowTo => most > 1 ? "HowToDrawRanges" : "HowToDrawRange";

    protected override void Build()
    {
        (line, ranges) = (NewLine(), new DrawnRanges(values, most));
        line.Touched = place =>
        {
            ranges.Touch(place);
            Show(line, ranges);
        };
        line.Released = place =>
        {
            ranges.Release(place);
            Show(line, ranges);
        };
        Area.Add(line.Object);
    }

    NumberLine NewLine() => NumberLine.Make([.. values.Select(value => value.Replace('-', '−'))], LineSketch.RangeRoom);

    static void Show(NumberLine line, DrawnRanges ranges, Func<int, string>? colour = null)
    {
        line.Sketch.Ends.Clear();
        line.Sketch.Ends.AddRange(ranges.Ends.Select((end, i) => new LineEnd(end.At, end.IsClosed, colour?.Invoke(i) ?? Colours.Blue)));
        line.Redraw();
    }

    protected override string Answer
    {
        get => ranges.Text;
        set
        {
            ranges.Text = value;
            Show(line, ranges);
        }
    }

    /// <summary>Every range has both of its ends.</summary>
    public override bool IsComplete => ranges.Ends.Count() == 2 * most;

    protected override bool IsRight(string answer, string correct) => answer == correct;

    protected override void ShowMarked(string correct, bool isRight)
    {
        line.IsLocked = true;
        var (drawn, right) = (ranges.Text.Split('!'), correct.Split('!'));
        Show(line, ranges, i => VerdictLook.Mark(drawn[i] == right.ElementAtOrDefault(i)));
        AddBadge(line, isRight ? Verdict.Right : Verdict.Wrong);
        if (isRight)
            return;
        var solution = NewLine();
        Show(solution, new DrawnRanges(values, most) { Text = correct }, _ => VerdictLook.Mark(true));
        AddBadge(solution, Verdict.Right);
        Area.Add(solution.Object);
    }

    /// <summary>Below the arrow on the right, where no number stands.</summary>
    static void AddBadge(NumberLine line, Verdict verdict) =>
        line.Object.Add(VerdictBadge.Make(verdict, 56)).At = Place.Held((1, 0), (.5, .5), (-34, 34), (56, 56));
}
