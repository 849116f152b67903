/*
 * Makes pages that compare the Arabic and English screens of the same question instances. Run
 * expands the ready questions into number, variant and seed, then takes four of these at a time.
 * For each language it opens a new screen, seeds the random source, shows the question and takes a
 * screenshot, and at last QuestionScreens writes the page's screenshots as one picture.
 */
using Avalonia.Media.Imaging;

namespace Vantoq.Tools;

/// <summary>Saves pictures of questions as pupils see them, with the same instance in both languages.</summary>
sealed class SheetTool : Tool
{
    const int QuestionsPerPage = 4;
    public override string Name => "sheet";
    public override string Usage => "FOLDER QUESTIONS";
    public override string Description => "saves the screens as pupils see them in both languages, the right answer above";

    public override bool Run(ToolOptions options)
    {
        var (folder, questionNames) = options.SplitOffFolder();
        var screens = new QuestionScreens();
        var numbers = QuestionFinder.FindReadyNumbers(questionNames);
        // Draw counts add to the seed: --seed 7 with --draws 2 shows each variant with the seeds 7
        // and 8. Without --draws, each variant appears once.
        var instances = numbers.SelectMany(number =>
            Enumerable
                .Range(1, QuestionStock.FindBuilder(number)!().numofstates)
                .SelectMany(variant =>
                    Enumerable.Range(0, options.DrawCount ?? 1).Select(draw => (number, variant, seed: options.Seed + draw))
                )
        );
        foreach (var (page, i) in instances.Chunk(QuestionsPerPage).Select((chunk, i) => (chunk, i + 1)))
        {
            var screenshots = new List<(string, Bitmap)>();
            foreach (var isArabic in new[] { true, false })
            {
                var main = screens.OpenExerciseScreen(isArabic);
                foreach (var (number, variant, seed) in page)
                {
                    // The seed must be set before the question is shown, and anew for each one;
                    // otherwise the second language would continue the random sequence and show
                    // other numbers.
                    RandomSource.Seed(seed);
                    main.ShowSingleQuestion(number, variant);
                    screenshots.Add(
                        (
                            $"{QuestionFinder.TrialQuestions.NameOf(number)}{(variant > 1 ? $"_{variant}" : "")}: {main.currentQuestion!.theCorrectAnswer}",
                            screens.TakeScreenshot()
                        )
                    );
                }
            }
            var file = Path.Combine(folder, $"{Name}-{i:00}.png");
            // A full page holds eight screenshots in four columns, Arabic first, so the two
            // languages of an instance share a column.
            QuestionScreens.SaveSheet(file, screenshots, page.Length);
            Console.WriteLine($"{file}: {string.Join(' ', page.Select(instance => instance.number).Distinct())}");
        }
        Console.WriteLine($"The same instances again: --seed {options.Seed}");
        return true;
    }
}
