/*
 * Publishes changed drawings as the writer's program and checks when a pupil's program shows them,
 * in lessons, practices and exams. RunWithChangedDrawings swaps the content tables while drawings
 * are packed into ServerFolder, then turns downloading back on for the pupil's part. PicturedThing
 * tells which version the pupil's program has: "boat", "rocket" or the one built in.
 * InterruptedConnection stands between program and server and cuts archives short. The tables, the
 * settings and the download switch are static and shared by both roles, so publishing has to end
 * before the pupil's steps begin, and DisposeAsync resets them.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>The program of somebody who writes questions sends changed drawings to the server, and pupils' programs download them.</summary>
public sealed class DownloadTests() : SchoolScreenTest("downloads", questionStaff: "huda")
{
    /// <summary>
    /// These belong together: the lesson's id is part of its button's name and of its archive's
    /// name, and the picture's number is the entry that is packed and looked up.
    /// </summary>
    const int LessonId = 214,
        QuestionNumber = 1170,
        PictureNumber = 1689;
    static string ServerFolder => Path.Combine(Settings.DataFolder, "lessons");

    /// <summary>
    /// These values are static and would outlast the test. They are reset before the base class
    /// cleans up.
    /// </summary>
    public override async ValueTask DisposeAsync()
    {
        Terms.UseTables(null);
        Settings.Set("BundlesFolder", "");
        SetDownloading(false);
        await base.DisposeAsync();
    }

    /// <summary>Runs an action as the writer's program, in which all drawings show another thing. Afterwards, the drawings are as before.</summary>
    static void RunWithChangedDrawings(string pictured, Action action)
    {
        // Reads a fresh copy of the tables, so that the changes end with this call. The keys are
        // copied because the loop writes to the table they come from.
        var tables = ContentTables.ReadAll(Content.Folder);
        foreach (var number in tables.Pictures.Keys.ToList())
            tables.Pictures[number] = JsonDocument.Parse($$"""{"kind":"scene","things":["{{pictured}}"]}""").RootElement;
        // Downloading is off during the action, so that the changed tables are packed and not
        // drawings downloaded earlier. If the action throws, DisposeAsync does the resetting.
        Terms.UseTables(tables);
        SetDownloading(false);
        action();
        Terms.UseTables(null);
        SetDownloading(true);
    }

    static void SetDownloading(bool isOn)
    {
        // The switch is set first, so that the call after it already works with the new value.
        AssetBundlesMgr.useBundling = isOn;
        AssetBundlesMgr.UseDownloadedDrawings();
    }

    /// <summary>
    /// What the test's drawing shows in the pupil's program: one of the downloaded things, or the drawing that the program came with.
    /// </summary>
    static string PicturedThing =>
        $"{Terms.FindPicture(PictureNumber)}" is var drawing && drawing.Contains("rocket") ? "rocket"
        : drawing.Contains("boat") ? "boat"
        : "as built in";

    void OpenLessons()
    {
        // The screen shows the lessons of this unit, so the unit has to be chosen before the
        // screen starts.
        LessonGui.unitChosenid = "401";
        StartProgramAt(Screens.Lessons);
    }

    void OpenLesson() => ClickButton("Lesson" + LessonId);

    void WaitForRetryButton()
    {
        window.WaitUntil(() => stage.Root.FindAll<Button>(shownOnly: true).Any(button => button.Name == "Retry"));
        window.RunFor(1);
    }

    /// <summary>
    /// The scene can be there before its question, so both are checked.
    /// </summary>
    bool IsQuestionShown => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null;

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_changed_drawing_reaches_pupils_without_a_new_version_of_the_program(bool isArabic)
    {
        // The writer's drawings are to end up in the folder that the tests treat as the server's.
        Settings.Set("BundlesFolder", ServerFolder);
        CurrentUser.ChecksQuestions = true;
        SignInAndOpen("huda", AccountType.Teacher, Screens.Tools, isArabic);
        RunWithChangedDrawings("rocket", () =>
        {
            ClickButtonStartingWith(Terms.Get("LessonBundles"));
            EnterText("lesson", $"{LessonId}");
            ClickButton("CollectDrawings", "collected");
            ClickButton("Ok");
        });

        CurrentUser.ChecksQuestions = false;
        SignInAndOpen("salma", AccountType.Pupil, Screens.Units, isArabic);
        CheckScreen("units");
        OpenLessons();
        CheckScreen("lessons");
        // Looking at the list of lessons changes no drawing yet. The new one arrives when the
        // lesson is opened.
        Assert.Equal("as built in", PicturedThing);
        OpenLesson();
        window.WaitUntil(() => IsQuestionShown);
        Assert.Equal("rocket", PicturedThing);
        TheMain.theMainObj.ClearScreen();
        TheMain.theMainObj.ShowNewQuestion(QuestionNumber, 1);
        window.RunFor(1);
        CheckScreen("question");
        OpenLessons();
        // The lesson's drawings have been downloaded, so nothing is left to offer.
        Assert.Null(stage.Find("DownloadAll"));
    }

    [AvaloniaFact]
    public void A_lesson_opens_with_its_old_drawing_if_the_download_of_the_new_one_breaks_off()
    {
        // From here on the program reaches the server only through this connection. It has no
        // limit at first, so the boat arrives whole and becomes the old drawing.
        using var connection = new InterruptedConnection(school.Server.Address);
        AS_Credentials.phpScriptsLocation = connection.Address;
        void PublishDrawing(string pictured) =>
            RunWithChangedDrawings(pictured, () => LessonPacking.Pack(ServerFolder, "lesson_214", [$"qImg_{PictureNumber}"]));
        PublishDrawing("boat");
        SignInAndOpen("salma", AccountType.Pupil, Screens.Units);
        ClickButton("DownloadAll");
        window.WaitUntil(() => PicturedThing == "boat");

        PublishDrawing("rocket");
        var archiveSize = (int)new FileInfo(Path.Combine(ServerFolder, "lesson_214.zip")).Length;
        // Tries ten points of breaking off. With an archive of 5000 bytes, the reply ends after
        // 100, 600, 1100 and so on up to 4600 bytes.
        for (int tenth = 0; tenth < 10; tenth++)
        {
            // the first time, not even the reply's headers arrive in full, because they are longer than 100 bytes
            connection.MaxArchiveBytes = 100 + tenth * archiveSize / 10;
            OpenLessons();
            if (tenth > 0)
                ClickButton("DownloadAll"); // after a failure, the download doesn't begin by itself any more
            WaitForRetryButton();
            CheckScreen("broken-off");
            ClickButton("GoOnWithout");
            OpenLesson();
            window.WaitUntil(() => IsQuestionShown);
            // Neither the part of the rocket that arrived nor the failure may harm the complete
            // older download.
            Assert.Equal("boat", PicturedThing);
        }
        connection.MaxArchiveBytes = int.MaxValue;
        OpenLessons();
        ScrollView LessonList() => stage.Root.FindAll<ScrollView>(shownOnly: true).First();
        // Leaves the list at one end and, after opening it again, scrolls it to the other. The
        // remembered position 0 and the present position 1 can then be told apart after the
        // download.
        LessonList().VerticalPosition = 0;
        OpenLessons();
        LessonList().VerticalPosition = 1;
        WaitUntilIdle();
        ClickButton("DownloadAll");
        window.WaitUntil(() => PicturedThing == "rocket");
        Assert.Equal(1, LessonList().VerticalPosition, 2); // the list stays where the pupil has scrolled now, and not where it was the last time
        // nothing is left of the failed downloads
        Assert.Equal(2, Directory.GetFileSystemEntries(Path.Combine(Settings.DataFolder, "AssetBundles")).Length);
    }

    [AvaloniaFact]
    public void Earlier_exams_and_practices_also_show_changed_drawings()
    {
        void PublishForAllLessons(string pictured) => RunWithChangedDrawings(pictured, PackAllLessons);
        void PackAllLessons()
        {
            // Packs the same picture for every number from 200 to 459, so that the test needn't
            // know from which of these lessons an exam or practice takes its questions.
            for (int lesson = 200; lesson < 460; lesson++)
                LessonPacking.Pack(ServerFolder, $"lesson_{lesson}", [$"qImg_{PictureNumber}"]);
        }
        PublishForAllLessons("boat");
        LessonGui.unitChosenid = "401";
        SignInAndOpen("salma", AccountType.Pupil, Screens.Lessons);
        window.Click(stage.Find("Lesson211")!.Find("Practices")!);
        WaitUntilIdle();
        // The click may lead to a list of practices, in which case one of them has to be opened
        // first.
        if (stage.Find<SearchableListRow<PracticeRow>>() is { } practice)
            window.Click(practice);
        window.WaitUntil(() => PicturedThing == "boat");

        PublishForAllLessons("rocket");
        StartProgramAt(Screens.ExamsOfPupil);
        window.Click(stage.Find<SearchableListRow<PupilExamRow>>()!);
        // The new drawing must be there before the exam is started.
        window.WaitUntil(() => stage.SceneName == Screens.Exercise && PicturedThing == "rocket");

        // the program is closed during the exam
        window.WaitUntil(() => stage.Find("ExamStart") != null);
        ClickButton("ExamStart");
        window.WaitUntil(() => IsQuestionShown);
        // Changes the drawing once more while the exam is under way. Starting the program again
        // and going on with the exam must fetch it.
        PublishForAllLessons("boat");
        StartProgramAt(Screens.ExamsOfPupil);
        window.Click(stage.Find<SearchableListRow<PupilExamRow>>()!);
        WaitUntilIdle();
        ClickButton("ExamGoOn");
        window.WaitUntil(() => IsQuestionShown && PicturedThing == "boat");
    }

    /// <summary>A connection to the server that breaks off while an archive is downloaded.</summary>
    sealed class InterruptedConnection : IDisposable
    {
        /// <summary>
        /// Port 0 lets the system choose a free port, which is known only after Start.
        /// </summary>
        readonly TcpListener listener = new(IPAddress.Loopback, 0);
        readonly Uri serverAddress;

        /// <summary>The number of bytes after which the reply with an archive breaks off.</summary>
        public int MaxArchiveBytes { get; set; } = int.MaxValue;
        public string Address { get; }

        public InterruptedConnection(string address)
        {
            serverAddress = new(address);
            listener.Start();
            // Replaces only host and port and keeps the path, so that the program's requests fit
            // the real server unchanged.
            Address = $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}{serverAddress.AbsolutePath}";
            Task.Run(AcceptConnections);
        }

        async Task AcceptConnections()
        {
            try
            {
                // Every connection gets its own task, so that a slow one doesn't keep others
                // waiting. Disposing the listener makes the pending accept throw, which ends the
                // loop.
                while (true)
                    _ = Task.Run(ConnectToServer(await listener.AcceptTcpClientAsync()));
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException) { }
        }

        Func<Task> ConnectToServer(TcpClient acceptedClient) =>
            async () =>
            {
                using var client = acceptedClient;
                using var serverConnection = new TcpClient();
                await serverConnection.ConnectAsync(IPAddress.Loopback, serverAddress.Port);
                // Shared by the two functions below: a request sets how much may come back, and
                // the reply uses it up. Each connection has its own count.
                var remainingBytes = int.MaxValue;
                // As soon as one direction ends, both clients are disposed. That cuts off the
                // program's download and also ends the other direction, whose exception Forward
                // catches.
                await Task.WhenAny(Forward(client, serverConnection, AllowRequest), Forward(serverConnection, client, AllowReply));

                int AllowRequest(byte[] bytes)
                {
                    // Set anew with each piece of a request, so that a later request on the same
                    // connection isn't held to an archive's limit.
                    remainingBytes = Encoding.ASCII.GetString(bytes).Contains(".zip") ? MaxArchiveBytes : int.MaxValue;
                    return bytes.Length;
                }
                int AllowReply(byte[] bytes)
                {
                    // With 600 bytes remaining and 4096 read, 600 are passed on and none remain.
                    var allowed = Math.Min(bytes.Length, remainingBytes);
                    remainingBytes -= allowed;
                    return allowed;
                }
            };

        static async Task Forward(TcpClient source, TcpClient destination, Func<byte[], int> getAllowedCount)
        {
            var buffer = new byte[4096];
            try
            {
                for (int readCount; (readCount = await source.GetStream().ReadAsync(buffer)) > 0; )
                {
                    // Passes only the bytes just read, as the rest of the buffer may hold older
                    // ones. If fewer are allowed, that part is still sent before the connection
                    // breaks off.
                    var allowedCount = getAllowedCount(buffer[..readCount]);
                    await destination.GetStream().WriteAsync(buffer.AsMemory(0, allowedCount));
                    if (allowedCount < readCount)
                        return;
                }
            }
            catch (Exception e) when (e is IOException or ObjectDisposedException or InvalidOperationException) { }
        }

        public void Dispose() => listener.Dispose();
    }
}
