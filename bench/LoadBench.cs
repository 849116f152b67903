using System.Diagnostics;
using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>How many requests the school's server answers while it shares the cores with its clients.</summary>
sealed class LoadBench : Measurement
{
    public const int Unit = 401,
        Grade = 4;
    const int Pupils = 200;

    public override string Name => "load";
    public override string What =>
        "200 pupils without pauses: units, lessons, questions, solutions, a saved practice, points; --seconds 10";

    protected override void Measure(string[] options) =>
        Practise(options is ["--seconds", var seconds] ? int.Parse(seconds) : 10).GetAwaiter().GetResult();

    async Task Practise(int seconds)
    {
        using var folder = new SchoolFolder();
        await using var server = await SchoolServer.Start(folder.Path, Content.Folder, log: Console.Error.WriteLine);
        var pupils = await Task.WhenAll((await Class(server.Address, Pupils)).Select(name => Visitor.SignIn(server.Address, name)));
        var (lesson, questions) = await FirstLesson(pupils[0], Unit);

        await Task.WhenAll(pupils.Select(pupil => Practise(pupil, Unit, lesson, questions, Stopwatch.StartNew(), limit: 2))); // warms up the JIT compiler
        foreach (var pupil in pupils)
            pupil.Waits.Clear();
        var (watch, busy) = (Stopwatch.StartNew(), Process.GetCurrentProcess().TotalProcessorTime);
        await Task.WhenAll(pupils.Select(pupil => Practise(pupil, Unit, lesson, questions, watch, seconds)));

        var (taken, waits) = (watch.Elapsed.TotalSeconds, pupils.SelectMany(pupil => pupil.Waits).Order().ToList());
        Tell("requests answered in a second", waits.Count / taken, "", atLeast: 2200);
        Tell(
            "a request's share of a core, its sender included",
            (Process.GetCurrentProcess().TotalProcessorTime - busy).TotalMilliseconds / waits.Count,
            "ms"
        );
        Tell("half of the answers came within", waits[waits.Count / 2], "ms");
        Tell("99 of 100 came within", waits[waits.Count * 99 / 100], "ms");
        Tell("the slowest", waits[^1], "ms");
    }

    /// <summary>Adds so many pupils to a class, and returns their user names.</summary>
    public static async Task<List<string>> Class(string address, int pupils)
    {
        var admin = await Visitor.SignIn(address, "admin");
        var group = Visitor
            .Rows(await admin.Ask("GetAllClasses", ("accountType", "4"), ("schoolid", "1")))
            .First(row => row[2] == $"{Grade}")[0];
        var names = Enumerable.Range(0, pupils).Select(i => $"pupil{i}").ToList();
        await Task.WhenAll(
            names.Select(name =>
                admin.Ask(
                    "TryToInsertStudnts",
                    ("username", name),
                    ("Name", name),
                    ("password", AesEncryption.Encrypt("1234")),
                    ("avtar", "1"),
                    ("Classid", group),
                    ("gredid", $"{Grade}")
                )
            )
        );
        return names;
    }

    /// <summary>An open lesson of the unit, and the numbers of its questions.</summary>
    public static async Task<(string Lesson, string Questions)> FirstLesson(Visitor pupil, int unit)
    {
        var row = Visitor.Rows(await pupil.Ask("getunitqus", ("unitid", $"{unit}")));
        return (row[0][0], string.Join(',', row.Where(question => question[0] == row[0][0]).Select(question => question[1])));
    }

    static async Task Practise(Visitor pupil, int unit, string lesson, string questions, Stopwatch watch, double limit)
    {
        while (watch.Elapsed.TotalSeconds < limit)
        {
            await pupil.Timed("getunit", ("stdid", pupil.Id), ("gardeid", $"{Grade}"));
            await pupil.Timed("getlesson-Custom", ("stdid", pupil.Id), ("unitid", $"{unit}"));
            await pupil.Timed(
                "generalget",
                ("tableName", "questions"),
                ("columns", "id,qusid,IsPublished,difficulty"),
                ("cond", Conditions.OfLesson(lesson))
            );
            await pupil.Timed("GetQusSolutions", ("qusIDs", questions));
            await Save(pupil, lesson, questions);
            await pupil.Timed("GetStudentPointsAndLevel", ("StdID", pupil.Id), ("GradeID", $"{Grade}"));
        }
    }

    public static async Task Save(Visitor pupil, string lesson, string questions)
    {
        var (seconds, question) = (++pupil.Results, int.Parse(questions.Split(',')[0]));
        await pupil.Timed(
            "addexerciseresult",
            ("masterVals", $"{pupil.Id},80,10,8,2,'{seconds / 60:00}:{seconds % 60:00}',null,1,{Grade},null"),
            (
                "detailsVals",
                ValueList.Rows(Enumerable.Range(0, 10).Select(i => ValueList.Row(question, "195!1", "0.195", "0.195", i < 8, 1)))
            ),
            ("lessonIDs", lesson),
            ("Accid", pupil.Id)
        );
    }
}
