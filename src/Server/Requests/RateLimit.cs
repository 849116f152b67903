namespace Vantoq.Server;

/// <summary>A rate limit: lets through what may happen only so often, or be only so much, in a time: tries of passwords, messages, changes.</summary>
/// <param name="limit">For each key, which is an account or a network address.</param>
/// <param name="tell">Called with a key that has reached the limit, once in this time.</param>
/// <param name="every">A minute, if nothing else is said.</param>
sealed class RateLimit(long limit, Action<string>? tell = null, TimeSpan? every = null)
{
    readonly TimeSpan time = every ?? TimeSpan.FromMinutes(1);
    readonly Dictionary<string, long> counted = [];
    readonly HashSet<string> told = [];
    DateTime since;

    public bool LetsThrough(string key, DateTime now, long amount = 1)
    {
        lock (counted)
        {
            // a clock that was wrong for a while may have left "since" in the future
            if ((now - since).Duration() >= time)
                Begin(now);
            var before = counted.GetValueOrDefault(key);
            counted[key] = before + amount;
            if (before >= limit && told.Add(key))
                tell?.Invoke(key);
            return before < limit;
        }
    }

    void Begin(DateTime now)
    {
        counted.Clear();
        told.Clear();
        since = now;
    }

    /// <summary>Also what begins with the key: "12" stands for "12 from 192.0.2.7", too.</summary>
    public void ForgetAll(string key)
    {
        lock (counted)
            foreach (var one in counted.Keys.Where(one => one == key || one.StartsWith(key + ' ', StringComparison.Ordinal)).ToList())
                counted.Remove(one);
    }

    /// <summary>Takes one count of a key back.</summary>
    public void TakeBack(string key)
    {
        lock (counted)
            if (counted.ContainsKey(key))
                counted[key]--;
    }
}
