namespace Vantoq.Server.Tests;

/// <summary>In which class pupils and teachers count after they have moved or left.</summary>
public class MembershipTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    const string FourA = "3",
        FourB = "4";
    static readonly int[] questions = [58, 60, 63, 64];

    static ExamContent ExamOf(string group, DateTime starts, GradeCalculation calculation = GradeCalculation.Highest) =>
        new(
            "Fractions",
            ExamType.Normal,
            4,
            starts,
            starts.AddDays(1),
            ExamSettings
                .Default.With(ExamOption.DisplaySameQus, 1)
                .With(ExamOption.QusCount, 4)
                .With(ExamOption.AllowedAttemptsCount, 3)
                .With(ExamOption.GradeCalculationMethod, (int)calculation)
        )
        {
            Lessons = [941, 942],
            Classes = [long.Parse(group)],
            Levels = [1, 2, 3, 4],
            Sections = [new(0, "One", [.. questions.Select(number => new ExamPick(number, 1, "", ""))])],
        };

    string PupilsOf(string group) => school.Query($"SELECT group_concat(id) FROM pupils WHERE class_id = {group}")[0][0];

    [Fact]
    public async Task Of_several_attempts_the_one_that_gives_the_mark_counts_everywhere()
    {
        var (teacher, huda) = await school.As("huda");
        var (salma, id) = await school.As("salma");
        (GradeCalculation, int[], int, int)[] cases =
        [
            (GradeCalculation.Highest, [3, 1], 3, 1),
            (GradeCalculation.Highest, [2, 2, 1], 2, 2),
            (GradeCalculation.Lowest, [3, 1, 2], 1, 2),
            (GradeCalculation.Mean, [4, 1], 3, 2),
            (GradeCalculation.Last, [4, 2], 2, 2),
        ];
        foreach (var (calculation, right, mark, counts) in cases)
        {
            var exam = await ExamSchool.Insert(teacher, huda, ExamOf(FourA, school.Now, calculation));
            await ExamSchool.SwitchOn(teacher, huda, exam);
            foreach (var (place, of) in right.Index())
            {
                await ExamSchool.Begin(salma, id, exam);
                await ExamSchool.HandIn(salma, id, exam, questions, of, of, seconds: 600 + place);
                school.Now = school.Now.AddMinutes(15);
            }
            var row = await ExamSchool.Reported(teacher, exam, id);
            Assert.Equal((calculation, right.Length, mark, counts), (calculation, row.Attempts, row.Mark, row.CountedAttempt));
            var skills = await teacher.Rows<ExamSkillRow>("TryGetLessonsSkills", ("ExamID", exam));
            Assert.Equal((right[counts - 1], 4), (skills.Sum(skill => skill.Right), skills.Sum(skill => skill.Answers)));
        }
    }

    [Fact]
    public async Task Who_has_left_counts_only_in_what_was_over_by_then()
    {
        var (teacher, huda) = await school.As("huda");
        var (admin, _) = await school.As("admin");
        async Task<int> Pupils(string thing) =>
            (await teacher.Rows<ClassScoreRow>("EventScoresClasses", ("EventID", thing))).Single(row => row.Class == FourA).Pupils;
        async Task<int> Mine() =>
            (
                await teacher.Rows<TaughtPupilRow>("getteacherstudentsinfo", ("parentid", huda), ("startDate", "all"), ("endDate", "now"))
            ).Count(row => row.Grade == "4");
        async Task<int> Leaders()
        {
            var board = await teacher.Rows(
                "GetLeaderBoard",
                ("studentID", "-1"),
                ("leaderBoardType", "1"),
                ("filter", $"{(int)LeaderboardFilter.Class}"),
                ("grade", "all"),
                ("classid", FourA)
            );
            return board.Count(row => row.Length == 11);
        }
        var events = school.Query("SELECT id FROM events ORDER BY ends");
        var (over, runs) = (events[0][0], events[1][0]);
        Task<string> LastWeek() =>
            admin.Ask(
                "GetSchoolDashboardReport",
                ("SchoolID", "1"),
                ("ForClasses", "1"),
                ("ChoosedCategories", "4"),
                ("StartDate", Times.Day(school.Now.AddDays(-8))),
                ("EndDate", Times.Day(school.Now.AddDays(-1)))
            );
        var (mine, before, lastWeek) = (await Mine(), (await Pupils(over), await Pupils(runs)), await LastWeek());
        Assert.Equal((8, 8), before);
        Assert.NotEqual(0, await Leaders());

        Assert.Equal("ok", await admin.Ask("SetStudntActive", ("accid", PupilsOf(FourA)), ("isactive", "0")));
        Assert.Equal((8, 0), (await Pupils(over), await Pupils(runs)));
        Assert.Equal((mine - 8, 0), (await Mine(), await Leaders()));
        school.Query($"UPDATE classes SET active = 0 WHERE id = {FourA}");
        Assert.Equal(lastWeek, await LastWeek());
        var pupils = await teacher.Rows<PupilScoreRow>("StudentsEventClass", ("EventID", over), ("Classid", FourA));
        Assert.Equal(8, pupils.Count(row => row.HasLeft));
    }

    [Fact]
    public async Task Who_comes_back_has_the_level_that_it_had()
    {
        var (admin, _) = await school.As("admin");
        var (salma, id) = await school.As("salma");
        async Task<int> Level() =>
            (await salma.Rows<PointsAndLevelRow>("GetStudentPointsAndLevel", ("StdID", id), ("GradeID", "4")))[0].Level;
        school.Query(
            $"""
            UPDATE level_members SET level_id = 7 WHERE pupil_id = {id} AND period_id = (SELECT id FROM periods WHERE runs);
            UPDATE settings SET value = value + 1 WHERE name = 'standings_changes'
            """
        );
        Assert.Equal(7, await Level());
        Assert.Equal("ok", await admin.Ask("SetStudntActive", ("accid", id), ("isactive", "0")));
        school.Now = school.Now.AddDays(7);
        Assert.Equal("ok", await admin.Ask("SetStudntActive", ("accid", id), ("isactive", "1")));
        Assert.Equal(1, await Level()); // the pupil has no level yet this week
        await salma.Practise(id, 942, 10, 10);
        Assert.Equal(7, await Level());
    }

    [Fact]
    public async Task An_exam_is_about_those_who_could_take_it_but_not_about_who_was_there_by_mistake()
    {
        var (teacher, huda) = await school.As("huda");
        var (admin, _) = await school.As("admin");
        var exam = await ExamSchool.Insert(teacher, huda, ExamOf(FourB, school.Now));
        await ExamSchool.SwitchOn(teacher, huda, exam);
        async Task<int> Absent() => (await teacher.Rows("GetStudentNotTakeTest", ("ExamID", exam))).Length;
        Task<string> Move(string pupils, string group) => admin.Ask("MoveStudents", ("accid", pupils), ("Classid", group));
        var (amal, id) = await school.As("amal"); // amal is in class B
        async Task<bool> IsOffered() => (await amal.Rows("GetStudentExam", ("Accid", id), ("AccType", "3"))).Any(row => row[0] == exam);
        var (a, b) = (PupilsOf(FourA), PupilsOf(FourB));
        Assert.Equal(6, await Absent());

        Assert.Equal("ok", await Move(a, FourB));
        Assert.Equal(14, await Absent());
        school.Now = school.Now.AddMinutes(10);
        Assert.Equal("ok", await Move(a, FourA));
        Assert.Equal(6, await Absent());

        school.Now = school.Now.AddHours(3);
        Assert.True(await IsOffered());
        Assert.Equal("ok", await Move(b, FourA)); // class B moves away while the exam runs
        Assert.Equal((6, false), (await Absent(), await IsOffered()));
        school.Now = school.Now.AddDays(1);
        Assert.Equal("ok", await Move(a, FourB)); // class A moves into B once the exam is over
        Assert.Equal((6, false), (await Absent(), await IsOffered())); // the exam ended when class B moved
        school.Query($"UPDATE pupils SET class_id = 1, grade = 2 WHERE id IN ({b})"); // the database was changed by hand
        Assert.Equal((6, false), (await Absent(), await IsOffered())); // the exam ended when class B moved
    }

    /// <summary>The form for new pupils suggests the last one's class, so mistakes happen easily.</summary>
    [Fact]
    public async Task Whoever_was_entered_into_the_wrong_class_counts_in_the_right_one_only()
    {
        var (admin, _) = await school.As("admin");
        async Task<int> Pupils(string group)
        {
            var classes = await admin.Rows(
                "GetSchoolDashboardReport",
                ("SchoolID", "1"),
                ("ForClasses", "1"),
                ("ChoosedCategories", "4"),
                ("StartDate", Times.Day(school.Now)),
                ("EndDate", "now")
            );
            return int.Parse(classes.First(row => row[0] == group)[2]);
        }
        Assert.DoesNotContain(
            "error",
            await admin.Ask(
                "TryToInsertStudnts",
                ("username", "newcomer"),
                ("Name", "Newcomer"),
                ("password°", AesEncryption.Encrypt("1234")),
                ("avtar", "1"),
                ("Classid", FourA),
                ("gredid", "4")
            )
        );
        var (newcomer, id) = await school.As("newcomer");
        Assert.EndsWith("success", await newcomer.Practise(id, 942, 10, 10));
        school.Now = school.Now.AddMinutes(10);
        Assert.Equal("ok", await admin.Ask("MoveStudents", ("accid", id), ("Classid", FourB)));
        var (a, b) = (PupilsOf(FourA).Split(',').Length, PupilsOf(FourB).Split(',').Length);
        Assert.Equal((a, b), (await Pupils(FourA), await Pupils(FourB)));

        // earlier practices stay with the class in which they were done
        string Done() => school.Query($"SELECT count(*) FROM practices WHERE class_id = {FourA}")[0][0];
        var before = Done();
        foreach (var group in new[] { FourB, "1" })
        {
            Assert.Equal("ok", await admin.Ask("MoveStudents", ("accid", (await school.As("salma")).Id), ("Classid", group)));
            school.Now = school.Now.AddMinutes(10);
        }
        Assert.Equal(before, Done());
    }

    [Fact]
    public async Task A_class_that_a_teacher_was_given_by_mistake_is_in_no_report_of_his()
    {
        var (admin, _) = await school.As("admin");
        var (karim, id) = await school.As("karim"); // karim teaches other classes
        Task<string> Edit(string dropped, string added) =>
            admin.Ask(
                "UpdetDataUsers",
                ("accid", id),
                ("username", "karim"),
                ("Name", "karim"),
                ("password°", "none"),
                ("avtar", "1"),
                ("oldClass", dropped),
                ("newClass", added)
            );
        async Task<bool> Reads()
        {
            var classes = await karim.Rows(
                "GetSchoolDashboardReport",
                ("SchoolID", "1"),
                ("ForClasses", "1"),
                ("ChoosedCategories", "4"),
                ("StartDate", "all"),
                ("EndDate", "now")
            );
            return classes.Any(row => row[0] == FourA);
        }
        foreach (var (time, stays) in new[] { (TimeSpan.FromMinutes(1), false), (TimeSpan.FromDays(1), true) })
        {
            Assert.Equal("ok", await Edit("", FourA));
            Assert.True(await Reads());
            school.Now += time;
            Assert.Equal("ok", await Edit(FourA, ""));
            Assert.Equal(stays, await Reads());
        }
    }

    /// <summary>In summer, some exams are for a class that has no pupils yet, and others are still open for a class that moves up.</summary>
    [Fact]
    public async Task Only_the_last_pupil_who_moves_ends_the_exam_of_a_class()
    {
        var (teacher, huda) = await school.As("huda");
        var (admin, _) = await school.As("admin");
        async Task<string> HandOut(string group)
        {
            var exam = await ExamSchool.Insert(teacher, huda, ExamOf(group, school.Now));
            Assert.Equal("ok", await ExamSchool.SwitchOn(teacher, huda, exam));
            school.Now = school.Now.AddMinutes(5);
            return exam;
        }
        async Task<(bool, string)> Move(string pupils, string group, string exam)
        {
            school.Now = school.Now.AddHours(2);
            var named = await IsNamed(pupils, group, exam);
            Assert.Equal("ok", await admin.Ask("MoveStudents", ("accid", pupils), ("Classid", group)));
            return (named, school.Query($"SELECT status FROM exams WHERE id = {exam}")[0][0]);
        }
        async Task<bool> IsNamed(string pupils, string group, string exam) =>
            (await admin.Rows("GetExamsOpenForStudents", ("accid", pupils), ("Classid", group))).Any(row => row[0] == exam);
        const string runs = "1",
            stopped = "2";
        var (a, b) = (PupilsOf(FourA), PupilsOf(FourB));
        var left = await HandOut(FourB);
        Assert.False(await IsNamed(b, FourB, left)); // the exam is for the new class, too
        Assert.Equal((true, runs), await Move(b[..b.LastIndexOf(',')], "1", left));
        Assert.Equal((true, stopped), await Move(b.Split(',')[^1], "1", left));
        var prepared = await HandOut(FourB);
        Assert.Equal((false, runs), await Move(a[..a.IndexOf(',')], "1", prepared));
        Assert.Equal((false, runs), await Move(a, FourB, prepared));
        Assert.Equal((true, stopped), await Move(a, "1", prepared));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_class_that_was_blocked_finds_its_exam_again_and_another_one_in_its_place_does_not(bool isNewAtSchool)
    {
        var (teacher, huda) = await school.As("huda");
        var (admin, _) = await school.As("admin");
        var exam = await ExamSchool.Insert(teacher, huda, ExamOf(FourB, school.Now) with { Ends = school.Now.AddDays(14) });
        Assert.Equal("ok", await ExamSchool.SwitchOn(teacher, huda, exam));
        const string runs = "1",
            stopped = "2";
        var (a, b) = (PupilsOf(FourA), PupilsOf(FourB));
        async Task<string> After(string script, string pupils, string field, string value)
        {
            school.Now = school.Now.AddHours(2);
            Assert.Equal("ok", await admin.Ask(script, ("accid", pupils), (field, value)));
            return school.Query($"SELECT status FROM exams WHERE id = {exam}")[0][0];
        }
        foreach (var active in new[] { "0", "1", "0" })
            Assert.Equal(runs, await After("SetStudntActive", b, "isactive", active));
        if (isNewAtSchool)
            Assert.Equal(
                "ok",
                await admin.Ask(
                    "TryToInsertStudnts",
                    ("username", "newcomer"),
                    ("Name", "Newcomer"),
                    ("password°", AesEncryption.Encrypt("1234")),
                    ("avtar", "1"),
                    ("Classid", FourB),
                    ("gredid", "4")
                )
            );
        Assert.Equal(stopped, await After("MoveStudents", a, "Classid", FourB));
    }

    [Fact]
    public async Task Whoever_is_moved_back_in_the_middle_of_an_exam_goes_on_with_it()
    {
        var (teacher, huda) = await school.As("huda");
        var (admin, _) = await school.As("admin");
        var (amal, id) = await school.As("amal"); // amal is in class B
        var exam = await ExamSchool.Insert(teacher, huda, ExamOf(FourA, school.Now));
        await ExamSchool.SwitchOn(teacher, huda, exam);
        Assert.Equal("ok", await admin.Ask("MoveStudents", ("accid", id), ("Classid", FourA)));
        school.Now = school.Now.AddMinutes(10);
        await ExamSchool.Begin(amal, id, exam);
        school.Now = school.Now.AddMinutes(10);
        Assert.Equal("ok", await admin.Ask("MoveStudents", ("accid", id), ("Classid", FourB)));
        Assert.Contains(await amal.Rows("GetStudentExam", ("Accid", id), ("AccType", "3")), row => row[0] == exam);
        await ExamSchool.HandIn(amal, id, exam, questions, right: 3, score: 3);
        Assert.Equal(
            (FourA, "3"),
            (await teacher.Rows("ExamStudentsRapport", ("ExamID", exam)))
                .Where(row => row[0] == id)
                .Select(row => (row[3], row[8]))
                .Single()
        );
    }

    [Fact]
    public async Task An_exam_belongs_to_the_class_in_which_it_was_begun_and_to_the_teacher_of_then()
    {
        var (teacher, huda) = await school.As("huda");
        var (admin, _) = await school.As("admin");
        var (salma, id) = await school.As("salma");
        var exam = await ExamSchool.Insert(teacher, huda, ExamOf(FourA, school.Now));
        await ExamSchool.SwitchOn(teacher, huda, exam);
        await ExamSchool.Begin(salma, id, exam);
        school.Now = school.Now.AddHours(2);
        Assert.Equal("ok", await admin.Ask("MoveStudents", ("accid", id), ("Classid", FourB)));
        await ExamSchool.HandIn(salma, id, exam, questions, right: 3, score: 3);

        // the teacher gets other classes. She still sees the exam and its report, but can't hand it out again
        Assert.Equal(
            "ok",
            await admin.Ask(
                "UpdetDataUsers",
                ("accid", huda),
                ("username", "huda"),
                ("Name", "huda"),
                ("password°", "none"),
                ("avtar", "1"),
                ("oldClass", $"{FourA},{FourB}"),
                ("newClass", "1")
            )
        );
        Assert.Equal(
            (FourA, "3"),
            (await teacher.Rows("ExamStudentsRapport", ("ExamID", exam)))
                .Where(row => row[0] == id)
                .Select(row => (row[3], row[8]))
                .Single()
        );
        Assert.Equal("ok", await teacher.Ask("CopyExam", ("ExamID", exam), ("ExamName", "Once more")));
        var copy = (await teacher.Rows("GetExams", ("Accid", huda))).Select(row => row[0]).MaxBy(int.Parse)!;
        Assert.Contains(ExamRefusals.ForOthers, await ExamSchool.SwitchOn(teacher, huda, copy));
        school.Now = school.Now.AddDays(2);
        Assert.Contains(
            ExamRefusals.ForOthers,
            await teacher.Ask(
                "MuneEditExams",
                ("ExamID", exam),
                ("value", Times.Text(school.Now.AddDays(1))),
                ("Column", "EndDateTime"),
                ("Accid", huda)
            )
        );
    }
}
