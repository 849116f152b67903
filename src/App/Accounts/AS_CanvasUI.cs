/*
 * Works as a small state machine: setting loginState shows the panel of that state and clears its
 * message. The buttons either set the state or send a request through AS_MySQLFieldMethods, whose
 * callback checks the reply for an error before it moves on. Messages go to the panel that is
 * visible at that moment, so a method that changes the state must do so before it shows its
 * message. The inputs of the registration form write directly into the fields of accountInfo, and
 * submitting sends a copy of them.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

public enum AS_LoginState
{
    /// <summary>
    /// Must stay the first value, since _loginState starts with it. OnStart's change to LoginPrompt
    /// then counts as a change; if both were equal, the setter would return early and the login
    /// panel would stay hidden.
    /// </summary>
    Idle,
    LoginPrompt,
    Registering,
    RecoverPassword,
    LoginSuccessful,
    NUM_STATES,
}

/// <summary>
/// A tool for trying out accounts apart from the rest of the program. It has panels for signing in, for registering with the fields that the server
/// requires, and for recovering passwords. Only one panel is visible at a time.
/// </summary>
public sealed class AS_CanvasUI : Component
{
    public SceneObject loginParent = null!,
        registrationParent = null!,
        recoveryParent = null!,
        registrationFieldsContainer = null!;
    public InputField usernameField = TextInput("username", "UserName"),
        passwordField = TextInput("password", "Password"),
        recoveryField = TextInput("email", "HelpEmail");

    /// <summary>The fields of the registration form, with the values that the user has typed.</summary>
    public readonly AS_AccountInfo accountInfo = new();
    public AS_AccountManagementGUI accountManagementGUI = null!;
    /// <summary>
    /// The second typing of password and e-mail address. They stay null if the server's form has no
    /// such field, and the comparison is then skipped.
    /// </summary>
    AS_MySQLField? passwordConfirm,
        emailConfirm;
    AS_LoginState _loginState;

    public static SceneObject Create()
    {
        var loginCanvas = new AS_CanvasUI();
        var setDB = new SetDB();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [loginCanvas, setDB],
            Children =
            [
                Header("AccountSystem", MainSceneGui.goToLoginScene),
                .. loginCanvas.CreatePanels(),
                ScreenLoadingPanel(out setDB.CanvasForLoading),
            ],
        };
    }

    IEnumerable<SceneObject> CreatePanels() =>
        [
            loginParent = CreatePanel(
                usernameField,
                PasswordInput(passwordField),
                CreateMessageLine(),
                PrimaryButton("LogIn", OnLoginRequested),
                TextButton("ForgotPassword", OnRecoveryRequested),
                SecondaryButton("Register", OnRegistrationRequested)
            ),
            registrationParent = CreatePanel(
                registrationFieldsContainer = new("Fields")
                {
                    Components = [new Column { FitsHeightToChildren = true, Spacing = (0, 20) }],
                },
                CreateMessageLine(),
                PrimaryButton("RegisterNow", OnRegistrationSubmitted),
                SecondaryButton("Cancel", OnRegistrationCancelled)
            ),
            recoveryParent = CreatePanel(
                TranslatedText("RecoveryText"),
                recoveryField,
                CreateMessageLine(),
                PrimaryButton("Send", OnRecoverySubmitted),
                SecondaryButton("Cancel", OnRecoveryCancelled)
            ),
            AS_AccountManagementGUI.Create(out accountManagementGUI, OnLogoutRequested),
        ];

    internal static SceneObject CreatePanel(params SceneObject[] widgets)
    {
        // Panels start hidden, and only the setter of loginState shows them. The widgets go into
        // the list's Content, while the list itself is returned, so that switching it on or off
        // affects the whole panel.
        var scrollView = ScrollableList("Panel").WithPlacement(Placement.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.HeaderHeight)).Hide();
        scrollView.Content.Add(Card(widgets));
        return scrollView;
    }

    static Text CreateMessageLine() => MessageLine().Configure(text => text.Name = "GUI Message");

    protected override void OnStart() => loginState = AS_LoginState.LoginPrompt;

    // ---- the visible panel

    public AS_LoginState loginState
    {
        get => _loginState;
        set
        {
            // Setting the same state again changes nothing and leaves the current message in
            // place.
            if (value == _loginState)
                return;
            // Has to be stored before the loop, because VisiblePanel reads it. For LoginSuccessful
            // VisiblePanel is null, so all three panels are hidden and only the account's panel
            // appears.
            _loginState = value;
            foreach (var panel in new[] { loginParent, registrationParent, recoveryParent })
                panel.Active = panel == VisiblePanel;
            accountManagementGUI.Owner.Active = value == AS_LoginState.LoginSuccessful;
            // Removes what an earlier visit left in the panel, for example "Attempting to
            // Register..".
            ShowMessage("");
        }
    }
    SceneObject? VisiblePanel =>
        loginState switch
        {
            AS_LoginState.LoginPrompt => loginParent,
            AS_LoginState.Registering => registrationParent,
            AS_LoginState.RecoverPassword => recoveryParent,
            _ => null,
        };

    /// <summary>
    /// Does nothing while no panel with a message line belongs to the state, as after signing in.
    /// </summary>
    void ShowMessage(string term, bool isSuccess = false) => VisiblePanel?.Find<MessageLine>()?.Show(term, isSuccess);

    // ---- signing in

    public void OnLoginRequested() =>
        AS_MySQLFieldMethods.TryToLogin(usernameField.Value.Trim(), passwordField.Value, accType: "", LoginAttempted);

    public void OnLogoutRequested() => loginState = AS_LoginState.LoginPrompt;

    /// <summary>
    /// A reply that is no error must begin with the account's id, up to the first "!" if there is
    /// one: "27!x" gives 27. Anything that is not a whole number there makes int.Parse throw.
    /// </summary>
    void LoginAttempted(string reply)
    {
        if (AS_ErrorHandling.IsAnError(reply))
            ShowFailure(reply);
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
        // The login panel stays visible until the form has arrived, so this message appears there.
        ShowMessage("Loading", isSuccess: true);
    }

    public void OnRegistrationCancelled() => loginState = AS_LoginState.LoginPrompt;

    void RegistrationFormDownloaded(string reply)
    {
        if (AS_ErrorHandling.IsAnError(reply))
        {
            ShowFailure(reply);
            return;
        }
        // The rows are made before the panel becomes visible, and the message comes last because
        // the change of state clears it.
        PopulateRegistrationGroup();
        loginState = AS_LoginState.Registering;
        ShowMessage("Please fill in the required fields.", isSuccess: true);
    }

    /// <summary>Creates a row for each field that users fill in themselves. Password and e-mail address are typed twice.</summary>
    void PopulateRegistrationGroup()
    {
        registrationFieldsContainer.DestroyChildren();
        // The next form may lack these fields, and a leftover from the previous form would then
        // still be compared.
        passwordConfirm = emailConfirm = null;
        // The skipped fields get no row but stay in accountInfo, so they are still part of the
        // copy that is submitted.
        foreach (var field in accountInfo.fields.Where(field => field.name.ToLowerInvariant() is not ("id" or "custominfo" or "isactive")))
        {
            CreateInputField(field);
            if (NameContains("username"))
                registrationFieldsContainer.Add(
                    TranslatedText("RequiredFields", Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart)
                );
            // The copy made by "with" has its own stringValue, so the second input does not
            // overwrite the first. It is not added to accountInfo.fields and is therefore never
            // sent. Its new name still contains "password", which makes AS_InputField hide this
            // input too.
            if (NameContains("password"))
                CreateInputField(passwordConfirm = field with { name = "Confirm Password" });
            else if (NameContains("email"))
                CreateInputField(emailConfirm = field with { name = "Confirm Email" });
            bool NameContains(string name) => field.name.Contains(name, StringComparison.OrdinalIgnoreCase);
        }
    }

    void CreateInputField(AS_MySQLField field) => registrationFieldsContainer.Add(AS_InputField.CreateRow(field));

    public void OnRegistrationSubmitted()
    {
        // sends a copy, because the request replaces the password by its encrypted form
        var account = new AS_AccountInfo { fields = accountInfo.fields.ConvertAll(field => field with { }) };
        // The checks run in this order and stop at the first problem, which is shown in the form;
        // nothing is sent then.
        if (!AS_Login.CheckFields(account, isRegistering: false, out var problem))
            ShowMessage(problem);
        else if (passwordConfirm != null && passwordConfirm.stringValue != account["password"])
            ShowMessage("ChangePassword_NotMatch");
        else if (emailConfirm != null && emailConfirm.stringValue.Trim() != account["email"])
            ShowMessage("EmailsDiffer");
        else
        {
            ShowMessage("Attempting to Register..", isSuccess: true);
            AS_MySQLFieldMethods.TryToRegister(account, BackToLogin);
        }
    }

    // ---- forgotten passwords

    public void OnRecoveryRequested() => loginState = AS_LoginState.RecoverPassword;

    public void OnRecoveryCancelled() => loginState = AS_LoginState.LoginPrompt;

    public void OnRecoverySubmitted()
    {
        AS_MySQLFieldMethods.TryToRecoverPassword(recoveryField.Value.Trim(), BackToLogin);
        ShowMessage("Processing your request..", isSuccess: true);
    }

    /// <summary>
    /// Ends both registering and recovering. After an error the panel stays open, so that the user
    /// can correct the input and send it again. After a success the state changes first, so that
    /// the reply appears in the login panel and isn't cleared.
    /// </summary>
    void BackToLogin(string reply)
    {
        if (AS_ErrorHandling.IsAnError(reply))
        {
            ShowFailure(reply);
            return;
        }
        loginState = AS_LoginState.LoginPrompt;
        ShowMessage(reply, isSuccess: true);
    }

    void ShowFailure(string reply)
    {
        AS_Methods.Log(nameof(AS_CanvasUI), LogLevel.Warning, reply);
        // A reply that is itself a known term must stay unchanged to be found as one. From others
        // the prefix is removed: "Error: No connection" becomes "No connection".
        ShowMessage(Terms.TryGet(reply) != null ? reply : reply.Replace("Error: ", ""));
    }
}
