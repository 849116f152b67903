using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Like <see cref="NumberLineAnswer"/>, but the number line is set by this class's own fields instead of the question's settings. It has no answer
/// method number, so no question uses it yet.
/// </summary>
public sealed partial class NumberLineAnswer2 : DrawnAnswer
{
    PinInput pinInput = null!;

    /// <summary>The number at the line's first tick.</summary>
    public int start;

    /// <summary>The number at the line's last tick. For a line of fractions, their denominator.</summary>
    public float end = 1;

    /// <summary>Whether the line shows fractions, with <see cref="end"/> as their denominator, instead of decimals.</summary>
    public bool isNormalfracture;

    /// <summary>Whether the 1 at the end of a line of fractions is labelled as a fraction, too, such as "1 = 4/4".</summary>
    public bool numberLineSliderHasImage;

    /// <summary>Which ticks have labels: "all", or their numbers, such as "2,5". The first and the last tick always have labels.</summary>
    public string whatToShow = "";

    NumberScale Scale
    {
        get
        {
            var (partCount, step) = isNormalfracture ? ((int)end, 1) : (10, ((decimal)end - start) / 10);
            return new(
                start,
                step,
                partCount,
                isNormalfracture ? partCount : 0,
                NumberScale.ParseLabelledTicks(whatToShow.ToLowerInvariant() == "all" ? "a" : whatToShow, partCount)
            )
            {
                ShowsWholeAsFraction = numberLineSliderHasImage,
            };
        }
    }

    protected override void BuildWidget()
    {
        pinInput = new PinInput(Scale);
        AnswerArea.Add(pinInput.RootObject);
    }

    protected override string Answer
    {
        get => pinInput.Answer;
        set => pinInput.Answer = value;
    }
    protected override bool RightAnswerReplacesPupils => true;
    protected override string CorrectAnswer =>
        Question.theCorrectAnswer.Split('!')[0] is var correctAnswer && isNormalfracture
            ? getValueAsSliderFrac(correctAnswer)
            : correctAnswer;

    /// <summary>Compares the ticks of the two numbers, not their texts, because 1/3 can be stored as 0.33.</summary>
    protected override bool IsRight(string answer, string correctAnswer) =>
        Scale is var scale && scale.PositionOf(answer) is { } position && scale.IsRight((int)position, correctAnswer);

    protected override void ShowMarked(string correctAnswer, bool isRight) => pinInput.ShowMarked(correctAnswer, isRight);

    /// <summary>The value of a formula such as "\frac{1}{4}", as a decimal: "0.25". Returns "0" for a text that is no fraction.</summary>
    public static string getValueAsSliderFrac(string answer)
    {
        if (FractionPattern().Match(answer) is not { Success: true, Groups: var groups })
            return "0";
        var value = decimal.Parse(groups[1].ValueSpan, NumberText.Culture) / decimal.Parse(groups[2].ValueSpan, NumberText.Culture);
        return NumberText.Format(answer.Contains('-') ? -value : value);
    }

    /// <summary>Matches the formula of a fraction, such as "\frac{1}{4}". The groups are the numerator and the denominator.</summary>
    [GeneratedRegex(@"\\frac\{\D*(\d+)\D*\}\s*\{\D*0*([1-9]\d*)\D*\}")]
    private static partial Regex FractionPattern();
}
