using System.Text.RegularExpressions;

namespace Vantoq.Checks;

/// <summary>
/// Checks a question's worked solution with many random instances: its steps must be complete and short, its equations must be true, and its final
/// answer must be right.
/// </summary>
public static partial class SolutionCheck
{
    const int MinSteps = 2,
        MaxSteps = 5,
        MaxStepLength = 220;

    /// <summary>Returns the faults of a worked solution in the present language. A fault that occurs with several instances is listed once.</summary>
    public static List<string> FindFaults(Question question, int variant, string solutionText, int instanceCount) =>
        [
            .. Enumerable
                .Range(0, instanceCount)
                .SelectMany(_ => FindFaultsIn(GeneratedQuestion.Create(question, variant), solutionText))
                .DistinctBy(fault => RandomValuePattern().Replace(fault, "")),
        ];

    /// <summary>Matches the parts of a fault's message that can differ between instances: numbers and quoted texts.</summary>
    [GeneratedRegex(@"[-\d.,]+|""[^""]*""")]
    private static partial Regex RandomValuePattern();

    static List<string> FindFaultsIn(GeneratedQuestion instance, string solutionText)
    {
        try
        {
            var steps = SolutionText.FillInSteps(solutionText, instance.Question);
            // the result isn't used: the call throws an exception if a placeholder such as "PF{60}" (the prime factors of 60) holds no number
            SolutionText.CreateSteps(solutionText, instance.Question);
            if (steps.Count is < MinSteps or > MaxSteps)
                return [$"has {steps.Count} steps with {Describe(instance)}"];
            return
            [
                .. steps.SelectMany(step => FindStepFaults(step, steps, instance)),
                .. FindLabelsOfWrongAnswers(instance, solutionText),
                .. FindWrongAnswer(instance, steps),
            ];
        }
        catch (Exception e) when (e is FormatException or ArgumentException or ArithmeticException or IndexOutOfRangeException)
        {
            return [$"{e.Message} With {Describe(instance)}"];
        }
    }

    /// <summary>An instance's text and random values, for messages.</summary>
    static string Describe(GeneratedQuestion instance) =>
        $"\"{instance.Text.ReplaceLineEndings(" ")}\" ({string.Join(" | ", instance.Variables.Select(NumberText.Format))})";

    static IEnumerable<string> FindStepFaults(string step, List<string> steps, GeneratedQuestion instance)
    {
        if (step.Contains('@') || step.Contains('#'))
            yield return $"\"{step}\" holds an unfilled place";
        if (step.Length > MaxStepLength)
            yield return $"\"{step[..40]}…\" is longer than {MaxStepLength} letters";
        foreach (var advice in WordingCheck.FindAdvice(WithFullStop(SolutionText.RemoveAnswerMarkers(step))))
            yield return $"{advice}: \"{step}\"";
        foreach (var equation in EquationCheck.FindUntrue(SolutionText.RemoveAnswerMarkers(step)))
            if (!IsStatedAsUntrue(equation, steps))
                yield return $"\"{equation}\" isn't true, with {Describe(instance)}";
    }

    /// <summary>Whether the steps say that an equation is wrong, in a line such as "3^4 ≠ 27". Some questions ask for the wrong equation.</summary>
    static bool IsStatedAsUntrue(string equation, List<string> steps) =>
        equation.Contains('=') && steps.Exists(step => step.Split('\n').Contains(equation.Replace('=', '≠')));

    /// <summary>
    /// Finds labels that the solution quotes although only a wrong answer uses them. They have usually got another meaning since the solution was
    /// written.
    /// </summary>
    static IEnumerable<string> FindLabelsOfWrongAnswers(GeneratedQuestion instance, string solutionText)
    {
        var question = instance.Question;
        if (!question.OffersChoices)
            yield break; // the formulas of "wrong" answers are the right ones for further boxes
        var shownText = string.Join('\n', instance.Choices.Prepend(QuestionFingerprint.Compute(question, [])));
        foreach (var i in question.HiddenLabelIndices)
            if (solutionText.Contains($"@l{i}@") && !question.trueAnswer.Contains($"@l{i}@") && !shownText.Contains(instance.Labels[i]))
                yield return $"quotes @l{i}@, \"{instance.Labels[i]}\", which only a wrong answer uses, with {Describe(instance)}";
    }

    /// <summary>Adds a full stop to a step whose last line contains a colon, because such a line may end without one.</summary>
    static string WithFullStop(string step) => step.Split('\n')[^1].Contains(':') ? step + "." : step;

    static IEnumerable<string> FindWrongAnswer(GeneratedQuestion instance, List<string> steps)
    {
        var answers = SolutionText.AnswersIn(steps[^1]);
        if (answers.Count == 0)
            yield return "has no answer between ** in its last step";
        else if (!SolutionAnswerCheck.IsRight(instance, answers))
            yield return $"comes to \"{string.Join("\" and \"", answers)}\", and right is \"{instance.RightAnswer}\", with {Describe(instance)}";
    }
}
