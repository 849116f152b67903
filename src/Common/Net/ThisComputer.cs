namespace Vantoq.Common;

/// <summary>
/// A secret by which the school's server recognises this computer. Users who have signed in here before get in with the right password, however many
/// wrong ones others are typing elsewhere.
/// </summary>
static class ThisComputer
{
    static (string File, string Proof) known;

    /// <summary>Empty if no file can be stored; the server then takes this computer for a new one.</summary>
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
