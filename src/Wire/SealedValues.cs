using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Wire;

/// <summary>
/// An exam's questions travel with their numbers, and the result is often among these, or with what the numbers are drawn from: in another exam, which shows right
/// answers at once, it would draw the same. So whoever reads along at home can do nothing with either without taking the program apart.
/// </summary>
public static class SealedValues
{
    const string Beginning = "sealed ";

    /// <remarks>In digits and capitals from A to F: among other letters an "error" can come up by chance, which programs take for a failure.</remarks>
    /// <param name="key">The attempt's, by which its program also knows the server's receipt. So nothing opens in another attempt.</param>
    public static string Seal(string values, string key)
    {
        using var aes = CipherOf(key, out var vector);
        return Beginning + Convert.ToHexString(aes.EncryptCbc(Encoding.UTF8.GetBytes(values), vector));
    }
    public static string Open(string text, string key)
    {
        if (!text.StartsWith(Beginning, StringComparison.Ordinal)) return text;
        using var aes = CipherOf(key, out var vector);
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromHexString(text[Beginning.Length..]), vector));
    }

    static Aes CipherOf(string key, out byte[] vector)
    {
        var derived = HKDF.DeriveKey(HashAlgorithmName.SHA256, Encoding.ASCII.GetBytes(key), outputLength: 48, info: "the numbers of an exam"u8.ToArray());
        vector = derived[32..];
        var aes = Aes.Create();
        aes.Key = derived[..32];
        return aes;
    }
}
