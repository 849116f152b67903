using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// A button for staff with the number of the question on the screen and a note. A press opens the popup in which the question can be changed.
/// </summary>
public sealed class QusIDObjectChildren : Button
{
    readonly TheMain questionScreen;
    readonly Text idAndNoteText;

    public QusIDObjectChildren(TheMain questionScreen)
        : base("qusid")
    {
        this.questionScreen = questionScreen;
        Colour = "";
        idAndNoteText = Add(
            Label("", Sizes.SmallFontSize, Colours.Purple)
                .WithPlacement(new((0, 0), (1, 0), (.5, 0), (0, 16), (0, 53)))
                .Configure(text => text.MaxFontSize = Sizes.SmallFontSize)
        );
        Pressed.Add(() => QuestionSheet.Open(questionScreen.CanvasForLoading, questionScreen.value));
    }

    public void Show(int number, int variant, string note)
    {
        Active = CurrentUser.IsStaff;
        if (Active)
            questionScreen.questionsCount.Position = (0, 52); // the text that counts the questions moves up, to make room for this button
        idAndNoteText.Value = LayoutDirection.JoinTexts(TriedQuestion.NameOf(number, variant), QuestionSummary.Truncate(note, 26));
    }
}
