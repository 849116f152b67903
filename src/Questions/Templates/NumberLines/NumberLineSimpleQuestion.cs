namespace Vantoq.Questions;

/// <summary>
/// Asks for the value of a lettered point on a number line. With the answer method "NumberLineAnswer", the pupil places the point instead.
/// </summary>
public class NumberLineSimpleQuestion : SimpleQuestion
{
    readonly NumberLineAnswerProperties lineProperties;

    /// <summary>The index of the variable with the point's value. With an index that doesn't exist, no point is shown.</summary>
    public int pointLimIndex;

    /// <summary>The letter of the point.</summary>
    public string alphabet = "";

    public NumberLineSimpleQuestion(Template template, NumberLineAnswerProperties properties)
        : base(template) => (lineProperties, pointLimIndex) = (properties, properties.pointLimIndex);

    /// <summary>An older constructor, which takes the properties of the number line as separate parameters.</summary>
    public NumberLineSimpleQuestion(
        Template template,
        int start,
        float step,
        int labelsStep,
        int indecatorsStep,
        int pointLimIndex,
        bool lastImage,
        bool isNormalFracture,
        bool isRandomAlphabet
    )
        : this(
            template,
            new NumberLineAnswerProperties(
                start,
                step,
                labelsStep > 0 ? labelsStep : 10,
                indecatorsStep,
                pointLimIndex,
                lastImage,
                isRandomAlphabet,
                isNormalFracture
            )
        ) { }

    public override void getLimitations()
    {
        base.getLimitations();
        alphabet = PointLetter.PickLetter();
        OfferFirstThreeWrongAnswers();
    }

    public override List<string> getValues() => [alphabet, .. variables.Select(NumberText.Format)];

    /// <summary>Restores the letter and the variables. The last stored value is the variant's number and is ignored.</summary>
    public override void setValues(string[] values)
    {
        (alphabet, variables) = (
            PointLetter.FromStored(values[0]),
            [.. values[1..^1].Select(value => double.Parse(value, NumberText.Culture))]
        );
        OfferFirstThreeWrongAnswers();
    }

    void OfferFirstThreeWrongAnswers() => (rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3) = (0, 1, 2);

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        AnswerWay = answerWay;
        if (answerWay is NumberLineAnswer numberLineAnswer)
            numberLineAnswer.SetLine(lineProperties);
        else
            base.fixAnswerWay(answerWay);
    }

    public override bool HasLetteredPoint => true;

    /// <summary>The content of the base class and the value of the point on the line.</summary>
    public override IEnumerable<string?> AdditionalContent =>
        base.AdditionalContent.Append(variables.Skip(Math.Max(0, pointLimIndex)).Select(NumberText.Format).FirstOrDefault());

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        if (lineProperties.isRandomAlphabet)
            questionText = PointLetter.InsertInto(questionText, alphabet);
        // the screen letter of questions with a picture; it is only stored
        questionState = "A";
        if (AnswerWay is not NumberLineAnswer)
            textQuestion?.Add(CreateLine());
    }

    SceneObject CreateLine()
    {
        var scale = NumberScale.FromSettings(lineProperties);
        var numberLine = NumberLine.Make(scale.Labels);
        if (pointLimIndex >= 0 && pointLimIndex < variables.Count)
            numberLine.Drawing.Pins.Add(
                new LinePin(PositionOf(variables[pointLimIndex], scale), Colours.Purple, lineProperties.isRandomAlphabet ? alphabet : "")
            );
        return numberLine.Owner;
    }

    /// <summary>
    /// Returns the position of a value on the line, in ticks. On a line with fractions, the value is the numerator and thereby the position.
    /// </summary>
    double PositionOf(double value, NumberScale scale) => scale.Denominator > 0 ? value : scale.PositionOf(NumberText.Format(value)) ?? 0;

    public override string getQuestionString(bool withTextAndImage) => $"{base.getQuestionString(true)}#{pointLimIndex}";

    public override string getQuestionWithOutImageAndI2Text() => $"{base.getQuestionWithOutImageAndI2Text()}#{pointLimIndex}";
}
