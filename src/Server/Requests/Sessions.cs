using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>
/// The sessions of signed-in accounts. They are stored in the database, so they outlast a restart. Only the hashes of their tokens are stored.
/// </summary>
static class Sessions
{
    /// <summary>
    /// How many of an account's sessions go on when another one starts. A whole class may share an account. Beyond this number, the sessions that
    /// were used least recently end.
    /// </summary>
    const int MaxPerAccount = 100;

    public static string Start(Request r, long accountId)
    {
        var token = Convert.ToHexString(RandomNumberGenerator.GetBytes(32));
        r.Db.Execute(
            $"""
            DELETE FROM sessions WHERE account_id = {accountId}
                AND token_hash NOT IN (SELECT token_hash FROM sessions WHERE account_id = {accountId} ORDER BY last_used DESC LIMIT {MaxPerAccount})
            """
        );
        r.Db.Execute($"INSERT INTO sessions (token_hash, account_id, last_used) VALUES ({Hash(token)}, {accountId}, {r.Now})");
        return token;
    }

    /// <summary>
    /// Returns the account of a session. Null if the account or the pupil's class is blocked, or if the session wasn't used for a year.
    /// </summary>
    public static Caller? FindCaller(Database db, string token, DateTime now)
    {
        var row = db.QueryFirst(
            $"""
            SELECT a.id, a.type, a.school_id, a.username, s.last_used
            FROM sessions s JOIN accounts a ON a.id = s.account_id LEFT JOIN pupils p ON p.id = a.id LEFT JOIN classes c ON c.id = p.class_id
            WHERE s.token_hash = {Hash(token)} AND s.last_used > {now.AddYears(-1)} AND a.active AND coalesce(c.active, 1)
            """
        );
        return row == null ? null : new(row.NumberAt(0), (AccountType)row.NumberAt(1), row.NumberOrNullAt(2), row[3], Times.Parse(row[4]));
    }

    /// <summary>Returns the queue in which the requests of a session's account wait; null if there is no such session.</summary>
    public static AccountQueue? FindQueue(Database db, RequestMetadata metadata)
    {
        var row = db.QueryFirst(
            $"""
            SELECT s.account_id, a.school_id FROM sessions s JOIN accounts a ON a.id = s.account_id
            WHERE s.token_hash = {Hash(metadata.SessionToken)}
            """
        );
        return row == null ? null : new(row.NumberAt(0), row.NumberOrNullAt(1) == null ? $"families at {metadata.ClientAddress}" : null);
    }

    /// <summary>Whether the stored time of a session's last use is older than a week. Newer times aren't updated, which saves writing.</summary>
    public static bool IsLastUseOld(Caller caller, DateTime now) => caller.LastUsed < now.AddDays(-7);

    public static int SaveLastUse(Database db, string token, DateTime now) =>
        db.Execute($"UPDATE sessions SET last_used = {now} WHERE token_hash = {Hash(token)}");

    /// <summary>Ends all sessions of an account, except the one that makes this request.</summary>
    public static void EndOthers(Request r, long accountId) =>
        r.Db.Execute($"DELETE FROM sessions WHERE account_id = {accountId} AND token_hash <> {Hash(r.SessionToken)}");

    /// <summary>Opens this session's parental lock, after somebody has typed the parents' password.</summary>
    public static void OpenParentalLock(Request r) =>
        r.Db.Execute($"UPDATE sessions SET unlocked = 1 WHERE token_hash = {Hash(r.SessionToken)}");

    public static void CloseParentalLock(Request r) =>
        r.Db.Execute($"UPDATE sessions SET unlocked = 0 WHERE token_hash = {Hash(r.SessionToken)}");

    /// <summary>
    /// Whether the parental lock is open. It is always open if there is no password, as for a family that signs in through Facebook or Apple and
    /// hasn't chosen one for the lock.
    /// </summary>
    public static bool IsParentalLockOpen(Request r) =>
        r.Db.Exists(
            $"""
            SELECT 1 FROM sessions s JOIN accounts a ON a.id = s.account_id
            WHERE s.token_hash = {Hash(r.SessionToken)} AND (s.unlocked OR coalesce(a.internal_hash, a.password_hash) IS NULL)
            """
        );

    public static void End(Request r) => r.Db.Execute($"DELETE FROM sessions WHERE token_hash = {Hash(r.SessionToken)}");

    static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
