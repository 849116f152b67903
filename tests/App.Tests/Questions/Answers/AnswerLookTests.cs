/*
 * Puts two groups of choices and four answer boxes into one headless window, in both settings of
 * the language, then saves a picture and has Looks examine it. A second test compares the text a
 * button is offered with the text it shows. Preferences are reset after each case.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class AnswerLookTests : IDisposable
{
    public void Dispose() => Preferences.Reset();

    static SceneObject Choices() => AnswerButtonsGUI.Make(_ => { });

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Choices_and_boxes_in_their_looks(bool arabic)
    {
        Language.Choose(arabic);
        new TheMain().TakeOver();
        var (figures, lines) = (Choices().Placed(Place.Top(150, 1024, 0)), Choices().Placed(Place.Top(700, 1024, 0)));
        SceneObject Box(int place, string value, Verdict verdict)
        {
            // Places 0 to 3 give offsets from -390 to 390, so the row is centred.
            var box = AnswerBox.Make().Placed(Place.Top(1500, AnswerBox.Width, AnswerBox.Height, -390 + place * 260));
            box.Value = value;
            box.Mark(verdict);
            return box;
        }
        SceneObject[] boxes =
        [
            Box(0, "", Verdict.Open),
            Box(1, "25", Verdict.Open),
            Box(2, "7", Verdict.Right),
            Box(3, "1250000", Verdict.Wrong),
        ];
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background, Children = [figures, lines, .. boxes] });

        var longer = arabic ? Terms.Get("tenHT") : "12 = 4 × 3, or a longer answer in words";
        foreach (var (gui, last) in new[] { (figures, Terms.Get("yes")), (lines, longer) })
        {
            var faces = gui.All<AnswerButton>().ToList();
            faces[0].Offer("1250");
            faces[1].Offer(@"\frac{3}{4}");
            faces[2].Offer(Terms.Get("twoISCorrect"));
            faces[3].Offer(last);
            // Arrange follows the fourth Offer, since the longest text comes last and has to be
            // counted in.
            gui.Need<AnswerButtonsGUI>().Arrange();
            faces[1].setChosing();
            faces[2].displayRight();
            // The last button is chosen and also gets the wrong icon, to check both marks
            // together.
            faces[3].setChosing();
            faces[3].wrongIcon.Active = true;
        }
        window.Save("answers-looks-" + Language.Current);
        Looks.AreFine(window);
    }

    [AvaloniaTheory]
    [InlineData("-1x² - 8hx", "-x² - 8hx")]
    [InlineData("1w", "w")]
    [InlineData("(-3,11)", "(-3, 11)")]
    [InlineData(" 5 kg", "5 kg")]
    public void Terms_are_written_as_in_schoolbooks(string choice, string shown)
    {
        var face = Choices().All<AnswerButton>().First();
        face.Offer(choice);
        // Choice must stay as offered, even the space in " 5 kg"; only btnTxt loses it.
        Assert.Equal((choice, shown), (face.Choice, face.btnTxt.Value));
    }
}
