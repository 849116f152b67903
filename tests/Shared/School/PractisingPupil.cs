using Avalonia.Controls;
using Avalonia.Input;

namespace Vantoq.Tests;

/// <summary>Answers the question on the screen, with clicks and keys if the answer is chosen or typed.</summary>
static class PractisingPupil
{
    /// <summary>Practises the first lesson from the pupil's home screen on, with right answers only, and returns to the list of lessons.</summary>
    public static void PractiseFirstLesson(this Window window)
    {
        var stage = window.StageOf();
        window.Click(stage.Find("Practise")!);
        window.Arrive(Screens.Units);
        window.Click(stage.Find<UnitsViewer>()!.FirstUnit());
        window.Arrive(Screens.Lessons);
        stage.Find<LessonGui>()!.list.VerticalPosition = 1; // an earlier pupil may have scrolled down
        window.Settle();
        window.Click(
            stage.Find<LessonGui>()!.list.Content.Children.First(row => row is Runtime.Button { Interactable: true } && IsLesson(row.Name))
        );
        window.Until(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        window.Pass(1);
        var main = TheMain.theMainObj;
        while (main.resultsPopup == null)
        {
            window.Answer(main, right: true);
            window.Pass(1.5);
        }
        window.Until(() => !main.CanvasForLoading.Object.Active);
        window.Pass(1.5);
        window.Click(stage.Find("Finish")!);
        window.Arrive(Screens.Lessons);
    }

    /// <summary>Whether a row is a lesson. The preparation and the questions on the whole unit have longer numbers.</summary>
    static bool IsLesson(string row) => row.StartsWith("Lesson", StringComparison.Ordinal) && row.Length < "Lesson100000".Length;

    /// <summary>Waits until the scene is shown and has the server's answers.</summary>
    public static void Arrive(this Window window, string scene)
    {
        var stage = window.StageOf();
        window.Until(() =>
            stage.SceneName == scene && stage.Find("TransitionCanvas") == null && stage.Find<ErrorProvider>()?.Object.Active != true
        );
    }

    /// <summary>The first unit, which is below the button for revising.</summary>
    public static SceneObject FirstUnit(this UnitsViewer units) =>
        units.list.Content.Children.First(row =>
            row is Runtime.Button { Interactable: true } && row.Name.StartsWith("Unit", StringComparison.Ordinal)
        );

    public static void Answer(this Window window, TheMain main, bool right)
    {
        if (main.Fill(right, window.Type, choice => window.Click(choice)))
        {
            window.Press(PhysicalKey.Enter);
            return;
        }
        for (int left = right || main.HasAnswer ? 1 : 2; left > 0; left--) // without an answer, the button has to be pressed twice
        {
            if (!right)
                window.Pass(1);
            window.Click(main.nextButt);
        }
    }

    /// <summary>Answers without a window.</summary>
    public static void Answer(this TheMain main, bool right)
    {
        main.Give(right);
        if (!main.HasAnswer)
        {
            main.nextButt.Press();
            main.canvas.Stage!.Frame(1);
        }
        main.nextButt.Press();
    }

    /// <summary>Gives the answer, but doesn't mark it.</summary>
    public static void Give(this TheMain main, bool right) => main.Fill(right, (box, text) => box.Value = text, choice => choice.Press());

    /// <summary>Gives the answer, and returns whether there were boxes to type in.</summary>
    static bool Fill(this TheMain main, bool right, Action<InputField, string> type, Action<Runtime.Button> press)
    {
        var question = main.currentQuestion!;
        string[] parts = (main.currentAnswer is TextBoxPrefabRelativeAnswer ? question.answer0 : question.theCorrectAnswer).Split('!');
        if (main.currentAnswer is MultibleChoice && question.theSecondCorrectAnswer is { Length: > 0 } second)
            parts = [.. parts, second];
        var table = main.canvas.All<NumberTable>(shownOnly: true).FirstOrDefault(); // the answers for a table are in the order of its columns
        List<InputField> boxes =
        [
            .. table?.Boxes ?? main.canvas.All<InputField>(shownOnly: true).Where(field => field.Get<AnswerBox>() != null),
        ];
        List<AnswerButton> choices = [.. main.buttonsGUI!.All<AnswerButton>(shownOnly: true)];
        if (boxes.Count + choices.Count == 0 || main.currentAnswer is DrawnAnswer or FrequencyTable)
        {
            if (right)
                main.currentAnswer!.setStudentAnswer(RightDrawing(main, question));
            else if (main.currentAnswer is SortingAnswer)
                main.currentAnswer.setStudentAnswer(string.Join('!', parts.Reverse())); // reversed, because the order of the parts may be right
            return false;
        }
        foreach (var (box, part) in boxes.Zip(parts))
            type(box, right ? AnswerText.AsTyped(part) : "-"); // "-" is never right, while some questions accept most numbers
        foreach (var choice in choices.Where(choice => parts.Contains(choice.Choice) == right).Take(right ? parts.Length : 1))
            press(choice.btnImage);
        return boxes.Count > 0;
    }

    /// <summary>The right drawing, as it is stored. Other tests draw with the mouse.</summary>
    static string RightDrawing(TheMain main, Question question) =>
        main.currentAnswer switch
        {
            GraphicShadingMethod when ShadingTask.Of(question) is var task => task.Stored(
                task.Example(main.AnsParents!.Find<FractionsGraphicsMgr>()!.btnChilds.Count)
            ),
            WritingCharacterAnswer => "TRUE!0",
            drawShapeAnswerMethod => $"{question.solution1},{question.solution2},{question.solution3}",
            drawwithShiftingShape => string.Join('!', question.answerValue),
            FeasibleRegionChartAnswer => HalfPlane.ReadCorrect(question.theCorrectAnswer).ToString(),
            _ => question.theCorrectAnswer,
        };
}
