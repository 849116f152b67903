using System.Globalization;

namespace Vantoq.Server;

/// <summary>What people change about their own accounts.</summary>
static class Accounts
{
    public static readonly Script[] Scripts =
    [
        new(AccountEndpoints.Information, Who.Own("id"), Information),
        new(AccountEndpoints.ChangeInformation, Who.Own("id"), ChangeInformation),
        new(AccountEndpoints.Similar, Who.Quality, Similar),
        new(AccountEndpoints.ChangePassword, Who.Own("id"), ChangePassword),
        new(AccountEndpoints.ChangePasswordOfOther, Who.StaffOf("id").And(HelpsWithPasswords), ChangePasswordOfOther),
        new(AccountEndpoints.OrdinaryOrLinked, Who.Own("id"), r =>
            ProviderSignIn.InPlaceOfPassword(r.Db, r.Me.Id) == "" ? "ordinary" : "outside"
        ),
        new(AccountEndpoints.Type, Who.Own("id"), r => $"{(int)r.Me.Type}"),
        // "0" hides the support chat from children
        new(AccountEndpoints.MayChat, Who.Own("id"), r => r.Me.Type is AccountType.Child or AccountType.Pupil ? "0" : "1"),
        new(AccountEndpoints.Role, Who.Own("id"), r =>
            new Reply().Row(r.Me.IsStaff ? r.Me.Type - AccountType.Pupil : -1, "", AccountEmails.IsConfirmed(r, r.Me.Id), 0)
        ),
        new(AccountEndpoints.Delete, Who.Family.And(Who.Own("id")), Delete),
        new(AccountEndpoints.CheckInternalPassword, Who.Own("accid").Or(Who.ParentOf("accid")), CheckInternalPassword),
        new(AccountEndpoints.SetInternalPassword, Who.Family.And(Who.Own("id")), SetInternalPassword),
        new(AccountEndpoints.ChangeData, Who.Own("id"), ChangeData),
        new(AccountEndpoints.GiveLogin, Who.Own("accid"), GiveLogin),
        new(AccountEndpoints.ConfirmEmail, Who.Own("accid"), ConfirmEmail),
        new(AccountEndpoints.ChangeEmail, Who.Own("id"), ChangeEmail),
    ];

    static Reply Information(Request r)
    {
        var a = r.Db.First(
            $"""
            SELECT id, username, coalesce(new_email, email), active, type, country_id, custom_info, {r.NameOfPerson($"accounts")}, phone,
                iif(internal_hash IS NULL, '', 1), avatar
            FROM accounts WHERE id = {r.Me.Id}
            """
        )!;
        return Records.Form(
            ("id", a[0]),
            ("username", a[1]),
            ("password", ProviderSignIn.InPlaceOfPassword(r.Db, r.Me.Id)),
            ("email", a[2]),
            ("isactive", a[3]),
            ("acctype", a[4]),
            ("country", a[5]),
            ("custominfo", a[6]),
            ("displayname", a[7]),
            ("phonenumber", a[8]),
            ("internalpass", a[9]),
            ("avatar", a[10])
        );
    }

    static Reply ChangeInformation(Request r)
    {
        var record = Records.Read(r.Text("info", longest: 10_000));
        r.Db.Run(
            $"""
            UPDATE accounts SET display_name = {Renamed(r, record.GetValueOrDefault("displayname"))},
                phone = coalesce({record.GetValueOrDefault("phonenumber")}, phone),
                custom_info = coalesce({record.GetValueOrDefault("custominfo")}, custom_info)
            WHERE id = {r.Me.Id}
            """
        );
        if (record.TryGetValue("country", out var country))
            r.Db.Run($"UPDATE accounts SET country_id = {Country(country)} WHERE id = {r.Me.Id}");
        if (record.TryGetValue("avatar", out var avatar))
            r.Db.Run($"UPDATE accounts SET avatar = {Avatar(avatar)} WHERE id = {r.Me.Id}");
        return "success";
    }

    static Reply Similar(Request r)
    {
        if (r.Text("fieldNameToCheck") != "country" || r.Text("fieldNameToReturn") != "id")
            throw new Refusal(Reasons.NotAllowed);
        var accounts = r.Db.Numbers($"SELECT id FROM accounts WHERE country_id = {r.Number("fieldValueToMatch")} AND deleted IS NULL");
        return string.Join(Separators.Field, accounts);
    }

    static Reply ChangePassword(Request r)
    {
        if (!Passwords.IsRight(r, r.Me.Id, StoredPassword(r), r.Text("oldPassword2")))
            return "currentpasswrong";
        Passwords.Change(r, r.Me.Id, r.Text("newPassword"));
        return "success";
    }

    static string StoredPassword(Request r) => r.Db.Text($"SELECT password_hash FROM accounts WHERE id = {r.Me.Id}");

    /// <summary>
    /// Who may set others' passwords: supervisors those of pupils, teachers those of their own pupils where the school shows them user names, and
    /// administrators those of everybody in the school but each other.
    /// </summary>
    public static AccessRule HelpsWithPasswords =>
        new AccessRule(AccountType.Teacher, AccountType.Supervisor, AccountType.Administrator).And(
            "as a teacher only where the school shows user names",
            SeesUserNames
        );

    public static bool SeesUserNames(Request r) =>
        r.Me.Type != AccountType.Teacher || r.Db.Any($"SELECT 1 FROM schools WHERE id = {r.Me.School} AND teachers_see_user_names");

    static Reply ChangePasswordOfOther(Request r)
    {
        var id = r.Number("id");
        var highest = r.Me.Type == AccountType.Administrator ? AccountType.Supervisor : AccountType.Pupil;
        if (!r.Db.Any($"SELECT 1 FROM accounts WHERE id = {id} AND school_id = {r.Me.School} AND type <= {highest}"))
            throw new Refusal(Reasons.NotAllowed);
        Passwords.Change(r, id, r.Text("newPassword"));
        return "success";
    }

    /// <summary>Deletes a family's account and those of its children. Schools delete the accounts of their own people, so an administrator always stays.</summary>
    static Reply Delete(Request r)
    {
        NeedOwner(r);
        var children = r.Db.Numbers(
            $"SELECT p.id FROM pupils p JOIN accounts a ON a.id = p.id WHERE p.parent_id = {r.Me.Id} AND a.type = {AccountType.Child}"
        );
        foreach (var child in children)
            Close(r, child);
        Close(r, r.Me.Id);
        return "success";
    }

    /// <summary>The account's row stays, since reports need it; its user name and address are free again.</summary>
    public static void Close(Request r, long account)
    {
        Membership.Change(
            r.Db,
            r.Now,
            [account],
            $"""
            UPDATE accounts SET active = 0, username = NULL, email = NULL, new_email = NULL, password_hash = NULL, internal_hash = NULL, push_token = NULL, deleted = {r.Now}
            WHERE id = {account}
            """
        );
        // what families said about themselves no report needs
        r.Db.Run(
            $"UPDATE accounts SET display_name = '-', phone = '', custom_info = '' WHERE id = {account} AND type IN ({AccountType.Family}, {AccountType.Child})"
        );
        r.Db.Run($"DELETE FROM sessions WHERE account_id = {account}");
        r.Db.Run($"DELETE FROM outside_logins WHERE account_id = {account}");
        KnownComputers.Forget(r.Db, account);
    }

    /// <summary>
    /// Refuses a change to how one signs in while the parents' lock is closed. A session alone proves little: children use their family's, and some are left
    /// open.
    /// </summary>
    public static void NeedOwner(Request r)
    {
        if (r.Me.Type != AccountType.Family)
            throw new Refusal(Reasons.NotAllowed);
        if (!Sessions.IsUnlocked(r))
            throw new Refusal(Reasons.LockIsClosed);
    }

    /// <summary>
    /// Checks the parents' password, or the account's own if there is none, and opens the parents' lock. For a child's account, only checks its password.
    /// </summary>
    static Reply CheckInternalPassword(Request r)
    {
        var account = r.Number("accid");
        var stored = r.Db.Text(
            $"SELECT coalesce(iif({account} = {r.Me.Id}, internal_hash, NULL), password_hash) FROM accounts WHERE id = {account}"
        );
        if (stored == "" && account != r.Me.Id)
            return "1"; // the other parent has removed the child's password meanwhile
        if (!Passwords.IsRight(r, account, stored, r.Text("EncryptedPass")))
            return "error wrongpass";
        if (account == r.Me.Id)
            Sessions.Unlock(r);
        return "1";
    }

    static Reply SetInternalPassword(Request r)
    {
        NeedOwner(r);
        StoreInternalPassword(r, r.Text("password"));
        return "success";
    }

    static void StoreInternalPassword(Request r, string given)
    {
        Passwords.ChangeParents(r, r.Me.Id, given);
        Sessions.Unlock(r);
    }

    static Reply ConfirmEmail(Request r) => AccountEmails.AskToConfirm(r, r.Me.Id) ? "success" : throw AccountEmails.TooManyMails;

    /// <summary>Links for passwords go to the address, so whoever changes it proves that the account is his.</summary>
    static Reply ChangeEmail(Request r)
    {
        var email = r.Text("email", longest: 200).Trim();
        if (email == "")
            throw new Refusal("an address is missing");
        if (EmailTaken(r, email, by: r.Me.Id))
            return "error email taken";
        if (r.Me.Type != AccountType.Family)
            throw new Refusal(Reasons.NotAllowed);
        var stored = StoredPassword(r);
        var isOwner = stored == "" ? Sessions.IsUnlocked(r) : Passwords.IsRight(r, r.Me.Id, stored, r.Text("password"));
        if (!isOwner)
            return "error wrongpass";
        return AccountEmails.Take(r, r.Me.Id, email) ? "success" : throw AccountEmails.TooManyMails;
    }

    static Reply ChangeData(Request r)
    {
        if (UsernameTaken(r, r.Text("username"), by: r.Me.Id))
            return "0";
        if (EmailTaken(r, r.Text("email"), by: r.Me.Id))
            return "1";
        StoreData(r);
        r.Db.Run(
            $"UPDATE accounts SET phone = {r.Text("phonenumber", longest: 100)}, country_id = {Country(r.Text("country"))} WHERE id = {r.Me.Id}"
        );
        return "success";
    }

    /// <summary>An account that so far had no address gets one, with its user name and password.</summary>
    static Reply GiveLogin(Request r)
    {
        if (UsernameTaken(r, r.Text("username"), by: r.Me.Id))
            return "error username taken";
        if (EmailTaken(r, r.Text("email"), by: r.Me.Id))
            return "error email taken";
        StoreData(r);
        return "success";
    }

    /// <summary>What is left empty stays as it is.</summary>
    static void StoreData(Request r)
    {
        var (username, email) = (NullIfEmpty(r.Text("username", longest: 100)) ?? r.Me.Username, r.Text("email", longest: 200).Trim());
        var (password, lockedWith) = (r.Text("password"), r.Text("internalpass"));
        if (username != r.Me.Username || password + lockedWith != "" || email != "" && HasNoAddress(r))
            NeedOwner(r);
        r.Db.Run(
            $"""
            UPDATE accounts SET username = {NullIfEmpty(username)}, display_name = {Renamed(r, r.Text("displayname"))},
                avatar = {Avatar(r.Text("avatar"))}
            WHERE id = {r.Me.Id}
            """
        );
        if (lockedWith != "")
            StoreInternalPassword(r, lockedWith);
        if (password != "")
            Passwords.Change(r, r.Me.Id, password);
        AccountEmails.TakeFirst(r, email);
    }

    static bool HasNoAddress(Request r) => r.Db.Any($"SELECT 1 FROM accounts WHERE id = {r.Me.Id} AND email IS NULL");

    /// <summary>The name to store. A school's pupils can't change theirs, and a name that comes back in its English form is no new one.</summary>
    static string Renamed(Request r, string? name)
    {
        var known = r.Db.First($"SELECT display_name, english_name FROM accounts WHERE id = {r.Me.Id}")!;
        name = UserText.Name(name ?? "");
        return name == null || name == known[1] || r.Me.Type == AccountType.Pupil ? known[0] : name;
    }

    /// <param name="by">The account whose own name doesn't count as taken; null for a new account.</param>
    public static bool UsernameTaken(Request r, string name, long? by = null)
    {
        name = name.Trim();
        // user names are also shown to others
        if (name.Length > 100 || name.EnumerateRunes().Any(UserText.IsUnseen) || name != (UserText.Name(name) ?? ""))
            throw new Refusal(Reasons.NoUserName);
        if (r.Db.Any($"SELECT 1 FROM accounts WHERE username = {name} AND id = {by}"))
            return false;
        // names in the server's settings are taken, too: with one of them, somebody would count as staff
        return name != "" && (r.School.QuestionStaff.IsNamed(name) || r.Db.Any($"SELECT 1 FROM accounts WHERE username = {name}"));
    }

    public static bool EmailTaken(Request r, string email, long? by = null) =>
        email.Trim() != "" && AccountEmails.IsTaken(r, email.Trim(), by);

    public static string? NullIfEmpty(string? text) => string.IsNullOrWhiteSpace(text) ? null : text.Trim();

    public static int Country(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var country) && country > 0 ? country : 1;

    public static int Avatar(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var avatar) && avatar >= 0 ? avatar : 0;
}
