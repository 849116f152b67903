namespace Vantoq.Server;

/// <summary>Lets through what may happen only so often in a minute: tries of passwords, notes.</summary>
/// <param name="limit">For each key, which is an account or a network address.</param>
/// <param name="tell">Hears once of each key that has reached the limit.</param>
sealed class Throttle(int limit, Action<string>? tell = null)
{
    static readonly TimeSpan minute = TimeSpan.FromMinutes(1);
    readonly Dictionary<string, (int Times, DateTime Since)> counted = [];

    public bool LetsThrough(string key, DateTime now)
    {
        lock (counted)
        {
            // a clock that was wrong for a while may have left a time ahead
            bool IsOver(DateTime since) => (now - since).Duration() >= minute;
            if (counted.Count > 1000) foreach (var (old, _) in counted.Where(pair => IsOver(pair.Value.Since)).ToList()) counted.Remove(old);
            var (times, since) = counted.TryGetValue(key, out var seen) && !IsOver(seen.Since) ? seen : (0, now);
            counted[key] = (times + 1, since);
            if (times == limit) tell?.Invoke(key);
            return times < limit;
        }
    }
    public void Forget(string key) { lock (counted) counted.Remove(key); }
    /// <summary>This once doesn't count.</summary>
    public void TakeBack(string key) { lock (counted) if (counted.TryGetValue(key, out var seen)) counted[key] = seen with { Times = seen.Times - 1 }; }
}
