using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>Where the server's scripts lie: remembered, so that a start without the version service still finds them.</summary>
public static class AS_Credentials
{
    const string Key = "AS_PhpScriptsLocation";

    public static string phpScriptsLocation
    {
        get
        {
            if (!Preferences.Has(Key)) Preferences.Set(Key, Settings.Text("ScriptsAddress"));
            return Preferences.Text(Key);
        }
        set => Preferences.Set(Key, value);
    }
}

public static class AS_Preferences
{
    const string Key = "AS_AskUserForEmail";

    public static bool askUserForEmail
    {
        get
        {
            if (!Preferences.Has(Key)) Preferences.Set(Key, 0);
            return Preferences.Number(Key) != 0;
        }
        set => Preferences.Set(Key, value ? 1 : 0);
    }
    public const bool enablePasswordRecovery = true;
}

/// <summary>Small helpers that all requests share.</summary>
public static partial class AS_Methods
{
    public const string fieldsSeparator = Separators.Field, fieldNameValueSeparator = Separators.NameValue,
        regSeparator = Separators.RecordField, regValueSeparator = Separators.RecordValue;

    public static void Log(string caller, LogLevel level, string message) => Runtime.Log.Write(level, $"{caller}: {Masked(message)}");
    public static void Destroy(AS_CoroutineCaller caller) => caller.Object.Destroy();
    public static string UppercaseFirst(string? text) => string.IsNullOrEmpty(text) ? "" : char.ToUpperInvariant(text[0]) + text[1..];

    /// <summary>Replies and records can hold enciphered or hashed passwords, which have no place in a log.</summary>
    public static string Masked(string text) => Secret().Replace(text, "•••");
    [GeneratedRegex("[A-Za-z0-9+/]{64,}={0,2}|[A-Za-z0-9+/]{43}=|[A-Za-z0-9+/]{22}==")]
    private static partial Regex Secret();

    /// <summary>The old form of passwords. Letters outside ASCII all become "?", so it tells Arabic passwords apart by their length only.</summary>
    public static string Hash(string password) => Convert.ToHexString(SHA512.HashData(Encoding.ASCII.GetBytes(password)));
}

public static partial class AS_ErrorHandling
{
    public const string CouldNotConnect = "Error: Could not connect. Please try again later!";

    public static bool IsAnError(string text) => Request.Says(text, "error");

    /// <summary>What the user is told for a failure of the login and registration scripts.</summary>
    public static string HandleError(string text)
    {
        bool says(string words) => Request.Says(text, words);
        if (says("mysql"))
        {
            if (text.Contains("1062")) return TakenText(Column().Match(text) is { Success: true } match ? match.Groups[1].Value : "username");
            return says("could not find the specified email") ? "Error: Could not find an account with that email" : CouldNotConnect;
        }
        if (says("php"))
            return says("could not send") ? "Error: Could not email you a reset link - make sure this is a valid email or try again later." : CouldNotConnect;
        if (says("too many wrong passwords")) return "Error: Too many wrong passwords";
        return says("access denied") || says("connection refused") || says("destination host") || says("connect error (2002)") ? "DB_Error" : CouldNotConnect;
    }
    internal static string TakenText(string column) => "Error: There is an existing account with that " + AS_Methods.UppercaseFirst(column);

    [GeneratedRegex(@"accounts\.([a-zA-Z]+)")]
    private static partial Regex Column();
}
