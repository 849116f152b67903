/*
 * Keeps name, password and a state in the preferences. Keep writes all three, DontRepeat changes
 * the state alone so that name and password remain for the form, and Delete removes everything.
 */
namespace Vantoq.App;

/// <summary>The login that the program repeats at its next start. After a logout it only fills the form.</summary>
static class LastLogin
{
    const string NameKey = "UserNameKey", PassKey = "PassKey", WayKey = "LoginWith", Ordinary = "ORD", LoggedOut = "OUT";

    public static bool IsKept => Preferences.Text(WayKey) is Ordinary or LoggedOut;
    public static bool IsRepeated => Preferences.Text(WayKey) == Ordinary;
    public static string Name => Preferences.Text(NameKey);
    public static string Password => RememberedPassword.Read(Preferences.Text(PassKey));

    public static void Keep(string name, string password)
    {
        Preferences.Set(NameKey, name);
        Preferences.Set(PassKey, RememberedPassword.Kept(password));
        // Written last, so a first login counts as repeatable only once name and password are
        // stored.
        Preferences.Set(WayKey, Ordinary);
    }
    public static void DontRepeat() => Preferences.Set(WayKey, LoggedOut);
    public static void Delete()
    {
        foreach (var key in new[] { NameKey, PassKey, WayKey }) Preferences.Delete(key);
    }
}
