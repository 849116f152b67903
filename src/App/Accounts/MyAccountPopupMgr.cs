using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The account menu, with settings, help, signing out and the way to the home screen. The headers of several screens have a button for this menu.
/// </summary>
public static class MyAccountPopupMgr
{
    /// <summary>Creates the button that opens the menu, for the end of a screen's header.</summary>
    public static SpecialButton CreateMenuButton() =>
        IconButton("person", () => Popup.Show(CreateMenu())).Configure(button => button.Name = "AccountButton");

    static Picture CreateMenu()
    {
        SceneObject menu = null!;
        var isHome = Stage.Current.SceneName == Screens.Home;
        // away from the family's home screen, a child may be using the family's account, and mustn't change its password
        var isFamilyAwayFromHome = CurrentUser.Type == AccountType.Family && !isHome;
        return (Picture)(
            menu = PopupPanel(
                "Account",
                null,
                SecondaryButton("HomePage", () => CloseAndRun(() => Screens.Open(Screens.Home)))
                    .Configure(button => button.Active = !isHome),
                SecondaryButton("ChangePassword", () => CloseAndRun(ChangeAccountDataMgr.Open))
                    .Configure(button =>
                        button.Active = CurrentUser.Type != AccountType.Child && !CurrentUser.HasNoPassword && !isFamilyAwayFromHome
                    ),
                SecondaryButton("Help", () => CloseAndRun(() => Popup.Show(HelpForm())))
                    .Configure(button => button.Active = !SceneTransitionsMgr.hideHelp),
                SecondaryButton("Tools", () => CloseAndRun(() => Screens.Open(Screens.Tools)))
                    .Configure(button => button.Active = CurrentUser.IsStaff),
                new SceneObject
                {
                    Size = (0, Sizes.TouchTarget),
                    Active = isHome, // this menu changes the language only on home screens, because only they load people's names again in the new language
                    Children =
                    [
                        LanguageSelction
                            .Create()
                            .Configure(selection => selection.Placement = Placement.Centre(0, 0, selection.Size.X, selection.Size.Y)),
                    ],
                },
                CheckBox("Sounds").Configure(checkBox => checkBox.Attach(new SoundManager())),
                SecondaryButton("LogOut", () => CloseAndRun(() => MyAccountSettings.LogOut())),
                SecondaryButton("SaveScreen", () => { })
                    .Configure(button => button.Attach(new ScreenshotMgr { screenshotButton = button })),
                SecondaryButton("QuitProgram", () => CloseAndRun(() => Popup.Show(QuitPopup()))),
                TextButton("GoBack", () => Close(menu)).AsCancel(),
                VersionText()
            )
        );

        void CloseAndRun(Action action)
        {
            Close(menu);
            action();
        }
    }
}
