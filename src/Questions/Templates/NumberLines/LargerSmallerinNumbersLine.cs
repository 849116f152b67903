namespace Vantoq.Questions;

/// <summary>Asks for the comparison sign between two numbers from 3 to 3.8 million. Each number is marked on its own number line.</summary>
public class LargerSmallerinNumbersLine : Question
{
    const int Lowest = 3_000_000,
        Highest = 3_800_000,
        TickDistance = 100_000;

    /// <summary>The two numbers to compare. The screen shows point2 on the left.</summary>
    public int point1,
        point2;

    public override void getLimitations() =>
        (point1, point2) = (RandomSource.NextInteger(Lowest, Highest), RandomSource.NextInteger(Lowest, Highest));

    public override List<string> getValues() => [NumberText.Format(point1), NumberText.Format(point2)];

    public override void setValues(string[] values) =>
        (point1, point2) = (int.Parse(values[0], NumberText.Culture), int.Parse(values[1], NumberText.Culture));

    public override string ShownText => Terms.Get("q8");
    public override IEnumerable<string?> AdditionalContent => getValues();
    public override IReadOnlyList<double> Values => [point1, point2];

    public override void prepareUI(SceneObject? textQuestion)
    {
        if (textQuestion == null)
            return;
        var comparison = new ComparisonFigure(NumberText.Format(point2), NumberText.Format(point1));
        textQuestion.Add(
            new Picture
            {
                Colour = "",
                AcceptsClicks = false,
                Size = comparison.Size,
                Drawing = comparison,
            }
        );
        foreach (var number in new[] { point2, point1 })
        {
            var scale = new NumberScale(Lowest, TickDistance, (Highest - Lowest) / TickDistance, 0, [0, 4, 8]);
            var line = NumberLine.Make(scale.Labels);
            line.Drawing.Pins.Add(new LinePin((double)(number - Lowest) / TickDistance, Colours.Purple));
            textQuestion.Add(line.Owner);
        }
    }

    public override void getAnswer() => SetShuffledChoices("<", ">", "=", Terms.Get("nothing"));

    /// <summary>Sets the right comparison sign. The screen shows the second number on the left.</summary>
    public override void checkAnswer() =>
        theCorrectAnswer =
            point2 < point1 ? "<"
            : point2 > point1 ? ">"
            : "=";
}
