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
    public async Task A_teacher_reads_at_once_that_a_later_attempt_was_begun_where_it_can_change_the_mark(
        GradeCalculation calculation,
        bool isTold
    )
    {
        var (teacher, _, exam) = await RunningExam(
            Exam with
            {
                Settings = Exam.Settings.With(ExamOption.GradeCalculationMethod, (int)calculation),
            }
        );
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10);
        var second = school.Now = school.Now.AddMinutes(15);
        await Begin(salma, id, exam);
        Assert.Equal(isTold ? second : null, (await Reported(teacher, exam, id)).OtherBegun);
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

    [Fact]
    public async Task Whoever_has_left_the_school_in_the_middle_of_an_exam_hands_in_nothing_any_more()
    {
        var (teacher, _, exam) = await RunningExam();
        var (admin, _) = await school.As("admin");
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        school.Now = school.Now.AddMinutes(5);
        foreach (var (active, canHandIn) in new[] { ("0", false), ("1", true) })
        {
            Assert.Equal("ok", await admin.Ask("SetStudntActive", ("accid", id), ("isactive", active)));
            Assert.Equal(canHandIn, (await Reported(teacher, exam, id)).CanHandIn);
        }
    }

    /// <summary>By the server's clock, whatever the program says.</summary>
    [Theory]
    [InlineData(40, "", 0)]
    [InlineData(55, "", 15)]
    [InlineData(55, "ExamTime=60", 0)] // everybody got more minutes
    [InlineData(65, "", 25)]
    [InlineData(90, "EndDateTime", 0)] // it was over, and opened again
    [InlineData(40, "IsEnd", 10)] // its teacher had ended it, and the cable was out
    [InlineData(75, "ExamStatus", 3)] // everybody has the full time again after an interruption, and not until its end
    public async Task A_teacher_reads_how_much_too_long_an_attempt_took(int minutes, string given, int over)
    {
        var (teacher, huda, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        var handedIn = school.Now.AddMinutes(minutes);
        school.Now = school.Now.AddMinutes(given == "EndDateTime" ? 80 : 30);
        Task<string> Change(string column, string value) =>
            teacher.Ask("MuneEditExams", ("ExamID", exam), ("Column", column), ("Accid", huda), ("value", value));
        if (given == "ExamStatus")
        {
            Assert.Equal("ok", await Change("EndDateTime", Times.Text(school.Now.AddDays(2))));
            Assert.Equal("ok", await Change("ExamStatus", "2"));
            school.Now = school.Now.AddMinutes(2);
            Assert.Equal("ok", await Change("ExamStatus", "1"));
        }
        else if (given == "IsEnd")
            await teacher.Ask("DateExams", ("ExamID", exam), ("IsStart", "0"), ("IsEnd", "1"), ("Accid", huda));
        else if (given != "")
            Assert.Equal("ok", await Change(given.Split('=')[0], given == "EndDateTime" ? Times.Text(handedIn) : "60"));
        school.Now = handedIn;
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2, seconds: 60));
        Assert.Equal(over, (await Reported(teacher, exam, id)).MinutesOver);
    }
}
