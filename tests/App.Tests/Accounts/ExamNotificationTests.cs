/*
 * Checks which exam titles a signed-in pupil is shown as a fake server's replies change and time
 * moves on. The constructor puts a recorder in place of the platform's notification, ties the
 * clock to elapsedTime and signs in pupil 12. A test then sets examReply and calls
 * WaitForNextRequest, which moves the clock and runs frames until the reply has been handled, and
 * compares shownTitles. The notification function, the clock and the current user are static, so
 * Dispose restores them for the next test.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

/// <summary>The program tells a pupil of new exams on every screen except in an exam.</summary>
public class ExamNotificationTests : NetTest
{
    readonly List<string> shownTitles = [];
    /// <summary>
    /// Field initialisers run before the constructor's body, so this is the function from before
    /// the recorder took its place.
    /// </summary>
    readonly Func<string, string, Task> originalShowNotification = Platform.ShowNotification;
    TimeSpan elapsedTime;
    string examReply = "";

    public ExamNotificationTests()
    {
        Platform.ShowNotification = (title, text) =>
        {
            shownTitles.Add(title);
            return Task.CompletedTask;
        };
        // The second lambda reads the field at each call, so adding to elapsedTime moves the
        // program's clock without a real wait.
        Clock.Set(() => new(2026, 3, 11), () => elapsedTime);
        server.Reply = _ => examReply;
        SignIn("12");
    }

    public override void Dispose()
    {
        Platform.ShowNotification = originalShowNotification;
        Clock.Reset();
        CurrentUser.Clear();
        base.Dispose();
    }

    void SignIn(string pupilId)
    {
        (CurrentUser.AccountTypeNumber, CurrentUser.PupilId) = ("3", pupilId);
        FirebaseNotification.Subscribe("Exam_1_4_3");
    }

    /// <summary>
    /// The first field of a row is the name's length, so the same name has the same number in each
    /// reply: Sums gives 4, Angles 6. Names in one reply need different lengths to stay distinct.
    /// </summary>
    static string FormatExams(params string[] names) =>
        string.Join(Separators.Row, names.Select(name => $"{name.Length}{Separators.Field}{name}"));

    int RequestCount => server.Requests.Count(call => call.Script == "getmessages");

    /// <summary>Sets the clock half a minute forward, and waits until the program has requested new messages and got the reply.</summary>
    void WaitForNextRequest()
    {
        var previousCount = RequestCount;
        elapsedTime += TimeSpan.FromSeconds(30);
        // The server counts a request before the program has handled its reply, so the count alone
        // would end the wait too early.
        stage.WaitUntil(() => RequestCount > previousCount && stage.Find<AS_CoroutineCaller>() == null);
        for (int i = 0; i < 5; i++)
            stage.RunFrame(); // each frame shows one message
    }

    [AvaloniaFact]
    public void Each_pupil_is_told_of_an_exam_once_even_after_a_failed_request()
    {
        WaitForNextRequest();
        Assert.Empty(shownTitles);
        (server.StatusCode, examReply) = (500, FormatExams("Sums"));
        // This request fails with status 500 and the next two succeed. A single title in the end
        // shows that the failure neither loses the exam nor has it told twice.
        WaitForNextRequest();
        server.StatusCode = 200;
        WaitForNextRequest();
        WaitForNextRequest();
        Assert.Equal(["Sums"], shownTitles);
        examReply = FormatExams("Sums", "Angles");
        WaitForNextRequest();
        Assert.Equal(["Sums", "Angles"], shownTitles);

        SignIn("13"); // another pupil at the same computer
        WaitForNextRequest();
        SignIn("12");
        WaitForNextRequest();
        // Pupil 13 adds both titles and the return to pupil 12 adds none, so what was told is
        // remembered for each pupil separately.
        Assert.Equal(["Sums", "Angles", "Sums", "Angles"], shownTitles);
        CurrentUser.Clear();
        stage.RunFrame();
        Assert.Null(stage.Find<FirebaseNotification>());
    }

    [AvaloniaFact]
    public void No_notification_disturbs_a_pupil_during_an_exam()
    {
        examReply = FormatExams("Sums");
        var examScreen = stage.Scene!.Add(
            new SceneObject { Components = [new TheMain { exercise = new Exam("1", null), Enabled = false }] }
        );
        // A minute is twice the step after which a request otherwise follows, so only the exam can
        // be holding it back.
        elapsedTime += TimeSpan.FromMinutes(1);
        for (int i = 0; i < 20; i++)
            stage.RunFrame();
        Assert.Equal((0, null), (RequestCount, stage.Find<AS_CoroutineCaller>())); // no request was sent, and none is running
        examScreen.Destroy();
        WaitForNextRequest();
        Assert.Equal(["Sums"], shownTitles);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_notifications_of_the_system_the_window_shows_them(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        // With the recorder still in place, no toast would appear in the window.
        Platform.ShowNotification = originalShowNotification;
        var window = TestWindow.Show(StudentGUIScene.Create());
        SignIn("12");
        examReply = isArabic ? FormatExams("اختبار منتصف الفصل", "الاختبار النهائي") : FormatExams("Mid-term test", "Final test");
        elapsedTime += TimeSpan.FromSeconds(30);
        window.WaitUntil(() => window.StageOf().Root.FindAll<Button>().Count(button => button.Name == nameof(Toast)) == 2);
        window.RunFrames();
        window.SavePicture($"message-{(isArabic ? "ar" : "en")}");
        ScreenLayout.AssertNoFaults(window);
        window.StageOf().Scenes[Screens.ExamsOfPupil] = () => new SceneObject("Canvas");
        // The Arabic case clicks one of the two toasts and lands on the exam screen; the English
        // case lets both run out and stays where it is. Either way no toast may be left.
        if (isArabic)
            window.Click(window.StageOf().Find<Button>(nameof(Toast))!);
        else
            window.RunFor(12.5);
        window.WaitUntil(() => window.StageOf().SceneName == (isArabic ? Screens.ExamsOfPupil : ""));
        Assert.Null(window.StageOf().Find(nameof(Toast)));
        Language.SetLanguage(true);
    }
}
