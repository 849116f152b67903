namespace Vantoq.Server;

/// <summary>Limits how much one client may ask of the server, and how many wrong passwords it may try.</summary>
sealed class RequestLimits(Action<string> log)
{
    /// <summary>Limits the registrations in a minute from one network address. On a parents' evening, all parents may share an address.</summary>
    public RateLimit Registrations { get; } = new(60);
    public RateLimit ProviderSignIns { get; } = new(60);

    /// <summary>
    /// Limits how many milliseconds in a minute the server works for each queue. Beyond the limit, requests wait longer but aren't refused.
    /// </summary>
    public RateLimit WorkMilliseconds { get; } = new(3000);

    // ---- wrong passwords, which the class Passwords counts

    /// <summary>
    /// Limits the wrong passwords for an account from one place: a computer on which the account has signed in before, or a network address. The
    /// 26th in an hour still gets an answer, because of <see cref="GuessesBeyondLimit"/>. A right password isn't counted, and forgives no wrong one.
    /// </summary>
    public RateLimit GuessesPerPlace { get; } =
        new(
            25,
            account => log($"Somebody guesses the password of account {account}, and has one try a minute there for the rest of the hour."),
            windowLength: TimeSpan.FromHours(1)
        );

    /// <summary>
    /// Limits the wrong passwords for an account from all unknown computers together: those on which the account hasn't signed in before.
    /// </summary>
    public RateLimit GuessesAtUnknownPlaces { get; } =
        new(
            100,
            account =>
                log(
                    $"Somebody guesses the password of account {account} at many places. Where it hasn't signed in before, it takes one a minute for the rest of the hour."
                ),
            windowLength: TimeSpan.FromHours(1)
        );

    /// <summary>Allows one more password a minute, even when the other limits for wrong passwords are reached.</summary>
    public RateLimit GuessesBeyondLimit { get; } = new(1);

    /// <summary>
    /// Resets the counts of wrong passwords when an account gets a new password. An attacker may go on guessing, so the limit for unknown computers
    /// is raised for the rest of the hour, and the owner isn't locked out.
    /// </summary>
    public void ResetGuesses(long accountId, DateTime now)
    {
        foreach (var limit in new[] { GuessesPerPlace, GuessesAtUnknownPlaces, GuessesBeyondLimit })
            limit.Reset($"{accountId}");
        GuessesAtUnknownPlaces.TryAcquire($"{accountId}", now, amount: -500);
    }

    // ---- data that clients send to be stored

    /// <summary>How many bytes an account may send in a minute, and how many all families at one network address may send together.</summary>
    const long BytesPerAccount = 2 * RequestBody.MaxBytes,
        BytesPerFamilyQueue = 8 * BytesPerAccount;
    readonly RateLimit accountBytesPerMinute = new(BytesPerAccount, sender =>
        log($"Very much came from {sender}: nothing more is taken for the rest of the minute.")
    );
    readonly RateLimit familyBytesPerMinute = new(BytesPerFamilyQueue, sender =>
        log($"Very much came from the {sender}: nothing more is taken from them for the rest of the minute.")
    );

    /// <summary>The limit for a day, as a multiple of the limit for a minute. Without a limit for the day, one account could fill the disk.</summary>
    const int FullMinutesPerDay = 20;
    readonly RateLimit accountBytesPerDay = new(
        FullMinutesPerDay * BytesPerAccount,
        sender => log($"{sender} has sent very much for a long time: nothing more is taken for the rest of the day."),
        TimeSpan.FromDays(1)
    );
    readonly RateLimit familyBytesPerDay = new(
        FullMinutesPerDay * BytesPerFamilyQueue,
        sender => log($"The {sender} have sent very much for a long time: nothing more is taken from them for the rest of the day."),
        TimeSpan.FromDays(1)
    );

    /// <summary>
    /// Counts the bytes that an account sends, and returns whether its limits allow them. Families at one network address also have a common limit,
    /// since anybody can register more accounts.
    /// </summary>
    public bool TryAcceptBytes(AccountQueue queue, long bytes, DateTime now) =>
        accountBytesPerMinute.TryAcquire($"account {queue.AccountId}", now, bytes)
        && accountBytesPerDay.TryAcquire($"Account {queue.AccountId}", now, bytes)
        && (
            queue.FamilyQueueName == null
            || familyBytesPerMinute.TryAcquire(queue.Name, now, bytes) && familyBytesPerDay.TryAcquire(queue.Name, now, bytes)
        );

    /// <summary>Limits the messages for support to 60 an hour from each sender.</summary>
    readonly RateLimit supportMessagesPerHour = new(
        60,
        sender => log($"Very many messages came from {sender}: no more are taken for the rest of the hour."),
        TimeSpan.FromHours(1)
    );

    /// <summary>
    /// Counts a message to the administrators, and returns whether the sender's limit allows it. Errors that programs report by themselves are
    /// counted separately, so that people can still write.
    /// </summary>
    public bool TryAcceptSupportMessage(Request r, bool isErrorReport)
    {
        var sender = r.Caller is { SchoolId: not null } caller ? $"account {caller.Id}" : r.ClientAddress;
        return supportMessagesPerHour.TryAcquire(isErrorReport ? $"{sender}, as faults of screens" : sender, r.Now);
    }
}
