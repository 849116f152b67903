namespace Vantoq.Server;

/// <summary>Everything that requests share while the server runs: the database, files, settings, caches and limits.</summary>
sealed class SchoolState(
    ConnectionPool connections,
    SchoolFiles files,
    SolutionFiles solutions,
    LessonArchives lessonArchives,
    SchoolProfile profile,
    Func<DateTime> getTime,
    QuestionStaff questionStaff,
    Action<string> log,
    MailService? mailing = null
) : IDisposable
{
    (DateTime Starts, DateTime Ends) currentPeriod;

    /// <summary>The current time in the school's time zone. All scripts use this clock.</summary>
    public DateTime Now() => getTime();

    public QuestionStaff QuestionStaff => questionStaff;

    /// <summary>Sends emails; null if no mail server is set up.</summary>
    public MailService? Mailing => mailing;
    public SchoolFiles Files => files;
    public SchoolProfile Profile => profile;
    public SolutionFiles Solutions => solutions;

    /// <summary>Runs an action on the database. Its connection can only write if <paramref name="writes"/> is true.</summary>
    public async Task<T> UseDatabase<T>(bool writes, Func<Database, T> action, CancellationToken cancellation = default)
    {
        var now = Now();
        if (now < currentPeriod.Starts || now >= currentPeriod.Ends)
            currentPeriod = await connections.Write(db => Periods.EnsureCurrent(db, now)).ConfigureAwait(false);
        if (lessonArchives.FindChanges(now) is { } archiveFiles)
            await connections
                .Write(db =>
                {
                    LessonArchives.Store(db, archiveFiles, now);
                    return 0;
                })
                .ConfigureAwait(false);
        return await (writes ? connections.Write(action) : connections.Read(action, cancellation)).ConfigureAwait(false);
    }

    /// <summary>
    /// Runs an action on the database that may have to check passwords. The action can run several times (<see cref="RequestPasswords"/>).
    /// </summary>
    public Task<T> UseDatabase<T>(bool writes, Func<Database, RequestPasswords, T> action, CancellationToken cancellation)
    {
        var passwords = new RequestPasswords(passwordWorker);
        return passwords.RunUntilComplete(() => UseDatabase(writes, db => action(db, passwords), cancellation), cancellation);
    }

    readonly PasswordWorker passwordWorker = new();

    public StandingsCache Standings { get; } = new();

    /// <summary>The sign-ins through Facebook or Apple that are under way.</summary>
    public PendingLogins PendingLogins { get; } = new();
    public required LoginProviders LoginProviders { get; init; }

    public RequestLimits Limits { get; } = new(log);

    public void Dispose()
    {
        connections.Dispose();
        LoginProviders.Dispose();
    }
}
