namespace Vantoq.Questions;

/// <summary>Asks for the value of a lettered point on a number line. With the answer method of number lines the pupil puts the point there instead.</summary>
public class NumberLineSimpleQuestion : SimpleQuestion
{
    readonly NumberLineAnswerProperties line;

    /// <summary>Which variable holds the value of the point; another number leaves the point out.</summary>
    public int pointLimIndex;
    public string alphabet = "";

    public NumberLineSimpleQuestion(Template template, NumberLineAnswerProperties properties)
        : base(template) => (line, pointLimIndex) = (properties, properties.pointLimIndex);

    /// <summary>The older form: 20 steps from the start.</summary>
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
        alphabet = PointLetter.Draw();
        OfferFirst();
    }

    public override List<string> getValues() => [alphabet, .. variables.Select(NumberText.Of)];

    /// <summary>The last value is the question's state.</summary>
    public override void setValues(string[] values)
    {
        (alphabet, variables) = (PointLetter.Read(values[0]), [.. values[1..^1].Select(value => double.Parse(value, NumberText.Culture))]);
        OfferFirst();
    }

    void OfferFirst() => (rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3) = (0, 1, 2);

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        AnswerWay = answerWay;
        if (answerWay is NumberLineAnswer number)
            number.Use(line);
        else
            base.fixAnswerWay(answerWay);
    }

    public override bool HasLetteredPoint => true;

    /// <summary>The point on the line.</summary>
    public override IEnumerable<string?> AlsoShown =>
        base.AlsoShown.Append(variables.Skip(Math.Max(0, pointLimIndex)).Select(NumberText.Of).FirstOrDefault());

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        if (line.isRandomAlphabet)
            questionText = PointLetter.Fill(questionText, alphabet);
        questionState = "A";
        if (AnswerWay is not NumberLineAnswer)
            textQuestion?.Add(Line());
    }

    SceneObject Line()
    {
        var scale = NumberScale.Of(line);
        var shown = NumberLine.Make(scale.Labels);
        if (pointLimIndex >= 0 && pointLimIndex < variables.Count)
            shown.Sketch.Pins.Add(
                new LinePin(PlaceOf(variables[pointLimIndex], scale), Colours.Purple, line.isRandomAlphabet ? alphabet : "")
            );
        return shown.Object;
    }

    /// <summary>On a line of fractions the variable is the numerator.</summary>
    double PlaceOf(double value, NumberScale scale) => scale.Denominator > 0 ? value : scale.PlaceOf(NumberText.Of(value)) ?? 0;

    public override string getQuestionString(bool withTextAndImage) => $"{base.getQuestionString(true)}#{pointLimIndex}";

    public override string getQuestionWithOutImageAndI2Text() => $"{base.getQuestionWithOutImageAndI2Text()}#{pointLimIndex}";
}
