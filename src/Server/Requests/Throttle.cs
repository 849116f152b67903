namespace Vantoq.Server;

/// <summary>Counts what may happen only so often: wrong passwords, notes.</summary>
sealed class Throttle(int limit, TimeSpan pause)
{
    readonly Dictionary<string, (int Times, DateTime Last)> counted = [];

    public bool Blocks(string key, DateTime now) => counted.TryGetValue(key, out var seen) && seen.Times >= limit && now < seen.Last + pause;
    public void Count(string key, DateTime now)
    {
        if (counted.Count > 1000) foreach (var (old, _) in counted.Where(pair => now >= pair.Value.Last + pause).ToList()) counted.Remove(old);
        var seen = counted.GetValueOrDefault(key);
        counted[key] = (now < seen.Last + pause ? seen.Times + 1 : 1, now);
    }
    public void Forget(string key) => counted.Remove(key);
}
