/*
 * Each line of the text is handled alone: fractions become bracketed quotients, the line is split
 * at its relation signs, and the calculation touching each side of a sign is cut out and computed.
 * Null means that a side can't be judged, and such a pair is skipped, not reported. Results carry
 * the rewritten text, so a fraction appears there as a quotient.
 */
using System.Text.RegularExpressions;

namespace Vantoq.Checks;

/// <summary>Finds equations and comparisons of numbers in a text, and tells those that aren't true. Where a letter or a unit stands beside the sign, nobody can tell.</summary>
public static partial class Equations
{
    const string Operators = "+-−×÷*/^";

    public static IEnumerable<string> Untrue(string text) => text.Split('\n').SelectMany(InLine);

    static IEnumerable<string> InLine(string line)
    {
        // The pattern's capturing group keeps the signs in the result, at odd indexes. In
        // "2+2=4=5" each sign is judged with its direct neighbours, so only "4=5" is returned.
        var parts = Relation().Split(Plain(line));
        for (int i = 1; i < parts.Length; i += 2)
            if (AtEnd(parts[i - 1]) is { } left && AtStart(parts[i + 1]) is { } right && !Holds(left.CompareTo(right), parts[i]))
                yield return (parts[i - 1] + parts[i] + parts[i + 1]).Trim();
    }

    [GeneratedRegex("([≤≥<>=≠])")]
    private static partial Regex Relation();

    /// <summary>
    /// The last case stands for "≥", the one sign of the pattern not listed above it.
    /// </summary>
    static bool Holds(int order, string relation) =>
        relation switch
        {
            "=" => order == 0,
            "≠" => order != 0,
            "<" => order < 0,
            ">" => order > 0,
            "≤" => order <= 0,
            _ => order >= 0,
        };

    /// <summary>Fractions as quotients: "2 \ \frac{1}{2}" is (2+(1)/(2)).</summary>
    static string Plain(string text) =>
        Fraction()
            .Replace(text, match =>
                $"({(match.Groups[1].Success ? match.Groups[1].Value + "+" : "")}({match.Groups[2].Value})/({match.Groups[3].Value}))"
            );

    [GeneratedRegex(@"(?:(\d+) \\ )?\\frac\{([^{}]*)\}\{([^{}]*)\}")]
    private static partial Regex Fraction();

    static bool IsNumeric(char c) => char.IsAsciiDigit(c) || c is '.' or '(' or ')' or ' ' || Operators.Contains(c);

    static Ratio? AtEnd(string side)
    {
        var start = side.Length;
        while (start > 0 && IsNumeric(side[start - 1]))
            start--;
        var (before, run) = (side[..start], side[start..]);
        var isWhole =
            before == ""
            || (run.StartsWith(' ') && char.IsLetter(before[^1]) && !Function().IsMatch(before))
            || before[^1] is ':' or ',' or '،' or ';' or '؛';
        // A run that begins with an operator continues a term that can't be computed, as "+ 2"
        // does after a word. A blank run yields the default '+' and is rejected too.
        return isWhole && !(before != "" && Operators.Contains(run.TrimStart().FirstOrDefault('+'))) ? Value(run) : null;
    }

    /// <summary>
    /// Rejects "x 2", "sin 30" and "5cm 2", whereas a word such as "is" may precede a calculation.
    /// </summary>
    [GeneratedRegex(@"(\b\w|sin|cos|tan|log|\d\w*)$")]
    private static partial Regex Function();

    static Ratio? AtStart(string side)
    {
        var end = 0;
        while (end < side.Length && IsNumeric(side[end]))
            end++;
        var (run, behind) = (side[..end], side[end..]);
        var isWhole = behind == "" || (run.EndsWith(' ') && char.IsLetter(behind[0])) || behind[0] is ',' or '،' or ':' or ';' or '؛';
        // The full stop of a sentence would otherwise be read as part of the number.
        return isWhole ? Value(run.TrimEnd(' ', '.')) : null;
    }

    static Ratio? Value(string run)
    {
        run = run.Trim();
        // In "(2+2 = 5)" the split leaves "(2+2" and "5)", which become "2+2" and "5".
        while (run.Count(c => c == '(') > run.Count(c => c == ')') && run.StartsWith('('))
            run = run[1..];
        while (run.Count(c => c == ')') > run.Count(c => c == '(') && run.EndsWith(')'))
            run = run[..^1];
        if (run == "" || Operators.Contains(run[^1]))
            return null;
        try
        {
            return Calculator.Number(run);
        }
        catch (FormatException)
        {
            return null; // two numbers side by side, say
        }
    }
}
