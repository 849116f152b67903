/*
 * Prompts the signed-in account for an address when none is stored, and otherwise for confirmation
 * of the stored one. RequestEmailOrConfirmation limits this to one time per session token, then
 * opens the parents' area or hands over to RemindIfUnconfirmed, which shows its popup only when
 * CheckConfirmation reports false. The account settings form calls the last two directly, so the
 * limit doesn't apply there.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>Asks families for an e-mail address, or to confirm theirs, once after each login.</summary>
public static class AccountEmailHandler
{
    static string askedSessionId = "";
    static AS_AccountInfo Me => CurrentUser.Account;

    public static void RequestEmailOrConfirmation(ErrorProvider loadingPanel)
    {
        if (askedSessionId == Session.Token || !ServerMail.IsAvailable)
            return;
        // Set before any popup or reply, so a second call in the same session asks nothing even
        // while the server is still answering. While mail is unavailable the token isn't stored,
        // so a later call can still ask.
        askedSessionId = Session.Token;
        if (Me["email"] is { Length: > 0 })
            RemindIfUnconfirmed(loadingPanel);
        else
            Popup.Show(
                ConfirmationPopup(
                    "AddEmail",
                    "AddEmailText",
                    "AddEmailNow",
                    () => ParentAccountMgr.OpenParentsArea(loadingPanel, () => AccountSettingsGUI.OpenWithEmailFocused(loadingPanel)),
                    "Later",
                    Illustration("envelope", 170)
                )
            );
    }

    public static void RemindIfUnconfirmed(ErrorProvider loadingPanel) => CheckConfirmation(loadingPanel, isConfirmed =>
        {
            if (!isConfirmed)
                Popup.Show(
                    ConfirmationPopup(
                        "ConfirmEmail",
                        Terms.Format("ConfirmEmailText", Me["email"] ?? ""),
                        "SendAgain",
                        () => ResendConfirmation(loadingPanel),
                        "Later",
                        Illustration("envelope", 170)
                    )
                );
        });

    /// <summary>
    /// Requests whether the e-mail address is confirmed. In the reply, column 2 is "1" for a confirmed address. Column 3 is "0" if the account needs
    /// a confirmed address.
    /// </summary>
    public static void CheckConfirmation(ErrorProvider loadingPanel, Action<bool> callback)
    {
        ReplyRows results = [];
        AS_MySQLFieldMethods.TryToGetUserRoleAndPermission(Me, Me.Id, results, _ =>
        {
            // The callback doesn't run if the panel's owner is gone or the first row has fewer
            // than four columns, so callers need a sensible state beforehand. Flags "0" and "1"
            // give true, because no confirmation is needed; "0" and "0" give false.
            if (!loadingPanel.Owner.IsDestroyed && results is [[_, _, var confirmedFlag, var exemptionFlag, ..], ..])
                callback(confirmedFlag == "1" || exemptionFlag != "0");
        });
    }

    static void ResendConfirmation(ErrorProvider loadingPanel) =>
        loadingPanel.Send(
            callback => ObjectDictionaryMethods.TryToResendVerificationEmail(Me, Me["email"] ?? "", Me["displayname"] ?? "", callback),
            () => Popup.Show(MessagePopup("ThankYou", "EmailSentAgain", Illustration("envelope", 170)))
        );
}
