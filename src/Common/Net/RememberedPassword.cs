namespace Vantoq.Common;

/// <summary>Passwords in the preferences, under this computer's own key: everybody at the school has those under which passwords travel.</summary>
public static class RememberedPassword
{
    const string Name = "password";

    /// <summary>Where no key can be kept, nothing is remembered.</summary>
    public static string Kept(string password)
    {
        try
        {
            return password == "" ? "" : SafeKeeping.Sealed(password, Name);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"The password can't be remembered. {e.Message}");
            return "";
        }
    }

    /// <summary>The first release kept them in the form in which they travel.</summary>
    public static string Read(string kept) => kept == "" ? "" : SafeKeeping.Unsealed(kept, Name) ?? AesEncryption.Decrypt(kept);
}
