namespace Vantoq.Common;

/// <summary>The requests about accounts. Passwords travel as cipher texts, never in the clear.</summary>
public static partial class AS_MySQLFieldMethods
{
    // ---- the account itself

    /// <summary>Replaces the record's fields by the server's; the record object stays the same.</summary>
    public static void TryToDownload(
        AS_AccountInfo accountInfo,
        int accountId,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        OfAccount(AccountEndpoints.Information, accountId, "Downloading", phpScriptsLocation)
            .Read(callback, reply =>
            {
                accountInfo.fields = AS_Methods.ToAccountInfo(reply).fields;
                if (!DeSerializeCustomInfo(accountInfo))
                    AS_Methods.Log(nameof(AS_MySQLFieldMethods), LogLevel.Warning, "Could not deserialize Custom Info");
                return "Account Info downloaded successfully for user with id " + accountId;
            });

    /// <summary>
    /// Sends the whole record; the server stores only the fields that people may change. Required fields may be empty, because records come without
    /// passwords. A record that can't be serialised isn't sent, and the log says why.
    /// </summary>
    public static void TryToUpload(AS_AccountInfo accountInfo, int accountId, Action<string>? callback, string? phpScriptsLocation = null)
    {
        if (SerializeCustomInfo(accountInfo) && AS_Methods.AccInfoToString(accountInfo, checkForOmmit: false) is { } record)
            OfAccount(AccountEndpoints.ChangeInformation, accountId, "Uploading", phpScriptsLocation, ("info", record)).Text(callback);
        else
            Request.Refuse("error: Could not serialize account info - check previous Log for errors", callback);
    }

    /// <summary>Lists one field of all accounts that have the same value as this one in another field.</summary>
    public static void TryToGetSimilar(
        AS_AccountInfo accountInfo,
        string fieldNameToCheck,
        string fieldNameToReturn,
        List<string> similarAccountInfo,
        Action<string>? callback,
        string? phpScriptsLocation = null
    )
    {
        if (accountInfo[fieldNameToCheck] is not { Length: > 0 } value || accountInfo[fieldNameToReturn] == null)
        {
            AS_Methods.Log(
                nameof(AS_MySQLFieldMethods),
                LogLevel.Error,
                $"Invalid fields!! '{fieldNameToCheck}' or '{fieldNameToReturn}' is missing or empty in {ToReadableString(accountInfo)}"
            );
            return;
        }
        new Request(
            AccountEndpoints.Similar,
            ("fieldNameToCheck", fieldNameToCheck),
            ("fieldValueToMatch", value),
            ("fieldNameToReturn", fieldNameToReturn)
        )
        {
            Base = phpScriptsLocation,
            Opening = $"Downloading Accounts with same value in {fieldNameToCheck} as user with id {accountInfo.Id}",
        }.Read(callback, reply =>
        {
            similarAccountInfo.Clear();
            similarAccountInfo.AddRange(reply.Split(Separators.Field, StringSplitOptions.RemoveEmptyEntries));
            return $"Successfully downloaded Accounts with same value in {fieldNameToCheck} as user with id {accountInfo.Id}";
        });
    }

    public static void TryToDelet(
        AS_AccountInfo accountInfo,
        string accountId,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => OfAccount(AccountEndpoints.Delete, accountId, "Deleting", phpScriptsLocation).Text(callback);

    // ---- passwords

    public static void TryToChangeAccountPassword(
        AS_AccountInfo accountInfo,
        int id,
        string oldPass,
        string newPass,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(
            AccountEndpoints.ChangePassword,
            ("id", NumberText.Of(id)),
            ("oldPassword", AS_Methods.Hash(oldPass)),
            ("newPassword", AesEncryption.Encrypt(newPass)),
            ("oldPassword2", AesEncryption.Encrypt(oldPass))
        )
        {
            Base = phpScriptsLocation,
            NamesFault = true,
            Opening = About("Uploading", id),
        }.Read(callback, ToldOfPassword);

    static string ToldOfPassword(string reply) =>
        Request.Says(reply, "success") ? "ChangePassword_Success"
        : Request.Says(reply, "currentpasswrong") ? "ChangePassword_CurrPassNotMatch"
        : "ChangePassword_Failed";

    /// <summary>For administrators and teachers; the new password comes as a cipher text.</summary>
    public static void TryToChangeAccountPasswordAdmin(
        AS_AccountInfo accountInfo,
        string id,
        string newPass,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        OfAccount(AccountEndpoints.ChangePasswordOfOther, id, "Uploading", phpScriptsLocation, ("newPassword", newPass))
            .Read(callback, _ => "ChangePassword_Success");

    public static void TryToRecoverPassword(string email, Action<string>? callback, string? phpScriptsLocation = null) =>
        AS_Login.TryToRecoverPassword(email, callback, phpScriptsLocation);

    // ---- what kind of account it is

    /// <summary>The reply says "ordinary" for accounts with a password of their own.</summary>
    public static void TryToGetAccountType(
        AS_AccountInfo accountInfo,
        int id,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => OfAccount(AccountEndpoints.OrdinaryOrLinked, id, "Uploading", phpScriptsLocation).Text(callback);

    public static void TryToGetType(AS_AccountInfo accountInfo, int id, Action<string>? callback, string? phpScriptsLocation = null) =>
        OfAccount(AccountEndpoints.Type, id, "Uploading", phpScriptsLocation).Text(callback);

    /// <summary>The reply "0" hides the support chat.</summary>
    public static void TryToGetAccountType2(
        AS_AccountInfo accountInfo,
        int id,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => OfAccount(AccountEndpoints.MayChat, id, "Uploading", phpScriptsLocation).Text(callback);

    public static void TryToGetUserRoleAndPermission(
        AS_AccountInfo accountInfo,
        string id,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        OfAccount(AccountEndpoints.Role, id, "Uploading", phpScriptsLocation)
            .Rows(results, callback, "Successfully downloaded data from  as user with id " + accountInfo.Id);

    public static void TryToGetAllQuestions(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ToolEndpoints.AllQuestions) { Base = phpScriptsLocation, NamesFault = true }.Rows(
            results,
            callback,
            "Successfully downloaded data"
        );

    // ---- login and registration

    public static void TryToLogin(string username, string password, Action<string>? callback, string? phpScriptsLocation = null) =>
        AS_Login.TryToLogin(username, password, withAccountType: false, callback, phpScriptsLocation);

    /// <summary>The server finds the account's type itself, and appends the type and the school's data to its reply, joined by "!".</summary>
    public static void TryToLogin(
        string username,
        string password,
        string accType,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => AS_Login.TryToLogin(username, password, withAccountType: true, callback, phpScriptsLocation);

    public static void TryToFBLogin(
        string userId,
        string userName,
        string userEmail,
        Action<string>? callback,
        string? phpScriptsLocation = null,
        LoginProof? proof = null
    ) => AS_Login.TryToFBLogin(userId, userName, userEmail, callback, phpScriptsLocation, proof);

    public static void TryToDownloadRegistrationForm(
        AS_AccountInfo accountInfo,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => AS_Login.TryToDownloadRegistrationForm(accountInfo, callback, phpScriptsLocation);

    public static void TryToRegister(AS_AccountInfo accountInfo, Action<string>? callback, string? phpScriptsLocation = null) =>
        AS_Login.TryToRegister(accountInfo, accountInfo["password"] ?? "", callback, phpScriptsLocation);

    public static void TryToRegister(
        AS_AccountInfo accountInfo,
        string pass,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => AS_Login.TryToRegister(accountInfo, pass, callback, phpScriptsLocation);

    /// <summary>Asks the server to send out its push messages.</summary>
    public static void sendNotification(Action? sent = null) =>
        new Request(SignInEndpoints.SendPushMessages).Text(reply =>
        {
            AS_Methods.Log(nameof(sendNotification), LogLevel.Message, "Message Result : " + reply);
            sent?.Invoke();
        });

    static Request OfAccount(Endpoint endpoint, object id, string doing, string? phpScriptsLocation, params Field[] more) =>
        new(endpoint, [("id", id.ToString()), .. more])
        {
            Base = phpScriptsLocation,
            NamesFault = true,
            Opening = About(doing, id),
        };

    static string About(string doing, object id) => $"{doing} Account Info for user with id {id}";
}
