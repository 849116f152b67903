using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// A question whose answers can count outcomes. "less_than[@x20@]" is the number of variables in "countVarIndex" that are less than variable 20.
/// </summary>
public partial class ProbabilityCalculatorSimpleQuestion(Template template, List<int> countVarIndex) : SimpleQuestion(template)
{
    /// <summary>Draws values until all answer choices are different, because two counts of outcomes can be equal.</summary>
    public override void getLimitations() =>
        RandomSource.GenerateUntilValid(
            () =>
            {
                base.getLimitations();
                return WrongFormulas.Where(formula => formula != "").Prepend(trueAnswer).Select(doOperatorAndFillVars).ToList();
            },
            choices => choices.Distinct().Count() == choices.Count,
            $"{this}"
        );

    public override string doOperatorAndFillVars(string text, out double numiricValue)
    {
        var textWithCounts = CountExpressionPattern()
            .Replace(text, match =>
            {
                var bound = variables[int.Parse(match.Groups[2].Value, NumberText.Culture)];
                var expectedComparison = match.Groups[1].Value switch
                {
                    "greater_than" => 1,
                    "less_than" => -1,
                    _ => 0,
                };
                return NumberText.Format(countVarIndex.Count(index => variables[index].CompareTo(bound) == expectedComparison));
            });
        numiricValue = 0;
        return textWithCounts.Contains("frac")
            ? doOperatorAndFillVarsSpical(textWithCounts)
            : base.doOperatorAndFillVars(textWithCounts, out numiricValue);
    }

    [GeneratedRegex(@"(greater_than|equal_to|less_than)\[@x(\d+)@\]")]
    private static partial Regex CountExpressionPattern();
}
