/*
 * Checks that a class in an exam and a burst of wrong passwords leave a pupil of another class
 * undisturbed. The one test records the replies to three of amal's requests, lets five others
 * begin an exam, and expects the same replies again. Then it sends 60 logins from one device and
 * signs amal in while they may still be running.
 */
namespace Vantoq.Server.Tests;

/// <summary>Many schools have one IP address for all of their computers, so one class must not use up the limits of the others.</summary>
public class SchoolMorningTests : ExamSchool
{
    [Fact]
    public async Task While_a_class_writes_an_exam_the_others_learn_as_on_any_day()
    {
        var (amal, id) = await school.As("amal"); // of the other class
        await amal.Practise(id, 941, questions: 5, correct: 5);
        var practice = (await amal.Rows<PracticeRow>("getexerciseresresult", ("lessonid", "941"), ("stdid", id), ("type", "1")))[0].Id;
        // The three requests run at the same time. Task.WhenAll returns the replies in the order
        // of its arguments, so two results can be compared as whole arrays.
        Task<string[]> Learn() =>
            Task.WhenAll(
                amal.Ask("getExerciseDetails", ("exerciseID", practice)),
                amal.Ask("GetQusSolutions", ("qusIDs", "58")),
                amal.Ask(
                    "generalget",
                    ("tableName", "questions"),
                    ("columns", "id,qusid,IsPublished,difficulty"),
                    ("cond", Conditions.OfLesson(941))
                )
            );
        var before = await Learn();

        var (_, _, exam) = await RunningExam();
        foreach (var name in new[] { "salma", "omar", "layla", "rami", "nour" })
        {
            var (pupil, own) = await school.As(name);
            await Begin(pupil, own, exam);
        }
        Assert.Equal(before, await Learn());

        var device = school.Visitor();
        // ToList starts all 60 logins before amal signs in. Without it, the lazy Select would send
        // them only when line after line awaits the guesses. Even numbers try "huda" 30 times, and
        // odd ones use 30 different names, from somebody1 to somebody59.
        var guesses = Enumerable
            .Range(0, 60)
            .Select(i =>
                device.Ask(
                    "checklogin",
                    ("username°", i % 2 == 0 ? "huda" : $"somebody{i}"),
                    ("passwordHashed°", "x"),
                    ("passwordEncrypted°", AesEncryption.Encrypt($"{i}"))
                )
            )
            .ToList();
        Assert.Equal(id, (await school.As("amal")).Id);
        Assert.DoesNotContain(await Task.WhenAll(guesses), reply => reply.Contains('!')); // no guess was right
    }
}
