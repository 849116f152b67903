/*
 * Drives the server through signed-in test clients and checks who may create, see, change and drop
 * events, and how points turn into class and pupil ranks. A test signs in accounts by user name,
 * sends requests by script name with form fields, and compares the replies with expected rows or
 * error texts. Where no request is used to reach a state, it reads or writes the database directly
 * through school.Query. Time comes from school.Now, which tests move forward to begin or end an
 * event, so the order of clock changes and requests matters.
 */
namespace Vantoq.Server.Tests;

/// <summary>Tests of events, in which classes compete for points.</summary>
public class EventTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test, so each test gets its own fixture.
    /// That is why several tests can create an event named "new" and move the clock without
    /// disturbing one another.
    /// </summary>
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    (string, string)[] EventFields(string authorId, string name, DateTime startTime, DateTime endTime, string classIds) =>
        [
            ("accId", authorId),
            ("EventName", name),
            ("StartDateTime°", Times.Format(startTime)),
            ("EndDateTime°", Times.Format(endTime)),
            ("schoolid", "1"),
            ("avatar", "2"),
            ("newClass", classIds),
        ];

    /// <summary>
    /// Accounts and pupils share their id, which is what the join relies on. The indexing throws if
    /// no pupil has this user name, so a wrong name fails the test at once.
    /// </summary>
    string ClassIdOf(string username) =>
        school.Query($"SELECT class_id FROM pupils JOIN accounts a USING (id) WHERE username = '{username}'")[0][0];

    /// <summary>
    /// Takes the first match, so it is only useful for a name that one event has. It throws if the
    /// event was not created, which also exposes an InsertEvent whose reply was not checked.
    /// </summary>
    string EventIdOf(string name) => school.Query($"SELECT id FROM events WHERE name = '{name}'")[0][0];

    /// <summary>The user name of the pupil with this index in a class. Salma is left out.</summary>
    string UsernameOf(string classId, int index) =>
        school.Query(
            $"SELECT username FROM pupils JOIN accounts a USING (id) WHERE class_id = {classId} AND username <> 'salma' ORDER BY id"
        )[index][0];

    /// <summary>A notification before the event begins would stay on the pupils' home screens, because they can't open the event yet.</summary>
    [Fact]
    public async Task Pupils_are_notified_of_an_event_once_it_has_begun()
    {
        var (teacher, huda) = await school.SignIn("huda");
        await teacher.SendRequest(
            "InsertEvent",
            EventFields(huda, "new", school.Now.AddDays(1), school.Now.AddDays(2), ClassIdOf("salma"))
        );
        var (pupil, salma) = await school.SignIn("salma");
        // Looks the event up by id in the first column of the reply, so notifications of other
        // events don't affect the answer.
        async Task<bool> IsNotified() =>
            (await pupil.FetchRows("GetEventNotification", ("Accid", salma), ("Studentid", salma), ("token°", "-1"))).Any(row =>
                row[0] == EventIdOf("new")
            );
        Assert.False(await IsNotified());
        // The event runs from day 1 to day 2, so day 1.5 is inside it. The two hours added further
        // down still leave the clock before its end.
        school.Now = school.Now.AddDays(1.5);
        Assert.True(await IsNotified());

        // a pupil who has earned points in an event still sees it after moving to another class
        await pupil.SendPracticeResult(salma, 942, 10, 8);
        school.Now = school.Now.AddHours(2);
        var (administrator, _) = await school.SignIn("admin");
        Assert.Equal("ok", await administrator.SendRequest("MoveStudents", ("accid", salma), ("Classid", "1")));
        Assert.Contains(await pupil.FetchRows("GetEventsForStudnt", ("accid", salma)), row => row[0] == EventIdOf("new"));
        Assert.True(await IsNotified());
    }

    [Fact]
    public async Task Points_stay_with_the_class_in_which_they_were_earned()
    {
        var (teacher, huda) = await school.SignIn("huda");
        var classId = ClassIdOf("salma");
        // Another class of grade 4, so that the pupil can later be moved there without a change of
        // grade.
        var otherClassId = school.Query($"SELECT id FROM classes WHERE grade = 4 AND id <> {classId}")[0][0];
        Assert.Equal(
            "ok",
            await teacher.SendRequest(
                "InsertEvent",
                EventFields(huda, "new", school.Now, school.Now.AddDays(2), $"{classId},{otherClassId}")
            )
        );
        var id = EventIdOf("new");

        var (pupil, salma) = await school.SignIn("salma");
        Assert.All(await teacher.FetchRows<ClassScoreRow>("EventScoresClasses", ("EventID", id)), row =>
            Assert.Equal((0, 0), (row.Rank, row.Points))
        ); // rank 0 means that the class has no rank yet
        await pupil.SendPracticeResult(salma, 942, 10, 8, seconds: 1);
        // The row has no points, so only the percentage would show it being counted: 10 more wrong
        // answers would turn the expected 15 of 20 (75%) into 15 of 30 (50%).
        school.Query( // an exam on the same day, which doesn't count in events
            $"""
            INSERT INTO practices (pupil_id, type, grade, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
            VALUES ({salma}, 3, 4, 0, 10, 0, 10, 60, 0, 0, '{Times.Format(school.Now)}', 'exam', {classId})
            """
        );
        var (friend, second) = await school.SignIn(UsernameOf(otherClassId, 0));
        await friend.SendPracticeResult(second, 942, 10, 5, seconds: 1);
        var (administrator, admin) = await school.SignIn("admin");
        // The move has to come between the two results of this pupil, because the test needs 8
        // points earned in the old class and 7 in the new one.
        Assert.Equal(
            "ok",
            await administrator.SendRequest(
                "UpdetDataStudnt",
                ("accid", salma),
                ("username", "salma"),
                ("Name", "S"),
                ("password°", ""),
                ("avtar", "1"),
                ("Classid", otherClassId),
                ("gredid", "4"),
                ("classChange", "1")
            )
        );
        await pupil.SendPracticeResult(salma, 942, 10, 7, seconds: 2);

        // The new class has 5 + 7 = 12 points and the old one keeps the 8 earned before the move.
        // Had the points moved with the pupil, the result would be 20 and 0.
        Assert.Equal(
            [$"{otherClassId} 1 12", $"{classId} 2 8"],
            (await teacher.FetchRows<ClassScoreRow>("EventScoresClasses", ("EventID", id))).Select(row =>
                $"{row.ClassId} {row.Rank} {row.Points}"
            )
        );
        // Across the event a pupil's results are added up whatever the class: 8 + 7 = 15 points
        // from 20 questions is 75%, and 5 from 10 is 50%.
        Assert.Equal(
            [(salma, 15, 75, 1), (second, 5, 50, 2)],
            (await teacher.FetchRows<PupilScoreRow>("TopStudentsEvent", ("EventID", id))).Select(SummaryOf)
        );
        // The board of the old class still lists the pupil who left, with only the result earned
        // there: 8 of 10, or 80%.
        Assert.Equal(
            (salma, 8, 80, 1),
            SummaryOf((await teacher.FetchRows<PupilScoreRow>("StudentsEventClass", ("EventID", id), ("Classid", classId)))[0])
        );

        // practices after the end of the event don't count
        school.Now = school.Now.AddDays(2);
        // If this result counted, the pupil would have 15 of 20, which is 75%, and would share
        // rank 1 instead of staying at 5 points and rank 2.
        await friend.SendPracticeResult(second, 942, 10, 10, seconds: 3);
        // The row of the asking pupil is expected last, hence the index from the end.
        var ownRow = (await friend.FetchRows<PupilScoreRow>("TopStudentsEventForStudent", ("EventID", id), ("Student_ID", second)))[^1];
        Assert.Equal((second, 5, 50, 2), SummaryOf(ownRow));
        var board = await friend.FetchRows<PupilScoreRow>(
            "EventClassStudents",
            ("EventID", id),
            ("Classid", otherClassId),
            ("accid", second)
        );
        // Assert.Single fails both when no row is marked as the current pupil and when several
        // are.
        Assert.Equal(second, Assert.Single(board, row => row.IsCurrentPupil).Id);
        Assert.Equal(second, board[^1].Id);

        // Reduces a row to the values under test, so that whole tuples can be compared in one
        // assertion.
        static (string, int, int, int) SummaryOf(PupilScoreRow row) => (row.Id, row.Points, row.RightPercent, row.Rank);
    }

    /// <summary>
    /// Both cases lie exactly on a half, where .NET's default rounding goes to the even neighbour
    /// and would give 2 and 12.
    /// </summary>
    [Fact]
    public void Halves_in_event_scores_are_rounded_up()
    {
        // 5 points shared by 2 pupils is 2.5, which becomes 3. The row is built from text columns,
        // of which only those at index 6 and 8 matter here.
        Assert.Equal(3, new ClassScoreRow(["", "", "", "", "", "", "2", "", "5"]).AveragePoints);
        // 1 right answer of 8 is 12.5%, which becomes 13.
        Assert.Equal(13, new EventScore(0, 0, 0, CorrectCount: 1, AnsweredCount: 8).PercentCorrect);
    }

    [Fact]
    public async Task Pupils_with_equal_points_share_a_rank()
    {
        var (teacher, huda) = await school.SignIn("huda");
        var classId = ClassIdOf("salma");
        await teacher.SendRequest("InsertEvent", EventFields(huda, "new", school.Now, school.Now.AddDays(2), classId));
        // The points are not in descending order, so a board sorted by pupil id would fail: the
        // first pupil earns 6 and must come third.
        foreach (var (index, points) in new[] { 6, 8, 8, 5 }.Index())
        {
            var (pupil, id) = await school.SignIn(UsernameOf(classId, index));
            await pupil.SendPracticeResult(id, 942, 10, points);
        }
        // The points sort to 8, 8, 6, 5. The two pupils with 8 share rank 1, rank 2 is skipped,
        // and pupils without points follow with rank 0. Only the first six rows are compared, so
        // the class may be larger.
        Assert.Equal(
            [1, 1, 3, 4, 0, 0],
            (await teacher.FetchRows<PupilScoreRow>("StudentsEventClass", ("EventID", EventIdOf("new")), ("Classid", classId)))
                .Select(row => row.Rank)
                .Take(6)
        );
    }

    [Fact]
    public async Task Classes_with_no_one_and_two_hundred_pupils_can_compete()
    {
        // Points from earlier in the week could use up part of the weekly limit that the expected
        // 30 points depend on.
        school.Now = school.Now.AddDays(7); // begins a new week, in which nobody has earned points yet
        // The ids are used by position below: 0 is the empty class, 1 gets a single pupil and 2
        // gets two hundred.
        var classes = school
            .Query("INSERT INTO classes (school_id, grade, name) VALUES (1, 4, 'none'), (1, 4, 'one'), (1, 4, 'many') RETURNING id")
            .ConvertAll(row => row[0]);
        var (supervisor, rania) = await school.SignIn("rania");
        Assert.Equal(
            "ok",
            await supervisor.SendRequest(
                "InsertEvent",
                EventFields(rania, "new", school.Now, school.Now.AddDays(2), string.Join(',', classes))
            )
        );
        var (pupil, salma) = await school.SignIn("salma");
        // Creates pupils 5001 to 5200, each with one practice of 10 questions and id % 10 right
        // answers. Each score from 0 to 9 therefore occurs 20 times; pupil 5013, for example, gets
        // 3 points. The move of salma must come before her result is sent, because points belong
        // to the class in which they are earned.
        school.Query(
            $"""
            UPDATE pupils SET class_id = {classes[1]} WHERE id = {salma};
            WITH RECURSIVE n(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM n WHERE n < 200)
            INSERT INTO accounts (id, type, display_name, school_id, created) SELECT 5000 + n, 3, 'p' || n, 1, '2026-01-01 00:00:00' FROM n;
            INSERT INTO pupils (id, grade, class_id) SELECT id, 4, {classes[2]} FROM accounts WHERE id > 5000;
            INSERT INTO practices (pupil_id, type, grade, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
                SELECT id, 1, 4, 10 * (id % 10), 10, id % 10, 10 - id % 10, 60, id % 10, 0, '{Times.Format(school.Now)}', id, class_id
                FROM pupils WHERE id > 5000;
            """
        );
        await pupil.SendPracticeResult(salma, 942, 200, 200); // a lesson earns at most 30 points in a week, even for 200 right answers

        // The large class has 20 × (0 + 1 + … + 9) = 900 points. It ranks first although its
        // average of 4.5 is far below the 30 of the single pupil, so totals decide the rank. The
        // empty class is still listed, with rank 0.
        Assert.Equal(
            [$"{classes[2]} 200 1 900", $"{classes[1]} 1 2 30", $"{classes[0]} 0 0 0"],
            (await supervisor.FetchRows<ClassScoreRow>("EventScoresClasses", ("EventID", EventIdOf("new")))).Select(row =>
                $"{row.ClassId} {row.PupilCount} {row.Rank} {row.Points}"
            )
        );
        // The parameter is a position in the classes list, not a database id.
        async Task<IEnumerable<int>> FetchRanks(int classId) =>
            (
                await supervisor.FetchRows<PupilScoreRow>(
                    "StudentsEventClass",
                    ("EventID", EventIdOf("new")),
                    ("Classid", classes[classId])
                )
            ).Select(row => row.Rank);
        Assert.Empty(await FetchRanks(0));
        Assert.Equal([1], await FetchRanks(1));
        // The 180 pupils with points form nine groups of 20, with ranks 1, 21, 41 and so on up to
        // 161. Integer division gives each group its first position: for i = 25, 25 / 20 * 20 + 1
        // is 21. The 20 pupils with no points come last with rank 0.
        Assert.Equal([.. Enumerable.Range(0, 180).Select(i => i / 20 * 20 + 1), .. Enumerable.Repeat(0, 20)], await FetchRanks(2));
        // Correct replies are not enough: the test also fails if anything was written to the log
        // along the way.
        Assert.Empty(school.Log);
    }

    [Fact]
    public async Task Nobody_reads_or_changes_another_schools_event()
    {
        // Moves the existing events to a second school, while the accounts that sign in below stay
        // where they are.
        school.Query(
            """
            INSERT INTO schools (id, name) VALUES (2, 'other');
            UPDATE events SET school_id = 2;
            """
        );
        var id = school.Query("SELECT max(id) FROM events")[0][0];
        var classId = ClassIdOf("salma");
        // Taken after the update above, so that the change of school is already part of the state
        // to be preserved.
        var before = school.DumpDatabase();
        // A supervisor may change events that others created within the school, so a refusal here
        // comes from the school and not from the role.
        var (supervisor, rania) = await school.SignIn("rania");
        var (pupil, salma) = await school.SignIn("salma");
        (TestClient, string, (string, string)[])[] requests =
        [
            (supervisor, "EventScoresClasses", []),
            (supervisor, "TopStudentsEvent", []),
            (supervisor, "StudentsEventClass", [("Classid", classId)]),
            (supervisor, "DropEvent", []),
            (supervisor, "Change_event_status", [("EventsID", id), ("isactive", "0")]),
            (supervisor, "UpdateEvent", [.. EventFields(rania, "mine", school.Now, school.Now.AddDays(2), classId), ("EventsID", id)]),
            (pupil, "EventScoresClasses", []),
            (pupil, "TopStudentsEventForStudent", [("Student_ID", salma)]),
            (pupil, "EventClassStudents", [("Classid", classId), ("accid", salma)]),
        ];
        // EventID is added to each request; the two scripts that take the id as EventsID elsewhere
        // carry that field as well. The exact text matters, because another error could hide a
        // missing permission check.
        foreach (var (client, script, fields) in requests)
            Assert.Equal("error: not allowed", await client.SendRequest(script, [("EventID", id), .. fields]));
        // Only the line of the events table is compared, so changes that signing in makes to other
        // tables don't matter.
        Assert.Equal(
            before.Split('\n').Single(line => line.StartsWith("events:")),
            school.DumpDatabase().Split('\n').Single(line => line.StartsWith("events:"))
        );
    }

    [Fact]
    public async Task Only_staff_with_permission_changes_an_event()
    {
        const string refused = "error: not allowed";
        var (teacher, huda) = await school.SignIn("huda");
        var (supervisor, rania) = await school.SignIn("rania");
        var classId = ClassIdOf("salma");
        // A class that this teacher may not choose for a new event, as the first refusal below
        // shows, but the supervisor may.
        var foreign = school.Query("SELECT id FROM classes WHERE grade = 2")[0][0];
        DateTime from = school.Now,
            to = from.AddDays(2);
        Assert.Equal(refused, await teacher.SendRequest("InsertEvent", EventFields(huda, "new", from, to, foreign)));
        // Input errors: an end before the start, a blank name and a class list of "null". Only the
        // beginning of the reply is checked, as these are not refusals of permission.
        Assert.StartsWith("error", await teacher.SendRequest("InsertEvent", EventFields(huda, "new", to, from, classId)));
        Assert.StartsWith("error", await teacher.SendRequest("InsertEvent", EventFields(huda, " ", from, to, classId)));
        Assert.StartsWith("error", await teacher.SendRequest("InsertEvent", EventFields(huda, "new", from, to, "null")));
        Assert.Equal("ok", await teacher.SendRequest("InsertEvent", EventFields(huda, "new", from, to, classId)));
        // The name is taken even though a different account asks for it.
        Assert.Contains(
            EventEndpoints.NameTaken,
            await supervisor.SendRequest("InsertEvent", EventFields(rania, "new", from, to, classId))
        );
        var id = EventIdOf("new");
        // The join with event_classes makes the snapshot cover the chosen classes too, so a
        // refused request that changed only those would still be noticed.
        string ReadEvents() =>
            string.Join("|", school.Query("SELECT * FROM events JOIN event_classes ON event_id = id").Select(row => string.Join(",", row)));
        var before = ReadEvents();

        // The administrator is among those refused: that role gives no right to events.
        foreach (var stranger in new[] { "karim", "admin", "salma", "ali" })
        {
            var (client, me) = await school.SignIn(stranger);
            Assert.Equal(
                refused,
                await client.SendRequest("UpdateEvent", [.. EventFields(me, "other", from, to, classId), ("EventsID", id)])
            );
            Assert.Equal(refused, await client.SendRequest("Change_event_status", ("EventsID", id), ("isactive", "0")));
            Assert.Equal(refused, await client.SendRequest("DropEvent", ("EventID", id)));
            // The test makes no statement on whether karim may create events.
            if (stranger != "karim")
                Assert.Equal(refused, await client.SendRequest("InsertEvent", EventFields(me, "other", from, to, classId)));
        }
        var (pupil, salma) = await school.SignIn("salma");
        Assert.Equal(refused, await pupil.SendRequest("TopStudentsEvent", ("EventID", id)));
        // The event and class are the pupil's own, so what gets this refused is the accid of
        // someone else.
        Assert.Equal(refused, await pupil.SendRequest("EventClassStudents", ("EventID", id), ("Classid", classId), ("accid", huda)));
        // A client that never signed in gets the session error instead of the refusal.
        Assert.Equal("error: session", await school.CreateClient().SendRequest("UpdateResultsEvents", ("EventsID", "")));
        var (parent, _) = await school.SignIn("ali");
        Assert.Equal(refused, await parent.SendRequest("EventScoresClasses", ("EventID", id)));
        Assert.Equal(before, ReadEvents());

        Assert.Contains(await pupil.FetchRows("GetEventsForStudnt", ("accid", salma)), row => row[0] == id);
        // The event keeps the name "new" here, so its own name must not count as taken. The
        // supervisor also adds the class that the teacher could not choose.
        Assert.Equal(
            "ok",
            await supervisor.SendRequest("UpdateEvent", [.. EventFields(rania, "new", from, to, $"{classId},{foreign}"), ("EventsID", id)])
        );
        // Works only after the supervisor's update: the class is now already part of the event, so
        // the teacher may keep it while renaming.
        Assert.Equal(
            "ok",
            await teacher.SendRequest("UpdateEvent", [.. EventFields(huda, "newer", from, to, $"{classId},{foreign}"), ("EventsID", id)])
        );
        Assert.Equal("ok", await supervisor.SendRequest("Change_event_status", ("EventsID", id), ("isactive", "0")));
        // The same request listed the event before it was made inactive, so the status alone
        // accounts for the difference.
        Assert.DoesNotContain(await pupil.FetchRows("GetEventsForStudnt", ("accid", salma)), row => row[0] == id);
        var others = school.Query($"SELECT id FROM events WHERE account_id <> {huda}")[0][0];
        // One event of another account in the list is enough for a refusal, even though the
        // teacher may change the other one.
        Assert.Equal(refused, await teacher.SendRequest("Change_event_status", ("EventsID", $"{id},{others}"), ("isactive", "1")));
        Assert.Equal("ok", await teacher.SendRequest("DropEvent", ("EventID", id)));
    }

    [Fact]
    public async Task An_event_keeps_its_name_in_both_languages_until_it_is_renamed()
    {
        var (teacher, huda) = await school.SignIn("huda");
        // Finds the event by its picture, since the name depends on the language. The language
        // stays set on the client, so a rename that follows is sent in the language of the last
        // fetch.
        async Task<EventRow> FetchMarathon(string language)
        {
            teacher.Language = language;
            return (await teacher.FetchRows<EventRow>("GetEvents", ("accountId", huda))).First(row => row.PictureNumber == 3);
        }
        var marathon = await FetchMarathon("en");
        Assert.Equal("Maths marathon", marathon.Name);
        // Sends the other fields back unchanged, so that only the name can differ. The picture
        // must stay 3 or FetchMarathon would no longer find the event.
        async Task RenameEvent(string name) =>
            Assert.Equal(
                "ok",
                await teacher.SendRequest(
                    "UpdateEvent",
                    [
                        ("EventsID", marathon.Id),
                        ("accId", huda),
                        ("EventName", name),
                        ("StartDateTime°", Times.Format(marathon.StartTime)),
                        ("EndDateTime°", Times.Format(marathon.EndTime)),
                        ("avatar", "3"),
                        ("newClass", marathon.ClassId),
                    ]
                )
            );
        // The client is still set to English, so this saves the name just as it was shown, and the
        // Arabic name must survive.
        await RenameEvent("Maths marathon");
        Assert.Equal("ماراثون الرياضيات", (await FetchMarathon("ar")).Name);
        // Now the client is set to Arabic and the name really changes, so the new name replaces
        // the English one as well.
        await RenameEvent("سباق");
        Assert.Equal("سباق", (await FetchMarathon("en")).Name);
    }
}
