namespace Vantoq.Server;

/// <summary>The practices and exams of a pupil in one class during a report's days.</summary>
sealed class PupilActivity(long classId, long pupilId)
{
    public long ClassId => classId;
    public long PupilId => pupilId;

    /// <summary>When the pupil left the class. For a pupil who is still there, this is in the year 9999.</summary>
    public DateTime LeftClassAt { get; set; }

    /// <summary>
    /// The number of practices in each range of marks (<see cref="MarkStatistics.BandCount"/>), from the lowest range to the highest.
    /// </summary>
    public long[] PracticeCountPerBand { get; } = new long[MarkStatistics.BandCount];
    public bool HasPractised => PracticeCountPerBand.Sum() > 0;
    public long RightAnswerCount { get; set; }

    /// <summary>The exams that the pupil took, each with the range of its mark.</summary>
    public List<(long ExamId, long Band)> Exams { get; } = [];
}

/// <summary>
/// The pupils whom a school's report counts, with their practices and exams: everybody who was in a class during the report's days. A pupil who has
/// moved to another class has an entry for each. Reports take their numbers of pupils, practices and exams from here, so that these agree.
/// </summary>
sealed class SchoolActivity
{
    readonly Dictionary<(long ClassId, long PupilId), PupilActivity> activities = [];
    public IReadOnlyCollection<PupilActivity> Activities => activities.Values;

    /// <param name="classIds">The classes that the report is about.</param>
    public SchoolActivity(Request r, ReportDays days, List<long> classIds)
    {
        foreach (
            var row in r.Db.Query($"SELECT class_id, pupil_id, until FROM {Membership.ActiveDuring(days)} WHERE class_id IN {classIds}")
        )
            FindOrAddActivity(row).LeftClassAt = Times.Parse(row[2]);
        // one query for each class: sorting the practices of all classes together takes twice as long
        var practiceRows = classIds.SelectMany(classId =>
            r.Db.Query(
                $"""
                SELECT class_id, pupil_id, min({MarkStatistics.BandCount} - 1, {MarkStatistics.BandCount} * correct / questions) AS band, count(*), sum(correct) FROM practices
                WHERE class_id = {classId} AND at >= {days.FirstDay} AND at < {days.End} AND type NOT IN ({PracticeType.Exam}, {PracticeType.QuestionCheck})
                    AND questions > 0 GROUP BY pupil_id, band
                """
            )
        );
        foreach (var row in practiceRows)
        {
            var activity = FindOrAddActivity(row);
            activity.PracticeCountPerBand[row.NumberAt(2)] += row.NumberAt(3);
            activity.RightAnswerCount += row.NumberAt(4);
        }
        // the "+" makes SQLite search exams instead of all practices of the classes, since only few practices are exams
        var examRows = r.Db.Query(
            $"""
            SELECT class_id, pupil_id, exam_id, min({MarkStatistics.BandCount} - 1, {MarkStatistics.BandCount} * iif(worth IS NULL, correct, mark) / coalesce(worth, questions))
            FROM {ExamResults.CountedAttempts}
            WHERE +class_id IN {classIds} AND +at >= {days.FirstDay} AND +at < {days.End} AND questions > 0
            """
        );
        foreach (var row in examRows)
            FindOrAddActivity(row).Exams.Add((row.NumberAt(2), row.NumberAt(3)));
        if (r.Me.Type != AccountType.Teacher)
            return;
        var taughtRows = r.Db.Query($"SELECT class_id, pupil_id FROM {Membership.PupilsTaughtDuring(r.Me.Id, days)}");
        var taughtPupils = taughtRows.Select(row => (row.NumberAt(0), row.NumberAt(1))).ToHashSet();
        foreach (var otherPupil in activities.Keys.Except(taughtPupils))
            activities.Remove(otherPupil);
    }

    /// <summary>
    /// Returns the entry for a row's class (column 0) and pupil (column 1), and adds it if it is missing: an exam counts for the class in which it
    /// was begun, even if the pupil left that class before the report's days.
    /// </summary>
    PupilActivity FindOrAddActivity(Row row) =>
        activities.TryGetValue((row.NumberAt(0), row.NumberAt(1)), out var activity)
            ? activity
            : activities[(row.NumberAt(0), row.NumberAt(1))] = new(row.NumberAt(0), row.NumberAt(1));
}
