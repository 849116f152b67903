using System.Text.RegularExpressions;
using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

public sealed partial class SolutionTests
{
    const int Draws = 100;

    /// <summary>Whatever numbers a question draws, its solution leads to the right answer.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Solutions_end_with_the_right_answer(bool arabic)
    {
        await using var school = await School.Open();
        Language.Choose(arabic);
        school.SignIn("salma");
        List<List<string>> solutions = [];
        school.Ask(told => QusController.TryToGetQusSolution2(LoginManager.accountInfo, string.Join(',', Banks.All.SelectMany(bank => bank.AnswerTypes.Keys)), solutions, told));
        Assert.NotEmpty(solutions);
        var faults = solutions.SelectMany(row => Faults(int.Parse(row[1]), int.Parse(row[2]), row[3]).Distinct().Take(3)).ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    static IEnumerable<string> Faults(int number, int state, string stored)
    {
        var entry = QuestionStock.Builder(number)!();
        for (int i = 0; i < Draws; i++)
        {
            var drawn = DrawnQuestion.Of(entry, state);
            List<string> steps = [.. SolutionText.Steps(stored, drawn.Question, null).Select(Written)];
            if (steps.Find(step => step.IndexOfAny(['@', '#']) >= 0) is { } unfilled) yield return $"{number}: a place isn't filled in \"{unfilled}\"";
            if (!EndsWith(steps[^1], drawn.RightAnswer)) yield return $"{number}: the right answer is {drawn.RightAnswer}, not \"{steps[^1]}\"";
        }
    }
    /// <summary>As people write it, without the formula display's font and line breaks.</summary>
    static string Written(string step) => ArabicForms.FromStored(step[(step.IndexOf(' ') + 1)..].Replace(@"\\", "\n"));

    /// <summary>Numbers stand in the order of the answers, the last one at the end; a word or a sign stands somewhere.</summary>
    static bool EndsWith(string step, string answer)
    {
        var wanted = answer.Split('!', ',');
        if (!wanted.All(part => NumberText.TryRead(part, out _))) return step.Contains(answer, StringComparison.OrdinalIgnoreCase);
        var numbers = Number().Matches(step).Select(match => match.Value).ToList();
        var found = 0;
        foreach (var number in numbers) if (found < wanted.Length && number == wanted[found]) found++;
        return found == wanted.Length && numbers[^1] == wanted[^1];
    }
    [GeneratedRegex(@"-?\d+(\.\d+)?")] private static partial Regex Number();
}
