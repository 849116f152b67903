namespace Vantoq.Server;

/// <summary>
/// The files that programs load from this server: the school's logo, a font, lessons' archives, and files that come with the content.
/// </summary>
sealed class SchoolFiles(string contentFolder, string archiveFolder, string? logoFile)
{
    const string ConfiguredLogoName = "logo";

    /// <summary>The file name of a font that programs use in addition to their own. The file lies in the data folder.</summary>
    public const string FontName = "shared_fonts.ttf";

    /// <summary>
    /// An SQL expression for a school "s": the name under which programs load its logo. A logo in the server's settings replaces the logo in the
    /// database.
    /// </summary>
    public FormattableString LogoNameExpression =>
        $"iif(s.id IS NULL, NULL, coalesce({(logoFile == null ? null : ConfiguredLogoName)}, s.logo_file))";

    /// <summary>The font's version, such as "2025.3.9.14.5.0". It is the time of the file, so a newer file has a higher version.</summary>
    public string FontVersion => Find(FontName) is { } file ? $"{File.GetLastWriteTimeUtc(file):yyyy.M.d.H.m.s}" : "1.0";

    /// <summary>Returns the path of a file, or null if it doesn't exist. A name that contains a folder is never found.</summary>
    public string? Find(string name)
    {
        if (Path.GetFileName(name) != name || name.StartsWith('.'))
            return null;
        var folder =
            name == FontName ? Path.GetDirectoryName(archiveFolder)!
            : name.EndsWith(LessonArchive.FileExtension, StringComparison.Ordinal) ? archiveFolder
            : contentFolder;
        var file = logoFile != null && name == ConfiguredLogoName ? logoFile : Path.Combine(folder, name);
        return File.Exists(file) ? file : null;
    }
}
