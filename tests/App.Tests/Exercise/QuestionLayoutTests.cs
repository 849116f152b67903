using Avalonia.Headless.XUnit;
using Vantoq.Tests;

namespace Vantoq.App.Tests;

public sealed class QuestionLayoutTests : ExerciseTest
{
    const string Story = "There are 12 shelves in the school's library. ";

    [AvaloniaTheory]
    [InlineData(1138, 6, true)]
    [InlineData(2000, 12, true)]
    [InlineData(2277, 0, true)]
    [InlineData(2850, 12, false)]
    public void Nothing_stands_on_anything_else(double height, int sentences, bool picture)
    {
        Language.Choose(arabic: false);
        bank.Add(1, "1", () => new SimpleQuestion(string.Concat(Enumerable.Repeat(Story, sentences)), 0, 1, [], "1", "2", "3", "4", "", ""));
        listed.Add((1, 1));
        var window = Start(height);
        if (picture) main.textQuestion!.Add(new Picture { Size = (900, 640), Colour = Colours.Yellow, Radius = 30 });
        window.Save($"exercise-full-{height}");
        Looks.AreFine(window);

        var areas = new SceneObject?[] { main.questionsCount, sentences > 0 ? main.textQuestionTMP : null, picture ? main.textQuestion : null, main.buttonsGUI, main.nextButt }.OfType<SceneObject>().ToList();
        foreach (var (above, below) in areas.Zip(areas.Skip(1))) Assert.True(Edge(above, 0) >= Edge(below, 1) - 1, $"{below.Name} stands on {above.Name}.");
    }
    static double Edge(SceneObject o, double at) => o.ToScreen(o.Size * ((Vec)(.5, at) - o.Pivot)).Y;
}
