using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The controls that an exam adds to the top bar of the exercise scene: the list of questions, the flag, and the question's mark.</summary>
sealed class ExamHeader
{
    readonly SpecialButton flagButton;
    readonly Text markLabel;

    /// <param name="isTrial">Whether the exam's author is trying it out. The top bar then has a quit button instead of the help button.</param>
    public ExamHeader(TheMain questionScreen, bool isTrial, Action toggleFlag, Action openQuestions)
    {
        var topBar = questionScreen.quitButt.Parent!;
        topBar.Add(
            IconButton("list", openQuestions)
                .Configure(button => button.Name = "ExamQuestions")
                .WithPlacement(LayoutDirection.AtStart(0, Sizes.TouchTarget, Sizes.TouchTarget, 28))
        );
        flagButton = topBar.Add(
            IconButton("flag", toggleFlag)
                .Configure(button => button.Name = "ExamFlag")
                .WithPlacement(LayoutDirection.AtStart(Sizes.TouchTarget + 16, Sizes.TouchTarget, Sizes.TouchTarget, 28))
        );
        var thirdButtonPlacement = LayoutDirection.AtStart(2 * (Sizes.TouchTarget + 16), Sizes.TouchTarget, Sizes.TouchTarget, 28);
        if (topBar.Find("help") is { } helpButton)
            (helpButton.Placement, helpButton.Active) = (thirdButtonPlacement, helpButton.Active && !isTrial);
        (questionScreen.quitButt.Placement, questionScreen.quitButt.Active) = (thirdButtonPlacement, isTrial);
        // staff see the question's id in the middle of the top bar, so their label with the mark is at the end
        markLabel = topBar.Add(
            Label("", Sizes.SmallFontSize, Colours.Muted)
                .Configure(text => text.Name = "ExamMark")
                .WithPlacement(CurrentUser.IsStaff ? LayoutDirection.AtEnd(0, 180, 52, -16) : Placement.Centre(0, -12, 500, 52))
        );
        questionScreen.questionsCount.Position += (0, 24);
    }

    public void ShowSlot(ExamQuestionSlot slot)
    {
        markLabel.Value = CountableText.Format("CountMarks", slot.Mark);
        flagButton.Colour = slot.IsFlagged ? Colours.Orange : Colours.PaleBlue;
        flagButton.Find<Picture>("flag")!.Colour = slot.IsFlagged ? "#FFFFFF" : Colours.Blue;
    }
}
