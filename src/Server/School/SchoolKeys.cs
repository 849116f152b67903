namespace Vantoq.Server;

/// <summary>
/// The keys of a school's passwords. They are made with the school and never again beside it: with new ones nobody could sign in,
/// and they would take the place of the last copy.
/// </summary>
public static class SchoolKeys
{
    public static string[] Of(string dataFolder)
    {
        if (!SchoolFile.IsIn(dataFolder)) return CipherKeys.Of(dataFolder);
        try { return File.Exists(Path.Combine(dataFolder, CipherKeys.FileName)) ? CipherKeys.Of(dataFolder) : throw Missing(dataFolder); }
        catch (InvalidDataException e) { throw Missing(dataFolder, e); }
    }

    /// <summary>Says where they may still be found.</summary>
    internal static SchoolFileException Missing(string dataFolder, Exception? cause = null)
    {
        string In(string file) => Path.Combine(dataFolder, file);
        var forPrograms = WayForPrograms.FileIn(dataFolder);
        var help = $"The keys of the school's passwords are missing, so nobody could sign in. Put back a copy of {In(CipherKeys.FileName)}.";
        if (File.Exists(forPrograms)) help += $" They also stand in {forPrograms}: copy Key, IV, Key2 and IV2 from there into {In(ServerSettings.FileName)}.";
        return new(SchoolFileException.LacksKeys, $"{help} Without any copy, begin a new school: move away {SchoolFile.AllIn(dataFolder)}.", cause);
    }
}
