namespace Vantoq.Server;

/// <summary>
/// Families who sign in through Facebook or Apple, and have no password. The service itself tells the server who somebody is. The program only brings the
/// code for that or, if a sign-in is remembered, a session of the same account.
/// </summary>
static class ProviderSignIn
{
    public static readonly Script[] Scripts =
    [
        new(SignInEndpoints.FacebookSignIn, Who.Open, r => SignIn(r, LoginProvider.Facebook, r.Text("fbUserId"))),
        new(SignInEndpoints.AppleSignIn, Who.Open, r => SignIn(r, LoginProvider.Apple, r.Text("appleUserId"))),
        new(SignInEndpoints.LinkFacebook, Who.Family.And(Who.Own("accid")), Link),
    ];

    /// <summary>The id at the service, and the account's.</summary>
    static Reply SignIn(Request r, LoginProvider service, string id)
    {
        if (r.Text("code") == "")
            return Remembered(r, service, id);
        var person = Shown(r, service, id);
        var account = AccountOf(r, person) ?? Register(r, person);
        if (!r.Db.Any($"SELECT 1 FROM accounts WHERE id = {account} AND active"))
            throw new Refusal(Reasons.NotAllowed);
        r.Db.Run($"UPDATE accounts SET last_login = {r.Now} WHERE id = {account}");
        r.NewSession = Sessions.Open(r, account);
        return new Reply().Row(person.Id, account);
    }

    static Reply Remembered(Request r, LoginProvider service, string id)
    {
        if (r.Caller is not { } caller || AccountOf(r, new(service, id, "", "")) != caller.Id)
            throw new Refusal(Reasons.NotAvailable);
        Sessions.Lock(r); // closes the parents' lock: a child may have started the program this time
        r.NewSession = r.Token;
        return new Reply().Row(id, caller.Id);
    }

    /// <summary>Who has signed in at the service, by the program's code. An id that the program sends, too, must be the same one.</summary>
    static ProviderAccount Shown(Request r, LoginProvider service, string id) =>
        r.School.PendingLogins.WhoIs(r.Text("code"), r.Text("secret"), r.Now) is { } person
        && service == person.Service
        && (id == "" || id == person.Id)
            ? person
            : throw new Refusal(Reasons.NotAvailable);

    static long? AccountOf(Request r, ProviderAccount person) =>
        r.Db.First($"SELECT account_id FROM outside_logins WHERE service = {person.Service} AND outside_id = {person.Id}")?.Number(0);

    /// <summary>
    /// What an account's record says in place of a password: the service through which its owner signs in. Empty for an account with a password.
    /// </summary>
    public static string InPlaceOfPassword(Database db, long account)
    {
        var login = db.First(
            $"""
            SELECT service FROM outside_logins JOIN accounts a ON a.id = account_id WHERE a.id = {account} AND a.password_hash IS NULL ORDER BY service LIMIT 1
            """
        );
        if (login == null)
            return "";
        return (LoginProvider)login.Number(0) == LoginProvider.Facebook ? NoPassword.OfFacebook : NoPassword.OfApple;
    }

    static void Join(Request r, ProviderAccount person, long account) =>
        r.Db.Run($"INSERT INTO outside_logins (service, outside_id, account_id) VALUES ({person.Service}, {person.Id}, {account})");

    /// <summary>An address that somebody has is left out: no account is joined by an address alone.</summary>
    static long Register(Request r, ProviderAccount person)
    {
        if (!r.LetsThrough(r.School.Limits.Registrations, r.ClientAddress))
            throw new Refusal($"too many registrations, {Reasons.Later}");
        var id = r.Db.Insert(
            $"INSERT INTO accounts (type, display_name, created) VALUES ({AccountType.Family}, {UserText.Name(person.Name)}, {r.Now})"
        );
        r.Db.Run($"INSERT INTO pupils (id) VALUES ({id})");
        Join(r, person, id);
        if (EmailAddress.IsValid(person.Email) && !Accounts.EmailTaken(r, person.Email))
            AccountEmails.Take(r, id, person.Email);
        return id;
    }

    /// <summary>"2" for linked, "0" if this account had it already, "1" if another one has it.</summary>
    static Reply Link(Request r)
    {
        Accounts.NeedOwner(r);
        var person = Shown(r, LoginProvider.Facebook, r.Text("fbUserId"));
        if (AccountOf(r, person) is { } known)
            return known == r.Me.Id ? "0" : "1";
        Join(r, person, r.Me.Id);
        return "2";
    }
}
