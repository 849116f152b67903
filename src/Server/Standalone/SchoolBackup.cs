using System.Security.Cryptography;

namespace Vantoq.Server;

/// <summary>A backup: copies a school together with what makes it usable, also while a server answers its programs.</summary>
static class SchoolBackup
{
    /// <summary>Returns the new folder, which can take the data folder's place.</summary>
    public static string Make(ServerSettings settings, string target)
    {
        if (!SchoolDatabase.ExistsIn(settings.DataFolder))
            throw new FileNotFoundException($"There is no school in {settings.DataFolder}. If it lies elsewhere, add --DataFolder.");
        // a computer can have several schools, whose copies begin in the same second
        var folder = Path.Combine(
            Path.GetFullPath(target),
            $"school-{DateTime.Now:yyyyMMdd-HHmmss}-{RandomNumberGenerator.GetHexString(6, lowercase: true)}"
        );
        try
        {
            Fill(folder, settings);
        }
        catch
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true); // half a copy would be taken for a whole one
            throw;
        }
        return folder;
    }

    static void Fill(string folder, ServerSettings settings)
    {
        using (var db = new Database(SchoolDatabase.PathIn(settings.DataFolder), onlyReads: true))
            db.CopyTo(SchoolDatabase.PathIn(folder));
        string[] names =
        [
            CipherKeys.FileName,
            ServerSettings.CertificateName,
            ServerSettings.FileName,
            SchoolFiles.Font,
            settings.Certificate ?? "",
            settings.Logo,
            settings.AppleKeyFile,
            .. LessonArchives.FilesIn(settings.DataFolder),
        ];
        foreach (var file in names.Select(name => Path.GetFullPath(Path.Combine(settings.DataFolder, name))).Where(File.Exists))
        {
            var place = Path.GetRelativePath(settings.DataFolder, file);
            if (place.StartsWith("..", StringComparison.Ordinal) || Path.IsPathRooted(place))
                continue; // files outside the data folder are used where they are
            PrivateFile.Replace(Path.Combine(folder, place), File.ReadAllBytes(file));
        }
    }
}
