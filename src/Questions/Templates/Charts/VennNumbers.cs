namespace Vantoq.Questions;

/// <summary>
/// Shows a Venn diagram of two circles with the integers from the first variable to the second. The variables at the given indices hold how many
/// numbers are only in the first circle, in both circles, only in the second circle, and outside.
/// </summary>
public class FinShapesTexSimpleQuestion(Template template, List<int> textsVarsCountIndecies) : TexSimpleQuestion(template)
{
    /// <summary>The name of the first circle.</summary>
    public string First { get; init; } = "A";

    /// <summary>The name of the second circle.</summary>
    public string Second { get; init; } = "B";
    const string NumberSeparator = "G|N";
    public List<int> generatedNumbers = [];
    public override IEnumerable<string?> AdditionalContent => generatedNumbers.ConvertAll(number => NumberText.Format(number));

    public override void getLimitations()
    {
        base.getLimitations();
        generatedNumbers = [.. Enumerable.Range((int)variables[0], (int)variables[1] - (int)variables[0] + 1)];
        RandomSource.Shuffle(generatedNumbers);
    }

    public override List<string> getValues() =>
        [string.Join(NumberSeparator, generatedNumbers.Select(number => NumberText.Format(number))), .. base.getValues()];

    public override void setValues(string[] values)
    {
        generatedNumbers =
        [
            .. values[0]
                .Split(NumberSeparator, StringSplitOptions.RemoveEmptyEntries)
                .Select(number => int.Parse(number, NumberText.Culture)),
        ];
        base.setValues(values[1..]);
    }

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var remainingNumbers = new Queue<int>(generatedNumbers);
        List<List<string>> parts = [.. textsVarsCountIndecies.Select(TakeNumbers)];
        textQuestion?.Add(Figure.CreateWidget(new VennFigure([First, Second], parts)));

        List<string> TakeNumbers(int variableIndex) =>
            [.. Enumerable.Range(0, (int)variables[variableIndex]).Select(_ => NumberText.Format(remainingNumbers.Dequeue()))];
    }
}
