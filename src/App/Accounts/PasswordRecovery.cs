using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup that requests an e-mail with a link for setting a new password.</summary>
public sealed class PasswordRecovery : Component
{
    /// <summary>The field for the e-mail address.</summary>
    public InputField recoveryField = null!;
    public Text resetPswdGuiMessageText = null!;

    bool isParentsPassword;

    /// <summary>Creates the popup. If no e-mail can be sent, it says instead whom to ask for a new password.</summary>
    /// <param name="isParentsPassword">True for the password that protects the family's settings, false for that of the account.</param>
    public static Picture CreatePopup(bool isParentsPassword = false) =>
        isParentsPassword && !(ServerMail.IsAvailable && Me["email"] is { Length: > 0 })
            ? MessagePopup("ForgotPassword", Terms.Format("AskForParentsPassword", AccountName), Illustration("key", 150))
        : !ServerMail.IsAvailable ? MessagePopup("ForgotPassword", "AskForPassword", Illustration("key", 150))
        : CreateForm(isParentsPassword);

    static AS_AccountInfo Me => CurrentUser.Account;

    /// <summary>
    /// The user name, by which the school finds the account. Families who sign in through Facebook or Apple may have no user name; for them this is
    /// the account's id.
    /// </summary>
    static string AccountName => Me["username"] is { Length: > 0 } name ? name : Me.Id;

    static Picture CreateForm(bool isParentsPassword)
    {
        var recovery = new PasswordRecovery { isParentsPassword = isParentsPassword };
        // accounts created by a school have no e-mail address, so their users have to ask the school
        SceneObject[] texts = isParentsPassword
            ? [TranslatedText("RecoveryText")]
            : [TranslatedText("AskSchoolForPassword"), TranslatedText("RecoveryOfFamilies")];
        return PopupPanel(
                "ForgotPassword",
                Illustration("envelope", 160),
                [
                    .. texts,
                    recovery.recoveryField = TextInput("email", "HelpEmail")
                        .Configure(field => field.EnterPressed.Add(recovery.OnRecoverySubmitted)),
                    recovery.resetPswdGuiMessageText = MessageLine(),
                    PrimaryButton("Send", recovery.OnRecoverySubmitted),
                    SecondaryButton("Close", () => Close(recovery.Owner)).AsCancel(),
                ]
            )
            .Configure(panel => panel.Attach(recovery));
    }

    public void OnRecoverySubmitted()
    {
        var email = recoveryField.Value.Trim();
        if (email == "")
            ShowMessage("FillEmail");
        else if (!AS_Login.IsEmail(email))
            ShowMessage("Invalid email..!");
        else
        {
            ShowMessage("Processing your request..", isSuccess: true);
            if (isParentsPassword)
                ObjectDictionaryMethods.TryToRecoverInternalPassword(email, PasswordRecoveryAttempted);
            else
                AS_MySQLFieldMethods.TryToRecoverPassword(email, PasswordRecoveryAttempted);
        }
    }

    void PasswordRecoveryAttempted(string message)
    {
        if (Owner.IsDestroyed)
            return;
        if (AS_ErrorHandling.IsAnError(message))
        {
            ShowMessage(Terms.TryGet(message) != null ? message : RefusalTexts.TermOf(message));
            return;
        }
        Close(Owner);
        Popup.Show(MessagePopup("ThankYou", message, Illustration("envelope")));
    }

    void ShowMessage(string term, bool isSuccess = false) => resetPswdGuiMessageText.GetRequired<MessageLine>().Show(term, isSuccess);
}
