using System.Globalization;

namespace Vantoq.Server;

/// <summary>Scripts for points, ranks and levels.</summary>
static class Levels
{
    public static readonly Script[] Scripts =
    [
        new(LevelEndpoints.PointsAndLevel, AllowedCallers.RelatedToPupil("StdID"), GetPointsAndLevel),
        new(LevelEndpoints.LevelNames, AllowedCallers.SignedIn, GetLevelNames),
        new(LevelEndpoints.Periods, AllowedCallers.RelatedToPupil("Student_ID"), GetPeriodsWithLevel),
        new(LevelEndpoints.LevelGroup, AllowedCallers.RelatedToPupil("Student_ID"), r => GetGroupMembers(r, Periods.CurrentId(r.Db))),
        new(LevelEndpoints.LevelGroupOfPeriod, AllowedCallers.RelatedToPupil("Student_ID"), r =>
            GetGroupMembers(r, r.NumberOf("LeaderBoard_ID"))
        ),
        new(LevelEndpoints.RemainingTime, AllowedCallers.SignedIn, r => FormatRemainingTime(r, Periods.CurrentId(r.Db))),
        new(LevelEndpoints.EndPeriod, AllowedCallers.QuestionStaff, r =>
            Periods.EndCurrent(r.Db, r.Now) ? "ok" : throw new RequestRefusedException("nobody has earned points yet")
        ),
    ];

    /// <summary>Returns a pupil's points, ranks and level, in the columns of <see cref="PointsAndLevelRow"/>.</summary>
    static Reply GetPointsAndLevel(Request r)
    {
        var periodId = Periods.CurrentId(r.Db);
        var (current, previous) = GetCurrentAndPreviousStandings(r, periodId);
        var standing = current.StandingOf(r.NumberOf("StdID"));
        var level = LevelGroups.LevelOf(standing, current, r.Db, r.IsEnglish);
        // a school's pupil sees its place in the level group; other callers see the pupil's place in its class
        var badgeRank = r.Me.Type == AccountType.Pupil ? current.RankInGroup(standing) : current.RankInClass(standing);
        return new Reply().AddRow(
            periodId,
            standing.Points == 0 ? -1 : standing.Points,
            current.RankInCountry(standing),
            // the level's name and id; "nodata@1" for pupils without a level
            standing.LevelId == 0
                ? "nodata@1"
                : $"{level.Name.WithoutSeparators("@")}@{level.Id}",
            previous.RankInGroup(previous.StandingOf(standing.PupilId)),
            $"{level.RisingPlaces}@{level.FallingPlaces}",
            current.GroupSizeOf(standing),
            current.RankInGroup(standing),
            level.FullGroupSize,
            badgeRank,
            level.Colour
        );
    }

    /// <summary>Returns the standings of a period and of the one before it.</summary>
    static (PeriodStandings Current, PeriodStandings Previous) GetCurrentAndPreviousStandings(Request r, long periodId) =>
        (r.School.Standings.Get(r.Db, periodId), r.School.Standings.Get(r.Db, Periods.PreviousId(r.Db, periodId)));

    static Reply GetLevelNames(Request r) =>
        r.Db.Query($"SELECT id, {r.LocalisedName($"levels")}, full_size, up, down, colour FROM levels ORDER BY id");

    /// <summary>
    /// Returns the periods in which the pupil had a level, oldest first. Earlier periods in which nobody of the school earned points are left out,
    /// and so are periods after the current one, since only a wrong clock can have created them.
    /// </summary>
    static Reply GetPeriodsWithLevel(Request r) =>
        r.Db.Query(
            $"""
            SELECT m.level_id, t.id, t.runs, date(t.ends, '-1 second', '+1 day'), date(t.starts)
            FROM level_members m JOIN periods t ON t.id = m.period_id JOIN accounts a ON a.id = m.pupil_id
            WHERE a.id = {r.NumberOf("Student_ID")} AND t.starts <= (SELECT starts FROM periods WHERE runs)
                AND (t.runs OR {Periods.HasPointsCondition($"a.school_id")})
            ORDER BY t.starts
            """
        );

    static Reply GetGroupMembers(Request r, long periodId)
    {
        var standings = r.School.Standings.Get(r.Db, periodId);
        var groupNumber = standings.StandingOf(r.NumberOf("Student_ID")).GroupNumber;
        List<PupilStanding> members = [.. standings.Entries.Where(member => member.GroupNumber == groupNumber && groupNumber != 0)];
        var peopleById = FindPeopleById(r, members.Select(member => member.PupilId));
        var reply = new Reply();
        foreach (var member in members)
        {
            // columns: 1 name, 2 avatar, 3 whether the pupil belongs to a school, 4 whether it has left
            var person = peopleById[member.PupilId];
            reply.AddRow(
                member.PupilId,
                person[1],
                person[3],
                person[2],
                member.Points,
                member.LevelId,
                person[4],
                standings.HasHolidays(member)
            );
        }
        return reply;
    }

    /// <summary>
    /// Returns each pupil's id, name and avatar, whether it belongs to a school, and whether it has left. The caller gets only names from its own
    /// school or family. A placeholder replaces all other names, and the names of deleted accounts.
    /// </summary>
    public static Dictionary<long, Row> FindPeopleById(Request r, IEnumerable<long> pupilIds)
    {
        var people = r.Db.Query(
            $"""
            SELECT a.id, iif(a.deleted IS NULL AND (a.school_id = {r.Me.SchoolId} OR {r.Me.Id} IN (a.id, p.parent_id)
                    OR p.parent_id = (SELECT parent_id FROM pupils WHERE id = {r.Me.Id})), {r.LocalisedPersonName(
                $"a"
            )}, {HiddenName.Placeholder}),
                a.avatar, a.type = {AccountType.Pupil}, NOT a.active
            FROM accounts a LEFT JOIN pupils p ON p.id = a.id WHERE a.id IN {pupilIds}
            """
        );
        return people.ToDictionary(row => row.NumberAt(0));
    }

    /// <summary>Returns the time until a period ends: days, hours and minutes, such as "3!5!20".</summary>
    public static string FormatRemainingTime(Request r, long periodId)
    {
        var remaining = r.Db.QueryText($"SELECT ends FROM periods WHERE id = {periodId}") is { Length: > 0 } end
            ? Times.Parse(end) - r.Now
            : TimeSpan.Zero;
        return remaining <= TimeSpan.Zero
            ? "0!0!0"
            : string.Create(CultureInfo.InvariantCulture, $"{remaining.Days}!{remaining.Hours}!{remaining.Minutes}");
    }

    /// <summary>Adds a section with a pupil's points, ranks and level in the current period. Several replies contain this section.</summary>
    public static Reply AddPointsSection(this Reply reply, Request r, long pupilId) =>
        reply.AddSection("User_LeaderBoard_Data").AddRow([.. GetPointsColumns(r, pupilId, Periods.CurrentId(r.Db))]);

    /// <summary>Returns a pupil's points, ranks and level in a period, in the columns of <see cref="PointsRow"/>.</summary>
    public static IEnumerable<object?> GetPointsColumns(Request r, long pupilId, long periodId)
    {
        var (current, previous) = GetCurrentAndPreviousStandings(r, periodId);
        var standing = current.StandingOf(pupilId);
        var level = LevelGroups.LevelOf(standing, current, r.Db, r.IsEnglish);
        var account = r.Db.QueryFirst(
            $"SELECT {r.LocalisedPersonName($"accounts")}, avatar, type = {AccountType.Pupil} FROM accounts WHERE id = {pupilId}"
        )!;
        return
        [
            pupilId,
            account[0],
            account[1],
            standing.Points == 0 ? -1 : standing.Points,
            current.RankInCountry(standing),
            standing.SchoolId == null ? 0 : current.RankAmong(standing, other => other.SchoolId == standing.SchoolId),
            standing.SchoolId == null
                ? 0
                : current.RankAmong(standing, other => other.SchoolId == standing.SchoolId && other.Grade == standing.Grade),
            current.RankInClass(standing),
            periodId,
            account[2],
            standing.LevelId == 0
                ? "0@-1@-1@-1"
                : string.Create(
                    CultureInfo.InvariantCulture,
                    $"{level.Id}@{level.FullGroupSize}@{level.RisingPlaces}@{level.FallingPlaces}"
                ),
            current.RankInGroup(standing),
            previous.RankInGroup(previous.StandingOf(pupilId)),
            current.GroupSizeOf(standing),
            level.Colour,
        ];
    }
}
