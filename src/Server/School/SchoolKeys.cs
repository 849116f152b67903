namespace Vantoq.Server;

/// <summary>
/// The keys that encrypt passwords on their way from programs to the server. Passwords that the program's first release stored also need them.
/// </summary>
public static class SchoolKeys
{
    /// <summary>
    /// Reads the keys in a data folder. If the keys are lost or damaged, creates new ones, which then have to be copied to the school's programs,
    /// too.
    /// </summary>
    public static string[] ReadOrReplace(string dataFolder)
    {
        try
        {
            return CipherKeys.ReadPasswordKeys(dataFolder);
        }
        catch (InvalidDataException)
        {
            var file = PathIn(dataFolder);
            File.Move(file, file + ".damaged", overwrite: true);
            return CipherKeys.ReadPasswordKeys(dataFolder);
        }
    }

    static string PathIn(string dataFolder) => Path.Combine(dataFolder, CipherKeys.FileName);

    /// <summary>
    /// Returns the error for a school whose keys are missing. The first release stored passwords that can't be read without the keys. The message
    /// says where the keys may still be found.
    /// </summary>
    internal static SchoolDatabaseException MissingKeysError(string dataFolder)
    {
        var clientSettingsFile = ClientSettings.PathIn(dataFolder);
        var help = $"The keys of the school's passwords are missing, so nobody could sign in. Put back a copy of {PathIn(dataFolder)}.";
        if (File.Exists(clientSettingsFile))
            help +=
                $" They also stand in {clientSettingsFile}: copy Key, IV, Key2 and IV2 from there into {Path.Combine(dataFolder, ServerSettings.FileName)}.";
        return new(
            SchoolDatabaseException.LacksKeys,
            $"{help} Without any copy, begin a new school: move away {SchoolDatabase.FileNamesIn(dataFolder)}."
        );
    }
}
