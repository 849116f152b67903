using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantoq.App;

/// <summary>An account that has logged in on this device. Its password is empty unless the user wanted it remembered.</summary>
public sealed class RemeberMeProperties
{
    public const string TimeForm = "yyyy-MM-dd HH:mm:ss";

    // the order of these members is the order in the file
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

    internal static string Now => Clock.Now.ToString(TimeForm, NumberText.Culture);
    internal DateTime When =>
        DateTime.TryParseExact(timeSaved, TimeForm, NumberText.Culture, DateTimeStyles.None, out var time) ? time : DateTime.MinValue;
}

[JsonSerializable(typeof(List<RemeberMeProperties>))]
sealed partial class LoginsJson : JsonSerializerContext;

/// <summary>
/// The accounts that have logged in on this device, in an encrypted file. The first five are kept in the preferences too,
/// in case the file gets lost.
/// </summary>
public static class LocalLoginManager
{
    const int Mirrored = 5;
    const string MirrorSeparator = "##";
    static readonly LoginsJson json = new(
        new JsonSerializerOptions { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping }
    );
    static string FileOfLogins => Path.Combine(Settings.DataFolder, "rml-d");
    static string Key =>
        Settings.Text("SavedLoginsKey") is { Length: 32 } given
            ? given
            : CipherKeys.Read(Path.Combine(Settings.DataFolder, "logins.keys"), 32)[0];

    // ---- reading

    public static RemeberMeProperties? GetLatestLogin() => LoadLoginsOrderedByTimeSaved().FirstOrDefault();

    public static int GetSavedLoginsCount() => LoadLogins().Count;

    /// <summary>The newest first; a time that can't be read counts as the oldest.</summary>
    public static List<RemeberMeProperties> LoadLoginsOrderedByTimeSaved() => [.. LoadLogins().OrderByDescending(login => login.When)];

    public static List<RemeberMeProperties> LoadLogins()
    {
        try
        {
            if (File.Exists(FileOfLogins) && ReadFile() is { Count: > 0 } logins)
                return logins;
        }
        catch (Exception e) when (IsFileTrouble(e))
        {
            Log.Error("Remember Me File Reading Error : ", e);
        }
        return [.. Enumerable.Range(1, Mirrored).Select(i => Preferences.Text(MirrorKey(i))).Where(text => text != "").Select(FromMirror)];
    }

    static List<RemeberMeProperties>? ReadFile() =>
        JsonSerializer.Deserialize(DecryptStringFromBytes(File.ReadAllBytes(FileOfLogins), Key), json.ListRemeberMeProperties);

    // ---- writing

    /// <summary>Adds a user, or takes over the password and the time of one who is known already.</summary>
    public static void SaveLogin(RemeberMeProperties login)
    {
        var logins = LoadLoginsOrderedByTimeSaved();
        if (login.timeSaved == "")
            login.timeSaved = RemeberMeProperties.Now;
        if (!IsLoginDataExists(logins, login) && login.userName != "")
            logins.Insert(0, login);
        AddToSavedLogins(logins);
    }

    public static bool IsLoginDataExists(List<RemeberMeProperties> allLogins, RemeberMeProperties login)
    {
        if (allLogins.Find(known => known.userName == login.userName) is not { } same)
            return false;
        (same.password, same.timeSaved) = (login.password, login.timeSaved);
        return true;
    }

    /// <summary>Changes the password and the user name of a saved login. Where one is empty, it stays as it was.</summary>
    public static void UpdateLoginData(string loginID, string pass, string userName = "")
    {
        var logins = LoadLoginsOrderedByTimeSaved();
        if (logins.Find(login => login.id == loginID) is { } known)
            (known.password, known.userName) = (pass == "" ? known.password : pass, userName == "" ? known.userName : userName);
        AddToSavedLogins(logins);
    }

    public static void Remove(string userName) =>
        AddToSavedLogins([.. LoadLoginsOrderedByTimeSaved().Where(login => login.userName != userName)]);

    public static void AddToSavedLogins(List<RemeberMeProperties> allLogins)
    {
        try
        {
            PrivateFile.Replace(FileOfLogins, EncryptStringToBytes(JsonSerializer.Serialize(allLogins, json.ListRemeberMeProperties), Key));
        }
        catch (Exception e) when (IsFileTrouble(e))
        {
            Log.Error("Remember Me File Writing Error : ", e);
        }
        foreach (var (i, login) in allLogins.Take(Mirrored).Index())
            Preferences.Set(MirrorKey(i + 1), ToMirror(login));
        for (int i = allLogins.Count; i < Mirrored; i++)
            Preferences.Delete(MirrorKey(i + 1)); // or removed accounts would come back
    }

    static bool IsFileTrouble(Exception e) =>
        e
            is IOException
                or InvalidDataException
                or UnauthorizedAccessException
                or CryptographicException
                or JsonException
                or ArgumentException;

    // ---- the copy in the preferences

    static string MirrorKey(int number) => "loginSavedData_" + number;

    static string ToMirror(RemeberMeProperties login) =>
        string.Join(MirrorSeparator, login.id, login.userName, RememberedPassword.Kept(login.password), login.displayName, login.timeSaved);

    /// <summary>A display name may hold the separator itself.</summary>
    static RemeberMeProperties FromMirror(string text)
    {
        var parts = text.Split(MirrorSeparator);
        string At(int i) => parts.ElementAtOrDefault(i) ?? "";
        return new(At(0), At(1), RememberedPassword.Read(At(2)), string.Join(MirrorSeparator, parts.Skip(3).SkipLast(1)), parts[^1]);
    }

    // the file's form: a new initialisation vector, then the encrypted text

    public static byte[] EncryptStringToBytes(string plainText, string key)
    {
        using var aes = CipherOf(key);
        return [.. aes.IV, .. aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), aes.IV)];
    }

    public static string DecryptStringFromBytes(byte[] cipherTextCombined, string key)
    {
        using var aes = CipherOf(key);
        var vector = aes.BlockSize / 8;
        if (cipherTextCombined.Length < vector)
            throw new CryptographicException("The file is too short.");
        return Encoding.UTF8.GetString(aes.DecryptCbc(cipherTextCombined.AsSpan(vector), cipherTextCombined.AsSpan(0, vector)));
    }

    static Aes CipherOf(string key)
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return aes;
    }
}

/// <summary>The login screen's switch for remembering passwords. It is on until the user says otherwise.</summary>
public sealed class RememberMe : Component
{
    public Toggle? toggle;
    public string rememberKey = "RememberMeValue";
    public static bool remember
    {
        get => field && IsAllowed;
        set;
    } = true;

    /// <summary>Schools switch it off on computers that many people use.</summary>
    public static bool IsAllowed => Settings.Flag("RememberLogins", missing: true);

    protected override void Start()
    {
        if (toggle == null)
            return;
        toggle.SetQuietly(Preferences.Number(rememberKey, 1) == 1);
        toggle.Switched.Add(toggleChanged);
        toggleChanged();
    }

    public void toggleChanged()
    {
        remember = toggle!.On;
        Preferences.Set(rememberKey, remember ? 1 : 0);
    }
}
