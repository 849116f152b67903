/*
 * Drives the program's own window as a person would, against a school that is opened for each
 * test. Begin or SignInTeacher has to come first, directly or through TakeExam, as they set the
 * stage and window that the other helpers use. Click acts at once, while Press also waits for the
 * loading to end. TakeExam, AnswerTheRest and HandIn follow each other along the path of an exam.
 */
using Vantoq.Desktop;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>For tests in which people take or build exams, with the program's own scenes and server.</summary>
public abstract class ExamScreens : IAsyncLifetime
{
    private protected School school = null!;
    private protected Stage stage = null!;
    private protected Window window = null!;
    string pictures = "";

    public async ValueTask InitializeAsync() => school = await School.Open();

    public ValueTask DisposeAsync()
    {
        // These three are static and outlive the test, so the next one would otherwise start with
        // a shifted clock, the other language or another scene.
        Clock.Reset();
        Language.Choose(true);
        Settings.Set("FirstScene", Screens.SignIn);
        return school.DisposeAsync();
    }

    private protected static TheMain Main => TheMain.theMainObj;

    /// <summary>Checks the scene as well, as a question of an earlier test may still be there.</summary>
    protected bool IsAsked => stage.SceneName == Screens.Exercise && Main.currentQuestion != null;
    /// <summary>
    /// The cast throws while the exercise has another kind of run, so TakeExam and ComeBack wait
    /// for an ExamRun before anybody reads this.
    /// </summary>
    private protected static ExamRun Run => (ExamRun)Main.exercise.Run;

    /// <summary>
    /// Where several shown objects share the name, the last one is clicked. A missing one fails the
    /// test at once, so wait for it beforehand.
    /// </summary>
    protected void Click(string name) =>
        window.Click(
            stage.Root.All<SceneObject>(shownOnly: true).LastOrDefault(o => o.Name == name)
                ?? throw new InvalidOperationException($"There is no \"{name}\"; see {window.Proof("missing")}.")
        );

    protected void Speak(bool arabic, string about = "")
    {
        Language.Choose(arabic);
        // Speak(true, "close") gives "close-ar", and Look("asked") then saves
        // "exam-close-ar-asked". Without a topic, it is just "ar".
        pictures = $"{about}{(about == "" ? "" : "-")}{(arabic ? "ar" : "en")}";
    }

    protected void Look(string what)
    {
        window.Pass(1);
        window.Save($"exam-{pictures}-{what}");
        Looks.AreFine(window);
    }

    protected void Begin(string username, string scene)
    {
        school.SignIn(username);
        Settings.Set("FirstScene", scene);
        window = TestWindow.Show(stage = Scenes.Open());
        Arrive(scene);
    }

    protected void Arrive(string scene)
    {
        window.Arrive(scene);
        window.Pass(1);
    }

    /// <summary>Somebody signs in again and goes on with the exam.</summary>
    protected void ComeBack()
    {
        Begin("salma", Screens.PupilHome);
        window.Until(() => stage.Find("ExamGoOn") != null);
        window.Pass(1);
        Click("ExamGoOn");
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
    }

    /// <summary>Answers the question on the screen and goes on, with pauses as people make them.</summary>
    protected void Answer(bool right)
    {
        window.Answer(Main, right);
        window.Pass(.6);
    }

    /// <summary>A pupil begins an exam, until its first question is there.</summary>
    protected void TakeExam(bool arabic)
    {
        Begin("salma", Screens.ExamsOfPupil);
        Click(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
        StartExam();
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        window.Pass(1);
        // Waits for the disk, so that a test can read the exam's file or restart the store right
        // away.
        EncryptedStore.Finish();
    }

    protected void StartExam()
    {
        window.Until(() => stage.Find("ExamStart") != null);
        window.Pass(1);
        Click("ExamStart");
    }

    protected void AnswerTheRest(bool onlyEven = false)
    {
        // Zero is included because the current question needs an answer, too: at question 1 of 6,
        // left starts at 5 and six answers are given.
        for (int left = Run.Count - Run.Position; left >= 0; left--)
            Answer(right: !onlyEven || Run.Position % 2 == 0);
        Look("summary");
    }

    protected void HandIn()
    {
        // The first press only asks whether the pupil is sure. The button that confirms has the
        // same name.
        Press("ExamHandIn");
        Look("sure");
        Press("ExamHandIn");
        window.Until(() => stage.Find("Finish") != null);
        window.Pass(1);
    }

    protected void SignInTeacher(string username, string scene)
    {
        school.SignIn(username, AccountType.Teacher);
        Settings.Set("FirstScene", scene);
        window = TestWindow.Show(stage = Scenes.Open());
        Arrive(scene);
    }

    protected void Write(string field, string text)
    {
        var entry = stage.Root.All<InputField>(shownOnly: true).Last(o => o.Name == field);
        entry.Value = "";
        window.Type(entry, text);
    }

    /// <summary>
    /// Without a loading sign on the stage, the comparison is with null, which counts as not
    /// waiting.
    /// </summary>
    protected bool IsWaiting => stage.FindTagged("Loading")?.Active == true;

    protected void Press(string name)
    {
        Click(name);
        window.Until(() => !IsWaiting);
        window.Pass(.6);
    }

    /// <summary>
    /// Replaces the last six characters of the settings of all exams, so these must end in
    /// "5,1,10".
    /// </summary>
    protected void TakeExtraTimeAway() =>
        school.Change("UPDATE exams SET settings = substr(settings, 1, length(settings) - length('5,1,10')) || '0,1,10'");

    /// <summary>Begins an exam whose first question has a box to type in.</summary>
    protected void BeginTyping(bool arabic)
    {
        // Has to happen before the exam begins, as the pupil gets the questions then.
        school.Change("UPDATE exam_questions SET number = 1571, drawn_values = '', methods = '5'");
        TakeExam(arabic);
    }
}
