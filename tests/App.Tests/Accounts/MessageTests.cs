/*
 * Lets time pass in half-minute steps and checks which titles the program hands to
 * Platform.Notify. The constructor swaps that function for one that fills titles, makes the clock
 * follow the field time and the server answer with exams, and signs in pupil 12. Tests change
 * exams or the server's status and call Pass, which returns once the answer has been worked
 * through. Dispose undoes the changes to static state, since they would otherwise reach the next
 * test.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

/// <summary>A pupil hears of new exams while the program is open, whatever is on its screen.</summary>
public class MessageTests : NetTest
{
    readonly List<string> titles = [];
    /// <summary>
    /// Saved before the constructor's body replaces it; Dispose and the window test put it back.
    /// </summary>
    readonly Func<string, string, Task> before = Platform.Notify;
    TimeSpan time;
    string exams = "";

    public MessageTests()
    {
        Platform.Notify = (title, text) =>
        {
            titles.Add(title);
            return Task.CompletedTask;
        };
        Clock.Set(() => new(2026, 3, 11), () => time);
        // Reads the field at each request, so setting exams is enough to change the next answer.
        server.Reply = _ => exams;
        SignIn("12");
    }

    public override void Dispose()
    {
        Platform.Notify = before;
        Clock.Reset();
        SignedIn.Forget();
        base.Dispose();
    }

    void SignIn(string pupil)
    {
        (SignedIn.TypeNumber, SignedIn.PupilId) = ("3", pupil);
        FirebaseNotification.Join("Exam_1_4_3");
    }

    static string Exams(params string[] names) =>
        string.Join(Separators.Row, names.Select(name => $"{name.Length}{Separators.Field}{name}"));

    int Asked => server.Calls.Count(call => call.Script == "getmessages");

    /// <summary>Lets half a minute pass, until the program has asked for messages and got an answer.</summary>
    void Pass()
    {
        // This local hides the field of the same name, which holds the notification function. It
        // must be read before the time moves on, because the wait compares with it.
        var before = Asked;
        time += TimeSpan.FromSeconds(30);
        stage.Until(() => Asked > before && stage.Find<AS_CoroutineCaller>() == null);
        for (int i = 0; i < 5; i++)
            stage.Frame(); // one message after the other
    }

    [AvaloniaFact]
    public void Each_pupil_hears_of_an_exam_once_also_after_a_silence()
    {
        Pass();
        Assert.Empty(titles);
        (server.Status, exams) = (500, Exams("Sums"));
        Pass();
        server.Status = 200;
        Pass();
        Pass();
        // The failed request and the two good ones carried the same exam, and it was told one time
        // in all.
        Assert.Equal(["Sums"], titles);
        exams = Exams("Sums", "Angles");
        Pass();
        Assert.Equal(["Sums", "Angles"], titles);

        SignIn("13"); // another pupil at the same computer
        Pass();
        SignIn("12");
        Pass();
        // Pupil 13 hears of both exams, but pupil 12 hears nothing new on coming back.
        Assert.Equal(["Sums", "Angles", "Sums", "Angles"], titles);
        SignedIn.Forget();
        // One frame is enough for the notification object to leave the stage after the user is
        // forgotten.
        stage.Frame();
        Assert.Null(stage.Find<FirebaseNotification>());
    }

    [AvaloniaFact]
    public void Nobody_is_disturbed_in_an_exam()
    {
        exams = Exams("Sums");
        var exam = stage.Scene!.Add(new SceneObject { Components = [new TheMain { exercise = new Exam("1", null), Enabled = false }] });
        time += TimeSpan.FromMinutes(1);
        // There is no event to wait for when nothing should happen, so a fixed number of frames
        // gives an unwanted request the chance to show up.
        for (int i = 0; i < 20; i++)
            stage.Frame();
        Assert.Equal((0, null), (Asked, stage.Find<AS_CoroutineCaller>())); // no request was sent, and none is running
        exam.Destroy();
        // The exam's title was held back and not lost: it comes with the first request after the
        // exam.
        Pass();
        Assert.Equal(["Sums"], titles);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Where_the_system_shows_nothing_the_window_does(bool arabic)
    {
        Language.Choose(arabic);
        Platform.Notify = before;
        var window = TestWindow.Show(StudentGUIScene.Make());
        SignIn("12");
        exams = arabic ? Exams("اختبار منتصف الفصل", "الاختبار النهائي") : Exams("Mid-term test", "Final test");
        time += TimeSpan.FromSeconds(30);
        window.Until(() => window.StageOf().Root.All<Button>().Count(button => button.Name == nameof(Toast)) == 2);
        window.Settle();
        window.Save($"message-{(arabic ? "ar" : "en")}");
        Looks.AreFine(window);
        // An empty scene under this name lets a click on a toast change the screen without
        // building the real one.
        window.StageOf().Scenes[Screens.ExamsOfPupil] = () => new SceneObject("Canvas");
        if (arabic)
            window.Click(window.StageOf().Find<Button>(nameof(Toast))!);
        else
            window.Pass(12.5);
        window.Until(() => window.StageOf().SceneName == (arabic ? Screens.ExamsOfPupil : ""));
        Assert.Null(window.StageOf().Find(nameof(Toast)));
        // The language is static, and the case with false has switched it.
        Language.Choose(true);
    }
}
