namespace Vantoq.Server;

/// <summary>A school's people and classes, kept by its administrators. Nobody reaches into another school.</summary>
static class Administration
{
    static readonly AccessRule readsSchool = Who.Administrators.And(Who.OwnSchool("schoolid")),
        changesSchool = Who.Administrator.And(Who.OwnSchool("schoolid"));

    public static readonly Script[] Scripts =
    [
        new(AdministrationEndpoints.Pupils, Who.Administrators.And(Who.Own("accid")), AllPupils),
        new(AdministrationEndpoints.Staff, Who.Administrators.And(Who.Own("accid")), AllStaff),
        new(AdministrationEndpoints.Person, readsSchool, Person),
        new(AdministrationEndpoints.Classes, readsSchool, Classes),
        new(AdministrationEndpoints.AllClasses, readsSchool, ClassesWithPupils),
        new(AdministrationEndpoints.TeachersOfClasses, readsSchool, ClassesWithTeachers),
        new(AdministrationEndpoints.SwitchStaff, Who.Administrator, r => Switch(r, "accid", AccountType.Teacher, AccountType.Supervisor)),
        new(AdministrationEndpoints.SwitchPupils, Who.Administrator, r => Switch(r, "accid", AccountType.Pupil, AccountType.Pupil)),
        new(AdministrationEndpoints.ActivatePupils, Who.Administrator, r => Switch(r, "accid", AccountType.Pupil, AccountType.Pupil)),
        new(AdministrationEndpoints.SwitchClasses, Who.Administrator, SwitchClasses),
        new(AdministrationEndpoints.AddStaff, changesSchool, AddStaff),
        new(AdministrationEndpoints.EditStaff, Who.Administrator, EditStaff),
        new(AdministrationEndpoints.AddPupil, Who.Administrator, AddPupil),
        new(AdministrationEndpoints.EditPupil, Who.Administrator, EditPupil),
        new(AdministrationEndpoints.MovePupils, Who.Administrator, MovePupils),
        new(AdministrationEndpoints.AddClass, changesSchool, AddClass),
        new(AdministrationEndpoints.EditClass, changesSchool, EditClass),
    ];

    // ---- lists

    /// <summary>First the classes, with "-1" for an account, then the pupils.</summary>
    static Reply AllPupils(Request r)
    {
        var classes = r.Db.Read(
            $"""
            SELECT -1, '', '', 0, {r.NameOf($"classes")}, id, active, grade, 1, ''
            FROM classes WHERE school_id = {r.Me.School} ORDER BY grade, {r.NameOf($"classes")} COLLATE numbered
            """
        );
        var pupils = r.Db.Read(
            $"""
            SELECT a.id, {r.NameOfPerson($"a")}, a.username, a.avatar,
                {r.NameOf($"c")}, c.id, c.active, p.grade, a.active, ''
            FROM accounts a JOIN pupils p ON p.id = a.id LEFT JOIN classes c ON c.id = p.class_id
            WHERE a.school_id = {r.Me.School} AND a.type = {AccountType.Pupil} AND a.deleted IS NULL
            ORDER BY p.grade, {r.NameOf($"c")} COLLATE numbered, a.display_name
            """
        );
        return new Reply().Rows(classes).Rows(pupils);
    }

    /// <summary>A row for each class that somebody follows, or one without a class.</summary>
    static Reply AllStaff(Request r) =>
        r.Db.Read(
            $"""
            SELECT a.id, a.avatar, {r.NameOf($"c")}, a.username, {r.NameOfPerson($"a")}, a.active, a.type, '', c.grade
            FROM accounts a LEFT JOIN staff_classes s ON s.account_id = a.id LEFT JOIN classes c ON c.id = s.class_id
            WHERE a.school_id = {r.Me.School} AND a.type = {StaffType(r, "acctype")} AND a.deleted IS NULL
            ORDER BY a.display_name, a.id, c.grade, {r.NameOf($"c")} COLLATE numbered
            """
        );

    static Reply Person(Request r) =>
        r.Db.Read(
            $"""
            SELECT a.username, {r.NameOfPerson($"a")}, a.avatar, '',
                c.id, {r.NameOf($"c")}, c.grade, c.id IS NOT NULL, ''
            FROM accounts a LEFT JOIN staff_classes s ON s.account_id = a.id LEFT JOIN classes c ON c.id = s.class_id
            WHERE a.id = {r.Number("accid")} AND a.school_id = {r.Me.School} AND a.type = {StaffType(r, "accountType")}
                AND a.deleted IS NULL
            ORDER BY c.grade, {r.NameOf($"c")} COLLATE numbered
            """
        );

    static Reply Classes(Request r) =>
        r.Db.Read(
            $"""
            SELECT id, {r.NameOf($"c")}, grade, active,
                EXISTS (SELECT 1 FROM staff_classes s JOIN accounts a ON a.id = s.account_id
                    WHERE s.class_id = c.id AND a.type = {StaffType(r, "accountType")} AND a.active)
            FROM classes c WHERE school_id = {r.Me.School} ORDER BY grade, {r.NameOf($"c")} COLLATE numbered
            """
        );

    /// <summary>Who is blocked doesn't count: a class can be blocked after its people.</summary>
    static Reply ClassesWithPupils(Request r) =>
        r.Db.Read(
            $"""
            SELECT id, {r.NameOf($"c")}, grade, active,
                (SELECT count(*) FROM pupils p JOIN accounts a ON a.id = p.id WHERE p.class_id = c.id AND a.active)
            FROM classes c WHERE school_id = {r.Me.School} ORDER BY grade, {r.NameOf($"c")} COLLATE numbered
            """
        );

    static Reply ClassesWithTeachers(Request r) =>
        r.Db.Read(
            $"""
            SELECT id, '', '', '', '',
                (SELECT count(*) FROM staff_classes s JOIN accounts a ON a.id = s.account_id WHERE s.class_id = c.id AND a.type = {AccountType.Teacher} AND a.active)
            FROM classes c WHERE school_id = {r.Me.School}
            """
        );

    /// <summary>These scripts count teachers as 1 and supervisors as 2.</summary>
    static AccountType StaffType(Request r, string field) =>
        r.Number(field) switch
        {
            1 => AccountType.Teacher,
            2 => AccountType.Supervisor,
            _ => throw new Refusal($"there is {Reasons.NoSuch} kind of account"),
        };

    // ---- on and off

    static Reply Switch(Request r, string accounts, AccountType from, AccountType to)
    {
        var ids = r.Numbers(accounts);
        var changed = Membership.Change(
            r.Db,
            r.Now,
            ids,
            $"""
            UPDATE accounts SET active = {IsOn(r)}
            WHERE id IN {ids} AND school_id = {r.Me.School} AND type BETWEEN {from} AND {to} AND deleted IS NULL
            """
        );
        if (changed != ids.Count)
            throw new Refusal(Reasons.NotAllowed);
        return IsOn(r) && r.Db.Any($"SELECT 1 FROM pupils p JOIN classes c ON c.id = p.class_id WHERE p.id IN {ids} AND NOT c.active")
            ? throw new Refusal("the class is blocked")
            : "ok";
    }

    static Reply SwitchClasses(Request r)
    {
        var ids = r.Numbers("Classid");
        if (r.Db.Run($"UPDATE classes SET active = {IsOn(r)} WHERE id IN {ids} AND school_id = {r.Me.School}") != ids.Count)
            throw new Refusal(Reasons.NotAllowed);
        return !IsOn(r) && HavePeople(r, ids) ? throw new Refusal("the class has pupils or teachers") : "ok";
    }

    static bool HavePeople(Request r, List<long> classes) =>
        r.Db.Any(
            $"""
            SELECT 1 FROM accounts WHERE active AND (id IN (SELECT id FROM pupils WHERE class_id IN {classes})
                OR type = {AccountType.Teacher} AND id IN (SELECT account_id FROM staff_classes WHERE class_id IN {classes}))
            """
        );

    static bool IsOn(Request r) =>
        r.Text("isactive") switch
        {
            "1" => true,
            "0" => false,
            _ => throw new Refusal("isactive is neither 1 nor 0"),
        };

    // ---- people

    const string NameTaken = "Error username not available",
        ClassTaken = "Error: ClassName is not available";

    static Reply AddStaff(Request r)
    {
        if (Accounts.UsernameTaken(r, r.Text("username")))
            return NameTaken;
        var id = AddAccount(r, StaffType(r, "acountType"));
        r.Db.Run($"INSERT INTO pupils (id) VALUES ({id})"); // staff practises too
        Follow(r, id, r.Text("newClass") == "null" ? [] : r.Numbers("newClass"));
        return "ok";
    }

    static Reply EditStaff(Request r)
    {
        var id = r.Number("accid");
        if (Accounts.UsernameTaken(r, r.Text("username"), by: id))
            return NameTaken;
        EditAccount(r, id, AccountType.Teacher, AccountType.Supervisor, keepsPassword: "none");
        var (former, classes) = (r.Numbers("oldClass"), r.Numbers("newClass"));
        Leave(r, id, [.. former.Except(classes)]);
        Follow(r, id, classes);
        return "ok";
    }

    static void Leave(Request r, long account, List<long> classes)
    {
        r.Db.Run(
            $"""
            INSERT INTO former_staff_classes (account_id, class_id, since, until)
            SELECT account_id, class_id, since, {r.Now} FROM staff_classes
            WHERE account_id = {account} AND class_id IN {classes} AND since <= {r.Now - Membership.Mistake}
            """
        );
        r.Db.Run($"DELETE FROM staff_classes WHERE account_id = {account} AND class_id IN {classes}");
    }

    /// <summary>Gives somebody further classes. Staff practises, too: in the lowest grade of its classes.</summary>
    static void Follow(Request r, long account, List<long> classes)
    {
        foreach (var one in classes.Except(r.Db.Numbers($"SELECT class_id FROM staff_classes WHERE account_id = {account}")))
            r.Db.Run($"INSERT INTO staff_classes (account_id, class_id, since) VALUES ({account}, {OpenClass(r, one)}, {r.Now})");
        Membership.Change(
            r.Db,
            r.Now,
            [account],
            $"""
            UPDATE pupils SET grade = coalesce((SELECT min(c.grade) FROM classes c JOIN staff_classes s ON s.class_id = c.id WHERE s.account_id = {account}), 0)
            WHERE id = {account}
            """
        );
    }

    static Reply AddPupil(Request r)
    {
        if (Accounts.UsernameTaken(r, r.Text("username")))
            return NameTaken;
        var group = OpenClass(r, r.Number("Classid"));
        var id = AddAccount(r, AccountType.Pupil);
        Membership.Change(
            r.Db,
            r.Now,
            [id],
            $"INSERT INTO pupils (id, grade, class_id) SELECT {id}, grade, id FROM classes WHERE id = {group}"
        );
        return "ok";
    }

    static Reply EditPupil(Request r)
    {
        var id = r.Number("accid");
        if (Accounts.UsernameTaken(r, r.Text("username"), by: id))
            return NameTaken;
        EditAccount(r, id, AccountType.Pupil, AccountType.Pupil, keepsPassword: "");
        if (!r.Db.Any($"SELECT 1 FROM pupils WHERE id = {id} AND class_id = {r.Number("Classid")}"))
            PutInClass(r, [id]);
        return "ok";
    }

    /// <summary>Everybody changes the class, or nobody.</summary>
    static Reply MovePupils(Request r)
    {
        var ids = r.Numbers("accid");
        return PutInClass(r, ids) == ids.Count ? "ok" : throw new Refusal(Reasons.NotAllowed);
    }

    static int PutInClass(Request r, List<long> pupils)
    {
        var group = OpenClass(r, r.Number("Classid"));
        return Membership.Change(
            r.Db,
            r.Now,
            pupils,
            $"""
            UPDATE pupils SET class_id = {group}, grade = (SELECT grade FROM classes WHERE id = {group})
            WHERE id IN (SELECT id FROM accounts WHERE id IN {pupils} AND school_id = {r.Me.School} AND type = {AccountType.Pupil} AND deleted IS NULL)
            """
        );
    }

    static long AddAccount(Request r, AccountType type) =>
        r.Db.Insert(
            $"""
            INSERT INTO accounts (type, username, password_hash, display_name, avatar, school_id, country_id, created)
            SELECT {type}, {Needed(r, "username")}, {Passwords.New(r, r.Text("password"))}, {FullName(r)},
                {Accounts.Avatar(r.Text("avtar"))}, {r.Me.School}, country_id, {r.Now} FROM accounts WHERE id = {r.Me.Id}
            """
        );

    static void EditAccount(Request r, long id, AccountType from, AccountType to, string keepsPassword)
    {
        var changed = r.Db.Run(
            $"""
            UPDATE accounts SET username = {Needed(r, "username")},
                display_name = coalesce(nullif({FullName(r)}, english_name), display_name),
                avatar = {Accounts.Avatar(r.Text("avtar"))}
            WHERE id = {id} AND school_id = {r.Me.School} AND type BETWEEN {from} AND {to} AND deleted IS NULL
            """
        );
        if (changed == 0)
            throw new Refusal(Reasons.NotAllowed);
        if (r.Text("password") is var password && password != keepsPassword)
            Passwords.Change(r, id, password);
    }

    static string FullName(Request r) => r.Name("Name") ?? Needed(r, "username");

    static string Needed(Request r, string field) =>
        Accounts.NullIfEmpty(r.Text(field, longest: 100)) ?? throw new Refusal($"{field} is missing");

    // ---- classes

    static long OwnClass(Request r, long id) =>
        r.Db.Any($"SELECT 1 FROM classes WHERE id = {id} AND school_id = {r.Me.School}")
            ? id
            : throw new Refusal($"there is {Reasons.NoSuch} class");

    /// <summary>Nobody comes into a blocked class.</summary>
    static long OpenClass(Request r, long id) =>
        r.Db.Any($"SELECT 1 FROM classes WHERE id = {OwnClass(r, id)} AND active") ? id : throw new Refusal("the class is blocked");

    static string ClassName(Request r) => r.Name("className") ?? throw new Refusal("className is missing");

    static Reply AddClass(Request r)
    {
        var (grade, name) = (Grade(r), ClassName(r));
        if (IsTaken(r, grade, name, but: 0))
            return ClassTaken;
        r.Db.Run($"INSERT INTO classes (school_id, grade, name, english_name) VALUES ({r.Me.School}, {grade}, {name}, {name})");
        return "ok";
    }

    /// <summary>A class gets another name and keeps its grade: marks and reports rest on it.</summary>
    static Reply EditClass(Request r)
    {
        var (id, name) = (OwnClass(r, r.Number("classid")), ClassName(r));
        if (IsTaken(r, r.Db.Number($"SELECT grade FROM classes WHERE id = {id}"), name, but: id))
            return ClassTaken;
        r.Db.Run($"UPDATE classes SET name = iif(english_name = {name}, name, {name}), english_name = {name} WHERE id = {id}");
        return "ok";
    }

    static long Grade(Request r) =>
        r.Number("gredid") is >= 1 and <= 12 and var grade ? grade : throw new Refusal($"there is {Reasons.NoSuch} grade");

    static bool IsTaken(Request r, long grade, string name, long but)
    {
        var others = r.Db.Read(
            $"SELECT name, english_name FROM classes WHERE school_id = {r.Me.School} AND grade = {grade} AND id <> {but}"
        );
        // nobody could tell أ and ا apart
        return others.Exists(other => NameComparison.AreAlike(other[0], name) || NameComparison.AreAlike(other[1], name));
    }
}
