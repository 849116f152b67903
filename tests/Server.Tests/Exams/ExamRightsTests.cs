namespace Vantoq.Server.Tests;

/// <summary>After a teacher has left the school, colleagues look after her exams, but the exams stay hers.</summary>
public class ExamRightsTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    const string FourA = "3",
        FourB = "4";
    static readonly int[] questions = [58, 60, 63, 64];

    /// <summary>An exam without an end, whose marks have to be announced.</summary>
    ExamContent Exam(params long[] classes) =>
        new(
            "Fractions",
            ExamType.Normal,
            4,
            school.Now,
            school.Now.AddDays(1),
            ExamSettings
                .Default.With(ExamOption.DisplaySameQus, 1)
                .With(ExamOption.QusCount, 4)
                .With(ExamOption.WhenToDisplayResults, (int)ResultsShown.WhenAnnounced)
        )
        {
            Lessons = [941, 942],
            Classes = classes,
            Levels = [1, 2, 3, 4],
            OpenEnd = true,
            Sections = [new(0, "One", [.. questions.Select(number => new ExamPick(number, 1, "", ""))])],
        };

    /// <summary>How many pupils have taken a colleague's exam, how many haven't, and whether the reader may end the exam and announce marks.</summary>
    static async Task<string> Listed(Visitor reader, string exam) =>
        (await reader.Rows<ExamRow>("GetExamsOfOthers"))
            .Where(row => row.Id == exam)
            .Select(row => $"{row.Taken}+{row.Absent} {(row.CanOnlyBeRead ? "only read" : "led")}")
            .Distinct()
            .SingleOrDefault("");

    [Fact]
    public async Task Exams_of_a_teacher_who_has_left_are_looked_after_by_the_pupils_new_teachers()
    {
        var (huda, hudaId) = await school.As("huda");
        var (karim, karimId) = await school.As("karim");
        var (rania, raniaId) = await school.As("rania");
        var (admin, _) = await school.As("admin");
        var exam = await ExamSchool.Insert(huda, hudaId, Exam(3, 4));
        Assert.Equal("ok", await ExamSchool.SwitchOn(huda, hudaId, exam));
        foreach (var (name, right) in new[] { ("salma", 3), ("amal", 1) }) // pupils of classes A and B
        {
            var (pupil, id) = await school.As(name);
            await ExamSchool.Begin(pupil, id, exam);
            await ExamSchool.HandIn(pupil, id, exam, questions, right, right);
        }
        async Task Teaches(string classes, string before) =>
            Assert.Equal(
                "ok",
                await admin.Ask(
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
        async Task<string> Marks(Visitor reader) =>
            string.Join(' ', (await reader.Ask("StudentsMark", ("ExamID", exam))).Split(Separators.Row).Order());
        Task<string> Set(Visitor by, string column, string value) =>
            by.Ask("MuneEditExams", ("ExamID", exam), ("value", value), ("Column", column), ("Accid", "1"));

        // as long as huda teaches here, only those who lead the school share her exams
        await Teaches($"{FourA},{FourB}", "");
        Assert.Equal(("", "2+12 led", "error: not allowed"), (await Listed(karim, exam), await Listed(rania, exam), await Marks(karim)));
        Assert.Equal("ok", await admin.Ask("SetActive", ("accid", hudaId), ("isactive", "0")));
        Assert.Equal(("2+12 led", "1 3"), (await Listed(karim, exam), await Marks(karim)));
        foreach (var isThere in new[] { "0", "1" }) // karim still teaches all pupils of the exam if one has left the school
        {
            Assert.Equal(
                "ok",
                await admin.Ask(
                    "SetStudntActive",
                    ("accid", school.Query("SELECT id FROM accounts WHERE username = 'salma'")[0][0]),
                    ("isactive", isThere)
                )
            );
            Assert.Equal("2+12 led", await Listed(karim, exam));
        }

        Assert.Equal("error: not allowed", await (await school.As("salma")).Visitor.Ask("GetExamsOfOthers"));

        // if karim teaches one of the two classes, he sees only this class's results
        await Teaches(FourA, FourB);
        Assert.Equal(("1+7 only read", "3"), (await Listed(karim, exam), await Marks(karim)));
        var pupils = await karim.Rows("ExamStudentsRapport", ("ExamID", exam));
        Assert.All(pupils, row => Assert.Equal((FourA, "0"), (row[3], row[12])));
        Assert.Equal((8, 3), (pupils.Length, (await karim.Rows<ExamSummaryRow>("GetReportData", ("ExamID", exam)))[0].Highest));
        async Task<int> Named(string script, string lesson = "") =>
            (await karim.Rows(script, ("ExamID", exam), ("SchoolID", "1"), ("DiffID", "1"), ("LessonName", lesson))).Length;
        Assert.Equal(
            (7, 1, 1),
            (
                await Named("GetStudentNotTakeTest"),
                await Named("GetStudentsStatusForSkill", "lesson_941"),
                await Named("GetStudentsStatusForSkillForExcel", "941")
            )
        );
        Assert.Equal(4, (await karim.Rows<ExamSkillRow>("TryGetLessonsSkills", ("ExamID", exam))).Sum(skill => skill.Answers));
        foreach (var (name, isSeen) in new[] { ("salma", true), ("amal", false) })
            Assert.Equal(
                !isSeen,
                (await ExamSchool.Results(karim, (await school.As(name)).Id, exam)).StartsWith("error", StringComparison.Ordinal)
            );
        foreach (var (column, value) in new[] { ("IsResultsAnnounced", "1"), ("ExamStatus", "2"), ("ExamTime", "90") })
            Assert.Equal("error: not allowed", await Set(karim, column, value));
        foreach (var script in "EditExams GetExamSectionsAndQus DateExams CopyExam AddOneMoreTryForStudent".Split(' '))
            Assert.Equal("error: not allowed", await karim.Ask(script, ("ExamID", exam)));

        // colleagues can announce marks and end the exam, but not change its content
        Assert.Equal("ok", await Set(rania, "IsAnsAnnounced", "1"));
        Assert.Equal(["0", "1"], school.Query($"SELECT results_announced, answers_announced FROM exams WHERE id = {exam}")[0]);
        foreach (var leader in new[] { rania, admin })
        {
            foreach (var (column, value) in new[] { ("IsResultsAnnounced", "1"), ("IsAnsAnnounced", "1"), ("ExamStatus", "2") })
                Assert.Equal("ok", await Set(leader, column, value));
            Assert.Equal("error: not allowed", await Set(leader, "ExamStatus", "1"));
            Assert.Equal("error: not allowed", await leader.Ask("DropExam", ("ExamID", exam)));
            Assert.Equal(
                "error: not allowed",
                await leader.Ask("UpdateExam", [("ExamID", exam), .. Exam(3).Write(raniaId, "1", exam, ExamStatus.Stopped, 4)])
            );
        }
        Assert.Equal("ok", await rania.Ask("CopyExam", ("ExamID", exam), ("ExamName", "Once more")));
        Assert.Equal(
            "Once more",
            Assert.Single((await rania.Rows<ExamRow>("GetExams", ("Accid", raniaId))).Select(row => row.Name).Distinct())
        );

        school.Query($"UPDATE accounts SET type = {(int)AccountType.AdministratorWithoutAdding} WHERE id = {raniaId}");
        Assert.NotEmpty(await rania.Rows("EditExams", ("ExamID", exam)));
        foreach (
            var script in "CopyExam AddOneMoreTryForStudent MuneEditExams InsertExamSettings InsertExamSetting updateExamSetting".Split(' ')
        )
            Assert.Equal("error: not allowed", await rania.Ask(script, ("ExamID", exam)));
        Assert.Empty(school.Log);
    }

    /// <summary>huda hands her class over to karim and keeps another one, while one of her exams has no end.</summary>
    [Fact]
    public async Task A_pupil_who_joins_the_class_gets_its_open_exam_and_the_next_teacher_finds_it()
    {
        var (huda, hudaId) = await school.As("huda");
        var (karim, karimId) = await school.As("karim");
        var (admin, _) = await school.As("admin");
        async Task Teaches(string name, string id, string before, string classes) =>
            Assert.Equal(
                "ok",
                await admin.Ask(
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
        string[] others =
        [
            .. school
                .Query($"SELECT username FROM accounts JOIN pupils USING (id) WHERE type = 3 AND class_id = {FourB}")
                .Select(row => row[0]),
        ];
        async Task Comes(string name) =>
            Assert.Equal("ok", await admin.Ask("MoveStudents", ("accid", (await school.As(name)).Id), ("Classid", FourA)));
        await Teaches(
            "karim",
            karimId,
            school.Query($"SELECT group_concat(class_id) FROM staff_classes WHERE account_id = {karimId}")[0][0],
            ""
        );
        var exam = await ExamSchool.Insert(huda, hudaId, Exam(3));
        Assert.Equal("ok", await ExamSchool.SwitchOn(huda, hudaId, exam));
        async Task<bool> IsAsked(string name) =>
            await school.As(name) is var (pupil, id)
            && (await pupil.Rows("GetStudentExam", ("Accid", id), ("AccType", "3"))).Any(row => row[0] == exam)
            && (await pupil.Rows("getcheckesabilitytoattemptexam", ("stuId", id), ("examId", exam)))[0][3] == "1";
        school.Now = school.Now.AddDays(1);
        await Comes(others[0]);
        await Comes(others[1]);
        var (begun, begunId) = await school.As(others[0]);
        await ExamSchool.Begin(begun, begunId, exam);
        school.Now = school.Now.AddMinutes(5);
        Assert.Equal((true, ""), (await IsAsked(others[1]), await Listed(karim, exam)));

        await Teaches("huda", hudaId, $"{FourA},{FourB}", FourB);
        await Teaches("karim", karimId, "", FourA);
        school.Now = school.Now.AddMinutes(5);
        await Comes(others[2]);
        Assert.Equal(
            (true, true, true, true),
            (await IsAsked("salma"), await IsAsked(others[0]), await IsAsked(others[1]), await IsAsked(others[2]))
        );
        Assert.EndsWith("success", await ExamSchool.HandIn(begun, begunId, exam, questions, 3, 3));
        Assert.Equal("1+10 led", await Listed(karim, exam));
        Assert.Equal("3", await karim.Ask("StudentsMark", ("ExamID", exam)));
        Assert.Equal(
            "ok",
            await karim.Ask("MuneEditExams", ("ExamID", exam), ("value", "2"), ("Column", "ExamStatus"), ("Accid", karimId))
        );
        Assert.False(await IsAsked("salma"));
        Assert.Empty(school.Log);
    }

    [Fact]
    public async Task A_new_pupil_gets_an_open_exam_also_when_the_only_one_who_took_it_has_left_the_class()
    {
        var (huda, hudaId) = await school.As("huda");
        var (admin, _) = await school.As("admin");
        var (taker, takerId) = await school.As("salma");
        var (newcomer, newcomerId) = await school.As(
            school.Query($"SELECT username FROM accounts JOIN pupils USING (id) WHERE type = 3 AND class_id = {FourB}")[0][0]
        );
        var exam = await ExamSchool.Insert(huda, hudaId, Exam(3));
        Assert.Equal("ok", await ExamSchool.SwitchOn(huda, hudaId, exam));
        await ExamSchool.Begin(taker, takerId, exam);
        Assert.EndsWith("success", await ExamSchool.HandIn(taker, takerId, exam, questions, 3, 3));
        school.Now = school.Now.AddDays(1);
        foreach (var (pupil, group) in new[] { (takerId, FourB), (newcomerId, FourA) })
            Assert.Equal("ok", await admin.Ask("MoveStudents", ("accid", pupil), ("Classid", $"{group}")));
        Assert.Equal("1", (await newcomer.Rows("getcheckesabilitytoattemptexam", ("stuId", newcomerId), ("examId", exam)))[0][3]);
    }
}
