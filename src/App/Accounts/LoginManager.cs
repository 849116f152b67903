namespace Vantoq.App;

/// <summary>Signs people in with what they type, or with what the program remembers. LoginManager.Home.cs has what follows an accepted login.</summary>
public sealed partial class LoginManager : Component
{
    public static AS_AccountInfo accountInfo => SignedIn.Account;

    public InputField usernameFieldArabic = null!,
        passwordField = null!;
    public Text guiMessageText = null!;
    public ErrorProvider panel = null!;
    public VersionReq versionReq = null!;
    public FontBundleDownloadMgr fontBundleDownloadMgr = null!;
    string username = "",
        password = "";

    /// <summary>The password that the program knows for the name in the form. It isn't in the form itself, where the next user could look at it.</summary>
    string remembered = "";

    /// <summary>Whether this screen was made with the switch for remembering passwords.</summary>
    readonly bool offersToRemember = RememberMe.IsAllowed;

    /// <summary>What stood in the form when the language was changed, which shows the scene anew.</summary>
    static (string Name, string Password, string Remembered)? typed;

    /// <summary>Somebody has seen the login on this computer.</summary>
    internal static bool HasBeenHere => Preferences.Has(FirstTime);
    const string FirstTime = "firsttime";

    protected override void Shown() => Language.Changed += KeepTyped;

    protected override void Hidden() => Language.Changed -= KeepTyped;

    void KeepTyped() =>
        typed = usernameFieldArabic.Value + passwordField.Value == "" ? null : (usernameFieldArabic.Value, passwordField.Value, remembered);

    protected override void Wake() => SignedIn.IsAtChildsHome = false;

    protected override void Start()
    {
        panel.GivenUp = GiveUp;
        if (!HasBeenHere)
        {
            // a data folder that came with a new computer's set-up can hold somebody else's login
            LastLogin.Delete();
            Preferences.Set(FirstTime, "yes");
        }
        if (!RememberMe.IsAllowed)
            ForgetAll();
        usernameFieldArabic.Edited.Add(() => Know("")); // the remembered password belongs to the name that stood there before
        fillFieldsWithLogindata(typed?.Name ?? "", typed?.Remembered ?? "");
        passwordField.Value = typed?.Password ?? "";
        fontBundleDownloadMgr.CheckUpdateBeforeRememberMeLogin();
    }

    /// <summary>Says why somebody was signed out. The message disappears after a while, so it waits until the server has answered.</summary>
    protected override void Frame()
    {
        if (MyAccountSettings.WhyLeft == "" || panel.Object.Active)
            return;
        Say(MyAccountSettings.WhyLeft);
        MyAccountSettings.WhyLeft = "";
    }

    void Say(string term) => guiMessageText.Need<MessageLine>().Show(term);

    // ---- what is remembered

    /// <summary>Signs somebody in to an account of the demonstration.</summary>
    public static void VisitAs(string userName, string password)
    {
        visitor = (userName, password);
        Screens.Open(Screens.SignIn);
    }

    static (string Name, string Password)? visitor;

    /// <summary>Logs in who was logged in last. After a logout the fields are filled, and the user decides.</summary>
    public void rememberMeLogin()
    {
        // the settings file could be read only after this screen was made, and forbids remembering passwords
        if (offersToRemember && !RememberMe.IsAllowed)
        {
            Screens.Open(Screens.SignIn);
            return;
        }
        if (visitor is var (visiting, key))
        {
            visitor = null;
            fillFieldsWithLogindata(visiting, key);
            OnLoginRequested();
            return;
        }
        if (typed != null)
        {
            typed = null;
            return;
        }
        if (LastLogin.Provider is var (service, id))
        {
            Session.Resume(LastLogin.Password);
            SignInThrough(service, id);
            return;
        }
        if (!LastLogin.IsKept)
            return;
        var (name, pass) = (LastLogin.Name, LastLogin.Password);
        if (LastLogin.IsRepeated && (name == "" || pass == "") && LocalLoginManager.GetLatestLogin() is { } latest)
            (name, pass) = (latest.userName, latest.password);
        fillFieldsWithLogindata(name, pass);
        if (LastLogin.IsRepeated && name != "" && pass != "")
            OnLoginRequested();
    }

    /// <summary>Fills the form. With a password, Enter signs in at once; somebody else just types over the name.</summary>
    public void fillFieldsWithLogindata(string userName, string password)
    {
        (usernameFieldArabic.Value, passwordField.Value) = (userName, "");
        Know(password);
        (userName != "" && password == "" ? passwordField : usernameFieldArabic).TakeFocus();
    }

    void Know(string password)
    {
        remembered = password;
        passwordField.Hint = Localised.Words(password == "" ? "Password" : "PasswordRemembered");
    }

    string Password => passwordField.Value == "" ? remembered : passwordField.Value;

    public void openSavedLoginsPopup() => Popup.Show(SavedAccountsLoginPopupMgr.Make(this));

    public void openRegistration() => RegManager.Open(this);

    /// <summary>Fills the form for a new account, so that only the button is left to press. On computers that many people use the password stays out of it.</summary>
    internal void Welcome(string userName, string password)
    {
        fillFieldsWithLogindata(userName, RememberMe.IsAllowed ? password : "");
        guiMessageText.Need<MessageLine>().Show("New account registered successfully!", isGood: true);
    }

    public void sendNotification() => AS_MySQLFieldMethods.sendNotification(FirebaseNotification.AskAtOnce);

    public void openRecovery() => Popup.Show(PasswordRecovery.Make());

    static void ForgetAll()
    {
        LastLogin.Delete();
        if (LocalLoginManager.GetSavedLoginsCount() > 0)
            LocalLoginManager.AddToSavedLogins([]);
    }

    /// <summary>Takes an account off this computer's list, and out of the form.</summary>
    internal void Forget(string userName)
    {
        LocalLoginManager.Remove(userName);
        if (LastLogin.Name == userName)
            LastLogin.Delete();
        if (usernameFieldArabic.Value == userName)
            fillFieldsWithLogindata("", "");
    }

    /// <summary>The account has another name or password now. What this computer remembers of it goes on working.</summary>
    /// <param name="password">Empty if it hasn't changed.</param>
    internal static void Relearn(string id, string userName, string password)
    {
        if (password == "")
            Session.SignInAgainAs(userName);
        else
            Session.SignInAgainWith(AS_Login.SignIn(userName, password));
        LocalLoginManager.UpdateLoginData(id, RememberMe.remember ? password : "", userName);
        if (!RememberMe.remember)
            return;
        // a family that has signed in through Facebook or Apple does so again
        if (password != "" || LastLogin.Provider == null)
            LastLogin.Keep(userName, password == "" ? LastLogin.Password : password);
    }

    /// <summary>The account is gone, and nobody is to sign in with it again.</summary>
    internal static void ForgetLogin()
    {
        LocalLoginManager.Remove(SignedIn.Account["username"] ?? "");
        LastLogin.Delete();
        MyAccountSettings.LogOut("AccountDeleted");
    }

    // ---- the login

    /// <summary>The login button: checks the version once more, then signs in.</summary>
    public void Enter()
    {
        if (usernameFieldArabic.Value.Trim() == "")
            Ask(usernameFieldArabic, "fullData");
        else if (Password == "")
            Ask(passwordField, "fullData");
        else
            fontBundleDownloadMgr.CheckUpdateBeforeLogin();
    }

    /// <summary>Enter in the field for the name: signs in, or goes to the password if there is none yet.</summary>
    public void GoOnFromName()
    {
        if (Password == "")
            passwordField.TakeFocus();
        else
            Enter();
    }

    void Ask(InputField field, string term)
    {
        Say(term);
        field.TakeFocus();
    }

    public void OnLoginRequested()
    {
        (username, password) = (usernameFieldArabic.Value.Trim(), Password);
        panel.Send(
            callback => AS_MySQLFieldMethods.TryToLogin(username, password, accType: "", reply => Hear(reply, callback)),
            LoginAttempted
        );

        void Hear(string reply, Action<string> callback)
        {
            if (!AS_ErrorHandling.IsAnError(reply) || reply == AS_ErrorHandling.CouldNotConnect || Refusals.IsOne(reply))
                callback(reply);
            else
                Refused(reply);
        }
    }

    /// <summary>The user has given up waiting: a late answer signs nobody in. Where passwords aren't remembered, the form is emptied for the next user.</summary>
    void GiveUp()
    {
        SignedIn.Forget();
        versionReq.callbackForFontBundle = null;
        if (!RememberMe.remember)
            fillFieldsWithLogindata("", "");
    }

    /// <summary>A wrong name or password is told on the form itself, where it can be mended.</summary>
    void Refused(string reply)
    {
        panel.Object.Active = false;
        Know(""); // the remembered password may have been changed elsewhere
        var isGone = reply == "Error: Invalid Username";
        if (isGone)
            LocalLoginManager.Remove(username);
        Ask(isGone ? usernameFieldArabic : passwordField, Terms.TryGet(reply) != null ? reply : reply.Replace("Error: ", ""));
    }

    /// <summary>Fields of the reply: 0 id, 1 account type, 2 school's id, 3 name and 4 logo, 5 a teacher's own id and 6 grade for practising.</summary>
    void LoginAttempted(string reply)
    {
        var fields = reply.Replace(Separators.Joiner, "").Split('!');
        if (fields.Length < 3)
        {
            Trouble("LoginAttempted", "data = " + string.Join('|', fields));
            return;
        }
        string At(int field) => fields.ElementAtOrDefault(field) ?? "";
        SignedIn.Forget();
        typed = null;
        SignedIn.TypeNumber = At(1);
        (SignedIn.SchoolId, SignedIn.SchoolName, SignedIn.SchoolLogo) = (At(2), At(3), At(4));
        // not only pupils practise: teachers and others try lessons out
        if (SignedIn.IsTeacher)
            (SignedIn.PupilId, SignedIn.Grade) = (At(5), At(6));
        else if (!SignedIn.IsPupil)
            SignedIn.PupilId = At(0);
        if (SignedIn.IsPupil)
            tryToDownloadChildInfo(At(0));
        else
            tryToDownloadAccountInfo(int.Parse(At(0), NumberText.Culture));
    }

    /// <summary>Reports a fault that the user can't do anything about.</summary>
    void Trouble(string function, string text)
    {
        panel.Object.Active = false;
        Say("Please Contact Us");
        Support.Report("Login Problem", function, null, text, username);
    }
}
