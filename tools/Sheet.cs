/*
 * Saves numbered pictures with up to four question instances each, the Arabic screens in the upper
 * row and the English ones below. Run lists every variant of the ready questions with its seeds,
 * cuts this list into pages, and opens a new exercise screen for each language of a page.
 * QuestionScreens draws the screens and joins them.
 */
using Avalonia.Media.Imaging;

namespace Vantoq.Tools;

/// <summary>Saves questions as pupils see them, the same instance in both languages.</summary>
sealed class Sheet : Tool
{
    const int OnAPage = 4;
    public override string Name => "sheet";
    public override string Usage => "FOLDER QUESTIONS";
    public override string Description => "saves the screens as pupils see them in both languages, the right answer above";

    public override bool Run(ToolOptions options)
    {
        var (folder, named) = options.FolderFirst();
        var screens = new QuestionScreens();
        var numbers = QuestionNames.ReadyNumbers(named);
        // With seed 7 and three draws, each variant gets the seeds 7, 8 and 9, so a question with
        // two variants gives six instances.
        var wanted = numbers.SelectMany(number =>
            Enumerable
                .Range(1, QuestionStock.Builder(number)!().numofstates)
                .SelectMany(state => Enumerable.Range(0, options.Draws ?? 1).Select(draw => (number, state, seed: options.Seed + draw)))
        );
        foreach (var (page, i) in wanted.Chunk(OnAPage).Select((chunk, i) => (chunk, i + 1)))
        {
            var shown = new List<(string, Bitmap)>();
            foreach (var arabic in new[] { true, false })
            {
                var main = screens.Open(arabic);
                foreach (var (number, state, seed) in page)
                {
                    // Seeding again right before each question gives both languages the same
                    // instance, whatever was drawn in between.
                    Chance.Seed(seed);
                    main.ShowAlone(number, state);
                    shown.Add(
                        (
                            $"{QuestionNames.Trial.NameOf(number)}{(state > 1 ? $"_{state}" : "")}: {main.currentQuestion!.theCorrectAnswer}",
                            screens.Capture()
                        )
                    );
                }
            }
            var file = Path.Combine(folder, $"{i:00}.png");
            // As many columns as the page has instances put each English screen right under its
            // Arabic one, also on a shorter last page.
            QuestionScreens.Save(file, shown, page.Length);
            Console.WriteLine($"{file}: {string.Join(' ', page.Select(question => question.number).Distinct())}");
        }
        Console.WriteLine($"The same instances again: --seed {options.Seed}");
        return true;
    }
}
