using System.Collections.Concurrent;

namespace Vantoq.Server;

/// <summary>
/// Caches the standings of periods, since calculating them takes long. The database counts all changes to points, accounts and levels. Cached
/// standings are valid as long as this count is the same.
/// </summary>
sealed class StandingsCache
{
    readonly ConcurrentDictionary<long, (long ChangeCount, PeriodStandings Standings)> cachedStandings = [];

    public PeriodStandings Get(Database db, long periodId)
    {
        // a script that writes sees its own changes, which may still be undone, so its standings aren't cached
        if (!db.IsReadOnly)
            return new(db, periodId);
        var changeCount = db.QueryNumber($"SELECT value FROM settings WHERE name = 'standings_changes'");
        if (FindCached(periodId, changeCount) is { } standings)
            return standings;
        // after a change, thousands of programs may ask at the same time: one request calculates the standings, and the others wait for it
        lock (cachedStandings)
        {
            if (FindCached(periodId, changeCount) is { } standingsCachedMeanwhile)
                return standingsCachedMeanwhile;
            standings = new(db, periodId);
            cachedStandings[periodId] = (changeCount, standings);
            return standings;
        }
    }

    /// <summary>
    /// Returns the cached standings, or null if they are older than this count of changes. Newer standings are fine, too: another request may have
    /// calculated them while this one waited.
    /// </summary>
    PeriodStandings? FindCached(long periodId, long changeCount) =>
        cachedStandings.TryGetValue(periodId, out var entry) && entry.ChangeCount >= changeCount ? entry.Standings : null;
}
