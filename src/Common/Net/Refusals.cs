namespace Vantoq.Common;

/// <summary>What people read for a failure that their screen doesn't explain itself. A server that answers is no lost connection.</summary>
public static class Refusals
{
    /// <summary>The server's own answer stands behind the word that marks every failure.</summary>
    const string Answered = "error: error: ";

    /// <summary>The first one that a refusal names counts.</summary>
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

    /// <summary>Some requests hand the answer on as it came. No fault of a connection begins like that.</summary>
    static bool IsReason(string message) =>
        Array.Exists(known, one => message.StartsWith("error: " + one.Reason, StringComparison.Ordinal));

    /// <summary>The server has answered, but not that it did what it was asked for.</summary>
    static bool IsUndone(string message) =>
        message == Command.Add.Refused || message == Command.Edit.Refused || message == Command.Delete.Refused;

    /// <summary>The server would refuse it again, until its user or somebody else has changed something.</summary>
    public static bool IsFinal(string message) =>
        IsOne(message) && TermOf(message) is not ("TryLater" or "ServerFailed" or "ServerFull" or "ServerRefused");

    /// <param name="otherwise">For a connection that was lost.</param>
    public static string TermOf(string message, string otherwise = "ConnectionError") =>
        !IsOne(message)
            ? otherwise
            : Array.Find(known, one => message.Contains(one.Reason, StringComparison.Ordinal)).Term ?? "ServerRefused";
}
