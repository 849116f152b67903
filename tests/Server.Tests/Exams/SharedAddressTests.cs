namespace Vantoq.Server.Tests;

/// <summary>All computers of a school can have the same IP address. So one class must not use up the server's limits for this address.</summary>
public class SharedAddressTests : ExamServerTest
{
    [Fact]
    public async Task An_exam_and_wrong_passwords_in_one_class_do_not_disturb_the_others()
    {
        var (amal, id) = await school.SignIn("amal"); // amal isn't in the class that takes the exam
        await amal.SendPracticeResult(id, 941, questionCount: 5, correctCount: 5);
        var practice = (await amal.FetchRows<PracticeRow>("getexerciseresresult", ("lessonid", "941"), ("stdid", id), ("type", "1")))[0].Id;
        Task<string[]> SendPupilRequests() =>
            Task.WhenAll(
                amal.SendRequest("getExerciseDetails", ("exerciseID", practice)),
                amal.SendRequest("GetQusSolutions", ("qusIDs", "58")),
                amal.SendRequest(
                    "generalget",
                    ("tableName", "questions"),
                    ("columns", "id,qusid,IsPublished,difficulty"),
                    ("cond", Conditions.ForLesson(941))
                )
            );
        var before = await SendPupilRequests();

        var (_, _, exam) = await StartExam();
        foreach (var name in new[] { "salma", "omar", "layla", "rami", "nour" })
        {
            var (pupil, pupilId) = await school.SignIn(name);
            await BeginAttempt(pupil, pupilId, exam);
        }
        Assert.Equal(before, await SendPupilRequests());

        var device = school.CreateClient();
        var guesses = Enumerable
            .Range(0, 60)
            .Select(i =>
                device.SendRequest(
                    "checklogin",
                    ("username°", i % 2 == 0 ? "huda" : $"somebody{i}"),
                    ("passwordHashed°", "x"),
                    ("passwordEncrypted°", AesEncryption.Encrypt($"{i}"))
                )
            )
            .ToList();
        Assert.Equal(id, (await school.SignIn("amal")).Id);
        Assert.DoesNotContain(await Task.WhenAll(guesses), reply => reply.Contains('!')); // only the reply to a right password contains "!"
    }
}
