using System.Text.Json;
using Avalonia.Media.Imaging;
using Vantoq.Wire;

namespace Vantoq.Tools;

/// <summary>Saves solutions as pupils see them.</summary>
sealed class Steps : Tool
{
    const int Questions = 4;
    public override string Name => "steps";
    public override string Takes => "FOLDER grade-2 | 1434";
    public override string What => "saves the solutions of a file in content/school/solutions, or of questions, as pupils see them";

    sealed record Solution(List<string> Ar, List<string> En);

    public override bool Run(Wishes wishes)
    {
        var (folder, named) = wishes.FolderFirst();
        var written = Directory.GetFiles(Content.File("school", "solutions")).Order().SelectMany(file => Read(file).Select(solution => (File: Path.GetFileNameWithoutExtension(file), Instance: solution.Key, Steps: solution.Value)))
            .Where(solution => named.Count == 0 || named.Contains(solution.File) || named.Contains(solution.Instance.Split('_')[0])).ToList();
        var screens = new QuestionScreens();
        foreach (var (solutions, page) in written.Chunk(Questions).Select((chunk, i) => (chunk, i + 1)))
        {
            var shown = new List<(string, Bitmap)>();
            foreach (var arabic in new[] { true, false })
                foreach (var (_, instance, steps) in solutions)
                {
                    var main = screens.Open(arabic);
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
        return true;
    }

    /// <summary>By instances such as "1500_2".</summary>
    static IEnumerable<KeyValuePair<string, Solution>> Read(string file)
        => JsonSerializer.Deserialize<Dictionary<string, Solution>>(File.ReadAllText(file), JsonSerializerOptions.Web)!
            .SelectMany(solution => solution.Key.Split(' ').Select(instance => KeyValuePair.Create(instance.Contains('_') ? instance : instance + "_1", solution.Value)));
}
