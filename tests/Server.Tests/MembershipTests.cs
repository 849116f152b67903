/*
 * Checks over the server's own requests which class a pupil, a result or an exam is counted in
 * once people have moved, been blocked or been given other classes. A typical test signs in
 * accounts through the fixture, creates and activates an exam with the helpers of ExamServerTest,
 * sends the administrator's change and then reads a report again. Time is simulated: the tests
 * push school.Now forward, and how far they push it decides whether a stay in a class counts or
 * passes for a mistake. The order of moves, clock steps and readings is therefore part of what is
 * tested. Some states are set or read directly in the database, where no request is used for them.
 */
namespace Vantoq.Server.Tests;

/// <summary>Tests of the classes in which exams, events and reports count people who have moved to another class or left the school.</summary>
public class MembershipTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test, so a test starts with its own
    /// school and clock, and moves made in one test can't disturb the counts in another.
    /// </summary>
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>The ids of classes A and B of grade 4.</summary>
    const string Class4A = "3",
        Class4B = "4";
    /// <summary>
    /// The numbers of the questions that make up the section of an exam and that are answered again
    /// in HandIn. There must be four of them, because CreateExamContent sets QusCount to 4 and the
    /// first test expects four answers in an attempt.
    /// </summary>
    static readonly int[] questions = [58, 60, 63, 64];

    /// <summary>
    /// Builds an exam for one class of grade 4 that is open for exactly one day from startTime.
    /// Tests that advance the clock rely on that day: steps of a few hours stay inside it, so a
    /// stopped exam was stopped by a move and not by its end. Three attempts are allowed, which is
    /// as many as the longest case of the first test needs.
    /// </summary>
    static ExamContent CreateExamContent(string classId, DateTime startTime, GradeCalculation calculation = GradeCalculation.Highest) =>
        new(
            "Fractions",
            ExamType.Normal,
            4,
            startTime,
            startTime.AddDays(1),
            ExamSettings
                .Default.With(ExamOption.DisplaySameQus, 1)
                .With(ExamOption.QusCount, 4)
                .With(ExamOption.AllowedAttemptsCount, 3)
                .With(ExamOption.GradeCalculationMethod, (int)calculation)
        )
        {
            LessonIds = [941, 942],
            ClassIds = [long.Parse(classId)],
            MasteryLevels = [1, 2, 3, 4],
            Sections = [new(0, "One", [.. questions.Select(number => new PickedQuestion(number, 1, "", ""))])],
        };

    /// <summary>
    /// Returns the ids as one text separated by commas, the form in which the scripts take several
    /// accounts and in which SQL takes them after IN. It reads the class as it is at the moment of
    /// the call, so tests that move pupils keep the text from before the first move to go on naming
    /// the same people.
    /// </summary>
    string PupilIdsOf(string classId) => school.Query($"SELECT group_concat(id) FROM pupils WHERE class_id = {classId}")[0][0];

    /// <summary>
    /// Hands in several attempts for each way of calculating the mark, and checks that the exam's
    /// report and the skills report agree on which attempt counts.
    /// </summary>
    [Fact]
    public async Task All_reports_use_the_attempt_that_gives_the_mark()
    {
        var (teacher, huda) = await school.SignIn("huda");
        var (salma, id) = await school.SignIn("salma");
        (GradeCalculation, int[], int, int)[] cases =
        [
            (GradeCalculation.Highest, [3, 1], 3, 1),
            (GradeCalculation.Highest, [2, 2, 1], 2, 2),
            (GradeCalculation.Lowest, [3, 1, 2], 1, 2),
            (GradeCalculation.Mean, [4, 1], 3, 2),
            (GradeCalculation.Last, [4, 2], 2, 2),
        ];
        // A case holds the right answers of each attempt, then the expected mark and the number of
        // the attempt that counts, starting at 1. Of equal best attempts the later one counts: 2,
        // 2, 1 gives attempt 2. A mean is rounded and goes with the last attempt: 4 and 1 give
        // 2.5, so the mark is 3 and attempt 2 counts.
        foreach (var (calculation, rightCounts, mark, countingAttempt) in cases)
        {
            // Each case needs an exam of its own, since attempts from the case before would
            // otherwise add to AttemptCount and use up the three allowed ones.
            var exam = await ExamServerTest.CreateExam(teacher, huda, CreateExamContent(Class4A, school.Now, calculation));
            await ExamServerTest.ActivateExam(teacher, huda, exam);
            foreach (var (index, rightCount) in rightCounts.Index())
            {
                await ExamServerTest.BeginAttempt(salma, id, exam);
                await ExamServerTest.HandIn(salma, id, exam, questions, rightCount, rightCount, seconds: 600 + index);
                // The clock moves on by more than the roughly 600 seconds that an attempt is said
                // to have taken, so the next attempt begins after this one has ended.
                school.Now = school.Now.AddMinutes(15);
            }
            var row = await ExamServerTest.FetchReportRow(teacher, exam, id);
            // The calculation stands on both sides only so that a failure message shows which case
            // it was.
            Assert.Equal(
                (calculation, rightCounts.Length, mark, countingAttempt),
                (calculation, row.AttemptCount, row.Mark, row.CountingAttemptNumber)
            );
            var skills = await teacher.FetchRows<ExamSkillRow>("TryGetLessonsSkills", ("ExamID", exam));
            // The sums over all lessons must come from the counting attempt alone. With the mean
            // of 4 and 1, the mark is 3 but the skills show 1 right answer of 4; adding up both
            // attempts would give 5 of 8.
            Assert.Equal(
                (rightCounts[countingAttempt - 1], 4),
                (skills.Sum(skill => skill.RightAnswerCount), skills.Sum(skill => skill.AnswerCount))
            );
        }
    }

    /// <summary>
    /// Blocks all eight pupils of class A and compares the reports from before and after: what lies
    /// in the past must keep them, and what is still running must drop them.
    /// </summary>
    [Fact]
    public async Task Pupils_who_have_left_count_only_in_what_had_ended_before()
    {
        var (teacher, huda) = await school.SignIn("huda");
        var (admin, _) = await school.SignIn("admin");
        // Single makes the test fail if class A is missing from the rows, so a count of 0 means
        // that the class is still listed, but without pupils.
        async Task<int> CountPupilsOfEvent(string eventId) =>
            (await teacher.FetchRows<ClassScoreRow>("EventScoresClasses", ("EventID", eventId)))
                .Single(row => row.ClassId == Class4A)
                .PupilCount;
        async Task<int> CountTaughtPupils() =>
            (
                await teacher.FetchRows<TaughtPupilRow>(
                    "getteacherstudentsinfo",
                    ("parentid", huda),
                    ("startDate", "all"),
                    ("endDate", "now")
                )
            ).Count(row => row.Grade == "4");
        // Only rows with 11 fields are counted as pupils on the board; rows of another length are
        // passed over.
        async Task<int> CountLeaderboardRows()
        {
            var board = await teacher.FetchRows(
                "GetLeaderBoard",
                ("studentID", "-1"),
                ("leaderBoardType", "1"),
                ("filter", $"{(int)LeaderboardFilter.Class}"),
                ("grade", "all"),
                ("classid", Class4A)
            );
            return board.Count(row => row.Length == 11);
        }
        // Sorting by the end puts the event that is over first and the running one second; the
        // test depends on the fixture having them in that order.
        var events = school.Query("SELECT id FROM events ORDER BY ends");
        var (endedEvent, runningEvent) = (events[0][0], events[1][0]);
        // The period ends yesterday, so nothing that the test changes today may alter the report.
        // The answer is kept as plain text, which makes the later comparison cover every field of
        // it.
        Task<string> FetchLastWeeksReport() =>
            admin.SendRequest(
                "GetSchoolDashboardReport",
                ("SchoolID", "1"),
                ("ForClasses", "1"),
                ("ChoosedCategories", "4"),
                ("StartDate", Times.FormatDay(school.Now.AddDays(-8))),
                ("EndDate", Times.FormatDay(school.Now.AddDays(-1)))
            );
        // These values have to be read before the pupils are blocked, as they are what the later
        // ones are measured against.
        var (taughtBefore, before, lastWeek) = (
            await CountTaughtPupils(),
            (await CountPupilsOfEvent(endedEvent), await CountPupilsOfEvent(runningEvent)),
            await FetchLastWeeksReport()
        );
        Assert.Equal((8, 8), before);
        // Without this check, the later expectation of an empty leaderboard would also hold for
        // one that had been empty from the start.
        Assert.NotEqual(0, await CountLeaderboardRows());

        Assert.Equal("ok", await admin.SendRequest("SetStudntActive", ("accid", PupilIdsOf(Class4A)), ("isactive", "0")));
        Assert.Equal((8, 0), (await CountPupilsOfEvent(endedEvent), await CountPupilsOfEvent(runningEvent)));
        // Only the eight blocked pupils are taken off the number of taught pupils; others of grade
        // 4 whom the teacher has remain in it.
        Assert.Equal((taughtBefore - 8, 0), (await CountTaughtPupils(), await CountLeaderboardRows()));
        // The class is switched off as well, directly in the database, to show that last week's
        // report depends neither on active pupils nor on an active class.
        school.Query($"UPDATE classes SET active = 0 WHERE id = {Class4A}");
        Assert.Equal(lastWeek, await FetchLastWeeksReport());
        var pupils = await teacher.FetchRows<PupilScoreRow>("StudentsEventClass", ("EventID", endedEvent), ("Classid", Class4A));
        Assert.Equal(8, pupils.Count(row => row.HasLeft));
    }

    /// <summary>
    /// Gives a pupil level 7, blocks her for a week and lets her back in. The level must survive
    /// the time in which she was blocked, although it is not shown at once.
    /// </summary>
    [Fact]
    public async Task A_pupil_who_comes_back_has_the_same_level_as_before()
    {
        var (admin, _) = await school.SignIn("admin");
        var (salma, id) = await school.SignIn("salma");
        async Task<int> FetchLevel() =>
            (await salma.FetchRows<PointsAndLevelRow>("GetStudentPointsAndLevel", ("StdID", id), ("GradeID", "4")))[0].Level;
        school.Query(
            $"""
            UPDATE level_members SET level_id = 7 WHERE pupil_id = {id} AND period_id = (SELECT id FROM periods WHERE runs);
            UPDATE settings SET value = value + 1 WHERE name = 'standings_changes'
            """
        );
        Assert.Equal(7, await FetchLevel());
        Assert.Equal("ok", await admin.SendRequest("SetStudntActive", ("accid", id), ("isactive", "0")));
        // Seven days lead into another week, so the level has to be carried over from a week that
        // is no longer the current one.
        school.Now = school.Now.AddDays(7);
        Assert.Equal("ok", await admin.SendRequest("SetStudntActive", ("accid", id), ("isactive", "1")));
        Assert.Equal(1, await FetchLevel()); // level 1 is shown because the pupil hasn't practised this week yet
        await salma.SendPracticeResult(id, 942, 10, 10);
        // The practice just sent counts for the new week and brings back 7 instead of a start at
        // 1, which shows that the old level had been kept.
        Assert.Equal(7, await FetchLevel());
    }

    [Fact]
    public async Task An_exam_counts_all_pupils_who_could_take_it_but_none_who_were_moved_by_mistake()
    {
        var (teacher, huda) = await school.SignIn("huda");
        var (admin, _) = await school.SignIn("admin");
        var exam = await ExamServerTest.CreateExam(teacher, huda, CreateExamContent(Class4B, school.Now));
        await ExamServerTest.ActivateExam(teacher, huda, exam);
        // Nobody takes the exam in this test, so the number of absent pupils equals the number of
        // pupils whom the exam counts at all.
        async Task<int> CountAbsentPupils() => (await teacher.FetchRows("GetStudentNotTakeTest", ("ExamID", exam))).Length;
        Task<string> MovePupils(string pupils, string classId) =>
            admin.SendRequest("MoveStudents", ("accid", pupils), ("Classid", classId));
        var (amal, id) = await school.SignIn("amal"); // amal is in class B
        async Task<bool> IsOffered() =>
            (await amal.FetchRows("GetStudentExam", ("Accid", id), ("AccType", "3"))).Any(row => row[0] == exam);
        var (pupilsOf4A, pupilsOf4B) = (PupilIdsOf(Class4A), PupilIdsOf(Class4B));
        Assert.Equal(6, await CountAbsentPupils());

        Assert.Equal("ok", await MovePupils(pupilsOf4A, Class4B));
        // The 6 pupils of class B and the 8 who have just come from class A make 14, as an exam
        // that is open counts newcomers at once.
        Assert.Equal(14, await CountAbsentPupils());
        school.Now = school.Now.AddMinutes(10);
        Assert.Equal("ok", await MovePupils(pupilsOf4A, Class4A));
        // The eight stayed for only ten minutes, which is treated as a mistake, so they vanish
        // from the count again.
        Assert.Equal(6, await CountAbsentPupils());

        school.Now = school.Now.AddHours(3);
        Assert.True(await IsOffered());
        Assert.Equal("ok", await MovePupils(pupilsOf4B, Class4A)); // all pupils of class B move away while their exam is open
        // The former pupils of class B are still counted, because they had the exam before them
        // for more than three hours. It is no longer offered to them, though.
        Assert.Equal((6, false), (await CountAbsentPupils(), await IsOffered()));
        school.Now = school.Now.AddDays(1);
        // The saved ids matter here: class A now holds both groups, and only its first eight
        // pupils are to move.
        Assert.Equal("ok", await MovePupils(pupilsOf4A, Class4B)); // other pupils move into class B after the exam has ended
        Assert.Equal((6, false), (await CountAbsentPupils(), await IsOffered())); // the exam ended when class B moved
        school.Query($"UPDATE pupils SET class_id = 1, grade = 2 WHERE id IN ({pupilsOf4B})"); // moves the former pupils of class B directly in the database
        Assert.Equal((6, false), (await CountAbsentPupils(), await IsOffered())); // the exam ended when class B moved
    }

    /// <summary>The form for new pupils suggests the class of the last pupil who was added, so this mistake happens easily.</summary>
    [Fact]
    public async Task A_pupil_who_was_added_to_a_wrong_class_counts_only_in_the_right_one()
    {
        var (admin, _) = await school.SignIn("admin");
        // Reads the report for today up to now, where the first field of a row is the id of the
        // class and the third its number of pupils.
        async Task<int> CountPupilsInReport(string classId)
        {
            var classes = await admin.FetchRows(
                "GetSchoolDashboardReport",
                ("SchoolID", "1"),
                ("ForClasses", "1"),
                ("ChoosedCategories", "4"),
                ("StartDate", Times.FormatDay(school.Now)),
                ("EndDate", "now")
            );
            return int.Parse(classes.First(row => row[0] == classId)[2]);
        }
        Assert.DoesNotContain(
            "error",
            await admin.SendRequest(
                "TryToInsertStudnts",
                ("username", "newcomer"),
                ("Name", "Newcomer"),
                ("password°", AesEncryption.Encrypt("1234")),
                ("avtar", "1"),
                ("Classid", Class4A),
                ("gredid", "4")
            )
        );
        var (newcomer, id) = await school.SignIn("newcomer");
        // The newcomer practises while still in the wrong class, so the test also covers a pupil
        // who has left results there before the move.
        Assert.EndsWith("success", await newcomer.SendPracticeResult(id, 942, 10, 10));
        school.Now = school.Now.AddMinutes(10);
        Assert.Equal("ok", await admin.SendRequest("MoveStudents", ("accid", id), ("Classid", Class4B)));
        // The expected numbers are taken from the pupils table after the move; the report has to
        // match them for both classes, so the newcomer may neither count twice nor be lost.
        var (pupilsOf4A, pupilsOf4B) = (PupilIdsOf(Class4A).Split(',').Length, PupilIdsOf(Class4B).Split(',').Length);
        Assert.Equal((pupilsOf4A, pupilsOf4B), (await CountPupilsInReport(Class4A), await CountPupilsInReport(Class4B)));

        // practices stay with the class in which a pupil was at the time
        string CountPractices() => school.Query($"SELECT count(*) FROM practices WHERE class_id = {Class4A}")[0][0];
        var before = CountPractices();
        // Salma leaves class A, stays in class B for ten minutes and goes on to class 1. Even this
        // short stay in between must not pull her earlier practices out of class A.
        foreach (var classId in new[] { Class4B, "1" })
        {
            Assert.Equal("ok", await admin.SendRequest("MoveStudents", ("accid", (await school.SignIn("salma")).Id), ("Classid", classId)));
            school.Now = school.Now.AddMinutes(10);
        }
        Assert.Equal(before, CountPractices());
    }

    [Fact]
    public async Task A_class_that_a_teacher_was_given_by_mistake_appears_in_none_of_the_teachers_reports()
    {
        var (admin, _) = await school.SignIn("admin");
        var (karim, id) = await school.SignIn("karim"); // karim doesn't teach class 4A
        // Takes classes away and adds others in one request; an empty text stands for no class on
        // that side.
        Task<string> ChangeClasses(string dropped, string added) =>
            admin.SendRequest(
                "UpdetDataUsers",
                ("accid", id),
                ("username", "karim"),
                ("Name", "karim"),
                ("password°", "none"),
                ("avtar", "1"),
                ("oldClass", dropped),
                ("newClass", added)
            );
        // The period covers all time up to now, so a class that the teacher no longer has can
        // still appear here. That is what the two cases below tell apart.
        async Task<bool> HasClassInReport()
        {
            var classes = await karim.FetchRows(
                "GetSchoolDashboardReport",
                ("SchoolID", "1"),
                ("ForClasses", "1"),
                ("ChoosedCategories", "4"),
                ("StartDate", "all"),
                ("EndDate", "now")
            );
            return classes.Any(row => row[0] == Class4A);
        }
        // A class held for one minute disappears from the report, while one held for a day stays
        // in it. The short case has to come first: after the long one, the class would be in the
        // report already and the check for its absence would fail.
        foreach (var (time, stays) in new[] { (TimeSpan.FromMinutes(1), false), (TimeSpan.FromDays(1), true) })
        {
            Assert.Equal("ok", await ChangeClasses("", Class4A));
            Assert.True(await HasClassInReport());
            school.Now += time;
            Assert.Equal("ok", await ChangeClasses(Class4A, ""));
            Assert.Equal(stays, await HasClassInReport());
        }
    }

    /// <summary>
    /// In summer, all pupils move up to other classes. Exams of the old class end then, but not those that are prepared for its next pupils.
    /// </summary>
    [Fact]
    public async Task An_exam_ends_when_the_last_pupil_of_its_class_has_moved()
    {
        var (teacher, huda) = await school.SignIn("huda");
        var (admin, _) = await school.SignIn("admin");
        // Leaves five minutes between handing out the exam and whatever follows, so that no move
        // happens at the very moment at which the exam begins.
        async Task<string> HandOutExam(string classId)
        {
            var exam = await ExamServerTest.CreateExam(teacher, huda, CreateExamContent(classId, school.Now));
            Assert.Equal("ok", await ExamServerTest.ActivateExam(teacher, huda, exam));
            school.Now = school.Now.AddMinutes(5);
            return exam;
        }
        // Asks before the move whether the exam is listed as one that these pupils would leave
        // behind, and reads its status afterwards. The two hours make the stay before the move
        // long enough to count. Even three such moves take only six of the exam's 24 hours, so its
        // end can't be what stops it.
        async Task<(bool, string)> MovePupils(string pupils, string classId, string exam)
        {
            school.Now = school.Now.AddHours(2);
            var named = await IsListedAsOpen(pupils, classId, exam);
            Assert.Equal("ok", await admin.SendRequest("MoveStudents", ("accid", pupils), ("Classid", classId)));
            return (named, school.Query($"SELECT status FROM exams WHERE id = {exam}")[0][0]);
        }
        async Task<bool> IsListedAsOpen(string pupils, string classId, string exam) =>
            (await admin.FetchRows("GetExamsOpenForStudents", ("accid", pupils), ("Classid", classId))).Any(row => row[0] == exam);
        const string running = "1",
            stopped = "2";
        var (pupilsOf4A, pupilsOf4B) = (PupilIdsOf(Class4A), PupilIdsOf(Class4B));
        var examOf4B = await HandOutExam(Class4B);
        Assert.False(await IsListedAsOpen(pupilsOf4B, Class4B, examOf4B)); // pupils who stay in the class keep the exam
        // Everyone but the last pupil leaves, and the exam goes on. With ids such as 11,12,13 the
        // first move takes 11,12 and the second takes 13, which empties the class and stops the
        // exam.
        Assert.Equal((true, running), await MovePupils(pupilsOf4B[..pupilsOf4B.LastIndexOf(',')], "1", examOf4B));
        Assert.Equal((true, stopped), await MovePupils(pupilsOf4B.Split(',')[^1], "1", examOf4B));
        // This exam is handed out while class B is empty, as for the pupils of the next year.
        // Moves elsewhere and the arrival of the new pupils leave it running; it stops only when
        // these have been in the class and leave it again.
        var preparedExam = await HandOutExam(Class4B);
        Assert.Equal((false, running), await MovePupils(pupilsOf4A[..pupilsOf4A.IndexOf(',')], "1", preparedExam));
        Assert.Equal((false, running), await MovePupils(pupilsOf4A, Class4B, preparedExam));
        Assert.Equal((true, stopped), await MovePupils(pupilsOf4A, "1", preparedExam));
    }

    /// <summary>
    /// Blocked pupils still belong to their class, so blocking them doesn't end its exam, unlike
    /// moving them away. The exam stops once class A moves in, whether or not a pupil new to the
    /// school was added to the class before.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task An_exam_stays_open_for_blocked_pupils_until_others_take_their_place(bool isNewAtSchool)
    {
        var (teacher, huda) = await school.SignIn("huda");
        var (admin, _) = await school.SignIn("admin");
        var exam = await ExamServerTest.CreateExam(
            teacher,
            huda,
            CreateExamContent(Class4B, school.Now) with
            {
                EndTime = school.Now.AddDays(14),
            }
        );
        Assert.Equal("ok", await ExamServerTest.ActivateExam(teacher, huda, exam));
        const string running = "1",
            stopped = "2";
        var (pupilsOf4A, pupilsOf4B) = (PupilIdsOf(Class4A), PupilIdsOf(Class4B));
        // Advances the clock by two hours, sends one change for the given pupils and returns the
        // exam's status from the database. The four calls add up to eight hours, far from the end
        // after 14 days.
        async Task<string> FetchStatusAfter(string script, string pupils, string field, string value)
        {
            school.Now = school.Now.AddHours(2);
            Assert.Equal("ok", await admin.SendRequest(script, ("accid", pupils), (field, value)));
            return school.Query($"SELECT status FROM exams WHERE id = {exam}")[0][0];
        }
        // The last step blocks the pupils again, so the class has no active pupil when others come
        // into it.
        foreach (var active in new[] { "0", "1", "0" })
            Assert.Equal(running, await FetchStatusAfter("SetStudntActive", pupilsOf4B, "isactive", active));
        if (isNewAtSchool)
            Assert.Equal(
                "ok",
                await admin.SendRequest(
                    "TryToInsertStudnts",
                    ("username", "newcomer"),
                    ("Name", "Newcomer"),
                    ("password°", AesEncryption.Encrypt("1234")),
                    ("avtar", "1"),
                    ("Classid", Class4B),
                    ("gredid", "4")
                )
            );
        Assert.Equal(stopped, await FetchStatusAfter("MoveStudents", pupilsOf4A, "Classid", Class4B));
    }

    /// <summary>
    /// Amal is in class A for only twenty minutes, but begins its exam in that time. The begun
    /// attempt keeps the exam open to her after she is back in class B, and her result is filed
    /// under class A.
    /// </summary>
    [Fact]
    public async Task Pupils_who_are_moved_during_an_exam_can_finish_it()
    {
        var (teacher, huda) = await school.SignIn("huda");
        var (admin, _) = await school.SignIn("admin");
        var (amal, id) = await school.SignIn("amal"); // amal is in class B
        var exam = await ExamServerTest.CreateExam(teacher, huda, CreateExamContent(Class4A, school.Now));
        await ExamServerTest.ActivateExam(teacher, huda, exam);
        Assert.Equal("ok", await admin.SendRequest("MoveStudents", ("accid", id), ("Classid", Class4A)));
        school.Now = school.Now.AddMinutes(10);
        await ExamServerTest.BeginAttempt(amal, id, exam);
        school.Now = school.Now.AddMinutes(10);
        Assert.Equal("ok", await admin.SendRequest("MoveStudents", ("accid", id), ("Classid", Class4B)));
        Assert.Contains(await amal.FetchRows("GetStudentExam", ("Accid", id), ("AccType", "3")), row => row[0] == exam);
        await ExamServerTest.HandIn(amal, id, exam, questions, rightCount: 3, score: 3);
        // Fields 3 and 8 of the row are the class and the mark. Single also fails if the pupil
        // appears twice, for instance once for each class.
        Assert.Equal(
            (Class4A, "3"),
            (await teacher.FetchRows("ExamStudentsRapport", ("ExamID", exam)))
                .Where(row => row[0] == id)
                .Select(row => (row[3], row[8]))
                .Single()
        );
    }

    [Fact]
    public async Task An_exam_result_stays_with_the_class_and_the_teacher_with_whom_it_was_begun()
    {
        var (teacher, huda) = await school.SignIn("huda");
        var (admin, _) = await school.SignIn("admin");
        var (salma, id) = await school.SignIn("salma");
        var exam = await ExamServerTest.CreateExam(teacher, huda, CreateExamContent(Class4A, school.Now));
        await ExamServerTest.ActivateExam(teacher, huda, exam);
        await ExamServerTest.BeginAttempt(salma, id, exam);
        // After two hours the move is no mere correction, and the attempt begun in class A is
        // still open when it happens.
        school.Now = school.Now.AddHours(2);
        Assert.Equal("ok", await admin.SendRequest("MoveStudents", ("accid", id), ("Classid", Class4B)));
        await ExamServerTest.HandIn(salma, id, exam, questions, rightCount: 3, score: 3);

        // after the teacher has got other classes, she can still read the exam's report, but not hand the exam out again
        Assert.Equal(
            "ok",
            await admin.SendRequest(
                "UpdetDataUsers",
                ("accid", huda),
                ("username", "huda"),
                ("Name", "huda"),
                ("password°", "none"),
                ("avtar", "1"),
                ("oldClass", $"{Class4A},{Class4B}"),
                ("newClass", "1")
            )
        );
        Assert.Equal(
            (Class4A, "3"),
            (await teacher.FetchRows("ExamStudentsRapport", ("ExamID", exam)))
                .Where(row => row[0] == id)
                .Select(row => (row[3], row[8]))
                .Single()
        );
        Assert.Equal("ok", await teacher.SendRequest("CopyExam", ("ExamID", exam), ("ExamName", "Once more")));
        // CopyExam answers only with ok, so the copy is found as the exam with the highest id. The
        // ids are compared as numbers, since as texts 9 would come after 10.
        var copy = (await teacher.FetchRows("GetExams", ("Accid", huda))).Select(row => row[0]).MaxBy(int.Parse)!;
        Assert.Contains(ExamRefusals.IsForOtherClasses, await ExamServerTest.ActivateExam(teacher, huda, copy));
        // The exam was open for one day and is over now, so a later end would open it again for a
        // class that the teacher no longer has.
        school.Now = school.Now.AddDays(2);
        Assert.Contains(
            ExamRefusals.IsForOtherClasses,
            await teacher.SendRequest(
                "MuneEditExams",
                ("ExamID", exam),
                ("value", Times.Format(school.Now.AddDays(1))),
                ("Column", "EndDateTime"),
                ("Accid", huda)
            )
        );
    }
}
