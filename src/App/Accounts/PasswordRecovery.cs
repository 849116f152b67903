using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Asks the server to mail a link with which a new password can be chosen.</summary>
public sealed class PasswordRecovery : Component
{
    public InputField recoveryField = null!;
    public Text resetPswdGuiMessageText = null!;

    bool isInternalPass;

    /// <summary>For the account's password, or for the parents' own one, which keeps children out of the settings.</summary>
    public static Picture Make(bool isInternalPass = false) =>
        isInternalPass && !(ServerMail.IsThere && Me["email"] is { Length: > 0 })
            ? Message("ForgotPassword", Terms.Filled("AskForParentsPassword", Name), Illustration("key", 150))
        : !ServerMail.IsThere ? Message("ForgotPassword", "AskForPassword", Illustration("key", 150))
        : MakeForm(isInternalPass);

    static AS_AccountInfo Me => SignedIn.Account;

    /// <summary>The user name by which the school finds the account, or the id: families from Facebook or Apple may have no user name.</summary>
    static string Name => Me["username"] is { Length: > 0 } name ? name : Me.Id;

    static Picture MakeForm(bool isInternalPass)
    {
        var recovery = new PasswordRecovery { isInternalPass = isInternalPass };
        // accounts that a school has made have no e-mail address
        SceneObject[] texts = isInternalPass ? [Words("RecoveryText")] : [Words("AskSchoolForPassword"), Words("RecoveryOfFamilies")];
        return PopupPanel(
                "ForgotPassword",
                Illustration("envelope", 160),
                [
                    .. texts,
                    recovery.recoveryField = Entry("email", "HelpEmail").With(field => field.Entered.Add(recovery.OnRecoverySubmitted)),
                    recovery.resetPswdGuiMessageText = MessageLine(),
                    MainButton("Send", recovery.OnRecoverySubmitted),
                    SecondButton("Close", () => Close(recovery.Object)).AsCancel(),
                ]
            )
            .With(panel => panel.Attach(recovery));
    }

    public void OnRecoverySubmitted()
    {
        var email = recoveryField.Value.Trim();
        if (email == "")
            Say("FillEmail");
        else if (!AS_Login.IsEmail(email))
            Say("Invalid email..!");
        else
        {
            Say("Processing your request..", isGood: true);
            if (isInternalPass)
                ObjectDictionaryMethods.TryToRecoverInternalPassword(email, PasswordRecoveryAttempted);
            else
                AS_MySQLFieldMethods.TryToRecoverPassword(email, PasswordRecoveryAttempted);
        }
    }

    void PasswordRecoveryAttempted(string message)
    {
        if (Object.IsDestroyed)
            return;
        if (AS_ErrorHandling.IsAnError(message))
        {
            Say(Terms.TryGet(message) != null ? message : Refusals.TermOf(message));
            return;
        }
        Close(Object);
        Popup.Show(Message("ThankYou", message, Illustration("envelope")));
    }

    void Say(string term, bool isGood = false) => resetPswdGuiMessageText.Need<MessageLine>().Show(term, isGood);
}
