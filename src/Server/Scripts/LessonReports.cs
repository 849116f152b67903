namespace Vantoq.Server;

/// <summary>Scripts for reports on one lesson: how a teacher's pupils or a parent's children did in it.</summary>
static class LessonReports
{
    public static readonly Script[] Scripts =
    [
        new(ReportEndpoints.PreparationResults, AllowedCallers.AllStaff.And(AllowedCallers.OwnerOfAccount("TeacherID")), r =>
            GetPupilsInLesson(r, PracticeType.Preparation, r.NumberOf("LessonID"), r.NumberOf("Grade"))
        ),
        new(
            ReportEndpoints.ChildrenInLesson,
            AllowedCallers
                .OwnerOfAccount("parentid")
                .And(new AccessRule((accountType, _) => accountType is AccountType.Family or >= AccountType.Teacher)),
            r => GetPupilsInLesson(r, PracticeType.Lesson, r.NumberOf("lessonid"), r.NumberOf("gradeid"))
        ),
    ];

    /// <summary>
    /// Returns ten fields for each pupil who has practised the lesson, with its last mark out of ten, and five for the others. The program drops
    /// empty fields of this reply, so missing values are sent as "-".
    /// </summary>
    static Reply GetPupilsInLesson(Request r, PracticeType type, long lessonId, long grade)
    {
        var reply = new Reply();
        var pupils = r.Db.Query(
            $"""
            WITH done AS (
                SELECT t.pupil_id, count(*) AS attempts, max(t.at) AS last, CAST(round(10.0 * t.correct / max(t.questions, 1)) AS INTEGER) AS mark
                FROM practice_lessons l JOIN practices t ON t.id = l.practice_id WHERE l.lesson_id = {lessonId} AND t.type = {type} GROUP BY t.pupil_id)
            SELECT a.id, {r.LocalisedPersonName($"a")}, a.avatar, coalesce({r.LocalisedName($"c")}, '-'), p.grade,
                d.attempts, d.last, d.mark
            FROM {Membership.ActiveToday} p JOIN accounts a ON a.id = p.pupil_id JOIN pupils own ON own.id = a.id LEFT JOIN classes c ON c.id = p.class_id
                LEFT JOIN done d ON d.pupil_id = a.id
            WHERE p.grade = {grade} AND coalesce(c.active, 1)
                AND (own.parent_id = {r.Me.Id} OR p.class_id IN {AllowedCallers.ClassIdsOfCaller(r)})
            ORDER BY {r.LocalisedName($"c")} COLLATE numbered, 2
            """
        );
        // columns: 0 id, 1 name, 2 avatar, 3 class, 4 grade, 5 number of practices, 6 time of the last one, 7 its mark
        foreach (var pupil in pupils)
            if (pupil.Values[5] is DBNull)
                reply.AddRow([.. pupil.Values[..5]]);
            else
                reply.AddRow(["-", .. pupil.Values[..3], pupil.Values[5], pupil.Values[6], "-", pupil.Values[7], .. pupil.Values[3..5]]);
        return reply;
    }
}
