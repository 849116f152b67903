using static Vantoq.Server.Tests.ExamSchool;

namespace Vantoq.Server.Tests;

/// <summary>Reports for staff and parents, compared with figures worked out by hand. Nobody else can read them.</summary>
public class ReportTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>Huda's exam for class A of grade 4: two questions of the first lesson, and of the second one that is easy and one that is harder.</summary>
    async Task<string> ExamTakenByThree()
    {
        var (teacher, id) = await school.As("huda");
        var exam = await Insert(
            teacher,
            id,
            new(
                "Fractions",
                ExamType.Normal,
                4,
                school.Now,
                school.Now.AddHours(1),
                ExamSettings
                    .Default.With(ExamOption.DisplaySameQus, 1)
                    .With(ExamOption.QusCount, 4)
                    .With(ExamOption.MarkNature, 1)
                    .With(ExamOption.UseSameOrderForQus, 1)
            )
            {
                Lessons = [941, 942],
                Classes = [3],
                Levels = [1, 2, 3, 4],
                Sections = [new(0, "One", [new(58, 2, "", ""), new(60, 3, "", ""), new(63, 4, "", ""), new(64, 1, "", "")])],
            }
        );
        Assert.Equal("ok", await SwitchOn(teacher, id, exam));
        (string, int[], int, int)[] attempts = [("salma", [58, 60, 63, 64], 10, 1500), ("omar", [63], 4, 3725), ("layla", [58, 64], 3, 59)];
        foreach (var (name, right, mark, seconds) in attempts)
        {
            var (pupil, pupilId) = await school.As(name);
            await Begin(pupil, pupilId, exam);
            await HandIn(pupil, pupilId, exam, [58, 60, 63, 64], right.Length, mark, seconds, isRight: right.Contains);
        }
        return exam;
    }

    /// <summary>The numbers for a unit, for its lessons and in a lesson's report have to agree.</summary>
    [Fact]
    public async Task Units_and_lessons_tell_the_average_of_everybodys_last_marks()
    {
        school.Query("DELETE FROM practice_lessons"); // removes the demonstration school's practices
        foreach (var (name, lesson, right) in new[] { ("salma", 941, 1), ("salma", 941, 9), ("salma", 942, 8), ("omar", 941, 6) })
        {
            var (pupil, id) = await school.As(name);
            school.Now = school.Now.AddMinutes(10);
            await pupil.Practise(id, lesson, 10, right);
        }
        var (teacher, huda) = await school.As("huda");
        Assert.Equal(77, new UnitRow((await teacher.Rows("getunit", ("stdid", huda), ("gardeid", "4")))[1]).Average);
        Assert.False(new UnitRow((await teacher.Rows("getunit", ("stdid", huda), ("gardeid", "9")))[1]).HasPupils);
        var lessons = (await teacher.Rows("getlesson-Custom", ("stdid", huda), ("unitid", "41")))
            .SkipWhile(row => row[0] != "TaughtLessons_Data")
            .Select(row => new TaughtLessonRow(row));
        Assert.Equal([("941", 75), ("942", 80)], lessons.Where(row => row.Average != null).Select(row => (row.Lesson, row.Average ?? 0)));
    }

    [Fact]
    public async Task An_exams_reports_say_what_its_pupils_did()
    {
        var exam = await ExamTakenByThree();
        var (teacher, _) = await school.As("huda");
        teacher.Language = "en";
        Task<string[][]> Ask(string script, params (string, string)[] more) => teacher.Rows(script, [("ExamID", exam), .. more]);

        var summary = new ExamSummaryRow((await Ask("GetReportData"))[0]);
        Assert.Equal(
            ("Huda Salem", 10, "5.666666666666667", 3, 10, 50),
            (summary.Author, summary.TotalMark, summary.Average, summary.Lowest, summary.Highest, summary.PassingGrade)
        );
        Assert.Equal(["1 8", "2 3", "3 5"], (await Ask("GetStudentCountExam")).Select(row => string.Join(' ', row)));
        Assert.Equal(["10", "3", "4"], (await Ask("StudentsMark")).Select(row => row[0]).Order());
        var pupils = await Ask("ExamStudentsRapport");
        Assert.Equal(8, pupils.Length);
        string Pupil(string name) => string.Join(' ', pupils.Single(row => row[1].StartsWith(name, StringComparison.Ordinal))[4..15]);
        Assert.Equal(
            [
                "A 2026-03-11 09:00:00 0:25 1 10 1 0 1 1 2026-03-11 09:00:00 0",
                "A 2026-03-11 09:00:00 1:02 1 4 1 0 1 1 2026-03-11 09:00:00 0",
                "A 0 0:00 0 0 0 0 0 1 0 1",
            ],
            new[] { "Salma", "Omar", "Rami" }.Select(Pupil)
        );

        // omar's one right answer of four earned four marks of ten, and averages count these marks
        var omar = school.Query("SELECT id FROM accounts WHERE username = 'omar'")[0][0];
        school.Query($"UPDATE practices SET at = '2026-01-01 09:00:00' WHERE exam_id <> {exam}");
        var day = Times.Day(school.Now);
        Assert.Equal("0 0 100 0 0", await ExamMarks(teacher, omar));
        var grades = await teacher.Rows(
            "GetSchoolDashboardReport",
            ("SchoolID", "1"),
            ("ForClasses", "0"),
            ("isAllCategory", "1"),
            ("ChoosedCategories", ""),
            ("StartDate", day),
            ("EndDate", day)
        );
        const double third = 100 / 3.0;
        Assert.Equal([0, third, third, 0, third], new SchoolMarksRow(grades.Last(row => row[0] == "4"), isClass: false).Exams);

        // lesson, skill, difficulty, right, answers, share of the difficulty, share of the skill
        Assert.Equal(
            ["941 941 1 3 6 50 50", "942 942 1 2 3 67 67", "942 942 2 2 3 67 67"],
            (await Ask("TryGetLessonsSkills")).Select(row => string.Join(' ', row[0], row[2], row[4], row[6], row[7], row[8], row[9]))
        );
        Assert.Equal(
            [("Layla Dawood", true), ("Omar Najjar", false), ("Salma Ibrahim", true)],
            (await Ask("GetStudentsStatusForSkill", ("SchoolID", "1"), ("DiffID", "1"), ("LessonName", "lesson_941")))
                .Select(row => new SkillPupilRow(row))
                .Select(row => (row.Name, row.HasPassed))
        );
        Assert.Equal(
            ["Layla Dawood 4 A 1 lesson_942 2 0", "Omar Najjar 4 A 1 lesson_942 2 0", "Salma Ibrahim 4 A 2 lesson_942 2 0"],
            (await Ask("GetStudentsStatusForSkillForExcel", ("SchoolID", "1"), ("LessonName", "942"))).Select(row =>
                string.Join(' ', row[1..])
            )
        );
    }

    [Fact]
    public async Task An_exams_pupils_stand_in_the_order_of_a_register_with_or_without_hamzas()
    {
        school.Query("UPDATE accounts SET display_name = 'احمد النجار' WHERE username = 'omar'");
        school.Query("UPDATE accounts SET display_name = 'أيهم داود' WHERE username = 'layla'");
        var (exam, (teacher, _)) = (await ExamTakenByThree(), await school.As("huda"));
        var pupils = await teacher.Rows<ExamPupilRow>("ExamStudentsRapport", ("ExamID", exam));
        Assert.Equal(["احمد النجار", "أيهم داود"], pupils.Select(row => row.Name).Take(2));
    }

    /// <summary>The ranges in which today's exam marks are, as on a pupil's dashboard.</summary>
    async Task<string> ExamMarks(Visitor reader, string pupil)
    {
        var day = Times.Day(school.Now);
        var dashboard = await reader.Rows(
            "GetStudentDashboardReport",
            ("StdID", pupil),
            ("StartDate", day),
            ("EndDate", day),
            ("DataType", PupilSections.Summary)
        );
        return string.Join(' ', dashboard.SkipWhile(row => row[0] != PupilSections.ExamMarks).ElementAt(1));
    }

    [Fact]
    public async Task Dashboards_count_the_mean_of_several_attempts_where_it_is_the_mark()
    {
        school.Now = school.Now.AddDays(1);
        var (teacher, id) = await school.As("huda");
        var exam = await Insert(
            teacher,
            id,
            new(
                "Fractions",
                ExamType.Normal,
                4,
                school.Now,
                school.Now.AddHours(1),
                ExamSettings
                    .Default.With(ExamOption.GradeCalculationMethod, (int)GradeCalculation.Mean)
                    .With(ExamOption.MarkNature, (int)MarkNature.ByLevel)
                    .With(ExamOption.AllowedAttemptsCount, 2)
            )
            {
                Lessons = [941, 942],
                Classes = [3],
                Levels = [1, 2, 3, 4],
            }
        );
        Assert.Equal("ok", await SwitchOn(teacher, id, exam));
        foreach (var (name, right) in new[] { ("salma", 10), ("salma", 0), ("omar", 10) })
        {
            var (pupil, pupilId) = await school.As(name);
            var asked = await Begin(pupil, pupilId, exam);
            await HandIn(pupil, pupilId, exam, [.. asked.Select(row => new AskedRow(row).Question)], right, right);
        }
        var salma = school.Query("SELECT id FROM accounts WHERE username = 'salma'")[0][0];
        Assert.Equal("0 0 100 0 0", await ExamMarks(teacher, salma));
    }

    [Theory]
    [InlineData(ExamType.HomeWork, new[] { 58, 59, 60 }, "941")]
    [InlineData(ExamType.Normal, new[] { 58, 63, 64 }, "942")]
    public async Task An_exam_reports_on_the_lessons_that_it_asked_about(ExamType type, int[] questions, string lesson)
    {
        school.Query("INSERT INTO questions (number, lesson_id, skill_id, difficulty) VALUES (58, 942, 942, 1)"); // question 58 is in the lesson before, too
        var (teacher, id) = await school.As("huda");
        var exam = await Insert(
            teacher,
            id,
            new("Once more", type, 4, school.Now, school.Now.AddHours(1), ExamSettings.Default.With(ExamOption.QusCount, 3))
            {
                Lessons = [942],
                Classes = [3],
                Levels = [1, 2, 3, 4],
            }
        );
        Assert.Equal("ok", await SwitchOn(teacher, id, exam));
        var (salma, salmaId) = await school.As("salma");
        Assert.Equal(questions, (await Begin(salma, salmaId, exam)).Select(row => new AskedRow(row).Question).Order());
        await HandIn(salma, salmaId, exam, questions, right: 3, score: 3);
        Assert.Equal([lesson], (await teacher.Rows("TryGetLessonsSkills", ("ExamID", exam))).Select(row => row[0]).Distinct());
    }

    [Fact]
    public async Task An_exams_report_stays_when_a_new_version_withdraws_a_question()
    {
        var exam = await ExamTakenByThree();
        async Task<string[][]> Report() => await (await school.As("huda")).Visitor.Rows("TryGetLessonsSkills", ("ExamID", exam));
        var before = await Report();
        school.Query("INSERT INTO question_changes (number, lesson_id, published) VALUES (64, 942, 1)");
        await school.Server.DisposeAsync();
        foreach (var grade in Directory.GetFiles(Path.Combine(FewLessons.In(school.Folder), "school", "curriculum")))
            File.WriteAllText(grade, File.ReadAllText(grade).Replace("[64]", "[]"));
        await school.Start();
        Assert.Equal(before, await Report());
        Assert.Empty(school.Query("SELECT 1 FROM questions WHERE number = 64 AND published = 1"));
    }

    [Fact]
    public async Task A_lessons_report_says_how_everybody_of_the_grade_did()
    {
        school.Query("DELETE FROM practice_lessons");
        var (salma, salmaId) = await school.As("salma");
        await salma.Practise(salmaId, 941, questions: 10, correct: 2);
        school.Now = school.Now.AddDays(1);
        await salma.Practise(salmaId, 941, questions: 8, correct: 6, seconds: 77);
        var (teacher, id) = await school.As("huda");
        teacher.Language = "en";
        var rows = await teacher.Rows("getChildrenslessons", ("lessonid", "941"), ("gradeid", "4"), ("parentid", id));
        // both classes of the grade; 6 of 8 are 7.5 of 10
        Assert.Equal(
            school.Query("SELECT count(*) FROM pupils p JOIN classes c ON c.id = p.class_id WHERE c.grade = 4")[0][0],
            $"{rows.Length}"
        );
        Assert.Equal(
            ["-", salmaId, "Salma Ibrahim", rows.Single(row => row.Length == 10)[3], "2", "2026-03-12 09:00:00", "-", "8", "A", "4"],
            rows.Single(row => row.Length == 10)
        );
        Assert.All(rows.Where(row => row.Length != 10), row => Assert.Equal((5, "4"), (row.Length, row[4])));
        Assert.All(await teacher.Rows("GetStudentsLessonPrepareResults", ("LessonID", "941"), ("Grade", "4"), ("TeacherID", id)), row =>
            Assert.Equal(5, row.Length)
        );

        // a parent reads about the children at home, and about nobody at school
        var (ali, aliId) = await school.As("ali");
        Assert.Single(await ali.Rows("getChildrenslessons", ("lessonid", "941"), ("gradeid", "5"), ("parentid", aliId)));
        Assert.Empty(await ali.Rows("getChildrenslessons", ("lessonid", "941"), ("gradeid", "4"), ("parentid", aliId)));
        var (karim, karimId) = await school.As("karim");
        Assert.Empty(await karim.Rows("getChildrenslessons", ("lessonid", "941"), ("gradeid", "4"), ("parentid", karimId)));
    }

    [Fact]
    public async Task Reports_are_refused_to_everybody_else()
    {
        var exam = await ExamTakenByThree();
        // an administrator of another school
        school.Query(
            """
            INSERT INTO schools (id, name) VALUES (2, 'Other');
            INSERT INTO accounts (type, username, password_hash, display_name, school_id, created)
            SELECT type, 'stranger', password_hash, 'Stranger', 2, created FROM accounts WHERE username = 'admin';
            """
        );
        var huda = (await school.As("huda")).Id;
        (string Script, string[] Readers, (string, string)[] Fields)[] reports =
        [
            .. new[]
            {
                "ExamStudentsRapport",
                "ExamSpecificStudentsRapport",
                "GetReportData",
                "GetStudentCountExam",
                "GetStudentCountExamStudent",
                "StudentsMark",
                "TryGetLessonsSkills",
            }.Select(script => (script, new[] { "huda", "rania", "admin" }, new[] { ("ExamID", exam) })),
            (
                "GetStudentsStatusForSkill",
                ["huda", "rania", "admin"],
                [("ExamID", exam), ("SchoolID", "1"), ("DiffID", "1"), ("LessonName", "lesson_941")]
            ),
            ("GetStudentsStatusForSkillForExcel", ["huda", "rania", "admin"], [("ExamID", exam), ("SchoolID", "1"), ("LessonName", "941")]),
            ("GetStudentsLessonPrepareResults", ["huda"], [("LessonID", "941"), ("Grade", "4"), ("TeacherID", huda)]),
            ("getChildrenslessons", ["huda"], [("lessonid", "941"), ("gradeid", "4"), ("parentid", huda)]),
        ];
        foreach (var name in new[] { "", "salma", "ali", "karim", "stranger", "huda", "rania", "admin" })
        {
            var visitor = name == "" ? school.Visitor() : (await school.As(name)).Visitor;
            foreach (var (script, readers, fields) in reports)
            {
                var reply = await visitor.Ask(script, fields);
                Assert.True(
                    readers.Contains(name) ? !reply.StartsWith("error") && reply != "" : reply is "error: not allowed" or "error: session",
                    $"{script} answers {(name == "" ? "nobody" : name)}: {reply}"
                );
            }
        }
        // pupils can't read these reports with their own id either
        var (salma, salmaId) = await school.As("salma");
        Assert.Equal(
            "error: not allowed",
            await salma.Ask("getChildrenslessons", ("lessonid", "941"), ("gradeid", "4"), ("parentid", salmaId))
        );
        Assert.Equal(
            "error: not allowed",
            await salma.Ask("GetStudentsLessonPrepareResults", ("LessonID", "941"), ("Grade", "4"), ("TeacherID", salmaId))
        );
        Assert.Empty(school.Log);
    }
}
