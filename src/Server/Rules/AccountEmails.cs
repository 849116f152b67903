namespace Vantoq.Server;

/// <summary>The email addresses of accounts. If the server can send emails, a new address has to be confirmed through a link.</summary>
static class AccountEmails
{
    /// <summary>
    /// Whether another account has this address. An unconfirmed address is reserved for one day. After that, the address's real owner can register
    /// it.
    /// </summary>
    public static bool IsTaken(Request r, string email, long? exceptAccountId) =>
        r.Db.Exists(
            $"SELECT 1 FROM accounts WHERE email = {email} AND id IS NOT {exceptAccountId} AND (email_confirmed OR email_since > {r.Now.AddDays(-1)})"
        );

    static void RemoveFromOtherAccounts(Request r, string email, long accountId)
    {
        r.Db.Execute(
            $"UPDATE accounts SET email = NULL, email_confirmed = 1 WHERE email = {email} AND id <> {accountId} AND NOT email_confirmed"
        );
        r.Db.Execute($"DELETE FROM mail_links WHERE email = {email} AND account_id <> {accountId}");
    }

    /// <summary>
    /// Stores an account's new address. An account's first address is used at once. If the server can send emails, a later one replaces it only when
    /// it is confirmed. Returns false if too many confirmation emails were sent.
    /// </summary>
    public static bool ChangeAddress(Request r, long accountId, string email)
    {
        if (email == "")
            return true;
        if (!EmailAddress.IsValid(email))
            throw new RequestRefusedException("this is no mail address");
        var currentEmail = r.Db.QueryText($"SELECT email FROM accounts WHERE id = {accountId}");
        r.Db.Execute($"UPDATE accounts SET new_email = NULL WHERE id = {accountId}");
        if (email == currentEmail)
            return true;
        if (r.School.Mailing != null && currentEmail != "")
            r.Db.Execute($"UPDATE accounts SET new_email = {email} WHERE id = {accountId}");
        else
            Store(r, accountId, email, isConfirmed: r.School.Mailing == null);
        MailLinks.Invalidate(r.Db, accountId, LinkKind.Address);
        return SendConfirmation(r, accountId);
    }

    static void Store(Request r, long accountId, string email, bool isConfirmed)
    {
        RemoveFromOtherAccounts(r, email, accountId);
        r.Db.Execute(
            $"UPDATE accounts SET email = {email}, email_since = {r.Now}, email_confirmed = {isConfirmed}, new_email = NULL WHERE id = {accountId}"
        );
    }

    /// <summary>
    /// Stores an email address that was sent with an account's other data. It must be the account's first one: changing an address needs the
    /// password.
    /// </summary>
    public static void SetFirstAddress(Request r, string email)
    {
        if (email == "")
            return;
        var storedEmails = r.Db.QueryFirst($"SELECT email, new_email FROM accounts WHERE id = {r.Me.Id}")!;
        if (storedEmails[0] == "")
            ChangeAddress(r, r.Me.Id, email);
        else if (!email.Equals(storedEmails[0], StringComparison.OrdinalIgnoreCase) && email != storedEmails[1])
            throw new RequestRefusedException("an address is changed with the password");
    }

    /// <summary>
    /// Sends a link for confirming the account's address, unless it is confirmed already. Returns false if too many emails were sent.
    /// </summary>
    public static bool SendConfirmation(Request r, long accountId)
    {
        if (r.School.Mailing is not { } mailing || UnconfirmedAddressOf(r, accountId) is not { } email)
            return true;
        if (MailLinks.Create(r, LinkKind.Address, email, accountId, isConfirmed: false) is not { } token)
            return false;
        r.Emails.Add(mailing.CreateLinkEmail(LinkKind.Address, email, username: null, token, r.IsEnglish));
        return true;
    }

    public static RequestRefusedException TooManyMails => new($"too many mails, {RefusalReasons.TryAgainLater}");

    public static bool IsConfirmed(Request r, long accountId) => r.School.Mailing == null || UnconfirmedAddressOf(r, accountId) == null;

    static string? UnconfirmedAddressOf(Request r, long accountId)
    {
        var unconfirmed = r.Db.QueryFirst(
            $"""
            SELECT coalesce(new_email, email) FROM accounts WHERE id = {accountId} AND (new_email IS NOT NULL OR email IS NOT NULL AND NOT email_confirmed)
            """
        );
        return unconfirmed?[0];
    }

    /// <summary>Confirms the address to which a link was sent. Returns false if another account has that address now.</summary>
    public static bool Confirm(Request r, MailLink link)
    {
        if (IsTaken(r, link.Email, exceptAccountId: link.AccountId))
            return false;
        Store(r, link.AccountId, link.Email, isConfirmed: true);
        // makes the links invalid that were sent to the old address
        foreach (var kind in Enum.GetValues<LinkKind>())
            MailLinks.Invalidate(r.Db, link.AccountId, kind);
        return true;
    }
}
