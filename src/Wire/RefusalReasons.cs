namespace Vantoq.Wire;

/// <summary>
/// The server's reasons for refusing a request that the program explains to users. The server's message can contain more text around the reason.
/// </summary>
public static class RefusalReasons
{
    public const string NotSignedIn = "session",
        NotAllowed = "not allowed",
        NotAvailable = "not available",
        NotFound = "no such",
        NotOpen = "not open";
    public const string AskedInExam = "asked in an exam";
    public const string TryAgainLater = "try again later",
        TooMuchText = "too much text",
        TextTooLong = "too long";
    public const string TooManyPasswords = "too many wrong passwords";
    public const string NoUserName = "no user name";
    public const string PasswordNotStored = "this password can't be stored",
        PasswordTooShort = "this password is too short",
        // the parental lock closes the parents' area to children who use the family's session
        ParentalLockIsClosed = "the lock is closed";
    public const string ServerFailed = "the server failed",
        DiskIsFull = "the disk is full";
}
