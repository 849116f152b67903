using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// A simpler way to mark a number on a line, for questions whose right answer is a number of tenths or the formula of a fraction.
/// Its line needs no settings from the question. No method number is reserved for it: who wants it registers it in place of <see cref="NumberLineAnswer"/>.
/// </summary>
public sealed partial class NumberLineAnswer2 : DrawnAnswer
{
    PinInput pin = null!;

    /// <summary>The value of the first mark.</summary>
    public int start;

    /// <summary>The value of the last of ten parts, or the denominator of a line of fractions.</summary>
    public float end = 1;
    public bool isNormalfracture;

    /// <summary>The end of a line of fractions says how many parts make the whole.</summary>
    public bool numberLineSliderHasImage;

    /// <summary>"all", or the marks with labels; the ends always have theirs.</summary>
    public string whatToShow = "";

    NumberScale Scale
    {
        get
        {
            var (parts, step) = isNormalfracture ? ((int)end, 1) : (10, ((decimal)end - start) / 10);
            return new(
                start,
                step,
                parts,
                isNormalfracture ? parts : 0,
                NumberScale.LabelledMarks(whatToShow.ToLowerInvariant() == "all" ? "a" : whatToShow, parts)
            )
            {
                ShowsWhole = numberLineSliderHasImage,
            };
        }
    }

    protected override void Build()
    {
        pin = new PinInput(Scale);
        Area.Add(pin.Object);
    }

    protected override string Answer
    {
        get => pin.Answer;
        set => pin.Answer = value;
    }
    protected override bool SharesItsPlace => true;
    protected override string Correct =>
        Question.theCorrectAnswer.Split('!')[0] is var correct && isNormalfracture ? getValueAsSliderFrac(correct) : correct;

    /// <summary>Marks are compared, not texts, so that a third can be right.</summary>
    protected override bool IsRight(string answer, string correct) =>
        Scale is var scale && scale.PlaceOf(answer) is { } place && scale.IsRight((int)place, correct);

    protected override void ShowMarked(string correct, bool isRight) => pin.ShowMarked(correct, isRight);

    /// <summary>The value of a fraction's formula; 0 for anything else.</summary>
    public static string getValueAsSliderFrac(string answer)
    {
        if (Fraction().Match(answer) is not { Success: true, Groups: var parts })
            return "0";
        var value = decimal.Parse(parts[1].ValueSpan, NumberText.Culture) / decimal.Parse(parts[2].ValueSpan, NumberText.Culture);
        return NumberText.Of(answer.Contains('-') ? -value : value);
    }

    [GeneratedRegex(@"\\frac\{\D*(\d+)\D*\}\s*\{\D*0*([1-9]\d*)\D*\}")]
    private static partial Regex Fraction();
}
