/*
 * Starts a server in this process, adds 320 pupils and lets the last 20 save practices in a loop
 * while the first 300 sign in, spread evenly over ten seconds. Both groups use the same server and
 * the same HTTP client, but each ServerClient keeps its own response times, from which the results
 * are taken at the end.
 */
using System.Diagnostics;
using Vantoq.Server;

namespace Vantoq.Bench;

/// <summary>Measures the server while many pupils sign in before an exam and others practise. The server needs long to check a password.</summary>
sealed class SignInBench : Measurement
{
    const int PupilCount = 300,
        OtherCount = 20,
        ArrivalSeconds = 10;

    public override string Name => "signin";
    public override string Description =>
        $"{PupilCount} pupils who sign in within {ArrivalSeconds} seconds, while {OtherCount} others save practices";

    protected override void Measure(string[] options) => MeasureSignIns().GetAwaiter().GetResult();

    async Task MeasureSignIns()
    {
        using var folder = new SchoolFolder();
        await using var server = await SchoolServer.Start(folder.Path, Content.Folder, log: Console.Error.WriteLine);
        var names = await LoadBench.AddPupils(server.Address, PupilCount + OtherCount);
        var practisingPupils = await Task.WhenAll(names[PupilCount..].Select(name => ServerClient.SignIn(server.Address, name)));
        var (lessonId, questionNumbers) = await LoadBench.FindFirstLesson(practisingPupils[0], LoadBench.UnitId);
        // The sign-ins of these pupils were timed too and would otherwise count in the slowest
        // save below.
        foreach (var pupil in practisingPupils)
            pupil.ResponseTimes.Clear();

        var watch = Stopwatch.StartNew();
        using var stopPractising = new CancellationTokenSource();
        var savingTask = Task.WhenAll(practisingPupils.Select(SaveRepeatedly));
        var pupils = await Task.WhenAll(names[..PupilCount].Select(SignInLater));
        // The arrivals alone take nearly ten seconds, as the last pupil starts at 10 * 299 / 300 =
        // 9.97 s.
        var delaySeconds = watch.Elapsed.TotalSeconds - ArrivalSeconds;
        // The saving loops end only on this signal, so it comes before the await. Each loop still
        // finishes its save and its pause.
        await stopPractising.CancelAsync();
        await savingTask;

        PrintResult("everybody was in after these seconds more", delaySeconds, "s", atMost: 3);
        PrintResult("the slowest sign-in", pupils.Max(pupil => pupil.ResponseTimes[0]), "ms");
        PrintResult("the slowest of the others who saved", practisingPupils.Max(pupil => pupil.ResponseTimes.Max()), "ms", atMost: 1000);

        async Task SaveRepeatedly(ServerClient pupil)
        {
            while (!stopPractising.IsCancellationRequested)
            {
                await LoadBench.SavePractice(pupil, lessonId, questionNumbers);
                await Task.Delay(200);
            }
        }
        async Task<ServerClient> SignInLater(string name, int index)
        {
            // The cast keeps the fractions: index 100 waits 3.33 s, where whole numbers would give
            // 3.
            await Task.Delay(TimeSpan.FromSeconds((double)ArrivalSeconds * index / PupilCount));
            return await ServerClient.SignIn(server.Address, name);
        }
    }
}
