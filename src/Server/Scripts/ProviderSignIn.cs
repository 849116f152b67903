namespace Vantoq.Server;

/// <summary>
/// Sign-in for families through Facebook or Apple, without a password. The program sends either a code that the server gave out after the provider
/// had identified the person, or the session of an earlier sign-in.
/// </summary>
static class ProviderSignIn
{
    public static readonly Script[] Scripts =
    [
        new(SignInEndpoints.FacebookSignIn, AllowedCallers.Anyone, r => SignIn(r, LoginProvider.Facebook, r.TextOf("fbUserId"))),
        new(SignInEndpoints.AppleSignIn, AllowedCallers.Anyone, r => SignIn(r, LoginProvider.Apple, r.TextOf("appleUserId"))),
        new(SignInEndpoints.LinkFacebook, AllowedCallers.Family.And(AllowedCallers.OwnerOfAccount("accid")), LinkFacebook),
    ];

    /// <summary>Signs a person in. Returns the person's id at the provider, and the account's id.</summary>
    static Reply SignIn(Request r, LoginProvider provider, string personId)
    {
        if (r.TextOf("code") == "")
            return SignInWithSession(r, provider, personId);
        var person = VerifyPerson(r, provider, personId);
        var accountId = AccountIdOf(r, person) ?? Register(r, person);
        if (!r.Db.Exists($"SELECT 1 FROM accounts WHERE id = {accountId} AND active"))
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        r.Db.Execute($"UPDATE accounts SET last_login = {r.Now} WHERE id = {accountId}");
        r.NewSessionToken = Sessions.Start(r, accountId);
        return new Reply().AddRow(person.Id, accountId);
    }

    static Reply SignInWithSession(Request r, LoginProvider provider, string personId)
    {
        if (r.Caller is not { } caller || AccountIdOf(r, new(provider, personId, "", "")) != caller.Id)
            throw new RequestRefusedException(RefusalReasons.NotAvailable);
        Sessions.CloseParentalLock(r); // closes the parental lock, since a child may be using the program this time
        r.NewSessionToken = r.SessionToken;
        return new Reply().AddRow(personId, caller.Id);
    }

    /// <summary>
    /// Returns the person whom the provider has identified for the program's code. If the program also sends a person's id, the two ids must be the
    /// same.
    /// </summary>
    static ProviderAccount VerifyPerson(Request r, LoginProvider provider, string personId) =>
        r.School.PendingLogins.FindPerson(r.TextOf("code"), r.TextOf("secret"), r.Now) is { } person
        && provider == person.Provider
        && (personId == "" || personId == person.Id)
            ? person
            : throw new RequestRefusedException(RefusalReasons.NotAvailable);

    static long? AccountIdOf(Request r, ProviderAccount person) =>
        r
            .Db.QueryFirst($"SELECT account_id FROM outside_logins WHERE service = {person.Provider} AND outside_id = {person.Id}")
            ?.NumberAt(0);

    /// <summary>
    /// Returns the text that stands for the password in an account's record if the family signs in through a provider; empty for an account with a
    /// password.
    /// </summary>
    public static string PasswordPlaceholderOf(Database db, long accountId)
    {
        var login = db.QueryFirst(
            $"""
            SELECT service FROM outside_logins JOIN accounts a ON a.id = account_id WHERE a.id = {accountId} AND a.password_hash IS NULL ORDER BY service LIMIT 1
            """
        );
        if (login == null)
            return "";
        return (LoginProvider)login.NumberAt(0) == LoginProvider.Facebook ? PasswordPlaceholders.Facebook : PasswordPlaceholders.Apple;
    }

    static void StoreLink(Request r, ProviderAccount person, long accountId) =>
        r.Db.Execute($"INSERT INTO outside_logins (service, outside_id, account_id) VALUES ({person.Provider}, {person.Id}, {accountId})");

    /// <summary>
    /// Creates an account for a new person. If another account has the person's email address, the new account gets none: accounts are never joined
    /// because of the same address.
    /// </summary>
    static long Register(Request r, ProviderAccount person)
    {
        if (!r.TryAcquire(r.School.Limits.Registrations, r.ClientAddress))
            throw new RequestRefusedException($"too many registrations, {RefusalReasons.TryAgainLater}");
        var accountId = r.Db.Insert(
            $"INSERT INTO accounts (type, display_name, created) VALUES ({AccountType.Family}, {UserText.CleanName(person.Name)}, {r.Now})"
        );
        r.Db.Execute($"INSERT INTO pupils (id) VALUES ({accountId})");
        StoreLink(r, person, accountId);
        if (EmailAddress.IsValid(person.Email) && !Accounts.IsEmailTaken(r, person.Email))
            AccountEmails.ChangeAddress(r, accountId, person.Email);
        return accountId;
    }

    /// <summary>
    /// Links the account to Facebook. Returns "2" if the account is linked now, "0" if it was already, and "1" if this person's Facebook account is
    /// linked to another account.
    /// </summary>
    static Reply LinkFacebook(Request r)
    {
        Accounts.RequireUnlockedFamily(r);
        var person = VerifyPerson(r, LoginProvider.Facebook, r.TextOf("fbUserId"));
        if (AccountIdOf(r, person) is { } linkedAccountId)
            return linkedAccountId == r.Me.Id ? "0" : "1";
        StoreLink(r, person, r.Me.Id);
        return "2";
    }
}
