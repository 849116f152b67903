/*
 * Draws example numbers for worked solutions and saves pictures of the solutions, in Arabic and
 * English, as pages of up to four instances. Run resolves the names to solutions, SelectInstances
 * reduces many random draws to a few that differ in their steps or size, and CaptureSolution puts
 * one on the screen and photographs it. The stored values link these stages: they recreate the
 * same question in either language. Random numbers are seeded once for the whole run, so the order
 * of the solutions affects what is drawn.
 */
using Avalonia.Media.Imaging;
using Vantoq.Wire;

namespace Vantoq.Tools;

/// <summary>Saves pictures of worked solutions as pupils see them, with small and large numbers and with each possible selection of steps.</summary>
sealed class StepsTool : Tool
{
    const int InstancesPerPage = 4,
        DefaultDrawCount = 40;
    public override string Name => "steps";
    public override string Usage => "FOLDER QUESTIONS";
    public override string Description =>
        "saves the solutions of questions as pupils see them, with small and large numbers and under each condition";

    public override bool Run(ToolOptions options)
    {
        var (folder, names) = options.SplitOffFolder();
        // a name such as "1434_2" means one variant of a question
        var variantNames = names.Where(name => char.IsDigit(name[0]) && name.Contains('_')).ToHashSet();
        List<string> questionNames = [.. names.Except(variantNames)];
        HashSet<int> numbers = questionNames.Count > 0 || names.Count == 0 ? [.. QuestionFinder.FindNumbers(questionNames)] : [];
        List<WorkedSolution> solutions =
        [
            .. StoredSolutions.All.Where(solution => numbers.Contains(solution.QuestionId) || variantNames.Contains(NameOf(solution))),
        ];
        // This fails only if nothing at all was found. A named question without a solution is left
        // out silently when others have one.
        if (solutions.Count == 0)
            throw new UsageException($"{string.Join(' ', names)}: there is no solution yet.");
        var screens = new QuestionScreens();
        RandomSource.Seed(options.Seed);
        var pages = solutions.SelectMany(solution => SelectInstances(solution, options.DrawCount)).Chunk(InstancesPerPage);
        foreach (var (page, i) in pages.Select((page, i) => (page, i + 1)))
        {
            var screenshots = new List<(string, Bitmap)>();
            foreach (var isArabic in new[] { true, false })
            {
                var main = screens.OpenExerciseScreen(isArabic);
                foreach (var (solution, storedValues) in page)
                    screenshots.Add((NameOf(solution), CaptureSolution(screens, main, solution, storedValues)));
            }
            var file = Path.Combine(folder, $"{Name}-{i:00}.png");
            // The column count equals the number of instances, so a last page with two instances
            // has four pictures in two columns.
            QuestionScreens.SaveSheet(file, screenshots, page.Length);
            Console.WriteLine($"{file}: {string.Join(' ', page.Select(instance => NameOf(instance.Solution)).Distinct())}");
        }
        // The seed is random unless it was given, so it is printed. Repeating the pictures also
        // takes the same names and the same --draws.
        Console.WriteLine($"The same instances again: --seed {options.Seed}");
        return true;
    }

    /// <summary>
    /// The variant is always included, even if the question has just one, because Run compares this
    /// text with names typed as 1434_2.
    /// </summary>
    static string NameOf(WorkedSolution solution) => $"{solution.QuestionId}_{solution.Variant}";

    /// <summary>
    /// Draws instances of the solution's question. Returns the one with the smallest numbers for each selection of steps, and the one with the
    /// largest numbers.
    /// </summary>
    static IEnumerable<(WorkedSolution Solution, string[] StoredValues)> SelectInstances(WorkedSolution solution, int? drawCount)
    {
        Language.SetLanguage(true);
        List<GeneratedQuestion> instances =
        [
            .. Enumerable
                .Range(0, drawCount ?? DefaultDrawCount)
                .Select(_ => GeneratedQuestion.Create(QuestionStock.FindBuilder(solution.QuestionId)!(), solution.Variant))
                .OrderBy(SumOfVariables),
        ];
        // The sort order decides which draws survive: the first of each selection is its smallest,
        // and the last in the list is the largest overall. The second DistinctBy removes the
        // largest if it was already chosen. The variant goes last in the values, as SolveTool also
        // stores it.
        return instances
            .DistinctBy(instance => SolutionText.StepPositionsOf(solution.Arabic, instance.Question))
            .Append(instances[^1])
            .DistinctBy(instance => string.Join('|', instance.StoredValues))
            .Select(instance => (solution, (string[])[.. instance.StoredValues, $"{solution.Variant}"]));
    }

    /// <summary>
    /// Absolute values keep signs from cancelling out: 9 and -9 give 18, whereas a plain sum of 0
    /// would pass for the smallest numbers.
    /// </summary>
    static double SumOfVariables(GeneratedQuestion instance) => instance.Variables.Sum(Math.Abs);

    static Bitmap CaptureSolution(QuestionScreens screens, TheMain main, WorkedSolution solution, string[] storedValues)
    {
        main.ShowSingleQuestion(solution.QuestionId, solution.Variant, storedValues);
        screens.FinishAnimations();
        // The language is the one that Run chose by opening the screen. The steps are filled in
        // from the question now on display, so their numbers match the picture, which is why
        // ShowSingleQuestion has to come first.
        var steps = Language.IsArabic ? solution.Arabic : solution.English;
        QuestionsSolutionPopup.Open(main.CopyQuestion(), SolutionText.CreateSteps(steps, main.currentQuestion!), () => { });
        return screens.TakeScreenshot();
    }
}
