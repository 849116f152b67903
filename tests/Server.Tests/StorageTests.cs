using System.Diagnostics;
using System.Runtime.CompilerServices;
using Microsoft.Data.Sqlite;

namespace Vantoq.Server.Tests;

public class StorageTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    [Fact]
    public async Task A_restart_ends_no_session()
    {
        var (visitor, id) = await school.As("salma");
        await school.Server.DisposeAsync();
        await school.Start();
        Assert.NotEmpty(await new Visitor(school.Server.Address) { Session = visitor.Session }.Rows("getstudentinfo", ("stdID", id)));
    }

    /// <summary>The window's thread is blocked while it waits for the server to close, and programs have left connections open.</summary>
    [Fact]
    public async Task A_closing_window_leaves_the_school_whole()
    {
        await school.As("salma");
        var isClosed = false;
        var window = new Thread(() =>
        {
            SynchronizationContext.SetSynchronizationContext(new Busy());
            isClosed = school.Server.DisposeAsync().AsTask().Wait(20_000);
        });
        window.Start();
        window.Join();
        Assert.True(isClosed);
        Assert.Equal([school.File], Directory.GetFiles(school.Folder, "school.db*"));
    }

    /// <summary>A context that never runs posted work, like a blocked thread.</summary>
    sealed class Busy : SynchronizationContext
    {
        public override void Post(SendOrPostCallback work, object? state) { }
    }

    /// <summary>A double click can open the program twice, each with its own server.</summary>
    [Fact]
    public async Task Two_servers_share_a_school_from_its_first_moment()
    {
        var folder = Path.Combine(school.Folder, "new");
        var servers = await Task.WhenAll(
            Enumerable
                .Range(0, 2)
                .Select(_ => Task.Run(() => SchoolServer.Start(folder, FewLessons.In(school.Folder), log: school.Log.Add)))
        );
        await Task.WhenAll(
            servers.Select(async server =>
            {
                var visitor = new Visitor(server.Address);
                for (int i = 0; i < 50; i++)
                    await visitor.SignIn("salma");
            })
        );
        Assert.Empty(school.Log);
        foreach (var server in servers)
            await server.DisposeAsync();
    }

    /// <summary>Without the lock, a second program would delete the log with the first one's latest changes when it ends.</summary>
    [Fact]
    public async Task A_running_server_holds_its_file()
    {
        if (!OperatingSystem.IsLinux())
            return; // other systems don't show which files are locked
        await school.Server.DisposeAsync();
        await school.Start();
        bool IsLocked(string opened) => File.ReadAllText($"/proc/self/fdinfo/{Path.GetFileName(opened)}").Contains("lock:");
        var file = Path.Combine(school.Folder, "school.db");
        Assert.Contains(Directory.GetFiles("/proc/self/fd"), opened => new FileInfo(opened).LinkTarget == file && IsLocked(opened));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_damaged_database_is_set_aside_and_named(bool isEmptied)
    {
        await school.Server.DisposeAsync();
        var damaged = isEmptied ? [] : File.ReadAllBytes(school.File);
        if (!isEmptied)
            Random.Shared.NextBytes(damaged.AsSpan(4096, 20_000));
        File.WriteAllBytes(school.File, damaged);
        await school.Start();
        await school.As("salma");
        var aside = Assert.Single(Directory.GetFiles(school.Folder, "*.damaged-*"));
        Assert.Equal(("SchoolSetAside", aside), school.Server.SetAside);
        Assert.Equal(damaged, File.ReadAllBytes(aside));
        Assert.Contains(aside, Assert.Single(school.Log));
    }

    /// <summary>After a sudden end, the latest changes are still in the log beside the database.</summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)] // the log's header
    [InlineData(60, true)] // its first page
    [InlineData(30_000, true)] // one in its middle
    public async Task DamagedChangesAreKeptAndNamed(int place, bool isDamaged)
    {
        var (parent, id) = await school.As("ali");
        for (int i = 0; i < 8; i++)
            await parent.AddChild(id, $"a{i}");
        school.Query("PRAGMA wal_checkpoint(RESTART)"); // new changes overwrite the log's old pages
        for (int i = 0; i < 5; i++)
            await parent.AddChild(id, $"b{i}");
        var folder = Directory.CreateDirectory(Path.Combine(school.Folder, "killed")).FullName;
        File.Copy(school.File, Path.Combine(folder, "school.db"));
        var changes = File.ReadAllBytes(school.File + "-wal");
        if (isDamaged)
            changes[place] ^= 1;
        File.WriteAllBytes(Path.Combine(folder, "school.db-wal"), changes);

        await using var server = await SchoolServer.Start(folder, FewLessons.In(school.Folder), log: school.Log.Add);
        Assert.Equal(isDamaged ? "ChangesSetAside" : null, server.SetAside?.TextKey);
        Assert.Equal(isDamaged ? [changes] : [], Directory.GetFiles(folder, "*.damaged-*").Select(File.ReadAllBytes));
        await new Visitor(server.Address).SignIn("ali");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Lost_changes_are_named(bool isEmptied)
    {
        await school.As("ali");
        var folder = Directory.CreateDirectory(Path.Combine(school.Folder, "killed")).FullName;
        foreach (var file in Directory.GetFiles(school.Folder, "school.db*"))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        File.Delete(Path.Combine(folder, "school.db-wal"));
        if (isEmptied)
            File.WriteAllText(Path.Combine(folder, "school.db-wal"), "");

        await using (var server = await SchoolServer.Start(folder, FewLessons.In(school.Folder), log: school.Log.Add))
            Assert.Equal("ChangesMissing", server.SetAside?.TextKey);
        Assert.Contains("school.db-wal", Assert.Single(school.Log));
        await using var again = await SchoolServer.Start(folder, FewLessons.In(school.Folder), log: school.Log.Add);
        Assert.Null(again.SetAside);
    }

    [Fact]
    public async Task After_a_sudden_end_a_start_that_fails_leaves_the_changes_to_the_next()
    {
        await school.As("ali");
        var folder = Directory.CreateDirectory(Path.Combine(school.Folder, "killed")).FullName;
        foreach (var file in Directory.GetFiles(school.Folder, "school.db*"))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        var lessons = Path.Combine(FewLessons.In(school.Folder), "school", "curriculum", "grade-4.json");
        File.WriteAllText(lessons, "half a f");
        await Assert.ThrowsAsync<InvalidDataException>(() => SchoolServer.Start(folder, FewLessons.In(school.Folder)));

        FewLessons.Write(school.Folder);
        await using var server = await SchoolServer.Start(folder, FewLessons.In(school.Folder), log: school.Log.Add);
        Assert.Null(server.SetAside);
    }

    /// <summary>After a sudden end, somebody removes or replaces the database, but not the log with its latest changes.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_an_older_school_left_reaches_no_other_one(bool isReplacedByCopy)
    {
        var (admin, _) = await school.As("admin");
        for (int i = 0; i < 12; i++)
            await school.As("salma");
        var copy = SchoolDatabase.PathIn(SchoolBackup.Make(new(["--DataFolder", school.Folder]), Path.Combine(school.Folder, "copies")));
        await school.As("omar");
        var folder = Directory.CreateDirectory(Path.Combine(school.Folder, "killed")).FullName;
        foreach (var file in Directory.GetFiles(school.Folder, "school.db-*"))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        if (isReplacedByCopy)
            File.Copy(copy, SchoolDatabase.PathIn(folder));

        await using var server = await SchoolServer.Start(
            folder,
            FewLessons.In(school.Folder),
            log: school.Log.Add,
            now: () => school.Now,
            hosting: new() { ReplacesDamagedSchool = false, Administrator = new("Oak School", "mona", "secret") }
        );
        Assert.Null(server.SetAside);
        Assert.Contains("school.db-wal", Assert.Single(school.Log));
        await new Visitor(server.Address).SignIn(isReplacedByCopy ? "admin" : "mona", isReplacedByCopy ? "1234" : "secret");
        var reply = await new Visitor(server.Address) { Session = admin.Session }.Ask("getuserroleandpermission", ("id", "1"));
        Assert.Equal(!isReplacedByCopy, reply.StartsWith("error: session"));
    }

    [Fact]
    public async Task A_change_is_stored_also_while_others_keep_coming()
    {
        using var connections = new ConnectionPool(new Database(Path.Combine(school.Folder, "changes.db")));
        var isOver = false;
        Task<int> Next() => connections.Write(_ => isOver ? 0 : Next().Id); // another change is always waiting
        var first = Next();
        await first.WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken);
        isOver = true;
    }

    /// <summary>Some errors, such as a full disk, only appear when a transaction is committed.</summary>
    [Fact]
    public async Task What_is_answered_as_stored_is_on_the_disk()
    {
        using var connections = new ConnectionPool(new Database(Path.Combine(school.Folder, "end.db")));
        await connections.Write(db =>
            db.Run($"CREATE TABLE one (id INTEGER PRIMARY KEY, other INTEGER REFERENCES one DEFERRABLE INITIALLY DEFERRED)")
        );
        await Assert.ThrowsAsync<SqliteException>(() => connections.Write(db => db.Run($"INSERT INTO one (id, other) VALUES (1, 7)")));
        Assert.Equal(1, await connections.Write(db => db.Run($"INSERT INTO one (id) VALUES (1)")));
        Assert.Equal(2, await connections.Write(db => db.Number($"PRAGMA synchronous"))); // with a lower level, changes could be lost in a power cut
    }

    /// <summary>A read sees the database as it was at its start. Otherwise a report's figures wouldn't agree while pupils practise.</summary>
    [Fact]
    public async Task What_is_read_belongs_together()
    {
        using var writer = new Database(Path.Combine(school.Folder, "together.db"));
        using var connections = new ConnectionPool(new Database(writer.File));
        writer.Run($"CREATE TABLE one (id INTEGER PRIMARY KEY)");
        var counts = await connections.Read(
            db =>
            {
                long Count() => db.Number($"SELECT count(*) FROM one");
                var before = Count();
                writer.Run($"INSERT INTO one (id) VALUES (1)");
                return (before, Count());
            },
            TestContext.Current.CancellationToken
        );
        Assert.Equal((0, 0), counts);
    }

    /// <summary>Otherwise, abandoned requests would keep all connections busy, and nobody else could read.</summary>
    [Fact]
    public async Task Whoever_has_given_up_reads_no_further()
    {
        using var connections = new ConnectionPool(new Database(Path.Combine(school.Folder, "read.db")));
        using var cancellation = new CancellationTokenSource(TimeSpan.FromMilliseconds(100));
        var endless = Task.Run(() =>
            connections.Read(
                db => db.Number($"WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n) SELECT count(*) FROM n"),
                cancellation.Token
            )
        );
        await Assert.ThrowsAsync<OperationCanceledException>(() =>
            endless.WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken)
        );
        Assert.Equal(1, await connections.Read(db => db.Number($"SELECT 1"), TestContext.Current.CancellationToken));
    }

    [Fact]
    public async Task What_cant_be_opened_is_named()
    {
        school.Query("PRAGMA user_version = 1000");
        await school.Server.DisposeAsync();
        Assert.Equal(SchoolDatabaseException.IsNewer, (await Assert.ThrowsAsync<SchoolDatabaseException>(school.Start)).TextKey);
        File.Delete(school.File);
        Directory.CreateDirectory(school.File);
        Assert.Equal(SchoolDatabaseException.IsBlocked, (await Assert.ThrowsAsync<SchoolDatabaseException>(school.Start)).TextKey);
    }

    [Fact]
    public async Task A_copy_of_the_file_alone_is_the_whole_school()
    {
        var folder = Directory.CreateDirectory(Path.Combine(school.Folder, "copy")).FullName;
        File.Copy(school.File, Path.Combine(folder, "school.db")); // copies the database while the server runs
        await using var copy = await SchoolServer.Start(folder, FewLessons.In(school.Folder), log: school.Log.Add);
        await new Visitor(copy.Address).SignIn("salma");
        Assert.Empty(school.Log);
    }

    [Fact]
    public async Task A_school_of_the_first_release_is_brought_up_to_date()
    {
        await school.Server.DisposeAsync();
        File.Delete(school.File);
        using (var old = new Database(school.File))
        {
            old.Run(Schema.Steps[0]);
            old.Version = Schema.First;
            old.Run(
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
            old.Run($"UPDATE accounts SET password_cipher = {AesEncryption.Encrypt("1234")}");
        }
        AesEncryption.UseKeys(new('x', 32), new('x', 16), new('x', 32), new('x', 16));
        Assert.Equal(SchoolDatabaseException.LacksKeys, (await Assert.ThrowsAsync<SchoolDatabaseException>(school.Start)).TextKey);
        TestKeys.Use();
        await school.Start();
        var (parent, ali) = await school.As("ali");
        Assert.Equal("1", await parent.Ask("CheckInternalPassword", ("accid", ali), ("EncryptedPass°", AesEncryption.Encrypt("lock"))));
        foreach (var file in Directory.GetFiles(school.Folder))
        foreach (var password in new[] { "1234", "lock" })
            Assert.False(
                new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite).Holds(AesEncryption.Encrypt(password)),
                $"{password} can be read in {file}."
            );

        var (visitor, salma) = await school.As("salma");
        visitor.Language = "en";
        Assert.Equal("سلمى", (await visitor.Rows<PupilRow>("getstudentinfo", ("stdID", salma)))[0].Name);
        Assert.Equal("Count", (await visitor.Rows("GetQusSolutions", ("qusIDs", "60"))).Single()[3]);
        Assert.Equal(2, (await visitor.Rows<PointsRow>("GetExamNotification", ("Accid", salma)))[^1].Period); // the next week has begun

        // the old database is kept for schools that go back to the older version
        var kept = Directory.GetFiles(school.Folder, $"school.db.version-{Schema.First}-*");
        Assert.Equal(Schema.Newest > Schema.First ? 1 : 0, kept.Length);
        foreach (var file in kept)
        {
            using var before = new Database(file);
            Assert.Equal((Schema.First, "سلمى"), (before.Version, before.Text($"SELECT display_name FROM accounts")));
        }
    }

    /// <summary>Otherwise the next start would run the first steps again, and always fail.</summary>
    [Fact]
    public void An_update_that_breaks_off_changes_nothing()
    {
        using var db = new Database(Path.Combine(school.Folder, "old.db"));
        db.Run(Schema.Steps[0]);
        db.Version = Schema.First;
        db.Run($"CREATE TABLE kept_answers (id INTEGER)"); // makes a later step fail
        void Migrate() => Schema.Migrate(db, _ => { });
        Assert.Throws<SqliteException>(Migrate);
        db.Run($"DROP TABLE kept_answers");
        Migrate();
        Assert.Equal(Schema.Newest, db.Version);
    }

    [Fact]
    public async Task A_whole_schools_damaged_database_waits_for_a_copy()
    {
        await school.Server.DisposeAsync();
        var damaged = File.ReadAllBytes(school.File);
        damaged.AsSpan(^20_000..).Clear();
        File.WriteAllBytes(school.File, damaged);
        await Assert.ThrowsAsync<SchoolDatabaseException>(() =>
            SchoolServer.Start(school.Folder, FewLessons.In(school.Folder), hosting: new() { ReplacesDamagedSchool = false })
        );
        Assert.Equal(damaged, File.ReadAllBytes(school.File));
        var copies = Path.Combine(school.Folder, "copies");
        Assert.ThrowsAny<Exception>(() => SchoolBackup.Make(new(["--DataFolder", school.Folder]), copies));
        Assert.Empty(Directory.GetDirectories(copies)); // an unfinished copy is removed, because it could be taken for a complete one
        await school.Start();
    }

    [Fact]
    public async Task A_copy_taken_while_pupils_practise_is_a_whole_school()
    {
        var (salma, id) = await school.As("salma");
        var (answered, isOver) = (0, false);
        async Task Practise()
        {
            while (!isOver)
            {
                await salma.Practise(id, 941, 10, 8, answered + 1);
                answered++;
            }
        }
        var practising = Practise();
        while (answered < 5)
            await Task.Delay(5, TestContext.Current.CancellationToken);

        File.WriteAllText(Path.Combine(Directory.CreateDirectory(LessonArchives.In(school.Folder)).FullName, "lesson_211.zip"), "drawings");
        string[] needed = [CipherKeys.FileName, ServerSettings.CertificateName, ServerSettings.FileName, "school.pem", "key.p8"];
        foreach (var name in needed)
            File.WriteAllText(Path.Combine(school.Folder, name), "{}");
        var before = answered;
        var copy = SchoolBackup.Make(
            new(["--DataFolder", school.Folder, "--Certificate", "school.pem", "--AppleKeyFile", "key.p8"]),
            Path.Combine(school.Folder, "copies")
        );
        isOver = true;
        await practising;
        using var db = new Database(SchoolDatabase.PathIn(copy));
        Assert.Equal("ok", db.Text($"PRAGMA integrity_check"));
        Assert.Single(LessonArchives.FilesIn(copy));
        Assert.All(needed, name => Assert.True(File.Exists(Path.Combine(copy, name)), name));
        Assert.InRange(
            db.Number($"SELECT count(*) FROM practices WHERE pupil_id = {long.Parse(id)} AND body_hash NOT LIKE '%-%'"),
            before,
            answered
        );
    }

    [Fact]
    public async Task Copies_that_begin_together_are_all_whole()
    {
        var copies = await Task.WhenAll(
            Enumerable
                .Range(0, 4)
                .Select(_ => Task.Run(() => SchoolBackup.Make(new(["--DataFolder", school.Folder]), Path.Combine(school.Folder, "copies"))))
        );
        Assert.All(copies, copy =>
        {
            using var db = new Database(SchoolDatabase.PathIn(copy));
            Assert.Equal("ok", db.Text($"PRAGMA integrity_check"));
        });
    }

    [Fact]
    public async Task A_school_of_ones_own_begins_with_its_administrator()
    {
        var folder = Path.Combine(school.Folder, "own");
        await using var server = await SchoolServer.Start(
            folder,
            FewLessons.In(school.Folder),
            log: school.Log.Add,
            hosting: new() { Administrator = new("Oak School", "mona", "secret") }
        );
        var mona = new Visitor(server.Address);
        var id = await mona.SignIn("mona", "secret");
        Assert.Equal(
            "-2",
            await new Visitor(server.Address).Ask(
                "checklogin",
                ("username°", "admin"),
                ("passwordEncrypted°", AesEncryption.Encrypt("1234"))
            )
        );
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(SchoolDatabase.PathIn(folder)));
        Assert.Empty(await mona.Rows("getadminschoolstudents2", ("accid", id)));
        Assert.Empty(school.Log);
    }

    /// <summary>The demonstration shows everybody its pupil's login. A real school must not, as its own Salma may have the same simple password.</summary>
    [Fact]
    public async Task Only_the_demonstration_tells_how_its_pupil_signs_in()
    {
        var now = new DateTime(2025, 9, 7, 8, 0, 0);
        await using var own = await SchoolServer.Start(
            Path.Combine(school.Folder, "own"),
            FewLessons.In(school.Folder),
            log: school.Log.Add,
            now: () => now,
            hosting: new() { Administrator = new("Oak School", "mona", "secret") }
        );
        var mona = new Visitor(own.Address);
        await mona.SignIn("mona", "secret");
        now = now.AddMinutes(5);
        await mona.Ask("TryToInsertClass", ("schoolid", "1"), ("gredid", "4"), ("className", "A"));
        await mona.Ask(
            "TryToInsertStudnts",
            ("username", "salma"),
            ("Name", "Salma"),
            ("password°", AesEncryption.Encrypt("1234")),
            ("avtar", "1"),
            ("schoolid", "1"),
            ("Classid", "1"),
            ("gredid", "4")
        );
        await new Visitor(own.Address).SignIn("salma");
        Assert.False((await new Visitor(own.Address).Rows<VersionRow>("versioncheck2"))[0].IsDemo);
        Assert.True((await school.Visitor().Rows<VersionRow>("versioncheck2"))[0].IsDemo);
    }

    [Theory]
    [InlineData("--help")]
    [InlineData("--Address")]
    [InlineData("--Adress=0.0.0.0")]
    [InlineData("--Port", "8443", "0.0.0.0")]
    public void A_slip_in_the_command_is_named(params string[] command) =>
        Assert.Contains($"\"{command[^1]}\"", Assert.Throws<FormatException>(() => new ServerSettings(command)).Message);

    [Fact]
    public void A_slip_in_the_settings_is_found_by_its_line()
    {
        File.WriteAllText(Path.Combine(school.Folder, "settings.json"), "{\n  \"Port\": \"8443\"\n  \"MailHost\": \"mail.example\"\n}");
        var message = Assert.Throws<FormatException>(() => new ServerSettings(["--DataFolder", school.Folder])).Message;
        Assert.Contains("settings.json", message);
        Assert.Contains("line 3", message);
    }

    [Fact]
    public void A_setting_that_doesnt_exist_is_named()
    {
        File.WriteAllText(
            Path.Combine(school.Folder, "settings.json"),
            """{ "port": 8443, "SwitchedOff": ["Levels"], "Adress": "0.0.0.0" }"""
        );
        Assert.Equal(["Adress"], new ServerSettings(["--DataFolder", school.Folder]).Unknown);
    }

    /// <summary>Pupils' programs need the same keys, so the server says where the new ones are.</summary>
    [Fact]
    public async Task Lost_keys_make_room_for_new_ones()
    {
        var settings = new ServerSettings(["--DataFolder", school.Folder]);
        var (keys, clientSettings, file) = (
            settings.Keys,
            new ClientSettings(settings, null),
            Path.Combine(school.Folder, CipherKeys.FileName)
        );
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        clientSettings.Write();
        Assert.Equal(keys, settings.Keys);
        clientSettings.Write();
        Assert.False(clientSettings.HasNewKeys);
        Assert.Contains("\"RememberLogins\": \"0\"", File.ReadAllText(ClientSettings.FileIn(school.Folder))); // many pupils share a computer

        await school.Server.DisposeAsync();
        File.WriteAllText(file, "damaged");
        Assert.NotEqual(keys, keys = settings.Keys);
        clientSettings.Write();
        Assert.True(clientSettings.HasNewKeys);
        AesEncryption.UseKeys(keys[0], keys[1], keys[2], keys[3]);
        await school.Start();
        await school.As("salma");
        TestKeys.Use();
    }

    /// <summary>A second process of these tests serves a school until it is killed in the middle of saving.</summary>
    [Fact]
    public async Task What_was_answered_survives_a_killed_process()
    {
        await school.Server.DisposeAsync();
        var start = new ProcessStartInfo(Environment.ProcessPath!)
        {
            RedirectStandardOutput = true,
            Environment = { [Serving.Folder] = school.Folder },
        };
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet")
            start.ArgumentList.Add(typeof(StorageTests).Assembly.Location);
        using var server = Process.Start(start)!;
        var answered = new List<int>();
        var stop = TestContext.Current.CancellationToken;
        string id;
        try
        {
            var address = await server.StandardOutput.ReadLineAsync(stop).AsTask().WaitAsync(TimeSpan.FromSeconds(20), stop);
            var visitor = new Visitor(address!);
            id = await visitor.SignIn("salma");
            var saving = Task.Run(
                async () =>
                {
                    for (int seconds = 1; seconds < 3000; seconds++)
                        if ((await visitor.Practise(id, 941, 10, 8, seconds)).EndsWith("success"))
                            answered.Add(seconds);
                },
                stop
            );
            while (answered.Count < 3)
                await Task.Delay(20, stop);
            server.Kill();
            await Assert.ThrowsAnyAsync<HttpRequestException>(() => saving.WaitAsync(TimeSpan.FromSeconds(10), stop));
        }
        finally
        {
            server.Kill();
        }
        await server.WaitForExitAsync(stop);

        await school.Start();
        var after = new Visitor(school.Server.Address);
        await after.SignIn("salma");
        var stored = (await after.Rows<PracticeRow>("getexerciseresresult", ("stdid", id), ("lessonid", "941"), ("type", "1")))
            .Select(row => row.Seconds)
            .ToHashSet();
        Assert.NotEmpty(answered);
        Assert.Subset(stored, answered.ToHashSet());
        Assert.Empty(school.Log);
    }
}

static class Reading
{
    public static bool Holds(this Stream file, string text)
    {
        using var all = new MemoryStream();
        using (file)
            file.CopyTo(all);
        return all.ToArray().AsSpan().IndexOf(System.Text.Encoding.UTF8.GetBytes(text)) >= 0;
    }
}

static class Serving
{
    public const string Folder = "SERVE_SCHOOL";

    [ModuleInitializer]
    public static void ServeWhenAsked()
    {
        if (Environment.GetEnvironmentVariable(Folder) is not { } folder)
            return;
        TestKeys.Use();
        Console.WriteLine(SchoolServer.Start(folder, FewLessons.In(folder)).GetAwaiter().GetResult().Address);
        Thread.Sleep(TimeSpan.FromSeconds(30));
        Environment.Exit(0);
    }
}
