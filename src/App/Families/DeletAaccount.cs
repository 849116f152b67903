using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Families leave with everything that belongs to them, and this computer forgets their sign-in.</summary>
public static class DeletAaccount
{
    static AS_AccountInfo Me => SignedIn.Account;

    public static void Open(ErrorProvider panel) =>
        Popup.Show(
            Question(
                "DeleteAccount",
                "DeleteAccountUserMsg",
                "Delete",
                () => panel.Send(callback => AS_MySQLFieldMethods.TryToDelet(Me, Me.Id, callback), LoginManager.ForgetLogin),
                picture: Illustration("door", 170),
                colour: Colours.Red
            )
        );
}
