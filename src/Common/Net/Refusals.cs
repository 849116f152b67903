namespace Vantoq.Common;

/// <summary>The texts for failed requests that the screen doesn't explain itself. A refusal by the server isn't called a lost connection.</summary>
public static class Refusals
{
    /// <summary>How a message begins when the server itself has answered with an error.</summary>
    const string Answered = "error: error: ";

    /// <summary>The reasons that a refusal can name, with the terms of their texts. The first one found counts.</summary>
    static readonly (string Reason, string Term)[] known =
    [
        (Reasons.Later, "TryLater"),
        (Reasons.TooLong, "TextTooLong"),
        (Reasons.TooMuch, "TextTooLong"),
        (Reasons.NotAllowed, "NotAllowedNow"),
        (Reasons.NotAvailable, "NotAllowedNow"),
        (Reasons.NoSuch, "IsGone"),
        (Reasons.NotOpen, "NotOpen"),
        (Reasons.AskedInExam, "AskedInExam"),
        (Reasons.NoUserName, "Username_Unallowed"),
        (Reasons.PasswordNotStored, "PasswordNotStored"),
        (Reasons.LockIsClosed, "ParentsAreaClosed"),
        (Reasons.ServerFailed, "ServerFailed"),
        (Reasons.DiskIsFull, "ServerFull"),
    ];

    public static bool IsOne(string message) =>
        message.StartsWith(Answered, StringComparison.Ordinal) || IsUndone(message) || IsReason(message);

    /// <summary>Some requests hand the server's answer on as it came, with one "error: " only. Messages about the connection never begin like that.</summary>
    static bool IsReason(string message) =>
        Array.Exists(known, one => message.StartsWith("error: " + one.Reason, StringComparison.Ordinal));

    /// <summary>The server has answered a command, but didn't confirm it.</summary>
    static bool IsUndone(string message) =>
        message == Command.Add.Refused || message == Command.Edit.Refused || message == Command.Delete.Refused;

    /// <summary>Trying again is useless: the server will refuse until somebody has changed something.</summary>
    public static bool IsFinal(string message) =>
        IsOne(message) && TermOf(message) is not ("TryLater" or "ServerFailed" or "ServerFull" or "ServerRefused");

    /// <param name="otherwise">The term for a lost connection.</param>
    public static string TermOf(string message, string otherwise = "ConnectionError") =>
        !IsOne(message)
            ? otherwise
            : Array.Find(known, one => message.Contains(one.Reason, StringComparison.Ordinal)).Term ?? "ServerRefused";
}
