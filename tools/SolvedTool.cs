/*
 * Goes through the variants of the chosen ready questions and tests whether each has exactly one
 * worked solution that holds in both languages. Run looks the solutions up by question and
 * variant, and IsFaultless runs one of them through SolutionCheck with freshly seeded random
 * numbers. Gaps are collected and printed together at the end, while faults are printed as they
 * are found. The result is true if there is neither a gap nor a faulty variant.
 */
using Vantoq.Wire;

namespace Vantoq.Tools;

/// <summary>Checks worked solutions, and lists the questions that have none.</summary>
sealed class SolvedTool : Tool
{
    /// <summary>
    /// MaxPrintedFaults applies to one variant in one language, so a variant prints at most eight
    /// lines of faults.
    /// </summary>
    const int DefaultDrawCount = 100,
        MaxPrintedFaults = 4;
    public override string Name => "solved";
    public override string Usage => "QUESTIONS";
    public override string Description =>
        "does what the solutions of the questions say, 100 times in both languages, and names what is wrong or missing";

    public override bool Run(ToolOptions options)
    {
        var solutions = StoredSolutions.All.ToLookup(solution => solution.QuestionId);
        var (unsolvedVariants, faultyCount, variantCount, curriculumNumbers) = (new List<string>(), 0, 0, LessonQuestions.AllNumbers);
        foreach (var number in QuestionFinder.FindNumbers(options.Arguments).Where(ReadyQuestions.Contains))
        {
            var question = QuestionStock.FindBuilder(number)!();
            for (int variant = 1; variant <= question.numofstates; variant++)
            {
                variantCount++;
                // A question 1434 with two variants gives the names 1434_1 and 1434_2, and with a
                // single variant just 1434.
                var name = question.numofstates > 1 ? $"{number}_{variant}" : $"{number}";
                List<WorkedSolution> variantSolutions = [.. solutions[number].Where(solution => solution.Variant == variant)];
                if (variantSolutions.Count == 0)
                {
                    // Without arguments, a gap counts only if the question is among the lessons'
                    // numbers. Once questions are named, each gap among them counts. Variants that
                    // are passed over here are still part of variantCount.
                    if (curriculumNumbers.Contains(number) || options.Arguments.Count > 0)
                        unsolvedVariants.Add(name);
                }
                else if (variantSolutions.Count > 1 | !IsFaultless(name, variant, variantSolutions[0], options))
                    faultyCount++;
                if (variantSolutions.Count > 1)
                    Console.WriteLine($"{name} has {variantSolutions.Count} solutions: each question stands in one unit's file.");
            }
        }
        if (unsolvedVariants.Count > 0)
            Console.WriteLine($"Without a solution: {string.Join(' ', unsolvedVariants)}");
        Console.WriteLine($"{variantCount} variants, {unsolvedVariants.Count} without a solution, {faultyCount} with faults.");
        return unsolvedVariants.Count + faultyCount == 0;
    }

    static bool IsFaultless(string name, int variant, WorkedSolution solution, ToolOptions options)
    {
        var isFaultless = true;
        foreach (var (isArabic, steps) in new[] { (true, solution.Arabic), (false, solution.English) })
        {
            // The language and the seed are set before the builder runs, so that the question is
            // created under both.
            Language.SetLanguage(isArabic);
            RandomSource.Seed(options.Seed);
            var faults = SolutionCheck.FindFaults(
                QuestionStock.FindBuilder(solution.QuestionId)!(),
                variant,
                steps,
                options.DrawCount ?? DefaultDrawCount
            );
            foreach (var fault in faults.Take(MaxPrintedFaults))
            {
                // Faults may span several lines; joining them keeps one fault to one line of
                // output.
                Console.WriteLine($"{name} {(isArabic ? "Arabic" : "English")}: {fault.ReplaceLineEndings(" ")}");
                isFaultless = false;
            }
        }
        return isFaultless;
    }
}

/// <summary>Reads the worked solutions from the content's files.</summary>
static class StoredSolutions
{
    public static IEnumerable<WorkedSolution> All =>
        WorkedSolutions.Read([.. Directory.GetFiles(Content.FilePath("school", "solutions"), "*.json").Order()]);
}
