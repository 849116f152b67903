namespace Vantoq.Common;

/// <summary>
/// A secret by which the school's server recognises this computer. If too many wrong passwords block an account, its owner can still sign in on a
/// computer that he has used before.
/// </summary>
static class ComputerIdentity
{
    static (string Path, string Secret) cached;

    /// <summary>
    /// The secret, which is stored in a file; empty if the file can't be read or written. The server then treats this computer as a new one.
    /// </summary>
    public static string Secret
    {
        get
        {
            var path = Path.Combine(Settings.DataFolder, "computer.key");
            if (cached.Path != path)
                cached = (path, ReadSecret(path));
            return cached.Secret;
        }
    }

    static string ReadSecret(string path)
    {
        try
        {
            return CipherKeys.ReadOrCreate(path, 32)[0];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"What tells this computer from others can't be kept. {e.Message}");
            return "";
        }
    }
}
