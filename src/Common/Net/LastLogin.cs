namespace Vantoq.Common;

/// <summary>
/// The last login, stored in the preferences. At its next start, the program signs the user in with the stored data. After the user has logged out,
/// the program only fills in the login form.
/// </summary>
public static class LastLogin
{
    // UserNameKey, PasswordKey and MethodKey are keys in the preferences; PasswordLogin and LoggedOut are values stored under MethodKey
    const string UserNameKey = "UserNameKey",
        PasswordKey = "PassKey",
        MethodKey = "LoginWith",
        PasswordLogin = "ORD",
        LoggedOut = "OUT";

    public static bool IsSavedWithPassword => Preferences.GetText(MethodKey) is PasswordLogin or LoggedOut;

    /// <summary>Whether the next start of the program signs the user in automatically.</summary>
    public static bool IsAutomatic => Preferences.GetText(MethodKey) is not ("" or LoggedOut);
    public static string UserName => Preferences.GetText(UserNameKey);
    public static string Password => SavedPassword.Decrypt(Preferences.GetText(PasswordKey));

    public static void Save(string userName, string password)
    {
        Preferences.Set(UserNameKey, userName);
        Preferences.Set(PasswordKey, SavedPassword.Encrypt(password));
        Preferences.Set(MethodKey, PasswordLogin);
    }

    // ---- logins through Facebook or Apple

    static readonly (LoginProvider Service, string Method, string IdKey)[] providers =
    [
        (LoginProvider.Facebook, "FB", "FBUserIDKey"),
        (LoginProvider.Apple, "Apple", "AppleUserId"),
    ];

    /// <summary>Saves a login through an external service. Such a login has no password, so the session token is saved instead.</summary>
    public static void Save(LoginProvider service, string userId, string sessionToken)
    {
        Delete();
        var (_, loginMethod, idKey) = providers.Single(provider => provider.Service == service);
        Preferences.Set(idKey, userId);
        Preferences.Set(PasswordKey, SavedPassword.Encrypt(sessionToken));
        Preferences.Set(MethodKey, loginMethod);
    }

    /// <summary>The external service of the last login and the user's id there; null if no such login is saved.</summary>
    public static (LoginProvider Service, string Id)? Provider =>
        providers.FirstOrDefault(provider => provider.Method == Preferences.GetText(MethodKey)) is { Method: not null } match
            ? (match.Service, Preferences.GetText(match.IdKey))
            : null;

    // ---- after logging out

    public static void DisableAutomaticLogin()
    {
        if (Provider != null)
            Delete();
        Preferences.Set(MethodKey, LoggedOut);
    }

    public static void Delete()
    {
        foreach (var key in providers.Select(provider => provider.IdKey).Append(UserNameKey).Append(PasswordKey).Append(MethodKey))
            Preferences.Delete(key);
    }
}
