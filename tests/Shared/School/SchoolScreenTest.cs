using Vantoq.Desktop;
using Vantoq.Server;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>The base class of tests that use the program's screens together with the real server of the demonstration school.</summary>
/// <param name="pictureGroup">The beginning of the names of the pictures that <see cref="CheckScreen"/> saves.</param>
/// <param name="questionStaff">The user names of those who may use the tools for questions.</param>
public abstract class SchoolScreenTest(string pictureGroup, string questionStaff = "") : IAsyncLifetime
{
    private protected School school = null!;

    /// <summary>The settings of the mail server, or null if the school sends no mails.</summary>
    protected virtual MailSettings? MailSettings => null;
    protected virtual LoginProviderSettings? LoginProviderSettings => null;
    protected Stage stage = null!;
    protected Window window = null!;
    string picturePrefix = "";

    public virtual async ValueTask InitializeAsync()
    {
        school = await School.Open(questionStaff: questionStaff, mail: MailSettings, loginProviders: LoginProviderSettings);
        ServerMail.IsAvailable = MailSettings != null; // the program asks the server for this when it starts, which many tests skip
    }

    public virtual async ValueTask DisposeAsync()
    {
        CurrentUser.Clear();
        ServerMail.IsAvailable = true;
        Settings.Set("FirstScene", Screens.SignIn);
        Language.SetLanguage(true);
        await school.DisposeAsync();
    }

    /// <summary>Signs somebody in and opens a scene.</summary>
    protected void SignInAndOpen(string name, AccountType type, string scene, bool isArabic = true)
    {
        SetLanguage(isArabic);
        if (type == AccountType.Pupil)
            school.SignIn(name);
        else
            school.SignIn(name, type);
        StartProgramAt(scene);
    }

    /// <summary>Opens the login screen. Nobody is signed in.</summary>
    protected void OpenLogin(bool isArabic)
    {
        SetLanguage(isArabic);
        StartProgramAt(Screens.SignIn);
    }

    protected void SetLanguage(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        picturePrefix = $"{pictureGroup}-{(isArabic ? "ar" : "en")}-";
    }

    protected void StartProgramAt(string scene)
    {
        Settings.Set("FirstScene", scene);
        window = TestWindow.Show(stage = StageFactory.CreateStage());
        WaitUntilIdle();
    }

    /// <summary>
    /// Waits until the server has answered and all animations have ended. Waits twice, because a reply can open a scene that sends more requests.
    /// </summary>
    protected void WaitUntilIdle()
    {
        for (int i = 0; i < 2; i++)
        {
            window.RunFor(.8);
            window.WaitUntil(() => !IsWaiting && stage.Find("TransitionCanvas") == null);
        }
        window.RunFor(.8); // panels that close after a reply are animated, too
    }

    /// <summary>Whether a screen or a popup shows that it is waiting for the server.</summary>
    bool IsWaiting => stage.Root.FindAll<SceneObject>(shownOnly: true).Any(o => o.Tag == "Loading");

    /// <summary>
    /// Clicks on the topmost button with this name. If a name for a picture is given, saves a picture of the screen and checks its layout.
    /// </summary>
    protected void ClickButton(string name, string pictureName = "")
    {
        var button = stage.Root.FindAll<Button>(shownOnly: true).LastOrDefault(button => button.Name == name)
            ?? throw new InvalidOperationException($"There is no button \"{name}\"; see {window.SaveFailurePicture("no-button")}.");
        ScrollToAndClick(button);
        WaitUntilIdle();
        if (pictureName != "")
            CheckScreen(pictureName);
    }

    /// <summary>Scrolls to a button if necessary, and clicks on it.</summary>
    protected void ScrollToAndClick(Button button)
    {
        button.FindClosest<ScrollView>()?.ScrollIntoView(button);
        window.RunFrames();
        window.Click(button);
    }

    /// <summary>Clicks on the topmost button whose name begins with this prefix.</summary>
    protected void ClickButtonStartingWith(string namePrefix)
    {
        ScrollToAndClick(
            stage.Root.FindAll<Button>(shownOnly: true).Last(button => button.Name.StartsWith(namePrefix, StringComparison.Ordinal))
        );
        WaitUntilIdle();
    }

    /// <summary>Closes popups and goes back until the program shows the given scene.</summary>
    protected void GoBackTo(string scene)
    {
        for (int steps = 0; steps < 12; steps++)
        {
            if (stage.Root.FindAll<Popup>(shownOnly: true).LastOrDefault(popup => popup.IsOpen) is { } popup)
                window.Click(popup.Owner.FindAll<SpecialButton>(shownOnly: true).First(button => button.IsCancel));
            else if (stage.SceneName == scene)
                return;
            else
                window.Click(stage.SceneName == Screens.Exercise ? TheMain.theMainObj.quitButt : stage.Find("BackBtn")!);
            WaitUntilIdle();
            if (
                stage.Root.FindAll<Button>(shownOnly: true).LastOrDefault(button => button.Name is "QuitYes" or "FormLeave") is
                { } leaveButton
            )
            {
                window.Click(leaveButton);
                WaitUntilIdle();
            }
        }
        Assert.Fail($"There is no way back to {scene}; see {window.SaveFailurePicture("no-way-back")}.");
    }

    /// <summary>Saves a picture of the screen, and checks that its layout has no faults.</summary>
    protected void CheckScreen(string pictureName)
    {
        window.SavePicture(picturePrefix + pictureName);
        ScreenLayout.AssertNoFaults(window);
    }

    protected InputField FindField(string name) => stage.Root.FindAll<InputField>(shownOnly: true).Last(field => field.Name == name);

    protected void EnterText(string fieldName, string text) => FindField(fieldName).Value = text;

    private protected SearchableList<T> FindList<T>()
        where T : class => stage.Find<SearchableList<T>>()!;

    /// <summary>Scrolls the list of these items to the first one that meets a condition, and returns it.</summary>
    private protected T ScrollToItem<T>(Func<T, bool> condition)
        where T : class
    {
        FindList<T>().HighlightNew(condition);
        window.RunFrames();
        return FindList<T>().Items.First(condition);
    }

    private protected SearchableListRow<T> FindRow<T>(string namePrefix)
        where T : class =>
        stage.Root.FindAll<SearchableListRow<T>>(shownOnly: true).First(row => row.Name.StartsWith(namePrefix, StringComparison.Ordinal));
}
