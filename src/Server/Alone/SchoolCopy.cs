namespace Vantoq.Server;

/// <summary>Copies a school together with what makes it usable, also while a server answers its programs.</summary>
static class SchoolCopy
{
    /// <summary>Answers the new folder, which can take the data folder's place.</summary>
    public static string Make(ServerSettings settings, string place)
    {
        if (!SchoolFile.IsIn(settings.DataFolder)) throw new FileNotFoundException($"There is no school in {settings.DataFolder}.");
        var folder = Path.Combine(Path.GetFullPath(place), $"school-{DateTime.Now:yyyyMMdd-HHmmss}");
        using (var db = new Database(SchoolFile.In(settings.DataFolder), onlyReads: true)) db.CopyTo(SchoolFile.In(folder));
        foreach (var name in new[] { CipherKeys.FileName, ServerSettings.CertificateName, ServerSettings.FileName, settings.Logo })
        {
            var file = Path.Combine(settings.DataFolder, name);
            if (Path.GetFileName(name) != name || !File.Exists(file)) continue; // a logo elsewhere is found there again
            using var copy = PrivateFile.Create(Path.Combine(folder, name));
            copy.Write(File.ReadAllBytes(file));
        }
        return folder;
    }
}
