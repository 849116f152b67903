namespace Vantoq.Wire;

/// <summary>An exam as its pupil sees it (<see cref="ExamEndpoints.OfPupil"/>).</summary>
public sealed class PupilExamRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public DateTime Ends => Times.Read(Text(1));
    public DateTime Starts => Times.Read(Text(2));
    public string Name => Text(4);
    public bool WasTaken => Text(5) != "";

    /// <summary>Only to be read once the results are shown.</summary>
    public int Mark => Number(5);

    /// <summary>The mark for only right answers; only to be read once the results are shown.</summary>
    public string TotalMark => Text(15);
    public string Description => Text(16);
    public int Minutes => Number(17);
    public bool OpenEnd => Flag(13);
    public ExamState State =>
        Text(14) switch
        {
            "1" => ExamState.Running,
            "3" => ExamState.Ahead,
            _ => ExamState.Over,
        };

    /// <summary>The key for this computer's copy of an attempt that isn't handed in.</summary>
    public string Key => Text(18);
    public bool CanBeTakenAgain => Flag(19);

    /// <summary>The answers follow when nobody can hand in any more.</summary>
    public bool AnswersWait => Flag(20);

    /// <summary>Answers wait on some computer, and the server still takes them.</summary>
    public bool WaitsForAnswers(DateTime now) => Key != "" && (OpenEnd || now < Ends + ExamRefusals.Grace);

    /// <summary>What the pupil may see. The server itself says whether right answers have to wait, so the time for handing in doesn't matter here.</summary>
    public ExamVisibility Visibility =>
        new(
            (ResultsShown)Number(11),
            Flag(12) ? (AnswersShown)Number(10) : AnswersShown.Never,
            ResultsAnnounced: Flag(9),
            AnswersAnnounced: Flag(8),
            Ended: State == ExamState.Over,
            TakesResults: false
        );
}
