using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Vantoq.Server;

/// <summary>Opens the school's database, and creates it if there is none.</summary>
sealed class SchoolDatabase(string dataFolder, string contentFolder, Action<string> log, Func<DateTime> getTime, ServerOptions options)
{
    public static string PathIn(string dataFolder) => Path.Combine(dataFolder, "school.db");

    public static bool ExistsIn(string dataFolder) => File.Exists(PathIn(dataFolder));

    /// <summary>
    /// Returns the names of the database file and of the files beside it that belong to it, for messages to people who move them.
    /// </summary>
    public static string FileNamesIn(string dataFolder) =>
        $"{PathIn(dataFolder)} and, where they are there, school.db-wal, school.db-shm and school.db-open beside it";

    readonly string databaseFile = PathIn(dataFolder),
        damagedFile = $"{PathIn(dataFolder)}.damaged-{DateTime.Now:yyyyMMdd-HHmmss}";
    readonly SchoolContent content = new(Path.Combine(contentFolder, "school"), Path.Combine(contentFolder, "texts"));

    /// <summary>If data was damaged: the key of the text that tells the user, and the path of the file that this text names.</summary>
    public (string TextKey, string File)? DamageNotice { get; private set; }

    public Database Open()
    {
        try
        {
            return OpenOrCreate();
        }
        catch (SqliteException e) when (e.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB)
        {
            if (!options.ReplacesDamagedSchool)
                throw new SchoolDatabaseException(
                    SchoolDatabaseException.IsBlocked,
                    $"{databaseFile} is damaged. Put back a copy of it; or begin a new school: move away {FileNamesIn(dataFolder)}.",
                    e
                );
            SetDamagedSchoolAside();
            return OpenOrCreate();
        }
    }

    Database OpenOrCreate()
    {
        if (Directory.Exists(databaseFile))
            throw new SchoolDatabaseException(SchoolDatabaseException.IsBlocked, $"{databaseFile} is a folder.");
        try
        {
            if (WriteAheadLog.BelongsToAnotherFile(databaseFile))
                SetForeignChangesAside();
            if (!File.Exists(databaseFile))
                Create();
            // a new database gets this file name only when it is complete, so an empty file is a damaged one
            if (new FileInfo(databaseFile).Length == 0)
                throw new SqliteException("The file is empty.", SQLITE_CORRUPT);
            var db = new Database(databaseFile);
            try
            {
                CheckLatestChanges(db);
                if (db.QueryText($"PRAGMA quick_check(1)") is not "ok" and var damage)
                    throw new SqliteException(damage, SQLITE_CORRUPT);
                Migrate(db);
                WriteAheadLog.MarkAsOpen(db, getTime());
                return db;
            }
            catch
            {
                WriteAheadLog.CloseDatabase(db);
                throw;
            }
        }
        catch (Exception e) when (PreventsOpening(e))
        {
            throw new SchoolDatabaseException(
                SchoolDatabaseException.IsBlocked,
                $"{databaseFile} can't be used. {(IsDiskFull(e) ? "The disk is full." : e.Message)}",
                e
            );
        }
    }

    static bool PreventsOpening(Exception e) =>
        e is IOException or UnauthorizedAccessException || e is SqliteException sqliteError && PreventsOpening(sqliteError.SqliteErrorCode);

    static bool PreventsOpening(int errorCode) => errorCode is SQLITE_CANTOPEN or SQLITE_READONLY or SQLITE_FULL or SQLITE_IOERR;

    /// <summary>Whether the disk is full. SQLite may report this as a general disk error.</summary>
    bool IsDiskFull(Exception e) =>
        e is SqliteException { SqliteErrorCode: SQLITE_FULL or SQLITE_IOERR }
        && new DriveInfo(Path.GetFullPath(dataFolder)).AvailableFreeSpace < 1 << 20;

    void Migrate(Database db)
    {
        if (db.SchemaVersion > 0 && !PasswordMigration.AreKeysRight(db))
            throw SchoolKeys.MissingKeysError(dataFolder);
        if (db.SchemaVersion > 0 && db.SchemaVersion < Schema.NewestVersion)
            BackUpBeforeMigration(db);
        Schema.Migrate(db, fillNewDatabase: db => NewSchool.Fill(db, content, getTime(), options.Administrator));
        if (PasswordMigration.IsNeeded(db))
            new PasswordMigration(db, log).ReplaceAll();
        db.InTransaction(() =>
        {
            CurriculumImport.ImportIfChanged(db, content);
            options.Profile.Apply(db);
        });
    }

    /// <summary>Copies the database before its migration, for those who go back to the program's older version.</summary>
    void BackUpBeforeMigration(Database db)
    {
        var copyPath = $"{databaseFile}.version-{db.SchemaVersion}-{DateTime.Now:yyyyMMdd-HHmmss}";
        foreach (var unfinishedCopy in Directory.GetFiles(dataFolder, $"{Path.GetFileName(databaseFile)}.version-*.part*"))
            File.Delete(unfinishedCopy);
        var hasReadablePasswords = PasswordMigration.IsNeeded(db);
        db.CopyTo(copyPath, hasReadablePasswords ? PasswordMigration.RemovePasswords : null);
        log($"The school's database is brought up to this program's version. As it was, it lies in {copyPath}.");
        if (hasReadablePasswords)
            log(
                "That file holds no passwords. Copies that you have made yourself still hold them in a form that the school's keys open: keep none longer than you need it."
            );
    }

    /// <summary>
    /// Creates the database under a temporary name, and renames it once it is complete. If two programs do this at the same time, the first one's
    /// database is kept.
    /// </summary>
    void Create()
    {
        var temporaryFile = $"{databaseFile}.{Guid.NewGuid():N}";
        try
        {
            PrivateFile.Create(temporaryFile).Dispose();
            using (var db = new Database(temporaryFile))
            {
                Migrate(db);
                // moves all changes from SQLite's log into the file, since only the file is renamed; throws if the disk is full
                db.Execute($"PRAGMA wal_checkpoint(TRUNCATE)");
            }
            try
            {
                File.Move(temporaryFile, databaseFile);
            }
            catch (IOException) when (File.Exists(databaseFile)) { }
        }
        finally
        {
            foreach (var leftoverFile in ExistingFilesOf(temporaryFile))
                File.Delete(leftoverFile);
        }
    }

    /// <summary>
    /// Moves away a log that belongs to another database file: a server ended suddenly, and its database was moved or replaced since.
    /// </summary>
    void SetForeignChangesAside()
    {
        var keptFile = $"{databaseFile}.left-{DateTime.Now:yyyyMMdd-HHmmss}-wal";
        try
        {
            File.Move(databaseFile + "-wal", keptFile);
        }
        catch (FileNotFoundException)
        {
            keptFile = null;
        }
        File.Delete(databaseFile + "-shm");
        File.Delete(WriteAheadLog.MarkerPathOf(databaseFile));
        if (keptFile != null)
            log(
                $"{databaseFile}-wal held changes of another school or of an earlier time. They don't belong to this one, and lie in {keptFile}."
            );
    }

    void SetDamagedSchoolAside()
    {
        foreach (var existingFile in ExistingFilesOf(databaseFile))
            File.Move(existingFile, damagedFile + existingFile[databaseFile.Length..], overwrite: true);
        DamageNotice = ("SchoolSetAside", damagedFile);
        log($"The school's database is damaged. It was set aside as {damagedFile}, and a new one begins.");
    }

    /// <summary>
    /// Tells the user if SQLite's log with the latest changes is damaged or missing, and copies a damaged log. The server uses the changes that can
    /// still be read.
    /// </summary>
    void CheckLatestChanges(Database db) =>
        db.InTransaction(() =>
        {
            var changes = WriteAheadLog.Read(databaseFile + "-wal");
            if (WriteAheadLog.IsMissing(databaseFile, changes))
            {
                DamageNotice = ("ChangesMissing", databaseFile + "-wal");
                log($"{databaseFile}-wal with the school's latest changes is gone or empty: some of the latest results may be missing.");
            }
            if (!WriteAheadLog.IsDamaged(changes))
                return;
            using (var copy = PrivateFile.Create(damagedFile + "-wal"))
                copy.Write(changes);
            DamageNotice = ("ChangesSetAside", damagedFile + "-wal");
            log($"The school's latest changes are damaged, and some may be missing. Their file was copied to {damagedFile}-wal.");
        });

    static IEnumerable<string> ExistingFilesOf(string file) =>
        new[] { file, file + "-wal", file + "-shm", WriteAheadLog.MarkerPathOf(file) }.Where(File.Exists);
}
