using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>What an exam adds to the top of the exercise scene: the way to all questions, the flag, and what the question is worth.</summary>
sealed class ExamHeader
{
    readonly SpecialButton flag;
    readonly Text mark;

    /// <param name="isTrial">Whether the author tries the exam out. There is a button to leave then, in place of the one for help.</param>
    public ExamHeader(TheMain main, bool isTrial, Action toggleFlag, Action openQuestions)
    {
        var top = main.quitButt.Parent!;
        top.Add(
            IconButton("list", openQuestions)
                .With(button => button.Name = "ExamQuestions")
                .Placed(Side.Start(0, Sizes.Touch, Sizes.Touch, 28))
        );
        flag = top.Add(
            IconButton("flag", toggleFlag)
                .With(button => button.Name = "ExamFlag")
                .Placed(Side.Start(Sizes.Touch + 16, Sizes.Touch, Sizes.Touch, 28))
        );
        var third = Side.Start(2 * (Sizes.Touch + 16), Sizes.Touch, Sizes.Touch, 28);
        if (top.Find("help") is { } help)
            (help.At, help.Active) = (third, help.Active && !isTrial);
        (main.quitButt.At, main.quitButt.Active) = (third, isTrial);
        // for staff the question's number stands in the middle, so the mark moves to the end
        mark = top.Add(
            Label("", Sizes.SmallText, Colours.Faint)
                .With(text => text.Name = "ExamMark")
                .Placed(SignedIn.IsStaff ? Side.End(0, 180, 52, -16) : Place.Centre(0, -12, 500, 52))
        );
        main.questionsCount.Position += (0, 24);
    }

    public void Show(ExamSlot slot)
    {
        mark.Value = CountableText.Of("CountMarks", slot.Mark);
        flag.Colour = slot.IsFlagged ? Colours.Orange : Colours.PaleBlue;
        flag.Find<Picture>("flag")!.Colour = slot.IsFlagged ? "#FFFFFF" : Colours.Blue;
    }
}
