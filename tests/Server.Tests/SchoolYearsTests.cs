/*
 * Runs a real server on a temporary folder and takes a small school through its years by sending
 * requests as its staff, pupils and parents. The field now is the server's clock, so a test sets
 * it before each step, and the helpers stamp their records with the same time. These helpers send
 * a request and then note in pupilMemberships, teacherMemberships and results what it changed. One
 * test reads the first year's reports before and after the summer and compares the texts. The
 * other calculates the expected numbers from the records and compares them with the reports of
 * several readers. SetUpSchool has to come first, because the class ids are constants.
 */
using System.Globalization;

namespace Vantoq.Server.Tests;

/// <summary>
/// Tests of a school over two years. In summer all pupils move up to other classes, but reports on the first year have to stay the same.
/// </summary>
public sealed class SchoolYearsTests : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("school-").FullName;
    /// <summary>
    /// Receives what the server logs. Both tests end by checking that it is empty, so a logged
    /// problem fails them even if the responses looked right.
    /// </summary>
    readonly List<string> log = [];
    /// <summary>
    /// Signed-in clients by username. The second part of the value is the person's account id, a
    /// plain string. The long test clears this when it moves the clock far ahead, so that the next
    /// request of each person signs in again.
    /// </summary>
    readonly Dictionary<string, (TestClient Client, string AccountIdOf)> clients = [];
    /// <summary>
    /// The server asks for this value through a lambda that reads the field, so an assignment here
    /// moves the server's time at once. It should only go forward, because ClassIdOf and the
    /// membership records rely on being written in the order of time.
    /// </summary>
    DateTime now = new(2025, 9, 7, 8, 0, 0);
    SchoolServer server = null!;

    public async ValueTask InitializeAsync()
    {
        TestKeys.Use();
        SmallCurriculum.Write(folder);
        // The administrator mona gets the same password as the accounts created later, so SignIn
        // works for her without a special case.
        server = await SchoolServer.Start(
            folder,
            SmallCurriculum.ContentFolderIn(folder),
            log: log.Add,
            getTime: () => now,
            options: new() { Administrator = new("Oak School", "mona", TestClient.NewPassword) }
        );
    }

    public async ValueTask DisposeAsync()
    {
        // The server has to stop before its folder is deleted, because it may still have files
        // open there, and some systems refuse to delete these.
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Returns the client with which somebody has signed in, and signs in the first time.</summary>
    async Task<(TestClient Client, string Id)> SignIn(string username)
    {
        if (clients.TryGetValue(username, out var cached))
            return cached;
        var client = new TestClient(server.Address) { Language = "en" };
        // The entry is stored only after the sign-in has succeeded, so a failed one leaves no
        // client behind. One password fits everybody, because PersonFields and the registration of
        // ali use it too.
        return clients[username] = (client, await client.SignIn(username, TestClient.NewPassword));
    }

    /// <summary>Sends a request as this person, and checks that it succeeds.</summary>
    async Task SendSuccessfully(string username, string script, params (string, string)[] fields) =>
        Assert.Matches("^(ok|success)$", await (await SignIn(username)).Client.SendRequest(script, fields));

    async Task<string> AccountIdOf(string username) => (await SignIn(username)).Id;

    // ---- the school: grades 4, 6 and 9 have lessons, so classes move up from one to the next

    /// <summary>The ids of the classes for grades 4, 6 and 9.</summary>
    const string Class4 = "1",
        Class6 = "2",
        Class9 = "3";

    /// <summary>
    /// The name serves both as username and as displayed name. This is why reports that show names
    /// can be compared with the usernames in the test's records.
    /// </summary>
    static (string, string)[] PersonFields(string name, params (string, string)[] otherFields) =>
        [
            ("username", name),
            ("Name", name),
            ("password°", AesEncryption.Encrypt(TestClient.NewPassword)),
            ("avtar", "1"),
            ("schoolid", "1"),
            .. otherFields,
        ];

    /// <summary>
    /// Creates a pupil as mona and records a membership without an end that starts now. The clock
    /// must therefore be at the intended day of entry before the call.
    /// </summary>
    async Task AddPupil(string name, string classId)
    {
        await SendSuccessfully("mona", "TryToInsertStudnts", PersonFields(name, ("Classid", classId), ("gredid", "4")));
        await SignIn(name); // signs in now, so that reports don't change later because of the first login
        pupilMemberships.Add(new(name, classId, now));
    }

    async Task MovePupils(string classId, params string[] pupils)
    {
        await SendSuccessfully(
            "mona",
            "MoveStudents",
            ("accid", string.Join(',', await Task.WhenAll(pupils.Select(AccountIdOf)))),
            ("Classid", classId)
        );
        // The old membership has to end before the new one is added, or the new one would be ended
        // too. Both get the same time, so there is no gap: a4, who moves on 13 November 2025 at
        // 9:00, leaves class 4 and enters class 6 at that moment.
        EndMemberships(pupilMemberships, pupils);
        pupilMemberships.AddRange(pupils.Select(name => new Membership(name, classId, now)));
    }

    async Task DeactivatePupils(params string[] pupils)
    {
        await SendSuccessfully(
            "mona",
            "SetStudntActive",
            ("accid", string.Join(',', await Task.WhenAll(pupils.Select(AccountIdOf)))),
            ("isactive", "0")
        );
        // No new membership follows, so the pupil belongs to no class from now on. The ended one
        // stays in the list, because reports on earlier periods still have to count this pupil.
        EndMemberships(pupilMemberships, pupils);
    }

    /// <summary>
    /// Creates a supervisor, and three classes with a teacher and four pupils each: a1 to a4 in grade 4, b1 to b4 in grade 6, c1 to c4 in grade 9.
    /// </summary>
    async Task SetUpSchool()
    {
        // The order matters: a new server numbers the classes 1, 2 and 3 as they are created, and
        // the constants Class4, Class6 and Class9 expect exactly this.
        foreach (var grade in new[] { "4", "6", "9" })
            await SendSuccessfully("mona", "TryToInsertClass", ("schoolid", "1"), ("gredid", grade), ("className", "A"));
        // These teachers get their classes on the server, but teacherMemberships stays empty. A
        // test that compares reports with the records has to call AssignClasses for each of them
        // first.
        foreach (var (teacher, classId) in new[] { ("huda", Class4), ("karim", Class6), ("lama", Class9) })
            await SendSuccessfully("mona", "TryToInsertUser", PersonFields(teacher, ("newClass", classId), ("acountType", "1")));
        await SendSuccessfully("mona", "TryToInsertUser", PersonFields("rania", ("newClass", "null"), ("acountType", "2")));
        foreach (var (letter, classId) in new[] { ("a", Class4), ("b", Class6), ("c", Class9) })
            for (int i = 1; i <= 4; i++)
                await AddPupil(letter + i, classId);
        // Gives a3 a level that the first exam of the first test, for levels 1 and 2, doesn't
        // include.
        await SendSuccessfully("huda", "SetStudentLevel", ("StudentID", await AccountIdOf("a3")), ("Level", "3"));
    }

    /// <summary>Has pupils practise a lesson: the first gives 5 right answers of 10, the next 6, and so on.</summary>
    async Task PractiseLesson(string pupils, int lessonId)
    {
        // The names must be separated by single spaces, and there can be at most six of them,
        // because the sixth already has 5 + 5 = 10 right answers of 10. For "a4 b1 b2", a4 gets 5,
        // b1 gets 6 and b2 gets 7.
        foreach (var (index, name) in pupils.Split(' ').Index())
        {
            var (client, id) = await SignIn(name);
            Assert.StartsWith("0", await client.SendPracticeResult(id, lessonId, 10, 5 + index, seconds: now.DayOfYear + index));
            // Stores the class of this moment with the result. When the pupil moves later, the
            // result still counts for the class in which the work was done.
            results.Add(new(name, ClassIdOf(name), now, lessonId, 5 + index));
        }
    }

    /// <summary>
    /// Creates an exam as this teacher, activates it and returns its id. It starts now and ends
    /// after two days, unless isOpen is set: then it has an open end, and pupils see their results
    /// only once these are announced.
    /// </summary>
    async Task<string> HandOutExam(
        string teacher,
        string classId,
        int[] lessonIds,
        long[] levels,
        int allowedAttempts = 1,
        bool isOpen = false
    )
    {
        var (client, id) = await SignIn(teacher);
        // Both classes of grade 4, Class4 and Class4B, end up in the default case. A class of
        // another grade needs its own line here.
        var grade = classId switch
        {
            Class9 => 9,
            Class6 => 6,
            _ => 4,
        };
        var exam = await ExamServerTest.CreateExam(
            client,
            id,
            new(
                $"Exam of {now.Year}-{now.Month}",
                ExamType.Normal,
                grade,
                now,
                now.AddDays(2),
                ExamSettings
                    .Default.With(ExamOption.DisplaySameQus, 1)
                    .With(ExamOption.QusCount, 4)
                    .With(ExamOption.AllowedAttemptsCount, allowedAttempts)
                    .With(ExamOption.WhenToDisplayResults, (int)(isOpen ? ResultVisibility.WhenAnnounced : ResultVisibility.AtOnce))
            )
            {
                // The four question ids in the section below are the same that TakeExam hands in,
                // so they have to be changed together, along with the question count in the
                // settings.
                LessonIds = [.. lessonIds],
                ClassIds = [long.Parse(classId, CultureInfo.InvariantCulture)],
                MasteryLevels = [.. levels],
                HasOpenEnd = isOpen,
                Sections = [new(0, "One", [new(58, 1, "", ""), new(60, 1, "", ""), new(63, 1, "", ""), new(64, 1, "", "")])],
            }
        );
        Assert.Equal("ok", await ExamServerTest.ActivateExam(client, id, exam));
        return exam;
    }

    /// <summary>
    /// Has a pupil begin an attempt and hand it in. This moves the clock on by an hour, so two
    /// attempts never have the same time, and later steps of the test happen later as well. An exam
    /// without an open end must still be running after this hour.
    /// </summary>
    async Task TakeExam(string examId, string name, int rightCount)
    {
        now = now.AddHours(1);
        var (pupil, id) = await SignIn(name);
        await ExamServerTest.BeginAttempt(pupil, id, examId);
        Assert.EndsWith("success", await ExamServerTest.HandIn(pupil, id, examId, [58, 60, 63, 64], rightCount, rightCount));
        // The exam's id is what marks this as an exam. The lesson 0 only fills the place, since an
        // exam can cover several lessons.
        results.Add(new(name, ClassIdOf(name), now, LessonId: 0, rightCount, examId));
    }

    // ---- the test's own records: who was in which class, who taught there, and what pupils did

    /// <summary>The time during which a pupil was in a class, or a teacher taught it.</summary>
    sealed record Membership(string Name, string ClassId, DateTime Since)
    {
        /// <summary>
        /// The greatest possible date means that the membership still lasts. EndMemberships and
        /// AssignClasses look for exactly this value.
        /// </summary>
        public DateTime Until { get; set; } = DateTime.MaxValue;

        /// <summary>
        /// The start of each span counts and its end doesn't. With a period from 1 November to 1
        /// December, a membership that ended on 1 November at midnight is outside, and so is one
        /// that begins on 1 December at midnight. A pupil who moves on 13 November overlaps with
        /// both classes.
        /// </summary>
        public bool Overlaps(DateTime from, DateTime end) => Since < end && Until > from;
    }

    /// <summary>The result of a practice, or of an exam if there is an exam's id.</summary>
    sealed record RecordedResult(string Name, string ClassId, DateTime Time, int LessonId, int RightCount, string ExamId = "");

    /// <summary>
    /// Entries are added at the end and never removed; leaving a class only sets Until. So the
    /// lists hold the whole history, and a person can appear several times, even for the same
    /// class.
    /// </summary>
    readonly List<Membership> pupilMemberships = [],
        teacherMemberships = [];
    /// <summary>
    /// Holds what PractiseLesson and TakeExam did, in order of time. Its first entry gives the long
    /// test the first day for its periods.
    /// </summary>
    readonly List<RecordedResult> results = [];

    /// <summary>
    /// Takes the latest membership even if it has ended, and throws if the pupil was never added.
    /// </summary>
    string ClassIdOf(string name) => pupilMemberships.Last(membership => membership.Name == name).ClassId;

    void EndMemberships(List<Membership> memberships, params string[] names)
    {
        // Ends each open membership of these people, which can be several for a teacher with two
        // classes. Those that ended earlier keep their time. Changing Until during the loop is
        // possible because the list itself stays the same.
        foreach (
            var membership in memberships.Where(membership => names.Contains(membership.Name) && membership.Until == DateTime.MaxValue)
        )
            membership.Until = now;
    }

    /// <summary>
    /// Replaces the classes of a teacher by the given ones; without any, the teacher has no class
    /// afterwards. A class that is in both the old and the new list gets a second record that
    /// starts now.
    /// </summary>
    async Task AssignClasses(string teacher, params string[] classIds)
    {
        var former = teacherMemberships
            .Where(membership => membership.Name == teacher && membership.Until == DateTime.MaxValue)
            .Select(membership => membership.ClassId);
        await SendSuccessfully(
            "mona",
            "UpdetDataUsers",
            ("accid", await AccountIdOf(teacher)),
            ("username", teacher),
            ("Name", teacher),
            ("password°", "none"),
            ("avtar", "1"),
            ("oldClass", string.Join(',', former)),
            ("newClass", string.Join(',', classIds))
        );
        // This must come after the request. The query for the former classes runs only when
        // string.Join reads it, and once the memberships have ended it would find none, so the
        // server would be told of no old class.
        EndMemberships(teacherMemberships, teacher);
        teacherMemberships.AddRange(classIds.Select(classId => new Membership(teacher, classId, now)));
    }

    /// <summary>
    /// Calculates a report's numbers from the test's records, such as "8 4 1 1 6": pupils, practices, exams, pupils who took exams, and pupils who
    /// didn't practise.
    /// </summary>
    string ExpectedFigures(DateTime from, DateTime end, Func<Membership, bool> isIncluded, params string[] classIds)
    {
        // Collects pairs of pupil and class, so that below, only work done in one of these classes
        // counts. For a4, who was in classes 4 and 4B, a report on 4B leaves out the lessons
        // practised in class 4.
        var members = pupilMemberships
            .Where(membership => classIds.Contains(membership.ClassId) && membership.Overlaps(from, end) && isIncluded(membership))
            .Select(membership => (membership.Name, membership.ClassId))
            .ToHashSet();
        // Practices are under false and exams under true. A lookup gives an empty sequence for a
        // key that it doesn't have, so a period without exams gives 0 instead of an error.
        var resultsByKind = results
            .Where(result => members.Contains((result.Name, result.ClassId)) && result.Time >= from && result.Time < end)
            .ToLookup(result => result.ExamId != "");
        static int CountDistinct(IEnumerable<string> names) => names.Distinct().Count();
        var pupils = CountDistinct(members.Select(member => member.Name));
        // Practices are counted singly, but exams and pupils only once each. In "8 4 1 1 6", two
        // pupils did the four practices, so 8 - 2 = 6 didn't practise. A pupil who only took an
        // exam is among these six.
        return $"{pupils} {resultsByKind[false].Count()} {resultsByKind[true].Select(result => result.ExamId).Distinct().Count()} {CountDistinct(resultsByKind[true].Select(result => result.Name))} {pupils - CountDistinct(resultsByKind[false].Select(result => result.Name))}";
    }

    // ---- what everybody can read about the first year

    static readonly (string, string)[][] periods = [PeriodFields("2025-09-07", "2026-06-30"), PeriodFields("2025-11-01", "2025-11-30")];

    /// <summary>
    /// The server gets whole days and includes the last one, so calculations from the records have
    /// to use the start of the following day as their end.
    /// </summary>
    static (string, string)[] PeriodFields(string from, string to) => [("SchoolID", "1"), ("StartDate", from), ("EndDate", to)];

    /// <summary>The reports that say in a column whether a pupil has left the school since. This column, whose index is here, may change.</summary>
    static readonly Dictionary<string, int> hasLeftColumns = new()
    {
        ["ExamStudentsRapport"] = 10,
        ["GetStudentsStatusForSkill"] = 6,
        ["GetStudentsStatusForSkillForExcel"] = 7,
        ["GetNotActiveStudentsReport"] = 6,
        ["StudentsEventClass"] = 10,
        ["EventClassStudents"] = 10,
        ["TopStudentsEventForStudent"] = 10,
    };
    /// <summary>
    /// ReadReport fills this from the columns that it blanks. It is a sorted set, so a pupil found
    /// in several reports appears once, and the order of the rows doesn't matter.
    /// </summary>
    readonly SortedSet<string> pupilsWhoHaveLeft = [];

    /// <summary>Reads a report without the columns that may change.</summary>
    async Task<List<string>> ReadReport(string reader, string script, params (string, string)[] fields)
    {
        var rows = await (await SignIn(reader)).Client.FetchRows(script, fields);
        if (hasLeftColumns.TryGetValue(script, out var column))
            foreach (var row in rows)
            {
                // The value is noted before it is blanked. This way the texts from before and
                // after the summer can be equal, while the test still checks who is shown as
                // having left.
                if (row[column] == "1")
                    pupilsWhoHaveLeft.Add(row[1]);
                row[column] = "";
                if (script == "ExamStudentsRapport")
                    row[12] = ""; // this column says whether the pupil could get another attempt today, so it may change
            }
        // The reader and script at the start of each line show which report differs when the
        // comparison fails. The filter for GetExams in ReadAllReports also relies on this form.
        return [.. rows.Select(row => $"{reader} {script} {string.Join('|', row)}")];
    }

    /// <summary>Reads the reports on the first year that staff, pupils and parents can see.</summary>
    async Task<List<string>> ReadAllReports(string child, string eventId, string[] examIds)
    {
        const string ofExam =
            "ExamStudentsRapport GetReportData GetStudentCountExam StudentsMark TryGetLessonsSkills GetStudentTakeTest GetStudentNotTakeTest";
        List<string> lines = [];
        // Appends to one list in a fixed order. The test compares the two lists line by line, so
        // both readings have to make the same requests in the same order.
        async Task AddReport(string reader, string script, params (string, string)[] fields) =>
            lines.AddRange(await ReadReport(reader, script, fields));
        foreach (var days in periods)
        {
            foreach (var reader in new[] { "mona", "huda" })
            {
                await AddReport(reader, "GetSchoolDashboardReport", [.. days, ("ForClasses", "0"), ("ChoosedCategories", "")]);
                foreach (var grade in new[] { "4", "6", "9" })
                {
                    await AddReport(reader, "GetSchoolDashboardReport", [.. days, ("ForClasses", "1"), ("ChoosedCategories", grade)]);
                    await AddReport(
                        reader,
                        "GetNotActiveStudentsReport",
                        [.. days, ("Grade", grade), ("IsByGrade", "1"), ("Classid", "0")]
                    );
                }
                await AddReport(reader, "GetSchoolDashboardForExcelExport", days);
            }
            foreach (var kind in new[] { PupilDashboardSections.SummaryRequest, PupilDashboardSections.DetailsRequest })
            {
                // Each pupil's report is read by the pupil and by mona. The pupil a4 is included
                // for the move in November, and b1 as somebody from another class.
                foreach (var name in new[] { "a1", "a2", "a4", "b1" })
                foreach (var reader in new[] { name, "mona" })
                    await AddReport(reader, "GetStudentDashboardReport", [.. days, ("StdID", await AccountIdOf(name)), ("DataType", kind)]);
                await AddReport("ali", "GetStudentDashboardReport", [.. days, ("StdID", child), ("DataType", kind)]);
            }
        }
        // Pairs the exams with the teachers who gave them, so the caller has to pass the ids in
        // this order: two exams of huda, then one of lama.
        foreach (var (teacher, exam) in new[] { "huda", "huda", "lama" }.Zip(examIds))
        {
            foreach (var script in ofExam.Split(' '))
                await AddReport(teacher, script, ("ExamID", exam));
            // Asks for the exam's skills first, because the two reports below need values from
            // these rows. They identify a skill differently: the first by difficulty and lesson
            // name, the second by the skill's id in the field LessonName.
            foreach (var skill in await (await SignIn(teacher)).Client.FetchRows<ExamSkillRow>("TryGetLessonsSkills", ("ExamID", exam)))
            {
                await AddReport(
                    teacher,
                    "GetStudentsStatusForSkill",
                    ("ExamID", exam),
                    ("SchoolID", "1"),
                    ("DiffID", skill.DifficultyId),
                    ("LessonName", skill.LessonNameKey)
                );
                await AddReport(
                    teacher,
                    "GetStudentsStatusForSkillForExcel",
                    ("ExamID", exam),
                    ("SchoolID", "1"),
                    ("LessonName", skill.SkillId)
                );
            }
            // This list has all exams of a teacher, and huda gives another one in the second year,
            // so only the row of this exam is kept. The bar after the id prevents exam 1 from
            // matching exam 11.
            lines.AddRange(
                (await ReadReport(teacher, "GetExams", ("Accid", await AccountIdOf(teacher)))).Where(row =>
                    row.Contains($"GetExams {exam}|")
                )
            );
        }
        foreach (var name in new[] { "a1", "a2", "a3", "a4" })
        {
            // without column 6, which has the pupil's present class
            lines.AddRange(
                (await (await SignIn(name)).Client.FetchRows("GetStudentExam", ("Accid", await AccountIdOf(name)), ("AccType", "3")))
                    .Where(row => examIds.Contains(row[0]))
                    .Select(row => $"{name}'s exam {string.Join('|', [.. row[..6], .. row[7..]])}")
            );
            // Only the first two exams were for class 4, to which these pupils belonged at first.
            // The third was for class 9.
            foreach (var exam in examIds[..2])
                lines.Add(await ExamServerTest.FetchResults((await SignIn(name)).Client, await AccountIdOf(name), exam));
        }
        // The event was for both classes, and a4 changed from one to the other while it was
        // running, so this pupil's rows are read for both.
        foreach (var classId in new[] { Class4, Class6 })
        {
            await AddReport("huda", "StudentsEventClass", ("EventID", eventId), ("Classid", classId));
            await AddReport("a4", "EventClassStudents", ("EventID", eventId), ("Classid", classId), ("accid", await AccountIdOf("a4")));
        }
        foreach (var reader in new[] { "huda", "a1", "a4", "b1" })
            await AddReport(reader, "EventScoresClasses", ("EventID", eventId));
        foreach (var name in new[] { "a1", "a4", "b1" })
        {
            await AddReport(name, "TopStudentsEventForStudent", ("EventID", eventId), ("Student_ID", await AccountIdOf(name)));
            // without the last column, which has the class's present teacher
            lines.AddRange(
                (await (await SignIn(name)).Client.FetchRows("GetEventsForStudnt", ("accid", await AccountIdOf(name))))
                    .Where(row => row[0] == eventId)
                    .Select(row => $"{name}'s event {string.Join('|', row[..^1])}")
            );
        }
        return lines;
    }

    /// <summary>
    /// Reads the reports on 1 July 2026 and again on 1 June 2027. Both days are after the last day
    /// of the periods, so nothing that happens in between may change a line. The steps between them
    /// change what a report could wrongly take from the present: classes, teachers, active accounts
    /// and a child's grade.
    /// </summary>
    [Fact]
    public async Task Reports_on_the_first_year_stay_the_same_after_the_summer()
    {
        await SetUpSchool();
        Assert.Equal(
            "success",
            await new TestClient(server.Address).SendRequest(
                "register",
                ("newAccountInfo°", $"username__^__ali__#__password__^__{AesEncryption.Encrypt(TestClient.NewPassword)}"),
                ("requireEmailActivation°", "false")
            )
        );
        var (ali, parent) = await SignIn("ali");
        var child = await ali.AddChild(parent, "noor");

        // the first year: a3 has another level than the others, and a4 moves to another class in November
        await PractiseLesson("a1 a2 a3 a4", 941);
        await PractiseLesson("b1 b2 b3", 961);
        // The parent's client sends this result for the child. It isn't in the test's records, but
        // ali's dashboard reports on noor have to show it again after the summer.
        await ali.SendPracticeResult(child, 991, 10, 7);
        now = new(2025, 10, 6, 9, 0, 0);
        var forLevels = await HandOutExam("huda", Class4, [941, 942], [1, 2]);
        await TakeExam(forLevels, "a1", rightCount: 3);
        now = new(2025, 11, 3, 9, 0, 0);
        await SendSuccessfully(
            "rania",
            "InsertEvent",
            ("accId", await AccountIdOf("rania")),
            ("EventName", "Marathon"),
            ("StartDateTime°", Times.Format(now)),
            ("EndDateTime°", Times.Format(now.AddDays(20))),
            ("schoolid", "1"),
            ("avatar", "2"),
            ("newClass", $"{Class4},{Class6}")
        );
        // The first event on a new server has the id 1, so the test doesn't ask for it.
        var marathon = "1";
        await PractiseLesson("a1 a2 a3 a4", 942);
        // Ten days into the event, which lasts twenty, so that a4 changes classes while it is
        // running.
        now = now.AddDays(10);
        await MovePupils(Class6, "a4");
        await PractiseLesson("a4 b1 b2", 962);
        now = new(2026, 1, 12, 9, 0, 0);
        var twice = await HandOutExam("huda", Class4, [941, 942], [1, 2, 3, 4], allowedAttempts: 2);
        await TakeExam(twice, "a1", rightCount: 4);
        // The second attempt is worse than the first, 1 right answer after 4, so it matters which
        // attempt a report uses.
        await TakeExam(twice, "a1", rightCount: 1);
        await TakeExam(twice, "a2", rightCount: 2);
        var last = await HandOutExam("lama", Class9, [991, 992], [1, 2, 3, 4]);
        await TakeExam(last, "c1", rightCount: 4);
        now = new(2026, 2, 2, 9, 0, 0);
        // Raises two pupils to level 4 after the exams. For a1 this is outside the levels 1 and 2
        // of the first exam, which this pupil has taken.
        foreach (var name in new[] { "a1", "a2" })
            await SendSuccessfully("huda", "SetStudentLevel", ("StudentID", await AccountIdOf(name)), ("Level", "4"));
        now = new(2026, 7, 1, 9, 0, 0);
        var before = await ReadAllReports(child, marathon, [forLevels, twice, last]);
        // No pupil has been deactivated yet. This also makes sure that the names checked at the
        // end come from the second reading alone.
        Assert.Empty(pupilsWhoHaveLeft);

        // summer
        now = new(2026, 8, 20, 9, 0, 0);
        await DeactivatePupils("c1", "c2", "c3", "c4");
        // Here a4 goes up to grade 9 with the b pupils, having been in grade 6 since November,
        // while a1 to a3 only go up to grade 6.
        await MovePupils(Class9, "b1", "b2", "b3", "b4", "a4");
        await MovePupils(Class6, "a1", "a2", "a3");
        // Sent directly and not with AssignClasses, which would take the old class from
        // teacherMemberships. In this test the list is empty, so the server would be told of no
        // old class.
        await SendSuccessfully(
            "mona",
            "UpdetDataUsers",
            ("accid", await AccountIdOf("karim")),
            ("username", "karim"),
            ("Name", "karim"),
            ("password°", "none"),
            ("avtar", "1"),
            ("oldClass", Class6),
            ("newClass", Class9)
        );
        foreach (var name in new[] { "d1", "d2", "d3" })
            await AddPupil(name, Class4);
        Assert.Equal(
            "success",
            await ali.SendRequest(
                "editstudent",
                ("accid", parent),
                ("studId", child),
                ("name", "noor"),
                ("grade", "10"),
                ("pswd", "NULL"),
                ("avatar", "1"),
                ("username", "")
            )
        );

        // the second year
        now = new(2026, 9, 7, 9, 0, 0);
        // Some lessons are the same as in the first year, now practised by other classes. If a
        // report ignored the period or the class at that time, these results would show up in it.
        await PractiseLesson("d1 d2 d3", 941);
        await PractiseLesson("a1 a2 a3", 961);
        await PractiseLesson("b1 a4", 991);
        var next = await HandOutExam("huda", Class4, [941, 942], [1, 2, 3, 4]);
        await TakeExam(next, "d1", rightCount: 4);
        now = new(2027, 6, 1, 9, 0, 0);
        Assert.Equal(before, await ReadAllReports(child, marathon, [forLevels, twice, last]));
        Assert.Equal(["c1", "c2", "c3", "c4"], pupilsWhoHaveLeft);
        Assert.Empty(log);
    }

    /// <summary>
    /// The long test creates this class right after the three of SetUpSchool, so it gets the next
    /// id.
    /// </summary>
    const string Class4B = "4";
    /// <summary>
    /// Tells AssertReportsMatchRecords that the closed class is open again and has to appear in
    /// each period for mona, even without pupils. It must change together with the request that
    /// opens the class.
    /// </summary>
    bool isClass4BOpenAgain;

    /// <summary>A teacher leaves in the middle of the year, a pupil moves to another class, and in summer a class is closed.</summary>
    [Fact]
    public async Task Reports_before_during_and_after_the_summer_match_the_records_of_the_test()
    {
        await SetUpSchool();
        await SendSuccessfully("mona", "TryToInsertClass", ("schoolid", "1"), ("gredid", "4"), ("className", "B"));
        foreach (var name in new[] { "e1", "e2" })
            await AddPupil(name, Class4B);
        // Assigns the classes again that the teachers already have from SetUpSchool, because this
        // also writes the records from which the expected reports are calculated.
        await AssignClasses("huda", Class4, Class4B);
        await AssignClasses("karim", Class6);
        await AssignClasses("lama", Class9);
        async Task<string> CreateEvent(string name, params string[] classes)
        {
            await SendSuccessfully(
                "rania",
                "InsertEvent",
                ("accId", await AccountIdOf("rania")),
                ("EventName", name),
                ("StartDateTime°", Times.Format(now)),
                ("EndDateTime°", Times.Format(now.AddDays(20))),
                ("schoolid", "1"),
                ("avatar", "2"),
                ("newClass", string.Join(',', classes))
            );
            var events = await (await SignIn("rania")).Client.FetchRows<EventRow>("GetEvents", ("accountId", await AccountIdOf("rania")));
            // The rows are for an event and a class together, so the search uses the name and the
            // first class. It throws unless exactly one row fits, so each event needs a name of
            // its own.
            return events.Single(row => row.Name == name && row.ClassId == classes[0]).Id;
        }

        // the first year
        await PractiseLesson("a1 a2 a3 a4 e1", 941);
        await PractiseLesson("b1 b2 c1", 961);
        now = new(2025, 11, 3, 9, 0, 0);
        var marathon = await CreateEvent("Marathon", Class4, Class6);
        await PractiseLesson("a1 b1", 942);
        now = new(2026, 1, 12, 9, 0, 0);
        var openExam = await HandOutExam("karim", Class6, [961, 962], [1, 2, 3, 4], isOpen: true);
        await TakeExam(openExam, "b1", rightCount: 3);
        await SendSuccessfully("mona", "SetActive", ("accid", await AccountIdOf("karim")), ("isactive", "0"));
        // Deactivating doesn't go through AssignClasses, so the record has to be ended by hand.
        // Class 6 then has no teacher for a week, until samir gets it.
        EndMemberships(teacherMemberships, "karim");
        now = now.AddDays(7);
        await SendSuccessfully("mona", "TryToInsertUser", PersonFields("samir", ("newClass", "null"), ("acountType", "1")));
        await AssignClasses("samir", Class6);
        await MovePupils(Class4B, "a4");
        await PractiseLesson("a4 e2 b2", 942);
        var spring = await CreateEvent("Spring", Class6);
        // This is a week after the exam was handed out with an end after two days. It still works
        // because the exam has an open end.
        await TakeExam(openExam, "b2", rightCount: 1);
        // Returns the response without checking it, since one of the calls below has to be
        // refused.
        async Task<string> SetExamColumn(string name, string column, string value)
        {
            var (client, id) = await SignIn(name);
            return await client.SendRequest("MuneEditExams", ("ExamID", openExam), ("value", value), ("Column", column), ("Accid", id));
        }
        async Task<string> FetchExamMark(string name) =>
            (await (await SignIn(name)).Client.FetchRows("GetStudentExam", ("Accid", await AccountIdOf(name)), ("AccType", "3"))).Single(
                row => row[0] == openExam
            )[5];
        // b1 has 3 right answers, but the mark stays 0 until the results are announced.
        Assert.Equal("0", await FetchExamMark("b1"));
        // The exam was made by karim, who has left. huda doesn't teach class 6 and is refused,
        // while samir, who took over the class, may announce the results. The calls run in this
        // order, so the refusal is checked before anything is announced.
        Assert.Equal(
            ["error: not allowed", "ok"],
            new[] { await SetExamColumn("huda", "IsResultsAnnounced", "1"), await SetExamColumn("samir", "IsResultsAnnounced", "1") }
        );
        Assert.Equal("3", await FetchExamMark("b1"));
        now = new(2026, 6, 20, 9, 0, 0);
        await PractiseLesson("a1 a2 b4 c2", 961);
        var open = await HandOutExam("huda", Class4, [941, 942], [1, 2, 3, 4], isOpen: true);
        await TakeExam(open, "a1", rightCount: 2);

        // summer: the highest grade leaves, the others move up, and one class is closed
        now = new(2026, 8, 18, 9, 0, 0);
        await SendSuccessfully("mona", "TryToInsertUser", PersonFields("nadia", ("newClass", "null"), ("acountType", "1")));
        await AssignClasses("nadia", Class4); // at this time, last year's pupils are still in the class
        // For these two days, huda and nadia both have class 4 with last year's pupils. The
        // calculation of the expected reports has to treat this overlap correctly.
        now = now.AddDays(2);
        await DeactivatePupils("c1", "c2", "c3", "c4");
        await MovePupils(Class9, "b1", "b2", "b3", "b4");
        await MovePupils(Class6, "a1", "a2", "a3", "a4", "e1", "e2");
        await AssignClasses("samir", Class9);
        await AssignClasses("lama");
        await AssignClasses("huda", Class6);
        await SendSuccessfully("mona", "SetClassesActive", ("Classid", Class4B), ("isactive", "0"));
        foreach (var name in new[] { "d1", "d2", "d3" })
            await AddPupil(name, Class4);

        // the second year begins: pupils and teachers see the events in which they took part, and new ones see none
        now = new(2026, 9, 6, 9, 0, 0);
        async Task<string> EventsOfPupil(string name) =>
            string.Join(
                ' ',
                (await (await SignIn(name)).Client.FetchRows<EventRow>("GetEventsForStudnt", ("accid", await AccountIdOf(name))))
                    .Select(row => row.Name)
                    .Distinct()
            );
        // What counts is the class at the time of the event. b3 never practised but was in class 6
        // for both events. a4 was in class 4 for the first, and in 4B, which didn't take part,
        // when the second began. e1 was in 4B throughout.
        Assert.Equal(
            ["", "Marathon", "Spring Marathon", "Spring Marathon", "Marathon", ""],
            new[]
            {
                await EventsOfPupil("d1"),
                await EventsOfPupil("a1"),
                await EventsOfPupil("b1"),
                await EventsOfPupil("b3"),
                await EventsOfPupil("a4"),
                await EventsOfPupil("e1"),
            }
        );
        async Task<string> EventsOfTeacher(string name) =>
            string.Join(
                ' ',
                (await (await SignIn(name)).Client.FetchRows<EventRow>("GetEvents", ("accountId", await AccountIdOf(name))))
                    .Select(row => row.Name)
                    .Distinct()
            );
        // samir got class 6 in January, after the Marathon had ended, so only Spring is listed.
        // huda sees the Marathon because of class 4, which she no longer teaches.
        Assert.Equal(
            ["", "Marathon", "Spring"],
            new[] { await EventsOfTeacher("nadia"), await EventsOfTeacher("huda"), await EventsOfTeacher("samir") }
        );
        async Task<string> TeacherOnCertificate(string eventId) =>
            (await (await SignIn("b1")).Client.FetchRows<ClassScoreRow>("EventScoresClasses", ("EventID", eventId)))
                .Single(row => row.ClassId == Class6)
                .TeacherName;
        // Each event names the teacher whom class 6 had at that time, although huda teaches this
        // class now.
        Assert.Equal(["karim", "samir"], new[] { await TeacherOnCertificate(marathon), await TeacherOnCertificate(spring) });
        async Task<string> FetchLastWeeksLeaderboard(string name)
        {
            var board = await (await SignIn(name)).Client.FetchRows(
                "GetLeaderBoard",
                ("studentID", "-1"),
                ("leaderBoardType", "2"),
                ("filter", $"{(int)LeaderboardFilter.Class}"),
                ("grade", "all"),
                ("classid", "all")
            );
            return string.Join(' ', board.Where(row => row.Length == 11).Select(row => row[2]));
        }
        Assert.Equal(
            ["", "", "b4"],
            new[]
            {
                await FetchLastWeeksLeaderboard("nadia"),
                await FetchLastWeeksLeaderboard("huda"),
                await FetchLastWeeksLeaderboard("samir"),
            }
        );
        async Task<string> ExamsOf(string name) =>
            string.Join(
                ' ',
                (
                    await (await SignIn(name)).Client.FetchRows("GetStudentExam", ("Accid", await AccountIdOf(name)), ("AccType", "3"))
                ).Select(row => row[0])
            );
        var exams = await (await SignIn("huda")).Client.FetchRows<ExamRow>("GetExams", ("Accid", await AccountIdOf("huda")));
        // huda has one exam here, which a1 took while a2 and a3 were absent. The new pupils d1 to
        // d3 are in this class now, but they neither see the exam nor count as absent.
        Assert.Equal(("", "1+2"), (await ExamsOf("d1"), string.Join(' ', exams.Select(row => $"{row.Taken}+{row.AbsentCount}"))));

        // a report on the time before the summer counts last year's pupils
        var year = await (await SignIn("mona")).Client.FetchRows(
            "GetSchoolDashboardReport",
            [.. PeriodFields("2025-09-01", "2026-08-17"), ("ForClasses", "0"), ("ChoosedCategories", "")]
        );
        // The period ends three days before the pupils move. There are 14 pupils: twelve from
        // SetUpSchool and e1 and e2. Three of them took exams, a1, b1 and b2, and three never
        // practised: b3, c3 and c4.
        Assert.Equal(["14", "3", "3"], year[^1][3..]);
        await PractiseLesson("d1 d2", 941);
        await PractiseLesson("a1 a4 e1", 961);
        await PractiseLesson("b1", 991);
        await TakeExam(await HandOutExam("nadia", Class4, [941, 942], [1, 2, 3, 4]), "d1", rightCount: 4);

        now = new(2026, 12, 1, 9, 0, 0);
        clients.Clear(); // everybody signs in again, because a session ends when it hasn't been used for a year
        var first = results[0].Time.Date;
        (DateTime, DateTime)[] spans =
        [
            (first, new(2026, 6, 30)),
            (first, new(2026, 8, 31)),
            (first, now.Date),
            (new(2026, 2, 1), new(2026, 9, 7)),
            (new(2026, 8, 21), now.Date),
            (new(2026, 7, 1), new(2026, 8, 10)),
        ];
        // The periods end before, during and after the summer, and one has no work in it. The
        // readers are mona, teachers who changed classes, nadia, who is new, and lama, who has had
        // no class since August.
        foreach (var (from, to) in spans)
        foreach (var reader in new[] { "mona", "huda", "samir", "nadia", "lama" })
            await AssertReportsMatchRecords(reader, from, to);

        // the next summer: a pupil takes an exam that is prepared for next year's pupils, and the closed class is opened again
        clients.Clear();
        now = new(2027, 4, 6, 8, 0, 0);
        await HandOutExam("nadia", Class4, [941, 942], [1, 2, 3, 4], isOpen: true); // no pupil ever takes this exam
        // The clock itself is the loop variable. It goes from 6 April in steps of a week, which
        // makes eight rounds, and stops at 1 June, the day on which the next exam is handed out.
        for (now = now.AddHours(1); now.Month < 6; now = now.AddDays(7))
            await PractiseLesson("d1 d2 d3", 942);
        await TakeExam(await HandOutExam("nadia", Class4, [941, 942], [1, 2, 3, 4], isOpen: true), "d1", rightCount: 3);
        clients.Clear();
        now = new(2027, 8, 18, 9, 0, 0);
        var prepared = await HandOutExam("nadia", Class4, [941, 942], [1, 2, 3, 4], isOpen: true);
        await TakeExam(prepared, "d3", rightCount: 1); // the exam is for next year's pupils, but d3 is still in the class
        now = now.AddDays(2);
        await MovePupils(Class6, "d1", "d2", "d3");
        foreach (var name in new[] { "f1", "f2" })
            await AddPupil(name, Class4);
        await SendSuccessfully("mona", "SetClassesActive", ("Classid", Class4B), ("isactive", "1"));
        isClass4BOpenAgain = true;
        await AddPupil("f3", Class4B);
        now = now.AddDays(5);
        await PractiseLesson("f1", 941);
        now = new(2027, 9, 5, 9, 0, 0);
        // d1 took the exam of 1 June and d3 that of 18 August, and the other two of d1 to d3 were
        // absent each time. f1 and f2 came to the class on 20 August, so they don't raise these
        // numbers.
        Assert.Equal(
            ["", "1+2", "1+2"], // the exam ended when the pupils moved to another class
            [
                await ExamsOf("f1"),
                .. (await (await SignIn("nadia")).Client.FetchRows<ExamRow>("GetExams", ("Accid", await AccountIdOf("nadia"))))
                    .Take(2)
                    .Select(row => $"{row.Taken}+{row.AbsentCount}"),
            ]
        );
        await AssertReportsMatchRecords("mona", new(2026, 9, 1), new(2027, 8, 31));
        await AssertReportsMatchRecords("mona", new(2026, 9, 1), now.Date);
        var classes = await (await SignIn("mona")).Client.FetchRows(
            "GetSchoolDashboardReport",
            [.. PeriodFields("2026-09-01", "2027-08-19"), ("ForClasses", "1"), ("ChoosedCategories", "4")]
        );
        // The period ends on the day before the move, so class 4 has the three pupils d1 to d3 and
        // not yet f1 and f2. Shorter rows are skipped because they aren't rows of a class.
        Assert.Equal(["A", "3"], classes.First(row => row.Length > 2 && row[0] == Class4)[1..3]);

        // nadia gets her class back after lama had it for a week: her report on this week leaves out the pupils who moved away before
        await AssignClasses("nadia");
        await AssignClasses("lama", Class4);
        now = new(2027, 9, 7, 9, 0, 0);
        await PractiseLesson("f1 f2", 941);
        now = new(2027, 9, 12, 9, 0, 0);
        await MovePupils(Class4B, "f1", "f2");
        // These two hours put nadia's return after the move of f1 and f2. For this week, lama's
        // report has to count both pupils, and nadia's has to show the class without any.
        now = now.AddHours(2);
        await AssignClasses("lama");
        await AssignClasses("nadia", Class4);
        foreach (var reader in new[] { "nadia", "lama" })
            await AssertReportsMatchRecords(reader, new(2027, 9, 6), now.Date);
        Assert.Empty(log);
    }

    /// <summary>
    /// The first part of each entry is the class's id. The order is that of the rows in the
    /// reports, by grade and then by name, because the comparisons below depend on it.
    /// </summary>
    static readonly (string AccountIdOf, string Grade, string Name)[] allClasses =
    [
        (Class4, "4", "A"),
        (Class4B, "4", "B"),
        (Class6, "6", "A"),
        (Class9, "9", "A"),
    ];

    /// <summary>
    /// Compares a reader's reports on a period with the test's records: the dashboard by grades and by classes, the list of inactive pupils, and the
    /// file for spreadsheet programs.
    /// </summary>
    async Task AssertReportsMatchRecords(string reader, DateTime from, DateTime to)
    {
        // The end is midnight after the last day, so that work done on the day itself still
        // counts.
        var (client, end) = ((await SignIn(reader)).Client, to.AddDays(1));
        var isTeacher = reader != "mona";
        // teachers see only pupils whom they taught during the period
        bool IsIncluded(Membership pupilMembership) =>
            !isTeacher
            || teacherMemberships.Exists(one =>
                one.Name == reader
                && one.ClassId == pupilMembership.ClassId
                && one.Overlaps(pupilMembership.Since, pupilMembership.Until)
                && one.Overlaps(from, end)
                && Later(one.Since, pupilMembership.Since) < end
                && (one.Until < pupilMembership.Until ? one.Until : pupilMembership.Until) > from
            );
        // With this, IsIncluded requires that the time which teacher and pupil shared in the class
        // lies within the period. For a period from 21 August 2026, nadia has class 4 and had
        // shared it with a1 until 20 August. Each overlap alone would include a1, but the shared
        // time ended before the period, so a1 is left out.
        static DateTime Later(DateTime a, DateTime b) => a > b ? a : b;
        (string Id, string Grade, string Name)[] expectedClasses =
        [
            .. allClasses.Where(schoolClass =>
                (
                    schoolClass.AccountIdOf != Class4B
                    || isClass4BOpenAgain
                    || pupilMemberships.Exists(membership =>
                        membership.ClassId == Class4B && membership.Overlaps(from, end) && IsIncluded(membership)
                    )
                )
                && (
                    !isTeacher
                    || teacherMemberships.Exists(teaching =>
                        teaching.Name == reader && teaching.ClassId == schoolClass.AccountIdOf && teaching.Overlaps(from, end)
                    )
                )
            ),
        ];
        string[] ids = [.. expectedClasses.Select(schoolClass => schoolClass.Id)];
        (string, string)[] days = PeriodFields(Times.FormatDay(from), Times.FormatDay(to));
        // Takes the rows between the one with the section's name and the next row with fewer than
        // two columns. If the section is missing, the result is empty.
        static IEnumerable<string> RowsOfSection(string[][] rows, string name) =>
            rows.SkipWhile(row => row[0] != name).Skip(1).TakeWhile(row => row.Length > 1).Select(row => string.Join(' ', row));
        // Stands on both sides of each comparison. It can't make one fail, but it shows the reader
        // and the period when the numbers differ.
        var description = $"{reader} {Times.FormatDay(from)} {Times.FormatDay(to)}";

        var byGrade = await client.FetchRows("GetSchoolDashboardReport", [.. days, ("ForClasses", "0"), ("ChoosedCategories", "")]);
        // Each grade is calculated from its classes together and not by adding up their figures.
        // In the first year a4 was in classes A and B of grade 4, which makes one pupil for the
        // grade but one in each class.
        Assert.Equal(
            [
                description,
                .. expectedClasses
                    .GroupBy(schoolClass => schoolClass.Grade)
                    .Select(grade =>
                        $"{grade.Key} {ExpectedFigures(from, end, IsIncluded, [.. grade.Select(schoolClass => schoolClass.Id)])}"
                    ),
            ],
            [description, .. RowsOfSection(byGrade, SchoolDashboardSections.Counts)]
        );
        var sums = ExpectedFigures(from, end, IsIncluded, ids).Split(' ');
        // This row has the figures in another order: exams, pupils, pupils who took exams, pupils
        // who didn't practise. The number of practices, sums[1], isn't part of it.
        Assert.Equal(
            (description, $"{Times.FormatDay(from)} {Times.FormatDay(to)} {sums[2]} {sums[0]} {sums[3]} {sums[4]}"),
            (description, RowsOfSection(byGrade, SchoolDashboardSections.Period).Single())
        );
        foreach (var grade in expectedClasses.GroupBy(schoolClass => schoolClass.Grade))
        {
            var byClass = await client.FetchRows(
                "GetSchoolDashboardReport",
                [.. days, ("ForClasses", "1"), ("ChoosedCategories", grade.Key)]
            );
            Assert.Equal(
                [
                    description,
                    .. grade.Select(schoolClass =>
                        $"{schoolClass.Id} {schoolClass.Name} {ExpectedFigures(from, end, IsIncluded, schoolClass.Id)}"
                    ),
                ],
                [description, .. RowsOfSection(byClass, SchoolDashboardSections.Counts)]
            );
            foreach (var schoolClass in grade)
            {
                var inactive = await client.FetchRows(
                    "GetNotActiveStudentsReport",
                    [.. days, ("Grade", grade.Key), ("IsByGrade", "0"), ("Classid", schoolClass.Id)]
                );
                // The list has one row for each pupil who didn't practise, so its length has to
                // equal the last of the five figures.
                Assert.Equal(
                    (description, ExpectedFigures(from, end, IsIncluded, schoolClass.Id).Split(' ')[4]),
                    (description, $"{inactive.Length}")
                );
            }
        }
        string ExpectedFileRow((string Id, string Grade, string Name) schoolClass)
        {
            var figures = ExpectedFigures(from, end, IsIncluded, schoolClass.Id).Split(' ').Select(int.Parse).ToArray();
            // Names the teachers who had the class during the period, in the order in which they
            // got it. This doesn't depend on the reader, so a teacher's file names colleagues too.
            var teachers = teacherMemberships
                .Where(membership => membership.ClassId == schoolClass.Id && membership.Overlaps(from, end))
                .Select(membership => membership.Name);
            var done = results.Where(work =>
                work.ExamId == ""
                && work.ClassId == schoolClass.Id
                && work.Time >= from
                && work.Time < end
                && pupilMemberships.Exists(membership =>
                    (membership.Name, membership.ClassId) == (work.Name, work.ClassId) && IsIncluded(membership)
                )
            );
            // The fourth number is that of pupils who did practise: with 8 pupils of whom 6
            // didn't, it is 2. The last one adds up the right answers of practices only, without
            // exams.
            return $"{string.Join(", ", teachers)}: {schoolClass.Grade} {schoolClass.Name} {figures[0]} {figures[0] - figures[4]} {done.Sum(work => work.RightCount)}";
        }
        var file = await client.FetchRows("GetSchoolDashboardForExcelExport", days);
        // The file's column 4 isn't compared, so a change there wouldn't be noticed here.
        Assert.Equal(
            [description, .. expectedClasses.Select(ExpectedFileRow)],
            [description, .. file.Select(row => $"{row[0]}: {row[1]} {row[2]} {row[3]} {row[5]}")]
        );
    }
}
