using Avalonia.Headless.XUnit;
using Vantoq.Server;

namespace Vantoq.Program.Tests;

/// <summary>Families sign in with Facebook or Apple, on the program's own screens. A stand-in plays the service and the browser.</summary>
public sealed class BrowserLoginTests() : SchoolScreens("outside")
{
    readonly FakeLoginProviders services = new();
    readonly Action<string> browser = Platform.Browser;
    protected override LoginProviderSettings LoginProviders => services.Settings();
    string Server => school.Server.Address.Replace(SchoolServer.BasePath, "");
    bool agrees = true;
    string last = "";

    public override async ValueTask InitializeAsync()
    {
        await base.InitializeAsync();
        Platform.Browser = page =>
            Task.Run(async () =>
            {
                using var http = new HttpClient();
                last = await http.GetStringAsync(await services.Browse(page, Server, agrees));
            });
    }

    public override async ValueTask DisposeAsync()
    {
        Platform.Browser = browser;
        await base.DisposeAsync();
    }

    void Come(string service)
    {
        Click(service);
        window.Until(() => stage.SceneName == Screens.FamilyHome);
        Settle();
    }

    /// <summary>A family signs in for the first time, and the parents choose a password for their lock.</summary>
    void ComeNew(string service)
    {
        Come(service);
        Look("new-lock");
        (Entry("newPassword").Value, Entry("newPasswordRepeat").Value) = ("big", "big");
        Click("Save");
        Settle();
    }

    void Leave()
    {
        Click("AccountButton");
        Click("LogOut");
    }

    [AvaloniaTheory]
    [InlineData(true, "Facebook")]
    [InlineData(false, "Apple")]
    public void A_family_comes_stays_signed_in_and_signs_out(bool arabic, string service)
    {
        OpenLogin(arabic);
        Look("login");
        Click("Register", "register"); // the form for new families offers the same services
        ComeNew(service);
        Look("home");
        Assert.Contains(Terms.Get("CloseThisPage"), last);
        var account = SignedIn.AccountId;

        Start(Screens.Opening); // the next start of the program
        window.Until(() => stage.SceneName == Screens.FamilyHome);
        Settle();
        Assert.Equal(account, SignedIn.AccountId);

        school.Change(
            "CREATE TRIGGER failing BEFORE UPDATE ON sessions BEGIN SELECT raise(abort, 'full'); END; UPDATE settings SET value = value"
        );
        stage.Load(Screens.SignIn);
        window.Until(() => stage.Find<ErrorProvider>() is { errorObj.Active: true });
        school.Change("DROP TRIGGER failing; UPDATE settings SET value = value");
        Click("Retry");
        Assert.Equal((Screens.FamilyHome, account), (stage.SceneName, SignedIn.AccountId));
        Assert.Equal(0, LocalLoginManager.GetSavedLoginsCount()); // there is no password to save

        Leave();
        Start(Screens.SignIn);
        Assert.Equal(Screens.SignIn, stage.SceneName);
        Come(service);
        Assert.Equal(account, SignedIn.AccountId);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_comes_past_the_choice_of_the_parents_password_which_then_opens_their_lock(bool arabic)
    {
        OpenLogin(arabic);
        Come("Facebook");
        Click("LogOut");
        Assert.Equal(Screens.SignIn, stage.SceneName);
        ComeNew("Facebook");
        Click("ManageChildren", "lock");
        Click("ForgotPassword", "forgotten");
        Assert.Contains(SignedIn.AccountId, stage.Root.All<Text>(shownOnly: true).Select(text => text.Value).Aggregate(string.Concat));
        Click("Ok");
        Entry("pass").Value = "big";
        Click("Enter");
        window.Until(() => stage.SceneName == Screens.Children);
        Settle();
        Click("AccountSettings", "settings");
        Click("DeleteAccount");
        Click("Delete");
        Assert.Equal(Screens.SignIn, stage.SceneName);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Parents_with_a_password_link_facebook_and_then_come_either_way(bool arabic)
    {
        OpenLogin(arabic);
        (Entry("username").Value, Entry("password").Value) = ("ali", "1234");
        Click("LogIn");
        var account = SignedIn.AccountId;
        Click("ManageChildren");
        (Entry("accountPassword").Value, Entry("newPassword").Value, Entry("newPasswordRepeat").Value) = ("1234", "big", "big");
        Click("Save", "to-link");
        Click("LinkFacebook");
        window.Until(() => stage.Find("Ok") != null);
        Settle();
        Look("linked");
        Click("Ok");
        Assert.Null(stage.Root.All<Button>(shownOnly: true).FirstOrDefault(button => button.Name == "LinkFacebook"));
        Click("BackBtn");
        Leave();
        Come("Facebook");
        Assert.Equal(account, SignedIn.AccountId);

        // the logins that this computer remembers go on working after the user name has changed
        Click("ManageChildren");
        Write("pass", "big");
        Click("Enter");
        Click("AccountSettings");
        Write("username", "ali2");
        Click("SaveEdit");
        Start(Screens.SignIn);
        window.Until(() => stage.SceneName == Screens.FamilyHome);
        Settle();
        Leave();
        Click("SavedLogins", "saved");
        Click(LocalLoginManager.GetLatestLogin()!.displayName);
        Click("LogIn");
        Assert.Equal((Screens.FamilyHome, account), (stage.SceneName, SignedIn.AccountId));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_a_browser_people_are_told(bool arabic)
    {
        OpenLogin(arabic);
        Platform.Browser = _ => throw new System.ComponentModel.Win32Exception();
        TestWindow.Expect(e => e is System.ComponentModel.Win32Exception);
        Click("Facebook", "no-browser");
        Click("Ok");
        Assert.DoesNotContain(stage.Root.All<Popup>(shownOnly: true), popup => popup.IsOpen);
    }

    [AvaloniaFact]
    public void Whoever_gives_up_or_says_no_finds_the_login_as_it_was()
    {
        OpenLogin(arabic: false);
        var opened = "";
        var go = Platform.Browser;
        Platform.Browser = page => opened = page;
        Click("Facebook", "waiting");
        Click("Cancel");
        go(opened); // the browser comes back to a program that doesn't wait any more
        window.Pass(1);
        Assert.Equal(Screens.SignIn, stage.SceneName);

        (Platform.Browser, agrees) = (go, false);
        Click("Facebook");
        window.Until(() => stage.Find("Ok") != null);
        Settle();
        Look("no");
        Click("Ok");
        agrees = true;
        ComeNew("Facebook");
    }

    [AvaloniaFact]
    public void Shared_computers_offer_no_other_service()
    {
        Settings.Set("RememberLogins", "0");
        try
        {
            OpenLogin(arabic: false);
            Assert.Null(stage.Root.All<Button>(shownOnly: true).FirstOrDefault(button => button.Name is "Facebook" or "Apple"));
        }
        finally
        {
            Settings.Set("RememberLogins", "1");
        }
    }
}
