using static Vantoq.Common.Parts;

namespace Vantoq.App;

public enum AS_LoginState
{
    Idle,
    LoginPrompt,
    Registering,
    RecoverPassword,
    LoginSuccessful,
    NUM_STATES,
}

/// <summary>
/// The account system by itself, without a school around it: signing in, registering with whatever fields the server asks for, and forgotten passwords.
/// One panel is on show at a time.
/// </summary>
public sealed class AS_CanvasUI : Component
{
    public SceneObject loginParent = null!,
        registrationParent = null!,
        recoveryParent = null!,
        registrationFieldsContainer = null!;
    public InputField usernameField = Entry("username", "UserName"),
        passwordField = Entry("password", "Password"),
        recoveryField = Entry("email", "HelpEmail");

    /// <summary>The server's form, and what is typed into it.</summary>
    public readonly AS_AccountInfo accountInfo = new();
    public AS_AccountManagementGUI accountManagementGUI = null!;
    AS_MySQLField? passwordConfirm,
        emailConfirm;
    AS_LoginState _loginState;

    public static SceneObject Make()
    {
        var canvas = new AS_CanvasUI();
        var start = new SetDB();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [canvas, start],
            Children =
            [
                Header("AccountSystem", MainSceneGui.goToLoginScene),
                .. canvas.Panels(),
                LoadingCanvas(out start.CanvasForLoading),
            ],
        };
    }

    IEnumerable<SceneObject> Panels() =>
        [
            loginParent = Panel(
                usernameField,
                Password(passwordField),
                Line(),
                MainButton("LogIn", OnLoginRequested),
                QuietButton("ForgotPassword", OnRecoveryRequested),
                SecondButton("Register", OnRegistrationRequested)
            ),
            registrationParent = Panel(
                registrationFieldsContainer = new("Fields") { Components = [new Column { FitHeight = true, Spacing = (0, 20) }] },
                Line(),
                MainButton("RegisterNow", OnRegistrationSubmitted),
                SecondButton("Cancel", OnRegistrationCancelled)
            ),
            recoveryParent = Panel(
                Words("RecoveryText"),
                recoveryField,
                Line(),
                MainButton("Send", OnRecoverySubmitted),
                SecondButton("Cancel", OnRecoveryCancelled)
            ),
            AS_AccountManagementGUI.Make(out accountManagementGUI, OnLogoutRequested),
        ];

    internal static SceneObject Panel(params SceneObject[] parts)
    {
        var list = List("Panel").Placed(Place.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.Header)).Hide();
        list.Content.Add(Card(parts));
        return list;
    }

    static Text Line() => MessageLine().With(line => line.Name = "GUI Message");

    protected override void Start() => loginState = AS_LoginState.LoginPrompt;

    // ---- which panel is on show

    public AS_LoginState loginState
    {
        get => _loginState;
        set
        {
            if (value == _loginState)
                return;
            _loginState = value;
            foreach (var panel in new[] { loginParent, registrationParent, recoveryParent })
                panel.Active = panel == OnShow;
            accountManagementGUI.Object.Active = value == AS_LoginState.LoginSuccessful;
            Say("");
        }
    }
    SceneObject? OnShow =>
        loginState switch
        {
            AS_LoginState.LoginPrompt => loginParent,
            AS_LoginState.Registering => registrationParent,
            AS_LoginState.RecoverPassword => recoveryParent,
            _ => null,
        };

    void Say(string term, bool isGood = false) => OnShow?.Find<MessageLine>()?.Show(term, isGood);

    // ---- signing in

    public void OnLoginRequested() =>
        AS_MySQLFieldMethods.TryToLogin(usernameField.Value.Trim(), passwordField.Value, accType: "", LoginAttempted);

    public void OnLogoutRequested() => loginState = AS_LoginState.LoginPrompt;

    void LoginAttempted(string reply)
    {
        if (AS_ErrorHandling.IsAnError(reply))
            Fail(reply);
        else
            OnSuccessfulLogin(int.Parse(reply.Split('!')[0], NumberText.Culture));
    }

    public void OnSuccessfulLogin(int id)
    {
        loginState = AS_LoginState.LoginSuccessful;
        accountManagementGUI.Init(id);
    }

    // ---- registering

    public void OnRegistrationRequested()
    {
        AS_MySQLFieldMethods.TryToDownloadRegistrationForm(accountInfo, RegistrationFormDownloaded);
        Say("Loading", isGood: true);
    }

    public void OnRegistrationCancelled() => loginState = AS_LoginState.LoginPrompt;

    void RegistrationFormDownloaded(string reply)
    {
        if (AS_ErrorHandling.IsAnError(reply))
        {
            Fail(reply);
            return;
        }
        PopulateRegistrationGroup();
        loginState = AS_LoginState.Registering;
        Say("Please fill in the required fields.", isGood: true);
    }

    /// <summary>A row for each field that people fill in themselves; password and address are typed twice.</summary>
    void PopulateRegistrationGroup()
    {
        registrationFieldsContainer.DestroyChildren();
        passwordConfirm = emailConfirm = null;
        foreach (var field in accountInfo.fields.Where(field => field.name.ToLowerInvariant() is not ("id" or "custominfo" or "isactive")))
        {
            CreateInputField(field);
            if (Has("username"))
                registrationFieldsContainer.Add(Words("RequiredFields", Sizes.SmallText, Colours.Faint, align: Side.AtStart));
            if (Has("password"))
                CreateInputField(passwordConfirm = field with { name = "Confirm Password" });
            else if (Has("email"))
                CreateInputField(emailConfirm = field with { name = "Confirm Email" });
            bool Has(string name) => field.name.Contains(name, StringComparison.OrdinalIgnoreCase);
        }
    }

    void CreateInputField(AS_MySQLField field) => registrationFieldsContainer.Add(AS_InputField.Make(field));

    public void OnRegistrationSubmitted()
    {
        var account = new AS_AccountInfo { fields = accountInfo.fields.ConvertAll(field => field with { }) }; // a copy, as sending encrypts the password in it
        if (!AS_Login.CheckFields(account, isRegistering: false, out var problem))
            Say(problem);
        else if (passwordConfirm != null && passwordConfirm.stringValue != account["password"])
            Say("ChangePassword_NotMatch");
        else if (emailConfirm != null && emailConfirm.stringValue.Trim() != account["email"])
            Say("EmailsDiffer");
        else
        {
            Say("Attempting to Register..", isGood: true);
            AS_MySQLFieldMethods.TryToRegister(account, BackToLogin);
        }
    }

    // ---- forgotten passwords

    public void OnRecoveryRequested() => loginState = AS_LoginState.RecoverPassword;

    public void OnRecoveryCancelled() => loginState = AS_LoginState.LoginPrompt;

    public void OnRecoverySubmitted()
    {
        AS_MySQLFieldMethods.TryToRecoverPassword(recoveryField.Value.Trim(), BackToLogin);
        Say("Processing your request..", isGood: true);
    }

    void BackToLogin(string reply)
    {
        if (AS_ErrorHandling.IsAnError(reply))
        {
            Fail(reply);
            return;
        }
        loginState = AS_LoginState.LoginPrompt;
        Say(reply, isGood: true);
    }

    void Fail(string reply)
    {
        AS_Methods.Log(nameof(AS_CanvasUI), LogLevel.Warning, reply);
        Say(Terms.TryGet(reply) != null ? reply : reply.Replace("Error: ", ""));
    }
}
