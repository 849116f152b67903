namespace Vantoq.Server.Tests;

/// <summary>An exam over HTTP: a teacher builds it, pupils take it, and nobody reads or changes what isn't theirs.</summary>
public class ExamTests : ExamSchool
{
    [Fact]
    public async Task From_the_teachers_idea_to_the_pupils_mark()
    {
        var (teacher, huda, exam) = await RunningExam();
        var (salma, salmaId) = await school.As("salma");
        Assert.Contains(await salma.Rows("GetExamNotification", ("Accid", salmaId)), row => row[0] == exam);
        // messages reach the pupils for whom the exam is, whatever class their program asks for
        async Task<bool> IsTold(Visitor pupil, string topic) =>
            (await pupil.Rows("getmessages", ("topic", topic), ("token°", "-1"))).Any(row => row[0] == exam);
        Assert.True(await IsTold(salma, "Exam_1_9_9"));
        var other = school.Query("SELECT username FROM accounts JOIN pupils USING (id) WHERE type = 3 AND class_id <> 3")[0][0];
        Assert.False(await IsTold((await school.As(other)).Visitor, "Exam_1_4_3"));

        var asked = await Begin(salma, salmaId, exam);
        Assert.Equal([58, 60, 63, 64], asked.Select(row => new AskedRow(row).Question).Order());
        Assert.Equal(["-", "58", "1", "-", "2", "1,5!7!1", "1!6"], asked.Single(row => row[1] == "58")[..7]);
        Assert.Equal(asked.Select(row => row[..8]), (await salma.Rows("getexamqus", ("examId", exam))).Select(row => row[..8]));
        Assert.Equal(Taken, await HandIn(salma, salmaId, exam, [58, 60, 63, 64], right: 2, score: 5));
        Assert.Equal("success", await salma.Ask("upadteExamMark", ("StdID", salmaId), ("ExamID", exam)));

        // the mark is shown after the end; until then the pupil only learns that there is one
        var running = (await Listed(salma, salmaId, exam))!;
        Assert.Equal((true, 0, ExamState.Running), (running.WasTaken, running.Mark, running.State));
        Assert.StartsWith("error", await Results(salma, salmaId, exam));
        Assert.Equal("", await salma.Ask("getexerciseresresult", ("stdid", salmaId), ("lessonid", "941"), ("type", "3")));
        var listed = (await teacher.Rows<ExamRow>("GetExams", ("Accid", huda))).Single(row => row.Id == exam);
        Assert.Equal(("3", ExamState.Running, 1, 7), (listed.Class, listed.State, listed.Taken, listed.Absent));
        Assert.Equal(7, (await teacher.Rows("GetStudentNotTakeTest", ("ExamID", exam))).Length);

        // right answers are shown as soon as nobody can hand in any more
        school.Now = school.Now.AddHours(1);
        var over = (await Listed(salma, salmaId, exam))!;
        Assert.Equal((5, ExamState.Over, true, false), (over.Mark, over.State, over.AnswersWait, over.Visibility.Answers));
        var attempt = new PracticeRow(Assert.Single(Visitor.Split(await Results(salma, salmaId, exam))));
        Assert.Equal((5, 4, 2, "00:10:00"), (attempt.Mark, attempt.Questions, attempt.Right, attempt.Time));
        Assert.Equal("error: not allowed", await Results((await school.As("omar")).Visitor, salmaId, exam));
        school.Now = school.Now.AddMinutes(14);
        Assert.Equal("error: not allowed", await salma.Ask("getExerciseDetails", ("exerciseID", attempt.Id)));
        school.Now = school.Now.AddMinutes(1);
        var later = (await Listed(salma, salmaId, exam))!;
        Assert.Equal((false, true), (later.AnswersWait, later.Visibility.Answers));
        Assert.Equal(4, (await salma.Rows("getExerciseDetails", ("exerciseID", attempt.Id))).Length);
        school.Query($"UPDATE exams SET settings = '{Exam.Settings.With(ExamOption.DisplayAnsCorrectness, 0)}' WHERE id = {exam}");
        Assert.Equal("error: not allowed", await salma.Ask("getExerciseDetails", ("exerciseID", attempt.Id)));
        var summary = (await teacher.Rows<ExamSummaryRow>("GetReportData", ("ExamID", exam)))[0];
        Assert.Equal(
            ("هدى السالم", 10, "5", 5, 5, 50),
            (summary.Author, summary.TotalMark, summary.Average, summary.Lowest, summary.Highest, summary.PassingGrade)
        );
        Assert.Equal((true, false), (summary.HasPassed(5), summary.HasPassed(4)));
    }

    [Fact]
    public async Task An_opened_exam_is_what_was_stored()
    {
        var (teacher, id) = await school.As("huda");
        var exam = await Insert(teacher, id, Exam with { Description = "Bring a ruler, no calculator", OpenEnd = true });
        async Task<string[][]> Rows(string script) => await teacher.Rows(script, ("ExamID", exam));
        Assert.All(await Rows("EditExams"), row => Assert.Equal(20, row.Length));
        var opened = ExamContent.Read(
            [.. (await Rows("EditExams")).Select(row => row.ToList())],
            [.. (await Rows("AdvancedSettings"))[0]],
            [.. (await Rows("GetExamSectionsAndQus")).Select(row => row.ToList())]
        );
        Assert.Equivalent(Exam with { Description = "Bring a ruler, no calculator", OpenEnd = true }, opened, strict: true);

        // the exam is now for a single pupil, has lost a section, and begins with a new one that is still empty
        var salma = long.Parse((await school.As("salma")).Id);
        ExamSection[] changed = [new(2, "Empty", []), new(1, "Three", [new(64, 5, "3!1", "1")])];
        Assert.Equal(
            "ok",
            await teacher.Ask(
                "UpdateExam",
                [
                    ("ExamID", exam),
                    ("AdvancedSettings", "True"),
                    ("UpdateSectionAndQus", "0"),
                    .. (Exam with { Sections = changed, Pupils = [salma] }).Write(id, "1", exam, ExamStatus.Draft, 10),
                ]
            )
        );
        var sections = await Rows("GetExamSectionsAndQus");
        Assert.Equal([("2", "Empty", ""), ("1", "Three", "64")], sections.Select(row => (row[0], row[1], row[4])));

        Assert.Equal("ok", await teacher.Ask("CopyExam", ("ExamID", exam), ("ExamName", "Fractions, again")));
        var copy = (await teacher.Rows<ExamRow>("GetExams", ("Accid", id))).MaxBy(row => int.Parse(row.Id))!;
        Assert.Equal(("Fractions, again", ExamState.Draft), (copy.Name, copy.State));
        Assert.Equal(sections, await teacher.Rows("GetExamSectionsAndQus", ("ExamID", copy.Id)));
        Assert.Equal($"{salma}", (await teacher.Rows<ExamDetailsRow>("EditExams", ("ExamID", copy.Id)))[^1].Pupils);
        Assert.Equal((await Rows("EditExams"))[1..], (await teacher.Rows("EditExams", ("ExamID", copy.Id)))[1..]);
        Assert.Equal("ok", await teacher.Ask("DropExam", ("ExamID", exam)));
        Assert.DoesNotContain(await teacher.Rows("GetExams", ("Accid", id)), row => row[0] == exam);
    }

    [Fact]
    public async Task What_pupils_were_marked_by_stays_as_it_is()
    {
        var (teacher, id, exam) = await RunningExam();
        var (salma, salmaId) = await school.As("salma");
        await Begin(salma, salmaId, exam);
        await HandIn(salma, salmaId, exam, [58, 60, 63, 64], right: 4, score: 10);
        Task<string> Update(ExamContent content) =>
            teacher.Ask(
                "UpdateExam",
                [
                    ("ExamID", exam),
                    ("AdvancedSettings", "True"),
                    ("UpdateSectionAndQus", "0"),
                    .. content.Write(id, "1", exam, ExamStatus.Stopped, 10),
                ]
            );
        Assert.Equal("error: " + ExamRefusals.HasBegun, await Update(Exam));
        Assert.Equal("ok", await teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", "2"), ("Column", "ExamStatus"), ("Accid", id)));

        ExamContent[] others =
        [
            Exam with
            {
                Sections = [.. Exam.Sections.Select(section => section with { Picks = [.. section.Picks.Take(1)] })],
            },
            Exam with
            {
                Settings = Exam.Settings.With(ExamOption.PassingGrade, 90),
            },
            Exam with
            {
                Settings = Exam.Settings.With(ExamOption.QusCount, 2),
            },
            Exam with
            {
                Classes = [],
            },
            Exam with
            {
                Levels = [1],
            },
            Exam with
            {
                Lessons = [941],
            },
        ];
        foreach (var other in others)
            Assert.Equal("error: " + ExamRefusals.WasTaken, await Update(other));
        Assert.Equal(
            "ok",
            await Update(
                Exam with
                {
                    Name = "Fractions, once more",
                    Ends = Exam.Ends.AddDays(1),
                    Settings = Exam.Settings.With(ExamOption.AllowedAttemptsCount, 3),
                }
            )
        );
    }

    [Fact]
    public async Task An_exam_is_for_classes_of_its_grade_and_begins_when_it_was_told_to()
    {
        var (teacher, id) = await school.As("huda");
        Task<string> Send(string script, ExamContent content, string exam = "") =>
            teacher.Ask(
                script,
                [
                    .. exam == "" ? [] : new[] { ("ExamID", exam), ("AdvancedSettings", "True"), ("UpdateSectionAndQus", "0") },
                    .. content.Write(id, "1", exam, ExamStatus.Draft, 10),
                ]
            );
        Assert.Equal("error: it is for others' classes", await Send("InsertExamSettings", Exam with { Grade = 5 }));

        var tomorrow = Exam with { Starts = Exam.Starts.AddDays(1), Ends = Exam.Ends.AddDays(1) };
        var exam = await Insert(teacher, id, tomorrow);
        Assert.Equal("ok", await SwitchOn(teacher, id, exam));
        foreach (var early in new[] { tomorrow with { OpenStart = true }, tomorrow with { Starts = school.Now.AddHours(-1) } })
            Assert.Equal("error: " + ExamRefusals.StartHasPassed, await Send("UpdateExam", early, exam));
        var foreign = long.Parse(school.Query("SELECT id FROM pupils WHERE class_id = 1")[0][0]);
        Assert.Equal("error: it is for others' classes", await Send("UpdateExam", tomorrow with { Pupils = [foreign] }, exam));
        school.Query( // the teacher had this pupil when the exam was built
            $"UPDATE exams SET picked_pupils = 1 WHERE id = {exam}; INSERT INTO exam_pupils (exam_id, pupil_id) VALUES ({exam}, {foreign})"
        );
        Assert.Equal("ok", await Send("UpdateExam", tomorrow with { Pupils = [foreign] }, exam));
        Assert.Equal("ok", await Send("UpdateExam", tomorrow with { Name = "Tomorrow" }, exam));
    }

    [Fact]
    public async Task An_exam_with_too_few_questions_is_not_switched_on()
    {
        var (teacher, id) = await school.As("huda");
        var exam = await Insert(teacher, id, Exam with { Sections = [new(0, "One", [new(58, 1, "", "")])] });
        Assert.Contains("error_NotEnoughQusForActivate", await SwitchOn(teacher, id, exam));
        // an exam with drawn questions repeats them if there are too few
        exam = await Insert(teacher, id, Exam with { Sections = [], Settings = ExamSettings.Default });
        Assert.Equal("ok", await SwitchOn(teacher, id, exam));
        var (salma, salmaId) = await school.As("salma");
        school.Query("UPDATE questions SET published = 0 WHERE number = 58"); // the question was withdrawn because of a mistake
        var asked = await Begin(salma, salmaId, exam);
        Assert.Equal((10, false), (asked.Length, asked.Any(row => new AskedRow(row).Question == 58)));
    }

    [Fact]
    public async Task Nobody_reaches_anothers_exam()
    {
        var (teacher, id, exam) = await RunningExam(Exam with { Starts = school.Now.AddMinutes(10) });
        var (salma, salmaId) = await school.As("salma");
        Assert.Equal(["1", "0", "1", "1"], (await salma.Rows("getcheckesabilitytoattemptexam", ("stuId", salmaId), ("examId", exam)))[0]);
        Assert.StartsWith("error", await Enter(salma, salmaId, exam));
        Assert.StartsWith("error", await salma.Ask("getexamqus", ("examId", exam)));
        var (amal, amalId) = await school.As("amal");
        school.Now = school.Now.AddMinutes(10);
        Assert.Equal(["1", "1", "1", "0"], (await amal.Rows("getcheckesabilitytoattemptexam", ("stuId", amalId), ("examId", exam)))[0]);
        Assert.StartsWith("error", await Enter(amal, amalId, exam));
        Assert.StartsWith(
            "error",
            await amal.Ask(
                "generalget",
                ("tableName", ExamTables.Settings),
                ("columns", ExamTables.SettingColumns),
                ("cond", Conditions.OfExam(exam))
            )
        );

        var (karim, karimId) = await school.As("karim");
        const string ofTeacher =
            "EditExams AdvancedSettings DropExam GetExamSectionsAndQus StudentsMark GetReportData TryGetLessonsSkills GetStudentNotTakeTest "
            + "CopyExam";
        foreach (var stranger in new[] { karim, salma })
        foreach (var script in ofTeacher.Split(' '))
            Assert.Equal("error: not allowed", await stranger.Ask(script, ("ExamID", exam)));
        Assert.StartsWith("error", await SwitchOn(karim, karimId, exam));
        Assert.StartsWith("error", await karim.Ask("EditExamStatus", ("ExamID", exam), ("value", "2"), ("ExamIdDateStart", "")));
        Assert.StartsWith("error", await karim.Ask("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", salmaId)));
        Assert.StartsWith("error", await karim.Ask("GetExamSectionsAndQusForRandomPreview2", ("examID", exam), ("IsExecuting", "1")));
        // a class and a pupil of another teacher
        Assert.StartsWith("error", await karim.Ask("InsertExamSettings", [.. Exam.Write(karimId, "1", "", ExamStatus.Active, 10)]));
        Assert.StartsWith(
            "error",
            await karim.Ask(
                "InsertExamSettings",
                [.. (Exam with { Classes = [], Pupils = [long.Parse(salmaId)] }).Write(karimId, "1", "", ExamStatus.Active, 10)]
            )
        );
        Assert.StartsWith(
            "error",
            await teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", "99"), ("Column", "account_id"), ("Accid", id))
        );
        Assert.Equal("ok", await teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", "1"), ("Column", "ExamTime"), ("Accid", id)));
        var stored = (await teacher.Rows<ExamDetailsRow>("EditExams", ("ExamID", exam)))[0];
        Assert.Equal($"{Exam.Settings[ExamOption.ExamTime]}", stored.Minutes); // the time wasn't shortened
        Assert.StartsWith(
            "error",
            await teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", "9999-12-31 23:59:59"), ("Column", "EndDateTime"), ("Accid", id))
        );
        Assert.Empty(school.Log);
    }

    [Theory]
    [InlineData("Name", "\u202E\n")]
    [InlineData("DataExams", "3,1,1,3,1,4,2026-03-11 10:00:00,2026-03-11 09:30:00,0,10,0,0,0,1,0,0")]
    [InlineData("DataExams", "3,1,1,3,1,4,2026-03-11 10:00:00,9999-12-31 23:59:59,0,10,0,0,0,1,0,0")]
    [InlineData("Sections", "1")]
    [InlineData("Sections", "1,0,1,One!1,0,2,Two")]
    [InlineData("SectionsQus", "1,58,2000000000,1,,")] // the sum of such marks would overflow
    public async Task What_is_no_exam_is_not_stored(string forged, string value)
    {
        var (teacher, id) = await school.As("huda");
        var exam = await Insert(teacher, id, Exam);
        var before = school.Everything();
        var fields = Exam.Write(id, "1", exam, ExamStatus.Draft, 10).Select(one => one.Field == forged ? (forged, value) : one);
        Assert.Matches(
            @"^error: (?!the server failed)",
            await teacher.Ask("UpdateExam", [("ExamID", exam), ("UpdateSectionAndQus", "0"), .. fields])
        );
        Assert.Equal(before, school.Everything());
    }

    [Fact]
    public async Task Pupils_learn_nothing_of_a_draft()
    {
        var (teacher, id) = await school.As("huda");
        var exam = await Insert(teacher, id, Exam);
        var (salma, salmaId) = await school.As("salma");
        Task<string> Lessons() => salma.Ask("getExamLessonsDetails", ("examID", exam));
        Task<string> Settings() =>
            salma.Ask(
                "generalget",
                ("tableName", ExamTables.Settings),
                ("columns", ExamTables.SettingColumns),
                ("cond", Conditions.OfExam(exam))
            );
        Assert.Equal(("error: not allowed", "error: not allowed"), (await Lessons(), await Settings()));
        Assert.Equal("error: no such exam", await salma.Ask("getcheckesabilitytoattemptexam", ("stuId", salmaId), ("examId", exam)));
        school.Query($"UPDATE exams SET starts = '{Times.Text(school.Now.AddMinutes(10))}' WHERE id = {exam}");
        await SwitchOn(teacher, id, exam);
        Assert.Equal(("error: not allowed", "error: not allowed"), (await Lessons(), await Settings())); // pupils can't see the lessons of an exam that hasn't begun
        school.Now = school.Now.AddMinutes(10);
        Assert.Contains("941", await Lessons());
        Assert.Contains("Fractions", await Settings());
    }

    [Fact]
    public async Task One_more_try_and_picked_pupils()
    {
        var (omar, omarId) = await school.As("omar");
        var (salma, salmaId) = await school.As("salma");
        var (teacher, _, exam) = await RunningExam(
            Exam with
            {
                Pupils = [long.Parse(omarId)],
                Settings = Exam.Settings.With(ExamOption.AllowedAttemptsCount, 1),
            }
        );
        Assert.Null(await Listed(salma, salmaId, exam));
        Assert.StartsWith("error", await teacher.Ask("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", salmaId)));
        await Begin(omar, omarId, exam);
        Assert.Equal(Taken, await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 1, score: 2));
        Assert.StartsWith("error", await Enter(omar, omarId, exam));
        // the exam is counted on the pupil's home screen, and marked in the list of exams
        async Task<(bool, bool)> Told() =>
            (
                (await omar.Rows("GetExamNotification", ("Accid", omarId))).Any(row => row[0] == exam),
                (await Listed(omar, omarId, exam))!.CanBeTakenAgain
            );
        Assert.Equal((false, false), await Told());
        Assert.Equal("success", await teacher.Ask("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", omarId)));
        Assert.Equal((true, true), await Told());
        Assert.Equal(
            "success",
            await (await school.As("admin")).Visitor.Ask("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", omarId))
        );
        await Begin(omar, omarId, exam);
        Assert.Equal(Taken, await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 4, score: 10, seconds: 0));
        Assert.Equal((false, false), await Told()); // both people have allowed the same extra attempt, so there is no third one
    }

    [Fact]
    public async Task One_more_try_can_be_taken_although_the_exam_allows_fewer_by_now()
    {
        var (teacher, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        for (int i = 0; i < 2; i++)
        {
            await Begin(salma, id, exam);
            Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2));
        }
        school.Query($"UPDATE exams SET settings = '{Exam.Settings.With(ExamOption.AllowedAttemptsCount, 1)}' WHERE id = {exam}");
        Assert.Equal("success", await teacher.Ask("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", id)));
        await Begin(salma, id, exam);
    }

    [Fact]
    public async Task The_schools_own_settings_come_with_a_new_exam()
    {
        var (teacher, id) = await school.As("huda");
        var (admin, adminId) = await school.As("admin");
        async Task<string[]> NewExam() => (await teacher.Rows("ExamSetting", ("Accid", id), ("CountryID", "1")))[0];
        Assert.Equal(("1", "40", 37), ((await NewExam())[4], (await NewExam())[6], (await NewExam()).Length));
        string Own(int minutes) =>
            string.Join(
                '!',
                ["1", "1", "1", "2", adminId, .. ExamSettings.Default.With(ExamOption.ExamTime, minutes).Values.Select(value => $"{value}")]
            );
        foreach (var script in new[] { "InsertExamSetting", "updateExamSetting" })
            Assert.Equal("error: not allowed", await teacher.Ask(script, ("data", Own(20))));
        Assert.Equal("ok", await admin.Ask("InsertExamSetting", ("data", Own(20))));
        Assert.Equal("ok", await admin.Ask("updateExamSetting", ("data", "7!" + Own(25))));
        Assert.Equal(("2", "25"), ((await NewExam())[4], (await NewExam())[6]));
    }
}
