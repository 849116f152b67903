namespace Vantoq.Server.Tests;

/// <summary>Dashboards of a school in which three pupils did something in the second week of March, compared with figures worked out by hand.</summary>
public class DashboardTests : IAsyncLifetime
{
    readonly SchoolFixture school = new() { Now = new(2026, 3, 14, 20, 0, 0) };
    const string Sunday = "2026-03-08",
        Saturday = "2026-03-14";

    public async ValueTask InitializeAsync()
    {
        await school.InitializeAsync();
        school.Query(
            "UPDATE exam_attempts SET practice_id = NULL; DELETE FROM practice_answers; DELETE FROM practice_lessons; DELETE FROM practices"
        );
        Did("omar", "2026-03-01 14:00:00", PracticeType.Lesson, 10, 10, 60, 942); // the week before
        Did("salma", $"{Sunday} 14:00:00", PracticeType.Lesson, 10, 10, 600, 941);
        Did("salma", $"{Sunday} 15:00:00", PracticeType.Lesson, 2, 10, 300, 942);
        Did("salma", "2026-03-11 14:00:00", PracticeType.Revision, 7, 10, 100);
        Did("salma", $"{Saturday} 09:00:00", PracticeType.Exam, 4, 5, 900);
        Did("omar", "2026-03-09 14:00:00", PracticeType.Lesson, 5, 10, 60, 941);
        Did("amal", $"{Saturday} 09:00:00", PracticeType.Exam, 0, 5, 900);
        Did("majd", $"{Saturday} 10:00:00", PracticeType.QuestionCheck, 1, 1, 10); // tries out a question
    }

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>Stores a result as the program sends it. An exam's score is its mark, a practice's is the right answers times the questions.</summary>
    void Did(string pupil, string at, PracticeType type, int right, int of, int seconds, int? lesson = null)
    {
        var (exam, score, points) = type == PracticeType.Exam ? ("(SELECT min(id) FROM exams)", right, 0) : ("NULL", right * of, right);
        school.Query(
            $"""
            INSERT INTO practices
                (pupil_id, type, grade, exam_id, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
            SELECT id, {(int)type}, 4, {exam}, {score}, {of}, {right}, {of - right}, {seconds}, {points}, 0, '{at}', '{at}', p.class_id
            FROM accounts LEFT JOIN pupils p USING (id) WHERE username = '{pupil}';
            {(lesson == null ? "" : $"INSERT INTO practice_lessons (practice_id, lesson_id) SELECT max(id), {lesson} FROM practices")}
            """
        );
    }

    string Id(string username) => school.Query($"SELECT id FROM accounts WHERE username = '{username}'")[0][0];

    static string Written(IEnumerable<string[]> rows) => string.Join("\n", rows.Select(row => string.Join(" ", row)));

    static void Is(string expected, IEnumerable<string[]> rows) => Assert.Equal(expected.ReplaceLineEndings("\n"), Written(rows));

    Task<string[][]> Pupil(Visitor visitor, string kind, string from = Sunday, string to = Saturday) =>
        visitor.Rows("GetStudentDashboardReport", ("StdID", Id("salma")), ("StartDate", from), ("EndDate", to), ("DataType", kind));

    [Fact]
    public async Task A_pupils_week_in_brief_and_in_detail()
    {
        Did("amal", $"{Sunday} 14:00:00", PracticeType.Lesson, 30, 30, 600, 941); // the best of the grade is in another class
        var (salma, _) = await school.As("salma");
        Is(
            $"""
            NameAndLastPractice_Data
            سلمى إبراهيم 2026-03-11 14:00:00 {Saturday} {Sunday} 1
            PracticesMarksAVG_Data
            60 80 70
            2 1 1
            MarkEvolutionInPeriod_Data
            0 0 2026-03-08 60
            0 0 2026-03-09{" "}
            0 0 2026-03-10 70
            0 0 2026-03-12{" "}
            0 0 2026-03-13{" "}
            OrdinaryPracticeMarks_Data
            0 50 0 0 50
            ExamPracticeMarks_Data
            0 0 0 0 100
            SelfExamPracticeMarks_Data
            0 0 0 100 0
            PracticesCount_Data
            2 1 1
            """,
            await Pupil(salma, PupilSections.Summary)
        );
        Is("2 0 1", [(await Pupil(salma, PupilSections.Summary, to: "2026-03-13"))[4]]); // the exam was on Saturday
        Is(
            $"""
            PracticeCountLast7Days_Data
            2026 3 8 2
            2026 3 9 0
            2026 3 10 0
            2026 3 11 1
            2026 3 12 0
            2026 3 13 0
            2026 3 14 0
            ElapsedTimeLast7Days_Data
            2026 3 8 15
            2026 3 9 0
            2026 3 10 0
            2026 3 11 2
            2026 3 12 0
            2026 3 13 0
            2026 3 14 0
            PracticeCountLast5Weeks_Data
            0 0 2026-02-08 0
            0 0 2026-02-15 0
            0 0 2026-02-22 0
            0 0 2026-03-01 0
            0 0 2026-03-08 3
            ElapsedTimeLast5Weeks_Data
            0 0 2026-02-08 0
            0 0 2026-02-15 0
            0 0 2026-02-22 0
            0 0 2026-03-01 0
            0 0 2026-03-08 17
            Curriculum_Data
            50{" "}
            Last3Andlast7Practices_Data
            """,
            (await Pupil(salma, PupilSections.Details)).SkipLast(2)
        );
        Is(
            """
            unit_41 1 lesson_942 2 20
            unit_41 1 lesson_941 1 100
            """,
            (await Pupil(salma, PupilSections.Details))[^2..].Select(row => row[1..6])
        );
    }

    [Fact]
    public async Task A_mark_that_an_exam_hides_is_only_for_staff()
    {
        school.Query(
            $"UPDATE exams SET settings = '{ExamSettings.Default.With(ExamOption.WhenToDisplayResults, 3)}', results_announced = 0"
        );
        var (salma, _) = await school.As("salma");
        var (huda, _) = await school.As("huda");
        var (own, teachers) = (await Pupil(salma, PupilSections.Summary), await Pupil(huda, PupilSections.Summary));
        Is("60  70\n2 0 1", own[3..5]);
        Is("60 80 70\n2 1 1", teachers[3..5]);
        string[] Spread(string[][] summary) => summary.SkipWhile(row => row[0] != PupilSections.ExamMarks).ElementAt(1);
        Is("0 0 0 0 0", [Spread(own)]);
        Is("0 0 0 0 100", [Spread(teachers)]);
    }

    [Fact]
    public async Task The_whole_time_begins_with_the_first_practice_and_nobody_needs_one()
    {
        var (salma, _) = await school.As("salma");
        Assert.Equal([Saturday, Sunday], (await Pupil(salma, PupilSections.Summary, "all", "now"))[1][2..4]);
        Assert.Equal([Saturday, Sunday], (await Pupil(salma, PupilSections.Summary, Saturday, Sunday))[1][2..4]); // the two dates are the wrong way round
        var (_, nour) = await school.As("nour");
        foreach (var (name, pupil) in new[] { ("huda", nour), ("ali", Id("noor")) })
        {
            var (reader, _) = await school.As(name);
            foreach (var kind in new[] { PupilSections.Summary, PupilSections.Details })
                Assert.NotEmpty(
                    await reader.Rows(
                        "GetStudentDashboardReport",
                        ("StdID", pupil),
                        ("StartDate", "all"),
                        ("EndDate", "now"),
                        ("DataType", kind)
                    )
                );
        }
    }

    /// <summary>The child of a family is in no class, so it has a place in its grade only.</summary>
    [Fact]
    public async Task Parents_learn_the_place_of_their_child_in_its_grade()
    {
        Did("noor", $"{Sunday} 14:00:00", PracticeType.Lesson, 8, 10, 600, 941);
        var (ali, _) = await school.As("ali");
        var summary = await ali.Rows(
            "GetStudentDashboardReport",
            ("StdID", Id("noor")),
            ("StartDate", Sunday),
            ("EndDate", Saturday),
            ("DataType", PupilSections.Summary)
        );
        Assert.Equal("1", summary[1][4]);
    }

    static Task<string[][]> School(Visitor visitor, string grade = "") =>
        visitor.Rows(
            "GetSchoolDashboardReport",
            ("SchoolID", "1"),
            ("ForClasses", grade == "" ? "0" : "1"),
            ("isAllCategory", grade == "" ? "1" : "0"),
            ("ChoosedCategories", grade),
            ("StartDate", Sunday),
            ("EndDate", Saturday)
        );

    [Fact]
    public async Task A_schools_week_by_grades_and_by_classes()
    {
        var (admin, _) = await school.As("admin");
        var all = await School(admin);
        Assert.Equal(
            ["CountingData", "1 6 0 0 0 6", "2 6 0 0 0 6", "3 6 0 0 0 6", "4 14 4 1 2 12", "5 6 0 0 0 6"],
            all.Take(6).Select(row => string.Join(" ", row))
        );
        Assert.Contains("4 0 25 25 25 25 50 0 0 0 50 0", all.Select(row => string.Join(" ", row)));

        var (huda, _) = await school.As("huda");
        Assert.Equal(["4", "5"], (await School(huda)).Skip(1).TakeWhile(row => row.Length > 1).Select(row => row[0])); // only the grades that huda teaches
        Is(
            $"""
            CountingData
            3 أ 8 4 1 1 6
            4 ب 6 0 1 1 6
            MarksData
            3 أ 0 25 25 25 25 0 0 0 0 100 0
            4 ب 0 0 0 0 0 100 0 0 0 0 0
            DateData
            {Sunday} {Saturday} 1 14 2 12
            """,
            await School(huda, "4")
        );
    }

    [Fact]
    public async Task Who_did_nothing_and_what_the_month_brought()
    {
        school.Query("UPDATE accounts SET last_login = '2026-03-02 08:00:00' WHERE username = 'fadi'");
        var (huda, _) = await school.As("huda");
        Task<string[][]> Inactive(string byGrade) =>
            huda.Rows(
                "GetNotActiveStudentsReport",
                ("SchoolID", "1"),
                ("Grade", "4"),
                ("Classid", "3"),
                ("StartDate", Sunday),
                ("EndDate", Saturday),
                ("IsByGrade", byGrade)
            );
        Assert.Equal(12, (await Inactive("1")).Length); // pupils who only took an exam haven't practised
        var ofClass = await Inactive("0");
        Assert.Equal(["بلال شاهين", "رامي صالح", "فادي عيسى", "ليلى داود", "نور البكري", "هلا مراد"], ofClass.Select(row => row[1]));
        Assert.Equal("3 فادي عيسى 4 أ 4 2026-03-02", string.Join(" ", ofClass[2][..4].Append("4").Append(ofClass[2][5])));

        huda.Language = "en";
        Task<string[][]> Month(string to = Saturday) =>
            huda.Rows("GetSchoolDashboardForExcelExport", ("SchoolID", "1"), ("StartDate", Sunday), ("EndDate", to));
        Is(
            """
            Huda Salem 4 A 8 2 2 24 0.3 3
            Huda Salem 4 B 6 0 0 0 0 0
            Huda Salem 5 A 6 0 0 0 0 0
            """,
            await Month()
        );
        Assert.Equal("Huda Salem 4 A 8 1 1 12 0.1 1.5", string.Join(" ", (await Month(to: Sunday))[0]));
        foreach (var (to, figures) in new[] { ("2026-03-10", (2, 6, 12)), (Saturday, (3, 6, 19)) }) // exams don't count here, because they have their own reports
        {
            var pupils = await huda.Rows<TaughtPupilRow>(
                "getteacherstudentsinfo",
                ("parentid", Id("huda")),
                ("startDate", Sunday),
                ("endDate", to)
            );
            var salma = pupils.Single(row => row.Id == Id("salma"));
            Assert.Equal(figures, (salma.Practices, salma.Mark, salma.Points));
        }
        school.Query("UPDATE practice_lessons SET lesson_id = (SELECT id FROM lessons WHERE unit_id = 41 AND kind = 1)"); // questions on a whole unit don't count as a lesson
        Assert.Equal("Huda Salem 4 A 8 2 0 24 0 3", string.Join(" ", (await Month())[0]));
    }

    [Fact]
    public async Task Who_did_nothing_is_looked_for_in_the_class_of_today()
    {
        var (admin, _) = await school.As("admin");
        Assert.Equal("ok", await admin.Ask("MoveStudents", ("accid", Id("amal")), ("Classid", "3"))); // from class B to class A
        var inactive = await admin.Rows(
            "GetNotActiveStudentsReport",
            ("SchoolID", "1"),
            ("Grade", "4"),
            ("Classid", "0"),
            ("StartDate", Sunday),
            ("EndDate", Saturday),
            ("IsByGrade", "1")
        );
        Assert.Equal("3", inactive.Single(row => row[1] == "أمل جابر")[0]);
    }

    public static readonly TheoryData<string, string, string> Strangers = new()
    {
        // nobody, a classmate, a parent of others, a teacher of other classes, staff of another school
        { "", "GetStudentDashboardReport", "StdID=salma" },
        { "omar", "GetStudentDashboardReport", "StdID=salma" },
        { "ali", "GetStudentDashboardReport", "StdID=salma" },
        { "karim", "GetStudentDashboardReport", "StdID=salma" },
        { "lama", "GetStudentDashboardReport", "StdID=salma" },
        { "huda", "GetStudentDashboardReport", "StdID=noor" },
        { "", "GetSchoolDashboardReport", "SchoolID=1" },
        { "salma", "GetSchoolDashboardReport", "SchoolID=1" },
        { "ali", "GetSchoolDashboardReport", "SchoolID=1" },
        { "lama", "GetSchoolDashboardReport", "SchoolID=1" },
        { "admin", "GetSchoolDashboardReport", "SchoolID=2" },
        { "", "GetNotActiveStudentsReport", "SchoolID=1" },
        { "salma", "GetNotActiveStudentsReport", "SchoolID=1" },
        { "ali", "GetNotActiveStudentsReport", "SchoolID=1" },
        { "lama", "GetNotActiveStudentsReport", "SchoolID=1" },
        { "admin", "GetNotActiveStudentsReport", "SchoolID=2" },
        { "", "GetSchoolDashboardForExcelExport", "SchoolID=1" },
        { "salma", "GetSchoolDashboardForExcelExport", "SchoolID=1" },
        { "ali", "GetSchoolDashboardForExcelExport", "SchoolID=1" },
        { "lama", "GetSchoolDashboardForExcelExport", "SchoolID=1" },
        { "admin", "GetSchoolDashboardForExcelExport", "SchoolID=2" },
    };

    [Theory, MemberData(nameof(Strangers))]
    public async Task Strangers_are_refused(string caller, string script, string about)
    {
        school.Query("INSERT INTO schools (name) VALUES ('another'); UPDATE accounts SET school_id = 2, type = 6 WHERE username = 'lama'");
        var visitor = school.Visitor();
        if (caller != "")
            await visitor.SignIn(caller);
        var (field, value) = (about.Split('=')[0], about.Split('=')[1]);
        (string, string)[] rest = script switch
        {
            "GetStudentDashboardReport" => [("DataType", PupilSections.Summary)],
            "GetSchoolDashboardReport" => [("ForClasses", "1"), ("isAllCategory", "0"), ("ChoosedCategories", "4")],
            "GetNotActiveStudentsReport" => [("Grade", "4"), ("Classid", "3"), ("IsByGrade", "0")],
            _ => [],
        };
        var reply = await visitor.Ask(
            script,
            [(field, char.IsDigit(value[0]) ? value : Id(value)), ("StartDate", "all"), ("EndDate", "now"), .. rest]
        );
        Assert.Equal(caller == "" ? "error: session" : "error: not allowed", reply);
    }
}
