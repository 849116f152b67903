namespace Vantoq.Questions;

/// <summary>
/// The pupil types the fractions that are missing on a number line. All variables except the last are the positions of missing fractions.
/// </summary>
public class NumberLineInputField : SimpleQuestion
{
    public List<int> inputFieldsIndecies = [];
    readonly NumberLineAnswerProperties properties;

    public NumberLineInputField(Template template, NumberLineAnswerProperties properties)
        : base(template) => propertiesHolder[AnswerMethods.MarkOnLine] = this.properties = properties;

    public override void getLimitations()
    {
        base.getLimitations();
        inputFieldsIndecies = [.. variables.SkipLast(1).Select(value => (int)value).Distinct().Order()];
    }

    public override List<string> getValues() => [.. inputFieldsIndecies.Prepend(inputFieldsIndecies.Count).Select(NumberText.Format)];

    public override void setValues(string[] values)
    {
        inputFieldsIndecies =
        [
            .. values.Skip(1).Take(int.Parse(values[0], NumberText.Culture)).Select(value => int.Parse(value, NumberText.Culture)),
        ];
        variables = [.. inputFieldsIndecies, variablesLimitations[^1].minInt]; // the last variable is constant and therefore isn't stored
    }

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        base.fixAnswerWay(answerWay);
        (answerWay as NumberLineAnswer)?.SetFractionLines(FractionLines);
    }

    /// <summary>
    /// The question's number line. With twoInOne, there are two lines: one is only labelled at its ends, the other one shows fractions expanded by 2.
    /// </summary>
    public IReadOnlyList<FractionLine> FractionLines
    {
        get
        {
            var partCount = (int)properties.end;
            var line = new FractionLine(
                partCount,
                1,
                NumberScale.ParseLabelledTicks(properties.whatToShow, partCount),
                inputFieldsIndecies
            );
            return properties.twoInOne ? [line with { LabelledTicks = [0, partCount] }, line with { ExpansionFactor = 2 }] : [line];
        }
    }

    public override IEnumerable<string?> AdditionalContent => variables.Select(NumberText.Format);

    public override void prepareUI(SceneObject? textQuestion) { }

    public override void getAnswer() { }

    public override void checkAnswer()
    {
        string JoinParts(Func<int, FractionLine, int> partOf) =>
            string.Join('^', inputFieldsIndecies.SelectMany(tick => FractionLines.Select(line => partOf(tick, line))));
        theCorrectAnswer = JoinParts((tick, line) => tick * line.ExpansionFactor) + "^" + JoinParts((_, line) => line.Denominator);
    }
}
