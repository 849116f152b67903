namespace Vantoq.Questions;

/// <summary>What the pupil does on a number line, and how it is shown marked.</summary>
interface ILineInput
{
    SceneObject Object { get; }
    string Answer { get; set; }
    void ShowMarked(string correct, bool isRight);
}

/// <summary>The pupil marks a number on a line (method 14), or fills in the fractions that are missing below it.</summary>
public sealed class NumberLineAnswer : DrawnAnswer
{
    NumberScale scale = null!;
    IReadOnlyList<FractionRow> rows = [];
    ILineInput input = null!;

    public override void TakeSettings(Question question) =>
        Use(
            question.propertiesHolder.GetValueOrDefault(AnswerMethods.MarkOnLine) as NumberLineAnswerProperties
                ?? throw new InvalidOperationException($"{question} names no number line to answer on.")
        );

    /// <summary>For questions that fix their line themselves.</summary>
    public void Use(NumberLineAnswerProperties line) => (scale, rows) = (NumberScale.Of(line), []);

    /// <summary>For lines on which fractions are missing.</summary>
    public void Use(IReadOnlyList<FractionRow> rows) => this.rows = rows;

    protected override void Build()
    {
        input = rows.Count > 0 ? new FractionBoxes(rows) : new PinInput(scale);
        Area.Add(input.Object);
    }

    protected override string Answer
    {
        get => input.Answer;
        set => input.Answer = value;
    }
    public override bool IsComplete => !Answer.Split('^').Any(NoAnswer.Is);
    protected override bool SharesItsPlace => rows.Count == 0;
    protected override string Correct => Question.theCorrectAnswer.Split('!')[0];

    protected override bool IsRight(string answer, string correct) =>
        rows.Count > 0
            ? FractionBoxes.Judge(rows, answer.Split('^'), correct).IsRight
            : scale.PlaceOf(answer) is { } place && scale.IsRight((int)place, correct);

    protected override void ShowMarked(string correct, bool isRight) => input.ShowMarked(correct, isRight);
}

/// <summary>A pin to put on a mark. Until it is touched it floats above the line, between two marks: so no answer stands there from the start.</summary>
sealed class PinInput : ILineInput
{
    readonly NumberScale scale;
    readonly NumberLine line;
    int? mark;

    public PinInput(NumberScale scale)
    {
        this.scale = scale;
        line = NumberLine.Make(scale.Labels);
        line.Touched = line.Dragged = place => Put((int)Math.Round(place));
        Show(new LinePin(scale.Parts / 2 + .5, Colours.Blue, IsFloating: true));
    }

    public SceneObject Object => line.Object;

    void Put(int at)
    {
        if (mark == at)
            return;
        mark = at;
        Show(new LinePin(at, Colours.Blue));
    }

    void Show(params IEnumerable<LinePin?> pins)
    {
        line.Sketch.Pins.Clear();
        line.Sketch.Pins.AddRange(pins.OfType<LinePin>());
        line.Redraw();
    }

    public string Answer
    {
        get => mark is { } at ? scale.ValueAt(at) : "";
        set
        {
            if (scale.PlaceOf(value) is { } place)
                Put((int)Math.Clamp(Math.Round(place), 0, scale.Parts));
        }
    }

    public void ShowMarked(string correct, bool isRight)
    {
        line.IsLocked = true;
        Show(
            mark is { } at && !isRight ? Pin(at, Verdict.Wrong) : null,
            scale.PlaceOf(correct) is { } place ? Pin(place, Verdict.Right) : null
        );

        static LinePin Pin(double at, Verdict verdict) => new(at, VerdictLook.Mark(verdict), Verdict: verdict);
    }
}
