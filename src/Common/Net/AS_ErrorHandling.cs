using System.Text.RegularExpressions;

namespace Vantoq.Common;

public static partial class AS_ErrorHandling
{
    public const string CouldNotConnect = "Error: Could not connect. Please try again later!";

    public const string TooManyTries = "Error: Too many wrong passwords";

    public static bool AreTooManyTries(string text) => Request.Says(text, Reasons.TooManyPasswords);

    public static bool IsAnError(string text) => Request.Says(text, "error");

    /// <summary>What the user is told for a failure of the login and registration scripts.</summary>
    public static string HandleError(string text)
    {
        bool says(string words) => Request.Says(text, words);
        if (says("mysql"))
        {
            if (text.Contains("1062"))
                return TakenText(Column().Match(text) is { Success: true } match ? match.Groups[1].Value : "username");
            return says("could not find the specified email") ? "Error: Could not find an account with that email" : CouldNotConnect;
        }
        if (says("php"))
            return says("could not send")
                ? "Error: Could not email you a reset link - make sure this is a valid email or try again later."
                : CouldNotConnect;
        if (AreTooManyTries(text))
            return TooManyTries;
        if (says("access denied") || says("connection refused") || says("destination host") || says("connect error (2002)"))
            return "DB_Error";
        return Refusals.IsOne("error: " + text) ? "error: " + text : CouldNotConnect;
    }

    public static string TakenText(string column) => "Error: There is an existing account with that " + AS_Methods.UppercaseFirst(column);

    [GeneratedRegex(@"accounts\.([a-zA-Z]+)")]
    private static partial Regex Column();
}
