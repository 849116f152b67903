using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Drawings go from a writer's program over the server to a pupil's program.</summary>
public sealed class DownloadTests() : SchoolScreens("downloads", questionStaff: "huda")
{
    const int Lesson = 214,
        Question = 1170,
        Picture = 1689;
    static string ServersFolder => Path.Combine(Settings.DataFolder, "lessons");

    public override async ValueTask DisposeAsync()
    {
        Terms.Use(null);
        Settings.Set("BundlesFolder", "");
        Download(false);
        await base.DisposeAsync();
    }

    /// <summary>Changes a drawing in the writer's program, but not in the pupil's.</summary>
    static void WithChangedDrawings(string thing, Action work)
    {
        var changed = ContentTables.Read(Content.Folder);
        foreach (var number in changed.Pictures.Keys.ToList())
            changed.Pictures[number] = JsonDocument.Parse($$"""{"kind":"scene","things":["{{thing}}"]}""").RootElement;
        Terms.Use(changed);
        Download(false);
        work();
        Terms.Use(null);
        Download(true);
    }

    static void Download(bool on)
    {
        AssetBundlesMgr.useBundling = on;
        AssetBundlesMgr.UseDownloaded();
    }

    static string Thing =>
        $"{Terms.Picture(Picture)}" is var drawing && drawing.Contains("rocket") ? "rocket"
        : drawing.Contains("boat") ? "boat"
        : "as built in";

    void OpenLessons()
    {
        LessonGui.unitChosenid = "401";
        Start(Screens.Lessons);
    }

    void Practise()
    {
        window.Click(stage.Find("Lesson" + Lesson)!);
        Settle();
    }

    void WaitForFailure()
    {
        window.Until(() => stage.Root.All<Button>(shownOnly: true).Any(button => button.Name == "Retry"));
        window.Pass(1);
    }

    bool IsAsked => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null;

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_changed_drawing_reaches_pupils_without_a_new_program(bool arabic)
    {
        Settings.Set("BundlesFolder", ServersFolder);
        SignedIn.ChecksQuestions = true;
        Open("huda", AccountType.Teacher, Screens.Tools, arabic);
        WithChangedDrawings("rocket", () =>
        {
            Press(Terms.Get("LessonBundles"));
            Write("lesson", $"{Lesson}");
            Click("CollectDrawings", "collected");
            Click("Ok");
        });

        SignedIn.ChecksQuestions = false;
        Open("salma", AccountType.Pupil, Screens.Units, arabic);
        Look("units");
        OpenLessons();
        Look("lessons");
        Assert.Equal("as built in", Thing);
        Practise();
        window.Until(() => IsAsked);
        Assert.Equal("rocket", Thing);
        TheMain.theMainObj.ClearScreen();
        TheMain.theMainObj.ShowNew(Question, 1);
        window.Pass(1);
        Look("question");
        OpenLessons();
        Assert.Null(stage.Find("DownloadAll"));
    }

    [AvaloniaFact]
    public void However_often_a_download_breaks_off_the_lesson_opens()
    {
        using var line = new BadLine(school.Server.Address);
        AS_Credentials.phpScriptsLocation = line.Address;
        void Draw(string thing) => WithChangedDrawings(thing, () => LessonPacking.Pack(ServersFolder, "lesson_214", [$"qImg_{Picture}"]));
        Draw("boat");
        Open("salma", AccountType.Pupil, Screens.Units);
        Click("DownloadAll");
        window.Until(() => Thing == "boat");

        Draw("rocket");
        var size = (int)new FileInfo(Path.Combine(ServersFolder, "lesson_214.zip")).Length;
        for (int tenth = 0; tenth < 10; tenth++)
        {
            line.Most = 100 + tenth * size / 10; // the reply's headers alone are longer than 100 bytes
            OpenLessons();
            if (tenth > 0)
                Click("DownloadAll"); // only the first time, the download begins by itself
            WaitForFailure();
            Look("broken-off");
            Click("GoOnWithout");
            Practise();
            window.Until(() => IsAsked);
            Assert.Equal("boat", Thing);
        }
        line.Most = int.MaxValue;
        OpenLessons();
        ScrollView List() => stage.Root.All<ScrollView>(shownOnly: true).First();
        List().VerticalPosition = 0;
        OpenLessons();
        List().VerticalPosition = 1;
        Settle();
        Click("DownloadAll");
        window.Until(() => Thing == "rocket");
        Assert.Equal(1, List().VerticalPosition, 2); // the list stays where the pupil has scrolled now, and not where it was the last time
        Assert.Equal(2, Directory.GetFileSystemEntries(Path.Combine(Settings.DataFolder, "AssetBundles")).Length); // nothing is left of the failed downloads
    }

    [AvaloniaFact]
    public void Old_exams_and_practices_show_changed_drawings_too()
    {
        void DrawAll(string thing) => WithChangedDrawings(thing, PackAll);
        void PackAll()
        {
            for (int lesson = 200; lesson < 460; lesson++)
                LessonPacking.Pack(ServersFolder, $"lesson_{lesson}", [$"qImg_{Picture}"]);
        }
        DrawAll("boat");
        LessonGui.unitChosenid = "401";
        Open("salma", AccountType.Pupil, Screens.Lessons);
        window.Click(stage.Find("Lesson211")!.Find("Practices")!);
        Settle();
        if (stage.Find<ListRow<PracticeRow>>() is { } practice)
            window.Click(practice);
        window.Until(() => Thing == "boat");

        DrawAll("rocket");
        Start(Screens.ExamsOfPupil);
        window.Click(stage.Find<ListRow<PupilExamRow>>()!);
        window.Until(() => stage.SceneName == Screens.Exercise && Thing == "rocket");

        // the program is closed during the exam
        window.Until(() => stage.Find("ExamStart") != null);
        Click("ExamStart");
        window.Until(() => IsAsked);
        DrawAll("boat");
        Start(Screens.ExamsOfPupil);
        window.Click(stage.Find<ListRow<PupilExamRow>>()!);
        Settle();
        Click("ExamGoOn");
        window.Until(() => IsAsked && Thing == "boat");
    }

    /// <summary>A connection to the server that breaks off while an archive is downloaded.</summary>
    sealed class BadLine : IDisposable
    {
        readonly TcpListener listener = new(IPAddress.Loopback, 0);
        readonly Uri server;

        /// <summary>How many bytes of an archive's reply arrive.</summary>
        public int Most { get; set; } = int.MaxValue;
        public string Address { get; }

        public BadLine(string address)
        {
            server = new(address);
            listener.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}{server.AbsolutePath}";
            Task.Run(Lead);
        }

        async Task Lead()
        {
            try
            {
                while (true)
                    _ = Task.Run(Both(await listener.AcceptTcpClientAsync()));
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException) { }
        }

        Func<Task> Both(TcpClient program) =>
            async () =>
            {
                using var here = program;
                using var there = new TcpClient();
                await there.ConnectAsync(IPAddress.Loopback, server.Port);
                var left = int.MaxValue;
                await Task.WhenAny(Pass(here, there, Request), Pass(there, here, Reply));

                int Request(byte[] part)
                {
                    left = Encoding.ASCII.GetString(part).Contains(".zip") ? Most : int.MaxValue;
                    return part.Length;
                }
                int Reply(byte[] part)
                {
                    var some = Math.Min(part.Length, left);
                    left -= some;
                    return some;
                }
            };

        static async Task Pass(TcpClient from, TcpClient to, Func<byte[], int> most)
        {
            var buffer = new byte[4096];
            try
            {
                for (int read; (read = await from.GetStream().ReadAsync(buffer)) > 0; )
                {
                    var some = most(buffer[..read]);
                    await to.GetStream().WriteAsync(buffer.AsMemory(0, some));
                    if (some < read)
                        return;
                }
            }
            catch (Exception e) when (e is IOException or ObjectDisposedException or InvalidOperationException) { }
        }

        public void Dispose() => listener.Dispose();
    }
}
