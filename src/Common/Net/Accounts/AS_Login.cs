using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>
/// Login, registration and recovery. Their callbacks get a text with "Error", a fixed sentence, or the server's reply with the account's id.
/// Screens start most of them through <see cref="AS_MySQLFieldMethods"/>.
/// </summary>
public static partial class AS_Login
{
    static string Problem(Request.Failure kind, string text) =>
        kind == Request.Failure.Connection ? AS_ErrorHandling.CouldNotConnect : AS_ErrorHandling.HandleError(text);

    /// <summary>The message for screens that show the fault itself. It must contain "error", or the screen would take it for success.</summary>
    static string ProblemByName(Request.Failure kind, string text) =>
        kind == Request.Failure.Connection ? "error: " + text : AS_ErrorHandling.HandleError(text);

    // ---- login

    internal const string WrongPassword = "-3";

    public static Request SignIn(string username, string password, string? phpScriptsLocation = null) =>
        new(
            SignInEndpoints.SignIn,
            ("username", username),
            ("passwordHashed", AS_Methods.Hash(password)),
            ("passwordEncrypted", AesEncryption.Encrypt(password))
        )
        {
            Base = phpScriptsLocation,
            OnFailure = Problem,
        };

    internal static void TryToLogin(
        string username,
        string password,
        bool withAccountType,
        Action<string>? callback,
        string? phpScriptsLocation
    )
    {
        SignIn(username, password, phpScriptsLocation).Read(callback, Told);

        string Told(string reply) =>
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
            Base = phpScriptsLocation,
            OnFailure = Problem,
        }.Read(callback, AccountRow);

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
            Base = phpScriptsLocation,
            OnFailure = Problem,
        }.Read(callback, AccountRow);

    /// <summary>The reply's first row, whose second field is the account's id. Any other reply counts as a lost connection.</summary>
    static string AccountRow(string reply)
    {
        var row = reply.Split(Separators.Row, StringSplitOptions.RemoveEmptyEntries).FirstOrDefault("");
        return row.Split(Separators.Field, StringSplitOptions.RemoveEmptyEntries) is [_, var id, ..] && IsId(id)
            ? row
            : AS_ErrorHandling.CouldNotConnect;
    }

    static bool IsId(string text) => int.TryParse(text, NumberText.Culture, out _);

    // ---- linking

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
            Base = phpScriptsLocation,
            OnFailure = Problem,
        }.Text(callback);

    internal static void TryToConnectToOrdinary(AS_AccountInfo account, Action<string>? callback, string? phpScriptsLocation)
    {
        account["isactive"] = "FALSE";
        Field[] fields =
        [
            ("accid", account["id"]),
            .. new[] { "username", "password", "email", "displayname", "internalpass", "avatar" }.Select(name => (name, account[name])),
            ("requireEmailActivation", "true"),
        ];
        new Request(AccountEndpoints.GiveLogin, fields) { Base = phpScriptsLocation, OnFailure = LinkingProblem }.Read(callback, reply =>
            Request.Says(reply, "success") ? "OrdinaryLinkingSuccess" : AS_ErrorHandling.CouldNotConnect
        );
    }

    static string LinkingProblem(Request.Failure kind, string text) =>
        kind == Request.Failure.Connection ? AS_ErrorHandling.CouldNotConnect
        : Request.Says(text, "success") ? "OrdinaryLinkingSuccess"
        : Request.Says(text, "email") ? AS_ErrorHandling.TakenText("email")
        : Request.Says(text, "username") ? AS_ErrorHandling.TakenText("username")
        : AS_ErrorHandling.HandleError(text);

    // ---- registration and recovery

    internal static void TryToRegister(AS_AccountInfo account, string password, Action<string>? callback, string? phpScriptsLocation)
    {
        account["password"] = AesEncryption.Encrypt(password);
        account["isactive"] = "FALSE";
        var needsActivation = account["isactive"] != null ? "true" : "false";
        // a record that can't be serialised is sent as an empty text, which the server refuses
        new Request(
            SignInEndpoints.Register,
            ("newAccountInfo", AS_Methods.AccInfoToString(account, checkForOmmit: false)),
            ("requireEmailActivation", needsActivation)
        )
        {
            Base = phpScriptsLocation,
            OnFailure = Problem,
        }.Read(callback, Told);

        string Told(string reply) =>
            reply.Contains("FBMERGE") && reply.Split('*') is [_, var id, ..] ? $"_FBMERGE_,{id},{account["username"]}"
            : Request.Says(reply, "success") ? "New account registered successfully!"
            : "Error: Could not register new account";
    }

    internal static void TryToDownloadRegistrationForm(
        AS_AccountInfo registrationForm,
        Action<string>? callback,
        string? phpScriptsLocation
    ) =>
        new Request(SignInEndpoints.RegistrationForm)
        {
            Base = phpScriptsLocation,
            IsDownload = true,
            NamesFault = true,
            OnFailure = ProblemByName,
        }.Read(callback, reply =>
        {
            if (Request.Says(reply, "warning"))
                return AS_ErrorHandling.HandleError(reply);
            registrationForm.fields = AS_Methods.ToAccountInfo(reply).fields;
            return "Registration Form downloaded Successfully!";
        });

    internal static void TryToRecoverPassword(string email, Action<string>? callback, string? phpScriptsLocation) =>
        Recover(SignInEndpoints.ResetPassword, email, callback, phpScriptsLocation);

    internal static void TryToRecoverInternalPassword(string email, Action<string>? callback, string? phpScriptsLocation) =>
        Recover(SignInEndpoints.ResetInternalPassword, email, callback, phpScriptsLocation);

    static void Recover(Endpoint endpoint, string email, Action<string>? callback, string? phpScriptsLocation) =>
        new Request(endpoint, ("email", email))
        {
            Base = phpScriptsLocation,
            NamesFault = true,
            OnFailure = ProblemByName,
        }.Read(callback, reply =>
            Request.Says(reply, "success") ? "Emailed password reset link!" : "Error: Could not email password reset link"
        );

    // ---- the check before a record is sent

    /// <summary>Signs that a new user name can't hold; the last five are Arabic punctuation, × and ÷.</summary>
    public const string UnallowedInNames = ",/\\*+'\"=-&^%$#!`?><|،؛×÷؟";

    /// <summary>Looks through an account before it is registered or used for a login.</summary>
    public static bool CheckFields(AS_AccountInfo regInfo, bool isRegistering, out string errorMessage)
    {
        errorMessage = "";
        if (regInfo["email"] is { } typed)
            regInfo["email"] = typed.Trim();
        if (!AS_MySQLFieldHelper.CheckMySQLFields(regInfo.fields, ref errorMessage))
            return false;
        string name = regInfo["username"] ?? "",
            email = regInfo["email"] ?? "";
        errorMessage =
            regInfo["password"] == null || AS_Preferences.askUserForEmail && regInfo["email"] == null
                ? "Account info not set up correctly..! Missing fields..!"
            : isRegistering && name.Any(UnallowedInNames.Contains) ? "WeiredSymbols_Error"
            : !isRegistering && !PlainName().IsMatch(name) ? "Invalid username"
            : email != "" && !IsEmail(email) ? "Invalid email..!"
            : "";
        return errorMessage == "";
    }

    public static bool IsEmail(string text) =>
        EmailAddress.IsValid(text) && !text.Contains(Separators.RecordField) && !text.Contains(Separators.RecordValue);

    [GeneratedRegex(@"\A[a-zA-Z0-9_]+\z")]
    private static partial Regex PlainName();
}
