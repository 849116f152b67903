namespace Vantoq.Questions;

/// <summary>Two numbers in the millions, each on a number line of its own: which sign belongs between them?</summary>
public class LargerSmallerinNumbersLine : Question
{
    const int Lowest = 3_000_000,
        Highest = 3_800_000,
        Step = 100_000;
    public int point1,
        point2;

    public override void getLimitations() => (point1, point2) = (Chance.Integer(Lowest, Highest), Chance.Integer(Lowest, Highest));

    public override List<string> getValues() => [NumberText.Of(point1), NumberText.Of(point2)];

    public override void setValues(string[] values) =>
        (point1, point2) = (int.Parse(values[0], NumberText.Culture), int.Parse(values[1], NumberText.Culture));

    public override string ShownText => Terms.Get("q8");
    public override IEnumerable<string?> AlsoShown => getValues();
    public override IReadOnlyList<double> Values => [point1, point2];

    public override void prepareUI(SceneObject? textQuestion)
    {
        if (textQuestion == null)
            return;
        var numbers = new CompareFigure(NumberText.Of(point2), NumberText.Of(point1));
        textQuestion.Add(
            new Picture
            {
                Colour = "",
                TakesClicks = false,
                Size = numbers.Size,
                Drawing = numbers,
            }
        );
        foreach (var number in new[] { point2, point1 })
        {
            var scale = new NumberScale(Lowest, Step, (Highest - Lowest) / Step, 0, [0, 4, 8]);
            var line = NumberLine.Make(scale.Labels);
            line.Sketch.Pins.Add(new LinePin((double)(number - Lowest) / Step, Colours.Purple));
            textQuestion.Add(line.Object);
        }
    }

    public override void getAnswer() => Offer("<", ">", "=", Terms.Get("nothing"));

    /// <summary>The second number stands on the left.</summary>
    public override void checkAnswer() =>
        theCorrectAnswer =
            point2 < point1 ? "<"
            : point2 > point1 ? ">"
            : "=";
}
