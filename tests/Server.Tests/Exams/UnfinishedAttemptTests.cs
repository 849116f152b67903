/*
 * Follows attempts that were begun or entered but not handed in, and compares what the pupil may
 * still do with what the teacher's report says. Each test starts an exam, signs in salma, moves
 * the school's clock by hand, and reads her report row before and after a change. The row's
 * CanHandIn must agree with whether handing in is possible.
 */
namespace Vantoq.Server.Tests;

/// <summary>Tests of attempts at an exam that pupils began but didn't hand in.</summary>
public class UnfinishedAttemptTests : ExamServerTest
{
    /// <summary>A pupil who has abandoned an attempt knows the questions, so the teacher's report counts this attempt.</summary>
    [Fact]
    public async Task Teachers_see_an_abandoned_attempt_and_it_cannot_be_handed_in_after_the_next_has_begun()
    {
        var (teacher, _, exam) = await StartExam();
        var (salma, id) = await school.SignIn("salma");
        await BeginAttempt(salma, id, exam);
        // The number of the first attempt is kept here because salma begins another one below and
        // then hands in the old one on purpose.
        var first = salma.ExamAttemptId;
        var abandoned = await FetchReportRow(teacher, exam, id);
        Assert.Equal((1, false, 0, 0), (abandoned.AttemptCount, abandoned.HasTakenExam, abandoned.Mark, abandoned.CountingAttemptNumber));

        school.Now = school.Now.AddMinutes(10);
        await BeginAttempt(salma, id, exam);
        Assert.Equal(
            "error: handed in before",
            await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 4, score: 10, attemptId: first)
        );
        // Without an attempt number, the answers go to the attempt that runs now. They get 2
        // points instead of 10, so the report shows which of the two was counted.
        Assert.Equal(AcceptedReply, await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 1, score: 2));
        var taken = await FetchReportRow(teacher, exam, id);
        Assert.Equal((2, true, 2, 2), (taken.AttemptCount, taken.HasTakenExam, taken.Mark, taken.CountingAttemptNumber));
    }

    /// <summary>
    /// Before teachers announce the right answers, the program names the pupils who can still hand in. These pupils must be among them.
    /// </summary>
    [Theory, InlineData(1), InlineData(2)]
    public async Task Pupils_who_entered_an_exam_but_never_got_its_questions_can_still_hand_in(int allowedAttempts)
    {
        var (teacher, _, exam) = await StartExam(
            Exam with
            {
                Settings = Exam.Settings.With(ExamOption.AllowedAttemptsCount, allowedAttempts),
            }
        );
        var (salma, id) = await school.SignIn("salma");
        // Uses up all attempts but one: no round if 1 is allowed, one round if 2 are. So the entry
        // below concerns the last allowed attempt in both cases.
        for (int remaining = allowedAttempts; remaining > 1; remaining--)
        {
            await BeginAttempt(salma, id, exam);
            school.Now = school.Now.AddMinutes(2);
        }
        // Only enters the exam, without fetching questions. BeginAttempt follows five minutes
        // later and must still work.
        Assert.Equal("success", await EnterExam(salma, id, exam));
        school.Now = school.Now.AddMinutes(5);
        Assert.True((await FetchReportRow(teacher, exam, id)).CanHandIn);
        await BeginAttempt(salma, id, exam);
        Assert.Equal(AcceptedReply, await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 4, score: 10));
        Assert.False((await FetchReportRow(teacher, exam, id)).CanHandIn);
    }

    [Fact]
    public async Task Pupils_who_leave_the_school_during_an_exam_cannot_hand_it_in()
    {
        var (teacher, _, exam) = await StartExam();
        var (admin, _) = await school.SignIn("admin");
        var (salma, id) = await school.SignIn("salma");
        await BeginAttempt(salma, id, exam);
        school.Now = school.Now.AddMinutes(5);
        // The order matters: the same attempt is first blocked and then open again, so
        // deactivating an account doesn't end its attempt.
        foreach (var (active, canHandIn) in new[] { ("0", false), ("1", true) })
        {
            Assert.Equal("ok", await admin.SendRequest("SetStudntActive", ("accid", id), ("isactive", active)));
            Assert.Equal(canHandIn, (await FetchReportRow(teacher, exam, id)).CanHandIn);
        }
    }
}
