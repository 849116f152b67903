namespace Vantoq.Server;

/// <summary>Who may call a script. The ids in a request are compared with the session, never believed.</summary>
static class Who
{
    public static readonly AccessRule Open = new((_, _) => true);
    public static readonly AccessRule Any = new((kind, _) => kind != null);

    /// <summary>Those who look after the stock of questions; the server's settings name them.</summary>
    public static readonly AccessRule Quality = new("named in StaffUsers", r => r.School.QuestionStaff.Has(r.Me.Id, r.Me.Username));

    /// <summary>Everybody who works at a school. An <see cref="AccountType.AdministratorWithoutAdding"/> may only read.</summary>
    public static readonly AccessRule SchoolStaff = new(
        (kind, writes) => kind >= AccountType.Teacher && !(writes && kind == AccountType.AdministratorWithoutAdding)
    );
    public static readonly AccessRule Staff = new((kind, _) => kind >= AccountType.Teacher);
    public static readonly AccessRule Administrators = new(AccountType.Administrator, AccountType.AdministratorWithoutAdding),
        Administrator = new(AccountType.Administrator);
    public static readonly AccessRule Family = new(AccountType.Family);

    public static AccessRule Own(string account) => new("about oneself", r => r.Number(account) == r.Me.Id);

    /// <summary>The pupil, its parent, and the staff that teaches or leads it.</summary>
    public static AccessRule Pupil(string pupil) =>
        new("about oneself, one's child, or a pupil whom one teaches or leads", r => MaySee(r, r.Number(pupil)));

    public static AccessRule StaffOf(string pupil) =>
        SchoolStaff.And("about a pupil whom one teaches or leads", r => MaySee(r, r.Number(pupil)));

    public static AccessRule ParentOf(string pupil) =>
        Family.And("about one's child", r =>
            r.Db.Any(
                $"SELECT 1 FROM pupils p JOIN accounts a ON a.id = p.id WHERE p.id = {r.Number(pupil)} AND p.parent_id = {r.Me.Id} AND a.deleted IS NULL"
            )
        );

    public static AccessRule OwnSchool(string school) => new("about one's school", r => r.Number(school) == r.Me.School);

    /// <summary>The classes that somebody follows; administrators have all of their school.</summary>
    public static List<long> ClassesOf(Request r) =>
        r.Db.Numbers(
            $"""
            SELECT class_id FROM staff_classes WHERE account_id = {r.Me.Id}
            UNION SELECT id FROM classes WHERE {r.Me.Type} >= {AccountType.Administrator} AND school_id = {r.Me.School}
            """
        );

    public static bool MaySee(Request r, long pupil) =>
        pupil == r.Me.Id
        || r.Db.Any(
            $"""
            SELECT 1 FROM pupils p JOIN accounts a ON a.id = p.id
            WHERE p.id = {pupil} AND (p.parent_id = {r.Me.Id}
                OR {r.Me.Type} >= {AccountType.Supervisor} AND a.school_id = {r.Me.School}
                OR {r.Me.Type} = {AccountType.Teacher} AND p.class_id IN (SELECT class_id FROM staff_classes WHERE account_id = {r.Me.Id}))
            """
        );
}
