/*
 * Answers requests about a family's children and about the pupils and classes of a school's staff.
 * The table of scripts ties each endpoint to an access rule and a handler, and the handlers rely
 * on that rule for whether the caller may touch the account. They read their input from the
 * request, then query or change the accounts and pupils tables, which share their ids. Expected
 * conflicts come back as short codes such as "0", "-1" or "cant", while a missing name or an
 * out-of-range number throws a RequestRefusedException.
 */
namespace Vantoq.Server;

/// <summary>Scripts for a family's children, and for the pupils of a teacher's classes.</summary>
static class Pupils
{
    /// <summary>
    /// Where a handler reads an account id from the request, its rule must name the same parameter,
    /// because the handler doesn't check ownership again: EditChild changes the account in
    /// "studId", so its rule tests "studId".
    /// </summary>
    public static readonly Script[] Scripts =
    [
        new(PupilEndpoints.Children, AllowedCallers.OwnerOfAccount("accid"), GetChildren),
        new(PupilEndpoints.AddChild, AllowedCallers.Family.And(AllowedCallers.OwnerOfAccount("id")), AddChild),
        new(PupilEndpoints.EditChild, AllowedCallers.ParentOfPupil("studId").And(AllowedCallers.OwnerOfAccount("accid")), EditChild),
        new(PupilEndpoints.DeleteChild, AllowedCallers.ParentOfPupil("studentid"), DeleteChild),
        new(
            PupilEndpoints.ChangePassword,
            AllowedCallers.ParentOfPupil("accid").Or(AllowedCallers.StaffOfPupil("accid").And(Accounts.MaySetPasswords)),
            ChangePassword
        ),
        new(PupilEndpoints.PupilsOfTeacher, AllowedCallers.OwnerOfAccount("TeacherID"), GetPupilsOfTeacher),
        new(PupilEndpoints.SetMastery, AllowedCallers.StaffOfPupil("StudentID"), SetMastery),
        new(PupilEndpoints.ClassesOfStaff, AllowedCallers.OwnerOfAccount("accid"), GetClassesOfStaff),
    ];

    /// <summary>Returns a family's children. The first row is the family's own account, with grade 0.</summary>
    static Reply GetChildren(Request r) =>
        r.Db.Query(
            $"""
            SELECT a.id, {r.LocalisedPersonName($"a")},
                iif(a.id = {r.Me.Id} OR a.password_hash IS NULL, {ChildRow.NoPassword}, 1), iif(a.id = {r.Me.Id}, 0, p.grade),
                a.avatar, p.class_id, a.username, 0, 0, (SELECT count(*) FROM practices WHERE pupil_id = a.id)
            FROM accounts a LEFT JOIN pupils p ON p.id = a.id
            WHERE a.id = {r.Me.Id} OR p.parent_id = {r.Me.Id} AND a.deleted IS NULL ORDER BY a.id <> {r.Me.Id}, a.id
            """
        );

    /// <summary>Adds a child to a family. Returns "0" if the family has a child with this name, and "-1" if the user name is taken.</summary>
    static Reply AddChild(Request r)
    {
        var (name, username) = (ReadChildName(r), r.TextOf("username", maxLength: 100));
        if (HasChildNamed(r, name, exceptChildId: 0))
            return "0";
        if (Accounts.IsUsernameTaken(r, username))
            return "-1";
        // Selecting from the parent's own row lets the child take over the family's country_id in
        // the same statement.
        var id = r.Db.Insert(
            $"""
            INSERT INTO accounts (type, username, password_hash, display_name, avatar, country_id, created)
            SELECT {AccountType.Child}, {Accounts.NullIfEmpty(username)}, {HashNewPassword(r)}, {name}, {Accounts.ParseAvatar(
                r.TextOf("avatar")
            )},
                country_id, {r.Now}
            FROM accounts WHERE id = {r.Me.Id}
            """
        );
        // The pupils row reuses the id of the new account, so the account has to be inserted
        // first.
        r.Db.Execute($"INSERT INTO pupils (id, parent_id, grade) VALUES ({id}, {r.Me.Id}, {ReadGrade(r)})");
        return "success";
    }

    /// <summary>
    /// Changes a child's data. A school's pupil keeps the name and the grade, and needs a user name for signing in. An empty password changes
    /// nothing. Returns "0" or "-1" for the same errors as <see cref="AddChild"/>.
    /// </summary>
    static Reply EditChild(Request r)
    {
        var (id, name, username) = (r.NumberOf("studId"), ReadChildName(r), r.TextOf("username", maxLength: 100));
        if (HasChildNamed(r, name, exceptChildId: id))
            return "0";
        if (Accounts.IsUsernameTaken(r, username, exceptAccountId: id))
            return "-1";
        // For a child, a submitted name equal to english_name becomes null in nullif, so
        // display_name stays: sending back a displayed English name doesn't overwrite the other
        // one. An empty user name clears a child's, but leaves that of any other account type as
        // it was.
        r.Db.Execute(
            $"""
            UPDATE accounts SET display_name = iif(type = {AccountType.Child}, coalesce(nullif({name}, english_name), display_name), display_name),
                username = iif(type = {AccountType.Child}, {Accounts.NullIfEmpty(username)},
                    coalesce({Accounts.NullIfEmpty(username)}, username)),
                avatar = {Accounts.ParseAvatar(r.TextOf("avatar"))}
            WHERE id = {id}
            """
        );
        // GetChildren reports ChildRow.NoPassword for a child without a password hash. When that
        // value comes back, null is passed on instead of hashing the marker as if it were a
        // password.
        if (r.TextOf("pswd") is not "" and var password)
            Passwords.Change(r, id, password == ChildRow.NoPassword ? null : password);
        // The class_id condition is what keeps the grade of a pupil in a class. ReadGrade still
        // runs for such a pupil, so the request needs a grade from 1 to 12 either way.
        Membership.Change(r.Db, r.Now, [id], $"UPDATE pupils SET grade = {ReadGrade(r)} WHERE id = {id} AND class_id IS NULL");
        return "success";
    }

    static string ReadChildName(Request r) => r.CleanName("name") ?? throw new RequestRefusedException("a name is missing");

    static long ReadGrade(Request r) =>
        r.NumberOf("grade") is >= 1 and <= 12 and var grade
            ? grade
            : throw new RequestRefusedException($"there is {RefusalReasons.NotFound} grade");

    /// <summary>
    /// Both the marker and an empty text give null, so the child is stored without a password.
    /// </summary>
    static string? HashNewPassword(Request r) =>
        r.TextOf("pswd") is var password && password is ChildRow.NoPassword or ""
            ? null
            : Passwords.HashNew(r, password, AccountType.Child);

    /// <summary>
    /// Only the caller's own children that aren't deleted count, so a deleted child's name can be
    /// used again. The excepted id keeps an edited child from clashing with itself.
    /// </summary>
    static bool HasChildNamed(Request r, string childName, long exceptChildId) =>
        r.Db.Exists(
            $"""
            SELECT 1 FROM pupils p JOIN accounts a ON a.id = p.id WHERE p.parent_id = {r.Me.Id} AND a.display_name = {childName} AND a.deleted IS NULL AND a.id <> {exceptChildId}
            """
        );

    static Reply DeleteChild(Request r)
    {
        var childId = r.NumberOf("studentid");
        // A parent may also be linked to a school's pupil, whose account type differs from Child;
        // that account is refused here and stays open.
        if (r.Db.Exists($"SELECT 1 FROM accounts WHERE id = {childId} AND type <> {AccountType.Child}"))
            return "cant";
        Accounts.CloseAccount(r, childId);
        return "success";
    }

    static Reply ChangePassword(Request r)
    {
        var id = r.NumberOf("accid");
        // Staff can reach this script too, so the type is checked here: an id that belongs to
        // neither a child nor a pupil, or to no account, gets "cant".
        if (!r.Db.Exists($"SELECT 1 FROM accounts WHERE id = {id} AND type IN ({AccountType.Child}, {AccountType.Pupil})"))
            return "cant";
        Passwords.Change(r, id, r.TextOf("pass"));
        return "success";
    }

    /// <summary>
    /// The classes come from the signed-in caller, and "TeacherID" serves only the access rule. The
    /// joins give one row per class membership, and leave out a pupil whose mastery matches no row
    /// in mastery_levels.
    /// </summary>
    static Reply GetPupilsOfTeacher(Request r) =>
        r.Db.Query(
            $"""
            SELECT a.id, {r.LocalisedPersonName($"a")}, c.id, {r.LocalisedName($"c")}, p.mastery, {r.LocalisedName($"m")}, a.avatar
            FROM classes c JOIN {Membership.ActiveToday} p ON p.class_id = c.id JOIN accounts a ON a.id = p.pupil_id JOIN mastery_levels m ON m.id = p.mastery
            WHERE c.id IN {AllowedCallers.ClassIdsOfCaller(r)} AND c.grade = {r.NumberOf(
                "GradeID"
            )} AND c.active AND a.type = {AccountType.Pupil}
            ORDER BY {r.LocalisedName($"c")} COLLATE numbered, a.display_name
            """
        );

    static Reply SetMastery(Request r)
    {
        // The pattern both checks the range and sets masteryLevel: 4 passes, while 0 or 5 is
        // refused before anything is written.
        if (r.NumberOf("Level") is not (>= 1 and <= 4 and var masteryLevel))
            throw new RequestRefusedException($"there is {RefusalReasons.NotFound} level");
        Membership.Change(
            r.Db,
            r.Now,
            [r.NumberOf("StudentID")],
            $"UPDATE pupils SET mastery = {masteryLevel} WHERE id = {r.NumberOf("StudentID")}"
        );
        return "success";
    }

    /// <summary>
    /// Uses the same limits as GetPupilsOfTeacher, active classes of the caller, so a grade listed
    /// here is one that can be asked for there.
    /// </summary>
    static Reply GetClassesOfStaff(Request r) =>
        r.Db.Query(
            $"""
            SELECT grade, id, {r.LocalisedName($"classes")}
            FROM classes WHERE active AND id IN {AllowedCallers.ClassIdsOfCaller(r)} ORDER BY grade, {r.LocalisedName(
                $"classes"
            )} COLLATE numbered
            """
        );
}
