using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantoq.App;

/// <summary>A saved login of this computer. The password is empty unless the user wanted it remembered.</summary>
public sealed class RemeberMeProperties
{
    public const string TimeForm = "yyyy-MM-dd HH:mm:ss";

    // these properties are written to the file in this order
    public string id { get; set; } = "";
    public string userName { get; set; } = "";
    public string displayName { get; set; } = "";
    public string password { get; set; } = "";
    public string timeSaved { get; set; } = "";

    public RemeberMeProperties() { }

    public RemeberMeProperties(string id, string userName, string password, string displayName, string timeSaved = "")
    {
        this.id = id;
        this.userName = userName;
        this.password = password;
        this.displayName = displayName;
        this.timeSaved = timeSaved == "" ? Now : timeSaved;
    }

    /// <summary>The current time as text, in the format of <see cref="timeSaved"/>.</summary>
    internal static string Now => Clock.Now.ToString(TimeForm, NumberText.Culture);

    /// <summary>The time at which the login was saved; the earliest possible time if <see cref="timeSaved"/> can't be read.</summary>
    internal DateTime When =>
        DateTime.TryParseExact(timeSaved, TimeForm, NumberText.Culture, DateTimeStyles.None, out var time) ? time : DateTime.MinValue;
}

[JsonSerializable(typeof(List<RemeberMeProperties>))]
sealed partial class LoginsJson : JsonSerializerContext;

/// <summary>
/// The saved logins of this computer, in an encrypted file. Up to five of them are also stored in the preferences, in case the file gets lost.
/// </summary>
public static class LocalLoginManager
{
    const int MaxLoginsInPreferences = 5;
    const string FieldSeparator = "##";
    static readonly LoginsJson jsonContext = new(
        new JsonSerializerOptions { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping }
    );
    static string LoginsFile => Path.Combine(Settings.DataFolder, "rml-d");
    static string EncryptionKey =>
        Settings.GetText("SavedLoginsKey") is { Length: 32 } configuredKey
            ? configuredKey
            : CipherKeys.ReadOrCreate(Path.Combine(Settings.DataFolder, "logins.keys"), 32)[0];

    // ---- reading

    public static RemeberMeProperties? GetLatestLogin() => LoadLoginsOrderedByTimeSaved().FirstOrDefault();

    public static int GetSavedLoginsCount() => LoadLogins().Count;

    /// <summary>The saved logins, the latest first. Logins whose time can't be read come last.</summary>
    public static List<RemeberMeProperties> LoadLoginsOrderedByTimeSaved() => [.. LoadLogins().OrderByDescending(login => login.When)];

    public static List<RemeberMeProperties> LoadLogins()
    {
        try
        {
            if (File.Exists(LoginsFile) && ReadFile() is { Count: > 0 } logins)
                return logins;
        }
        catch (Exception e) when (IsFileError(e))
        {
            Log.Error("Remember Me File Reading Error : ", e);
        }
        return
        [
            .. Enumerable
                .Range(1, MaxLoginsInPreferences)
                .Select(i => Preferences.GetText(PreferenceKey(i)))
                .Where(text => text != "")
                .Select(FromPreferenceText),
        ];
    }

    static List<RemeberMeProperties>? ReadFile() =>
        JsonSerializer.Deserialize(
            DecryptStringFromBytes(File.ReadAllBytes(LoginsFile), EncryptionKey),
            jsonContext.ListRemeberMeProperties
        );

    // ---- writing

    /// <summary>Saves a login. If a login with this user name is already saved, its password and time are updated.</summary>
    public static void SaveLogin(RemeberMeProperties login)
    {
        var logins = LoadLoginsOrderedByTimeSaved();
        if (login.timeSaved == "")
            login.timeSaved = RemeberMeProperties.Now;
        if (!IsLoginDataExists(logins, login) && login.userName != "")
            logins.Insert(0, login);
        AddToSavedLogins(logins);
    }

    /// <summary>Returns whether a login with this user name is in the list. If so, its password and time are updated.</summary>
    public static bool IsLoginDataExists(List<RemeberMeProperties> allLogins, RemeberMeProperties login)
    {
        if (allLogins.Find(savedLogin => savedLogin.userName == login.userName) is not { } existing)
            return false;
        (existing.password, existing.timeSaved) = (login.password, login.timeSaved);
        return true;
    }

    /// <summary>Changes the password and the user name of a saved login. An empty text leaves the old value.</summary>
    public static void UpdateLoginData(string loginID, string pass, string userName = "")
    {
        var logins = LoadLoginsOrderedByTimeSaved();
        if (logins.Find(login => login.id == loginID) is { } savedLogin)
            (savedLogin.password, savedLogin.userName) = (
                pass == "" ? savedLogin.password : pass,
                userName == "" ? savedLogin.userName : userName
            );
        AddToSavedLogins(logins);
    }

    public static void Remove(string userName) =>
        AddToSavedLogins([.. LoadLoginsOrderedByTimeSaved().Where(login => login.userName != userName)]);

    /// <summary>Replaces all logins in the file by this list, and those in the preferences by the first five of the list.</summary>
    public static void AddToSavedLogins(List<RemeberMeProperties> allLogins)
    {
        try
        {
            PrivateFile.WriteAtomically(
                LoginsFile,
                EncryptStringToBytes(JsonSerializer.Serialize(allLogins, jsonContext.ListRemeberMeProperties), EncryptionKey)
            );
        }
        catch (Exception e) when (IsFileError(e))
        {
            Log.Error("Remember Me File Writing Error : ", e);
        }
        foreach (var (i, login) in allLogins.Take(MaxLoginsInPreferences).Index())
            Preferences.Set(PreferenceKey(i + 1), ToPreferenceText(login));
        for (int i = allLogins.Count; i < MaxLoginsInPreferences; i++)
            Preferences.Delete(PreferenceKey(i + 1)); // otherwise a removed login would come back if the file with the logins gets lost
    }

    static bool IsFileError(Exception e) =>
        e
            is IOException
                or InvalidDataException
                or UnauthorizedAccessException
                or CryptographicException
                or JsonException
                or ArgumentException;

    // ---- the copies in the preferences

    static string PreferenceKey(int number) => "loginSavedData_" + number;

    static string ToPreferenceText(RemeberMeProperties login) =>
        string.Join(FieldSeparator, login.id, login.userName, SavedPassword.Encrypt(login.password), login.displayName, login.timeSaved);

    /// <summary>
    /// Reads a login from the preferences. The display name can contain the separator, so it is everything between the third and the last field.
    /// </summary>
    static RemeberMeProperties FromPreferenceText(string text)
    {
        var parts = text.Split(FieldSeparator);
        string FieldAt(int i) => parts.ElementAtOrDefault(i) ?? "";
        return new(
            FieldAt(0),
            FieldAt(1),
            SavedPassword.Decrypt(FieldAt(2)),
            string.Join(FieldSeparator, parts.Skip(3).SkipLast(1)),
            parts[^1]
        );
    }

    // ---- encryption: the file consists of a random initialisation vector and the encrypted text

    public static byte[] EncryptStringToBytes(string plainText, string key)
    {
        using var aes = CreateCipher(key);
        return [.. aes.IV, .. aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), aes.IV)];
    }

    public static string DecryptStringFromBytes(byte[] cipherTextCombined, string key)
    {
        using var aes = CreateCipher(key);
        var initialisationVectorLength = aes.BlockSize / 8;
        if (cipherTextCombined.Length < initialisationVectorLength)
            throw new CryptographicException("The file is too short.");
        return Encoding.UTF8.GetString(
            aes.DecryptCbc(cipherTextCombined.AsSpan(initialisationVectorLength), cipherTextCombined.AsSpan(0, initialisationVectorLength))
        );
    }

    static Aes CreateCipher(string key)
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return aes;
    }
}

/// <summary>The check box for remembering passwords on the login screen. It is ticked until the user changes it.</summary>
public sealed class RememberMe : Component
{
    public Toggle? toggle;
    public string rememberKey = "RememberMeValue";
    public static bool remember
    {
        get => field && IsAllowed;
        set;
    } = true;

    /// <summary>Whether passwords may be remembered. Schools can forbid this in the settings of computers that many people use.</summary>
    public static bool IsAllowed => Settings.GetFlag("RememberLogins", fallback: true);

    protected override void OnStart()
    {
        if (toggle == null)
            return;
        toggle.SetWithoutNotifying(Preferences.GetNumber(rememberKey, 1) == 1);
        toggle.Toggled.Add(toggleChanged);
        toggleChanged();
    }

    public void toggleChanged()
    {
        remember = toggle!.IsOn;
        Preferences.Set(rememberKey, remember ? 1 : 0);
    }
}
