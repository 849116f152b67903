namespace Vantoq.Server;

/// <summary>The mail addresses of accounts. Where the server can mail, a new one is confirmed with a link before it counts; otherwise it counts at once.</summary>
static class Addresses
{
    /// <summary>An account's first address stands in its record from the beginning; a later one takes its place once it is confirmed.</summary>
    public static void Take(Request r, long account, string email)
    {
        if (email == "") return;
        var known = r.Db.Text($"SELECT email FROM accounts WHERE id = {account}");
        r.Db.Run($"UPDATE accounts SET new_email = NULL WHERE id = {account}");
        if (email == known) return;
        if (r.School.Mailing == null) r.Db.Run($"UPDATE accounts SET email = {email}, email_confirmed = 1 WHERE id = {account}");
        else if (known == "") r.Db.Run($"UPDATE accounts SET email = {email}, email_confirmed = 0 WHERE id = {account}");
        else r.Db.Run($"UPDATE accounts SET new_email = {email} WHERE id = {account}");
        MailLinks.End(r.Db, account, LinkKind.Address);
        AskToConfirm(r, account);
    }

    /// <summary>Comes with an account's other data. Only a first address does; a later one is changed with the password.</summary>
    public static void TakeFirst(Request r, string email)
    {
        if (email == "") return;
        var known = r.Db.First($"SELECT email, new_email FROM accounts WHERE id = {r.Me.Id}")!;
        if (known[0] == "") Take(r, r.Me.Id, email);
        else if (!email.Equals(known[0], StringComparison.OrdinalIgnoreCase) && email != known[1]) throw new Refusal("an address is changed with the password");
    }

    /// <summary>Nothing is mailed for an address that is confirmed already.</summary>
    public static void AskToConfirm(Request r, long account)
    {
        if (r.School.Mailing is not { } mailing || Unconfirmed(r, account) is not { } one) return;
        if (MailLinks.Make(r, LinkKind.Address, one[0], account) is { } token) r.Letters.Add(mailing.Link(LinkKind.Address, one[0], one[1], token, r.English));
    }
    public static bool IsConfirmed(Request r, long account) => r.School.Mailing == null || Unconfirmed(r, account) == null;
    static Row? Unconfirmed(Request r, long account) => r.Db.First($"""
        SELECT coalesce(new_email, email), username FROM accounts WHERE id = {account} AND (new_email IS NOT NULL OR email IS NOT NULL AND NOT email_confirmed)
        """);

    /// <summary>Somebody else can have registered with it meanwhile.</summary>
    public static bool Confirm(Request r, MailLink link)
    {
        if (r.Db.Any($"SELECT 1 FROM accounts WHERE email = {link.Email} AND id <> {link.Account}")) return false;
        r.Db.Run($"UPDATE accounts SET email = {link.Email}, email_confirmed = 1, new_email = NULL WHERE id = {link.Account}");
        // those that went to the old address
        foreach (var kind in Enum.GetValues<LinkKind>()) MailLinks.End(r.Db, link.Account, kind);
        return true;
    }
}
