namespace Vantoq.Common;

/// <summary>Enciphers remembered passwords with a key of this computer. The key for sending passwords wouldn't do, because everybody at the school has it.</summary>
public static class RememberedPassword
{
    const string Name = "password";

    /// <summary>Where no key can be kept, nothing is remembered.</summary>
    public static string Kept(string password)
    {
        try
        {
            return password == "" ? "" : EncryptedStore.Encrypted(password, Name);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"The password can't be remembered. {e.Message}");
            return "";
        }
    }

    /// <summary>The first release stored passwords enciphered as they are sent.</summary>
    public static string Read(string kept) => kept == "" ? "" : EncryptedStore.Decrypted(kept, Name) ?? AesEncryption.Decrypt(kept);
}
