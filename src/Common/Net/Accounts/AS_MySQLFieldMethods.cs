namespace Vantoq.Common;

/// <summary>Requests about accounts. Passwords are sent encrypted or hashed.</summary>
public static partial class AS_MySQLFieldMethods
{
    // ---- reading, changing and deleting accounts

    /// <summary>Loads an account from the server and replaces the fields of <paramref name="accountInfo"/>.</summary>
    public static void TryToDownload(
        AS_AccountInfo accountInfo,
        int accountId,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        CreateAccountRequest(AccountEndpoints.Information, accountId, "Downloading", phpScriptsLocation)
            .ReadReply(callback, reply =>
            {
                accountInfo.fields = AS_Methods.ToAccountInfo(reply).fields;
                if (!DeSerializeCustomInfo(accountInfo))
                    AS_Methods.Log(nameof(AS_MySQLFieldMethods), LogLevel.Warning, "Could not deserialize Custom Info");
                return "Account Info downloaded successfully for user with id " + accountId;
            });

    /// <summary>
    /// Sends an account record to the server, which stores only the fields that users may change. The record's password may be empty, because records
    /// that come from the server have none. If the record is invalid, nothing is sent, and the log names the reason.
    /// </summary>
    public static void TryToUpload(AS_AccountInfo accountInfo, int accountId, Action<string>? callback, string? phpScriptsLocation = null)
    {
        if (SerializeCustomInfo(accountInfo) && AS_Methods.AccInfoToString(accountInfo, checkForOmmit: false) is { } record)
            CreateAccountRequest(AccountEndpoints.ChangeInformation, accountId, "Uploading", phpScriptsLocation, ("info", record))
                .ReadText(callback);
        else
            Request.ReportFailure("error: Could not serialize account info - check previous Log for errors", callback);
    }

    /// <summary>
    /// Finds the accounts that have the same value in the field <paramref name="fieldNameToCheck"/> as this account. Returns the values of their
    /// field <paramref name="fieldNameToReturn"/> in <paramref name="similarAccountInfo"/>.
    /// </summary>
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
            AccountEndpoints.SimilarAccounts,
            ("fieldNameToCheck", fieldNameToCheck),
            ("fieldValueToMatch", value),
            ("fieldNameToReturn", fieldNameToReturn)
        )
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = $"Downloading Accounts with same value in {fieldNameToCheck} as user with id {accountInfo.Id}",
        }.ReadReply(callback, reply =>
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
    ) => CreateAccountRequest(AccountEndpoints.Delete, accountId, "Deleting", phpScriptsLocation).ReadText(callback);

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
            ("id", NumberText.Format(id)),
            ("oldPassword", AS_Methods.Hash(oldPass)),
            ("newPassword", AesEncryption.Encrypt(newPass)),
            ("oldPassword2", AesEncryption.Encrypt(oldPass))
        )
        {
            BaseAddress = phpScriptsLocation,
            ReportsConnectionError = true,
            StartMessage = StartMessageFor("Uploading", id),
        }.ReadReply(callback, PasswordChangeMessage);

    static string PasswordChangeMessage(string reply) =>
        Request.ContainsIgnoringCase(reply, "success") ? "ChangePassword_Success"
        : Request.ContainsIgnoringCase(reply, "currentpasswrong") ? "ChangePassword_CurrPassNotMatch"
        : "ChangePassword_Failed";

    /// <summary>Changes another user's password, for administrators, supervisors and teachers. The new password must be encrypted already.</summary>
    public static void TryToChangeAccountPasswordAdmin(
        AS_AccountInfo accountInfo,
        string id,
        string newPass,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        CreateAccountRequest(AccountEndpoints.ChangePasswordOfOther, id, "Uploading", phpScriptsLocation, ("newPassword", newPass))
            .ReadReply(callback, _ => "ChangePassword_Success");

    public static void TryToRecoverPassword(string email, Action<string>? callback, string? phpScriptsLocation = null) =>
        AS_Login.TryToRecoverPassword(email, callback, phpScriptsLocation);

    // ---- type and rights of an account

    /// <summary>Asks whether an account has a password of its own. The reply "ordinary" means yes.</summary>
    public static void TryToGetAccountType(
        AS_AccountInfo accountInfo,
        int id,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => CreateAccountRequest(AccountEndpoints.HasOwnPassword, id, "Uploading", phpScriptsLocation).ReadText(callback);

    /// <summary>Asks for the type of an account. The reply is the number of an <see cref="AccountType"/>.</summary>
    public static void TryToGetType(AS_AccountInfo accountInfo, int id, Action<string>? callback, string? phpScriptsLocation = null) =>
        CreateAccountRequest(AccountEndpoints.AccountType, id, "Uploading", phpScriptsLocation).ReadText(callback);

    /// <summary>Asks whether the user can use the support chat. The reply "0" means no.</summary>
    public static void TryToGetAccountType2(
        AS_AccountInfo accountInfo,
        int id,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => CreateAccountRequest(AccountEndpoints.CanUseSupportChat, id, "Uploading", phpScriptsLocation).ReadText(callback);

    public static void TryToGetUserRoleAndPermission(
        AS_AccountInfo accountInfo,
        string id,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        CreateAccountRequest(AccountEndpoints.Role, id, "Uploading", phpScriptsLocation)
            .ReadRows(results, callback, "Successfully downloaded data from  as user with id " + accountInfo.Id);

    public static void TryToGetAllQuestions(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ToolEndpoints.AllQuestions) { BaseAddress = phpScriptsLocation, ReportsConnectionError = true }.ReadRows(
            results,
            callback,
            "Successfully downloaded data"
        );

    // ---- login and registration

    public static void TryToLogin(string username, string password, Action<string>? callback, string? phpScriptsLocation = null) =>
        AS_Login.TryToLogin(username, password, withAccountType: false, callback, phpScriptsLocation);

    /// <summary>
    /// Logs in. The reply contains the account's id, its type and data about the school, joined by "!". The server finds the type itself, so
    /// <paramref name="accType"/> isn't sent.
    /// </summary>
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

    /// <summary>Asks the server to send its waiting push notifications.</summary>
    public static void sendNotification(Action? onSent = null) =>
        new Request(SignInEndpoints.SendPushMessages).ReadText(reply =>
        {
            AS_Methods.Log(nameof(sendNotification), LogLevel.Message, "Message Result : " + reply);
            onSent?.Invoke();
        });

    static Request CreateAccountRequest(
        Endpoint endpoint,
        object id,
        string activity,
        string? phpScriptsLocation,
        params Field[] furtherFields
    ) =>
        new(endpoint, [("id", id.ToString()), .. furtherFields])
        {
            BaseAddress = phpScriptsLocation,
            ReportsConnectionError = true,
            StartMessage = StartMessageFor(activity, id),
        };

    static string StartMessageFor(string activity, object id) => $"{activity} Account Info for user with id {id}";
}
