namespace Vantoq.Server;

/// <summary>
/// Which class, level and grade count for what. Pupils change them, in summer all at once, and no figure of the past may change with them:
/// <list type="bullet">
/// <item>What somebody has done counts for the class in which it was done. Every practice keeps that class.</item>
/// <item>Lists, leaderboards and whatever still runs count those who are active today, in the class, level and grade of today.</item>
/// <item>What is over counts those who were active at its end, in the class, level and grade of then.</item>
/// <item>An exam is about those who took it, and those who could have taken it while it was open.</item>
/// <item>An exam for a class is for those who are in it while it is open, and ends when the last of them moves on.</item>
/// <item>A report counts whoever was there at some time of its days, in the class of then.</item>
/// </list>
/// So a pupil's row tells today's class, and the table of memberships tells each one with its time. Who has left is no longer active.
/// </summary>
static class Membership
{
    /// <summary>When today's memberships end.</summary>
    const string Never = "9999-12-31 00:00:00";

    /// <summary>A pupil or teacher who is moved on within this time was in the class by mistake.</summary>
    public static readonly TimeSpan Mistake = TimeSpan.FromHours(1);

    /// <summary>Everybody who is active.</summary>
    public static readonly FormattableString Today =
        $"(SELECT pupil_id, class_id, grade, mastery FROM memberships WHERE until = {Never} AND active)";

    /// <summary>Everybody who counts for something that ends, or has ended, at this time.</summary>
    public static FormattableString At(DateTime end, DateTime now) =>
        end > now
            ? Today
            : $"(SELECT pupil_id, class_id, grade, mastery FROM memberships WHERE since < {end} AND until >= {end} AND active)";

    /// <summary>The grade of one pupil at this time, also of one who had left.</summary>
    public static long GradeOf(Database db, long pupil, DateTime end) =>
        db.Number($"SELECT grade FROM memberships WHERE pupil_id = {pupil} AND until >= {end} ORDER BY until LIMIT 1");

    /// <summary>The pupils whom somebody teaches today.</summary>
    public static FormattableString PupilsOf(long teacher) =>
        $"(SELECT pupil_id FROM {Today} WHERE class_id IN (SELECT class_id FROM staff_classes WHERE account_id = {teacher}))";

    /// <summary>Who was in which class at some time of a report's days, and until when.</summary>
    public static FormattableString During(ReportDays days) =>
        $"(SELECT class_id, pupil_id, max(until) AS until FROM memberships WHERE active AND class_id IS NOT NULL AND {IsIn(days)} GROUP BY class_id, pupil_id)";

    static FormattableString IsIn(ReportDays days) => $"since < {days.End} AND until > {days.From}";

    // ---- teachers

    /// <summary>Who has taught which class, and when. Whoever is blocked teaches none.</summary>
    static readonly FormattableString taught = $"""
        (SELECT s.account_id, s.class_id, max(s.since, m.since) AS since, min(s.until, m.until) AS until
            FROM (SELECT account_id, class_id, since, {Never} AS until FROM staff_classes
                UNION ALL SELECT account_id, class_id, since, until FROM former_staff_classes) s
                JOIN accounts a ON a.id = s.account_id AND a.type = {AccountType.Teacher}
                JOIN memberships m ON m.pupil_id = s.account_id AND m.active AND m.since < s.until AND m.until > s.since)
        """;

    /// <summary>Who teaches which class when something ends or has ended.</summary>
    /// <param name="end">A time, or the column that holds it.</param>
    public static FormattableString TeachersAt(FormattableString end) =>
        $"(SELECT account_id, class_id FROM {taught} WHERE since < {end} AND until >= {end})";

    /// <summary>Who taught which class at some time of a report's days, and since when.</summary>
    public static FormattableString TeachersDuring(ReportDays days) =>
        $"(SELECT account_id, class_id, min(since) AS since FROM {taught} WHERE {IsIn(days)} GROUP BY account_id, class_id)";

    /// <summary>Whom a teacher taught in a report's days, with the class.</summary>
    public static FormattableString TaughtBy(long teacher, ReportDays days) =>
        $"""
            (SELECT class_id, pupil_id FROM (
                SELECT m.class_id, m.pupil_id, max(m.since, t.since) AS since, min(m.until, t.until) AS until
                FROM {taught} t JOIN memberships m ON m.class_id = t.class_id AND m.active AND m.since < t.until AND m.until > t.since
                WHERE t.account_id = {teacher})
            WHERE {IsIn(days)})
            """;

    // ---- exams

    /// <summary>
    /// Whom exams are meant for: pupils of certain classes and levels, or some who were picked. Each membership that fits has a row, with the time
    /// in which the exam is open.
    /// </summary>
    static readonly FormattableString meant = $"""
        (SELECT c.exam_id, m.pupil_id, m.class_id, m.since, m.until, {opens} AS opens, {closes} AS closes
            FROM exam_classes c JOIN exams e ON e.id = c.exam_id JOIN memberships m ON m.class_id = c.class_id
                JOIN exam_levels l ON l.exam_id = c.exam_id AND l.mastery = m.mastery
            WHERE NOT e.picked_pupils AND m.active
        UNION ALL
        SELECT p.exam_id, m.pupil_id, m.class_id, m.since, m.until, {opens}, {closes}
            FROM exam_pupils p JOIN exams e ON e.id = p.exam_id JOIN memberships m ON m.pupil_id = p.pupil_id
            WHERE e.picked_pupils AND m.active)
        """;
    static FormattableString opens => $"max(e.opened, iif(e.open_start, '', e.starts))";
    static FormattableString closes => $"min(coalesce(e.stopped, {Never}), iif(e.open_end, {Never}, e.ends))";

    /// <summary>Whoever changes the class while it takes an exam takes it for the class in which it began.</summary>
    public static void CountForClassOfBegin(Database db, long attempt) =>
        db.Run(
            $"""
            UPDATE practices SET class_id = (SELECT class_id FROM memberships WHERE pupil_id = a.pupil_id AND until > a.at ORDER BY until LIMIT 1)
            FROM exam_attempts a WHERE a.id = {attempt} AND practices.id = a.practice_id
            """
        );

    /// <summary>Who can take which exam, as long as it is open.</summary>
    public static readonly FormattableString OfOpenExams = $"(SELECT exam_id, pupil_id FROM {meant} WHERE until = {Never})";

    /// <summary>
    /// A condition for an exam e: whether pupils could take it while this teacher had them already, and whoever made it no longer taught them.
    /// </summary>
    public static FormattableString IsTakenOverBy(long teacher) =>
        $"""
            EXISTS (SELECT 1 FROM {meant} o JOIN staff_classes s ON s.class_id = o.class_id AND s.account_id = {teacher}
                WHERE o.exam_id = e.id AND o.until = {Never} AND o.opens < o.closes AND max(o.since, s.since) < o.closes
                    AND NOT EXISTS (SELECT 1 FROM staff_classes WHERE account_id = e.account_id AND class_id = o.class_id))
            """;

    /// <summary>
    /// Everybody whom an exam is about, with the class of then. Whoever has taken it stands here with the practice that counts; of the others the last column says
    /// whether it is still meant for them.
    /// </summary>
    public static FormattableString OfExam(long exam) => OfExams($"exam_id = {exam}");

    /// <summary>All exams that are about a pupil, in the columns of <see cref="OfExam"/>.</summary>
    public static FormattableString InExams(long pupil) => OfExams($"pupil_id = {pupil}");

    /// <summary>
    /// The pupils of exams. One that was never switched on, or was stopped before it began, is about the pupils of today, since it is still to be taken.
    /// </summary>
    /// <param name="which">A condition for the exam or the pupil, placed so that the database doesn't go through all exams of all years.</param>
    static FormattableString OfExams(FormattableString which) =>
        $"""
            (SELECT exam_id, pupil_id, class_id, id AS practice_id, NULL AS is_meant FROM {ExamResults.Counted} WHERE {which}
            UNION ALL
            SELECT exam_id, pupil_id, class_id, NULL, max(until) = {Never} FROM {meant} m
                WHERE {which} AND iif(opens < closes, since < closes AND until > opens, until = {Never})
                    AND NOT EXISTS (SELECT 1 FROM practices WHERE exam_id = m.exam_id AND pupil_id = m.pupil_id)
                GROUP BY exam_id, pupil_id)
            """;

    // ---- changes

    /// <summary>
    /// Changes the class, grade or level of people, or lets them come, leave or come back; the database keeps the memberships that end at this time. Returns
    /// how many rows were changed.
    /// </summary>
    public static int Change(Database db, DateTime now, List<long> people, FormattableString change)
    {
        db.Run($"INSERT OR REPLACE INTO settings (name, value) VALUES ('time_of_change', {now})");
        var changed = db.Run(change);
        db.Run($"DELETE FROM settings WHERE name = 'time_of_change'");
        ForgetMistakes(db, now, people);
        EndExams(db, now, people);
        return changed;
    }

    /// <summary>
    /// Ends an exam that was left open once all pupils who could take it have moved to other classes: in summer others come into the class, and it isn't for
    /// them. Pupils who are only blocked may come back to it.
    /// </summary>
    static void EndExams(Database db, DateTime now, List<long> people) =>
        db.Run(
            $"""
            UPDATE exams AS e SET status = {ExamStatus.Stopped}, stopped = {now}
            WHERE status = {ExamStatus.Active} AND (open_start OR starts <= {now}) AND (open_end OR ends > {now}) AND NOT picked_pupils
                AND id IN (SELECT exam_id FROM exam_classes WHERE class_id IN (SELECT class_id FROM memberships
                    WHERE {now} IN (since, until) AND active AND pupil_id IN (SELECT pupil_id FROM {Today} WHERE pupil_id IN {people})))
                AND (SELECT max(EXISTS (SELECT 1 FROM {Today} t WHERE t.pupil_id = m.pupil_id AND t.class_id = m.class_id))
                    FROM exam_classes c JOIN memberships m ON m.class_id = c.class_id
                    WHERE c.exam_id = e.id AND m.active AND m.since < {now} AND m.until > {opens}) = 0
            """
        );

    /// <summary>
    /// Forgets memberships that were a <see cref="Mistake"/>: what was practised in the class counts for the next one. They stay if an exam was begun there.
    /// </summary>
    static void ForgetMistakes(Database db, DateTime now, List<long> people)
    {
        var mistakes = db.Read(
            $"""
            SELECT pupil_id, since FROM memberships m WHERE pupil_id IN {people} AND until = {now} AND since > {now - Mistake}
                AND NOT EXISTS (SELECT 1 FROM exam_attempts WHERE pupil_id = m.pupil_id AND at >= m.since)
            """
        );
        foreach (var mistaken in mistakes)
        {
            db.Run($"DELETE FROM memberships WHERE pupil_id = {mistaken.Number(0)} AND until = {now}");
            db.Run($"UPDATE memberships SET since = {mistaken[1]} WHERE pupil_id = {mistaken.Number(0)} AND until = {Never}");
            db.Run(
                $"""
                UPDATE practices SET class_id = (SELECT class_id FROM pupils WHERE id = pupil_id)
                WHERE pupil_id = {mistaken.Number(0)} AND at >= {mistaken[1]} AND exam_id IS NULL
                """
            );
        }
    }
}
