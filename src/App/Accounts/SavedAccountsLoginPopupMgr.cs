using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The accounts that have logged in on this computer; a press on one fills the login form.</summary>
public static class SavedAccountsLoginPopupMgr
{
    /// <summary>The last row is cut in half, so that everybody sees that there are more.</summary>
    const double GreatestHeight = 930;

    public static Picture Make(LoginManager loginManager)
    {
        var list = List();
        var nothing = Words("NoSavedLogins");
        SceneObject panel = PopupPanel("SavedLogins", null, list, nothing, SecondButton("Close", () => Close(list)).AsCancel());
        Fill();
        return (Picture)panel;

        void Fill()
        {
            var logins = LocalLoginManager.LoadLoginsOrderedByTimeSaved();
            list.Content.DestroyChildren();
            foreach (var login in logins)
                list.Content.Add(Row(login));
            list.Size = (0, Math.Min(GreatestHeight, logins.Count * (Sizes.Row + 20)));
            (list.Active, nothing.Active) = (logins.Count > 0, logins.Count == 0);
        }
        SpecialButton Row(RemeberMeProperties login)
        {
            var (title, detail) = login.displayName == "" ? (login.userName, "") : (login.displayName, login.userName);
            return ListRow(
                title,
                detail,
                Icon("person", Colours.Blue, 64),
                IconButton("close", () => AskToForget(login.userName, title), Colours.Faint, ""),
                () =>
                {
                    loginManager.fillFieldsWithLogindata(login.userName, login.password);
                    Close(panel);
                }
            );
        }
        void AskToForget(string userName, string title) =>
            Popup.Show(
                Question(
                    "ForgetAccount",
                    Terms.Filled("ForgetAccountText", title),
                    "ForgetAccountYes",
                    () =>
                    {
                        loginManager.Forget(userName);
                        Fill();
                    },
                    colour: Colours.Red
                )
            );
    }
}
