using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>The accounts that have logged in on this computer; a press on one fills the login form.</summary>
public static class SavedAccountsLoginPopupMgr
{
    /// <summary>The last row is cut in half, so that everybody sees that there are more.</summary>
    const double GreatestHeight = 930;

    public static Picture Make(LoginManager loginManager)
    {
        SceneObject panel = null!;
        var logins = LocalLoginManager.LoadLoginsOrderedByTimeSaved();
        var list = List();
        foreach (var login in logins) list.Content.Add(Row(login));
        list.Size = (0, Math.Min(GreatestHeight, logins.Count * (Sizes.Row + 20)));
        return (Picture)(panel = PopupPanel("SavedLogins", null, logins.Count > 0 ? list : Words("NoSavedLogins"), SecondButton("Close", () => Close(panel)).AsWayOut()));

        SpecialButton Row(RemeberMeProperties login)
        {
            var (title, detail) = login.displayName == "" ? (login.userName, "") : (login.displayName, login.userName);
            return ListRow(title, detail, Icon("person", Colours.Blue, 64), press: () =>
            {
                loginManager.fillFieldsWithLogindata(login.userName, login.password);
                Close(panel);
            });
        }
    }
}
