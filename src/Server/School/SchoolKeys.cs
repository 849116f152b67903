namespace Vantoq.Server;

/// <summary>The keys under which passwords travel between programs and their server. Nothing that the school keeps needs them.</summary>
public static class SchoolKeys
{
    /// <summary>The keys in a data folder. Lost or damaged ones are replaced by new ones, which the school's programs then need, too.</summary>
    public static string[] Of(string dataFolder)
    {
        try
        {
            return CipherKeys.Of(dataFolder);
        }
        catch (InvalidDataException)
        {
            var file = FileIn(dataFolder);
            File.Move(file, file + ".damaged", overwrite: true);
            return CipherKeys.Of(dataFolder);
        }
    }

    static string FileIn(string dataFolder) => Path.Combine(dataFolder, CipherKeys.FileName);

    /// <summary>
    /// The error for a school of the first release that lacks its keys, without which its passwords can't be read. Says where they may still be found.
    /// </summary>
    internal static SchoolDatabaseException Missing(string dataFolder)
    {
        var forPrograms = ClientSettings.FileIn(dataFolder);
        var help = $"The keys of the school's passwords are missing, so nobody could sign in. Put back a copy of {FileIn(dataFolder)}.";
        if (File.Exists(forPrograms))
            help +=
                $" They also stand in {forPrograms}: copy Key, IV, Key2 and IV2 from there into {Path.Combine(dataFolder, ServerSettings.FileName)}.";
        return new(
            SchoolDatabaseException.LacksKeys,
            $"{help} Without any copy, begin a new school: move away {SchoolDatabase.FileNamesIn(dataFolder)}."
        );
    }
}
