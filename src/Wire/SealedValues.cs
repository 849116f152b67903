using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Wire;

/// <summary>
/// Where an exam has the same numbers for all, these travel with its questions, and the result is often among them. So whoever reads along at home finds none there
/// without taking the program apart.
/// </summary>
public static class SealedValues
{
    const string Beginning = "sealed ";

    /// <summary>Asked again, the same attempt gets the same text.</summary>
    public static string Seal(string values, long attempt)
    {
        using var aes = CipherOf($"{attempt}", out var vector);
        return Beginning + Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(values), vector));
    }
    public static string Open(string text, string attempt)
    {
        if (!text.StartsWith(Beginning, StringComparison.Ordinal)) return text;
        using var aes = CipherOf(attempt, out var vector);
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(text[Beginning.Length..]), vector));
    }

    static Aes CipherOf(string attempt, out byte[] vector)
    {
        var derived = HKDF.DeriveKey(HashAlgorithmName.SHA256, Encoding.ASCII.GetBytes(attempt), outputLength: 48, info: "the numbers of an exam"u8.ToArray());
        vector = derived[32..];
        var aes = Aes.Create();
        aes.Key = derived[..32];
        return aes;
    }
}
