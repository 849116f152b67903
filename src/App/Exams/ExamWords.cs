namespace Vantoq.App;

/// <summary>How screens say how an exam stands.</summary>
static class ExamWords
{
    public static string Of(ExamState state) => Terms.Get("Exam" + state);

    public static string ColourOf(ExamState state) =>
        state switch
        {
            ExamState.Running => Colours.Green,
            ExamState.Ahead => Colours.Blue,
            ExamState.Stopped => Colours.Red,
            _ => Colours.Faint,
        };

    /// <summary>From when to when it can be taken.</summary>
    public static string TimeOf(DateTime starts, DateTime ends, bool hasNoEnd) =>
        hasNoEnd ? $"{Terms.Get("From")} {TimeText.Moment(starts)}" : TimeText.FromTo(starts, ends);

    /// <summary>The key of the text that says when a pupil who doesn't see the mark yet will see it.</summary>
    public static string LaterTermOf(ResultsShown when) => when == ResultsShown.AfterEnd ? "ExamMarkAfterEnd" : "ExamMarkLater";

    /// <summary>Which of several attempts gives the mark.</summary>
    public static string TermOf(GradeCalculation calculation) =>
        calculation switch
        {
            GradeCalculation.Highest => "Highest1",
            GradeCalculation.Lowest => "Lowest1",
            GradeCalculation.Mean => "Mean1",
            _ => "LastAttempt1",
        };
}
