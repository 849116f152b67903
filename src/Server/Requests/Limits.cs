namespace Vantoq.Server;

/// <summary>How much one sender may ask of the server, so that there is enough left for the others, and how often somebody may guess.</summary>
sealed class Limits(Action<string> log)
{
    /// <summary>All parents of an evening at school may come from one address.</summary>
    public RateLimit Registrations { get; } = new(60);
    public RateLimit ProviderSignIns { get; } = new(60);

    /// <summary>The milliseconds that the server has worked for each queue. Beyond the limit, requests wait longer but aren't refused.</summary>
    public RateLimit Busy { get; } = new(3000);

    // ---- wrong passwords (Passwords says how they are counted)

    /// <summary>By account and place, which is a computer where it has signed in before, or an address.</summary>
    public RateLimit GuessesOfPlace { get; } =
        new(
            25,
            account => log($"Somebody guesses the password of account {account}, and has one try a minute there for the rest of the hour."),
            every: TimeSpan.FromHours(1)
        );

    /// <summary>By account, wherever it hasn't signed in before.</summary>
    public RateLimit Guesses { get; } =
        new(
            100,
            account =>
                log(
                    $"Somebody guesses the password of account {account} at many places. Where it hasn't signed in before, it takes one a minute for the rest of the hour."
                ),
            every: TimeSpan.FromHours(1)
        );
    public RateLimit LateGuesses { get; } = new(1);

    /// <summary>
    /// Called when an account gets a new password. Somebody who locks its owner out by guessing at many places may go on, so the limit for these is higher
    /// for the rest of the hour.
    /// </summary>
    public void ForgetGuesses(long account, DateTime now)
    {
        foreach (var limit in new[] { GuessesOfPlace, Guesses, LateGuesses })
            limit.ForgetAll($"{account}");
        Guesses.LetsThrough($"{account}", now, amount: -500);
    }

    // ---- what has to be stored

    const long OfAccount = 2 * Body.Large,
        OfFamilies = 8 * OfAccount;
    readonly RateLimit sent = new(OfAccount, sender =>
        log($"Very much came from {sender}: nothing more is taken for the rest of the minute.")
    );
    readonly RateLimit sentByFamilies = new(OfFamilies, sender =>
        log($"Very much came from the {sender}: nothing more is taken from them for the rest of the minute.")
    );

    /// <summary>In a day, somebody can send as much as in so many full minutes. Without this limit he could fill the disk within a week.</summary>
    const int MinutesOfDay = 20;
    readonly RateLimit sentInDay = new(
        MinutesOfDay * OfAccount,
        sender => log($"{sender} has sent very much for a long time: nothing more is taken for the rest of the day."),
        TimeSpan.FromDays(1)
    );
    readonly RateLimit sentByFamiliesInDay = new(
        MinutesOfDay * OfFamilies,
        sender => log($"The {sender} have sent very much for a long time: nothing more is taken from them for the rest of the day."),
        TimeSpan.FromDays(1)
    );

    /// <summary>
    /// Whether the server still takes so much from an account. Families that share an address each have a limit of their own; as anybody can register more of
    /// them, there is also one for all together.
    /// </summary>
    public bool TakesFrom(AccountQueue queue, long bytes, DateTime now) =>
        sent.LetsThrough($"account {queue.Account}", now, bytes)
        && sentInDay.LetsThrough($"Account {queue.Account}", now, bytes)
        && (
            queue.Families == null
            || sentByFamilies.LetsThrough(queue.Name, now, bytes) && sentByFamiliesInDay.LetsThrough(queue.Name, now, bytes)
        );

    readonly RateLimit supportMessages = new(
        60,
        sender => log($"Very many messages came from {sender}: no more are taken for the rest of the hour."),
        TimeSpan.FromHours(1)
    );

    /// <summary>
    /// Limits the messages to administrators, who read them all. Errors that programs report by themselves count apart, and leave room for what people write.
    /// </summary>
    public bool TakesSupportMessage(Request r, bool isFault)
    {
        var sender = r.Caller is { School: not null } me ? $"account {me.Id}" : r.ClientAddress;
        return supportMessages.LetsThrough(isFault ? $"{sender}, as faults of screens" : sender, r.Now);
    }
}
