using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Wire;

/// <summary>
/// Encrypts the passwords that the program sends to the server. Both have the same keys, and equal passwords give equal cipher texts.
/// </summary>
public static class AesEncryption
{
    sealed record KeySet(byte[] Key, byte[] InitialisationVector);

    static KeySet? accountKeys,
        childKeys;

    /// <summary>
    /// Raised with a message for the log if a text can't be decrypted as a password: the first event for accounts, the second for children.
    /// </summary>
    public static event Action<string>? OnInformation,
        OnError;
    const string OldHashMessage = "The Account Password still using hash (old encryption)!";

    /// <summary>Sets the keys for accounts and for children. A key has 32 ASCII characters, an initialisation vector 16.</summary>
    public static void UseKeys(string accountKey, string accountVector, string childKey, string childVector) =>
        (accountKeys, childKeys) = (CreateKeySet(accountKey, accountVector), CreateKeySet(childKey, childVector));

    static KeySet CreateKeySet(string key, string initialisationVector) =>
        key.Length == 32 && initialisationVector.Length == 16 && Ascii.IsValid(key) && Ascii.IsValid(initialisationVector)
            ? new(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(initialisationVector))
            : throw new ArgumentException("A cipher key has 32 ASCII characters and its vector 16.");

    public static string Encrypt(string plainText) => EncryptWith(plainText, accountKeys);

    public static string EncryptChildPass(string plainText) => EncryptWith(plainText, childKeys);

    /// <summary>Decrypts an account's password. A text that is no cipher text gives "".</summary>
    public static string Decrypt(string cipherText)
    {
        try
        {
            return DecryptWith(cipherText, accountKeys);
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            OnInformation?.Invoke(OldHashMessage);
            return "";
        }
    }

    /// <summary>
    /// Decrypts a child's password. A text that isn't Base64 throws a <see cref="FormatException"/>, any other invalid text gives "".
    /// </summary>
    public static string DecryptChildPass(string cipherText)
    {
        try
        {
            return DecryptWith(cipherText, childKeys);
        }
        catch (CryptographicException)
        {
            OnError?.Invoke(OldHashMessage);
            return "";
        }
    }

    static string EncryptWith(string plainText, KeySet? keys)
    {
        using var aes = CreateCipher(keys);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), keys!.InitialisationVector));
    }

    static string DecryptWith(string cipherText, KeySet? keys)
    {
        using var aes = CreateCipher(keys);
        // a text with blanks is no cipher text, although Convert.FromBase64String would accept it
        if (cipherText.Any(char.IsWhiteSpace))
            throw new FormatException("A cipher text holds no blanks.");
        var text = Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(cipherText), keys!.InitialisationVector));
        // removes a byte order mark, which is no part of the password
        return text.StartsWith('\uFEFF') ? text[1..] : text;
    }

    static Aes CreateCipher(KeySet? keys)
    {
        var aes = Aes.Create();
        aes.Key = (keys ?? throw new InvalidOperationException("The password cipher has no keys yet.")).Key;
        return aes;
    }
}
