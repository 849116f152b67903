using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Staff gives somebody else a new password. The old one is neither asked nor shown.</summary>
public sealed class ChangeAccountAdmin : NewPasswordPopup
{
    public string accId = "";

    /// <summary>Accounts that are switched off have to be switched on first.</summary>
    public static void Open(ErrorProvider panel, string accId, string name, bool isActive, string activateFirstTerm) =>
        Popup.Show(
            isActive
                ? new ChangeAccountAdmin { panel = panel, accId = accId }.Make(name)
                : Message("NotEditable", activateFirstTerm, Illustration("lock", 170))
        );

    Picture Make(string name) =>
        PopupPanel(
                "NewPassword",
                Illustration("key", 150),
                [
                    Label(name, colour: Colours.Faint),
                    .. NewPasswords,
                    Line(),
                    MainButton("Save", changeAccountPassword),
                    SecondButton("Cancel", () => Close(Object)).AsCancel(),
                ]
            )
            .With(popup => popup.Attach(this));

    public void changeAccountPassword()
    {
        if (AreFilled("ChangePassword_EmptyFields2", "ChangePassword_NotMatch"))
            panel.Send(
                callback =>
                    AS_MySQLFieldMethods.TryToChangeAccountPasswordAdmin(
                        SignedIn.Account,
                        accId,
                        AesEncryption.Encrypt(newPassword.Value),
                        callback
                    ),
                onPasswordChanged
            );
    }

    void onPasswordChanged(string message)
    {
        Close(Object);
        Popup.Show(Message(message, "PasswordChangedText", Illustration("key", 150)));
    }
}
