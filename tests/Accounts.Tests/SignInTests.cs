using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Microsoft.Data.Sqlite;
using Vantoq.Server;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>People sign in and out, with real clicks and the real server.</summary>
public sealed class SignInTests : IAsyncLifetime
{
    static readonly string[] next =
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
        SignedIn.Forget(); // an earlier test may have signed somebody in
        Settings.Set("DataFolder", folder);
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('K', 32), new('V', 16));
        await School.PutReady(folder);
        server = await SchoolServer.Start(folder, Content.Folder);
        Settings.Set("VersionServiceAddress", server.Address);
        stage.Scenes[Screens.SignIn] = LoginScene.Make;
        stage.Scenes[Screens.PupilHome] = stage.Scenes[Screens.ChildHome] = StudentGUIScene.Make;
        (stage.Scenes[Screens.FamilyHome], stage.Scenes[Screens.TeacherHome], stage.Scenes[Screens.AdminHome]) = (
            StudentEnterGUI.Make,
            TeacherGUI.Make,
            AdminStudentsGUI.Make
        );
        foreach (var scene in next)
            stage.Scenes[scene] = () => new SceneObject("Canvas");
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        Language.Choose(true);
        SetDB.ServerStart = () => Task.CompletedTask;
        Settings.Set("DataFolder", "");
        Preferences.Reset();
        School.Remove(folder);
    }

    // ---- what people do

    void Open(double height = Stage.DesignHeight)
    {
        window = TestWindow.Show(stage, height);
        Restart(Screens.SignIn);
    }

    void Restart(string arrivesAt)
    {
        stage.Load(Screens.SignIn);
        window.Settle();
        Arrive(arrivesAt);
    }

    void SignIn(string name, string password = "1234")
    {
        Write("username", name);
        Write("password", password);
        Click("LogIn");
    }

    void Write(string field, string text)
    {
        stage.Find<InputField>(field)!.Value = "";
        window.Type(stage.Find<InputField>(field)!, text);
    }

    void Click(string button) => window.Click(stage.Find<Button>(button)!);

    void LogOut()
    {
        Click("AccountButton");
        window.Pass(.5);
        Click("LogOut");
        Arrive(Screens.SignIn);
    }

    // ---- what they see

    /// <summary>Waits until the scene is shown and has the server's answers.</summary>
    void Arrive(string scene)
    {
        window.Until(() => stage.SceneName == scene && stage.Find("TransitionCanvas") == null);
        window.Until(() => !IsWaiting);
    }

    bool IsWaiting => Panel?.Object.Active == true;
    ErrorProvider? Panel => stage.Find<ErrorProvider>();

    string Written(string field) => stage.Find<InputField>(field)!.Value;

    string Message => stage.Find<MessageLine>()!.Object.Need<Text>().Value;

    void Change(string sql)
    {
        using var database = new SqliteConnection($"Data Source={Path.Combine(folder, "school.db")};Pooling=False");
        database.Open();
        using var command = new SqliteCommand(sql, database);
        Assert.NotEqual(0, command.ExecuteNonQuery());
    }

    [AvaloniaFact]
    public void A_pupil_signs_in_finds_the_lessons_and_signs_out()
    {
        Open();
        SignIn(" salma ");
        Arrive(Screens.PupilHome);
        Assert.Contains("سلمى", stage.Find<StudentGUI>()!.greeting.Value);
        Click("Practise");
        window.Until(() => stage.SceneName == Screens.Units);
        stage.Load(Screens.PupilHome);
        Arrive(Screens.PupilHome);
        LogOut();
        Assert.Equal("salma", Written("username"));
        Assert.Empty(SignedIn.PupilRows);
    }

    [AvaloniaTheory]
    [InlineData("salma", Screens.PupilHome, "Salma")]
    [InlineData("noor", Screens.ChildHome, "Noor")]
    [InlineData("huda", Screens.TeacherHome, "Huda Salem", "Cedar School")]
    [InlineData("admin", Screens.AdminHome, "Sami Khatib", "Cedar School")]
    public void Who_changes_the_language_finds_all_names_in_it(string username, string home, params string[] english)
    {
        Open();
        SignIn(username);
        Arrive(home);
        Click("AccountButton");
        window.Pass(.5);
        Click("English");
        window.Until(() => english.All(name => stage.Root.All<Text>(shownOnly: true).Any(text => text.Value.Contains(name))));
        window.Pass(1);
        window.Save($"english-{username}");
        Looks.AreFine(window);
    }

    [AvaloniaTheory]
    [InlineData("huda", Screens.TeacherHome)]
    [InlineData("rania", Screens.TeacherHome)]
    [InlineData("ali", Screens.FamilyHome)]
    [InlineData("admin", Screens.AdminHome)]
    [InlineData("noor", Screens.ChildHome)]
    public void Everybody_has_a_home_and_leaves_nothing_behind(string name, string home)
    {
        Open();
        SignIn(name);
        Arrive(home);
        window.Pass(1);
        window.Save("home-of-" + name);
        Looks.AreFine(window);
        if (stage.Find<Button>("Later") is { } later) // families are asked for their e-mail address
        {
            window.Click(later);
            window.Pass(.5);
        }
        Assert.NotEmpty(KnownOfUser);
        LogOut();
        Assert.Empty(KnownOfUser);
    }

    static IEnumerable<string> KnownOfUser =>
        typeof(SignedIn)
            .GetProperties()
            .Where(property =>
                property.CanWrite
                    ? property.GetValue(null) is not ("" or false or List<List<string>> { Count: 0 })
                    : property.GetValue(null) is AS_AccountInfo { fields.Count: > 0 }
            )
            .Select(property => property.Name);

    /// <summary>Pupils can edit the settings of their own computer. If these made them question staff, they could open closed lessons and skip questions.</summary>
    [AvaloniaTheory]
    [InlineData("salma", "salma", Screens.PupilHome, false)]
    [InlineData("huda", "ali, Huda", Screens.TeacherHome, true)]
    [InlineData("huda", "3", Screens.TeacherHome, true)]
    public void No_pupil_says_itself_that_it_looks_after_questions(string name, string named, string home, bool isStaff)
    {
        Settings.Set("StaffUsers", named);
        Open();
        SignIn(name);
        Arrive(home);
        Settings.Set("StaffUsers", "");
        Assert.Equal(isStaff, SignedIn.IsStaff);
    }

    [AvaloniaFact]
    public void The_form_says_what_is_wrong()
    {
        Open();
        Click("LogIn");
        Assert.Equal(Terms.Get("fullData"), Message);
        (string Name, string Password, string Term)[] mistakes =
        [
            ("salman", "1234", "Error: Invalid Username"),
            ("salma", "123", "Error: Invalid Password"),
            ("سلمى", "١٢٣٤", "Error: Invalid Username"),
        ];
        foreach (var (name, password, term) in mistakes)
        {
            SignIn(name, password);
            window.Until(() => !IsWaiting);
            Assert.Equal((Terms.Get(term), Screens.SignIn), (Message, stage.SceneName));
            window.Type("x"); // the wrong field has the focus, and typing replaces its text
            Assert.Equal("x", Written(term.EndsWith("Username") ? "username" : "password"));
        }
        window.Press(PhysicalKey.Enter);
        for (int tries = 0; Message != Terms.Get("Error: Too many wrong passwords") && tries < 30; tries++)
        {
            SignIn("salma", "123");
            window.Until(() => !IsWaiting);
        }
        Assert.Equal(Terms.Get("Error: Too many wrong passwords"), Message);
    }

    [AvaloniaFact]
    public void Wrong_passwords_from_other_computers_keep_nobody_out_at_ones_own()
    {
        Open();
        SignIn("salma");
        Arrive(Screens.PupilHome);
        LogOut();
        for (int i = 0; i < 30; i++)
            Task.Run(() => Guess(computer: i / 5)).Wait();
        SignIn("salma");
        Arrive(Screens.PupilHome);

        Task Guess(int computer) =>
            Http.Post(
                $"{server.Address}/checklogin.php",
                [new("username", "salma"), new("passwordEncrypted", "guessed")],
                [new(Separators.ComputerHeader, $"{computer}")]
            );
    }

    [AvaloniaFact]
    public void Who_is_remembered_comes_straight_home()
    {
        Open();
        SignIn("salma");
        Arrive(Screens.PupilHome);
        Assert.DoesNotContain("1234", Preferences.Text("PassKey"));
        Restart(Screens.PupilHome);
        LogOut();
        window.Press(PhysicalKey.Enter); // the name and the password are filled in already
        Arrive(Screens.PupilHome);
        LogOut();

        Click("RememberMe");
        stage.Find<InputField>("username")!.TakeFocus();
        window.Settle();
        window.Type("omar"); // replaces the last user's name
        window.Press(PhysicalKey.Enter);
        window.Type("1234");
        window.Press(PhysicalKey.Enter);
        Arrive(Screens.PupilHome);
        Restart(Screens.SignIn);
        Assert.Equal("", Written("username"));
    }

    /// <summary>Two schools can have the same account numbers for different people, and so can the demonstration that a family tried first.</summary>
    [AvaloniaFact]
    public void What_a_computer_remembers_of_people_belongs_to_their_school()
    {
        const string demonstration = "",
            oak = "https://oak.example/app";
        OpenAsBefore();
        Remember("ali");
        Language.Choose(false);
        Assert.Equal("ali ali", RememberedAt(oak));
        Assert.Equal("ali ali", RememberedAt(oak));
        Assert.Equal(" ", RememberedAt("https://elm.example/app"));
        Remember("omar");
        Assert.Equal(" ", RememberedAt(demonstration));
        Remember("salma");
        Assert.Equal("salma salma", RememberedAt(demonstration));
        Assert.Equal(" ", RememberedAt(oak));

        OpenAsBefore();
        Remember("salma");
        Preferences.Set("LoginsOfDemonstration", "yes");
        Assert.Equal(" ", RememberedAt(oak));

        // the previous version didn't store which school the remembered people belong to
        void OpenAsBefore()
        {
            Preferences.Open(Path.Combine(folder, "preferences.json"), PrivateFile.Replace);
            Preferences.Delete("School");
        }
        void Remember(string name)
        {
            LastLogin.Keep(name, "1234");
            LocalLoginManager.SaveLogin(new("7", name, "1234", name));
        }
        string RememberedAt(string school)
        {
            Settings.Set("VersionServiceAddress", school);
            Desktop.Program.OpenPreferences();
            Assert.False(Language.IsArabic); // the language is remembered for the computer, not for a school
            return $"{LastLogin.Name} {string.Join(' ', LocalLoginManager.LoadLogins().Select(login => login.userName))}";
        }
    }

    [AvaloniaFact]
    public void A_server_that_fails_leaves_the_remembered_password_in_the_form()
    {
        Open();
        SignIn("salma");
        Arrive(Screens.PupilHome);
        LogOut();
        Change(
            "CREATE TRIGGER failing BEFORE UPDATE OF last_login ON accounts BEGIN SELECT raise(abort, 'full'); END; UPDATE settings SET value = value"
        );
        Click("LogIn");
        window.Until(() => Panel!.errorObj.Active);
        Assert.Equal(Terms.Get("ServerFailed"), Panel!.errorTxt.Value);
        window.Click(Panel.okBtn);
        Change("DROP TRIGGER failing; UPDATE settings SET value = value");
        Click("LogIn");
        Arrive(Screens.PupilHome);
    }

    [AvaloniaTheory]
    [InlineData(true, "ar")]
    [InlineData(false, "en")]
    public void Saved_accounts_help_their_owner_only_and_can_be_removed(bool arabic, string language)
    {
        Language.Choose(arabic);
        LocalLoginManager.SaveLogin(new("1", "salma", "1234", "سلمى إبراهيم"));
        LocalLoginManager.SaveLogin(new("2", "omar", "", "عمر النجار"));
        Open();
        void Choose(string name)
        {
            Click("SavedLogins");
            window.Pass(.5);
            window.Click(stage.Find<Button>(name)!);
            window.Pass(1);
        }
        Choose("عمر النجار");
        window.Type("12"); // only the password is missing
        Assert.Equal(("omar", "12"), (Written("username"), Written("password")));
        Choose("سلمى إبراهيم");
        window.Click(stage.Find<Toggle>("showPassword")!);
        window.Save("remembered-" + language);
        Assert.Equal(("salma", ""), (Written("username"), Written("password")));
        Click("LogIn");
        Arrive(Screens.PupilHome);
        LogOut();
        SignIn("Salma"); // the same account
        Arrive(Screens.PupilHome);
        LogOut();

        Click("SavedLogins");
        window.Pass(.5);
        window.Save("saved-logins-" + language);
        Looks.AreFine(window);
        window.Click(stage.Find<Button>("سلمى إبراهيم")!.Find<Button>("close")!);
        window.Pass(1);
        window.Save("forget-account-" + language);
        Looks.AreFine(window);
        Click("ForgetAccountYes");
        window.Pass(1);
        Assert.Equal(["omar"], LocalLoginManager.LoadLogins().Select(login => login.userName));
        Click("Close");
        window.Pass(1);
        Restart(Screens.SignIn);
        Assert.Equal("", Written("username"));
    }

    [AvaloniaTheory]
    [InlineData(false)]
    [InlineData(true)] // somebody had the settings file open at the start, so it is read later
    public void A_computer_that_many_use_remembers_nobody(bool isReadLate)
    {
        LocalLoginManager.SaveLogin(new("1", "huda", "1234", "هدى"));
        Task Read()
        {
            Settings.Set("RememberLogins", "0");
            return Task.CompletedTask;
        }
        if (isReadLate)
            SetDB.ServerStart = Read;
        else
            Read();
        try
        {
            Open();
            window.Until(() => !stage.Find<Button>("RememberMe")!.Active);
            Arrive(Screens.SignIn); // the form isn't there before
            window.Pass(1);
            window.Save("shared-computer");
            Looks.AreFine(window);
            SignIn("salma");
            Arrive(Screens.PupilHome);
            Restart(Screens.SignIn); // the window was closed without logging out
            Assert.Equal(
                ("", 0, false),
                (Written("username"), LocalLoginManager.GetSavedLoginsCount(), stage.Find<Button>("RememberMe")!.Active)
            );
        }
        finally
        {
            Settings.Set("RememberLogins", "");
        }
    }

    [AvaloniaFact]
    public async Task Whoever_gives_up_leaves_an_empty_form_where_nobody_is_to_be_remembered()
    {
        Open();
        var port = new Uri(server.Address).Port;
        await server.DisposeAsync();
        foreach (var left in new[] { "salma", "" })
        {
            SignIn("salma");
            window.Until(() => Panel!.errorObj.Active);
            window.Click(Panel!.okBtn);
            Assert.Equal((left, left == ""), (Written("username"), Written("password") == ""));
            Click("RememberMe");
        }
        server = await SchoolServer.Start(folder, Content.Folder, port);
    }

    [AvaloniaFact]
    public async Task A_server_that_was_away_can_be_tried_again()
    {
        Open();
        var port = new Uri(server.Address).Port;
        await server.DisposeAsync();
        Write("username", "omar");
        foreach (var language in new[] { "English", "العربية" })
        {
            Click(language); // shows the form again in this language
            window.Until(() => Panel is { } panel && panel.errorObj.Active);
            window.Click(Panel!.okBtn);
        }
        SignIn("salma");
        window.Until(() => Panel!.errorObj.Active);
        window.Pass(.5);
        window.Save("server-away");
        Looks.AreFine(window);
        server = await SchoolServer.Start(folder, Content.Folder, port);
        window.Click(Panel!.retryObj);
        Arrive(Screens.PupilHome);
        LogOut();
        Assert.Equal("salma", Written("username"));
    }

    [AvaloniaFact]
    public void A_lost_session_is_opened_again_as_long_as_the_login_holds()
    {
        Open();
        SignIn("salma", "١٢٣٤ "); // Arabic digits, as an Arabic keyboard types them, and an invisible space
        Arrive(Screens.PupilHome);
        Change("DELETE FROM sessions");
        stage.Load(Screens.PupilHome);
        window.Settle();
        Arrive(Screens.PupilHome);
        Assert.NotEqual("", stage.Find<StudentGUI>()!.badgeInfoMgr.points.Value);

        Change("UPDATE accounts SET active = 0 WHERE username = 'salma'");
        var slowServer = new TaskCompletionSource();
        SetDB.ServerStart = () => slowServer.Task;
        stage.Load(Screens.PupilHome);
        window.Until(() => stage.SceneName == Screens.SignIn);
        window.Pass(10);
        slowServer.SetResult();
        Arrive(Screens.SignIn);
        Assert.Equal((Terms.Get("SessionEnded"), "salma"), (Message, Written("username")));
        Change("UPDATE accounts SET active = 1 WHERE username = 'salma'");
        Click("LogIn");
        Arrive(Screens.PupilHome);
    }

    [AvaloniaTheory]
    [InlineData("العربية")]
    [InlineData("English")]
    public void Computers_in_full_screen_have_a_way_out_and_pictures_of_the_screen(string language)
    {
        var (quits, pictures, quit, captureWindow) = (0, new List<string>(), Platform.Quit, Platform.CaptureWindow);
        (Platform.Quit, Platform.CaptureWindow) = (() => quits++, file => pictures.Add(stage.Find("Popup") == null ? "home" : "menu"));
        Settings.Set("DeviceType", "windows");
        Language.Choose(language == "English");
        try
        {
            Open();
            Write("username", "omar");
            Click(language); // what was typed stays
            Arrive(Screens.SignIn);
            Assert.Equal("omar", Written("username"));
            Click("close");
            window.Pass(1);
            window.Save("quit-" + language);
            window.Click(stage.Find("Popup")!.Find<Button>("Cancel")!);
            window.Pass(1);

            SignIn("salma");
            Arrive(Screens.PupilHome);
            Click("AccountButton");
            window.Pass(1);
            window.Save("account-menu-" + language);
            Looks.AreFine(window);
            Click("SaveScreen");
            window.Until(() => pictures.Count > 0);
            Assert.Equal("home", pictures.Single());
            window.Pass(1);
            Click("Ok");
            window.Pass(1);

            Click("AccountButton");
            window.Pass(1);
            Click("QuitProgram");
            window.Pass(1);
            Assert.Equal(0, quits);
            Click("QuitProgram");
            Assert.Equal(1, quits);
        }
        finally
        {
            (Platform.Quit, Platform.CaptureWindow) = (quit, captureWindow);
            Settings.Set("DeviceType", "");
            Language.Choose(true);
        }
    }

    [AvaloniaFact]
    public async Task Maintenance_is_told_before_anybody_signs_in()
    {
        await server.DisposeAsync();
        server = await SchoolServer.Start(folder, Content.Folder, hosting: new() { Profile = new() { Maintenance = "نعود عند الظهر" } });
        Settings.Set("VersionServiceAddress", server.Address);
        Open();
        window.Pass(.5);
        window.Save("maintenance");
        Looks.AreFine(window);
        Assert.Equal("نعود عند الظهر", stage.Find<MaintenancePopupMgr>()!.descriptionTxt.Value);
        window.Click(stage.Find<MaintenancePopupMgr>()!.closeButton);
        window.Pass(1);
        SignIn("salma"); // people can still try to sign in
        Arrive(Screens.PupilHome);
    }

    [AvaloniaTheory]
    [InlineData(2000, true)]
    [InlineData(2000, false)]
    [InlineData(2277, false)]
    [InlineData(2436, true)]
    public void Nothing_is_cut_off(double height, bool arabic)
    {
        var name = $"{(arabic ? "ar" : "en")}-{height}";
        Open(height);
        if (!arabic)
            Click("English");
        window.Settle();
        Arrive(Screens.SignIn);
        Look("login");
        foreach (var i in Enumerable.Range(1, 9))
            LocalLoginManager.SaveLogin(new($"{i}", $"pupil{i}", "", i % 2 == 0 ? "" : "عبد الرحمن عبد العزيز الطويل"));
        foreach (var popup in new[] { "ForgotPassword", "SavedLogins" })
        {
            Click(popup);
            Look(popup);
            Click(popup == "ForgotPassword" ? "Ok" : "Close"); // without a mail server, the popup only says whom to ask
            window.Pass(1);
        }
        SignIn("salma");
        Arrive(Screens.PupilHome);
        Look("home");
        Click("AccountButton");
        Look("account");

        void Look(string screen)
        {
            window.Pass(1.5);
            window.Save($"{screen}-{name}");
            Looks.AreFine(window);
        }
    }
}
