using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>Answers can count outcomes: "less_than[@x20@]" is how many of the named variables are less than variable 20.</summary>
public partial class ProbabilityCalculatorSimpleQuestion(Template template, List<int> countVarIndex) : SimpleQuestion(template)
{
    /// <summary>Draws until all choices are different: counts of outcomes can be equal.</summary>
    public override void getLimitations() =>
        Chance.Draw(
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
        var counted = Count()
            .Replace(text, match =>
            {
                var bound = variables[int.Parse(match.Groups[2].Value, NumberText.Culture)];
                var sign = match.Groups[1].Value switch
                {
                    "greater_than" => 1,
                    "less_than" => -1,
                    _ => 0,
                };
                return NumberText.Of(countVarIndex.Count(index => variables[index].CompareTo(bound) == sign));
            });
        numiricValue = 0;
        return counted.Contains("frac") ? doOperatorAndFillVarsSpical(counted) : base.doOperatorAndFillVars(counted, out numiricValue);
    }

    [GeneratedRegex(@"(greater_than|equal_to|less_than)\[@x(\d+)@\]")]
    private static partial Regex Count();
}
