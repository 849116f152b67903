namespace Vantoq.App;

/// <summary>What people read for a failure that their screen doesn't explain itself. A server that answers is no lost connection.</summary>
public static class Refusals
{
    /// <summary>The server's own answer stands behind the word that marks every failure.</summary>
    const string Answered = "error: error: ";

    /// <summary>Parts of the server's answers, which are written for the log.</summary>
    static readonly (string Says, string Term)[] known =
    [
        ("in a minute", "TooMuchAtOnce"), ("in an hour", "TooMuchThisHour"), ("too long", "TextTooLong"), ("too much", "TextTooLong"), ("not allowed", "NotAllowedNow"), ("not available", "NotAllowedNow"),
        ("no such", "IsGone"), ("unknown", "IsGone"), ("can't be stored", "PasswordNotStored"), ("lock is closed", "ParentsAreaClosed"), ("no more children", "EnoughChildren"), ("not open", "NotOpen"), ("keeps its grade", "ClassKeepsGrade"), ("the server failed", "ServerFailed"),
        ("the disk is full", "ServerFull"),
    ];

    public static bool IsOne(string message) => message.StartsWith(Answered, StringComparison.Ordinal) || IsUndone(message);
    /// <summary>The server has answered, but not that it did what it was asked for.</summary>
    static bool IsUndone(string message) => message == Command.Add.Refused || message == Command.Edit.Refused || message == Command.Delete.Refused;

    /// <param name="otherwise">For a connection that was lost.</param>
    public static string TermOf(string message, string otherwise = "ConnectionError") => !IsOne(message) ? otherwise
        : Array.Find(known, one => message.Contains(one.Says, StringComparison.Ordinal)).Term ?? "ServerRefused";
}
