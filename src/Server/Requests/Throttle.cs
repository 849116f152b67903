namespace Vantoq.Server;

/// <summary>Lets through what may happen only so often: tries of passwords, notes.</summary>
sealed class Throttle(int limit, TimeSpan pause)
{
    readonly Dictionary<string, (int Times, DateTime Last)> counted = [];

    public bool LetsThrough(string key, DateTime now)
    {
        lock (counted)
        {
            if (counted.Count > 1000) foreach (var (old, _) in counted.Where(pair => now >= pair.Value.Last + pause).ToList()) counted.Remove(old);
            var seen = counted.GetValueOrDefault(key);
            var recent = now < seen.Last + pause ? seen.Times : 0;
            if (recent >= limit) return false;
            counted[key] = (recent + 1, now);
            return true;
        }
    }
    public void Forget(string key) { lock (counted) counted.Remove(key); }
}
