/*
 * Lets staff replace another user's password from a popup. Open shows the form only for an active
 * account. Save checks the fields and sends the request through the loading panel that the caller
 * handed over, and the reply then closes the form and opens a message. The password fields come
 * from NewPasswordPopup, which the popup for one's own password shares.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup in which staff set a new password for another user, without knowing the old password.</summary>
public sealed class ChangeAccountAdmin(AccountType type) : NewPasswordPopup(type)
{
    /// <summary>
    /// Names the account to change, whereas CurrentUser.Account, sent along with it, is that of the
    /// staff member. Open sets it before the form is shown.
    /// </summary>
    public string accId = "";

    /// <summary>Opens the popup. For a deactivated account, a message says instead that it has to be activated first.</summary>
    public static void Open(
        ErrorProvider loadingPanel,
        string accId,
        string displayName,
        bool isActive,
        string activateFirstTerm,
        AccountType type = AccountType.Pupil
    ) =>
        Popup.Show(
            isActive
                ? new ChangeAccountAdmin(type) { loadingPanel = loadingPanel, accId = accId }.CreatePopup(displayName)
                : MessagePopup("NotEditable", activateFirstTerm, Illustration("lock", 170))
        );

    Picture CreatePopup(string displayName) =>
        PopupPanel(
                "NewPassword",
                Illustration("key", 150),
                [
                    Label(displayName, colour: Colours.Muted),
                    .. NewPasswordFields,
                    CreateMessageLine(),
                    PrimaryButton("Save", changeAccountPassword),
                    SecondaryButton("Cancel", () => Close(Owner)).AsCancel(),
                ]
            )
            .Configure(popup => popup.Attach(this));

    public void changeAccountPassword()
    {
        // Unless the check passes, nothing is sent and the form stays open.
        if (ValidateFields("ChangePassword_EmptyFields2", "ChangePassword_NotMatch"))
            loadingPanel.Send(
                callback =>
                    AS_MySQLFieldMethods.TryToChangeAccountPasswordAdmin(
                        CurrentUser.Account,
                        accId,
                        AesEncryption.Encrypt(newPassword.Value),
                        callback
                    ),
                onPasswordChanged
            );
    }

    /// <summary>
    /// The reply itself is the first text of the message popup, in the place where Open passes
    /// "NotEditable".
    /// </summary>
    void onPasswordChanged(string message)
    {
        Close(Owner);
        Popup.Show(MessagePopup(message, "PasswordChangedText", Illustration("key", 150)));
    }
}
