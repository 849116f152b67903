/*
 * Plays through weeks at a school to check who appears on a leaderboard, what it shows, and how
 * levels and groups follow from the points. Tests earn points by sending practice results, move
 * the school's clock to end weeks, and read the boards by FetchLeaderboard and RowsOfSection.
 * Where a situation can't be reached quickly by requests, they write it into the database with
 * SQL. The server starts a new week only when a request arrives, so after moving the clock a test
 * must send one before it looks at the new week's levels.
 */
namespace Vantoq.Server.Tests;

/// <summary>Tests of the weekly leaderboards, and of the levels to which the best pupils rise.</summary>
public class LeaderboardTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit creates a new object of this class for each test case, so each one has its own fixture
    /// and can change the clock, the database and the server.
    /// </summary>
    readonly SchoolFixture school = new() { QuestionStaff = "huda" };

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>Fetches a leaderboard.</summary>
    /// <param name="pupilId">The pupil whose leaderboard it is, or "-1" for staff.</param>
    /// <param name="week">1 for this week, 2 for the last earlier week in which anybody at the school earned points.</param>
    static Task<string[][]> FetchLeaderboard(
        TestClient client,
        string pupilId,
        int week,
        LeaderboardFilter filter,
        string grade = "4",
        string classId = "all"
    ) =>
        client.FetchRows(
            "GetLeaderBoard",
            ("countryID", "1"),
            ("studentID", pupilId),
            ("leaderBoardType", $"{week}"),
            ("filter", $"{(int)filter}"),
            ("grade", grade),
            ("isTeacher", pupilId == "-1" ? "1" : "0"),
            ("classid", classId),
            ("teacherid", "-1")
        );

    /// <summary>
    /// A reply is one flat list of rows in which a row with a single field names the section that
    /// follows. The rows after that name are taken until the next row with fewer than two fields.
    /// An unknown name and an empty section both give an empty array, so a test that expects rows
    /// should take one by index or check that there are some.
    /// </summary>
    static string[][] RowsOfSection(string[][] reply, string name) =>
        [.. reply.SkipWhile(row => row[0] != name).Skip(1).TakeWhile(row => row.Length > 1)];

    /// <summary>Anybody can register a family, whose children are then on the same leaderboards as the school's pupils.</summary>
    [Fact]
    public async Task Leaderboards_hide_the_names_of_pupils_and_families_from_each_other()
    {
        var (salma, pupil) = await school.SignIn("salma");
        await salma.SendPracticeResult(pupil, 941, 10, 10);
        var (ali, family) = await school.SignIn("ali");
        Assert.Equal(
            "success",
            await ali.SendRequest(
                "addstudent",
                ("name", "Salma can't add"),
                ("grade", "4"),
                ("id", family),
                ("pswd", "NULL"),
                ("avatar", "1"),
                ("username", "")
            )
        );
        // The new child is the last row of the family's list, and its number is in the first
        // column.
        var child = (await ali.FetchRows("getstudents", ("accid", family)))[^1][0];
        await ali.SendPracticeResult(child, 941, 10, 10);

        // Single throws unless the pupil is on the reader's board exactly once. So this also
        // proves that pupils and families share the country's leaderboard, and that only the name
        // is hidden.
        async Task<string> FindName(TestClient reader, string readerId, string pupilId) =>
            new LeaderboardPupilRow(
                RowsOfSection(await FetchLeaderboard(reader, readerId, 1, LeaderboardFilter.Country), "LeaderBoard_Data")
                    .Single(row => row[0] == pupilId)
            ).Name;
        Assert.Equal(("–", "Salma can't add"), (await FindName(ali, child, pupil), await FindName(ali, child, child)));
        Assert.Equal(("–", "سلمى إبراهيم"), (await FindName(salma, pupil, child), await FindName(salma, pupil, pupil)));
        // The list of a pupil's level is another reply that could show names, so it is checked as
        // well.
        Assert.DoesNotContain("can't add", await salma.SendRequest("TryGetStudentsLevels", ("Student_ID", pupil)));

        // adds a second child, who has a login and sees the names of the same family
        Assert.Equal(
            "success",
            await ali.SendRequest(
                "addstudent",
                ("name", "Zain"),
                ("grade", "4"),
                ("id", family),
                ("pswd", AesEncryption.Encrypt("1234")),
                ("avatar", "1"),
                ("username", "zain")
            )
        );
        var (zain, twin) = await school.SignIn("zain");
        Assert.Equal("Salma can't add", await FindName(zain, twin, child));
        school.Query($"UPDATE pupils SET parent_id = {pupil} WHERE id = {child}"); // now the first child belongs to another family
        // Zain's session was opened before the change, so the family is looked up at each request
        // and not remembered from the login.
        Assert.Equal("–", await FindName(zain, twin, child));
    }

    /// <summary>
    /// The past week is read as one text before and after two disturbances, a move to another grade
    /// and a clock that runs ahead for a while.
    /// </summary>
    [Fact]
    public async Task The_leaderboard_of_a_past_week_never_changes()
    {
        var (pupil, salma) = await school.SignIn("salma");
        await pupil.SendPracticeResult(salma, 942, 10, 10);
        school.Now = school.Now.AddDays(7);
        // Joins the boards of all filters and the pupil's level group into one text, so that one
        // comparison covers them all. The last period in the list is the running one, so ^2 is the
        // week that ended before it.
        async Task<string> FetchLastWeek()
        {
            var boards = await Task.WhenAll(
                Enum.GetValues<LeaderboardFilter>().Select(filter => FetchLeaderboard(pupil, salma, 2, filter))
            );
            var period = (await pupil.FetchRows<LevelPeriodRow>("StudentLevelsSemester", ("Student_ID", salma), ("countryId", "1")))[
                ^2
            ].PeriodId;
            var group = await pupil.FetchRows(
                "TryGetStudentsLevelsHistory",
                ("Student_ID", salma),
                ("Grade", "4"),
                ("LeaderBoard_ID", period)
            );
            return string.Join("\n", boards.Append(group).SelectMany(rows => rows).Select(row => string.Join(",", row)));
        }
        var before = await FetchLastWeek();

        // neither a move to another grade nor a wrong clock changes the past week
        var (administrator, _) = await school.SignIn("admin");
        var foreign = school.Query("SELECT id FROM classes WHERE grade = 6")[0][0];
        Assert.Equal(
            "ok",
            await administrator.SendRequest(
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
        // The request in between makes the server work with a date three weeks ahead. Without it,
        // the server wouldn't notice the wrong clock before it is set back.
        var now = school.Now;
        school.Now = now.AddDays(21);
        await pupil.FetchRows("GetDateLeaderBoard", ("countryID", "1"));
        school.Now = now;
        Assert.Equal(before, await FetchLastWeek());
    }

    /// <summary>
    /// The week from Sunday, March 8th, is ended on Wednesday. The test follows the points through
    /// the old week, the shortened next one and the one after it.
    /// </summary>
    [Fact]
    public async Task When_a_week_is_ended_early_its_remaining_days_belong_to_the_next()
    {
        var (pupil, salma) = await school.SignIn("salma");
        var (teacher, _) = await school.SignIn("huda");
        // The function captures the variable and not its present value. After the restart below,
        // it therefore uses the client that signed in again.
        async Task<string[][]> FetchClassLeaderboard(int week) => await FetchLeaderboard(pupil, salma, week, LeaderboardFilter.Class);
        static string PointsIn(string[][] board) => new PointsRow(RowsOfSection(board, "User_LeaderBoard_Data")[0]).Points;
        await pupil.SendPracticeResult(salma, 942, 10, 10);
        school.Now = school.Now.AddHours(1);
        var before = await FetchClassLeaderboard(1);

        Assert.Equal("ok", await teacher.SendRequest("PointsLeaderBoardReseter"));
        var ended = await FetchClassLeaderboard(2);
        // The second field is the first day that no longer belongs to the week, hence the 12th,
        // and the third is the week's first day. A week that isn't ended early runs from the 8th
        // to the 15th.
        Assert.Equal(["0!0!0", "2026-03-12", "2026-03-08"], RowsOfSection(ended, "RemainingTime_Data")[0]); // the teacher ended the week on Wednesday, March 11th
        Assert.Equal(RowsOfSection(before, "LeaderBoard_Data"), RowsOfSection(ended, "LeaderBoard_Data"));
        Assert.Equal("0", PointsIn(await FetchClassLeaderboard(1)));
        var databaseBefore = school.DumpDatabase();
        Assert.StartsWith("error", await teacher.SendRequest("PointsLeaderBoardReseter")); // a week without points can't be ended, so a second click by mistake changes nothing
        Assert.Equal(databaseBefore, school.DumpDatabase());

        await pupil.SendPracticeResult(salma, 942, 10, 7, seconds: 1);
        // After a restart, the server can know the early end only from what it has stored.
        await school.Server.DisposeAsync();
        await school.StartServer();
        (pupil, _) = await school.SignIn("salma");
        // It is Wednesday at ten, so 3 days and 14 hours remain until Sunday. The new week keeps
        // the usual end and doesn't last seven days from the click. Only the 7 points earned after
        // the click count in it.
        Assert.Equal(
            ("7", "3!14!0"),
            (PointsIn(await FetchClassLeaderboard(1)), RowsOfSection(await FetchClassLeaderboard(1), "RemainingTime_Data")[0][0])
        );
        // Four days later it is Sunday, March 15th, so the shortened week is now the last one and
        // a week without points has begun.
        school.Now = school.Now.AddDays(4);
        Assert.Equal(("7", "0"), (PointsIn(await FetchClassLeaderboard(2)), PointsIn(await FetchClassLeaderboard(1))));
    }

    /// <summary>While the school has holidays, children of families may practise or not.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Holidays_change_no_levels_and_do_not_count_as_last_week(bool isUsed)
    {
        var (pupil, salma) = await school.SignIn("salma");
        var (parent, ali) = await school.SignIn("ali");
        var (admin, _) = await school.SignIn("admin");
        var child = await parent.AddChild(ali, "a");
        // The levels are sorted by user name, so amal's comes first: "7 8" means that amal has
        // level 7 and salma level 8.
        async Task<string> FetchLevels()
        {
            await pupil.FetchRows("GetDateLeaderBoard", ("countryID", "1")); // the week's first request starts the new week
            var levels = school.Query(
                """
                SELECT m.level_id FROM level_members m JOIN accounts a ON a.id = m.pupil_id WHERE m.period_id = (SELECT id FROM periods WHERE runs)
                    AND a.username IN ('salma', 'amal') ORDER BY a.username
                """
            );
            return string.Join(' ', levels.Select(row => row[0]));
        }
        await pupil.SendPracticeResult(salma, 942, 10, 10);
        await parent.SendPracticeResult(child, 991, 10, 7);
        // Everybody starts at the same level, so that each rise or fall shows in the numbers.
        school.Query("UPDATE level_members SET level_id = 7; UPDATE settings SET value = value + 1 WHERE name = 'standings_changes'");
        Assert.Equal("7 7", await FetchLevels());
        for (int week = 0; week < 8; week++)
        {
            school.Now = school.Now.AddDays(7);
            // Both cases must lead to the same results below, so practice by a child of a family
            // doesn't end the school's holidays either.
            if (isUsed)
                await parent.SendPracticeResult(child, 991, 10, 7, seconds: week);
            // exams earn no points, so they don't end the holidays
            school.Query(
                $"""
                INSERT INTO practices (pupil_id, type, grade, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash)
                VALUES ({salma}, 3, 4, 4, 4, 4, 0, 60, 0, 0, '{Times.Format(school.Now)}', 'exam {week}')
                """
            );
        }
        // Salma rose once, from 7 to 8, for the week in which she earned 10 points. Eight more
        // weeks have passed, but neither she nor amal has moved since.
        Assert.Equal("7 8", await FetchLevels()); // the levels are those after the last week of school

        // This pupil joins only after the holidays, and so had no place in the last week of
        // school.
        Assert.Equal(
            "ok",
            await admin.SendRequest(
                "TryToInsertStudnts",
                ("username", "newcomer"),
                ("Name", "Zoe"),
                ("password°", AesEncryption.Encrypt("1234")),
                ("avtar", "1"),
                ("Classid", "3"),
                ("gredid", "4")
            )
        );
        var (newcomer, id) = await school.SignIn("newcomer");
        var before = await FetchLeaderboard(pupil, salma, 2, LeaderboardFilter.Class);
        // By now it is May 6th, but "last week" is still the week from March 8th, the last in
        // which the school's pupils earned points.
        Assert.Equal(["0!0!0", "2026-03-15", "2026-03-08"], RowsOfSection(before, "RemainingTime_Data")[0]);
        Assert.Contains(RowsOfSection(before, "LeaderBoard_Data"), row => row[0] == salma);
        Assert.Empty(RowsOfSection(await FetchLeaderboard(newcomer, id, 2, LeaderboardFilter.Class), "LeaderBoard_Data")); // for the newcomer, last week's leaderboard is empty
        var periods = await pupil.FetchRows<LevelPeriodRow>("StudentLevelsSemester", ("Student_ID", salma), ("countryId", "1"));
        // The running period comes directly after the one that ended on March 15th, so the list
        // shows no periods for the holidays between them.
        Assert.Equal((new(2026, 3, 15), true), (periods[^2].EndDate, periods[^1].IsRunning));

        // in a school's first week, there is no leaderboard for last week
        school.Query("DELETE FROM level_members; DELETE FROM final_standings; DELETE FROM periods WHERE NOT runs");
        // Only the running period is left. The section still has its row, with a dash for each of
        // the two dates, so a reader can rely on the row being there.
        Assert.Equal(
            ["0!0!0", "-", "-"],
            RowsOfSection(await FetchLeaderboard(pupil, salma, 2, LeaderboardFilter.Class), "RemainingTime_Data")[0]
        );
    }

    /// <summary>
    /// Unlike in the test above, a pupil of the school practises during the holidays, so the weeks
    /// count for the levels.
    /// </summary>
    [Fact]
    public async Task Pupils_who_practise_in_the_holidays_rise_and_nobody_falls()
    {
        var (pupil, salma) = await school.SignIn("salma");
        var (eager, bilal) = await school.SignIn("bilal");
        await pupil.SendPracticeResult(salma, 942, 10, 10);
        // Puts all pupils of the school into one group at level 7. Some are members of the running
        // week already, so their rows are replaced. Children of families have no school and are
        // left out.
        school.Query(
            """
            INSERT OR REPLACE INTO level_members (period_id, pupil_id, level_id, group_no)
                SELECT (SELECT id FROM periods WHERE runs), p.id, 7, 1 FROM pupils p JOIN accounts a ON a.id = p.id WHERE a.school_id IS NOT NULL
            """
        );
        for (int week = 0; week < 4; week++)
        {
            school.Now = school.Now.AddDays(7);
            await eager.SendPracticeResult(bilal, 942, 10, 10, seconds: week);
        }
        var levels = school.Query(
            """
            SELECT a.username || ' ' || m.level_id FROM level_members m JOIN accounts a ON a.id = m.pupil_id
            WHERE m.period_id = (SELECT id FROM periods WHERE runs) AND a.username IN ('salma', 'amal', 'bilal') ORDER BY a.username
            """
        );
        // The week ended four times, and bilal went from 7 to 11, which is one level each time.
        // Salma and amal are one level above the start, and the weeks in which they earned nothing
        // didn't take it away. Bilal's last result belongs to the week that still runs and hasn't
        // changed a level yet.
        Assert.Equal(["amal 8", "bilal 11", "salma 8"], levels.Select(row => row[0]));
    }

    /// <summary>
    /// Child a joins a group while in grade 6 and then returns to grade 9. Its group must not be
    /// mistaken for one of grade 9 when d joins.
    /// </summary>
    [Fact]
    public async Task A_newcomer_joins_the_group_of_its_grade_and_not_that_of_a_pupil_who_changed_grade()
    {
        var (ali, family) = await school.SignIn("ali");
        string[] children =
        [
            await ali.AddChild(family, "a"),
            await ali.AddChild(family, "b"),
            await ali.AddChild(family, "c"),
            await ali.AddChild(family, "d"),
        ];
        school.Query($"UPDATE pupils SET grade = 6 WHERE id = {children[0]}");
        await ali.SendPracticeResult(children[0], 961, 10, 10);
        // The range excludes its end, so only b and c practise here. Child d has to come last,
        // after a has changed its grade.
        foreach (var child in children[1..3])
            await ali.SendPracticeResult(child, 991, 10, 10);
        school.Query($"UPDATE pupils SET grade = 9 WHERE id = {children[0]}");
        await ali.SendPracticeResult(children[3], 991, 10, 10);
        // The expected group is b, c and d. Both sides are sorted because the order within a group
        // isn't the subject here.
        Assert.Equal(
            children[1..].Order(),
            (await ali.FetchRows("TryGetStudentsLevels", ("Student_ID", children[3]))).Select(row => row[0]).Order()
        );
    }

    /// <summary>
    /// Here grade 9 has no group of its own yet. The only member of that grade is a, who sits in a
    /// group with b from grade 6, so c must get a new group and be alone in it.
    /// </summary>
    [Fact]
    public async Task The_first_pupil_of_a_grade_begins_a_group_even_if_somebody_has_changed_into_that_grade()
    {
        var (ali, family) = await school.SignIn("ali");
        string[] children = [await ali.AddChild(family, "a"), await ali.AddChild(family, "b"), await ali.AddChild(family, "c")];
        school.Query($"UPDATE pupils SET grade = 6 WHERE id IN ({children[0]}, {children[1]})");
        foreach (var child in children[..2])
            await ali.SendPracticeResult(child, 961, 10, 10);
        school.Query($"UPDATE pupils SET grade = 9 WHERE id = {children[0]}");
        await ali.SendPracticeResult(children[2], 991, 10, 10);
        Assert.Equal([children[2]], (await ali.FetchRows("TryGetStudentsLevels", ("Student_ID", children[2]))).Select(row => row[0]));
    }

    /// <summary>
    /// Twenty-one pupils who were all in group 99 are divided anew when the next week starts. The
    /// groups must differ by one pupil at most, 11 and 10, instead of one being filled up and the
    /// other getting the rest.
    /// </summary>
    [Fact]
    public async Task Pupils_of_a_level_are_spread_evenly_over_its_groups()
    {
        // The numbers from 5001 to 5021 keep these pupils apart from the school's others, so the
        // query below can pick them by their number.
        school.Query(
            """
            WITH RECURSIVE n(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM n WHERE n < 21)
            INSERT INTO accounts (id, type, display_name, school_id, created) SELECT 5000 + n, 3, 'p' || n, 1, '2026-01-01 00:00:00' FROM n;
            INSERT INTO pupils (id, grade) SELECT id, 12 FROM accounts WHERE id > 5000;
            INSERT INTO level_members (period_id, pupil_id, level_id, group_no) SELECT t.id, p.id, 1, 99 FROM pupils p JOIN periods t ON t.runs WHERE p.id > 5000;
            """
        );
        school.Now = school.Now.AddDays(7);
        await school.SignIn("salma"); // the week's first request starts the new week
        var groups = school.Query(
            """
            SELECT count(*) FROM level_members WHERE pupil_id > 5000 AND period_id = (SELECT id FROM periods WHERE runs) GROUP BY group_no ORDER BY group_no
            """
        );
        Assert.Equal(["11", "10"], groups.Select(row => row[0]));
    }

    [Fact]
    public async Task Pupils_see_their_own_leaderboards_and_staff_chooses_a_class()
    {
        var (parent, ali) = await school.SignIn("ali");
        var child = await parent.AddChild(ali, "a");
        await parent.SendPracticeResult(child, 991, 10, 7);
        var (pupil, salma) = await school.SignIn("salma");
        await pupil.SendPracticeResult(salma, 942, 10, 10);
        var classId = school.Query($"SELECT class_id FROM pupils WHERE id = {salma}")[0][0];

        var country = await FetchLeaderboard(parent, child, 1, LeaderboardFilter.Country, grade: "9");
        // The child is alone in grade 9, although salma has more points in grade 4. The fields
        // include the child's number first, then the name "a", 7 points for 7 right answers, grade
        // 9 at index 6, and -1 at index 8, as the child has no class.
        Assert.Equal(
            [child, "1", "a", "7", "1", "-1", "9", "-", "-1", "0", "0"],
            Assert.Single(RowsOfSection(country, "LeaderBoard_Data"))
        );
        // A child of a family belongs to no school, so this board is empty instead of an error.
        Assert.Empty(RowsOfSection(await FetchLeaderboard(parent, child, 1, LeaderboardFilter.School), "LeaderBoard_Data"));
        Assert.Equal("3!15!0", RowsOfSection(country, "RemainingTime_Data")[0][0]); // days, hours and minutes from Wednesday at nine to Sunday
        Assert.All(RowsOfSection(await FetchLeaderboard(pupil, salma, 1, LeaderboardFilter.Class), "LeaderBoard_Data"), row =>
            Assert.Equal(classId, row[8])
        );
        Assert.All(RowsOfSection(await FetchLeaderboard(pupil, salma, 1, LeaderboardFilter.Grade), "LeaderBoard_Data"), row =>
            Assert.Equal("4", row[6])
        );

        var (teacher, huda) = await school.SignIn("huda");
        await teacher.SendPracticeResult(huda, 942, 10, 10); // a teacher who practises isn't on the leaderboard
        Assert.DoesNotContain(RowsOfSection(await FetchLeaderboard(pupil, salma, 1, LeaderboardFilter.School), "LeaderBoard_Data"), row =>
            row[0] == huda
        );
        var ofClass = await FetchLeaderboard(teacher, "-1", 1, LeaderboardFilter.Class, "all", classId);
        // Assert.All accepts an empty list, so this line makes sure that the next one really
        // checks some rows.
        Assert.NotEmpty(RowsOfSection(ofClass, "LeaderBoard_Data"));
        Assert.All(RowsOfSection(ofClass, "LeaderBoard_Data"), row => Assert.Equal(classId, row[8]));
        // The teacher's reply also lists the grades that huda can choose from. The next request
        // asks for a class of grade 2, which isn't among them, and gets an empty board.
        Assert.Equal(["4", "5"], RowsOfSection(ofClass, "Grades_Data").Select(row => row[0]));
        var foreign = school.Query("SELECT id FROM classes WHERE grade = 2")[0][0];
        Assert.Empty(RowsOfSection(await FetchLeaderboard(teacher, "-1", 1, LeaderboardFilter.Class, "all", foreign), "LeaderBoard_Data"));

        // The number -1 stands for staff. A pupil who sends it is refused, and so is one who asks
        // for the level group of another family's child.
        var refused = await pupil.SendRequest("GetLeaderBoard", ("studentID", "-1"), ("filter", "1"), ("grade", "all"), ("classid", "all"));
        Assert.Equal("error: not allowed", refused);
        Assert.Equal(
            "error: not allowed",
            await pupil.SendRequest("TryGetStudentsLevels", ("Student_ID", child), ("countryID", "1"), ("Grade", "9"))
        );
    }
}
