using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>
/// A practice shows all of its questions in the same scene. This test checks that no question leaves anything behind on the screen.
/// </summary>
public sealed class SceneReuseTests : WholeStockTest
{
    /// <summary>How many questions are compared for each answer method. To compare all of them would take an hour.</summary>
    const int QuestionsPerMethod = 2;

    /// <summary>
    /// Calls each question a repetition once, so that it gets new numbers. Then sets the random seed, so that everything else that is random is the
    /// same for all questions.
    /// </summary>
    sealed class RepeatingMode : ExerciseSceneMode
    {
        int callCount;
        public override ExerciseProgress Progress { get; } = new();

        public override void Begin() { }

        public override bool HasAsked(string look)
        {
            if (++callCount % 2 == 1)
                return true;
            RandomSource.Seed(1);
            return false;
        }
    }

    [AvaloniaFact]
    public void A_question_looks_the_same_after_others_as_alone()
    {
        RandomSource.Seed(1);
        var main = OpenScene();
        main.initQuestions(useFilter: true, ReadyQuestions.Numbers.Select(NumberText.Format));
        List<(int Number, int Method)> questions =
        [
            .. ReadyQuestions.Numbers.SelectMany(number => main.MethodsFor(number).Select(method => (number, method))),
        ];
        RandomSource.Shuffle(questions);
        var shown = new List<(int Number, int Method, string[] Values, byte[] Picture)>();
        foreach (
            var (number, method) in questions
                .GroupBy(question => question.Method)
                .SelectMany(method => method.Take(QuestionsPerMethod))
                .OrderBy(question => question.Number)
        )
        {
            main.ClearScreen();
            main.ShowNewQuestion(number, 1, methodId: method);
            shown.Add((number, method, [.. main.currentQuestion!.getValues(), "1"], CapturePixels()));
            main.EnterAnswer(isRight: shown.Count % 2 == 0);
            main.MarkAnswer();
        }
        List<string> different = [];
        foreach (var (number, method, values, picture) in shown)
        {
            main = OpenScene();
            main.initQuestions(useFilter: true, [NumberText.Format(number)]);
            RandomSource.Seed(1);
            main.ShowNewQuestion(number, 1, values, method);
            if (!picture.AsSpan().SequenceEqual(CapturePixels()))
                different.Add($"{number} by {method}: {string.Join('!', values)}");
        }
        Assert.True(different.Count == 0, string.Join("\n", different));
    }

    Avalonia.Controls.Window window = null!;

    TheMain OpenScene()
    {
        window = TestWindow.Show(ExerciseScene.Make(new RepeatingMode()));
        return TheMain.theMainObj;
    }

    byte[] CapturePixels()
    {
        window.RunFor(.3);
        window.FocusManager!.Focus(null); // hides the blinking caret, which would make pictures differ
        return window.PixelBytes();
    }
}
