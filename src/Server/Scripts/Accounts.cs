using System.Globalization;

namespace Vantoq.Server;

/// <summary>Scripts for people's own accounts: personal data, email address, passwords and deletion.</summary>
static class Accounts
{
    public static readonly Script[] Scripts =
    [
        new(AccountEndpoints.Information, AllowedCallers.OwnerOfAccount("id"), GetInformation),
        new(AccountEndpoints.ChangeInformation, AllowedCallers.OwnerOfAccount("id"), ChangeInformation),
        new(AccountEndpoints.SimilarAccounts, AllowedCallers.QuestionStaff, GetSimilarAccounts),
        new(AccountEndpoints.ChangePassword, AllowedCallers.OwnerOfAccount("id"), ChangePassword),
        new(AccountEndpoints.ChangePasswordOfOther, AllowedCallers.StaffOfPupil("id").And(MaySetPasswords), ChangePasswordOfOther),
        new(AccountEndpoints.HasOwnPassword, AllowedCallers.OwnerOfAccount("id"), r =>
            ProviderSignIn.PasswordPlaceholderOf(r.Db, r.Me.Id) == "" ? "ordinary" : "outside"
        ),
        new(AccountEndpoints.AccountType, AllowedCallers.OwnerOfAccount("id"), r => $"{(int)r.Me.Type}"),
        // "0" hides the support chat from children
        new(AccountEndpoints.CanUseSupportChat, AllowedCallers.OwnerOfAccount("id"), r =>
            r.Me.Type is AccountType.Child or AccountType.Pupil ? "0" : "1"
        ),
        // the role in the first column is 1 for teachers, 2 for supervisors, 3 and 4 for administrators, and -1 for everybody else
        new(AccountEndpoints.Role, AllowedCallers.OwnerOfAccount("id"), r =>
            new Reply().AddRow(r.Me.IsStaff ? r.Me.Type - AccountType.Pupil : -1, "", AccountEmails.IsConfirmed(r, r.Me.Id), 0)
        ),
        new(AccountEndpoints.Delete, AllowedCallers.Family.And(AllowedCallers.OwnerOfAccount("id")), DeleteFamily),
        new(
            AccountEndpoints.CheckInternalPassword,
            AllowedCallers.OwnerOfAccount("accid").Or(AllowedCallers.ParentOfPupil("accid")),
            CheckParentsPassword
        ),
        new(AccountEndpoints.SetInternalPassword, AllowedCallers.Family.And(AllowedCallers.OwnerOfAccount("id")), SetParentsPassword),
        new(AccountEndpoints.ChangePersonalData, AllowedCallers.OwnerOfAccount("id"), ChangePersonalData),
        new(AccountEndpoints.AddPasswordLogin, AllowedCallers.OwnerOfAccount("accid"), AddPasswordLogin),
        new(AccountEndpoints.ResendConfirmationEmail, AllowedCallers.OwnerOfAccount("accid"), ResendConfirmation),
        new(AccountEndpoints.ChangeEmail, AllowedCallers.OwnerOfAccount("id"), ChangeEmail),
    ];

    static Reply GetInformation(Request r)
    {
        var account = r.Db.QueryFirst(
            $"""
            SELECT id, username, coalesce(new_email, email), active, type, country_id, custom_info, {r.LocalisedPersonName(
                $"accounts"
            )}, phone,
                iif(internal_hash IS NULL, '', 1), avatar
            FROM accounts WHERE id = {r.Me.Id}
            """
        )!;
        return AccountRecordFormat.Format(
            ("id", account[0]),
            ("username", account[1]),
            ("password", ProviderSignIn.PasswordPlaceholderOf(r.Db, r.Me.Id)),
            ("email", account[2]),
            ("isactive", account[3]),
            ("acctype", account[4]),
            ("country", account[5]),
            ("custominfo", account[6]),
            ("displayname", account[7]),
            ("phonenumber", account[8]),
            ("internalpass", account[9]),
            ("avatar", account[10])
        );
    }

    static Reply ChangeInformation(Request r)
    {
        var record = AccountRecordFormat.Parse(r.TextOf("info", maxLength: 10_000));
        r.Db.Execute(
            $"""
            UPDATE accounts SET display_name = {ChooseNameToStore(r, record.GetValueOrDefault("displayname"))},
                phone = coalesce({record.GetValueOrDefault("phonenumber")}, phone),
                custom_info = coalesce({record.GetValueOrDefault("custominfo")}, custom_info)
            WHERE id = {r.Me.Id}
            """
        );
        if (record.TryGetValue("country", out var country))
            r.Db.Execute($"UPDATE accounts SET country_id = {ParseCountry(country)} WHERE id = {r.Me.Id}");
        if (record.TryGetValue("avatar", out var avatar))
            r.Db.Execute($"UPDATE accounts SET avatar = {ParseAvatar(avatar)} WHERE id = {r.Me.Id}");
        return "success";
    }

    static Reply GetSimilarAccounts(Request r)
    {
        if (r.TextOf("fieldNameToCheck") != "country" || r.TextOf("fieldNameToReturn") != "id")
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        var accountIds = r.Db.QueryNumberList(
            $"SELECT id FROM accounts WHERE country_id = {r.NumberOf("fieldValueToMatch")} AND deleted IS NULL"
        );
        return string.Join(Separators.Field, accountIds);
    }

    static Reply ChangePassword(Request r)
    {
        if (!Passwords.IsRight(r, r.Me.Id, ReadOwnPasswordHash(r), r.TextOf("oldPassword2")))
            return "currentpasswrong";
        Passwords.Change(r, r.Me.Id, r.TextOf("newPassword"));
        return "success";
    }

    static string ReadOwnPasswordHash(Request r) => r.Db.QueryText($"SELECT password_hash FROM accounts WHERE id = {r.Me.Id}");

    /// <summary>
    /// Who may set other people's passwords: supervisors those of pupils, administrators those of pupils, teachers and supervisors, and teachers
    /// those of their own pupils if the school shows them user names.
    /// </summary>
    public static AccessRule MaySetPasswords =>
        new AccessRule(AccountType.Teacher, AccountType.Supervisor, AccountType.Administrator).And(
            "as a teacher only where the school shows user names",
            CanSeeUserNames
        );

    public static bool CanSeeUserNames(Request r) =>
        r.Me.Type != AccountType.Teacher || r.Db.Exists($"SELECT 1 FROM schools WHERE id = {r.Me.SchoolId} AND teachers_see_user_names");

    static Reply ChangePasswordOfOther(Request r)
    {
        var id = r.NumberOf("id");
        var highestType = r.Me.Type == AccountType.Administrator ? AccountType.Supervisor : AccountType.Pupil;
        if (!r.Db.Exists($"SELECT 1 FROM accounts WHERE id = {id} AND school_id = {r.Me.SchoolId} AND type <= {highestType}"))
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        Passwords.Change(r, id, r.TextOf("newPassword"));
        return "success";
    }

    /// <summary>
    /// Deletes a family's account and those of its children. Accounts of a school's staff can't be deleted here, so that a school always keeps an
    /// administrator.
    /// </summary>
    static Reply DeleteFamily(Request r)
    {
        RequireUnlockedFamily(r);
        var childIds = r.Db.QueryNumberList(
            $"SELECT p.id FROM pupils p JOIN accounts a ON a.id = p.id WHERE p.parent_id = {r.Me.Id} AND a.type = {AccountType.Child}"
        );
        foreach (var childId in childIds)
            CloseAccount(r, childId);
        CloseAccount(r, r.Me.Id);
        return "success";
    }

    /// <summary>Closes an account. Its row is kept, since reports need it, but its user name and email address can be used again.</summary>
    public static void CloseAccount(Request r, long accountId)
    {
        Membership.Change(
            r.Db,
            r.Now,
            [accountId],
            $"""
            UPDATE accounts SET active = 0, username = NULL, email = NULL, new_email = NULL, password_hash = NULL, internal_hash = NULL, push_token = NULL, deleted = {r.Now}
            WHERE id = {accountId}
            """
        );
        // removes the personal data of families, which reports don't need
        r.Db.Execute(
            $"UPDATE accounts SET display_name = '-', phone = '', custom_info = '' WHERE id = {accountId} AND type IN ({AccountType.Family}, {AccountType.Child})"
        );
        r.Db.Execute($"DELETE FROM sessions WHERE account_id = {accountId}");
        r.Db.Execute($"DELETE FROM outside_logins WHERE account_id = {accountId}");
        KnownComputers.RemoveAll(r.Db, accountId);
    }

    /// <summary>
    /// Throws unless the caller is a family whose parental lock is open. Scripts call this before they delete the account, or change how to sign in
    /// without asking for the password, since children may use the same session.
    /// </summary>
    public static void RequireUnlockedFamily(Request r)
    {
        if (r.Me.Type != AccountType.Family)
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        if (!Sessions.IsParentalLockOpen(r))
            throw new RequestRefusedException(RefusalReasons.ParentalLockIsClosed);
    }

    /// <summary>
    /// Checks the parents' password, or the account's own if there is none, and opens the parental lock. For a child's account, only its password
    /// is checked.
    /// </summary>
    static Reply CheckParentsPassword(Request r)
    {
        var accountId = r.NumberOf("accid");
        var storedHash = r.Db.QueryText(
            $"SELECT coalesce(iif({accountId} = {r.Me.Id}, internal_hash, NULL), password_hash) FROM accounts WHERE id = {accountId}"
        );
        if (storedHash == "" && accountId != r.Me.Id)
            return "1"; // the child's password was removed meanwhile, so there is nothing to check
        if (!Passwords.IsRight(r, accountId, storedHash, r.TextOf("EncryptedPass")))
            return "error wrongpass";
        if (accountId == r.Me.Id)
            Sessions.OpenParentalLock(r);
        return "1";
    }

    static Reply SetParentsPassword(Request r)
    {
        RequireUnlockedFamily(r);
        StoreParentsPassword(r, r.TextOf("password"));
        return "success";
    }

    static void StoreParentsPassword(Request r, string password)
    {
        Passwords.ChangeParentsPassword(r, r.Me.Id, password);
        Sessions.OpenParentalLock(r);
    }

    static Reply ResendConfirmation(Request r) => AccountEmails.SendConfirmation(r, r.Me.Id) ? "success" : throw AccountEmails.TooManyMails;

    /// <summary>
    /// Changes the email address, to which links for new passwords are sent. So the caller has to enter the password or, if the account has none,
    /// have the parental lock open.
    /// </summary>
    static Reply ChangeEmail(Request r)
    {
        var email = r.TextOf("email", maxLength: 200).Trim();
        if (email == "")
            throw new RequestRefusedException("an address is missing");
        if (IsEmailTaken(r, email, exceptAccountId: r.Me.Id))
            return "error email taken";
        if (r.Me.Type != AccountType.Family)
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        var storedHash = ReadOwnPasswordHash(r);
        var isOwner = storedHash == "" ? Sessions.IsParentalLockOpen(r) : Passwords.IsRight(r, r.Me.Id, storedHash, r.TextOf("password"));
        if (!isOwner)
            return "error wrongpass";
        return AccountEmails.ChangeAddress(r, r.Me.Id, email) ? "success" : throw AccountEmails.TooManyMails;
    }

    /// <summary>Changes the account's personal data. Returns "0" if the user name is taken, and "1" if the email address is.</summary>
    static Reply ChangePersonalData(Request r)
    {
        if (IsUsernameTaken(r, r.TextOf("username"), exceptAccountId: r.Me.Id))
            return "0";
        if (IsEmailTaken(r, r.TextOf("email"), exceptAccountId: r.Me.Id))
            return "1";
        StorePersonalData(r);
        r.Db.Execute(
            $"UPDATE accounts SET phone = {r.TextOf("phonenumber", maxLength: 100)}, country_id = {ParseCountry(r.TextOf("country"))} WHERE id = {r.Me.Id}"
        );
        return "success";
    }

    /// <summary>Adds an email address, a user name and a password to an account that had no email address so far.</summary>
    static Reply AddPasswordLogin(Request r)
    {
        if (IsUsernameTaken(r, r.TextOf("username"), exceptAccountId: r.Me.Id))
            return "error username taken";
        if (IsEmailTaken(r, r.TextOf("email"), exceptAccountId: r.Me.Id))
            return "error email taken";
        StorePersonalData(r);
        return "success";
    }

    /// <summary>Stores the personal data in a request. Fields that are left empty stay as they are, except for the avatar.</summary>
    static void StorePersonalData(Request r)
    {
        var (username, email) = (
            NullIfEmpty(r.TextOf("username", maxLength: 100)) ?? r.Me.Username,
            r.TextOf("email", maxLength: 200).Trim()
        );
        var (password, parentsPassword) = (r.TextOf("password"), r.TextOf("internalpass"));
        if (username != r.Me.Username || password + parentsPassword != "" || email != "" && HasNoEmail(r))
            RequireUnlockedFamily(r);
        r.Db.Execute(
            $"""
            UPDATE accounts SET username = {NullIfEmpty(username)}, display_name = {ChooseNameToStore(r, r.TextOf("displayname"))},
                avatar = {ParseAvatar(r.TextOf("avatar"))}
            WHERE id = {r.Me.Id}
            """
        );
        if (parentsPassword != "")
            StoreParentsPassword(r, parentsPassword);
        if (password != "")
            Passwords.Change(r, r.Me.Id, password);
        AccountEmails.SetFirstAddress(r, email);
    }

    static bool HasNoEmail(Request r) => r.Db.Exists($"SELECT 1 FROM accounts WHERE id = {r.Me.Id} AND email IS NULL");

    /// <summary>
    /// Returns the name to store. The old name stays for pupils of a school, who can't change theirs, and if a program only sends the English name
    /// back.
    /// </summary>
    static string ChooseNameToStore(Request r, string? name)
    {
        var storedNames = r.Db.QueryFirst($"SELECT display_name, english_name FROM accounts WHERE id = {r.Me.Id}")!;
        name = UserText.CleanName(name ?? "");
        return name == null || name == storedNames[1] || r.Me.Type == AccountType.Pupil ? storedNames[0] : name;
    }

    /// <param name="exceptAccountId">The account whose own user name doesn't count as taken; null for a new account.</param>
    public static bool IsUsernameTaken(Request r, string name, long? exceptAccountId = null)
    {
        name = name.Trim();
        // other people see user names, so names with invisible characters or tags are refused
        if (name.Length > 100 || name.EnumerateRunes().Any(UserText.IsInvisible) || name != (UserText.CleanName(name) ?? ""))
            throw new RequestRefusedException(RefusalReasons.NoUserName);
        if (r.Db.Exists($"SELECT 1 FROM accounts WHERE username = {name} AND id = {exceptAccountId}"))
            return false;
        // names in the server's setting "StaffUsers" are reserved: an account with such a name would get the rights of question staff
        return name != "" && (r.School.QuestionStaff.ContainsName(name) || r.Db.Exists($"SELECT 1 FROM accounts WHERE username = {name}"));
    }

    public static bool IsEmailTaken(Request r, string email, long? exceptAccountId = null) =>
        email.Trim() != "" && AccountEmails.IsTaken(r, email.Trim(), exceptAccountId);

    public static string? NullIfEmpty(string? text) => string.IsNullOrWhiteSpace(text) ? null : text.Trim();

    public static int ParseCountry(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var country) && country > 0 ? country : 1;

    public static int ParseAvatar(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var avatar) && avatar >= 0 ? avatar : 0;
}
