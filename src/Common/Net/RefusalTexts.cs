namespace Vantoq.Common;

/// <summary>
/// Finds the text that explains a failed request to the user. Distinguishes requests that the server has refused from lost connections.
/// </summary>
public static class RefusalTexts
{
    /// <summary>A message with this prefix contains an error that the server has sent.</summary>
    const string ServerErrorPrefix = "error: error: ";

    /// <summary>
    /// The server's reasons for refusals, each with the key of its text. If a message contains several, the first in this list is used.
    /// </summary>
    static readonly (string Reason, string Term)[] termsByReason =
    [
        (RefusalReasons.TryAgainLater, "TryLater"),
        (RefusalReasons.TextTooLong, "TextTooLong"),
        (RefusalReasons.TooMuchText, "TextTooLong"),
        (RefusalReasons.NotAllowed, "NotAllowedNow"),
        (RefusalReasons.NotAvailable, "NotAllowedNow"),
        (RefusalReasons.NotFound, "IsGone"),
        (RefusalReasons.NotOpen, "NotOpen"),
        (RefusalReasons.AskedInExam, "AskedInExam"),
        (RefusalReasons.NoUserName, "Username_Unallowed"),
        (RefusalReasons.PasswordNotStored, "PasswordNotStored"),
        (RefusalReasons.PasswordTooShort, "PasswordTooShort"),
        (RefusalReasons.ParentalLockIsClosed, "ParentsAreaClosed"),
        (RefusalReasons.ServerFailed, "ServerFailed"),
        (RefusalReasons.DiskIsFull, "ServerFull"),
    ];

    /// <summary>Whether the message means that the server has refused the request, and not that the connection has failed.</summary>
    public static bool IsRefusal(string message) =>
        message.StartsWith(ServerErrorPrefix, StringComparison.Ordinal) || IsUnconfirmedCommand(message) || StartsWithReason(message);

    /// <summary>
    /// Whether the message begins with "error: " and one of the server's reasons. Some requests report refusals like this, without <see
    /// cref="ServerErrorPrefix"/>.
    /// </summary>
    static bool StartsWithReason(string message) =>
        Array.Exists(termsByReason, entry => message.StartsWith("error: " + entry.Reason, StringComparison.Ordinal));

    /// <summary>Whether the message means that the server has answered a request to change data, but hasn't confirmed the change.</summary>
    static bool IsUnconfirmedCommand(string message) =>
        message == ChangeMessages.Add.Refusal || message == ChangeMessages.Edit.Refusal || message == ChangeMessages.Delete.Refusal;

    /// <summary>Whether the server would refuse the same request again, so that the user needn't repeat it.</summary>
    public static bool IsPermanent(string message) =>
        IsRefusal(message) && TermOf(message) is not ("TryLater" or "ServerFailed" or "ServerFull" or "ServerRefused");

    /// <summary>The key of the text that explains a failed request.</summary>
    /// <param name="fallback">The key of the text for a lost connection.</param>
    public static string TermOf(string message, string fallback = "ConnectionError") =>
        !IsRefusal(message)
            ? fallback
            : Array.Find(termsByReason, entry => message.Contains(entry.Reason, StringComparison.Ordinal)).Term ?? "ServerRefused";
}
