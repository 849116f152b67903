namespace Vantoq.Server.Tests;

public class LeaderboardTests : IAsyncLifetime
{
    readonly SchoolFixture school = new() { QuestionStaff = "huda" };

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    static Task<string[][]> Board(
        Visitor visitor,
        string pupil,
        int week,
        LeaderboardFilter filter,
        string grade = "4",
        string group = "all"
    ) =>
        visitor.Rows(
            "GetLeaderBoard",
            ("countryID", "1"),
            ("studentID", pupil),
            ("leaderBoardType", $"{week}"),
            ("filter", $"{(int)filter}"),
            ("grade", grade),
            ("isTeacher", pupil == "-1" ? "1" : "0"),
            ("classid", group),
            ("teacherid", "-1")
        );

    static string[][] Section(string[][] reply, string name) =>
        [.. reply.SkipWhile(row => row[0] != name).Skip(1).TakeWhile(row => row.Length > 1)];

    /// <summary>Anybody can register a family, and its children are on the same leaderboards as pupils.</summary>
    [Fact]
    public async Task Strangers_learn_no_pupils_name_and_write_nothing_on_their_boards()
    {
        var (salma, pupil) = await school.As("salma");
        await salma.Practise(pupil, 941, 10, 10);
        var (ali, family) = await school.As("ali");
        Assert.Equal(
            "success",
            await ali.Ask(
                "addstudent",
                ("name", "Salma can't add"),
                ("grade", "4"),
                ("id", family),
                ("pswd", "NULL"),
                ("avatar", "1"),
                ("username", "")
            )
        );
        var child = (await ali.Rows("getstudents", ("accid", family)))[^1][0];
        await ali.Practise(child, 941, 10, 10);

        async Task<string> Named(Visitor reader, string about, string named) =>
            new LeaderRow(
                Section(await Board(reader, about, 1, LeaderboardFilter.Country), "LeaderBoard_Data").Single(row => row[0] == named)
            ).Name;
        Assert.Equal(("–", "Salma can't add"), (await Named(ali, child, pupil), await Named(ali, child, child)));
        Assert.Equal(("–", "سلمى إبراهيم"), (await Named(salma, pupil, child), await Named(salma, pupil, pupil)));
        Assert.DoesNotContain("can't add", await salma.Ask("TryGetStudentsLevels", ("Student_ID", pupil)));

        // adds a twin with a login of its own
        Assert.Equal(
            "success",
            await ali.Ask(
                "addstudent",
                ("name", "Zain"),
                ("grade", "4"),
                ("id", family),
                ("pswd", AesEncryption.Encrypt("1234")),
                ("avatar", "1"),
                ("username", "zain")
            )
        );
        var (zain, twin) = await school.As("zain");
        Assert.Equal("Salma can't add", await Named(zain, twin, child));
        school.Query($"UPDATE pupils SET parent_id = {pupil} WHERE id = {child}"); // now the child belongs to another family
        Assert.Equal("–", await Named(zain, twin, child));
    }

    [Fact]
    public async Task A_closed_period_never_changes()
    {
        var (pupil, salma) = await school.As("salma");
        await pupil.Practise(salma, 942, 10, 10);
        school.Now = school.Now.AddDays(7);
        async Task<string> LastWeek()
        {
            var boards = await Task.WhenAll(Enum.GetValues<LeaderboardFilter>().Select(filter => Board(pupil, salma, 2, filter)));
            var period = (await pupil.Rows<LevelPeriodRow>("StudentLevelsSemester", ("Student_ID", salma), ("countryId", "1")))[^2].Period;
            var group = await pupil.Rows("TryGetStudentsLevelsHistory", ("Student_ID", salma), ("Grade", "4"), ("LeaderBoard_ID", period));
            return string.Join("\n", boards.Append(group).SelectMany(rows => rows).Select(row => string.Join(",", row)));
        }
        var before = await LastWeek();

        // salma moves to another grade, and the server's clock is wrong for a moment
        var (administrator, _) = await school.As("admin");
        var foreign = school.Query("SELECT id FROM classes WHERE grade = 6")[0][0];
        Assert.Equal(
            "ok",
            await administrator.Ask(
                "UpdetDataStudnt",
                ("accid", salma),
                ("username", "salma"),
                ("Name", "سلمى إبراهيم"),
                ("password°", ""),
                ("avtar", "2"),
                ("Classid", foreign),
                ("gredid", "6"),
                ("classChange", "1")
            )
        );
        var now = school.Now;
        school.Now = now.AddDays(21);
        await pupil.Rows("GetDateLeaderBoard", ("countryID", "1"));
        school.Now = now;
        Assert.Equal(before, await LastWeek());
    }

    [Fact]
    public async Task A_week_that_is_ended_earlier_leaves_its_rest_to_the_next()
    {
        var (pupil, salma) = await school.As("salma");
        var (teacher, _) = await school.As("huda");
        async Task<string[][]> Mine(int week) => await Board(pupil, salma, week, LeaderboardFilter.Class);
        static string PointsIn(string[][] board) => new PointsRow(Section(board, "User_LeaderBoard_Data")[0]).Points;
        await pupil.Practise(salma, 942, 10, 10);
        school.Now = school.Now.AddHours(1);
        var before = await Mine(1);

        Assert.Equal("ok", await teacher.Ask("PointsLeaderBoardReseter"));
        var ended = await Mine(2);
        Assert.Equal(["0!0!0", "2026-03-12", "2026-03-08"], Section(ended, "RemainingTime_Data")[0]); // the week was ended on Wednesday
        Assert.Equal(Section(before, "LeaderBoard_Data"), Section(ended, "LeaderBoard_Data"));
        Assert.Equal("0", PointsIn(await Mine(1)));
        var all = school.Everything();
        Assert.StartsWith("error", await teacher.Ask("PointsLeaderBoardReseter")); // pressing it again by mistake changes nothing
        Assert.Equal(all, school.Everything());

        await pupil.Practise(salma, 942, 10, 7, seconds: 1);
        await school.Server.DisposeAsync();
        await school.Start();
        (pupil, _) = await school.As("salma");
        Assert.Equal(("7", "3!14!0"), (PointsIn(await Mine(1)), Section(await Mine(1), "RemainingTime_Data")[0][0]));
        school.Now = school.Now.AddDays(4);
        Assert.Equal(("7", "0"), (PointsIn(await Mine(2)), PointsIn(await Mine(1))));
    }

    /// <summary>Children at home may go on practising in the holidays.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Holidays_move_nobody_and_are_no_week_to_look_back_on(bool isUsed)
    {
        var (pupil, salma) = await school.As("salma");
        var (parent, ali) = await school.As("ali");
        var (admin, _) = await school.As("admin");
        var child = await parent.AddChild(ali, "a");
        async Task<string> Levels()
        {
            await pupil.Rows("GetDateLeaderBoard", ("countryID", "1")); // the week's first request starts the new week
            var levels = school.Query(
                """
                SELECT m.level_id FROM level_members m JOIN accounts a ON a.id = m.pupil_id WHERE m.period_id = (SELECT id FROM periods WHERE runs)
                    AND a.username IN ('salma', 'amal') ORDER BY a.username
                """
            );
            return string.Join(' ', levels.Select(row => row[0]));
        }
        await pupil.Practise(salma, 942, 10, 10);
        await parent.Practise(child, 991, 10, 7);
        school.Query("UPDATE level_members SET level_id = 7; UPDATE settings SET value = value + 1 WHERE name = 'standings_changes'");
        Assert.Equal("7 7", await Levels());
        for (int week = 0; week < 8; week++)
        {
            school.Now = school.Now.AddDays(7);
            if (isUsed)
                await parent.Practise(child, 991, 10, 7, seconds: week);
            // exams earn no points
            school.Query(
                $"""
                INSERT INTO practices (pupil_id, type, grade, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash)
                VALUES ({salma}, 3, 4, 4, 4, 4, 0, 60, 0, 0, '{Times.Text(school.Now)}', 'exam {week}')
                """
            );
        }
        Assert.Equal("7 8", await Levels()); // the levels that the last school week led to

        Assert.Equal(
            "ok",
            await admin.Ask(
                "TryToInsertStudnts",
                ("username", "newcomer"),
                ("Name", "Zoe"),
                ("password°", AesEncryption.Encrypt("1234")),
                ("avtar", "1"),
                ("Classid", "3"),
                ("gredid", "4")
            )
        );
        var (newcomer, id) = await school.As("newcomer");
        var before = await Board(pupil, salma, 2, LeaderboardFilter.Class);
        Assert.Equal(["0!0!0", "2026-03-15", "2026-03-08"], Section(before, "RemainingTime_Data")[0]);
        Assert.Contains(Section(before, "LeaderBoard_Data"), row => row[0] == salma);
        Assert.Empty(Section(await Board(newcomer, id, 2, LeaderboardFilter.Class), "LeaderBoard_Data")); // the newcomer wasn't at the school in that week
        var periods = await pupil.Rows<LevelPeriodRow>("StudentLevelsSemester", ("Student_ID", salma), ("countryId", "1"));
        Assert.Equal((new(2026, 3, 15), true), (periods[^2].Ends, periods[^1].Runs));

        // in a school's first week, there is no last week
        school.Query("DELETE FROM level_members; DELETE FROM final_standings; DELETE FROM periods WHERE NOT runs");
        Assert.Equal(["0!0!0", "-", "-"], Section(await Board(pupil, salma, 2, LeaderboardFilter.Class), "RemainingTime_Data")[0]);
    }

    [Fact]
    public async Task Who_practises_in_the_holidays_rises_and_lets_nobody_fall()
    {
        var (pupil, salma) = await school.As("salma");
        var (eager, bilal) = await school.As("bilal");
        await pupil.Practise(salma, 942, 10, 10);
        school.Query(
            """
            INSERT OR REPLACE INTO level_members (period_id, pupil_id, level_id, group_no)
                SELECT (SELECT id FROM periods WHERE runs), p.id, 7, 1 FROM pupils p JOIN accounts a ON a.id = p.id WHERE a.school_id IS NOT NULL
            """
        );
        for (int week = 0; week < 4; week++)
        {
            school.Now = school.Now.AddDays(7);
            await eager.Practise(bilal, 942, 10, 10, seconds: week);
        }
        var levels = school.Query(
            """
            SELECT a.username || ' ' || m.level_id FROM level_members m JOIN accounts a ON a.id = m.pupil_id
            WHERE m.period_id = (SELECT id FROM periods WHERE runs) AND a.username IN ('salma', 'amal', 'bilal') ORDER BY a.username
            """
        );
        Assert.Equal(["amal 8", "bilal 11", "salma 8"], levels.Select(row => row[0]));
    }

    [Fact]
    public async Task A_newcomer_joins_its_grade_and_not_a_group_that_has_a_single_one_of_it()
    {
        var (ali, family) = await school.As("ali");
        string[] children =
        [
            await ali.AddChild(family, "a"),
            await ali.AddChild(family, "b"),
            await ali.AddChild(family, "c"),
            await ali.AddChild(family, "d"),
        ];
        school.Query($"UPDATE pupils SET grade = 6 WHERE id = {children[0]}");
        await ali.Practise(children[0], 961, 10, 10);
        foreach (var child in children[1..3])
            await ali.Practise(child, 991, 10, 10);
        school.Query($"UPDATE pupils SET grade = 9 WHERE id = {children[0]}");
        await ali.Practise(children[3], 991, 10, 10);
        Assert.Equal(
            children[1..].Order(),
            (await ali.Rows("TryGetStudentsLevels", ("Student_ID", children[3]))).Select(row => row[0]).Order()
        );
    }

    [Fact]
    public async Task The_first_of_a_grade_begins_a_group_although_one_of_another_has_changed_into_it()
    {
        var (ali, family) = await school.As("ali");
        string[] children = [await ali.AddChild(family, "a"), await ali.AddChild(family, "b"), await ali.AddChild(family, "c")];
        school.Query($"UPDATE pupils SET grade = 6 WHERE id IN ({children[0]}, {children[1]})");
        foreach (var child in children[..2])
            await ali.Practise(child, 961, 10, 10);
        school.Query($"UPDATE pupils SET grade = 9 WHERE id = {children[0]}");
        await ali.Practise(children[2], 991, 10, 10);
        Assert.Equal([children[2]], (await ali.Rows("TryGetStudentsLevels", ("Student_ID", children[2]))).Select(row => row[0]));
    }

    [Fact]
    public async Task Nobody_is_left_over_alone_where_a_level_has_one_more_than_a_group()
    {
        school.Query(
            """
            WITH RECURSIVE n(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM n WHERE n < 21)
            INSERT INTO accounts (id, type, display_name, school_id, created) SELECT 5000 + n, 3, 'p' || n, 1, '2026-01-01 00:00:00' FROM n;
            INSERT INTO pupils (id, grade) SELECT id, 12 FROM accounts WHERE id > 5000;
            INSERT INTO level_members (period_id, pupil_id, level_id, group_no) SELECT t.id, p.id, 1, 99 FROM pupils p JOIN periods t ON t.runs WHERE p.id > 5000;
            """
        );
        school.Now = school.Now.AddDays(7);
        await school.As("salma"); // the week's first request starts the new week
        var groups = school.Query(
            """
            SELECT count(*) FROM level_members WHERE pupil_id > 5000 AND period_id = (SELECT id FROM periods WHERE runs) GROUP BY group_no ORDER BY group_no
            """
        );
        Assert.Equal(["11", "10"], groups.Select(row => row[0]));
    }

    [Fact]
    public async Task Pupils_compete_where_they_belong_and_staff_chooses()
    {
        var (parent, ali) = await school.As("ali");
        var child = await parent.AddChild(ali, "a");
        await parent.Practise(child, 991, 10, 7);
        var (pupil, salma) = await school.As("salma");
        await pupil.Practise(salma, 942, 10, 10);
        var mine = school.Query($"SELECT class_id FROM pupils WHERE id = {salma}")[0][0];

        var country = await Board(parent, child, 1, LeaderboardFilter.Country, grade: "9");
        Assert.Equal([child, "1", "a", "7", "1", "-1", "9", "-", "-1", "0", "0"], Assert.Single(Section(country, "LeaderBoard_Data")));
        Assert.Empty(Section(await Board(parent, child, 1, LeaderboardFilter.School), "LeaderBoard_Data"));
        Assert.Equal("3!15!0", Section(country, "RemainingTime_Data")[0][0]); // from Wednesday at nine to Sunday
        Assert.All(Section(await Board(pupil, salma, 1, LeaderboardFilter.Class), "LeaderBoard_Data"), row => Assert.Equal(mine, row[8]));
        Assert.All(Section(await Board(pupil, salma, 1, LeaderboardFilter.Grade), "LeaderBoard_Data"), row => Assert.Equal("4", row[6]));

        var (teacher, huda) = await school.As("huda");
        await teacher.Practise(huda, 942, 10, 10); // a teacher who tries the lesson out gets no place
        Assert.DoesNotContain(Section(await Board(pupil, salma, 1, LeaderboardFilter.School), "LeaderBoard_Data"), row => row[0] == huda);
        var ofClass = await Board(teacher, "-1", 1, LeaderboardFilter.Class, "all", mine);
        Assert.NotEmpty(Section(ofClass, "LeaderBoard_Data"));
        Assert.All(Section(ofClass, "LeaderBoard_Data"), row => Assert.Equal(mine, row[8]));
        Assert.Equal(["4", "5"], Section(ofClass, "Grades_Data").Select(row => row[0]));
        var foreign = school.Query("SELECT id FROM classes WHERE grade = 2")[0][0];
        Assert.Empty(Section(await Board(teacher, "-1", 1, LeaderboardFilter.Class, "all", foreign), "LeaderBoard_Data"));

        var refused = await pupil.Ask("GetLeaderBoard", ("studentID", "-1"), ("filter", "1"), ("grade", "all"), ("classid", "all"));
        Assert.Equal("error: not allowed", refused);
        Assert.Equal(
            "error: not allowed",
            await pupil.Ask("TryGetStudentsLevels", ("Student_ID", child), ("countryID", "1"), ("Grade", "9"))
        );
    }
}
