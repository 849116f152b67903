/*
 * Checks that a school's data outlives crashes, damage, migrations and backups, and that mistakes
 * in keys and settings are reported. SchoolFixture gives a test its own temporary folder with a
 * running server, and the tests act on that folder's files, on further servers started on copies
 * of them, or directly on Database and ConnectionPool. Files are altered only in a copied folder
 * or after the server has been stopped, since a running server holds them open. A crash is
 * imitated by copying the database together with its write-ahead log while the server runs. One
 * test kills a real process instead: it starts this program again with an environment variable
 * set, which ServerProcess reads before the tests could begin.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Microsoft.Data.Sqlite;

namespace Vantoq.Server.Tests;

/// <summary>Tests of the school's database: crashes, damaged files, backups, migrations, and the settings that lie beside it.</summary>
public class StorageTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit creates a new instance of this class for each test case, so no two cases share a
    /// folder, log or server.
    /// </summary>
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    /// <summary>
    /// Disposes whichever server the fixture holds last and then deletes the folder. Some tests end
    /// with a server that is already stopped, so SchoolServer has to accept a second disposal.
    /// </summary>
    public ValueTask DisposeAsync() => school.DisposeAsync();

    [Fact]
    public async Task A_restart_ends_no_session()
    {
        var (client, id) = await school.SignIn("salma");
        await school.Server.DisposeAsync();
        await school.StartServer();
        // A new client is needed because the restarted server may have another address. It carries
        // over nothing but the token, and FetchRows fails if the reply contains an error.
        Assert.NotEmpty(
            await new TestClient(school.Server.Address) { SessionToken = client.SessionToken }.FetchRows("getstudentinfo", ("stdID", id))
        );
    }

    /// <summary>The program's window closes the server and blocks its thread meanwhile, so the server must not need this thread to close.</summary>
    [Fact]
    public async Task A_blocked_window_can_close_the_server_and_its_database()
    {
        await school.SignIn("salma");
        var isClosed = false;
        var window = new Thread(() =>
        {
            // An await inside DisposeAsync that captured this context would post its continuation
            // to Post, which drops it. The closing would then never finish, and Wait would return
            // false after 20 seconds.
            SynchronizationContext.SetSynchronizationContext(new BlockedContext());
            isClosed = school.Server.DisposeAsync().AsTask().Wait(20_000);
        });
        window.Start();
        window.Join();
        Assert.True(isClosed);
        // The pattern also matches the "-wal" and "-shm" files. SQLite removes them when the last
        // connection closes cleanly, so finding the database alone shows that every connection was
        // closed and the log merged.
        Assert.Equal([school.DatabaseFile], Directory.GetFiles(school.Folder, "school.db*"));
    }

    /// <summary>A synchronization context that never runs callbacks, like that of a blocked thread.</summary>
    sealed class BlockedContext : SynchronizationContext
    {
        public override void Post(SendOrPostCallback work, object? state) { }
    }

    /// <summary>A double click can start the program twice, and each program has its own server.</summary>
    [Fact]
    public async Task Two_servers_can_create_and_use_the_same_school_at_once()
    {
        // This folder does not exist yet, so both servers meet the moment of creation, which a
        // prepared school would skip.
        var folder = Path.Combine(school.Folder, "new");
        var servers = await Task.WhenAll(
            Enumerable
                .Range(0, 2)
                .Select(_ =>
                    Task.Run(() => SchoolServer.Start(folder, SmallCurriculum.ContentFolderIn(school.Folder), log: school.Log.Add))
                )
        );
        // The clients of both servers sign in at the same time, so the two servers compete for the
        // one database file. A conflict that a server reports makes the log non-empty below.
        await Task.WhenAll(
            servers.Select(async server =>
            {
                var client = new TestClient(server.Address);
                for (int i = 0; i < 50; i++)
                    await client.SignIn("salma");
            })
        );
        Assert.Empty(school.Log);
        foreach (var server in servers)
            await server.DisposeAsync();
    }

    /// <summary>Without this lock, a second program would delete the write-ahead log with the latest changes of the first when it ends.</summary>
    [Fact]
    public async Task A_running_server_keeps_its_database_locked()
    {
        if (!OperatingSystem.IsLinux())
            return; // only Linux shows which files a process has locked
        // The fixture may have read the database file while its server was running. On Linux,
        // closing any handle of a file releases the POSIX locks that the process holds on it, so
        // only a fresh start is sure to hold the lock.
        await school.Server.DisposeAsync();
        await school.StartServer();
        // Linux adds a "lock:" line to a descriptor's fdinfo entry for a lock held on that file.
        bool IsLocked(string opened) => File.ReadAllText($"/proc/self/fdinfo/{Path.GetFileName(opened)}").Contains("lock:");
        var file = Path.Combine(school.Folder, "school.db");
        // The entries of /proc/self/fd are links to the opened files. The database may be open
        // through several descriptors, and it is enough that one of them shows a lock.
        Assert.Contains(Directory.GetFiles("/proc/self/fd"), opened => new FileInfo(opened).LinkTarget == file && IsLocked(opened));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_damaged_database_is_set_aside_and_reported(bool isEmptied)
    {
        // The server must be stopped first, so that its log is merged into the file and nothing
        // writes over the damage.
        await school.Server.DisposeAsync();
        var damaged = isEmptied ? [] : File.ReadAllBytes(school.DatabaseFile);
        // Overwrites bytes 4,096 to 24,095 and leaves the start of the file with SQLite's header,
        // so it still looks like a database. The file must have at least 24,096 bytes, or AsSpan
        // throws.
        if (!isEmptied)
            Random.Shared.NextBytes(damaged.AsSpan(4096, 20_000));
        File.WriteAllBytes(school.DatabaseFile, damaged);
        await school.StartServer();
        // Succeeds only if a new demonstration school has taken the place of the damaged one.
        await school.SignIn("salma");
        var aside = Assert.Single(Directory.GetFiles(school.Folder, "*.damaged-*"));
        Assert.Equal(("SchoolSetAside", aside), school.Server.DamageNotice);
        // The file set aside must be the damaged one byte for byte, so that somebody can still try
        // to rescue data from it.
        Assert.Equal(damaged, File.ReadAllBytes(aside));
        Assert.Contains(aside, Assert.Single(school.Log));
    }

    /// <summary>
    /// After a crash, the latest changes are still in the write-ahead log beside the database. If the log is damaged here, one bit at the offset is
    /// wrong.
    /// </summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)] // in the log's header
    [InlineData(60, true)] // in the log's first page
    [InlineData(30_000, true)] // in a page in the middle
    public async Task Damaged_changes_are_kept_and_reported(int offset, bool isDamaged)
    {
        // Signing in and adding children puts changes in the log, which a checkpoint has not
        // necessarily copied to the database file.
        var (parent, id) = await school.SignIn("ali");
        for (int i = 0; i < 8; i++)
            await parent.AddChild(id, $"a{i}");
        school.Query("PRAGMA wal_checkpoint(RESTART)"); // from now on, new changes overwrite the log's old pages
        // Five changes after the eight above fill only part of the log, so older pages remain
        // behind the new ones. An intact log looks like this too, and the case with offset -1
        // checks that it is not taken for damage.
        for (int i = 0; i < 5; i++)
            await parent.AddChild(id, $"b{i}");
        var folder = Directory.CreateDirectory(Path.Combine(school.Folder, "killed")).FullName;
        File.Copy(school.DatabaseFile, Path.Combine(folder, "school.db"));
        var changes = File.ReadAllBytes(school.DatabaseFile + "-wal");
        // Flips the lowest bit of one byte. A log has a header of 32 bytes, and then a header of
        // 24 bytes before each page: offset 60 is therefore byte 4 of the first page (60 - 32 -
        // 24). With pages of 4,096 bytes, offset 30,000 lies in the eighth page, as (30,000 - 32)
        // / 4,120 is about 7.3. The offset -1 is never used as an index.
        if (isDamaged)
            changes[offset] ^= 1;
        File.WriteAllBytes(Path.Combine(folder, "school.db-wal"), changes);

        await using var server = await SchoolServer.Start(folder, SmallCurriculum.ContentFolderIn(school.Folder), log: school.Log.Add);
        Assert.Equal(isDamaged ? "ChangesSetAside" : null, server.DamageNotice?.TextKey);
        // The log set aside must still have the flipped bit, so it is compared with the altered
        // bytes. An intact log must leave no such file.
        Assert.Equal(isDamaged ? [changes] : [], Directory.GetFiles(folder, "*.damaged-*").Select(File.ReadAllBytes));
        // The account is in the database file itself, so the parent can sign in whether or not the
        // changes in the log were applied.
        await new TestClient(server.Address).SignIn("ali");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Lost_changes_are_reported(bool isEmptied)
    {
        await school.SignIn("ali");
        var folder = Directory.CreateDirectory(Path.Combine(school.Folder, "killed")).FullName;
        // The pattern takes the database and the files that SQLite keeps beside it while a server
        // is running, as a crash would leave them.
        foreach (var file in Directory.GetFiles(school.Folder, "school.db*"))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        // Only the log goes. The other companion file stays, which sets this case apart from a
        // database file copied alone, which another test opens without any notice.
        File.Delete(Path.Combine(folder, "school.db-wal"));
        if (isEmptied)
            File.WriteAllText(Path.Combine(folder, "school.db-wal"), "");

        // The block closes this server before the second one starts, so the second finds a folder
        // that was left in good order.
        await using (var server = await SchoolServer.Start(folder, SmallCurriculum.ContentFolderIn(school.Folder), log: school.Log.Add))
            Assert.Equal("ChangesMissing", server.DamageNotice?.TextKey);
        Assert.Contains("school.db-wal", Assert.Single(school.Log));
        await using var secondServer = await SchoolServer.Start(
            folder,
            SmallCurriculum.ContentFolderIn(school.Folder),
            log: school.Log.Add
        );
        // The loss is reported once. A notice that came back at each start would suggest that new
        // changes had been lost.
        Assert.Null(secondServer.DamageNotice);
    }

    [Fact]
    public async Task After_a_crash_a_failed_start_keeps_the_latest_changes_for_the_next_one()
    {
        await school.SignIn("ali");
        var folder = Directory.CreateDirectory(Path.Combine(school.Folder, "killed")).FullName;
        foreach (var file in Directory.GetFiles(school.Folder, "school.db*"))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        // The lessons are broken and not the database, so the start fails for a reason that has
        // nothing to do with the changes in the log.
        var lessons = Path.Combine(SmallCurriculum.ContentFolderIn(school.Folder), "school", "curriculum", "grade-4.json");
        File.WriteAllText(lessons, "half a f");
        await Assert.ThrowsAsync<InvalidDataException>(() => SchoolServer.Start(folder, SmallCurriculum.ContentFolderIn(school.Folder)));

        // Writes the complete lessons again, so that only the state of the database can decide the
        // next start.
        SmallCurriculum.Write(school.Folder);
        await using var server = await SchoolServer.Start(folder, SmallCurriculum.ContentFolderIn(school.Folder), log: school.Log.Add);
        // If the failed start had removed the log or left it half merged, this start would find
        // changes missing or damaged and give a notice.
        Assert.Null(server.DamageNotice);
    }

    /// <summary>
    /// After a crash, somebody deletes the database or replaces it by a copy, but leaves the write-ahead log of the old one beside it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Changes_left_by_an_earlier_database_are_not_applied_to_its_replacement(bool isReplacedByCopy)
    {
        // This session begins before the backup is made, so the backup contains it. The last
        // request of the test depends on that.
        var (admin, _) = await school.SignIn("admin");
        for (int i = 0; i < 12; i++)
            await school.SignIn("salma");
        var copy = SchoolDatabase.PathIn(SchoolBackup.Create(new(["--DataFolder", school.Folder]), Path.Combine(school.Folder, "copies")));
        // This sign-in comes after the backup, so the running school has a change that the copy
        // lacks.
        await school.SignIn("omar");
        var folder = Directory.CreateDirectory(Path.Combine(school.Folder, "killed")).FullName;
        // The hyphen in the pattern leaves out the database itself and takes only the files beside
        // it.
        foreach (var file in Directory.GetFiles(school.Folder, "school.db-*"))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        // Without the copy, the folder has a log but no database, and the server has to create a
        // new school beside it.
        if (isReplacedByCopy)
            File.Copy(copy, SchoolDatabase.PathIn(folder));

        // The administrator is used only when a school is created: the copy keeps its admin with
        // 1234, and the new school has mona. The clock is the one under which the admin's session
        // began.
        await using var server = await SchoolServer.Start(
            folder,
            SmallCurriculum.ContentFolderIn(school.Folder),
            log: school.Log.Add,
            getTime: () => school.Now,
            options: new() { ReplacesDamagedSchool = false, Administrator = new("Oak School", "mona", "secret") }
        );
        Assert.Null(server.DamageNotice);
        Assert.Contains("school.db-wal", Assert.Single(school.Log));
        await new TestClient(server.Address).SignIn(isReplacedByCopy ? "admin" : "mona", isReplacedByCopy ? "1234" : "secret");
        // Sends the token that the earlier school gave to its admin. The copy knows this session,
        // but in the new school it must be invalid. If the old log were applied there, the session
        // would come back.
        var reply = await new TestClient(server.Address) { SessionToken = admin.SessionToken }.SendRequest(
            "getuserroleandpermission",
            ("id", "1")
        );
        Assert.Equal(!isReplacedByCopy, reply.StartsWith("error: session"));
    }

    [Fact]
    public async Task A_change_is_stored_even_while_new_ones_keep_arriving()
    {
        using var connections = new ConnectionPool(new Database(Path.Combine(school.Folder, "changes.db")));
        var isOver = false;
        // The work calls Next while it runs, so a further change is waiting before the current one
        // has ended. It returns the task's Id only because Write needs a number here.
        Task<int> Next() => connections.Write(_ => isOver ? 0 : Next().Id); // each change adds the next one to the queue, which is never empty
        var first = Next();
        // If the pool committed only once its queue was empty, this task would never complete, and
        // the wait would end with a TimeoutException.
        await first.WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken);
        // Lets the next change return 0 without adding another, which ends the chain.
        isOver = true;
    }

    /// <summary>Some errors, such as a full disk, appear only when a transaction is committed. Here, a deferred foreign key causes one.</summary>
    [Fact]
    public async Task A_change_is_reported_as_stored_only_after_its_commit()
    {
        using var connections = new ConnectionPool(new Database(Path.Combine(school.Folder, "end.db")));
        // A deferred key is checked at the commit and not at the insert, so the statement itself
        // succeeds and only the commit can fail.
        await connections.Write(db =>
            db.Execute($"CREATE TABLE one (id INTEGER PRIMARY KEY, other INTEGER REFERENCES one DEFERRABLE INITIALLY DEFERRED)")
        );
        // Row 1 refers to row 7, which does not exist. The task must wait for the commit to see
        // this error, and must pass it on.
        await Assert.ThrowsAsync<SqliteException>(() => connections.Write(db => db.Execute($"INSERT INTO one (id, other) VALUES (1, 7)")));
        // SQLite keeps a transaction open when its commit fails on a deferred key. This insert
        // with the same id succeeds only if the pool has rolled back the first one. An empty
        // reference breaks no key, and the result is the number of changed rows.
        Assert.Equal(1, await connections.Write(db => db.Execute($"INSERT INTO one (id) VALUES (1)")));
        Assert.Equal(2, await connections.Write(db => db.QueryNumber($"PRAGMA synchronous"))); // 2 is "FULL"; with a lower level, a power cut could lose changes
    }

    /// <summary>The numbers of a report have to agree, even if pupils practise while the server reads them.</summary>
    [Fact]
    public async Task Everything_that_one_request_reads_is_from_the_same_moment()
    {
        // The writer has its own connection outside the pool, so it can commit while the pool's
        // connection is in the middle of reading.
        using var writer = new Database(Path.Combine(school.Folder, "together.db"));
        using var connections = new ConnectionPool(new Database(writer.FilePath));
        writer.Execute($"CREATE TABLE one (id INTEGER PRIMARY KEY)");
        var counts = await connections.Read(
            db =>
            {
                long Count() => db.QueryNumber($"SELECT count(*) FROM one");
                // The first query fixes the snapshot of the read transaction, so it has to come
                // before the insert.
                var before = Count();
                writer.Execute($"INSERT INTO one (id) VALUES (1)");
                return (before, Count());
            },
            TestContext.Current.CancellationToken
        );
        // The second count is 0 although the table has a row by then. Without one transaction
        // around the whole callback, the counts would be 0 and 1.
        Assert.Equal((0, 0), counts);
    }

    /// <summary>If abandoned requests went on reading, they would keep all database connections busy.</summary>
    [Fact]
    public async Task A_cancelled_request_stops_reading()
    {
        using var connections = new ConnectionPool(new Database(Path.Combine(school.Folder, "read.db")));
        using var cancellation = new CancellationTokenSource(TimeSpan.FromMilliseconds(100));
        // The recursion has no end, so the query stops only if it is interrupted. Task.Run keeps
        // it from blocking the test's own thread.
        var endless = Task.Run(() =>
            connections.Read(
                db => db.QueryNumber($"WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n) SELECT count(*) FROM n"),
                cancellation.Token
            )
        );
        // ThrowsAsync accepts only this exact type, so the TimeoutException of a query that goes
        // on for 20 seconds fails the test.
        await Assert.ThrowsAsync<OperationCanceledException>(() =>
            endless.WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken)
        );
        // An interrupted connection must still be usable for the next request.
        Assert.Equal(1, await connections.Read(db => db.QueryNumber($"SELECT 1"), TestContext.Current.CancellationToken));
    }

    [Fact]
    public async Task The_reason_why_a_database_cannot_be_opened_is_reported()
    {
        // Marks the school with a schema version beyond those this server knows, as a later
        // release would.
        school.Query("PRAGMA user_version = 1000");
        await school.Server.DisposeAsync();
        Assert.Equal(SchoolDatabaseException.IsNewer, (await Assert.ThrowsAsync<SchoolDatabaseException>(school.StartServer)).TextKey);
        File.Delete(school.DatabaseFile);
        // A folder with the database's name cannot be opened as a file, whatever rights the user
        // has, which makes this failure easy to repeat.
        Directory.CreateDirectory(school.DatabaseFile);
        // StartServer assigns the fixture's server only after a successful start. Both starts fail
        // here, so the fixture still holds the server stopped above.
        Assert.Equal(SchoolDatabaseException.IsBlocked, (await Assert.ThrowsAsync<SchoolDatabaseException>(school.StartServer)).TextKey);
    }

    [Fact]
    public async Task A_copy_of_the_database_file_alone_has_the_whole_school()
    {
        // SchoolFixture relies on the same property: it keeps the bytes of this one file as the
        // template for later tests.
        var folder = Directory.CreateDirectory(Path.Combine(school.Folder, "copy")).FullName;
        File.Copy(school.DatabaseFile, Path.Combine(folder, "school.db")); // the server is still running
        await using var copy = await SchoolServer.Start(folder, SmallCurriculum.ContentFolderIn(school.Folder), log: school.Log.Add);
        await new TestClient(copy.Address).SignIn("salma");
        // A database without a log beside it is a normal state, so it must not be reported as a
        // loss.
        Assert.Empty(school.Log);
    }

    [Fact]
    public async Task A_database_of_the_first_release_is_migrated()
    {
        await school.Server.DisposeAsync();
        File.Delete(school.DatabaseFile);
        using (var old = new Database(school.DatabaseFile))
        {
            // The first migration creates the tables of the first release. With the version set to
            // BaseVersion, the next start runs only the steps after it.
            old.Execute(Schema.Migrations[0]);
            old.SchemaVersion = Schema.BaseVersion;
            old.Execute(
                $"""
                INSERT INTO settings VALUES ('newest_version', '1.0'), ('maintenance', ''), ('cipher_check', {AesEncryption.Encrypt("")});
                INSERT INTO schools (id, name) VALUES (1, 'الأرز');
                INSERT INTO classes (id, school_id, grade, name) VALUES (7, 1, 4, 'أ');
                INSERT INTO accounts (id, type, username, display_name, school_id, created) VALUES (12, 3, 'salma', 'سلمى', 1, '2025-01-01 00:00:00');
                INSERT INTO accounts (id, type, username, display_name, created, internal_cipher)
                VALUES (13, 1, 'ali', 'علي', '2025-01-02 00:00:00', {AesEncryption.Encrypt("lock")});
                INSERT INTO pupils (id, grade, class_id) VALUES (12, 4, 7);
                INSERT INTO levels VALUES (1, 'الصخر', 'Rock', 20, 5, 5, '8A8D91');
                INSERT INTO periods (starts, ends, runs) VALUES ('2026-03-01 00:00:00', '2026-03-08 00:00:00', 1);
                """
            );
            // Both accounts get the password that TestClient.SignIn uses by default.
            old.Execute($"UPDATE accounts SET password_cipher = {AesEncryption.Encrypt("1234")}");
        }
        // The keys are shared by the whole process. These differ from the ones that encrypted the
        // values above, so the server must refuse to start, and must leave the database in a state
        // that the right keys can still open.
        AesEncryption.UseKeys(new('x', 32), new('x', 16), new('x', 32), new('x', 16));
        Assert.Equal(SchoolDatabaseException.LacksKeys, (await Assert.ThrowsAsync<SchoolDatabaseException>(school.StartServer)).TextKey);
        TestKeys.Use();
        await school.StartServer();
        var (parent, ali) = await school.SignIn("ali");
        // The inner password was stored encrypted in the old database, and must still be accepted
        // after the migration.
        Assert.Equal(
            "1",
            await parent.SendRequest("CheckInternalPassword", ("accid", ali), ("EncryptedPass°", AesEncryption.Encrypt("lock")))
        );
        // Looks through the files directly in the folder, among them the log and the copy kept of
        // the old database. The search can find a password only if Encrypt gives the same text
        // each time. The files are opened for shared writing because the server still has them
        // open.
        foreach (var file in Directory.GetFiles(school.Folder))
        foreach (var password in new[] { "1234", "lock" })
            Assert.False(
                new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite).ContainsText(AesEncryption.Encrypt(password)),
                $"{password} can be read in {file}."
            );

        var (client, salma) = await school.SignIn("salma");
        client.Language = "en";
        Assert.Equal("سلمى", (await client.FetchRows<PupilRow>("getstudentinfo", ("stdID", salma)))[0].Name);
        Assert.Equal("Count", (await client.FetchRows("GetQusSolutions", ("qusIDs", "60"))).Single()[3]);
        // The old period ended about three days before the fixture's time, so the server must have
        // begun the one with id 2.
        Assert.Equal(2, (await client.FetchRows<PointsRow>("GetExamNotification", ("Accid", salma)))[^1].PeriodId); // the old database was in week 1, which has ended

        // the server keeps the old database, for schools that go back to the older version
        var backupFiles = Directory.GetFiles(school.Folder, $"school.db.version-{Schema.BaseVersion}-*");
        // A copy is made only if there was something to migrate, so none is expected while the
        // newest version is still the base version.
        Assert.Equal(Schema.NewestVersion > Schema.BaseVersion ? 1 : 0, backupFiles.Length);
        foreach (var file in backupFiles)
        {
            using var before = new Database(file);
            // The copy must have been made before the first step, so it still has the old version
            // number and the old data.
            Assert.Equal((Schema.BaseVersion, "سلمى"), (before.SchemaVersion, before.QueryText($"SELECT display_name FROM accounts")));
        }
    }

    /// <summary>If some steps of a failed migration stayed in the database, the next start would run them again, and always fail.</summary>
    [Fact]
    public void A_migration_that_fails_changes_nothing()
    {
        using var db = new Database(Path.Combine(school.Folder, "old.db"));
        db.Execute(Schema.Migrations[0]);
        db.SchemaVersion = Schema.BaseVersion;
        db.Execute($"CREATE TABLE kept_answers (id INTEGER)"); // a later step creates this table, and fails because it exists
        void Migrate() => Schema.Migrate(db, _ => { });
        // The steps before the failing one have already run by then, so they must be rolled back
        // together with it.
        Assert.Throws<SqliteException>(Migrate);
        db.Execute($"DROP TABLE kept_answers");
        // Runs the same steps again from the base version. A table left by the first attempt would
        // make this fail.
        Migrate();
        Assert.Equal(Schema.NewestVersion, db.SchemaVersion);
    }

    [Fact]
    public async Task A_damaged_database_is_left_in_place_if_it_must_not_be_replaced()
    {
        await school.Server.DisposeAsync();
        var damaged = File.ReadAllBytes(school.DatabaseFile);
        // Clears the last 20,000 bytes and leaves the header, so the file is still recognised as a
        // database but its content is broken.
        damaged.AsSpan(^20_000..).Clear();
        File.WriteAllBytes(school.DatabaseFile, damaged);
        await Assert.ThrowsAsync<SchoolDatabaseException>(() =>
            SchoolServer.Start(
                school.Folder,
                SmallCurriculum.ContentFolderIn(school.Folder),
                options: new() { ReplacesDamagedSchool = false }
            )
        );
        // Neither a repair nor a new school may have touched the file.
        Assert.Equal(damaged, File.ReadAllBytes(school.DatabaseFile));
        var copies = Path.Combine(school.Folder, "copies");
        Assert.ThrowsAny<Exception>(() => SchoolBackup.Create(new(["--DataFolder", school.Folder]), copies));
        Assert.Empty(Directory.GetDirectories(copies)); // an unfinished backup is deleted, because somebody could take it for a complete one
        // The fixture's own options allow the damaged school to be replaced, so this start
        // succeeds with the very file that was refused above.
        await school.StartServer();
    }

    [Fact]
    public async Task A_backup_made_while_pupils_practise_is_complete()
    {
        var (salma, id) = await school.SignIn("salma");
        var (answered, isOver) = (0, false);
        // Sends one result after another until the test ends it. The duration grows each time,
        // because the server takes two equal results for a repeated request. The counter rises
        // only after the reply, so it counts finished requests.
        async Task Practise()
        {
            while (!isOver)
            {
                await salma.SendPracticeResult(id, 941, 10, 8, answered + 1);
                answered++;
            }
        }
        var practising = Practise();
        // Makes sure that some results are stored before the backup begins, as an empty school
        // would prove little.
        while (answered < 5)
            await Task.Delay(5, TestContext.Current.CancellationToken);

        File.WriteAllText(
            Path.Combine(Directory.CreateDirectory(LessonArchives.FolderIn(school.Folder)).FullName, "lesson_211.zip"),
            "drawings"
        );
        // The last two names appear only in the settings passed below, so the backup has to follow
        // settings that refer to files.
        string[] needed = [CipherKeys.FileName, ServerSettings.CertificateFileName, ServerSettings.FileName, "school.pem", "key.p8"];
        // ServerSettings parses its own file, so the content has to be valid JSON. For the other
        // files, only their presence in the backup is checked.
        foreach (var name in needed)
            File.WriteAllText(Path.Combine(school.Folder, name), "{}");
        var before = answered;
        var copy = SchoolBackup.Create(
            new(["--DataFolder", school.Folder, "--Certificate", "school.pem", "--AppleKeyFile", "key.p8"]),
            Path.Combine(school.Folder, "copies")
        );
        isOver = true;
        // The loop must have ended before its counter is used as the upper limit below.
        await practising;
        using var db = new Database(SchoolDatabase.PathIn(copy));
        Assert.Equal("ok", db.QueryText($"PRAGMA integrity_check"));
        Assert.Single(LessonArchives.FilesIn(copy));
        Assert.All(needed, name => Assert.True(File.Exists(Path.Combine(copy, name)), name));
        // Results confirmed before the backup must be in it, and those sent meanwhile may be. With
        // 5 confirmed before and 9 at the end, each number from 5 to 9 is right. Rows whose hash
        // contains a hyphen are not counted.
        Assert.InRange(
            db.QueryNumber($"SELECT count(*) FROM practices WHERE pupil_id = {long.Parse(id)} AND body_hash NOT LIKE '%-%'"),
            before,
            answered
        );
    }

    [Fact]
    public async Task Backups_that_begin_together_are_all_complete()
    {
        // The four backups go to the same parent folder at once, so they must not write into each
        // other's files.
        var copies = await Task.WhenAll(
            Enumerable
                .Range(0, 4)
                .Select(_ =>
                    Task.Run(() => SchoolBackup.Create(new(["--DataFolder", school.Folder]), Path.Combine(school.Folder, "copies")))
                )
        );
        Assert.All(copies, copy =>
        {
            using var db = new Database(SchoolDatabase.PathIn(copy));
            Assert.Equal("ok", db.QueryText($"PRAGMA integrity_check"));
        });
    }

    [Fact]
    public async Task A_new_school_begins_with_its_administrator_alone()
    {
        var folder = Path.Combine(school.Folder, "own");
        await using var server = await SchoolServer.Start(
            folder,
            SmallCurriculum.ContentFolderIn(school.Folder),
            log: school.Log.Add,
            options: new() { Administrator = new("Oak School", "mona", "secret") }
        );
        var mona = new TestClient(server.Address);
        var id = await mona.SignIn("mona", "secret");
        // Sent as a plain request because SignIn throws when no session begins. The reply -2 shows
        // that the demonstration school's admin does not exist here.
        Assert.Equal(
            "-2",
            await new TestClient(server.Address).SendRequest(
                "checklogin",
                ("username°", "admin"),
                ("passwordEncrypted°", AesEncryption.Encrypt("1234"))
            )
        );
        // Only the user who runs the server may read or write the database. Windows has no such
        // file modes, and the call throws there.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(SchoolDatabase.PathIn(folder)));
        Assert.Empty(await mona.FetchRows("getadminschoolstudents2", ("accid", id)));
        Assert.Empty(school.Log);
    }

    /// <summary>
    /// The demonstration school shows everybody the login of its pupil salma. A real school may have a salma with the same simple password.
    /// </summary>
    [Fact]
    public async Task Only_the_demonstration_school_shows_the_login_of_a_pupil()
    {
        // The server reads this variable through getTime each time it asks for the time, so
        // assigning it below moves the server's clock.
        var now = new DateTime(2025, 9, 7, 8, 0, 0);
        await using var realServer = await SchoolServer.Start(
            Path.Combine(school.Folder, "own"),
            SmallCurriculum.ContentFolderIn(school.Folder),
            log: school.Log.Add,
            getTime: () => now,
            options: new() { Administrator = new("Oak School", "mona", "secret") }
        );
        var mona = new TestClient(realServer.Address);
        await mona.SignIn("mona", "secret");
        now = now.AddMinutes(5);
        // The class is the first in a new database, so it gets the id 1 that the pupil's request
        // names.
        await mona.SendRequest("TryToInsertClass", ("schoolid", "1"), ("gredid", "4"), ("className", "A"));
        await mona.SendRequest(
            "TryToInsertStudnts",
            ("username", "salma"),
            ("Name", "Salma"),
            ("password°", AesEncryption.Encrypt("1234")),
            ("avtar", "1"),
            ("schoolid", "1"),
            ("Classid", "1"),
            ("gredid", "4")
        );
        await new TestClient(realServer.Address).SignIn("salma");
        // Name and password are the same in both schools, so the server cannot decide by trying
        // the login. It has to know which kind of school it is.
        Assert.False((await new TestClient(realServer.Address).FetchRows<VersionRow>("versioncheck2"))[0].IsDemo);
        Assert.True((await school.CreateClient().FetchRows<VersionRow>("versioncheck2"))[0].IsDemo);
    }

    /// <summary>
    /// The last argument of each case is the one that the message must quote: an unknown name, a
    /// name without its value, a misspelt name, and a value that belongs to no name.
    /// </summary>
    [Theory]
    [InlineData("--help")]
    [InlineData("--Address")]
    [InlineData("--Adress=0.0.0.0")]
    [InlineData("--Port", "8443", "0.0.0.0")]
    public void Mistakes_in_the_command_line_are_named(params string[] command) =>
        Assert.Contains($"\"{command[^1]}\"", Assert.Throws<FormatException>(() => new ServerSettings(command)).Message);

    [Fact]
    public void Mistakes_in_the_settings_file_are_reported_with_their_line()
    {
        File.WriteAllText(Path.Combine(school.Folder, "settings.json"), "{\n  \"Port\": \"8443\"\n  \"MailHost\": \"mail.example\"\n}");
        var message = Assert.Throws<FormatException>(() => new ServerSettings(["--DataFolder", school.Folder])).Message;
        Assert.Contains("settings.json", message);
        Assert.Contains("line 3", message);
    }

    [Fact]
    public void Settings_that_do_not_exist_are_named()
    {
        File.WriteAllText(
            Path.Combine(school.Folder, "settings.json"),
            """{ "port": 8443, "SwitchedOff": ["Levels"], "Adress": "0.0.0.0" }"""
        );
        // The lower-case "port" is accepted, so case does not matter in names. A misspelt name in
        // the file is only listed, while on the command line it throws.
        Assert.Equal(["Adress"], new ServerSettings(["--DataFolder", school.Folder]).UnknownNames);
    }

    /// <summary>The pupils' programs need the same encryption keys as the server. So the server reports if it had to create new ones.</summary>
    [Fact]
    public async Task Damaged_keys_are_replaced_and_reported()
    {
        var settings = new ServerSettings(["--DataFolder", school.Folder]);
        // The entries are evaluated from left to right, so the keys are read, and their file
        // created if necessary, before anything else uses them.
        var (keys, clientSettings, file) = (
            settings.Keys,
            new ClientSettings(settings, null),
            Path.Combine(school.Folder, CipherKeys.FileName)
        );
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        clientSettings.Write();
        Assert.Equal(keys, settings.Keys);
        // Writing the client settings again with unchanged keys must not count as new keys.
        clientSettings.Write();
        Assert.False(clientSettings.HasNewKeys);
        Assert.Contains("\"RememberLogins\": \"0\"", File.ReadAllText(ClientSettings.PathIn(school.Folder))); // programs don't remember logins, because many pupils share a computer

        await school.Server.DisposeAsync();
        File.WriteAllText(file, "damaged");
        // Arguments are evaluated from left to right: the first is the old value, and the second
        // reads the file again and assigns the result. The variable holds the new keys from here
        // on.
        Assert.NotEqual(keys, keys = settings.Keys);
        clientSettings.Write();
        Assert.True(clientSettings.HasNewKeys);
        // The test's client encrypts passwords with the same process-wide keys, so it must change
        // to the new ones before it can sign in.
        AesEncryption.UseKeys(keys[0], keys[1], keys[2], keys[3]);
        await school.StartServer();
        await school.SignIn("salma");
        // Puts the usual test keys back, because the keys belong to the whole process and not to
        // this test.
        TestKeys.Use();
    }

    /// <summary>Runs the server in a second process of this test program, and kills it while it stores results.</summary>
    [Fact]
    public async Task Results_that_were_confirmed_survive_a_killed_server()
    {
        // Frees the school's folder for the second process.
        await school.Server.DisposeAsync();
        var start = new ProcessStartInfo(Environment.ProcessPath!)
        {
            RedirectStandardOutput = true,
            Environment = { [ServerProcess.FolderVariable] = school.Folder },
        };
        // If the tests run through the dotnet host, the process path names the host and not this
        // program, so the host needs the assembly as its argument.
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet")
            start.ArgumentList.Add(typeof(StorageTests).Assembly.Location);
        using var server = Process.Start(start)!;
        var answered = new List<int>();
        var stop = TestContext.Current.CancellationToken;
        string id;
        try
        {
            // The second process writes its address only once its server is running, so this line
            // also tells that requests can begin.
            var address = await server.StandardOutput.ReadLineAsync(stop).AsTask().WaitAsync(TimeSpan.FromSeconds(20), stop);
            var client = new TestClient(address!);
            id = await client.SignIn("salma");
            // Each result has its own duration, by which it can be recognised later. It is noted
            // only after the server has confirmed it.
            var saving = Task.Run(
                async () =>
                {
                    for (int seconds = 1; seconds < 3000; seconds++)
                        if ((await client.SendPracticeResult(id, 941, 10, 8, seconds)).EndsWith("success"))
                            answered.Add(seconds);
                },
                stop
            );
            while (answered.Count < 3)
                await Task.Delay(20, stop);
            // Ends the process at once, so the server has no chance to close its database or merge
            // the log.
            server.Kill();
            // The request under way fails when its connection breaks, and that ends the loop.
            // Nothing changes the list of confirmed results after this point.
            await Assert.ThrowsAnyAsync<HttpRequestException>(() => saving.WaitAsync(TimeSpan.FromSeconds(10), stop));
        }
        finally
        {
            // Keeps the second process from outliving a test that failed earlier. Killing a
            // process that has already ended does nothing.
            server.Kill();
        }
        await server.WaitForExitAsync(stop);

        await school.StartServer();
        var after = new TestClient(school.Server.Address);
        await after.SignIn("salma");
        var stored = (await after.FetchRows<PracticeRow>("getexerciseresresult", ("stdid", id), ("lessonid", "941"), ("type", "1")))
            .Select(row => row.DurationSeconds)
            .ToHashSet();
        Assert.NotEmpty(answered);
        // The first argument is the larger set. A result may be stored although its confirmation
        // was lost in the kill: confirmed 1, 2, 3 and stored 1, 2, 3, 4 is right, but a missing 3
        // is not.
        Assert.Subset(stored, answered.ToHashSet());
        Assert.Empty(school.Log);
    }
}

static class StreamExtensions
{
    /// <summary>
    /// Searches the rest of the stream for the UTF-8 bytes of the text, so it also works on binary
    /// files such as databases. It reads everything into memory and closes the stream it was given,
    /// which the caller must not use afterwards.
    /// </summary>
    public static bool ContainsText(this Stream file, string text)
    {
        using var content = new MemoryStream();
        using (file)
            file.CopyTo(content);
        return content.ToArray().AsSpan().IndexOf(System.Text.Encoding.UTF8.GetBytes(text)) >= 0;
    }
}

/// <summary>Turns this test program into a server if an environment variable names the folder of a school.</summary>
static class ServerProcess
{
    /// <summary>
    /// The test sets this variable only for the process it starts, so an ordinary test run does not
    /// become a server.
    /// </summary>
    public const string FolderVariable = "SERVE_SCHOOL";

    /// <summary>
    /// The runtime calls a module initializer before other code of the assembly is used, so the
    /// second process turns into a server before it could run any tests.
    /// </summary>
    [ModuleInitializer]
    public static void ServeIfVariableIsSet()
    {
        if (Environment.GetEnvironmentVariable(FolderVariable) is not { } folder)
            return;
        // The server must have the same keys as the test process, whose client encrypts the
        // passwords.
        TestKeys.Use();
        // A module initializer cannot be asynchronous, so it blocks until the server has started.
        // The address is the line that the test waits for.
        Console.WriteLine(SchoolServer.Start(folder, SmallCurriculum.ContentFolderIn(folder)).GetAwaiter().GetResult().Address);
        // Limits the life of this process to about 30 seconds, in case the test that started it
        // ends without killing it.
        Thread.Sleep(TimeSpan.FromSeconds(30));
        // Returning instead would let the test program go on and run its tests in this process.
        Environment.Exit(0);
    }
}
