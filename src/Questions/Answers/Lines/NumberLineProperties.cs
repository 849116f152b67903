namespace Vantoq.Questions;

/// <summary>The settings of a number line on which the pupil marks a number (answer method 14).</summary>
public class NumberLineAnswerProperties : AnswerProperties
{
    public float start,
        step = 1;

    /// <summary>
    /// labelsStep is an older setting for which ticks have labels; <see cref="whatToShow"/> replaces it. Nothing reads indicatorsStep.
    /// </summary>
    public int labelsStep = 10,
        indicatorsStep = -1;

    /// <summary>The indices of the question's variables that hold the number to mark.</summary>
    public int pointLimIndex = 1,
        pointFracLimIndex = 1;

    /// <summary>Whether a line of fractions ends in a label such as "1 = 4/4", and whether the point to read is marked with a letter.</summary>
    public bool numberLineSliderHasImage,
        isRandomAlphabet = true;

    /// <summary>Nothing reads this setting. The question itself chooses the letter of the point.</summary>
    public string alphabet = "";

    /// <summary>Whether the line shows fractions, with <see cref="end"/> as their denominator, or decimals.</summary>
    public bool isNormalFracture,
        isFracture;

    /// <summary>Nothing reads this setting.</summary>
    public int numVal;

    /// <summary>The number at the line's last tick, or the denominator of fractions. -10 means that it isn't given.</summary>
    public float end = -10;

    /// <summary>Which ticks have labels: "a" all, "e" those with even numbers, "o" those with odd numbers, or a list such as "2,5".</summary>
    public string whatToShow = "";

    /// <summary>
    /// Nothing reads isRandomEnd and hasInputField. twoInOne: whether a question about missing fractions shows two number lines instead of one.
    /// </summary>
    public bool isRandomEnd,
        hasInputField,
        twoInOne;

    /// <summary>A text behind each label, such as "%". It is left out on a line whose labels are fractions.</summary>
    public string unit = "";

    /// <summary>Whether a line of fractions is labelled with decimals, such as 0.5 instead of 2/4.</summary>
    public bool showsDecimals;

    public NumberLineAnswerProperties(
        int start,
        float step,
        int labelsStep,
        int indicatorsStep,
        int pointLimIndex,
        bool numberLineSliderHasImage,
        bool isRandomAlphabet = true,
        bool isNormalFracture = false
    )
    {
        this.start = start;
        this.step = step;
        this.labelsStep = labelsStep;
        this.indicatorsStep = indicatorsStep;
        this.pointLimIndex = pointLimIndex;
        this.numberLineSliderHasImage = numberLineSliderHasImage;
        this.isRandomAlphabet = isRandomAlphabet;
        this.isNormalFracture = isNormalFracture;
    }

    public NumberLineAnswerProperties(
        float start,
        float end,
        float step,
        string whatToShow,
        bool numberLineSliderHasImage,
        bool isNormalFracture,
        bool hasInputField,
        bool twoInOne
    )
        : this(start, end, step, whatToShow, numberLineSliderHasImage, false, isNormalFracture) =>
        (this.hasInputField, this.twoInOne) = (hasInputField, twoInOne);

    public NumberLineAnswerProperties(
        float start,
        float end,
        float step,
        string whatToShow,
        bool numberLineSliderHasImage,
        bool isFracture,
        bool isNormalFracture,
        int pointLimIndex,
        bool isRandomEnd
    )
        : this(start, end, step, whatToShow, numberLineSliderHasImage, isFracture, isNormalFracture) =>
        (this.pointLimIndex, this.isRandomEnd) = (pointLimIndex, isRandomEnd);

    public NumberLineAnswerProperties(
        float start,
        float end,
        float step,
        string whatToShow,
        bool numberLineSliderHasImage,
        bool isFracture,
        bool isNormalFracture,
        int pointFracLimIndex
    )
        : this(start, end, step, whatToShow, numberLineSliderHasImage, isFracture, isNormalFracture) =>
        this.pointFracLimIndex = pointFracLimIndex;

    public NumberLineAnswerProperties(
        float start,
        float end,
        float step,
        string whatToShow,
        bool numberLineSliderHasImage,
        bool isFracture,
        bool isNormalFracture
    )
    {
        (this.start, this.end, this.step, this.whatToShow) = (start, end, step, whatToShow);
        (this.numberLineSliderHasImage, this.isFracture, this.isNormalFracture) = (numberLineSliderHasImage, isFracture, isNormalFracture);
    }
}

/// <summary>The settings of a number line on which the pupil draws ranges (answer method 23).</summary>
public class NumberLineRangeProperties : AnswerProperties
{
    /// <summary>The number at the second tick. The first and the last tick stand for infinity.</summary>
    public Limitation startValue;

    /// <summary>The difference between the numbers at neighbouring ticks, and the number of ticks.</summary>
    public float stepSize,
        indicatorsCount;

    /// <summary>The largest number of ranges that the pupil can draw.</summary>
    public int numOfRangeLines;

    public NumberLineRangeProperties(Limitation startLim, float stepSize, float indicatorCount, int numOfRangeLines) =>
        (startValue, this.stepSize, indicatorsCount, this.numOfRangeLines) = (startLim, stepSize, indicatorCount, numOfRangeLines);

    public NumberLineRangeProperties(Limitation startLim, Limitation stepSizeLim, Limitation indicatorCountLim)
        : this(startLim, (float)stepSizeLim.getNo([]), (float)indicatorCountLim.getNo([]), 1) { }
}
