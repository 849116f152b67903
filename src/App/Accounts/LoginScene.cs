/*
 * Builds the login screen as a tree of objects and connects the components that run on it. Create
 * first makes the version check, the SetDB and the login manager, and links them by reference. The
 * helper methods then build the visible parts, and store the widgets that those components need in
 * their public fields while the tree is being created. LoginManager declares these fields without
 * a usable value, so they must all be filled here before its OnStart runs.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

public static class LoginScene
{
    public static SceneObject Create()
    {
        // One VersionReq is shared by SetDB, the login manager and the download manager. With
        // separate objects, CancelLogin would clear the callback on one that the others don't use.
        var versionCheck = new VersionReq { checkOnStart = false };
        var setDB = new SetDB { callOnAwake = false, versionReq = versionCheck };
        var loginManager = new LoginManager { versionReq = versionCheck };
        // The two objects need each other, so this one is set after the login manager exists.
        // LoginManager starts the update checks here, and the delegates lead back to its login
        // methods.
        loginManager.fontBundleDownloadMgr = new()
        {
            setDBScript = setDB,
            updateCheckMgr = versionCheck,
            OnLoginRequested = loginManager.OnLoginRequested,
            callSavedLoginFunction = loginManager.rememberMeLogin,
        };

        // The out argument fills loginManager.panel before Configure runs, so SetDB and the
        // version check get the same loading panel.
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [loginManager, versionCheck, setDB],
            Children =
            [
                CreateTopButtons(versionCheck),
                CentredColumn(-15, CreateWelcomeArea(versionCheck), CreateLoginForm(loginManager, versionCheck)),
                ScreenLoadingPanel(out loginManager.panel)
                    .Configure(_ => setDB.CanvasForLoading = versionCheck.canvasForLoadingScript = loginManager.panel),
                FontBundleDownloadMgr.CreateProgressPanel(loginManager.fontBundleDownloadMgr),
            ],
        };
    }

    static SceneObject CreateTopButtons(VersionReq versionCheck)
    {
        // with the setting "DeviceType" the program can fill the whole screen; its window then has no close button, so this screen has one
        var hasQuitButton = DeviceDateInfo.GetUserDeviceType() == "windows";
        // Without the close button the others move up one place: "info" goes from one step to 0,
        // and "help" from two steps to one. "close" then gets minus one step, but is inactive.
        SpecialButton PlaceFromEnd(int position, SpecialButton button) =>
            button.WithPlacement(
                LayoutDirection.AtEnd(
                    (hasQuitButton ? position : position - 1) * (Sizes.TouchTarget + 20),
                    Sizes.TouchTarget,
                    Sizes.TouchTarget
                )
            );
        return new("Top")
        {
            // this row of buttons is at the upper edge of the screen, with a margin on both sides
            Placement = new((0, 1), (1, 1), (.5, 1), (0, -40), (-2 * Sizes.Margin, Sizes.TouchTarget)),
            Children =
            [
                LanguageSelction
                    .Create()
                    .Configure(selection => selection.Placement = LayoutDirection.AtStart(0, selection.Size.X, selection.Size.Y)),
                PlaceFromEnd(0, IconButton("close", () => Popup.Show(QuitPopup()), Colours.Muted, Colours.FieldBackground))
                    .Configure(button => button.Active = hasQuitButton),
                PlaceFromEnd(1, IconButton("info", () => Screens.Open(Screens.Start)))
                    .Configure(button => button.Active = !LastLogin.IsAutomatic),
                versionCheck.helpButton = PlaceFromEnd(2, IconButton("help", () => Popup.Show(HelpForm()))).Hide(),
            ],
        };
    }

    /// <summary>
    /// The height of 430 holds the picture's 250 and the name, which reaches from 50 to 170 above
    /// the lower edge. That leaves 10 between them, so change these numbers together.
    /// </summary>
    static SceneObject CreateWelcomeArea(VersionReq versionCheck) =>
        new("Welcome")
        {
            Size = (0, 430),
            Children =
            [
                Illustration("owl").WithPlacement(Placement.Top(0, 250, 250)),
                TranslatedText("ProductName", 92, Colours.Blue, bold: true).WithPlacement(Placement.Bottom(50, 700, 120)),
                versionCheck.schoolLine = Label("", Sizes.SmallFontSize, Colours.Muted)
                    .WithPlacement(Placement.Bottom(0, Stage.CanvasWidth - 2 * Sizes.Margin, 56))
                    .Configure(text => text.MaxFontSize = 40),
            ],
        };

    static Picture CreateLoginForm(LoginManager loginManager, VersionReq versionCheck)
    {
        // Read only once, here. If remembering is forbidden later, rememberMeLogin opens the
        // screen again, which also updates the button for saved logins.
        var rememberCheckBox = CheckBox("RememberMe").Configure(checkBox => checkBox.Active = RememberMe.IsAllowed);
        // LoginManager has no reference to the check box, and reads RememberMe.remember instead.
        rememberCheckBox.Attach(new RememberMe { toggle = rememberCheckBox });
        // The password field is stored from inside its PasswordInput wrapper, because LoginManager
        // needs the InputField itself.
        return Card(
            loginManager.usernameFieldArabic = TextInput("username", "UserName")
                .Configure(field =>
                {
                    (field.MaxLength, field.SelectsAllOnFocus) = (100, true);
                    // passwordField is still null at this point, but OnNameEntered reads it only
                    // when Enter is pressed.
                    field.EnterPressed.Add(loginManager.OnNameEntered);
                }),
            PasswordInput(
                loginManager.passwordField = TextInput("password", "Password")
                    .Configure(field => field.EnterPressed.Add(loginManager.CheckFormAndSignIn))
            ),
            rememberCheckBox,
            loginManager.guiMessageText = MessageLine(),
            PrimaryButton("LogIn", loginManager.CheckFormAndSignIn),
            SideBySide(
                CreateSmallTextButton("SavedLogins", loginManager.openSavedLoginsPopup)
                    .Configure(button => button.Active = RememberMe.IsAllowed),
                CreateSmallTextButton("ForgotPassword", loginManager.openRecovery)
            ),
            SecondaryButton("Register", loginManager.openRegistration),
            versionCheck.providerButtons = BrowserLogin.CreateButtons(loginManager.FBLogin, loginManager.SignInWithApple)
        );
    }

    /// <summary>
    /// Relies on TextButton containing a Text; without one, creating the screen would fail here.
    /// </summary>
    static SpecialButton CreateSmallTextButton(string term, Action onPress) =>
        TextButton(term, onPress).Configure(button => button.Find<Text>()!.MaxFontSize = 38);
}
