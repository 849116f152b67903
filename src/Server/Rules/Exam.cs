using System.Globalization;

namespace Vantoq.Server;

/// <summary>One exam with what its rules ask for. All times are the server's.</summary>
sealed record Exam(long Id, long Author, string Name, ExamStatus Status, ExamType Type, DateTime Starts, DateTime Ends, bool OpenStart, bool OpenEnd,
    bool Started, bool ResultsAnnounced, bool AnswersAnnounced, ExamSettings Settings)
{
    /// <summary>Results that a lost connection held back are still taken for so long.</summary>
    static readonly TimeSpan Grace = TimeSpan.FromMinutes(15);

    public static Exam? Find(Database db, long id) => Those(db, [id]).FirstOrDefault();
    public static List<Exam> Those(Database db, List<long> ids) => [.. db.Read($"""
        SELECT id, account_id, name, status, type, starts, ends, open_start, open_end, started, results_announced, answers_announced, settings
        FROM exams WHERE id IN {ids} ORDER BY starts DESC, id DESC
        """).Select(row => new Exam(row.Number(0), row.Number(1), row[2], (ExamStatus)row.Number(3), (ExamType)row.Number(4), Time(row[5]), Time(row[6]),
            row.Flag(7), row.Flag(8), row.Flag(9), row.Flag(10), row.Flag(11), ExamSettings.Read(row[12])))];
    /// <summary>The exams that are meant for a pupil.</summary>
    public static List<Exam> For(Database db, long pupil) => Those(db, db.Numbers($"SELECT exam_id FROM exam_audience WHERE pupil_id = {pupil}"));
    static DateTime Time(string text) => DateTime.ParseExact(text, Database.TimeFormat, CultureInfo.InvariantCulture);

    public bool HasBegun(DateTime now) => Status == ExamStatus.Active && (OpenStart || Starts <= now);
    public bool IsOver(DateTime now) => !OpenEnd && Ends <= now;
    public bool Runs(DateTime now) => HasBegun(now) && !IsOver(now);
    /// <summary>It will begin by itself.</summary>
    public bool IsAhead(DateTime now) => Status == ExamStatus.Active && !HasBegun(now) && !IsOver(now);
    public bool TakesResults(DateTime now) => !IsOver(now - Grace);

    public ExamShown Shown(DateTime now)
        => new(Settings.ResultsShown, Settings.AnswersShown, ResultsAnnounced, AnswersAnnounced, Ended: !Runs(now) && !IsAhead(now));

    /// <summary>The mark that counts among those of all attempts, oldest first; nobody has a mark without one.</summary>
    public long? Mark(IReadOnlyList<long> marks) => marks.Count == 0 ? null : Settings.GradeCalculation switch
    {
        GradeCalculation.Highest => marks.Max(),
        GradeCalculation.Lowest => marks.Min(),
        GradeCalculation.Mean => (long)Math.Round(marks.Average(), MidpointRounding.AwayFromZero),
        _ => marks[^1],
    };
}
