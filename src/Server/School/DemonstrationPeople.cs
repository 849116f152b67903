namespace Vantoq.Server;

/// <summary>Everybody in the demonstration school with their classes, and the families that practise at home.</summary>
sealed class DemonstrationPeople(Database db, SchoolEntry entry, DateTime since)
{
    /// <summary>
    /// The hash of the password that everybody there has, worked out once. A setting keeps it, too, to tell whether somebody has changed his password.
    /// </summary>
    readonly string password = Passwords.Hash(entry.Password);
    public const string PasswordSetting = "demonstration_password";

    public void Add()
    {
        db.Run($"INSERT INTO settings (name, value) VALUES ({PasswordSetting}, {password})");
        var school = db.Insert(
            $"INSERT INTO schools (name, english_name, logo_file) VALUES ({entry.Name.Ar}, {entry.Name.En}, {entry.Logo})"
        );
        var staff = entry.Staff.ToDictionary(
            person => person.Username,
            person => AddAccount(person.Type, person.Username, person.Name, person.Avatar, school)
        );
        foreach (var (number, group) in entry.Classes.Index())
            AddClass(school, number, group, staff);
        // staff practises too, in the grade of its first class
        foreach (var id in staff.Values)
            db.Run(
                $"""
                INSERT INTO pupils (id, grade)
                SELECT {id}, coalesce(min(c.grade), 0) FROM classes c JOIN staff_classes s ON s.class_id = c.id WHERE s.account_id = {id}
                """
            );
        foreach (var family in entry.Families)
            AddFamily(family);
    }

    long AddAccount(AccountType type, string username, TextEntry name, int avatar, long? school = null) =>
        db.Insert(
            $"""
            INSERT INTO accounts (type, username, password_hash, display_name, english_name, avatar, school_id, created)
            VALUES ({type}, {username}, {password}, {name.Ar}, {name.En}, {avatar}, {school}, {since})
            """
        );

    void AddClass(long school, int number, ClassEntry group, Dictionary<string, long> staff)
    {
        var id = db.Insert(
            $"INSERT INTO classes (school_id, grade, name, english_name) VALUES ({school}, {group.Grade}, {group.Name.Ar}, {group.Name.En})"
        );
        var supervisors = entry.Staff.Where(person => person.Type == AccountType.Supervisor).Select(person => person.Username);
        foreach (var username in supervisors.Prepend(group.Teacher))
            db.Run($"INSERT INTO staff_classes (account_id, class_id) VALUES ({staff[username]}, {id})");
        foreach (var (place, (username, name)) in group.Pupils.Index())
        {
            var pupil = AddAccount(AccountType.Pupil, username, name, place + number, school);
            var mastery = (int)Math.Round(10 * DemonstrationSchool.AbilityOf(pupil)) - 5; // from 1 to 4
            db.Run($"INSERT INTO pupils (id, grade, class_id, mastery) VALUES ({pupil}, {group.Grade}, {id}, {mastery})");
        }
    }

    void AddFamily(FamilyEntry family)
    {
        var parent = AddAccount(AccountType.Family, family.Username, family.Name, family.Avatar);
        db.Run($"INSERT INTO pupils (id) VALUES ({parent})");
        foreach (var child in family.Children)
        {
            var id = AddAccount(AccountType.Child, child.Username, child.Name, child.Avatar);
            db.Run($"INSERT INTO pupils (id, parent_id, grade) VALUES ({id}, {parent}, {child.Grade})");
        }
    }
}
