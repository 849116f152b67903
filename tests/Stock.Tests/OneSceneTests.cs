using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>All questions of a practice are shown in the same scene, so nothing of one question may be left when the next one comes.</summary>
public sealed class OneSceneTests : WholeStockTest
{
    /// <summary>How many questions are compared for each way to answer. All of them would take an hour.</summary>
    const int Questions = 2;

    /// <summary>Reports each question as asked before, so that it is drawn again, with the same random numbers for all.</summary>
    sealed class Asking : ExerciseSceneMode
    {
        int looks;
        public override ExerciseRun Run { get; } = new();

        public override void Begin() { }

        public override bool HasAsked(string look)
        {
            if (++looks % 2 == 1)
                return true;
            Chance.Seed(1);
            return false;
        }
    }

    [AvaloniaFact]
    public void A_question_looks_after_others_as_it_does_alone()
    {
        Chance.Seed(1);
        var main = Open();
        main.initQuestions(useFilter: true, ReadyQuestions.All.Select(NumberText.Of));
        List<(int Number, int Method)> all =
        [
            .. ReadyQuestions.All.SelectMany(number => main.MethodsFor(number).Select(way => (number, way))),
        ];
        Chance.Shuffle(all);
        var shown = new List<(int Number, int Method, string[] Values, byte[] Picture)>();
        foreach (var (number, method) in all.GroupBy(one => one.Method).SelectMany(way => way.Take(Questions)).OrderBy(one => one.Number))
        {
            main.ClearScreen();
            main.ShowNew(number, 1, method: method);
            shown.Add((number, method, [.. main.currentQuestion!.getValues(), "1"], Picture()));
            main.Give(right: shown.Count % 2 == 0);
            main.MarkAnswer();
        }
        List<string> different = [];
        foreach (var (number, method, values, picture) in shown)
        {
            main = Open();
            main.initQuestions(useFilter: true, [NumberText.Of(number)]);
            Chance.Seed(1);
            main.ShowNew(number, 1, values, method);
            if (!picture.AsSpan().SequenceEqual(Picture()))
                different.Add($"{number} by {method}: {string.Join('!', values)}");
        }
        Assert.True(different.Count == 0, string.Join("\n", different));
    }

    Avalonia.Controls.Window window = null!;

    TheMain Open()
    {
        window = TestWindow.Show(ExerciseScene.Make(new Asking()));
        return TheMain.theMainObj;
    }

    byte[] Picture()
    {
        window.Pass(.3);
        window.FocusManager!.Focus(null); // no caret blinks
        return window.Points();
    }
}
