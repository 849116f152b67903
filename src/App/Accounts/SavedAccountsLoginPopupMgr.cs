/*
 * Lists the stored logins in a popup, where each can be chosen or forgotten. Choosing one passes
 * its name and password to the login manager and closes the popup. Forgetting one asks for
 * confirmation first, then rebuilds the list in the popup, which stays open.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup with the saved logins of this computer. Pressing a login fills the login form with it.</summary>
public static class SavedAccountsLoginPopupMgr
{
    /// <summary>The greatest height of the list. It cuts the last visible row in half, which shows that the list scrolls.</summary>
    const double MaxListHeight = 930;

    public static Picture Create(LoginManager loginManager)
    {
        var list = ScrollableList();
        var emptyText = TranslatedText("NoSavedLogins");
        // The button closes by way of the list, because popup has no value yet at this point.
        SceneObject popup = PopupPanel("SavedLogins", null, list, emptyText, SecondaryButton("Close", () => Close(list)).AsCancel());
        // This has to follow the assignment of popup, which the rows use to close it.
        FillList();
        return (Picture)popup;

        void FillList()
        {
            var logins = LocalLoginManager.LoadLoginsOrderedByTimeSaved();
            // The list is also refilled after a login is forgotten, so without this the old rows
            // would stay beside the new ones.
            list.Content.DestroyChildren();
            foreach (var login in logins)
                list.Content.Add(CreateRow(login));
            // If RowHeight were 120, 3 logins would give a height of 420, and 7 would give 980,
            // cut to 930.
            list.Size = (0, Math.Min(MaxListHeight, logins.Count * (Sizes.RowHeight + 20)));
            (list.Active, emptyText.Active) = (logins.Count > 0, logins.Count == 0);
        }
        SpecialButton CreateRow(RemeberMeProperties login)
        {
            // Without a display name the user name becomes the title and the subtitle stays empty.
            var (title, subtitle) = login.displayName == "" ? (login.userName, "") : (login.displayName, login.userName);
            return ListRow(
                title,
                subtitle,
                Icon("person", Colours.Blue, 64),
                IconButton("close", () => ConfirmForgetting(login.userName, title), Colours.Muted, ""),
                () =>
                {
                    loginManager.fillFieldsWithLogindata(login.userName, login.password);
                    Close(popup);
                }
            );
        }
        void ConfirmForgetting(string userName, string title) =>
            Popup.Show(
                ConfirmationPopup(
                    "ForgetAccount",
                    Terms.Format("ForgetAccountText", title),
                    "ForgetAccountYes",
                    () =>
                    {
                        // The account must be gone before FillList loads the logins again.
                        loginManager.ForgetAccount(userName);
                        FillList();
                    },
                    colour: Colours.Red
                )
            );
    }
}
