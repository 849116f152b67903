namespace Vantoq.Server;

/// <summary>What every school begins with: one's own with its first administrator, the demonstration with all its people.</summary>
static class NewSchool
{
    public static void Fill(Database db, SchoolContent content, DateTime now, FirstAdministrator? administrator)
    {
        var entry = content.School;
        FillTables(db, administrator == null ? entry : entry with { SupportPhone = "", SupportEmail = "" });
        CurriculumImport.Run(db, content);
        if (administrator == null)
            DemonstrationSchool.Fill(db, entry, content.Answers, now);
        else
            Add(db, administrator, now);
    }

    static void FillTables(Database db, SchoolEntry entry)
    {
        (string, string)[] settings = [("hide_help", "0"), ("support_phone", entry.SupportPhone), ("support_email", entry.SupportEmail)];
        foreach (var (name, value) in settings)
            db.Run($"INSERT INTO settings (name, value) VALUES ({name}, {value})");
        foreach (var (mastery, name) in entry.Mastery)
            db.Run($"INSERT INTO mastery_levels (id, name, english_name) VALUES ({mastery}, {name.Ar}, {name.En})");
        foreach (var level in entry.Levels)
            db.Run(
                $"INSERT INTO levels (name, english_name, full_size, up, down, colour) VALUES ({level.Ar}, {level.En}, 20, 5, 5, {level.Colour})"
            );
        foreach (var (rank, kind) in new[] { "wrong", "low", "middle", "high" }.Index())
        foreach (var text in entry.Messages[kind])
            db.Run(
                $"INSERT INTO answer_messages (text, english_text, type, rank) VALUES ({text.Ar}, {text.En}, {(rank == 0 ? 0 : 1)}, {rank})"
            );
    }

    static void Add(Database db, FirstAdministrator first, DateTime now)
    {
        var school = db.Insert(
            $"INSERT INTO schools (name, english_name) VALUES ({first.School ?? "مدرستي"}, {first.School ?? "My school"})"
        );
        var id = db.Insert(
            $"""
            INSERT INTO accounts (type, username, password_hash, display_name, school_id, created)
            VALUES ({AccountType.Administrator}, {first.Username}, {Passwords.Hash(first.Password)}, {first.Username}, {school}, {now})
            """
        );
        db.Run($"INSERT INTO pupils (id) VALUES ({id})"); // staff practises too
    }
}
