using System.Diagnostics;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>A whole school practises at the same time, each pupil at a program with encrypted connections of its own.</summary>
sealed class SchoolBench : Measurement
{
    const int Pupils = 1000,
        SecondsOfArriving = 60,
        Questions = 10,
        AtOnce = 100;
    const double Limit = 300,
        WorkLimit = 300;

    public override string Name => "school";
    public override string What => "1,000 of a school's 3,000 pupils practise at once, with the pauses that people make; --minutes 4";

    protected override void Measure(string[] options) =>
        Practise(TimeSpan.FromMinutes(options is ["--minutes", var minutes] ? int.Parse(minutes) : 4)).GetAwaiter().GetResult();

    async Task Practise(TimeSpan time)
    {
        using var folder = new SchoolFolder();
        await LargeSchool.Fill(folder);
        using var server = await SeparateServer.Start(folder);
        foreach (var (name, value) in server.Way)
            Settings.Set(name, value);

        var over = Stopwatch.StartNew();
        var pupils = Enumerable
            .Range(0, LargeSchool.Pupils)
            .Where(number => GradeOf(number) < 9)
            .Take(Pupils) // the last grade has no lessons yet
            .Select(number => (Number: number, Program: new Visitor(server.Address, Http.NewClient())))
            .ToList();
        await Task.WhenAll(pupils.Select(pupil => Practise(pupil.Program, pupil.Number, () => over.Elapsed > time)));

        var waits = pupils.SelectMany(pupil => pupil.Program.Waits).Order().ToList();
        Tell("answers", waits.Count, "");
        Tell("the server's share of a core", server.Process.TotalProcessorTime / over.Elapsed * 100, "%");
        Tell("half of the answers came within", waits[waits.Count / 2], "ms");
        Tell("99 of 100 came within", waits[waits.Count * 99 / 100], "ms", atMost: Limit);
        Tell("the slowest", waits[^1], "ms");

        // each practice changes the ranking, which the server works out once for all who ask afterwards
        var (lesson, questions) = await LoadBench.FirstLesson(pupils[0].Program, LoadBench.Unit);
        var earning = pupils.Where(pupil => GradeOf(pupil.Number) == LoadBench.Grade).Take(20).ToList();
        var busy = server.Process.TotalProcessorTime;
        foreach (var (_, program) in earning)
        {
            await LoadBench.Save(program, lesson, questions);
            await Task.WhenAll(pupils.Take(AtOnce).Select(pupil => AskForPoints(pupil.Program, pupil.Number)));
        }
        var work = (server.Process.TotalProcessorTime - busy).TotalMilliseconds / earning.Count;
        Tell($"the server's work when {AtOnce} ask for their points after a practice", work, "ms", atMost: WorkLimit);
    }

    static int GradeOf(int number) => number % 9 + 1;

    static Task AskForPoints(Visitor pupil, int number) =>
        pupil.Timed("GetStudentPointsAndLevel", ("StdID", pupil.Id), ("GradeID", $"{GradeOf(number)}"));

    static async Task Practise(Visitor pupil, int number, Func<bool> isOver)
    {
        var chance = new Random(number);
        Task Pause(double least, double most) => Task.Delay(TimeSpan.FromSeconds(least + chance.NextDouble() * (most - least)));
        var grade = $"{GradeOf(number)}";

        await Pause(0, SecondsOfArriving);
        await pupil.Timed("versioncheck2");
        await pupil.SignIn($"pupil{number}");
        await pupil.Timed("getstudentinfo", ("stdID", pupil.Id), ("AccountType", "3"), ("apkver", "1.0"), ("platform", "1"));
        await pupil.Timed("tryToSchoolsFeatures", ("schoolid", "1"));
        while (!isOver())
        {
            await pupil.Timed("GetExamNotification", ("Accid", pupil.Id));
            await AskForPoints(pupil, number);
            await pupil.Timed("GetEventNotification", ("Accid", pupil.Id));
            await Pause(2, 6);
            var units = Visitor
                .Rows(await pupil.Timed("getunit", ("stdid", pupil.Id), ("gardeid", grade)))
                .Skip(1)
                .TakeWhile(row => row.Length > 1)
                .Select(row => new UnitRow(row))
                .Where(unit => !unit.IsComing)
                .ToArray();
            await Pause(2, 6);
            var unit = chance.GetItems(units, 1)[0].Id;
            var lessons = Visitor
                .Rows(await pupil.Timed("getlesson-Custom", ("stdid", pupil.Id), ("unitid", unit)))
                .SkipWhile(row => row is not ["Lessons_Data"])
                .Skip(1)
                .TakeWhile(row => row.Length > 1)
                .Select(row => new LessonRow(row));
            var lesson = chance.GetItems(lessons.Where(lesson => lesson.State == PublishState.Published).ToArray(), 1)[0].Id;
            await Pause(2, 6);
            var questions = await pupil.Timed(
                "generalget",
                ("tableName", "questions"),
                ("columns", "id,qusid,IsPublished,difficulty"),
                ("cond", Conditions.OfLesson(lesson))
            );
            var question = int.Parse(Visitor.Rows(questions)[0][1]); // only questions of the lesson earn points
            await pupil.Timed("GetQusSolutions", ("qusIDs", "58,59,60"));
            var watch = Stopwatch.StartNew();
            for (int i = 0; i < Questions; i++)
                await Pause(3, 12);
            await pupil.Timed(
                "addexerciseresult",
                ("masterVals", $"{pupil.Id},80,{Questions},8,2,'{watch.Elapsed:mm\\:ss}',null,1,{grade},null"),
                (
                    "detailsVals",
                    ValueList.Rows(
                        Enumerable
                            .Range(0, Questions)
                            .Select(i => ValueList.Row(question, "195!1", $"{++pupil.Results}", "0.195", i < 8, 1))
                    )
                ),
                ("lessonIDs", lesson),
                ("Accid", pupil.Id)
            );
            await Pause(2, 6);
        }
    }
}
