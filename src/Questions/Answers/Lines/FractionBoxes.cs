namespace Vantoq.Questions;

/// <summary>A line of equal parts of which some lack their fraction. Its fractions can be expanded: with a factor of 2 a fifth is written as two tenths.</summary>
public sealed record FractionRow(int Parts, int Factor, IReadOnlyCollection<int> Labelled, IReadOnlyList<int> Missing)
{
    public int Denominator => Parts * Factor;
}

/// <summary>
/// Boxes for the fractions that are missing below one number line or two. Answers list the numerators first and then the denominators;
/// for each place the lowest line comes first.
/// </summary>
sealed class FractionBoxes : ILineInput
{
    const double BoxWidth = 104,
        BoxHeight = 96,
        Below = 30,
        Bar = 16,
        BetweenBars = 24;
    const string Nothing = "noAnswer";

    readonly IReadOnlyList<FractionRow> rows;
    readonly List<InputField> numerators = [],
        denominators = [];

    public FractionBoxes(IReadOnlyList<FractionRow> rows)
    {
        this.rows = rows;
        Object = new("FractionBoxes") { Size = (LineSketch.Width, 0), Components = [new Column { FitHeight = true, Spacing = (0, 24) }] };
        var lines = rows.Select(Line).ToList();
        foreach (var line in Enumerable.Reverse(lines))
            Object.Add(line); // typing begins with the uppermost
        for (int i = 0; i < rows[0].Missing.Count; i++)
            foreach (var (line, row) in lines.Zip(rows))
                AddBoxes(line, row, row.Missing[i]);
    }

    public SceneObject Object { get; }

    static SceneObject Line(FractionRow row)
    {
        var labels = Enumerable
            .Range(0, row.Parts + 1)
            .Select(mark =>
                !row.Labelled.Contains(mark) || row.Missing.Contains(mark) ? ""
                : mark == 0 ? "0"
                : $@"\frac{{{mark * row.Factor}}}{{{row.Denominator}}}"
            );
        var line = NumberLine.Make([.. labels], LineSketch.RangeRoom).Object;
        return new()
        {
            Size = (line.Width, LineSketch.RangeRoom + Below + 2 * BoxHeight + Bar + 10),
            Children = [line.Placed(Place.Top(0, line.Width, line.Height))],
        };
    }

    void AddBoxes(SceneObject line, FractionRow row, int mark)
    {
        double x = line.Find<NumberLine>()!.Sketch.X(mark) - LineSketch.Width / 2,
            top = LineSketch.RangeRoom + Below;
        var width = Math.Min(BoxWidth, (LineSketch.Width - 2 * LineSketch.Edge) / row.Parts);
        numerators.Add(line.Add(AnswerBox.Make("numerator", width, BoxHeight).Placed(Place.Top(top, width, BoxHeight, x))));
        line.Add(
            new Picture("bar")
            {
                At = Place.Top(top + BoxHeight + Bar / 2 - 3, width - BetweenBars, 6, x),
                Colour = Colours.Text,
                TakesClicks = false,
            }
        );
        denominators.Add(
            line.Add(AnswerBox.Make("denominator", width, BoxHeight).Placed(Place.Top(top + BoxHeight + Bar, width, BoxHeight, x)))
        );
    }

    IEnumerable<InputField> Boxes => numerators.Concat(denominators);
    public string Answer
    {
        get =>
            Boxes.All(box => AnswerText.Clean(box.Value) == "")
                ? ""
                : string.Join('^', Boxes.Select(box => AnswerText.Clean(box.Value) is not "" and var typed ? typed : Nothing));
        set
        {
            foreach (var (box, part) in Boxes.Zip(value.Split('^')))
                box.Value = part == Nothing ? "" : part;
        }
    }

    /// <summary>Equal fractions are right, except with two lines: there each line asks for its own denominator.</summary>
    public static (bool IsRight, Verdict[] Boxes) Judge(IReadOnlyList<FractionRow> rows, IReadOnlyList<string> typed, string correct)
    {
        var fractions = rows.Sum(row => row.Missing.Count);
        return BoxMarking.InOrder(
            typed,
            correct.Split('^'),
            new([.. Enumerable.Range(0, fractions).Select(i => new[] { i, i + fractions })], FormCounts: rows.Count > 1)
        );
    }

    /// <summary>Right fractions that the pupil didn't find stand below, on lines of their own.</summary>
    public void ShowMarked(string correct, bool isRight)
    {
        foreach (var (box, verdict) in Boxes.Zip(Judge(rows, [.. Boxes.Select(box => AnswerText.Clean(box.Value))], correct).Boxes))
        {
            box.Mark(verdict);
            box.Interactable = false;
        }
        if (isRight)
            return;
        var solution = new FractionBoxes(rows) { Answer = correct };
        solution.Object.Need<Column>().Padding = (0, 0, 0, AnswerTab.Height);
        solution.Object.Add(AnswerTab.BackgroundOfRight()).PutFirst();
        Object.Parent!.Add(solution.Object);
        solution.ShowMarked(correct, true);
    }
}
