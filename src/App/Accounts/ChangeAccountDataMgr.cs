/*
 * Lets signed-in users replace their own password after typing the old one. Save checks the fields
 * and sends both passwords through a loading panel that belongs to this popup. A refusal or any
 * reply but success leaves the form open for another try; success also updates the login
 * remembered on this computer before the form gives way to a message.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup in which users change their own password. They also have to type the old password.</summary>
public sealed class ChangeAccountDataMgr() : NewPasswordPopup(CurrentUser.Type)
{
    public InputField oldPassword = TextInput("oldPassword");

    public static void Open() => Popup.Show(new ChangeAccountDataMgr().CreatePopup());

    Picture CreatePopup()
    {
        // Creating the overlay also sets loadingPanel, which changeAccountPassword needs, so this
        // has to happen before Save can be pressed.
        var overlay = PopupLoadingPanel(out loadingPanel);
        return PopupPanel(
                "ChangePassword",
                Illustration("key", 150),
                [
                    FormField("OldPassword", PasswordInput(oldPassword)),
                    .. NewPasswordFields,
                    CreateMessageLine(),
                    PrimaryButton("Save", changeAccountPassword),
                    TextButton("ForgotPassword", () => Popup.Show(PasswordRecovery.CreatePopup()))
                        .Configure(button => button.Active = CanHaveEmail),
                    SecondaryButton("Cancel", () => Close(Owner)).AsCancel(),
                    overlay,
                ]
            )
            .Configure(popup => popup.Attach(this));
    }

    /// <summary>Whether the account can have an e-mail address, to which a link for a new password is sent. Only families' accounts can.</summary>
    static bool CanHaveEmail => CurrentUser.Type == AccountType.Family;

    public void changeAccountPassword()
    {
        if (!ValidateFields("ChangePassword_EmptyFields", "ChangePassword_NotMatch", oldPassword))
            return;
        // The account id is kept as text but sent as a number; int.Parse throws if it isn't a
        // whole number.
        loadingPanel.Send(
            callback =>
                AS_MySQLFieldMethods.TryToChangeAccountPassword(
                    CurrentUser.Account,
                    int.Parse(CurrentUser.AccountId, NumberText.Culture),
                    oldPassword.Value,
                    newPassword.Value,
                    callback
                ),
            onPasswordChanged,
            handleRefusal: message =>
            {
                // Only the refusal for too many tries is dealt with here. Returning false leaves
                // any other to the loading panel, and true reports this one as handled.
                if (!AS_ErrorHandling.IsTooManyTries(message))
                    return false;
                infoTxt.Show(AS_ErrorHandling.TooManyTries);
                return true;
            }
        );
    }

    void onPasswordChanged(string message)
    {
        // Any other reply is shown in the form's message line, and the focus returns to the old
        // password.
        if (message != "ChangePassword_Success")
        {
            infoTxt.Show(message);
            oldPassword.RequestFocus();
            return;
        }
        // Without this, the remembered login would keep the old password. The user name comes from
        // the account or, if it has none there, from the pupil's data.
        LoginManager.UpdateRememberedLogin(
            CurrentUser.AccountId,
            CurrentUser.Account["username"] ?? CurrentUser.Pupil.Username,
            newPassword.Value
        );
        Close(Owner);
        Popup.Show(MessagePopup(message, "OwnPasswordChangedText", Illustration("key", 150)));
    }
}
