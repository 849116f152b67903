/*
 * Runs a school as separate processes: a server, a teacher, an administrator and four pupils. The
 * test method in the parent process starts the server and then this same test assembly once per
 * person, with environment variables that make the child run only Takes_part. Parent and children
 * share one folder and signal each other through files in it, so each step waits for the files of
 * the step before. The parent kills and restarts the server in the middle of an exam, then
 * compares the marks that the pupils saw with those in the database.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text.Json;
using Avalonia.Headless.XUnit;
using Microsoft.Data.Sqlite;
using Vantoq.Desktop;

namespace Vantoq.Program.Tests;

/// <summary>One server for a school: it and each person's program, without a window, are processes with data folders of their own.</summary>
public sealed class SharedSchoolTests : IDisposable
{
    const string Place = "SHARED_SCHOOL",
        Who = "SHARED_SCHOOL_PERSON",
        ExamName = "Fractions";
    static readonly string[] pupils = ["salma", "omar", "layla", "rami"];
    /// <summary>
    /// A child gets its parent's folder from the environment. Only the parent, where the variable
    /// is missing, makes a new one.
    /// </summary>
    readonly string place = Environment.GetEnvironmentVariable(Place) ?? Directory.CreateTempSubdirectory("shared-").FullName;
    readonly List<Process> running = [];

    public void Dispose()
    {
        // A child must leave the folder alone, as the other processes still use it. The parent
        // cleans up.
        if (Environment.GetEnvironmentVariable(Place) != null)
            return;
        foreach (var process in running)
        {
            // Waiting after the kill matters: a process that still runs could hold files open or
            // write new ones while the folder is being deleted.
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }
        Directory.Delete(place, recursive: true);
    }

    // ---- signals between the processes, as files

    void Say(string what, int mark = 0)
    {
        // Written under another name and then moved, so the file appears with its content
        // complete. Otherwise a waiting process could see it while still empty, and Said would
        // fail to parse it.
        var whole = Path.Combine(place, what);
        File.WriteAllText(whole + "…", $"{mark}");
        File.Move(whole + "…", whole);
    }

    int Said(string what) => int.Parse(File.ReadAllText(Path.Combine(place, what)));

    bool IsSaid(string what) => File.Exists(Path.Combine(place, what));

    bool IsSaidByPupils(string what) => pupils.All(pupil => IsSaid($"{pupil} {what}"));

    // ---- the school

    [Fact]
    public async Task An_exam_outlives_a_server_that_is_killed()
    {
        // Chosen once and used for both starts, because the programs keep the copy of the settings
        // that they began with and must find the server at the same address again.
        var port = FreePort();
        var server = await StartServer(port);
        string[] people = ["huda", "admin", .. pupils];
        // The server has to be up by now, as StartProgram copies the settings file from the
        // server's folder. ToList starts each program at once and only once.
        var programs = people.Select(StartProgram).ToList();
        // Read from the beginning, because a program whose output nobody reads stops as soon as
        // the pipe is full.
        var outputs = programs.ConvertAll(program => program.StandardOutput.ReadToEndAsync(TestContext.Current.CancellationToken));
        async Task Until(Func<bool> happened)
        {
            while (!happened())
            {
                // A program that has failed gives no more signals, so waiting on would be endless.
                // Its own output tells what went wrong.
                if (programs.FindIndex(program => program.HasExited && program.ExitCode != 0) is >= 0 and var failed)
                    Assert.Fail(await outputs[failed]);
                await Task.Delay(20, TestContext.Current.CancellationToken);
            }
        }
        // From here on the order is fixed: all pupils have begun before the server dies, and all
        // have failed to hand in before it returns. Otherwise some of them would never meet the
        // lost connection.
        await Until(() => IsSaidByPupils("is in the middle"));
        server.Kill();
        await server.WaitForExitAsync(TestContext.Current.CancellationToken);
        Say("The server is gone");
        await Until(() => IsSaidByPupils("can't hand in"));
        await StartServer(port);
        Say("The server is back");
        await Until(() => programs.TrueForAll(program => program.HasExited));
        // Expects one row per pupil with the mark shown on the screen and 10 answers. A second
        // row, from an exam handed in twice, would make the lists differ as much as a lost one.
        // Both are sorted because the query promises no order.
        Assert.Equal(pupils.Select(pupil => (pupil, Said($"{pupil} has handed in"), 10)).Order(), Kept().Order());
    }

    [Fact]
    public async Task A_program_trusts_only_the_certificate_that_its_settings_name()
    {
        await StartServer(FreePort());
        var settings = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(ClientSettings))!;
        // Sets the fingerprint and then sends a real request, so the result shows what the
        // connection does with that setting.
        async Task<bool> Trusts(string fingerprint)
        {
            Settings.Set("ServerFingerprint", fingerprint);
            return (await Http.Post($"{settings["VersionServiceAddress"]}/getdbinfo.php", [])).IsSuccess;
        }
        Assert.False(await Trusts(""));
        Assert.False(await Trusts(new string('A', 64)));
        Assert.True(await Trusts(settings["ServerFingerprint"]));
        Assert.StartsWith("Only the server", (await Http.Get("http://127.0.0.1:9/")).Error); // an address without "https:" shows no certificate, so it could be anybody's
        // Settings are shared by the tests of a process, so the value mustn't stay behind.
        Settings.Set("ServerFingerprint", "");
    }

    [Fact]
    public async Task A_server_whose_terminal_is_closed_leaves_its_school_whole()
    {
        if (OperatingSystem.IsWindows())
            return;
        int CloseTerminalOf(string process)
        {
            // Given "$$", the shell sends the signal to itself. It can reach exit code 0 only if
            // the signal is ignored, which is how the test finds out that it was started by nohup.
            var shell = Start(new("sh", ["-c", $"kill -HUP {process}"]));
            shell.WaitForExit();
            return shell.ExitCode;
        }
        Assert.SkipWhen(CloseTerminalOf("$$") == 0, "Programs that nohup started don't hear that the terminal is closed.");
        var server = await StartServer(FreePort());
        for (int i = 0; i < 2; i++)
            CloseTerminalOf($"{server.Id}"); // closing a terminal sends the signal twice: from the shell, and from the system
        await server.WaitForExitAsync(TestContext.Current.CancellationToken);
        // SQLite removes this file when the last connection closes properly. If it is still there,
        // the server ended without closing its database.
        Assert.False(File.Exists(Path.Combine(place, "server", "school.db-wal")));
    }

    /// <summary>The pupils' marks and numbers of answers in the school's database.</summary>
    IEnumerable<(string, int, int)> Kept()
    {
        // Without pooling, the file is released as soon as the rows have been read, so that
        // Dispose can delete the folder on Windows too. Nothing is opened until the caller goes
        // through the rows.
        using var school = new SqliteConnection($"Data Source={Path.Combine(place, "server", "school.db")};Pooling=False;Mode=ReadOnly");
        school.Open();
        using var command = school.CreateCommand();
        command.CommandText = $"""
            SELECT a.username, p.score, (SELECT count(*) FROM practice_answers WHERE practice_id = p.id)
            FROM practices p JOIN exams e ON e.id = p.exam_id AND e.name = '{ExamName}' JOIN accounts a ON a.id = p.pupil_id
            """;
        using var rows = command.ExecuteReader();
        while (rows.Read())
            yield return (rows.GetString(0), rows.GetInt32(1), rows.GetInt32(2));
    }

    /// <summary>Below the ports that systems use for outgoing connections, which could take the server's while it is down.</summary>
    static int FreePort()
    {
        while (true)
        {
            // Gives 20000 to 31999. The probe listens for a moment to show that the port is free,
            // and is closed on return so that the server can take it. A port in use leads to
            // another try.
            var port = Random.Shared.Next(20_000, 32_000);
            using var probe = new TcpListener(IPAddress.Any, port);
            try
            {
                probe.Start();
                return port;
            }
            catch (SocketException) { }
        }
    }

    string ClientSettings => Path.Combine(place, "server", "for-programs", "settings.json");

    async Task<Process> StartServer(int port)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Vantoq.Server" + Ending))
        {
            RedirectStandardOutput = true,
        };
        foreach (var word in new[] { "--DataFolder", Path.Combine(place, "server"), "--Address", "0.0.0.0", "--Port", $"{port}" })
            start.ArgumentList.Add(word);
        var server = Start(start);
        // The first line of output is the sign that the server has started. Null means that it
        // ended without a word. Callers read ClientSettings only after this.
        Assert.NotNull(await server.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken));
        return server;
    }

    /// <summary>
    /// Starts the running test assembly again as its own program, with a data folder and a copy of
    /// the settings for one person. The copy fails if the file exists, so each person can be
    /// started only once in a place.
    /// </summary>
    Process StartProgram(string person)
    {
        var folder = Directory.CreateDirectory(Path.Combine(place, person)).FullName;
        File.Copy(ClientSettings, Path.Combine(folder, "settings.json"));
        var start = new ProcessStartInfo(Path.ChangeExtension(typeof(SharedSchoolTests).Assembly.Location, null) + Ending)
        {
            RedirectStandardOutput = true,
            Environment =
            {
                [Place] = place,
                [Who] = person,
                ["VANTOQ_DataFolder"] = folder,
            },
        };
        // Runs the explicit tests only, and of those just Takes_part. Without the filter, each
        // child would start a school of its own.
        foreach (var word in new[] { "-explicit", "only", "-method", $"*.{nameof(Takes_part)}" })
            start.ArgumentList.Add(word);
        return Start(start);
    }

    /// <summary>Windows adds ".exe" by itself only to names without a dot.</summary>
    static string Ending => OperatingSystem.IsWindows() ? ".exe" : "";

    Process Start(ProcessStartInfo start)
    {
        var process = Process.Start(start)!;
        // Whatever is started here is killed in Dispose, even if the test fails halfway.
        running.Add(process);
        return process;
    }

    // ---- one person at a program

    Stage stage = null!;

    /// <summary>
    /// Explicit keeps this out of ordinary runs, where no variable names a person. It is the whole
    /// life of one child process, and a failed assertion in it gives the exit code that the parent
    /// looks for.
    /// </summary>
    [AvaloniaFact(Explicit = true)]
    public void Takes_part()
    {
        var person = Environment.GetEnvironmentVariable(Who)!;
        Settings.Read(Path.Combine(Settings.DataFolder, "settings.json"));
        Preferences.Open(Path.Combine(Settings.DataFolder, "preferences.json"), PrivateFile.Replace);
        EmbeddedServer.Prepare(() => { });
        stage = Scenes.Open();
        Arrive(Screens.SignIn);
        (stage.Find<InputField>("username")!.Value, stage.Find<InputField>("password")!.Value) = (person, "1234");
        Press("LogIn");
        switch (person)
        {
            case "huda":
                GiveExam();
                break;
            case "admin":
                LookOn();
                break;
            default:
                TakeExam(person);
                break;
        }
    }

    void GiveExam()
    {
        Arrive(Screens.TeacherHome);
        Press("Exams");
        Arrive(Screens.Exams);
        Press("Add");
        Wait();
        // The last match is taken here and below, because the screens underneath can hold fields
        // and buttons of the same name.
        stage.Root.All<InputField>(shownOnly: true).Last(field => field.Name == "name").Value = ExamName;
        Press("lessons");
        Wait();
        stage.Root.All<LessonPicker>().Last().Picked = ["211", "212", "213"];
        Press("PickerDone");
        Press("ExamSameQuestions");
        foreach (var open in new[] { "ExamOpenStart", "ExamOpenEnd" })
            stage.Root.All<Toggle>().Last(tick => tick.Name == open).On = true;
        Press("choose");
        Wait();
        Press("ExamSuggest");
        Wait();
        Press("PickerDone");
        Press("Save");
        Wait();
        Press("ExamSwitchOn");
        Wait();
        // Pupils look for the exam as soon as they read the signal, so it must be running before
        // that.
        Assert.Equal(ExamState.Running, Given.State);
        Say("There is an exam");

        stage.Until(() => IsSaidByPupils("has handed in"));
        // Leaves the list and opens it again, so that the number of pupils who took the exam comes
        // from the server afresh.
        Press("BackBtn");
        Arrive(Screens.TeacherHome);
        Press("Exams");
        Arrive(Screens.Exams);
        Assert.Equal(pupils.Length, Given.Taken);
    }

    ExamRow Given => stage.Find<Listing<Exams.Item>>()!.Items.Single(item => item.Name == ExamName).Exam;

    /// <summary>The administrator opens the list of pupils again and again, even while the server is down.</summary>
    void LookOn()
    {
        Arrive(Screens.AdminHome);
        // The loop gets through the time without a server because Arrive calls Wait, which presses
        // "Retry" until an answer comes.
        while (!IsSaidByPupils("has handed in"))
        {
            Press("Pupils");
            Arrive(Screens.Pupils);
            Assert.NotEmpty(stage.Find<Listing<SchoolPupilRow>>()!.Items);
            Press("BackBtn");
            Arrive(Screens.AdminHome);
        }
    }

    /// <summary>Each pupil answers one question more than the one before.</summary>
    void TakeExam(string pupil)
    {
        Arrive(Screens.PupilHome);
        stage.Until(() => IsSaid("There is an exam"));
        Press("Exams");
        Arrive(Screens.ExamsOfPupil);
        Press(ExamName);
        stage.Until(() => stage.Find("ExamStart") != null);
        Press("ExamStart");
        stage.Until(() => Main.exercise?.Run is ExamRun && Main.currentQuestion != null);
        // Goes on to question 5 while the server is there. The rest is answered only after it has
        // gone, so those answers must survive in the program until they can be sent.
        Answer(until: 5, pupil);
        Say($"{pupil} is in the middle");
        stage.Until(() => IsSaid("The server is gone"));
        Answer(until: Run.Count, pupil);
        Main.nextButt.Press();
        Wait();
        Press("ExamHandIn");
        Wait();
        Press("ExamHandIn");
        // Waits for the failure without pressing "Retry", unlike Wait, so that the parent learns
        // of it while the server is still down.
        stage.Until(() => HasFailed);
        Say($"{pupil} can't hand in");
        stage.Until(() => IsSaid("The server is back"));
        // Presses "Retry" until the server has taken the exam.
        Wait();
        stage.Until(() => stage.Find("Finish") != null);
        Assert.InRange(Run.Score, 1, Run.Total);
        Say($"{pupil} has handed in", Run.Score);
    }

    static TheMain Main => TheMain.theMainObj;
    static ExamRun Run => (ExamRun)Main.exercise.Run;

    void Answer(int until, string pupil)
    {
        while (Run.Position < until)
        {
            // "salma" (index 0) answers up to question 5 and "rami" (index 3) up to question 8.
            // Later ones are passed over without an answer. The results differ from pupil to
            // pupil, so a mix-up would show in the comparison at the end.
            if (Run.Position <= 5 + Array.IndexOf(pupils, pupil))
                Main.currentAnswer!.setStudentAnswer(Main.currentQuestion!.theCorrectAnswer);
            Pass();
            Main.nextButt.Press();
            Pass();
        }
    }

    // ---- the program's screens

    bool HasFailed => stage.Root.All<ErrorProvider>().Any(panel => panel.Object.Active && panel.errorObj.Active);
    /// <summary>
    /// A failure counts as waiting too, as the same panel stays open. Wait therefore ends only when
    /// a new try has succeeded.
    /// </summary>
    bool IsWaiting => stage.Root.All<ErrorProvider>().Any(panel => panel.Object.Active);

    /// <summary>Waits for the server's answer, and tries again if the connection was lost.</summary>
    void Wait()
    {
        // Gives the panel time to appear. If it were looked for at once, a request that has just
        // begun could be taken for finished.
        Pass();
        stage.Until(() =>
        {
            if (HasFailed)
                Press("Retry");
            return !IsWaiting;
        });
        Pass();
    }

    void Pass()
    {
        // 20 frames of .05 move the stage on by 1.
        for (int i = 0; i < 20; i++)
            stage.Frame(.05);
    }

    void Arrive(string scene)
    {
        stage.Until(() => stage.SceneName == scene);
        Wait();
    }

    /// <summary>Waits for the button, as lists create their rows a little later than they get the data.</summary>
    void Press(string name)
    {
        Button? button = null;
        stage.Until(() => (button = stage.Root.All<Button>(shownOnly: true).LastOrDefault(button => button.Name == name)) != null);
        button!.Press();
    }
}
