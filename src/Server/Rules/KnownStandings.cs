using System.Collections.Concurrent;

namespace Vantoq.Server;

/// <summary>A cache: who stands where takes long to find out and changes only with points, people and levels: the database counts those changes.</summary>
sealed class KnownStandings
{
    readonly ConcurrentDictionary<long, (long Changes, Standings Standings)> known = [];

    public Standings In(Database db, long period)
    {
        // what a script changes may still be undone
        if (!db.OnlyReads)
            return new(db, period);
        var changes = db.Number($"SELECT value FROM settings WHERE name = 'standings_changes'");
        if (known.TryGetValue(period, out var last) && last.Changes == changes)
            return last.Standings;
        var standings = new Standings(db, period);
        known[period] = (changes, standings);
        return standings;
    }
}
