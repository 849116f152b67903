/*
 * Tests a whole school made of real processes: one server, and one windowless program for each
 * person. The main test starts its own assembly again for a teacher, an administrator and four
 * pupils, and each copy runs just One_person_takes_part_in_the_exam. The processes meet through
 * signal files in one temporary folder, in a fixed order: the exam exists, pupils are in the
 * middle, the server is gone, handing in fails, the server is back, the exams are handed in. At
 * the end, the marks that pupils saw are compared with the server's database.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text.Json;
using Avalonia.Headless.XUnit;
using Microsoft.Data.Sqlite;
using Vantoq.Desktop;

namespace Vantoq.Program.Tests;

/// <summary>
/// One server for a whole school. The server and each person's program (without a window) are processes with their own data folders.
/// </summary>
public sealed class SharedSchoolTests : IDisposable
{
    // environment variables that tell each program's process the shared folder and the person who uses the program
    const string FolderVariable = "SHARED_SCHOOL",
        PersonVariable = "SHARED_SCHOOL_PERSON",
        ExamName = "Fractions";
    /// <summary>
    /// The names are also user names, data folders and the beginnings of signals. Their order
    /// matters, because AnswerQuestions derives from it how many questions a pupil answers.
    /// </summary>
    static readonly string[] pupilNames = ["salma", "omar", "layla", "rami"];
    /// <summary>
    /// A person's process finds the variable set and joins the folder of the test that started it.
    /// The test itself finds none and creates a new folder.
    /// </summary>
    readonly string folder = Environment.GetEnvironmentVariable(FolderVariable) ?? Directory.CreateTempSubdirectory("shared-").FullName;
    readonly List<Process> processes = [];

    public void Dispose()
    {
        // In a person's process the folder still belongs to the test that started it, so nothing
        // may be deleted here.
        if (Environment.GetEnvironmentVariable(FolderVariable) != null)
            return;
        foreach (var process in processes)
        {
            // Kill doesn't wait, and a process that is still ending can hold files open, which
            // would make deleting the folder fail on some systems.
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }
        Directory.Delete(folder, recursive: true);
    }

    // ---- signals between the processes: files in the shared folder

    void SendSignal(string signal, int value = 0)
    {
        var path = Path.Combine(folder, signal);
        // the file gets its final name only when it is complete, because other processes wait for this name
        File.WriteAllText(path + "…", $"{value}");
        // Move throws if the name is taken, so a signal can be sent once per folder.
        File.Move(path + "…", path);
    }

    /// <summary>
    /// Throws if the signal hasn't been sent, so wait for it first. Signals that carry no value
    /// read as 0.
    /// </summary>
    int ReadSignal(string signal) => int.Parse(File.ReadAllText(Path.Combine(folder, signal)));

    bool HasSignal(string signal) => File.Exists(Path.Combine(folder, signal));

    bool HasSignalFromEveryPupil(string signal) => pupilNames.All(pupil => HasSignal($"{pupil} {signal}"));

    // ---- the school

    [Fact]
    public async Task Pupils_finish_their_exam_although_the_server_was_killed_in_between()
    {
        // The port is kept for the restart below: the programs copy the server's settings just
        // once and go on using the same address.
        var port = FindFreePort();
        var server = await StartServer(port);
        string[] people = ["huda", "admin", .. pupilNames];
        var programs = people.Select(StartProgram).ToList();
        // Reading starts at once, because a program whose output nobody takes stops when the pipe
        // is full. The text also explains a failure in WaitUntil.
        var outputs = programs.ConvertAll(program => program.StandardOutput.ReadToEndAsync(TestContext.Current.CancellationToken));
        async Task WaitUntil(Func<bool> condition)
        {
            while (!condition())
            {
                // FindIndex gives -1 while no program has failed. A failed program would never
                // send its signal, so the test ends here with that program's output instead of
                // waiting on.
                if (programs.FindIndex(program => program.HasExited && program.ExitCode != 0) is >= 0 and var failedIndex)
                    Assert.Fail(await outputs[failedIndex]);
                await Task.Delay(20, TestContext.Current.CancellationToken);
            }
        }
        await WaitUntil(() => HasSignalFromEveryPupil("is in the middle"));
        server.Kill();
        await server.WaitForExitAsync(TestContext.Current.CancellationToken);
        // Sent only after the process has ended, so that what pupils answer from here on can't
        // reach the old server.
        SendSignal("The server is gone");
        await WaitUntil(() => HasSignalFromEveryPupil("can't hand in"));
        await StartServer(port);
        SendSignal("The server is back");
        await WaitUntil(() => programs.TrueForAll(program => program.HasExited));
        // Expects for each pupil the mark that the pupil's own program reported, and 10 stored
        // answers. Both sides are sorted because the query promises no order.
        Assert.Equal(pupilNames.Select(pupil => (pupil, ReadSignal($"{pupil} has handed in"), 10)).Order(), ReadStoredMarks().Order());
    }

    [Fact]
    public async Task A_program_trusts_only_the_certificate_that_its_settings_name()
    {
        await StartServer(FindFreePort());
        var settings = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(ClientSettingsPath))!;
        async Task<bool> ConnectsWith(string fingerprint)
        {
            Settings.Set("ServerFingerprint", fingerprint);
            return (await Http.Post($"{settings["VersionServiceAddress"]}/getdbinfo.php", [])).IsSuccess;
        }
        // The wrong fingerprints come before the right one, so no connection that was already
        // accepted exists while they are tried.
        Assert.False(await ConnectsWith(""));
        Assert.False(await ConnectsWith(new string('A', 64)));
        Assert.True(await ConnectsWith(settings["ServerFingerprint"]));
        // without "https:", a server shows no certificate, so it could be anybody's
        Assert.StartsWith("Only the server", (await Http.Get("http://127.0.0.1:9/")).Error);
        // Settings are shared by the whole test process, so tests that run later would otherwise
        // keep this server's fingerprint.
        Settings.Set("ServerFingerprint", "");
    }

    [Fact]
    public async Task A_server_whose_terminal_is_closed_finishes_writing_its_database()
    {
        if (OperatingSystem.IsWindows())
            return;
        int SendHangUpSignal(string processId)
        {
            var shell = StartProcess(new("sh", ["-c", $"kill -HUP {processId}"]));
            shell.WaitForExit();
            return shell.ExitCode;
        }
        // "$$" is the shell's own process number, so the shell signals itself. Normally that ends
        // it with a code other than 0. Where the signal is ignored, which child processes inherit,
        // kill succeeds and the shell returns 0.
        Assert.SkipWhen(SendHangUpSignal("$$") == 0, "Programs that nohup started don't hear that the terminal is closed.");
        var server = await StartServer(FindFreePort());
        for (int i = 0; i < 2; i++)
            SendHangUpSignal($"{server.Id}"); // closing a terminal sends the signal twice: from the shell, and from the system
        await server.WaitForExitAsync(TestContext.Current.CancellationToken);
        // SQLite removes the "-wal" file when the last connection closes in order. If it were
        // still there, the server would have ended without closing its database.
        Assert.False(File.Exists(Path.Combine(folder, "server", "school.db-wal")));
    }

    /// <summary>Reads from the school's database each pupil's user name, mark and number of answers.</summary>
    IEnumerable<(string, int, int)> ReadStoredMarks()
    {
        // Without pooling, the file is closed as soon as the connection is disposed, so it doesn't
        // hinder deleting the folder. As this is an iterator, the database is opened only when the
        // caller starts to enumerate.
        using var database = new SqliteConnection($"Data Source={Path.Combine(folder, "server", "school.db")};Pooling=False;Mode=ReadOnly");
        database.Open();
        using var command = database.CreateCommand();
        command.CommandText = $"""
            SELECT a.username, p.score, (SELECT count(*) FROM practice_answers WHERE practice_id = p.id)
            FROM practices p JOIN exams e ON e.id = p.exam_id AND e.name = '{ExamName}' JOIN accounts a ON a.id = p.pupil_id
            """;
        using var reader = command.ExecuteReader();
        while (reader.Read())
            yield return (reader.GetString(0), reader.GetInt32(1), reader.GetInt32(2));
    }

    /// <summary>
    /// Finds a free port below those that systems use for outgoing connections. Such a connection could take the server's port while it is down.
    /// </summary>
    static int FindFreePort()
    {
        while (true)
        {
            // The upper bound is exclusive, so the ports are 20000 to 31999.
            var port = Random.Shared.Next(20_000, 32_000);
            using var probe = new TcpListener(IPAddress.Any, port);
            try
            {
                // Throws if the port is taken, and the loop draws another number. On success,
                // leaving the method disposes the probe, which frees the port for the server.
                probe.Start();
                return port;
            }
            catch (SocketException) { }
        }
    }

    /// <summary>
    /// The server writes this file into its data folder, so it can be read only after StartServer
    /// has returned.
    /// </summary>
    string ClientSettingsPath => Path.Combine(folder, "server", "for-programs", "settings.json");

    /// <summary>
    /// Each start within a test uses the same data folder, so a restarted server goes on with the
    /// database that the killed one left.
    /// </summary>
    async Task<Process> StartServer(int port)
    {
        var startInfo = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Vantoq.Server" + ExecutableExtension))
        {
            RedirectStandardOutput = true,
        };
        foreach (var argument in new[] { "--DataFolder", Path.Combine(folder, "server"), "--Address", "0.0.0.0", "--Port", $"{port}" })
            startInfo.ArgumentList.Add(argument);
        var server = StartProcess(startInfo);
        // The first line of output tells that the server is ready. Null means that it ended
        // without writing one.
        Assert.NotNull(await server.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken));
        return server;
    }

    Process StartProgram(string person)
    {
        var dataFolder = Directory.CreateDirectory(Path.Combine(folder, person)).FullName;
        File.Copy(ClientSettingsPath, Path.Combine(dataFolder, "settings.json"));
        // This test assembly is a program itself: "Some.Tests.dll" loses its extension and becomes
        // "Some.Tests.exe" on Windows and "Some.Tests" elsewhere.
        var startInfo = new ProcessStartInfo(Path.ChangeExtension(typeof(SharedSchoolTests).Assembly.Location, null) + ExecutableExtension)
        {
            RedirectStandardOutput = true,
            Environment =
            {
                [FolderVariable] = folder,
                [PersonVariable] = person,
                ["VANTOQ_DataFolder"] = dataFolder,
            },
        };
        // The person's test is explicit, so a normal run leaves it out. These arguments run it and
        // nothing else.
        foreach (var argument in new[] { "-explicit", "only", "-method", $"*.{nameof(One_person_takes_part_in_the_exam)}" })
            startInfo.ArgumentList.Add(argument);
        return StartProcess(startInfo);
    }

    /// <summary>The extension of program files. Windows adds ".exe" by itself only to names without a dot.</summary>
    static string ExecutableExtension => OperatingSystem.IsWindows() ? ".exe" : "";

    Process StartProcess(ProcessStartInfo startInfo)
    {
        var process = Process.Start(startInfo)!;
        processes.Add(process);
        return process;
    }

    // ---- what happens in the process of one person's program

    Stage stage = null!;

    /// <summary>Runs only in the processes that <see cref="StartProgram"/> starts, once for each person.</summary>
    [AvaloniaFact(Explicit = true)]
    public void One_person_takes_part_in_the_exam()
    {
        var person = Environment.GetEnvironmentVariable(PersonVariable)!;
        // The data folder is the one that StartProgram passed in the environment, with its copy of
        // the server's settings. They are read before the stage exists, because its first scene
        // already needs the server.
        Settings.ReadUserFile(Path.Combine(Settings.DataFolder, "settings.json"));
        Preferences.Open(Path.Combine(Settings.DataFolder, "preferences.json"), PrivateFile.WriteAtomically);
        EmbeddedServer.Prepare(() => { });
        stage = StageFactory.CreateStage();
        WaitForScene(Screens.SignIn);
        (stage.Find<InputField>("username")!.Value, stage.Find<InputField>("password")!.Value) = (person, "1234");
        ClickButton("LogIn");
        switch (person)
        {
            case "huda":
                CreateExamAndAwaitPupils();
                break;
            case "admin":
                ReopenPupilList();
                break;
            default:
                TakeExam(person);
                break;
        }
    }

    void CreateExamAndAwaitPupils()
    {
        WaitForScene(Screens.TeacherHome);
        ClickButton("Exams");
        WaitForScene(Screens.Exams);
        ClickButton("Add");
        WaitForServer();
        // Several fields can have this name, so the last one that is shown is taken.
        stage.Root.FindAll<InputField>(shownOnly: true).Last(field => field.Name == "name").Value = ExamName;
        ClickButton("lessons");
        WaitForServer();
        stage.Root.FindAll<LessonPicker>().Last().PickedLessonIds = ["211", "212", "213"];
        ClickButton("PickerDone");
        ClickButton("ExamSameQuestions");
        foreach (var toggleName in new[] { "ExamOpenStart", "ExamOpenEnd" })
            stage.Root.FindAll<Toggle>().Last(toggle => toggle.Name == toggleName).IsOn = true;
        ClickButton("choose");
        WaitForServer();
        ClickButton("ExamSuggest");
        WaitForServer();
        ClickButton("PickerDone");
        ClickButton("Save");
        WaitForServer();
        ClickButton("ExamSwitchOn");
        WaitForServer();
        Assert.Equal(ExamState.Running, ListedExam.State);
        // Sent only once the exam is running, because pupils open their list of exams right after
        // this signal and don't reload it.
        SendSignal("There is an exam");

        stage.WaitUntil(() => HasSignalFromEveryPupil("has handed in"));
        // Leaving the list and opening it again loads it anew, so that it counts the exams handed
        // in meanwhile.
        ClickButton("BackBtn");
        WaitForScene(Screens.TeacherHome);
        ClickButton("Exams");
        WaitForScene(Screens.Exams);
        Assert.Equal(pupilNames.Length, ListedExam.Taken);
    }

    ExamRow ListedExam => stage.Find<SearchableList<Exams.Item>>()!.Items.Single(item => item.Name == ExamName).Exam;

    /// <summary>The administrator opens the list of pupils again and again, even while the server is down.</summary>
    void ReopenPupilList()
    {
        WaitForScene(Screens.AdminHome);
        // Checked only between two rounds. While the server is down, a round stays in
        // WaitForScene, which presses "Retry" until the server is back.
        while (!HasSignalFromEveryPupil("has handed in"))
        {
            ClickButton("Pupils");
            WaitForScene(Screens.Pupils);
            Assert.NotEmpty(stage.Find<SearchableList<SchoolPupilRow>>()!.Items);
            ClickButton("BackBtn");
            WaitForScene(Screens.AdminHome);
        }
    }

    /// <summary>Takes the exam. Each pupil in the list answers one question more than the pupil before, so that their marks differ.</summary>
    void TakeExam(string pupilName)
    {
        WaitForScene(Screens.PupilHome);
        stage.WaitUntil(() => HasSignal("There is an exam"));
        ClickButton("Exams");
        WaitForScene(Screens.ExamsOfPupil);
        ClickButton(ExamName);
        stage.WaitUntil(() => stage.Find("ExamStart") != null);
        ClickButton("ExamStart");
        stage.WaitUntil(() => Main.exercise?.Progress is ExamAttempt && Main.currentQuestion != null);
        // Stops on question 5 without answering it. The second call starts with that question.
        AnswerQuestions(lastPosition: 5, pupilName);
        SendSignal($"{pupilName} is in the middle");
        stage.WaitUntil(() => HasSignal("The server is gone"));
        AnswerQuestions(lastPosition: Attempt.QuestionCount, pupilName);
        Main.nextButt.Press();
        WaitForServer();
        ClickButton("ExamHandIn");
        WaitForServer();
        ClickButton("ExamHandIn");
        // WaitForServer would be wrong here: it presses "Retry" until a server replies, but the
        // test restarts the server only after the next signal.
        stage.WaitUntil(() => HasConnectionError);
        SendSignal($"{pupilName} can't hand in");
        stage.WaitUntil(() => HasSignal("The server is back"));
        WaitForServer();
        stage.WaitUntil(() => stage.Find("Finish") != null);
        Assert.InRange(Attempt.Score, 1, Attempt.MaximumScore);
        // The mark travels with the signal, for the test to compare with the database.
        SendSignal($"{pupilName} has handed in", Attempt.Score);
    }

    static TheMain Main => TheMain.theMainObj;
    static ExamAttempt Attempt => (ExamAttempt)Main.exercise.Progress;

    void AnswerQuestions(int lastPosition, string pupilName)
    {
        while (Attempt.Position < lastPosition)
        {
            // Salma has index 0 and answers up to position 5, omar up to 6, layla up to 7 and rami
            // up to 8. Later questions are passed without an answer.
            if (Attempt.Position <= 5 + Array.IndexOf(pupilNames, pupilName))
                Main.currentAnswer!.setStudentAnswer(Main.currentQuestion!.theCorrectAnswer);
            RunFrames();
            Main.nextButt.Press();
            RunFrames();
        }
    }

    // ---- the program's screens

    bool HasConnectionError => stage.Root.FindAll<ErrorProvider>().Any(panel => panel.Owner.Active && panel.errorObj.Active);
    /// <summary>
    /// A panel that shows a connection error counts as loading too, so WaitForServer doesn't end on
    /// an error.
    /// </summary>
    bool IsLoading => stage.Root.FindAll<ErrorProvider>().Any(panel => panel.Owner.Active);

    /// <summary>Waits for the server's reply, and presses "Retry" if the connection was lost.</summary>
    void WaitForServer()
    {
        // A request that a press has just caused needs some frames to show its panel. Without
        // them, the wait could end before the loading began.
        RunFrames();
        stage.WaitUntil(() =>
        {
            if (HasConnectionError)
                ClickButton("Retry");
            return !IsLoading;
        });
        RunFrames();
    }

    void RunFrames()
    {
        // 20 frames of 0.05 seconds are one second of the program's time.
        for (int i = 0; i < 20; i++)
            stage.RunFrame(.05);
    }

    void WaitForScene(string scene)
    {
        stage.WaitUntil(() => stage.SceneName == scene);
        WaitForServer();
    }

    /// <summary>Waits for a button and presses it. Buttons in lists appear a little later than the list gets its data.</summary>
    void ClickButton(string name)
    {
        Button? button = null;
        stage.WaitUntil(() => (button = stage.Root.FindAll<Button>(shownOnly: true).LastOrDefault(button => button.Name == name)) != null);
        button!.Press();
    }
}
