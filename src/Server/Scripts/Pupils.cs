namespace Vantoq.Server;

/// <summary>A family's children, and the pupils of classes.</summary>
static class Pupils
{
    public static readonly Script[] Scripts =
    [
        new(PupilEndpoints.Children, Who.Own("accid"), Children),
        new(PupilEndpoints.AddChild, Who.Family.And(Who.Own("id")), AddChild),
        new(PupilEndpoints.EditChild, Who.ParentOf("studId").And(Who.Own("accid")), EditChild),
        new(PupilEndpoints.DeleteChild, Who.ParentOf("studentid"), DeleteChild),
        new(PupilEndpoints.ChangePassword, Who.ParentOf("accid").Or(Who.StaffOf("accid").And(Accounts.HelpsWithPasswords)), ChangePassword),
        new(PupilEndpoints.OfTeacher, Who.Own("TeacherID"), OfTeacher),
        new(PupilEndpoints.SetMastery, Who.StaffOf("StudentID"), SetMastery),
        new(PupilEndpoints.ClassesOfStaff, Who.Own("accid"), ClassesOfStaff),
    ];

    /// <summary>The first row is the account itself, with grade 0.</summary>
    static Reply Children(Request r) =>
        r.Db.Read(
            $"""
            SELECT a.id, {r.NameOfPerson($"a")},
                iif(a.id = {r.Me.Id} OR a.password_hash IS NULL, {ChildRow.NoPassword}, 1), iif(a.id = {r.Me.Id}, 0, p.grade),
                a.avatar, p.class_id, a.username, 0, 0, (SELECT count(*) FROM practices WHERE pupil_id = a.id)
            FROM accounts a LEFT JOIN pupils p ON p.id = a.id
            WHERE a.id = {r.Me.Id} OR p.parent_id = {r.Me.Id} AND a.deleted IS NULL ORDER BY a.id <> {r.Me.Id}, a.id
            """
        );

    static Reply AddChild(Request r)
    {
        var (name, username) = (Name(r), r.Text("username", longest: 100));
        if (HasChild(r, name, but: 0))
            return "0";
        if (Accounts.UsernameTaken(r, username))
            return "-1";
        var id = r.Db.Insert(
            $"""
            INSERT INTO accounts (type, username, password_hash, display_name, avatar, country_id, created)
            SELECT {AccountType.Child}, {Accounts.NullIfEmpty(username)}, {Password(r)}, {name}, {Accounts.Avatar(r.Text("avatar"))},
                country_id, {r.Now}
            FROM accounts WHERE id = {r.Me.Id}
            """
        );
        r.Db.Run($"INSERT INTO pupils (id, parent_id, grade) VALUES ({id}, {r.Me.Id}, {Grade(r)})");
        return "success";
    }

    /// <summary>Name and grade of a school's pupil are the school's business, and without its user name it couldn't sign in there. An empty password stays as it is.</summary>
    static Reply EditChild(Request r)
    {
        var (id, name, username) = (r.Number("studId"), Name(r), r.Text("username", longest: 100));
        if (HasChild(r, name, but: id))
            return "0";
        if (Accounts.UsernameTaken(r, username, by: id))
            return "-1";
        r.Db.Run(
            $"""
            UPDATE accounts SET display_name = iif(type = {AccountType.Child}, coalesce(nullif({name}, english_name), display_name), display_name),
                username = iif(type = {AccountType.Child}, {Accounts.NullIfEmpty(username)},
                    coalesce({Accounts.NullIfEmpty(username)}, username)),
                avatar = {Accounts.Avatar(r.Text("avatar"))}
            WHERE id = {id}
            """
        );
        if (r.Text("pswd") is not "" and var password)
            Passwords.Change(r, id, password == ChildRow.NoPassword ? null : password);
        Membership.Change(r.Db, r.Now, [id], $"UPDATE pupils SET grade = {Grade(r)} WHERE id = {id} AND class_id IS NULL");
        return "success";
    }

    static string Name(Request r) => r.Name("name") ?? throw new Refusal("a name is missing");

    static long Grade(Request r) =>
        r.Number("grade") is >= 1 and <= 12 and var grade ? grade : throw new Refusal($"there is {Reasons.NoSuch} grade");

    static string? Password(Request r) =>
        r.Text("pswd") is var given && given is ChildRow.NoPassword or "" ? null : Passwords.New(r, given);

    static bool HasChild(Request r, string name, long but) =>
        r.Db.Any(
            $"""
            SELECT 1 FROM pupils p JOIN accounts a ON a.id = p.id WHERE p.parent_id = {r.Me.Id} AND a.display_name = {name} AND a.deleted IS NULL AND a.id <> {but}
            """
        );

    static Reply DeleteChild(Request r)
    {
        var child = r.Number("studentid");
        if (r.Db.Any($"SELECT 1 FROM accounts WHERE id = {child} AND type <> {AccountType.Child}"))
            return "cant";
        Accounts.Close(r, child);
        return "success";
    }

    static Reply ChangePassword(Request r)
    {
        var id = r.Number("accid");
        if (!r.Db.Any($"SELECT 1 FROM accounts WHERE id = {id} AND type IN ({AccountType.Child}, {AccountType.Pupil})"))
            return "cant";
        Passwords.Change(r, id, r.Text("pass"));
        return "success";
    }

    static Reply OfTeacher(Request r) =>
        r.Db.Read(
            $"""
            SELECT a.id, {r.NameOfPerson($"a")}, c.id, {r.NameOf($"c")}, p.mastery, {r.NameOf($"m")}, a.avatar
            FROM classes c JOIN {Membership.Today} p ON p.class_id = c.id JOIN accounts a ON a.id = p.pupil_id JOIN mastery_levels m ON m.id = p.mastery
            WHERE c.id IN {Who.ClassesOf(r)} AND c.grade = {r.Number("GradeID")} AND c.active AND a.type = {AccountType.Pupil}
            ORDER BY {r.NameOf($"c")} COLLATE numbered, a.display_name
            """
        );

    static Reply SetMastery(Request r)
    {
        if (r.Number("Level") is not (>= 1 and <= 4 and var level))
            throw new Refusal($"there is {Reasons.NoSuch} level");
        Membership.Change(r.Db, r.Now, [r.Number("StudentID")], $"UPDATE pupils SET mastery = {level} WHERE id = {r.Number("StudentID")}");
        return "success";
    }

    static Reply ClassesOfStaff(Request r) =>
        r.Db.Read(
            $"""
            SELECT grade, id, {r.NameOf($"classes")}
            FROM classes WHERE active AND id IN {Who.ClassesOf(r)} ORDER BY grade, {r.NameOf($"classes")} COLLATE numbered
            """
        );
}
