using System.Collections.Concurrent;

namespace Vantoq.Server;

/// <summary>Whose requests wait for one another, and how many of them are in work. Families make as many accounts as they like, so all of one address count as one.</summary>
sealed record AccountLane(long Account, string? Families)
{
    public string Name => Families ?? $"account {Account}";
    public int Width => Families == null ? 2 : 16;

    /// <summary>What there is little of. Anybody can register, and have many addresses, so the school's own people don't wait behind families.</summary>
    public string Shared(string name) => Families == null ? name : $"{name} of families";
}

/// <summary>
/// The lanes of sessions. Every request needs to know its own, so it is asked for once a minute only: one whose session has just ended waits where it did.
/// </summary>
sealed class KnownLanes(SchoolState school)
{
    readonly ConcurrentDictionary<(string Session, string From), AccountLane> known = [];
    DateTime since;

    /// <summary>Nobody's, if no session stands behind the request.</summary>
    public async Task<AccountLane?> Of(Sender sender)
    {
        if (sender.Token == "")
            return null;
        var (key, now) = ((sender.Token, sender.From), school.Now());
        if ((now - since).Duration() >= TimeSpan.FromMinutes(1))
        {
            known.Clear();
            since = now;
        }
        if (known.TryGetValue(key, out var lane))
            return lane;
        var found = await school.Do(writes: false, db => Sessions.LaneOf(db, sender)).ConfigureAwait(false);
        if (found is { } one)
            known[key] = one;
        return found;
    }
}
