namespace Vantoq.Wire;

/// <summary>An exam's present state. It follows from the exam's status and from its start and end times.</summary>
public enum ExamState
{
    Running,
    Stopped,
    Draft,
    Over,

    /// <summary>The exam hasn't started yet.</summary>
    Ahead,
}

/// <summary>
/// An exam in the list that teachers see (<see cref="ExamEndpoints.ExamsOfAuthor"/>, <see cref="ExamEndpoints.ExamsOfOthers"/>), with one of its
/// classes. An exam for three classes has three rows.
/// </summary>
public sealed class ExamRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public string Name => TextAt(1);
    public string Grade => TextAt(3);
    public DateTime StartTime => Times.Parse(TextAt(4));
    public DateTime EndTime => Times.Parse(TextAt(5));

    /// <summary>The id of the class that takes the exam; "0" if the exam is for pupils who were picked one by one.</summary>
    public string ClassId => TextAt(6);
    public string ClassName => TextAt(7);
    public bool ShowsResultsImmediately => NumberAt(8) == (int)ResultVisibility.AtOnce;

    /// <summary>Whether pupils see their marks only after somebody has announced them.</summary>
    public bool NeedsResultsAnnouncement => NumberAt(8) == (int)ResultVisibility.WhenAnnounced;
    public bool NeedsAnswersAnnouncement => NumberAt(9) == (int)AnswerVisibility.WhenAnnounced;

    /// <summary>Whether a pupil has already begun the exam.</summary>
    public bool HasAttempts => FlagAt(10);

    /// <summary>Whether the exam has no fixed start time: it starts when its author switches it on.</summary>
    public bool HasOpenStart => FlagAt(11);

    /// <summary>Whether the exam has no fixed end time: it runs until somebody ends it.</summary>
    public bool HasOpenEnd => FlagAt(12);

    /// <summary>Whether the start time is known. An exam without a fixed start time gets one when its author switches the exam on.</summary>
    public bool HasStartTime => !HasOpenStart || HasAttempts || State is ExamState.Running or ExamState.Over;

    /// <summary>The number of pupils who have taken the exam.</summary>
    public int Taken => NumberAt(14);

    /// <summary>The number of pupils who haven't taken the exam.</summary>
    public int AbsentCount => NumberAt(15);
    public bool AreResultsAnnounced => FlagAt(16);
    public bool AreAnswersAnnounced => FlagAt(17);

    /// <summary>Whether the user's own exam is over, but pupils can't see their marks yet, because the user still has to announce them.</summary>
    public bool HidesMarks => IsOwn && State == ExamState.Over && NeedsResultsAnnouncement && !AreResultsAnnounced && Taken > 0;
    public bool IsForPickedPupils => FlagAt(18);

    /// <summary>How many minutes a pupil has for the exam.</summary>
    public int DurationMinutes => NumberAt(19);

    /// <summary>The name of the exam's author; empty if the user is the author.</summary>
    public string OtherAuthorName => TextAt(20);
    public bool IsOwn => OtherAuthorName == "";
    public bool IsReadOnly => FlagAt(21);

    public ExamState State =>
        (NumberAt(2), TextAt(13)) switch
        {
            ((int)ExamStatus.Stopped, _) => ExamState.Stopped,
            ((int)ExamStatus.Draft, _) => ExamState.Draft,
            (_, "1") => ExamState.Running,
            (_, "2") => ExamState.Ahead,
            _ => ExamState.Over,
        };
}
