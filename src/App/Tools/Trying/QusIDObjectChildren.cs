using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>For those who check questions: which one is on the screen, and what else there is to know. A press leads to what can be changed.</summary>
public sealed class QusIDObjectChildren : Button
{
    readonly TheMain main;
    readonly Text words;

    public QusIDObjectChildren(TheMain main)
        : base("qusid")
    {
        this.main = main;
        Colour = "";
        words = Add(
            Label("", Sizes.SmallText, Colours.Purple)
                .Placed(new((0, 0), (1, 0), (.5, 0), (0, 16), (0, 53)))
                .With(text => text.LargestSize = Sizes.SmallText)
        );
        Pressed.Add(() => QuestionSheet.Open(main.CanvasForLoading, main.value));
    }

    public void Show(int number, int state, string note)
    {
        Active = SignedIn.IsStaff;
        if (Active)
            main.questionsCount.Position = (0, 52); // makes room
        words.Value = Side.Joined(TriedQuestion.NameOf(number, state), QuestionSummary.Cut(note, 26));
    }
}
