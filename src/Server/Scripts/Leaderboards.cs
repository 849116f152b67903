namespace Vantoq.Server;

/// <summary>Who has earned most points in a period: in the country, the school, the grade or the class.</summary>
static class Leaderboards
{
    static readonly AccessRule forStaff = Who.SchoolStaff.And("about no pupil in particular", r => r.Number("studentID") == -1);
    public static readonly Script[] Scripts = [new(LevelEndpoints.Leaderboard, forStaff.Or(Who.Pupil("studentID")), Board)];

    /// <summary>Staff asks for no pupil in particular.</summary>
    static bool IsStaff(Request r) => forStaff.Allows(r);

    /// <summary>The program drops empty fields of this reply, so missing values travel as "-" or -1.</summary>
    static Reply Board(Request r)
    {
        var pupil = IsStaff(r) ? r.Me.Id : r.Number("studentID");
        var period =
            r.Text("leaderBoardType") == "2"
                ? Periods.Last(r.Db, r.Db.First($"SELECT school_id FROM accounts WHERE id = {pupil}")?.NumberOrNone(0))
                : Periods.Current(r.Db);
        var standings = r.School.Standings.In(r.Db, period);
        var days = r.Db.First($"SELECT date(starts), date(ends, '-1 second', '+1 day'), ends FROM periods WHERE id = {period}");
        var competes =
            IsStaff(r) ? ForStaff(r, period)
            : standings.Of(pupil) is { Points: > 0 } own ? With(r, own)
            : days != null && Newcomer(r, pupil, Times.Read(days[2])) is { } newcomer ? With(r, newcomer)
            : _ => false;

        List<Standing> board = [.. standings.All.Where(standing => standing.Points > 0 && competes(standing))];
        var (people, classes) = (Levels.People(r, board.Select(one => one.Pupil)), ClassNames(r));
        var reply = new Reply()
            .Section("RemainingTime_Data")
            .Row(Levels.TimeLeft(r, period), days?[1] ?? "-", days?[0] ?? "-")
            .Section("LeaderBoard_Data");
        foreach (var one in board)
        {
            var person = people[one.Pupil];
            reply.Row(
                one.Pupil,
                person[2],
                person[1],
                one.Points,
                one.Country,
                one.School ?? -1,
                one.Grade,
                classes.GetValueOrDefault(one.Class ?? -1, "-"),
                one.Class ?? -1,
                person[3],
                person[4]
            );
        }
        reply
            .Section("User_LeaderBoard_Data")
            .Row([.. Levels.Badge(r, pupil, period).Take(11), r.Db.Number($"SELECT sum(points) FROM practices WHERE pupil_id = {pupil}")]);
        return IsStaff(r) ? reply.WithClasses(r) : reply;
    }

    static LeaderboardFilter Filter(Request r) =>
        (LeaderboardFilter)r.Number("filter") is var filter && Enum.IsDefined(filter)
            ? filter
            : throw new Refusal($"{Reasons.NoSuch} filter");

    static Func<Standing, bool> With(Request r, Standing own) =>
        Filter(r) switch
        {
            LeaderboardFilter.Country => one => one.Country == own.Country && one.Grade == own.Grade,
            LeaderboardFilter.School => one => own.School != null && one.School == own.School,
            LeaderboardFilter.Grade => one => own.School != null && one.School == own.School && one.Grade == own.Grade,
            _ => one => own.Class != null && one.Class == own.Class,
        };

    /// <summary>Where a pupil competes who has no points yet, or had none when the period ended. Null for one who wasn't active then.</summary>
    static Standing? Newcomer(Request r, long pupil, DateTime end)
    {
        var row = r.Db.First(
            $"""
            SELECT a.country_id, p.grade, a.school_id, p.class_id FROM accounts a JOIN {Membership.At(end, r.Now)} p ON p.pupil_id = a.id
            WHERE a.id = {pupil}
            """
        );
        return row == null ? null : new(pupil, 0, row.Number(0), row.Number(1), row.NumberOrNone(2), row.NumberOrNone(3), 0, 0);
    }

    static Func<Standing, bool> ForStaff(Request r, long period)
    {
        long? grade = Chosen(r, "grade"),
            group = Chosen(r, "classid");
        var country = r.Db.Number($"SELECT country_id FROM accounts WHERE id = {r.Me.Id}");
        var classes = (period == Periods.Current(r.Db) ? Events.ClassesOf(r) : ClassesThen(r, period)).ToHashSet();
        return Filter(r) switch
        {
            LeaderboardFilter.Country => one => one.Country == country && (grade == null || one.Grade == grade),
            LeaderboardFilter.School => one => one.School == r.Me.School,
            LeaderboardFilter.Grade => one => one.School == r.Me.School && (grade == null || one.Grade == grade),
            _ => one => one.Class is { } own && classes.Contains(own) && (group == null || own == group),
        };
    }

    /// <summary>The classes that staff sees in an earlier period: those of that time, since others may teach them now, and some may be blocked.</summary>
    static List<long> ClassesThen(Request r, long period)
    {
        if (r.Me.Type != AccountType.Teacher)
            return r.Db.Numbers($"SELECT id FROM classes WHERE school_id = {r.Me.School}");
        var end = r.Db.Text($"SELECT ends FROM periods WHERE id = {period}");
        return r.Db.Numbers($"SELECT class_id FROM {Membership.TeachersAt($"{end}")} WHERE account_id = {r.Me.Id}");
    }

    static long? Chosen(Request r, string field) => r.Text(field) == "all" ? null : r.Number(field);

    static Dictionary<long, string> ClassNames(Request r) =>
        r.Db.Read($"SELECT id, {r.NameOf($"classes")} FROM classes").ToDictionary(row => row.Number(0), row => row[1]);

    /// <summary>What staff can choose from.</summary>
    static Reply WithClasses(this Reply reply, Request r)
    {
        var classes = r.Db.Read(
            $"""
            SELECT id, {r.NameOf($"classes")}, grade
            FROM classes WHERE id IN {Events.ClassesOf(r)} ORDER BY grade, {r.NameOf($"classes")} COLLATE numbered
            """
        );
        reply.Section("Classes_Data").Rows(classes).Section("Grades_Data");
        foreach (var grade in classes.Select(row => row.Number(2)).Distinct())
            reply.Row(grade, "-");
        return reply;
    }
}
