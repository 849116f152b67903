namespace Vantoq.Questions;

/// <summary>
/// Asks for the fraction at a lettered point on a number line. The first variable is the number of parts of the line; the point is random. The answer
/// choices are this fraction and its neighbours; the template's answer formulas are ignored.
/// </summary>
public class NumberLineFractionQuestion : AngouriFractionQuestion
{
    readonly NumberLineAnswerProperties lineProperties;
    int partCount,
        pointIndex;
    string pointLetter = "";

    public NumberLineFractionQuestion(Template template, NumberLineAnswerProperties properties)
        : base(template with { labels = null }) => (lineProperties, ignoreChoices) = (properties, true);

    public override void getLimitations()
    {
        base.getLimitations();
        var firstLabelledTick = int.TryParse(lineProperties.whatToShow.Split(',')[0], out var tick) ? tick : 0;
        (partCount, pointLetter) = ((int)variables[0], PointLetter.PickLetter());
        // the point is to the right of the first labelled tick, and never at the end of the line
        pointIndex = RandomSource.NextInteger(firstLabelledTick + 1, partCount);
        variables = [partCount, pointIndex];
    }

    /// <summary>The text that follows the parts of each fraction in the stored values.</summary>
    const string FractionEnd = "break";

    public override List<string> getValues() =>
        [
            NumberText.Format(partCount),
            NumberText.Format(pointIndex),
            NumberText.Format(1.0 / partCount),
            pointLetter,
            .. fracvariables.SelectMany(fraction => fraction.Select(NumberText.Format).Append(FractionEnd)),
        ];

    public override void setValues(string[] values)
    {
        partCount = int.Parse(values[0], NumberText.Culture);
        pointIndex = int.Parse(values[1], NumberText.Culture);
        pointLetter = PointLetter.FromStored(values[3]);
        variables = [partCount, pointIndex];
        fracvariables = [.. string.Join('!', values[4..]).Split(FractionEnd)[..^1].Select(ParseNumbers)];

        static List<double> ParseNumbers(string parts) =>
            [.. parts.Split('!', StringSplitOptions.RemoveEmptyEntries).Select(part => double.Parse(part, NumberText.Culture))];
    }

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay) { }

    public override void fillVar()
    {
        questionText = PointLetter.InsertInto(
            Placeholders.Fill(basicText, (kind, _) => kind == 'x' ? NumberText.Format(partCount) : null),
            pointLetter
        );
        answers =
        [
            .. new[] { 0, 1, -1, 2 }.Select(offset =>
                new Fractions(NumberText.Format(pointIndex + offset), NumberText.Format(partCount), "0", 1).getFrac(false, false, 0)
            ),
        ];
    }

    public override string getQuestionString(bool withTextAndImage) => $"{base.getQuestionString(true)}#{lineProperties.pointFracLimIndex}";

    public override bool HasLetteredPoint => true;
    public override IEnumerable<string?> AdditionalContent => [NumberText.Format(partCount), NumberText.Format(pointIndex)];

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var scale = new NumberScale(0, 1, partCount, partCount, NumberScale.ParseLabelledTicks(lineProperties.whatToShow, partCount))
        {
            ShowsWholeAsFraction = true,
        };
        var numberLine = NumberLine.Make(scale.Labels);
        numberLine.Drawing.Pins.Add(new LinePin(pointIndex, Colours.Purple, pointLetter));
        textQuestion?.Add(numberLine.Owner);
    }

    public override void getAnswer() => SetShuffledChoices([.. answers]);
}
