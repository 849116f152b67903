namespace Vantoq.Server;

/// <summary>The mail addresses of accounts. Where the server can mail, a new one is confirmed with a link before it counts; otherwise it counts at once.</summary>
static class AccountEmails
{
    /// <summary>Whoever names an address without confirming it has it for a day. Then it goes to whoever names it next, who may be its owner.</summary>
    public static bool IsTaken(Request r, string email, long? by) =>
        r.Db.Any(
            $"SELECT 1 FROM accounts WHERE email = {email} AND id IS NOT {by} AND (email_confirmed OR email_since > {r.Now.AddDays(-1)})"
        );

    static void TakeFromOthers(Request r, string email, long account)
    {
        r.Db.Run(
            $"UPDATE accounts SET email = NULL, email_confirmed = 1 WHERE email = {email} AND id <> {account} AND NOT email_confirmed"
        );
        r.Db.Run($"DELETE FROM mail_links WHERE email = {email} AND account_id <> {account}");
    }

    /// <summary>
    /// Stores an account's new address. The first one counts at once; a later one takes its place when it is confirmed. Returns false if a mail for that is
    /// needed, but too many were sent.
    /// </summary>
    public static bool Take(Request r, long account, string email)
    {
        if (email == "")
            return true;
        if (!EmailAddress.IsValid(email))
            throw new Refusal("this is no mail address");
        var known = r.Db.Text($"SELECT email FROM accounts WHERE id = {account}");
        r.Db.Run($"UPDATE accounts SET new_email = NULL WHERE id = {account}");
        if (email == known)
            return true;
        if (r.School.Mailing != null && known != "")
            r.Db.Run($"UPDATE accounts SET new_email = {email} WHERE id = {account}");
        else
            Store(r, account, email, isConfirmed: r.School.Mailing == null);
        MailLinks.End(r.Db, account, LinkKind.Address);
        return AskToConfirm(r, account);
    }

    static void Store(Request r, long account, string email, bool isConfirmed)
    {
        TakeFromOthers(r, email, account);
        r.Db.Run(
            $"UPDATE accounts SET email = {email}, email_since = {r.Now}, email_confirmed = {isConfirmed}, new_email = NULL WHERE id = {account}"
        );
    }

    /// <summary>Stores an address that comes with an account's other data. This can only be the first one: changing it needs the password.</summary>
    public static void TakeFirst(Request r, string email)
    {
        if (email == "")
            return;
        var known = r.Db.First($"SELECT email, new_email FROM accounts WHERE id = {r.Me.Id}")!;
        if (known[0] == "")
            Take(r, r.Me.Id, email);
        else if (!email.Equals(known[0], StringComparison.OrdinalIgnoreCase) && email != known[1])
            throw new Refusal("an address is changed with the password");
    }

    /// <summary>Mails a link for confirming the account's address, unless it is confirmed already. Returns false if too many mails were sent.</summary>
    public static bool AskToConfirm(Request r, long account)
    {
        if (r.School.Mailing is not { } mailing || Unconfirmed(r, account) is not { } email)
            return true;
        if (MailLinks.Make(r, LinkKind.Address, email, account, isConfirmed: false) is not { } token)
            return false;
        r.Emails.Add(mailing.Link(LinkKind.Address, email, username: null, token, r.English));
        return true;
    }

    public static Refusal TooManyMails => new($"too many mails, {Reasons.Later}");

    public static bool IsConfirmed(Request r, long account) => r.School.Mailing == null || Unconfirmed(r, account) == null;

    static string? Unconfirmed(Request r, long account)
    {
        var waiting = r.Db.First(
            $"""
            SELECT coalesce(new_email, email) FROM accounts WHERE id = {account} AND (new_email IS NOT NULL OR email IS NOT NULL AND NOT email_confirmed)
            """
        );
        return waiting?[0];
    }

    /// <summary>Confirms the address that a link was sent to. Returns false if another account has taken it meanwhile.</summary>
    public static bool Confirm(Request r, MailLink link)
    {
        if (IsTaken(r, link.Email, by: link.Account))
            return false;
        Store(r, link.Account, link.Email, isConfirmed: true);
        // links that went to the old address
        foreach (var kind in Enum.GetValues<LinkKind>())
            MailLinks.End(r.Db, link.Account, kind);
        return true;
    }
}
