using System.Text.RegularExpressions;
using Avalonia.Headless.XUnit;
using Vantoq.Server;

namespace Vantoq.Program.Tests;

/// <summary>What families get by mail, from the program's screens to the pages behind the links.</summary>
public sealed class MailTests() : SchoolScreens("mail")
{
    readonly TinyMailServer post = new();
    protected override MailSettings Mail => post.Settings;

    public override async ValueTask DisposeAsync()
    {
        await base.DisposeAsync();
        post.Dispose();
    }

    /// <summary>Task.Run avoids a deadlock, as the window's thread waits here.</summary>
    string Link(int mail) => TinyMailServer.Link(Task.Run(() => post.Mail(mail)).GetAwaiter().GetResult());

    static void Choose(string link, string password)
    {
        using var browser = new HttpClient();
        using var form = new FormUrlEncodedContent([new("password", password), new("repeated", password)]);
        browser.PostAsync(link, form).GetAwaiter().GetResult().Dispose();
    }

    void SignIn(string password)
    {
        Write("username", "ali");
        Write("password", password);
        Click("LogIn");
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_family_that_forgot_its_password_gets_a_new_one(bool arabic)
    {
        school.Change("UPDATE accounts SET email = 'ali@home.example' WHERE username = 'ali'");
        OpenLogin(arabic);
        Click("ForgotPassword");
        Write("email", "ali@home.example");
        Look("recovery");
        Click("Send");
        window.Until(() => stage.Find<PasswordRecovery>() == null);
        Settle();
        Look("link-sent");
        Click("Ok");
        Choose(Link(1), "lion 7");
        SignIn("1234");
        Assert.Equal(Screens.SignIn, stage.SceneName);
        SignIn("lion 7");
        Assert.Equal(Screens.FamilyHome, stage.SceneName);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_family_without_an_address_adds_one_where_it_is_asked_to(bool arabic)
    {
        OpenLogin(arabic);
        SignIn("1234");
        Click("AddEmailNow");
        Write("accountPassword", "1234");
        Write("newPassword", "big");
        Write("newPasswordRepeat", "big");
        Click("Save");
        window.Type("ali@home.example");
        Look("add-address");
        Click("SaveEdit");
        window.Until(() => stage.Root.All<Button>(shownOnly: true).Any(button => button.Name == "SendAgain"));
        Assert.Contains("links", Link(1));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_family_changes_its_address_with_its_password(bool arabic)
    {
        school.Change("UPDATE accounts SET email = 'ali@home.example', internal_hash = password_hash WHERE username = 'ali'");
        OpenLogin(arabic);
        SignIn("1234");
        Click("ManageChildren");
        Write("pass", "1234");
        Click("Enter");
        Click("AccountSettings", "settings");
        Assert.Null(Locked());
        Click("ChangeEmail");
        Write("newEmail", "ali@work.example");
        Write("currentPassword", "big");
        Click("Save");
        window.Until(() => stage.Root.All<Text>(shownOnly: true).Any(text => text.Value == Terms.Get("Error: Invalid Password")));
        Settle();
        Look("wrong-password");
        Write("currentPassword", "1234");
        Click("Save");
        window.Until(() => stage.Root.All<Button>(shownOnly: true).Any(button => button.Name == "Later"));
        Settle();
        Look("confirm");
        Assert.Contains("links", Link(1));
        Click("Later");
        Click("CloseBtn");
        Assert.Null(stage.Find<FormSheet>());
        Click("AccountSettings", "unconfirmed");
        window.Until(() => Locked() != null);

        Text? Locked() => stage.Root.All<Text>(shownOnly: true).FirstOrDefault(text => text.Value == Terms.Get("ParentsPasswordLocked"));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Parents_who_forgot_their_own_password_get_a_new_one(bool arabic)
    {
        school.Change("UPDATE accounts SET email = 'ali@home.example', internal_hash = password_hash WHERE username = 'ali'");
        OpenLogin(arabic);
        SignIn("1234");
        Click("ManageChildren");
        Click("ForgotPassword", "parents-recovery");
        Write("email", "ali@home.example");
        Click("Send");
        window.Until(() => stage.Find<PasswordRecovery>() == null);
        Settle();
        Click("Ok");
        Choose(Link(1), "big cat ");
        Write("pass", "big cat");
        Click("Enter");
        Assert.Equal(Screens.Children, stage.SceneName);
    }
}

/// <summary>The same screens of a school without a mail server.</summary>
public sealed class NoMailTests() : SchoolScreens("no-mail")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_is_promised_a_mail(bool arabic)
    {
        OpenLogin(arabic);
        Click("ForgotPassword", "whom-to-ask");
        Assert.Null(stage.Find<PasswordRecovery>());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_a_school_does_without_is_on_no_screen_of_its_staff(bool arabic)
    {
        school.Change("UPDATE schools SET events = 0, levels = 0");
        foreach (var (name, way) in new[] { ("admin", "Pupils"), ("huda", "MyPupils") })
        {
            Preferences.Reset();
            SignedIn.Forget();
            OpenLogin(arabic);
            Write("username", name);
            Write("password", "1234");
            Click("LogIn", $"without-{name}");
            Assert.DoesNotContain(stage.Root.All<Button>(shownOnly: true), button => button.Name == "Events");
            Click(way, $"without-{way}");
            Assert.DoesNotContain(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("Level"));
        }
    }

    sealed class Failing : Component
    {
        protected override void Frame() => throw new InvalidOperationException("The screen is broken.");
    }

    [AvaloniaFact]
    public void An_administrator_hears_of_a_screen_that_fails_and_hears_it_once()
    {
        Open("salma", AccountType.Pupil, Screens.PupilHome);
        TestWindow.Expect(fault => fault.Message == "The screen is broken.");
        Log.Caught += ExceptionReporter.Report;
        stage.Scene!.Add(new SceneObject { Components = [new Failing()] });
        stage.Scene.Add(new SceneObject { Components = [new Failing()] });
        Settle();
        Log.Caught -= ExceptionReporter.Report;
        Open("admin", AccountType.Administrator, Screens.HelpMessages);
        Look("fault");
        Assert.Contains("The screen is broken.", Assert.Single(List<SupportMessage>().Items, note => note.IsFault).Message);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_administrator_sees_a_question_as_the_pupil_has_who_reports_it(bool arabic)
    {
        OpenLogin(arabic); // the program learns here that the school takes messages
        Open("salma", AccountType.Pupil, Screens.PupilHome, arabic);
        ExerciseSceneMode.Open(Practice.OfLesson("211"));
        window.Until(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        Settle();
        string Seen() =>
            string.Join('!', TheMain.theMainObj.currentQuestion!.getValues().Prepend(TheMain.theMainObj.currentQuestion.ShownText));
        var reported = Seen();
        Click("help");
        stage.Find<GetHelpMgr>()!.msgField.Value = "?";
        Click("Send");
        Open("admin", AccountType.Administrator, Screens.HelpMessages, arabic);
        Press(arabic ? "سلمى" : "Salma");
        Look("message-on-question");
        Click("ExamLook", "reported-question");
        Assert.Equal(reported, Seen());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_administrator_reads_what_people_write_for_help(bool arabic)
    {
        OpenLogin(arabic);
        Click("help");
        var form = stage.Find<GetHelpMgr>()!;
        (form.usernameField.Value, form.emailField.Value) = ("Mona", "mona@home.example");
        form.msgField.Value = arabic
            ? "نسيت ابنتي سلمى كلمة المرور وهي في الصف الرابع فماذا نفعل الآن"
            : "My daughter Salma in grade 4 has forgotten her password and can not sign in";
        form.captchaField.Value = string.Concat(form.captcha.Children.OfType<Text>().Select(digit => digit.Value));
        Click("Send");
        Open("admin", AccountType.Administrator, Screens.AdminHome, arabic);
        Look("home");
        Click("HelpMessages", "messages");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => Regex.IsMatch(text.Value, @"^\d+/\d+/\d{4}$"));
        Press("Mona");
        Look("message");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value.Contains("mona@home.example"));
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("MessageFromAnybody"));
    }
}
