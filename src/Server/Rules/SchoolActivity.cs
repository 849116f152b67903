namespace Vantoq.Server;

/// <summary>What somebody did in some days as a pupil of one class.</summary>
sealed class PupilActivity(long group, long pupil)
{
    public long Class => group;
    public long Pupil => pupil;

    /// <summary>When the pupil left the class.</summary>
    public DateTime Until { get; set; }

    /// <summary>How many practices ended in which range of marks.</summary>
    public long[] Practices { get; } = new long[Marks.Bands];
    public bool HasPractised => Practices.Sum() > 0;
    public long RightAnswers { get; set; }

    /// <summary>The exams that were taken, with the range of the mark.</summary>
    public List<(long Exam, long Band)> Exams { get; } = [];
}

/// <summary>
/// Whom a school's report counts, and what they did: everybody who was in a class at some time of its days, with the class of then. Whoever has changed
/// the class stands in both, each with what was done there. All figures of a report come from here, so they speak of the same people.
/// </summary>
sealed class SchoolActivity
{
    readonly Dictionary<(long Class, long Pupil), PupilActivity> all = [];
    public IReadOnlyCollection<PupilActivity> All => all.Values;

    /// <param name="classes">Other classes are left out.</param>
    public SchoolActivity(Request r, ReportDays days, List<long> classes)
    {
        foreach (var row in r.Db.Read($"SELECT class_id, pupil_id, until FROM {Membership.During(days)} WHERE class_id IN {classes}"))
            Of(row).Until = Times.Read(row[2]);
        // one class after the other: to sort the practices of all together takes twice as long
        var practised = classes.SelectMany(one =>
            r.Db.Read(
                $"""
                SELECT class_id, pupil_id, min({Marks.Bands} - 1, {Marks.Bands} * correct / questions) AS band, count(*), sum(correct) FROM practices
                WHERE class_id = {one} AND at >= {days.From} AND at < {days.End} AND type NOT IN ({PracticeType.Exam}, {PracticeType.QuestionCheck})
                    AND questions > 0 GROUP BY pupil_id, band
                """
            )
        );
        foreach (var row in practised)
        {
            var activity = Of(row);
            activity.Practices[row.Number(2)] += row.Number(3);
            activity.RightAnswers += row.Number(4);
        }
        // "+" keeps SQLite from using the index on classes: exams are few among all that was practised there, and have an index of their own
        var examined = r.Db.Read(
            $"""
            SELECT class_id, pupil_id, exam_id, min({Marks.Bands} - 1, {Marks.Bands} * iif(worth IS NULL, correct, mark) / coalesce(worth, questions))
            FROM {ExamResults.Counted}
            WHERE +class_id IN {classes} AND +at >= {days.From} AND +at < {days.End} AND questions > 0
            """
        );
        foreach (var row in examined)
            Of(row).Exams.Add((row.Number(2), row.Number(3)));
        if (r.Me.Type != AccountType.Teacher)
            return;
        var taught = r.Db.Read($"SELECT class_id, pupil_id FROM {Membership.TaughtBy(r.Me.Id, days)}");
        var own = taught.Select(row => (row.Number(0), row.Number(1))).ToHashSet();
        foreach (var other in all.Keys.Except(own))
            all.Remove(other);
    }

    /// <summary>
    /// What a row's pupil did in its class. An exam counts for the class in which it was begun, also if the pupil had left that before these days.
    /// </summary>
    PupilActivity Of(Row row) =>
        all.TryGetValue((row.Number(0), row.Number(1)), out var known)
            ? known
            : all[(row.Number(0), row.Number(1))] = new(row.Number(0), row.Number(1));
}
