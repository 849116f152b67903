namespace Vantoq.Server.Tests;

public class EventTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();
    public ValueTask InitializeAsync() => school.InitializeAsync();
    public ValueTask DisposeAsync() => school.DisposeAsync();

    (string, string)[] Event(string author, string name, DateTime starts, DateTime ends, string classes)
        => [("accId", author), ("EventName", name), ("StartDateTime°", Times.Text(starts)), ("EndDateTime°", Times.Text(ends)), ("schoolid", "1"),
            ("avatar", "2"), ("newClass", classes)];
    string ClassOf(string username) => school.Query($"SELECT class_id FROM pupils JOIN accounts a USING (id) WHERE username = '{username}'")[0][0];
    string IdOf(string name) => school.Query($"SELECT id FROM events WHERE name = '{name}'")[0][0];
    /// <summary>Somebody of the school's class, other than those named.</summary>
    string PupilOf(string group, int place) => school.Query($"SELECT username FROM pupils JOIN accounts a USING (id) WHERE class_id = {group} AND username <> 'salma' ORDER BY id")[place][0];

    [Fact]
    public async Task PointsStayWithTheClassInWhichTheyWereEarned()
    {
        var (teacher, huda) = await school.As("huda");
        var mine = ClassOf("salma");
        var other = school.Query($"SELECT id FROM classes WHERE grade = 4 AND id <> {mine}")[0][0];
        Assert.Equal("ok", await teacher.Ask("InsertEvent", Event(huda, "new", school.Now, school.Now.AddDays(2), $"{mine},{other}")));
        var id = IdOf("new");

        var (pupil, salma) = await school.As("salma");
        Assert.All(await teacher.Rows("EventScoresClasses", ("EventID", id)), row => Assert.Equal(["0", "0"], row[7..])); // nobody has a place yet
        await pupil.Practise(salma, 942, 10, 8, seconds: 1);
        var (friend, second) = await school.As(PupilOf(other, 0));
        await friend.Practise(second, 942, 10, 5, seconds: 1);
        var (administrator, admin) = await school.As("admin");
        Assert.Equal("ok", await administrator.Ask("UpdetDataStudnt", ("accid", salma), ("username", "salma"), ("Name", "S"), ("password°", ""),
            ("avtar", "1"), ("Classid", other), ("gredid", "4"), ("classChange", "1")));
        await pupil.Practise(salma, 942, 10, 7, seconds: 2);

        Assert.Equal([$"{other} 1 12", $"{mine} 2 8"], (await teacher.Rows("EventScoresClasses", ("EventID", id))).Select(row => $"{row[1]} {row[7]} {row[8]}"));
        Assert.Equal([salma, "15", "75", "1"], Short((await teacher.Rows("TopStudentsEvent", ("EventID", id)))[0]));
        Assert.Equal([salma, "8", "80", "1"], Short((await teacher.Rows("StudentsEventClass", ("EventID", id), ("Classid", mine)))[0]));

        // what is practised after the end doesn't count
        school.Now = school.Now.AddDays(2);
        await friend.Practise(second, 942, 10, 10, seconds: 3);
        var own = (await friend.Rows("TopStudentsEventForStudent", ("EventID", id), ("Student_ID", second)))[^1];
        Assert.Equal([second, "5", "50", "2"], Short(own));
        var board = await friend.Rows("EventClassStudents", ("EventID", id), ("Classid", other), ("accid", second));
        Assert.Equal(second, Assert.Single(board, row => row[9] == "1")[0]);
        Assert.Equal(second, board[^1][0]);

        static string[] Short(string[] row) => [row[0], .. row[6..9]];
    }

    [Fact]
    public async Task EqualPointsShareAPlace()
    {
        var (teacher, huda) = await school.As("huda");
        var group = ClassOf("salma");
        await teacher.Ask("InsertEvent", Event(huda, "new", school.Now, school.Now.AddDays(2), group));
        foreach (var (place, points) in new[] { 6, 8, 8, 5 }.Index())
        {
            var (pupil, id) = await school.As(PupilOf(group, place));
            await pupil.Practise(id, 942, 10, points);
        }
        Assert.Equal(["1", "1", "3", "4", "0", "0"], (await teacher.Rows("StudentsEventClass", ("EventID", IdOf("new")), ("Classid", group))).Select(row => row[8]).Take(6));
    }

    [Fact]
    public async Task OnlyThoseWithTheRightChangeAnEvent()
    {
        const string refused = "error: not allowed";
        var (teacher, huda) = await school.As("huda");
        var (supervisor, rania) = await school.As("rania");
        var group = ClassOf("salma");
        var foreign = school.Query("SELECT id FROM classes WHERE grade = 2")[0][0];
        DateTime from = school.Now, to = from.AddDays(2);
        Assert.Equal(refused, await teacher.Ask("InsertEvent", Event(huda, "new", from, to, foreign)));
        Assert.StartsWith("error", await teacher.Ask("InsertEvent", Event(huda, "new", to, from, group)));
        Assert.StartsWith("error", await teacher.Ask("InsertEvent", Event(huda, " ", from, to, group)));
        Assert.StartsWith("error", await teacher.Ask("InsertEvent", Event(huda, "new", from, to, "null")));
        Assert.Equal("ok", await teacher.Ask("InsertEvent", Event(huda, "new", from, to, group)));
        Assert.Contains(EventForms.NameTaken, await supervisor.Ask("InsertEvent", Event(rania, "new", from, to, group)));
        var id = IdOf("new");
        string Events() => string.Join("|", school.Query("SELECT * FROM events JOIN event_classes ON event_id = id").Select(row => string.Join(",", row)));
        var before = Events();

        foreach (var stranger in new[] { "karim", "admin", "salma", "ali" })
        {
            var (visitor, me) = await school.As(stranger);
            Assert.Equal(refused, await visitor.Ask("UpdateEvent", [.. Event(me, "other", from, to, group), ("EventsID", id)]));
            Assert.Equal(refused, await visitor.Ask("Change_event_status", ("EventsID", id), ("isactive", "0")));
            Assert.Equal(refused, await visitor.Ask("DropEvent", ("EventID", id)));
            if (stranger != "karim") Assert.Equal(refused, await visitor.Ask("InsertEvent", Event(me, "other", from, to, group)));
        }
        var (pupil, salma) = await school.As("salma");
        Assert.Equal(refused, await pupil.Ask("TopStudentsEvent", ("EventID", id)));
        Assert.Equal(refused, await pupil.Ask("EventClassStudents", ("EventID", id), ("Classid", group), ("accid", huda)));
        Assert.Equal("error: session", await school.Visitor().Ask("UpdateResultsEvents", ("EventsID", "")));
        var (parent, _) = await school.As("ali");
        Assert.Equal(refused, await parent.Ask("EventScoresClasses", ("EventID", id)));
        Assert.Equal(before, Events());

        Assert.Contains(await pupil.Rows("GetEventsForStudnt", ("accid", salma)), row => row[0] == id);
        Assert.Equal("ok", await supervisor.Ask("Change_event_status", ("EventsID", id), ("isactive", "0")));
        Assert.DoesNotContain(await pupil.Rows("GetEventsForStudnt", ("accid", salma)), row => row[0] == id);
        Assert.Equal("ok", await teacher.Ask("DropEvent", ("EventID", id)));
    }

    [Fact]
    public async Task AnEventKeepsItsNameInBothLanguagesUntilItGetsAnother()
    {
        var (teacher, huda) = await school.As("huda");
        async Task<string[]> Marathon(string language) { teacher.Language = language; return (await teacher.Rows("GetEvents", ("accountId", huda))).First(row => row[6] == "3"); }
        var marathon = await Marathon("en");
        Assert.Equal("Maths marathon", marathon[1]);
        async Task Rename(string name) => Assert.Equal("ok", await teacher.Ask("UpdateEvent", [("EventsID", marathon[0]), ("accId", huda), ("EventName", name),
            ("StartDateTime°", marathon[4]), ("EndDateTime°", marathon[5]), ("avatar", "3"), ("newClass", marathon[8])]));
        await Rename("Maths marathon");
        Assert.Equal("ماراثون الرياضيات", (await Marathon("ar"))[1]);
        await Rename("سباق");
        Assert.Equal("سباق", (await Marathon("en"))[1]);
    }
}
