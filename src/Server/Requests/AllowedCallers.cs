namespace Vantoq.Server;

/// <summary>The rules for who may call a script. Ids in a request are checked against the session, since a client can send any id.</summary>
static class AllowedCallers
{
    public static readonly AccessRule Anyone = new((_, _) => true);
    public static readonly AccessRule SignedIn = new((accountType, _) => accountType != null);

    /// <summary>The people who maintain the question bank. The server's setting "StaffUsers" names them.</summary>
    public static readonly AccessRule QuestionStaff = new("named in StaffUsers", r =>
        r.School.QuestionStaff.Contains(r.Me.Id, r.Me.Username)
    );

    /// <summary>
    /// Everybody who works at a school. An <see cref="AccountType.AdministratorWithoutAdding"/> may only call scripts that change nothing.
    /// </summary>
    public static readonly AccessRule SchoolStaff = new(
        (accountType, writes) => accountType >= AccountType.Teacher && !(writes && accountType == AccountType.AdministratorWithoutAdding)
    );

    /// <summary>Everybody who works at a school, whether the script changes data or not.</summary>
    public static readonly AccessRule AllStaff = new((accountType, _) => accountType >= AccountType.Teacher);
    public static readonly AccessRule AllAdministrators = new(AccountType.Administrator, AccountType.AdministratorWithoutAdding),
        FullAdministrators = new(AccountType.Administrator);
    public static readonly AccessRule Family = new(AccountType.Family);

    public static AccessRule OwnerOfAccount(string accountField) => new("about oneself", r => r.NumberOf(accountField) == r.Me.Id);

    /// <summary>
    /// Allows the pupil whom a field names, the pupil's parent and teachers, and the supervisors and administrators of the pupil's school.
    /// </summary>
    public static AccessRule RelatedToPupil(string pupilField) =>
        new("about oneself, one's child, or a pupil whom one teaches or leads", r => CanSeePupil(r, r.NumberOf(pupilField)));

    public static AccessRule StaffOfPupil(string pupilField) =>
        SchoolStaff.And("about a pupil whom one teaches or leads", r => CanSeePupil(r, r.NumberOf(pupilField)));

    public static AccessRule ParentOfPupil(string pupilField) =>
        Family.And("about one's child", r =>
            r.Db.Exists(
                $"SELECT 1 FROM pupils p JOIN accounts a ON a.id = p.id WHERE p.id = {r.NumberOf(pupilField)} AND p.parent_id = {r.Me.Id} AND a.deleted IS NULL"
            )
        );

    public static AccessRule MembersOfSchool(string schoolField) =>
        new("about one's school", r => r.NumberOf(schoolField) == r.Me.SchoolId);

    /// <summary>The ids of the caller's classes; for an administrator, all classes of the school.</summary>
    public static List<long> ClassIdsOfCaller(Request r) =>
        r.Db.QueryNumberList(
            $"""
            SELECT class_id FROM staff_classes WHERE account_id = {r.Me.Id}
            UNION SELECT id FROM classes WHERE {r.Me.Type} >= {AccountType.Administrator} AND school_id = {r.Me.SchoolId}
            """
        );

    public static bool CanSeePupil(Request r, long pupilId) =>
        pupilId == r.Me.Id
        || r.Db.Exists(
            $"""
            SELECT 1 FROM pupils p JOIN accounts a ON a.id = p.id
            WHERE p.id = {pupilId} AND (p.parent_id = {r.Me.Id}
                OR {r.Me.Type} >= {AccountType.Supervisor} AND a.school_id = {r.Me.SchoolId}
                OR {r.Me.Type} = {AccountType.Teacher} AND p.class_id IN (SELECT class_id FROM staff_classes WHERE account_id = {r.Me.Id}))
            """
        );
}
