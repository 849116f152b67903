/*
 * Simulates pupils who arrive within a minute, sign in and practise against a server in a process
 * of its own. MeasurePractice sets up the school, the server and one client per pupil, runs
 * PractiseUntilOver for them at the same time, and evaluates the response times gathered in the
 * clients. Then it measures the server's processor time for bursts of requests for points, each
 * after a saved practice. GradeOf ties a pupil's index to the grade that the requests name.
 */
using System.Diagnostics;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>Measures the server while 1,000 pupils of a school practise. Each pupil's program has encrypted connections of its own.</summary>
sealed class SchoolBench : Measurement
{
    const int PupilCount = 1000,
        ArrivalSeconds = 60,
        QuestionCount = 10,
        SimultaneousRequests = 100;
    const double ResponseLimitMilliseconds = 300,
        ProcessorLimitMilliseconds = 300;

    public override string Name => "school";
    public override string Description =>
        "1,000 of a school's 3,000 pupils practise at once, with the pauses that people make; --minutes 4";

    protected override void Measure(string[] options) =>
        MeasurePractice(TimeSpan.FromMinutes(options is ["--minutes", var minutes] ? int.Parse(minutes) : 4)).GetAwaiter().GetResult();

    async Task MeasurePractice(TimeSpan duration)
    {
        using var folder = new SchoolFolder();
        await LargeSchool.CreateIn(folder);
        using var server = await SeparateServer.Start(folder);
        // Set before the clients are created, so that these start with the server's settings.
        foreach (var (name, value) in server.ClientSettings)
            Settings.Set(name, value);

        // The time runs from before the first arrival, so the arrival minute is part of the
        // duration.
        var stopwatch = Stopwatch.StartNew();
        var pupils = Enumerable
            .Range(0, LargeSchool.PupilCount)
            // leaves out the pupils of grade 9, the highest grade of this school
            .Where(pupilIndex => GradeOf(pupilIndex) < 9)
            .Take(PupilCount)
            .Select(pupilIndex => (Number: pupilIndex, Program: new ServerClient(server.Address, Http.CreateClient())))
            .ToList();
        await Task.WhenAll(pupils.Select(pupil => PractiseUntilOver(pupil.Program, pupil.Number, () => stopwatch.Elapsed > duration)));

        var responseTimes = pupils.SelectMany(pupil => pupil.Program.ResponseTimes).Order().ToList();
        PrintResult("answers", responseTimes.Count, "");
        // Processor time divided by real time: 30 s of work in 300 s give 10%. Several busy cores
        // can take it past 100%.
        PrintResult("the server's share of a core", server.Process.TotalProcessorTime / stopwatch.Elapsed * 100, "%");
        // The times are sorted, so a place in the list is a percentile: of 1,000 times, index 500
        // is the middle, and index 990 has 9 slower ones behind it.
        PrintResult("half of the answers came within", responseTimes[responseTimes.Count / 2], "ms");
        PrintResult("99 of 100 came within", responseTimes[responseTimes.Count * 99 / 100], "ms", atMost: ResponseLimitMilliseconds);
        PrintResult("the slowest", responseTimes[^1], "ms");

        // after each practice, the server computes the ranking again, but only once for all pupils who ask for their points
        var (lessonId, questionNumbers) = await LoadBench.FindFirstLesson(pupils[0].Program, LoadBench.UnitId);
        var practisingPupils = pupils.Where(pupil => GradeOf(pupil.Number) == LoadBench.Grade).Take(20).ToList();
        var previousProcessorTime = server.Process.TotalProcessorTime;
        foreach (var (_, client) in practisingPupils)
        {
            await LoadBench.SavePractice(client, lessonId, questionNumbers);
            // The whole burst must be answered before the next practice is saved, so each burst
            // follows exactly one practice.
            await Task.WhenAll(pupils.Take(SimultaneousRequests).Select(pupil => RequestPoints(pupil.Program, pupil.Number)));
        }
        // The average per practice, with the saving included: 4 s for 20 practices give 200 ms.
        var processorTime = (server.Process.TotalProcessorTime - previousProcessorTime).TotalMilliseconds / practisingPupils.Count;
        PrintResult(
            $"the server's work when {SimultaneousRequests} ask for their points after a practice",
            processorTime,
            "ms",
            atMost: ProcessorLimitMilliseconds
        );
    }

    /// <summary>
    /// Index 0 is in grade 1, index 8 in grade 9, and index 9 in grade 1 again. Leaving out grade 9
    /// drops one pupil in nine, so the first 1,000 others end at index 1123.
    /// </summary>
    static int GradeOf(int pupilIndex) => pupilIndex % 9 + 1;

    static Task RequestPoints(ServerClient pupil, int pupilIndex) =>
        pupil.SendTimed("GetStudentPointsAndLevel", ("StdID", pupil.Id), ("GradeID", $"{GradeOf(pupilIndex)}"));

    static async Task PractiseUntilOver(ServerClient pupil, int pupilIndex, Func<bool> isOver)
    {
        // Seeded with the pupil's index, so a pupil draws the same random numbers in each run of
        // the benchmark.
        var random = new Random(pupilIndex);
        Task Pause(double minSeconds, double maxSeconds) =>
            Task.Delay(TimeSpan.FromSeconds(minSeconds + random.NextDouble() * (maxSeconds - minSeconds)));
        var grade = $"{GradeOf(pupilIndex)}";

        await Pause(0, ArrivalSeconds);
        await pupil.SendTimed("versioncheck2");
        await pupil.SignIn($"pupil{pupilIndex}");
        await pupil.SendTimed("getstudentinfo", ("stdID", pupil.Id), ("AccountType", "3"), ("apkver", "1.0"), ("platform", "1"));
        await pupil.SendTimed("tryToSchoolsFeatures", ("schoolid", "1"));
        // Asked only between practices, so a practice that has begun is finished. By its pauses
        // alone, one lasts 38 to 144 seconds.
        while (!isOver())
        {
            await pupil.SendTimed("GetExamNotification", ("Accid", pupil.Id));
            await RequestPoints(pupil, pupilIndex);
            await pupil.SendTimed("GetEventNotification", ("Accid", pupil.Id));
            await Pause(2, 6);
            // each section of a reply begins with a heading, which is a row with only one field
            var units = ServerClient
                .ParseRows(await pupil.SendTimed("getunit", ("stdid", pupil.Id), ("gardeid", grade)))
                .Skip(1)
                .TakeWhile(row => row.Length > 1)
                .Select(row => new UnitRow(row))
                .Where(unit => !unit.IsComingSoon)
                .ToArray();
            await Pause(2, 6);
            // GetItems throws on an empty array, so the grade needs at least one unit that isn't
            // coming soon.
            var unitId = random.GetItems(units, 1)[0].Id;
            // Rows are skipped up to the heading Lessons_Data, and the next heading, if there is
            // one, ends the lessons.
            var lessons = ServerClient
                .ParseRows(await pupil.SendTimed("getlesson-Custom", ("stdid", pupil.Id), ("unitid", unitId)))
                .SkipWhile(row => row is not ["Lessons_Data"])
                .Skip(1)
                .TakeWhile(row => row.Length > 1)
                .Select(row => new LessonRow(row));
            var lessonId = random.GetItems(lessons.Where(lesson => lesson.State == PublishState.Published).ToArray(), 1)[0].Id;
            await Pause(2, 6);
            var questions = await pupil.SendTimed(
                "generalget",
                ("tableName", "questions"),
                ("columns", "id,qusid,IsPublished,difficulty"),
                ("cond", Conditions.ForLesson(lessonId))
            );
            var questionNumber = int.Parse(ServerClient.ParseRows(questions)[0][1]); // only questions that belong to the lesson earn points
            await pupil.SendTimed("GetQusSolutions", ("qusIDs", "58,59,60"));
            // Covers the pauses that stand for answering, so the time sent fits them: 75 s are
            // sent as '01:15'.
            var watch = Stopwatch.StartNew();
            for (int i = 0; i < QuestionCount; i++)
                await Pause(3, 12);
            // The figures have to agree: i < 8 is true for eight of the ten rows, which matches
            // the 80, 10, 8 and 2 of the master values. SentResultCount goes on counting across
            // practices, so a pupil's rows get different numbers.
            await pupil.SendTimed(
                "addexerciseresult",
                ("masterVals", $"{pupil.Id},80,{QuestionCount},8,2,'{watch.Elapsed:mm\\:ss}',null,1,{grade},null"),
                (
                    "detailsVals",
                    ValueList.JoinRows(
                        Enumerable
                            .Range(0, QuestionCount)
                            .Select(i => ValueList.FormatRow(questionNumber, "195!1", $"{++pupil.SentResultCount}", "0.195", i < 8, 1))
                    )
                ),
                ("lessonIDs", lessonId),
                ("Accid", pupil.Id)
            );
            await Pause(2, 6);
        }
    }
}
