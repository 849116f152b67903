namespace Vantoq.Server;

/// <summary>What programs load from this server by its name: the school's logo, archives of lessons, and what comes with the content.</summary>
sealed class SchoolFiles(string contentFolder, string lessonsFolder, string? logo)
{
    const string OwnLogo = "logo";

    /// <summary>A font that programs use beside their own; it lies in the data folder.</summary>
    public const string Font = "shared_fonts.ttf";

    /// <summary>The file's name in a statement about a school "s": what the settings name comes first.</summary>
    public FormattableString Logo => $"iif(s.id IS NULL, NULL, coalesce({(logo == null ? null : OwnLogo)}, s.logo_file))";

    /// <summary>A newer file has a higher one.</summary>
    public string FontVersion => Find(Font) is { } file ? $"{File.GetLastWriteTimeUtc(file):yyyy.M.d.H.m.s}" : "1.0";

    /// <summary>Where it lies, or nothing. Names that lead elsewhere have no file.</summary>
    public string? Find(string name)
    {
        if (Path.GetFileName(name) != name || name.StartsWith('.'))
            return null;
        var folder =
            name == Font ? Path.GetDirectoryName(lessonsFolder)!
            : name.EndsWith(LessonArchive.Ending, StringComparison.Ordinal) ? lessonsFolder
            : contentFolder;
        var file = logo != null && name == OwnLogo ? logo : Path.Combine(folder, name);
        return File.Exists(file) ? file : null;
    }
}
