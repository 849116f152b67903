namespace Vantoq.Wire;

/// <summary>An exam in a pupil's own list of exams (<see cref="ExamEndpoints.ExamsOfPupil"/>).</summary>
public sealed class PupilExamRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public DateTime EndTime => Times.Parse(TextAt(1));
    public DateTime StartTime => Times.Parse(TextAt(2));
    public string Name => TextAt(4);
    public bool WasTaken => TextAt(5) != "";

    /// <summary>The pupil's mark. The server sends 0 until pupils may see the results.</summary>
    public int Mark => NumberAt(5);

    /// <summary>The highest mark that the exam allows. The server sends an empty text until pupils may see the results.</summary>
    public string TotalMark => TextAt(15);
    public string Description => TextAt(16);
    public int DurationMinutes => NumberAt(17);
    public bool HasOpenEnd => FlagAt(13);
    public ExamState State =>
        TextAt(14) switch
        {
            "1" => ExamState.Running,
            "3" => ExamState.Ahead,
            _ => ExamState.Over,
        };

    /// <summary>
    /// The key that decrypts this computer's copy of an attempt that isn't handed in yet. Empty if there is no such attempt, and while a stopped exam
    /// waits for its new start.
    /// </summary>
    public string AttemptKey => TextAt(18);
    public bool CanBeTakenAgain => FlagAt(19);

    /// <summary>Whether the pupil already sees the mark, and will see the right answers when nobody can hand in the exam any more.</summary>
    public bool WillShowAnswers => FlagAt(20);

    /// <summary>Whether the pupil has an attempt that isn't handed in, and the server still accepts it.</summary>
    public bool CanBeHandedIn(DateTime now) => AttemptKey != "" && (HasOpenEnd || now < EndTime + ExamRefusals.GracePeriod);

    /// <summary>Decides whether the pupil may see the mark and the right answers.</summary>
    public ExamVisibility Visibility =>
        new(
            (ResultVisibility)NumberAt(11),
            FlagAt(12) ? (AnswerVisibility)NumberAt(10) : AnswerVisibility.Never,
            AreResultsAnnounced: FlagAt(9),
            AreAnswersAnnounced: FlagAt(8),
            HasExamEnded: State == ExamState.Over,
            // always false, because the server does this check: it sends "1" in column 12 only if the right answers may be shown
            CanBeHandedIn: false
        );
}
