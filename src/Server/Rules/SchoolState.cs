namespace Vantoq.Server;

/// <summary>What lives as long as the server runs.</summary>
sealed class SchoolState(Database db, Func<DateTime> now)
{
    public Database Db => db;
    /// <summary>One clock for everything, in the time zone of the school.</summary>
    public DateTime Now() => now();
    /// <summary>Where the scripts lie.</summary>
    public string Address { get; set; } = "";
    public string Files => Address + "/files/";

    public Throttle WrongPasswords { get; } = new(5, TimeSpan.FromMinutes(1));
    public Throttle Notes { get; } = new(60, TimeSpan.FromMinutes(1));
    public Throttle Registrations { get; } = new(20, TimeSpan.FromMinutes(1));
}
