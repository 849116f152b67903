using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Sees to it that a family can be reached: asks for an e-mail address, and for its confirmation. Once for each sign-in.</summary>
public static class AccountEmailHandler
{
    static string asked = "";
    static AS_AccountInfo Me => SignedIn.Account;

    public static void Ask(ErrorProvider panel)
    {
        if (asked == Session.Id || !ServerMail.IsThere)
            return;
        asked = Session.Id;
        if (Me["email"] is { Length: > 0 })
            TellIfUnconfirmed(panel);
        else
            Popup.Show(
                Question(
                    "AddEmail",
                    "AddEmailText",
                    "AddEmailNow",
                    () => ParentAccountMgr.Enter(panel, () => AccountSettingsGUI.OpenAtEmail(panel)),
                    "Later",
                    Illustration("envelope", 170)
                )
            );
    }

    public static void TellIfUnconfirmed(ErrorProvider panel) => AskWhetherConfirmed(panel, isConfirmed =>
        {
            if (!isConfirmed)
                Popup.Show(
                    Question(
                        "ConfirmEmail",
                        Terms.Filled("ConfirmEmailText", Me["email"] ?? ""),
                        "SendAgain",
                        () => SendAgain(panel),
                        "Later",
                        Illustration("envelope", 170)
                    )
                );
        });

    /// <summary>The third field says whether the address is confirmed; any fourth one but "0" makes that unnecessary.</summary>
    public static void AskWhetherConfirmed(ErrorProvider panel, Action<bool> callback)
    {
        ReplyRows results = [];
        AS_MySQLFieldMethods.TryToGetUserRoleAndPermission(Me, Me.Id, results, _ =>
        {
            if (!panel.Object.IsDestroyed && results is [[_, _, var confirmed, var needed, ..], ..])
                callback(confirmed == "1" || needed != "0");
        });
    }

    static void SendAgain(ErrorProvider panel) =>
        panel.Send(
            callback => ObjectDictionaryMethods.TryToResendVerificationEmail(Me, Me["email"] ?? "", Me["displayname"] ?? "", callback),
            () => Popup.Show(Message("ThankYou", "EmailSentAgain", Illustration("envelope", 170)))
        );
}
