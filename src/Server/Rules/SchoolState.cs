namespace Vantoq.Server;

/// <summary>What lives as long as the server runs.</summary>
sealed class SchoolState(Connections connections, string files, Func<DateTime> now, QuestionStaff questionStaff) : IDisposable
{
    (DateTime Starts, DateTime Ends) period;

    /// <summary>One clock for everything, in the time zone of the school.</summary>
    public DateTime Now() => now();
    public QuestionStaff QuestionStaff => questionStaff;
    public bool HasFile(string name) => File.Exists(Path.Combine(files, name));

    /// <summary>Runs a script's work on a connection that may do no more than the script is for.</summary>
    public async Task<T> Do<T>(bool writes, Func<Database, T> work)
    {
        var now = Now();
        if (now < period.Starts || now >= period.Ends) period = await connections.Write(db => Periods.Keep(db, now)).ConfigureAwait(false);
        return writes ? await connections.Write(work).ConfigureAwait(false) : connections.Read(work);
    }

    public KnownStandings Standings { get; } = new();

    public Throttle WrongPasswords { get; } = new(5, TimeSpan.FromMinutes(1));
    public Throttle Notes { get; } = new(60, TimeSpan.FromMinutes(1));
    public Throttle Registrations { get; } = new(20, TimeSpan.FromMinutes(1));

    public void Dispose() => connections.Dispose();
}
