namespace Vantoq.Server;

/// <summary>Counts events, such as wrong passwords or messages, and allows only a certain number for each key in a time window.</summary>
/// <param name="limit">The limit for each key, such as an account or a network address.</param>
/// <param name="onLimitReached">Called with each key that has reached the limit, once in a time window.</param>
/// <param name="windowLength">One minute by default.</param>
sealed class RateLimit(long limit, Action<string>? onLimitReached = null, TimeSpan? windowLength = null)
{
    readonly TimeSpan window = windowLength ?? TimeSpan.FromMinutes(1);
    readonly Dictionary<string, long> countsByKey = [];
    readonly HashSet<string> reportedKeys = [];
    DateTime windowStart;

    /// <summary>Adds an amount to a key's count. Returns false if the count had already reached the limit before.</summary>
    public bool TryAcquire(string key, DateTime now, long amount = 1)
    {
        lock (countsByKey)
        {
            // the absolute difference, since the window's start can lie in the future after a wrong clock was corrected
            if ((now - windowStart).Duration() >= window)
                StartWindow(now);
            var previousCount = countsByKey.GetValueOrDefault(key);
            countsByKey[key] = previousCount + amount;
            if (previousCount >= limit && reportedKeys.Add(key))
                onLimitReached?.Invoke(key);
            return previousCount < limit;
        }
    }

    void StartWindow(DateTime now)
    {
        countsByKey.Clear();
        reportedKeys.Clear();
        windowStart = now;
    }

    /// <summary>Removes the counts of a key, and of keys that begin with it and a blank: "12" also removes "12 from 192.0.2.7".</summary>
    public void Reset(string key)
    {
        lock (countsByKey)
            foreach (
                var countedKey in countsByKey
                    .Keys.Where(countedKey => countedKey == key || countedKey.StartsWith(key + ' ', StringComparison.Ordinal))
                    .ToList()
            )
                countsByKey.Remove(countedKey);
    }

    /// <summary>Lowers the count of a key by one.</summary>
    public void Decrement(string key)
    {
        lock (countsByKey)
            if (countsByKey.ContainsKey(key))
                countsByKey[key]--;
    }
}
