namespace Vantoq.Server;

/// <summary>
/// The folder for lessons' changed drawings, each lesson's archive under its name. Whoever looks after the questions puts them there, also while the
/// server runs; programs learn from the lessons' rows that there is something new.
/// </summary>
sealed class LessonArchives(string folder, Action<string> log)
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(30);
    readonly Lock guard = new();
    DateTime looked,
        touched;
    string? seen;

    public static string In(string dataFolder) => Path.Combine(dataFolder, "lessons");

    public static string[] FilesIn(string dataFolder) =>
        Directory.Exists(In(dataFolder)) ? Directory.GetFiles(In(dataFolder), "*" + LessonArchive.Ending) : [];

    /// <summary>The file name and checksum of each lesson's archive, if any of them has changed since the last call; otherwise null.</summary>
    public Dictionary<string, string>? News(DateTime now)
    {
        lock (guard)
        {
            // a new file changes its folder at once; one that is written over is found a little later
            var last = Directory.GetLastWriteTimeUtc(folder);
            if (last == touched && (now - looked).Duration() < pause)
                return null;
            (looked, touched) = (now, last);
            FileInfo[] files = Directory.Exists(folder) ? new DirectoryInfo(folder).GetFiles("*" + LessonArchive.Ending) : [];
            var stamp = string.Join(
                ' ',
                files.Select(file => $"{file.Name}:{file.LastWriteTimeUtc.Ticks}:{file.Length}").Order(StringComparer.Ordinal)
            );
            if (stamp == seen)
                return null;
            seen = stamp;
            return files
                .Where(IsOfUse)
                .ToDictionary(
                    file => Path.GetFileNameWithoutExtension(file.Name),
                    file => file.Name + LessonArchive.ChecksumOf(file.FullName)
                );
        }
    }

    /// <summary>Programs pass over drawings for another version, so nobody has to load them.</summary>
    bool IsOfUse(FileInfo file)
    {
        string fault;
        try
        {
            var version = LessonArchive.VersionOf(file.FullName);
            if (version == ProgramVersion.Installed)
                return true;
            fault = $"It was made for version {version} of the program.";
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            fault = e.Message;
        }
        log($"The archive {file.FullName} can't be used. {fault}");
        return false;
    }

    /// <summary>A lesson's version only grows, also in a school that was put back from a copy: programs take nothing that looks older.</summary>
    public static void Store(Database db, Dictionary<string, string> places, DateTime now)
    {
        var version = (int)(now - new DateTime(2020, 1, 1)).TotalMinutes;
        foreach (var lesson in db.Read($"SELECT id, name_key, bundle_file FROM lessons WHERE kind = {LessonKind.Lesson}"))
            if (places.GetValueOrDefault(lesson[1]) is var place && (place ?? "") != lesson[2])
                db.Run(
                    $"""
                    UPDATE lessons SET bundle_file = {place}, bundle_version = max(bundle_version + 1, {version}), bundle_forced = 1
                    WHERE id = {lesson.Number(0)}
                    """
                );
    }
}
