using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>Deletes a family's account, those of its children who aren't a school's pupils, and the saved login on this computer.</summary>
public static class DeletAaccount
{
    static AS_AccountInfo Me => CurrentUser.Account;

    public static void Open(ErrorProvider loadingPanel) =>
        Popup.Show(
            ConfirmationPopup(
                "DeleteAccount",
                "DeleteAccountUserMsg",
                "Delete",
                () =>
                    loadingPanel.Send(callback => AS_MySQLFieldMethods.TryToDelet(Me, Me.Id, callback), LoginManager.ForgetDeletedAccount),
                picture: Illustration("door", 170),
                colour: Colours.Red
            )
        );
}
