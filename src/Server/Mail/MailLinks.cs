using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>What a link is good for.</summary>
enum LinkKind
{
    Password = 1,
    ParentsPassword = 2,
    Address = 3,
}

/// <summary>Whom a link belongs to, and the address to which it was sent.</summary>
sealed record MailLink(LinkKind Kind, long Account, string Email, string Username);

/// <summary>Links that were mailed. Each works once and for an hour; only hashes of their tokens are stored.</summary>
static class MailLinks
{
    /// <summary>Returns the token for a new link, or null if too many mails were sent before it.</summary>
    public static string? Make(Request r, LinkKind kind, string email, long account, bool isConfirmed)
    {
        if (!r.School.Mailing!.Limits.LetThrough(r, kind, email, account, isConfirmed))
            return null;
        r.Db.Run($"DELETE FROM mail_links WHERE until <= {r.Now}");
        var token = Convert.ToHexString(RandomNumberGenerator.GetBytes(32));
        r.Db.Run(
            $"INSERT INTO mail_links (token_hash, kind, email, account_id, until) VALUES ({Hash(token)}, {kind}, {email}, {account}, {r.Now.AddHours(1)})"
        );
        return token;
    }

    public static MailLink? Find(Request r, string token)
    {
        var row = r.Db.First(
            $"""
            SELECT l.kind, a.id, l.email, coalesce(a.username, a.display_name) FROM mail_links l JOIN accounts a ON a.id = l.account_id
            WHERE l.token_hash = {Hash(token)} AND l.until > {r.Now} AND a.active
            """
        );
        return row == null ? null : new((LinkKind)row.Number(0), row.Number(1), row[2], row[3]);
    }

    /// <summary>Ends an account's links of one kind, once one has done its work or the same was changed in another way.</summary>
    public static void End(Database db, long account, LinkKind kind) =>
        db.Run($"DELETE FROM mail_links WHERE account_id = {account} AND kind = {kind}");

    static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
