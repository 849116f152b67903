namespace Vantoq.Server;

/// <summary>How the pupils of a teacher, or the children of a parent, did in one lesson.</summary>
static class LessonReports
{
    public static readonly Script[] Scripts =
    [
        new(ReportEndpoints.Preparation, Who.Staff.And(Who.Own("TeacherID")), r =>
            Pupils(r, PracticeType.Preparation, r.Number("LessonID"), r.Number("Grade"))
        ),
        new(
            ReportEndpoints.Children,
            Who.Own("parentid").And(new AccessRule((kind, _) => kind is AccountType.Family or >= AccountType.Teacher)),
            r => Pupils(r, PracticeType.Lesson, r.Number("lessonid"), r.Number("gradeid"))
        ),
    ];

    /// <summary>
    /// Ten fields for whoever has practised, with the last mark out of ten, and five for the others. The program drops empty fields of this reply, so missing
    /// values travel as "-".
    /// </summary>
    static Reply Pupils(Request r, PracticeType type, long lesson, long grade)
    {
        var reply = new Reply();
        var pupils = r.Db.Read(
            $"""
            WITH done AS (
                SELECT t.pupil_id, count(*) AS attempts, max(t.at) AS last, CAST(round(10.0 * t.correct / max(t.questions, 1)) AS INTEGER) AS mark
                FROM practice_lessons l JOIN practices t ON t.id = l.practice_id WHERE l.lesson_id = {lesson} AND t.type = {type} GROUP BY t.pupil_id)
            SELECT a.id, {r.NameOfPerson($"a")}, a.avatar, coalesce({r.NameOf($"c")}, '-'), p.grade,
                d.attempts, d.last, d.mark
            FROM {Membership.Today} p JOIN accounts a ON a.id = p.pupil_id JOIN pupils own ON own.id = a.id LEFT JOIN classes c ON c.id = p.class_id
                LEFT JOIN done d ON d.pupil_id = a.id
            WHERE p.grade = {grade} AND coalesce(c.active, 1)
                AND (own.parent_id = {r.Me.Id} OR p.class_id IN {Who.ClassesOf(r)})
            ORDER BY {r.NameOf($"c")} COLLATE numbered, 2
            """
        );
        foreach (var pupil in pupils)
            if (pupil.Values[5] is DBNull)
                reply.Row([.. pupil.Values[..5]]);
            else
                reply.Row(["-", .. pupil.Values[..3], pupil.Values[5], pupil.Values[6], "-", pupil.Values[7], .. pupil.Values[3..5]]);
        return reply;
    }
}
