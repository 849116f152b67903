using System.Text.RegularExpressions;

namespace Vantoq.Server;

/// <summary>Scripts for the program's start, for signing in, and for what home screens load first.</summary>
static class SignIn
{
    public static readonly Script[] Scripts =
    [
        new(SignInEndpoints.ScriptsAddress, AllowedCallers.Anyone, r => $"PROD!{r.ServerUrl}"),
        new(SignInEndpoints.NewestVersion, AllowedCallers.Anyone, GetNewestVersion),
        new(SignInEndpoints.SignIn, AllowedCallers.Anyone, SignInWithPassword),
        new(SignInEndpoints.SignOut, AllowedCallers.Anyone, SignOut),
        new(SignInEndpoints.Register, AllowedCallers.Anyone, Register),
        new(SignInEndpoints.RegistrationForm, AllowedCallers.Anyone, _ => AccountRecordFormat.EmptyRecord),
        new(SignInEndpoints.ResetPassword, AllowedCallers.Anyone, r => SendPasswordLink(r, LinkKind.Password)),
        new(SignInEndpoints.ResetInternalPassword, AllowedCallers.SignedIn, r => SendPasswordLink(r, LinkKind.ParentsPassword)),
        new(SignInEndpoints.PupilInformation, AllowedCallers.OwnerOfAccount("stdID"), GetPupilInformation),
        new(SignInEndpoints.SchoolFeatures, AllowedCallers.MembersOfSchool("schoolid"), GetSchoolFeatures),
        new(SignInEndpoints.LinkedService, AllowedCallers.OwnerOfAccount("accid"), GetLinkedService),
        new(SignInEndpoints.SavePushToken, AllowedCallers.OwnerOfAccount("accid"), SavePushToken),
        new(SignInEndpoints.SendPushMessages, AllowedCallers.SignedIn, _ => "ok"),
    ];

    /// <summary>Returns the server's version and features, in the columns of <see cref="VersionRow"/>.</summary>
    static Reply GetNewestVersion(Request r)
    {
        var maintenanceNotice = r.School.Profile.MaintenanceNotice;
        return new Reply().AddRow(
            ProgramVersion.Installed,
            maintenanceNotice != "",
            maintenanceNotice == "" ? "0" : maintenanceNotice,
            0,
            r.School.Profile.DisabledFeatures.Contains(SchoolFeature.Help) ? "1" : r.SettingOf("hide_help"),
            0,
            r.UrlOfFile(SchoolFiles.FontName),
            r.School.Files.FontVersion,
            r.School.Mailing != null,
            ReadSchoolName(r),
            HasDemonstrationPassword(r),
            r.School.LoginProviders.SignInUrl,
            string.Join(',', r.School.LoginProviders.AvailableProviders)
        );
    }

    /// <summary>Returns the school's name, which shows people that a program has found its server; empty if there are several schools.</summary>
    static string ReadSchoolName(Request r) =>
        r.Db.Query($"SELECT {r.LocalisedName($"schools")} FROM schools LIMIT 2") is [var school] ? school[0] : "";

    /// <summary>Whether the demonstration account "salma" still has its original password. Programs then suggest it to new users.</summary>
    static bool HasDemonstrationPassword(Request r) =>
        r.Db.Exists(
            $"""
            SELECT 1 FROM accounts a JOIN settings s ON s.name = {DemonstrationPeople.PasswordSetting} AND s.value = a.password_hash WHERE a.username = 'salma' AND a.active
            """
        );

    /// <summary>
    /// Signs somebody in, and returns the account's data. Returns "-1" if the account or its class is blocked, "-2" for an unknown user name, and
    /// "-3" for a wrong password.
    /// </summary>
    static Reply SignInWithPassword(Request r)
    {
        var name = r.TextOf("username", maxLength: 1000).Trim();
        if (!r.Db.Exists($"SELECT 1 FROM accounts WHERE username IN ({name}, {Passwords.WithWesternDigits(name)})"))
            name = FindNameWithHamzas(r, name) ?? name;
        // two accounts can match, since a family's user name can have Arabic digits where a pupil's has Western ones; the password then decides
        var matchingAccounts = r.Db.Query(
            $"""
            SELECT a.id, a.type, a.password_hash, a.active AND coalesce(c.active, 1), a.school_id,
                {r.LocalisedName($"s")}, {r.School.Files.LogoNameExpression}, p.grade
            FROM accounts a LEFT JOIN schools s ON s.id = a.school_id LEFT JOIN pupils p ON p.id = a.id LEFT JOIN classes c ON c.id = p.class_id
            WHERE a.username = {name} OR a.username = {Passwords.WithWesternDigits(name)}
            ORDER BY a.school_id IS NULL, a.username = {name} DESC
            """
        );
        if (matchingAccounts.Count == 0)
            return "-2";
        // the field "passwordHashed" isn't used: programs replaced all Arabic letters by "?" before hashing, so it proves nothing
        if (
            matchingAccounts.Find(candidate => Passwords.IsRight(r, candidate.NumberAt(0), candidate[2], r.TextOf("passwordEncrypted")))
            is not { } account
        )
            return "-3";
        // columns: 0 id, 1 type, 2 the password's hash, 3 whether the account is active, 4 school's id, 5 school's name, 6 school's logo, 7 grade
        var (id, type) = (account.NumberAt(0), (AccountType)account.NumberAt(1));
        if (!account.FlagAt(3))
            return "-1";

        r.Db.Execute($"UPDATE accounts SET last_login = {r.Now} WHERE id = {id}");
        r.NewSessionToken = Sessions.Start(r, id);
        KnownComputers.Add(r, id);
        var canPractise = type is AccountType.Teacher or AccountType.Supervisor;
        return new Reply().AddRow(
            string.Join(
                '!',
                id,
                (int)type,
                account[4],
                account[5].WithoutSeparators("!"),
                LogoUrlOf(r, account[6]),
                canPractise ? id : 0,
                canPractise ? account[7] : 0,
                0
            )
        );
    }

    /// <summary>
    /// Finds the user name that differs from a typed one only in the hamzas on its alifs, which many people leave out: "أم عمر" for "ام عمر". Returns
    /// null if there are several, because a wrong password would count for all of them.
    /// </summary>
    static string? FindNameWithHamzas(Request r, string name)
    {
        // the brackets keep GLOB from reading typed characters as wildcards, with which anybody could find out user names
        static string ToPattern(string text) => Regex.Replace(Regex.Replace(text, @"[*?[]", "[$0]"), "[اأإآ]", "[اأإآ]");
        var matches = r.Db.Query(
            $"""
            SELECT username FROM accounts
            WHERE username GLOB {ToPattern(name)} OR username GLOB {ToPattern(Passwords.WithWesternDigits(name))} LIMIT 2
            """
        );
        return matches is [var match] ? match[0] : null;
    }

    static Reply SignOut(Request r)
    {
        Sessions.End(r);
        return "success";
    }

    static string LogoUrlOf(Request r, string file) => file == "" ? "" : r.FilesUrl + file;

    /// <summary>
    /// Registers a family. Staff and pupils get their accounts from their school. Programs recognise the errors for a taken user name or email
    /// address by their exact text.
    /// </summary>
    static Reply Register(Request r)
    {
        if (!r.TryAcquire(r.School.Limits.Registrations, r.ClientAddress))
            throw new RequestRefusedException($"too many registrations, {RefusalReasons.TryAgainLater}");
        var record = AccountRecordFormat.Parse(r.TextOf("newAccountInfo", maxLength: 10_000));
        string FieldOf(string name) => record.GetValueOrDefault(name, "").Trim();
        if (FieldOf("username") == "")
            throw new RequestRefusedException("a user name is missing");
        if (Accounts.IsUsernameTaken(r, FieldOf("username")))
            return "MySQL error 1062 accounts.username";
        if (Accounts.IsEmailTaken(r, FieldOf("email")))
            return "MySQL error 1062 accounts.email";
        var displayName = UserText.CleanName(FieldOf("displayname")) ?? FieldOf("username");
        var id = r.Db.Insert(
            $"""
            INSERT INTO accounts (type, username, password_hash, display_name, phone, country_id, custom_info, created)
            VALUES ({AccountType.Family}, {FieldOf("username")}, {Passwords.HashNew(r, FieldOf("password"))}, {displayName},
                {FieldOf("phonenumber")}, {Accounts.ParseCountry(FieldOf("country"))}, {FieldOf("custominfo")}, {r.Now})
            """
        );
        r.Db.Execute($"INSERT INTO pupils (id) VALUES ({id})");
        AccountEmails.ChangeAddress(r, id, FieldOf("email"));
        return "success";
    }

    /// <summary>Emails a link for a new password. The reply is the same for every address, so that it doesn't reveal who has an account.</summary>
    static Reply SendPasswordLink(Request r, LinkKind kind)
    {
        if (r.School.Mailing is not { } mailing)
            return "PHP error: could not send";
        var email = r.TextOf("email", maxLength: 200).Trim();
        // a link for the parents' password is only sent for the caller's own account
        var account = r.Db.QueryFirst(
            $"""
            SELECT id, coalesce(username, display_name), email, email_confirmed FROM accounts
            WHERE email = {email} AND active AND ({kind} = {LinkKind.Password} AND password_hash IS NOT NULL OR id = {r.Caller?.Id})
            """
        );
        if (account != null && MailLinks.Create(r, kind, email, account.NumberAt(0), account.FlagAt(3)) is { } token)
            r.Emails.Add(mailing.CreateLinkEmail(kind, account[2], account.FlagAt(3) ? account[1] : null, token, r.IsEnglish));
        return "success";
    }

    static Reply GetPupilInformation(Request r)
    {
        Reply pupil = r.Db.Query(
            $"""
            SELECT a.id, a.id, {r.LocalisedPersonName($"a")}, '', p.grade, a.avatar, 0, a.username, coalesce(a.school_id, -1),
                {r.LocalisedName($"c")}, {r.LocalisedName(
                $"s"
            )}, {r.FilesUrl} || {r.School.Files.LogoNameExpression}, a.country_id, p.class_id,
                {AllowedCallers.QuestionStaff.Allows(r)}
            FROM accounts a JOIN pupils p ON p.id = a.id LEFT JOIN classes c ON c.id = p.class_id LEFT JOIN schools s ON s.id = a.school_id
            WHERE a.id = {r.Me.Id}
            """
        );
        return pupil.AddMaintenanceAndVersion(r);
    }

    /// <summary>Returns a row with two fields if the account is linked to Facebook, and with one if it isn't.</summary>
    static Reply GetLinkedService(Request r)
    {
        var isLinked = r.Db.Exists($"SELECT 1 FROM outside_logins WHERE account_id = {r.Me.Id} AND service = {LoginProvider.Facebook}");
        var reply = isLinked ? new Reply().AddRow(1, 1) : new Reply().AddRow(0);
        return reply.AddMaintenanceAndVersion(r);
    }

    static Reply GetSchoolFeatures(Request r) =>
        r.Db.Query(
            $"""
            SELECT supervisors_close_lessons, preparation, remedial_exams, events, teachers_edit_events, solution_steps, levels, games,
                teachers_close_lessons, teachers_see_user_names
            FROM schools WHERE id = {r.NumberOf("schoolid")}
            """
        );

    static Reply SavePushToken(Request r)
    {
        r.Db.Execute($"UPDATE accounts SET push_token = {r.TextOf("token", maxLength: 4096)} WHERE id = {r.Me.Id}");
        return "ok";
    }

    /// <summary>
    /// Adds the last two rows of replies after a sign-in: the notice during maintenance, and whether the program is older than the server.
    /// </summary>
    static Reply AddMaintenanceAndVersion(this Reply reply, Request r)
    {
        var maintenanceNotice = r.School.Profile.MaintenanceNotice;
        return reply
            .AddRow(maintenanceNotice != "", maintenanceNotice == "" ? "-" : maintenanceNotice)
            .AddRow(ProgramVersion.IsOlder(r.TextOf("apkver"), ProgramVersion.Installed));
    }
}
