namespace Vantoq.Common;

/// <summary>
/// Tells the school's server that somebody comes from a computer on which he has signed in before. There he gets in with the right password,
/// however many wrong ones others are typing elsewhere.
/// </summary>
static class ThisComputer
{
    static (string File, string Proof) known;

    /// <summary>Nothing, where no file can be kept; the server then takes it for a new one.</summary>
    public static string Proof
    {
        get
        {
            var file = Path.Combine(Settings.DataFolder, "computer.key");
            if (known.File != file)
                known = (file, Read(file));
            return known.Proof;
        }
    }

    static string Read(string file)
    {
        try
        {
            return CipherKeys.Read(file, 32)[0];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"What tells this computer from others can't be kept. {e.Message}");
            return "";
        }
    }
}
