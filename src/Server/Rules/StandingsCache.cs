using System.Collections.Concurrent;

namespace Vantoq.Server;

/// <summary>A cache: who stands where takes long to find out and changes only with points, people and levels: the database counts those changes.</summary>
sealed class StandingsCache
{
    readonly ConcurrentDictionary<long, (long Changes, Standings Standings)> known = [];

    public Standings In(Database db, long period)
    {
        // a script that writes sees its own changes, which may still be undone, so its ranking doesn't go into the cache
        if (!db.OnlyReads)
            return new(db, period);
        var changes = db.Number($"SELECT value FROM settings WHERE name = 'standings_changes'");
        if (Known(period, changes) is { } standings)
            return standings;
        // where thousands practise, everybody asks at once after each change: one finds out, and the others wait for it
        lock (known)
        {
            if (Known(period, changes) is { } found)
                return found;
            standings = new(db, period);
            known[period] = (changes, standings);
            return standings;
        }
    }

    /// <summary>The cached ranking, if it holds at least these changes. A request that has waited may have counted them before others were made.</summary>
    Standings? Known(long period, long changes) =>
        known.TryGetValue(period, out var last) && last.Changes >= changes ? last.Standings : null;
}
