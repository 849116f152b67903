using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>All questions of a practice come onto the same scene, and what one leaves behind would meet the next.</summary>
public sealed class OneSceneTests : WholeStockTest
{
    /// <summary>Of each way to answer. Without a limit every question is compared, which takes an hour.</summary>
    const int Questions = 2;

    /// <summary>Says of each question that it was asked before, so that it is drawn anew. Then chance is the same for all.</summary>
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
