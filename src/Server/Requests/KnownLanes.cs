using System.Collections.Concurrent;

namespace Vantoq.Server;

/// <summary>
/// Whose requests wait for one another. Every request needs to know, so it is asked for once a minute only: one whose session has just ended waits where it did.
/// </summary>
sealed class KnownLanes(SchoolState school)
{
    readonly ConcurrentDictionary<(string Session, string From), (string Name, int Width)> known = [];
    DateTime since;

    /// <summary>Nobody's, if no session stands behind the request.</summary>
    public async Task<(string Name, int Width)?> Of(Sender sender)
    {
        if (sender.Token == "") return null;
        var (key, now) = ((sender.Token, sender.From), school.Now());
        if ((now - since).Duration() >= TimeSpan.FromMinutes(1))
        {
            known.Clear();
            since = now;
        }
        if (known.TryGetValue(key, out var lane)) return lane;
        var found = await school.Do(writes: false, db => Sessions.LaneOf(db, sender)).ConfigureAwait(false);
        if (found is { } one) known[key] = one;
        return found;
    }
}
