/*
 * Checks the dashboards and activity reports against a small set of practices with known results.
 * InitializeAsync removes the practices that come with the school and stores its own through
 * AddPractice, and a test that needs other data changes it before fetching a report. The Fetch
 * methods send the requests, and AssertRows compares many of the replies as text with one row per
 * line. The school's clock stands still on the evening of the last day of the week, so the meaning
 * of "now" is fixed. The last test asks for the reports as people who may not see them.
 */
namespace Vantoq.Server.Tests;

/// <summary>
/// Tests of dashboards. Three pupils have practised or taken an exam in the second week of March, and the expected numbers were calculated by hand.
/// </summary>
public class DashboardTests : IAsyncLifetime
{
    readonly SchoolFixture school = new() { Now = new(2026, 3, 14, 20, 0, 0) };
    /// <summary>
    /// The week includes both of these days: practices lie on each of them, and the expected
    /// numbers count them.
    /// </summary>
    const string Sunday = "2026-03-08",
        Saturday = "2026-03-14";

    public async ValueTask InitializeAsync()
    {
        await school.InitializeAsync();
        // Rows that refer to a practice are released or deleted first, and the practices last. The
        // exam attempts themselves stay.
        school.Query(
            "UPDATE exam_attempts SET practice_id = NULL; DELETE FROM practice_answers; DELETE FROM practice_lessons; DELETE FROM practices"
        );
        AddPractice("omar", "2026-03-01 14:00:00", PracticeType.Lesson, 10, 10, 60, 942); // a practice in the week before, which must not count
        AddPractice("salma", $"{Sunday} 14:00:00", PracticeType.Lesson, 10, 10, 600, 941);
        AddPractice("salma", $"{Sunday} 15:00:00", PracticeType.Lesson, 2, 10, 300, 942);
        AddPractice("salma", "2026-03-11 14:00:00", PracticeType.Revision, 7, 10, 100);
        AddPractice("salma", $"{Saturday} 09:00:00", PracticeType.Exam, 4, 5, 900);
        AddPractice("omar", "2026-03-09 14:00:00", PracticeType.Lesson, 5, 10, 60, 941);
        AddPractice("amal", $"{Saturday} 09:00:00", PracticeType.Exam, 0, 5, 900);
        AddPractice("majd", $"{Saturday} 10:00:00", PracticeType.QuestionCheck, 1, 1, 10); // the check of a question, which must not count
    }

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>
    /// Stores the result of a practice or an exam. The score of an exam is its mark, and that of a practice the right answers times the questions.
    /// </summary>
    void AddPractice(string username, string time, PracticeType type, int rightCount, int questionCount, int seconds, int? lessonId = null)
    {
        // For example, a practice with 2 right answers of 10 gets the score 20 and 2 points, while
        // an exam with 4 of 5 gets the score 4 and no points.
        var (exam, score, points) =
            type == PracticeType.Exam ? ("(SELECT min(id) FROM exams)", rightCount, 0) : ("NULL", rightCount * questionCount, rightCount);
        // The left join keeps an account that has no row in pupils, whose practice is then stored
        // without a class. The second statement finds the practice just stored by its highest id,
        // so it has to follow the first directly. The class is the one the pupil is in at this
        // moment.
        school.Query(
            $"""
            INSERT INTO practices
                (pupil_id, type, grade, exam_id, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
            SELECT id, {(int)type}, 4, {exam}, {score}, {questionCount}, {rightCount}, {questionCount
                - rightCount}, {seconds}, {points}, 0, '{time}', '{time}', p.class_id
            FROM accounts LEFT JOIN pupils p USING (id) WHERE username = '{username}';
            {(lessonId == null ? "" : $"INSERT INTO practice_lessons (practice_id, lesson_id) SELECT max(id), {lessonId} FROM practices")}
            """
        );
    }

    string AccountIdOf(string username) => school.Query($"SELECT id FROM accounts WHERE username = '{username}'")[0][0];

    /// <summary>
    /// An empty field shows as two spaces in a row, or as a space at the end of a line, which the
    /// expected texts write as {" "} to keep it visible.
    /// </summary>
    static string FormatRows(IEnumerable<string[]> rows) => string.Join("\n", rows.Select(row => string.Join(" ", row)));

    /// <summary>
    /// A raw string has the line endings of the source file, so they are made equal to those of
    /// FormatRows.
    /// </summary>
    static void AssertRows(string expected, IEnumerable<string[]> rows) =>
        Assert.Equal(expected.ReplaceLineEndings("\n"), FormatRows(rows));

    /// <summary>
    /// The dashboard is always salma's, whoever the client is, so that the views of different
    /// people can be compared.
    /// </summary>
    Task<string[][]> FetchPupilDashboard(TestClient client, string kind, string from = Sunday, string to = Saturday) =>
        client.FetchRows(
            "GetStudentDashboardReport",
            ("StdID", AccountIdOf("salma")),
            ("StartDate", from),
            ("EndDate", to),
            ("DataType", kind)
        );

    [Fact]
    public async Task A_pupils_dashboard_sums_up_a_week_and_shows_its_details()
    {
        AddPractice("amal", $"{Sunday} 14:00:00", PracticeType.Lesson, 30, 30, 600, 941); // amal is the best pupil of the grade, but salma is the best in her class
        var (salma, _) = await school.SignIn("salma");
        // The averages are 60 for the lessons with 100 and 20, 80 for the exam with 4 of 5, and 70
        // for the revision. The evolution has five steps for seven days, so the revision of the
        // 11th appears at the 10th, and the exam doesn't appear. The marks fall into five ranges:
        // 20 is in the second, 70 in the fourth, 80 and 100 in the fifth. The exam also doesn't
        // count as the last practice.
        AssertRows(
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
            await FetchPupilDashboard(salma, PupilDashboardSections.SummaryRequest)
        );
        AssertRows("2 0 1", [(await FetchPupilDashboard(salma, PupilDashboardSections.SummaryRequest, to: "2026-03-13"))[4]]); // without Saturday, there is no exam
        // Times are in rounded minutes: 600 and 300 seconds on Sunday are 15, and the 100 seconds
        // of the 11th are 2. The week is rounded from its sum, 1000 seconds, and so has 17.
        // Saturday has 0 because exams are left out here. The last two rows are checked separately
        // below.
        AssertRows(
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
            (await FetchPupilDashboard(salma, PupilDashboardSections.DetailsRequest)).SkipLast(2)
        );
        // The latest practice comes first, that of 15:00 before that of 14:00, and the last field
        // compared is its mark. Only fields 1 to 5 are compared.
        AssertRows(
            """
            unit_41 1 lesson_942 2 20
            unit_41 1 lesson_941 1 100
            """,
            (await FetchPupilDashboard(salma, PupilDashboardSections.DetailsRequest))[^2..].Select(row => row[1..6])
        );
    }

    [Fact]
    public async Task Only_staff_sees_exam_marks_that_are_hidden_from_pupils()
    {
        // There is no condition, so this applies to every exam of the school.
        school.Query(
            $"UPDATE exams SET settings = '{ExamSettings.Default.With(ExamOption.WhenToDisplayResults, 3)}', results_announced = 0"
        );
        var (salma, _) = await school.SignIn("salma");
        var (huda, _) = await school.SignIn("huda");
        var (pupilsView, teachersView) = (
            await FetchPupilDashboard(salma, PupilDashboardSections.SummaryRequest),
            await FetchPupilDashboard(huda, PupilDashboardSections.SummaryRequest)
        );
        // Rows 3 and 4 are the averages and the counts. For the pupil, the hidden exam leaves an
        // empty average, hence the two spaces, and isn't counted either.
        AssertRows("60  70\n2 0 1", pupilsView[3..5]);
        AssertRows("60 80 70\n2 1 1", teachersView[3..5]);
        // The row of numbers is the one directly after its heading.
        string[] FindExamMarkRanges(string[][] summary) =>
            summary.SkipWhile(row => row[0] != PupilDashboardSections.ExamMarks).ElementAt(1);
        AssertRows("0 0 0 0 0", [FindExamMarkRanges(pupilsView)]);
        AssertRows("0 0 0 0 100", [FindExamMarkRanges(teachersView)]);
    }

    [Fact]
    public async Task The_whole_time_begins_with_the_first_practice_if_there_is_one()
    {
        var (salma, _) = await school.SignIn("salma");
        // The row has the end before the start. With "all" the period starts on the day of salma's
        // first practice, and "now" is the day of the school's clock.
        Assert.Equal([Saturday, Sunday], (await FetchPupilDashboard(salma, PupilDashboardSections.SummaryRequest, "all", "now"))[1][2..4]);
        Assert.Equal(
            [Saturday, Sunday],
            (await FetchPupilDashboard(salma, PupilDashboardSections.SummaryRequest, Saturday, Sunday))[1][2..4]
        ); // the dashboard also works with the two dates in the wrong order
        // nour and noor are two pupils, and neither has a practice here. So there is no first
        // practice with which the whole time could begin, and both kinds of dashboard must still
        // have rows.
        var (_, nour) = await school.SignIn("nour");
        foreach (var (name, pupil) in new[] { ("huda", nour), ("ali", AccountIdOf("noor")) })
        {
            var (reader, _) = await school.SignIn(name);
            foreach (var kind in new[] { PupilDashboardSections.SummaryRequest, PupilDashboardSections.DetailsRequest })
                Assert.NotEmpty(
                    await reader.FetchRows(
                        "GetStudentDashboardReport",
                        ("StdID", pupil),
                        ("StartDate", "all"),
                        ("EndDate", "now"),
                        ("DataType", kind)
                    )
                );
        }
    }

    /// <summary>The child of a family is in no class, so its rank is that in its grade.</summary>
    [Fact]
    public async Task Parents_see_the_rank_of_their_child_in_its_grade()
    {
        // InitializeAsync stores nothing for noor, so this is the only practice that the report
        // can find for this child.
        AddPractice("noor", $"{Sunday} 14:00:00", PracticeType.Lesson, 8, 10, 600, 941);
        var (ali, _) = await school.SignIn("ali");
        var summary = await ali.FetchRows(
            "GetStudentDashboardReport",
            ("StdID", AccountIdOf("noor")),
            ("StartDate", Sunday),
            ("EndDate", Saturday),
            ("DataType", PupilDashboardSections.SummaryRequest)
        );
        Assert.Equal("1", summary[1][4]);
    }

    /// <summary>
    /// Without a grade the report has a row for each grade that the caller may see. With one it has
    /// a row for each class of that grade.
    /// </summary>
    static Task<string[][]> FetchSchoolDashboard(TestClient client, string grade = "") =>
        client.FetchRows(
            "GetSchoolDashboardReport",
            ("SchoolID", "1"),
            ("ForClasses", grade == "" ? "0" : "1"),
            ("isAllCategory", grade == "" ? "1" : "0"),
            ("ChoosedCategories", grade),
            ("StartDate", Sunday),
            ("EndDate", Saturday)
        );

    [Fact]
    public async Task A_schools_dashboard_shows_a_week_by_grades_or_by_classes()
    {
        var (admin, _) = await school.SignIn("admin");
        var all = await FetchSchoolDashboard(admin);
        // Grade 4 has 14 pupils, 4 practices (three by salma and one by omar), one exam that was
        // taken twice, and 12 pupils without a practice. Amal is among these, because she only
        // took the exam.
        Assert.Equal(
            ["CountingData", "1 6 0 0 0 6", "2 6 0 0 0 6", "3 6 0 0 0 6", "4 14 4 1 2 12", "5 6 0 0 0 6"],
            all.Take(6).Select(row => string.Join(" ", row))
        );
        // The practices had the marks 20, 50, 70 and 100, a quarter in each range but the lowest.
        // The exams had 0 and 80, half in the lowest range and half in the highest.
        Assert.Contains("4 0 25 25 25 25 50 0 0 0 50 0", all.Select(row => string.Join(" ", row)));

        var (huda, _) = await school.SignIn("huda");
        Assert.Equal(["4", "5"], (await FetchSchoolDashboard(huda)).Skip(1).TakeWhile(row => row.Length > 1).Select(row => row[0])); // only the grades that huda teaches
        // The classes add up to the grade: 8 and 6 pupils, 4 and 0 practices, 6 and 6 inactive
        // pupils. The one exam is listed in both, because salma took it in the first class and
        // amal in the second.
        AssertRows(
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
            await FetchSchoolDashboard(huda, "4")
        );
    }

    [Fact]
    public async Task Reports_list_inactive_pupils_and_sum_up_each_class()
    {
        // Only the date of this login appears in the report, as the sixth field of fadi's row.
        school.Query("UPDATE accounts SET last_login = '2026-03-02 08:00:00' WHERE username = 'fadi'");
        var (huda, _) = await school.SignIn("huda");
        Task<string[][]> FetchInactivePupils(string byGrade) =>
            huda.FetchRows(
                "GetNotActiveStudentsReport",
                ("SchoolID", "1"),
                ("Grade", "4"),
                ("Classid", "3"),
                ("StartDate", Sunday),
                ("EndDate", Saturday),
                ("IsByGrade", byGrade)
            );
        Assert.Equal(12, (await FetchInactivePupils("1")).Length); // pupils who only took an exam count as inactive
        // With "0" only the class counts, which leaves 6 of the 12 pupils of the grade. The names
        // come in alphabetical order.
        var ofClass = await FetchInactivePupils("0");
        Assert.Equal(["بلال شاهين", "رامي صالح", "فادي عيسى", "ليلى داود", "نور البكري", "هلا مراد"], ofClass.Select(row => row[1]));
        Assert.Equal("3 فادي عيسى 4 أ 4 2026-03-02", string.Join(" ", ofClass[2][..4].Append("4").Append(ofClass[2][5])));

        // The class letters and the teacher's name in the following rows are expected in English.
        huda.Language = "en";
        Task<string[][]> FetchFileRows(string to = Saturday) =>
            huda.FetchRows("GetSchoolDashboardForExcelExport", ("SchoolID", "1"), ("StartDate", Sunday), ("EndDate", to));
        // Class A has 24 points from 10, 2, 7 and 5 right answers, which is 3 for each of its 8
        // pupils. The 2 lessons are 0.25 for each pupil, shown as 0.3.
        AssertRows(
            """
            Huda Salem 4 A 8 2 2 24 0.3 3
            Huda Salem 4 B 6 0 0 0 0 0
            Huda Salem 5 A 6 0 0 0 0 0
            """,
            await FetchFileRows()
        );
        // On Sunday alone there are 12 points, 10 and 2 by salma, so 1.5 for each of the 8 pupils.
        Assert.Equal("Huda Salem 4 A 8 1 1 12 0.1 1.5", string.Join(" ", (await FetchFileRows(to: Sunday))[0]));
        foreach (var (to, figures) in new[] { ("2026-03-10", (2, 6, 12)), (Saturday, (3, 6, 19)) }) // this report doesn't count exams, which have their own reports
        {
            // The mark is the points for each practice: 12 in 2 practices are 6, and 19 in 3
            // practices are 6.33, shown as 6.
            var pupils = await huda.FetchRows<TaughtPupilRow>(
                "getteacherstudentsinfo",
                ("parentid", AccountIdOf("huda")),
                ("startDate", Sunday),
                ("endDate", to)
            );
            var salma = pupils.Single(row => row.Id == AccountIdOf("salma"));
            Assert.Equal(figures, (salma.PracticeCount, salma.Mark, salma.Points));
        }
        school.Query("UPDATE practice_lessons SET lesson_id = (SELECT id FROM lessons WHERE unit_id = 41 AND kind = 1)"); // questions on a whole unit don't count as a lesson
        Assert.Equal("Huda Salem 4 A 8 2 0 24 0 3", string.Join(" ", (await FetchFileRows())[0]));
    }

    [Fact]
    public async Task Inactive_pupils_are_listed_in_their_current_class()
    {
        var (admin, _) = await school.SignIn("admin");
        Assert.Equal("ok", await admin.SendRequest("MoveStudents", ("accid", AccountIdOf("amal")), ("Classid", "3"))); // from class B to class A
        var inactive = await admin.FetchRows(
            "GetNotActiveStudentsReport",
            ("SchoolID", "1"),
            ("Grade", "4"),
            ("Classid", "0"),
            ("StartDate", Sunday),
            ("EndDate", Saturday),
            ("IsByGrade", "1")
        );
        // Amal's exam was stored under her old class, but the first field of the row has the class
        // in which she is now.
        Assert.Equal("3", inactive.Single(row => row[1] == "أمل جابر")[0]);
    }

    /// <summary>
    /// Each row has the caller, the script, and the field that says whose data is wanted. A pupil
    /// is named by username, since account ids are only known once the school exists.
    /// </summary>
    public static readonly TheoryData<string, string, string> ForbiddenRequests = new()
    {
        // without a session, and as a classmate, another child's parent, another teacher and staff of another school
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

    [Theory, MemberData(nameof(ForbiddenRequests))]
    public async Task Dashboards_are_refused_to_people_without_permission(string caller, string script, string subject)
    {
        // The second school gives the admin a school that isn't theirs to ask for, and makes lama
        // a member of staff elsewhere. The table above counts on its id being 2.
        school.Query("INSERT INTO schools (name) VALUES ('another'); UPDATE accounts SET school_id = 2, type = 6 WHERE username = 'lama'");
        var client = school.CreateClient();
        if (caller != "")
            await client.SignIn(caller);
        // The other fields that each script takes are filled in, so that a refusal comes from the
        // missing permission and not from an incomplete request.
        var (field, value) = (subject.Split('=')[0], subject.Split('=')[1]);
        (string, string)[] rest = script switch
        {
            "GetStudentDashboardReport" => [("DataType", PupilDashboardSections.SummaryRequest)],
            "GetSchoolDashboardReport" => [("ForClasses", "1"), ("isAllCategory", "0"), ("ChoosedCategories", "4")],
            "GetNotActiveStudentsReport" => [("Grade", "4"), ("Classid", "3"), ("IsByGrade", "0")],
            _ => [],
        };
        // A value that begins with a digit is sent as it is, for example the school's id. Any
        // other is a username, for which the account's id is sent.
        var reply = await client.SendRequest(
            script,
            [(field, char.IsDigit(value[0]) ? value : AccountIdOf(value)), ("StartDate", "all"), ("EndDate", "now"), .. rest]
        );
        // Somebody without a session is told so, while somebody who is signed in learns only that
        // the request isn't allowed.
        Assert.Equal(caller == "" ? "error: session" : "error: not allowed", reply);
    }
}
