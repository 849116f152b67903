using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Vantoq.Server;

/// <summary>Opens the school's database, or makes one with the demonstration school.</summary>
sealed class SchoolDatabase(string dataFolder, string contentFolder, Action<string> log, Func<DateTime> now, Hosting hosting)
{
    public static string PathIn(string dataFolder) => Path.Combine(dataFolder, "school.db");

    public static bool ExistsIn(string dataFolder) => File.Exists(PathIn(dataFolder));

    /// <summary>The names of the school's file and of those beside it, which can hold its latest changes, for somebody who moves or removes them.</summary>
    public static string FileNamesIn(string dataFolder) =>
        $"{PathIn(dataFolder)} and, where they are there, school.db-wal, school.db-shm and school.db-open beside it";

    readonly string file = PathIn(dataFolder),
        aside = $"{PathIn(dataFolder)}.damaged-{DateTime.Now:yyyyMMdd-HHmmss}";
    readonly SchoolContent content = new(Path.Combine(contentFolder, "school"), Path.Combine(contentFolder, "texts"));

    /// <summary>What was damaged and where it lies now, with the key of the text that tells people.</summary>
    public (string TextKey, string File)? SetAside { get; private set; }

    public Database Open()
    {
        try
        {
            return OpenOrMake();
        }
        catch (SqliteException e) when (e.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB)
        {
            if (!hosting.ReplacesDamagedSchool)
                throw new SchoolDatabaseException(
                    SchoolDatabaseException.IsBlocked,
                    $"{file} is damaged. Put back a copy of it; or begin a new school: move away {FileNamesIn(dataFolder)}.",
                    e
                );
            PutAside();
            return OpenOrMake();
        }
    }

    Database OpenOrMake()
    {
        if (Directory.Exists(file))
            throw new SchoolDatabaseException(SchoolDatabaseException.IsBlocked, $"{file} is a folder.");
        try
        {
            if (WriteAheadLog.IsOfAnotherFile(file))
                LeaveOlderChanges();
            if (!File.Exists(file))
                Make();
            // a new school's file gets its name when it is complete, so this one has lost everything
            if (new FileInfo(file).Length == 0)
                throw new SqliteException("The file is empty.", SQLITE_CORRUPT);
            var db = new Database(file);
            try
            {
                KeepDamagedChanges(db);
                if (db.Text($"PRAGMA quick_check(1)") is not "ok" and var damage)
                    throw new SqliteException(damage, SQLITE_CORRUPT);
                Migrate(db);
                WriteAheadLog.Begin(db, now());
                return db;
            }
            catch
            {
                WriteAheadLog.Leave(db);
                throw;
            }
        }
        catch (Exception e) when (Blocks(e))
        {
            throw new SchoolDatabaseException(
                SchoolDatabaseException.IsBlocked,
                $"{file} can't be used. {(IsForRoom(e) ? "The disk is full." : e.Message)}",
                e
            );
        }
    }

    static bool Blocks(Exception e) =>
        e is IOException or UnauthorizedAccessException || e is SqliteException fault && Blocks(fault.SqliteErrorCode);

    static bool Blocks(int code) => code is SQLITE_CANTOPEN or SQLITE_READONLY or SQLITE_FULL or SQLITE_IOERR;

    /// <summary>Whether the disk is full. SQLite may call that an error of the disk, as if it were broken.</summary>
    bool IsForRoom(Exception e) =>
        e is SqliteException { SqliteErrorCode: SQLITE_FULL or SQLITE_IOERR }
        && new DriveInfo(Path.GetFullPath(dataFolder)).AvailableFreeSpace < 1 << 20;

    void Migrate(Database db)
    {
        if (db.Version > 0 && !PasswordMigration.KeysFit(db))
            throw SchoolKeys.Missing(dataFolder);
        if (db.Version > 0 && db.Version < Schema.Newest)
            KeepOlder(db);
        Schema.Migrate(db, fillNew: db => NewSchool.Fill(db, content, now(), hosting.Administrator));
        if (PasswordMigration.IsNeeded(db))
            new PasswordMigration(db, log).Replace();
        db.InTransaction(() =>
        {
            CurriculumImport.Run(db, content);
            hosting.Profile.Apply(db);
        });
    }

    /// <summary>Who goes back to the program's older version needs it.</summary>
    void KeepOlder(Database db)
    {
        var copy = $"{file}.version-{db.Version}-{DateTime.Now:yyyyMMdd-HHmmss}";
        foreach (var unfinished in Directory.GetFiles(dataFolder, $"{Path.GetFileName(file)}.version-*.part*"))
            File.Delete(unfinished);
        var isReadable = PasswordMigration.IsNeeded(db);
        db.CopyTo(copy, isReadable ? PasswordMigration.RemovePasswords : null);
        log($"The school's database is brought up to this program's version. As it was, it lies in {copy}.");
        if (isReadable)
            log(
                "That file holds no passwords. Copies that you have made yourself still hold them in a form that the school's keys open: keep none longer than you need it."
            );
    }

    /// <summary>Two programs that were opened at once may both make a school: the first one's counts.</summary>
    void Make()
    {
        var part = $"{file}.{Guid.NewGuid():N}";
        try
        {
            PrivateFile.Create(part).Dispose();
            using (var db = new Database(part))
            {
                Migrate(db);
                // throws on a full disk: changes left in SQLite's log would be lost, since only the school's file itself is moved
                db.Run($"PRAGMA wal_checkpoint(TRUNCATE)");
            }
            try
            {
                File.Move(part, file);
            }
            catch (IOException) when (File.Exists(file)) { }
        }
        finally
        {
            foreach (var left in Parts(part))
                File.Delete(left);
        }
    }

    /// <summary>Sets changes aside that aren't this file's: a server ended suddenly, and its school was moved away or replaced since.</summary>
    void LeaveOlderChanges()
    {
        var kept = $"{file}.left-{DateTime.Now:yyyyMMdd-HHmmss}-wal";
        try
        {
            File.Move(file + "-wal", kept);
        }
        catch (FileNotFoundException)
        {
            kept = null;
        }
        File.Delete(file + "-shm");
        File.Delete(WriteAheadLog.Mark(file));
        if (kept != null)
            log($"{file}-wal held changes of another school or of an earlier time. They don't belong to this one, and lie in {kept}.");
    }

    void PutAside()
    {
        foreach (var part in Parts(file))
            File.Move(part, aside + part[file.Length..], overwrite: true);
        SetAside = ("SchoolSetAside", aside);
        log($"The school's database is damaged. It was set aside as {aside}, and a new one begins.");
    }

    /// <summary>Copies damaged changes, and reports them or missing ones. The school goes on with what can be read.</summary>
    void KeepDamagedChanges(Database db) =>
        db.InTransaction(() =>
        {
            var changes = WriteAheadLog.Read(file + "-wal");
            if (WriteAheadLog.IsMissing(file, changes))
            {
                SetAside = ("ChangesMissing", file + "-wal");
                log($"{file}-wal with the school's latest changes is gone or empty: some of the latest results may be missing.");
            }
            if (!WriteAheadLog.IsDamaged(changes))
                return;
            using (var copy = PrivateFile.Create(aside + "-wal"))
                copy.Write(changes);
            SetAside = ("ChangesSetAside", aside + "-wal");
            log($"The school's latest changes are damaged, and some may be missing. Their file was copied to {aside}-wal.");
        });

    static IEnumerable<string> Parts(string file) =>
        new[] { file, file + "-wal", file + "-shm", WriteAheadLog.Mark(file) }.Where(File.Exists);
}
