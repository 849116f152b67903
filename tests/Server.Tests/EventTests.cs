namespace Vantoq.Server.Tests;

public class EventTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    (string, string)[] Event(string author, string name, DateTime starts, DateTime ends, string classes) =>
        [
            ("accId", author),
            ("EventName", name),
            ("StartDateTime°", Times.Text(starts)),
            ("EndDateTime°", Times.Text(ends)),
            ("schoolid", "1"),
            ("avatar", "2"),
            ("newClass", classes),
        ];

    string ClassOf(string username) =>
        school.Query($"SELECT class_id FROM pupils JOIN accounts a USING (id) WHERE username = '{username}'")[0][0];

    string IdOf(string name) => school.Query($"SELECT id FROM events WHERE name = '{name}'")[0][0];

    /// <summary>The user name of a pupil of the class, in which salma isn't counted.</summary>
    string PupilOf(string group, int place) =>
        school.Query(
            $"SELECT username FROM pupils JOIN accounts a USING (id) WHERE class_id = {group} AND username <> 'salma' ORDER BY id"
        )[place][0];

    /// <summary>Before the event begins, pupils can't do anything, and the notification on their home screen would never go away.</summary>
    [Fact]
    public async Task Pupils_are_told_of_an_event_once_it_runs()
    {
        var (teacher, huda) = await school.As("huda");
        await teacher.Ask("InsertEvent", Event(huda, "new", school.Now.AddDays(1), school.Now.AddDays(2), ClassOf("salma")));
        var (pupil, salma) = await school.As("salma");
        async Task<bool> IsTold() =>
            (await pupil.Rows("GetEventNotification", ("Accid", salma), ("Studentid", salma), ("token°", "-1"))).Any(row =>
                row[0] == IdOf("new")
            );
        Assert.False(await IsTold());
        school.Now = school.Now.AddDays(1.5);
        Assert.True(await IsTold());

        // a pupil who has earned points in an event still sees it after moving to another class
        await pupil.Practise(salma, 942, 10, 8);
        school.Now = school.Now.AddHours(2);
        var (administrator, _) = await school.As("admin");
        Assert.Equal("ok", await administrator.Ask("MoveStudents", ("accid", salma), ("Classid", "1")));
        Assert.Contains(await pupil.Rows("GetEventsForStudnt", ("accid", salma)), row => row[0] == IdOf("new"));
        Assert.True(await IsTold());
    }

    [Fact]
    public async Task Points_stay_with_the_class_in_which_they_were_earned()
    {
        var (teacher, huda) = await school.As("huda");
        var mine = ClassOf("salma");
        var other = school.Query($"SELECT id FROM classes WHERE grade = 4 AND id <> {mine}")[0][0];
        Assert.Equal("ok", await teacher.Ask("InsertEvent", Event(huda, "new", school.Now, school.Now.AddDays(2), $"{mine},{other}")));
        var id = IdOf("new");

        var (pupil, salma) = await school.As("salma");
        Assert.All(await teacher.Rows<ClassScoreRow>("EventScoresClasses", ("EventID", id)), row =>
            Assert.Equal((0, 0), (row.Place, row.Points))
        ); // nobody has a place yet
        await pupil.Practise(salma, 942, 10, 8, seconds: 1);
        school.Query( // an exam of the same day doesn't count here
            $"""
            INSERT INTO practices (pupil_id, type, grade, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
            VALUES ({salma}, 3, 4, 0, 10, 0, 10, 60, 0, 0, '{Times.Text(school.Now)}', 'exam', {mine})
            """
        );
        var (friend, second) = await school.As(PupilOf(other, 0));
        await friend.Practise(second, 942, 10, 5, seconds: 1);
        var (administrator, admin) = await school.As("admin");
        Assert.Equal(
            "ok",
            await administrator.Ask(
                "UpdetDataStudnt",
                ("accid", salma),
                ("username", "salma"),
                ("Name", "S"),
                ("password°", ""),
                ("avtar", "1"),
                ("Classid", other),
                ("gredid", "4"),
                ("classChange", "1")
            )
        );
        await pupil.Practise(salma, 942, 10, 7, seconds: 2);

        Assert.Equal(
            [$"{other} 1 12", $"{mine} 2 8"],
            (await teacher.Rows<ClassScoreRow>("EventScoresClasses", ("EventID", id))).Select(row =>
                $"{row.Class} {row.Place} {row.Points}"
            )
        );
        Assert.Equal(
            [(salma, 15, 75, 1), (second, 5, 50, 2)],
            (await teacher.Rows<PupilScoreRow>("TopStudentsEvent", ("EventID", id))).Select(Short)
        );
        Assert.Equal(
            (salma, 8, 80, 1),
            Short((await teacher.Rows<PupilScoreRow>("StudentsEventClass", ("EventID", id), ("Classid", mine)))[0])
        );

        // what is practised after the end doesn't count
        school.Now = school.Now.AddDays(2);
        await friend.Practise(second, 942, 10, 10, seconds: 3);
        var own = (await friend.Rows<PupilScoreRow>("TopStudentsEventForStudent", ("EventID", id), ("Student_ID", second)))[^1];
        Assert.Equal((second, 5, 50, 2), Short(own));
        var board = await friend.Rows<PupilScoreRow>("EventClassStudents", ("EventID", id), ("Classid", other), ("accid", second));
        Assert.Equal(second, Assert.Single(board, row => row.IsOwn).Id);
        Assert.Equal(second, board[^1].Id);

        static (string, int, int, int) Short(PupilScoreRow row) => (row.Id, row.Points, row.Right, row.Place);
    }

    [Fact]
    public void Halves_are_rounded_up_as_in_every_report()
    {
        Assert.Equal(3, new ClassScoreRow(["", "", "", "", "", "", "2", "", "5"]).Average);
        Assert.Equal(13, new EventScore(0, 0, 0, Correct: 1, Answered: 8).Right);
    }

    [Fact]
    public async Task Equal_points_share_a_place()
    {
        var (teacher, huda) = await school.As("huda");
        var group = ClassOf("salma");
        await teacher.Ask("InsertEvent", Event(huda, "new", school.Now, school.Now.AddDays(2), group));
        foreach (var (place, points) in new[] { 6, 8, 8, 5 }.Index())
        {
            var (pupil, id) = await school.As(PupilOf(group, place));
            await pupil.Practise(id, 942, 10, points);
        }
        Assert.Equal(
            [1, 1, 3, 4, 0, 0],
            (await teacher.Rows<PupilScoreRow>("StudentsEventClass", ("EventID", IdOf("new")), ("Classid", group)))
                .Select(row => row.Place)
                .Take(6)
        );
    }

    [Fact]
    public async Task Classes_of_nobody_of_one_and_of_two_hundred_compete()
    {
        school.Now = school.Now.AddDays(7); // a new week, in which nobody has earned anything
        var classes = school
            .Query("INSERT INTO classes (school_id, grade, name) VALUES (1, 4, 'none'), (1, 4, 'one'), (1, 4, 'many') RETURNING id")
            .ConvertAll(row => row[0]);
        var (supervisor, rania) = await school.As("rania");
        Assert.Equal(
            "ok",
            await supervisor.Ask("InsertEvent", Event(rania, "new", school.Now, school.Now.AddDays(2), string.Join(',', classes)))
        );
        var (pupil, salma) = await school.As("salma");
        school.Query(
            $"""
            UPDATE pupils SET class_id = {classes[1]} WHERE id = {salma};
            WITH RECURSIVE n(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM n WHERE n < 200)
            INSERT INTO accounts (id, type, display_name, school_id, created) SELECT 5000 + n, 3, 'p' || n, 1, '2026-01-01 00:00:00' FROM n;
            INSERT INTO pupils (id, grade, class_id) SELECT id, 4, {classes[2]} FROM accounts WHERE id > 5000;
            INSERT INTO practices (pupil_id, type, grade, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
                SELECT id, 1, 4, 10 * (id % 10), 10, id % 10, 10 - id % 10, 60, id % 10, 0, '{Times.Text(school.Now)}', id, class_id
                FROM pupils WHERE id > 5000;
            """
        );
        await pupil.Practise(salma, 942, 200, 200); // however much a pupil sends, a lesson earns no more

        Assert.Equal(
            [$"{classes[2]} 200 1 900", $"{classes[1]} 1 2 30", $"{classes[0]} 0 0 0"],
            (await supervisor.Rows<ClassScoreRow>("EventScoresClasses", ("EventID", IdOf("new")))).Select(row =>
                $"{row.Class} {row.Pupils} {row.Place} {row.Points}"
            )
        );
        async Task<IEnumerable<int>> Places(int group) =>
            (await supervisor.Rows<PupilScoreRow>("StudentsEventClass", ("EventID", IdOf("new")), ("Classid", classes[group]))).Select(
                row => row.Place
            );
        Assert.Empty(await Places(0));
        Assert.Equal([1], await Places(1));
        Assert.Equal([.. Enumerable.Range(0, 180).Select(i => i / 20 * 20 + 1), .. Enumerable.Repeat(0, 20)], await Places(2));
        Assert.Empty(school.Log);
    }

    [Fact]
    public async Task Another_schools_event_stays_closed()
    {
        school.Query(
            """
            INSERT INTO schools (id, name) VALUES (2, 'other');
            UPDATE events SET school_id = 2;
            """
        );
        var id = school.Query("SELECT max(id) FROM events")[0][0];
        var group = ClassOf("salma");
        var before = school.Everything();
        var (supervisor, rania) = await school.As("rania");
        var (pupil, salma) = await school.As("salma");
        (Visitor, string, (string, string)[])[] requests =
        [
            (supervisor, "EventScoresClasses", []),
            (supervisor, "TopStudentsEvent", []),
            (supervisor, "StudentsEventClass", [("Classid", group)]),
            (supervisor, "DropEvent", []),
            (supervisor, "Change_event_status", [("EventsID", id), ("isactive", "0")]),
            (supervisor, "UpdateEvent", [.. Event(rania, "mine", school.Now, school.Now.AddDays(2), group), ("EventsID", id)]),
            (pupil, "EventScoresClasses", []),
            (pupil, "TopStudentsEventForStudent", [("Student_ID", salma)]),
            (pupil, "EventClassStudents", [("Classid", group), ("accid", salma)]),
        ];
        foreach (var (visitor, script, fields) in requests)
            Assert.Equal("error: not allowed", await visitor.Ask(script, [("EventID", id), .. fields]));
        Assert.Equal(
            before.Split('\n').Single(line => line.StartsWith("events:")),
            school.Everything().Split('\n').Single(line => line.StartsWith("events:"))
        );
    }

    [Fact]
    public async Task Only_those_with_the_right_change_an_event()
    {
        const string refused = "error: not allowed";
        var (teacher, huda) = await school.As("huda");
        var (supervisor, rania) = await school.As("rania");
        var group = ClassOf("salma");
        var foreign = school.Query("SELECT id FROM classes WHERE grade = 2")[0][0];
        DateTime from = school.Now,
            to = from.AddDays(2);
        Assert.Equal(refused, await teacher.Ask("InsertEvent", Event(huda, "new", from, to, foreign)));
        Assert.StartsWith("error", await teacher.Ask("InsertEvent", Event(huda, "new", to, from, group)));
        Assert.StartsWith("error", await teacher.Ask("InsertEvent", Event(huda, " ", from, to, group)));
        Assert.StartsWith("error", await teacher.Ask("InsertEvent", Event(huda, "new", from, to, "null")));
        Assert.Equal("ok", await teacher.Ask("InsertEvent", Event(huda, "new", from, to, group)));
        Assert.Contains(EventEndpoints.NameTaken, await supervisor.Ask("InsertEvent", Event(rania, "new", from, to, group)));
        var id = IdOf("new");
        string Events() =>
            string.Join("|", school.Query("SELECT * FROM events JOIN event_classes ON event_id = id").Select(row => string.Join(",", row)));
        var before = Events();

        foreach (var stranger in new[] { "karim", "admin", "salma", "ali" })
        {
            var (visitor, me) = await school.As(stranger);
            Assert.Equal(refused, await visitor.Ask("UpdateEvent", [.. Event(me, "other", from, to, group), ("EventsID", id)]));
            Assert.Equal(refused, await visitor.Ask("Change_event_status", ("EventsID", id), ("isactive", "0")));
            Assert.Equal(refused, await visitor.Ask("DropEvent", ("EventID", id)));
            if (stranger != "karim")
                Assert.Equal(refused, await visitor.Ask("InsertEvent", Event(me, "other", from, to, group)));
        }
        var (pupil, salma) = await school.As("salma");
        Assert.Equal(refused, await pupil.Ask("TopStudentsEvent", ("EventID", id)));
        Assert.Equal(refused, await pupil.Ask("EventClassStudents", ("EventID", id), ("Classid", group), ("accid", huda)));
        Assert.Equal("error: session", await school.Visitor().Ask("UpdateResultsEvents", ("EventsID", "")));
        var (parent, _) = await school.As("ali");
        Assert.Equal(refused, await parent.Ask("EventScoresClasses", ("EventID", id)));
        Assert.Equal(before, Events());

        Assert.Contains(await pupil.Rows("GetEventsForStudnt", ("accid", salma)), row => row[0] == id);
        Assert.Equal("ok", await supervisor.Ask("UpdateEvent", [.. Event(rania, "new", from, to, $"{group},{foreign}"), ("EventsID", id)]));
        Assert.Equal("ok", await teacher.Ask("UpdateEvent", [.. Event(huda, "newer", from, to, $"{group},{foreign}"), ("EventsID", id)]));
        Assert.Equal("ok", await supervisor.Ask("Change_event_status", ("EventsID", id), ("isactive", "0")));
        Assert.DoesNotContain(await pupil.Rows("GetEventsForStudnt", ("accid", salma)), row => row[0] == id);
        var others = school.Query($"SELECT id FROM events WHERE account_id <> {huda}")[0][0];
        Assert.Equal(refused, await teacher.Ask("Change_event_status", ("EventsID", $"{id},{others}"), ("isactive", "1")));
        Assert.Equal("ok", await teacher.Ask("DropEvent", ("EventID", id)));
    }

    [Fact]
    public async Task An_event_keeps_its_name_in_both_languages_until_it_gets_another()
    {
        var (teacher, huda) = await school.As("huda");
        async Task<EventRow> Marathon(string language)
        {
            teacher.Language = language;
            return (await teacher.Rows<EventRow>("GetEvents", ("accountId", huda))).First(row => row.Picture == 3);
        }
        var marathon = await Marathon("en");
        Assert.Equal("Maths marathon", marathon.Name);
        async Task Rename(string name) =>
            Assert.Equal(
                "ok",
                await teacher.Ask(
                    "UpdateEvent",
                    [
                        ("EventsID", marathon.Id),
                        ("accId", huda),
                        ("EventName", name),
                        ("StartDateTime°", Times.Text(marathon.Starts)),
                        ("EndDateTime°", Times.Text(marathon.Ends)),
                        ("avatar", "3"),
                        ("newClass", marathon.Class),
                    ]
                )
            );
        await Rename("Maths marathon");
        Assert.Equal("ماراثون الرياضيات", (await Marathon("ar")).Name);
        await Rename("سباق");
        Assert.Equal("سباق", (await Marathon("en")).Name);
    }
}
