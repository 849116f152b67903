using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>Who is signed in. Only hashes of the tokens are stored, and a restart ends no session.</summary>
static class Sessions
{
    public static string Open(Request r, long account)
    {
        var token = Convert.ToHexString(RandomNumberGenerator.GetBytes(32));
        r.Db.Run($"INSERT INTO sessions (token_hash, account_id, last_used) VALUES ({Hash(token)}, {account}, {r.Now})");
        r.Db.Run($"DELETE FROM sessions WHERE last_used < {r.Now.AddYears(-1)}");
        return token;
    }

    public static Caller? CallerOf(SchoolState school, string token)
    {
        var hash = Hash(token);
        if (school.Db.First($"""
            SELECT a.id, a.type, a.school_id, a.username, s.last_used < {school.Now().AddDays(-7)}
            FROM sessions s JOIN accounts a ON a.id = s.account_id WHERE s.token_hash = {hash} AND a.active
            """) is not { } row) return null;
        if (row.Flag(4)) school.Db.Run($"UPDATE sessions SET last_used = {school.Now()} WHERE token_hash = {hash}");
        return new(row.Number(0), (AccountType)row.Number(1), row.NumberOrNone(2), row[3]);
    }
    static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}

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
