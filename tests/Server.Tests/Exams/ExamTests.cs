using System.Globalization;

namespace Vantoq.Server.Tests;

/// <summary>An exam over HTTP: its teacher builds it, pupils take it, and nobody gets more than is his.</summary>
public class ExamTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();
    public ValueTask InitializeAsync() => school.InitializeAsync();
    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>Four questions for class A of grade 4, each with a mark of its own, in two sections; it lasts from nine to ten.</summary>
    ExamContent Exam => new("Fractions, part 1", ExamType.Normal, 4, school.Now, school.Now.AddHours(1),
        ExamSettings.Usual.With(ExamOption.DisplaySameQus, 1).With(ExamOption.QusCount, 4).With(ExamOption.MarkNature, 1)
            .With(ExamOption.AllowedAttemptsCount, 2))
    {
        Lessons = [941, 942], Classes = [3], Levels = [1, 2, 3, 4],
        Sections = [new(0, "One, two", [new(58, 2, "1,5!7!1", "1!6"), new(60, 3, "", "")]), new(1, "Three", [new(63, 4, "", ""), new(64, 1, "", "")])],
    };
    /// <summary>Stores an exam as the program does, and answers its id.</summary>
    internal static async Task<string> Insert(Visitor teacher, string id, ExamContent exam)
    {
        Assert.Equal("ok", await teacher.Ask("InsertExamSettings", [.. exam.Write(id, "1", "", ExamStatus.Draft, 10)]));
        return (await teacher.Rows("GetExams", ("Accid", id))).Select(row => row[0]).MaxBy(int.Parse)!;
    }
    internal static Task<string> SwitchOn(Visitor teacher, string id, string exam)
        => teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", "1"), ("Column", "ExamStatus"), ("Accid", id));
    async Task<(Visitor Teacher, string Id, string Exam)> RunningExam(ExamContent? exam = null)
    {
        var (teacher, id) = await school.As("huda");
        var stored = await Insert(teacher, id, exam ?? Exam);
        Assert.Equal("ok", await SwitchOn(teacher, id, stored));
        return (teacher, id, stored);
    }

    internal static async Task<string[][]> Begin(Visitor pupil, string id, string exam, string program = "")
    {
        Assert.Equal(["1", "1", "1", "1"], (await pupil.Rows("getcheckesabilitytoattemptexam", ("stuId", id), ("examId", exam)))[0]);
        Assert.Equal("success", await Enter(pupil, id, exam));
        Assert.Equal("success", await pupil.Ask("generaledit", ("tableName", ExamTables.Exams), ("id", exam), ("columns", ExamTables.Started), ("vals", "1")));
        return await pupil.Rows("getexamqus", ("examId", exam), ("program", program));
    }
    static Task<string> Enter(Visitor pupil, string id, string exam)
        => pupil.Ask("generaladd", ("tableName", ExamTables.Attempts), ("columns", ExamTables.AttemptColumns), ("vals", ExamTables.Attempt(exam, id)));

    /// <summary>What a teacher reads about a pupil of the exam.</summary>
    static async Task<ExamPupilRow> Reported(Visitor teacher, string exam, string pupil)
        => new((await teacher.Rows("ExamStudentsRapport", ("ExamID", exam))).Single(row => row[0] == pupil));

    /// <summary>Hands in the given questions, of which the first ones are right.</summary>
    internal static Task<string> HandIn(Visitor pupil, string id, string exam, int[] questions, int right, int score, int seconds = 600, string attempt = "",
        string substitutes = "", string values = "2!7!1", string program = "", string given = "9")
        => pupil.Ask("addexerciseresult",
        ("masterVals", string.Create(CultureInfo.InvariantCulture,
            $"{id},{score},{questions.Length},{right},{questions.Length - right},'00:{seconds / 60:00}:{seconds % 60:00}',null,3,4,{exam}")),
        ("detailsVals", "?" + ValueList.Rows(questions.Select((number, i) => ValueList.Row(number, $"{values}!1!0!1", given, "9", i < right, 1)))),
        ("lessonIDs", "941"), ("Accid", id), ("attempt", attempt), ("substitutes", substitutes), ("program", program));
    const string Taken = $"0{Separators.Field}0{Separators.Field}0{Separators.Field}success";

    [Fact]
    public async Task From_the_teachers_idea_to_the_pupils_mark()
    {
        var (teacher, huda, exam) = await RunningExam();
        var (salma, salmaId) = await school.As("salma");
        Assert.Contains(await salma.Rows("GetExamNotification", ("Accid", salmaId)), row => row[0] == exam);
        // a message reaches whom the exam is meant for, whatever class a program names
        async Task<bool> IsTold(Visitor pupil, string topic) => (await pupil.Rows("getmessages", ("topic", topic), ("token°", "-1"))).Any(row => row[0] == exam);
        Assert.True(await IsTold(salma, "Exam_1_9_9"));
        var other = school.Query("SELECT username FROM accounts JOIN pupils USING (id) WHERE type = 3 AND class_id <> 3")[0][0];
        Assert.False(await IsTold((await school.As(other)).Visitor, "Exam_1_4_3"));

        var asked = await Begin(salma, salmaId, exam);
        Assert.Equal(["58", "60", "63", "64"], asked.Select(row => row[1]).Order());
        Assert.Equal(["-", "58", "1", "-", "2", "1,5!7!1", "1!6"], asked.Single(row => row[1] == "58")[..7]);
        Assert.Equal(asked, await salma.Rows("getexamqus", ("examId", exam)));
        Assert.Equal(Taken, await HandIn(salma, salmaId, exam, [63, 58, 60, 64], right: 2, score: 6));
        Assert.Equal("success", await salma.Ask("upadteExamMark", ("StdID", salmaId), ("ExamID", exam)));

        // the mark is shown after the end; until then the pupil only learns that there is one
        async Task<string[]> Mine() => (await salma.Rows("GetStudentExam", ("Accid", salmaId), ("AccType", "3"))).Single(row => row[0] == exam);
        Assert.Equal(("0", "1"), ((await Mine())[5], (await Mine())[14]));
        Assert.StartsWith("error", await Attempts());
        Assert.Equal("", await salma.Ask("getexerciseresresult", ("stdid", salmaId), ("lessonid", "941"), ("type", "3")));
        var row = (await teacher.Rows("GetExams", ("Accid", huda))).Single(row => row[0] == exam);
        Assert.Equal(("3", "1", "1", "7"), (row[6], row[13], row[14], row[15]));
        Assert.Equal(7, (await teacher.Rows("GetStudentNotTakeTest", ("ExamID", exam))).Length);

        // what is right is shown when nobody can hand in any more
        school.Now = school.Now.AddHours(1);
        Assert.Equal(("6", "2", "0", "1"), ((await Mine())[5], (await Mine())[14], (await Mine())[12], (await Mine())[20]));
        var attempt = Assert.Single(Visitor.Split(await Attempts()));
        Assert.Equal(["6", "4", "2", "2", "00:10:00"], attempt[1..6]);
        school.Now = school.Now.AddMinutes(14);
        Assert.Equal("error: not allowed", await salma.Ask("getExerciseDetails", ("exerciseID", attempt[6])));
        school.Now = school.Now.AddMinutes(1);
        Assert.Equal(("1", "0"), ((await Mine())[12], (await Mine())[20]));
        Assert.Equal(4, (await salma.Rows("getExerciseDetails", ("exerciseID", attempt[6]))).Length);
        Assert.Equal(["huda", "هدى السالم", "10", "6", "6", "6", "50"], (await teacher.Rows("GetReportData", ("ExamID", exam)))[0][..7]);

        Task<string> Attempts() => salma.Ask("generalget", ("tableName", ExamTables.Results), ("columns", ExamTables.ResultColumns),
            ("cond", Conditions.ResultsOfExam(salmaId, exam)));
    }

    [Fact]
    public async Task An_opened_exam_is_what_was_stored()
    {
        var (teacher, id) = await school.As("huda");
        var exam = await Insert(teacher, id, Exam with { Description = "Bring a ruler, no calculator", OpenEnd = true });
        async Task<string[][]> Rows(string script) => await teacher.Rows(script, ("ExamID", exam));
        Assert.All(await Rows("EditExams"), row => Assert.Equal(20, row.Length));
        var opened = ExamContent.Read([.. (await Rows("EditExams")).Select(row => row.ToList())], [.. (await Rows("AdvancedSettings"))[0]],
            [.. (await Rows("GetExamSectionsAndQus")).Select(row => row.ToList())]);
        Assert.Equivalent(Exam with { Description = "Bring a ruler, no calculator", OpenEnd = true }, opened, strict: true);

        // a second section whose questions came first, and one that is still empty
        ExamSection[] changed = [new(2, "Empty", []), new(1, "Three", [new(64, 5, "", "")])];
        Assert.Equal("ok", await teacher.Ask("UpdateExam",
            [("ExamID", exam), ("AdvancedSettings", "True"), ("UpdateSectionAndQus", "0"), .. (Exam with { Sections = changed })
                .Write(id, "1", exam, ExamStatus.Draft, 10)]));
        var sections = await Rows("GetExamSectionsAndQus");
        Assert.Equal([("2", "Empty", ""), ("1", "Three", "64")], sections.Select(row => (row[0], row[1], row[4])));

        Assert.Equal("ok", await teacher.Ask("CopyExam", ("ExamID", exam), ("ExamName", "Fractions, again")));
        var copy = (await teacher.Rows("GetExams", ("Accid", id))).MaxBy(row => int.Parse(row[0]))!;
        Assert.Equal(("Fractions, again", "3"), (copy[1], copy[2]));
        Assert.Equal(sections, await teacher.Rows("GetExamSectionsAndQus", ("ExamID", copy[0])));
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
        Task<string> Update(ExamContent content) => teacher.Ask("UpdateExam",
            [("ExamID", exam), ("AdvancedSettings", "True"), ("UpdateSectionAndQus", "0"), .. content.Write(id, "1", exam, ExamStatus.Stopped, 10)]);
        Assert.Equal("error: " + ExamRefusals.HasBegun, await Update(Exam));
        Assert.Equal("ok", await teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", "2"), ("Column", "ExamStatus"), ("Accid", id)));

        ExamContent[] others = [
            Exam with { Sections = [.. Exam.Sections.Select(section => section with { Picks = [.. section.Picks.Take(1)] })] },
            Exam with { Settings = Exam.Settings.With(ExamOption.PassingGrade, 90) }, Exam with { Settings = Exam.Settings.With(ExamOption.QusCount, 2) },
            Exam with { Classes = [] }, Exam with { Levels = [1] }, Exam with { Lessons = [941] }];
        foreach (var other in others) Assert.Equal("error: " + ExamRefusals.WasTaken, await Update(other));
        Assert.Equal("ok", await Update(Exam with
            { Name = "Fractions, once more", Ends = Exam.Ends.AddDays(1), Settings = Exam.Settings.With(ExamOption.AllowedAttemptsCount, 3) }));
    }

    [Fact]
    public async Task An_exam_is_for_classes_of_its_grade_and_begins_when_it_was_told_to()
    {
        var (teacher, id) = await school.As("huda");
        Task<string> Send(string script, ExamContent content, string exam = "") => teacher.Ask(script,
            [.. exam == "" ? [] : new[] { ("ExamID", exam), ("AdvancedSettings", "True"), ("UpdateSectionAndQus", "0") },
                .. content.Write(id, "1", exam, ExamStatus.Draft, 10)]);
        Assert.Equal("error: not allowed", await Send("InsertExamSettings", Exam with { Grade = 5 }));

        var tomorrow = Exam with { Starts = Exam.Starts.AddDays(1), Ends = Exam.Ends.AddDays(1) };
        var exam = await Insert(teacher, id, tomorrow);
        Assert.Equal("ok", await SwitchOn(teacher, id, exam));
        foreach (var early in new[] { tomorrow with { OpenStart = true }, tomorrow with { Starts = school.Now.AddHours(-1) } })
            Assert.Equal("error: " + ExamRefusals.StartHasPassed, await Send("UpdateExam", early, exam));
        Assert.Equal("ok", await Send("UpdateExam", tomorrow with { Name = "Tomorrow" }, exam));
    }

    [Fact]
    public async Task An_exam_with_too_few_questions_is_not_switched_on()
    {
        var (teacher, id) = await school.As("huda");
        var exam = await Insert(teacher, id, Exam with { Sections = [new(0, "One", [new(58, 1, "", "")])] });
        Assert.Contains("error_NotEnoughQusForActivate", await SwitchOn(teacher, id, exam));
        // a drawn one asks the few again
        exam = await Insert(teacher, id, Exam with { Sections = [], Settings = ExamSettings.Usual });
        Assert.Equal("ok", await SwitchOn(teacher, id, exam));
        var (salma, salmaId) = await school.As("salma");
        Assert.Equal(10, (await Begin(salma, salmaId, exam)).Length);
    }

    [Fact]
    public async Task A_lost_answer_costs_no_attempt()
    {
        var (_, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        var asked = await Begin(salma, id, exam);
        Assert.Equal("success", await Enter(salma, id, exam));
        Assert.Equal(asked, await salma.Rows("getexamqus", ("examId", exam)));

        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        // one more is allowed, even when everything in it is the same
        school.Now = school.Now.AddMinutes(5);
        await Begin(salma, id, exam);
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10)); // still the first one's
        Assert.Single(school.Query($"SELECT 1 FROM practices WHERE exam_id = {exam}"));
        school.Now = school.Now.AddMinutes(10);
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        Assert.Equal("0", (await salma.Rows("getcheckesabilitytoattemptexam", ("stuId", id), ("examId", exam)))[0][0]);
        Assert.StartsWith("error", await Enter(salma, id, exam));
        school.Now = school.Now.AddHours(1);
        Assert.Equal(2, (await salma.Rows("generalget", ("tableName", ExamTables.Results), ("columns", ExamTables.ResultColumns),
            ("cond", Conditions.ResultsOfExam(id, exam)))).Length);
    }

    /// <summary>Whoever has seen the questions and thrown the attempt away had time for them, which the teacher has to know.</summary>
    [Fact]
    public async Task An_attempt_that_was_given_up_is_seen_and_its_answers_are_none_to_the_next()
    {
        var (teacher, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        async Task<string[]> Seen() => (await teacher.Rows("ExamStudentsRapport", ("ExamID", exam))).Single(row => row[0] == id)[7..12];
        var first = (await Begin(salma, id, exam))[0][7];
        Assert.Equal(["1", "0", "0", "0", "0"], await Seen());

        school.Now = school.Now.AddMinutes(10);
        var second = (await Begin(salma, id, exam))[0][7];
        Assert.Equal("error: handed in before", await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10, attempt: first));
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2, attempt: second));
        Assert.Equal(["2", "2", "1", "0", "2"], await Seen());
    }

    [Fact]
    public async Task What_was_not_asked_or_comes_too_late_is_refused()
    {
        var (teacher, huda, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        Assert.Equal("error: not open", await salma.Ask("getexamqus", ("examId", exam)));
        Assert.Equal("error: handed in before", await HandIn(salma, id, exam, [58], 1, 2));
        await Begin(salma, id, exam);
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 9));
        Assert.Equal("2", (await teacher.Rows("StudentsMark", ("ExamID", exam)))[0][0]);
        Assert.Equal("error: handed in before", await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));

        var (omar, omarId) = await school.As("omar");
        await Begin(omar, omarId, exam);
        Assert.Equal("error: not allowed", await HandIn(salma, omarId, exam, [58, 60, 63, 64], right: 0, score: 0));
        Assert.Equal("ok", await teacher.Ask("DateExams", ("ExamID", exam), ("IsStart", "0"), ("IsEnd", "1"), ("Accid", huda)));
        Assert.StartsWith("error", await omar.Ask("getexamqus", ("examId", exam)));
        school.Now = school.Now.AddMinutes(16);
        Assert.Equal("error: too late", await omar.Ask("AnnounceExamAnswers", ("ExamID", exam), ("answers", "A"))); // before anybody learns what is right
        Assert.Equal("error: too late", await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 1, score: 2));
    }

    /// <summary>Whoever knows what is right, since his first result never arrived, can hand in something better, and not unseen.</summary>
    [Theory]
    [InlineData("1.1", "9", 0)]
    [InlineData("1.1", "8 9", 1)] // the first time counts
    [InlineData("1.1", "", 1)]
    [InlineData("", "", 1)] // nor does it help to seem an older program
    [InlineData("1.1", "", 0, true)] // which knows of no announcement
    public async Task Answers_that_were_changed_after_they_were_handed_in_are_taken_and_told(string program, string announced, int changed, bool isBegunAtOlderServer = false)
    {
        var (teacher, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam, program);
        if (isBegunAtOlderServer) school.Query("UPDATE attempt_questions SET seed = 0");
        Task<string> Announce(string given) => salma.Ask("AnnounceExamAnswers", ("ExamID", exam), ("answers", new PracticeRecord(0, PracticeType.Exam, 4, 0, 0, 0, 0)
            { Answers = [.. new[] { 58, 60, 63, 64 }.Select(number => new AnsweredQuestion(number, "2!7!1!1!0!1", given, "", false, 1))] }.Digest));
        foreach (var given in announced.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Assert.DoesNotContain("error", await Announce(given));
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        var told = await Reported(teacher, exam, id);
        Assert.Equal((10, changed, changed > 0), (told.Mark, told.Changed, told.HasNotes));
        Assert.Equal("error: handed in before", await Announce("9"));
    }

    /// <summary>Nothing is refused for it: what else comes is kept, and its teacher reads how much there is.</summary>
    [Theory]
    [InlineData("58 60 63 64", "", "10", "0 0")]
    [InlineData("63 63 63 63", "", "4", "3 0")] // the one that somebody knew
    [InlineData("63 63 63 63", "2,3,4", "10", "0 3")] // earns no more than the whole exam
    [InlineData("58 60 63 63", "4", "10", "0 1")]
    [InlineData("58 60 63 64 63", "5", "10", "1 0")] // stands for nothing
    [InlineData("58 60 63 63 64", "4,5", "9", "2 0")] // nor does this: the last one is there only so that nobody asks what the other stands for
    [InlineData("58 60 63 59", "4", "9", "1 0")]
    [InlineData("58 60", "", "5", "0 0")]
    public async Task Only_what_was_asked_earns_marks(string answered, string substitutes, string mark, string told)
    {
        var (teacher, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        int[] numbers = [.. answered.Split(' ').Select(int.Parse)];
        Assert.Equal(Taken, await HandIn(salma, id, exam, numbers, right: numbers.Length, score: 99, substitutes: substitutes));
        Assert.Equal(mark, (await teacher.Rows("StudentsMark", ("ExamID", exam)))[0][0]);
        var row = await Reported(teacher, exam, id);
        Assert.Equal(told, $"{row.Unasked} {row.Substitutes}");
        Assert.Equal("4", school.Query($"SELECT questions FROM practices WHERE exam_id = {exam}")[0][0]);
        // nor does it spoil the figures of the class
        Assert.InRange((await teacher.Rows("TryGetLessonsSkills", ("ExamID", exam))).Sum(row => int.Parse(row[7])), 2, 4);
    }

    /// <summary>Where one question stands for a skill, it would tell whether that answer was right, and another attempt is left.</summary>
    [Fact]
    public async Task Skills_tell_nothing_of_answers_that_are_still_hidden()
    {
        var (_, _, exam) = await RunningExam(Exam with { Settings = Exam.Settings.With(ExamOption.WhenToDisplayResults, 1).With(ExamOption.DisplayAns, 2) });
        var (salma, id) = await school.As("salma");
        var skill = school.Query("SELECT skill_id FROM questions WHERE number = 58")[0][0];
        async Task<string> Mark() => (await salma.Rows("getCategorySkills", ("SkillCatID", skill), ("StdID", id)))[0][2];
        var before = await Mark();
        await Begin(salma, id, exam);
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 0, score: 0));
        Assert.Equal(before, await Mark());
        school.Now += TimeSpan.FromHours(2);
        Assert.NotEqual(before, await Mark());
    }

    [Theory]
    [InlineData("1,5!7!1", "10", 0)]
    [InlineData("1,5!8!1", "8", 1)]
    public async Task Where_the_teacher_has_fixed_the_numbers_others_earn_nothing(string values, string mark, int unasked)
    {
        var sections = Exam.Sections.Select(section => section with { Picks = [.. section.Picks.Select(pick => pick.Number == 58 ? pick : pick with { Values = "" })] });
        var (teacher, _, exam) = await RunningExam(Exam with { Sections = [.. sections], Settings = Exam.Settings.With(ExamOption.UseSameValuesForQus, 1) });
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10, values: values);
        Assert.Equal(mark, (await teacher.Rows("StudentsMark", ("ExamID", exam)))[0][0]);
        Assert.Equal(unasked, (await Reported(teacher, exam, id)).Unasked);
    }

    /// <summary>What its pupils have is worth something for a quarter of an hour, and what is right stays hidden from the others so long.</summary>
    [Fact]
    public async Task A_stopped_exam_takes_results_for_a_while_and_again_when_it_goes_on()
    {
        var (teacher, huda, exam) = await RunningExam(Exam with { OpenEnd = true });
        var (salma, salmaId) = await school.As("salma");
        var (omar, omarId) = await school.As("omar");
        await Begin(salma, salmaId, exam);
        await Begin(omar, omarId, exam);
        await HandIn(salma, salmaId, exam, [58, 60, 63, 64], right: 1, score: 2);
        async Task<string[][]> Listed(Visitor pupil, string id) => [.. (await pupil.Rows("GetStudentExam", ("Accid", id), ("AccType", "3"))).Where(row => row[0] == exam)];
        Assert.Equal("1", (await Listed(omar, omarId))[0][13]);

        Task<string> Switch(string status) => teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", status), ("Column", "ExamStatus"), ("Accid", huda));
        await Switch("2");
        var stopped = Times.Text(school.Now);
        school.Now = school.Now.AddMinutes(10);
        var told = Assert.Single(await Listed(omar, omarId)); // his program learns that it is over
        Assert.Equal((stopped, "0", "2"), (told[1], told[13], told[14]));
        Assert.Equal("0", (await Listed(salma, salmaId))[0][12]);

        school.Now = school.Now.AddMinutes(5);
        Assert.Equal("1", (await Listed(salma, salmaId))[0][12]);
        Assert.Empty(await Listed(omar, omarId));
        Assert.Equal("error: too late", await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 4, score: 10));
        var begun = (await Listed(salma, salmaId))[0][2];
        await teacher.Ask("DateExams", ("ExamID", exam), ("IsStart", "1"), ("IsEnd", "0"), ("Accid", huda)); // from now on, as the program asks it
        Assert.Equal(("0", begun), ((await Listed(salma, salmaId))[0][12], (await Listed(salma, salmaId))[0][2])); // nobody took it before its start
        school.Now = school.Now.AddMinutes(42); // everybody has the exam's full time again, and not for ever
        Assert.Equal(Taken, await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 4, score: 10));
        Assert.Equal(2, (await Reported(teacher, exam, omarId)).MinutesOver);
    }

    /// <summary>Nobody learns at night what is right, nor goes on before the others, and nobody has taken the whole night for it.</summary>
    [Fact]
    public async Task An_interrupted_exam_goes_on_in_the_morning()
    {
        var (teacher, huda, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        await salma.Ask("generaladd", ("tableName", ExamTables.Attempts), ("columns", ExamTables.AttemptColumns), ("vals", ExamTables.Attempt(exam, id)));
        await salma.Rows("getexamqus", ("examId", exam), ("key", "1"));
        school.Now = school.Now.AddMinutes(10);
        Assert.Equal("ok", await teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", "2"), ("Column", "ExamStatus"), ("Accid", huda)));
        school.Now = school.Now.AddHours(8);
        var start = school.Now.Date.AddDays(1).AddHours(9);
        Assert.Equal("ok", await teacher.Ask("UpdateExam", [("ExamID", exam), ("AdvancedSettings", "True"), ("UpdateSectionAndQus", "0"),
            .. (Exam with { Starts = start, Ends = start.AddHours(1) }).Write(huda, "1", exam, ExamStatus.Stopped, 10)]));
        Assert.Equal("ok", await SwitchOn(teacher, huda, exam));

        async Task<string> Key() => (await salma.Rows("GetStudentExam", ("Accid", id), ("AccType", "3"))).Single(row => row[0] == exam)[18];
        Assert.Equal("", await Key());
        Assert.Equal("error: " + ExamRefusals.TooLate, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        school.Now = school.Now.AddHours(3);
        Assert.DoesNotContain(await salma.Rows("getRevisionQus", ("lessonsID", "941")), row => row[1] == "58");
        Assert.True((await Reported(teacher, exam, school.Query("SELECT id FROM accounts WHERE username = 'omar'")[0][0])).CanHandIn); // tomorrow
        school.Now = start.AddMinutes(35);
        Assert.NotEqual("", await Key());
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        Assert.Equal(0, (await Reported(teacher, exam, id)).MinutesOver);
    }

    [Fact]
    public async Task Solutions_of_an_exam_wait_until_whoever_has_begun_it_can_no_longer_take_it()
    {
        var (salma, id) = await school.As("salma");
        var (ali, _) = await school.As("ali");
        school.Query("UPDATE exams SET status = 2, stopped = '2026-01-01 00:00:00'"); // the demonstration's own
        async Task<int> Solutions(Visitor visitor) => (await visitor.Rows("GetQusSolutions", ("qusIDs", "58,60,63,64"))).Length;
        var all = await Solutions(salma);
        Assert.NotEqual(0, all);
        var (_, _, exam) = await RunningExam();
        Assert.Equal(all, await Solutions(salma)); // whoever prepares for it learns with them
        foreach (var left in new[] { 0, all })
        {
            await Begin(salma, id, exam);
            Assert.Equal(0, await Solutions(salma));
            Assert.Equal("", await salma.Ask("generalget", ("tableName", "SolutionsOfQuestions"), ("columns", "id,qusid,stateNum,solutionText,stepsheightfixes"),
                ("cond", Conditions.OfQuestionState(58, 1))));
            Assert.Equal(all, await Solutions(ali)); // everybody else goes on practising
            school.Now = school.Now.AddMinutes(5);
            await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2, seconds: 100 + left);
            Assert.Equal(left, await Solutions(salma)); // there were two tries
        }
    }

    /// <summary>Whoever begins, writes the questions down and begins again later has had more time than the clock tells.</summary>
    [Fact]
    public async Task A_teacher_reads_that_the_questions_were_seen_in_an_attempt_that_nobody_handed_in()
    {
        var (teacher, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        var seen = school.Now;
        await Begin(salma, id, exam);
        Task<ExamPupilRow> Told() => Reported(teacher, exam, id);
        school.Now = school.Now.AddMinutes(30);
        await Begin(salma, id, exam);
        school.Now = school.Now.AddMinutes(10);
        Assert.False((await Told()).HasNotes);
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        Assert.Equal((seen, 0, true), ((await Told()).OtherBegun, (await Told()).MinutesOver, (await Told()).HasNotes));
    }

    /// <summary>Where the last attempt counts, or the mean of all, a pupil who is content with the first could throw a worse one away.</summary>
    [Theory]
    [InlineData(GradeCalculation.Last, false, true)]
    [InlineData(GradeCalculation.Last, true, false)] // it was stopped by mistake, and she has the full time again
    [InlineData(GradeCalculation.Highest, false, false)]
    public async Task A_teacher_reads_that_a_later_attempt_was_never_handed_in_where_it_could_have_changed_the_mark(GradeCalculation calculation, bool isInterrupted, bool isTold)
    {
        var (teacher, huda, exam) = await RunningExam(Exam with { Settings = Exam.Settings.With(ExamOption.GradeCalculationMethod, (int)calculation) });
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10);
        var second = school.Now = school.Now.AddMinutes(15);
        await Begin(salma, id, exam);
        school.Now = school.Now.AddMinutes(30);
        Assert.Null((await Reported(teacher, exam, id)).OtherBegun);
        if (isInterrupted)
            foreach (var (column, value) in new[] { ("EndDateTime", Times.Text(school.Now.AddHours(3))), ("ExamStatus", "2"), ("ExamStatus", "1") })
                Assert.Equal("ok", await teacher.Ask("MuneEditExams", ("ExamID", exam), ("Column", column), ("Accid", huda), ("value", value)));
        school.Now = school.Now.AddMinutes(30); // the exam is over, and marks are given
        Assert.Equal(isTold ? second : null, (await Reported(teacher, exam, id)).OtherBegun);
    }

    /// <summary>An exam gets more time for somebody who was ill, and whoever has an attempt left, or still an open one, may hand in once more.</summary>
    [Theory]
    [InlineData(65, false, false)] // nothing was shown yet
    [InlineData(80, false, true)]
    [InlineData(80, true, true)]
    public async Task A_teacher_reads_that_right_answers_were_shown_before_an_attempt_came(int minutes, bool isOpenBefore, bool isTold)
    {
        var (teacher, huda, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2);
        if (isOpenBefore) await Begin(salma, id, exam);
        school.Now = school.Now.AddMinutes(minutes);
        await GiveMore();
        Assert.False((await Reported(teacher, exam, id)).KnewAnswers);
        if (!isOpenBefore) await Begin(salma, id, exam);
        await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10, seconds: 0);
        school.Now = school.Now.AddHours(2);
        await GiveMore(); // for somebody else
        var told = await Reported(teacher, exam, id);
        Assert.Equal((10, isTold), (told.Mark, told.KnewAnswers));

        async Task GiveMore() => Assert.Equal("ok", await teacher.Ask("MuneEditExams", ("ExamID", exam), ("Column", "EndDateTime"), ("Accid", huda),
            ("value", Times.Text(school.Now.AddHours(1)))));
    }

    /// <summary>Before right answers are announced, its teacher's program names them. Whose program has ended before the questions came can still take it.</summary>
    [Theory, InlineData(1), InlineData(2)]
    public async Task Whoever_has_entered_an_exam_and_not_seen_its_questions_can_still_hand_in(int tries)
    {
        var (teacher, _, exam) = await RunningExam(Exam with { Settings = Exam.Settings.With(ExamOption.AllowedAttemptsCount, tries) });
        var (salma, id) = await school.As("salma");
        for (int left = tries; left > 1; left--)
        {
            await Begin(salma, id, exam);
            school.Now = school.Now.AddMinutes(2);
        }
        Assert.Equal("success", await Enter(salma, id, exam));
        school.Now = school.Now.AddMinutes(5);
        Assert.True((await Reported(teacher, exam, id)).CanHandIn);
        await Begin(salma, id, exam);
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        Assert.False((await Reported(teacher, exam, id)).CanHandIn);
    }

    /// <summary>Their teacher was warned, and forgets it until the marks are given.</summary>
    [Fact]
    public async Task A_teacher_reads_who_handed_in_again_after_right_answers_were_announced()
    {
        var (teacher, huda, exam) = await RunningExam(Exam with { Settings = Exam.Settings.With(ExamOption.DisplayAns, (int)AnswersShown.WhenAnnounced) });
        var (salma, id) = await school.As("salma");
        var (omar, omarId) = await school.As("omar");
        await Begin(salma, id, exam);
        await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2);
        foreach (var shown in new[] { "1", "0" })
        {
            await teacher.Ask("MuneEditExams", ("ExamID", exam), ("Column", "IsAnsAnnounced"), ("Accid", huda), ("value", shown));
            school.Now = school.Now.AddMinutes(5);
        }
        await Begin(salma, id, exam);
        await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10, seconds: 0);
        await Begin(omar, omarId, exam);
        await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 4, score: 10);
        Assert.Equal((true, false), ((await Reported(teacher, exam, id)).KnewAnswers, (await Reported(teacher, exam, omarId)).KnewAnswers));
    }

    /// <summary>In a second window a practice would tell what is right, and so would one of last week.</summary>
    [Fact]
    public async Task Nobody_practises_what_an_exam_asks_him_at_the_moment()
    {
        var (teacher, huda, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        var (omar, omarId) = await school.As("omar");
        async Task<string> Offered(Visitor pupil) => string.Concat((await Task.WhenAll(
            pupil.Rows("generalget", ("tableName", "questions"), ("columns", "id,qusid,IsPublished,difficulty"), ("cond", Conditions.OfLesson(941))),
            pupil.Rows("getRevisionQus", ("lessonsID", "941")), pupil.Rows("GetLessonPrepareQus", ("qusIDs", "58,59"), ("lessonID", ""))))
            .Select(rows => rows.Count(row => row[1] == "58")));
        Assert.Equal("111", await Offered(salma));
        await salma.Practise(id, 941, questions: 5, correct: 5);
        var practice = (await salma.Rows("getexerciseresresult", ("lessonid", "941"), ("stdid", id), ("type", "1")))[0][6];
        Task<string> LookBack(Visitor visitor) => visitor.Ask("getExerciseDetails", ("exerciseID", practice));
        var answers = await LookBack(salma);
        await Begin(salma, id, exam);
        await Begin(omar, omarId, exam);
        Assert.Equal("000", await Offered(salma));
        Assert.Equal(("error: " + Reasons.AskedInExam, answers), (await LookBack(salma), await LookBack(teacher)));
        Assert.Equal("error: " + Reasons.AskedInExam, await salma.Ask("GetLessonPrepareQus", ("qusIDs", "58,60"), ("lessonID", ""))); // nothing else is there
        await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2);
        Assert.Equal(("111", answers), (await Offered(salma), await LookBack(salma)));
        school.Now = school.Now.AddMinutes(61); // he has thrown it away
        Assert.Equal("111", await Offered(omar));
        await teacher.Ask("MuneEditExams", ("ExamID", exam), ("Column", "EndDateTime"), ("Accid", huda), ("value", Times.Text(school.Now.AddHours(3))));
        school.Now = school.Now.AddHours(2); // and can hand it in until its new end
        Assert.Equal("000", await Offered(omar));
    }

    /// <summary>Staff's program would stand still for seconds while it reads such a number, or lays out such a question.</summary>
    [Fact]
    public async Task What_nobody_can_type_and_no_question_draws_is_refused()
    {
        var (_, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        Task<string> Give(string answer, string values = "2") => HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2, given: answer, values: values);
        Assert.Equal("error: an answer is too long", await Give(new('9', 101)));
        Assert.Equal("error: an answer is too long", await Give(new('\n', 101)));
        Assert.Equal("error: an answer is too long", await Give("9", values: $"2!{new string('9', 101)}"));
        Assert.Equal("error: an answer is too long", await Give("9", values: $"2!{new string('a', 2000)}"));
        Assert.Equal(Taken, await Give(string.Join('/', Enumerable.Repeat(new string('9', 100), 20))));
    }

    /// <summary>By the server's clock, whatever the program says.</summary>
    [Theory]
    [InlineData(40, "", 0)]
    [InlineData(55, "", 15)]
    [InlineData(55, "ExamTime=60", 0)] // everybody got more minutes
    [InlineData(65, "", 25)]
    [InlineData(90, "EndDateTime", 0)] // it was over, and opened again
    [InlineData(40, "IsEnd", 10)] // its teacher had ended it, and the cable was out
    [InlineData(75, "ExamStatus", 5)] // it was stopped by mistake: everybody has the full time again, and not until its end
    public async Task A_teacher_reads_how_much_too_long_an_attempt_took(int minutes, string given, int over)
    {
        var (teacher, huda, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        var handedIn = school.Now.AddMinutes(minutes);
        school.Now = school.Now.AddMinutes(given == "EndDateTime" ? 80 : 30);
        Task<string> Change(string column, string value) => teacher.Ask("MuneEditExams", ("ExamID", exam), ("Column", column), ("Accid", huda), ("value", value));
        if (given == "ExamStatus")
            foreach (var (column, value) in new[] { ("EndDateTime", Times.Text(school.Now.AddDays(2))), (given, "2"), (given, "1") }) Assert.Equal("ok", await Change(column, value));
        else if (given == "IsEnd") await teacher.Ask("DateExams", ("ExamID", exam), ("IsStart", "0"), ("IsEnd", "1"), ("Accid", huda));
        else if (given != "")
            Assert.Equal("ok", await Change(given.Split('=')[0], given == "EndDateTime" ? Times.Text(handedIn) : "60"));
        school.Now = handedIn;
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2, seconds: 60));
        Assert.Equal(over, (await Reported(teacher, exam, id)).MinutesOver);
    }

    /// <summary>She practises what she was asked, once her own time is over. A stop for a moment gives everybody the full time again, and doesn't hide that.</summary>
    [Theory]
    [InlineData(40, false, 0)]
    [InlineData(70, false, 30)]
    [InlineData(70, true, 0)] // then it was over, and her teacher has given more time
    public async Task Whose_own_time_was_over_before_an_exam_was_stopped_has_taken_longer(int minutes, bool isGivenMore, int over)
    {
        var (teacher, huda, exam) = await RunningExam(Exam with { Ends = school.Now.AddMinutes(100) });
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        school.Now = school.Now.AddMinutes(minutes);
        foreach (var status in new[] { "2", "1" })
        {
            Assert.Equal("ok", await Change("ExamStatus", status));
            school.Now = school.Now.AddMinutes(10);
        }
        if (isGivenMore)
        {
            school.Now = school.Now.AddHours(2);
            Assert.Equal("ok", await Change("EndDateTime", Times.Text(school.Now.AddHours(1))));
        }
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        Assert.Equal(over, (await Reported(teacher, exam, id)).MinutesOver);

        Task<string> Change(string column, string value) => teacher.Ask("MuneEditExams", ("ExamID", exam), ("Column", column), ("Accid", huda), ("value", value));
    }

    /// <summary>She sits in the room, and a script at home, which has her password, answers everything.</summary>
    [Theory]
    [InlineData("hers", "hers", false, false)]
    [InlineData("", "hers", false, false)] // its disk was full, and there is room for its name again
    [InlineData("hers", "at home", false, true)]
    [InlineData("hers", "hers", true, true)] // it has taken along what her computer is known by
    [InlineData("", "hers", true, true)]
    public async Task A_teacher_reads_of_an_exam_that_was_open_elsewhere(string begunAt, string computer, bool isFarAway, bool isTold)
    {
        if (isFarAway && OperatingSystem.IsMacOS()) return; // which has only one address of its own
        var (teacher, _, exam) = await RunningExam();
        var (salma, script) = (new Visitor(school.Server.Address) { Computer = begunAt }, new Visitor(school.Server.Address, isFarAway) { Computer = computer });
        var id = await salma.SignIn("salma");
        await Begin(salma, id, exam);
        await script.SignIn("salma");
        Assert.Equal(Taken, await HandIn(script, id, exam, [58, 60, 63, 64], right: 4, score: 10, values: "1,5!7!1"));
        Assert.Equal(isTold, (await Reported(teacher, exam, id)).WasElsewhere);
    }

    [Fact]
    public async Task Staff_mark_again_and_say_which_mark_counts()
    {
        var (teacher, _, exam) = await RunningExam(Exam with { Settings = Exam.Settings.With(ExamOption.WhenToDisplayResults, (int)ResultsShown.AtOnce) });
        var (salma, salmaId) = await school.As("salma");
        var (omar, omarId) = await school.As("omar");
        salma.Language = "en";
        await Begin(salma, salmaId, exam, program: "1.0.0");
        await HandIn(salma, salmaId, exam, [58, 60, 63, 64], right: 3, score: 9, program: "1.0.0");
        await Begin(omar, omarId, exam, program: "0.9");
        await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 1, score: 2, program: "0.9"); // anybody can write that
        Task<string[][]> Open() => teacher.Rows("GetExamAnswersToMark", ("ExamID", exam), ("Program", "1.0.0"));
        var open = await Open();
        Assert.Equal([["2", "1", "58", "0"], ["2", "1", "60", "0"], ["2", "1", "63", "0"], ["1", "0", "58", "1"]],
            open.Select(row => (string[])[row[0], row[3], row[4], row[8]])); // hers in English, his by another version
        var (attempt, elsewhere) = (open[0][1], open[3][1]);

        // the first is right, the second isn't, and the third can't be drawn any more; his is right only in the other version
        Assert.Equal("success", await teacher.Ask("AddExamFindings", ("ExamID", exam), ("Findings", $"{attempt},1,1?{attempt},2,2?{attempt},3,3?{elsewhere},1,5")));
        Assert.Empty(await Open());
        Assert.Equal("success", await teacher.Ask("AddExamFindings", ("ExamID", exam), ("Findings", $"{attempt},1,2?{attempt},4,2"))); // too late; never called right
        async Task<string[][]> Found() => await teacher.Rows("GetExamFindings", ("ExamID", exam), ("Program", "1.0.0"));
        Assert.Equal([["9", "6", "0", "1", "1", "0", "0", "0", "0"], ["2", "2", "0", "0", "0", "0", "1", "0", "1"]], (await Found()).OrderBy(row => row[9]).Select(row => row[3..12]));

        var answers = await teacher.Rows("generalget", ("tableName", ExamTables.Results), ("columns", ExamTables.ResultColumns), ("cond", Conditions.ResultsOfExam(salmaId, exam)));
        Assert.Equal(["1", "0", "1", "0"], (await teacher.Rows("getExerciseDetails", ("exerciseID", answers[0][6]))).Select(row => row[5]));

        Task<string> Choose(string isFound) => teacher.Ask("ChooseExamMark", ("ExamID", exam), ("Attempt", attempt), ("IsFound", isFound));
        async Task Counts(string mark, string right)
        {
            Assert.Equal(mark, (await teacher.Rows("GetReportData", ("ExamID", exam)))[0][5]);
            Assert.Contains([mark], await teacher.Rows("StudentsMark", ("ExamID", exam)));
            Assert.Equal(mark, (await teacher.Rows("ExamStudentsRapport", ("ExamID", exam))).Single(row => row[0] == salmaId)[8]);
            Assert.Equal(mark, (await salma.Rows("GetStudentExam", ("Accid", salmaId), ("AccType", "3"))).Single(row => row[0] == exam)[5]);
            Assert.Equal(int.Parse(right) + 1, (await teacher.Rows("TryGetLessonsSkills", ("ExamID", exam))).Sum(row => int.Parse(row[6])));
            Assert.Equal([mark, "4", right, $"{4 - int.Parse(right)}"], (await teacher.Rows("generalget", ("tableName", ExamTables.Results),
                ("columns", ExamTables.ResultColumns), ("cond", Conditions.ResultsOfExam(salmaId, exam))))[0][1..5]);
        }
        await Counts("9", "3");
        Assert.Equal("success", await Choose("1"));
        await Counts("6", "2");
        Assert.Equal(["9", "6", "1"], (await Found()).Single(row => row[0] == attempt)[3..6]);
        Assert.Equal("success", await Choose("0"));
        await Counts("9", "3");

        // what was left alone comes back to the version that has marked it, and whenever somebody wishes so
        Task<string[][]> Left(string program, string isWished) => teacher.Rows("GetExamAnswersToMark", ("ExamID", exam), ("Program", program), ("IsWished", isWished));
        Assert.Equal(elsewhere, Assert.Single(await Left("0.9", ""))[1]);
        Assert.Equal("success", await teacher.Ask("ChooseExamMark", ("ExamID", exam), ("Attempt", elsewhere), ("IsFound", "1"))); // there is no choice yet
        Assert.Equal([attempt, elsewhere], (await Left("1.0.0", "1")).Select(row => row[1]));
        Assert.Equal("success", await teacher.Ask("AddExamFindings", ("ExamID", exam), ("Findings", $"{elsewhere},1,2")));
        Assert.Equal(["2", "0", "0", "1", "0", "0", "0", "0", "1"], (await Found()).Single(row => row[0] == elsewhere)[3..12]);

        var (karim, _) = await school.As("karim");
        foreach (var stranger in new[] { karim, salma })
            foreach (var script in new[] { "GetExamAnswersToMark", "AddExamFindings", "GetExamFindings", "ChooseExamMark" })
                Assert.Equal("error: not allowed", await stranger.Ask(script, ("ExamID", exam)));
    }

    /// <summary>Only the pupil's program says that it couldn't show a question. Staff's program hears which one it was, and tries.</summary>
    [Theory]
    [InlineData("63 63 63 63", "2,3,4", "58 60 64")]
    [InlineData("58 60 63 58", "4", "64")]
    [InlineData("58 60 63 64", "", "")]
    [InlineData("58 60 63", "", "")] // nobody has said that it stands for anything
    public async Task What_others_stand_for_is_told(string answered, string substitutes, string replaced)
    {
        var (teacher, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        var asked = await Begin(salma, id, exam, program: "1.0.0");
        int[] numbers = [.. answered.Split(' ').Select(int.Parse)];
        await HandIn(salma, id, exam, numbers, right: numbers.Length, score: 1, substitutes: substitutes, program: "1.0.0");
        var open = (await teacher.Rows("GetExamAnswersToMark", ("ExamID", exam), ("Program", "1.0.0"))).Select(row => new AnswerToMarkRow(row)).ToArray();
        Assert.All(open, answer => Assert.Equal(replaced, string.Join(' ', answer.Replaced.Select(question => question.Question).Order())));
        Assert.All(open[0].Replaced, question => Assert.Equal(new AskedRow(asked.Single(row => row[1] == $"{question.Question}")).Seed, question.Seed));

        var findings = ValueList.Rows(open.Select(answer => ValueList.Row(answer.Attempt, answer.Place, (int)Finding.InPlaceOfOthers)));
        Assert.Equal("success", await teacher.Ask("AddExamFindings", ("ExamID", exam), ("Findings", findings)));
        var found = new MarkedAgainRow(Assert.Single(await teacher.Rows("GetExamFindings", ("ExamID", exam), ("Program", "1.0.0"))));
        Assert.Equivalent(new { InPlaceOfOthers = numbers.Length, IsLeft = true, CanBeJudged = true, Wrong = 0, NotAsked = 0 }, found);
    }

    /// <summary>The server says what questions are drawn from, so that staff's program finds answers to others.</summary>
    [Fact]
    public async Task Right_answers_to_something_else_can_be_refused()
    {
        var (teacher, _, exam) = await RunningExam();
        var (salma, salmaId) = await school.As("salma");
        var (omar, omarId) = await school.As("omar");
        var asked = await Begin(salma, salmaId, exam, program: "1.0.0");
        await HandIn(salma, salmaId, exam, [58, 60, 63, 64], right: 2, score: 5, program: "1.0.0");
        await Begin(omar, omarId, exam); // by an older program
        await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 1, score: 2, program: "1.0.0");
        Task<string[][]> Open(string program = "1.0.0", string isWished = "", string attempt = "") => teacher.Rows("GetExamAnswersToMark",
            ("ExamID", exam), ("Program", program), ("IsWished", isWished), ("Attempt", attempt));
        var open = (await Open()).Select(row => new AnswerToMarkRow(row)).ToArray();
        Assert.Equal([false, false, true], open.Select(answer => answer.IsDrawnElsewhere));
        var question = new AskedRow(asked.Single(row => row[1] == "58"));
        Assert.NotEqual(0, question.Seed);
        Assert.Equivalent(new { question.Question, question.Values, question.Methods, question.Seed }, open[0].Asked.Single());
        var (hers, his) = (open[0].Attempt, open[2].Attempt);

        Assert.Equal("success", await teacher.Ask("AddExamFindings", ("ExamID", exam),
            ("Findings", ValueList.Rows([ValueList.Row(hers, 1, (int)Finding.NotAsked), ValueList.Row(hers, 2, (int)Finding.Right), ValueList.Row(his, 1, (int)Finding.DrawnElsewhere)]))));
        async Task<MarkedAgainRow> Found(int attempt)
            => (await teacher.Rows("GetExamFindings", ("ExamID", exam), ("Program", "1.0.0"))).Select(row => new MarkedAgainRow(row)).Single(row => row.Attempt == $"{attempt}");
        Assert.Equivalent(new { SentMark = 5, FoundMark = 3, FoundCounts = false, Wrong = 0, NotAsked = 1, IsLeft = false, IsFromElsewhere = false }, await Found(hers));
        Assert.Equivalent(new { SentMark = 2, FoundMark = 2, DrawnElsewhere = 1, IsLeft = true, CanBeJudged = false }, await Found(his));
        Assert.Equal("success", await teacher.Ask("ChooseExamMark", ("ExamID", exam), ("Attempt", $"{hers}"), ("IsFound", "1")));
        Assert.Equal("3", (await teacher.Rows("ExamStudentsRapport", ("ExamID", exam))).Single(row => row[0] == salmaId)[8]);

        // what another version has drawn is judged by that one, or on a wish for this very attempt
        Assert.Empty(await Open());
        Assert.Empty(await Open(isWished: "1"));
        Assert.Single(await Open(program: ""));
        Assert.Single(await Open(isWished: "1", attempt: $"{his}"));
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
        Assert.StartsWith("error", await amal.Ask("generalget", ("tableName", ExamTables.Settings), ("columns", ExamTables.SettingColumns),
            ("cond", Conditions.OfExam(exam))));

        var (karim, karimId) = await school.As("karim");
        foreach (var stranger in new[] { karim, salma })
            foreach (var script in new[] { "EditExams", "AdvancedSettings", "DropExam", "GetExamSectionsAndQus", "StudentsMark", "GetReportData",
                "TryGetLessonsSkills", "GetStudentNotTakeTest" })
                Assert.Equal("error: not allowed", await stranger.Ask(script, ("ExamID", exam)));
        Assert.StartsWith("error", await SwitchOn(karim, karimId, exam));
        Assert.StartsWith("error", await karim.Ask("EditExamStatus", ("ExamID", exam), ("value", "2"), ("ExamIdDateStart", "")));
        Assert.StartsWith("error", await karim.Ask("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", salmaId)));
        Assert.StartsWith("error", await karim.Ask("GetExamSectionsAndQusForRandomPreview2", ("examID", exam), ("IsExecuting", "1")));
        // another's class and another's pupil
        Assert.StartsWith("error", await karim.Ask("InsertExamSettings", [.. Exam.Write(karimId, "1", "", ExamStatus.Active, 10)]));
        Assert.StartsWith("error", await karim.Ask("InsertExamSettings",
            [.. (Exam with { Classes = [], Pupils = [long.Parse(salmaId)] }).Write(karimId, "1", "", ExamStatus.Active, 10)]));
        Assert.StartsWith("error", await teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", "99"), ("Column", "account_id"), ("Accid", id)));
        Assert.StartsWith("error", await teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", "1"), ("Column", "ExamTime"), ("Accid", id)));
        Assert.StartsWith("error", await teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", "9999-12-31 23:59:59"), ("Column", "EndDateTime"), ("Accid", id)));
        Assert.Empty(school.Log);
    }

    [Theory]
    [InlineData("Name", "\u202E\n")]
    [InlineData("DataExams", "3,1,1,3,1,4,2026-03-11 10:00:00,2026-03-11 09:30:00,0,10,0,0,0,1,0,0")]
    [InlineData("DataExams", "3,1,1,3,1,4,2026-03-11 10:00:00,9999-12-31 23:59:59,0,10,0,0,0,1,0,0")]
    [InlineData("Sections", "1")]
    [InlineData("Sections", "1,0,1,One!1,0,2,Two")]
    [InlineData("SectionsQus", "1,58,2000000000,1,,")] // such marks couldn't be added up
    public async Task What_is_no_exam_is_not_stored(string forged, string value)
    {
        var (teacher, id) = await school.As("huda");
        var exam = await Insert(teacher, id, Exam);
        var before = school.Everything();
        var fields = Exam.Write(id, "1", exam, ExamStatus.Draft, 10).Select(one => one.Field == forged ? (forged, value) : one);
        Assert.Matches(@"^error: (?!the server failed)", await teacher.Ask("UpdateExam", [("ExamID", exam), ("UpdateSectionAndQus", "0"), .. fields]));
        Assert.Equal(before, school.Everything());
    }

    [Fact]
    public async Task Pupils_learn_nothing_of_a_draft()
    {
        var (teacher, id) = await school.As("huda");
        var exam = await Insert(teacher, id, Exam);
        var (salma, salmaId) = await school.As("salma");
        Task<string> Lessons() => salma.Ask("getExamLessonsDetails", ("examID", exam));
        Task<string> Settings() => salma.Ask("generalget", ("tableName", ExamTables.Settings), ("columns", ExamTables.SettingColumns), ("cond", Conditions.OfExam(exam)));
        Assert.Equal(("error: not allowed", "error: not allowed"), (await Lessons(), await Settings()));
        Assert.Equal("error: no such exam", await salma.Ask("getcheckesabilitytoattemptexam", ("stuId", salmaId), ("examId", exam)));
        school.Query($"UPDATE exams SET starts = '{Times.Text(school.Now.AddMinutes(10))}' WHERE id = {exam}");
        await SwitchOn(teacher, id, exam);
        Assert.Equal(("error: not allowed", "error: not allowed"), (await Lessons(), await Settings())); // nor what tomorrow's exam will be about
        school.Now = school.Now.AddMinutes(10);
        Assert.Contains("941", await Lessons());
        Assert.Contains("Fractions", await Settings());
    }

    [Fact]
    public async Task One_more_try_and_picked_pupils()
    {
        var (omar, omarId) = await school.As("omar");
        var (salma, salmaId) = await school.As("salma");
        var (teacher, _, exam) = await RunningExam(Exam with { Pupils = [long.Parse(omarId)],
            Settings = Exam.Settings.With(ExamOption.AllowedAttemptsCount, 1) });
        Assert.DoesNotContain(await salma.Rows("GetStudentExam", ("Accid", salmaId), ("AccType", "3")), row => row[0] == exam);
        Assert.StartsWith("error", await teacher.Ask("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", salmaId)));
        await Begin(omar, omarId, exam);
        Assert.Equal(Taken, await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 1, score: 2));
        Assert.StartsWith("error", await Enter(omar, omarId, exam));
        // the pupil's home counts it again, and the list of exams says so
        async Task<(bool, string)> Told() => ((await omar.Rows("GetExamNotification", ("Accid", omarId))).Any(row => row[0] == exam),
            (await omar.Rows("GetStudentExam", ("Accid", omarId), ("AccType", "3"))).Single(row => row[0] == exam)[19]);
        Assert.Equal((false, "0"), await Told());
        Assert.Equal("success", await teacher.Ask("AddOneMoreTryForStudent", ("ExamID", exam), ("StdID", omarId)));
        Assert.Equal((true, "1"), await Told());
        // it can have been given for a breakdown, and then it came on top
        Assert.Equal(0, (await Reported(teacher, exam, omarId)).HandedIn);
        await Begin(omar, omarId, exam);
        Assert.Equal(Taken, await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 4, score: 10, seconds: 0));
        Assert.Equal(2, (await Reported(teacher, exam, omarId)).HandedIn);
    }

    [Fact]
    public async Task The_schools_own_settings_come_with_a_new_exam()
    {
        var (teacher, id) = await school.As("huda");
        var (admin, adminId) = await school.As("admin");
        async Task<string[]> NewExam() => (await teacher.Rows("ExamSetting", ("Accid", id), ("CountryID", "1")))[0];
        Assert.Equal(("1", "40", 37), ((await NewExam())[4], (await NewExam())[6], (await NewExam()).Length));
        var own = string.Join('!', ["1", "1", "1", "2", adminId, .. ExamSettings.Usual.With(ExamOption.ExamTime, 25).Values.Select(value => $"{value}")]);
        Assert.StartsWith("error", await teacher.Ask("InsertExamSetting", ("data", own)));
        Assert.Equal("ok", await admin.Ask("InsertExamSetting", ("data", own)));
        Assert.Equal("ok", await admin.Ask("updateExamSetting", ("data", "7!" + own)));
        Assert.Equal(("2", "25"), ((await NewExam())[4], (await NewExam())[6]));
    }
}
