/*
 * Fills a new school's database by SQL, signs in first as admin and then as rania, and times the
 * screens opened under each account. For each screen, MeasureOpening builds a stage, runs frames
 * until a condition says that the rows have come, paints the picture and then scrolls. The
 * server's address and the signed-in user are static state, so the address has to be set before
 * SignIn, and a screen is measured under whichever account signed in last.
 */
using System.Diagnostics;
using Avalonia;
using Avalonia.Headless;
using Microsoft.Data.Sqlite;
using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>Measures how long a large school's lists and leaderboards take to open, until their finished picture is drawn.</summary>
sealed class StaffListBench : Measurement
{
    const int PupilCount = 3000,
        ClassCount = 120,
        TeacherCount = 150;
    public override string Name => "staff";
    public override string Description => "how soon the lists and boards of a school with 3,000 pupils, 120 classes and 150 teachers stand";

    protected override void Measure(string[] options)
    {
        // No window opens, but with UseHeadlessDrawing off Skia draws real pixels, so that
        // painting costs what is measured.
        ViewApplication
            .Builder.UseSkia()
            .UseHarfBuzz()
            .UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false })
            .SetupWithoutStarting();
        using var folder = new SchoolFolder();
        var server = SchoolServer.Start(folder.Path, Content.Folder).GetAwaiter().GetResult();
        try
        {
            // The server has to start first, because the SQL expects its tables and the account
            // rania to exist.
            FillDatabase(folder.Database);
            AS_Credentials.phpScriptsLocation = server.Address;
            SignIn("admin");
            MeasureOpening<SchoolPupilRow>("pupils", () => new AdminStudentsList().Create(), PupilCount, options);
            MeasureOpening<AdminClassesList.Item>("classes", () => new AdminClassesList().Create(), ClassCount, []);
            MeasureOpening<AdminUsersList.Person>("teachers", () => new AdminUsersList(areTeachers: true).Create(), TeacherCount, []);
            SignIn("rania");
            MeasureOpening<TaughtPupilRow>("a supervisor's pupils", () => new TeacherStudentsGui().Create(), PupilCount, []);
            MeasureOpening("leaderboard", PointsLeaderBoardGUI.Create, stage => stage.Find<Leaderboard>()!.Entries.Count >= PupilCount, []);
            // The event opens in two steps, and the condition is asked again after each frame.
            // Once the list has an event, its scoreboard is opened, and competition remembers this
            // so that it happens once a round. While there is no leaderboard yet, the comparison
            // with null gives false.
            SchoolEvent? competition = null;
            MeasureOpening(
                "event",
                () => new Events().Create(),
                stage =>
                {
                    var events = stage.Find<Events>()!;
                    if (competition == null && events.list.Items is [var first, ..])
                        EventsScoreboard.Open(events.loadingPanel, competition = first, events.LoadItems);
                    return stage.Find<Leaderboard>()?.Entries.Count >= ClassCount;
                },
                [],
                beforeEachRound: () => competition = null
            );
        }
        finally
        {
            // Stops the server even after a failure, and before the folder with its database is
            // deleted.
            server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        }
    }

    /// <summary>
    /// Ids have separate ranges: classes 1000 to 1119, pupils 10000 to 12999, teachers 20000 to
    /// 20149. A pupil's grade has to match the class: i = 130 gets class 1000 + 130 % 120 = 1010
    /// and grade 1 + 10 % 9 = 2, which is also the grade of class 1010.
    /// </summary>
    static void FillDatabase(string databaseFile)
    {
        using var connection = new SqliteConnection($"Data Source={databaseFile};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        // The temporary table holds 0 to 2999, and the smaller groups take its beginning. As 7919
        // and 3000 share no factor, the pupils' names all differ but don't follow the ids: i = 1
        // gives 1919, i = 2 gives 838.
        command.CommandText = $"""
            CREATE TEMP TABLE numbers AS WITH RECURSIVE n(i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM n WHERE i < {PupilCount
                - 1}) SELECT i FROM n;
            INSERT INTO classes (id, school_id, grade, name, english_name) SELECT 1000 + i, 1, 1 + i % 9, 'S' || i, 'S' || i FROM numbers WHERE i < {ClassCount};
            INSERT INTO accounts (id, type, username, password_hash, display_name, avatar, school_id, created)
                SELECT 10000 + i, 3, 'pupil' || i, 'x', 'طالب ' || (i * 7919 % {PupilCount}), i % 12, 1, '2026-01-01 00:00:00' FROM numbers;
            INSERT INTO pupils (id, grade, class_id) SELECT 10000 + i, 1 + i % {ClassCount} % 9, 1000 + i % {ClassCount} FROM numbers;
            INSERT INTO accounts (id, type, username, password_hash, display_name, school_id, created)
                SELECT 20000 + i, 4, 'teacher' || i, 'x', 'معلم ' || i, 1, '2026-01-01 00:00:00' FROM numbers WHERE i < {TeacherCount};
            INSERT INTO staff_classes (account_id, class_id) SELECT 20000 + i, 1000 + i % {ClassCount} FROM numbers WHERE i < {TeacherCount};
            INSERT INTO staff_classes (account_id, class_id) SELECT (SELECT id FROM accounts WHERE username = 'rania'), id FROM classes WHERE id >= 1000;
            INSERT INTO practices (pupil_id, type, grade, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
                SELECT 10000 + i, 1, 1, 80, 10, 5 + i % 6, 5 - i % 6, 60, 5 + i % 6, 0, datetime('now', 'localtime'), 'h', 1000 + i % {ClassCount} FROM numbers;
            DELETE FROM event_classes; DELETE FROM events;
            INSERT INTO events (id, account_id, school_id, name, starts, ends) SELECT 1, 1, 1, 'E', '2020-01-01 00:00:00', '2090-01-01 00:00:00';
            INSERT INTO event_classes (event_id, class_id) SELECT 1, 1000 + i FROM numbers WHERE i < {ClassCount};
            """;
        command.ExecuteNonQuery();
    }

    /// <summary>
    /// The login's reply holds, between '!', the number to download the account by, its type and
    /// its school. The empty scene is there only so that frames can run while the requests are
    /// under way.
    /// </summary>
    static void SignIn(string userName)
    {
        var stage = new Stage();
        stage.ShowScene(new SceneObject("Scene"));
        var reply = WaitForReply(stage, callback => AS_MySQLFieldMethods.TryToLogin(userName, "1234", "", callback)).Split('!');
        WaitForReply(stage, callback =>
            AS_MySQLFieldMethods.TryToDownload(CurrentUser.Account, int.Parse(reply[0], NumberText.Culture), callback)
        );
        (CurrentUser.AccountTypeNumber, CurrentUser.SchoolId) = (reply[1], reply[2]);
    }

    /// <summary>
    /// Sends the request once, in the loop's initializer, then runs frames until the callback has
    /// set a reply. An empty reply also ends the wait.
    /// </summary>
    static string WaitForReply(Stage stage, Action<Action<string>> sendRequest)
    {
        string? reply = null;
        for (sendRequest(message => reply = message); reply == null; Thread.Sleep(1))
            stage.RunFrame();
        return reply;
    }

    /// <summary>
    /// The screen must contain its list from the first check on; only the items are waited for.
    /// </summary>
    void MeasureOpening<T>(string label, Func<SceneObject> createScreen, int minItemCount, string[] options)
        where T : class =>
        MeasureOpening(label, createScreen, stage => stage.Find<SearchableList<T>>()!.Items.Count >= minItemCount, options);

    void MeasureOpening(
        string label,
        Func<SceneObject> createScreen,
        Func<Stage, bool> isFilled,
        string[] options,
        Action? beforeEachRound = null
    )
    {
        // The loop includes 9 and so runs ten times: the first opening is reported by itself, and
        // the medians come from the nine others.
        const int roundCount = 9;
        var (openingTimes, frameTimes) = (new List<double>(), new List<double>());
        for (int i = 0; i <= roundCount; i++)
        {
            beforeEachRound?.Invoke();
            var watch = Stopwatch.StartNew();
            var stage = new Stage();
            stage.ShowScene(createScreen());
            using var paintedStage = new PaintedStage(stage);
            while (!isFilled(stage))
            {
                if (watch.Elapsed.TotalSeconds > 30)
                    throw new TimeoutException($"{label}: they never came.");
                stage.RunFrame(.001);
                Thread.Sleep(1);
            }
            // One more frame brings the rows that have just come into the picture. The time is
            // taken after painting and before saving, so writing a file doesn't count.
            stage.RunFrame();
            paintedStage.Paint();
            openingTimes.Add(watch.Elapsed.TotalMilliseconds);
            paintedStage.Save(i == roundCount ? options : []);

            // Hidden scroll views are left out, and of several shown ones the last is scrolled, by
            // 20 * 150 = 3000 in all.
            var scrollView = stage.Root.FindAll<ScrollView>(shownOnly: true).Last();
            watch.Restart();
            for (int frame = 0; frame < 20; frame++)
            {
                scrollView.ScrollBy(150);
                stage.RunFrame();
                paintedStage.Paint();
            }
            frameTimes.Add(watch.Elapsed.TotalMilliseconds / 20);
        }
        PrintResult($"{label}: opened, the first time", openingTimes[0], "ms");
        PrintResult($"{label}: opened", Median(openingTimes.Skip(1)), "ms", atMost: 300);
        PrintResult($"{label}: a frame of fast scrolling", Median(frameTimes.Skip(1)), "ms");
    }
}
