namespace Vantoq.Server;

/// <summary>
/// The password checks of one request. Each check takes as long as hundreds of requests, and only one thread writes to the database. So a script
/// that needs a check is stopped, its changes are undone, and it runs again once the result is there.
/// </summary>
sealed class RequestPasswords(PasswordWorker worker)
{
    sealed class ResultPendingException : Exception;

    readonly Dictionary<(string Stored, string Password), bool> checkResults = [];
    readonly Dictionary<(string Password, LinkKind Kind), string> hashes = [];
    readonly Dictionary<(RateLimit Limit, string Key), bool> limitResults = [];
    Action pendingWork = () => { };

    /// <summary>Runs a script again and again, until the results of all its password checks are there.</summary>
    public async Task<T> RunUntilComplete<T>(Func<Task<T>> script, CancellationToken cancellation)
    {
        while (true)
        {
            try
            {
                return await script().ConfigureAwait(false);
            }
            catch (ResultPendingException)
            {
                await worker.Run(pendingWork, cancellation).ConfigureAwait(false);
            }
        }
    }

    public bool IsRight(string storedHash, string password) =>
        storedHash != ""
        && password != ""
        && (
            worker.CheckCached(storedHash, password)
            ?? GetOrDefer(checkResults, (storedHash, password), () => worker.CheckAndCache(storedHash, password))
        );

    /// <summary>
    /// Returns the hash for a new password. The account's password and the parents' password get different hashes, so that nobody sees whether they
    /// are the same.
    /// </summary>
    public string Hash(string password, LinkKind kind) => GetOrDefer(hashes, (password, kind), () => PasswordHash.Create(password));

    T GetOrDefer<TKey, T>(Dictionary<TKey, T> results, TKey key, Func<T> compute)
        where TKey : notnull
    {
        if (results.TryGetValue(key, out var result))
            return result;
        pendingWork = () => results[key] = compute();
        throw new ResultPendingException();
    }

    /// <summary>Counts a request against a limit only once, however often its script runs. Returns whether the limit allows it.</summary>
    public bool TryAcquire(RateLimit limit, string key, DateTime now) =>
        limitResults.TryGetValue((limit, key), out var earlierResult)
            ? earlierResult
            : limitResults[(limit, key)] = limit.TryAcquire(key, now);
}
