namespace Vantoq.Wire;

/// <summary>Why the server refuses a request, where the program has words of its own for it. A refusal may say more around them.</summary>
public static class Reasons
{
    public const string NotSignedIn = "session",
        NotAllowed = "not allowed",
        NotAvailable = "not available",
        NoSuch = "no such",
        NotOpen = "not open";
    public const string AskedInExam = "asked in an exam";
    public const string Later = "try again later",
        TooMuch = "too much text",
        TooLong = "too long";
    public const string TooManyPasswords = "too many wrong passwords";
    public const string NoUserName = "no user name";
    public const string PasswordNotStored = "this password can't be stored",
        LockIsClosed = "the lock is closed";
    public const string ServerFailed = "the server failed",
        DiskIsFull = "the disk is full";
}
