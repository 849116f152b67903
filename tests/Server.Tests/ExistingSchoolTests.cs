namespace Vantoq.Server.Tests;

/// <summary>What the server's command line does for a school that exists already.</summary>
public class ExistingSchoolTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    static string Give(string folder, string name, string password)
    {
        using var existing = new ExistingSchool(new ServerSettings(["--DataFolder", folder]));
        return existing.GivePassword(name, _ => password);
    }

    [Theory]
    [InlineData("admin")]
    [InlineData("ali")]
    public async Task A_forgotten_password_is_replaced_while_the_server_runs(string name)
    {
        school.Query($"UPDATE accounts SET internal_hash = 'AAAA' WHERE username = '{name}'");
        var (old, id) = await school.As(name);
        Assert.Equal(name, Give(school.Folder, $" {name.ToUpperInvariant()} ", "new"));
        Assert.Equal("error: session", await old.Ask("TryToGetType", ("id", id)));
        await Assert.ThrowsAsync<InvalidOperationException>(() => school.As(name));
        await school.Visitor().SignIn(name, "new");
        Assert.Equal("", school.Query($"SELECT internal_hash FROM accounts WHERE id = {id}")[0][0]);
        Assert.Contains("administrators are: admin", Assert.Throws<ArgumentException>(() => Give(school.Folder, "nobody", "new")).Message);
    }

    [Fact]
    public async Task A_password_stored_with_a_blank_opens_its_account()
    {
        school.Query($"UPDATE accounts SET password_hash = '{PasswordHash.Of("cat ")}' WHERE username = 'ali'");
        await school.Visitor().SignIn("ali", "cat ");
    }

    /// <summary>After a sudden end, the latest changes are still in the log beside the database, and the next start needs them there.</summary>
    [Fact]
    public async Task A_password_given_after_a_sudden_end_costs_nothing()
    {
        var (visitor, id) = await school.As("salma");
        await visitor.Practise(id, 941, 10, 8);
        var folder = Directory.CreateDirectory(Path.Combine(school.Folder, "ended")).FullName;
        foreach (var part in Directory.GetFiles(school.Folder, "school.db*"))
            File.Copy(part, Path.Combine(folder, Path.GetFileName(part)));
        Give(folder, "salma", "new");
        await using var server = await SchoolServer.Start(folder, FewLessons.In(school.Folder), log: school.Log.Add);
        var after = new Visitor(server.Address);
        await after.SignIn("salma", "new");
        Assert.StartsWith(
            "2026-03-11",
            (await after.Rows("getexerciseresresult", ("stdid", id), ("lessonid", "941"), ("type", "1")))[0][0]
        );
        Assert.Empty(school.Log);
    }

    /// <summary>If somebody replaced the database by a copy, a log with changes to the old one would damage it.</summary>
    [Fact]
    public async Task A_password_given_while_no_server_runs_leaves_no_changes_beside_the_file()
    {
        await school.Server.DisposeAsync();
        Give(school.Folder, "salma", "new");
        Assert.Equal([school.File], Directory.GetFiles(school.Folder, "school.db*"));
    }

    /// <summary>A newer server would update the database, and the older one that still runs couldn't read the passwords any more.</summary>
    [Fact]
    public async Task A_server_without_its_port_touches_no_school()
    {
        var folder = Path.Combine(school.Folder, "untouched");
        var refusal = await Assert.ThrowsAsync<IOException>(() =>
            SchoolServer.Start(folder, FewLessons.In(school.Folder), new Uri(school.Server.Address).Port)
        );
        Assert.Contains("runs already", refusal.Message);
        Assert.False(SchoolDatabase.ExistsIn(folder));
    }

    [Fact]
    public void Settings_of_the_first_start_hold_for_later_ones()
    {
        var folder = Path.Combine(school.Folder, "kept");
        string[] place = ["--DataFolder", folder];
        Assert.NotNull(new ServerSettings([.. place, "--Port", "9000", "--Administrator", "mona", "--Log", "school.log"]).Keep());
        Assert.Null(new ServerSettings([.. place, "--Port", "9001"]).Keep());
        var later = new ServerSettings(place);
        Assert.Equal((9000, null, Path.Combine(folder, "school.log")), (later.Port, later.Administrator, later.Log));
    }
}
