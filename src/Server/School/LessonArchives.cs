namespace Vantoq.Server;

/// <summary>
/// The folder for archives with a lesson's changed drawings. Each archive is named after its lesson. Archives can be added while the server runs;
/// the replies about lessons tell programs that a new archive exists.
/// </summary>
sealed class LessonArchives(string folder, Action<string> log)
{
    static readonly TimeSpan checkInterval = TimeSpan.FromSeconds(30);
    readonly Lock checkLock = new();
    DateTime checkedAt,
        folderChangedAt;
    string? previousStamp;

    public static string FolderIn(string dataFolder) => Path.Combine(dataFolder, "lessons");

    public static string[] FilesIn(string dataFolder) =>
        Directory.Exists(FolderIn(dataFolder)) ? Directory.GetFiles(FolderIn(dataFolder), "*" + LessonArchive.FileExtension) : [];

    /// <summary>Returns the file name and checksum of each lesson's archive, or null if none has changed since the last call.</summary>
    public Dictionary<string, string>? FindChanges(DateTime now)
    {
        lock (checkLock)
        {
            // adding a file changes the folder's time; overwriting a file doesn't, so the files themselves are also checked every 30 seconds
            var changedAt = Directory.GetLastWriteTimeUtc(folder);
            if (changedAt == folderChangedAt && (now - checkedAt).Duration() < checkInterval)
                return null;
            (checkedAt, folderChangedAt) = (now, changedAt);
            FileInfo[] files = Directory.Exists(folder) ? new DirectoryInfo(folder).GetFiles("*" + LessonArchive.FileExtension) : [];
            var currentStamp = string.Join(
                ' ',
                files.Select(file => $"{file.Name}:{file.LastWriteTimeUtc.Ticks}:{file.Length}").Order(StringComparer.Ordinal)
            );
            if (currentStamp == previousStamp)
                return null;
            previousStamp = currentStamp;
            return files
                .Where(IsUsable)
                .ToDictionary(
                    file => Path.GetFileNameWithoutExtension(file.Name),
                    file => file.Name + LessonArchive.ChecksumQueryOf(file.FullName)
                );
        }
    }

    /// <summary>Whether an archive was made for this version of the program. Programs ignore archives for other versions.</summary>
    bool IsUsable(FileInfo file)
    {
        string problem;
        try
        {
            var version = LessonArchive.VersionOf(file.FullName);
            if (version == ProgramVersion.Installed)
                return true;
            problem = $"It was made for version {version} of the program.";
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            problem = e.Message;
        }
        log($"The archive {file.FullName} can't be used. {problem}");
        return false;
    }

    /// <summary>
    /// Stores the archives' file names in the lessons' rows. A lesson's version only grows, even after a backup was restored, since programs ignore
    /// versions that look older.
    /// </summary>
    public static void Store(Database db, Dictionary<string, string> archiveFilesByLesson, DateTime now)
    {
        var version = (int)(now - new DateTime(2020, 1, 1)).TotalMinutes;
        foreach (var lesson in db.Query($"SELECT id, name_key, bundle_file FROM lessons WHERE kind = {LessonKind.Lesson}"))
            if (archiveFilesByLesson.GetValueOrDefault(lesson[1]) is var archive && (archive ?? "") != lesson[2])
                db.Execute(
                    $"""
                    UPDATE lessons SET bundle_file = {archive}, bundle_version = max(bundle_version + 1, {version}), bundle_forced = 1
                    WHERE id = {lesson.NumberAt(0)}
                    """
                );
    }
}
