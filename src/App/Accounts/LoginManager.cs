namespace Vantoq.App;

/// <summary>Signs people in with what they type, or with what the program remembers. What comes after that stands in the other file.</summary>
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

    /// <summary>So the screen was made.</summary>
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
        usernameFieldArabic.Edited.Add(() => Know("")); // it was another one's
        fillFieldsWithLogindata(typed?.Name ?? "", typed?.Remembered ?? "");
        passwordField.Value = typed?.Password ?? "";
        fontBundleDownloadMgr.CheckUpdateBeforeRememberMeLogin();
    }

    /// <summary>Why somebody was led here is said once nobody waits for the server any more, as the line empties itself after a while.</summary>
    protected override void Frame()
    {
        if (MyAccountSettings.WhyLeft == "" || panel.Object.Active)
            return;
        Say(MyAccountSettings.WhyLeft);
        MyAccountSettings.WhyLeft = "";
    }

    void Say(string term) => guiMessageText.Need<MessageLine>().Show(term);

    // ---- what is remembered

    /// <summary>Signs somebody in who only looks around.</summary>
    public static void VisitAs(string userName, string password)
    {
        visitor = (userName, password);
        Screens.Open(Screens.SignIn);
    }

    static (string Name, string Password)? visitor;

    /// <summary>Logs in who was logged in last. After a logout the fields are filled, and the user decides.</summary>
    public void rememberMeLogin()
    {
        // the school's settings could be read only meanwhile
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
        if (LastLogin.Outside is var (service, id))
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

    /// <summary>The next user types over the name; who is named goes on with Enter.</summary>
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

    /// <summary>Whoever has just made an account only presses the button. On computers that many people use somebody else could.</summary>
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

    /// <summary>This computer offers the account no longer.</summary>
    internal void Forget(string userName)
    {
        LocalLoginManager.Remove(userName);
        if (LastLogin.Name == userName)
            LastLogin.Delete();
        if (usernameFieldArabic.Value == userName)
            fillFieldsWithLogindata("", "");
    }

    /// <summary>The account has another name or password now. What this computer remembers of it goes on working.</summary>
    /// <param name="password">Empty for one that stays.</param>
    internal static void Relearn(string id, string userName, string password)
    {
        if (password == "")
            Session.SignInAgainAs(userName);
        else
            Session.SignInAgainWith(AS_Login.SignIn(userName, password));
        LocalLoginManager.UpdateLoginData(id, RememberMe.remember ? password : "", userName);
        if (!RememberMe.remember)
            return;
        // who has come through another service comes that way again
        if (password != "" || LastLogin.Outside == null)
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

    /// <summary>The login button: once more through the version gate, then in.</summary>
    public void Enter()
    {
        if (usernameFieldArabic.Value.Trim() == "")
            Ask(usernameFieldArabic, "fullData");
        else if (Password == "")
            Ask(passwordField, "fullData");
        else
            fontBundleDownloadMgr.CheckUpdateBeforeLogin();
    }

    /// <summary>Who has a password in the form needs no way to it.</summary>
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
        panel.Send(told => AS_MySQLFieldMethods.TryToLogin(username, password, accType: "", reply => Hear(reply, told)), LoginAttempted);

        void Hear(string reply, Action<string> told)
        {
            if (!AS_ErrorHandling.IsAnError(reply) || reply == AS_ErrorHandling.CouldNotConnect || Refusals.IsOne(reply))
                told(reply);
            else
                Refused(reply);
        }
    }

    /// <summary>Whoever doesn't wait isn't signed in later. Where nobody is to be remembered, the next one finds an empty form.</summary>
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
        Know(""); // it has been changed elsewhere, say
        var isGone = reply == "Error: Invalid Username";
        if (isGone)
            LocalLoginManager.Remove(username);
        Ask(isGone ? usernameFieldArabic : passwordField, Terms.TryGet(reply) != null ? reply : reply.Replace("Error: ", ""));
    }

    /// <summary>0 id, 1 account type, 2 school's id, 3 name and 4 logo, 5 a teacher's own id and 6 grade for practising.</summary>
    void LoginAttempted(string reply)
    {
        var fields = reply.Split('!');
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
        // whoever is no pupil may practise, too, to try something out
        if (SignedIn.IsTeacher)
            (SignedIn.PupilId, SignedIn.Grade) = (At(5), At(6));
        else if (!SignedIn.IsPupil)
            SignedIn.PupilId = At(0);
        if (SignedIn.IsPupil)
            tryToDownloadChildInfo(At(0));
        else
            tryToDownloadAccountInfo(int.Parse(At(0), NumberText.Culture));
    }

    /// <summary>Tells the makers what no user can mend.</summary>
    void Trouble(string function, string text)
    {
        panel.Object.Active = false;
        Say("Please Contact Us");
        SupportNotes.Report("Login Problem", function, null, text, username);
    }
}
