using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// The expressions in answers and labels: steps such as "@f0@ + @f1@,@r0@ impfrac @r0@", where "r" is the result of an earlier step, "f" a fraction
/// of the question and "l" a label. Operators for a single fraction take the first operand and ignore the second.
/// </summary>
public partial class FractionQuestion
{
    /// <summary>The result as a formula. After "##" expressions stand inside other text.</summary>
    public virtual string operateFractions(string fra) =>
        fra.StartsWith("##", StringComparison.Ordinal) ? Embedded(fra) : Tex(operateFractionsSpical(fra), useSign, editFracSize);

    string Embedded(string text) =>
        Expressions().IsMatch(text) ? Expressions().Replace(text, match => operateFractions(match.Value)).Replace("#", "") : text;

    [GeneratedRegex(@"@f\d+@.*?@f\d+@(?:,@r\d+@.*?@r\d+@)*")]
    private static partial Regex Expressions();

    public virtual Fractions operateFractionsSpical(string fra)
    {
        List<Fractions> results = [],
            pending = [];
        foreach (var step in fra.Split(','))
        {
            if (step.Split(' ') is not [var first, var ope, var second, ..])
                throw new FormatException($"\"{step}\" is no step of a fraction expression.");
            pending.AddRange(new[] { Operand(first, results), Operand(second, results) }.OfType<Fractions>());
            if (pending.Count != 2)
                continue;
            results.Add(doOperater(pending[0], pending[1], ope, fra));
            pending.Clear();
        }
        var result = results.Count > 0 ? results[^1] : Nothing;
        if (Statistics().IsMatch(fra))
            result.convertFracToDec(); // wrong answers look like the right one, "4.6" and not "4 3/5"
        return result;
    }

    static Fractions Nothing => new("0", "0", "0", 1);

    Fractions? Operand(string token, List<Fractions> results)
    {
        if (Operands().Match(token) is not { Success: true } match)
            return null;
        var index = int.Parse(match.Groups[2].ValueSpan);
        return match.Groups[1].Value switch
        {
            "r" => results[index],
            "f" => Fraction(fracvariables[index]),
            _ => labelFractions[index],
        };
    }

    [GeneratedRegex(@"([rfl])(\d+)")]
    private static partial Regex Operands();

    /// <summary>Operators that name a change, such as "impfrac", change the operand itself.</summary>
    public virtual Fractions doOperater(Fractions f1, Fractions f2, string ope, string fra) =>
        ope switch
        {
            "+" or "+Signed" => Simple(Fractions.sum(f1, f2, IsSigned(ope))),
            "-" or "-Signed" => Simple(Fractions.minus(f1, f2, IsSigned(ope))),
            "*" or "*Signed" => Simple(Fractions.multy(f1, f2, IsSigned(ope))),
            "/" or "/Signed" => Fractions.dive(f1, f2, IsSigned(ope)),
            "ds+" => Fractions.sumWithoutSimply(f1, f2),
            "ds-" => Fractions.minusWithOutSimply(f1, f2),
            "ds*" => Fractions.multy(f1, f2, false),
            "wr*" => Fractions.WrongMultyWithOutSimply(f1, f2),
            "simply" or "simplySigned" => Simple(f1),
            "impfrac" or "impfracSigned" => Changed(f1, f => f.converttoimproper(IsSigned(ope))),
            "mixfrac" or "mixfracSigned" => Changed(f1, f => f.converttomixed(IsSigned(ope))),
            "delzeroz" => Changed(f1, f => f.delCommonZeroz()),
            "fractodic" => Changed(f1, f => f.convertFracToDec()),
            "dictofrc" => Changed(f1, f => f.convertDecToFrac()),
            "abs" => Fractions.absolute(f1),
            "min" => Simple(Fractions.sortMin([f1, f2])[0]),
            "max" => Simple(Fractions.sortMax([f1, f2])[0]),
            "≈" => Fractions.nearestNumber(f1, f2),
            "show" => f1,
            "med" => Whole(Median(Data(fra))),
            "mea" => Whole(Data(fra).Average()),
            "mod" => Whole(ByFrequency(Data(fra))[0].Key),
            "range" => Whole(Data(fra).Max() - Data(fra).Min()),
            _ when ope.Contains("round", StringComparison.OrdinalIgnoreCase) => Fractions.round(f1, Places(ope)),
            _ => Nothing,
        };

    static bool IsSigned(string ope) => ope.EndsWith("Signed", StringComparison.Ordinal);

    static Fractions Simple(Fractions fraction) => Changed(fraction, f => f.simplify());

    static Fractions Changed(Fractions fraction, Action<Fractions> change)
    {
        change(fraction);
        return fraction;
    }

    /// <summary>"round(2)" keeps two decimal places, "round" none.</summary>
    static int Places(string ope) => ope.Split('(', ')') is [_, var places, ..] ? int.Parse(places) : 0;

    static Fractions Whole(double value) => new("0", "1", NumberText.Of(value), 1);

    // ---- statistics over the whole parts of a row of fractions: "@f0@ med @f6@"

    [GeneratedRegex(" (med|mea|mod|range) ")]
    private static partial Regex Statistics();

    double[] Data(string expression) => [.. fracvariables[Row(expression)].Select(parts => parts[0])];

    static Range Row(string expression)
    {
        var ends = Operands().Matches(expression);
        if (ends is not [{ Value: ['f', ..] }, { Value: ['f', ..] }, ..])
            throw new FormatException($"\"{expression}\" names no row of fractions.");
        return int.Parse(ends[0].Groups[2].ValueSpan)..(int.Parse(ends[1].Groups[2].ValueSpan) + 1);
    }

    static double Median(double[] data)
    {
        Array.Sort(data);
        return (data[(data.Length - 1) / 2] + data[data.Length / 2]) / 2;
    }

    static IGrouping<double, double>[] ByFrequency(double[] data) =>
        [.. data.GroupBy(value => value).OrderByDescending(group => group.Count())];

    /// <summary>A question for the mode needs data with one most frequent value.</summary>
    void BreakTie()
    {
        if (!trueAnswer.Contains(" mod "))
            return;
        if (ByFrequency(Data(trueAnswer)) is not [var first, var second, ..] || first.Count() > second.Count())
            return;
        Chance.One(fracvariables[Row(trueAnswer)].FindAll(parts => parts[0] != first.Key))[0] = first.Key;
        allFracVariables = [.. fracvariables.SelectMany(parts => parts)];
    }
}
