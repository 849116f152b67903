/*
 * Shows two groups of answer buttons and a row of answer boxes in a headless window, with Arabic
 * chosen and without, saves a picture and checks the layout for faults. A second test checks how
 * ShowChoice rewrites a choice for display. Dispose resets the preferences after each case.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class AnswerAppearanceTests : IDisposable
{
    public void Dispose() => Preferences.Reset();

    static SceneObject CreateChoices() => AnswerButtonsGUI.Make(_ => { });

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Choices_and_answer_boxes_are_shown_without_layout_faults(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        new TheMain().BecomeCurrent();
        var (shortChoices, longChoices) = (
            CreateChoices().WithPlacement(Placement.Top(150, 1024, 0)),
            CreateChoices().WithPlacement(Placement.Top(700, 1024, 0))
        );
        SceneObject CreateBox(int index, string value, Verdict verdict)
        {
            // The four boxes lie 260 apart around the middle: -390, -130, 130 and 390.
            var box = AnswerBox.Make().WithPlacement(Placement.Top(1500, AnswerBox.Width, AnswerBox.Height, -390 + index * 260));
            box.Value = value;
            box.Mark(verdict);
            return box;
        }
        SceneObject[] boxes =
        [
            CreateBox(0, "", Verdict.Open),
            CreateBox(1, "25", Verdict.Open),
            CreateBox(2, "7", Verdict.Right),
            CreateBox(3, "1250000", Verdict.Wrong),
        ];
        var window = TestWindow.Show(
            new Picture("Canvas") { Colour = Colours.Background, Children = [shortChoices, longChoices, .. boxes] }
        );

        var longText = isArabic ? Terms.Get("tenHT") : "12 = 4 × 3, or a longer answer in words";
        foreach (var (choices, lastChoice) in new[] { (shortChoices, Terms.Get("yes")), (longChoices, longText) })
        {
            var buttons = choices.FindAll<AnswerButton>().ToList();
            buttons[0].ShowChoice("1250");
            buttons[1].ShowChoice(@"\frac{3}{4}");
            buttons[2].ShowChoice(Terms.Get("twoISCorrect"));
            buttons[3].ShowChoice(lastChoice);
            // The texts must be in place before this, so that the buttons are arranged for what
            // they really show.
            choices.GetRequired<AnswerButtonsGUI>().Arrange();
            // One picture thus holds an untouched button, a chosen one, a right one and one that
            // is chosen and wrong.
            buttons[1].setChosing();
            buttons[2].displayRight();
            buttons[3].setChosing();
            buttons[3].wrongIcon.Active = true;
        }
        window.SavePicture("answers-looks-" + Language.CurrentName);
        ScreenLayout.AssertNoFaults(window);
    }

    [AvaloniaTheory]
    [InlineData("-1x² - 8hx", "-x² - 8hx")]
    [InlineData("1w", "w")]
    [InlineData("(-3,11)", "(-3, 11)")]
    [InlineData(" 5 kg", "5 kg")]
    public void Choices_are_written_as_in_schoolbooks(string choice, string displayedText)
    {
        var button = CreateChoices().FindAll<AnswerButton>().First();
        button.ShowChoice(choice);
        // Only the displayed text is tidied, so "1w" is shown as "w" while Choice keeps "1w", the
        // text as it was offered.
        Assert.Equal((choice, displayedText), (button.Choice, button.btnTxt.Value));
    }
}
