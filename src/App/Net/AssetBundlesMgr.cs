using System.IO.Compression;
using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>
/// Pictures of lessons that the server offers for download, and the shared fonts. Everything is built in as well, so this starts
/// switched off: then every lesson counts as downloaded. A lesson's archive holds pictures (SVG) by the names that questions use.
/// </summary>
public static partial class AssetBundlesMgr
{
    public const string Extension = ".svg", FontExtension = ".ttf", fontBundleVerKey = "FontBundleVersion";
    static readonly Dictionary<int, string> lessonsURL = [], lessonsName = [];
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
    public static void AddToLessonsNameList(int id, string name)
        => lessonsName[id] = string.Concat(BundleName().Match(name).Value.Where(c => char.IsLetterOrDigit(c) || c is ' ' or '-' or '_'));
    [GeneratedRegex(@"^(\D*\d)?[^_]*")]
    private static partial Regex BundleName();
    public static void AddLessonURLToList(int id, string url) => lessonsURL[id] = url;
    public static string getFileDownloadURL(int id) => lessonsURL.GetValueOrDefault(id, "");
    public static List<string> getFilesNames(List<int> ids) => [.. ids.Where(lessonsName.ContainsKey).Select(id => lessonsName[id])];
    public static bool isDownloaded(int fileId) => !useBundling || File.Exists(Marker(fileId));
    static string Marker(int id) => Path.Combine(LessonFolder, lessonsName.GetValueOrDefault(id, "") + ".txt");

    // ---- downloads

    public static void tryToDownloadAsset(int fileId, Action<double>? whileDownloadingCallback, Action? successtCallback, Action<string>? errorCallback)
        => tryToDownloadAsset(fileId, (share, _) => whileDownloadingCallback?.Invoke(share), _ => successtCallback?.Invoke(), errorCallback);
    public static void tryToDownloadAsset(int fileId, Action<double, int>? whileDownloadingCallback, Action<int>? resultCallback, Action<string>? errorCallback)
    {
        var host = AS_CoroutineCaller.Create();
        var archive = Path.Combine(LessonFolder, lessonsName.GetValueOrDefault(fileId, "").ToLowerInvariant() + ".zip");
        host.Run(Download(getFileDownloadURL(fileId), archive, Http.Patience, share => whileDownloadingCallback?.Invoke(share, fileId), fault =>
        {
            AS_Methods.Destroy(host);
            fault ??= Unpack(archive, Marker(fileId));
            if (fault == null) { resultCallback?.Invoke(fileId); return; }
            Log.Error($"Error When Trying To Dowmload This Bundle For Lesson id : {fileId}: {fault}");
            errorCallback?.Invoke(fault);
        }));
    }
    /// <summary>The mark that a lesson is there comes last. Entries that would leave the folder are refused by the framework.</summary>
    static string? Unpack(string archive, string marker)
    {
        try
        {
            ZipFile.ExtractToDirectory(archive, Path.GetDirectoryName(archive)!, overwriteFiles: true);
            File.Delete(archive);
            File.WriteAllText(marker, "");
            return null;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException) { return e.Message; }
    }

    /// <summary>Gets the shared fonts if they are newer than the stored ones, or missing. For a task of the caller.</summary>
    public static IEnumerable<Wait> DownloadFontBundle(string url, string version, Action<double>? whileDownloadingCallback, Action<string>? resultCallback,
        Action<string>? errorCallback)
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
            foreach (var wait in Download(url, FontFile, TimeSpan.FromMinutes(10), whileDownloadingCallback, problem => fault = problem)) yield return wait;
            if (fault == null) Preferences.Set(fontBundleVerKey, version);
            else Log.Error($"Error When Trying To Dowmload Font Bundle For URL : {url}: {fault}");
            if (fault == null) resultCallback?.Invoke(done); else errorCallback?.Invoke(fault);
        }
        finally { isFontDownloading = false; } // also when the scene ends meanwhile
    }

    static IEnumerable<Wait> Download(string url, string file, TimeSpan limit, Action<double>? progress, Action<string?> ended)
    {
        var share = 0.0;
        var download = Http.Download(url, file, now => share = now, limit);
        while (!download.IsCompleted)
        {
            progress?.Invoke(share);
            yield return Wait.Frame;
        }
        ended(download.Result);
    }

    // ---- looking things up

    /// <summary>The picture or template of that name: from the downloaded ones if there is one, else a built-in. Nothing, if there is none at all.</summary>
    public static SceneObject? Load(string name)
    {
        var file = Path.Combine(LessonFolder, name[(name.LastIndexOf('/') + 1)..].ToLowerInvariant());
        return useBundling && lessonsName.Count > 0 && File.Exists(file + Extension) ? new Picture(name) { Source = file } : Resources.TryMake(name);
    }
    public static T? Load<T>(string name) where T : class => Load(name)?.Get<T>();
}
