using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Where everybody comes in: name and password, and what helps those who don't know them.</summary>
public static class LoginScene
{
    public static SceneObject Make()
    {
        var gate = new VersionReq { checkOnStart = false };
        var start = new SetDB { callOnAwake = false, versionReq = gate };
        var login = new LoginManager { versionReq = gate };
        login.fontBundleDownloadMgr = new()
        {
            setDBScript = start,
            updateCheckMgr = gate,
            OnLoginRequested = login.OnLoginRequested,
            callSavedLoginFunction = login.rememberMeLogin,
        };

        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [login, gate, start],
            Children =
            [
                Top(gate),
                Middle(-15, Welcome(gate), Entries(login, gate)),
                LoadingCanvas(out login.panel).With(_ => start.CanvasForLoading = gate.canvasForLoadingScript = login.panel),
                FontBundleDownloadMgr.Make(login.fontBundleDownloadMgr),
            ],
        };
    }

    static SceneObject Top(VersionReq gate)
    {
        // in full screen there is no window frame with a button to close the program
        var quits = DeviceDateInfo.GetUserDeviceType() == "windows";
        SpecialButton AtEnd(int place, SpecialButton button) =>
            button.Placed(Side.End((quits ? place : place - 1) * (Sizes.Touch + 20), Sizes.Touch, Sizes.Touch));
        return new("Top")
        {
            At = new((0, 1), (1, 1), (.5, 1), (0, -40), (-2 * Sizes.Margin, Sizes.Touch)),
            Children =
            [
                LanguageSelction.Make().With(selection => selection.At = Side.Start(0, selection.Size.X, selection.Size.Y)),
                AtEnd(0, IconButton("close", () => Popup.Show(QuitPopup()), Colours.Faint, Colours.Field))
                    .With(button => button.Active = quits),
                AtEnd(1, IconButton("info", () => Screens.Open(Screens.Opening))).With(button => button.Active = !LastLogin.IsRepeated),
                gate.helpButton = AtEnd(2, IconButton("help", () => Popup.Show(HelpForm()))).Hide(),
            ],
        };
    }

    static SceneObject Welcome(VersionReq gate) =>
        new("Welcome")
        {
            Size = (0, 430),
            Children =
            [
                Illustration("owl").Placed(Place.Top(0, 250, 250)),
                Words("ProductName", 92, Colours.Blue, bold: true).Placed(Place.Bottom(50, 700, 120)),
                gate.schoolLine = Label("", Sizes.SmallText, Colours.Faint)
                    .Placed(Place.Bottom(0, Stage.CanvasWidth - 2 * Sizes.Margin, 56))
                    .With(line => line.LargestSize = 40),
            ],
        };

    static Picture Entries(LoginManager login, VersionReq gate)
    {
        var remember = Tick("RememberMe").With(tick => tick.Active = RememberMe.IsAllowed);
        remember.Attach(new RememberMe { toggle = remember });
        return Card(
            login.usernameFieldArabic = Entry("username", "UserName")
                .With(field =>
                {
                    (field.MaxLength, field.SelectsAllOnFocus) = (100, true);
                    field.Entered.Add(login.GoOnFromName);
                }),
            Password(
                login.passwordField = Entry("password", "Password")
                    .With(field =>
                    {
                        field.SelectsAllOnFocus = true;
                        field.Entered.Add(login.Enter);
                    })
            ),
            remember,
            login.guiMessageText = MessageLine(),
            MainButton("LogIn", login.Enter),
            Beside(
                WayAside("SavedLogins", login.openSavedLoginsPopup).With(way => way.Active = RememberMe.IsAllowed),
                WayAside("ForgotPassword", login.openRecovery)
            ),
            SecondButton("Register", login.openRegistration),
            gate.providerButtons = BrowserLogin.Buttons(login.FBLogin, login.SignInWithApple)
        );
    }

    static SpecialButton WayAside(string term, Action press) =>
        QuietButton(term, press).With(button => button.Find<Text>()!.LargestSize = 38);
}
