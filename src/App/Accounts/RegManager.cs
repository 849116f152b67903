/*
 * Shows the registration form as a popup and turns its input into a request to the server.
 * Submitting first checks the fields, then the privacy policy box, and only then sends the account
 * through the login manager's panel. Success closes the form and hands the new name and password
 * to the login manager, while a refusal over a taken name or address appears at the field
 * concerned.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The form in which families create an account. Pupils and staff get their accounts from the school.</summary>
public sealed class RegManager
{
    readonly LoginManager loginManager;
    readonly InputField usernameInput = NameInput("newUsername")
            .WithValidator(
                new CheckField
                {
                    isNameArabic = true,
                    allowEmailSymbols = true,
                    isRequired = true,
                }
            )
            .Accepting(AllowedCharacters.FamilyName),
        passwordInput = TextInput("newPassword").WithValidator(new CheckField { isPassword = true, isRequired = true }),
        emailInput = TextInput("email").WithValidator(new CheckField { isEmail = true, isRequired = true });
    readonly Toggle policyCheckBox = CheckBox("AgreeToPolicy");
    readonly Text messageLine = MessageLine();
    readonly SceneObject form;

    /// <summary>
    /// The new instance is discarded here, but lives on because the form's callbacks refer to it.
    /// </summary>
    public static void Open(LoginManager loginManager) => _ = new RegManager(loginManager);

    RegManager(LoginManager loginManager)
    {
        this.loginManager = loginManager;
        // Agreement has to come from the user, so the box starts unticked.
        policyCheckBox.SetWithoutNotifying(false);
        form = Popup.Show(
            FullScreenForm.Create(
                "Register",
                "RegisterNow",
                OnRegistrationSubmitted,
                TranslatedText("RegisterText", Sizes.SmallFontSize, Colours.Muted),
                FormField("UserName", usernameInput),
                FormField("Password", PasswordInput(passwordInput)),
                FormField("HelpEmail", emailInput),
                policyCheckBox,
                TextButton("PrivacyPolicy", () => Popup.Show(MessagePopup("PrivacyPolicy", "PrivacyPolicyText"))),
                messageLine,
                BrowserLogin.CreateButtons(loginManager.FBLogin, loginManager.SignInWithApple),
                TextButton("HelpTitle", () => Popup.Show(HelpForm())).Configure(button => button.Active = !SceneTransitionsMgr.hideHelp)
            )
        );
    }

    void OnRegistrationSubmitted()
    {
        // The name and e-mail address are trimmed but the password isn't, so spaces around a
        // password count as part of it. The account type is always that of a family.
        var account = AS_Methods.prepareAccountInfo();
        (account["username"], account["password"], account["email"]) = (
            usernameInput.Value.Trim(),
            passwordInput.Value,
            emailInput.Value.Trim()
        );
        (account["acctype"], account["country"]) = (NumberText.Format((int)AccountType.Family), "1");
        // One problem is shown at a time: the policy box is looked at only once the fields have
        // passed.
        if (!AS_Login.CheckFields(account, isRegistering: true, out var problem))
            ShowMessage(problem);
        else if (!policyCheckBox.IsOn)
        {
            ShowMessage("You must agree to the privacy policy");
            policyCheckBox.RequestFocus();
        }
        else
            loginManager.panel.Send(
                callback => AS_MySQLFieldMethods.TryToRegister(account, passwordInput.Value, callback),
                () =>
                {
                    // The name is trimmed again so that it equals the one registered: " ali " was
                    // sent as "ali".
                    Close(form);
                    loginManager.FillWithNewAccount(usernameInput.Value.Trim(), passwordInput.Value);
                },
                handleRefusal: ShowTakenField
            );
    }

    /// <summary>Shows below the field that the user name or e-mail address is taken. Returns false for other messages.</summary>
    bool ShowTakenField(string message)
    {
        // Whole messages are compared, so any other wording ends in false, which tells the caller
        // that no field has shown the message.
        if (message == AS_ErrorHandling.AlreadyTakenMessage("username"))
            usernameInput.GetRequired<CheckField>().ShowMessage(message);
        else if (message == AS_ErrorHandling.AlreadyTakenMessage("email"))
            emailInput.GetRequired<CheckField>().ShowMessage(message);
        else
            return false;
        return true;
    }

    void ShowMessage(string term) => messageLine.GetRequired<MessageLine>().Show(term);
}
