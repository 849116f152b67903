namespace Vantoq.Server;

/// <summary>
/// SQL that finds out who had which class, grade and mastery level, and when. Pupils change classes, mostly in summer, but earlier results must stay:
/// <list type="bullet">
/// <item>A practice counts for the class in which the pupil was at that time. It is stored with that class.</item>
/// <item>Lists, leaderboards and running events count the pupils who are active today, with today's class, grade and mastery level.</item>
/// <item>Events that are over count the pupils who were active at their end, with their class, grade and mastery level at that time.</item>
/// <item>An exam concerns the pupils who took it, and those who could have taken it while it was open.</item>
/// <item>An exam for a class is for the pupils who are in the class while the exam is open. It ends when the last of them has left the class.</item>
/// <item>A report counts the pupils who were there during its days, in the class where they were then.</item>
/// </list>
/// The table "pupils" holds today's class, and the table "memberships" all of them, with their times.
/// </summary>
static class Membership
{
    /// <summary>The end date that is stored for current memberships, whose real end isn't known yet.</summary>
    const string Never = "9999-12-31 00:00:00";

    /// <summary>
    /// If a pupil or teacher leaves a class within this time, the membership counts as a mistake and isn't kept, unless the pupil has begun an exam.
    /// </summary>
    public static readonly TimeSpan MistakeWindow = TimeSpan.FromHours(1);

    /// <summary>A subquery: everybody who is active today, with class, grade and mastery level.</summary>
    public static readonly FormattableString ActiveToday =
        $"(SELECT pupil_id, class_id, grade, mastery FROM memberships WHERE until = {Never} AND active)";

    /// <summary>
    /// A subquery: the people who count for an event or period with this end, with class, grade and mastery level. If the end has passed, these are
    /// the people who were active at that time, otherwise those who are active today.
    /// </summary>
    public static FormattableString ActiveAt(DateTime end, DateTime now) =>
        end > now
            ? ActiveToday
            : $"(SELECT pupil_id, class_id, grade, mastery FROM memberships WHERE since < {end} AND until >= {end} AND active)";

    public static long GradeOf(Database db, long pupilId, DateTime time) =>
        db.QueryNumber($"SELECT grade FROM memberships WHERE pupil_id = {pupilId} AND until >= {time} ORDER BY until LIMIT 1");

    /// <summary>A subquery: the pupils whom a teacher teaches today.</summary>
    public static FormattableString PupilsTaughtBy(long teacherId) =>
        $"(SELECT pupil_id FROM {ActiveToday} WHERE class_id IN (SELECT class_id FROM staff_classes WHERE account_id = {teacherId}))";

    /// <summary>A subquery: who was in which class during a report's days, and until when.</summary>
    public static FormattableString ActiveDuring(ReportDays days) =>
        $"(SELECT class_id, pupil_id, max(until) AS until FROM memberships WHERE active AND class_id IS NOT NULL AND {OverlapsDays(days)} GROUP BY class_id, pupil_id)";

    static FormattableString OverlapsDays(ReportDays days) => $"since < {days.End} AND until > {days.FirstDay}";

    // ---- teachers

    /// <summary>A subquery: which teacher taught which class, and when. A blocked teacher teaches none.</summary>
    static readonly FormattableString teachingTimes = $"""
        (SELECT s.account_id, s.class_id, max(s.since, m.since) AS since, min(s.until, m.until) AS until
            FROM (SELECT account_id, class_id, since, {Never} AS until FROM staff_classes
                UNION ALL SELECT account_id, class_id, since, until FROM former_staff_classes) s
                JOIN accounts a ON a.id = s.account_id AND a.type = {AccountType.Teacher}
                JOIN memberships m ON m.pupil_id = s.account_id AND m.active AND m.since < s.until AND m.until > s.since)
        """;

    /// <summary>A subquery: which teacher has or had which class at a time.</summary>
    /// <param name="time">A time, or the SQL column that holds it.</param>
    public static FormattableString TeachersAt(FormattableString time) =>
        $"(SELECT account_id, class_id FROM {teachingTimes} WHERE since < {time} AND until >= {time})";

    /// <summary>A subquery: which teacher taught which class during a report's days, and since when.</summary>
    public static FormattableString TeachersDuring(ReportDays days) =>
        $"(SELECT account_id, class_id, min(since) AS since FROM {teachingTimes} WHERE {OverlapsDays(days)} GROUP BY account_id, class_id)";

    /// <summary>A subquery: the pupils whom a teacher taught during a report's days, with their class.</summary>
    public static FormattableString PupilsTaughtDuring(long teacherId, ReportDays days) =>
        $"""
            (SELECT class_id, pupil_id FROM (
                SELECT m.class_id, m.pupil_id, max(m.since, t.since) AS since, min(m.until, t.until) AS until
                FROM {teachingTimes} t JOIN memberships m ON m.class_id = t.class_id AND m.active AND m.since < t.until AND m.until > t.since
                WHERE t.account_id = {teacherId})
            WHERE {OverlapsDays(days)})
            """;

    // ---- exams

    /// <summary>
    /// A subquery: the pupils who can take exams, because of their class and mastery level or because they were chosen. It has a row for each
    /// membership, with the time in which the exam is open.
    /// </summary>
    static readonly FormattableString eligiblePupils = $"""
        (SELECT c.exam_id, m.pupil_id, m.class_id, m.since, m.until, {openingTime} AS opens, {closingTime} AS closes
            FROM exam_classes c JOIN exams e ON e.id = c.exam_id JOIN memberships m ON m.class_id = c.class_id
                JOIN exam_levels l ON l.exam_id = c.exam_id AND l.mastery = m.mastery
            WHERE NOT e.picked_pupils AND m.active
        UNION ALL
        SELECT p.exam_id, m.pupil_id, m.class_id, m.since, m.until, {openingTime}, {closingTime}
            FROM exam_pupils p JOIN exams e ON e.id = p.exam_id JOIN memberships m ON m.pupil_id = p.pupil_id
            WHERE e.picked_pupils AND m.active)
        """;
    static FormattableString openingTime => $"max(e.opened, iif(e.open_start, '', e.starts))";
    static FormattableString closingTime => $"min(coalesce(e.stopped, {Never}), iif(e.open_end, {Never}, e.ends))";

    /// <summary>Counts an exam attempt for the pupil's class at the attempt's start, even if the pupil has changed classes since.</summary>
    public static void CountForClassAtStart(Database db, long attemptId) =>
        db.Execute(
            $"""
            UPDATE practices SET class_id = (SELECT class_id FROM memberships WHERE pupil_id = a.pupil_id AND until > a.at ORDER BY until LIMIT 1)
            FROM exam_attempts a WHERE a.id = {attemptId} AND practices.id = a.practice_id
            """
        );

    /// <summary>A subquery: which pupils can take which exam, as long as it is open.</summary>
    public static readonly FormattableString PupilsOfOpenExams = $"(SELECT exam_id, pupil_id FROM {eligiblePupils} WHERE until = {Never})";

    /// <summary>An SQL condition for an exam e: whether it was open for pupils whom this teacher has taken over from its author.</summary>
    public static FormattableString PupilsTakenOverCondition(long teacherId) =>
        $"""
            EXISTS (SELECT 1 FROM {eligiblePupils} o JOIN staff_classes s ON s.class_id = o.class_id AND s.account_id = {teacherId}
                WHERE o.exam_id = e.id AND o.until = {Never} AND o.opens < o.closes AND max(o.since, s.since) < o.closes
                    AND NOT EXISTS (SELECT 1 FROM staff_classes WHERE account_id = e.account_id AND class_id = o.class_id))
            """;

    /// <summary>
    /// A subquery: all pupils whom an exam concerns, with their class at that time. The column "practice_id" holds the attempt that counts; it is
    /// NULL for pupils who haven't taken the exam, and "is_meant" then says whether they can still take it.
    /// </summary>
    public static FormattableString PupilsOfExam(long examId) => PupilsOfExams($"exam_id = {examId}");

    /// <summary>A subquery: all exams that concern a pupil, with the columns of <see cref="PupilsOfExam"/>.</summary>
    public static FormattableString ExamsOfPupil(long pupilId) => PupilsOfExams($"pupil_id = {pupilId}");

    /// <summary>
    /// A subquery: exams and their pupils. An exam that was never switched on, or was stopped before it began, concerns the pupils of today, since
    /// it is still to be taken.
    /// </summary>
    /// <param name="condition">
    /// An SQL condition for exam_id or pupil_id. It is inserted where it keeps the database from reading the exams of all years.
    /// </param>
    static FormattableString PupilsOfExams(FormattableString condition) =>
        $"""
            (SELECT exam_id, pupil_id, class_id, id AS practice_id, NULL AS is_meant FROM {ExamResults.CountedAttempts} WHERE {condition}
            UNION ALL
            SELECT exam_id, pupil_id, class_id, NULL, max(until) = {Never} FROM {eligiblePupils} m
                WHERE {condition} AND iif(opens < closes, since < closes AND until > opens, until = {Never})
                    AND NOT EXISTS (SELECT 1 FROM practices WHERE exam_id = m.exam_id AND pupil_id = m.pupil_id)
                GROUP BY exam_id, pupil_id)
            """;

    // ---- changes

    /// <summary>
    /// Runs a statement that changes the class, grade or mastery level of accounts, or whether they are active. The database's triggers store the
    /// memberships that end now. Returns how many rows were changed.
    /// </summary>
    public static int Change(Database db, DateTime now, List<long> accountIds, FormattableString statement)
    {
        db.Execute($"INSERT OR REPLACE INTO settings (name, value) VALUES ('time_of_change', {now})");
        var changedRowCount = db.Execute(statement);
        db.Execute($"DELETE FROM settings WHERE name = 'time_of_change'");
        RemoveMistakes(db, now, accountIds);
        EndExams(db, now, accountIds);
        return changedRowCount;
    }

    /// <summary>
    /// Stops running exams once all pupils who could take them have moved to other classes, since the next pupils of the class shouldn't get these
    /// exams. Blocking pupils doesn't stop an exam, since they may come back.
    /// </summary>
    static void EndExams(Database db, DateTime now, List<long> accountIds) =>
        db.Execute(
            $"""
            UPDATE exams AS e SET status = {ExamStatus.Stopped}, stopped = {now}
            WHERE status = {ExamStatus.Active} AND (open_start OR starts <= {now}) AND (open_end OR ends > {now}) AND NOT picked_pupils
                AND id IN (SELECT exam_id FROM exam_classes WHERE class_id IN (SELECT class_id FROM memberships
                    WHERE {now} IN (since, until) AND active AND pupil_id IN (SELECT pupil_id FROM {ActiveToday} WHERE pupil_id IN {accountIds})))
                AND (SELECT max(EXISTS (SELECT 1 FROM {ActiveToday} t WHERE t.pupil_id = m.pupil_id AND t.class_id = m.class_id))
                    FROM exam_classes c JOIN memberships m ON m.class_id = c.class_id
                    WHERE c.exam_id = e.id AND m.active AND m.since < {now} AND m.until > {openingTime}) = 0
            """
        );

    /// <summary>
    /// Removes the memberships that end now and lasted less than the <see cref="MistakeWindow"/>. Their practices count for the next class.
    /// Memberships in which an exam was begun stay.
    /// </summary>
    static void RemoveMistakes(Database db, DateTime now, List<long> accountIds)
    {
        var mistakes = db.Query(
            $"""
            SELECT pupil_id, since FROM memberships m WHERE pupil_id IN {accountIds} AND until = {now} AND since > {now - MistakeWindow}
                AND NOT EXISTS (SELECT 1 FROM exam_attempts WHERE pupil_id = m.pupil_id AND at >= m.since)
            """
        );
        foreach (var mistake in mistakes)
        {
            db.Execute($"DELETE FROM memberships WHERE pupil_id = {mistake.NumberAt(0)} AND until = {now}");
            db.Execute($"UPDATE memberships SET since = {mistake[1]} WHERE pupil_id = {mistake.NumberAt(0)} AND until = {Never}");
            db.Execute(
                $"""
                UPDATE practices SET class_id = (SELECT class_id FROM pupils WHERE id = pupil_id)
                WHERE pupil_id = {mistake.NumberAt(0)} AND at >= {mistake[1]} AND exam_id IS NULL
                """
            );
        }
    }
}
