/*
 * Starts the school's server inside this process, first on an empty folder and then again on the
 * folder that the first run filled, and sends requests to the second one. MeasureServer sets the
 * order: both starts, then sign-ins, then practices that use the session and id of the last
 * sign-in. Requests go out one at a time, so the figures show single replies and no load. A
 * refused request throws in Send and ends the measurement.
 */
using System.Diagnostics;
using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Bench;

sealed class ServerBench : Measurement
{
    public override string Name => "server";
    public override string Description => "the school's server: its start, a sign-in with all that the home screen asks, a saved practice";

    protected override void Measure(string[] options) => MeasureServer().GetAwaiter().GetResult();

    async Task MeasureServer()
    {
        using var folder = new SchoolFolder();
        // The time includes the disposal, which has to be finished before the next start takes the
        // same folder.
        PrintResult(
            "first start, with a new school",
            await MeasureTime(async () => await (await SchoolServer.Start(folder.Path, Content.Folder)).DisposeAsync()),
            "ms"
        );
        SchoolServer? server = null;
        PrintResult(
            "later start",
            await MeasureTime(async () => server = await SchoolServer.Start(folder.Path, Content.Folder)),
            "ms",
            atMost: 150
        );
        // Declared after the folder, so it is disposed first and the server has stopped before its
        // files are deleted.
        await using var runningServer = server!;

        // checking the password takes 100 ms, and the JIT compiler another 100, which a published server doesn't need
        PrintResult("first sign-in, the compiler's time included", await MeasureTime(() => SignIn(server!.Address)), "ms", atMost: 350);
        PrintResult("later sign-ins, the slowest of 20", await MeasureSlowest(20, _ => SignIn(server!.Address)), "ms", atMost: 150);
        var (session, id) = await SignIn(server!.Address);
        // The index goes in as the seconds, so the 100 results differ; the server takes equal ones
        // for one that was sent twice.
        PrintResult(
            "practices saved, the slowest of 100",
            await MeasureSlowest(100, i => SavePractice(server.Address, session, id, seconds: i)),
            "ms",
            atMost: 30
        );
    }

    static async Task<double> MeasureSlowest(int repetitions, Func<int, Task> action)
    {
        var slowest = 0.0;
        for (int i = 0; i < repetitions; i++)
            slowest = Math.Max(slowest, await MeasureTime(() => action(i)));
        return slowest;
    }

    static async Task<double> MeasureTime(Func<Task> action)
    {
        var watch = Stopwatch.StartNew();
        await action();
        return watch.Elapsed.TotalMilliseconds;
    }

    static async Task<(string Session, string Id)> SignIn(string address)
    {
        await Send(address, "versioncheck2", null);
        var login = await Send(address, "checklogin", null, ("username", "salma"), ("passwordEncrypted", AesEncryption.Encrypt("1234")));
        // The session comes from a header of the reply, the id from its body, up to the first '!'.
        var (session, id) = (login.Headers[Separators.SessionHeader], login.Body.Split('!')[0]);
        await Send(address, "getstudentinfo", session, ("stdID", id), ("AccountType", "3"), ("apkver", "1.0"), ("platform", "1"));
        await Send(address, "tryToSchoolsFeatures", session, ("schoolid", "1"));
        await Send(address, "GetExamNotification", session, ("Accid", id));
        await Send(address, "GetStudentPointsAndLevel", session, ("StdID", id), ("GradeID", "4"));
        await Send(address, "GetEventNotification", session, ("Accid", id));
        return (session, id);
    }

    /// <summary>
    /// The two value fields agree: of the ten rows, i &lt; 8 is true for eight and false for two,
    /// like the 10, 8 and 2 in masterVals. With seconds = 75, the time reads '01:15'.
    /// </summary>
    static Task SavePractice(string address, string session, string id, int seconds) =>
        Send(
            address,
            "addexerciseresult",
            session,
            ("masterVals", $"{id},80,10,8,2,'{seconds / 60:00}:{seconds % 60:00}',null,1,4,null"),
            (
                "detailsVals",
                ValueList.JoinRows(Enumerable.Range(0, 10).Select(i => ValueList.FormatRow(58, "195!1", "0.195", "0.195", i < 8, 1)))
            ),
            ("lessonIDs", "211"),
            ("Accid", id)
        );

    static async Task<HttpReply> Send(string address, string script, string? session, params (string Name, string Value)[] fields)
    {
        var reply = await Http.Post(
            $"{address}/{script}.php?&requiredForMobile=7",
            fields.Select(f => KeyValuePair.Create(f.Name, f.Value)),
            session == null ? null : [KeyValuePair.Create(Separators.SessionHeader, session)]
        );
        // A reply with a success status can still carry an error in its body, so both are checked.
        return reply.IsSuccess && !reply.Body.Contains("error")
            ? reply
            : throw new InvalidOperationException($"{script}: {reply.Error}{reply.Body}");
    }
}
