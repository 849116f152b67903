namespace Vantoq.Questions;

/// <summary>Shows a pupil's wrong answer and the right answer together.</summary>
static class SideBySide
{
    const double Gap = 40,
        Padding = 24,
        // the share of the question area's height that the two answers may take together
        AnswersHeightShare = .56;

    /// <summary>
    /// The answers are placed one below the other only if this makes them larger by more than this factor. Side by side, they leave more height to
    /// the question.
    /// </summary>
    const double SideBySidePreference = 1.15;

    /// <summary>
    /// Puts both answers into frames: side by side, or one below the other if this makes them clearly larger. The frame of the right answer is green.
    /// </summary>
    public static void Arrange(SceneObject pupilsAnswer, SceneObject correctAnswer)
    {
        var area = pupilsAnswer.Parent!;
        Vec availableSize = (area.Width, area.Parent!.Height * AnswersHeightShare);
        Vec frameSize = (
            Math.Max(pupilsAnswer.Width, correctAnswer.Width) + 2 * Padding,
            Math.Max(pupilsAnswer.Height, correctAnswer.Height) + 2 * Padding
        );
        double ScaleFor(Vec totalSize) => Math.Min(availableSize.X / totalSize.X, availableSize.Y / totalSize.Y);
        Vec sideBySideSize = (2 * frameSize.X + Gap, frameSize.Y),
            stackedSize = (frameSize.X, 2 * frameSize.Y + Gap);
        var (totalSize, layout) =
            ScaleFor(sideBySideSize) * SideBySidePreference < ScaleFor(stackedSize)
                ? (
                    stackedSize,
                    (Component)
                        new Column
                        {
                            Spacing = (0, Gap),
                            ChildrenFillWidth = false,
                            ChildrenFitContent = false,
                        }
                )
                : (sideBySideSize, LayoutDirection.Row(Gap, equalWidths: false));
        var rightColours = VerdictColours.For(Verdict.Right);
        var frames = area.Add(new SceneObject("both") { Size = totalSize, Components = [layout] });
        AddFrame(pupilsAnswer, "", Colours.Outline);
        AddFrame(correctAnswer, rightColours.Background, rightColours.Border);

        // The frame is added to the scene before the answer is moved into it: an answer that left the scene would lose its animations.
        void AddFrame(SceneObject answer, string backgroundColour, string borderColour) =>
            frames
                .Add(
                    new Picture
                    {
                        Size = frameSize,
                        Colour = backgroundColour,
                        BorderColour = borderColour,
                        CornerRadius = 28,
                        AcceptsClicks = false,
                    }
                )
                .Add(answer)
                .WithPlacement(Placement.Centre(0, 0, answer.Width, answer.Height));
    }
}
