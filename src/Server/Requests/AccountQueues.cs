using System.Collections.Concurrent;

namespace Vantoq.Server;

/// <summary>
/// The queue in which an account's requests wait, and how many of them run at once. Families make as many accounts as they like: all at one address share one.
/// </summary>
sealed record AccountQueue(long Account, string? Families)
{
    public string Name => Families ?? $"account {Account}";
    public int Concurrency => Families == null ? 2 : 16;

    /// <summary>
    /// The name of a queue for a scarce resource. Anybody can register, and have many addresses, so the school's own people don't wait behind families.
    /// </summary>
    public string Shared(string name) => Families == null ? name : $"{name} of families";
}

/// <summary>
/// A cache of the queue that belongs to each session, since every request needs it. It is emptied once a minute, so a session that has just ended may still
/// be in there.
/// </summary>
sealed class AccountQueues(SchoolState school)
{
    readonly ConcurrentDictionary<(string Session, string ClientAddress), AccountQueue> known = [];
    DateTime since;

    /// <summary>Null for a request without a known session.</summary>
    public async Task<AccountQueue?> Of(Sender sender)
    {
        if (sender.Token == "")
            return null;
        var (key, now) = ((sender.Token, sender.ClientAddress), school.Now());
        if ((now - since).Duration() >= TimeSpan.FromMinutes(1))
        {
            known.Clear();
            since = now;
        }
        if (known.TryGetValue(key, out var queue))
            return queue;
        var found = await school.Do(writes: false, db => Sessions.QueueOf(db, sender)).ConfigureAwait(false);
        if (found is { } one)
            known[key] = one;
        return found;
    }
}
