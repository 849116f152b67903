using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// A popup with tools for the archives of lessons, which a school's server offers for download from its folder
/// "lessons". The tools create archives, tidy their folder, and test how many downloads a server can handle at once.
/// </summary>
public sealed class AssetBundlesCollecterMgr(ErrorProvider loadingPanel)
{
    const int DownloadCount = 1000;
    const string FontFileName = "shared_fonts",
        DefaultFolderName = "Vantoq_Bundles";

    public static string Folder =>
        Settings.GetText("BundlesFolder") is { Length: > 0 } configured
            ? configured
            : Path.Combine(ToolFolder.FolderPath, DefaultFolderName);

    /// <summary>Whether the lesson has an archive of this program's version that is newer than the last change of the content.</summary>
    static bool isAlreadybundled(string lessonName, DateTime lastChange) =>
        Path.Combine(Folder, Path.GetFileName(lessonName) + LessonArchive.FileExtension) is var archive
        && File.GetLastWriteTimeUtc(archive) > lastChange
        && LessonArchive.VersionOf(archive) == ProgramVersion.Installed;

    /// <summary>
    /// The time of the last change to a content file or to the program's own file, because a released program contains its drawings.
    /// </summary>
    static DateTime FindLastChange() =>
        Directory
            .EnumerateFiles(Content.Folder, "*", SearchOption.AllDirectories)
            .Append(Environment.ProcessPath!)
            .Max(File.GetLastWriteTimeUtc);

    public void Open()
    {
        var lessonInput = TextInput("lesson", "AllLessonsHint").Accepting(AllowedCharacters.Digits);
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "LessonBundles",
                null,
                LabelledInput("LessonNumber", lessonInput),
                PrimaryButton("CollectDrawings", () => CloseAndRun(() => CreateArchives(lessonInput.Value))),
                SecondaryButton("TidyBundles", () => CloseAndRun(DeleteUnneededFiles)),
                SecondaryButton("LoadTest", () => CloseAndRun(downloadFromDrive)),
                TextButton("Close", () => Close(popup)).AsCancel()
            )
        );

        void CloseAndRun(Action action)
        {
            Close(popup);
            action();
        }
    }

    /// <summary>Creates the archive of one lesson, or those of all lessons without an up-to-date archive.</summary>
    void CreateArchives(string lessonNumber)
    {
        const string questionListFile = "Lesson-Questions-Prefabs.txt";
        var (drawingListFile, collectedDrawings) = (
            lessonNumber == "" ? "BundlePrefabs_AllLessons.txt" : "BundlePrefabs_OneLesson.txt",
            new LessonDrawings()
        );
        var lastChange = FindLastChange();
        AssetBundlesMgr.useBundling = false; // archives are made from the program's own drawings, because downloaded drawings can be older
        AssetBundlesMgr.UseDownloadedDrawings();
        loadingPanel.FetchRows(
            (rows, callback) =>
                QusController.TryToGetQusForBundle(CurrentUser.Account, rows, callback, MaintenanceServers.DevelopmentAddress),
            rows =>
                loadingPanel.RunWithLoadingPanel(
                    collectedDrawings.Collect(rows.Select(row => new PackedQuestionRow(row)).Where(NeedsArchive)),
                    () => ToolFolder.TryFileAction(WriteFiles, ShowFiles)
                )
        );

        bool NeedsArchive(PackedQuestionRow row) =>
            lessonNumber == "" ? !isAlreadybundled(row.LessonNameKey, lastChange) : row.LessonId == lessonNumber;
        void WriteFiles()
        {
            foreach (var (name, lessonDrawings) in collectedDrawings.DrawingsByLesson)
                LessonPacking.Pack(Folder, name, lessonDrawings);
            File.WriteAllLines(ToolFolder.PathOf(drawingListFile), collectedDrawings.AllDrawings);
            File.WriteAllLines(ToolFolder.PathOf(questionListFile), collectedDrawings.ReportLines);
        }
        void ShowFiles() =>
            ToolFolder.ShowWrittenFiles([
                $"{Folder}: {NumberText.Format(collectedDrawings.DrawingsByLesson.Count)}",
                $"{drawingListFile}: {NumberText.Format(collectedDrawings.AllDrawings.Count)}",
                questionListFile,
            ]);
    }

    // ---- the archives' folder

    static void DeleteUnneededFiles()
    {
        var deletedCount = 0;
        ToolFolder.TryFileAction(
            () => deletedCount = RemoveManifestFiles(Folder),
            () =>
                Popup.Show(
                    MessagePopup("TidyBundles", Terms.Format("BundlesTidied", NumberText.Format(deletedCount), $"\u2066{Folder}\u2069"))
                )
        );
    }

    /// <summary>
    /// Deletes the files beside the archives that aren't needed, such as ".manifest" files, and returns their number. Subfolders stay as they are.
    /// </summary>
    public static int RemoveManifestFiles(string folder)
    {
        if (!Directory.Exists(folder))
            return 0;
        string[] unneededNames = [FontFileName, FontFileName + AssetBundlesMgr.FontExtension, DefaultFolderName];
        string[] files =
        [
            .. Directory
                .GetFiles(folder)
                .Where(file => unneededNames.Contains(Path.GetFileName(file)) || Path.GetExtension(file) == ".manifest"),
        ];
        foreach (var file in files)
            File.Delete(file);
        return files.Length;
    }

    // ---- the load test

    /// <summary>
    /// Starts many downloads at once, to test a server. Only a server on this computer is allowed, because the load could disturb another server.
    /// </summary>
    void downloadFromDrive()
    {
        var address = Settings.GetText("LoadTestAddress", MaintenanceServers.DevelopmentAddress + "/getdbinfo.php");
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || !uri.IsLoopback)
        {
            Popup.Show(MessagePopup("LoadTest", "LoadTestOnlyHere"));
            return;
        }
        var downloads = Enumerable.Range(0, DownloadCount).Select(_ => Http.Get(address)).ToList();
        loadingPanel.RunWithLoadingPanel([Wait.For(Task.WhenAll(downloads))], () =>
        {
            var failedDownloads = downloads.FindAll(download =>
                !download.Result.IsSuccess || AS_ErrorHandling.IsAnError(download.Result.Body)
            );
            foreach (var download in failedDownloads)
                LogsHolderMgr.AddLine("Error When Trying To Download File: " + download.Result.Error);
            Popup.Show(
                MessagePopup(
                    "LoadTest",
                    Terms.Format(
                        "LoadTestResult",
                        NumberText.Format(DownloadCount - failedDownloads.Count),
                        NumberText.Format(DownloadCount)
                    )
                )
            );
        });
    }
}
