namespace Vantoq.Common;

/// <summary>The login that the program repeats at its next start. After a logout it only fills the form.</summary>
public static class LastLogin
{
    const string NameKey = "UserNameKey",
        PassKey = "PassKey",
        WayKey = "LoginWith",
        Ordinary = "ORD",
        LoggedOut = "OUT";

    public static bool IsKept => Preferences.Text(WayKey) is Ordinary or LoggedOut;

    /// <summary>The next start signs the user in automatically.</summary>
    public static bool IsRepeated => Preferences.Text(WayKey) is not ("" or LoggedOut);
    public static string Name => Preferences.Text(NameKey);
    public static string Password => RememberedPassword.Read(Preferences.Text(PassKey));

    public static void Keep(string name, string password)
    {
        Preferences.Set(NameKey, name);
        Preferences.Set(PassKey, RememberedPassword.Kept(password));
        Preferences.Set(WayKey, Ordinary);
    }

    // ---- logins through an external service

    static readonly (LoginProvider Service, string Way, string IdKey)[] providers =
    [
        (LoginProvider.Facebook, "FB", "FBUserIDKey"),
        (LoginProvider.Apple, "Apple", "AppleUserId"),
    ];

    /// <summary>There is no password to keep, so the session itself is kept.</summary>
    public static void Keep(LoginProvider service, string id, string session)
    {
        Delete();
        var (_, way, idKey) = providers.Single(one => one.Service == service);
        Preferences.Set(idKey, id);
        Preferences.Set(PassKey, RememberedPassword.Kept(session));
        Preferences.Set(WayKey, way);
    }

    /// <summary>The service of the last login, and the user's id there; null for a login with a password.</summary>
    public static (LoginProvider Service, string Id)? Provider =>
        providers.FirstOrDefault(one => one.Way == Preferences.Text(WayKey)) is { Way: not null } found
            ? (found.Service, Preferences.Text(found.IdKey))
            : null;

    // ---- forgetting the login

    public static void DontRepeat()
    {
        if (Provider != null)
            Delete();
        Preferences.Set(WayKey, LoggedOut);
    }

    public static void Delete()
    {
        foreach (var key in providers.Select(one => one.IdKey).Append(NameKey).Append(PassKey).Append(WayKey))
            Preferences.Delete(key);
    }
}
