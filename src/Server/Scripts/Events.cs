namespace Vantoq.Server;

/// <summary>A school's events: who makes and changes them, and how they stand.</summary>
static class Events
{
    /// <summary>So many of the best are named.</summary>
    const int Leading = 50;

    static readonly AccessRule adds = new AccessRule((kind, _) => EventRights.MayAdd(kind, teachersMay: true)).And(
        "as a teacher only where the school leaves events to them",
        r => EventRights.MayAdd(r.Me.Type, TeachersMay(r))
    );
    static readonly AccessRule ofSchool = OfSchool(r => [r.Number("EventID")]);

    public static readonly Script[] Scripts =
    [
        new(EventEndpoints.OfStaff, Who.Staff.And(Who.Own("accountId")), OfStaff),
        new(EventEndpoints.ClassesOfStaff, Who.Staff.And(Who.Own("accid")), ClassesOfStaff),
        new(EventEndpoints.ClassesToInvite, Who.Staff.And(Who.Own("accountId")), ClassesToInvite),
        new(EventEndpoints.Insert, adds, Insert),
        new(EventEndpoints.Update, Changes(r => [r.Number("EventsID")]), Update),
        new(EventEndpoints.Drop, Changes(r => [r.Number("EventID")]), Drop),
        new(EventEndpoints.ChangeStatus, Changes(r => r.Numbers("EventsID")), ChangeStatus),
        new(EventEndpoints.OfPupil, Who.Own("accid"), OfPupil),
        new(EventEndpoints.UpdateResults, OfSchool(r => r.Numbers("EventsID")), _ => "ok"), // results are worked out when they are read
        new(EventEndpoints.Classes, ofSchool, Classes),
        new(EventEndpoints.BestPupils, Who.SchoolStaff.And(ofSchool), r => Pupils(r, Best(r))),
        new(EventEndpoints.PupilsOfClass, Who.SchoolStaff.And(ofSchool), r => Pupils(r, Results(r).PupilsOf(r.Number("Classid")))),
        new(EventEndpoints.BestPupilsForPupil, Who.Own("Student_ID").And(ofSchool), r =>
            Pupils(r, [.. Best(r), Own(r, Results(r).Pupils)])
        ),
        new(EventEndpoints.PupilsOfClassForPupil, Who.Own("accid").And(ofSchool), PupilsOfClassForPupil),
    ];

    // ---- rights

    static AccessRule OfSchool(Func<Request, List<long>> events) =>
        new("about one's school's events", r =>
            events(r).TrueForAll(id => r.Db.Any($"SELECT 1 FROM events WHERE id = {id} AND school_id = {r.Me.School}"))
        );

    static AccessRule Changes(Func<Request, List<long>> events) =>
        Who.Staff.And("about events that one may change", r => events(r) is { Count: > 0 } ids && ids.TrueForAll(id => MayChange(r, id)));

    static bool TeachersMay(Request r) => r.Db.Any($"SELECT 1 FROM schools WHERE id = {r.Me.School} AND teachers_edit_events");

    static bool MayChange(Request r, long id) =>
        r.Db.First($"SELECT account_id, creator_only FROM events WHERE id = {id} AND school_id = {r.Me.School}") is { } row
        && EventRights.MayChange(r.Me.Type, row.Number(0) == r.Me.Id, row.Flag(1), TeachersMay(r));

    /// <summary>Teachers have their own classes, others see those of the whole school.</summary>
    public static List<long> ClassesOf(Request r) =>
        r.Db.Numbers(
            $"""
            SELECT id FROM classes WHERE school_id = {r.Me.School} AND active
                AND ({r.Me.Type} <> {AccountType.Teacher} OR id IN (SELECT class_id FROM staff_classes WHERE account_id = {r.Me.Id}))
            """
        );

    // ---- lists: an event has a row for each of its classes

    static List<Row> List(Request r, List<long> events) =>
        r.Db.Read(
            $"""
            WITH teachers AS (
                SELECT s.class_id, min(s.account_id) AS teacher FROM staff_classes s JOIN accounts a ON a.id = s.account_id
                WHERE a.type = {AccountType.Teacher} AND a.active GROUP BY s.class_id)
            SELECT e.id, iif({r.English} AND e.english_name <> '', e.english_name, e.name), e.account_id, e.school_id, e.starts, e.ends, e.picture, e.active,
                c.id, c.grade, {r.NameOf($"c")}, coalesce(t.teacher, 0),
                e.id IN (SELECT o.event_id FROM event_classes o JOIN staff_classes s ON s.class_id = o.class_id WHERE s.account_id = {r.Me.Id}), e.creator_only
            FROM events e JOIN event_classes ec ON ec.event_id = e.id JOIN classes c ON c.id = ec.class_id LEFT JOIN teachers t ON t.class_id = c.id
            WHERE e.id IN {events} ORDER BY e.starts DESC, e.id DESC, c.grade, {r.NameOf($"c")} COLLATE numbered
            """
        );

    /// <summary>
    /// The events of a school. Teachers have only their own and those of their classes; what is over stays with whoever taught the classes then.
    /// </summary>
    static Reply OfStaff(Request r)
    {
        var events = r.Db.Numbers(
            $"""
            SELECT id FROM events e WHERE school_id = {r.Me.School} AND ({r.Me.Type} <> {AccountType.Teacher} OR account_id = {r.Me.Id}
                OR EXISTS (SELECT 1 FROM event_classes c JOIN {Membership.TeachersAt($"e.ends")} t ON t.class_id = c.class_id
                    WHERE c.event_id = e.id AND t.account_id = {r.Me.Id}))
            """
        );
        return List(r, events);
    }

    static Reply OfPupil(Request r) =>
        new Reply().Rows(List(r, EventResults.EventsOf(r.Db, r.Me.Id)).Select(row => new Row(row.Values[..12])));

    static Reply ClassesOfStaff(Request r) =>
        r.Db.Read(
            $"""
            SELECT grade, id, {r.NameOf($"classes")}
            FROM classes WHERE id IN {ClassesOf(r)} ORDER BY grade, {r.NameOf($"classes")} COLLATE numbered
            """
        );

    static Reply ClassesToInvite(Request r) =>
        r.Db.Read(
            $"""
            SELECT id, {r.NameOf($"c")}, grade, active,
                EXISTS (SELECT 1 FROM staff_classes WHERE class_id = c.id AND account_id = {r.Me.Id})
            FROM classes c WHERE id IN {ClassesOf(r)} ORDER BY grade, {r.NameOf($"c")} COLLATE numbered
            """
        );

    // ---- making and changing

    sealed record Content(string Name, DateTime Starts, DateTime Ends, long Picture, List<long> Classes);

    /// <summary>Whoever changes an event may leave in it classes that others have invited.</summary>
    static Content Read(Request r, long id = 0)
    {
        var content = new Content(
            r.Name("EventName") ?? "",
            Times.Read(r.Text("StartDateTime")),
            Times.Read(r.Text("EndDateTime")),
            r.Number("avatar"),
            r.Text("newClass") == "null" ? [] : r.Numbers("newClass")
        );
        if (content.Name == "" || content.Classes.Count == 0 || content.Ends < content.Starts)
            throw new Refusal("something is missing, or it ends before it starts");
        if (content.Classes.Except(ClassesOf(r)).Except(r.Db.Numbers($"SELECT class_id FROM event_classes WHERE event_id = {id}")).Any())
            throw new Refusal(Reasons.NotAllowed);
        if (r.Db.Any($"SELECT 1 FROM events WHERE school_id = {r.Me.School} AND {content.Name} IN (name, english_name) AND id <> {id}"))
            throw new Refusal(EventEndpoints.NameTaken);
        return content;
    }

    static Reply Insert(Request r)
    {
        var content = Read(r);
        var id = r.Db.Insert(
            $"""
            INSERT INTO events (account_id, school_id, name, starts, ends, picture)
            VALUES ({r.Me.Id}, {r.Me.School}, {content.Name}, {content.Starts}, {content.Ends}, {content.Picture})
            """
        );
        Invite(r, id, content.Classes);
        return "ok";
    }

    /// <summary>An event with a name in each language keeps both until it gets another.</summary>
    static Reply Update(Request r)
    {
        var id = r.Number("EventsID");
        var content = Read(r, id);
        r.Db.Run(
            $"""
            UPDATE events SET name = iif({content.Name} IN (name, english_name), name, {content.Name}),
                english_name = iif({content.Name} IN (name, english_name), english_name, ''), starts = {content.Starts}, ends = {content.Ends}, picture = {content.Picture}
            WHERE id = {id}
            """
        );
        Invite(r, id, content.Classes);
        return "ok";
    }

    static void Invite(Request r, long id, List<long> classes)
    {
        r.Db.Run($"DELETE FROM event_classes WHERE event_id = {id}");
        r.Db.Run($"INSERT INTO event_classes (event_id, class_id) SELECT {id}, id FROM classes WHERE id IN {classes}");
    }

    static Reply Drop(Request r)
    {
        Invite(r, r.Number("EventID"), []);
        r.Db.Run($"DELETE FROM events WHERE id = {r.Number("EventID")}");
        return "ok";
    }

    static Reply ChangeStatus(Request r)
    {
        r.Db.Run($"UPDATE events SET active = {r.Number("isactive") == 1} WHERE id IN {r.Numbers("EventsID")}");
        return "ok";
    }

    // ---- results

    static EventResults Results(Request r) => new(r.Db, r.Number("EventID"), r.Now);

    static Reply Classes(Request r)
    {
        var id = r.Number("EventID");
        var end = EventResults.End(r.Db, id);
        var classes = r.Db.Read(
            $"""
            SELECT c.id, c.grade, {r.NameOf($"c")}, coalesce(a.id, 0), coalesce({r.NameOfPerson($"a")}, 1)
            FROM classes c LEFT JOIN accounts a ON a.id = (
                SELECT min(s.account_id) FROM {Membership.TeachersAt($"{end}")} s
                JOIN accounts t ON t.id = s.account_id
                WHERE s.class_id = c.id AND t.deleted IS NULL)
            WHERE c.id IN (SELECT class_id FROM event_classes WHERE event_id = {id})
            """
        );
        var known = classes.ToDictionary(row => row.Number(0));
        var reply = new Reply();
        foreach (var (place, group, pupils, points) in Results(r).Classes)
            reply.Row([id, .. known[group].Values, pupils, place, points]);
        return reply;
    }

    static IEnumerable<(long Place, EventScore Score)> Best(Request r) => Results(r).Pupils.TakeWhile(one => one.Place > 0).Take(Leading);

    /// <summary>Also for a pupil whose class doesn't take part.</summary>
    static (long Place, EventScore Score) Own(Request r, IEnumerable<(long Place, EventScore Score)> board) =>
        board.FirstOrDefault(
            one => one.Score.Pupil == r.Me.Id,
            (0, new(r.Me.Id, r.Db.Number($"SELECT class_id FROM pupils WHERE id = {r.Me.Id}"), 0, 0, 0))
        );

    static Reply PupilsOfClassForPupil(Request r)
    {
        var board = Results(r).PupilsOf(r.Number("Classid")).ToList();
        return Pupils(
            r,
            [.. board.Where(one => one.Score.Pupil != r.Me.Id), .. board.Where(one => one.Score.Pupil == r.Me.Id)],
            marksOwn: true
        );
    }

    static Reply Pupils(Request r, IEnumerable<(long Place, EventScore Score)> board, bool marksOwn = false)
    {
        var listed = board.ToList();
        var people = Levels.People(r, listed.Select(one => one.Score.Pupil));
        var classRows = r.Db.Read(
            $"SELECT id, grade, {r.NameOf($"classes")} FROM classes WHERE id IN {listed.Select(one => one.Score.Class)}"
        );
        var classes = classRows.ToDictionary(row => row.Number(0));
        var reply = new Reply();
        foreach (var (place, score) in listed)
            reply.Row([
                .. people[score.Pupil].Values[..3],
                .. classes.GetValueOrDefault(score.Class)?.Values ?? [0, 0, ""],
                score.Points,
                score.Right,
                place,
                marksOwn && score.Pupil == r.Me.Id,
                people[score.Pupil][4],
                score.Answered > 0,
            ]);
        return reply;
    }
}
