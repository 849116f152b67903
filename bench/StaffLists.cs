/*
 * Measures a large school's screens against a server in the same process, whose database Fill
 * enlarges by SQL before the first sign-in. Open does the same for each screen: it makes the
 * screen on a new stage, runs frames until the given condition holds, paints, and scrolls through
 * the result. SignIn leaves its account in the static SignedIn, which is why the admin's screens
 * come before the second sign-in and the supervisor's after it.
 */
using System.Diagnostics;
using Avalonia;
using Avalonia.Headless;
using Microsoft.Data.Sqlite;
using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>The lists and boards of a large school, from the press that opens them to the finished picture, requests included.</summary>
sealed class StaffLists : Measurement
{
    const int Pupils = 3000,
        Classes = 120,
        Teachers = 150;
    public override string Name => "staff";
    public override string What => "how soon the lists and boards of a school with 3,000 pupils, 120 classes and 150 teachers stand";

    protected override void Measure(string[] options)
    {
        // Has to run before any stage is painted. UseHeadlessDrawing is off so that Skia really
        // draws, though no window appears.
        ViewApplication
            .Builder.UseSkia()
            .UseHarfBuzz()
            .UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false })
            .SetupWithoutStarting();
        using var folder = new SchoolFolder();
        var server = SchoolServer.Start(folder.Path, Content.Folder).GetAwaiter().GetResult();
        try
        {
            // Works on the tables that the server's start has created, and looks up the account
            // rania in them.
            Fill(folder.Database);
            AS_Credentials.phpScriptsLocation = server.Address;
            SignIn("admin");
            Open<SchoolPupilRow>("pupils", () => new AdminStudentsList().Make(), Pupils, options);
            Open<AdminClassesList.Item>("classes", () => new AdminClassesList().Make(), Classes, []);
            Open<AdminUsersList.Person>("teachers", () => new AdminUsersList(areTeachers: true).Make(), Teachers, []);
            SignIn("rania");
            Open<TaughtPupilRow>("a supervisor's pupils", () => new TeacherStudentsGui().Make(), Pupils, []);
            Open("leaderboard", PointsLeaderBoardGUI.Make, stage => stage.Find<Board>()!.Lines.Count >= Pupils, []);
            // Shared by the condition and by begin. Null means that this round hasn't opened the
            // scoreboard yet; without the reset, later rounds would wait for a board that nobody
            // opens, until the time runs out.
            SchoolEvent? competition = null;
            Open(
                "event",
                () => new Events().Make(),
                stage =>
                {
                    var events = stage.Find<Events>()!;
                    if (competition == null && events.list.Items is [var first, ..])
                        EventsScoreboard.Open(events.panel, competition = first, events.Load);
                    // False while no board is found, since a comparison with null is false.
                    return stage.Find<Board>()?.Lines.Count >= Classes;
                },
                [],
                begin: () => competition = null
            );
        }
        finally
        {
            // The folder is disposed only after this, when the server no longer uses the database.
            server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        }
    }

    /// <summary>
    /// Replaces the school's events by a single one that runs from 2020 to 2090 and includes all
    /// the added classes, so the event screen has exactly one to open. The account rania gets all
    /// classes from id 1000 on, and through them all 3,000 added pupils, the number that her list
    /// is waited for.
    /// </summary>
    static void Fill(string file)
    {
        // Without pooling, disposal really closes the file; a pooled connection could keep it open
        // and hinder the deletion of the folder.
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        // The table of numbers comes first because the later inserts read it. In the practices,
        // correct and wrong add up to the 10 questions: i = 3 gives 5 + 3 = 8 and 5 - 3 = 2, and i
        // = 5 gives 10 and 0.
        command.CommandText = $"""
            CREATE TEMP TABLE numbers AS WITH RECURSIVE n(i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM n WHERE i < {Pupils
                - 1}) SELECT i FROM n;
            INSERT INTO classes (id, school_id, grade, name, english_name) SELECT 1000 + i, 1, 1 + i % 9, 'S' || i, 'S' || i FROM numbers WHERE i < {Classes};
            INSERT INTO accounts (id, type, username, password_hash, display_name, avatar, school_id, created)
                SELECT 10000 + i, 3, 'pupil' || i, 'x', 'طالب ' || (i * 7919 % {Pupils}), i % 12, 1, '2026-01-01 00:00:00' FROM numbers;
            INSERT INTO pupils (id, grade, class_id) SELECT 10000 + i, 1 + i % {Classes} % 9, 1000 + i % {Classes} FROM numbers;
            INSERT INTO accounts (id, type, username, password_hash, display_name, school_id, created)
                SELECT 20000 + i, 4, 'teacher' || i, 'x', 'معلم ' || i, 1, '2026-01-01 00:00:00' FROM numbers WHERE i < {Teachers};
            INSERT INTO staff_classes (account_id, class_id) SELECT 20000 + i, 1000 + i % {Classes} FROM numbers WHERE i < {Teachers};
            INSERT INTO staff_classes (account_id, class_id) SELECT (SELECT id FROM accounts WHERE username = 'rania'), id FROM classes WHERE id >= 1000;
            INSERT INTO practices (pupil_id, type, grade, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
                SELECT 10000 + i, 1, 1, 80, 10, 5 + i % 6, 5 - i % 6, 60, 5 + i % 6, 0, datetime('now', 'localtime'), 'h', 1000 + i % {Classes} FROM numbers;
            DELETE FROM event_classes; DELETE FROM events;
            INSERT INTO events (id, account_id, school_id, name, starts, ends) SELECT 1, 1, 1, 'E', '2020-01-01 00:00:00', '2090-01-01 00:00:00';
            INSERT INTO event_classes (event_id, class_id) SELECT 1, 1000 + i FROM numbers WHERE i < {Classes};
            """;
        command.ExecuteNonQuery();
    }

    /// <summary>
    /// Two requests, one after the other: the second needs the number at the start of the first
    /// one's reply. Type and school come from that first reply as well, so the text of the second
    /// is dropped.
    /// </summary>
    static void SignIn(string name)
    {
        var stage = new Stage();
        stage.Show(new SceneObject("Scene"));
        var reply = Ask(stage, callback => AS_MySQLFieldMethods.TryToLogin(name, "1234", "", callback)).Split('!');
        Ask(stage, callback => AS_MySQLFieldMethods.TryToDownload(SignedIn.Account, int.Parse(reply[0], NumberText.Culture), callback));
        (SignedIn.TypeNumber, SignedIn.SchoolId) = (reply[1], reply[2]);
    }

    /// <summary>
    /// Turns a request with a callback into a plain call: the stage's frames run here, with a pause
    /// of 1 ms between them, until the callback has stored an answer.
    /// </summary>
    static string Ask(Stage stage, Action<Action<string>> request)
    {
        string? answer = null;
        for (request(message => answer = message); answer == null; Thread.Sleep(1))
            stage.Frame();
        return answer;
    }

    /// <summary>
    /// Counts the items of the screen's listing, which has to be on the stage already when the
    /// first check is made.
    /// </summary>
    void Open<T>(string what, Func<SceneObject> make, int atLeast, string[] options)
        where T : class => Open(what, make, stage => stage.Find<Listing<T>>()!.Items.Count >= atLeast, options);

    void Open(string what, Func<SceneObject> make, Func<Stage, bool> isFilled, string[] options, Action? begin = null)
    {
        // Gives ten rounds, 0 to 9. Round 0 also pays for JIT compilation, so it is told apart
        // from the median of the rest.
        const int rounds = 9;
        var (opened, scrolled) = (new List<double>(), new List<double>());
        for (int i = 0; i <= rounds; i++)
        {
            begin?.Invoke();
            var watch = Stopwatch.StartNew();
            var stage = new Stage();
            stage.Show(make());
            using var painted = new PaintedStage(stage);
            while (!isFilled(stage))
            {
                // Ends a round whose rows don't come, as the loop would otherwise run forever.
                if (watch.Elapsed.TotalSeconds > 30)
                    throw new TimeoutException($"{what}: they never came.");
                stage.Frame(.001);
                Thread.Sleep(1);
            }
            // The condition can hold before the new rows are laid out, so a last frame precedes
            // the painting that ends the time.
            stage.Frame();
            painted.Paint();
            opened.Add(watch.Elapsed.TotalMilliseconds);
            // Only the last round passes the options on, and the time has been taken by then.
            painted.Save(i == rounds ? options : []);

            var list = stage.Root.All<ScrollView>(shownOnly: true).Last();
            watch.Restart();
            for (int frame = 0; frame < 20; frame++)
            {
                list.ScrollBy(150);
                stage.Frame();
                painted.Paint();
            }
            // The mean of 20 frames, each with its scrolling, layout and painting; the median is
            // then taken over the rounds.
            scrolled.Add(watch.Elapsed.TotalMilliseconds / 20);
        }
        Tell($"{what}: opened, the first time", opened[0], "ms");
        Tell($"{what}: opened", Median(opened.Skip(1)), "ms", atMost: 300);
        Tell($"{what}: a frame of fast scrolling", Median(scrolled.Skip(1)), "ms");
    }
}
