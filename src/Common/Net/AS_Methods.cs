using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>Small helpers that all requests share.</summary>
public static partial class AS_Methods
{
    public const string fieldsSeparator = Separators.Field,
        fieldNameValueSeparator = Separators.NameValue,
        regSeparator = Separators.RecordField,
        regValueSeparator = Separators.RecordValue;

    public static void Log(string caller, LogLevel level, string message) => Runtime.Log.Write(level, $"{caller}: {Masked(message)}");

    public static void Destroy(AS_CoroutineCaller caller) => caller.Object.Detach(caller);

    public static string UppercaseFirst(string? text) => string.IsNullOrEmpty(text) ? "" : char.ToUpperInvariant(text[0]) + text[1..];

    /// <summary>Replies and records can hold enciphered or hashed passwords, which have no place in a log.</summary>
    public static string Masked(string text) => Secret().Replace(text, "•••");

    [GeneratedRegex("[A-Za-z0-9+/]{64,}={0,2}|[A-Za-z0-9+/]{43}=|[A-Za-z0-9+/]{22}==")]
    private static partial Regex Secret();

    /// <summary>The old form of passwords. Letters outside ASCII all become "?", so it tells Arabic passwords apart by their length only.</summary>
    public static string Hash(string password) => Convert.ToHexString(SHA512.HashData(Encoding.ASCII.GetBytes(password)));
}
