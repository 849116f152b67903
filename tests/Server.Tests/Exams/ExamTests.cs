/*
 * Sends the requests of teachers, pupils and an administrator to a test school, and checks the
 * replies and what is stored afterwards. Most tests let StartExam or CreateExam from the base
 * class set up an exam, then BeginAttempt and HandIn play the pupil. Time passes only when a test
 * moves school.Now, and the Exam property reads that clock whenever it is used, so its times
 * differ after a move. Some tests write to the database with school.Query to reach a state
 * directly, without a request.
 */
namespace Vantoq.Server.Tests;

/// <summary>Tests of exams: how teachers create, change and hand them out, what pupils see of them, and who may do what.</summary>
public class ExamTests : ExamServerTest
{
    /// <summary>
    /// Follows one exam from being handed out to the teacher's report. The steps share one clock
    /// and one database, so their order matters: what the pupil may see is checked before the end,
    /// at the end, and around the moment when answers are shown.
    /// </summary>
    [Fact]
    public async Task A_teacher_hands_out_an_exam_and_a_pupil_gets_a_mark()
    {
        var (teacher, huda, exam) = await StartExam();
        var (salma, salmaId) = await school.SignIn("salma");
        Assert.Contains(await salma.FetchRows("GetExamNotification", ("Accid", salmaId)), row => row[0] == exam);
        // only pupils who can take the exam get messages about it, whatever class the topic names
        async Task<bool> HasMessage(TestClient pupil, string topic) =>
            (await pupil.FetchRows("getmessages", ("topic", topic), ("token°", "-1"))).Any(row => row[0] == exam);
        Assert.True(await HasMessage(salma, "Exam_1_9_9"));
        // Any pupil from outside class 3 will do, since that is the exam's only class.
        var other = school.Query("SELECT username FROM accounts JOIN pupils USING (id) WHERE type = 3 AND class_id <> 3")[0][0];
        Assert.False(await HasMessage((await school.SignIn(other)).Client, "Exam_1_4_3"));

        var questions = await BeginAttempt(salma, salmaId, exam);
        Assert.Equal([58, 60, 63, 64], questions.Select(row => new AskedQuestionRow(row).QuestionId).Order());
        // The mark 2 and the texts "1,5!7!1" and "1!6" are those that Exam gives to question 58,
        // so they must reach the pupil unchanged.
        Assert.Equal(["-", "58", "1", "-", "2", "1,5!7!1", "1!6"], questions.Single(row => row[1] == "58")[..7]);
        // Fetching the questions again during the attempt must give the same ones in the same
        // order. Columns after the eighth aren't compared.
        Assert.Equal(questions.Select(row => row[..8]), (await salma.FetchRows("getexamqus", ("examId", exam))).Select(row => row[..8]));
        // The first two questions, 58 and 60, count as right, and their marks 2 and 3 make the
        // score of 5.
        Assert.Equal(AcceptedReply, await HandIn(salma, salmaId, exam, [58, 60, 63, 64], rightCount: 2, score: 5));
        Assert.Equal("success", await salma.SendRequest("upadteExamMark", ("StdID", salmaId), ("ExamID", exam)));

        // until the exam ends, the pupil's list shows that it was taken, but not the mark
        var running = (await FindInPupilsList(salma, salmaId, exam))!;
        // The mark reads 0 here although 5 was handed in; the same row shows 5 after the end.
        Assert.Equal((true, 0, ExamState.Running), (running.WasTaken, running.Mark, running.State));
        Assert.StartsWith("error", await FetchResults(salma, salmaId, exam));
        Assert.Equal("", await salma.SendRequest("getexerciseresresult", ("stdid", salmaId), ("lessonid", "941"), ("type", "3")));
        var listed = (await teacher.FetchRows<ExamRow>("GetExams", ("Accid", huda))).Single(row => row.Id == exam);
        // One pupil has taken the exam and seven haven't, which the request for the absent pupils
        // below must confirm with seven rows.
        Assert.Equal(("3", ExamState.Running, 1, 7), (listed.ClassId, listed.State, listed.Taken, listed.AbsentCount));
        Assert.Equal(7, (await teacher.FetchRows("GetStudentNotTakeTest", ("ExamID", exam))).Length);

        // marks are shown after the end, and right answers fifteen minutes later, when nobody can hand in any more
        school.Now = school.Now.AddHours(1);
        // The clock now stands exactly at the end time, one hour after the start, and that already
        // counts as over.
        var endedExam = (await FindInPupilsList(salma, salmaId, exam))!;
        Assert.Equal(
            (5, ExamState.Over, true, false),
            (endedExam.Mark, endedExam.State, endedExam.WillShowAnswers, endedExam.Visibility.ShowsAnswers)
        );
        // Assert.Single also proves that the pupil's one attempt was stored once.
        var attempt = new PracticeRow(Assert.Single(TestClient.SplitRows(await FetchResults(salma, salmaId, exam))));
        Assert.Equal((5, 4, 2, "00:10:00"), (attempt.Mark, attempt.QuestionCount, attempt.RightAnswerCount, attempt.Duration));
        // The request names salma's results but comes from omar, so the server has to look at who
        // is signed in and not just at the condition sent.
        Assert.Equal("error: not allowed", await FetchResults((await school.SignIn("omar")).Client, salmaId, exam));
        // Checks both sides of the limit: at 14 minutes after the end the details are refused, and
        // at exactly 15 they are given.
        school.Now = school.Now.AddMinutes(14);
        Assert.Equal("error: not allowed", await salma.SendRequest("getExerciseDetails", ("exerciseID", attempt.Id)));
        school.Now = school.Now.AddMinutes(1);
        var later = (await FindInPupilsList(salma, salmaId, exam))!;
        Assert.Equal((false, true), (later.WillShowAnswers, later.Visibility.ShowsAnswers));
        Assert.Equal(4, (await salma.FetchRows("getExerciseDetails", ("exerciseID", attempt.Id))).Length);
        // Turns the setting off straight in the database, after the answers could already be read.
        // The next request must be refused, so the setting is looked up each time and time alone
        // doesn't open the answers.
        school.Query($"UPDATE exams SET settings = '{Exam.Settings.With(ExamOption.DisplayAnsCorrectness, 0)}' WHERE id = {exam}");
        Assert.Equal("error: not allowed", await salma.SendRequest("getExerciseDetails", ("exerciseID", attempt.Id)));
        var summary = (await teacher.FetchRows<ExamSummaryRow>("GetReportData", ("ExamID", exam)))[0];
        // The questions' marks 2, 3, 4 and 1 add up to 10. With a single attempt of 5, the
        // average, lowest and highest marks are all 5.
        Assert.Equal(
            ("هدى السالم", 10, "5", 5, 5, 50),
            (summary.AuthorName, summary.TotalMark, summary.AverageMark, summary.LowestMark, summary.HighestMark, summary.PassingPercent)
        );
        // Shows that the limit itself is enough to pass: 5 of 10 is exactly 50 percent, while 4 is
        // below it.
        Assert.Equal((true, false), (summary.HasPassed(5), summary.HasPassed(4)));
    }

    /// <summary>
    /// Takes an exam through storing, opening, changing, copying and deleting. It catches a field
    /// that is written in one place and read from another.
    /// </summary>
    [Fact]
    public async Task An_exam_is_opened_as_it_was_stored()
    {
        var (teacher, id) = await school.SignIn("huda");
        var exam = await CreateExam(teacher, id, Exam with { Description = "Bring a ruler, no calculator", HasOpenEnd = true });
        // Reads the exam variable when it is called, so all calls here ask for the first exam and
        // not for the copy.
        async Task<string[][]> Rows(string script) => await teacher.FetchRows(script, ("ExamID", exam));
        Assert.All(await Rows("EditExams"), row => Assert.Equal(20, row.Length));
        // An exam is opened with three requests, and ExamContent.Read puts their rows together
        // again.
        var opened = ExamContent.Read(
            [.. (await Rows("EditExams")).Select(row => row.ToList())],
            [.. (await Rows("AdvancedSettings"))[0]],
            [.. (await Rows("GetExamSectionsAndQus")).Select(row => row.ToList())]
        );
        // Exam is built anew here, and its times match just because the clock hasn't moved since
        // the exam was stored. A strict comparison also fails on members that only one side has.
        Assert.Equivalent(Exam with { Description = "Bring a ruler, no calculator", HasOpenEnd = true }, opened, strict: true);

        // changes the exam: it is for a single pupil, one section is deleted, and a new empty one comes first
        var salma = long.Parse((await school.SignIn("salma")).Id);
        // Section 0 is missing and so gets deleted, section 2 is new, and section 1 keeps question
        // 64 alone, now with a mark of 5 instead of 1.
        ExamSection[] changed = [new(2, "Empty", []), new(1, "Three", [new(64, 5, "3!1", "1")])];
        Assert.Equal(
            "ok",
            await teacher.SendRequest(
                "UpdateExam",
                [
                    ("ExamID", exam),
                    ("AdvancedSettings", "True"),
                    ("UpdateSectionAndQus", "0"),
                    .. (Exam with { Sections = changed, PickedPupilIds = [salma] }).ToFormFields(id, "1", exam, ExamStatus.Draft, 10),
                ]
            )
        );
        var sections = await Rows("GetExamSectionsAndQus");
        // A section without questions still gives a row, with an empty question id. Section 2
        // comes before section 1, so the order sent is kept, not the order of the numbers.
        Assert.Equal([("2", "Empty", ""), ("1", "Three", "64")], sections.Select(row => (row[0], row[1], row[4])));

        Assert.Equal("ok", await teacher.SendRequest("CopyExam", ("ExamID", exam), ("ExamName", "Fractions, again")));
        // The reply to CopyExam is just "ok", so the copy is found as the teacher's exam with the
        // highest id, compared as a number.
        var copy = (await teacher.FetchRows<ExamRow>("GetExams", ("Accid", id))).MaxBy(row => int.Parse(row.Id))!;
        // The copy is a draft, so pupils don't get it until the teacher activates it.
        Assert.Equal(("Fractions, again", ExamState.Draft), (copy.Name, copy.State));
        Assert.Equal(sections, await teacher.FetchRows("GetExamSectionsAndQus", ("ExamID", copy.Id)));
        // The picked pupils are read from the last row of the reply. The copy must keep salma, or
        // it would be for a whole class.
        Assert.Equal($"{salma}", (await teacher.FetchRows<ExamDetailsRow>("EditExams", ("ExamID", copy.Id)))[^1].PupilIds);
        Assert.Equal((await Rows("EditExams"))[1..], (await teacher.FetchRows("EditExams", ("ExamID", copy.Id)))[1..]);
        Assert.Equal("ok", await teacher.SendRequest("DropExam", ("ExamID", exam)));
        Assert.DoesNotContain(await teacher.FetchRows("GetExams", ("Accid", id)), row => row[0] == exam);
    }

    /// <summary>
    /// Checks two refusals that follow each other: a running exam can't be changed at all, and a
    /// stopped one that somebody has taken can be changed just where no mark depends on it.
    /// </summary>
    [Fact]
    public async Task Settings_on_which_marks_depend_cannot_change_after_an_exam_was_taken()
    {
        var (teacher, id, exam) = await StartExam();
        var (salma, salmaId) = await school.SignIn("salma");
        await BeginAttempt(salma, salmaId, exam);
        await HandIn(salma, salmaId, exam, [58, 60, 63, 64], rightCount: 4, score: 10);
        Task<string> UpdateExam(ExamContent content) =>
            teacher.SendRequest(
                "UpdateExam",
                [
                    ("ExamID", exam),
                    ("AdvancedSettings", "True"),
                    ("UpdateSectionAndQus", "0"),
                    .. content.ToFormFields(id, "1", exam, ExamStatus.Stopped, 10),
                ]
            );
        // Even unchanged content is refused while the exam is running.
        Assert.Equal("error: " + ExamRefusals.HasBegun, await UpdateExam(Exam));
        // Stops the exam. Otherwise the requests below would be refused because it has begun, and
        // would say nothing about attempts already taken.
        Assert.Equal(
            "ok",
            await teacher.SendRequest("MuneEditExams", ("ExamID", exam), ("value", "2"), ("Column", "ExamStatus"), ("Accid", id))
        );

        // Each variant differs from the stored exam in one respect, so that no refusal can hide
        // that another check is missing. The first keeps one question of each section, 58 and 63,
        // and drops 60 and 64.
        ExamContent[] others =
        [
            Exam with
            {
                Sections = [.. Exam.Sections.Select(section => section with { Questions = [.. section.Questions.Take(1)] })],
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
                ClassIds = [],
            },
            Exam with
            {
                MasteryLevels = [1],
            },
            Exam with
            {
                LessonIds = [941],
            },
        ];
        // Compares the whole message, since a refusal for another reason would prove nothing here.
        foreach (var other in others)
            Assert.Equal("error: " + ExamRefusals.HasBeenTaken, await UpdateExam(other));
        // A new name, a later end and three attempts instead of two leave the marks already given
        // as they are, so they are accepted together.
        Assert.Equal(
            "ok",
            await UpdateExam(
                Exam with
                {
                    Name = "Fractions, once more",
                    EndTime = Exam.EndTime.AddDays(1),
                    Settings = Exam.Settings.With(ExamOption.AllowedAttemptsCount, 3),
                }
            )
        );
    }

    /// <summary>
    /// Checks the limits that hold when an exam is stored or changed: whose classes and pupils it
    /// is for, and that an exam which hasn't begun can't be moved to a start in the past.
    /// </summary>
    [Fact]
    public async Task Exams_for_classes_of_others_or_with_a_start_in_the_past_are_refused()
    {
        var (teacher, id) = await school.SignIn("huda");
        // Without an exam id the request stores a new exam; with one, it also needs the three
        // fields that UpdateExam expects.
        Task<string> SendExam(string script, ExamContent content, string exam = "") =>
            teacher.SendRequest(
                script,
                [
                    .. exam == "" ? [] : new[] { ("ExamID", exam), ("AdvancedSettings", "True"), ("UpdateSectionAndQus", "0") },
                    .. content.ToFormFields(id, "1", exam, ExamStatus.Draft, 10),
                ]
            );
        Assert.Equal("error: it is for others' classes", await SendExam("InsertExamSettings", Exam with { Grade = 5 }));

        // The exam has to be active but not yet begun, or the changes below would meet the refusal
        // for exams that have begun.
        var tomorrow = Exam with { StartTime = Exam.StartTime.AddDays(1), EndTime = Exam.EndTime.AddDays(1) };
        var exam = await CreateExam(teacher, id, tomorrow);
        Assert.Equal("ok", await ActivateExam(teacher, id, exam));
        // There are two ways to start too early: an open start, which has no time to wait for, and
        // a start time one hour ago.
        foreach (var early in new[] { tomorrow with { HasOpenStart = true }, tomorrow with { StartTime = school.Now.AddHours(-1) } })
            Assert.Equal("error: " + ExamRefusals.StartHasPassed, await SendExam("UpdateExam", early, exam));
        // A pupil of class 1, which isn't one of this teacher's, as the refusal below shows.
        var foreign = long.Parse(school.Query("SELECT id FROM pupils WHERE class_id = 1")[0][0]);
        Assert.Equal("error: it is for others' classes", await SendExam("UpdateExam", tomorrow with { PickedPupilIds = [foreign] }, exam));
        school.Query( // a pupil who is already in the exam may stay there after moving to another teacher's class
            $"UPDATE exams SET picked_pupils = 1 WHERE id = {exam}; INSERT INTO exam_pupils (exam_id, pupil_id) VALUES ({exam}, {foreign})"
        );
        // The same request was refused above; the difference is that the pupil is now stored as
        // one of the exam's.
        Assert.Equal("ok", await SendExam("UpdateExam", tomorrow with { PickedPupilIds = [foreign] }, exam));
        Assert.Equal("ok", await SendExam("UpdateExam", tomorrow with { Name = "Tomorrow" }, exam));
    }

    /// <summary>
    /// Compares an exam with questions chosen by the teacher to one whose questions the server
    /// selects, which has no fixed list that could be too short.
    /// </summary>
    [Fact]
    public async Task An_exam_with_too_few_chosen_questions_cannot_be_activated()
    {
        var (teacher, id) = await school.SignIn("huda");
        // The settings ask for 4 questions, but the sections hold just one.
        var exam = await CreateExam(teacher, id, Exam with { Sections = [new(0, "One", [new(58, 1, "", "")])] });
        Assert.Contains("error_NotEnoughQusForActivate", await ActivateExam(teacher, id, exam));
        // an exam whose questions the server selects can repeat them if there are too few
        exam = await CreateExam(teacher, id, Exam with { Sections = [], Settings = ExamSettings.Default });
        Assert.Equal("ok", await ActivateExam(teacher, id, exam));
        var (salma, salmaId) = await school.SignIn("salma");
        school.Query("UPDATE questions SET published = 0 WHERE number = 58"); // withdraws a question, as if it had a mistake
        var questions = await BeginAttempt(salma, salmaId, exam);
        // The question was withdrawn after the activation, yet the attempt must leave it out and
        // still have its ten questions.
        Assert.Equal((10, false), (questions.Length, questions.Any(row => new AskedQuestionRow(row).QuestionId == 58)));
    }

    /// <summary>
    /// Tries the requests of an exam as people who have no right to them: a pupil who comes too
    /// early, a pupil whom the exam isn't for, another teacher, and the exam's own teacher with
    /// values that aren't allowed.
    /// </summary>
    [Fact]
    public async Task Nobody_reads_or_changes_the_exams_of_others()
    {
        var (teacher, id, exam) = await StartExam(Exam with { StartTime = school.Now.AddMinutes(10) });
        var (salma, salmaId) = await school.SignIn("salma");
        // The second column is 0 because the exam begins in ten minutes. It turns to 1 below, once
        // the clock has reached the start.
        Assert.Equal(
            ["1", "0", "1", "1"],
            (await salma.FetchRows("getcheckesabilitytoattemptexam", ("stuId", salmaId), ("examId", exam)))[0]
        );
        Assert.StartsWith("error", await EnterExam(salma, salmaId, exam));
        Assert.StartsWith("error", await salma.SendRequest("getexamqus", ("examId", exam)));
        var (amal, amalId) = await school.SignIn("amal");
        school.Now = school.Now.AddMinutes(10);
        // For amal the time is right, but the fourth column is 0, and entering the exam is refused
        // as well. The check alone wouldn't stop a program that ignores its answer.
        Assert.Equal(
            ["1", "1", "1", "0"],
            (await amal.FetchRows("getcheckesabilitytoattemptexam", ("stuId", amalId), ("examId", exam)))[0]
        );
        Assert.StartsWith("error", await EnterExam(amal, amalId, exam));
        Assert.StartsWith(
            "error",
            await amal.SendRequest(
                "generalget",
                ("tableName", ExamTables.SettingsTables),
                ("columns", ExamTables.SettingColumns),
                ("cond", Conditions.ForExam(exam))
            )
        );

        var (karim, karimId) = await school.SignIn("karim");
        // Script names separated by single spaces; a new script for teachers can be added here to
        // be tried by both strangers.
        const string ofTeacher =
            "EditExams AdvancedSettings DropExam GetExamSectionsAndQus StudentsMark GetReportData TryGetLessonsSkills GetStudentNotTakeTest "
            + "CopyExam";
        // Sends nine scripts for each of two strangers, 18 requests in all. DropExam is among
        // them, and the later steps need the exam, so a deletion that got through would also show
        // there.
        foreach (var stranger in new[] { karim, salma })
        foreach (var script in ofTeacher.Split(' '))
            Assert.Equal("error: not allowed", await stranger.SendRequest(script, ("ExamID", exam)));
        Assert.StartsWith("error", await ActivateExam(karim, karimId, exam));
        Assert.StartsWith("error", await karim.SendRequest("EditExamStatus", ("ExamID", exam), ("value", "2"), ("ExamIdDateStart", "")));
        Assert.StartsWith("error", await karim.SendRequest("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", salmaId)));
        Assert.StartsWith(
            "error",
            await karim.SendRequest("GetExamSectionsAndQusForRandomPreview2", ("examID", exam), ("IsExecuting", "1"))
        );
        // karim can't hand out exams to a class or a pupil of another teacher
        Assert.StartsWith(
            "error",
            await karim.SendRequest("InsertExamSettings", [.. Exam.ToFormFields(karimId, "1", "", ExamStatus.Active, 10)])
        );
        // The classes are left empty, so that the picked pupil is the one reason left to refuse
        // the exam.
        Assert.StartsWith(
            "error",
            await karim.SendRequest(
                "InsertExamSettings",
                [
                    .. (Exam with { ClassIds = [], PickedPupilIds = [long.Parse(salmaId)] }).ToFormFields(
                        karimId,
                        "1",
                        "",
                        ExamStatus.Active,
                        10
                    ),
                ]
            )
        );
        // The request names the column to change, so the server must accept certain names only.
        // Here the exam's own teacher tries to give it to another account, and is refused.
        Assert.StartsWith(
            "error",
            await teacher.SendRequest("MuneEditExams", ("ExamID", exam), ("value", "99"), ("Column", "account_id"), ("Accid", id))
        );
        // The reply is "ok", but nothing may change, which the stored minutes below prove.
        Assert.Equal(
            "ok",
            await teacher.SendRequest("MuneEditExams", ("ExamID", exam), ("value", "1"), ("Column", "ExamTime"), ("Accid", id))
        );
        var stored = (await teacher.FetchRows<ExamDetailsRow>("EditExams", ("ExamID", exam)))[0];
        Assert.Equal($"{Exam.Settings[ExamOption.ExamTime]}", stored.DurationMinutes); // the minutes for the exam are the same as before
        Assert.StartsWith(
            "error",
            await teacher.SendRequest(
                "MuneEditExams",
                ("ExamID", exam),
                ("value", "9999-12-31 23:59:59"),
                ("Column", "EndDateTime"),
                ("Accid", id)
            )
        );
        // None of the requests above may leave an entry in the school's log, so they have to be
        // refused in the ordinary way.
        Assert.Empty(school.Log);
    }

    /// <summary>
    /// Each case replaces one field of an otherwise valid exam. Among them are a name without any
    /// visible character, an end at 09:30 before the start at 10:00, an end in the year 9999, and a
    /// section with too few values.
    /// </summary>
    [Theory]
    [InlineData("Name", "\u202E\n")]
    [InlineData("DataExams", "3,1,1,3,1,4,2026-03-11 10:00:00,2026-03-11 09:30:00,0,10,0,0,0,1,0,0")]
    [InlineData("DataExams", "3,1,1,3,1,4,2026-03-11 10:00:00,9999-12-31 23:59:59,0,10,0,0,0,1,0,0")]
    [InlineData("Sections", "1")]
    [InlineData("Sections", "1,0,1,One!1,0,2,Two")]
    [InlineData("SectionsQus", "1,58,2000000000,1,,")] // the sum of such high marks would overflow
    public async Task Invalid_exam_data_is_refused_and_changes_nothing(string forgedField, string value)
    {
        var (teacher, id) = await school.SignIn("huda");
        var exam = await CreateExam(teacher, id, Exam);
        var before = school.DumpDatabase();
        // Replaces the value of the one field with the given name and passes the others on as they
        // are.
        var fields = Exam.ToFormFields(id, "1", exam, ExamStatus.Draft, 10)
            .Select(field => field.Field == forgedField ? (forgedField, value) : field);
        // The lookahead rejects replies that begin with "error: the server failed", so an
        // exception on the server doesn't pass for a proper refusal.
        Assert.Matches(
            @"^error: (?!the server failed)",
            await teacher.SendRequest("UpdateExam", [("ExamID", exam), ("UpdateSectionAndQus", "0"), .. fields])
        );
        // Compares the whole database, so a change that was stored in part before the refusal
        // would be found too.
        Assert.Equal(before, school.DumpDatabase());
    }

    /// <summary>
    /// Asks for the same details in three states: as a draft, active but not begun, and begun.
    /// Pupils may read them only in the last one.
    /// </summary>
    [Fact]
    public async Task Pupils_learn_nothing_of_a_draft()
    {
        var (teacher, id) = await school.SignIn("huda");
        var exam = await CreateExam(teacher, id, Exam);
        var (salma, salmaId) = await school.SignIn("salma");
        // Both functions send their request anew at each call, so the same question can be
        // repeated as the exam's state changes.
        Task<string> FetchLessons() => salma.SendRequest("getExamLessonsDetails", ("examID", exam));
        Task<string> FetchSettings() =>
            salma.SendRequest(
                "generalget",
                ("tableName", ExamTables.SettingsTables),
                ("columns", ExamTables.SettingColumns),
                ("cond", Conditions.ForExam(exam))
            );
        Assert.Equal(("error: not allowed", "error: not allowed"), (await FetchLessons(), await FetchSettings()));
        Assert.Equal(
            "error: no such exam",
            await salma.SendRequest("getcheckesabilitytoattemptexam", ("stuId", salmaId), ("examId", exam))
        );
        // Moves the start ten minutes ahead before the activation. Exam starts at the current
        // time, so without this the exam would begin as soon as it is active.
        school.Query($"UPDATE exams SET starts = '{Times.Format(school.Now.AddMinutes(10))}' WHERE id = {exam}");
        await ActivateExam(teacher, id, exam);
        Assert.Equal(("error: not allowed", "error: not allowed"), (await FetchLessons(), await FetchSettings())); // the exam is active now, but begins only in ten minutes
        // The clock now stands exactly at the start, which is early enough for both requests.
        school.Now = school.Now.AddMinutes(10);
        Assert.Contains("941", await FetchLessons());
        Assert.Contains("Fractions", await FetchSettings());
    }

    /// <summary>
    /// Follows the one attempt of a picked pupil, the refusal of a second, and the extra one that
    /// is allowed afterwards.
    /// </summary>
    [Fact]
    public async Task Teachers_can_choose_the_pupils_of_an_exam_and_allow_one_more_attempt()
    {
        var (omar, omarId) = await school.SignIn("omar");
        var (salma, salmaId) = await school.SignIn("salma");
        // The class stays in the content, but the picked pupils take precedence: salma doesn't
        // find the exam in her list, though she would get it through her class.
        var (teacher, _, exam) = await StartExam(
            Exam with
            {
                PickedPupilIds = [long.Parse(omarId)],
                Settings = Exam.Settings.With(ExamOption.AllowedAttemptsCount, 1),
            }
        );
        Assert.Null(await FindInPupilsList(salma, salmaId, exam));
        // An extra attempt can't be used to bring in a pupil whom the exam isn't for.
        Assert.StartsWith("error", await teacher.SendRequest("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", salmaId)));
        await BeginAttempt(omar, omarId, exam);
        Assert.Equal(AcceptedReply, await HandIn(omar, omarId, exam, [58, 60, 63, 64], rightCount: 1, score: 2));
        // The single allowed attempt is used up, so entering again is refused until somebody
        // allows another.
        Assert.StartsWith("error", await EnterExam(omar, omarId, exam));
        // whether the pupil's home screen counts the exam as a new one, and whether the list of exams offers another attempt
        async Task<(bool, bool)> FetchNotifications() =>
            (
                (await omar.FetchRows("GetExamNotification", ("Accid", omarId))).Any(row => row[0] == exam),
                (await FindInPupilsList(omar, omarId, exam))!.CanBeTakenAgain
            );
        Assert.Equal((false, false), await FetchNotifications());
        Assert.Equal("success", await teacher.SendRequest("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", omarId)));
        Assert.Equal((true, true), await FetchNotifications());
        // The administrator allows an attempt before omar has used the teacher's. The reply is a
        // success although this adds nothing, as the end of the test shows.
        Assert.Equal(
            "success",
            await (await school.SignIn("admin")).Client.SendRequest("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", omarId))
        );
        await BeginAttempt(omar, omarId, exam);
        // A duration of 0 seconds, sent as '00:00:00', is accepted too.
        Assert.Equal(AcceptedReply, await HandIn(omar, omarId, exam, [58, 60, 63, 64], rightCount: 4, score: 10, seconds: 0));
        Assert.Equal((false, false), await FetchNotifications()); // the teacher and the administrator allowed the same extra attempt, so there isn't another one
    }

    /// <summary>
    /// The extra attempt has to count from the attempts already taken, not from the limit in the
    /// settings.
    /// </summary>
    [Fact]
    public async Task An_extra_attempt_can_be_taken_even_if_the_exam_allows_fewer_by_now()
    {
        var (teacher, _, exam) = await StartExam();
        var (salma, id) = await school.SignIn("salma");
        // Uses up both attempts that Exam allows.
        for (int i = 0; i < 2; i++)
        {
            await BeginAttempt(salma, id, exam);
            Assert.Equal(AcceptedReply, await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 1, score: 2));
        }
        // Lowers the limit to 1 when two attempts are already taken. Adding one to the limit would
        // give 2 and still refuse the third attempt, so the extra one must hold regardless of it.
        school.Query($"UPDATE exams SET settings = '{Exam.Settings.With(ExamOption.AllowedAttemptsCount, 1)}' WHERE id = {exam}");
        Assert.Equal("success", await teacher.SendRequest("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", id)));
        // BeginAttempt contains the assertions: it fails if the check or the entry is refused.
        await BeginAttempt(salma, id, exam);
    }

    /// <summary>Otherwise, whoever takes the exam later could be told the right answers, or read them before another attempt.</summary>
    [Theory]
    [InlineData("more time")]
    [InlineData("another attempt")]
    [InlineData("handed out again")]
    public async Task Announced_answers_are_hidden_again_when_an_exam_can_be_taken_again(string way)
    {
        var (teacher, id, exam) = await StartExam();
        Task<string> Change(string column, string value) =>
            teacher.SendRequest("MuneEditExams", ("ExamID", exam), ("Column", column), ("Accid", id), ("value", value));
        async Task<bool> AreAnswersAnnounced() =>
            (await teacher.FetchRows<ExamRow>("GetExams", ("Accid", id))).First(row => row.Id == exam).AreAnswersAnnounced;
        // Answers are announced once nobody can take the exam at the moment: it is either stopped
        // or, a day later, past its end after one hour.
        if (way == "handed out again")
            await Change("ExamStatus", "2");
        else
            school.Now = school.Now.AddDays(1);
        await Change("IsAnsAnnounced", "1");
        // Makes sure that the announcement took effect; otherwise the last check would pass
        // without anything having been hidden.
        Assert.True(await AreAnswersAnnounced());
        // Each way opens the exam again: a new end one hour from now, the active status, or one
        // more attempt for a single pupil.
        var reply = way switch
        {
            "more time" => await Change("EndDateTime", Times.Format(school.Now.AddHours(1))),
            "handed out again" => await Change("ExamStatus", "1"),
            _ => await teacher.SendRequest("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", (await school.SignIn("salma")).Id)),
        };
        // The scripts confirm with different words, "ok" or "success", so the reply is checked
        // just for the absence of an error.
        Assert.DoesNotContain("error", reply);
        Assert.False(await AreAnswersAnnounced());
    }

    /// <summary>
    /// Compares the settings offered to a teacher before and after the administrator stores the
    /// school's own, first by inserting and then by updating them.
    /// </summary>
    [Fact]
    public async Task New_exams_begin_with_the_schools_own_settings()
    {
        var (teacher, id) = await school.SignIn("huda");
        var (admin, adminId) = await school.SignIn("admin");
        async Task<string[]> FetchDefaultSettings() => (await teacher.FetchRows("ExamSetting", ("Accid", id), ("CountryID", "1")))[0];
        // Index 6 holds the minutes for the exam, 40 at first. Index 4 is "1" here and becomes "2"
        // with the school's own settings, the value sent in fourth place below.
        Assert.Equal(
            ("1", "40", 37),
            ((await FetchDefaultSettings())[4], (await FetchDefaultSettings())[6], (await FetchDefaultSettings()).Length)
        );
        // Five leading values come before the settings, all joined with '!'. An update has one
        // more value in front of them.
        string FormatSchoolSettings(int minutes) =>
            string.Join(
                '!',
                ["1", "1", "1", "2", adminId, .. ExamSettings.Default.With(ExamOption.ExamTime, minutes).Values.Select(value => $"{value}")]
            );
        // The teacher may read these settings but neither insert nor update them.
        foreach (var script in new[] { "InsertExamSetting", "updateExamSetting" })
            Assert.Equal("error: not allowed", await teacher.SendRequest(script, ("data", FormatSchoolSettings(20))));
        Assert.Equal("ok", await admin.SendRequest("InsertExamSetting", ("data", FormatSchoolSettings(20))));
        Assert.Equal("ok", await admin.SendRequest("updateExamSetting", ("data", "7!" + FormatSchoolSettings(25))));
        // The minutes are 25 and not 20, so the update replaced the inserted settings, and the
        // teacher gets what the administrator stored last.
        Assert.Equal(("2", "25"), ((await FetchDefaultSettings())[4], (await FetchDefaultSettings())[6]));
    }
}
