namespace Vantoq.Server.Tests;

/// <summary>What the teacher is told about attempts that weren't like the others'.</summary>
public class ExamNoteTests : ExamSchool
{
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
    [InlineData(GradeCalculation.Last, true)]
    [InlineData(GradeCalculation.Highest, false)]
    public async Task A_teacher_reads_at_once_that_a_later_attempt_was_begun_where_it_can_change_the_mark(GradeCalculation calculation, bool isTold)
    {
        var (teacher, _, exam) = await RunningExam(Exam with { Settings = Exam.Settings.With(ExamOption.GradeCalculationMethod, (int)calculation) });
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10);
        var second = school.Now = school.Now.AddMinutes(15);
        await Begin(salma, id, exam);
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

    /// <summary>By the server's clock, whatever the program says.</summary>
    [Theory]
    [InlineData(40, "", 0)]
    [InlineData(55, "", 15)]
    [InlineData(55, "ExamTime=60", 0)] // everybody got more minutes
    [InlineData(65, "", 25)]
    [InlineData(90, "EndDateTime", 0)] // it was over, and opened again
    [InlineData(40, "IsEnd", 10)] // its teacher had ended it, and the cable was out
    [InlineData(75, "ExamStatus=0", 35)] // it was stopped by mistake, and went on at once: pupils' own clocks didn't stop
    [InlineData(75, "ExamStatus=2", 3)] // everybody has the full time again after a real interruption, and not until its end
    public async Task A_teacher_reads_how_much_too_long_an_attempt_took(int minutes, string given, int over)
    {
        var (teacher, huda, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        var handedIn = school.Now.AddMinutes(minutes);
        school.Now = school.Now.AddMinutes(given == "EndDateTime" ? 80 : 30);
        Task<string> Change(string column, string value) => teacher.Ask("MuneEditExams", ("ExamID", exam), ("Column", column), ("Accid", huda), ("value", value));
        if (given.Split('=') is ["ExamStatus", var pause])
        {
            Assert.Equal("ok", await Change("EndDateTime", Times.Text(school.Now.AddDays(2))));
            Assert.Equal("ok", await Change("ExamStatus", "2"));
            school.Now = school.Now.AddMinutes(int.Parse(pause));
            Assert.Equal("ok", await Change("ExamStatus", "1"));
        }
        else if (given == "IsEnd") await teacher.Ask("DateExams", ("ExamID", exam), ("IsStart", "0"), ("IsEnd", "1"), ("Accid", huda));
        else if (given != "")
            Assert.Equal("ok", await Change(given.Split('=')[0], given == "EndDateTime" ? Times.Text(handedIn) : "60"));
        school.Now = handedIn;
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2, seconds: 60));
        Assert.Equal(over, (await Reported(teacher, exam, id)).MinutesOver);
    }

    /// <summary>She practises what she was asked, once her own time is over. A stop for a while gives everybody the full time again, and doesn't hide that.</summary>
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
        await Begin(salma, id, exam, "1.1.0");
        await script.SignIn("salma");
        Assert.Equal(Taken, await HandIn(script, id, exam, [58, 60, 63, 64], right: 4, score: 10, values: "1,5!7!1"));
        Assert.Equal(isTold, (await Reported(teacher, exam, id)).WasElsewhere);
    }

    /// <summary>A program of 1.0 hands in what is right along with the answers. A proxy holds that back, and the right program goes on.</summary>
    [Theory]
    [InlineData("1.1.0", "1.1.0", "1.1.0", false)] // it broke down, and asks again
    [InlineData("", "1.1.0", "1.1.0", true)]
    [InlineData("", null, "1.1.0", true)] // the proxy has only said so, to get the numbers unsealed
    [InlineData("", null, "", true)]
    [InlineData("", "1.1.0", "1.1.0", false, true)] // the school was updated in between
    public async Task A_teacher_reads_of_questions_that_another_version_has_got_before(string first, string? then, string last, bool isTold, bool isBegunAtOlderServer = false)
    {
        var (teacher, _, exam) = await RunningExam();
        var salma = school.Visitor();
        var id = await salma.SignIn("salma");
        await Begin(salma, id, exam, first);
        if (isBegunAtOlderServer) school.Query("UPDATE attempt_questions SET seed = 0");
        if (then != null) await salma.Rows("getexamqus", ("examId", exam), ("program", then));
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10, values: "1,5!7!1", program: last));
        Assert.Equal(isTold, (await Reported(teacher, exam, id)).WasElsewhere);
    }
}
