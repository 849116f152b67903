namespace Vantoq.Server;

/// <summary>What lives as long as the server runs.</summary>
sealed class SchoolState(
    Connections connections,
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
    public async Task<T> Do<T>(bool writes, Func<Database, T> work, CancellationToken patience = default)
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
        return await (writes ? connections.Write(work) : connections.Read(work, patience)).ConfigureAwait(false);
    }

    /// <summary>Runs the work of a script that may ask about passwords.</summary>
    public Task<T> Do<T>(bool writes, Func<Database, PasswordWork, T> work, CancellationToken patience)
    {
        var passwords = new PasswordWork(desk);
        return passwords.Through(() => Do(writes, db => work(db, passwords), patience), patience);
    }

    readonly PasswordDesk desk = new();

    public KnownStandings Standings { get; } = new();

    /// <summary>The sign-ins through Facebook or Apple that are under way.</summary>
    public OutsideVisits Outside { get; } = new();
    public required OutsideServices OutsideServices { get; init; }

    public Limits Limits { get; } = new(log);

    public void Dispose()
    {
        connections.Dispose();
        OutsideServices.Dispose();
    }
}
