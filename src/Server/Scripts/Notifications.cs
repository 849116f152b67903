namespace Vantoq.Server;

/// <summary>
/// What a pupil's home screen counts: exams to take and events that run. The program remembers what was seen, and as long as it is open it goes on asking for exams.
/// </summary>
static class Notifications
{
    public static readonly Script[] Scripts =
    [
        new(NotificationEndpoints.Exams, Who.Own("Accid"), r => Notification(r, Exams(r))),
        new(NotificationEndpoints.Events, Who.Own("Accid"), r => Notification(r, Events(r))),
        new(NotificationEndpoints.Messages, Who.Any, r => Exams(r)),
        new(NotificationEndpoints.Now, Who.Any, r => Times.Text(r.Now)),
    ];

    static Reply Notification(Request r, List<Row> items) => new Reply().Section("Notification_Data").Rows(items).Badge(r, r.Me.Id);

    /// <summary>
    /// Exams that this pupil should take now, with how many more tries the teacher has given. Thousands of programs ask for them, so only those are looked at
    /// that can be open.
    /// </summary>
    static List<Row> Exams(Request r)
    {
        var possible = r.Db.Numbers(
            $"""
            SELECT o.exam_id FROM {Membership.OfOpenExams} o
            WHERE o.pupil_id = {r.Me.Id} AND EXISTS (SELECT 1 FROM exams WHERE id = o.exam_id AND status = {ExamStatus.Active} AND (open_end OR ends > {r.Now}))
                AND (NOT EXISTS (SELECT 1 FROM practices WHERE exam_id = o.exam_id AND pupil_id = o.pupil_id)
                    OR EXISTS (SELECT 1 FROM exam_tries WHERE exam_id = o.exam_id AND pupil_id = o.pupil_id))
            """
        );
        if (possible.Count == 0)
            return [];
        var awaited = Exam.FindAll(r.Db, possible).Where(exam => new ExamAttempts(r.Db, exam, r.Me.Id, r.Now).IsAwaited);
        return r.Db.Read(
            $"""
            SELECT id, iif({r.English} AND english_name <> '', english_name, name),
                coalesce((SELECT extra FROM exam_tries WHERE exam_id = exams.id AND pupil_id = {r.Me.Id}), 0)
            FROM exams WHERE id IN {awaited.Select(exam => exam.Id)} ORDER BY id
            """
        );
    }

    /// <summary>
    /// The events in the pupil's list that run now. Both have to agree: the program counts an event that the list showed as running, and that is missing
    /// here, as gone.
    /// </summary>
    static List<Row> Events(Request r) =>
        r.Db.Read(
            $"""
            SELECT id, iif({r.English} AND english_name <> '', english_name, name) FROM events
            WHERE id IN {EventResults.EventsOf(r.Db, r.Me.Id, runsAt: r.Now)} ORDER BY id
            """
        );
}
