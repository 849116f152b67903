using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>
/// Downloads the shared fonts, and drawings of lessons that have changed since this program was built; <see cref="LessonArchive"/> describes the files.
/// Everything is built in as well: unless the settings turn downloads on, every lesson counts as downloaded.
/// </summary>
public static partial class AssetBundlesMgr
{
    public const string FontExtension = ".ttf",
        fontBundleVerKey = "FontBundleVersion";
    const int LargestFont = 100_000_000;
    static readonly Dictionary<int, string> lessonsURL = [],
        lessonsName = [];
    static bool isFontDownloading;

    public static bool useBundling { get; set; } = Settings.Flag("UseBundling");
    static string Folder => Path.Combine(Settings.DataFolder, "AssetBundles");
    static string LessonFolder => Path.Combine(Folder, getPlatform());

    public static string getPlatform() => OperatingSystem.IsWindows() ? "Windows" : "";

    public static string FontFile => Path.Combine(Folder, "shared_fonts" + FontExtension);

    // ---- which lessons have something to download

    /// <summary>
    /// A bundle is named like its lesson's term up to the first "_" behind the lesson's number: "unit3" for "unit3_v2", "lesson_211" as it is.
    /// The name becomes a file's, so only letters and digits stay.
    /// </summary>
    public static void AddToLessonsNameList(int id, string name) =>
        lessonsName[id] = string.Concat(BundleName().Match(name).Value.Where(c => char.IsLetterOrDigit(c) || c is ' ' or '-' or '_'));

    [GeneratedRegex(@"^(\D*\d)?[^_]*")]
    private static partial Regex BundleName();

    public static void AddLessonURLToList(int id, string url) => lessonsURL[id] = url;

    public static string getFileDownloadURL(int id) => lessonsURL.GetValueOrDefault(id, "");

    public static List<string> getFilesNames(List<int> ids) => [.. ids.Where(lessonsName.ContainsKey).Select(id => lessonsName[id])];

    public static bool isDownloaded(int fileId) =>
        !useBundling || File.Exists(Mark(fileId)) && File.Exists(ArchiveIn(FolderOf(Mark(fileId))));

    /// <summary>A small file that says in which folder a lesson's drawings lie.</summary>
    static string Mark(int id) => Path.Combine(LessonFolder, lessonsName.GetValueOrDefault(id, "") + MarkEnding);

    const string MarkEnding = ".txt";

    /// <summary>Notes what the server offers for a lesson. Drawings that it no longer offers are removed here, too.</summary>
    public static void Note(ArchiveRow lesson)
    {
        AddToLessonsNameList(lesson.Lesson, lesson.NameKey);
        AddLessonURLToList(lesson.Lesson, lesson.Address);
        if (useBundling && !lesson.IsThere && isDownloaded(lesson.Lesson))
            Remove(() => File.Delete(Mark(lesson.Lesson)));
    }

    /// <summary>The server has drawings that are missing here, or newer ones.</summary>
    public static bool IsNew(ArchiveRow lesson) =>
        useBundling && lesson.IsThere && (!isDownloaded(lesson.Lesson) || Preferences.Number(VersionKey(lesson)) < lesson.Version);

    public static void KeepVersion(ArchiveRow lesson) => Preferences.Set(VersionKey(lesson), lesson.Version);

    static string VersionKey(ArchiveRow lesson) => $"{lessonsName[lesson.Lesson]}_{lesson.Lesson}";

    // ---- downloads

    public static void tryToDownloadAsset(
        int fileId,
        Action<double>? whileDownloadingCallback,
        Action? successtCallback,
        Action<string>? errorCallback
    ) => tryToDownloadAsset(fileId, (share, _) => whileDownloadingCallback?.Invoke(share), _ => successtCallback?.Invoke(), errorCallback);

    public static void tryToDownloadAsset(
        int fileId,
        Action<double, int>? whileDownloadingCallback,
        Action<int>? resultCallback,
        Action<string>? errorCallback
    )
    {
        var host = AS_CoroutineCaller.Create();
        var (address, archive) = (getFileDownloadURL(fileId), Path.Combine(LessonFolder, $"{Guid.NewGuid():N}{LessonArchive.Ending}"));
        host.Run(Download(address, archive, Http.RequestTimeout, LessonArchive.Largest, Tell, End));

        void Tell(double share) => whileDownloadingCallback?.Invoke(share, fileId);
        void End(string? fault)
        {
            AS_Methods.Destroy(host);
            fault ??= Take(archive, address, Mark(fileId));
            if (fault == null)
            {
                resultCallback?.Invoke(fileId);
                return;
            }
            Log.Error($"Error When Trying To Dowmload This Bundle For Lesson id : {fileId}: {fault}");
            errorCallback?.Invoke(fault);
        }
    }

    /// <summary>Switches a lesson to its new drawings in one step, once they are complete and readable. Until then the old ones are used.</summary>
    static string? Take(string archive, string address, string mark)
    {
        var folder = Path.ChangeExtension(archive, null);
        try
        {
            if (!LessonArchive.Fits(address, archive))
                throw new InvalidDataException("The archive has changed on its way.");
            new ContentTables().Renew(TextIn(LessonArchive.Read(archive), LessonArchive.Drawings));
            Directory.CreateDirectory(folder);
            File.Move(archive, ArchiveIn(folder));
            var former = File.Exists(mark) ? FolderOf(mark) : "";
            File.WriteAllText(folder + ".new", Path.GetFileName(folder));
            File.Move(folder + ".new", mark, overwrite: true);
            // the old drawings are deleted below, but not the folder of all lessons, to which a mark leads that a power cut has emptied
            folder = former == Path.GetDirectoryName(mark) ? "" : former;
            return null;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return e.Message;
        }
        finally
        {
            Remove(() => File.Delete(archive));
            if (Directory.Exists(folder))
                Remove(() => Directory.Delete(folder, recursive: true));
        }
    }

    static string TextIn(Dictionary<string, byte[]> files, string name) => Encoding.UTF8.GetString(files[name]);

    /// <summary>The archive stays packed.</summary>
    static string ArchiveIn(string folder) => Path.Combine(folder, "lesson" + LessonArchive.Ending);

    static string FolderOf(string mark) => Path.Combine(Path.GetDirectoryName(mark)!, Path.GetFileName(File.ReadAllText(mark)));

    /// <summary>A file that can't be deleted only takes up room, so the failure is just logged.</summary>
    static void Remove(Action what)
    {
        try
        {
            what();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A download's files can't be removed: {e.Message}");
        }
    }

    /// <summary>Downloads the shared fonts if they are missing here or newer on the server, as a part of the caller's task.</summary>
    public static IEnumerable<Wait> DownloadFontBundle(
        string url,
        string version,
        Action<double>? whileDownloadingCallback,
        Action<string>? resultCallback,
        Action<string>? errorCallback
    )
    {
        const string done = "Font Download Success !";
        if (isFontDownloading || File.Exists(FontFile) && !ProgramVersion.IsOlder(Preferences.Text(fontBundleVerKey), version))
        {
            resultCallback?.Invoke(done);
            yield break;
        }
        isFontDownloading = true;
        try
        {
            string? fault = null;
            var limit = TimeSpan.FromMinutes(10);
            foreach (var wait in Download(url, FontFile, limit, LargestFont, whileDownloadingCallback, problem => fault = problem))
                yield return wait;
            if (fault == null)
                Preferences.Set(fontBundleVerKey, version);
            else
                Log.Error($"Error When Trying To Dowmload Font Bundle For URL : {url}: {fault}");
            if (fault == null)
                resultCallback?.Invoke(done);
            else
                errorCallback?.Invoke(fault);
        }
        finally
        {
            isFontDownloading = false; // also when the scene ends meanwhile
        }
    }

    /// <summary>The term for a failed download. A full disk has its own, because users can do something about it.</summary>
    public static string FailureTerm(string fault, string other) => StorageFault().IsMatch(fault) ? "LessonDownloadFailedMsg_5" : other;

    [GeneratedRegex(@"\b(ioexception|disk|full|storage|space)\b", RegexOptions.IgnoreCase)]
    private static partial Regex StorageFault();

    static IEnumerable<Wait> Download(string url, string file, TimeSpan limit, long most, Action<double>? progress, Action<string?> ended)
    {
        var share = 0.0;
        var download = Http.Download(url, file, now => share = now, limit, most);
        do
        {
            progress?.Invoke(share);
            yield return Wait.Frame;
        } while (!download.IsCompleted);
        ended(download.Result);
    }

    // ---- downloaded drawings take the place of those that are built in

    static string shown = "";

    /// <summary>
    /// Where lessons share a drawing, the one that was downloaded last counts, because the server has that one now. Drawings for another version of the
    /// program are passed over: a newer program has newer ones itself, and an older one may not know how to draw them.
    /// </summary>
    public static void UseDownloaded()
    {
        FileInfo[] marks =
            useBundling && Directory.Exists(LessonFolder)
                ? [.. new DirectoryInfo(LessonFolder).GetFiles("*" + MarkEnding).OrderBy(mark => mark.LastWriteTimeUtc)]
                : [];
        var now = string.Join(' ', marks.Select(mark => $"{mark.FullName}:{mark.LastWriteTimeUtc.Ticks}"));
        if (now == shown)
            return;
        shown = now;
        var (drawings, things) = (new ContentTables(), new Dictionary<string, byte[]>());
        foreach (var mark in marks)
            try
            {
                Add(FolderOf(mark.FullName));
            }
            catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                Log.Error($"{mark.Name}: a lesson's drawings can't be used.", e);
            }
        Terms.Renewed = drawings;
        Pictures.Renew(things);

        void Add(string folder)
        {
            var archive = ArchiveIn(folder);
            if (!File.Exists(archive))
                return;
            var files = LessonArchive.Read(archive);
            if (TextIn(files, LessonArchive.MadeFor) != ProgramVersion.Installed)
                return;
            drawings.Renew(TextIn(files, LessonArchive.Drawings));
            foreach (var (name, content) in files.Where(file => file.Key.StartsWith(LessonArchive.Things + "/", StringComparison.Ordinal)))
                things[Path.ChangeExtension(name, null)] = content;
        }
    }

    /// <summary>The picture or template of that name, or nothing, if there is none at all.</summary>
    public static SceneObject? Load(string name) => Resources.TryMake(name);

    public static T? Load<T>(string name)
        where T : class => Load(name)?.Get<T>();
}
