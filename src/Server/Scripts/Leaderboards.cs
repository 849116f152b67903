namespace Vantoq.Server;

/// <summary>The script for leaderboards: the pupils with most points in a period, by country, school, grade or class.</summary>
static class Leaderboards
{
    static readonly AccessRule forStaff = AllowedCallers.SchoolStaff.And("about no pupil in particular", r =>
        r.NumberOf("studentID") == -1
    );
    public static readonly Script[] Scripts =
    [
        new(LevelEndpoints.Leaderboard, forStaff.Or(AllowedCallers.RelatedToPupil("studentID")), GetLeaderboard),
    ];

    /// <summary>Whether a staff member requests the leaderboard without naming a pupil.</summary>
    static bool IsStaffView(Request r) => forStaff.Allows(r);

    /// <summary>Returns a leaderboard. The program drops empty fields of this reply, so missing values are sent as "-" or -1.</summary>
    static Reply GetLeaderboard(Request r)
    {
        var pupilId = IsStaffView(r) ? r.Me.Id : r.NumberOf("studentID");
        // type 2 is the leaderboard of the last earlier period in which the school earned points; all others show the current period
        var periodId =
            r.TextOf("leaderBoardType") == "2"
                ? Periods.LastIdWithPoints(r.Db, r.Db.QueryFirst($"SELECT school_id FROM accounts WHERE id = {pupilId}")?.NumberOrNullAt(0))
                : Periods.CurrentId(r.Db);
        var standings = r.School.Standings.Get(r.Db, periodId);
        var periodRow = r.Db.QueryFirst($"SELECT date(starts), date(ends, '-1 second', '+1 day'), ends FROM periods WHERE id = {periodId}");
        var isListed =
            IsStaffView(r) ? CreateFilterForStaff(r, periodId)
            : standings.StandingOf(pupilId) is { Points: > 0 } ownStanding ? CreateFilterForPupil(r, ownStanding)
            : periodRow != null && FindStandingWithoutPoints(r, pupilId, Times.Parse(periodRow[2])) is { } standingWithoutPoints
                ? CreateFilterForPupil(r, standingWithoutPoints)
            : _ => false;

        List<PupilStanding> listedStandings = [.. standings.Entries.Where(standing => standing.Points > 0 && isListed(standing))];
        var (peopleById, classNames) = (Levels.FindPeopleById(r, listedStandings.Select(standing => standing.PupilId)), ReadClassNames(r));
        var reply = new Reply()
            .AddSection("RemainingTime_Data")
            .AddRow(Levels.FormatRemainingTime(r, periodId), periodRow?[1] ?? "-", periodRow?[0] ?? "-")
            .AddSection("LeaderBoard_Data");
        foreach (var standing in listedStandings)
        {
            // columns: 1 name, 2 avatar, 3 whether the pupil belongs to a school, 4 whether it has left
            var person = peopleById[standing.PupilId];
            reply.AddRow(
                standing.PupilId,
                person[2],
                person[1],
                standing.Points,
                standing.CountryId,
                standing.SchoolId ?? -1,
                standing.Grade,
                classNames.GetValueOrDefault(standing.ClassId ?? -1, "-"),
                standing.ClassId ?? -1,
                person[3],
                person[4]
            );
        }
        reply
            .AddSection("User_LeaderBoard_Data")
            .AddRow([
                .. Levels.GetPointsColumns(r, pupilId, periodId).Take(11),
                r.Db.QueryNumber($"SELECT sum(points) FROM practices WHERE pupil_id = {pupilId}"),
            ]);
        return IsStaffView(r) ? reply.AddClassesAndGrades(r) : reply;
    }

    static LeaderboardFilter ReadFilter(Request r) =>
        (LeaderboardFilter)r.NumberOf("filter") is var filter && Enum.IsDefined(filter)
            ? filter
            : throw new RequestRefusedException($"{RefusalReasons.NotFound} filter");

    static Func<PupilStanding, bool> CreateFilterForPupil(Request r, PupilStanding ownStanding) =>
        ReadFilter(r) switch
        {
            LeaderboardFilter.Country => standing => standing.CountryId == ownStanding.CountryId && standing.Grade == ownStanding.Grade,
            LeaderboardFilter.School => standing => ownStanding.SchoolId != null && standing.SchoolId == ownStanding.SchoolId,
            LeaderboardFilter.Grade => standing =>
                ownStanding.SchoolId != null && standing.SchoolId == ownStanding.SchoolId && standing.Grade == ownStanding.Grade,
            _ => standing => ownStanding.ClassId != null && standing.ClassId == ownStanding.ClassId,
        };

    /// <summary>Returns the standing of a pupil without points; null if the pupil wasn't active at the period's end.</summary>
    static PupilStanding? FindStandingWithoutPoints(Request r, long pupilId, DateTime end)
    {
        var row = r.Db.QueryFirst(
            $"""
            SELECT a.country_id, p.grade, a.school_id, p.class_id FROM accounts a JOIN {Membership.ActiveAt(
                end,
                r.Now
            )} p ON p.pupil_id = a.id
            WHERE a.id = {pupilId}
            """
        );
        return row == null ? null : new(pupilId, 0, row.NumberAt(0), row.NumberAt(1), row.NumberOrNullAt(2), row.NumberOrNullAt(3), 0, 0);
    }

    static Func<PupilStanding, bool> CreateFilterForStaff(Request r, long periodId)
    {
        long? grade = ReadNumberOrAll(r, "grade"),
            classId = ReadNumberOrAll(r, "classid");
        var countryId = r.Db.QueryNumber($"SELECT country_id FROM accounts WHERE id = {r.Me.Id}");
        var visibleClassIds = (
            periodId == Periods.CurrentId(r.Db) ? Events.VisibleClassIdsOf(r) : ClassIdsOfPeriod(r, periodId)
        ).ToHashSet();
        return ReadFilter(r) switch
        {
            LeaderboardFilter.Country => standing => standing.CountryId == countryId && (grade == null || standing.Grade == grade),
            LeaderboardFilter.School => standing => standing.SchoolId == r.Me.SchoolId,
            LeaderboardFilter.Grade => standing => standing.SchoolId == r.Me.SchoolId && (grade == null || standing.Grade == grade),
            _ => standing =>
                standing.ClassId is { } pupilClassId
                && visibleClassIds.Contains(pupilClassId)
                && (classId == null || pupilClassId == classId),
        };
    }

    /// <summary>
    /// Returns the classes that staff can see in an earlier period. Teachers see the classes that they taught at the period's end, even if somebody
    /// else teaches these now.
    /// </summary>
    static List<long> ClassIdsOfPeriod(Request r, long periodId)
    {
        if (r.Me.Type != AccountType.Teacher)
            return r.Db.QueryNumberList($"SELECT id FROM classes WHERE school_id = {r.Me.SchoolId}");
        var end = r.Db.QueryText($"SELECT ends FROM periods WHERE id = {periodId}");
        return r.Db.QueryNumberList($"SELECT class_id FROM {Membership.TeachersAt($"{end}")} WHERE account_id = {r.Me.Id}");
    }

    static long? ReadNumberOrAll(Request r, string field) => r.TextOf(field) == "all" ? null : r.NumberOf(field);

    static Dictionary<long, string> ReadClassNames(Request r) =>
        r.Db.Query($"SELECT id, {r.LocalisedName($"classes")} FROM classes").ToDictionary(row => row.NumberAt(0), row => row[1]);

    /// <summary>Adds the classes and grades that staff can choose for the leaderboard.</summary>
    static Reply AddClassesAndGrades(this Reply reply, Request r)
    {
        var classes = r.Db.Query(
            $"""
            SELECT id, {r.LocalisedName($"classes")}, grade
            FROM classes WHERE id IN {Events.VisibleClassIdsOf(r)} ORDER BY grade, {r.LocalisedName($"classes")} COLLATE numbered
            """
        );
        reply.AddSection("Classes_Data").AddRows(classes).AddSection("Grades_Data");
        foreach (var grade in classes.Select(row => row.NumberAt(2)).Distinct())
            reply.AddRow(grade, "-");
        return reply;
    }
}
