using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>What a link in an email is for.</summary>
enum LinkKind
{
    /// <summary>Sets a new password for signing in.</summary>
    Password = 1,

    /// <summary>Sets a new parents' password, which opens the parental lock.</summary>
    ParentsPassword = 2,

    /// <summary>Confirms an email address.</summary>
    Address = 3,
}

/// <summary>The account that a link belongs to, and the email address to which it was sent.</summary>
sealed record MailLink(LinkKind Kind, long AccountId, string Email, string Username);

/// <summary>Links in emails. Each is valid for an hour and can be used once. Only the hashes of their tokens are stored.</summary>
static class MailLinks
{
    /// <summary>Returns the token for a new link, or null if the address isn't valid or too many emails were sent already.</summary>
    public static string? Create(Request r, LinkKind kind, string email, long accountId, bool isConfirmed)
    {
        if (!r.School.Mailing!.Limits.TryAcquire(r, kind, email, accountId, isConfirmed))
            return null;
        r.Db.Execute($"DELETE FROM mail_links WHERE until <= {r.Now}");
        var token = Convert.ToHexString(RandomNumberGenerator.GetBytes(32));
        r.Db.Execute(
            $"INSERT INTO mail_links (token_hash, kind, email, account_id, until) VALUES ({Hash(token)}, {kind}, {email}, {accountId}, {r.Now.AddHours(1)})"
        );
        return token;
    }

    public static MailLink? Find(Request r, string token)
    {
        var row = r.Db.QueryFirst(
            $"""
            SELECT l.kind, a.id, l.email, coalesce(a.username, a.display_name) FROM mail_links l JOIN accounts a ON a.id = l.account_id
            WHERE l.token_hash = {Hash(token)} AND l.until > {r.Now} AND a.active
            """
        );
        return row == null ? null : new((LinkKind)row.NumberAt(0), row.NumberAt(1), row[2], row[3]);
    }

    /// <summary>Makes an account's links of one kind invalid, such as those for a new password once the password has changed.</summary>
    public static void Invalidate(Database db, long accountId, LinkKind kind) =>
        db.Execute($"DELETE FROM mail_links WHERE account_id = {accountId} AND kind = {kind}");

    static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
