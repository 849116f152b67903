using System.Globalization;

namespace Vantoq.Server.Tests;

/// <summary>Two years at a school with three classes. In summer everybody moves up, and reports on the first year must stay the same.</summary>
public sealed class SchoolYearsTests : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("school-").FullName;
    readonly List<string> log = [];
    readonly Dictionary<string, (Visitor Visitor, string Id)> people = [];
    DateTime now = new(2025, 9, 7, 8, 0, 0);
    SchoolServer server = null!;

    public async ValueTask InitializeAsync()
    {
        TestKeys.Use();
        FewLessons.Write(folder);
        server = await SchoolServer.Start(
            folder,
            FewLessons.In(folder),
            log: log.Add,
            now: () => now,
            hosting: new() { Administrator = new("Oak School", "mona", "1234") }
        );
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Signs people in once, and then uses the same session.</summary>
    async Task<(Visitor Visitor, string Id)> As(string username)
    {
        if (people.TryGetValue(username, out var known))
            return known;
        var visitor = new Visitor(server.Address) { Language = "en" };
        return people[username] = (visitor, await visitor.SignIn(username));
    }

    async Task Do(string username, string script, params (string, string)[] fields) =>
        Assert.Matches("^(ok|success)$", await (await As(username)).Visitor.Ask(script, fields));

    async Task<string> Id(string username) => (await As(username)).Id;

    // ---- the school: grades 4, 6 and 9 have lessons, so classes move up from one to the next

    const string Four = "1",
        Six = "2",
        Nine = "3";

    static (string, string)[] Person(string name, params (string, string)[] more) =>
        [("username", name), ("Name", name), ("password°", AesEncryption.Encrypt("1234")), ("avtar", "1"), ("schoolid", "1"), .. more];

    async Task AddPupil(string name, string group)
    {
        await Do("mona", "TryToInsertStudnts", Person(name, ("Classid", group), ("gredid", "4")));
        await As(name); // signs in now, so that no report changes because of a first login later
        stays.Add(new(name, group, now));
    }

    async Task Move(string group, params string[] pupils)
    {
        await Do("mona", "MoveStudents", ("accid", string.Join(',', await Task.WhenAll(pupils.Select(Id)))), ("Classid", group));
        End(stays, pupils);
        stays.AddRange(pupils.Select(name => new Stay(name, group, now)));
    }

    async Task Leave(params string[] pupils)
    {
        await Do("mona", "SetStudntActive", ("accid", string.Join(',', await Task.WhenAll(pupils.Select(Id)))), ("isactive", "0"));
        End(stays, pupils);
    }

    async Task Begin()
    {
        foreach (var grade in new[] { "4", "6", "9" })
            await Do("mona", "TryToInsertClass", ("schoolid", "1"), ("gredid", grade), ("className", "A"));
        foreach (var (teacher, group) in new[] { ("huda", Four), ("karim", Six), ("lama", Nine) })
            await Do("mona", "TryToInsertUser", Person(teacher, ("newClass", group), ("acountType", "1")));
        await Do("mona", "TryToInsertUser", Person("rania", ("newClass", "null"), ("acountType", "2")));
        foreach (var (letter, group) in new[] { ("a", Four), ("b", Six), ("c", Nine) })
            for (int i = 1; i <= 4; i++)
                await AddPupil(letter + i, group);
        await Do("huda", "SetStudentLevel", ("StudentID", await Id("a3")), ("Level", "3"));
    }

    /// <summary>Each pupil practises a lesson of its grade, one better than the other.</summary>
    async Task Practise(string pupils, int lesson)
    {
        foreach (var (place, name) in pupils.Split(' ').Index())
        {
            var (visitor, id) = await As(name);
            Assert.StartsWith("0", await visitor.Practise(id, lesson, 10, 5 + place, seconds: now.DayOfYear + place));
            works.Add(new(name, ClassOf(name), now, lesson, 5 + place));
        }
    }

    async Task<string> Exam(string teacher, string group, int[] lessons, long[] levels, int tries = 1, bool waits = false)
    {
        var (visitor, id) = await As(teacher);
        var grade = group switch
        {
            Nine => 9,
            Six => 6,
            _ => 4,
        };
        var exam = await ExamSchool.Insert(
            visitor,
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
                    .With(ExamOption.AllowedAttemptsCount, tries)
                    .With(ExamOption.WhenToDisplayResults, (int)(waits ? ResultsShown.WhenAnnounced : ResultsShown.AtOnce))
            )
            {
                Lessons = [.. lessons],
                Classes = [long.Parse(group, CultureInfo.InvariantCulture)],
                Levels = [.. levels],
                OpenEnd = waits,
                Sections = [new(0, "One", [new(58, 1, "", ""), new(60, 1, "", ""), new(63, 1, "", ""), new(64, 1, "", "")])],
            }
        );
        Assert.Equal("ok", await ExamSchool.SwitchOn(visitor, id, exam));
        return exam;
    }

    async Task Take(string exam, string name, int right)
    {
        now = now.AddHours(1);
        var (pupil, id) = await As(name);
        await ExamSchool.Begin(pupil, id, exam);
        Assert.EndsWith("success", await ExamSchool.HandIn(pupil, id, exam, [58, 60, 63, 64], right, right));
        works.Add(new(name, ClassOf(name), now, Lesson: 0, right, exam));
    }

    // ---- the test's own records: who was in which class, who taught there, and what pupils did

    sealed record Stay(string Name, string Class, DateTime Since)
    {
        public DateTime Until { get; set; } = DateTime.MaxValue;

        public bool IsIn(DateTime from, DateTime end) => Since < end && Until > from;
    }

    sealed record Work(string Name, string Class, DateTime At, int Lesson, int Right, string Exam = "");

    readonly List<Stay> stays = [],
        lessons = [];
    readonly List<Work> works = [];

    string ClassOf(string name) => stays.Last(stay => stay.Name == name).Class;

    void End(List<Stay> all, params string[] names)
    {
        foreach (var stay in all.Where(stay => names.Contains(stay.Name) && stay.Until == DateTime.MaxValue))
            stay.Until = now;
    }

    async Task Teach(string teacher, params string[] groups)
    {
        var former = lessons.Where(one => one.Name == teacher && one.Until == DateTime.MaxValue).Select(one => one.Class);
        await Do(
            "mona",
            "UpdetDataUsers",
            ("accid", await Id(teacher)),
            ("username", teacher),
            ("Name", teacher),
            ("password°", "none"),
            ("avtar", "1"),
            ("oldClass", string.Join(',', former)),
            ("newClass", string.Join(',', groups))
        );
        End(lessons, teacher);
        lessons.AddRange(groups.Select(group => new Stay(teacher, group, now)));
    }

    /// <summary>The numbers of pupils, practices, exams, pupils who took them and pupils who didn't practise, from the test's records.</summary>
    string Figures(DateTime from, DateTime end, Func<Stay, bool> whose, params string[] classes)
    {
        var there = stays
            .Where(stay => classes.Contains(stay.Class) && stay.IsIn(from, end) && whose(stay))
            .Select(stay => (stay.Name, stay.Class))
            .ToHashSet();
        var done = works
            .Where(work => there.Contains((work.Name, work.Class)) && work.At >= from && work.At < end)
            .ToLookup(work => work.Exam != "");
        static int People(IEnumerable<string> names) => names.Distinct().Count();
        var pupils = People(there.Select(one => one.Name));
        return $"{pupils} {done[false].Count()} {done[true].Select(work => work.Exam).Distinct().Count()} {People(done[true].Select(work => work.Name))} {pupils - People(done[false].Select(work => work.Name))}";
    }

    // ---- what everybody can read about the first year

    static readonly (string, string)[][] times = [Days("2025-09-07", "2026-06-30"), Days("2025-11-01", "2025-11-30")];

    static (string, string)[] Days(string from, string to) => [("SchoolID", "1"), ("StartDate", from), ("EndDate", to)];

    /// <summary>The column of each report that says who has left since. Only this column may change.</summary>
    static readonly Dictionary<string, int> leftIn = new()
    {
        ["ExamStudentsRapport"] = 10,
        ["GetStudentsStatusForSkill"] = 6,
        ["GetStudentsStatusForSkillForExcel"] = 7,
        ["GetNotActiveStudentsReport"] = 6,
        ["StudentsEventClass"] = 10,
        ["EventClassStudents"] = 10,
        ["TopStudentsEventForStudent"] = 10,
    };
    readonly SortedSet<string> left = [];

    async Task<List<string>> Read(string reader, string script, params (string, string)[] fields)
    {
        var rows = await (await As(reader)).Visitor.Rows(script, fields);
        if (leftIn.TryGetValue(script, out var column))
            foreach (var row in rows)
            {
                if (row[column] == "1")
                    left.Add(row[1]);
                row[column] = "";
                if (script == "ExamStudentsRapport")
                    row[12] = ""; // whether the pupil could get another attempt today
            }
        return [.. rows.Select(row => $"{reader} {script} {string.Join('|', row)}")];
    }

    async Task<List<string>> Everything(string child, string marathon, string[] exams)
    {
        const string ofExam =
            "ExamStudentsRapport GetReportData GetStudentCountExam StudentsMark TryGetLessonsSkills GetStudentTakeTest GetStudentNotTakeTest";
        List<string> told = [];
        async Task Add(string reader, string script, params (string, string)[] fields) => told.AddRange(await Read(reader, script, fields));
        foreach (var days in times)
        {
            foreach (var reader in new[] { "mona", "huda" })
            {
                await Add(reader, "GetSchoolDashboardReport", [.. days, ("ForClasses", "0"), ("ChoosedCategories", "")]);
                foreach (var grade in new[] { "4", "6", "9" })
                {
                    await Add(reader, "GetSchoolDashboardReport", [.. days, ("ForClasses", "1"), ("ChoosedCategories", grade)]);
                    await Add(reader, "GetNotActiveStudentsReport", [.. days, ("Grade", grade), ("IsByGrade", "1"), ("Classid", "0")]);
                }
                await Add(reader, "GetSchoolDashboardForExcelExport", days);
            }
            foreach (var kind in new[] { PupilSections.Summary, PupilSections.Details })
            {
                foreach (var name in new[] { "a1", "a2", "a4", "b1" })
                foreach (var reader in new[] { name, "mona" })
                    await Add(reader, "GetStudentDashboardReport", [.. days, ("StdID", await Id(name)), ("DataType", kind)]);
                await Add("ali", "GetStudentDashboardReport", [.. days, ("StdID", child), ("DataType", kind)]);
            }
        }
        foreach (var (teacher, exam) in new[] { "huda", "huda", "lama" }.Zip(exams))
        {
            foreach (var script in ofExam.Split(' '))
                await Add(teacher, script, ("ExamID", exam));
            foreach (var skill in await (await As(teacher)).Visitor.Rows<ExamSkillRow>("TryGetLessonsSkills", ("ExamID", exam)))
            {
                await Add(
                    teacher,
                    "GetStudentsStatusForSkill",
                    ("ExamID", exam),
                    ("SchoolID", "1"),
                    ("DiffID", skill.Difficulty),
                    ("LessonName", skill.LessonKey)
                );
                await Add(teacher, "GetStudentsStatusForSkillForExcel", ("ExamID", exam), ("SchoolID", "1"), ("LessonName", skill.Skill));
            }
            told.AddRange((await Read(teacher, "GetExams", ("Accid", await Id(teacher)))).Where(row => row.Contains($"GetExams {exam}|")));
        }
        foreach (var name in new[] { "a1", "a2", "a3", "a4" })
        {
            // leaves out the column with the pupil's class, which is today's
            told.AddRange(
                (await (await As(name)).Visitor.Rows("GetStudentExam", ("Accid", await Id(name)), ("AccType", "3")))
                    .Where(row => exams.Contains(row[0]))
                    .Select(row => $"{name}'s exam {string.Join('|', [.. row[..6], .. row[7..]])}")
            );
            foreach (var exam in exams[..2])
                told.Add(await ExamSchool.Results((await As(name)).Visitor, await Id(name), exam));
        }
        foreach (var group in new[] { Four, Six })
        {
            await Add("huda", "StudentsEventClass", ("EventID", marathon), ("Classid", group));
            await Add("a4", "EventClassStudents", ("EventID", marathon), ("Classid", group), ("accid", await Id("a4")));
        }
        foreach (var reader in new[] { "huda", "a1", "a4", "b1" })
            await Add(reader, "EventScoresClasses", ("EventID", marathon));
        foreach (var name in new[] { "a1", "a4", "b1" })
        {
            await Add(name, "TopStudentsEventForStudent", ("EventID", marathon), ("Student_ID", await Id(name)));
            // the last column is who teaches the class today
            told.AddRange(
                (await (await As(name)).Visitor.Rows("GetEventsForStudnt", ("accid", await Id(name))))
                    .Where(row => row[0] == marathon)
                    .Select(row => $"{name}'s event {string.Join('|', row[..^1])}")
            );
        }
        return told;
    }

    [Fact]
    public async Task The_first_year_looks_the_same_after_the_summer()
    {
        await Begin();
        Assert.Equal(
            "success",
            await new Visitor(server.Address).Ask(
                "register",
                ("newAccountInfo°", $"username__^__ali__#__password__^__{AesEncryption.Encrypt("1234")}"),
                ("requireEmailActivation°", "false")
            )
        );
        var (ali, parent) = await As("ali");
        var child = await ali.AddChild(parent, "noor");

        // the first year: a3 has another level than the others, and a4 moves to another class in November
        await Practise("a1 a2 a3 a4", 941);
        await Practise("b1 b2 b3", 961);
        await ali.Practise(child, 991, 10, 7);
        now = new(2025, 10, 6, 9, 0, 0);
        var forLevels = await Exam("huda", Four, [941, 942], [1, 2]);
        await Take(forLevels, "a1", right: 3);
        now = new(2025, 11, 3, 9, 0, 0);
        await Do(
            "rania",
            "InsertEvent",
            ("accId", await Id("rania")),
            ("EventName", "Marathon"),
            ("StartDateTime°", Times.Text(now)),
            ("EndDateTime°", Times.Text(now.AddDays(20))),
            ("schoolid", "1"),
            ("avatar", "2"),
            ("newClass", $"{Four},{Six}")
        );
        var marathon = "1";
        await Practise("a1 a2 a3 a4", 942);
        now = now.AddDays(10);
        await Move(Six, "a4");
        await Practise("a4 b1 b2", 962);
        now = new(2026, 1, 12, 9, 0, 0);
        var twice = await Exam("huda", Four, [941, 942], [1, 2, 3, 4], tries: 2);
        await Take(twice, "a1", right: 4);
        await Take(twice, "a1", right: 1);
        await Take(twice, "a2", right: 2);
        var last = await Exam("lama", Nine, [991, 992], [1, 2, 3, 4]);
        await Take(last, "c1", right: 4);
        now = new(2026, 2, 2, 9, 0, 0);
        foreach (var name in new[] { "a1", "a2" })
            await Do("huda", "SetStudentLevel", ("StudentID", await Id(name)), ("Level", "4"));
        now = new(2026, 7, 1, 9, 0, 0);
        var before = await Everything(child, marathon, [forLevels, twice, last]);
        Assert.Empty(left);

        // summer
        now = new(2026, 8, 20, 9, 0, 0);
        await Leave("c1", "c2", "c3", "c4");
        await Move(Nine, "b1", "b2", "b3", "b4", "a4");
        await Move(Six, "a1", "a2", "a3");
        await Do(
            "mona",
            "UpdetDataUsers",
            ("accid", await Id("karim")),
            ("username", "karim"),
            ("Name", "karim"),
            ("password°", "none"),
            ("avtar", "1"),
            ("oldClass", Six),
            ("newClass", Nine)
        );
        foreach (var name in new[] { "d1", "d2", "d3" })
            await AddPupil(name, Four);
        Assert.Equal(
            "success",
            await ali.Ask(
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
        await Practise("d1 d2 d3", 941);
        await Practise("a1 a2 a3", 961);
        await Practise("b1 a4", 991);
        var next = await Exam("huda", Four, [941, 942], [1, 2, 3, 4]);
        await Take(next, "d1", right: 4);
        now = new(2027, 6, 1, 9, 0, 0);
        Assert.Equal(before, await Everything(child, marathon, [forLevels, twice, last]));
        Assert.Equal(["c1", "c2", "c3", "c4"], left);
        Assert.Empty(log);
    }

    const string FourB = "4";
    bool isOpenAgain;

    /// <summary>A teacher leaves in the middle of the year, a pupil moves to another class, and in summer a class is closed.</summary>
    [Fact]
    public async Task Reports_before_in_and_after_the_summer_agree_with_a_ledger()
    {
        await Begin();
        await Do("mona", "TryToInsertClass", ("schoolid", "1"), ("gredid", "4"), ("className", "B"));
        foreach (var name in new[] { "e1", "e2" })
            await AddPupil(name, FourB);
        await Teach("huda", Four, FourB);
        await Teach("karim", Six);
        await Teach("lama", Nine);
        async Task<string> Event(string name, params string[] classes)
        {
            await Do(
                "rania",
                "InsertEvent",
                ("accId", await Id("rania")),
                ("EventName", name),
                ("StartDateTime°", Times.Text(now)),
                ("EndDateTime°", Times.Text(now.AddDays(20))),
                ("schoolid", "1"),
                ("avatar", "2"),
                ("newClass", string.Join(',', classes))
            );
            var events = await (await As("rania")).Visitor.Rows<EventRow>("GetEvents", ("accountId", await Id("rania")));
            return events.Single(row => row.Name == name && row.Class == classes[0]).Id;
        }

        // the first year
        await Practise("a1 a2 a3 a4 e1", 941);
        await Practise("b1 b2 c1", 961);
        now = new(2025, 11, 3, 9, 0, 0);
        var marathon = await Event("Marathon", Four, Six);
        await Practise("a1 b1", 942);
        now = new(2026, 1, 12, 9, 0, 0);
        var waiting = await Exam("karim", Six, [961, 962], [1, 2, 3, 4], waits: true);
        await Take(waiting, "b1", right: 3);
        await Do("mona", "SetActive", ("accid", await Id("karim")), ("isactive", "0"));
        End(lessons, "karim");
        now = now.AddDays(7);
        await Do("mona", "TryToInsertUser", Person("samir", ("newClass", "null"), ("acountType", "1")));
        await Teach("samir", Six);
        await Move(FourB, "a4");
        await Practise("a4 e2 b2", 942);
        var spring = await Event("Spring", Six);
        await Take(waiting, "b2", right: 1);
        async Task<string> Set(string name, string column, string value)
        {
            var (visitor, id) = await As(name);
            return await visitor.Ask("MuneEditExams", ("ExamID", waiting), ("value", value), ("Column", column), ("Accid", id));
        }
        async Task<string> Mark(string name) =>
            (await (await As(name)).Visitor.Rows("GetStudentExam", ("Accid", await Id(name)), ("AccType", "3"))).Single(row =>
                row[0] == waiting
            )[5];
        Assert.Equal("0", await Mark("b1"));
        Assert.Equal(
            ["error: not allowed", "ok"],
            new[] { await Set("huda", "IsResultsAnnounced", "1"), await Set("samir", "IsResultsAnnounced", "1") }
        );
        Assert.Equal("3", await Mark("b1"));
        now = new(2026, 6, 20, 9, 0, 0);
        await Practise("a1 a2 b4 c2", 961);
        var open = await Exam("huda", Four, [941, 942], [1, 2, 3, 4], waits: true);
        await Take(open, "a1", right: 2);

        // summer: the highest grade leaves, the others move up, and one class is closed
        now = new(2026, 8, 18, 9, 0, 0);
        await Do("mona", "TryToInsertUser", Person("nadia", ("newClass", "null"), ("acountType", "1")));
        await Teach("nadia", Four); // last year's pupils are still in this class
        now = now.AddDays(2);
        await Leave("c1", "c2", "c3", "c4");
        await Move(Nine, "b1", "b2", "b3", "b4");
        await Move(Six, "a1", "a2", "a3", "a4", "e1", "e2");
        await Teach("samir", Nine);
        await Teach("lama");
        await Teach("huda", Six);
        await Do("mona", "SetClassesActive", ("Classid", FourB), ("isactive", "0"));
        foreach (var name in new[] { "d1", "d2", "d3" })
            await AddPupil(name, Four);

        // the second year begins; new pupils see no old events, and the others still see theirs
        now = new(2026, 9, 6, 9, 0, 0);
        async Task<string> Events(string name) =>
            string.Join(
                ' ',
                (await (await As(name)).Visitor.Rows<EventRow>("GetEventsForStudnt", ("accid", await Id(name))))
                    .Select(row => row.Name)
                    .Distinct()
            );
        Assert.Equal(
            ["", "Marathon", "Spring Marathon", "Spring Marathon", "Marathon", ""],
            new[] { await Events("d1"), await Events("a1"), await Events("b1"), await Events("b3"), await Events("a4"), await Events("e1") }
        );
        async Task<string> OfTeacher(string name) =>
            string.Join(
                ' ',
                (await (await As(name)).Visitor.Rows<EventRow>("GetEvents", ("accountId", await Id(name))))
                    .Select(row => row.Name)
                    .Distinct()
            );
        Assert.Equal(["", "Marathon", "Spring"], new[] { await OfTeacher("nadia"), await OfTeacher("huda"), await OfTeacher("samir") });
        async Task<string> Certificate(string thing) =>
            (await (await As("b1")).Visitor.Rows<ClassScoreRow>("EventScoresClasses", ("EventID", thing)))
                .Single(row => row.Class == Six)
                .Teacher;
        Assert.Equal(["karim", "samir"], new[] { await Certificate(marathon), await Certificate(spring) });
        async Task<string> WeekBefore(string name)
        {
            var board = await (await As(name)).Visitor.Rows(
                "GetLeaderBoard",
                ("studentID", "-1"),
                ("leaderBoardType", "2"),
                ("filter", $"{(int)LeaderboardFilter.Class}"),
                ("grade", "all"),
                ("classid", "all")
            );
            return string.Join(' ', board.Where(row => row.Length == 11).Select(row => row[2]));
        }
        Assert.Equal(["", "", "b4"], new[] { await WeekBefore("nadia"), await WeekBefore("huda"), await WeekBefore("samir") });
        async Task<string> Asked(string name) =>
            string.Join(
                ' ',
                (await (await As(name)).Visitor.Rows("GetStudentExam", ("Accid", await Id(name)), ("AccType", "3"))).Select(row => row[0])
            );
        var exams = await (await As("huda")).Visitor.Rows<ExamRow>("GetExams", ("Accid", await Id("huda")));
        Assert.Equal(("", "1+2"), (await Asked("d1"), string.Join(' ', exams.Select(row => $"{row.Taken}+{row.Absent}"))));

        // a report on the time before the classes moved is about last year's pupils
        var year = await (await As("mona")).Visitor.Rows(
            "GetSchoolDashboardReport",
            [.. Days("2025-09-01", "2026-08-17"), ("ForClasses", "0"), ("ChoosedCategories", "")]
        );
        Assert.Equal(["14", "3", "3"], year[^1][3..]);
        await Practise("d1 d2", 941);
        await Practise("a1 a4 e1", 961);
        await Practise("b1", 991);
        await Take(await Exam("nadia", Four, [941, 942], [1, 2, 3, 4]), "d1", right: 4);

        now = new(2026, 12, 1, 9, 0, 0);
        people.Clear(); // sessions end after so long a time
        var first = works[0].At.Date;
        (DateTime, DateTime)[] spans =
        [
            (first, new(2026, 6, 30)),
            (first, new(2026, 8, 31)),
            (first, now.Date),
            (new(2026, 2, 1), new(2026, 9, 7)),
            (new(2026, 8, 21), now.Date),
            (new(2026, 7, 1), new(2026, 8, 10)),
        ];
        foreach (var (from, to) in spans)
        foreach (var reader in new[] { "mona", "huda", "samir", "nadia", "lama" })
            await Compare(reader, from, to);

        // the next summer: one pupil takes a prepared exam too early, and the closed class is opened again
        people.Clear();
        now = new(2027, 4, 6, 8, 0, 0);
        await Exam("nadia", Four, [941, 942], [1, 2, 3, 4], waits: true); // no pupil ever takes this exam
        for (now = now.AddHours(1); now.Month < 6; now = now.AddDays(7))
            await Practise("d1 d2 d3", 942);
        await Take(await Exam("nadia", Four, [941, 942], [1, 2, 3, 4], waits: true), "d1", right: 3);
        people.Clear();
        now = new(2027, 8, 18, 9, 0, 0);
        var prepared = await Exam("nadia", Four, [941, 942], [1, 2, 3, 4], waits: true);
        await Take(prepared, "d3", right: 1); // d3 is still in the class, although the exam is for the next pupils
        now = now.AddDays(2);
        await Move(Six, "d1", "d2", "d3");
        foreach (var name in new[] { "f1", "f2" })
            await AddPupil(name, Four);
        await Do("mona", "SetClassesActive", ("Classid", FourB), ("isactive", "1"));
        isOpenAgain = true;
        await AddPupil("f3", FourB);
        now = now.AddDays(5);
        await Practise("f1", 941);
        now = new(2027, 9, 5, 9, 0, 0);
        Assert.Equal(
            ["", "1+2", "1+2"], // the exam ended when the class moved
            [
                await Asked("f1"),
                .. (await (await As("nadia")).Visitor.Rows<ExamRow>("GetExams", ("Accid", await Id("nadia"))))
                    .Take(2)
                    .Select(row => $"{row.Taken}+{row.Absent}"),
            ]
        );
        await Compare("mona", new(2026, 9, 1), new(2027, 8, 31));
        await Compare("mona", new(2026, 9, 1), now.Date);
        var classes = await (await As("mona")).Visitor.Rows(
            "GetSchoolDashboardReport",
            [.. Days("2026-09-01", "2027-08-19"), ("ForClasses", "1"), ("ChoosedCategories", "4")]
        );
        Assert.Equal(["A", "3"], classes.First(row => row.Length > 2 && row[0] == Four)[1..3]);

        // a teacher who gets a class back hasn't taught the pupils who were in it meanwhile
        await Teach("nadia");
        await Teach("lama", Four);
        now = new(2027, 9, 7, 9, 0, 0);
        await Practise("f1 f2", 941);
        now = new(2027, 9, 12, 9, 0, 0);
        await Move(FourB, "f1", "f2");
        now = now.AddHours(2);
        await Teach("lama");
        await Teach("nadia", Four);
        foreach (var reader in new[] { "nadia", "lama" })
            await Compare(reader, new(2027, 9, 6), now.Date);
        Assert.Empty(log);
    }

    static readonly (string Id, string Grade, string Name)[] all = [(Four, "4", "A"), (FourB, "4", "B"), (Six, "6", "A"), (Nine, "9", "A")];

    /// <summary>Compares the report by grades and by classes, the list of pupils who don't practise, and the saved file with the test's records.</summary>
    async Task Compare(string reader, DateTime from, DateTime to)
    {
        var (visitor, end) = ((await As(reader)).Visitor, to.AddDays(1));
        var isTeacher = reader != "mona";
        // teachers see the pupils whom they taught in this period, and none if it is only the summer
        bool IsOwn(Stay stay) =>
            !isTeacher
            || lessons.Exists(one =>
                one.Name == reader
                && one.Class == stay.Class
                && one.IsIn(stay.Since, stay.Until)
                && one.IsIn(from, end)
                && Later(one.Since, stay.Since) < end
                && (one.Until < stay.Until ? one.Until : stay.Until) > from
            );
        static DateTime Later(DateTime a, DateTime b) => a > b ? a : b;
        (string Id, string Grade, string Name)[] shown =
        [
            .. all.Where(group =>
                (group.Id != FourB || isOpenAgain || stays.Exists(stay => stay.Class == FourB && stay.IsIn(from, end) && IsOwn(stay)))
                && (!isTeacher || lessons.Exists(one => one.Name == reader && one.Class == group.Id && one.IsIn(from, end)))
            ),
        ];
        string[] ids = [.. shown.Select(group => group.Id)];
        (string, string)[] days = Days(Times.Day(from), Times.Day(to));
        static IEnumerable<string> Section(string[][] rows, string name) =>
            rows.SkipWhile(row => row[0] != name).Skip(1).TakeWhile(row => row.Length > 1).Select(row => string.Join(' ', row));
        var about = $"{reader} {Times.Day(from)} {Times.Day(to)}";

        var byGrade = await visitor.Rows("GetSchoolDashboardReport", [.. days, ("ForClasses", "0"), ("ChoosedCategories", "")]);
        Assert.Equal(
            [
                about,
                .. shown
                    .GroupBy(group => group.Grade)
                    .Select(grade => $"{grade.Key} {Figures(from, end, IsOwn, [.. grade.Select(group => group.Id)])}"),
            ],
            [about, .. Section(byGrade, SchoolSections.Counts)]
        );
        var sums = Figures(from, end, IsOwn, ids).Split(' ');
        Assert.Equal(
            (about, $"{Times.Day(from)} {Times.Day(to)} {sums[2]} {sums[0]} {sums[3]} {sums[4]}"),
            (about, Section(byGrade, SchoolSections.Period).Single())
        );
        foreach (var grade in shown.GroupBy(group => group.Grade))
        {
            var byClass = await visitor.Rows("GetSchoolDashboardReport", [.. days, ("ForClasses", "1"), ("ChoosedCategories", grade.Key)]);
            Assert.Equal(
                [about, .. grade.Select(group => $"{group.Id} {group.Name} {Figures(from, end, IsOwn, group.Id)}")],
                [about, .. Section(byClass, SchoolSections.Counts)]
            );
            foreach (var group in grade)
            {
                var inactive = await visitor.Rows(
                    "GetNotActiveStudentsReport",
                    [.. days, ("Grade", grade.Key), ("IsByGrade", "0"), ("Classid", group.Id)]
                );
                Assert.Equal((about, Figures(from, end, IsOwn, group.Id).Split(' ')[4]), (about, $"{inactive.Length}"));
            }
        }
        string Filed((string Id, string Grade, string Name) group)
        {
            var figures = Figures(from, end, IsOwn, group.Id).Split(' ').Select(int.Parse).ToArray();
            var teachers = lessons.Where(one => one.Class == group.Id && one.IsIn(from, end)).Select(one => one.Name);
            var done = works.Where(work =>
                work.Exam == ""
                && work.Class == group.Id
                && work.At >= from
                && work.At < end
                && stays.Exists(stay => (stay.Name, stay.Class) == (work.Name, work.Class) && IsOwn(stay))
            );
            return $"{string.Join(", ", teachers)}: {group.Grade} {group.Name} {figures[0]} {figures[0] - figures[4]} {done.Sum(work => work.Right)}";
        }
        var file = await visitor.Rows("GetSchoolDashboardForExcelExport", days);
        Assert.Equal([about, .. shown.Select(Filed)], [about, .. file.Select(row => $"{row[0]}: {row[1]} {row[2]} {row[3]} {row[5]}")]);
    }
}
