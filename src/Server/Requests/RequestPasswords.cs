namespace Vantoq.Server;

/// <summary>
/// The password checks of one request. Each takes as long as hundreds of requests, and one thread stores everybody's changes. So a script that needs one is
/// broken off and undone, and runs again once the result is there.
/// </summary>
sealed class RequestPasswords(PasswordWorker worker)
{
    sealed class NotYetKnown : Exception;

    readonly Dictionary<(string Stored, string Password), bool> compared = [];
    readonly Dictionary<(string Password, LinkKind Kind), string> hashes = [];
    readonly Dictionary<(RateLimit Limit, string Key), bool> counted = [];
    Action next = () => { };

    /// <summary>Runs a script as often as needed until all its checks are done.</summary>
    public async Task<T> Through<T>(Func<Task<T>> script, CancellationToken cancellation)
    {
        while (true)
        {
            try
            {
                return await script().ConfigureAwait(false);
            }
            catch (NotYetKnown)
            {
                await worker.Do(next, cancellation).ConfigureAwait(false);
            }
        }
    }

    public bool IsRight(string stored, string password) =>
        stored != ""
        && password != ""
        && (worker.Knows(stored, password) ?? Answer(compared, (stored, password), () => worker.Compare(stored, password)));

    /// <summary>
    /// The hash for a new password. An account's own password and the parents' get different ones, so that nobody sees whether they are the same.
    /// </summary>
    public string Hash(string password, LinkKind kind) => Answer(hashes, (password, kind), () => PasswordHash.Of(password));

    T Answer<TKey, T>(Dictionary<TKey, T> known, TKey question, Func<T> work)
        where TKey : notnull
    {
        if (known.TryGetValue(question, out var answer))
            return answer;
        next = () => known[question] = work();
        throw new NotYetKnown();
    }

    /// <summary>Counts a request once, however often its script begins.</summary>
    public bool LetsThrough(RateLimit limit, string key, DateTime now) =>
        counted.TryGetValue((limit, key), out var known) ? known : counted[(limit, key)] = limit.LetsThrough(key, now);
}
