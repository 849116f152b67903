namespace Vantoq.App;

/// <summary>Texts and colours for the state, the times and the marking of an exam.</summary>
static class ExamTexts
{
    public static string StateTextOf(ExamState state) => Terms.Get("Exam" + state);

    public static string ColourOf(ExamState state) =>
        state switch
        {
            ExamState.Running => Colours.Green,
            ExamState.Ahead => Colours.Blue,
            ExamState.Stopped => Colours.Red,
            _ => Colours.Muted,
        };

    /// <summary>The period in which pupils can take the exam, such as "from … to …".</summary>
    public static string TimeRangeOf(DateTime startTime, DateTime endTime, bool hasOpenEnd) =>
        hasOpenEnd ? $"{Terms.Get("From")} {TimeText.DateAndTime(startTime)}" : TimeText.TimeRange(startTime, endTime);

    /// <summary>The key of the text that tells a pupil when the mark will be shown.</summary>
    public static string LaterMarkTermOf(ResultVisibility visibility) =>
        visibility == ResultVisibility.AfterEnd ? "ExamMarkAfterEnd" : "ExamMarkLater";

    /// <summary>The key of the text that says which of several attempts gives the final mark.</summary>
    public static string CalculationTermOf(GradeCalculation calculation) =>
        calculation switch
        {
            GradeCalculation.Highest => "Highest1",
            GradeCalculation.Lowest => "Lowest1",
            GradeCalculation.Mean => "Mean1",
            _ => "LastAttempt1",
        };
}
