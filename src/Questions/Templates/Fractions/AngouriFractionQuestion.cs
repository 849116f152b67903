namespace Vantoq.Questions;

/// <summary>
/// A fraction question whose expressions are worked out exactly, however many fractions, signs and brackets they hold: "(@f0@ + @f1@) / 2". Steps have
/// commas between them, and "@r0@" is the result of the first one.
/// </summary>
public class AngouriFractionQuestion(Template template) : FractionQuestion(template)
{
    public override string operateFractions(string fra) => operateFractionsToGetAngouriFraction(fra).getFrac(false, false, newFracSize);

    public override Fractions operateFractionsSpical(string fra) => operateFractionsToGetAngouriFraction(fra);

    public AngouriFraction operateFractionsToGetAngouriFraction(string fra)
    {
        List<AngouriFraction> steps = [];
        foreach (var step in fra.Trim('#').Split(','))
            steps.Add(evaluateByAngouri(Placeholders.Fill(step, ValueOf)));
        return steps[^1];

        string? ValueOf(char kind, int k) =>
            kind switch
            {
                'f' => $"({NumberText.Of(fracvariables[k][0])}+{NumberText.Of(fracvariables[k][1])}/{NumberText.Of(fracvariables[k][2])})",
                'r' => steps[k].getFracForOperations(),
                _ => null,
            };
    }

    /// <summary>The result in lowest terms, an improper fraction where it isn't whole.</summary>
    public static AngouriFraction evaluateByAngouri(string exp)
    {
        var result = Calculator.Number(exp);
        var (size, sign) = (result.IsNegative ? -result : result, result.IsNegative ? -1 : 1);
        var (above, below) = (NumberText.Of(size.Above), NumberText.Of(size.Below));
        return size.IsWhole ? new("0", "1", above, sign, result.AsDouble) : new(above, below, "0", sign, result.AsDouble);
    }
}
