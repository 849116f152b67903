using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Wire;

/// <summary>Encrypts passwords on their way between program and server, which use the same keys. The same password always gives the same text.</summary>
public static class AesEncryption
{
    sealed record KeySet(byte[] Key, byte[] Vector);

    static KeySet? account,
        child;

    /// <summary>Raised for a stored value that is no cipher text. The message never contains the value.</summary>
    public static event Action<string>? Information,
        Error;
    const string OldForm = "The Account Password still using hash (old encryption)!";

    /// <summary>Keys have 32 ASCII characters, vectors 16.</summary>
    public static void UseKeys(string key, string iv, string key2, string iv2) => (account, child) = (Set(key, iv), Set(key2, iv2));

    static KeySet Set(string key, string iv) =>
        key.Length == 32 && iv.Length == 16 && Ascii.IsValid(key) && Ascii.IsValid(iv)
            ? new(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(iv))
            : throw new ArgumentException("A cipher key has 32 ASCII characters and its vector 16.");

    public static string Encrypt(string plainText) => Encipher(plainText, account);

    public static string EncryptChildPass(string plainText) => Encipher(plainText, child);

    /// <summary>The password, or "" for what is no cipher text.</summary>
    public static string Decrypt(string cipherText)
    {
        try
        {
            return Decipher(cipherText, account);
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            Information?.Invoke(OldForm);
            return "";
        }
    }

    /// <summary>A child's password; a text that isn't Base64 is the caller's mistake.</summary>
    public static string DecryptChildPass(string cipherText)
    {
        try
        {
            return Decipher(cipherText, child);
        }
        catch (CryptographicException)
        {
            Error?.Invoke(OldForm);
            return "";
        }
    }

    static string Encipher(string plainText, KeySet? keys)
    {
        using var aes = CipherOf(keys);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), keys!.Vector));
    }

    static string Decipher(string cipherText, KeySet? keys)
    {
        using var aes = CipherOf(keys);
        // the framework would skip blanks
        if (cipherText.Any(char.IsWhiteSpace))
            throw new FormatException("A cipher text holds no blanks.");
        var text = Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(cipherText), keys!.Vector));
        return text.StartsWith('\uFEFF') ? text[1..] : text;
    }

    static Aes CipherOf(KeySet? keys)
    {
        var aes = Aes.Create();
        aes.Key = (keys ?? throw new InvalidOperationException("The password cipher has no keys yet.")).Key;
        return aes;
    }
}
