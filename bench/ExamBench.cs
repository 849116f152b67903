using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>A whole grade begins an exam in the same moment, and hands it in in the same moment.</summary>
sealed class ExamBench : Measurement
{
    const int Pupils = 200,
        Questions = 40,
        Grade = 4,
        Class = 3;

    public override string Name => "exam";
    public override string What => "200 pupils begin the same exam at once and hand it in at once";

    protected override void Measure(string[] options) => Take().GetAwaiter().GetResult();

    async Task Take()
    {
        using var folder = new SchoolFolder();
        await using var server = await SchoolServer.Start(folder.Path, Content.Folder, log: Console.Error.WriteLine);
        var pupils = await Task.WhenAll((await Enrol(server.Address)).Select(name => Visitor.SignIn(server.Address, name)));
        var teacher = await Visitor.SignIn(server.Address, "huda");
        var exam = await HandOut(teacher);

        foreach (var pupil in pupils)
            pupil.Waits.Clear(); // the measurement "signin" covers the sign-ins
        var asked = await Task.WhenAll(pupils.Select(pupil => Begin(pupil, exam)));
        Tell("the slowest answer while all begin", pupils.Max(pupil => pupil.Waits.Max()), "ms", atMost: 2000);
        foreach (var pupil in pupils)
            pupil.Waits.Clear();
        await Task.WhenAll(pupils.Zip(asked, (pupil, questions) => HandIn(pupil, exam, questions)));
        Tell("the slowest answer while all hand in", pupils.Max(pupil => pupil.Waits.Max()), "ms", atMost: 2000);
        var marks = Visitor.Rows(await teacher.Ask("StudentsMark", ("ExamID", exam)));
        Tell("exams that arrived whole", marks.Count(mark => mark[0] == $"{Questions}"), "", atLeast: Pupils);
    }

    static async Task<List<string>> Enrol(string address)
    {
        var admin = await Visitor.SignIn(address, "admin");
        var names = Enumerable.Range(0, Pupils).Select(i => $"pupil{i}").ToList();
        foreach (var name in names)
            await admin.Ask(
                "TryToInsertStudnts",
                ("username", name),
                ("Name", name),
                ("password", AesEncryption.Encrypt("1234")),
                ("avtar", "1"),
                ("Classid", $"{Class}"),
                ("gredid", $"{Grade}")
            );
        return names;
    }

    /// <summary>Makes an exam and starts it. Each pupil gets questions of its own, which costs the server most.</summary>
    static async Task<string> HandOut(Visitor teacher)
    {
        var content = new ExamContent(
            "All at once",
            ExamType.Normal,
            Grade,
            DateTime.Now,
            DateTime.Now.AddHours(1),
            ExamSettings.Default.With(ExamOption.QusCount, Questions)
        )
        {
            OpenStart = true,
            Lessons = [211, 212, 213],
            Classes = [Class],
            Levels = [1, 2, 3, 4],
        };
        await teacher.Ask("InsertExamSettings", [.. content.Write(teacher.Id, "1", "", ExamStatus.Draft, Questions)]);
        var exam = Visitor.Rows(await teacher.Ask("GetExams", ("Accid", teacher.Id))).Select(row => row[0]).MaxBy(int.Parse)!;
        await teacher.Ask("DateExams", ("ExamID", exam), ("IsStart", "1"), ("IsEnd", "0"), ("Accid", teacher.Id));
        return exam;
    }

    static async Task<List<string[]>> Begin(Visitor pupil, string exam)
    {
        await pupil.Timed("GetStudentExam", ("Accid", pupil.Id), ("AccType", "3"));
        await pupil.Timed(
            "generalget",
            ("tableName", ExamTables.Settings),
            ("columns", ExamTables.SettingColumns),
            ("cond", Conditions.OfExam(exam))
        );
        await pupil.Timed("getcheckesabilitytoattemptexam", ("stuId", pupil.Id), ("examId", exam));
        await pupil.Timed(
            "generaladd",
            ("tableName", ExamTables.Attempts),
            ("columns", ExamTables.AttemptColumns),
            ("vals", ExamTables.Attempt(exam, pupil.Id).Replace("+", "%2B"))
        );
        await pupil.Timed("generaledit", ("tableName", ExamTables.Exams), ("id", exam), ("columns", ExamTables.Started), ("vals", "1"));
        var asked = Visitor.Rows(await pupil.Timed("getexamqus", ("examId", exam)));
        // from now on the program asks every minute when the exam ends
        await pupil.Timed("DateNow");
        await pupil.Timed("GetStudentExam", ("Accid", pupil.Id), ("AccType", "3"));
        return asked;
    }

    static async Task HandIn(Visitor pupil, string exam, List<string[]> asked)
    {
        await pupil.Timed(
            "addexerciseresult",
            ("masterVals", $"{pupil.Id},{asked.Count},{asked.Count},{asked.Count},0,'00:20:00',null,3,{Grade},{exam}"),
            (
                "detailsVals",
                ValueList.Rows(asked.Select(row => ValueList.Row(int.Parse(row[1]), "195!1!1!0!1", "0.195", "0.195", true, 1)))
            ),
            ("lessonIDs", ""),
            ("Accid", pupil.Id),
            ("attempt", asked[0][7])
        );
        await pupil.Timed("upadteExamMark", ("StdID", pupil.Id), ("ExamID", exam));
    }
}
