using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// This part evaluates the expressions in answers and labels. An expression has steps, separated by commas: "@f0@ + @f1@,@r0@ impfrac @r0@". "f" is a
/// fraction of the question, "r" the result of an earlier step, "l" a label. Operators for one fraction use the first operand and ignore the second.
/// </summary>
public partial class FractionQuestion
{
    /// <summary>
    /// Evaluates an expression and returns the result in TeX. If the text begins with "##", it can have several expressions between other words.
    /// </summary>
    public virtual string operateFractions(string expression) =>
        expression.StartsWith("##", StringComparison.Ordinal)
            ? EvaluateEmbedded(expression)
            : ToTex(operateFractionsSpical(expression), useSign, editFracSize);

    string EvaluateEmbedded(string text) =>
        ExpressionPattern().IsMatch(text)
            ? ExpressionPattern().Replace(text, match => operateFractions(match.Value)).Replace("#", "")
            : text;

    /// <summary>Matches an expression within a text, such as "@f0@ + @f1@,@r0@ mixfrac @r0@".</summary>
    [GeneratedRegex(@"@f\d+@.*?@f\d+@(?:,@r\d+@.*?@r\d+@)*")]
    private static partial Regex ExpressionPattern();

    /// <summary>Evaluates the steps of an expression, and returns the result of the last step; 0 if there is none.</summary>
    public virtual Fractions operateFractionsSpical(string expression)
    {
        List<Fractions> results = [],
            operands = [];
        foreach (var step in expression.Split(','))
        {
            if (step.Split(' ') is not [var firstOperand, var operation, var secondOperand, ..])
                throw new FormatException($"\"{step}\" is no step of a fraction expression.");
            operands.AddRange(new[] { ReadOperand(firstOperand, results), ReadOperand(secondOperand, results) }.OfType<Fractions>());
            if (operands.Count != 2)
                continue;
            results.Add(doOperater(operands[0], operands[1], operation, expression));
            operands.Clear();
        }
        var result = results.Count > 0 ? results[^1] : ZeroResult;
        if (StatisticsPattern().IsMatch(expression))
            result.convertFracToDec(); // median, mean, mode and range are written as decimals: "4.6", not "4 3/5"
        return result;
    }

    static Fractions ZeroResult => new("0", "0", "0", 1);

    Fractions? ReadOperand(string token, List<Fractions> results)
    {
        if (OperandPattern().Match(token) is not { Success: true } match)
            return null;
        var index = int.Parse(match.Groups[2].ValueSpan);
        return match.Groups[1].Value switch
        {
            "r" => results[index],
            "f" => ToFraction(fracvariables[index]),
            _ => labelFractions[index],
        };
    }

    /// <summary>Matches an operand: "r0" (a result), "f0" (a fraction) or "l0" (a label).</summary>
    [GeneratedRegex(@"([rfl])(\d+)")]
    private static partial Regex OperandPattern();

    /// <summary>Applies an operator to two fractions. Operators for a conversion, such as "impfrac", change the first operand itself.</summary>
    public virtual Fractions doOperater(Fractions first, Fractions second, string operatorName, string expression) =>
        operatorName switch
        {
            "+" or "+Signed" => Simplify(Fractions.sum(first, second, IsSigned(operatorName))),
            "-" or "-Signed" => Simplify(Fractions.minus(first, second, IsSigned(operatorName))),
            "*" or "*Signed" => Simplify(Fractions.multy(first, second, IsSigned(operatorName))),
            "/" or "/Signed" => Fractions.dive(first, second, IsSigned(operatorName)),
            // operators with "ds" don't reduce their result to lowest terms; "wr*" multiplies wrongly, as pupils often do
            "ds+" => Fractions.sumWithoutSimply(first, second),
            "ds-" => Fractions.minusWithOutSimply(first, second),
            "ds*" => Fractions.multy(first, second, false),
            "wr*" => Fractions.WrongMultyWithOutSimply(first, second),
            "simply" or "simplySigned" => Simplify(first),
            "impfrac" or "impfracSigned" => Change(first, f => f.converttoimproper(IsSigned(operatorName))),
            "mixfrac" or "mixfracSigned" => Change(first, f => f.converttomixed(IsSigned(operatorName))),
            "delzeroz" => Change(first, f => f.delCommonZeroz()),
            "fractodic" => Change(first, f => f.convertFracToDec()),
            "dictofrc" => Change(first, f => f.convertDecToFrac()),
            "abs" => Fractions.absolute(first),
            "min" => Simplify(Fractions.sortMin([first, second])[0]),
            "max" => Simplify(Fractions.sortMax([first, second])[0]),
            "≈" => Fractions.nearestNumber(first, second),
            "show" => first,
            "med" => WholeFraction(Median(WholePartsIn(expression))),
            "mea" => WholeFraction(WholePartsIn(expression).Average()),
            "mod" => WholeFraction(GroupByFrequency(WholePartsIn(expression))[0].Key),
            "range" => WholeFraction(WholePartsIn(expression).Max() - WholePartsIn(expression).Min()),
            _ when operatorName.Contains("round", StringComparison.OrdinalIgnoreCase) => Fractions.round(
                first,
                DecimalPlacesIn(operatorName)
            ),
            _ => ZeroResult,
        };

    static bool IsSigned(string operatorName) => operatorName.EndsWith("Signed", StringComparison.Ordinal);

    static Fractions Simplify(Fractions fraction) => Change(fraction, f => f.simplify());

    static Fractions Change(Fractions fraction, Action<Fractions> change)
    {
        change(fraction);
        return fraction;
    }

    /// <summary>Returns the number of decimal places in a rounding operator: 2 for "round(2)", 0 for "round".</summary>
    static int DecimalPlacesIn(string operatorName) => operatorName.Split('(', ')') is [_, var places, ..] ? int.Parse(places) : 0;

    static Fractions WholeFraction(double value) => new("0", "1", NumberText.Format(value), 1);

    // ---- statistics on the whole parts of several fractions: "@f0@ med @f6@" is the median of fractions 0 to 6

    /// <summary>Matches the operators for median, mean, mode and range.</summary>
    [GeneratedRegex(" (med|mea|mod|range) ")]
    private static partial Regex StatisticsPattern();

    double[] WholePartsIn(string expression) => [.. fracvariables[FractionRangeIn(expression)].Select(parts => parts[0])];

    static Range FractionRangeIn(string expression)
    {
        var endpoints = OperandPattern().Matches(expression);
        if (endpoints is not [{ Value: ['f', ..] }, { Value: ['f', ..] }, ..])
            throw new FormatException($"\"{expression}\" names no row of fractions.");
        return int.Parse(endpoints[0].Groups[2].ValueSpan)..(int.Parse(endpoints[1].Groups[2].ValueSpan) + 1);
    }

    static double Median(double[] data)
    {
        Array.Sort(data);
        return (data[(data.Length - 1) / 2] + data[data.Length / 2]) / 2;
    }

    static IGrouping<double, double>[] GroupByFrequency(double[] data) =>
        [.. data.GroupBy(value => value).OrderByDescending(group => group.Count())];

    /// <summary>
    /// Makes one value more frequent if two values are equally frequent, so that questions about the mode (the most frequent value) have one right
    /// answer.
    /// </summary>
    void EnsureSingleMode()
    {
        if (!trueAnswer.Contains(" mod "))
            return;
        if (
            GroupByFrequency(WholePartsIn(trueAnswer)) is not [var mostFrequent, var runnerUp, ..]
            || mostFrequent.Count() > runnerUp.Count()
        )
            return;
        RandomSource.Pick(fracvariables[FractionRangeIn(trueAnswer)].FindAll(parts => parts[0] != mostFrequent.Key))[0] = mostFrequent.Key;
        allFracVariables = [.. fracvariables.SelectMany(parts => parts)];
    }
}
