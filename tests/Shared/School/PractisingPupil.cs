using Avalonia.Controls;
using Avalonia.Input;

namespace Vantoq.Tests;

/// <summary>Acts as a pupil who practises: opens lessons, and answers the question on the screen rightly or wrongly.</summary>
static class PractisingPupil
{
    /// <summary>
    /// Goes from the pupil's home screen to the first lesson, practises it with right answers only, and returns to the list of lessons.
    /// </summary>
    public static void PractiseFirstLesson(this Window window)
    {
        var stage = window.StageOf();
        window.Click(stage.Find("Practise")!);
        window.WaitForScene(Screens.Units);
        window.Click(stage.Find<UnitsViewer>()!.FirstUnit());
        window.WaitForScene(Screens.Lessons);
        stage.Find<LessonGui>()!.list.VerticalPosition = 1; // scrolls up, because an earlier test may have scrolled down
        window.RunFrames();
        window.Click(
            stage.Find<LessonGui>()!.list.Content.Children.First(row => row is Runtime.Button { Interactable: true } && IsLesson(row.Name))
        );
        window.WaitUntil(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        window.RunFor(1);
        var main = TheMain.theMainObj;
        while (main.resultsPopup == null)
        {
            window.AnswerQuestion(main, isRight: true);
            window.RunFor(1.5);
        }
        window.WaitUntil(() => !main.CanvasForLoading.Owner.Active);
        window.RunFor(1.5);
        window.Click(stage.Find("Finish")!);
        window.WaitForScene(Screens.Lessons);
    }

    /// <summary>
    /// Whether a row of the list is a lesson. Preparations and the questions on a whole unit are in the list, too, but have longer numbers.
    /// </summary>
    static bool IsLesson(string rowName) =>
        rowName.StartsWith("Lesson", StringComparison.Ordinal) && rowName.Length < "Lesson100000".Length;

    /// <summary>Waits until the scene is shown and the server has answered its requests.</summary>
    public static void WaitForScene(this Window window, string scene)
    {
        var stage = window.StageOf();
        window.WaitUntil(() =>
            stage.SceneName == scene && stage.Find("TransitionCanvas") == null && stage.Find<ErrorProvider>()?.Owner.Active != true
        );
    }

    /// <summary>Returns the first unit of the list. The button for revising stands above it.</summary>
    public static SceneObject FirstUnit(this UnitsViewer units) =>
        units.list.Content.Children.First(row =>
            row is Runtime.Button { Interactable: true } && row.Name.StartsWith("Unit", StringComparison.Ordinal)
        );

    /// <summary>Answers the question with the mouse and the keyboard, and has the answer marked.</summary>
    public static void AnswerQuestion(this Window window, TheMain main, bool isRight)
    {
        if (main.EnterAnswer(isRight, window.Type, choice => window.Click(choice)))
        {
            window.Press(PhysicalKey.Enter);
            return;
        }
        for (int clicksLeft = isRight || main.HasAnswer ? 1 : 2; clicksLeft > 0; clicksLeft--) // without an answer, the button has to be pressed twice
        {
            if (!isRight)
                window.RunFor(1);
            window.Click(main.nextButt);
        }
    }

    /// <summary>Answers the question and has the answer marked, without a window.</summary>
    public static void AnswerQuestion(this TheMain main, bool isRight)
    {
        main.EnterAnswer(isRight);
        if (!main.HasAnswer)
        {
            main.nextButt.Press();
            main.canvas.Stage!.RunFrame(1);
        }
        main.nextButt.Press();
    }

    /// <summary>Enters an answer, but doesn't have it marked.</summary>
    public static void EnterAnswer(this TheMain main, bool isRight) =>
        main.EnterAnswer(isRight, (box, text) => box.Value = text, choice => choice.Press());

    /// <summary>Enters an answer, and returns whether the question has boxes to type in.</summary>
    static bool EnterAnswer(this TheMain main, bool isRight, Action<InputField, string> typeInto, Action<Runtime.Button> press)
    {
        var question = main.currentQuestion!;
        string[] answerParts = (main.currentAnswer is TextBoxPrefabRelativeAnswer ? question.answer0 : question.theCorrectAnswer).Split(
            '!'
        );
        if (main.currentAnswer is MultibleChoice && question.theSecondCorrectAnswer is { Length: > 0 } secondAnswer)
            answerParts = [.. answerParts, secondAnswer];
        var table = main.canvas.FindAll<NumberTable>(shownOnly: true).FirstOrDefault(); // the answers for a table are in the order of its columns
        List<InputField> boxes =
        [
            .. table?.Boxes ?? main.canvas.FindAll<InputField>(shownOnly: true).Where(field => field.Get<AnswerBox>() != null),
        ];
        List<AnswerButton> choices = [.. main.buttonsGUI!.FindAll<AnswerButton>(shownOnly: true)];
        if (boxes.Count + choices.Count == 0 || main.currentAnswer is DrawnAnswer or FrequencyTable)
        {
            if (isRight)
                main.currentAnswer!.setStudentAnswer(RightDrawingOf(main, question));
            else if (main.currentAnswer is SortingAnswer)
                main.currentAnswer.setStudentAnswer(string.Join('!', answerParts.Reverse())); // the reversed right order is wrong
            return false;
        }
        foreach (var (box, part) in boxes.Zip(answerParts))
            typeInto(box, isRight ? AnswerText.AsTyped(part) : "-"); // "-" is never right, while some questions accept most numbers
        foreach (
            var choice in choices.Where(choice => answerParts.Contains(choice.Choice) == isRight).Take(isRight ? answerParts.Length : 1)
        )
            press(choice.btnImage);
        return boxes.Count > 0;
    }

    /// <summary>Returns the right answer to a question that pupils answer by drawing, sorting or tallying, in its stored form.</summary>
    static string RightDrawingOf(TheMain main, Question question) =>
        main.currentAnswer switch
        {
            GraphicShadingMethod when ShadingTask.ForQuestion(question) is var task => task.ToStored(
                task.MakeExample(main.AnsParents!.Find<FractionsGraphicsMgr>()!.btnChilds.Count)
            ),
            WritingCharacterAnswer => "TRUE!0",
            drawShapeAnswerMethod => $"{question.solution1},{question.solution2},{question.solution3}",
            drawwithShiftingShape => string.Join('!', question.answerValue),
            FeasibleRegionChartAnswer => HalfPlane.ParseCorrectAnswer(question.theCorrectAnswer).ToString(),
            _ => question.theCorrectAnswer,
        };
}
