namespace Vantoq.App;

/// <summary>
/// A progress bar with a segment for each question. The segment's colour shows whether the question was answered rightly or, in an exam, whether it
/// is answered or flagged. The current question's segment has a ring.
/// </summary>
public sealed class ExerciseProgressBar : SceneObject
{
    public const string UnansweredColour = Colours.Outline;
    public const double RingGap = 9,
        OuterHeight = SegmentHeight + 2 * RingGap;
    const double SegmentHeight = 26,
        RingWidth = 5;
    readonly Row segmentLayout = LayoutDirection.Row();

    public ExerciseProgressBar()
        : base("Progress") => Attach(segmentLayout);

    int currentQuestionIndex = -1;
    readonly List<string> segmentColours = [];

    public void Reset(int questionCount)
    {
        DestroyChildren();
        (currentQuestionIndex, segmentLayout.Spacing) = (-1, (questionCount > 30 ? 2 : 10, 0));
        segmentColours.Clear();
        segmentColours.AddRange(Enumerable.Repeat(UnansweredColour, questionCount));
        for (int i = 0; i < questionCount; i++)
        {
            var segment = new Picture
            {
                CornerRadius = SegmentHeight / 2,
                Colour = UnansweredColour,
                AcceptsClicks = false,
            };
            Add(
                new Picture
                {
                    BorderWidth = RingWidth,
                    CornerRadius = OuterHeight / 2,
                    AcceptsClicks = false,
                    Children = [segment],
                }
            );
            UpdateSegment(i);
        }
    }

    /// <summary>Moves the ring to the current question, whose index counts from 0.</summary>
    public void SetCurrent(int questionIndex)
    {
        currentQuestionIndex = questionIndex;
        for (int i = 0; i < Children.Count; i++)
            UpdateSegment(i);
    }

    public void ShowResult(int questionIndex, bool isRight) =>
        SetColour(questionIndex, VerdictColours.For(isRight ? Verdict.Right : Verdict.Wrong).Border);

    public void SetColour(int questionIndex, string colour)
    {
        if (questionIndex < 0 || questionIndex >= Children.Count)
            return;
        segmentColours[questionIndex] = colour;
        UpdateSegment(questionIndex);
        Motion.ChangeColour(.3, colour).Play(Children[questionIndex].Children[0]);
    }

    void UpdateSegment(int questionIndex)
    {
        var (ring, segment, isCurrent) = (
            (Picture)Children[questionIndex],
            (Picture)Children[questionIndex].Children[0],
            questionIndex == currentQuestionIndex
        );
        // the gap between the segment and its ring, which is smaller if many questions make the segments narrow
        var sideGap = isCurrent ? Math.Min(RingGap, AnswerButtonsGUI.Width / Children.Count / 4) : 0;
        (ring.Colour, ring.BorderColour) = isCurrent ? (Colours.CardBackground, Colours.Blue) : ("", "");
        (segment.Placement, segment.IsDrawn) = (
            Placement.Fill(sideGap, RingGap, sideGap, RingGap),
            !isCurrent || segmentColours[questionIndex] != UnansweredColour
        );
    }
}
