/*
 * Tests the login form, remembered accounts, lost sessions and failures of the server. Each test
 * gets a server of its own on a temporary copy of a new school, and a stage with the real login
 * and home scenes. Tests usually call OpenWindow first, then click and type, and wait for a scene
 * before they look at it. Settings, preferences, the language, the current user and
 * SetDB.StartServer are static and outlive a test, so the set-up and the clean-up reset them, and
 * some tests restore further values themselves.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Microsoft.Data.Sqlite;
using Vantoq.Server;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>People sign in and out, with real clicks and the real server.</summary>
public sealed class SignInTests : IAsyncLifetime
{
    /// <summary>
    /// These scenes are replaced by an empty canvas: the tests can see that one was opened, but
    /// there is nothing in it to click.
    /// </summary>
    static readonly string[] otherScenes =
    [
        Screens.Units,
        Screens.ExamsOfPupil,
        Screens.EventsOfPupil,
        Screens.Levels,
        Screens.Leaderboard,
        Screens.PupilDashboard,
    ];
    readonly string folder = Directory.CreateTempSubdirectory("signin-").FullName;
    readonly Stage stage = new();
    SchoolServer server = null!;
    Window window = null!;

    public async ValueTask InitializeAsync()
    {
        Preferences.Reset();
        CurrentUser.Clear(); // an earlier test may have signed somebody in
        Settings.Set("DataFolder", folder);
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        // The folder has to be filled before the server starts on it, and the server has to run
        // before its address can be put into the settings.
        await School.CopyNewSchool(folder);
        server = await SchoolServer.Start(folder, Content.Folder);
        Settings.Set("VersionServiceAddress", server.Address);
        stage.Scenes[Screens.SignIn] = LoginScene.Create;
        // Pupils and children of a family have different scene names but share one screen.
        stage.Scenes[Screens.PupilHome] = stage.Scenes[Screens.ChildHome] = StudentGUIScene.Create;
        (stage.Scenes[Screens.FamilyHome], stage.Scenes[Screens.TeacherHome], stage.Scenes[Screens.AdminHome]) = (
            StudentEnterGUI.Create,
            TeacherGUI.Create,
            AdminStudentsGUI.Create
        );
        foreach (var scene in otherScenes)
            stage.Scenes[scene] = () => new SceneObject("Canvas");
    }

    public async ValueTask DisposeAsync()
    {
        // The server is stopped first because it works on the folder that is deleted at the end.
        await server.DisposeAsync();
        Language.SetLanguage(true);
        // Some tests put a slow or a changing task here; a completed one lets the next test's
        // login go on at once.
        SetDB.StartServer = () => Task.CompletedTask;
        Settings.Set("DataFolder", "");
        Preferences.Reset();
        School.DeleteFolder(folder);
    }

    // ---- what people do

    void OpenWindow(double height = Stage.DesignCanvasHeight)
    {
        window = TestWindow.Show(stage, height);
        RestartLogin(Screens.SignIn);
    }

    /// <summary>
    /// Stands for starting the program again: the static state stays, and only the login scene is
    /// loaded anew. The expected scene is the login itself if nobody is remembered, or a home
    /// screen if the login signs the last user in.
    /// </summary>
    void RestartLogin(string expectedScene)
    {
        stage.LoadScene(Screens.SignIn);
        window.RunFrames();
        WaitForScene(expectedScene);
    }

    /// <summary>
    /// Returns right after the click and doesn't wait, because some callers expect a home screen
    /// and others an error. Each caller has to wait for its own result.
    /// </summary>
    void SignIn(string username, string password = "1234")
    {
        EnterText("username", username);
        EnterText("password", password);
        Click("LogIn");
    }

    void EnterText(string fieldName, string text)
    {
        // The form may already be filled in with a remembered name, which would otherwise mix with
        // the typed text.
        stage.Find<InputField>(fieldName)!.Value = "";
        window.Type(stage.Find<InputField>(fieldName)!, text);
    }

    void Click(string buttonName) => window.Click(stage.Find<Button>(buttonName)!);

    void LogOut()
    {
        Click("AccountButton");
        window.RunFor(.5);
        Click("LogOut");
        WaitForScene(Screens.SignIn);
    }

    // ---- what they see

    /// <summary>Waits until the scene is shown and has the server's answers.</summary>
    void WaitForScene(string scene)
    {
        // The scene's name alone isn't enough, as the transition may still cover it. Loading is
        // checked in a second step, so that the panel looked at is the one of the new scene.
        window.WaitUntil(() => stage.SceneName == scene && stage.Find("TransitionCanvas") == null);
        window.WaitUntil(() => !IsLoading);
    }

    /// <summary>
    /// A scene without a connection panel counts as loaded.
    /// </summary>
    bool IsLoading => ConnectionPanel?.Owner.Active == true;
    ErrorProvider? ConnectionPanel => stage.Find<ErrorProvider>();

    string TextIn(string fieldName) => stage.Find<InputField>(fieldName)!.Value;

    string ShownMessage => stage.Find<MessageLine>()!.Owner.GetRequired<Text>().Value;

    /// <summary>
    /// Changes the database file directly while the server is running, to bring about states that
    /// the screens can't. Pooling is off so that the file is really closed afterwards and doesn't
    /// hinder the deletion of the folder. The assertion stops a test whose statement changed no
    /// row, since its condition would then not exist.
    /// </summary>
    void ExecuteSql(string sql)
    {
        using var database = new SqliteConnection($"Data Source={Path.Combine(folder, "school.db")};Pooling=False");
        database.Open();
        using var command = new SqliteCommand(sql, database);
        Assert.NotEqual(0, command.ExecuteNonQuery());
    }

    [AvaloniaFact]
    public void A_pupil_can_sign_in_open_the_lessons_and_sign_out()
    {
        OpenWindow();
        // The spaces around the name are deliberate: the login must accept them, and the form must
        // show "salma" without them after logging out.
        SignIn(" salma ");
        WaitForScene(Screens.PupilHome);
        Assert.Contains("سلمى", stage.Find<StudentGUI>()!.greeting.Value);
        Click("Practise");
        window.WaitUntil(() => stage.SceneName == Screens.Units);
        // The home screen is loaded directly because the empty canvas that stands for the units
        // has no button back.
        stage.LoadScene(Screens.PupilHome);
        WaitForScene(Screens.PupilHome);
        LogOut();
        Assert.Equal("salma", TextIn("username"));
        Assert.Empty(CurrentUser.PupilReply);
    }

    [AvaloniaTheory]
    [InlineData("salma", Screens.PupilHome, "Salma")]
    [InlineData("noor", Screens.ChildHome, "Noor")]
    [InlineData("huda", Screens.TeacherHome, "Huda Salem", "Cedar School")]
    [InlineData("admin", Screens.AdminHome, "Sami Khatib", "Cedar School")]
    public void Changing_the_language_translates_the_names_of_people_and_the_school(
        string username,
        string homeScene,
        params string[] expectedNames
    )
    {
        OpenWindow();
        SignIn(username);
        WaitForScene(homeScene);
        Click("AccountButton");
        window.RunFor(.5);
        Click("English");
        // Each expected name must appear somewhere in the shown texts, so for "huda" both the
        // person and the school have to be translated. The condition is asked again and again,
        // which allows for names that change later than the labels.
        window.WaitUntil(() => expectedNames.All(name => stage.Root.FindAll<Text>(shownOnly: true).Any(text => text.Value.Contains(name))));
        window.RunFor(1);
        window.SavePicture($"english-{username}");
        ScreenLayout.AssertNoFaults(window);
    }

    [AvaloniaTheory]
    [InlineData("huda", Screens.TeacherHome)]
    [InlineData("rania", Screens.TeacherHome)]
    [InlineData("ali", Screens.FamilyHome)]
    [InlineData("admin", Screens.AdminHome)]
    [InlineData("noor", Screens.ChildHome)]
    public void Everybody_has_a_home_screen_and_logging_out_clears_the_users_data(string username, string homeScene)
    {
        OpenWindow();
        SignIn(username);
        WaitForScene(homeScene);
        window.RunFor(1);
        window.SavePicture("home-of-" + username);
        ScreenLayout.AssertNoFaults(window);
        if (stage.Find<Button>("Later") is { } laterButton) // families are asked for their e-mail address
        {
            window.Click(laterButton);
            window.RunFor(.5);
        }
        // Must hold before logging out, or the empty result afterwards would prove nothing. A
        // writable property counts as filled unless it is "", false or an empty list of lists, so
        // null counts as filled too. A read-only one counts only if it is account information with
        // at least one field.
        Assert.NotEmpty(PropertiesWithUserData);
        LogOut();
        Assert.Empty(PropertiesWithUserData);
    }

    /// <summary>The names of all properties of <see cref="CurrentUser"/> that hold something about a user.</summary>
    static IEnumerable<string> PropertiesWithUserData =>
        typeof(CurrentUser)
            .GetProperties()
            .Where(property =>
                property.CanWrite
                    ? property.GetValue(null) is not ("" or false or List<List<string>> { Count: 0 })
                    : property.GetValue(null) is AS_AccountInfo { fields.Count: > 0 }
            )
            .Select(property => property.Name);

    /// <summary>
    /// Pupils can edit the settings of their own computer. If these made them question staff, they could open closed lessons and skip questions.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("salma", "salma", Screens.PupilHome, false)]
    [InlineData("huda", "ali, Huda", Screens.TeacherHome, true)]
    [InlineData("huda", "3", Screens.TeacherHome, true)]
    public void The_settings_file_can_make_teachers_question_staff_but_not_pupils(
        string username,
        string staffUsers,
        string homeScene,
        bool isStaff
    )
    {
        // Set before the login. The entry "ali, Huda" shows that the list is split at commas, and
        // that spaces and capitals don't matter, since "huda" signs in.
        Settings.Set("StaffUsers", staffUsers);
        OpenWindow();
        SignIn(username);
        WaitForScene(homeScene);
        // Cleared before the assertion, so that a failure doesn't leave the setting to later
        // tests. It also shows that a teacher stays staff after the setting has gone.
        Settings.Set("StaffUsers", "");
        Assert.Equal(isStaff, CurrentUser.IsStaff);
    }

    [AvaloniaFact]
    public void The_form_says_whether_the_name_or_the_password_is_wrong()
    {
        OpenWindow();
        // Nothing has been typed yet, so the message asks for the missing data.
        Click("LogIn");
        Assert.Equal(Terms.Get("fullData"), ShownMessage);
        (string Name, string Password, string Term)[] mistakes =
        [
            ("salman", "1234", "Error: Invalid Username"),
            ("salma", "123", "Error: Invalid Password"),
            ("سلمى", "١٢٣٤", "Error: Invalid Username"),
        ];
        // The third case has the pupil's name as people read it, which isn't a user name, so the
        // name is reported and not the password. The form must stay open each time, which is why
        // the scene is compared together with the message.
        foreach (var (name, password, term) in mistakes)
        {
            SignIn(name, password);
            window.WaitUntil(() => !IsLoading);
            Assert.Equal((Terms.Get(term), Screens.SignIn), (ShownMessage, stage.SceneName));
            window.Type("x"); // the wrong field has the focus, and typing replaces its text
            Assert.Equal("x", TextIn(term.EndsWith("Username") ? "username" : "password"));
        }
        window.Press(PhysicalKey.Enter);
        // How many attempts are allowed isn't fixed here, only that the block comes within 30
        // more. The loop ends as soon as the message appears, and the assertion below fails if it
        // never does.
        for (int attempt = 0; ShownMessage != Terms.Get("Error: Too many wrong passwords") && attempt < 30; attempt++)
        {
            SignIn("salma", "123");
            window.WaitUntil(() => !IsLoading);
        }
        Assert.Equal(Terms.Get("Error: Too many wrong passwords"), ShownMessage);
    }

    [AvaloniaFact]
    public void Wrong_passwords_from_other_computers_do_not_block_people_at_their_own()
    {
        OpenWindow();
        // This first login comes from the user's own computer, before the wrong passwords arrive
        // from elsewhere.
        SignIn("salma");
        WaitForScene(Screens.PupilHome);
        LogOut();
        // Dividing by 5 gives the computers 0 to 5 with five attempts each. Task.Run keeps the
        // request off the user interface's thread, which Wait blocks; a continuation that had to
        // return to that thread would never run.
        for (int i = 0; i < 30; i++)
            Task.Run(() => SendWrongPassword(computer: i / 5)).Wait();
        SignIn("salma");
        WaitForScene(Screens.PupilHome);

        // Sends the request past the login form, because the header must name a different computer
        // from the one this program runs on.
        Task SendWrongPassword(int computer) =>
            Http.Post(
                $"{server.Address}/checklogin.php",
                [new("username", "salma"), new("passwordEncrypted", "guessed")],
                [new(Separators.ComputerHeader, $"{computer}")]
            );
    }

    [AvaloniaFact]
    public void Remembered_people_are_signed_in_by_themselves()
    {
        OpenWindow();
        SignIn("salma");
        WaitForScene(Screens.PupilHome);
        // Only shows that the password isn't stored as plain text; that it can still be used is
        // shown by the restart below.
        Assert.DoesNotContain("1234", Preferences.GetText("PassKey"));
        RestartLogin(Screens.PupilHome);
        // Logging out keeps the name and the password in the form but stops the automatic login,
        // so the next login needs a key press.
        LogOut();
        window.Press(PhysicalKey.Enter); // the name and the password are filled in already
        WaitForScene(Screens.PupilHome);
        LogOut();

        // Remembering is on until this click, which turns it off for the login of "omar".
        Click("RememberMe");
        stage.Find<InputField>("username")!.RequestFocus();
        window.RunFrames();
        window.Type("omar"); // replaces the last user's name
        // The first Enter moves on from the name to the password, and the second one sends the
        // form.
        window.Press(PhysicalKey.Enter);
        window.Type("1234");
        window.Press(PhysicalKey.Enter);
        WaitForScene(Screens.PupilHome);
        RestartLogin(Screens.SignIn);
        Assert.Equal("", TextIn("username"));
    }

    /// <summary>Two schools can have the same account numbers for different people, and so can the demonstration that a family tried first.</summary>
    [AvaloniaFact]
    public void Remembered_accounts_are_offered_only_for_the_same_school()
    {
        const string demonstration = "",
            oakSchool = "https://oak.example/app";
        OpenPreferencesOfPreviousVersion();
        SaveAccount("ali");
        Language.SetLanguage(false);
        // Without a stored school, the remembered people are taken to belong to the first school
        // that is opened. The result is the last login's name, a space and the names in the saved
        // list, so a lone space means that both are empty. The repeated line shows that a second
        // start with the same school keeps them.
        Assert.Equal("ali ali", AccountsRememberedFor(oakSchool));
        Assert.Equal("ali ali", AccountsRememberedFor(oakSchool));
        Assert.Equal(" ", AccountsRememberedFor("https://elm.example/app"));
        SaveAccount("omar");
        Assert.Equal(" ", AccountsRememberedFor(demonstration));
        SaveAccount("salma");
        Assert.Equal("salma salma", AccountsRememberedFor(demonstration));
        // Going back doesn't bring "ali" back: accounts are dropped when the school changes, not
        // put aside for each school.
        Assert.Equal(" ", AccountsRememberedFor(oakSchool));

        OpenPreferencesOfPreviousVersion();
        SaveAccount("salma");
        // With this mark, accounts without a stored school are known to come from the
        // demonstration, so a school must not take them over as it did with "ali" above.
        Preferences.Set("LoginsOfDemonstration", "yes");
        Assert.Equal(" ", AccountsRememberedFor(oakSchool));

        // the previous version didn't store which school the remembered people belong to
        void OpenPreferencesOfPreviousVersion()
        {
            Preferences.Open(Path.Combine(folder, "preferences.json"), PrivateFile.WriteAtomically);
            Preferences.Delete("School");
        }
        void SaveAccount(string name)
        {
            // People are remembered in two places, the last login and the list of saved ones, and
            // both have to be filled to show that both are emptied. All accounts get the same
            // number, as different schools could give them.
            LastLogin.Save(name, "1234");
            LocalLoginManager.SaveLogin(new("7", name, "1234", name));
        }
        string AccountsRememberedFor(string schoolAddress)
        {
            // The address has to be set first, since opening the preferences compares it with the
            // school they belong to.
            Settings.Set("VersionServiceAddress", schoolAddress);
            Desktop.Program.OpenPreferences();
            Assert.False(Language.IsArabic); // the language is remembered for the computer, not for a school
            return $"{LastLogin.UserName} {string.Join(' ', LocalLoginManager.LoadLogins().Select(login => login.userName))}";
        }
    }

    [AvaloniaFact]
    public void A_server_that_fails_leaves_the_remembered_password_in_the_form()
    {
        OpenWindow();
        SignIn("salma");
        WaitForScene(Screens.PupilHome);
        LogOut();
        // The trigger makes the server fail when it notes the time of the login. Creating it
        // changes no row, so an update that leaves each value as it is follows, to satisfy the
        // check in ExecuteSql.
        ExecuteSql(
            "CREATE TRIGGER failing BEFORE UPDATE OF last_login ON accounts BEGIN SELECT raise(abort, 'full'); END; UPDATE settings SET value = value"
        );
        Click("LogIn");
        window.WaitUntil(() => ConnectionPanel!.errorObj.Active);
        Assert.Equal(Terms.Get("ServerFailed"), ConnectionPanel!.errorTxt.Value);
        window.Click(ConnectionPanel.okBtn);
        ExecuteSql("DROP TRIGGER failing; UPDATE settings SET value = value");
        // Nothing has been typed since logging out, so this login works only if the password has
        // stayed in the form through the failure.
        Click("LogIn");
        WaitForScene(Screens.PupilHome);
    }

    [AvaloniaTheory]
    [InlineData(true, "ar")]
    [InlineData(false, "en")]
    public void Saved_accounts_do_not_reveal_their_password_and_can_be_removed(bool isArabic, string language)
    {
        Language.SetLanguage(isArabic);
        // One account is saved with its password and the other without, because choosing them must
        // lead to different things: one can sign in at once, the other has to type.
        LocalLoginManager.SaveLogin(new("1", "salma", "1234", "سلمى إبراهيم"));
        LocalLoginManager.SaveLogin(new("2", "omar", "", "عمر النجار"));
        OpenWindow();
        void ChooseAccount(string name)
        {
            // The waits give the list time to open and, after the choice, to close and fill in the
            // form.
            Click("SavedLogins");
            window.RunFor(.5);
            window.Click(stage.Find<Button>(name)!);
            window.RunFor(1);
        }
        ChooseAccount("عمر النجار");
        window.Type("12"); // choosing the account has moved the focus to the empty password field
        Assert.Equal(("omar", "12"), (TextIn("username"), TextIn("password")));
        ChooseAccount("سلمى إبراهيم");
        window.Click(stage.Find<Toggle>("showPassword")!);
        window.SavePicture("remembered-" + language);
        // The field looks empty even with the password made visible, yet the login below succeeds.
        // So the saved password is used without being put into the field.
        Assert.Equal(("salma", ""), (TextIn("username"), TextIn("password")));
        Click("LogIn");
        WaitForScene(Screens.PupilHome);
        LogOut();
        SignIn("Salma"); // "Salma" is the same account as "salma", so it isn't saved twice
        WaitForScene(Screens.PupilHome);
        LogOut();

        Click("SavedLogins");
        window.RunFor(.5);
        window.SavePicture("saved-logins-" + language);
        ScreenLayout.AssertNoFaults(window);
        window.Click(stage.Find<Button>("سلمى إبراهيم")!.Find<Button>("close")!);
        window.RunFor(1);
        window.SavePicture("forget-account-" + language);
        ScreenLayout.AssertNoFaults(window);
        Click("ForgetAccountYes");
        window.RunFor(1);
        // One entry is left, which also confirms that "Salma" and "salma" were kept as a single
        // account.
        Assert.Equal(["omar"], LocalLoginManager.LoadLogins().Select(login => login.userName));
        Click("Close");
        window.RunFor(1);
        RestartLogin(Screens.SignIn);
        // Removing the account has to clear the last login as well; otherwise the restart would
        // sign "salma" in or fill in her name.
        Assert.Equal("", TextIn("username"));
    }

    [AvaloniaTheory]
    [InlineData(false)]
    [InlineData(true)] // the settings file is read later, because somebody had it open at the start
    public void A_shared_computer_remembers_nobody(bool isReadLate)
    {
        // Saved while remembering is still allowed, so the test also covers accounts from before
        // the setting was changed: the count at the end must be 0.
        LocalLoginManager.SaveLogin(new("1", "huda", "1234", "هدى"));
        // Called directly, it acts as settings that are there from the start. As
        // SetDB.StartServer, it runs only when the login scene is already opening.
        Task ReadSettings()
        {
            Settings.Set("RememberLogins", "0");
            return Task.CompletedTask;
        }
        if (isReadLate)
            SetDB.StartServer = ReadSettings;
        else
            ReadSettings();
        try
        {
            OpenWindow();
            window.WaitUntil(() => !stage.Find<Button>("RememberMe")!.Active);
            WaitForScene(Screens.SignIn); // the form can be used only when the settings have been read
            window.RunFor(1);
            window.SavePicture("shared-computer");
            ScreenLayout.AssertNoFaults(window);
            SignIn("salma");
            WaitForScene(Screens.PupilHome);
            RestartLogin(Screens.SignIn); // the window was closed without logging out
            // Compares three things at once: no name in the form, no saved accounts, neither
            // "huda" nor "salma", and no button to be remembered.
            Assert.Equal(
                ("", 0, false),
                (TextIn("username"), LocalLoginManager.GetSavedLoginsCount(), stage.Find<Button>("RememberMe")!.Active)
            );
        }
        finally
        {
            // Restored even after a failure, because the clean-up of the class doesn't reset this
            // setting.
            Settings.Set("RememberLogins", "");
        }
    }

    [AvaloniaFact]
    public async Task Cancelling_a_login_empties_the_form_if_the_user_is_not_to_be_remembered()
    {
        OpenWindow();
        var port = new Uri(server.Address).Port;
        await server.DisposeAsync();
        // In the first round remembering is on, so cancelling keeps "salma" and the password. The
        // click at the end of the round turns it off, and in the second round both fields must be
        // empty.
        foreach (var remainingName in new[] { "salma", "" })
        {
            SignIn("salma");
            window.WaitUntil(() => ConnectionPanel!.errorObj.Active);
            window.Click(ConnectionPanel!.okBtn);
            Assert.Equal((remainingName, remainingName == ""), (TextIn("username"), TextIn("password") == ""));
            Click("RememberMe");
        }
        // Leaves a running server in the field for DisposeAsync, which disposes whatever is there.
        server = await SchoolServer.Start(folder, Content.Folder, port);
    }

    [AvaloniaFact]
    public async Task People_can_try_again_after_the_server_was_unreachable()
    {
        OpenWindow();
        // The port is noted while the server is there, so that it can come back under the address
        // that the settings already hold.
        var port = new Uri(server.Address).Port;
        await server.DisposeAsync();
        EnterText("username", "omar");
        // Each change of language opens the form anew, which tries to reach the server and fails.
        // The error has to be closed before the form can be used.
        foreach (var language in new[] { "English", "العربية" })
        {
            Click(language); // shows the form again in this language
            window.WaitUntil(() => ConnectionPanel is { } panel && panel.errorObj.Active);
            window.Click(ConnectionPanel!.okBtn);
        }
        SignIn("salma");
        window.WaitUntil(() => ConnectionPanel!.errorObj.Active);
        window.RunFor(.5);
        window.SavePicture("server-away");
        ScreenLayout.AssertNoFaults(window);
        server = await SchoolServer.Start(folder, Content.Folder, port);
        // Retry repeats the login that failed: no name or password is typed again before the home
        // screen appears.
        window.Click(ConnectionPanel!.retryObj);
        WaitForScene(Screens.PupilHome);
        LogOut();
        Assert.Equal("salma", TextIn("username"));
    }

    [AvaloniaFact]
    public void A_lost_session_is_renewed_unless_the_account_was_blocked()
    {
        OpenWindow();
        SignIn("salma", "١٢٣٤ "); // Arabic digits, as an Arabic keyboard types them, and a space at the end
        WaitForScene(Screens.PupilHome);
        // The program still believes that it is signed in, but the server no longer knows the
        // session. Opening the home screen must renew it unnoticed.
        ExecuteSql("DELETE FROM sessions");
        stage.LoadScene(Screens.PupilHome);
        window.RunFrames();
        WaitForScene(Screens.PupilHome);
        // Points in the greeting area show that data has arrived with the new session, and not
        // just that the scene is open.
        Assert.NotEqual("", stage.Find<StudentGUI>()!.badgeInfoMgr.points.Value);

        ExecuteSql("UPDATE accounts SET active = 0 WHERE username = 'salma'");
        // This task stays unfinished until SetResult, which holds the login scene in its waiting
        // state. The message about the ended session is set before that, and has to last through
        // the ten seconds and the rest of the start.
        var slowServer = new TaskCompletionSource();
        SetDB.StartServer = () => slowServer.Task;
        stage.LoadScene(Screens.PupilHome);
        window.WaitUntil(() => stage.SceneName == Screens.SignIn);
        window.RunFor(10);
        slowServer.SetResult();
        WaitForScene(Screens.SignIn);
        Assert.Equal((Terms.Get("SessionEnded"), "salma"), (ShownMessage, TextIn("username")));
        ExecuteSql("UPDATE accounts SET active = 1 WHERE username = 'salma'");
        // The password was not typed again, so being sent back to the login must not have emptied
        // it.
        Click("LogIn");
        WaitForScene(Screens.PupilHome);
    }

    [AvaloniaTheory]
    [InlineData("العربية")]
    [InlineData("English")]
    public void In_full_screen_people_can_quit_the_program_and_save_pictures_of_it(string language)
    {
        // The real functions are kept to be put back at the end. Their replacements only count the
        // requests to quit and note whether a popup was open at the moment of the picture.
        var (quitCount, pictures, quit, captureWindow) = (0, new List<string>(), Platform.Quit, Platform.CaptureWindow);
        (Platform.Quit, Platform.CaptureWindow) = (() => quitCount++, file => pictures.Add(stage.Find("Popup") == null ? "home" : "menu"));
        Settings.Set("DeviceType", "windows");
        // Starts in the other language on purpose, "English" in Arabic and the reverse, so that
        // the click below really changes it.
        Language.SetLanguage(language == "English");
        try
        {
            OpenWindow();
            EnterText("username", "omar");
            Click(language); // changing the language keeps what was typed
            WaitForScene(Screens.SignIn);
            Assert.Equal("omar", TextIn("username"));
            Click("close");
            window.RunFor(1);
            window.SavePicture("quit-" + language);
            window.Click(stage.Find("Popup")!.Find<Button>("Cancel")!);
            window.RunFor(1);

            SignIn("salma");
            WaitForScene(Screens.PupilHome);
            Click("AccountButton");
            window.RunFor(1);
            window.SavePicture("account-menu-" + language);
            ScreenLayout.AssertNoFaults(window);
            Click("SaveScreen");
            window.WaitUntil(() => pictures.Count > 0);
            // The menu from which the picture is requested must be gone when it is taken, or the
            // entry would be "menu". Single also makes sure that it was taken only once.
            Assert.Equal("home", pictures.Single());
            window.RunFor(1);
            Click("Ok");
            window.RunFor(1);

            Click("AccountButton");
            window.RunFor(1);
            Click("QuitProgram");
            window.RunFor(1);
            // The first press only asks for confirmation, and the second one, in the question,
            // quits. The two counts keep these steps apart.
            Assert.Equal(0, quitCount);
            Click("QuitProgram");
            Assert.Equal(1, quitCount);
        }
        finally
        {
            (Platform.Quit, Platform.CaptureWindow) = (quit, captureWindow);
            // DeviceType isn't reset by DisposeAsync, so later tests depend on this.
            Settings.Set("DeviceType", "");
            Language.SetLanguage(true);
        }
    }

    [AvaloniaFact]
    public async Task A_maintenance_notice_is_shown_before_anybody_signs_in()
    {
        await server.DisposeAsync();
        server = await SchoolServer.Start(
            folder,
            Content.Folder,
            options: new() { Profile = new() { MaintenanceNotice = "نعود عند الظهر" } }
        );
        // No port was handed to the new server, so its address can differ from the one set before
        // the test.
        Settings.Set("VersionServiceAddress", server.Address);
        OpenWindow();
        window.RunFor(.5);
        window.SavePicture("maintenance");
        ScreenLayout.AssertNoFaults(window);
        Assert.Equal("نعود عند الظهر", stage.Find<MaintenancePopupMgr>()!.descriptionTxt.Value);
        window.Click(stage.Find<MaintenancePopupMgr>()!.closeButton);
        window.RunFor(1);
        SignIn("salma"); // people can still try to sign in
        WaitForScene(Screens.PupilHome);
    }

    [AvaloniaTheory]
    [InlineData(2000, true)]
    [InlineData(2000, false)]
    [InlineData(2277, false)]
    [InlineData(2436, true)]
    public void The_login_and_home_screens_fit_windows_of_any_height(double height, bool isArabic)
    {
        // Language and height are both in the name, as in "login-ar-2000", so the four cases don't
        // share a picture.
        var pictureSuffix = $"{(isArabic ? "ar" : "en")}-{height}";
        OpenWindow(height);
        if (!isArabic)
            Click("English");
        window.RunFrames();
        WaitForScene(Screens.SignIn);
        CheckScreen("login");
        // Nine accounts make the list long. Odd numbers get a long name and even ones none, so the
        // layout is tested with both extremes.
        foreach (var i in Enumerable.Range(1, 9))
            LocalLoginManager.SaveLogin(new($"{i}", $"pupil{i}", "", i % 2 == 0 ? "" : "عبد الرحمن عبد العزيز الطويل"));
        foreach (var popup in new[] { "ForgotPassword", "SavedLogins" })
        {
            Click(popup);
            CheckScreen(popup);
            Click(popup == "ForgotPassword" ? "Ok" : "Close"); // without a mail server, the popup only says whom to ask
            window.RunFor(1);
        }
        SignIn("salma");
        WaitForScene(Screens.PupilHome);
        CheckScreen("home");
        Click("AccountButton");
        CheckScreen("account");

        void CheckScreen(string screenName)
        {
            // The time lets popups and menus finish opening, because a layout check in the middle
            // of a movement would look at passing positions.
            window.RunFor(1.5);
            window.SavePicture($"{screenName}-{pictureSuffix}");
            ScreenLayout.AssertNoFaults(window);
        }
    }
}
