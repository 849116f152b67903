namespace Vantoq.Server;

/// <summary>What lives as long as the server runs.</summary>
sealed class SchoolState(Connections connections, SchoolFiles files, SolutionFiles solutions, LessonArchives archives, SchoolProfile profile,
    Func<DateTime> now, QuestionStaff questionStaff, Action<string> log, Mailing? mailing = null) : IDisposable
{
    (DateTime Starts, DateTime Ends) period;

    /// <summary>One clock for everything, in the time zone of the school.</summary>
    public DateTime Now() => now();
    public QuestionStaff QuestionStaff => questionStaff;
    /// <summary>Nothing, where no mail server is known.</summary>
    public Mailing? Mailing => mailing;
    public SchoolFiles Files => files;
    public SchoolProfile Profile => profile;
    public SolutionFiles Solutions => solutions;

    /// <summary>Runs a script's work on a connection that may do no more than the script is for.</summary>
    public async Task<T> Do<T>(bool writes, Func<Database, T> work)
    {
        var now = Now();
        if (now < period.Starts || now >= period.Ends) period = await connections.Write(db => Periods.Keep(db, now)).ConfigureAwait(false);
        if (archives.News(now) is { } places) await connections.Write(db => { LessonArchives.Store(db, places, now); return 0; }).ConfigureAwait(false);
        return await (writes ? connections.Write(work) : connections.Read(work)).ConfigureAwait(false);
    }

    public KnownStandings Standings { get; } = new();

    public const int GuessesOfMinute = 25;
    /// <summary>By account and computer; by account, for all computers that it hasn't signed in on; and by address. A whole class may share one, so that gets more.</summary>
    public Throttle WrongPasswords { get; } = new(5, account
        => log($"Account {account} has got too many wrong passwords, and takes none from there for the rest of the minute."));
    public Throttle GuessedPasswords { get; } = new(GuessesOfMinute, account
        => log($"Account {account} has got wrong passwords on many computers. For the rest of the minute it takes none where it hasn't signed in before."));
    public Throttle GuessesOfDay { get; } = new(200, account
        => log($"Somebody guesses the password of account {account}. Where it hasn't signed in before, it takes one a minute today."), every: TimeSpan.FromDays(1));
    public Throttle WrongSignIns { get; } = new(100, address => log($"{address} has sent too many wrong passwords, and can't sign in for the rest of the minute."));
    public Limits Limits { get; } = new(log);

    public void Dispose() => connections.Dispose();
}
