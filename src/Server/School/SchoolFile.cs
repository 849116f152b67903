/*
 * Opens the school's database file, checking its integrity, bringing its schema up to date and
 * taking in the curriculum before a caller gets it. If SQLite reports damage, the public method
 * renames the file and runs the same steps once more on a new one. Other errors reach the caller.
 */
using Microsoft.Data.Sqlite;

namespace Vantoq.Server;

/// <summary>Opens the school's database, or makes one with the demonstration school.</summary>
static class SchoolFile
{
    public static Database Open(string dataFolder, string contentFolder, Action<string> log, Func<DateTime> now)
    {
        var file = Path.Combine(dataFolder, "school.db");
        try
        {
            var db = Open(file, contentFolder, now);
            if (db.Text($"SELECT value FROM settings WHERE name = 'cipher_check'") != AesEncryption.Encrypt(""))
                log("The password keys aren't those of this school's accounts: nobody can sign in until the old keys are put back.");
            return db;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB)
        {
            // SetAside runs while this message is built, so the damaged file is gone before the
            // next line opens that path again.
            log($"The school's database is damaged. It was set aside as {SetAside(file)}, and a new one begins.");
            return Open(file, contentFolder, now);
        }
    }

    static Database Open(string file, string contentFolder, Func<DateTime> now)
    {
        if (!File.Exists(file)) PrivateFile.Create(file).Dispose();
        var db = new Database(file);
        try
        {
            // Throwing the corruption code sends damage found here down the same path as damage
            // SQLite reports itself.
            if (db.Text($"PRAGMA quick_check(1)") is not "ok" and var damage) throw new SqliteException(damage, SQLitePCL.raw.SQLITE_CORRUPT);
            var content = new SchoolContent(Path.Combine(contentFolder, "school"), Path.Combine(contentFolder, "texts"));
            Schema.Bring(db, fillNew: db => DemonstrationSchool.Fill(db, content, now()));
            db.Together(() => CurriculumFiles.Take(db, content));
            return db;
        }
        catch { db.Dispose(); throw; }
    }

    static string SetAside(string file)
    {
        var aside = $"{file}.damaged-{DateTime.Now:yyyyMMdd-HHmmss}";
        // A write-ahead log left behind would sit beside the new database under its name.
        foreach (var part in new[] { "", "-wal", "-shm" })
            if (File.Exists(file + part)) File.Move(file + part, aside + part, overwrite: true);
        return aside;
    }
}
