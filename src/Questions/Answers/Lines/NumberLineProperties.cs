namespace Vantoq.Questions;

/// <summary>A number line with a slider (method 14).</summary>
public class NumberLineAnswerProperties : AnswerProperties
{
    public float start,
        step = 1;

    /// <summary>The older way to say which ticks have labels; <see cref="whatToShow"/> replaces it.</summary>
    public int labelsStep = 10,
        indicatorsStep = -1;

    /// <summary>Which variable holds the value to mark.</summary>
    public int pointLimIndex = 1,
        pointFracLimIndex = 1;
    public bool numberLineSliderHasImage,
        isRandomAlphabet = true;
    public string alphabet = "";

    /// <summary>A line of fractions, where <see cref="end"/> is the denominator; a line of decimals.</summary>
    public bool isNormalFracture,
        isFracture;
    public int numVal;

    /// <summary>-10 means "not given".</summary>
    public float end = -10;

    /// <summary>"a" all labels, "e" the even ones, "o" the odd ones, or tick numbers.</summary>
    public string whatToShow = "";
    public bool isRandomEnd,
        hasInputField,
        twoInOne;

    /// <summary>Stands behind each label, such as "%".</summary>
    public string unit = "";

    /// <summary>The marks of a line of fractions are named by decimals: 0.5 in place of 2/4.</summary>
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

/// <summary>A number line with ranges to draw (method 23). The first tick can depend on the question's variables.</summary>
public class NumberLineRangeProperties : AnswerProperties
{
    public Limitation startValue;
    public float stepSize,
        indicatorsCount;
    public int numOfRangeLines;

    public NumberLineRangeProperties(Limitation startLim, float stepSize, float indicatorCount, int numOfRangeLines) =>
        (startValue, this.stepSize, indicatorsCount, this.numOfRangeLines) = (startLim, stepSize, indicatorCount, numOfRangeLines);

    public NumberLineRangeProperties(Limitation startLim, Limitation stepSizeLim, Limitation indicatorCountLim)
        : this(startLim, (float)stepSizeLim.getNo([]), (float)indicatorCountLim.getNo([]), 1) { }
}
