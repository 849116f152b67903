using System.Text.RegularExpressions;

namespace Vantoq.Checks;

/// <summary>
/// Draws an instance of a question many times and does what its worked solution says: the steps must be whole and short, their equations true, and what
/// the last one gives as the answer must be marked right. Where the steps lead to another answer than the stored one, one of the two is wrong.
/// </summary>
public static partial class SolutionCheck
{
    const int FewestSteps = 2,
        MostSteps = 5,
        LongestStep = 220;

    /// <summary>Checks the steps in the present language, and names each mistake once.</summary>
    public static List<string> Of(Question question, int state, string stored, int draws) =>
        [
            .. Enumerable
                .Range(0, draws)
                .SelectMany(_ => Faults(GeneratedQuestion.Of(question, state), stored))
                .DistinctBy(fault => Drawn().Replace(fault, "")),
        ];

    [GeneratedRegex(@"[-\d.,]+|""[^""]*""")]
    private static partial Regex Drawn();

    static List<string> Faults(GeneratedQuestion drawn, string stored)
    {
        try
        {
            var steps = SolutionText.Written(stored, drawn.Question);
            SolutionText.Steps(stored, drawn.Question);
            if (steps.Count is < FewestSteps or > MostSteps)
                return [$"has {steps.Count} steps with {Instance(drawn)}"];
            return [.. steps.SelectMany(step => Wrong(step, steps, drawn)), .. WrongAnswer(drawn, steps)];
        }
        catch (Exception e) when (e is FormatException or ArgumentException or ArithmeticException or IndexOutOfRangeException)
        {
            return [$"{e.Message} With {Instance(drawn)}"];
        }
    }

    static string Instance(GeneratedQuestion drawn) =>
        $"\"{drawn.Text.ReplaceLineEndings(" ")}\" ({string.Join(" | ", drawn.Variables.Select(NumberText.Of))})";

    static IEnumerable<string> Wrong(string step, List<string> steps, GeneratedQuestion drawn)
    {
        if (step.Contains('@') || step.Contains('#'))
            yield return $"\"{step}\" holds an unfilled place";
        if (step.Length > LongestStep)
            yield return $"\"{step[..40]}…\" is longer than {LongestStep} letters";
        foreach (var advice in Wording.Faults(Ended(SolutionText.WithoutMarks(step))))
            yield return $"{advice}: \"{step}\"";
        foreach (var equation in Equations.Untrue(SolutionText.WithoutMarks(step)))
            if (!IsDenied(equation, steps))
                yield return $"\"{equation}\" isn't true, with {Instance(drawn)}";
    }

    /// <summary>Where the wrong equation is asked for, the steps name it, and say "3^4 ≠ 27" in a line of its own.</summary>
    static bool IsDenied(string equation, List<string> steps) =>
        equation.Contains('=') && steps.Exists(step => step.Split('\n').Contains(equation.Replace('=', '≠')));

    /// <summary>A number behind a colon needs no full stop.</summary>
    static string Ended(string step) => step.Split('\n')[^1].Contains(':') ? step + "." : step;

    static IEnumerable<string> WrongAnswer(GeneratedQuestion drawn, List<string> steps)
    {
        var answers = SolutionText.Answers(steps[^1]);
        if (answers.Count == 0)
            yield return "has no answer between ** in its last step";
        else if (!SolvedAnswer.IsRight(drawn, answers))
            yield return $"comes to \"{string.Join("\" and \"", answers)}\", and right is \"{drawn.RightAnswer}\", with {Instance(drawn)}";
    }
}
