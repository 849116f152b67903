using System.Text.RegularExpressions;

namespace Vantoq.Checks;

/// <summary>Finds untrue equations and comparisons in a text, such as "2 + 2 = 5". Equations with variables aren't checked.</summary>
public static partial class EquationCheck
{
    const string Operators = "+-−×÷*/^";

    public static IEnumerable<string> FindUntrue(string text) => text.Split('\n').SelectMany(FindUntrueInLine);

    /// <summary>Splits a line at its relation signs, and compares the numbers on both sides of each sign.</summary>
    static IEnumerable<string> FindUntrueInLine(string line)
    {
        var parts = RelationPattern().Split(FractionsToQuotients(line));
        // parts[i] is a relation sign; the calculations on its two sides are parts[i - 1] and parts[i + 1]
        for (int i = 1; i < parts.Length; i += 2)
            if (ValueAtEnd(parts[i - 1]) is { } left && ValueAtStart(parts[i + 1]) is { } right && !IsTrue(left.CompareTo(right), parts[i]))
                yield return (parts[i - 1] + parts[i] + parts[i + 1]).Trim();
    }

    [GeneratedRegex("([≤≥<>=≠])")]
    private static partial Regex RelationPattern();

    static bool IsTrue(int comparison, string relation) =>
        relation switch
        {
            "=" => comparison == 0,
            "≠" => comparison != 0,
            "<" => comparison < 0,
            ">" => comparison > 0,
            "≤" => comparison <= 0,
            _ => comparison >= 0,
        };

    /// <summary>Replaces fractions by quotients: "2 \ \frac{1}{2}" becomes "(2+(1)/(2))".</summary>
    static string FractionsToQuotients(string text) =>
        FractionPattern()
            .Replace(text, match =>
                $"({(match.Groups[1].Success ? match.Groups[1].Value + "+" : "")}({match.Groups[2].Value})/({match.Groups[3].Value}))"
            );

    [GeneratedRegex(@"(?:(\d+) \\ )?\\frac\{([^{}]*)\}\{([^{}]*)\}")]
    private static partial Regex FractionPattern();

    static bool IsCalculationCharacter(char c) => char.IsAsciiDigit(c) || c is '.' or '(' or ')' or ' ' || Operators.Contains(c);

    /// <summary>The value of the calculation at a text's end; null if it can't be computed, for example because of a variable.</summary>
    static Ratio? ValueAtEnd(string side)
    {
        var start = side.Length;
        while (start > 0 && IsCalculationCharacter(side[start - 1]))
            start--;
        var (textBefore, calculation) = (side[..start], side[start..]);
        var isWholeTerm =
            textBefore == ""
            || (calculation.StartsWith(' ') && char.IsLetter(textBefore[^1]) && !IncompleteTermPattern().IsMatch(textBefore))
            || textBefore[^1] is ':' or ',' or '،' or ';' or '؛';
        return isWholeTerm && !(textBefore != "" && Operators.Contains(calculation.TrimStart().FirstOrDefault('+')))
            ? Calculate(calculation)
            : null;
    }

    /// <summary>Matches a text that ends with a variable, a function or a unit, so that the number behind it isn't a whole term.</summary>
    [GeneratedRegex(@"(\b\w|sin|cos|tan|log|\d\w*)$")]
    private static partial Regex IncompleteTermPattern();

    /// <summary>The value of the calculation at a text's beginning; null if it can't be computed.</summary>
    static Ratio? ValueAtStart(string side)
    {
        var end = 0;
        while (end < side.Length && IsCalculationCharacter(side[end]))
            end++;
        var (calculation, textAfter) = (side[..end], side[end..]);
        var isWholeTerm =
            textAfter == ""
            || (calculation.EndsWith(' ') && char.IsLetter(textAfter[0]))
            || textAfter[0] is ',' or '،' or ':' or ';' or '؛';
        return isWholeTerm ? Calculate(calculation.TrimEnd(' ', '.')) : null;
    }

    static Ratio? Calculate(string calculation)
    {
        calculation = calculation.Trim();
        // removes a bracket whose counterpart is outside of the calculation
        while (calculation.Count(c => c == '(') > calculation.Count(c => c == ')') && calculation.StartsWith('('))
            calculation = calculation[1..];
        while (calculation.Count(c => c == ')') > calculation.Count(c => c == '(') && calculation.EndsWith(')'))
            calculation = calculation[..^1];
        if (calculation == "" || Operators.Contains(calculation[^1]))
            return null;
        try
        {
            return Calculator.EvaluateNumber(calculation);
        }
        catch (FormatException)
        {
            return null; // the text isn't a calculation, but for example two numbers side by side
        }
    }
}
