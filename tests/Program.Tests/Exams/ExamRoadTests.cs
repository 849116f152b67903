/*
 * Takes a pupil through an exam from the list to the replay of answers, in Arabic and in English.
 * Begin signs in and opens a fresh stage and window; the test calls it a second time in the middle
 * of the exam to act out a restart. Main and Run read the program's static state, so after a
 * restart they refer to the newly opened program. The waits between clicks are needed because
 * scenes and questions load over several frames.
 */
using Avalonia.Headless.XUnit;
using Vantoq.Desktop;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>Exams as pupils meet them, with the program's own scenes and server.</summary>
public sealed class ExamRoadTests : IAsyncLifetime
{
    School school = null!;
    Stage stage = null!;
    Window window = null!;
    string pictures = "";

    public async ValueTask InitializeAsync() => school = await School.Open();
    /// <summary>
    /// Language and first scene are settings of the whole process, so they are set back for the
    /// tests that follow.
    /// </summary>
    public ValueTask DisposeAsync()
    {
        Language.Choose(true);
        Settings.Set("FirstScene", LoginScene.Name);
        return school.DisposeAsync();
    }

    static TheMain Main => TheMain.theMainObj;
    /// <summary>
    /// The cast throws while another kind of run is in place, so the test waits until Run is an
    /// ExamRun before it uses this.
    /// </summary>
    static ExamRun Run => (ExamRun)Main.exercise.Run;
    void Click(string name) => window.Click(stage.Root.All<SceneObject>(shownOnly: true).Last(o => o.Name == name));
    void Look(string what)
    {
        window.Pass(1);
        window.Save($"exam-{pictures}-{what}");
        Looks.AreFine(window);
    }
    void Begin(string username, string scene)
    {
        school.SignIn(username);
        // The first scene is read when the scenes are opened, so it has to be set before that.
        Settings.Set("FirstScene", scene);
        window = Screens.Show(stage = Scenes.Open());
        Arrive(scene);
    }
    void Arrive(string scene)
    {
        // The scene's name alone isn't enough: the transition must have gone and no error box may
        // be active. A stage without an ErrorProvider passes, since null is not true.
        window.Until(() => stage.SceneName == scene && stage.Find("TransitionCanvas") == null && stage.Find<ErrorProvider>()?.Object.Active != true);
        window.Pass(1);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pupil_takes_an_exam_is_cut_off_and_hands_it_in(bool arabic)
    {
        pictures = arabic ? "ar" : "en";
        Language.Choose(arabic);
        Chance.Seed(5);
        Begin("salma", ExamStudntList.Scene);
        Look("list");
        Click(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
        window.Until(() => stage.Find("ExamStart") != null);
        Look("info");
        Click("ExamStart");
        window.Until(() => Main.currentQuestion != null && Main.exercise.Run is ExamRun);
        Look("question");
        window.Answer(Main, right: true);
        // Positions count from 1, and an answer moves on by itself, so the first answer leads to
        // 2.
        Assert.Equal(2, Run.Position);
        Click("ExamFlag");
        Look("flagged");
        window.Answer(Main, right: false);
        Click("ThePrevious");
        // The wrong answer led to position 3 and ThePrevious leads back to 2, the flagged
        // question, where the exam is interrupted.
        Assert.Equal(2, Run.Position);
        Click("ExamQuestions");
        Look("questions");
        Click("CloseBtn");
        window.Pass(1);

        // the program is closed and opened again
        var (left, given) = (Run.Left, Run.Slots.Select(slot => slot.Kept.Text).ToList());
        // The time left and the answers were copied before this, because Run belongs to another
        // program afterwards.
        Begin("salma", "StudentGUIScene");
        Look("unfinished");
        Click("ExamGoOn");
        window.Until(() => Main.currentQuestion != null && Main.exercise.Run is ExamRun);
        window.Pass(1);
        Assert.Equal((2, true), (Run.Position, Run.Slot.IsFlagged));
        Assert.Equal(given, Run.Slots.Select(slot => slot.Kept.Text));
        // The time neither starts afresh nor grows through the restart; up to 20 seconds may pass
        // while the program opens again.
        Assert.InRange(Run.Left, left - TimeSpan.FromSeconds(20), left);

        while (Run.Position < Run.Count) window.Answer(Main, right: true);
        window.Pass(1);
        // The loop ends on the last question without answering it. This answer completes the exam
        // and brings up the summary.
        window.Answer(Main, right: true);
        window.Pass(1);
        Look("summary");
        Click("ExamHandIn");
        Look("sure");
        // The first click only asks whether the pupil is sure; the button in that question has the
        // same name and hands the exam in.
        Click("ExamHandIn");
        window.Until(() => stage.Find("Finish") != null);
        Look("end");
        Assert.False(UnfinishedExam.Exists);
        Click("Finish");
        Arrive("StudentGUIScene");
        Click("Exams");
        Arrive(ExamStudntList.Scene);
        Look("taken");

        // the answers of the quiz, whose results everybody sees at once
        Click(arabic ? "اختبار قصير" : "Short quiz");
        window.Pass(1);
        Click("ExamMyAnswers");
        window.Until(() => stage.SceneName == Exercise.Scene && Main.currentQuestion != null);
        Look("replay");
    }
}
