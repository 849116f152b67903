using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>
/// Downloads fonts, and drawings of lessons that have changed since this program was built (<see cref="LessonArchive"/>). The program has all fonts
/// and drawings built in, so downloads are optional. Unless the settings enable downloads, every lesson counts as downloaded.
/// </summary>
public static partial class AssetBundlesMgr
{
    public const string FontExtension = ".ttf",
        fontBundleVerKey = "FontBundleVersion";
    const int MaxFontBytes = 100_000_000;
    static readonly Dictionary<int, string> lessonsURL = [],
        lessonsName = [];
    static bool isFontDownloading;

    public static bool useBundling { get; set; } = Settings.GetFlag("UseBundling");
    static string DownloadFolder => Path.Combine(Settings.DataFolder, "AssetBundles");
    static string LessonsFolder => Path.Combine(DownloadFolder, getPlatform());

    public static string getPlatform() => OperatingSystem.IsWindows() ? "Windows" : "";

    public static string FontPath => Path.Combine(DownloadFolder, "shared_fonts" + FontExtension);

    // ---- lessons with downloadable drawings

    /// <summary>
    /// Derives the name for a lesson's files from the key of the lesson's name, and stores it. A suffix after the number is removed: "unit3_v2"
    /// becomes "unit3", but "lesson_211" stays. Characters that file names can't have are removed, too.
    /// </summary>
    public static void AddToLessonsNameList(int id, string name) =>
        lessonsName[id] = string.Concat(
            BundleNamePattern().Match(name).Value.Where(c => char.IsLetterOrDigit(c) || c is ' ' or '-' or '_')
        );

    [GeneratedRegex(@"^(\D*\d)?[^_]*")]
    private static partial Regex BundleNamePattern();

    public static void AddLessonURLToList(int id, string url) => lessonsURL[id] = url;

    public static string getFileDownloadURL(int id) => lessonsURL.GetValueOrDefault(id, "");

    public static List<string> getFilesNames(List<int> ids) => [.. ids.Where(lessonsName.ContainsKey).Select(id => lessonsName[id])];

    public static bool isDownloaded(int fileId) =>
        !useBundling || File.Exists(MarkerPathOf(fileId)) && File.Exists(ArchivePathIn(ReadFolderFromMarker(MarkerPathOf(fileId))));

    /// <summary>The path of a lesson's marker: a small text file with the name of the folder that contains the lesson's drawings.</summary>
    static string MarkerPathOf(int id) => Path.Combine(LessonsFolder, lessonsName.GetValueOrDefault(id, "") + MarkerExtension);

    const string MarkerExtension = ".txt";

    /// <summary>
    /// Stores the name and download address of a lesson's drawings. If the server no longer has changed drawings for the lesson, the program stops
    /// using the downloaded ones.
    /// </summary>
    public static void RegisterLesson(ArchiveRow lesson)
    {
        AddToLessonsNameList(lesson.LessonId, lesson.NameKey);
        AddLessonURLToList(lesson.LessonId, lesson.DownloadAddress);
        if (useBundling && !lesson.HasChanges && isDownloaded(lesson.LessonId))
            TryDelete(() => File.Delete(MarkerPathOf(lesson.LessonId)));
    }

    /// <summary>Whether the server has drawings for the lesson that this computer lacks or has in an older version.</summary>
    public static bool NeedsDownload(ArchiveRow lesson) =>
        useBundling
        && lesson.HasChanges
        && (!isDownloaded(lesson.LessonId) || Preferences.GetNumber(VersionKeyOf(lesson)) < lesson.Version);

    public static void SaveVersion(ArchiveRow lesson) => Preferences.Set(VersionKeyOf(lesson), lesson.Version);

    static string VersionKeyOf(ArchiveRow lesson) => $"{lessonsName[lesson.LessonId]}_{lesson.LessonId}";

    // ---- downloads

    public static void tryToDownloadAsset(
        int fileId,
        Action<double>? whileDownloadingCallback,
        Action? successtCallback,
        Action<string>? errorCallback
    ) =>
        tryToDownloadAsset(
            fileId,
            (progressShare, _) => whileDownloadingCallback?.Invoke(progressShare),
            _ => successtCallback?.Invoke(),
            errorCallback
        );

    public static void tryToDownloadAsset(
        int fileId,
        Action<double, int>? whileDownloadingCallback,
        Action<int>? resultCallback,
        Action<string>? errorCallback
    )
    {
        var coroutineOwner = AS_CoroutineCaller.Create();
        var (address, archivePath) = (
            getFileDownloadURL(fileId),
            Path.Combine(LessonsFolder, $"{Guid.NewGuid():N}{LessonArchive.FileExtension}")
        );
        coroutineOwner.StartTask(Download(address, archivePath, Http.RequestTimeout, LessonArchive.MaxBytes, ReportProgress, Finish));

        void ReportProgress(double share) => whileDownloadingCallback?.Invoke(share, fileId);
        void Finish(string? error)
        {
            AS_Methods.Destroy(coroutineOwner);
            error ??= InstallArchive(archivePath, address, MarkerPathOf(fileId));
            if (error == null)
            {
                resultCallback?.Invoke(fileId);
                return;
            }
            Log.Error($"Error When Trying To Dowmload This Bundle For Lesson id : {fileId}: {error}");
            errorCallback?.Invoke(error);
        }
    }

    /// <summary>
    /// Installs downloaded drawings in place of the old ones, after checking that they are complete. Returns an error message, or null.
    /// </summary>
    static string? InstallArchive(string archivePath, string address, string markerPath)
    {
        // the folder for the new drawings; if the installation fails, it is deleted below
        var folder = Path.ChangeExtension(archivePath, null);
        try
        {
            if (!LessonArchive.MatchesChecksum(address, archivePath))
                throw new InvalidDataException("The archive has changed on its way.");
            new ContentTables().ReplaceDrawings(ReadText(LessonArchive.Read(archivePath), LessonArchive.DrawingsFile));
            Directory.CreateDirectory(folder);
            File.Move(archivePath, ArchivePathIn(folder));
            var previousFolder = File.Exists(markerPath) ? ReadFolderFromMarker(markerPath) : "";
            File.WriteAllText(folder + ".new", Path.GetFileName(folder));
            File.Move(folder + ".new", markerPath, overwrite: true);
            // the folder with the old drawings is deleted below; but if a power cut has emptied the old marker,
            // previousFolder is the folder of all lessons, which must stay
            folder = previousFolder == Path.GetDirectoryName(markerPath) ? "" : previousFolder;
            return null;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return e.Message;
        }
        finally
        {
            TryDelete(() => File.Delete(archivePath));
            if (Directory.Exists(folder))
                TryDelete(() => Directory.Delete(folder, recursive: true));
        }
    }

    static string ReadText(Dictionary<string, byte[]> files, string name) => Encoding.UTF8.GetString(files[name]);

    /// <summary>The path of the ZIP file with a lesson's drawings. It is read without being unpacked to the disk.</summary>
    static string ArchivePathIn(string folder) => Path.Combine(folder, "lesson" + LessonArchive.FileExtension);

    static string ReadFolderFromMarker(string markerPath) =>
        Path.Combine(Path.GetDirectoryName(markerPath)!, Path.GetFileName(File.ReadAllText(markerPath)));

    /// <summary>Deletes a file or folder. A failure is only logged, because the program can continue with the leftover file.</summary>
    static void TryDelete(Action delete)
    {
        try
        {
            delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A download's files can't be removed: {e.Message}");
        }
    }

    /// <summary>Downloads the fonts if this computer lacks them or has an older version. A coroutine: the caller iterates over the result.</summary>
    public static IEnumerable<Wait> DownloadFontBundle(
        string url,
        string version,
        Action<double>? whileDownloadingCallback,
        Action<string>? resultCallback,
        Action<string>? errorCallback
    )
    {
        const string successMessage = "Font Download Success !";
        if (isFontDownloading || File.Exists(FontPath) && !ProgramVersion.IsOlder(Preferences.GetText(fontBundleVerKey), version))
        {
            resultCallback?.Invoke(successMessage);
            yield break;
        }
        isFontDownloading = true;
        try
        {
            string? error = null;
            var timeout = TimeSpan.FromMinutes(10);
            foreach (var wait in Download(url, FontPath, timeout, MaxFontBytes, whileDownloadingCallback, message => error = message))
                yield return wait;
            if (error == null)
                Preferences.Set(fontBundleVerKey, version);
            else
                Log.Error($"Error When Trying To Dowmload Font Bundle For URL : {url}: {error}");
            if (error == null)
                resultCallback?.Invoke(successMessage);
            else
                errorCallback?.Invoke(error);
        }
        finally
        {
            isFontDownloading = false; // reset in "finally", because the scene can end during the download
        }
    }

    /// <summary>
    /// The key of the text that explains a failed download. Problems with the disk have their own text, because users can free some space.
    /// </summary>
    public static string TermOfFailure(string error, string fallbackTerm) =>
        StorageErrorPattern().IsMatch(error) ? "LessonDownloadFailedMsg_5" : fallbackTerm;

    [GeneratedRegex(@"\b(ioexception|disk|full|storage|space)\b", RegexOptions.IgnoreCase)]
    private static partial Regex StorageErrorPattern();

    static IEnumerable<Wait> Download(
        string url,
        string path,
        TimeSpan timeout,
        long maxBytes,
        Action<double>? onProgress,
        Action<string?> onDone
    )
    {
        var progressShare = 0.0;
        var download = Http.Download(url, path, newShare => progressShare = newShare, timeout, maxBytes);
        do
        {
            onProgress?.Invoke(progressShare);
            yield return Wait.Frame;
        } while (!download.IsCompleted);
        onDone(download.Result);
    }

    // ---- using downloaded drawings

    static string loadedMarkers = "";

    /// <summary>
    /// Replaces built-in drawings by the downloaded ones. If several lessons contain the same drawing, the one downloaded last is used. Drawings made
    /// for another version of the program are ignored.
    /// </summary>
    public static void UseDownloadedDrawings()
    {
        FileInfo[] markers =
            useBundling && Directory.Exists(LessonsFolder)
                ? [.. new DirectoryInfo(LessonsFolder).GetFiles("*" + MarkerExtension).OrderBy(marker => marker.LastWriteTimeUtc)]
                : [];
        var currentMarkers = string.Join(' ', markers.Select(marker => $"{marker.FullName}:{marker.LastWriteTimeUtc.Ticks}"));
        if (currentMarkers == loadedMarkers)
            return;
        loadedMarkers = currentMarkers;
        var (drawings, pictureFiles) = (new ContentTables(), new Dictionary<string, byte[]>());
        foreach (var marker in markers)
            try
            {
                AddDrawings(ReadFolderFromMarker(marker.FullName));
            }
            catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                Log.Error($"{marker.Name}: a lesson's drawings can't be used.", e);
            }
        Terms.DownloadedDrawings = drawings;
        ImageCache.ReplaceImages(pictureFiles);

        void AddDrawings(string folder)
        {
            var archivePath = ArchivePathIn(folder);
            if (!File.Exists(archivePath))
                return;
            var files = LessonArchive.Read(archivePath);
            if (ReadText(files, LessonArchive.VersionFile) != ProgramVersion.Installed)
                return;
            drawings.ReplaceDrawings(ReadText(files, LessonArchive.DrawingsFile));
            foreach (
                var (name, content) in files.Where(file =>
                    file.Key.StartsWith(LessonArchive.PicturesFolder + "/", StringComparison.Ordinal)
                )
            )
                pictureFiles[Path.ChangeExtension(name, null)] = content;
        }
    }

    /// <summary>Creates the scene object of the picture or template with this name. Returns null if the name is unknown.</summary>
    public static SceneObject? Load(string name) => SceneTemplates.TryCreate(name);

    public static T? Load<T>(string name)
        where T : class => Load(name)?.Get<T>();
}
