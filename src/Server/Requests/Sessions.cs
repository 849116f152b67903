using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>Who is signed in. Only hashes of the tokens are stored, and a restart ends no session.</summary>
static class Sessions
{
    /// <summary>A whole class may share an account; whoever signs in again and again ends his oldest sessions.</summary>
    const int MostOfAccount = 100;

    public static string Open(Request r, long account)
    {
        var token = Convert.ToHexString(RandomNumberGenerator.GetBytes(32));
        r.Db.Run(
            $"""
            DELETE FROM sessions WHERE account_id = {account}
                AND token_hash NOT IN (SELECT token_hash FROM sessions WHERE account_id = {account} ORDER BY last_used DESC LIMIT {MostOfAccount})
            """
        );
        r.Db.Run($"INSERT INTO sessions (token_hash, account_id, last_used) VALUES ({Hash(token)}, {account}, {r.Now})");
        return token;
    }

    /// <summary>The account behind a token; null if it or the pupil's class is blocked, or the session wasn't used for a year.</summary>
    public static Caller? CallerOf(Database db, string token, DateTime now)
    {
        var row = db.First(
            $"""
            SELECT a.id, a.type, a.school_id, a.username, s.last_used
            FROM sessions s JOIN accounts a ON a.id = s.account_id LEFT JOIN pupils p ON p.id = a.id LEFT JOIN classes c ON c.id = p.class_id
            WHERE s.token_hash = {Hash(token)} AND s.last_used > {now.AddYears(-1)} AND a.active AND coalesce(c.active, 1)
            """
        );
        return row == null ? null : new(row.Number(0), (AccountType)row.Number(1), row.NumberOrNone(2), row[3], Times.Read(row[4]));
    }

    /// <summary>Null for a request without a known session.</summary>
    public static AccountQueue? QueueOf(Database db, Sender sender)
    {
        var row = db.First(
            $"""
            SELECT s.account_id, a.school_id FROM sessions s JOIN accounts a ON a.id = s.account_id
            WHERE s.token_hash = {Hash(sender.Token)}
            """
        );
        return row == null ? null : new(row.Number(0), row.NumberOrNone(1) == null ? $"families at {sender.ClientAddress}" : null);
    }

    /// <summary>Only a session that is used goes on; saving its last use once a week is enough.</summary>
    public static bool IsLastUseOld(Caller caller, DateTime now) => caller.LastUsed < now.AddDays(-7);

    public static int SaveLastUse(Database db, string token, DateTime now) =>
        db.Run($"UPDATE sessions SET last_used = {now} WHERE token_hash = {Hash(token)}");

    /// <summary>Signs an account out wherever it is signed in, but for the session that asks.</summary>
    public static void EndOthers(Request r, long account) =>
        r.Db.Run($"DELETE FROM sessions WHERE account_id = {account} AND token_hash <> {Hash(r.Token)}");

    /// <summary>Opens the parents' lock in this session, once somebody has typed the parents' password.</summary>
    public static void Unlock(Request r) => r.Db.Run($"UPDATE sessions SET unlocked = 1 WHERE token_hash = {Hash(r.Token)}");

    public static void Lock(Request r) => r.Db.Run($"UPDATE sessions SET unlocked = 0 WHERE token_hash = {Hash(r.Token)}");

    /// <summary>Whether the parents' lock is open. It stays so until a family that signs in through Facebook or Apple has chosen a password for it.</summary>
    public static bool IsUnlocked(Request r) =>
        r.Db.Any(
            $"""
            SELECT 1 FROM sessions s JOIN accounts a ON a.id = s.account_id
            WHERE s.token_hash = {Hash(r.Token)} AND (s.unlocked OR coalesce(a.internal_hash, a.password_hash) IS NULL)
            """
        );

    public static void End(Request r) => r.Db.Run($"DELETE FROM sessions WHERE token_hash = {Hash(r.Token)}");

    static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
