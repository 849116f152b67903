namespace Vantoq.Questions;

/// <summary>A way to answer on a number line: placing a pin, or filling in fractions.</summary>
interface INumberLineInput
{
    SceneObject RootObject { get; }
    string Answer { get; set; }
    void ShowMarked(string correctAnswer, bool isRight);
}

/// <summary>The pupil marks a number on a number line (answer method 14), or fills in the fractions that are missing below the line.</summary>
public sealed class NumberLineAnswer : DrawnAnswer
{
    NumberScale scale = null!;
    IReadOnlyList<FractionLine> fractionLines = [];
    INumberLineInput input = null!;

    public override void ReadSettings(Question question) =>
        SetLine(
            question.propertiesHolder.GetValueOrDefault(AnswerMethods.MarkOnLine) as NumberLineAnswerProperties
                ?? throw new InvalidOperationException($"{question} names no number line to answer on.")
        );

    /// <summary>Sets the number line on which the pupil places a pin.</summary>
    public void SetLine(NumberLineAnswerProperties settings) => (scale, fractionLines) = (NumberScale.FromSettings(settings), []);

    /// <summary>Sets number lines on which the pupil fills in missing fractions.</summary>
    public void SetFractionLines(IReadOnlyList<FractionLine> fractionLines) => this.fractionLines = fractionLines;

    protected override void BuildWidget()
    {
        input = fractionLines.Count > 0 ? new FractionBoxes(fractionLines) : new PinInput(scale);
        AnswerArea.Add(input.RootObject);
    }

    protected override string Answer
    {
        get => input.Answer;
        set => input.Answer = value;
    }
    public override bool IsComplete => !Answer.Split('^').Any(NoAnswer.Is);
    protected override bool RightAnswerReplacesPupils => fractionLines.Count == 0;
    protected override string CorrectAnswer => Question.theCorrectAnswer.Split('!')[0];

    protected override bool IsRight(string answer, string correctAnswer) =>
        fractionLines.Count > 0
            ? FractionBoxes.Judge(fractionLines, answer.Split('^'), correctAnswer).IsRight
            : scale.PositionOf(answer) is { } position && scale.IsRight((int)position, correctAnswer);

    protected override void ShowMarked(string correctAnswer, bool isRight) => input.ShowMarked(correctAnswer, isRight);
}

/// <summary>A number line with a pin that the pupil puts on a tick. At first the pin floats between two ticks, so it marks no answer.</summary>
sealed class PinInput : INumberLineInput
{
    readonly NumberScale scale;
    readonly NumberLine line;
    int? pinnedTick;

    public PinInput(NumberScale scale)
    {
        this.scale = scale;
        line = NumberLine.Make(scale.Labels, NumberLineDrawing.FloatingPinAreaHeight);
        line.OnTouch = line.OnDrag = position => MovePin((int)Math.Round(position));
        ShowPins(new LinePin(scale.PartCount / 2 + .5, Colours.Blue, IsFloating: true));
    }

    public SceneObject RootObject => line.Owner;

    void MovePin(int tick)
    {
        if (pinnedTick == tick)
            return;
        pinnedTick = tick;
        ShowPins(new LinePin(tick, Colours.Blue));
    }

    void ShowPins(params IEnumerable<LinePin?> pins)
    {
        line.Drawing.Pins.Clear();
        line.Drawing.Pins.AddRange(pins.OfType<LinePin>());
        line.Redraw();
    }

    public string Answer
    {
        get => pinnedTick is { } tick ? scale.ValueAt(tick) : "";
        set
        {
            if (scale.PositionOf(value) is { } position)
                MovePin((int)Math.Clamp(Math.Round(position), 0, scale.PartCount));
        }
    }

    public void ShowMarked(string correctAnswer, bool isRight)
    {
        line.IsLocked = true;
        ShowPins(
            pinnedTick is { } tick && !isRight ? MakePin(tick, Verdict.Wrong) : null,
            scale.PositionOf(correctAnswer) is { } position ? MakePin(position, Verdict.Right) : null
        );

        static LinePin MakePin(double position, Verdict verdict) => new(position, VerdictColours.AccentFor(verdict), Verdict: verdict);
    }
}
