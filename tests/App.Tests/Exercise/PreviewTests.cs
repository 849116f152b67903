/*
 * Shows a question in a popup above another screen. The popup's panel holds the object from
 * MakePreview, which also sets the inherited `main`, so the later steps read and answer the
 * preview through that field. The bank must hold both questions before ShowAlone asks for them by
 * number.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class PreviewTests : ExerciseTest
{
    [AvaloniaFact]
    public void A_question_can_be_tried_out_on_another_screen()
    {
        Language.Choose(arabic: false);
        bank.Add(1, "1", () =>
            new SimpleQuestion("@x0@ + 1 = ?", 1, 1, [new(2, 9)], "#@x0@ + 1#", "#@x0@ + 2#", "#@x0@ + 3#", "#@x0@ + 4#", "", "")
        );
        bank.Add(2, "5", () => new SimpleQuestion("7 × 8 = ?", 0, 1, [], "56", ".", ".", ".", ".", "."));
        var window = TestWindow.Show(stage);
        stage.Show(new SceneObject("Editor"), "Editor");
        window.Settle();
        var question = ExerciseScene.MakePreview(out main).Sized(0, 1300);
        Popup.Show(Parts.PopupPanel("Example", null, question));
        window.Pass(.5);
        // The test relies on x0 being 4 here, so that 4 + 1 gives 5 as the right choice.
        main.ShowAlone(1, 1, "0!1!2!B!!!1!4!1".Split('!'));
        window.Settle();
        window.Save("preview");
        Looks.AreFine(window);
        window.Click(main.buttonsGUI!.All<AnswerButton>().First(face => face.Choice == "5").btnImage);
        Assert.Equal(("5", true, true), (main.ReadAnswer().Text, main.ReadAnswer().IsComplete, main.ReadAnswer().Result.IsRight));

        main.ShowAlone(2, 1);
        window.Settle();
        // The answer to the first question must not carry over to the second.
        Assert.False(main.ReadAnswer().IsComplete);
        window.Type(main.txtAnswerObj!, "56");
        window.Press(Avalonia.Input.PhysicalKey.Enter);
        Assert.True(main.ReadAnswer().Result.IsRight);
    }
}
