using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Whoever is signed in chooses a new password, and proves it with the old one.</summary>
public sealed class ChangeAccountDataMgr : NewPasswordPopup
{
    public InputField oldPassword = Entry("oldPassword").With(field => field.SelectsAllOnFocus = true);

    public static void Open() => Popup.Show(new ChangeAccountDataMgr().Make());

    Picture Make()
    {
        var overlay = LoadingInPopup(out panel);
        return PopupPanel(
                "ChangePassword",
                Illustration("key", 150),
                [
                    Field("OldPassword", Password(oldPassword)),
                    .. NewPasswords,
                    Line(),
                    MainButton("Save", changeAccountPassword),
                    QuietButton("ForgotPassword", () => Popup.Show(PasswordRecovery.Make())).With(way => way.Active = MayHaveEmail),
                    SecondButton("Cancel", () => Close(Object)).AsCancel(),
                    overlay,
                ]
            )
            .With(popup => popup.Attach(this));
    }

    /// <summary>Only families can have an e-mail address. Pupils and staff get forgotten passwords replaced by their school.</summary>
    static bool MayHaveEmail => SignedIn.Type == AccountType.Family;

    public void changeAccountPassword()
    {
        if (!AreFilled("ChangePassword_EmptyFields", "ChangePassword_NotMatch", oldPassword))
            return;
        panel.Send(
            callback =>
                AS_MySQLFieldMethods.TryToChangeAccountPassword(
                    SignedIn.Account,
                    int.Parse(SignedIn.AccountId, NumberText.Culture),
                    oldPassword.Value,
                    newPassword.Value,
                    callback
                ),
            onPasswordChanged,
            refused: message =>
            {
                if (!AS_ErrorHandling.AreTooManyTries(message))
                    return false;
                infoTxt.Show(AS_ErrorHandling.TooManyTries);
                return true;
            }
        );
    }

    void onPasswordChanged(string message)
    {
        if (message != "ChangePassword_Success")
        {
            infoTxt.Show(message);
            oldPassword.TakeFocus();
            return;
        }
        LoginManager.Relearn(SignedIn.AccountId, SignedIn.Account["username"] ?? SignedIn.Pupil.Username, newPassword.Value);
        Close(Object);
        Popup.Show(Message(message, "OwnPasswordChangedText", Illustration("key", 150)));
    }
}
