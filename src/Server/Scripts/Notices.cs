namespace Vantoq.Server;

/// <summary>
/// What a pupil's home screen counts: exams to take and events that run. The program remembers what was seen, and as long as it is open it goes on asking for exams.
/// </summary>
static class Notices
{
    public static readonly Script[] Scripts =
    [
        new(NoticeForms.Exams, Who.Own("Accid"), r => Notice(r, Exams(r))),
        new(NoticeForms.Events, Who.Own("Accid"), r => Notice(r, Events(r))),
        new(NoticeForms.Messages, Who.Any, r => Exams(r)),
        new(NoticeForms.Now, Who.Any, r => Times.Text(r.Now)),
    ];

    static Reply Notice(Request r, List<Row> items) => new Reply().Section("Notification_Data").Rows(items).Badge(r, r.Me.Id);

    /// <summary>Exams that run, are meant for this pupil, and have an attempt left but no result.</summary>
    static List<Row> Exams(Request r) => r.Db.Read($"""
        SELECT id, iif({r.English} AND english_name <> '', english_name, name) FROM exams WHERE id IN {Exam.For(r.Db, r.Me.Id).Where(exam => new ExamAttempts(r.Db, exam, r.Me.Id, r.Now).Access.IsOpen).Select(exam => exam.Id)}
            AND id NOT IN (SELECT exam_id FROM practices WHERE exam_id IS NOT NULL AND pupil_id = {r.Me.Id})
        ORDER BY id
        """);

    static List<Row> Events(Request r) => r.Db.Read($"""
        SELECT e.id, iif({r.English} AND e.english_name <> '', e.english_name, e.name) FROM events e JOIN event_classes c ON c.event_id = e.id JOIN pupils p ON p.class_id = c.class_id
        WHERE p.id = {r.Me.Id} AND e.active AND e.starts <= {r.Now} AND e.ends > {r.Now} ORDER BY e.id
        """);
}
