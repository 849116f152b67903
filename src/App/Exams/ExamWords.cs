namespace Vantoq.App;

/// <summary>How screens say how an exam stands.</summary>
static class ExamWords
{
    public static string Of(ExamState state) => Terms.Get("Exam" + state);
    public static string ColourOf(ExamState state) => state switch
    {
        ExamState.Running => Colours.Green, ExamState.Ahead => Colours.Blue, ExamState.Stopped => Colours.Red, _ => Colours.Faint,
    };
}
