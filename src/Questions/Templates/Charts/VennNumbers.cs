namespace Vantoq.Questions;

/// <summary>
/// Whole numbers, from the first variable to the second, lie in the parts of two circles: in the first alone, in both, in the second alone and in neither,
/// as many as the variables at the given places say.
/// </summary>
public class FinShapesTexSimpleQuestion(Template template, List<int> textsVarsCountIndecies) : TexSimpleQuestion(template)
{
    /// <summary>The names of the circles.</summary>
    public string First { get; init; } = "A";
    public string Second { get; init; } = "B";
    const string Between = "G|N";
    public List<int> generatedNumbers = [];
    public override IEnumerable<string?> AlsoShown => generatedNumbers.ConvertAll(number => NumberText.Of(number));

    public override void getLimitations()
    {
        base.getLimitations();
        generatedNumbers = [.. Enumerable.Range((int)variables[0], (int)variables[1] - (int)variables[0] + 1)];
        Chance.Shuffle(generatedNumbers);
    }

    public override List<string> getValues() =>
        [string.Join(Between, generatedNumbers.Select(number => NumberText.Of(number))), .. base.getValues()];

    public override void setValues(string[] values)
    {
        generatedNumbers =
        [
            .. values[0].Split(Between, StringSplitOptions.RemoveEmptyEntries).Select(number => int.Parse(number, NumberText.Culture)),
        ];
        base.setValues(values[1..]);
    }

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var left = new Queue<int>(generatedNumbers);
        List<List<string>> parts = [.. textsVarsCountIndecies.Select(Part)];
        textQuestion?.Add(Figure.Shown(new VennFigure([First, Second], parts)));

        List<string> Part(int index) => [.. Enumerable.Range(0, (int)variables[index]).Select(_ => NumberText.Of(left.Dequeue()))];
    }
}
