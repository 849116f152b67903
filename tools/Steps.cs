using Avalonia.Media.Imaging;
using Vantoq.Wire;

namespace Vantoq.Tools;

/// <summary>Saves solutions as pupils see them.</summary>
sealed class Steps : Tool
{
    const int Questions = 4;
    public override string Name => "steps";
    public override string Takes => "FOLDER unit_401 | 1434";
    public override string What => "saves the solutions of a unit, or of questions, as pupils see them";

    public override bool Run(Wishes wishes)
    {
        var (folder, named) = wishes.FolderFirst();
        var written = (named.Count == 0 ? Solutions.All : named.SelectMany(name => name.StartsWith("unit_") ? Solutions.OfUnit(name[5..]) : Solutions.All.Where(solution => $"{solution.Number}" == name))).ToList();
        var screens = new QuestionScreens();
        foreach (var (solutions, page) in written.Chunk(Questions).Select((chunk, i) => (chunk, i + 1)))
        {
            var shown = new List<(string, Bitmap)>();
            foreach (var arabic in new[] { true, false })
                foreach (var solution in solutions)
                {
                    var main = screens.Open(arabic);
                    main.ShowAlone(solution.Number, solution.State);
                    screens.Settle();
                    QuestionsSolutionPopup.Open(main.PictureOfQuestion(), SolutionText.Steps(arabic ? solution.Arabic : solution.English, main.currentQuestion!, QuestionsSolutionPopup.Lines), () => { });
                    shown.Add(($"{solution.Number}_{solution.State}", screens.Capture()));
                }
            var file = Path.Combine(folder, $"{page:00}.png");
            QuestionScreens.Save(file, shown, solutions.Length);
            Console.WriteLine($"{file}: {string.Join(' ', solutions.Select(solution => $"{solution.Number}_{solution.State}"))}");
        }
        return true;
    }
}
