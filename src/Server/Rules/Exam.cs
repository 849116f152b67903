namespace Vantoq.Server;

/// <summary>An exam as it is stored. All times are by the server's clock.</summary>
/// <param name="HasOpenStart">Whether the exam has no fixed start time: it begins when its teacher switches it on.</param>
/// <param name="EndTime">The planned end. <see cref="ClosesAt"/> says when the exam really closes.</param>
/// <param name="ReopenedAt">When the exam was last opened again, after its end or after it was stopped.</param>
sealed record Exam(
    long Id,
    long AuthorId,
    string Name,
    string EnglishName,
    ExamStatus Status,
    ExamType Type,
    DateTime StartTime,
    DateTime EndTime,
    bool HasOpenStart,
    bool HasOpenEnd,
    bool HasAttempts,
    bool ResultsAnnounced,
    bool AnswersAnnounced,
    ExamSettings Settings,
    string Description,
    DateTime? StoppedAt,
    DateTime? ReopenedAt,
    bool ResumedAfterStop
)
{
    public static Exam? Find(Database db, long id) => FindAll(db, [id]).FirstOrDefault();

    public static List<Exam> FindAll(Database db, List<long> ids) =>
        [
            .. db.Query(
                    $"""
                    SELECT id, account_id, name, english_name, status, type, starts, ends, open_start, open_end, started, results_announced, answers_announced, settings,
                        description, coalesce(stopped, ''), coalesce(reopened, ''), goes_on
                    FROM exams WHERE id IN {ids} ORDER BY starts DESC, id DESC
                    """
                )
                .Select(row => new Exam(
                    Id: row.NumberAt(0),
                    AuthorId: row.NumberAt(1),
                    Name: row[2],
                    EnglishName: row[3],
                    Status: (ExamStatus)row.NumberAt(4),
                    Type: (ExamType)row.NumberAt(5),
                    StartTime: Times.Parse(row[6]),
                    EndTime: Times.Parse(row[7]),
                    HasOpenStart: row.FlagAt(8),
                    HasOpenEnd: row.FlagAt(9),
                    HasAttempts: row.FlagAt(10),
                    ResultsAnnounced: row.FlagAt(11),
                    AnswersAnnounced: row.FlagAt(12),
                    Settings: ExamSettings.Parse(row[13]),
                    Description: row[14],
                    StoppedAt: ParseOptionalTime(row[15]),
                    ReopenedAt: ParseOptionalTime(row[16]),
                    ResumedAfterStop: row.FlagAt(17)
                )),
        ];

    static DateTime? ParseOptionalTime(string time) => time == "" ? null : Times.Parse(time);

    /// <summary>All exams that the pupil has taken, could have taken, or still can take.</summary>
    public static List<Exam> FindAllOfPupil(Database db, long pupilId) =>
        FindAll(db, db.QueryNumberList($"SELECT exam_id FROM {Membership.ExamsOfPupil(pupilId)}"));

    /// <summary>The exam's name in the program's language. Only exams of the demonstration school have an English name.</summary>
    public string LocalisedName(bool isEnglish) => isEnglish && EnglishName != "" ? EnglishName : Name;

    public bool HasBegun(DateTime now) => Status == ExamStatus.Active && (HasOpenStart || StartTime <= now);

    public bool IsOver(DateTime now) => !HasOpenEnd && EndTime <= now;

    public bool IsRunning(DateTime now) => HasBegun(now) && !IsOver(now);

    /// <summary>Whether the exam is switched on, and will begin later by itself.</summary>
    public bool IsUpcoming(DateTime now) => Status == ExamStatus.Active && !HasBegun(now) && !IsOver(now);

    /// <summary>When the exam closes: at its end, or when it was stopped. Null for an exam without a fixed end that wasn't stopped.</summary>
    public DateTime? ClosesAt => StoppedAt < EndTime || HasOpenEnd ? StoppedAt : EndTime;

    /// <summary>Whether pupils can still hand in answers. This is possible for some minutes after the exam has closed.</summary>
    public bool AcceptsResults(DateTime now) => !(ClosesAt + ExamRefusals.GracePeriod <= now);

    /// <summary>
    /// Returns when the time for an attempt is over. If the exam was reopened after its end, earlier attempts last until the new end. If the exam was
    /// only stopped for a while, earlier attempts have the full time once more.
    /// </summary>
    public DateTime EndOfAttempt(DateTime begunAt)
    {
        var duration = TimeSpan.FromMinutes(Settings[ExamOption.ExamTime] + Settings[ExamOption.ExtraPeriod]);
        var end =
            !(ReopenedAt > begunAt) ? begunAt + duration
            : ResumedAfterStop ? ResumesAt + duration
            : ClosesAt ?? ResumesAt + duration;
        return ClosesAt < end ? ClosesAt.Value : end;
    }

    /// <summary>
    /// When the exam goes on after it was stopped: when it was switched on again, or at its start if that is later, such as the next morning.
    /// </summary>
    DateTime ResumesAt => ReopenedAt is { } reopenedAt && (HasOpenStart || reopenedAt > StartTime) ? reopenedAt : StartTime;

    /// <summary>Whether a pupil who began at this time may still be taking the exam, or handing it in.</summary>
    public bool IsInAttempt(DateTime begunAt, DateTime now) => now < EndOfAttempt(begunAt) + ExamRefusals.GracePeriod;

    public ExamVisibility VisibilityAt(DateTime now) =>
        new(
            Settings.ResultVisibility,
            Settings.AnswerVisibility,
            ResultsAnnounced,
            AnswersAnnounced,
            HasExamEnded: !IsRunning(now) && !IsUpcoming(now),
            AcceptsResults(now)
        );

    /// <summary>Returns the pupil's mark; null if the pupil hasn't handed the exam in.</summary>
    public long? MarkOf(Database db, long pupilId) =>
        db.QueryFirst($"SELECT mark FROM {ExamResults.CountedAttempts} WHERE exam_id = {Id} AND pupil_id = {pupilId}")?.NumberAt(0);
}
