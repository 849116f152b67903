using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// Makes lessons' archives, which a school's server hands out from its folder "lessons"; tidies their folder, and tries how many downloads a server takes.
/// </summary>
public sealed class AssetBundlesCollecterMgr(ErrorProvider panel)
{
    const int Downloads = 1000;
    const string Fonts = "shared_fonts",
        Unneeded = "Vantoq_Bundles";

    public static string Folder =>
        Settings.Text("BundlesFolder") is { Length: > 0 } named ? named : Path.Combine(ToolFolder.Place, Unneeded);

    /// <summary>Whether the lesson has an archive for this version that is newer than the last change.</summary>
    static bool isAlreadybundled(string lessonName, DateTime lastChange) =>
        Path.Combine(Folder, Path.GetFileName(lessonName) + LessonArchive.Ending) is var archive
        && File.GetLastWriteTimeUtc(archive) > lastChange
        && LessonArchive.VersionOf(archive) == ProgramVersion.Installed;

    /// <summary>When the content or the program changed last. A released program has its drawings built in.</summary>
    static DateTime LastChange() =>
        Directory
            .EnumerateFiles(Content.Folder, "*", SearchOption.AllDirectories)
            .Append(Environment.ProcessPath!)
            .Max(File.GetLastWriteTimeUtc);

    public void Open()
    {
        var lesson = Entry("lesson", "AllLessonsHint").Taking(AllowedCharacters.Digits);
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "LessonBundles",
                null,
                Named("LessonNumber", lesson),
                MainButton("CollectDrawings", () => Go(() => Collect(lesson.Value))),
                SecondButton("TidyBundles", () => Go(Tidy)),
                SecondButton("LoadTest", () => Go(downloadFromDrive)),
                QuietButton("Close", () => Close(popup)).AsCancel()
            )
        );

        void Go(Action what)
        {
            Close(popup);
            what();
        }
    }

    /// <summary>Makes the archive of one lesson, or of all lessons that have no current one.</summary>
    void Collect(string lesson)
    {
        const string lessons = "Lesson-Questions-Prefabs.txt";
        var (file, drawings) = (lesson == "" ? "BundlePrefabs_AllLessons.txt" : "BundlePrefabs_OneLesson.txt", new LessonDrawings());
        var lastChange = LastChange();
        AssetBundlesMgr.useBundling = false; // what was downloaded would hide what was written since
        AssetBundlesMgr.UseDownloaded();
        panel.Ask(
            (rows, callback) => QusController.TryToGetQusForBundle(SignedIn.Account, rows, callback, ToolServers.Development),
            rows => panel.Wait(drawings.Collect(rows.Where(IsWanted)), () => ToolFolder.Try(Write, Tell))
        );

        bool IsWanted(List<string> row) => lesson == "" ? !isAlreadybundled(row[1], lastChange) : row[0] == lesson;
        void Write()
        {
            foreach (var (name, its) in drawings.Lessons)
                LessonPacking.Pack(Folder, name, its);
            File.WriteAllLines(ToolFolder.File(file), drawings.All);
            File.WriteAllLines(ToolFolder.File(lessons), drawings.Lines);
        }
        void Tell() =>
            ToolFolder.Tell([
                $"{Folder}: {NumberText.Of(drawings.Lessons.Count)}",
                $"{file}: {NumberText.Of(drawings.All.Count)}",
                lessons,
            ]);
    }

    // ---- the archives' folder

    static void Tidy()
    {
        var deleted = 0;
        ToolFolder.Try(
            () => deleted = RemoveManifestFiles(Folder),
            () => Popup.Show(Message("TidyBundles", Terms.Filled("BundlesTidied", NumberText.Of(deleted), $"\u2066{Folder}\u2069")))
        );
    }

    /// <summary>Takes away what the packing leaves behind beside the archives, and answers how many files that were. Folders below stay as they are.</summary>
    public static int RemoveManifestFiles(string folder)
    {
        if (!Directory.Exists(folder))
            return 0;
        string[] unneeded = [Fonts, Fonts + AssetBundlesMgr.FontExtension, Unneeded];
        string[] files =
        [
            .. Directory
                .GetFiles(folder)
                .Where(file => unneeded.Contains(Path.GetFileName(file)) || Path.GetExtension(file) == ".manifest"),
        ];
        foreach (var file in files)
            File.Delete(file);
        return files.Length;
    }

    // ---- the load test

    /// <summary>Many downloads at once, from this computer only: another one might not want them.</summary>
    void downloadFromDrive()
    {
        var address = Settings.Text("LoadTestAddress", ToolServers.Development + "/getdbinfo.php");
        if (!Uri.TryCreate(address, UriKind.Absolute, out var place) || !place.IsLoopback)
        {
            Popup.Show(Message("LoadTest", "LoadTestOnlyHere"));
            return;
        }
        var downloads = Enumerable.Range(0, Downloads).Select(_ => Http.Get(address)).ToList();
        panel.Wait([Wait.For(Task.WhenAll(downloads))], () =>
        {
            var failed = downloads.FindAll(one => !one.Result.IsSuccess || AS_ErrorHandling.IsAnError(one.Result.Body));
            foreach (var one in failed)
                LogsHolderMgr.Write("Error When Trying To Download File: " + one.Result.Error);
            Popup.Show(
                Message("LoadTest", Terms.Filled("LoadTestResult", NumberText.Of(Downloads - failed.Count), NumberText.Of(Downloads)))
            );
        });
    }
}
