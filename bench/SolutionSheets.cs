/*
 * Reads the written solutions, keeps those that the options name, and saves them as numbered PNG
 * sheets of up to four solutions each. For a sheet, Measure opens each question alone, once in
 * Arabic and once in English, opens the popup with its solution and captures the screen.
 */
using System.Text.Json;
using Avalonia.Media.Imaging;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>For those who write solutions: <c>dotnet run --project bench -- steps FOLDER grade-2</c> or with numbers.</summary>
sealed class SolutionSheets : Measurement
{
    const int Questions = 4;
    public override string Name => "steps";
    public override string What => "no speed: saves solutions as pupils see them, both languages";

    sealed record Steps(List<string> Ar, List<string> En);

    protected override void Measure(string[] options)
    {
        if (options is not [var folder, .. var named]) { Console.WriteLine("Name a folder, and numbers or files of solutions."); return; }
        // The files are sorted so that the page numbers don't depend on the order in which the
        // file system lists them. A name selects a whole file or all instances of a question: 1500
        // matches 1500_1 and 1500_2. Without names, everything is kept.
        var written = Directory.GetFiles(Content.File("school", "solutions")).Order().SelectMany(file => Read(file).Select(solution => (File: Path.GetFileNameWithoutExtension(file), Instance: solution.Key, Steps: solution.Value)))
            .Where(solution => named.Length == 0 || named.Contains(solution.File) || named.Contains(solution.Instance.Split('_')[0])).ToList();
        var screens = new QuestionScreens();
        // Nine solutions make pages 01, 02 and 03, the last with a single one.
        foreach (var (solutions, page) in written.Chunk(Questions).Select((chunk, i) => (chunk, i + 1)))
        {
            var shown = new List<(string, Bitmap)>();
            // The Arabic pictures come before the English ones, so the list holds two runs of
            // solutions.Length pictures, the number that Save receives.
            foreach (var arabic in new[] { true, false })
                foreach (var (_, instance, steps) in solutions)
                {
                    var main = screens.Open(arabic);
                    // Read has added "_1" where an instance had no underscore, so both parts
                    // exist.
                    main.ShowAlone(int.Parse(instance.Split('_')[0], NumberText.Culture), int.Parse(instance.Split('_')[1], NumberText.Culture));
                    screens.Settle();
                    var stored = string.Join(Separators.SolutionStep, arabic ? steps.Ar : steps.En);
                    QuestionsSolutionPopup.Open(main.PictureOfQuestion(), SolutionText.Steps(stored, main.currentQuestion!, QuestionsSolutionPopup.Lines), () => { });
                    shown.Add((instance, screens.Capture()));
                }
            var file = Path.Combine(folder, $"{page:00}.png");
            QuestionScreens.Save(file, shown, solutions.Length);
            Console.WriteLine($"{file}: {string.Join(' ', solutions.Select(solution => solution.Instance))}");
        }
    }

    /// <summary>By instances such as "1500_2".</summary>
    static IEnumerable<KeyValuePair<string, Steps>> Read(string file)
        => JsonSerializer.Deserialize<Dictionary<string, Steps>>(File.ReadAllText(file), JsonSerializerOptions.Web)!
            .SelectMany(solution => solution.Key.Split(' ').Select(instance => KeyValuePair.Create(instance.Contains('_') ? instance : instance + "_1", solution.Value)));
}
