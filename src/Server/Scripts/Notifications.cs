namespace Vantoq.Server;

/// <summary>
/// Scripts for the notifications on a pupil's home screen: exams to take, and events that are running. The program remembers which ones were seen.
/// </summary>
static class Notifications
{
    public static readonly Script[] Scripts =
    [
        new(NotificationEndpoints.ExamNotifications, AllowedCallers.OwnerOfAccount("Accid"), r =>
            CreateNotificationReply(r, GetExamsToTake(r))
        ),
        new(NotificationEndpoints.EventNotifications, AllowedCallers.OwnerOfAccount("Accid"), r =>
            CreateNotificationReply(r, GetRunningEvents(r))
        ),
        new(NotificationEndpoints.OpenExams, AllowedCallers.SignedIn, r => GetExamsToTake(r)),
        new(NotificationEndpoints.ServerTime, AllowedCallers.SignedIn, r => Times.Format(r.Now)),
    ];

    static Reply CreateNotificationReply(Request r, List<Row> items) =>
        new Reply().AddSection("Notification_Data").AddRows(items).AddPointsSection(r, r.Me.Id);

    /// <summary>
    /// Returns the exams that the caller should take now, with the number of attempts that the teacher has additionally allowed. Thousands of
    /// programs ask for this, so a first query picks out the exams that can be open.
    /// </summary>
    static List<Row> GetExamsToTake(Request r)
    {
        var openExamIds = r.Db.QueryNumberList(
            $"""
            SELECT o.exam_id FROM {Membership.PupilsOfOpenExams} o
            WHERE o.pupil_id = {r.Me.Id} AND EXISTS (SELECT 1 FROM exams WHERE id = o.exam_id AND status = {ExamStatus.Active} AND (open_end OR ends > {r.Now}))
                AND (NOT EXISTS (SELECT 1 FROM practices WHERE exam_id = o.exam_id AND pupil_id = o.pupil_id)
                    OR EXISTS (SELECT 1 FROM exam_tries WHERE exam_id = o.exam_id AND pupil_id = o.pupil_id))
            """
        );
        if (openExamIds.Count == 0)
            return [];
        var examsToTake = Exam.FindAll(r.Db, openExamIds).Where(exam => new ExamAttempts(r.Db, exam, r.Me.Id, r.Now).NeedsReminder);
        return r.Db.Query(
            $"""
            SELECT id, iif({r.IsEnglish} AND english_name <> '', english_name, name),
                coalesce((SELECT extra FROM exam_tries WHERE exam_id = exams.id AND pupil_id = {r.Me.Id}), 0)
            FROM exams WHERE id IN {examsToTake.Select(exam => exam.Id)} ORDER BY id
            """
        );
    }

    /// <summary>
    /// Returns the running events in which the caller takes part. If this reply lacks an event that was running before, the program counts the event
    /// as news for the pupil, since it has ended.
    /// </summary>
    static List<Row> GetRunningEvents(Request r) =>
        r.Db.Query(
            $"""
            SELECT id, iif({r.IsEnglish} AND english_name <> '', english_name, name) FROM events
            WHERE id IN {EventResults.EventIdsOf(r.Db, r.Me.Id, runningAt: r.Now)} ORDER BY id
            """
        );
}
