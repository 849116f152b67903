namespace Vantoq.Server.Tests;

/// <summary>What the teacher sees of attempts that pupils gave up, that were interrupted, or whose questions never arrived.</summary>
public class UnfinishedAttemptTests : ExamSchool
{
    /// <summary>Pupils who gave an attempt up have seen the questions and had time to think, so the teacher has to know.</summary>
    [Fact]
    public async Task An_attempt_that_was_given_up_is_seen_and_its_answers_are_none_to_the_next()
    {
        var (teacher, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        var first = salma.Attempt;
        var given = await Reported(teacher, exam, id);
        Assert.Equal((1, false, 0, 0), (given.Attempts, given.WasTaken, given.Mark, given.CountedAttempt));

        school.Now = school.Now.AddMinutes(10);
        await Begin(salma, id, exam);
        Assert.Equal("error: handed in before", await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10, attempt: first));
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2));
        var taken = await Reported(teacher, exam, id);
        Assert.Equal((2, true, 2, 2), (taken.Attempts, taken.WasTaken, taken.Mark, taken.CountedAttempt));
    }

    /// <summary>Before teachers announce right answers, the program lists pupils who can still hand in. Those who never got the questions are among them.</summary>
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
}
