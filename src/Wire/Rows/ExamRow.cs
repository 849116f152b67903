namespace Vantoq.Wire;

/// <summary>How an exam stands: its status tells what its author wanted, its times what became of it.</summary>
public enum ExamState
{
    Running,
    Stopped,
    Draft,
    Over,
    Ahead,
}

/// <summary>An exam in the list of those who lead it (<see cref="ExamEndpoints.OfAuthor"/>, <see cref="ExamEndpoints.OfOthers"/>). It has a row for each of its classes.</summary>
public sealed class ExamRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public string Name => Text(1);
    public string Grade => Text(3);
    public DateTime Starts => Times.Read(Text(4));
    public DateTime Ends => Times.Read(Text(5));

    /// <summary>"0" for pupils who were picked one by one.</summary>
    public string Class => Text(6);
    public string ClassName => Text(7);
    public bool ShowsResultsAtOnce => Number(8) == (int)ResultsShown.AtOnce;

    /// <summary>Its author announces results, or answers, by hand.</summary>
    public bool AnnouncesResults => Number(8) == (int)ResultsShown.WhenAnnounced;
    public bool AnnouncesAnswers => Number(9) == (int)AnswersShown.WhenAnnounced;
    public bool WasStarted => Flag(10);
    public bool OpenStart => Flag(11);
    public bool OpenEnd => Flag(12);

    /// <summary>False for an exam that starts when it is handed out, as long as it isn't.</summary>
    public bool HasStart => !OpenStart || WasStarted || State is ExamState.Running or ExamState.Over;
    public int Taken => Number(14);
    public int Absent => Number(15);
    public bool ResultsAnnounced => Flag(16);
    public bool AnswersAnnounced => Flag(17);

    /// <summary>Whether the exam is over, but its author hasn't announced the marks. He can read them already, and may think that pupils see them, too.</summary>
    public bool HidesMarks => IsOwn && State == ExamState.Over && AnnouncesResults && !ResultsAnnounced && Taken > 0;
    public bool ForPicked => Flag(18);

    /// <summary>How long each pupil has.</summary>
    public int Minutes => Number(19);

    /// <summary>Who made it, if that was somebody else.</summary>
    public string Maker => Text(20);
    public bool IsOwn => Maker == "";
    public bool CanOnlyBeRead => Flag(21);

    public ExamState State =>
        (Number(2), Text(13)) switch
        {
            ((int)ExamStatus.Stopped, _) => ExamState.Stopped,
            ((int)ExamStatus.Draft, _) => ExamState.Draft,
            (_, "1") => ExamState.Running,
            (_, "2") => ExamState.Ahead,
            _ => ExamState.Over,
        };
}
