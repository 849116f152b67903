using System.Collections.Concurrent;

namespace Vantoq.Server;

/// <summary>
/// The queue in which an account's requests wait, and how many of them run at once. All families at one network address share a queue, since
/// anybody can register many accounts.
/// </summary>
sealed record AccountQueue(long AccountId, string? FamilyQueueName)
{
    public string Name => FamilyQueueName ?? $"account {AccountId}";
    public int Concurrency => FamilyQueueName == null ? 2 : 16;

    /// <summary>
    /// Returns the name of the queue for a resource that all accounts share. Families wait in a queue of their own, so that they don't delay the
    /// school's staff and pupils.
    /// </summary>
    public string QueueNameFor(string resource) => FamilyQueueName == null ? resource : $"{resource} of families";
}

/// <summary>
/// Caches which queue belongs to each session, since every request needs this. The cache is cleared every minute, so a session that has just ended
/// may still be cached.
/// </summary>
sealed class AccountQueueCache(SchoolState school)
{
    readonly ConcurrentDictionary<(string Session, string ClientAddress), AccountQueue> cachedQueues = [];
    DateTime clearedAt;

    /// <summary>Returns the queue in which a request waits; null if the request has no session, or one that the database doesn't know.</summary>
    public async Task<AccountQueue?> Find(RequestMetadata metadata)
    {
        if (metadata.SessionToken == "")
            return null;
        var (key, now) = ((metadata.SessionToken, metadata.ClientAddress), school.Now());
        if ((now - clearedAt).Duration() >= TimeSpan.FromMinutes(1))
        {
            cachedQueues.Clear();
            clearedAt = now;
        }
        if (cachedQueues.TryGetValue(key, out var queue))
            return queue;
        var loaded = await school.UseDatabase(writes: false, db => Sessions.FindQueue(db, metadata)).ConfigureAwait(false);
        if (loaded is { } loadedQueue)
            cachedQueues[key] = loadedQueue;
        return loaded;
    }
}
