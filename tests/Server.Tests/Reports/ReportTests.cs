/*
 * Checks the numbers, the order and the access rules of the exam, lesson and dashboard reports by
 * fetching them as teachers, pupils and parents do. Each test first shapes the school's data,
 * through its clients or directly with school.Query, and then compares the rows of the replies
 * with fixed values. Tests that need a finished exam with known marks start from
 * CreateExamTakenByThree, while FetchExamMarkRanges and RemoveQuestion64FromItsLesson hold steps
 * that two tests share. The fixture's clock, school.Now, dates the exams and chooses the day that
 * the dashboards are asked about, so the moment at which a test moves it matters as much as its
 * data.
 */
using static Vantoq.Server.Tests.ExamServerTest;

namespace Vantoq.Server.Tests;

/// <summary>Tests of the reports on exams and lessons. The expected numbers were calculated by hand.</summary>
public class ReportTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so each one works with a fixture
    /// of its own and can move the clock or change rows without putting them back.
    /// </summary>
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>
    /// Creates an exam of huda's for class 4A, which salma, omar and layla take, and returns its id. Questions 58 and 60 are in the first lesson; 63
    /// and 64 in the second, with different difficulties.
    /// </summary>
    async Task<string> CreateExamTakenByThree()
    {
        var (teacher, id) = await school.SignIn("huda");
        // The section gives the four questions 2, 3, 4 and 1 marks, 10 in all, and QusCount
        // matches their number. The marks differ so that a report that counts right answers can't
        // give the same result as one that adds marks. Several tests rely on these values, so a
        // change here changes their expected numbers.
        var exam = await CreateExam(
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
                LessonIds = [941, 942],
                ClassIds = [3],
                MasteryLevels = [1, 2, 3, 4],
                Sections = [new(0, "One", [new(58, 2, "", ""), new(60, 3, "", ""), new(63, 4, "", ""), new(64, 1, "", "")])],
            }
        );
        Assert.Equal("ok", await ActivateExam(teacher, id, exam));
        (string, int[], int, int)[] attempts = [("salma", [58, 60, 63, 64], 10, 1500), ("omar", [63], 4, 3725), ("layla", [58, 64], 3, 59)];
        // The mark handed in is the sum of the marks of the right questions: 63 alone brings omar
        // 4, and 58 and 64 bring layla 2 + 1 = 3. The number of right answers is passed
        // separately, because it differs from the mark: omar has one right answer but 4 marks.
        foreach (var (name, right, mark, seconds) in attempts)
        {
            var (pupil, pupilId) = await school.SignIn(name);
            await BeginAttempt(pupil, pupilId, exam);
            await HandIn(pupil, pupilId, exam, [58, 60, 63, 64], right.Length, mark, seconds, isRight: right.Contains);
        }
        return exam;
    }

    /// <summary>The average mark of a unit has to agree with those of its lessons.</summary>
    [Fact]
    public async Task Units_and_lessons_show_the_average_of_all_pupils_latest_marks()
    {
        school.Query("DELETE FROM practice_lessons"); // now the demonstration school's earlier practices count for no lesson
        // Salma's second result for 941 replaces her first, so the marks that count are 9 and 8
        // for her and 6 for omar. Lesson 941 then has (9 + 6) / 2 = 7.5, shown as 75, and 942 has
        // 80.
        foreach (var (name, lesson, right) in new[] { ("salma", 941, 1), ("salma", 941, 9), ("salma", 942, 8), ("omar", 941, 6) })
        {
            var (pupil, id) = await school.SignIn(name);
            // Each result gets a time of its own, which makes clear which of salma's two results
            // for lesson 941 is the latest.
            school.Now = school.Now.AddMinutes(10);
            await pupil.SendPracticeResult(id, lesson, 10, right);
        }
        var (teacher, huda) = await school.SignIn("huda");
        // The unit's average is taken over the three marks, (9 + 8 + 6) / 3 = 7.67, shown as 77.
        // The mean of the two lesson averages would be 77.5 instead, because it gives salma's only
        // mark in 942 the weight of two marks in 941. The first row of the reply is skipped; the
        // unit is in the second.
        Assert.Equal(77, new UnitRow((await teacher.FetchRows("getunit", ("stdid", huda), ("gardeid", "4")))[1]).AverageMark);
        Assert.False(new UnitRow((await teacher.FetchRows("getunit", ("stdid", huda), ("gardeid", "9")))[1]).HasPupils);
        // SkipWhile stops at the heading row and keeps it, so the heading becomes a
        // PupilProgressRow, too. The filter on AverageMark below drops it together with the
        // lessons that have no marks.
        var lessons = (await teacher.FetchRows("getlesson-Custom", ("stdid", huda), ("unitid", "41")))
            .SkipWhile(row => row[0] != "TaughtLessons_Data")
            .Select(row => new PupilProgressRow(row));
        Assert.Equal(
            [("941", 75), ("942", 80)],
            lessons.Where(row => row.AverageMark != null).Select(row => (row.LessonId, row.AverageMark ?? 0))
        );
    }

    [Fact]
    public async Task Exam_reports_show_the_results_of_their_pupils()
    {
        // The exam has to be finished before a report is fetched, as all numbers below come from
        // its three attempts with the marks 10, 4 and 3.
        var exam = await CreateExamTakenByThree();
        var (teacher, _) = await school.SignIn("huda");
        teacher.Language = "en";
        // Adds the exam's id to each request, so that the calls below name just the script and the
        // fields that are special to it.
        Task<string[][]> FetchReport(string script, params (string, string)[] more) =>
            teacher.FetchRows(script, [("ExamID", exam), .. more]);

        // The average is 17 / 3 and is compared as text, so the number of digits that the server
        // writes is part of the check.
        var summary = new ExamSummaryRow((await FetchReport("GetReportData"))[0]);
        Assert.Equal(
            ("Huda Salem", 10, "5.666666666666667", 3, 10, 50),
            (summary.AuthorName, summary.TotalMark, summary.AverageMark, summary.LowestMark, summary.HighestMark, summary.PassingPercent)
        );
        // The second column agrees with the class: 8 pupils, of whom 3 took the exam and 5 did
        // not.
        Assert.Equal(["1 8", "2 3", "3 5"], (await FetchReport("GetStudentCountExam")).Select(row => string.Join(' ', row)));
        // Order sorts the marks as text, which is why 10 comes before 3.
        Assert.Equal(["10", "3", "4"], (await FetchReport("StudentsMark")).Select(row => row[0]).Order());
        var pupils = await FetchReport("ExamStudentsRapport");
        Assert.Equal(8, pupils.Length);
        // Finds the one pupil whose name begins with the given text and joins the columns 4 to 14.
        // Single throws if no name or more than one begins that way.
        string FormatPupilRow(string name) =>
            string.Join(' ', pupils.Single(row => row[1].StartsWith(name, StringComparison.Ordinal))[4..15]);
        // The times are in hours and minutes with the seconds cut off: 1500 seconds are 0:25, and
        // 3725 are 1:02. Rami took no exam, yet has a row, with zeros where the others have dates,
        // and a 1 in the last column where they have 0.
        Assert.Equal(
            [
                "A 2026-03-11 09:00:00 0:25 1 10 1 0 1 1 2026-03-11 09:00:00 0",
                "A 2026-03-11 09:00:00 1:02 1 4 1 0 1 1 2026-03-11 09:00:00 0",
                "A 0 0:00 0 0 0 0 0 1 0 1",
            ],
            new[] { "Salma", "Omar", "Rami" }.Select(FormatPupilRow)
        );

        // dashboards count marks, not answers: omar has one right answer of four, but 4 of 10 marks
        var omar = school.Query("SELECT id FROM accounts WHERE username = 'omar'")[0][0];
        // Moves the practices of other exams to a day outside the dashboards' range, so that only
        // this exam counts. Rows whose exam_id is NULL don't match the comparison and keep their
        // dates.
        school.Query($"UPDATE practices SET at = '2026-01-01 09:00:00' WHERE exam_id <> {exam}");
        var day = Times.FormatDay(school.Now);
        // Omar's 4 of 10 marks are 40 percent, which belongs to the third range. One right answer
        // of four would be 25 percent, which is below layla's 30 and so can't be in the third
        // range.
        Assert.Equal("0 0 100 0 0", await FetchExamMarkRanges(teacher, omar));
        var grades = await teacher.FetchRows(
            "GetSchoolDashboardReport",
            ("SchoolID", "1"),
            ("ForClasses", "0"),
            ("isAllCategory", "1"),
            ("ChoosedCategories", ""),
            ("StartDate", day),
            ("EndDate", day)
        );
        const double third = 100 / 3.0;
        // Each of the three pupils is a third of the grade: layla's 30 percent is in the second
        // range, omar's 40 in the third and salma's 100 in the fifth.
        Assert.Equal([0, third, third, 0, third], new SchoolMarksRow(grades.Last(row => row[0] == "4"), isClass: false).ExamPercentages);

        // lesson, skill, difficulty, right answers, all answers, percentage for the difficulty, percentage for the skill
        Assert.Equal(
            ["941 941 1 3 6 50 50", "942 942 1 2 3 67 67", "942 942 2 2 3 67 67"],
            (await FetchReport("TryGetLessonsSkills")).Select(row =>
                string.Join(' ', row[0], row[2], row[4], row[6], row[7], row[8], row[9])
            )
        );
        // For lesson 941, layla has 58 right and 60 wrong, so half is enough to pass. Omar has
        // none right and salma both.
        Assert.Equal(
            [("Layla Dawood", true), ("Omar Najjar", false), ("Salma Ibrahim", true)],
            (await FetchReport("GetStudentsStatusForSkill", ("SchoolID", "1"), ("DiffID", "1"), ("LessonName", "lesson_941")))
                .Select(row => new LessonPassRow(row))
                .Select(row => (row.PupilName, row.HasPassed))
        );
        // The number before the lesson's name agrees with the right answers among 63 and 64: layla
        // has 64, omar 63 and salma both. This script takes the bare number of the lesson, while
        // the one above takes it with its prefix.
        Assert.Equal(
            ["Layla Dawood 4 A 1 lesson_942 2 0", "Omar Najjar 4 A 1 lesson_942 2 0", "Salma Ibrahim 4 A 2 lesson_942 2 0"],
            (await FetchReport("GetStudentsStatusForSkillForExcel", ("SchoolID", "1"), ("LessonName", "942"))).Select(row =>
                string.Join(' ', row[1..])
            )
        );
    }

    [Fact]
    public async Task Exam_reports_sort_Arabic_names_with_and_without_hamzas_together()
    {
        school.Query("UPDATE accounts SET display_name = 'احمد النجار' WHERE username = 'omar'");
        school.Query("UPDATE accounts SET display_name = 'أيهم داود' WHERE username = 'layla'");
        var (exam, (teacher, _)) = (await CreateExamTakenByThree(), await school.SignIn("huda"));
        // Both names begin with an alef, one with a hamza and one without. By character codes the
        // one with the hamza would be first. If both count as the same letter, the second letters
        // decide, and ح comes before ي.
        var pupils = await teacher.FetchRows<ExamPupilRow>("ExamStudentsRapport", ("ExamID", exam));
        Assert.Equal(["احمد النجار", "أيهم داود"], pupils.Select(row => row.Name).Take(2));
    }

    /// <summary>Fetches the part of a pupil's dashboard that says how many percent of today's exam marks are in each of five ranges.</summary>
    async Task<string> FetchExamMarkRanges(TestClient reader, string pupil)
    {
        // The day is read from the school's clock at the time of the call, so a test that moves
        // the clock between the exam and this call gets the ranges of another day.
        var day = Times.FormatDay(school.Now);
        var dashboard = await reader.FetchRows(
            "GetStudentDashboardReport",
            ("StdID", pupil),
            ("StartDate", day),
            ("EndDate", day),
            ("DataType", PupilDashboardSections.SummaryRequest)
        );
        // The dashboard is one list of rows in which a heading row begins each section. The
        // percentages are in the row right after the heading.
        return string.Join(' ', dashboard.SkipWhile(row => row[0] != PupilDashboardSections.ExamMarks).ElementAt(1));
    }

    [Fact]
    public async Task Dashboards_use_the_mean_of_several_attempts_if_the_exam_does()
    {
        // The ranges are fetched for the current day only, so a new day leaves out what was
        // recorded on the day with which the fixture begins.
        school.Now = school.Now.AddDays(1);
        var (teacher, id) = await school.SignIn("huda");
        var exam = await CreateExam(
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
                LessonIds = [941, 942],
                ClassIds = [3],
                MasteryLevels = [1, 2, 3, 4],
            }
        );
        Assert.Equal("ok", await ActivateExam(teacher, id, exam));
        // Salma hands in twice, which AllowedAttemptsCount permits, and omar once. His mark must
        // not enter her ranges.
        foreach (var (name, right) in new[] { ("salma", 10), ("salma", 0), ("omar", 10) })
        {
            var (pupil, pupilId) = await school.SignIn(name);
            var askedQuestions = await BeginAttempt(pupil, pupilId, exam);
            // The exam names no questions of its own, so their ids are taken from the reply that
            // begins the attempt.
            await HandIn(pupil, pupilId, exam, [.. askedQuestions.Select(row => new AskedQuestionRow(row).QuestionId)], right, right);
        }
        var salma = school.Query("SELECT id FROM accounts WHERE username = 'salma'")[0][0];
        // The mean of 10 and 0 is 5, in the third range. Her best or her latest attempt alone
        // would be in another range, and both counted separately would fill two.
        Assert.Equal("0 0 100 0 0", await FetchExamMarkRanges(teacher, salma));
    }

    /// <summary>
    /// Both cases create the exam for lesson 942, but the homework asks the questions of 941.
    /// Question 58 is in both lessons here and is asked in both cases, so the report can't tell the
    /// lesson from the question's number. Distinct shows that 58 doesn't bring a second lesson into
    /// the report.
    /// </summary>
    [Theory]
    [InlineData(ExamType.HomeWork, new[] { 58, 59, 60 }, "941")]
    [InlineData(ExamType.Normal, new[] { 58, 63, 64 }, "942")]
    public async Task An_exam_reports_on_the_lessons_that_it_asked_about(ExamType type, int[] questions, string lesson)
    {
        school.Query("INSERT INTO questions (number, lesson_id, skill_id, difficulty) VALUES (58, 942, 942, 1)"); // adds question 58, which is in lesson 941, to lesson 942, too
        var (teacher, id) = await school.SignIn("huda");
        var exam = await CreateExam(
            teacher,
            id,
            new("Once more", type, 4, school.Now, school.Now.AddHours(1), ExamSettings.Default.With(ExamOption.QusCount, 3))
            {
                LessonIds = [942],
                ClassIds = [3],
                MasteryLevels = [1, 2, 3, 4],
            }
        );
        Assert.Equal("ok", await ActivateExam(teacher, id, exam));
        var (salma, salmaId) = await school.SignIn("salma");
        Assert.Equal(questions, (await BeginAttempt(salma, salmaId, exam)).Select(row => new AskedQuestionRow(row).QuestionId).Order());
        await HandIn(salma, salmaId, exam, questions, rightCount: 3, score: 3);
        Assert.Equal([lesson], (await teacher.FetchRows("TryGetLessonsSkills", ("ExamID", exam))).Select(row => row[0]).Distinct());
    }

    /// <summary>
    /// In the first case the replacement leaves the list of the other lesson as it was, so question
    /// 64 is withdrawn. In the second case the list gains 64, so the question moves there.
    /// </summary>
    [Theory]
    [InlineData("[58, 60]")]
    [InlineData("[58, 60, 64]")]
    public async Task An_exam_report_stays_the_same_when_a_new_version_withdraws_a_question_or_moves_it(string questionsOfOtherLesson)
    {
        var exam = await CreateExamTakenByThree();
        school.Query($"DELETE FROM exam_lessons WHERE exam_id = {exam} AND lesson_id = 941"); // the lesson to which question 64 moves
        // Signs in for each report, because the server is stopped and started again between the
        // two.
        async Task<string[][]> FetchReport() =>
            await (await school.SignIn("huda")).Client.FetchRows("TryGetLessonsSkills", ("ExamID", exam));
        var before = await FetchReport();
        // A change stored for question 64 in its old lesson says that it is published. The last
        // check shows that this doesn't bring the question back once the curriculum no longer has
        // it there.
        school.Query("INSERT INTO question_changes (number, lesson_id, published) VALUES (64, 942, 1)");
        await RemoveQuestion64FromItsLesson(questionsOfOtherLesson);
        Assert.Equal(before, await FetchReport());
        Assert.Empty(school.Query("SELECT 1 FROM questions WHERE number = 64 AND lesson_id = 942 AND published = 1"));
    }

    async Task RemoveQuestion64FromItsLesson(string questionsOfOtherLesson)
    {
        // The server is stopped before its content files change and started after, so that it
        // begins with the new curriculum. The replacements look for the exact text of the lists,
        // including the space after the comma; if the files were written differently, nothing
        // would be replaced and no error would show it.
        await school.Server.DisposeAsync();
        foreach (var grade in Directory.GetFiles(Path.Combine(SmallCurriculum.ContentFolderIn(school.Folder), "school", "curriculum")))
            File.WriteAllText(grade, File.ReadAllText(grade).Replace("[64]", "[]").Replace("[58, 60]", questionsOfOtherLesson));
        await school.StartServer();
    }

    [Fact]
    public async Task A_moved_question_has_the_difficulty_and_skill_of_its_new_lesson()
    {
        // The question moves before the exam is created, so the attempts are made under its new
        // lesson. The order is the reverse of the test above, where the exam comes first.
        await RemoveQuestion64FromItsLesson("[58, 60, 64]");
        school.Query("DELETE FROM practice_answers"); // now only the exam's answers count
        await CreateExamTakenByThree();
        // The highest attempt_id belongs to an attempt at the new exam, so older attempts that
        // asked the same question don't matter.
        Assert.Equal("1", school.Query("SELECT difficulty FROM attempt_questions WHERE number = 64 ORDER BY attempt_id DESC")[0][0]);
        var (teacher, _) = await school.SignIn("huda");
        var layla = school.Query("SELECT id FROM accounts WHERE username = 'layla'")[0][0];
        var skill = (await teacher.FetchRows("getCategorySkills", ("SkillCatID", "942"), ("StdID", layla))).Single();
        Assert.Equal("0", skill[2]); // question 64 was right, but 63, the only one that the lesson still has, was wrong
    }

    [Fact]
    public async Task A_lesson_report_lists_all_pupils_of_the_grade()
    {
        school.Query("DELETE FROM practice_lessons");
        var (salma, salmaId) = await school.SignIn("salma");
        // The two results are a day apart and of different lengths, so the row shows which one is
        // used: the date and the mark come from the second. The first alone would give 2 of 10.
        await salma.SendPracticeResult(salmaId, 941, questionCount: 10, correctCount: 2);
        school.Now = school.Now.AddDays(1);
        await salma.SendPracticeResult(salmaId, 941, questionCount: 8, correctCount: 6, seconds: 77);
        var (teacher, id) = await school.SignIn("huda");
        teacher.Language = "en";
        var rows = await teacher.FetchRows("getChildrenslessons", ("lessonid", "941"), ("gradeid", "4"), ("parentid", id));
        // the report lists the pupils of both classes; 6 of 8 right answers are a mark of 7.5, which is rounded to 8
        Assert.Equal(
            school.Query("SELECT count(*) FROM pupils p JOIN classes c ON c.id = p.class_id WHERE c.grade = 4")[0][0],
            $"{rows.Length}"
        );
        // Only salma has practised the lesson, so hers is the one row with ten columns. Its fourth
        // column is compared with itself, which leaves that value unchecked; the other nine are
        // fixed.
        Assert.Equal(
            ["-", salmaId, "Salma Ibrahim", rows.Single(row => row.Length == 10)[3], "2", "2026-03-12 09:00:00", "-", "8", "A", "4"],
            rows.Single(row => row.Length == 10)
        );
        Assert.All(rows.Where(row => row.Length != 10), row => Assert.Equal((5, "4"), (row.Length, row[4])));
        Assert.All(
            await teacher.FetchRows("GetStudentsLessonPrepareResults", ("LessonID", "941"), ("Grade", "4"), ("TeacherID", id)),
            row => Assert.Equal(5, row.Length)
        );

        // parents see only their own children in the report
        var (ali, aliId) = await school.SignIn("ali");
        // A parent's request is answered even if no child fits, with an empty list and not with an
        // error. Ali has one child in grade 5 and none in grade 4.
        Assert.Single(await ali.FetchRows("getChildrenslessons", ("lessonid", "941"), ("gradeid", "5"), ("parentid", aliId)));
        Assert.Empty(await ali.FetchRows("getChildrenslessons", ("lessonid", "941"), ("gradeid", "4"), ("parentid", aliId)));
        var (karim, karimId) = await school.SignIn("karim");
        Assert.Empty(await karim.FetchRows("getChildrenslessons", ("lessonid", "941"), ("gradeid", "4"), ("parentid", karimId)));
    }

    [Fact]
    public async Task Reports_are_refused_to_people_without_permission()
    {
        var exam = await CreateExamTakenByThree();
        // "stranger" is an administrator of another school
        school.Query(
            """
            INSERT INTO schools (id, name) VALUES (2, 'Other');
            INSERT INTO accounts (type, username, password_hash, display_name, school_id, created)
            SELECT type, 'stranger', password_hash, 'Stranger', 2, created FROM accounts WHERE username = 'admin';
            """
        );
        var huda = (await school.SignIn("huda")).Id;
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
        // The empty name stands for a client that never signs in.
        foreach (var name in new[] { "", "salma", "ali", "karim", "stranger", "huda", "rania", "admin" })
        {
            var client = name == "" ? school.CreateClient() : (await school.SignIn(name)).Client;
            foreach (var (script, readers, fields) in reports)
            {
                var reply = await client.SendRequest(script, fields);
                // A reader must get a reply that is neither empty nor an error. Anybody else must
                // get one of the two refusals exactly, so an error of another kind fails the test,
                // too.
                Assert.True(
                    readers.Contains(name) ? !reply.StartsWith("error") && reply != "" : reply is "error: not allowed" or "error: session",
                    $"{script} answers {(name == "" ? "nobody" : name)}: {reply}"
                );
            }
        }
        // pupils can't read these reports with their own id either
        var (salma, salmaId) = await school.SignIn("salma");
        Assert.Equal(
            "error: not allowed",
            await salma.SendRequest("getChildrenslessons", ("lessonid", "941"), ("gradeid", "4"), ("parentid", salmaId))
        );
        Assert.Equal(
            "error: not allowed",
            await salma.SendRequest("GetStudentsLessonPrepareResults", ("LessonID", "941"), ("Grade", "4"), ("TeacherID", salmaId))
        );
        // Refusals are ordinary answers and must leave nothing in the server's log.
        Assert.Empty(school.Log);
    }
}
