using System.Security.Cryptography;

namespace Vantoq.Server;

/// <summary>Backs up a school: its database, keys, settings and other files. This also works while the server runs.</summary>
static class SchoolBackup
{
    /// <summary>
    /// Creates a backup in a new folder, and returns the folder's path. To restore the backup, replace the data folder by this folder.
    /// </summary>
    public static string Create(ServerSettings settings, string targetFolder)
    {
        if (!SchoolDatabase.ExistsIn(settings.DataFolder))
            throw new FileNotFoundException($"There is no school in {settings.DataFolder}. If it lies elsewhere, add --DataFolder.");
        // a random part makes the name unique, since the backups of several schools can begin in the same second
        var backupFolder = Path.Combine(
            Path.GetFullPath(targetFolder),
            $"school-{DateTime.Now:yyyyMMdd-HHmmss}-{RandomNumberGenerator.GetHexString(6, lowercase: true)}"
        );
        try
        {
            CopyFiles(backupFolder, settings);
        }
        catch
        {
            if (Directory.Exists(backupFolder))
                Directory.Delete(backupFolder, recursive: true); // deletes an incomplete backup, since somebody could take it for a complete one
            throw;
        }
        return backupFolder;
    }

    static void CopyFiles(string backupFolder, ServerSettings settings)
    {
        using (var db = new Database(SchoolDatabase.PathIn(settings.DataFolder), isReadOnly: true))
            db.CopyTo(SchoolDatabase.PathIn(backupFolder));
        string[] fileNames =
        [
            CipherKeys.FileName,
            ServerSettings.CertificateFileName,
            ServerSettings.FileName,
            SchoolFiles.FontName,
            settings.CertificateFile ?? "",
            settings.LogoSetting,
            settings.AppleKeyFile,
            .. LessonArchives.FilesIn(settings.DataFolder),
        ];
        foreach (var file in fileNames.Select(name => Path.GetFullPath(Path.Combine(settings.DataFolder, name))).Where(File.Exists))
        {
            var relativePath = Path.GetRelativePath(settings.DataFolder, file);
            if (relativePath.StartsWith("..", StringComparison.Ordinal) || Path.IsPathRooted(relativePath))
                continue; // files outside the data folder aren't copied: the settings keep pointing to them
            PrivateFile.WriteAtomically(Path.Combine(backupFolder, relativePath), File.ReadAllBytes(file));
        }
    }
}
