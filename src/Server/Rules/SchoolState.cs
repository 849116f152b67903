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

    /// <summary>The same for a request, whose script may ask about passwords.</summary>
    public Task<T> Do<T>(bool writes, Func<Database, PasswordWork, T> work, CancellationToken patience)
    {
        var passwords = new PasswordWork(desk);
        return passwords.Through(() => Do(writes, db => work(db, passwords)), patience);
    }
    readonly PasswordDesk desk = new();

    public KnownStandings Standings { get; } = new();
    /// <summary>Who is on the way through another service.</summary>
    public OutsideVisits Outside { get; } = new();
    public required OutsideServices OutsideServices { get; init; }

    /// <summary>By account and computer.</summary>
    public Throttle WrongPasswords { get; } = new(5, account
        => log($"Account {account} has got too many wrong passwords, and takes none from there for the rest of the minute."));
    /// <summary>Where an account hasn't signed in before: by account and address, and by account. One address can't use up all, not even with its late ones.</summary>
    public Throttle GuessesOfAddress { get; } = new(25, account
        => log($"Somebody guesses the password of account {account}. Where it hasn't signed in before, that address has one try a minute for the rest of the hour."), every: TimeSpan.FromHours(1));
    public Throttle Guesses { get; } = new(100, account
        => log($"Somebody guesses the password of account {account} at many places. Where it hasn't signed in before, it takes one a minute for the rest of the hour."), every: TimeSpan.FromHours(1));
    public Throttle LateGuesses { get; } = new(1);
    /// <summary>By address. A whole school may share one.</summary>
    public Throttle WrongSignIns { get; } = new(100, address => log($"{address} has sent too many wrong passwords, and can't sign in for the rest of the minute."));
    public Limits Limits { get; } = new(log);

    public void Dispose()
    {
        connections.Dispose();
        OutsideServices.Dispose();
    }
}
