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
                : Message("NotEditable", activateFirstTerm, Thing("lock", 170))
        );

    Picture Make(string name) =>
        PopupPanel(
                "NewPassword",
                Thing("key", 150),
                [
                    Label(name, colour: Colours.Faint),
                    .. NewPasswords,
                    Line(),
                    MainButton("Save", changeAccountPassword),
                    SecondButton("Cancel", () => Close(Object)).AsWayOut(),
                ]
            )
            .With(popup => popup.Attach(this));

    public void changeAccountPassword()
    {
        if (AreFilled("ChangePassword_EmptyFields2", "ChangePassword_NotMatch"))
            panel.Send(
                told =>
                    AS_MySQLFieldMethods.TryToChangeAccountPasswordAdmin(
                        SignedIn.Account,
                        accId,
                        AesEncryption.Encrypt(newPassword.Value),
                        told
                    ),
                onPasswordChanged
            );
    }

    void onPasswordChanged(string message)
    {
        Close(Object);
        Popup.Show(Message(message, "PasswordChangedText", Thing("key", 150)));
    }
}
