/*
 * Answers the requests about a school's events: listing them, creating and changing them, and
 * ranking their classes and pupils. The Scripts table pairs an endpoint with an access rule and a
 * handler, so the handlers leave the question of who may call to the rules and check just the
 * content they are sent. Insert and Update both pass through ReadContent, which refuses bad input
 * before anything is written, and then SetClasses, which links the event to its classes. Rankings
 * come from an EventResults object built per request for the field "EventID", and the pupil lists
 * share FormatRankedPupils for their columns.
 */
namespace Vantoq.Server;

/// <summary>Scripts for a school's events: lists, changes and results.</summary>
static class Events
{
    /// <summary>How many of the best pupils are listed.</summary>
    const int MaxLeadingPupils = 50;

    /// <summary>
    /// The first part judges the account type alone, as if teachers could edit. The second asks
    /// again with the setting stored for the caller's school, so a teacher passes both only where
    /// that setting is on.
    /// </summary>
    static readonly AccessRule mayAdd = new AccessRule((accountType, _) => EventRights.MayAdd(accountType, teachersMayEdit: true)).And(
        "as a teacher only where the school leaves events to them",
        r => EventRights.MayAdd(r.Me.Type, TeachersMayEdit(r))
    );
    /// <summary>
    /// Static fields are initialised from top to bottom, so this rule and mayAdd must stand above
    /// Scripts. Below it, they would still be null when the table is built.
    /// </summary>
    static readonly AccessRule aboutRequestedEvent = AboutEventsOfSchool(r => [r.NumberOf("EventID")]);

    /// <summary>
    /// A rule has to read the same request field as its handler: Update checks and writes
    /// "EventsID", Delete uses "EventID". If the two names diverged, one event would be checked and
    /// another changed. BestPupilsForPupil appends the caller's own result to the leading pupils,
    /// so a caller who is among them appears twice, and the reply has up to 51 rows.
    /// </summary>
    public static readonly Script[] Scripts =
    [
        new(EventEndpoints.EventsForStaff, AllowedCallers.AllStaff.And(AllowedCallers.OwnerOfAccount("accountId")), GetEventsOfStaff),
        new(EventEndpoints.ClassesOfStaff, AllowedCallers.AllStaff.And(AllowedCallers.OwnerOfAccount("accid")), GetClassesOfStaff),
        new(EventEndpoints.ClassesToInvite, AllowedCallers.AllStaff.And(AllowedCallers.OwnerOfAccount("accountId")), GetClassesToInvite),
        new(EventEndpoints.Insert, mayAdd, Insert),
        new(EventEndpoints.Update, MayChangeEvents(r => [r.NumberOf("EventsID")]), Update),
        new(EventEndpoints.Delete, MayChangeEvents(r => [r.NumberOf("EventID")]), Delete),
        new(EventEndpoints.ChangeStatus, MayChangeEvents(r => r.NumberListOf("EventsID")), ChangeStatus),
        new(EventEndpoints.EventsForPupil, AllowedCallers.OwnerOfAccount("accid"), GetEventsOfPupil),
        // does nothing, since an event's results are calculated whenever somebody reads them
        new(EventEndpoints.UpdateResults, AboutEventsOfSchool(r => r.NumberListOf("EventsID")), _ => "ok"),
        new(EventEndpoints.ClassScores, aboutRequestedEvent, GetRankedClasses),
        new(EventEndpoints.BestPupils, AllowedCallers.SchoolStaff.And(aboutRequestedEvent), r => FormatRankedPupils(r, GetBestPupils(r))),
        new(EventEndpoints.PupilsOfClass, AllowedCallers.SchoolStaff.And(aboutRequestedEvent), r =>
            FormatRankedPupils(r, ReadResults(r).RankedPupilsOf(r.NumberOf("Classid")))
        ),
        new(EventEndpoints.BestPupilsForPupil, AllowedCallers.OwnerOfAccount("Student_ID").And(aboutRequestedEvent), r =>
            FormatRankedPupils(r, [.. GetBestPupils(r), ResultOfCaller(r, ReadResults(r).RankedPupils)])
        ),
        new(
            EventEndpoints.PupilsOfClassForPupil,
            AllowedCallers.OwnerOfAccount("accid").And(aboutRequestedEvent),
            GetPupilsOfClassForPupil
        ),
    ];

    // ---- rights

    static AccessRule AboutEventsOfSchool(Func<Request, List<long>> getEventIds) =>
        new("about one's school's events", r =>
            getEventIds(r).TrueForAll(id => r.Db.Exists($"SELECT 1 FROM events WHERE id = {id} AND school_id = {r.Me.SchoolId}"))
        );

    /// <summary>
    /// TrueForAll is true for an empty list, so the count is tested first and a request that names
    /// no event is refused. A single id that the caller may not change refuses the whole request.
    /// </summary>
    static AccessRule MayChangeEvents(Func<Request, List<long>> getEventIds) =>
        AllowedCallers.AllStaff.And("about events that one may change", r =>
            getEventIds(r) is { Count: > 0 } ids && ids.TrueForAll(id => MayChange(r, id))
        );

    static bool TeachersMayEdit(Request r) => r.Db.Exists($"SELECT 1 FROM schools WHERE id = {r.Me.SchoolId} AND teachers_edit_events");

    /// <summary>
    /// The query includes the caller's school, so an event of another school gives no row and the
    /// answer is false, just as for an unknown id. The comparison with account_id tells EventRights
    /// whether the caller created the event.
    /// </summary>
    static bool MayChange(Request r, long id) =>
        r.Db.QueryFirst($"SELECT account_id, creator_only FROM events WHERE id = {id} AND school_id = {r.Me.SchoolId}") is { } row
        && EventRights.MayChange(r.Me.Type, row.NumberAt(0) == r.Me.Id, row.FlagAt(1), TeachersMayEdit(r));

    /// <summary>Returns the ids of the active classes that the caller sees: a teacher's own ones, and for others all of the school.</summary>
    public static List<long> VisibleClassIdsOf(Request r) =>
        r.Db.QueryNumberList(
            $"""
            SELECT id FROM classes WHERE school_id = {r.Me.SchoolId} AND active
                AND ({r.Me.Type} <> {AccountType.Teacher} OR id IN (SELECT class_id FROM staff_classes WHERE account_id = {r.Me.Id}))
            """
        );

    // ---- lists, with a row for each class of an event

    static List<Row> GetEventRows(Request r, List<long> eventIds) =>
        r.Db.Query(
            $"""
            WITH teachers AS (
                SELECT s.class_id, min(s.account_id) AS teacher FROM staff_classes s JOIN accounts a ON a.id = s.account_id
                WHERE a.type = {AccountType.Teacher} AND a.active GROUP BY s.class_id)
            SELECT e.id, iif({r.IsEnglish} AND e.english_name <> '', e.english_name, e.name), e.account_id, e.school_id, e.starts, e.ends, e.picture, e.active,
                c.id, c.grade, {r.LocalisedName($"c")}, coalesce(t.teacher, 0),
                e.id IN (SELECT o.event_id FROM event_classes o JOIN staff_classes s ON s.class_id = o.class_id WHERE s.account_id = {r.Me.Id}), e.creator_only
            FROM events e JOIN event_classes ec ON ec.event_id = e.id JOIN classes c ON c.id = ec.class_id LEFT JOIN teachers t ON t.class_id = c.id
            WHERE e.id IN {eventIds} ORDER BY e.starts DESC, e.id DESC, c.grade, {r.LocalisedName($"c")} COLLATE numbered
            """
        );

    /// <summary>
    /// Returns the school's events. Teachers only get their own events and those of their classes. For an event that is over, these are the classes
    /// that they taught at that time.
    /// </summary>
    static Reply GetEventsOfStaff(Request r)
    {
        // The first OR branch lets through all callers who aren't teachers. A teacher's own event
        // is found through account_id, even if the teacher has none of its classes.
        var eventIds = r.Db.QueryNumberList(
            $"""
            SELECT id FROM events e WHERE school_id = {r.Me.SchoolId} AND ({r.Me.Type} <> {AccountType.Teacher} OR account_id = {r.Me.Id}
                OR EXISTS (SELECT 1 FROM event_classes c JOIN {Membership.TeachersAt($"e.ends")} t ON t.class_id = c.class_id
                    WHERE c.event_id = e.id AND t.account_id = {r.Me.Id}))
            """
        );
        // An event with three classes becomes three rows. One without classes gives none, because
        // GetEventRows joins event_classes with an inner join.
        return GetEventRows(r, eventIds);
    }

    /// <summary>
    /// Twelve of the fourteen columns stay, and the teacher's id is the last of them. A column
    /// added further left in GetEventRows would push it out, so this number must change along with
    /// that query.
    /// </summary>
    static Reply GetEventsOfPupil(Request r) =>
        // leaves out the last two columns, which only staff need
        new Reply().AddRows(GetEventRows(r, EventResults.EventIdsOf(r.Db, r.Me.Id)).Select(row => new Row(row.Values[..12])));

    static Reply GetClassesOfStaff(Request r) =>
        r.Db.Query(
            $"""
            SELECT grade, id, {r.LocalisedName($"classes")}
            FROM classes WHERE id IN {VisibleClassIdsOf(r)} ORDER BY grade, {r.LocalisedName($"classes")} COLLATE numbered
            """
        );

    /// <summary>
    /// The last column tells whether the caller teaches the class. It only makes a difference for
    /// other staff, since VisibleClassIdsOf already limits a teacher to such classes.
    /// </summary>
    static Reply GetClassesToInvite(Request r) =>
        r.Db.Query(
            $"""
            SELECT id, {r.LocalisedName($"c")}, grade, active,
                EXISTS (SELECT 1 FROM staff_classes WHERE class_id = c.id AND account_id = {r.Me.Id})
            FROM classes c WHERE id IN {VisibleClassIdsOf(r)} ORDER BY grade, {r.LocalisedName($"c")} COLLATE numbered
            """
        );

    // ---- creating and changing

    sealed record EventContent(string Name, DateTime StartTime, DateTime EndTime, long Picture, List<long> ClassIds);

    /// <summary>Reads an event from the request and checks it. Classes that others have invited may stay in the event.</summary>
    static EventContent ReadContent(Request r, long id = 0)
    {
        // A missing name becomes "" and the text "null" becomes an empty class list, so that the
        // next check refuses both.
        var content = new EventContent(
            r.CleanName("EventName") ?? "",
            Times.Parse(r.TextOf("StartDateTime")),
            Times.Parse(r.TextOf("EndDateTime")),
            r.NumberOf("avatar"),
            r.TextOf("newClass") == "null" ? [] : r.NumberListOf("newClass")
        );
        // An event may end at the very moment it starts; only an earlier end is refused.
        if (content.Name == "" || content.ClassIds.Count == 0 || content.EndTime < content.StartTime)
            throw new RequestRefusedException("something is missing, or it ends before it starts");
        // Takes away the classes that the caller sees, then those already in the event, and
        // refuses if any remain. If a teacher sees 4 and 5 and the event already has 9, then 4 and
        // 9 pass, but 4 and 12 don't. For a new event the id is 0, and the second step is meant to
        // take nothing away.
        if (
            content
                .ClassIds.Except(VisibleClassIdsOf(r))
                .Except(r.Db.QueryNumberList($"SELECT class_id FROM event_classes WHERE event_id = {id}"))
                .Any()
        )
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        // A name must be new to the school in both languages. Leaving out the event's own id lets
        // an update keep its name.
        if (
            r.Db.Exists($"SELECT 1 FROM events WHERE school_id = {r.Me.SchoolId} AND {content.Name} IN (name, english_name) AND id <> {id}")
        )
            throw new RequestRefusedException(EventEndpoints.NameTaken);
        return content;
    }

    static Reply Insert(Request r)
    {
        // Throws on bad content, so nothing has been inserted by then.
        var content = ReadContent(r);
        var id = r.Db.Insert(
            $"""
            INSERT INTO events (account_id, school_id, name, starts, ends, picture)
            VALUES ({r.Me.Id}, {r.Me.SchoolId}, {content.Name}, {content.StartTime}, {content.EndTime}, {content.Picture})
            """
        );
        // Comes second because the class rows need the id that the insertion returned.
        SetClasses(r, id, content.ClassIds);
        return "ok";
    }

    /// <summary>Changes an event. The event keeps its Arabic and its English name, unless the request has a name that is neither.</summary>
    static Reply Update(Request r)
    {
        var id = r.NumberOf("EventsID");
        var content = ReadContent(r, id);
        // Both conditions see the row as it was before the update, so the second still compares
        // with the old name. With the names "A" and "B", a request for "B" keeps both, while "C"
        // stores "C" and empties the English name.
        r.Db.Execute(
            $"""
            UPDATE events SET name = iif({content.Name} IN (name, english_name), name, {content.Name}),
                english_name = iif({content.Name} IN (name, english_name), english_name, ''), starts = {content.StartTime}, ends = {content.EndTime}, picture = {content.Picture}
            WHERE id = {id}
            """
        );
        SetClasses(r, id, content.ClassIds);
        return "ok";
    }

    /// <summary>
    /// Replaces the whole set of classes, so callers pass the complete list and not just additions.
    /// An empty list only removes.
    /// </summary>
    static void SetClasses(Request r, long id, List<long> classIds)
    {
        r.Db.Execute($"DELETE FROM event_classes WHERE event_id = {id}");
        // Selecting from classes drops unknown ids and merges repeated ones: 5, 5, 7 gives two
        // rows.
        r.Db.Execute($"INSERT INTO event_classes (event_id, class_id) SELECT {id}, id FROM classes WHERE id IN {classIds}");
    }

    static Reply Delete(Request r)
    {
        // Clears the class rows first, so that none is left pointing to a deleted event.
        SetClasses(r, r.NumberOf("EventID"), []);
        r.Db.Execute($"DELETE FROM events WHERE id = {r.NumberOf("EventID")}");
        return "ok";
    }

    static Reply ChangeStatus(Request r)
    {
        // Any value other than 1 deactivates. The same value goes to all the listed events.
        r.Db.Execute($"UPDATE events SET active = {r.NumberOf("isactive") == 1} WHERE id IN {r.NumberListOf("EventsID")}");
        return "ok";
    }

    // ---- results

    static EventResults ReadResults(Request r) => new(r.Db, r.NumberOf("EventID"), r.Now);

    static Reply GetRankedClasses(Request r)
    {
        var id = r.NumberOf("EventID");
        var end = EventResults.EndOf(r.Db, id);
        // Shows the teacher at the event's end, not today's. Of several, the lowest account id
        // wins; a class without one keeps its row, with 0 and 1 in the teacher's columns.
        var classRows = r.Db.Query(
            $"""
            SELECT c.id, c.grade, {r.LocalisedName($"c")}, coalesce(a.id, 0), coalesce({r.LocalisedPersonName($"a")}, 1)
            FROM classes c LEFT JOIN accounts a ON a.id = (
                SELECT min(s.account_id) FROM {Membership.TeachersAt($"{end}")} s
                JOIN accounts t ON t.id = s.account_id
                WHERE s.class_id = c.id AND t.deleted IS NULL)
            WHERE c.id IN (SELECT class_id FROM event_classes WHERE event_id = {id})
            """
        );
        var classesById = classRows.ToDictionary(row => row.NumberAt(0));
        var reply = new Reply();
        // The lookup throws for a class that isn't in classesById, so the ranking may only contain
        // classes that event_classes lists for this event.
        foreach (var (place, classId, pupilCount, points) in ReadResults(r).RankedClasses)
            reply.AddRow([id, .. classesById[classId].Values, pupilCount, place, points]);
        return reply;
    }

    /// <summary>
    /// Stops at the first place 0, which relies on the ranking putting pupils without a place last.
    /// The limit counts pupils, not places, so a tie at the 50th row is cut.
    /// </summary>
    static IEnumerable<(long Place, EventScore Score)> GetBestPupils(Request r) =>
        ReadResults(r).RankedPupils.TakeWhile(ranked => ranked.Place > 0).Take(MaxLeadingPupils);

    /// <summary>Returns the caller's own result. For a caller who isn't in the ranking, returns place 0 and no points.</summary>
    static (long Place, EventScore Score) ResultOfCaller(Request r, IEnumerable<(long Place, EventScore Score)> ranking) =>
        ranking.FirstOrDefault(
            ranked => ranked.Score.PupilId == r.Me.Id,
            (0, new(r.Me.Id, r.Db.QueryNumber($"SELECT class_id FROM pupils WHERE id = {r.Me.Id}"), 0, 0, 0))
        );

    static Reply GetPupilsOfClassForPupil(Request r)
    {
        var ranking = ReadResults(r).RankedPupilsOf(r.NumberOf("Classid")).ToList();
        // Moves the caller to the end: places 1, 2 and 3 with the caller second come out as 1, 3,
        // 2. A caller who isn't in this class's ranking gets no row, unlike with ResultOfCaller.
        return FormatRankedPupils(
            r,
            [.. ranking.Where(ranked => ranked.Score.PupilId != r.Me.Id), .. ranking.Where(ranked => ranked.Score.PupilId == r.Me.Id)],
            flagsCaller: true
        );
    }

    static Reply FormatRankedPupils(Request r, IEnumerable<(long Place, EventScore Score)> ranking, bool flagsCaller = false)
    {
        // The ranking is walked three times below, so it is stored once instead of being evaluated
        // again each time.
        var rankedPupils = ranking.ToList();
        var peopleById = Levels.FindPeopleById(r, rankedPupils.Select(ranked => ranked.Score.PupilId));
        var classRows = r.Db.Query(
            $"SELECT id, grade, {r.LocalisedName($"classes")} FROM classes WHERE id IN {rankedPupils.Select(ranked => ranked.Score.ClassId)}"
        );
        var classesById = classRows.ToDictionary(row => row.NumberAt(0));
        // Each row has twelve columns: three of the person, three of the class and six of the
        // result. A pupil whose class isn't found gets 0, 0 and "", which keeps the later columns
        // in position.
        var reply = new Reply();
        // columns of a person: 0 id, 1 name, 2 avatar, 3 whether the pupil belongs to a school, 4 whether it has left
        foreach (var (place, score) in rankedPupils)
            reply.AddRow([
                .. peopleById[score.PupilId].Values[..3],
                .. classesById.GetValueOrDefault(score.ClassId)?.Values ?? [0, 0, ""],
                score.Points,
                score.PercentCorrect,
                place,
                flagsCaller && score.PupilId == r.Me.Id,
                peopleById[score.PupilId][4],
                score.AnsweredCount > 0,
            ]);
        return reply;
    }
}
