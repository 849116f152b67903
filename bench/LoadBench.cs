/*
 * Loads a school server with 200 signed-in clients that send requests without pausing, and reports
 * throughput, processor time and response times. MeasureLoad starts the server in its own process,
 * adds and signs in the pupils, looks up one lesson, warms up, and then measures. Each client runs
 * PractiseUntil and gathers its times in its own ResponseTimes list, and the lists are merged
 * after all clients have stopped.
 */
using System.Diagnostics;
using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>Measures how many requests the school's server answers while it shares the processor's cores with its clients.</summary>
sealed class LoadBench : Measurement
{
    /// <summary>
    /// AddPupils picks a class of this grade, and the requests send the same number, so the unit
    /// and the grade have to be changed together.
    /// </summary>
    public const int UnitId = 401,
        Grade = 4;
    const int PupilCount = 200;

    public override string Name => "load";
    public override string Description =>
        "200 pupils without pauses: units, lessons, questions, solutions, a saved practice, points; --seconds 10";

    /// <summary>
    /// Any options other than exactly "--seconds" and a number leave it at 10 seconds. Blocking
    /// here lets Run read the limits only after the results are printed.
    /// </summary>
    protected override void Measure(string[] options) =>
        MeasureLoad(options is ["--seconds", var seconds] ? int.Parse(seconds) : 10).GetAwaiter().GetResult();

    async Task MeasureLoad(int seconds)
    {
        // Declared before the server, so it is disposed after it, when the server no longer uses
        // the folder.
        using var folder = new SchoolFolder();
        await using var server = await SchoolServer.Start(folder.Path, Content.Folder, log: Console.Error.WriteLine);
        var pupils = await Task.WhenAll(
            (await AddPupils(server.Address, PupilCount)).Select(name => ServerClient.SignIn(server.Address, name))
        );
        var (lessonId, questionNumbers) = await FindFirstLesson(pupils[0], UnitId);

        // Each pupil gets a stopwatch of its own here, while the measured run shares one.
        await Task.WhenAll(
            pupils.Select(pupil => PractiseUntil(pupil, UnitId, lessonId, questionNumbers, Stopwatch.StartNew(), endSeconds: 2))
        ); // warms up the JIT compiler
        // Removes the slow first answers, which would otherwise distort the percentiles and the
        // count.
        foreach (var pupil in pupils)
            pupil.ResponseTimes.Clear();
        // Both readings start together, after the warm-up, so that they cover the same requests.
        var (watch, previousProcessorTime) = (Stopwatch.StartNew(), Process.GetCurrentProcess().TotalProcessorTime);
        await Task.WhenAll(pupils.Select(pupil => PractiseUntil(pupil, UnitId, lessonId, questionNumbers, watch, seconds)));

        // The time is read again because pupils finish the round they are in after the deadline:
        // 25,000 answers in 10.4 seconds count as 2,404 a second, not 2,500. Sorting lets the
        // lines below pick percentiles by index.
        var (elapsedSeconds, responseTimes) = (
            watch.Elapsed.TotalSeconds,
            pupils.SelectMany(pupil => pupil.ResponseTimes).Order().ToList()
        );
        PrintResult("requests answered in a second", responseTimes.Count / elapsedSeconds, "", atLeast: 2200);
        // Server and clients share this process, so its processor time includes both: 40,000 ms
        // for 25,000 requests make 1.6 ms each.
        PrintResult(
            "a request's share of a core, its sender included",
            (Process.GetCurrentProcess().TotalProcessorTime - previousProcessorTime).TotalMilliseconds / responseTimes.Count,
            "ms"
        );
        PrintResult("half of the answers came within", responseTimes[responseTimes.Count / 2], "ms");
        // With 20,000 answers this is index 19,800, so 99 % of the answers were at least as fast.
        // The index stays below the count.
        PrintResult("99 of 100 came within", responseTimes[responseTimes.Count * 99 / 100], "ms");
        PrintResult("the slowest", responseTimes[^1], "ms");
    }

    /// <summary>Adds new pupils to a class, and returns their user names.</summary>
    public static async Task<List<string>> AddPupils(string address, int count)
    {
        var admin = await ServerClient.SignIn(address, "admin");
        // column 0 holds the class's id, and column 2 its grade
        var classId = ServerClient
            .ParseRows(await admin.Send("GetAllClasses", ("accountType", "4"), ("schoolid", "1")))
            .First(row => row[2] == $"{Grade}")[0];
        var names = Enumerable.Range(0, count).Select(i => $"pupil{i}").ToList();
        await Task.WhenAll(
            names.Select(name =>
                admin.Send(
                    "TryToInsertStudnts",
                    ("username", name),
                    ("Name", name),
                    ("password", AesEncryption.Encrypt("1234")),
                    ("avtar", "1"),
                    ("Classid", classId),
                    ("gredid", $"{Grade}")
                )
            )
        );
        return names;
    }

    /// <summary>Returns the id of the unit's first lesson and the numbers of its questions, such as "58,59,60".</summary>
    public static async Task<(string LessonId, string QuestionNumbers)> FindFirstLesson(ServerClient pupil, int unitId)
    {
        // column 0 holds the lesson's id, and column 1 the question's number
        var rows = ServerClient.ParseRows(await pupil.Send("getunitqus", ("unitid", $"{unitId}")));
        // The first row decides the lesson, and rows of other lessons are dropped: (12, 58), (12,
        // 59), (13, 60) give "12" and "58,59". An empty answer throws at rows[0].
        return (rows[0][0], string.Join(',', rows.Where(question => question[0] == rows[0][0]).Select(question => question[1])));
    }

    static async Task PractiseUntil(
        ServerClient pupil,
        int unitId,
        string lessonId,
        string questionNumbers,
        Stopwatch watch,
        double endSeconds
    )
    {
        // The time is checked only between rounds, so each round sends all six requests and their
        // proportions stay fixed.
        while (watch.Elapsed.TotalSeconds < endSeconds)
        {
            await pupil.SendTimed("getunit", ("stdid", pupil.Id), ("gardeid", $"{Grade}"));
            await pupil.SendTimed("getlesson-Custom", ("stdid", pupil.Id), ("unitid", $"{unitId}"));
            await pupil.SendTimed(
                "generalget",
                ("tableName", "questions"),
                ("columns", "id,qusid,IsPublished,difficulty"),
                ("cond", Conditions.ForLesson(lessonId))
            );
            await pupil.SendTimed("GetQusSolutions", ("qusIDs", questionNumbers));
            await SavePractice(pupil, lessonId, questionNumbers);
            await pupil.SendTimed("GetStudentPointsAndLevel", ("StdID", pupil.Id), ("GradeID", $"{Grade}"));
        }
    }

    public static async Task SavePractice(ServerClient pupil, string lessonId, string questionNumbers)
    {
        // The client's running count serves as the duration, so successive practices of a pupil
        // differ: the 75th is sent as '01:15'.
        var (seconds, firstQuestion) = (++pupil.SentResultCount, int.Parse(questionNumbers.Split(',')[0]));
        // The totals agree with the rows: of ten answers, those with i < 8 are correct, which
        // makes 8 right, 2 wrong and a score of 80.
        await pupil.SendTimed(
            "addexerciseresult",
            ("masterVals", $"{pupil.Id},80,10,8,2,'{seconds / 60:00}:{seconds % 60:00}',null,1,{Grade},null"),
            (
                "detailsVals",
                ValueList.JoinRows(
                    Enumerable.Range(0, 10).Select(i => ValueList.FormatRow(firstQuestion, "195!1", "0.195", "0.195", i < 8, 1))
                )
            ),
            ("lessonIDs", lessonId),
            ("Accid", pupil.Id)
        );
    }
}
