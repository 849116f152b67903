/*
 * Answers administrators' requests to list, add, edit, move and block the staff, pupils and
 * classes of a school. The Scripts table ties each endpoint to a rule about who may call it and to
 * a handler that reads fields from the Request, runs SQL and builds a Reply. Handlers limit their
 * queries to r.Me.SchoolId, the caller's own school, or first check an id against it. A taken
 * username or class name comes back as an ordinary reply, while the other checks here throw
 * RequestRefusedException. Several handlers write first and check afterwards, so they depend on a
 * thrown refusal undoing the write.
 */
namespace Vantoq.Server;

/// <summary>Scripts with which administrators manage the people and classes of their own school.</summary>
static class Administration
{
    /// <summary>
    /// The field "schoolid" serves only these rules; the handlers use r.Me.SchoolId instead.
    /// Scripts without such a rule need the school condition in their SQL, or RequireOwnClass, to
    /// keep out ids from other schools.
    /// </summary>
    static readonly AccessRule mayReadSchool = AllowedCallers.AllAdministrators.And(AllowedCallers.MembersOfSchool("schoolid")),
        mayChangeSchool = AllowedCallers.FullAdministrators.And(AllowedCallers.MembersOfSchool("schoolid"));

    /// <summary>
    /// A new script that takes ids and is guarded by FullAdministrators alone must check the school
    /// itself, as SetActive, EditAccount and MoveToRequestedClass do. The account types passed to
    /// SetActive are the lowest and highest allowed, so giving Pupil twice means pupils only.
    /// </summary>
    public static readonly Script[] Scripts =
    [
        new(AdministrationEndpoints.Pupils, AllowedCallers.AllAdministrators.And(AllowedCallers.OwnerOfAccount("accid")), GetPupils),
        new(AdministrationEndpoints.Staff, AllowedCallers.AllAdministrators.And(AllowedCallers.OwnerOfAccount("accid")), GetStaff),
        new(AdministrationEndpoints.StaffMember, mayReadSchool, GetStaffMember),
        new(AdministrationEndpoints.Classes, mayReadSchool, GetClasses),
        new(AdministrationEndpoints.ClassesWithPupilCounts, mayReadSchool, GetClassesWithPupilCounts),
        new(AdministrationEndpoints.ClassesWithTeacherCounts, mayReadSchool, GetClassesWithTeacherCounts),
        new(AdministrationEndpoints.SetStaffActive, AllowedCallers.FullAdministrators, r =>
            SetActive(r, "accid", AccountType.Teacher, AccountType.Supervisor)
        ),
        new(AdministrationEndpoints.SetPupilsActive, AllowedCallers.FullAdministrators, r =>
            SetActive(r, "accid", AccountType.Pupil, AccountType.Pupil)
        ),
        new(AdministrationEndpoints.ActivatePupils, AllowedCallers.FullAdministrators, r =>
            SetActive(r, "accid", AccountType.Pupil, AccountType.Pupil)
        ),
        new(AdministrationEndpoints.SetClassesActive, AllowedCallers.FullAdministrators, SetClassesActive),
        new(AdministrationEndpoints.AddStaff, mayChangeSchool, AddStaff),
        new(AdministrationEndpoints.EditStaff, AllowedCallers.FullAdministrators, EditStaff),
        new(AdministrationEndpoints.AddPupil, AllowedCallers.FullAdministrators, AddPupil),
        new(AdministrationEndpoints.EditPupil, AllowedCallers.FullAdministrators, EditPupil),
        new(AdministrationEndpoints.MovePupils, AllowedCallers.FullAdministrators, MovePupils),
        new(AdministrationEndpoints.AddClass, mayChangeSchool, AddClass),
        new(AdministrationEndpoints.EditClass, mayChangeSchool, EditClass),
    ];

    // ---- lists

    /// <summary>Returns the classes, with -1 in place of an account's id, and then the pupils.</summary>
    static Reply GetPupils(Request r)
    {
        // The constants pad these rows to the same ten columns as the pupils' rows below, with the
        // class's name, id, active flag and grade in the same positions. A change to the columns
        // of one query must be made in the other, too. Listing classes separately also lets those
        // without pupils appear.
        var classes = r.Db.Query(
            $"""
            SELECT -1, '', '', 0, {r.LocalisedName($"classes")}, id, active, grade, 1, ''
            FROM classes WHERE school_id = {r.Me.SchoolId} ORDER BY grade, {r.LocalisedName($"classes")} COLLATE numbered
            """
        );
        // The condition on the type is needed because staff have rows in "pupils", too. The LEFT
        // JOIN keeps pupils without a class, whose class columns are then null, and the grade
        // comes from the pupil's own row, so it doesn't depend on a class.
        var pupils = r.Db.Query(
            $"""
            SELECT a.id, {r.LocalisedPersonName($"a")}, a.username, a.avatar,
                {r.LocalisedName($"c")}, c.id, c.active, p.grade, a.active, ''
            FROM accounts a JOIN pupils p ON p.id = a.id LEFT JOIN classes c ON c.id = p.class_id
            WHERE a.school_id = {r.Me.SchoolId} AND a.type = {AccountType.Pupil} AND a.deleted IS NULL
            ORDER BY p.grade, {r.LocalisedName($"c")} COLLATE numbered, a.display_name
            """
        );
        return new Reply().AddRows(classes).AddRows(pupils);
    }

    /// <summary>Returns teachers or supervisors, with a row for each of their classes. Staff without a class have one row.</summary>
    static Reply GetStaff(Request r) =>
        r.Db.Query(
            $"""
            SELECT a.id, a.avatar, {r.LocalisedName($"c")}, a.username, {r.LocalisedPersonName($"a")}, a.active, a.type, '', c.grade
            FROM accounts a LEFT JOIN staff_classes s ON s.account_id = a.id LEFT JOIN classes c ON c.id = s.class_id
            WHERE a.school_id = {r.Me.SchoolId} AND a.type = {ReadStaffType(r, "acctype")} AND a.deleted IS NULL
            ORDER BY a.display_name, a.id, c.grade, {r.LocalisedName($"c")} COLLATE numbered
            """
        );

    /// <summary>
    /// Gives one row per class. A member without classes still has one row, in which c.id is null
    /// and the column after the grade is 0. If the id belongs to another school, to a deleted
    /// account or to the other kind of staff, the reply has no rows.
    /// </summary>
    static Reply GetStaffMember(Request r) =>
        r.Db.Query(
            $"""
            SELECT a.username, {r.LocalisedPersonName($"a")}, a.avatar, '',
                c.id, {r.LocalisedName($"c")}, c.grade, c.id IS NOT NULL, ''
            FROM accounts a LEFT JOIN staff_classes s ON s.account_id = a.id LEFT JOIN classes c ON c.id = s.class_id
            WHERE a.id = {r.NumberOf("accid")} AND a.school_id = {r.Me.SchoolId} AND a.type = {ReadStaffType(r, "accountType")}
                AND a.deleted IS NULL
            ORDER BY c.grade, {r.LocalisedName($"c")} COLLATE numbered
            """
        );

    /// <summary>
    /// The last column says whether at least one unblocked staff member of the requested kind has
    /// the class. A class whose only teacher is blocked gets 0 when teachers are asked for.
    /// </summary>
    static Reply GetClasses(Request r) =>
        r.Db.Query(
            $"""
            SELECT id, {r.LocalisedName($"c")}, grade, active,
                EXISTS (SELECT 1 FROM staff_classes s JOIN accounts a ON a.id = s.account_id
                    WHERE s.class_id = c.id AND a.type = {ReadStaffType(r, "accountType")} AND a.active)
            FROM classes c WHERE school_id = {r.Me.SchoolId} ORDER BY grade, {r.LocalisedName($"c")} COLLATE numbered
            """
        );

    /// <summary>
    /// Returns the classes with the numbers of their pupils. Blocked pupils don't count, since they don't keep a class from being blocked, too.
    /// </summary>
    static Reply GetClassesWithPupilCounts(Request r) =>
        r.Db.Query(
            $"""
            SELECT id, {r.LocalisedName($"c")}, grade, active,
                (SELECT count(*) FROM pupils p JOIN accounts a ON a.id = p.id WHERE p.class_id = c.id AND a.active)
            FROM classes c WHERE school_id = {r.Me.SchoolId} ORDER BY grade, {r.LocalisedName($"c")} COLLATE numbered
            """
        );

    /// <summary>
    /// Only the id and the count carry data; the empty strings hold the places between them. The
    /// query sets no order, so rows have to be matched by id. Supervisors and blocked teachers
    /// aren't counted, which agrees with HaveActivePeople.
    /// </summary>
    static Reply GetClassesWithTeacherCounts(Request r) =>
        r.Db.Query(
            $"""
            SELECT id, '', '', '', '',
                (SELECT count(*) FROM staff_classes s JOIN accounts a ON a.id = s.account_id WHERE s.class_id = c.id AND a.type = {AccountType.Teacher} AND a.active)
            FROM classes c WHERE school_id = {r.Me.SchoolId}
            """
        );

    /// <summary>Reads a type of staff. In these scripts, 1 stands for teachers and 2 for supervisors.</summary>
    static AccountType ReadStaffType(Request r, string field) =>
        r.NumberOf(field) switch
        {
            1 => AccountType.Teacher,
            2 => AccountType.Supervisor,
            _ => throw new RequestRefusedException($"there is {RefusalReasons.NotFound} kind of account"),
        };

    // ---- blocking and unblocking

    static Reply SetActive(Request r, string idField, AccountType lowestType, AccountType highestType)
    {
        var ids = r.NumberListOf(idField);
        // Statements that set an account's active flag, or the grade or class in "pupils", go
        // through Membership.Change with the ids concerned and the time, rather than straight to
        // Db.Execute. Keep to this when adding such a statement.
        var changedCount = Membership.Change(
            r.Db,
            r.Now,
            ids,
            $"""
            UPDATE accounts SET active = {ReadIsActive(r)}
            WHERE id IN {ids} AND school_id = {r.Me.SchoolId} AND type BETWEEN {lowestType} AND {highestType} AND deleted IS NULL
            """
        );
        // Ids of another school, of another type or of deleted accounts match no row, which lowers
        // the count. With five ids of which one is foreign, 4 differs from 5 and the whole request
        // is refused.
        if (changedCount != ids.Count)
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        // Only unblocking needs this check: a pupil can't become active in a blocked class, so the
        // class has to be unblocked first. Pupils without a class pass, because the join finds
        // nothing for them. So do staff, since AddStaff leaves the class_id of their row unset.
        return
            ReadIsActive(r)
            && r.Db.Exists($"SELECT 1 FROM pupils p JOIN classes c ON c.id = p.class_id WHERE p.id IN {ids} AND NOT c.active")
            ? throw new RequestRefusedException("the class is blocked")
            : "ok";
    }

    /// <summary>
    /// Counterpart of the check in SetActive: a class can be blocked only after its pupils and
    /// teachers have been blocked or moved away. Unblocking has no such condition.
    /// </summary>
    static Reply SetClassesActive(Request r)
    {
        var ids = r.NumberListOf("Classid");
        // Rows that already have the requested state still count as updated, so sending the same
        // request again doesn't fail here.
        if (r.Db.Execute($"UPDATE classes SET active = {ReadIsActive(r)} WHERE id IN {ids} AND school_id = {r.Me.SchoolId}") != ids.Count)
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        return !ReadIsActive(r) && HaveActivePeople(r, ids) ? throw new RequestRefusedException("the class has pupils or teachers") : "ok";
    }

    /// <summary>
    /// AND binds more tightly than OR, so the type condition applies only to the second half:
    /// pupils count through their class_id, teachers through staff_classes. Supervisors and blocked
    /// accounts don't stand in the way of blocking a class.
    /// </summary>
    static bool HaveActivePeople(Request r, List<long> classIds) =>
        r.Db.Exists(
            $"""
            SELECT 1 FROM accounts WHERE active AND (id IN (SELECT id FROM pupils WHERE class_id IN {classIds})
                OR type = {AccountType.Teacher} AND id IN (SELECT account_id FROM staff_classes WHERE class_id IN {classIds}))
            """
        );

    /// <summary>
    /// There is no default: any other text is refused, so a malformed request can't block or
    /// unblock anybody by accident.
    /// </summary>
    static bool ReadIsActive(Request r) =>
        r.TextOf("isactive") switch
        {
            "1" => true,
            "0" => false,
            _ => throw new RequestRefusedException("isactive is neither 1 nor 0"),
        };

    // ---- people

    const string UsernameTakenReply = "Error username not available",
        ClassNameTakenReply = "Error: ClassName is not available";

    static Reply AddStaff(Request r)
    {
        if (Accounts.IsUsernameTaken(r, r.TextOf("username")))
            return UsernameTakenReply;
        var id = AddAccount(r, ReadStaffType(r, "acountType"));
        // This has to come before AddClasses, whose UPDATE sets the grade in this row and would
        // otherwise match nothing.
        r.Db.Execute($"INSERT INTO pupils (id) VALUES ({id})"); // staff also need a row in this table, so that they can practise
        // The text "null" means no classes. AddClasses still runs with the empty list and sets the
        // grade to 0.
        AddClasses(r, id, r.TextOf("newClass") == "null" ? [] : r.NumberListOf("newClass"));
        return "ok";
    }

    static Reply EditStaff(Request r)
    {
        var id = r.NumberOf("accid");
        // The account's own id is excepted; otherwise saving without changing the username would
        // report it as taken.
        if (Accounts.IsUsernameTaken(r, r.TextOf("username"), exceptAccountId: id))
            return UsernameTakenReply;
        // Must stay ahead of the class changes. It refuses accounts that aren't staff of this
        // school, and RemoveClasses and AddClasses don't check the account themselves.
        EditAccount(r, id, AccountType.Teacher, AccountType.Supervisor, unchangedPassword: "none");
        var (formerClassIds, classIds) = (r.NumberListOf("oldClass"), r.NumberListOf("newClass"));
        // With oldClass 3, 5 and newClass 5, 8, class 3 is removed here, and AddClasses then skips
        // 5 and adds 8. A class that the member has but that is in neither list stays.
        RemoveClasses(r, id, [.. formerClassIds.Except(classIds)]);
        AddClasses(r, id, classIds);
        return "ok";
    }

    static void RemoveClasses(Request r, long accountId, List<long> classIds)
    {
        // Copies the assignments into the history before the DELETE below, since their start is
        // known only from those rows. An assignment that began within the last MistakeWindow is
        // skipped and so leaves no trace.
        r.Db.Execute(
            $"""
            INSERT INTO former_staff_classes (account_id, class_id, since, until)
            SELECT account_id, class_id, since, {r.Now} FROM staff_classes
            WHERE account_id = {accountId} AND class_id IN {classIds} AND since <= {r.Now - Membership.MistakeWindow}
            """
        );
        r.Db.Execute($"DELETE FROM staff_classes WHERE account_id = {accountId} AND class_id IN {classIds}");
    }

    /// <summary>
    /// Gives a staff member further classes. When staff members practise themselves, they do so in the lowest grade of their classes.
    /// </summary>
    static void AddClasses(Request r, long accountId, List<long> classIds)
    {
        // Except drops the classes that the member already has, and repeated ids as well.
        // RequireActiveClass therefore checks only new classes, so a member can keep one that has
        // since been blocked.
        foreach (var classId in classIds.Except(r.Db.QueryNumberList($"SELECT class_id FROM staff_classes WHERE account_id = {accountId}")))
            r.Db.Execute(
                $"INSERT INTO staff_classes (account_id, class_id, since) VALUES ({accountId}, {RequireActiveClass(r, classId)}, {r.Now})"
            );
        // Runs even if no class was added, because EditStaff may just have removed some; this is
        // why RemoveClasses comes first. Classes of grades 4 and 7 give 4, and no classes give 0.
        Membership.Change(
            r.Db,
            r.Now,
            [accountId],
            $"""
            UPDATE pupils SET grade = coalesce((SELECT min(c.grade) FROM classes c JOIN staff_classes s ON s.class_id = c.id WHERE s.account_id = {accountId}), 0)
            WHERE id = {accountId}
            """
        );
    }

    static Reply AddPupil(Request r)
    {
        if (Accounts.IsUsernameTaken(r, r.TextOf("username")))
            return UsernameTakenReply;
        // Checked before the account is created, so a blocked or foreign class is refused before
        // anything is written.
        var classId = RequireActiveClass(r, r.NumberOf("Classid"));
        var id = AddAccount(r, AccountType.Pupil);
        // The first value selected is the new account's id, while the plain "id" at the end is the
        // class's. Taking the grade from the class's row keeps the two in step.
        Membership.Change(
            r.Db,
            r.Now,
            [id],
            $"INSERT INTO pupils (id, grade, class_id) SELECT {id}, grade, id FROM classes WHERE id = {classId}"
        );
        return "ok";
    }

    static Reply EditPupil(Request r)
    {
        var id = r.NumberOf("accid");
        if (Accounts.IsUsernameTaken(r, r.TextOf("username"), exceptAccountId: id))
            return UsernameTakenReply;
        // Also establishes that the id is a pupil of this school, which is why the count returned
        // by MoveToRequestedClass can be ignored below. Here an empty password means no change,
        // whereas EditStaff uses "none".
        EditAccount(r, id, AccountType.Pupil, AccountType.Pupil, unchangedPassword: "");
        // Moves the pupil only if the class differs. Without this condition, a pupil in a blocked
        // class couldn't even be renamed, because RequireActiveClass would refuse the request.
        if (!r.Db.Exists($"SELECT 1 FROM pupils WHERE id = {id} AND class_id = {r.NumberOf("Classid")}"))
            MoveToRequestedClass(r, [id]);
        return "ok";
    }

    /// <summary>Moves pupils to another class. If one of them can't be moved, none is.</summary>
    static Reply MovePupils(Request r)
    {
        var ids = r.NumberListOf("accid");
        return MoveToRequestedClass(r, ids) == ids.Count ? "ok" : throw new RequestRefusedException(RefusalReasons.NotAllowed);
    }

    /// <summary>
    /// Returns how many pupils were moved. Ids that aren't undeleted pupils of this school are
    /// passed over silently, so a caller with unchecked ids has to compare the count, as MovePupils
    /// does. The grade is copied along with the class, and it stays right because EditClass never
    /// changes a class's grade.
    /// </summary>
    static int MoveToRequestedClass(Request r, List<long> pupilIds)
    {
        var classId = RequireActiveClass(r, r.NumberOf("Classid"));
        return Membership.Change(
            r.Db,
            r.Now,
            pupilIds,
            $"""
            UPDATE pupils SET class_id = {classId}, grade = (SELECT grade FROM classes WHERE id = {classId})
            WHERE id IN (SELECT id FROM accounts WHERE id IN {pupilIds} AND school_id = {r.Me.SchoolId} AND type = {AccountType.Pupil} AND deleted IS NULL)
            """
        );
    }

    /// <summary>
    /// Selects from the administrator's own row so that the new account takes over its country_id.
    /// Returns the new account's id, which the callers need for the row in "pupils".
    /// </summary>
    static long AddAccount(Request r, AccountType type) =>
        r.Db.Insert(
            $"""
            INSERT INTO accounts (type, username, password_hash, display_name, avatar, school_id, country_id, created)
            SELECT {type}, {ReadRequiredText(r, "username")}, {Passwords.HashNew(r, r.TextOf("password"), type)}, {ReadFullName(r)},
                {Accounts.ParseAvatar(r.TextOf("avtar"))}, {r.Me.SchoolId}, country_id, {r.Now} FROM accounts WHERE id = {r.Me.Id}
            """
        );

    /// <param name="unchangedPassword">What the program sends as the password if the old one stays.</param>
    static void EditAccount(Request r, long id, AccountType lowestType, AccountType highestType, string unchangedPassword)
    {
        // If the submitted name equals english_name, nullif gives null and coalesce keeps
        // display_name. With display_name X and english_name Y, submitting Y changes nothing,
        // while submitting Z replaces X; english_name stays Y either way.
        var changedCount = r.Db.Execute(
            $"""
            UPDATE accounts SET username = {ReadRequiredText(r, "username")},
                display_name = coalesce(nullif({ReadFullName(r)}, english_name), display_name),
                avatar = {Accounts.ParseAvatar(r.TextOf("avtar"))}
            WHERE id = {id} AND school_id = {r.Me.SchoolId} AND type BETWEEN {lowestType} AND {highestType} AND deleted IS NULL
            """
        );
        // No row matches if the id is unknown, deleted, of another school or outside the range of
        // types. The password is changed only after this check, since Passwords.Change is given
        // nothing but the id to go by.
        if (changedCount == 0)
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        if (r.TextOf("password") is var password && password != unchangedPassword)
            Passwords.Change(r, id, password);
    }

    /// <summary>
    /// Falls back to the username, which is itself required, so an account isn't left without a
    /// name to display.
    /// </summary>
    static string ReadFullName(Request r) => r.CleanName("Name") ?? ReadRequiredText(r, "username");

    static string ReadRequiredText(Request r, string field) =>
        Accounts.NullIfEmpty(r.TextOf(field, maxLength: 100)) ?? throw new RequestRefusedException($"{field} is missing");

    // ---- classes

    static long RequireOwnClass(Request r, long id) =>
        r.Db.Exists($"SELECT 1 FROM classes WHERE id = {id} AND school_id = {r.Me.SchoolId}")
            ? id
            : throw new RequestRefusedException($"there is {RefusalReasons.NotFound} class");

    /// <summary>Returns the class's id. Throws if the class is blocked, since nobody can be added to a blocked class.</summary>
    static long RequireActiveClass(Request r, long id) =>
        r.Db.Exists($"SELECT 1 FROM classes WHERE id = {RequireOwnClass(r, id)} AND active")
            ? id
            : throw new RequestRefusedException("the class is blocked");

    static string ReadClassName(Request r) => r.CleanName("className") ?? throw new RequestRefusedException("className is missing");

    static Reply AddClass(Request r)
    {
        var (grade, name) = (ReadGrade(r), ReadClassName(r));
        // A new class has no row of its own to leave out of the comparison, hence 0.
        if (IsClassNameTaken(r, grade, name, exceptClassId: 0))
            return ClassNameTakenReply;
        r.Db.Execute($"INSERT INTO classes (school_id, grade, name, english_name) VALUES ({r.Me.SchoolId}, {grade}, {name}, {name})");
        return "ok";
    }

    /// <summary>Renames a class. Its grade can't be changed, since marks and reports depend on it.</summary>
    static Reply EditClass(Request r)
    {
        // RequireOwnClass has to run first, because the statements below select the class by id
        // alone.
        var (id, name) = (RequireOwnClass(r, r.NumberOf("classid")), ReadClassName(r));
        if (IsClassNameTaken(r, r.Db.QueryNumber($"SELECT grade FROM classes WHERE id = {id}"), name, exceptClassId: id))
            return ClassNameTakenReply;
        // Both expressions see the old values. If the submitted name equals the stored
        // english_name, the separate name is kept; otherwise both columns get the new name. With
        // name X and english_name Y, submitting Y leaves both, and submitting Z makes both Z.
        r.Db.Execute($"UPDATE classes SET name = iif(english_name = {name}, name, {name}), english_name = {name} WHERE id = {id}");
        return "ok";
    }

    /// <summary>
    /// Grades 1 and 12 pass; 0 and 13 are refused.
    /// </summary>
    static long ReadGrade(Request r) =>
        r.NumberOf("gredid") is >= 1 and <= 12 and var grade
            ? grade
            : throw new RequestRefusedException($"there is {RefusalReasons.NotFound} grade");

    /// <summary>
    /// Names need to be unique only within one grade of one school, so two grades may use the same
    /// name. Blocked classes aren't filtered out, so they keep their names reserved.
    /// </summary>
    static bool IsClassNameTaken(Request r, long grade, string name, long exceptClassId)
    {
        // The names are loaded and compared here because LookAlike is C# code that the SQL can't
        // express as a plain equality. A match with either of a class's two names is enough.
        var otherClasses = r.Db.Query(
            $"SELECT name, english_name FROM classes WHERE school_id = {r.Me.SchoolId} AND grade = {grade} AND id <> {exceptClassId}"
        );
        // two names that differ only in letters such as أ and ا look the same, so the second one counts as taken
        return otherClasses.Exists(other => NameComparison.LookAlike(other[0], name) || NameComparison.LookAlike(other[1], name));
    }
}
