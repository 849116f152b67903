namespace Vantoq.App;

/// <summary>
/// Signs users in with the login form or a saved login. LoginManager.Home.cs has what follows after the server has accepted a login.
/// </summary>
public sealed partial class LoginManager : Component
{
    public static AS_AccountInfo accountInfo => CurrentUser.Account;

    /// <summary>The fields of the login form. User names can have Arabic or Latin letters.</summary>
    public InputField usernameFieldArabic = null!,
        passwordField = null!;
    public Text guiMessageText = null!;
    public ErrorProvider panel = null!;
    public VersionReq versionReq = null!;
    public FontBundleDownloadMgr fontBundleDownloadMgr = null!;

    /// <summary>The user name and the password that were sent with the current login.</summary>
    string username = "",
        password = "";

    /// <summary>
    /// The saved password for the user name in the form. The form's password field stays empty, so that nobody else can make the password visible.
    /// </summary>
    string rememberedPassword = "";

    /// <summary>Whether passwords could be remembered when this screen was created.</summary>
    readonly bool allowedRememberingAtStart = RememberMe.IsAllowed;

    /// <summary>The form's values when the language was changed. The scene is then loaded again, and the values are put back into the form.</summary>
    static (string UserName, string PasswordToSend, string RememberedPassword)? typedForm;

    /// <summary>Whether the login screen has been opened on this computer before.</summary>
    internal static bool HasOpenedLoginBefore => Preferences.Has(OpenedBeforeKey);
    const string OpenedBeforeKey = "firsttime";

    protected override void OnShown() => Language.Changed += SaveTypedForm;

    protected override void OnHidden() => Language.Changed -= SaveTypedForm;

    void SaveTypedForm() =>
        typedForm =
            usernameFieldArabic.Value + passwordField.Value == ""
                ? null
                : (usernameFieldArabic.Value, passwordField.Value, rememberedPassword);

    protected override void OnWake() => CurrentUser.IsViewingChild = false;

    protected override void OnStart()
    {
        panel.OnRequestCancelled = CancelLogin;
        if (!HasOpenedLoginBefore)
        {
            // nobody can have signed in on this computer yet, so a saved login came with the data folder, and is somebody else's
            LastLogin.Delete();
            Preferences.Set(OpenedBeforeKey, "yes");
        }
        if (!RememberMe.IsAllowed)
            ForgetAllLogins();
        usernameFieldArabic.TextChanged.Add(() => SetRememberedPassword("")); // the saved password belongs to the previous user name
        fillFieldsWithLogindata(typedForm?.UserName ?? "", typedForm?.RememberedPassword ?? "");
        passwordField.Value = typedForm?.PasswordToSend ?? "";
        fontBundleDownloadMgr.CheckUpdateBeforeRememberMeLogin();
    }

    /// <summary>
    /// Shows why the user was signed out. Waits until the loading panel has closed, because the message disappears after some seconds.
    /// </summary>
    protected override void OnFrame()
    {
        if (MyAccountSettings.LogoutReasonTerm == "" || panel.Owner.Active)
            return;
        ShowMessage(MyAccountSettings.LogoutReasonTerm);
        MyAccountSettings.LogoutReasonTerm = "";
    }

    void ShowMessage(string term) => guiMessageText.GetRequired<MessageLine>().Show(term);

    // ---- saved logins

    /// <summary>Opens the login screen, and signs in there with an account of the demonstration.</summary>
    public static void SignInToDemonstration(string userName, string password)
    {
        demonstrationLogin = (userName, password);
        Screens.Open(Screens.SignIn);
    }

    static (string UserName, string Password)? demonstrationLogin;

    /// <summary>Signs in automatically with the last login. If the user has signed out since, only fills the form.</summary>
    public void rememberMeLogin()
    {
        // creates this screen again, because settings that were read meanwhile forbid remembering passwords
        if (allowedRememberingAtStart && !RememberMe.IsAllowed)
        {
            Screens.Open(Screens.SignIn);
            return;
        }
        if (demonstrationLogin is var (demonstrationUser, demonstrationPassword))
        {
            demonstrationLogin = null;
            fillFieldsWithLogindata(demonstrationUser, demonstrationPassword);
            OnLoginRequested();
            return;
        }
        if (typedForm != null)
        {
            typedForm = null;
            return;
        }
        if (LastLogin.Provider is var (provider, providerUserId))
        {
            // for a login through Facebook or Apple, the session's token is saved instead of a password
            Session.Resume(LastLogin.Password);
            SignInWithProvider(provider, providerUserId);
            return;
        }
        if (!LastLogin.IsSavedWithPassword)
            return;
        var (name, pass) = (LastLogin.UserName, LastLogin.Password);
        if (LastLogin.IsAutomatic && (name == "" || pass == "") && LocalLoginManager.GetLatestLogin() is { } latestLogin)
            (name, pass) = (latestLogin.userName, latestLogin.password);
        fillFieldsWithLogindata(name, pass);
        if (LastLogin.IsAutomatic && name != "" && pass != "")
            OnLoginRequested();
    }

    /// <summary>
    /// Fills in a user name, and keeps the password for it. The focus goes to the password's field if only the password is missing.
    /// </summary>
    public void fillFieldsWithLogindata(string userName, string password)
    {
        (usernameFieldArabic.Value, passwordField.Value) = (userName, "");
        SetRememberedPassword(password);
        (userName != "" && password == "" ? passwordField : usernameFieldArabic).RequestFocus();
    }

    void SetRememberedPassword(string password)
    {
        rememberedPassword = password;
        passwordField.Placeholder = TextLocaliser.Translate(password == "" ? "Password" : "PasswordRemembered");
    }

    string PasswordToSend => passwordField.Value == "" ? rememberedPassword : passwordField.Value;

    public void openSavedLoginsPopup() => Popup.Show(SavedAccountsLoginPopupMgr.Create(this));

    public void openRegistration() => RegManager.Open(this);

    /// <summary>
    /// Fills the form with a new account, so that the user only has to press the button. The password is left out if passwords can't be remembered on
    /// this computer.
    /// </summary>
    internal void FillWithNewAccount(string userName, string password)
    {
        fillFieldsWithLogindata(userName, RememberMe.IsAllowed ? password : "");
        guiMessageText.GetRequired<MessageLine>().Show("New account registered successfully!", isSuccess: true);
    }

    /// <summary>Asks the server to send its waiting notifications, and then requests the pupil's notifications at once.</summary>
    public void sendNotification() => AS_MySQLFieldMethods.sendNotification(FirebaseNotification.RequestNow);

    public void openRecovery() => Popup.Show(PasswordRecovery.CreatePopup());

    static void ForgetAllLogins()
    {
        LastLogin.Delete();
        if (LocalLoginManager.GetSavedLoginsCount() > 0)
            LocalLoginManager.AddToSavedLogins([]);
    }

    /// <summary>Removes an account from this computer's saved logins, and from the form.</summary>
    internal void ForgetAccount(string userName)
    {
        LocalLoginManager.Remove(userName);
        if (LastLogin.UserName == userName)
            LastLogin.Delete();
        if (usernameFieldArabic.Value == userName)
            fillFieldsWithLogindata("", "");
    }

    /// <summary>Updates the session and the saved login after the account's user name or password has changed.</summary>
    /// <param name="password">The new password, or an empty text if it hasn't changed.</param>
    internal static void UpdateRememberedLogin(string id, string userName, string password)
    {
        if (password == "")
            Session.ReplaceUserName(userName);
        else
            Session.ReplaceSignInRequest(AS_Login.CreateSignInRequest(userName, password));
        LocalLoginManager.UpdateLoginData(id, RememberMe.remember ? password : "", userName);
        if (!RememberMe.remember)
            return;
        // a saved login through Facebook or Apple stays, unless the family has just set a password
        if (password != "" || LastLogin.Provider == null)
            LastLogin.Save(userName, password == "" ? LastLogin.Password : password);
    }

    /// <summary>Deletes the saved login of an account that was deleted, and signs the user out.</summary>
    internal static void ForgetDeletedAccount()
    {
        LocalLoginManager.Remove(CurrentUser.Account["username"] ?? "");
        LastLogin.Delete();
        MyAccountSettings.LogOut("AccountDeleted");
    }

    // ---- the login

    /// <summary>Runs when the login button is pressed. Checks the version again, and then signs in.</summary>
    public void CheckFormAndSignIn()
    {
        if (usernameFieldArabic.Value.Trim() == "")
            ShowMessageAndFocus(usernameFieldArabic, "fullData");
        else if (PasswordToSend == "")
            ShowMessageAndFocus(passwordField, "fullData");
        else
            fontBundleDownloadMgr.CheckUpdateBeforeLogin();
    }

    /// <summary>Runs when the user presses Enter in the field for the user name. Signs in, or moves to the password if it is missing.</summary>
    public void OnNameEntered()
    {
        if (PasswordToSend == "")
            passwordField.RequestFocus();
        else
            CheckFormAndSignIn();
    }

    void ShowMessageAndFocus(InputField field, string term)
    {
        ShowMessage(term);
        field.RequestFocus();
    }

    public void OnLoginRequested()
    {
        (username, password) = (usernameFieldArabic.Value.Trim(), PasswordToSend);
        panel.Send(
            callback => AS_MySQLFieldMethods.TryToLogin(username, password, accType: "", reply => HandleReply(reply, callback)),
            LoginAttempted
        );

        void HandleReply(string reply, Action<string> callback)
        {
            if (!AS_ErrorHandling.IsAnError(reply) || reply == AS_ErrorHandling.CouldNotConnect || RefusalTexts.IsRefusal(reply))
                callback(reply);
            else
                ShowRefusal(reply);
        }
    }

    /// <summary>
    /// Runs when the user cancels a request, so that a late reply signs nobody in. If passwords aren't remembered, the form is cleared for the next
    /// user.
    /// </summary>
    void CancelLogin()
    {
        CurrentUser.Clear();
        versionReq.callbackForFontBundle = null;
        if (!RememberMe.remember)
            fillFieldsWithLogindata("", "");
    }

    /// <summary>Shows in the form why the server has refused the login, such as a wrong password, so that the user can correct the form.</summary>
    void ShowRefusal(string reply)
    {
        panel.Owner.Active = false;
        SetRememberedPassword(""); // the saved password may be outdated, because it was changed on another computer
        var isUnknownUser = reply == "Error: Invalid Username";
        if (isUnknownUser)
            LocalLoginManager.Remove(username);
        ShowMessageAndFocus(
            isUnknownUser ? usernameFieldArabic : passwordField,
            Terms.TryGet(reply) != null ? reply : reply.Replace("Error: ", "")
        );
    }

    /// <summary>
    /// Reads the reply to a login. Fields: 0 account's id, 1 account type, 2 to 4 school's id, name and logo. For teachers also: 5 the pupil's id and
    /// 6 the grade with which they practise.
    /// </summary>
    void LoginAttempted(string reply)
    {
        var fields = reply.Replace(Separators.WordJoiner, "").Split('!');
        if (fields.Length < 3)
        {
            ReportLoginFailure("LoginAttempted", "data = " + string.Join('|', fields));
            return;
        }
        string FieldAt(int field) => fields.ElementAtOrDefault(field) ?? "";
        CurrentUser.Clear();
        typedForm = null;
        CurrentUser.AccountTypeNumber = FieldAt(1);
        (CurrentUser.SchoolId, CurrentUser.SchoolName, CurrentUser.SchoolLogo) = (FieldAt(2), FieldAt(3), FieldAt(4));
        // users who aren't pupils can also practise, and need a pupil's id for that
        if (CurrentUser.IsTeacher)
            (CurrentUser.PupilId, CurrentUser.Grade) = (FieldAt(5), FieldAt(6));
        else if (!CurrentUser.IsPupil)
            CurrentUser.PupilId = FieldAt(0);
        if (CurrentUser.IsPupil)
            tryToDownloadChildInfo(FieldAt(0));
        else
            tryToDownloadAccountInfo(int.Parse(FieldAt(0), NumberText.Culture));
    }

    /// <summary>Shows a general error message, and reports the details to the support.</summary>
    void ReportLoginFailure(string function, string details)
    {
        panel.Owner.Active = false;
        ShowMessage("Please Contact Us");
        Support.Report("Login Problem", function, null, details, username);
    }
}
