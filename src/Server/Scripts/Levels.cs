using System.Globalization;

namespace Vantoq.Server;

/// <summary>Points, ranks and levels.</summary>
static class Levels
{
    public static readonly Script[] Scripts =
    [
        new(LevelEndpoints.PointsAndLevel, Who.Pupil("StdID"), PointsAndLevel),
        new(LevelEndpoints.Names, Who.Any, Names),
        new(LevelEndpoints.Periods, Who.Pupil("Student_ID"), PeriodsWithLevel),
        new(LevelEndpoints.Group, Who.Pupil("Student_ID"), r => Group(r, Periods.Current(r.Db))),
        new(LevelEndpoints.GroupOfPeriod, Who.Pupil("Student_ID"), r => Group(r, r.Number("LeaderBoard_ID"))),
        new(LevelEndpoints.TimeLeft, Who.Any, r => TimeLeft(r, Periods.Current(r.Db))),
        new(LevelEndpoints.EndPeriod, Who.Quality, r =>
            Periods.End(r.Db, r.Now) ? "ok" : throw new Refusal("nobody has earned points yet")
        ),
    ];

    static Reply PointsAndLevel(Request r)
    {
        var period = Periods.Current(r.Db);
        var (now, before) = Standings(r, period);
        var pupil = now.Of(r.Number("StdID"));
        var level = LevelGroups.Of(pupil, now, r.Db, r.English);
        // a school's pupil sees its place in the level group, a child at home the one in its class
        var badge = r.Me.Type == AccountType.Pupil ? now.RankInGroup(pupil) : now.RankInClass(pupil);
        return new Reply().Row(
            period,
            pupil.Points == 0 ? -1 : pupil.Points,
            now.RankInCountry(pupil),
            pupil.Level == 0 ? "nodata@1" : $"{level.Name.Without("@")}@{level.Id}",
            before.RankInGroup(before.Of(pupil.Pupil)),
            $"{level.Up}@{level.Down}",
            now.GroupSize(pupil),
            now.RankInGroup(pupil),
            level.FullSize,
            badge,
            level.Colour
        );
    }

    /// <summary>The rankings of a period and of the one before.</summary>
    static (Standings Now, Standings Before) Standings(Request r, long period) =>
        (r.School.Standings.In(r.Db, period), r.School.Standings.In(r.Db, Periods.Before(r.Db, period)));

    static Reply Names(Request r) => r.Db.Read($"SELECT id, {r.NameOf($"levels")}, full_size, up, down, colour FROM levels ORDER BY id");

    /// <summary>The running one comes last; a clock that was wrong may have opened later ones.</summary>
    static Reply PeriodsWithLevel(Request r) =>
        r.Db.Read(
            $"""
            SELECT m.level_id, t.id, t.runs, date(t.ends, '-1 second', '+1 day'), date(t.starts)
            FROM level_members m JOIN periods t ON t.id = m.period_id JOIN accounts a ON a.id = m.pupil_id
            WHERE a.id = {r.Number("Student_ID")} AND t.starts <= (SELECT starts FROM periods WHERE runs)
                AND (t.runs OR {Periods.HadSchool($"a.school_id")})
            ORDER BY t.starts
            """
        );

    static Reply Group(Request r, long period)
    {
        var standings = r.School.Standings.In(r.Db, period);
        var group = standings.Of(r.Number("Student_ID")).Group;
        List<Standing> members = [.. standings.All.Where(member => member.Group == group && group != 0)];
        var people = People(r, members.Select(member => member.Pupil));
        var reply = new Reply();
        foreach (var member in members)
        {
            var person = people[member.Pupil];
            reply.Row(member.Pupil, person[1], person[3], person[2], member.Points, member.Level, person[4], standings.HasHolidays(member));
        }
        return reply;
    }

    /// <summary>
    /// Id, name, avatar, whether it is a school's pupil, and whether it has left since. A closed account is no longer named. Anybody can register a family:
    /// it reads no names but its own, and nobody else reads what it calls its children.
    /// </summary>
    public static Dictionary<long, Row> People(Request r, IEnumerable<long> pupils)
    {
        var people = r.Db.Read(
            $"""
            SELECT a.id, iif(a.deleted IS NULL AND (a.school_id = {r.Me.School} OR {r.Me.Id} IN (a.id, p.parent_id)
                    OR p.parent_id = (SELECT parent_id FROM pupils WHERE id = {r.Me.Id})), {r.NameOfPerson($"a")}, {NoName.ForReader}),
                a.avatar, a.type = {AccountType.Pupil}, NOT a.active
            FROM accounts a LEFT JOIN pupils p ON p.id = a.id WHERE a.id IN {pupils}
            """
        );
        return people.ToDictionary(row => row.Number(0));
    }

    /// <summary>Days, hours and minutes until a period ends.</summary>
    public static string TimeLeft(Request r, long period)
    {
        var left = r.Db.Text($"SELECT ends FROM periods WHERE id = {period}") is { Length: > 0 } end
            ? Times.Read(end) - r.Now
            : TimeSpan.Zero;
        return left <= TimeSpan.Zero ? "0!0!0" : string.Create(CultureInfo.InvariantCulture, $"{left.Days}!{left.Hours}!{left.Minutes}");
    }

    /// <summary>The row about the pupil itself that several replies end with: points, ranks and level of the running period.</summary>
    public static Reply Badge(this Reply reply, Request r, long pupil) =>
        reply.Section("User_LeaderBoard_Data").Row([.. Badge(r, pupil, Periods.Current(r.Db))]);

    public static IEnumerable<object?> Badge(Request r, long pupil, long period)
    {
        var (now, before) = Standings(r, period);
        var mine = now.Of(pupil);
        var level = LevelGroups.Of(mine, now, r.Db, r.English);
        var account = r.Db.First(
            $"SELECT {r.NameOfPerson($"accounts")}, avatar, type = {AccountType.Pupil} FROM accounts WHERE id = {pupil}"
        )!;
        return
        [
            pupil,
            account[0],
            account[1],
            mine.Points == 0 ? -1 : mine.Points,
            now.RankInCountry(mine),
            mine.School == null ? 0 : now.Rank(mine, s => s.School == mine.School),
            mine.School == null ? 0 : now.Rank(mine, s => s.School == mine.School && s.Grade == mine.Grade),
            now.RankInClass(mine),
            period,
            account[2],
            mine.Level == 0
                ? "0@-1@-1@-1"
                : string.Create(CultureInfo.InvariantCulture, $"{level.Id}@{level.FullSize}@{level.Up}@{level.Down}"),
            now.RankInGroup(mine),
            before.RankInGroup(before.Of(pupil)),
            now.GroupSize(mine),
            level.Colour,
        ];
    }
}
