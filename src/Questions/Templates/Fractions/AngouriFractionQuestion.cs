namespace Vantoq.Questions;

/// <summary>
/// A fraction question whose expressions can have any number of fractions, operators and brackets: "(@f0@ + @f1@) / 2". Several steps are separated
/// by commas, and "@r0@" is the result of the first step.
/// </summary>
public class AngouriFractionQuestion(Template template) : FractionQuestion(template)
{
    public override string operateFractions(string expression) =>
        operateFractionsToGetAngouriFraction(expression).getFrac(false, false, newFracSize);

    public override Fractions operateFractionsSpical(string expression) => operateFractionsToGetAngouriFraction(expression);

    /// <summary>Evaluates the steps of an expression, and returns the result of the last step.</summary>
    public AngouriFraction operateFractionsToGetAngouriFraction(string expression)
    {
        List<AngouriFraction> stepResults = [];
        foreach (var step in expression.Trim('#').Split(','))
            stepResults.Add(evaluateByAngouri(Placeholders.Fill(step, ValueOf)));
        return stepResults[^1];

        // "f" is a fraction of the question, whose parts are the whole part, the numerator and the denominator; "r" is the result of an earlier step
        string? ValueOf(char kind, int index) =>
            kind switch
            {
                'f' =>
                    $"({NumberText.Format(fracvariables[index][0])}+{NumberText.Format(fracvariables[index][1])}/{NumberText.Format(fracvariables[index][2])})",
                'r' => stepResults[index].getFracForOperations(),
                _ => null,
            };
    }

    /// <summary>Evaluates an expression exactly. The result is a whole number, or a fraction in lowest terms without a whole part.</summary>
    public static AngouriFraction evaluateByAngouri(string expression)
    {
        var result = Calculator.EvaluateNumber(expression);
        var (absoluteValue, sign) = (result.IsNegative ? -result : result, result.IsNegative ? -1 : 1);
        var (numerator, denominator) = (NumberText.Format(absoluteValue.Numerator), NumberText.Format(absoluteValue.Denominator));
        return absoluteValue.IsWhole
            ? new("0", "1", numerator, sign, result.AsDouble)
            : new(numerator, denominator, "0", sign, result.AsDouble);
    }
}
