/*
 * Plays an exam from start to end against a server started here on a folder of its own. The admin
 * adds the pupils, the teacher creates and starts the exam, and then the pupils work side by side,
 * each sending one request after another. The clients' response times are cleared before each of
 * the two phases, so that each result covers one phase alone. The questions received at the
 * beginning are needed again for handing in, and the marks read at the end show how many exams
 * arrived.
 */
using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>Measures the server while a whole grade begins an exam at the same moment, and then hands it in at the same moment.</summary>
sealed class ExamBench : Measurement
{
    /// <summary>
    /// The description states the 200 pupils in its own text, so it has to change along with
    /// PupilCount. QuestionCount is both the size asked for and the mark that a whole exam must
    /// reach.
    /// </summary>
    const int PupilCount = 200,
        QuestionCount = 40,
        Grade = 4,
        ClassId = 3;

    public override string Name => "exam";
    public override string Description => "200 pupils begin the same exam at once and hand it in at once";

    /// <summary>
    /// Blocks until the asynchronous work is done, because Measure returns no task. GetResult
    /// throws a failure as it is, not wrapped in an AggregateException.
    /// </summary>
    protected override void Measure(string[] options) => MeasureExam().GetAwaiter().GetResult();

    async Task MeasureExam()
    {
        // Disposal runs in reverse order, so the server stops before its folder is disposed of.
        using var folder = new SchoolFolder();
        await using var server = await SchoolServer.Start(folder.Path, Content.Folder, log: Console.Error.WriteLine);
        var pupils = await Task.WhenAll((await AddPupils(server.Address)).Select(name => ServerClient.SignIn(server.Address, name)));
        var teacher = await ServerClient.SignIn(server.Address, "huda");
        var examId = await CreateAndStartExam(teacher);

        foreach (var pupil in pupils)
            pupil.ResponseTimes.Clear(); // the measurement "signin" covers the sign-ins
        // WhenAll keeps the order of the pupils, and Zip relies on it below to give each pupil the
        // questions they received.
        var questionsByPupil = await Task.WhenAll(pupils.Select(pupil => BeginExam(pupil, examId)));
        // Takes the slowest request of all pupils, not an average, so a single late answer is
        // enough to miss the limit.
        PrintResult("the slowest answer while all begin", pupils.Max(pupil => pupil.ResponseTimes.Max()), "ms", atMost: 2000);
        foreach (var pupil in pupils)
            pupil.ResponseTimes.Clear();
        await Task.WhenAll(pupils.Zip(questionsByPupil, (pupil, questions) => HandInExam(pupil, examId, questions)));
        PrintResult("the slowest answer while all hand in", pupils.Max(pupil => pupil.ResponseTimes.Max()), "ms", atMost: 2000);
        var marks = ServerClient.ParseRows(await teacher.Send("StudentsMark", ("ExamID", examId)));
        // all answers are right, so a pupil whose answers have all arrived has as many marks as there are questions
        PrintResult("exams that arrived whole", marks.Count(mark => mark[0] == $"{QuestionCount}"), "", atLeast: PupilCount);
    }

    /// <summary>
    /// Adds the accounts one after another, before any timed phase. The names returned are the ones
    /// used to sign in.
    /// </summary>
    static async Task<List<string>> AddPupils(string address)
    {
        var admin = await ServerClient.SignIn(address, "admin");
        var names = Enumerable.Range(0, PupilCount).Select(i => $"pupil{i}").ToList();
        foreach (var name in names)
            await admin.Send(
                "TryToInsertStudnts",
                ("username", name),
                ("Name", name),
                ("password", AesEncryption.Encrypt("1234")),
                ("avtar", "1"),
                ("Classid", $"{ClassId}"),
                ("gredid", $"{Grade}")
            );
        return names;
    }

    /// <summary>Creates an exam and starts it. Each pupil gets different questions, which is the most work for the server.</summary>
    static async Task<string> CreateAndStartExam(ServerClient teacher)
    {
        var content = new ExamContent(
            "All at once",
            ExamType.Normal,
            Grade,
            DateTime.Now,
            DateTime.Now.AddHours(1),
            ExamSettings.Default.With(ExamOption.QusCount, QuestionCount)
        )
        {
            HasOpenStart = true,
            LessonIds = [211, 212, 213],
            ClassIds = [ClassId],
            MasteryLevels = [1, 2, 3, 4],
        };
        await teacher.Send("InsertExamSettings", [.. content.ToFormFields(teacher.Id, "1", "", ExamStatus.Draft, QuestionCount)]);
        // The ids are compared as numbers, since as text 9 would come after 10. The greatest id is
        // taken for the exam just inserted, so nothing else may add an exam for this teacher in
        // between.
        var examId = ServerClient.ParseRows(await teacher.Send("GetExams", ("Accid", teacher.Id))).Select(row => row[0]).MaxBy(int.Parse)!;
        await teacher.Send("DateExams", ("ExamID", examId), ("IsStart", "1"), ("IsEnd", "0"), ("Accid", teacher.Id));
        return examId;
    }

    static async Task<List<string[]>> BeginExam(ServerClient pupil, string examId)
    {
        await pupil.SendTimed("GetStudentExam", ("Accid", pupil.Id), ("AccType", "3"));
        await pupil.SendTimed(
            "generalget",
            ("tableName", ExamTables.SettingsTables),
            ("columns", ExamTables.SettingColumns),
            ("cond", Conditions.ForExam(examId))
        );
        await pupil.SendTimed("getcheckesabilitytoattemptexam", ("stuId", pupil.Id), ("examId", examId));
        // A plus sign in form data is read as a space, so it is sent as %2B.
        await pupil.SendTimed(
            "generaladd",
            ("tableName", ExamTables.AttemptsTable),
            ("columns", ExamTables.AttemptColumns),
            ("vals", ExamTables.AttemptValues(examId, pupil.Id).Replace("+", "%2B"))
        );
        await pupil.SendTimed(
            "generaledit",
            ("tableName", ExamTables.ExamsTable),
            ("id", examId),
            ("columns", ExamTables.StartedColumn),
            ("vals", "1")
        );
        var questions = ServerClient.ParseRows(await pupil.SendTimed("getexamqus", ("examId", examId)));
        // during an exam, the program asks the server every minute when the exam ends
        await pupil.SendTimed("DateNow");
        await pupil.SendTimed("GetStudentExam", ("Accid", pupil.Id), ("AccType", "3"));
        return questions;
    }

    static async Task HandInExam(ServerClient pupil, string examId, List<string[]> questions)
    {
        // With 40 questions, the master values hold 40 three times and then 0. The details get one
        // row for each question, with the number from its column 1. An empty list would fail at
        // questions[0].
        await pupil.SendTimed(
            "addexerciseresult",
            ("masterVals", $"{pupil.Id},{questions.Count},{questions.Count},{questions.Count},0,'00:20:00',null,3,{Grade},{examId}"),
            (
                "detailsVals",
                ValueList.JoinRows(
                    questions.Select(row => ValueList.FormatRow(int.Parse(row[1]), "195!1!1!0!1", "0.195", "0.195", true, 1))
                )
            ),
            ("lessonIDs", ""),
            ("Accid", pupil.Id),
            // column 7 holds the attempt's id
            ("attempt", questions[0][7])
        );
        // Sent only after the result has been answered, so that the answers are there when the
        // mark is updated.
        await pupil.SendTimed("upadteExamMark", ("StdID", pupil.Id), ("ExamID", examId));
    }
}
