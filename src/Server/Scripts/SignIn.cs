namespace Vantoq.Server;

/// <summary>Start of the program, sign-in and what a home screen asks first.</summary>
static class SignIn
{
    public static readonly Script[] Scripts =
    [
        new(SignInEndpoints.ScriptsAddress, Who.Open, r => $"PROD!{r.ServerAddress}"),
        new(SignInEndpoints.NewestVersion, Who.Open, NewestVersion),
        new(SignInEndpoints.SignIn, Who.Open, CheckLogin),
        new(SignInEndpoints.SignOut, Who.Open, SignOut),
        new(SignInEndpoints.Register, Who.Open, Register),
        new(SignInEndpoints.RegistrationForm, Who.Open, _ => Records.EmptyForm),
        new(SignInEndpoints.ResetPassword, Who.Open, r => MailLink(r, LinkKind.Password)),
        new(SignInEndpoints.ResetInternalPassword, Who.Any, r => MailLink(r, LinkKind.ParentsPassword)),
        new(SignInEndpoints.PupilInformation, Who.Own("stdID"), PupilInformation),
        new(SignInEndpoints.SchoolFeatures, Who.OwnSchool("schoolid"), SchoolFeatures),
        new(SignInEndpoints.LinkedService, Who.Own("accid"), LinkedService),
        new(SignInEndpoints.KeepPushToken, Who.Own("accid"), KeepPushToken),
        new(SignInEndpoints.SendPushMessages, Who.Any, _ => "ok"),
    ];

    static Reply NewestVersion(Request r)
    {
        var maintenance = r.School.Profile.Maintenance;
        return new Reply().Row(
            ProgramVersion.Installed,
            maintenance != "",
            maintenance == "" ? "0" : maintenance,
            0,
            r.School.Profile.SwitchedOff.Contains(SchoolFeature.Help) ? "1" : r.Setting("hide_help"),
            0,
            r.AddressOf(SchoolFiles.Font),
            r.School.Files.FontVersion,
            r.School.Mailing != null,
            SchoolName(r),
            IsDemo(r),
            r.School.LoginProviders.Address,
            string.Join(',', r.School.LoginProviders.Kinds)
        );
    }

    /// <summary>Tells whoever sets up a school's computers that a program has found its server.</summary>
    static string SchoolName(Request r) => r.Db.Read($"SELECT {r.NameOf($"schools")} FROM schools LIMIT 2") is [var only] ? only[0] : "";

    /// <summary>Whether the demonstration's account "salma" still has its known password. Programs then name it to new users.</summary>
    static bool IsDemo(Request r) =>
        r.Db.Any(
            $"""
            SELECT 1 FROM accounts a JOIN settings s ON s.name = {DemonstrationPeople.PasswordSetting} AND s.value = a.password_hash WHERE a.username = 'salma' AND a.active
            """
        );

    static Reply CheckLogin(Request r)
    {
        var name = r.Text("username").Trim();
        // a family can have taken a pupil's user name with Arabic digits: the password tells who comes
        var found = r.Db.Read(
            $"""
            SELECT a.id, a.type, a.password_hash, a.active AND coalesce(c.active, 1), a.school_id,
                {r.NameOf($"s")}, {r.School.Files.Logo}, p.grade
            FROM accounts a LEFT JOIN schools s ON s.id = a.school_id LEFT JOIN pupils p ON p.id = a.id LEFT JOIN classes c ON c.id = p.class_id
            WHERE a.username = {name} OR a.username = {Passwords.WithPlainDigits(name)}
            ORDER BY a.school_id IS NULL, a.username = {name} DESC
            """
        );
        if (found.Count == 0)
            return "-2";
        // "passwordHashed" isn't used: every Arabic letter became "?" before it was hashed, so it proves nothing
        if (found.Find(one => Passwords.IsRight(r, one.Number(0), one[2], r.Text("passwordEncrypted"))) is not { } account)
            return "-3";
        var (id, type) = (account.Number(0), (AccountType)account.Number(1));
        if (!account.Flag(3))
            return "-1";

        r.Db.Run($"UPDATE accounts SET last_login = {r.Now} WHERE id = {id}");
        r.NewSession = Sessions.Open(r, id);
        KnownComputers.Add(r, id);
        var practises = type is AccountType.Teacher or AccountType.Supervisor;
        return new Reply().Row(
            string.Join(
                '!',
                id,
                (int)type,
                account[4],
                account[5].Without("!"),
                Logo(r, account[6]),
                practises ? id : 0,
                practises ? account[7] : 0,
                0
            )
        );
    }

    static Reply SignOut(Request r)
    {
        Sessions.End(r);
        return "success";
    }

    static string Logo(Request r, string file) => file == "" ? "" : r.Files + file;

    /// <summary>Families register themselves; whoever works or learns at a school gets an account from it.</summary>
    static Reply Register(Request r)
    {
        if (!r.LetsThrough(r.School.Limits.Registrations, r.ClientAddress))
            throw new Refusal($"too many registrations, {Reasons.Later}");
        var record = Records.Read(r.Text("newAccountInfo", longest: 10_000));
        string Value(string name) => record.GetValueOrDefault(name, "").Trim();
        if (Value("username") == "")
            throw new Refusal("a user name is missing");
        if (Accounts.UsernameTaken(r, Value("username")))
            return "MySQL error 1062 accounts.username";
        if (Accounts.EmailTaken(r, Value("email")))
            return "MySQL error 1062 accounts.email";
        var name = UserText.Name(Value("displayname")) ?? Value("username");
        var id = r.Db.Insert(
            $"""
            INSERT INTO accounts (type, username, password_hash, display_name, phone, country_id, custom_info, created)
            VALUES ({AccountType.Family}, {Value("username")}, {Passwords.New(r, Value("password"))}, {name},
                {Value("phonenumber")}, {Accounts.Country(Value("country"))}, {Value("custominfo")}, {r.Now})
            """
        );
        r.Db.Run($"INSERT INTO pupils (id) VALUES ({id})");
        AccountEmails.Take(r, id, Value("email"));
        return "success";
    }

    /// <summary>Mails a link for a new password. The answer is the same for every address, so that it doesn't tell who has an account.</summary>
    static Reply MailLink(Request r, LinkKind kind)
    {
        if (r.School.Mailing is not { } mailing)
            return "PHP error: could not send";
        var email = r.Text("email", longest: 200).Trim();
        // whoever is signed in forgot the parents' password of this account, and no other's
        var account = r.Db.First(
            $"""
            SELECT id, coalesce(username, display_name), email, email_confirmed FROM accounts
            WHERE email = {email} AND active AND ({kind} = {LinkKind.Password} AND password_hash IS NOT NULL OR id = {r.Caller?.Id})
            """
        );
        if (account != null && MailLinks.Make(r, kind, email, account.Number(0), account.Flag(3)) is { } token)
            r.Emails.Add(mailing.Link(kind, account[2], account.Flag(3) ? account[1] : null, token, r.English));
        return "success";
    }

    static Reply PupilInformation(Request r)
    {
        Reply pupil = r.Db.Read(
            $"""
            SELECT a.id, a.id, {r.NameOfPerson($"a")}, '', p.grade, a.avatar, 0, a.username, coalesce(a.school_id, -1),
                {r.NameOf($"c")}, {r.NameOf($"s")}, {r.Files} || {r.School.Files.Logo}, a.country_id, p.class_id,
                {Who.Quality.Allows(r)}
            FROM accounts a JOIN pupils p ON p.id = a.id LEFT JOIN classes c ON c.id = p.class_id LEFT JOIN schools s ON s.id = a.school_id
            WHERE a.id = {r.Me.Id}
            """
        );
        return pupil.End(r);
    }

    /// <summary>Two fields where Facebook is linked, otherwise one.</summary>
    static Reply LinkedService(Request r)
    {
        var isLinked = r.Db.Any($"SELECT 1 FROM outside_logins WHERE account_id = {r.Me.Id} AND service = {LoginProvider.Facebook}");
        var reply = isLinked ? new Reply().Row(1, 1) : new Reply().Row(0);
        return reply.End(r);
    }

    static Reply SchoolFeatures(Request r) =>
        r.Db.Read(
            $"""
            SELECT supervisors_close_lessons, preparation, remedial_exams, events, teachers_edit_events, solution_steps, levels, games,
                teachers_close_lessons, teachers_see_user_names
            FROM schools WHERE id = {r.Number("schoolid")}
            """
        );

    static Reply KeepPushToken(Request r)
    {
        r.Db.Run($"UPDATE accounts SET push_token = {r.Text("token", longest: 4096)} WHERE id = {r.Me.Id}");
        return "ok";
    }

    /// <summary>The last two rows of a sign-in's replies: maintenance, and whether the program is new enough.</summary>
    static Reply End(this Reply reply, Request r)
    {
        var maintenance = r.School.Profile.Maintenance;
        return reply
            .Row(maintenance != "", maintenance == "" ? "-" : maintenance)
            .Row(ProgramVersion.IsOlder(r.Text("apkver"), ProgramVersion.Installed));
    }
}
