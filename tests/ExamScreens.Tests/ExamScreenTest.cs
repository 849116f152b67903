using Vantoq.Desktop;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>The base class of tests in which people take or build exams, with the program's own scenes and server.</summary>
public abstract class ExamScreenTest : IAsyncLifetime
{
    private protected School school = null!;
    private protected Stage stage = null!;
    private protected Window window = null!;
    string picturePrefix = "";

    public async ValueTask InitializeAsync() => school = await School.Open();

    public ValueTask DisposeAsync()
    {
        Clock.Reset();
        Language.SetLanguage(true);
        Settings.Set("FirstScene", Screens.SignIn);
        return school.DisposeAsync();
    }

    private protected static TheMain Main => TheMain.theMainObj;

    /// <summary>
    /// Whether a question is on the screen. The scene is checked, too, because the question of an earlier test may still be in memory.
    /// </summary>
    protected bool IsQuestionShown => stage.SceneName == Screens.Exercise && Main.currentQuestion != null;
    private protected static ExamAttempt Attempt => (ExamAttempt)Main.exercise.Progress;

    protected void Click(string name) =>
        window.Click(
            stage.Root.FindAll<SceneObject>(shownOnly: true).LastOrDefault(o => o.Name == name)
                ?? throw new InvalidOperationException($"There is no \"{name}\"; see {window.SaveFailurePicture("missing")}.")
        );

    protected void SetLanguage(bool isArabic, string pictureGroup = "")
    {
        Language.SetLanguage(isArabic);
        picturePrefix = $"{pictureGroup}{(pictureGroup == "" ? "" : "-")}{(isArabic ? "ar" : "en")}";
    }

    protected void CheckScreen(string pictureName)
    {
        window.RunFor(1);
        window.SavePicture($"exam-{picturePrefix}-{pictureName}");
        ScreenLayout.AssertNoFaults(window);
    }

    protected void SignInPupil(string username, string scene)
    {
        school.SignIn(username);
        Settings.Set("FirstScene", scene);
        window = TestWindow.Show(stage = StageFactory.CreateStage());
        WaitForScene(scene);
    }

    protected void WaitForScene(string scene)
    {
        window.WaitForScene(scene);
        window.RunFor(1);
    }

    /// <summary>Signs the pupil salma in again and goes on with her unfinished exam.</summary>
    protected void ResumeExam()
    {
        SignInPupil("salma", Screens.PupilHome);
        window.WaitUntil(() => stage.Find("ExamGoOn") != null);
        window.RunFor(1);
        Click("ExamGoOn");
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
    }

    /// <summary>Answers the question on the screen and goes on to the next one, with pauses as people make them.</summary>
    protected void AnswerQuestion(bool isRight)
    {
        window.AnswerQuestion(Main, isRight);
        window.RunFor(.6);
    }

    /// <summary>Signs the pupil salma in and begins the mid-term test; returns when its first question is on the screen.</summary>
    protected void BeginMidTermTest(bool isArabic)
    {
        SignInPupil("salma", Screens.ExamsOfPupil);
        Click(isArabic ? "اختبار منتصف الفصل" : "Mid-term test");
        ClickStart();
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
        window.RunFor(1);
        EncryptedStore.WaitForWrites();
    }

    protected void ClickStart()
    {
        window.WaitUntil(() => stage.Find("ExamStart") != null);
        window.RunFor(1);
        Click("ExamStart");
    }

    protected void AnswerRemainingQuestions(bool onlyEvenRight = false)
    {
        for (int remaining = Attempt.QuestionCount - Attempt.Position; remaining >= 0; remaining--)
            AnswerQuestion(isRight: !onlyEvenRight || Attempt.Position % 2 == 0);
        CheckScreen("summary");
    }

    protected void HandIn()
    {
        ClickAndWait("ExamHandIn");
        CheckScreen("sure");
        ClickAndWait("ExamHandIn");
        window.WaitUntil(() => stage.Find("Finish") != null);
        window.RunFor(1);
    }

    protected void SignInTeacher(string username, string scene)
    {
        school.SignIn(username, AccountType.Teacher);
        Settings.Set("FirstScene", scene);
        window = TestWindow.Show(stage = StageFactory.CreateStage());
        WaitForScene(scene);
    }

    protected void EnterText(string fieldName, string text)
    {
        var inputField = stage.Root.FindAll<InputField>(shownOnly: true).Last(o => o.Name == fieldName);
        inputField.Value = "";
        window.Type(inputField, text);
    }

    protected bool IsLoading => stage.FindTagged("Loading")?.Active == true;

    protected void ClickAndWait(string name)
    {
        Click(name);
        window.WaitUntil(() => !IsLoading);
        window.RunFor(.6);
    }

    /// <summary>Removes the 5 extra minutes after the end of the time, which are the third setting from the end.</summary>
    protected void RemoveExtraTime() =>
        school.ExecuteSql("UPDATE exams SET settings = substr(settings, 1, length(settings) - length('5,1,10')) || '0,1,10'");

    /// <summary>Begins the mid-term test after replacing its questions by number 1571, whose answer is typed (method 5).</summary>
    protected void BeginExamWithTypedAnswer(bool isArabic)
    {
        school.ExecuteSql("UPDATE exam_questions SET number = 1571, drawn_values = '', methods = '5'");
        BeginMidTermTest(isArabic);
    }
}
