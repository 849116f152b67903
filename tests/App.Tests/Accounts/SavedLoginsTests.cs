/*
 * Checks how LocalLoginManager keeps logins in an encrypted file and the five latest also in
 * Preferences, from which they return when the file is lost or damaged. Each test starts with
 * empty preferences, fixed keys, its own folder and a clock that moves by itself. Tests write with
 * SaveLogin and compare SavedLogins, which lists name:password with the latest first.
 */
namespace Vantoq.App.Tests;

public sealed class SavedLoginsTests : IDisposable
{
    readonly string dataFolder = Directory.CreateTempSubdirectory("vantoq").FullName;
    DateTime currentTime = new(2025, 3, 10, 8, 0, 0);

    public SavedLoginsTests()
    {
        Preferences.Reset();
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        Settings.Set("DataFolder", dataFolder);
        // Each reading is a minute later than the one before, so logins saved in a row get
        // different times and a certain order.
        Clock.Set(() => currentTime = currentTime.AddMinutes(1));
    }

    public void Dispose()
    {
        Clock.Reset();
        Settings.Set("DataFolder", "");
        Directory.Delete(dataFolder, true);
    }

    string LoginsFile => Path.Combine(dataFolder, "rml-d");

    /// <summary>
    /// The display name contains ##, which also separates the parts of an entry in Preferences, so
    /// reading must cope with it.
    /// </summary>
    static void SaveLogin(string name, string password = "pass") =>
        LocalLoginManager.SaveLogin(new(name + "-id", name, password, "Name ## of " + name));

    static string SavedLogins =>
        string.Join(" ", LocalLoginManager.LoadLoginsOrderedByTimeSaved().Select(login => $"{login.userName}:{login.password}"));

    [Fact]
    public void The_latest_login_comes_first_and_no_user_comes_twice()
    {
        SaveLogin("ali");
        SaveLogin("سلمى");
        SaveLogin("ali", "");
        Assert.Equal("ali: سلمى:pass", SavedLogins);
        Assert.DoesNotContain("pass", File.ReadAllText(LoginsFile));
        LocalLoginManager.UpdateLoginData("سلمى-id", "new");
        // A changed password doesn't count as a new login, so the order stays.
        Assert.Equal("ali: سلمى:new", SavedLogins);
    }

    /// <summary>Everybody at the school has the keys that encrypt passwords on the network, so saved passwords need another key.</summary>
    [Fact]
    public void Passwords_saved_by_the_first_release_are_read_and_encrypted_with_this_computers_own_key()
    {
        Preferences.Set("loginSavedData_1", $"id##ali##{AesEncryption.Encrypt("pass")}##Ali##2025-03-10 08:00:00");
        Assert.Equal("ali:pass", SavedLogins);
        SaveLogin("ali");
        Assert.DoesNotContain(AesEncryption.Encrypt("pass"), Preferences.GetText("loginSavedData_1"));
        // Without the file, the entry in Preferences is the only source left, and its newly
        // encrypted password must still be readable.
        File.Delete(LoginsFile);
        Assert.Equal("ali:pass", SavedLogins);
    }

    [Fact]
    public void A_lost_or_damaged_file_is_replaced_by_the_five_latest_logins()
    {
        foreach (var name in "abcdefg")
            SaveLogin(name.ToString());
        Assert.Equal(7, LocalLoginManager.GetSavedLoginsCount());
        File.WriteAllBytes(LoginsFile, [1, 2, 3]);
        // Only the file held all seven, so the two oldest, a and b, are gone.
        Assert.Equal("g:pass f:pass e:pass d:pass c:pass", SavedLogins);
        Assert.Equal("Name ## of g", LocalLoginManager.GetLatestLogin()!.displayName);
        Preferences.Set("loginSavedData_2", "id##f##no cipher##F##yesterday"); // a damaged entry: its login comes last, without a password
        File.Delete(LoginsFile);
        SaveLogin("h");
        // The five entries are recovered before h is added, which makes six.
        Assert.Equal("h:pass g:pass e:pass d:pass c:pass f:", SavedLogins);
    }
}
