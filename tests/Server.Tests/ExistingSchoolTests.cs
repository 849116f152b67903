namespace Vantoq.Server.Tests;

/// <summary>Tests of the server's command line when the school already exists, such as setting a new password.</summary>
public class ExistingSchoolTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>Sets a password as the command line does, and returns the name of the account.</summary>
    static string SetPassword(string folder, string name, string password)
    {
        using var existing = new ExistingSchool(new ServerSettings(["--DataFolder", folder]));
        return existing.SetPassword(name, (_, _) => password);
    }

    [Theory]
    [InlineData("admin")]
    [InlineData("ali")]
    public async Task A_forgotten_password_is_replaced_while_the_server_runs(string name)
    {
        school.Query($"UPDATE accounts SET internal_hash = 'AAAA' WHERE username = '{name}'");
        var (old, id) = await school.SignIn(name);
        Assert.Equal(name, SetPassword(school.Folder, $" {name.ToUpperInvariant()} ", "new"));
        Assert.Equal("error: session", await old.SendRequest("TryToGetType", ("id", id)));
        await Assert.ThrowsAsync<InvalidOperationException>(() => school.SignIn(name));
        await school.CreateClient().SignIn(name, "new");
        Assert.Equal("", school.Query($"SELECT internal_hash FROM accounts WHERE id = {id}")[0][0]);
        Assert.Contains(
            "administrators are: admin",
            Assert.Throws<ArgumentException>(() => SetPassword(school.Folder, "nobody", "new")).Message
        );
    }

    [Fact]
    public async Task A_password_that_ends_with_a_space_opens_its_account()
    {
        school.Query($"UPDATE accounts SET password_hash = '{PasswordHash.Create("cat ")}' WHERE username = 'ali'");
        await school.CreateClient().SignIn("ali", "cat ");
    }

    /// <summary>
    /// After a crash, the latest changes are still in the write-ahead log beside the database. Setting a password mustn't delete it.
    /// </summary>
    [Fact]
    public async Task Setting_a_password_after_a_crash_loses_no_data()
    {
        var (client, id) = await school.SignIn("salma");
        await client.SendPracticeResult(id, 941, 10, 8);
        var folder = Directory.CreateDirectory(Path.Combine(school.Folder, "ended")).FullName;
        foreach (var part in Directory.GetFiles(school.Folder, "school.db*"))
            File.Copy(part, Path.Combine(folder, Path.GetFileName(part)));
        SetPassword(folder, "salma", "new");
        await using var server = await SchoolServer.Start(folder, SmallCurriculum.ContentFolderIn(school.Folder), log: school.Log.Add);
        var after = new TestClient(server.Address);
        await after.SignIn("salma", "new");
        Assert.StartsWith(
            "2026-03-11",
            (await after.FetchRows("getexerciseresresult", ("stdid", id), ("lessonid", "941"), ("type", "1")))[0][0]
        );
        Assert.Empty(school.Log);
    }

    /// <summary>A write-ahead log that is left over could damage the database if somebody replaced it by a copy.</summary>
    [Fact]
    public async Task Setting_a_password_while_no_server_runs_leaves_no_log_beside_the_database()
    {
        await school.Server.DisposeAsync();
        SetPassword(school.Folder, "salma", "new");
        Assert.Equal([school.DatabaseFile], Directory.GetFiles(school.Folder, "school.db*"));
    }

    /// <summary>If a newer server upgraded the database while an older one still runs, the older one couldn't read the passwords any more.</summary>
    [Fact]
    public async Task A_server_whose_port_is_taken_does_not_touch_the_database()
    {
        var folder = Path.Combine(school.Folder, "untouched");
        var refusal = await Assert.ThrowsAsync<IOException>(() =>
            SchoolServer.Start(folder, SmallCurriculum.ContentFolderIn(school.Folder), new Uri(school.Server.Address).Port)
        );
        Assert.Contains("runs already", refusal.Message);
        Assert.False(SchoolDatabase.ExistsIn(folder));
    }

    [Fact]
    public void Settings_from_the_first_start_are_kept_for_later_ones()
    {
        var folder = Path.Combine(school.Folder, "kept");
        string[] folderArguments = ["--DataFolder", folder];
        Assert.NotNull(
            new ServerSettings([.. folderArguments, "--Port", "9000", "--Administrator", "mona", "--Log", "school.log"]).SaveCommandLine()
        );
        Assert.Null(new ServerSettings([.. folderArguments, "--Port", "9001"]).SaveCommandLine());
        var later = new ServerSettings(folderArguments);
        Assert.Equal((9000, null, Path.Combine(folder, "school.log")), (later.Port, later.FirstAdministratorName, later.LogFile));
    }
}
