/*
 * Writes the first rows of a new database, which SchoolDatabase requests through the schema's
 * migration. Both kinds of school get the same settings, mastery levels, levels, answer messages
 * and curriculum. After that, a given administrator leads to a school with this single account,
 * and null to the demonstration school.
 */
namespace Vantoq.Server;

/// <summary>Fills the database of a new school: with its first administrator, or as the demonstration school with all its people.</summary>
static class NewSchool
{
    public static void Fill(Database db, SchoolContent content, DateTime now, FirstAdministrator? administrator)
    {
        // The property reads and parses the file at each access, so its result is kept.
        var schoolEntry = content.School;
        // A real school doesn't take over the demonstration school's support contacts. The copy
        // leaves schoolEntry itself unchanged.
        FillTables(db, administrator == null ? schoolEntry : schoolEntry with { SupportPhone = "", SupportEmail = "" });
        // Has to come before the demonstration school, whose practice is made from the lessons and
        // questions in the database.
        CurriculumImport.ImportIfChanged(db, content);
        if (administrator == null)
            DemonstrationSchool.Fill(db, schoolEntry, content.Answers, now);
        else
            AddAdministrator(db, administrator, now);
    }

    static void FillTables(Database db, SchoolEntry schoolEntry)
    {
        (string, string)[] settings =
        [
            ("hide_help", "0"),
            ("support_phone", schoolEntry.SupportPhone),
            ("support_email", schoolEntry.SupportEmail),
        ];
        foreach (var (name, value) in settings)
            db.Execute($"INSERT INTO settings (name, value) VALUES ({name}, {value})");
        foreach (var (mastery, name) in schoolEntry.Mastery)
            db.Execute($"INSERT INTO mastery_levels (id, name, english_name) VALUES ({mastery}, {name.Ar}, {name.En})");
        foreach (var level in schoolEntry.Levels)
            db.Execute(
                $"INSERT INTO levels (name, english_name, full_size, up, down, colour) VALUES ({level.Ar}, {level.En}, 20, 5, 5, {level.Colour})"
            );
        // The position in this array is the rank: "wrong" gets rank 0 and type 0, the others ranks
        // 1 to 3 and type 1. A kind that is missing in Messages throws.
        foreach (var (rank, kind) in new[] { "wrong", "low", "middle", "high" }.Index())
        foreach (var text in schoolEntry.Messages[kind])
            db.Execute(
                $"INSERT INTO answer_messages (text, english_text, type, rank) VALUES ({text.Ar}, {text.En}, {(rank == 0 ? 0 : 1)}, {rank})"
            );
    }

    static void AddAdministrator(Database db, FirstAdministrator administrator, DateTime now)
    {
        // A given name is used for both languages; only null leads to the default names.
        var schoolId = db.Insert(
            $"INSERT INTO schools (name, english_name) VALUES ({administrator.School ?? "مدرستي"}, {administrator.School ?? "My school"})"
        );
        var id = db.Insert(
            $"""
            INSERT INTO accounts (type, username, password_hash, display_name, school_id, created)
            VALUES ({AccountType.Administrator}, {administrator.Username}, {Passwords.HashPlainText(
                administrator.Password
            )}, {administrator.Username}, {schoolId}, {now})
            """
        );
        db.Execute($"INSERT INTO pupils (id) VALUES ({id})"); // staff also need a row in this table, so that they can practise
    }
}
