/*
 * Drives the sign-in screens from the click on a provider's button to the family's home screen,
 * and from there through logout, restart, linking, deletion and failed attempts. The program hands
 * a URL to Platform.OpenBrowser, which InitializeAsync replaces with a simulated browser; that
 * browser finishes the login with the fake provider and the test school's server while the test
 * waits for the next scene. The tests steer it through isApproved or by replacing the delegate
 * again, and DisposeAsync puts the real one back.
 */
using Avalonia.Headless.XUnit;
using Vantoq.Server;

namespace Vantoq.Program.Tests;

/// <summary>Families sign in with Facebook or Apple, on the program's own screens. The provider and the browser are simulated.</summary>
public sealed class BrowserLoginTests() : SchoolScreenTest("outside")
{
    readonly FakeLoginProviders loginProviders = new();
    /// <summary>
    /// Platform.OpenBrowser is static and outlives the test. The field initialiser saves its value
    /// before InitializeAsync replaces it.
    /// </summary>
    readonly Action<string> originalOpenBrowser = Platform.OpenBrowser;
    protected override LoginProviderSettings LoginProviderSettings => loginProviders.CreateSettings();
    string ServerAddress => school.Server.Address.Replace(SchoolServer.BasePath, "");
    /// <summary>
    /// The simulated browser reads this when a login runs, not when the delegate is set, so a test
    /// can switch between approval and refusal from one login to the next.
    /// </summary>
    bool isApproved = true;
    string lastPage = "";

    public override async ValueTask InitializeAsync()
    {
        await base.InitializeAsync();
        // The task isn't awaited: OpenBrowser returns at once, and the program can show its
        // screens while the login goes on in the background. An exception in the task doesn't
        // reach the program, so a failed login shows only in the scene that the test waits for.
        Platform.OpenBrowser = url =>
            Task.Run(async () =>
            {
                using var http = new HttpClient();
                lastPage = await http.GetStringAsync(await loginProviders.SignInWithBrowser(url, ServerAddress, isApproved));
            });
    }

    public override async ValueTask DisposeAsync()
    {
        Platform.OpenBrowser = originalOpenBrowser;
        await base.DisposeAsync();
    }

    /// <summary>
    /// Serves first and later logins alike, because both end in the family's home scene. A new
    /// family finds the form for the parents' password there.
    /// </summary>
    void SignInWith(string provider)
    {
        ClickButton(provider);
        window.WaitUntil(() => stage.SceneName == Screens.FamilyHome);
        WaitUntilIdle();
    }

    /// <summary>Signs a family in for the first time, and chooses the password that locks the parents' area.</summary>
    void SignInFirstTime(string provider)
    {
        SignInWith(provider);
        CheckScreen("new-lock");
        (FindField("newPassword").Value, FindField("newPasswordRepeat").Value) = ("big", "big");
        ClickButton("Save");
        WaitUntilIdle();
    }

    void LogOut()
    {
        ClickButton("AccountButton");
        ClickButton("LogOut");
    }

    [AvaloniaTheory]
    [InlineData(true, "Facebook")]
    [InlineData(false, "Apple")]
    public void A_family_signs_in_stays_signed_in_and_signs_out(bool isArabic, string provider)
    {
        OpenLogin(isArabic);
        CheckScreen("login");
        ClickButton("Register", "register"); // the form for new families offers the same services
        SignInFirstTime(provider);
        CheckScreen("home");
        Assert.Contains(Terms.Get("CloseThisPage"), lastPage);
        var accountId = CurrentUser.AccountId;

        StartProgramAt(Screens.Start); // the next start of the program
        window.WaitUntil(() => stage.SceneName == Screens.FamilyHome);
        WaitUntilIdle();
        Assert.Equal(accountId, CurrentUser.AccountId);

        // While the trigger exists, each UPDATE of a row in sessions is aborted, so the automatic
        // sign-in ends in an error. Once it is dropped, Retry must reach the same account without
        // a new login at the provider.
        school.ExecuteSql(
            "CREATE TRIGGER failing BEFORE UPDATE ON sessions BEGIN SELECT raise(abort, 'full'); END; UPDATE settings SET value = value"
        );
        stage.LoadScene(Screens.SignIn);
        window.WaitUntil(() => stage.Find<ErrorProvider>() is { errorObj.Active: true });
        school.ExecuteSql("DROP TRIGGER failing; UPDATE settings SET value = value");
        ClickButton("Retry");
        Assert.Equal((Screens.FamilyHome, accountId), (stage.SceneName, CurrentUser.AccountId));
        Assert.Equal(0, LocalLoginManager.GetSavedLoginsCount()); // the program saves no login, because the family has no password

        LogOut();
        // A restart after the logout must stay at the sign-in screen, unlike the restart above.
        // The provider then has to lead back to the same account, and no parents' password is
        // asked for, because the family has already chosen one.
        StartProgramAt(Screens.SignIn);
        Assert.Equal(Screens.SignIn, stage.SceneName);
        SignInWith(provider);
        Assert.Equal(accountId, CurrentUser.AccountId);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void New_families_must_choose_a_parents_password_and_need_it_to_manage_their_children(bool isArabic)
    {
        OpenLogin(isArabic);
        SignInWith("Facebook");
        // The family leaves without choosing a password. SignInFirstTime below works only if the
        // next login asks for it again.
        ClickButton("LogOut");
        Assert.Equal(Screens.SignIn, stage.SceneName);
        SignInFirstTime("Facebook");
        ClickButton("ManageChildren", "lock");
        ClickButton("ForgotPassword", "forgotten");
        // The account's id may stand inside a longer text, so the shown texts are joined before
        // the search.
        Assert.Contains(
            CurrentUser.AccountId,
            stage.Root.FindAll<Text>(shownOnly: true).Select(text => text.Value).Aggregate(string.Concat)
        );
        ClickButton("Ok");
        FindField("pass").Value = "big";
        ClickButton("Enter");
        window.WaitUntil(() => stage.SceneName == Screens.Children);
        WaitUntilIdle();
        ClickButton("AccountSettings", "settings");
        ClickButton("DeleteAccount");
        ClickButton("Delete");
        Assert.Equal(Screens.SignIn, stage.SceneName);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Parents_who_link_facebook_can_sign_in_with_it_or_with_their_password(bool isArabic)
    {
        OpenLogin(isArabic);
        (FindField("username").Value, FindField("password").Value) = ("ali", "1234");
        ClickButton("LogIn");
        var accountId = CurrentUser.AccountId;
        // This account has a password of its own but no parents' password yet, so the form asks
        // for "1234" before it accepts "big". From then on "big" opens the parents' area.
        ClickButton("ManageChildren");
        (FindField("accountPassword").Value, FindField("newPassword").Value, FindField("newPasswordRepeat").Value) = ("1234", "big", "big");
        ClickButton("Save", "to-link");
        ClickButton("LinkFacebook");
        window.WaitUntil(() => stage.Find("Ok") != null);
        WaitUntilIdle();
        CheckScreen("linked");
        ClickButton("Ok");
        Assert.Null(stage.Root.FindAll<Button>(shownOnly: true).FirstOrDefault(button => button.Name == "LinkFacebook"));
        ClickButton("BackBtn");
        LogOut();
        SignInWith("Facebook");
        // The same id shows that Facebook opens the linked account and doesn't create a second
        // family.
        Assert.Equal(accountId, CurrentUser.AccountId);

        // the logins that this computer remembers go on working after the user name has changed
        ClickButton("ManageChildren");
        EnterText("pass", "big");
        ClickButton("Enter");
        ClickButton("AccountSettings");
        EnterText("username", "ali2");
        ClickButton("SaveEdit");
        StartProgramAt(Screens.SignIn);
        window.WaitUntil(() => stage.SceneName == Screens.FamilyHome);
        WaitUntilIdle();
        LogOut();
        ClickButton("SavedLogins", "saved");
        ClickButton(LocalLoginManager.GetLatestLogin()!.displayName);
        // No password is typed here: the chosen saved login has to supply it, although the user
        // name is now "ali2".
        ClickButton("LogIn");
        Assert.Equal((Screens.FamilyHome, accountId), (stage.SceneName, CurrentUser.AccountId));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_message_appears_if_no_browser_can_be_opened(bool isArabic)
    {
        OpenLogin(isArabic);
        // Takes the place of the simulated browser for this test only, since DisposeAsync restores
        // the delegate.
        Platform.OpenBrowser = _ => throw new System.ComponentModel.Win32Exception();
        TestWindow.AllowErrors(e => e is System.ComponentModel.Win32Exception);
        ClickButton("Facebook", "no-browser");
        ClickButton("Ok");
        Assert.DoesNotContain(stage.Root.FindAll<Popup>(shownOnly: true), popup => popup.IsOpen);
    }

    [AvaloniaFact]
    public void After_a_cancelled_or_refused_login_people_can_try_again()
    {
        OpenLogin(isArabic: false);
        var openedUrl = "";
        var openBrowser = Platform.OpenBrowser;
        // This browser only notes the URL, so the program keeps waiting until Cancel is clicked.
        Platform.OpenBrowser = url => openedUrl = url;
        ClickButton("Facebook", "waiting");
        ClickButton("Cancel");
        openBrowser(openedUrl); // the browser finishes the login after the program has stopped waiting for it
        // The expected result is that nothing changes, so there is no event to wait for. The
        // program gets time in which a late login could wrongly take effect.
        window.RunFor(1);
        Assert.Equal(Screens.SignIn, stage.SceneName);

        (Platform.OpenBrowser, isApproved) = (openBrowser, false);
        ClickButton("Facebook");
        window.WaitUntil(() => stage.Find("Ok") != null);
        WaitUntilIdle();
        CheckScreen("no");
        ClickButton("Ok");
        isApproved = true;
        // Neither the cancelled nor the refused attempt has set a parents' password, so the form
        // for new families must still appear.
        SignInFirstTime("Facebook");
    }

    [AvaloniaFact]
    public void Shared_computers_offer_no_login_with_facebook_or_apple()
    {
        // The setting has to be in place before the login screen opens. The finally block sets it
        // back even if the assertion fails, so that later tests find the buttons again.
        Settings.Set("RememberLogins", "0");
        try
        {
            OpenLogin(isArabic: false);
            Assert.Null(stage.Root.FindAll<Button>(shownOnly: true).FirstOrDefault(button => button.Name is "Facebook" or "Apple"));
        }
        finally
        {
            Settings.Set("RememberLogins", "1");
        }
    }
}
