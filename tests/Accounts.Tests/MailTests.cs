/*
 * Follows mails from a form in the program to the link they carry, and checks how a school without
 * mail copes with forgotten passwords, errors and calls for help. MailTests hands its
 * FakeMailServer to the base class through MailSettings, waits for a mail, and then posts a new
 * password to the link or looks at the link itself. SchoolWithoutMailTests leaves MailSettings
 * alone and reads what reaches the administrator's list of messages. Addresses and switched-off
 * features are written with SQL before the login opens.
 */
using System.Text.RegularExpressions;
using Avalonia.Headless.XUnit;
using Vantoq.Server;

namespace Vantoq.Program.Tests;

/// <summary>What families get by mail, from the program's screens to the pages behind the links.</summary>
public sealed class MailTests() : SchoolScreenTest("mail")
{
    /// <summary>
    /// A field initializer runs before the base constructor, so the mail server exists whenever the
    /// base class reads MailSettings.
    /// </summary>
    readonly FakeMailServer mailServer = new();
    protected override MailSettings MailSettings => mailServer.Settings;

    public override async ValueTask DisposeAsync()
    {
        // The base class is shut down first, so the mail server is still there for whatever is
        // sent until then.
        await base.DisposeAsync();
        mailServer.Dispose();
    }

    /// <summary>
    /// Waits until so many mails have come, and returns the link in the newest. Task.Run avoids a deadlock, as the window's thread waits here.
    /// </summary>
    string WaitForLink(int mailNumber) =>
        FakeMailServer.FindLink(Task.Run(() => mailServer.WaitForMail(mailNumber)).GetAwaiter().GetResult());

    /// <summary>Chooses a new password on the web page behind a link.</summary>
    static void SubmitNewPassword(string link, string password)
    {
        // Posts the two fields directly, without loading the page. The status of the answer is not
        // looked at, so a refused password shows only when a test tries to use it.
        using var browser = new HttpClient();
        using var form = new FormUrlEncodedContent([new("password", password), new("repeated", password)]);
        browser.PostAsync(link, form).GetAwaiter().GetResult().Dispose();
    }

    void SignIn(string password)
    {
        EnterText("username", "ali");
        EnterText("password", password);
        ClickButton("LogIn");
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_family_that_forgot_its_password_gets_a_new_one(bool isArabic)
    {
        school.ExecuteSql("UPDATE accounts SET email = 'ali@home.example' WHERE username = 'ali'");
        OpenLogin(isArabic);
        ClickButton("ForgotPassword");
        EnterText("email", "ali@home.example");
        CheckScreen("recovery");
        ClickButton("Send");
        window.WaitUntil(() => stage.Find<PasswordRecovery>() == null);
        WaitUntilIdle();
        CheckScreen("link-sent");
        ClickButton("Ok");
        SubmitNewPassword(WaitForLink(1), "big lion");
        // The old password has to fail before the new one is tried; otherwise a change that left
        // both valid would go unnoticed.
        SignIn("1234");
        Assert.Equal(Screens.SignIn, stage.SceneName);
        SignIn("big lion");
        Assert.Equal(Screens.FamilyHome, stage.SceneName);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_family_without_an_email_address_can_add_one_when_the_program_asks_for_it(bool isArabic)
    {
        OpenLogin(isArabic);
        SignIn("1234");
        ClickButton("AddEmailNow");
        // This family has no parents' password yet, so it has to choose one, confirmed with the
        // account's "1234", before it can enter the address.
        EnterText("accountPassword", "1234");
        EnterText("newPassword", "big");
        EnterText("newPasswordRepeat", "big");
        ClickButton("Save");
        window.Type("ali@home.example");
        CheckScreen("add-address");
        ClickButton("SaveEdit");
        window.WaitUntil(() => stage.Root.FindAll<Button>(shownOnly: true).Any(button => button.Name == "SendAgain"));
        Assert.Contains("links", WaitForLink(1));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_family_needs_its_password_to_change_its_email_address(bool isArabic)
    {
        // There must be an address to change, and internal_hash makes "1234" the parents' password
        // too, so that ManageChildren asks for it instead of for a new one.
        school.ExecuteSql("UPDATE accounts SET email = 'ali@home.example', internal_hash = password_hash WHERE username = 'ali'");
        OpenLogin(isArabic);
        SignIn("1234");
        ClickButton("ManageChildren");
        EnterText("pass", "1234");
        ClickButton("Enter");
        ClickButton("AccountSettings", "settings");
        Assert.Null(FindLockedMessage());
        ClickButton("ChangeEmail");
        EnterText("newEmail", "ali@work.example");
        EnterText("currentPassword", "big");
        ClickButton("Save");
        window.WaitUntil(() => stage.Root.FindAll<Text>(shownOnly: true).Any(text => text.Value == Terms.Get("Error: Invalid Password")));
        WaitUntilIdle();
        CheckScreen("wrong-password");
        // Only the password is entered again; the new address must have stayed in the form after
        // the refusal.
        EnterText("currentPassword", "1234");
        ClickButton("Save");
        window.WaitUntil(() => stage.Root.FindAll<Button>(shownOnly: true).Any(button => button.Name == "Later"));
        WaitUntilIdle();
        CheckScreen("confirm");
        Assert.Contains("links", WaitForLink(1));
        ClickButton("Later");
        ClickButton("CloseBtn");
        Assert.Null(stage.Find<FullScreenForm>());
        // While the new address waits to be confirmed, the reopened settings show the
        // ParentsPasswordLocked notice, which was absent before the change.
        ClickButton("AccountSettings", "unconfirmed");
        window.WaitUntil(() => FindLockedMessage() != null);

        Text? FindLockedMessage() =>
            stage.Root.FindAll<Text>(shownOnly: true).FirstOrDefault(text => text.Value == Terms.Get("ParentsPasswordLocked"));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Parents_who_forgot_their_own_password_get_a_new_one(bool isArabic)
    {
        school.ExecuteSql("UPDATE accounts SET email = 'ali@home.example', internal_hash = password_hash WHERE username = 'ali'");
        OpenLogin(isArabic);
        SignIn("1234");
        ClickButton("ManageChildren");
        // This button belongs to the question for the parents' password, not to the login, so the
        // link changes that password and the family stays signed in.
        ClickButton("ForgotPassword", "parents-recovery");
        EnterText("email", "ali@home.example");
        ClickButton("Send");
        window.WaitUntil(() => stage.Find<PasswordRecovery>() == null);
        WaitUntilIdle();
        ClickButton("Ok");
        // Saved with a space at the end and entered below without one: the trailing space must not
        // count.
        SubmitNewPassword(WaitForLink(1), "big cat ");
        EnterText("pass", "big cat");
        ClickButton("Enter");
        Assert.Equal(Screens.Children, stage.SceneName);
    }
}

/// <summary>A school without a mail server: forgotten passwords, features that are switched off, and messages to the administrator.</summary>
public sealed class SchoolWithoutMailTests() : SchoolScreenTest("no-mail")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_a_mail_server_people_read_whom_to_ask_for_a_password(bool isArabic)
    {
        OpenLogin(isArabic);
        ClickButton("ForgotPassword", "whom-to-ask");
        Assert.Null(stage.Find<PasswordRecovery>());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Staff_see_nothing_of_events_and_levels_that_the_school_has_switched_off(bool isArabic)
    {
        school.ExecuteSql("UPDATE schools SET events = 0, levels = 0");
        foreach (var (username, pupilsButton) in new[] { ("admin", "Pupils"), ("huda", "MyPupils") })
        {
            // The second round runs in the same program, so what the administrator's sign-in left
            // behind is cleared before the teacher's.
            Preferences.Reset();
            CurrentUser.Clear();
            OpenLogin(isArabic);
            EnterText("username", username);
            EnterText("password", "1234");
            ClickButton("LogIn", $"without-{username}");
            Assert.DoesNotContain(stage.Root.FindAll<Button>(shownOnly: true), button => button.Name == "Events");
            ClickButton(pupilsButton, $"without-{pupilsButton}");
            Assert.DoesNotContain(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get("Level"));
        }
    }

    /// <summary>
    /// Throws whenever its frame method runs, which supplies the same error again and again.
    /// </summary>
    sealed class FailingComponent : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("The screen is broken.");
    }

    [AvaloniaFact]
    public void An_administrator_gets_one_report_about_an_error_that_occurs_repeatedly()
    {
        SignInAndOpen("salma", AccountType.Pupil, Screens.PupilHome);
        TestWindow.AllowErrors(exception => exception.Message == "The screen is broken.");
        // The test connects the reporter itself and disconnects it before the administrator signs
        // in, so only errors from the steps between are reported through it.
        Log.OnExceptionLogged += ExceptionReporter.Report;
        // Two objects that fail alike, frame after frame, must still give one report; Single below
        // fails on none as well as on two.
        stage.Scene!.Add(new SceneObject { Components = [new FailingComponent()] });
        stage.Scene.Add(new SceneObject { Components = [new FailingComponent()] });
        WaitUntilIdle();
        Log.OnExceptionLogged -= ExceptionReporter.Report;
        SignInAndOpen("admin", AccountType.Administrator, Screens.HelpMessages);
        CheckScreen("fault");
        Assert.Contains("The screen is broken.", Assert.Single(FindList<SupportMessage>().Items, message => message.IsErrorReport).Message);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_administrator_sees_a_reported_question_exactly_as_the_pupil_saw_it(bool isArabic)
    {
        OpenLogin(isArabic); // the login's screen asks the server whether the school takes messages
        SignInAndOpen("salma", AccountType.Pupil, Screens.PupilHome, isArabic);
        ExerciseSceneMode.Open(Practice.ForLesson("211"));
        window.WaitUntil(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        WaitUntilIdle();
        // Joins the shown text and the values behind it: a text T with the values 3 and 4 gives
        // "T!3!4". Equal strings therefore mean the same wording with the same values.
        string ReadQuestion() =>
            string.Join('!', TheMain.theMainObj.currentQuestion!.getValues().Prepend(TheMain.theMainObj.currentQuestion.ShownText));
        // Read before the users change, because currentQuestion later refers to the question that
        // the administrator opens.
        var reportedQuestion = ReadQuestion();
        ClickButton("help");
        stage.Find<GetHelpMgr>()!.msgField.Value = "?";
        ClickButton("Send");
        SignInAndOpen("admin", AccountType.Administrator, Screens.HelpMessages, isArabic);
        ClickButtonStartingWith(isArabic ? "سلمى" : "Salma");
        CheckScreen("message-on-question");
        ClickButton("ExamLook", "reported-question");
        Assert.Equal(reportedQuestion, ReadQuestion());
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Administrators_read_the_messages_of_people_who_ask_for_help(bool isArabic)
    {
        OpenLogin(isArabic);
        ClickButton("help");
        var form = stage.Find<GetHelpMgr>()!;
        (form.usernameField.Value, form.emailField.Value) = ("Mona", "mona@home.example");
        form.msgField.Value = isArabic
            ? "نسيت ابنتي سلمى كلمة المرور وهي في الصف الرابع فماذا نفعل الآن"
            : "My daughter Salma in grade 4 has forgotten her password and can not sign in";
        // The captcha shows its digits as separate texts; joined in their order, 4, 0 and 7 would
        // make the answer "407".
        form.captchaField.Value = string.Concat(form.captchaDigits.Children.OfType<Text>().Select(digit => digit.Value));
        ClickButton("Send");
        SignInAndOpen("admin", AccountType.Administrator, Screens.AdminHome, isArabic);
        CheckScreen("home");
        ClickButton("HelpMessages", "messages");
        // In .NET, \d matches Eastern digits too, so this finds a date written with either kind;
        // whether the day or the month comes first is left open.
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => Regex.IsMatch(text.Value, @"^\d+/\d+/\d{4}$"));
        ClickButtonStartingWith("Mona");
        CheckScreen("message");
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value.Contains("mona@home.example"));
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get("MessageFromAnybody"));
    }
}
