namespace Vantoq.Server;

/// <summary>What a pupil's home screen counts: exams to take and events that run. The program remembers what was seen.</summary>
static class Notices
{
    public static readonly Script[] Scripts =
    [
        new("GetExamNotification", Who.Own("Accid"), r => Notice(r, Exams(r)), Once: "token"),
        new("GetEventNotification", Who.Own("Accid"), r => Notice(r, Events(r)), Once: "token"),
        new("DateNow", Who.Any, r => r.Now.ToString(Database.TimeFormat, System.Globalization.CultureInfo.InvariantCulture)),
    ];

    static Reply Notice(Request r, List<Row> items) => new Reply().Section("Notification_Data").Rows(items).Badge(r, r.Me.Id);

    /// <summary>Exams that run, are meant for this pupil, and have an attempt left but no result.</summary>
    static List<Row> Exams(Request r) => r.Db.Read($"""
        SELECT e.id, e.name FROM exams e JOIN pupils p ON p.id = {r.Me.Id} LEFT JOIN exam_pupils picked ON picked.exam_id = e.id AND picked.pupil_id = p.id
        WHERE e.status = {ExamStatus.Active} AND (e.open_start OR e.starts <= {r.Now}) AND (e.open_end OR e.ends > {r.Now})
            AND iif(e.picked_pupils, picked.pupil_id IS NOT NULL, p.class_id IN (SELECT class_id FROM exam_classes WHERE exam_id = e.id)
                AND p.mastery IN (SELECT mastery FROM exam_levels WHERE exam_id = e.id))
            AND (SELECT count(*) FROM exam_attempts WHERE exam_id = e.id AND pupil_id = p.id) < e.allowed_attempts + coalesce(picked.extra_tries, 0)
            AND NOT EXISTS (SELECT 1 FROM practices WHERE exam_id = e.id AND pupil_id = p.id)
        ORDER BY e.id
        """);

    static List<Row> Events(Request r) => r.Db.Read($"""
        SELECT e.id, e.name FROM events e JOIN event_classes c ON c.event_id = e.id JOIN pupils p ON p.class_id = c.class_id
        WHERE p.id = {r.Me.Id} AND e.active AND e.ends > {r.Now} ORDER BY e.id
        """);
}
