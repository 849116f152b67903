namespace Vantoq.Questions;

/// <summary>A number line on which some fractions are missing; the pupil types them into boxes. All variables but the last say where.</summary>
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

    public override List<string> getValues() => [.. inputFieldsIndecies.Prepend(inputFieldsIndecies.Count).Select(NumberText.Of)];

    public override void setValues(string[] values)
    {
        inputFieldsIndecies =
        [
            .. values.Skip(1).Take(int.Parse(values[0], NumberText.Culture)).Select(value => int.Parse(value, NumberText.Culture)),
        ];
        variables = [.. inputFieldsIndecies, variablesLimitations[^1].minInt]; // the last one never changes
    }

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        base.fixAnswerWay(answerWay);
        (answerWay as NumberLineAnswer)?.Use(Rows);
    }

    /// <summary>The line, or two: then the upper one has its fractions expanded by 2, and the lower one leaves them to the pupil.</summary>
    public IReadOnlyList<FractionRow> Rows
    {
        get
        {
            var parts = (int)properties.end;
            var row = new FractionRow(parts, 1, NumberScale.LabelledMarks(properties.whatToShow, parts), inputFieldsIndecies);
            return properties.twoInOne ? [row with { Labelled = [0, parts] }, row with { Factor = 2 }] : [row];
        }
    }

    public override IEnumerable<string?> AlsoShown => variables.Select(NumberText.Of);

    public override void prepareUI(SceneObject? textQuestion) { }

    public override void getAnswer() { }

    public override void checkAnswer()
    {
        string Parts(Func<int, FractionRow, int> part) =>
            string.Join('^', inputFieldsIndecies.SelectMany(mark => Rows.Select(row => part(mark, row))));
        theCorrectAnswer = Parts((mark, row) => mark * row.Factor) + "^" + Parts((_, row) => row.Denominator);
    }
}
