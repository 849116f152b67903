namespace Vantoq.App.Tests;

public sealed class SavedLoginsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vantoq").FullName;
    DateTime now = new(2025, 3, 10, 8, 0, 0);

    public SavedLoginsTests()
    {
        Preferences.Reset();
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        Settings.Set("DataFolder", folder);
        Clock.Set(() => now = now.AddMinutes(1));
    }

    public void Dispose()
    {
        Clock.Reset();
        Settings.Set("DataFolder", "");
        Directory.Delete(folder, true);
    }

    string LoginsFile => Path.Combine(folder, "rml-d");

    static void Save(string name, string password = "pass") =>
        LocalLoginManager.SaveLogin(new(name + "-id", name, password, "Name ## of " + name));

    static string Names =>
        string.Join(" ", LocalLoginManager.LoadLoginsOrderedByTimeSaved().Select(login => $"{login.userName}:{login.password}"));

    [Fact]
    public void The_latest_login_comes_first_and_no_user_comes_twice()
    {
        Save("ali");
        Save("سلمى");
        Save("ali", "");
        Assert.Equal("ali: سلمى:pass", Names);
        Assert.DoesNotContain("pass", File.ReadAllText(LoginsFile));
        LocalLoginManager.UpdateLoginData("سلمى-id", "new");
        Assert.Equal("ali: سلمى:new", Names);
    }

    /// <summary>Everybody at the school has the keys that encrypt passwords on the network, so stored passwords need a key of their own.</summary>
    [Fact]
    public void Passwords_of_the_first_release_are_remembered_and_kept_under_this_computers_own_key()
    {
        Preferences.Set("loginSavedData_1", $"id##ali##{AesEncryption.Encrypt("pass")}##Ali##2025-03-10 08:00:00");
        Assert.Equal("ali:pass", Names);
        Save("ali");
        Assert.DoesNotContain(AesEncryption.Encrypt("pass"), Preferences.Text("loginSavedData_1"));
        File.Delete(LoginsFile);
        Assert.Equal("ali:pass", Names);
    }

    [Fact]
    public void Lost_or_damaged_files_are_replaced_by_the_first_five()
    {
        foreach (var name in "abcdefg")
            Save(name.ToString());
        Assert.Equal(7, LocalLoginManager.GetSavedLoginsCount());
        File.WriteAllBytes(LoginsFile, [1, 2, 3]);
        Assert.Equal("g:pass f:pass e:pass d:pass c:pass", Names);
        Assert.Equal("Name ## of g", LocalLoginManager.GetLatestLogin()!.displayName);
        Preferences.Set("loginSavedData_2", "id##f##no cipher##F##yesterday"); // a damaged entry, which comes last and without a password
        File.Delete(LoginsFile);
        Save("h");
        Assert.Equal("h:pass g:pass e:pass d:pass c:pass f:", Names);
    }
}
