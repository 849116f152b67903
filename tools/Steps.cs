/*
 * Renders worked solutions into numbered picture pages, so that a writer can look at them in both
 * languages. Run picks the solutions by question number or by variant name, Instances chooses
 * telling sets of numbers for each, and Capture shows one set with its solution popup and takes
 * the picture. The query over the instances is lazy, so numbers are drawn while pages are being
 * saved, and the seed has to be set before the loop starts.
 */
using Avalonia.Media.Imaging;
using Vantoq.Wire;

namespace Vantoq.Tools;

/// <summary>Saves solutions as pupils see them: with the smallest and the largest numbers, and once for each way through their conditions.</summary>
sealed class Steps : Tool
{
    const int OnAPage = 4,
        Tried = 40;
    public override string Name => "steps";
    public override string Usage => "FOLDER QUESTIONS";
    public override string Description =>
        "saves the solutions of questions as pupils see them, with small and large numbers and under each condition";

    public override bool Run(ToolOptions options)
    {
        var (folder, named) = options.FolderFirst();
        var variants = named.Where(name => char.IsDigit(name[0]) && name.Contains('_')).ToHashSet();
        List<string> others = [.. named.Except(variants)];
        // If only variants such as 1434_2 are named, this set stays empty and nothing else is
        // added. Numbers receives an empty list only when no name was given at all.
        HashSet<int> numbers = others.Count > 0 || named.Count == 0 ? [.. QuestionNames.Numbers(others)] : [];
        List<WorkedSolution> written =
        [
            .. Solutions.All.Where(solution => numbers.Contains(solution.Number) || variants.Contains(NameOf(solution))),
        ];
        if (written.Count == 0)
            throw new UsageException($"{string.Join(' ', named)}: there is no solution yet.");
        var screens = new QuestionScreens();
        Chance.Seed(options.Seed);
        var pages = written.SelectMany(solution => Instances(solution, options.Draws)).Chunk(OnAPage);
        foreach (var (page, i) in pages.Select((page, i) => (page, i + 1)))
        {
            var shown = new List<(string, Bitmap)>();
            foreach (var arabic in new[] { true, false })
            {
                var main = screens.Open(arabic);
                // Both languages show the same stored numbers, so a page of four instances holds
                // eight pictures: four in Arabic, then four in English.
                foreach (var (solution, stored) in page)
                    shown.Add((NameOf(solution), Capture(screens, main, solution, stored)));
            }
            var file = Path.Combine(folder, $"{i:00}.png");
            QuestionScreens.Save(file, shown, page.Length);
            Console.WriteLine($"{file}: {string.Join(' ', page.Select(one => NameOf(one.Solution)).Distinct())}");
        }
        Console.WriteLine($"The same instances again: --seed {options.Seed}");
        return true;
    }

    static string NameOf(WorkedSolution solution) => $"{solution.Number}_{solution.State}";

    static IEnumerable<(WorkedSolution Solution, string[] Stored)> Instances(WorkedSolution solution, int? draws)
    {
        // Set here because the previous page ended in English, and the ways below are compared by
        // the Arabic steps.
        Language.Choose(true);
        List<GeneratedQuestion> drawn =
        [
            .. Enumerable
                .Range(0, draws ?? Tried)
                .Select(_ => GeneratedQuestion.Of(QuestionStock.Builder(solution.Number)!(), solution.State))
                .OrderBy(Size),
        ];
        // The list is sorted by size, so DistinctBy keeps the smallest draw of each way. With
        // sizes 3, 5 and 9 and ways A, A and B, it keeps 3 and 9; the appended 9 is then dropped
        // as a repeat.
        return drawn
            .DistinctBy(one => SolutionText.Way(solution.Arabic, one.Question))
            .Append(drawn[^1])
            .DistinctBy(one => string.Join('|', one.Stored))
            .Select(one => (solution, (string[])[.. one.Stored, $"{solution.State}"]));
    }

    static double Size(GeneratedQuestion drawn) => drawn.Variables.Sum(Math.Abs);

    static Bitmap Capture(QuestionScreens screens, TheMain main, WorkedSolution solution, string[] stored)
    {
        main.ShowAlone(solution.Number, solution.State, stored);
        screens.Settle();
        var steps = Language.IsArabic ? solution.Arabic : solution.English;
        QuestionsSolutionPopup.Open(main.PictureOfQuestion(), SolutionText.Steps(steps, main.currentQuestion!), () => { });
        return screens.Capture();
    }
}
