using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The account menu at the upper end of every home, and of the screens with units, lessons and points: help, and the ways home and out.</summary>
public static class MyAccountPopupMgr
{
    /// <summary>The button that opens the menu, for the end of a screen's header.</summary>
    public static SpecialButton Button() => IconButton("person", () => Popup.Show(Make())).With(button => button.Name = "AccountButton");

    static Picture Make()
    {
        SceneObject panel = null!;
        var isHome = Stage.Current.SceneName == Screens.Home;
        var isFamilyAmongLessons = SignedIn.Type == AccountType.Family && !isHome; // a child may be using the family's account
        return (Picture)(
            panel = PopupPanel(
                "Account",
                null,
                SecondButton("HomePage", () => Leave(() => Screens.Open(Screens.Home))).With(button => button.Active = !isHome),
                SecondButton("ChangePassword", () => Leave(ChangeAccountDataMgr.Open))
                    .With(button => button.Active = SignedIn.Type != AccountType.Child && !SignedIn.HasNoPassword && !isFamilyAmongLessons),
                SecondButton("Help", () => Leave(() => Popup.Show(HelpForm())))
                    .With(button => button.Active = !SceneTransitionsMgr.hideHelp),
                SecondButton("Tools", () => Leave(() => Screens.Open(Screens.Tools))).With(button => button.Active = SignedIn.IsStaff),
                new SceneObject
                {
                    Size = (0, Sizes.Touch),
                    Active = isHome, // only the home screens ask for people's names again, in the new language
                    Children =
                    [
                        LanguageSelction.Make().With(selection => selection.At = Place.Centre(0, 0, selection.Size.X, selection.Size.Y)),
                    ],
                },
                Tick("Sounds").With(tick => tick.Attach(new SoundManager())),
                SecondButton("LogOut", () => Leave(() => MyAccountSettings.LogOut())),
                SecondButton("SaveScreen", () => { }).With(button => button.Attach(new ScreenshotMgr { screenshotButton = button })),
                SecondButton("QuitProgram", () => Leave(() => Popup.Show(QuitPopup()))),
                QuietButton("GoBack", () => Close(panel)).AsCancel(),
                VersionLine()
            )
        );

        void Leave(Action to)
        {
            Close(panel);
            to();
        }
    }
}
