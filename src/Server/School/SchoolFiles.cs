namespace Vantoq.Server;

/// <summary>What programs load from this server by its name: the school's logo, archives of lessons, and what comes with the content.</summary>
sealed class SchoolFiles(string contentFolder, string lessonsFolder, string? logo)
{
    const string OwnLogo = "logo";

    /// <summary>The file's name in a statement about a school "s": what the settings name comes first.</summary>
    public FormattableString Logo => $"iif(s.id IS NULL, NULL, coalesce({(logo == null ? null : OwnLogo)}, s.logo_file))";

    /// <summary>Where it lies, or nothing. Names that lead elsewhere have no file.</summary>
    public string? Find(string name)
    {
        if (Path.GetFileName(name) != name || name.StartsWith('.')) return null;
        var folder = name.EndsWith(LessonArchive.Ending, StringComparison.Ordinal) ? lessonsFolder : contentFolder;
        var file = logo != null && name == OwnLogo ? logo : Path.Combine(folder, name);
        return File.Exists(file) ? file : null;
    }
}
