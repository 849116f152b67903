using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>
/// Requests for logging in, registering, and resetting passwords. Their callbacks get an error message, a message of success, or the server's reply
/// with the account's id. Screens call most of these methods through <see cref="AS_MySQLFieldMethods"/>.
/// </summary>
public static partial class AS_Login
{
    static string FailureMessage(Request.FailureKind kind, string text) =>
        kind == Request.FailureKind.Connection ? AS_ErrorHandling.CouldNotConnect : AS_ErrorHandling.HandleError(text);

    /// <summary>
    /// Creates the message for a failed request. If the connection has failed, the message contains the connection's error, which some screens show
    /// to the user.
    /// </summary>
    static string DetailedFailureMessage(Request.FailureKind kind, string text) =>
        kind == Request.FailureKind.Connection ? "error: " + text : AS_ErrorHandling.HandleError(text);

    // ---- login

    /// <summary>The server's reply to a login with a wrong password.</summary>
    internal const string WrongPassword = "-3";

    /// <summary>Creates the request for logging in, without sending it.</summary>
    public static Request CreateSignInRequest(string username, string password, string? phpScriptsLocation = null) =>
        new(
            SignInEndpoints.SignIn,
            ("username", username),
            ("passwordHashed", AS_Methods.Hash(password)),
            ("passwordEncrypted", AesEncryption.Encrypt(password))
        )
        {
            BaseAddress = phpScriptsLocation,
            FormatFailure = FailureMessage,
        };

    internal static void TryToLogin(
        string username,
        string password,
        bool withAccountType,
        Action<string>? callback,
        string? phpScriptsLocation
    )
    {
        CreateSignInRequest(username, password, phpScriptsLocation).ReadReply(callback, MessageOf);

        string MessageOf(string reply) =>
            reply switch
            {
                "-1" => "Error: Account is Inactive - Please check your emails.",
                "-2" => withAccountType ? "Error: Invalid Username" : "Error: Invalid Username / Password",
                WrongPassword => "Error: Invalid Password",
                _ => IsId(withAccountType ? reply.Split('!')[0] : reply) ? reply : AS_ErrorHandling.CouldNotConnect,
            };
    }

    internal static void TryToFBLogin(
        string userId,
        string userName,
        string userEmail,
        Action<string>? callback,
        string? phpScriptsLocation,
        LoginProof? proof
    ) =>
        new Request(
            SignInEndpoints.FacebookSignIn,
            [("fbUserId", userId), ("fbUserEmail", userEmail), ("displayName", userName), .. proof?.Fields ?? []]
        )
        {
            BaseAddress = phpScriptsLocation,
            FormatFailure = FailureMessage,
        }.ReadReply(callback, ReadAccountRow);

    public static void TryToAppleIDLogin(
        string userId,
        string displayName,
        string email,
        Action<string>? callback,
        string? phpScriptsLocation = null,
        LoginProof? proof = null
    ) =>
        new Request(
            SignInEndpoints.AppleSignIn,
            [("appleUserId", userId), ("appleUserDisplayName", displayName), ("appleUserEmail", email), .. proof?.Fields ?? []]
        )
        {
            BaseAddress = phpScriptsLocation,
            FormatFailure = FailureMessage,
        }.ReadReply(callback, ReadAccountRow);

    /// <summary>
    /// Returns the first row of the reply if its second field is an account's id. Any other reply gives the message for a failed connection.
    /// </summary>
    static string ReadAccountRow(string reply)
    {
        var row = reply.Split(Separators.Row, StringSplitOptions.RemoveEmptyEntries).FirstOrDefault("");
        return row.Split(Separators.Field, StringSplitOptions.RemoveEmptyEntries) is [_, var id, ..] && IsId(id)
            ? row
            : AS_ErrorHandling.CouldNotConnect;
    }

    static bool IsId(string text) => int.TryParse(text, NumberText.Culture, out _);

    // ---- linking accounts with Facebook or with a password

    internal static void TryToFBConnect(
        string userId,
        string accid,
        string type,
        Action<string>? callback,
        string? phpScriptsLocation,
        LoginProof? proof
    ) =>
        new Request(SignInEndpoints.LinkFacebook, [("fbUserId", userId), ("accid", accid), ("type", type), .. proof?.Fields ?? []])
        {
            BaseAddress = phpScriptsLocation,
            FormatFailure = FailureMessage,
        }.ReadText(callback);

    internal static void TryToConnectToOrdinary(AS_AccountInfo account, Action<string>? callback, string? phpScriptsLocation)
    {
        account["isactive"] = "FALSE";
        Field[] fields =
        [
            ("accid", account["id"]),
            .. new[] { "username", "password", "email", "displayname", "internalpass", "avatar" }.Select(name => (name, account[name])),
            ("requireEmailActivation", "true"),
        ];
        new Request(AccountEndpoints.AddPasswordLogin, fields)
        {
            BaseAddress = phpScriptsLocation,
            FormatFailure = LinkingFailureMessage,
        }.ReadReply(callback, reply =>
            Request.ContainsIgnoringCase(reply, "success") ? "OrdinaryLinkingSuccess" : AS_ErrorHandling.CouldNotConnect
        );
    }

    static string LinkingFailureMessage(Request.FailureKind kind, string text) =>
        kind == Request.FailureKind.Connection ? AS_ErrorHandling.CouldNotConnect
        : Request.ContainsIgnoringCase(text, "success") ? "OrdinaryLinkingSuccess"
        : Request.ContainsIgnoringCase(text, "email") ? AS_ErrorHandling.AlreadyTakenMessage("email")
        : Request.ContainsIgnoringCase(text, "username") ? AS_ErrorHandling.AlreadyTakenMessage("username")
        : AS_ErrorHandling.HandleError(text);

    // ---- registering and resetting passwords

    internal static void TryToRegister(AS_AccountInfo account, string password, Action<string>? callback, string? phpScriptsLocation)
    {
        account["password"] = AesEncryption.Encrypt(password);
        account["isactive"] = "FALSE";
        var needsActivation = account["isactive"] != null ? "true" : "false";
        // if a field is invalid, AccInfoToString returns null and an empty record is sent, which the server refuses
        new Request(
            SignInEndpoints.Register,
            ("newAccountInfo", AS_Methods.AccInfoToString(account, checkForOmmit: false)),
            ("requireEmailActivation", needsActivation)
        )
        {
            BaseAddress = phpScriptsLocation,
            FormatFailure = FailureMessage,
        }.ReadReply(callback, MessageOf);

        string MessageOf(string reply) =>
            reply.Contains("FBMERGE") && reply.Split('*') is [_, var id, ..] ? $"_FBMERGE_,{id},{account["username"]}"
            : Request.ContainsIgnoringCase(reply, "success") ? "New account registered successfully!"
            : "Error: Could not register new account";
    }

    internal static void TryToDownloadRegistrationForm(
        AS_AccountInfo registrationForm,
        Action<string>? callback,
        string? phpScriptsLocation
    ) =>
        new Request(SignInEndpoints.RegistrationForm)
        {
            BaseAddress = phpScriptsLocation,
            UsesGetMethod = true,
            ReportsConnectionError = true,
            FormatFailure = DetailedFailureMessage,
        }.ReadReply(callback, reply =>
        {
            if (Request.ContainsIgnoringCase(reply, "warning"))
                return AS_ErrorHandling.HandleError(reply);
            registrationForm.fields = AS_Methods.ToAccountInfo(reply).fields;
            return "Registration Form downloaded Successfully!";
        });

    internal static void TryToRecoverPassword(string email, Action<string>? callback, string? phpScriptsLocation) =>
        RequestPasswordReset(SignInEndpoints.ResetPassword, email, callback, phpScriptsLocation);

    internal static void TryToRecoverInternalPassword(string email, Action<string>? callback, string? phpScriptsLocation) =>
        RequestPasswordReset(SignInEndpoints.ResetInternalPassword, email, callback, phpScriptsLocation);

    static void RequestPasswordReset(Endpoint endpoint, string email, Action<string>? callback, string? phpScriptsLocation) =>
        new Request(endpoint, ("email", email))
        {
            BaseAddress = phpScriptsLocation,
            ReportsConnectionError = true,
            FormatFailure = DetailedFailureMessage,
        }.ReadReply(callback, reply =>
            Request.ContainsIgnoringCase(reply, "success") ? "Emailed password reset link!" : "Error: Could not email password reset link"
        );

    // ---- checking an account's fields before sending them

    /// <summary>The characters that a new user name can't contain. The last five are Arabic punctuation marks, × and ÷.</summary>
    public const string ForbiddenNameCharacters = ",/\\*+'\"=-&^%$#!`?><|،؛×÷؟";

    /// <summary>Checks an account's fields before the account is registered. Returns false and an error message if a field is invalid.</summary>
    /// <param name="isRegistering">False: the user name may only contain Latin letters, digits and "_". True: most characters are allowed.</param>
    public static bool CheckFields(AS_AccountInfo regInfo, bool isRegistering, out string errorMessage)
    {
        errorMessage = "";
        if (regInfo["email"] is { } enteredEmail)
            regInfo["email"] = enteredEmail.Trim();
        if (!AS_MySQLFieldHelper.CheckMySQLFields(regInfo.fields, ref errorMessage))
            return false;
        string userName = regInfo["username"] ?? "",
            email = regInfo["email"] ?? "";
        errorMessage =
            regInfo["password"] == null || AS_Preferences.askUserForEmail && regInfo["email"] == null
                ? "Account info not set up correctly..! Missing fields..!"
            : isRegistering && userName.Any(ForbiddenNameCharacters.Contains) ? "WeiredSymbols_Error"
            : !isRegistering && !UserNamePattern().IsMatch(userName) ? "Invalid username"
            : PasswordRule.IsTooShort(regInfo["password"]!) ? "PasswordTooShort"
            : email != "" && !IsEmail(email) ? "Invalid email..!"
            : "";
        return errorMessage == "";
    }

    public static bool IsEmail(string text) =>
        EmailAddress.IsValid(text) && !text.Contains(Separators.RecordField) && !text.Contains(Separators.RecordNameValue);

    [GeneratedRegex(@"\A[a-zA-Z0-9_]+\z")]
    private static partial Regex UserNamePattern();
}
