/*
 * Puts single questions into a preview inside a popup, over the Editor scene, and answers one by
 * clicking and one by typing. ShowSingleQuestion is called twice on the same preview, so the
 * switch from a question with choices to one with a text field is covered too.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class QuestionPreviewTests : ExerciseTest
{
    [AvaloniaFact]
    public void Questions_can_be_answered_in_a_preview_on_another_screen()
    {
        Language.SetLanguage(isArabic: false);
        bank.Add(1, "1", () =>
            new SimpleQuestion("@x0@ + 1 = ?", 1, 1, [new(2, 9)], "#@x0@ + 1#", "#@x0@ + 2#", "#@x0@ + 3#", "#@x0@ + 4#", "", "")
        );
        bank.Add(2, "5", () => new SimpleQuestion("7 × 8 = ?", 0, 1, [], "56", ".", ".", ".", ".", "."));
        var window = TestWindow.Show(stage);
        stage.ShowScene(new SceneObject("Editor"), "Editor");
        window.RunFrames();
        var question = ExerciseScene.MakePreview(out main).WithSize(0, 1300);
        Popup.Show(Widgets.PopupPanel("Example", null, question));
        window.RunFor(.5);
        main.ShowSingleQuestion(1, 1, "0!1!2!B!!!1!4!1".Split('!'));
        window.RunFrames();
        window.SavePicture("preview");
        ScreenLayout.AssertNoFaults(window);
        // The choice 5 is right only when x0 is 4, since 4 + 1 = 5, so the fields passed above
        // have to settle the number that the range 2 to 9 leaves open.
        window.Click(main.buttonsGUI!.FindAll<AnswerButton>().First(button => button.Choice == "5").btnImage);
        Assert.Equal(("5", true, true), (main.ReadAnswer().Text, main.ReadAnswer().IsComplete, main.ReadAnswer().AnsweredQuestion.IsRight));

        main.ShowSingleQuestion(2, 1);
        window.RunFrames();
        // Nothing is typed yet, so the complete answer to the first question must not carry over.
        Assert.False(main.ReadAnswer().IsComplete);
        window.Type(main.txtAnswerObj!, "56");
        window.Press(Avalonia.Input.PhysicalKey.Enter);
        Assert.True(main.ReadAnswer().AnsweredQuestion.IsRight);
    }
}
