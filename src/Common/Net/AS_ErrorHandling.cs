using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>Recognises errors in the server's replies, and converts them into messages for the user.</summary>
public static partial class AS_ErrorHandling
{
    public const string CouldNotConnect = "Error: Could not connect. Please try again later!";

    public const string TooManyTries = "Error: Too many wrong passwords";

    public static bool IsTooManyTries(string text) => Request.ContainsIgnoringCase(text, RefusalReasons.TooManyPasswords);

    public static bool IsAnError(string text) => Request.ContainsIgnoringCase(text, "error");

    /// <summary>Converts an error of the scripts for logging in, registering and resetting passwords into a message for the user.</summary>
    public static string HandleError(string text)
    {
        bool Contains(string words) => Request.ContainsIgnoringCase(text, words);
        if (Contains("mysql"))
        {
            // the database's error number for a duplicate value
            if (text.Contains("1062"))
                return AlreadyTakenMessage(ColumnPattern().Match(text) is { Success: true } match ? match.Groups[1].Value : "username");
            return Contains("could not find the specified email") ? "Error: Could not find an account with that email" : CouldNotConnect;
        }
        if (Contains("php"))
            return Contains("could not send")
                ? "Error: Could not email you a reset link - make sure this is a valid email or try again later."
                : CouldNotConnect;
        if (IsTooManyTries(text))
            return TooManyTries;
        if (Contains("access denied") || Contains("connection refused") || Contains("destination host") || Contains("connect error (2002)"))
            return "DB_Error";
        return RefusalTexts.IsRefusal("error: " + text) ? "error: " + text : CouldNotConnect;
    }

    public static string AlreadyTakenMessage(string column) =>
        "Error: There is an existing account with that " + AS_Methods.UppercaseFirst(column);

    /// <summary>The column in a database error, such as "username" in "accounts.username".</summary>
    [GeneratedRegex(@"accounts\.([a-zA-Z]+)")]
    private static partial Regex ColumnPattern();
}
