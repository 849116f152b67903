namespace Vantoq.Questions;

/// <summary>
/// Asks which fraction a lettered point on a number line shows. The first variable is the number of parts; the point is drawn among them,
/// and the choices are the fractions around it, so the formulas of the answers stay unused.
/// </summary>
public class NumberLineFractionQuestion : AngouriFractionQuestion
{
    readonly NumberLineAnswerProperties line;
    int parts,
        point;
    string letter = "";

    public NumberLineFractionQuestion(Template template, NumberLineAnswerProperties properties)
        : base(template with { labels = null }) => (line, ignoreChoices) = (properties, true);

    public override void getLimitations()
    {
        base.getLimitations();
        var labelled = int.TryParse(line.whatToShow.Split(',')[0], out var first) ? first : 0;
        (parts, letter) = ((int)variables[0], PointLetter.Draw());
        point = Chance.Integer(labelled + 1, parts);
        variables = [parts, point];
    }

    const string Closed = "break";

    public override List<string> getValues() =>
        [
            NumberText.Of(parts),
            NumberText.Of(point),
            NumberText.Of(1.0 / parts),
            letter,
            .. fracvariables.SelectMany(fraction => fraction.Select(NumberText.Of).Append(Closed)),
        ];

    public override void setValues(string[] values)
    {
        parts = int.Parse(values[0], NumberText.Culture);
        point = int.Parse(values[1], NumberText.Culture);
        letter = PointLetter.Read(values[3]);
        variables = [parts, point];
        fracvariables = [.. string.Join('!', values[4..]).Split(Closed)[..^1].Select(Numbers)];

        static List<double> Numbers(string parts) =>
            [.. parts.Split('!', StringSplitOptions.RemoveEmptyEntries).Select(part => double.Parse(part, NumberText.Culture))];
    }

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay) { }

    public override void fillVar()
    {
        questionText = PointLetter.Fill(Placeholders.Fill(basicText, (kind, _) => kind == 'x' ? NumberText.Of(parts) : null), letter);
        answers =
        [
            .. new[] { 0, 1, -1, 2 }.Select(away =>
                new Fractions(NumberText.Of(point + away), NumberText.Of(parts), "0", 1).getFrac(false, false, 0)
            ),
        ];
    }

    public override string getQuestionString(bool withTextAndImage) => $"{base.getQuestionString(true)}#{line.pointFracLimIndex}";

    public override bool HasLetteredPoint => true;
    public override IEnumerable<string?> AlsoShown => [NumberText.Of(parts), NumberText.Of(point)];

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var scale = new NumberScale(0, 1, parts, parts, NumberScale.LabelledMarks(line.whatToShow, parts)) { ShowsWhole = true };
        var shown = NumberLine.Make(scale.Labels);
        shown.Sketch.Pins.Add(new LinePin(point, Colours.Purple, letter));
        textQuestion?.Add(shown.Object);
    }

    public override void getAnswer() => Offer([.. answers]);
}
