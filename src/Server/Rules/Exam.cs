namespace Vantoq.Server;

/// <summary>An exam as the server stores it. All times are by the server's clock.</summary>
sealed record Exam(
    long Id,
    long Author,
    string Name,
    string EnglishName,
    ExamStatus Status,
    ExamType Type,
    DateTime Starts,
    DateTime Ends,
    bool OpenStart,
    bool OpenEnd,
    bool Started,
    bool ResultsAnnounced,
    bool AnswersAnnounced,
    ExamSettings Settings,
    string Description,
    DateTime? Stopped,
    DateTime? Reopened,
    bool GoesOn
)
{
    public static Exam? Find(Database db, long id) => FindAll(db, [id]).FirstOrDefault();

    public static List<Exam> FindAll(Database db, List<long> ids) =>
        [
            .. db.Read(
                    $"""
                    SELECT id, account_id, name, english_name, status, type, starts, ends, open_start, open_end, started, results_announced, answers_announced, settings,
                        description, coalesce(stopped, ''), coalesce(reopened, ''), goes_on
                    FROM exams WHERE id IN {ids} ORDER BY starts DESC, id DESC
                    """
                )
                .Select(row => new Exam(
                    Id: row.Number(0),
                    Author: row.Number(1),
                    Name: row[2],
                    EnglishName: row[3],
                    Status: (ExamStatus)row.Number(4),
                    Type: (ExamType)row.Number(5),
                    Starts: Times.Read(row[6]),
                    Ends: Times.Read(row[7]),
                    OpenStart: row.Flag(8),
                    OpenEnd: row.Flag(9),
                    Started: row.Flag(10),
                    ResultsAnnounced: row.Flag(11),
                    AnswersAnnounced: row.Flag(12),
                    Settings: ExamSettings.Read(row[13]),
                    Description: row[14],
                    Stopped: TimeOrNone(row[15]),
                    Reopened: TimeOrNone(row[16]),
                    GoesOn: row.Flag(17)
                )),
        ];

    static DateTime? TimeOrNone(string time) => time == "" ? null : Times.Read(time);

    /// <summary>The exams that a pupil has taken, could have taken, or still can.</summary>
    public static List<Exam> For(Database db, long pupil) => FindAll(db, db.Numbers($"SELECT exam_id FROM {Membership.InExams(pupil)}"));

    /// <summary>Only the demonstration school's exams have a name in each language.</summary>
    public string Title(bool english) => english && EnglishName != "" ? EnglishName : Name;

    public bool HasBegun(DateTime now) => Status == ExamStatus.Active && (OpenStart || Starts <= now);

    public bool IsOver(DateTime now) => !OpenEnd && Ends <= now;

    public bool Runs(DateTime now) => HasBegun(now) && !IsOver(now);

    /// <summary>Whether the exam will begin by itself.</summary>
    public bool IsAhead(DateTime now) => Status == ExamStatus.Active && !HasBegun(now) && !IsOver(now);

    /// <summary>When nobody can go on any more: at its end, or when it was stopped. Nothing, as long as neither is known.</summary>
    public DateTime? Closes => Stopped < Ends || OpenEnd ? Stopped : Ends;

    public bool TakesResults(DateTime now) => !(Closes + ExamRefusals.Grace <= now);

    /// <summary>
    /// When the time of an attempt is over. If the exam had ended and got more time, attempts from before that last until its new end. If it was only stopped
    /// for a while, everybody has the full time once more, since its end can be days away.
    /// </summary>
    public DateTime EndOfAttempt(DateTime begun)
    {
        var time = TimeSpan.FromMinutes(Settings[ExamOption.ExamTime] + Settings[ExamOption.ExtraPeriod]);
        var end =
            !(Reopened > begun) ? begun + time
            : GoesOn ? GoesOnAt + time
            : Closes ?? GoesOnAt + time;
        return Closes < end ? Closes.Value : end;
    }

    /// <summary>An exam that was interrupted can be switched on in the evening, and begin again the next morning.</summary>
    DateTime GoesOnAt => Reopened is { } again && (OpenStart || again > Starts) ? again : Starts;

    /// <summary>Whoever began at this time may still sit in it, or be about to hand it in.</summary>
    public bool IsInAttempt(DateTime begun, DateTime now) => now < EndOfAttempt(begun) + ExamRefusals.Grace;

    public ExamVisibility Visibility(DateTime now) =>
        new(
            Settings.ResultsShown,
            Settings.AnswersShown,
            ResultsAnnounced,
            AnswersAnnounced,
            Ended: !Runs(now) && !IsAhead(now),
            TakesResults(now)
        );

    /// <summary>Nothing for somebody who hasn't handed it in.</summary>
    public long? MarkOf(Database db, long pupil) =>
        db.First($"SELECT mark FROM {ExamResults.Counted} WHERE exam_id = {Id} AND pupil_id = {pupil}")?.Number(0);
}
