using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>Helper methods for requests: logging, hashing passwords, and reading and writing account records.</summary>
public static partial class AS_Methods
{
    public const string fieldsSeparator = Separators.Field,
        fieldNameValueSeparator = Separators.NameValue,
        regSeparator = Separators.RecordField,
        regValueSeparator = Separators.RecordNameValue;

    public static void Log(string caller, LogLevel level, string message) => Runtime.Log.Write(level, $"{caller}: {MaskSecrets(message)}");

    public static void Destroy(AS_CoroutineCaller caller) => caller.Owner.Detach(caller);

    public static string UppercaseFirst(string? text) => string.IsNullOrEmpty(text) ? "" : char.ToUpperInvariant(text[0]) + text[1..];

    /// <summary>Replaces encrypted and hashed passwords in a text for the log by "•••".</summary>
    public static string MaskSecrets(string text) => SecretPattern().Replace(text, "•••");

    /// <summary>Texts that look like encrypted or hashed passwords: Base64 of 16, 32, 48 or more bytes, or long hexadecimal hashes.</summary>
    [GeneratedRegex("[A-Za-z0-9+/]{64,}={0,2}|[A-Za-z0-9+/]{43}=|[A-Za-z0-9+/]{22}==")]
    private static partial Regex SecretPattern();

    /// <summary>
    /// Hashes a password in the old format. Arabic letters all become "?" first, so Arabic passwords of the same length have the same hash.
    /// </summary>
    public static string Hash(string password) => Convert.ToHexString(SHA512.HashData(Encoding.ASCII.GetBytes(password)));
}
