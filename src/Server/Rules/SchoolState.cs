namespace Vantoq.Server;

/// <summary>What lives as long as the server runs.</summary>
sealed class SchoolState(
    ConnectionPool connections,
    SchoolFiles files,
    SolutionFiles solutions,
    LessonArchives archives,
    SchoolProfile profile,
    Func<DateTime> now,
    QuestionStaff questionStaff,
    Action<string> log,
    Mailing? mailing = null
) : IDisposable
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
    public async Task<T> Do<T>(bool writes, Func<Database, T> work, CancellationToken cancellation = default)
    {
        var now = Now();
        if (now < period.Starts || now >= period.Ends)
            period = await connections.Write(db => Periods.Keep(db, now)).ConfigureAwait(false);
        if (archives.News(now) is { } places)
            await connections
                .Write(db =>
                {
                    LessonArchives.Store(db, places, now);
                    return 0;
                })
                .ConfigureAwait(false);
        return await (writes ? connections.Write(work) : connections.Read(work, cancellation)).ConfigureAwait(false);
    }

    /// <summary>Runs the work of a script that may ask about passwords.</summary>
    public Task<T> Do<T>(bool writes, Func<Database, RequestPasswords, T> work, CancellationToken cancellation)
    {
        var passwords = new RequestPasswords(worker);
        return passwords.Through(() => Do(writes, db => work(db, passwords), cancellation), cancellation);
    }

    readonly PasswordWorker worker = new();

    public StandingsCache Standings { get; } = new();

    /// <summary>The sign-ins through Facebook or Apple that are under way.</summary>
    public PendingLogins PendingLogins { get; } = new();
    public required LoginProviders LoginProviders { get; init; }

    public Limits Limits { get; } = new(log);

    public void Dispose()
    {
        connections.Dispose();
        LoginProviders.Dispose();
    }
}
