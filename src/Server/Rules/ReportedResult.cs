namespace Vantoq.Server;

/// <summary>
/// A practice or an exam that a pupil has finished, for reports. For an exam, <paramref name="QuestionCount"/> is the highest possible mark, and
/// <paramref name="CorrectCount"/> the pupil's mark.
/// </summary>
sealed record ReportedResult(
    PracticeType Type,
    long? ExamId,
    long QuestionCount,
    long CorrectCount,
    long DurationSeconds,
    DateTime FinishedAt
)
{
    public double MarkPercent => 100.0 * CorrectCount / QuestionCount;

    public bool IsPractice => Type is PracticeType.Lesson or PracticeType.Preparation;

    /// <summary>
    /// Returns the practices and exams that a pupil has finished in a span of time, oldest first. Of each exam, only the attempt that counts is
    /// returned. Question checks and practices without any question are left out.
    /// </summary>
    public static List<ReportedResult> FindOfPupil(Database db, long pupilId, DateTime start, DateTime end) =>
        [
            .. db.Query(
                    $"""
                    SELECT type, exam_id, questions, correct, seconds, at FROM practices
                    WHERE pupil_id = {pupilId} AND at >= {start} AND at < {end} AND type NOT IN ({PracticeType.Exam}, {PracticeType.QuestionCheck}) AND questions > 0
                    UNION ALL SELECT {PracticeType.Exam}, exam_id, coalesce(worth, questions), iif(worth IS NULL, correct, mark), seconds, at FROM {ExamResults.CountedAttempts}
                    WHERE pupil_id = {pupilId} AND at >= {start} AND at < {end} AND questions > 0 ORDER BY at
                    """
                )
                .Select(row => new ReportedResult(
                    (PracticeType)row.NumberAt(0),
                    row.NumberOrNullAt(1),
                    row.NumberAt(2),
                    row.NumberAt(3),
                    row.NumberAt(4),
                    Times.Parse(row[5])
                )),
        ];
}

static class MarkStatistics
{
    /// <summary>Reports divide marks into this many ranges of the same width.</summary>
    public const int BandCount = 5;

    /// <summary>
    /// Returns the percentage of marks in each range, from the lowest range to the highest. A mark between two ranges belongs to the higher range.
    /// The percentages aren't rounded, since programs round them when they show them.
    /// </summary>
    public static object[] PercentPerBand(IReadOnlyList<long> counts) =>
        [.. counts.Select(count => (object)(100.0 * count / Math.Max(1, counts.Sum())))];

    public static object[] PercentPerBand(IReadOnlyCollection<ReportedResult> results) =>
        PercentPerBand([
            .. Enumerable
                .Range(0, BandCount)
                .Select(band =>
                    (long)results.Count(result => Math.Min(BandCount - 1, BandCount * result.CorrectCount / result.QuestionCount) == band)
                ),
        ]);

    /// <summary>Returns the average mark, or null if there are no marks.</summary>
    public static object? Average(IReadOnlyCollection<ReportedResult> results) =>
        results.Count == 0 ? null : Math.Round(results.Average(result => result.MarkPercent), MidpointRounding.AwayFromZero);
}
