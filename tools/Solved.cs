/*
 * Checks the stored worked solutions against their questions and reports variants whose solution
 * is missing, duplicated or faulty. Run groups the solutions by question number, goes through the
 * states of the chosen ready questions and hands a state's first solution to IsSound. IsSound
 * tries the steps in Arabic and then in English and prints the faults that SolutionCheck returns.
 */
using Vantoq.Wire;

namespace Vantoq.Tools;

/// <summary>Checks worked solutions, and names the questions that lack theirs.</summary>
sealed class Solved : Tool
{
    const int UsualDraws = 100,
        Shown = 4;
    public override string Name => "solved";
    public override string Usage => "QUESTIONS";
    public override string Description =>
        "does what the solutions of the questions say, 100 times in both languages, and names what is wrong or missing";

    public override bool Run(ToolOptions options)
    {
        // A lookup yields an empty sequence for an unknown number, so questions without solutions
        // need no special case.
        var solutions = Solutions.All.ToLookup(solution => solution.Number);
        var (missing, faulty, variants, asked) = (new List<string>(), 0, 0, LessonQuestions.AskedByAny);
        foreach (var number in QuestionNames.Numbers(options.Arguments).Where(ReadyQuestions.Contains))
        {
            var question = QuestionStock.Builder(number)!();
            for (int state = 1; state <= question.numofstates; state++)
            {
                variants++;
                var name = question.numofstates > 1 ? $"{number}_{state}" : $"{number}";
                List<WorkedSolution> written = [.. solutions[number].Where(solution => solution.State == state)];
                // The single | below runs IsSound even when there are several solutions, so the
                // first one's faults are printed too. The variant still adds just one to faulty.
                if (written.Count == 0)
                {
                    if (asked.Contains(number) || options.Arguments.Count > 0)
                        missing.Add(name);
                }
                else if (written.Count > 1 | !IsSound(name, state, written[0], options))
                    faulty++;
                if (written.Count > 1)
                    Console.WriteLine($"{name} has {written.Count} solutions: each question stands in one unit's file.");
            }
        }
        if (missing.Count > 0)
            Console.WriteLine($"Without a solution: {string.Join(' ', missing)}");
        Console.WriteLine($"{variants} variants, {missing.Count} without a solution, {faulty} with faults.");
        return missing.Count + faulty == 0;
    }

    static bool IsSound(string name, int state, WorkedSolution solution, ToolOptions options)
    {
        var sound = true;
        foreach (var (arabic, steps) in new[] { (true, solution.Arabic), (false, solution.English) })
        {
            Language.Choose(arabic);
            // Seeding again for each language and variant makes the draws independent of what was
            // checked before, so a fault can be repeated by naming its question alone with the
            // same seed.
            Chance.Seed(options.Seed);
            var faults = SolutionCheck.Of(QuestionStock.Builder(solution.Number)!(), state, steps, options.Draws ?? UsualDraws);
            foreach (var fault in faults.Take(Shown))
            {
                Console.WriteLine($"{name} {(arabic ? "Arabic" : "English")}: {fault.ReplaceLineEndings(" ")}");
                sound = false;
            }
        }
        return sound;
    }
}

/// <summary>As they stand in the content's files.</summary>
static class Solutions
{
    /// <summary>
    /// Each access reads the folder again. The sorting is needed because Directory.GetFiles
    /// guarantees no order.
    /// </summary>
    public static IEnumerable<WorkedSolution> All =>
        WorkedSolutions.Read([.. Directory.GetFiles(Content.File("school", "solutions"), "*.json").Order()]);
}
