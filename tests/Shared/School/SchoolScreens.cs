using Vantoq.Desktop;
using Vantoq.Server;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>For tests that use the program's own screens at the demonstration school, with the real server.</summary>
public abstract class SchoolScreens(string about, string questionStaff = "") : IAsyncLifetime
{
    private protected School school = null!;

    /// <summary>Without a mail server the school mails nothing.</summary>
    protected virtual MailSettings? Mail => null;
    protected virtual LoginProviderSettings? LoginProviders => null;
    protected Stage stage = null!;
    protected Window window = null!;
    string pictures = "";

    public virtual async ValueTask InitializeAsync()
    {
        school = await School.Open(questionStaff: questionStaff, mail: Mail, loginProviders: LoginProviders);
        ServerMail.IsThere = Mail != null; // the program learns this when it starts, and many tests begin later
    }

    public virtual async ValueTask DisposeAsync()
    {
        SignedIn.Forget();
        ServerMail.IsThere = true;
        Settings.Set("FirstScene", Screens.SignIn);
        Language.Choose(true);
        await school.DisposeAsync();
    }

    protected void Open(string name, AccountType type, string scene, bool arabic = true)
    {
        Speak(arabic);
        if (type == AccountType.Pupil)
            school.SignIn(name);
        else
            school.SignIn(name, type);
        Start(scene);
    }

    /// <summary>Opens the login before anybody has signed in.</summary>
    protected void OpenLogin(bool arabic)
    {
        Speak(arabic);
        Start(Screens.SignIn);
    }

    protected void Speak(bool arabic)
    {
        Language.Choose(arabic);
        pictures = $"{about}-{(arabic ? "ar" : "en")}-";
    }

    protected void Start(string scene)
    {
        Settings.Set("FirstScene", scene);
        window = TestWindow.Show(stage = Scenes.Open());
        Settle();
    }

    /// <summary>Waits until the server has answered and nothing moves any more. An answer can open a scene that sends requests of its own.</summary>
    protected void Settle()
    {
        for (int i = 0; i < 2; i++)
        {
            window.Pass(.8);
            window.Until(() => !IsWaiting && stage.Find("TransitionCanvas") == null);
        }
        window.Pass(.8); // panels that close after an answer are animated, too
    }

    /// <summary>Includes popups, which can wait for the server above a screen that already has its answer.</summary>
    bool IsWaiting => stage.Root.All<SceneObject>(shownOnly: true).Any(o => o.Tag == "Loading");

    /// <summary>Presses the topmost button with this name.</summary>
    protected void Click(string name, string what = "")
    {
        var button = stage.Root.All<Button>(shownOnly: true).LastOrDefault(button => button.Name == name)
            ?? throw new InvalidOperationException($"There is no button \"{name}\"; see {window.Proof("no-button")}.");
        ClickOn(button);
        Settle();
        if (what != "")
            Look(what);
    }

    /// <summary>Presses a button, and scrolls to it first if necessary.</summary>
    protected void ClickOn(Button button)
    {
        button.Closest<ScrollView>()?.BringIntoSight(button);
        window.Settle();
        window.Click(button);
    }

    /// <summary>Presses the topmost button whose name begins like this.</summary>
    protected void Press(string beginning)
    {
        ClickOn(stage.Root.All<Button>(shownOnly: true).Last(button => button.Name.StartsWith(beginning, StringComparison.Ordinal)));
        Settle();
    }

    /// <summary>Closes popups and goes back until the scene is reached.</summary>
    protected void ComeBackTo(string scene)
    {
        for (int steps = 0; steps < 12; steps++)
        {
            if (stage.Root.All<Popup>(shownOnly: true).LastOrDefault(popup => popup.IsOpen) is { } popup)
                window.Click(popup.Object.All<SpecialButton>(shownOnly: true).First(button => button.IsCancel));
            else if (stage.SceneName == scene)
                return;
            else
                window.Click(stage.SceneName == Screens.Exercise ? TheMain.theMainObj.quitButt : stage.Find("BackBtn")!);
            Settle();
            if (stage.Root.All<Button>(shownOnly: true).LastOrDefault(button => button.Name is "QuitYes" or "FormLeave") is { } leave)
            {
                window.Click(leave);
                Settle();
            }
        }
        Assert.Fail($"There is no way back to {scene}; see {window.Proof("no-way-back")}.");
    }

    protected void Look(string what)
    {
        window.Save(pictures + what);
        Looks.AreFine(window);
    }

    protected InputField Entry(string name) => stage.Root.All<InputField>(shownOnly: true).Last(one => one.Name == name);

    protected void Write(string field, string text) => Entry(field).Value = text;

    private protected Listing<T> List<T>()
        where T : class => stage.Find<Listing<T>>()!;

    /// <summary>Brings the first item of a kind into sight.</summary>
    private protected T Reveal<T>(Func<T, bool> which)
        where T : class
    {
        List<T>().Reveal(which);
        window.Settle();
        return List<T>().Items.First(which);
    }

    private protected ListRow<T> Row<T>(string name)
        where T : class => stage.Root.All<ListRow<T>>(shownOnly: true).First(row => row.Name.StartsWith(name, StringComparison.Ordinal));
}
