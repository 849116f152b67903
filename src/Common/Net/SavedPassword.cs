namespace Vantoq.Common;

/// <summary>
/// Encrypts saved passwords with a key that only this computer has. The key for sending passwords isn't safe enough, since every program at the
/// school has it.
/// </summary>
public static class SavedPassword
{
    const string EncryptionName = "password";

    /// <summary>Encrypts a password. Returns "" if this computer can't store a key, so that the password isn't saved.</summary>
    public static string Encrypt(string password)
    {
        try
        {
            return password == "" ? "" : EncryptedStore.EncryptToText(password, EncryptionName);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"The password can't be remembered. {e.Message}");
            return "";
        }
    }

    /// <summary>
    /// Decrypts a saved password. Passwords saved by the program's first release are encrypted with the key for sending passwords, so that key is
    /// tried second.
    /// </summary>
    public static string Decrypt(string encrypted) =>
        encrypted == "" ? "" : EncryptedStore.DecryptFromText(encrypted, EncryptionName) ?? AesEncryption.Decrypt(encrypted);
}
