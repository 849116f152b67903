/*
 * Runs exams through the server's requests and checks what each account may do with them as
 * classes, pupils and teachers change. Each test signs in the people it needs, creates and
 * activates an exam of huda's, and then has the administrator block accounts or move classes and
 * pupils. After each change it compares the list of colleagues' exams, the marks and the replies
 * to requests. The steps build on each other through the state of the school and its clock, so
 * their order matters.
 */
namespace Vantoq.Server.Tests;

/// <summary>Tests of who may read and end a teacher's exams when the pupils have another teacher, or when the teacher has left the school.</summary>
public class ExamRightsTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test, so each test has a school of its
    /// own and the changes it makes there don't reach the others.
    /// </summary>
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>The ids of classes A and B of grade 4.</summary>
    const string Class4A = "3",
        Class4B = "4";
    /// <summary>
    /// These are the four questions of the exam's only section, and pupils hand in answers to the
    /// same four, so their number has to match QusCount below.
    /// </summary>
    static readonly int[] questions = [58, 60, 63, 64];

    /// <summary>An exam that is open until the teacher ends it, and whose marks pupils see only when the teacher announces them.</summary>
    ExamContent CreateExamContent(params long[] classIds) =>
        new(
            "Fractions",
            ExamType.Normal,
            4,
            school.Now,
            school.Now.AddDays(1),
            ExamSettings
                .Default.With(ExamOption.DisplaySameQus, 1)
                .With(ExamOption.QusCount, 4)
                .With(ExamOption.WhenToDisplayResults, (int)ResultVisibility.WhenAnnounced)
        )
        {
            LessonIds = [941, 942],
            ClassIds = classIds,
            MasteryLevels = [1, 2, 3, 4],
            HasOpenEnd = true,
            Sections = [new(0, "One", [.. questions.Select(number => new PickedQuestion(number, 1, "", ""))])],
        };

    /// <summary>
    /// An exam in the reader's list of colleagues' exams, such as "2+12 led": 2 pupils have taken it, 12 haven't, and the reader may end it and
    /// announce marks, or "only read". The text is empty if the exam isn't in the list.
    /// </summary>
    static async Task<string> DescribeInListOfOthers(TestClient reader, string exam) =>
        (await reader.FetchRows<ExamRow>("GetExamsOfOthers"))
            .Where(row => row.Id == exam)
            .Select(row => $"{row.Taken}+{row.AbsentCount} {(row.IsReadOnly ? "only read" : "led")}")
            .Distinct()
            .SingleOrDefault("");

    /// <summary>
    /// The exam passes through three states: huda still teaches, huda is blocked and karim has both
    /// classes, and karim has only one class left. After that come the rights of supervisors and
    /// administrators.
    /// </summary>
    [Fact]
    public async Task Exams_of_a_teacher_who_has_left_are_looked_after_by_the_pupils_new_teachers()
    {
        var (huda, hudaId) = await school.SignIn("huda");
        var (karim, karimId) = await school.SignIn("karim");
        var (rania, raniaId) = await school.SignIn("rania");
        var (admin, _) = await school.SignIn("admin");
        var exam = await ExamServerTest.CreateExam(huda, hudaId, CreateExamContent(3, 4));
        Assert.Equal("ok", await ExamServerTest.ActivateExam(huda, hudaId, exam));
        // Both pupils hand in all four questions, with 3 and 1 right. The different marks tell
        // later which class a reader can see.
        foreach (var (name, right) in new[] { ("salma", 3), ("amal", 1) }) // salma is in class A, and amal in class B
        {
            var (pupil, id) = await school.SignIn(name);
            await ExamServerTest.BeginAttempt(pupil, id, exam);
            await ExamServerTest.HandIn(pupil, id, exam, questions, right, right);
        }
        // Always changes karim. The new classes come first here, while the function of the same
        // name in the next test takes the old ones first; all are strings, so a mix-up would still
        // compile.
        async Task AssignClasses(string classes, string before) =>
            Assert.Equal(
                "ok",
                await admin.SendRequest(
                    "UpdetDataUsers",
                    ("accid", karimId),
                    ("username", "karim"),
                    ("Name", "Karim"),
                    ("password°", "none"),
                    ("avtar", "1"),
                    ("oldClass", before),
                    ("newClass", classes)
                )
            );
        // Sorts the marks, so that the order of the server's rows doesn't matter. A refusal comes
        // back as its own text and can be compared in the same way.
        async Task<string> FetchMarks(TestClient reader) =>
            string.Join(' ', (await reader.SendRequest("StudentsMark", ("ExamID", exam))).Split(Separators.Row).Order());
        // Sends the same Accid whoever asks. As the replies expected below differ between karim
        // and rania, the right has to come from the signed-in account and not from this field.
        Task<string> SetExamColumn(TestClient client, string column, string value) =>
            client.SendRequest("MuneEditExams", ("ExamID", exam), ("value", value), ("Column", column), ("Accid", "1"));

        // while huda still teaches the classes, a supervisor such as rania can read her exams, but not karim, who now teaches the same classes
        await AssignClasses($"{Class4A},{Class4B}", "");
        Assert.Equal(
            ("", "2+12 led", "error: not allowed"),
            (await DescribeInListOfOthers(karim, exam), await DescribeInListOfOthers(rania, exam), await FetchMarks(karim))
        );
        // From here on huda counts as having left. Nothing else changes, so karim's new rights
        // come from this step alone.
        Assert.Equal("ok", await admin.SendRequest("SetActive", ("accid", hudaId), ("isactive", "0")));
        Assert.Equal(("2+12 led", "1 3"), (await DescribeInListOfOthers(karim, exam), await FetchMarks(karim)));
        // The order matters: the loop ends with "1", so salma is active again when she signs in
        // below. The counts stay at 2+12 while she is blocked.
        foreach (var isThere in new[] { "0", "1" }) // it makes no difference to karim's rights whether one of the pupils is blocked
        {
            Assert.Equal(
                "ok",
                await admin.SendRequest(
                    "SetStudntActive",
                    ("accid", school.Query("SELECT id FROM accounts WHERE username = 'salma'")[0][0]),
                    ("isactive", isThere)
                )
            );
            Assert.Equal("2+12 led", await DescribeInListOfOthers(karim, exam));
        }

        // A pupil is refused outright instead of getting an empty list.
        Assert.Equal("error: not allowed", await (await school.SignIn("salma")).Client.SendRequest("GetExamsOfOthers"));

        // now karim teaches only one of the two classes, so he sees only its results
        await AssignClasses(Class4A, Class4B);
        // Class A has 8 of the 14 pupils. Of these, salma has taken the exam and 7 haven't, hence
        // 1+7, and amal's mark of 1 is gone. With only some of the exam's classes, karim may read
        // but no longer lead.
        Assert.Equal(("1+7 only read", "3"), (await DescribeInListOfOthers(karim, exam), await FetchMarks(karim)));
        var pupils = await karim.FetchRows("ExamStudentsRapport", ("ExamID", exam));
        Assert.All(pupils, row => Assert.Equal((Class4A, "0"), (row[3], row[12])));
        // The 8 rows are all pupils of class A, whether they took the exam or not, matching 1+7
        // above.
        Assert.Equal((8, 3), (pupils.Length, (await karim.FetchRows<ExamSummaryRow>("GetReportData", ("ExamID", exam)))[0].HighestMark));
        async Task<int> CountRows(string script, string lesson = "") =>
            (await karim.FetchRows(script, ("ExamID", exam), ("SchoolID", "1"), ("DiffID", "1"), ("LessonName", lesson))).Length;
        // The 7 are those who haven't taken the exam. The other two reports contain only salma;
        // they expect the same lesson in different forms, with and without the prefix.
        Assert.Equal(
            (7, 1, 1),
            (
                await CountRows("GetStudentNotTakeTest"),
                await CountRows("GetStudentsStatusForSkill", "lesson_941"),
                await CountRows("GetStudentsStatusForSkillForExcel", "941")
            )
        );
        // salma answered 4 questions. If amal's answers were counted too, the sum would be 8.
        Assert.Equal(4, (await karim.FetchRows<ExamSkillRow>("TryGetLessonsSkills", ("ExamID", exam))).Sum(skill => skill.AnswerCount));
        // The restriction also holds for a single pupil's results: asking for amal, who is in
        // class B, has to give an error.
        foreach (var (name, isSeen) in new[] { ("salma", true), ("amal", false) })
            Assert.Equal(
                !isSeen,
                (await ExamServerTest.FetchResults(karim, (await school.SignIn(name)).Id, exam)).StartsWith(
                    "error",
                    StringComparison.Ordinal
                )
            );
        foreach (var (column, value) in new[] { ("IsResultsAnnounced", "1"), ("ExamStatus", "2"), ("ExamTime", "90") })
            Assert.Equal("error: not allowed", await SetExamColumn(karim, column, value));
        // Only the exam's id is sent, so the refusal has to come before any complaint about
        // missing fields.
        foreach (var script in "EditExams GetExamSectionsAndQus DateExams CopyExam AddOneMoreTryForStudent".Split(' '))
            Assert.Equal("error: not allowed", await karim.SendRequest(script, ("ExamID", exam)));

        // supervisors and administrators can announce marks and end the exam, but not change or delete it
        Assert.Equal("ok", await SetExamColumn(rania, "IsAnsAnnounced", "1"));
        // Announcing the answers must not announce the marks as well. This has to be checked
        // before the loop below, which announces both.
        Assert.Equal(["0", "1"], school.Query($"SELECT results_announced, answers_announced FROM exams WHERE id = {exam}")[0]);
        // The administrator repeats what rania has already set, so setting a value again has to
        // succeed too.
        foreach (var leader in new[] { rania, admin })
        {
            foreach (var (column, value) in new[] { ("IsResultsAnnounced", "1"), ("IsAnsAnnounced", "1"), ("ExamStatus", "2") })
                Assert.Equal("ok", await SetExamColumn(leader, column, value));
            // Ending an exam can't be undone by those who only look after it: going back to status
            // 1 is refused.
            Assert.Equal("error: not allowed", await SetExamColumn(leader, "ExamStatus", "1"));
            Assert.Equal("error: not allowed", await leader.SendRequest("DropExam", ("ExamID", exam)));
            // The form is complete, so the refusal can't be due to a missing field.
            Assert.Equal(
                "error: not allowed",
                await leader.SendRequest(
                    "UpdateExam",
                    [("ExamID", exam), .. CreateExamContent(3).ToFormFields(raniaId, "1", exam, ExamStatus.Stopped, 4)]
                )
            );
        }
        // Copying is allowed because it leaves huda's exam as it is. The copy belongs to rania, in
        // whose own list it is the only exam.
        Assert.Equal("ok", await rania.SendRequest("CopyExam", ("ExamID", exam), ("ExamName", "Once more")));
        Assert.Equal(
            "Once more",
            Assert.Single((await rania.FetchRows<ExamRow>("GetExams", ("Accid", raniaId))).Select(row => row.Name).Distinct())
        );

        // The type is changed in the database while rania stays signed in, so her rights have to
        // follow the account's present type, not the one she had when signing in.
        school.Query($"UPDATE accounts SET type = {(int)AccountType.AdministratorWithoutAdding} WHERE id = {raniaId}");
        Assert.NotEmpty(await rania.FetchRows("EditExams", ("ExamID", exam)));
        foreach (
            var script in "CopyExam AddOneMoreTryForStudent MuneEditExams InsertExamSettings InsertExamSetting updateExamSetting".Split(' ')
        )
            Assert.Equal("error: not allowed", await rania.SendRequest(script, ("ExamID", exam)));
        // Refusals are ordinary replies, so none of them may leave an entry in the log.
        Assert.Empty(school.Log);
    }

    /// <summary>huda hands one of her classes over to karim while the class still has an open exam of hers.</summary>
    [Fact]
    public async Task A_pupil_who_joins_the_class_gets_its_open_exam_and_the_next_teacher_finds_it()
    {
        // Unlike in the test above, huda stays active and only gives up the class, which has to be
        // enough for karim to lead the exam.
        var (huda, hudaId) = await school.SignIn("huda");
        var (karim, karimId) = await school.SignIn("karim");
        var (admin, _) = await school.SignIn("admin");
        async Task AssignClasses(string name, string id, string before, string classes) =>
            Assert.Equal(
                "ok",
                await admin.SendRequest(
                    "UpdetDataUsers",
                    ("accid", id),
                    ("username", name),
                    ("Name", name),
                    ("password°", "none"),
                    ("avtar", "1"),
                    ("oldClass", before),
                    ("newClass", classes)
                )
            );
        // Three of these pupils are needed: one who joins and begins at once, one who joins and
        // waits, and one who joins after the change of teacher.
        string[] others =
        [
            .. school
                .Query($"SELECT username FROM accounts JOIN pupils USING (id) WHERE type = 3 AND class_id = {Class4B}")
                .Select(row => row[0]),
        ];
        async Task MoveToClass4A(string name) =>
            Assert.Equal("ok", await admin.SendRequest("MoveStudents", ("accid", (await school.SignIn(name)).Id), ("Classid", Class4A)));
        // Takes all of karim's classes away first. Otherwise he might find the exam before the
        // class is handed over, and the check for an empty list would fail.
        await AssignClasses(
            "karim",
            karimId,
            school.Query($"SELECT group_concat(class_id) FROM staff_classes WHERE account_id = {karimId}")[0][0],
            ""
        );
        var exam = await ExamServerTest.CreateExam(huda, hudaId, CreateExamContent(3));
        Assert.Equal("ok", await ExamServerTest.ActivateExam(huda, hudaId, exam));
        // An exam can be taken only if it is in the pupil's list and the server also allows an
        // attempt. If it isn't listed, the second request isn't sent.
        async Task<bool> CanTakeExam(string name) =>
            await school.SignIn(name) is var (pupil, id)
            && (await pupil.FetchRows("GetStudentExam", ("Accid", id), ("AccType", "3"))).Any(row => row[0] == exam)
            && (await pupil.FetchRows("getcheckesabilitytoattemptexam", ("stuId", id), ("examId", exam)))[0][3] == "1";
        // This is the exam's scheduled end. It stays available only because HasOpenEnd is set.
        school.Now = school.Now.AddDays(1);
        await MoveToClass4A(others[0]);
        await MoveToClass4A(others[1]);
        var (pupilInExam, pupilInExamId) = await school.SignIn(others[0]);
        await ExamServerTest.BeginAttempt(pupilInExam, pupilInExamId, exam);
        school.Now = school.Now.AddMinutes(5);
        Assert.Equal((true, ""), (await CanTakeExam(others[1]), await DescribeInListOfOthers(karim, exam)));

        // huda keeps class B. Once she no longer teaches class A, karim takes it over, all while
        // the first newcomer's attempt is still running.
        await AssignClasses("huda", hudaId, $"{Class4A},{Class4B}", Class4B);
        await AssignClasses("karim", karimId, "", Class4A);
        school.Now = school.Now.AddMinutes(5);
        await MoveToClass4A(others[2]);
        Assert.Equal(
            (true, true, true, true),
            (await CanTakeExam("salma"), await CanTakeExam(others[0]), await CanTakeExam(others[1]), await CanTakeExam(others[2]))
        );
        // The attempt was begun under huda and is handed in 10 minutes later under karim; the
        // change of teacher must not make it invalid.
        Assert.EndsWith("success", await ExamServerTest.HandIn(pupilInExam, pupilInExamId, exam, questions, 3, 3));
        // Class A had 8 pupils and 3 have joined, which makes 11: one has taken the exam and 10
        // haven't.
        Assert.Equal("1+10 led", await DescribeInListOfOthers(karim, exam));
        Assert.Equal("3", await karim.SendRequest("StudentsMark", ("ExamID", exam)));
        Assert.Equal(
            "ok",
            await karim.SendRequest("MuneEditExams", ("ExamID", exam), ("value", "2"), ("Column", "ExamStatus"), ("Accid", karimId))
        );
        // karim's change of status really ends the exam: salma, who could take it a moment ago, no
        // longer can.
        Assert.False(await CanTakeExam("salma"));
        Assert.Empty(school.Log);
    }

    [Fact]
    public async Task A_new_pupil_gets_an_open_exam_even_if_the_only_one_who_took_it_has_left_the_class()
    {
        var (huda, hudaId) = await school.SignIn("huda");
        var (admin, _) = await school.SignIn("admin");
        var (taker, takerId) = await school.SignIn("salma");
        // Any pupil of class B will do, as long as the exam wasn't given to that class.
        var (newcomer, newcomerId) = await school.SignIn(
            school.Query($"SELECT username FROM accounts JOIN pupils USING (id) WHERE type = 3 AND class_id = {Class4B}")[0][0]
        );
        var exam = await ExamServerTest.CreateExam(huda, hudaId, CreateExamContent(3));
        Assert.Equal("ok", await ExamServerTest.ActivateExam(huda, hudaId, exam));
        await ExamServerTest.BeginAttempt(taker, takerId, exam);
        Assert.EndsWith("success", await ExamServerTest.HandIn(taker, takerId, exam, questions, 3, 3));
        school.Now = school.Now.AddDays(1);
        // The two pupils change places, so class A is left without anyone who has taken the exam.
        // The newcomer's right must therefore come from the class and not from a classmate's
        // attempt.
        foreach (var (pupil, classId) in new[] { (takerId, Class4B), (newcomerId, Class4A) })
            Assert.Equal("ok", await admin.SendRequest("MoveStudents", ("accid", pupil), ("Classid", $"{classId}")));
        Assert.Equal("1", (await newcomer.FetchRows("getcheckesabilitytoattemptexam", ("stuId", newcomerId), ("examId", exam)))[0][3]);
    }
}
