using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Families make an account of their own. Pupils and staff get theirs from the school.</summary>
public sealed class RegManager
{
    readonly LoginManager login;
    readonly InputField username = NameEntry("newUsername")
            .Validated(
                new CheckField
                {
                    isNameArabic = true,
                    allowEmailSymbols = true,
                    isRequired = true,
                }
            )
            .Taking(AllowedCharacters.FamilyName),
        password = Entry("newPassword").Validated(new CheckField { isPassword = true, isRequired = true }),
        email = Entry("email").Validated(new CheckField { isEmail = true, isRequired = true });
    readonly Toggle policy = Tick("AgreeToPolicy");
    readonly Text line = MessageLine();
    readonly SceneObject form;

    public static void Open(LoginManager login) => _ = new RegManager(login);

    RegManager(LoginManager login)
    {
        this.login = login;
        policy.SetQuietly(false);
        form = Popup.Show(
            FormSheet.Make(
                "Register",
                "RegisterNow",
                OnRegistrationSubmitted,
                Words("RegisterText", Sizes.SmallText, Colours.Faint),
                Field("UserName", username),
                Field("Password", Password(password)),
                Field("HelpEmail", email),
                policy,
                QuietButton("PrivacyPolicy", () => Popup.Show(Message("PrivacyPolicy", "PrivacyPolicyText"))),
                line,
                BrowserLogin.Buttons(login.FBLogin, login.SignInWithApple),
                QuietButton("HelpTitle", () => Popup.Show(HelpForm())).With(way => way.Active = !SceneTransitionsMgr.hideHelp)
            )
        );
    }

    void OnRegistrationSubmitted()
    {
        var account = AS_Methods.prepareAccountInfo();
        (account["username"], account["password"], account["email"]) = (username.Value.Trim(), password.Value, email.Value.Trim());
        (account["acctype"], account["country"]) = (NumberText.Of((int)AccountType.Family), "1");
        if (!AS_Login.CheckFields(account, isRegistering: true, out var problem))
            Say(problem);
        else if (!policy.On)
        {
            Say("You must agree to the privacy policy");
            policy.TakeFocus();
        }
        else
            login.panel.Send(
                callback => AS_MySQLFieldMethods.TryToRegister(account, password.Value, callback),
                () =>
                {
                    Close(form);
                    login.Welcome(username.Value.Trim(), password.Value);
                },
                refused: Refused
            );
    }

    /// <summary>Says beside its field that a user name or an e-mail address is taken.</summary>
    bool Refused(string message)
    {
        if (message == AS_ErrorHandling.TakenText("username"))
            username.Need<CheckField>().Say(message);
        else if (message == AS_ErrorHandling.TakenText("email"))
            email.Need<CheckField>().Say(message);
        else
            return false;
        return true;
    }

    void Say(string term) => line.Need<MessageLine>().Show(term);
}
