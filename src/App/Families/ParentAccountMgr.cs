using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// A popup that protects settings from children, who use the same account. It asks for the parents' password, or lets parents set one if there is
/// none.
/// </summary>
public sealed class ParentAccountMgr() : NewPasswordPopup(null)
{
    const string ParentsPasswordField = "internalpass";

    /// <summary>The field for the parents' password.</summary>
    public InputField pass = TextInput("pass");

    /// <summary>The account's own password. It is required to set a parents' password, so that a child can't do that.</summary>
    readonly InputField accountPassword = TextInput("accountPassword");

    /// <summary>Runs after the parents' password was typed correctly, or was set.</summary>
    Action toMainSceneParent = () => { };
    static AS_AccountInfo Me => CurrentUser.Account;
    static bool HasParentsPassword => Me[ParentsPasswordField] is { Length: > 0 };

    /// <summary>
    /// Asks families who sign in through Facebook or Apple to set a parents' password first. They have no account password that would keep a child
    /// from doing so.
    /// </summary>
    public static void RequireParentsPassword(ErrorProvider loadingPanel, Action onDone)
    {
        if (HasParentsPassword || !CurrentUser.HasNoPassword)
            onDone();
        else
            OpenParentsArea(loadingPanel, onDone);
    }

    public static void OpenParentsArea(ErrorProvider loadingPanel, Action onAllowed)
    {
        var popupManager = new ParentAccountMgr { loadingPanel = loadingPanel, toMainSceneParent = onAllowed };
        // loads the account again, because the other parent may have set a parents' password meanwhile
        loadingPanel.Send(
            callback => AS_MySQLFieldMethods.TryToDownload(Me, int.Parse(Me.Id, NumberText.Culture), callback),
            () => Popup.Show(HasParentsPassword ? popupManager.CreatePasswordPopup() : popupManager.CreateNewPasswordPopup())
        );
    }

    /// <summary>Creates the picture that the parents have chosen for their account.</summary>
    internal static Picture CreateParentPicture(double size) =>
        Illustration(TeacherGUI.AvatarIllustration(int.TryParse(Me["avatar"], NumberText.Culture, out var avatar) ? avatar : 0), size);

    Picture CreatePasswordPopup()
    {
        pass.EnterPressed.Add(checkInternalPass);
        return PopupPanel(
                "ParentsArea",
                CreateParentPicture(150),
                Label(Me["displayname"] is { Length: > 0 } name ? name : Me["username"] ?? "", colour: Colours.Muted),
                TranslatedText("passwordWord"),
                PasswordInput(pass),
                CreateMessageLine(),
                PrimaryButton("Enter", checkInternalPass),
                TextButton("ForgotPassword", () => Popup.Show(PasswordRecovery.CreatePopup(isParentsPassword: true))),
                CreateCancelButton()
            )
            .Configure(popup => popup.Attach(this));
    }

    Picture CreateNewPasswordPopup()
    {
        SceneObject[] accountPasswordFields = CurrentUser.HasNoPassword
                ? []
                : [FormField("AccountPassword", PasswordInput(accountPassword)), DemoPasswordHint()],
            otherButtons = CurrentUser.HasNoPassword
                ? [TextButton("LogOut", () => MyAccountSettings.LogOut()).AsCancel()]
                : [TextButton("ForgotPassword", () => Popup.Show(PasswordRecovery.CreatePopup())), CreateCancelButton()];
        return PopupPanel(
                "ParentsArea",
                Illustration("lock", 150),
                [
                    TranslatedText("UserInternalPassMessage"),
                    .. accountPasswordFields,
                    .. NewPasswordFields,
                    CreateMessageLine(),
                    PrimaryButton("Save", createInternalPass),
                    .. otherButtons,
                ]
            )
            .Configure(popup => popup.Attach(this));
    }

    SpecialButton CreateCancelButton() => SecondaryButton("Cancel", () => Close(Owner)).AsCancel();

    /// <summary>Checks the typed parents' password.</summary>
    public void checkInternalPass() => CheckPassword(loadingPanel, pass, infoTxt, "ParentInternalPassError_WrongPass", CloseAndContinue);

    /// <summary>Lets the server check the parents' password or, if there is none, the account's. The server also counts wrong attempts.</summary>
    /// <param name="childId">The id of a child whose own password is checked instead, or null.</param>
    internal static void CheckPassword(
        ErrorProvider loadingPanel,
        InputField passwordInput,
        MessageLine messageLine,
        string wrongPasswordTerm,
        Action onCorrect,
        string? childId = null
    )
    {
        var typedPassword = passwordInput.Value;
        loadingPanel.Send(
            callback =>
                ObjectDictionaryMethods.TryToCheckInternalPass(
                    Me,
                    AesEncryption.Encrypt(typedPassword),
                    AS_Methods.Hash(typedPassword),
                    [],
                    callback,
                    childId: childId
                ),
            onCorrect,
            handleRefusal: message =>
            {
                var term =
                    message.Contains("wrongpass") ? wrongPasswordTerm
                    : AS_ErrorHandling.IsTooManyTries(message) ? AS_ErrorHandling.TooManyTries
                    : "";
                if (term == "")
                    return false;
                passwordInput.SetWithoutNotifying("");
                messageLine.Show(term);
                passwordInput.RequestFocus();
                return true;
            }
        );
    }

    /// <summary>Saves a new parents' password. If the account has a password of its own, that password is checked first.</summary>
    public void createInternalPass()
    {
        InputField[] accountPasswordFields = CurrentUser.HasNoPassword ? [] : [accountPassword];
        if (!ValidateFields("ParentInternalPassError_Empty", "ParentInternalPassError_MissMatch", accountPasswordFields))
            return;
        if (CurrentUser.HasNoPassword)
            SavePassword();
        else
            CheckPassword(loadingPanel, accountPassword, infoTxt, "Error: Invalid Password", SavePassword);

        void SavePassword() =>
            loadingPanel.Send(
                callback =>
                    ObjectDictionaryMethods.TryToSetAccountInternalPass(
                        Me,
                        long.Parse(Me.Id, NumberText.Culture),
                        AesEncryption.Encrypt(newPassword.Value),
                        callback
                    ),
                () =>
                {
                    Me[ParentsPasswordField] = "1";
                    CloseAndContinue();
                }
            );
    }

    void CloseAndContinue()
    {
        Close(Owner);
        toMainSceneParent();
    }
}
