namespace Vantoq.Server;

/// <summary>Creates everybody in the demonstration school with their classes, and the families whose children practise at home.</summary>
sealed class DemonstrationPeople(Database db, SchoolEntry schoolEntry, DateTime createdAt)
{
    /// <summary>
    /// The hash of the password that all demonstration accounts have. It is also stored as a setting, which shows whether an account still has this
    /// password.
    /// </summary>
    readonly string passwordHash = Passwords.HashPlainText(schoolEntry.Password);
    public const string PasswordSetting = "demonstration_password";

    public void AddAll()
    {
        db.Execute($"INSERT INTO settings (name, value) VALUES ({PasswordSetting}, {passwordHash})");
        var schoolId = db.Insert(
            $"INSERT INTO schools (name, english_name, logo_file) VALUES ({schoolEntry.Name.Ar}, {schoolEntry.Name.En}, {schoolEntry.Logo})"
        );
        var staffIdsByUsername = schoolEntry.Staff.ToDictionary(
            person => person.Username,
            person => AddAccount(person.Type, person.Username, person.Name, person.Avatar, schoolId)
        );
        foreach (var (number, classEntry) in schoolEntry.Classes.Index())
            AddClass(schoolId, number, classEntry, staffIdsByUsername);
        // all staff also get a row in the table of pupils, so that they can practise. Their grade is the lowest one of their classes.
        foreach (var id in staffIdsByUsername.Values)
            db.Execute(
                $"""
                INSERT INTO pupils (id, grade)
                SELECT {id}, coalesce(min(c.grade), 0) FROM classes c JOIN staff_classes s ON s.class_id = c.id WHERE s.account_id = {id}
                """
            );
        foreach (var family in schoolEntry.Families)
            AddFamily(family);
    }

    long AddAccount(AccountType type, string username, TextEntry name, int avatar, long? schoolId = null) =>
        db.Insert(
            $"""
            INSERT INTO accounts (type, username, password_hash, display_name, english_name, avatar, school_id, created)
            VALUES ({type}, {username}, {passwordHash}, {name.Ar}, {name.En}, {avatar}, {schoolId}, {createdAt})
            """
        );

    void AddClass(long schoolId, int classNumber, ClassEntry classEntry, Dictionary<string, long> staffIdsByUsername)
    {
        var classId = db.Insert(
            $"INSERT INTO classes (school_id, grade, name, english_name) VALUES ({schoolId}, {classEntry.Grade}, {classEntry.Name.Ar}, {classEntry.Name.En})"
        );
        var supervisors = schoolEntry.Staff.Where(person => person.Type == AccountType.Supervisor).Select(person => person.Username);
        foreach (var username in supervisors.Prepend(classEntry.Teacher))
            db.Execute($"INSERT INTO staff_classes (account_id, class_id) VALUES ({staffIdsByUsername[username]}, {classId})");
        foreach (var (position, (username, name)) in classEntry.Pupils.Index())
        {
            var pupilId = AddAccount(AccountType.Pupil, username, name, position + classNumber, schoolId);
            var mastery = (int)Math.Round(10 * DemonstrationSchool.AbilityOf(pupilId)) - 5; // abilities from 0.55 to 0.91 become levels from 1 to 4
            db.Execute($"INSERT INTO pupils (id, grade, class_id, mastery) VALUES ({pupilId}, {classEntry.Grade}, {classId}, {mastery})");
        }
    }

    void AddFamily(FamilyEntry family)
    {
        var parentId = AddAccount(AccountType.Family, family.Username, family.Name, family.Avatar);
        db.Execute($"INSERT INTO pupils (id) VALUES ({parentId})");
        foreach (var child in family.Children)
        {
            var childId = AddAccount(AccountType.Child, child.Username, child.Name, child.Avatar);
            db.Execute($"INSERT INTO pupils (id, parent_id, grade) VALUES ({childId}, {parentId}, {child.Grade})");
        }
    }
}
