namespace Vantoq.Server;

/// <summary>One finished run of a pupil, for reports. In an exam marks are counted in place of questions.</summary>
sealed record Run(PracticeType Type, long? Exam, long Questions, long Correct, long Seconds, DateTime At)
{
    public double Mark => 100.0 * Correct / Questions;

    /// <summary>Whether this is the practice of a lesson, or the preparation for one.</summary>
    public bool IsPractice => Type is PracticeType.Lesson or PracticeType.Preparation;

    /// <summary>
    /// What a pupil has finished in a span of time, oldest first, and the attempt that counts of each exam. Trying out questions doesn't count, nor does
    /// a run without any.
    /// </summary>
    public static List<Run> Of(Database db, long pupil, DateTime from, DateTime end) =>
        [
            .. db.Read(
                    $"""
                    SELECT type, exam_id, questions, correct, seconds, at FROM practices
                    WHERE pupil_id = {pupil} AND at >= {from} AND at < {end} AND type NOT IN ({PracticeType.Exam}, {PracticeType.QuestionCheck}) AND questions > 0
                    UNION ALL SELECT {PracticeType.Exam}, exam_id, coalesce(worth, questions), iif(worth IS NULL, correct, mark), seconds, at FROM {ExamResults.Counted}
                    WHERE pupil_id = {pupil} AND at >= {from} AND at < {end} AND questions > 0 ORDER BY at
                    """
                )
                .Select(row => new Run(
                    (PracticeType)row.Number(0),
                    row.NumberOrNone(1),
                    row.Number(2),
                    row.Number(3),
                    row.Number(4),
                    Times.Read(row[5])
                )),
        ];
}

static class Marks
{
    /// <summary>The marks are told in so many ranges of the same width.</summary>
    public const int Bands = 5;

    /// <summary>
    /// How many in a hundred fall into each range, from the lowest to the highest; a mark between two counts for the higher one. Whoever shows them rounds
    /// them: twice would make 37.47 a 38.
    /// </summary>
    public static object[] Shares(IReadOnlyList<long> counts) =>
        [.. counts.Select(count => (object)(100.0 * count / Math.Max(1, counts.Sum())))];

    public static object[] Shares(IReadOnlyCollection<Run> runs) =>
        Shares([
            .. Enumerable
                .Range(0, Bands)
                .Select(band => (long)runs.Count(run => Math.Min(Bands - 1, Bands * run.Correct / run.Questions) == band)),
        ]);

    /// <summary>Where there is no mark, there is no average.</summary>
    public static object? Average(IReadOnlyCollection<Run> runs) =>
        runs.Count == 0 ? null : Math.Round(runs.Average(run => run.Mark), MidpointRounding.AwayFromZero);
}
