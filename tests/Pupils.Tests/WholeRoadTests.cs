/*
 * Drives the program in a headless window through its own scenes, against a School that is opened
 * before each test and disposed after it. The first test signs in by keyboard, while the others
 * let Open sign in and start at a later scene. Practise then goes from the list of units to the
 * last answer, and the tests compare Points and Stars with the values read before. The helpers act
 * on the shared stage and window, so both must be set before any of them is called. Two tests put
 * a LossyLine between program and server to lose requests or answers.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Vantoq.Desktop;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>A pupil's way from the start of the program to new points on the home screen, with the program's own scenes and server.</summary>
public sealed class WholeRoadTests : IAsyncLifetime
{
    /// <summary>
    /// Set by InitializeAsync, which xUnit runs before each test; stage and window stay null until
    /// a test or Open shows the stage.
    /// </summary>
    School school = null!;
    Stage stage = null!;
    Window window = null!;
    /// <summary>
    /// Part of the file name of each saved picture. Every case sets its own value first, or its
    /// pictures would overwrite those of another case.
    /// </summary>
    string pictures = "";

    public async ValueTask InitializeAsync() => school = await School.Open();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>
    /// Searches the stage anew at each call, because a component found earlier may belong to a
    /// scene that has since been left.
    /// </summary>
    T On<T>()
        where T : Component => stage.Find<T>()!;

    void Click(string name) => window.Click(stage.Find(name)!);

    /// <summary>Waits until the scene is shown and filled, and all animations have ended.</summary>
    void Arrive(string scene)
    {
        window.Arrive(scene);
        window.Pass(3);
        Look(scene);
    }

    void Look(string what)
    {
        window.Save($"road-{pictures}-{what}");
        Looks.AreFine(window);
    }

    /// <summary>
    /// Reads the number from the badge on the screen, so it fails in a scene without a
    /// BadgeInfoMgr.
    /// </summary>
    int Points => int.Parse(On<BadgeInfoMgr>().points.Value);

    /// <summary>The stars that a lesson has earned, of 30.</summary>
    static int Stars(SceneObject lesson) =>
        lesson.All<Text>().FirstOrDefault(text => text.Value.EndsWith("/30")) is { } stars ? int.Parse(stars.Value.Split('/')[0]) : 30;

    [AvaloniaTheory]
    [InlineData(true, 2000)]
    [InlineData(false, 2436)]
    public void A_pupil_practises_and_comes_home_with_new_points(bool arabic, double height)
    {
        pictures = $"{(arabic ? "ar" : "en")}-{height}";
        Language.Choose(arabic);
        // A fixed seed, set before the stage opens, lets each run meet the same random choices.
        Chance.Seed(3);
        window = TestWindow.Show(stage = Scenes.Open(), height);
        Arrive(Screens.SignIn);
        window.Type(stage.Find<InputField>("username")!, "salma");
        window.Type(stage.Find<InputField>("password")!, "1234");
        window.Press(PhysicalKey.Enter);
        Arrive(Screens.PupilHome);
        var before = Points;

        Click("Practise");
        Arrive(Screens.Units);
        Assert.Equal(before, Points);
        var (lesson, stars) = Practise();
        // The results can be judged only after the loading panel has gone.
        window.Until(() => !TheMain.theMainObj.CanvasForLoading.Object.Active);
        window.Pass(1.5);
        Look("Results");
        Click("ResultWrong");
        window.Until(() => TheMain.theMainObj.exercise is Replay);
        Arrive(Screens.Exercise);
        Look("Mistakes");
        // Only the wrong answers are replayed: 10 - 8 = 2 questions, so the loop below clicks the
        // next button twice, for i = 8 and 9.
        Assert.Equal(10 - Right, TheMain.theMainObj.numberOfExerciseQuestions);
        for (int i = Right; i < 10; i++)
        {
            window.Pass(.6);
            window.Click(TheMain.theMainObj.nextButt);
        }
        Arrive(Screens.Lessons);
        // A lesson holds at most 30 stars, and points grow only with new stars. With 25 stars
        // before, 8 right answers would earn Math.Min(8, 5) = 5.
        var earned = Math.Min(Right, 30 - stars);
        Assert.Equal((before + earned, stars + earned), (Points, Stars(stage.Find(lesson)!)));
        Assert.Contains(stage.Find(lesson)!.All<Text>(), text => text.Value.StartsWith($"{Right}/10"));
        var list = On<LessonGui>().list;
        // Single also checks that exactly one row has a blue Play picture.
        var next = list.Content.Children.Single(row => row.Find<Picture>("Play")?.Colour == Colours.Blue);
        Assert.True(list.Covers(next.ToScreen(default)), "The next lesson is out of sight.");
        Click("BackBtn");
        Arrive(Screens.Units);
        Assert.Equal(before + earned, Points);
        Assert.NotNull(On<UnitsViewer>().FirstUnit().Find("Play")); // marks the unit in which the pupil goes on
        Click("BackBtn");
        Arrive(Screens.PupilHome);
        Assert.Equal(before + earned, Points);
    }

    [AvaloniaTheory]
    [InlineData(LossyLine.State.LosesRequests)]
    [InlineData(LossyLine.State.LosesAnswers)]
    public void A_result_arrives_once_although_the_connection_was_lost(LossyLine.State fault)
    {
        pictures = $"{fault}";
        using var line = new LossyLine(school.Server.Address);
        // Must be set before Open, so that the program's requests go through the line from the
        // start.
        AS_Credentials.phpScriptsLocation = line.Address;
        Open(Screens.Units);
        var before = Points;
        // The fault begins when the first question is shown, so signing in and loading still work
        // and the loss hits what is sent afterwards.
        var (lesson, stars) = Practise(then: () => line.Now = fault);

        var panel = TheMain.theMainObj.CanvasForLoading;
        // The first retry meets the same fault and brings the error back; the line is whole only
        // before the second.
        for (int i = 0; i < 2; i++)
        {
            window.Until(() => panel.errorObj.Active);
            window.Pass(1);
            Look("NotSaved");
            Assert.DoesNotContain(stage.Root.All<Text>(shownOnly: true), text =>
                text.Value.StartsWith(Terms.Get("PointsWon").Split("@")[0])
            );
            if (i == 1)
                line.Now = LossyLine.State.Whole;
            window.Click(panel.retryObj);
        }
        window.Until(() => !panel.Object.Active);
        Click("Finish");
        Arrive(Screens.Lessons);
        // The points must rise by 8 once, even if the server had already counted a result whose
        // answer was lost. There is no upper limit in this sum, so the lesson must start with at
        // most 22 stars.
        Assert.Equal((before + Right, stars + Right), (Points, Stars(stage.Find(lesson)!)));
    }

    /// <summary>The pupil gives up after the connection is lost, and closes the program.</summary>
    [AvaloniaTheory]
    [InlineData(LossyLine.State.LosesRequests)]
    [InlineData(LossyLine.State.LosesAnswers)]
    public void A_result_that_was_given_up_is_sent_when_its_pupil_comes_home(LossyLine.State fault)
    {
        pictures = $"given-up-{fault}";
        using var line = new LossyLine(school.Server.Address);
        AS_Credentials.phpScriptsLocation = line.Address;
        Open(Screens.Units);
        var before = Points;
        Practise(then: () => line.Now = fault);
        window.Until(() => TheMain.theMainObj.CanvasForLoading.errorObj.Active);
        window.Pass(1);
        Look("NotSaved");

        UnsentPractices.SendAgain(() => { }); // this fails, too
        // Waits for the failing attempt to end. If it were still running when the line becomes
        // whole, it could deliver the result too early.
        window.Until(() => stage.Find<AS_CoroutineCaller>() == null);
        EncryptedStore.Restart();
        line.Now = LossyLine.State.Whole;
        // Lists the folder anew at each call, so the wait at the end sees the file disappear.
        string[] Kept() => Directory.GetFiles(Path.Combine(Settings.DataFolder, "kept"));
        Assert.Single(Kept());
        Open(Screens.PupilHome);
        window.Until(() => Kept().Length == 0 && Points == before + Right);
    }

    /// <summary>
    /// Starts the program at the given scene with the pupil signed in. FirstScene must be set
    /// before Scenes.Open, and goes back to the sign-in screen afterwards so that it doesn't affect
    /// a later start.
    /// </summary>
    void Open(string scene)
    {
        school.SignIn("salma");
        Settings.Set("FirstScene", scene);
        window = TestWindow.Show(stage = Scenes.Open());
        Settings.Set("FirstScene", Screens.SignIn);
        Arrive(scene);
    }

    // ---- practising

    const int Right = 8;

    /// <summary>Practises the lesson with the fewest stars, from the list of units to the last answer. Returns the lesson and its stars.</summary>
    (string Lesson, int Stars) Practise(Action? then = null)
    {
        window.Click(On<UnitsViewer>().FirstUnit());
        Arrive(Screens.Lessons);
        var list = On<LessonGui>().list;
        // Rows that can't be clicked are left out. A row without a "/30" text counts as 30 stars
        // and is therefore chosen last.
        var lesson = list.Content.Children.Where(row => row is Button { Interactable: true }).MinBy(Stars)!;
        // Kept as name and number, because the row itself is gone once the exercise opens; callers
        // find the lesson again by its name.
        var start = (lesson.Name, Stars(lesson));
        list.BringIntoSight(lesson);
        window.Settle();
        window.Click(lesson);

        window.Until(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        window.Pass(1);
        var main = TheMain.theMainObj;
        then?.Invoke();
        // The count runs from 1 to 10 while questions are asked, so questions 4 and 8 are answered
        // wrongly and 8 are right, as the constant says.
        while (main.resultsPopup == null)
            Answer(main, right: main.numberOfAnsweredQuestion % 4 != 0);
        Assert.Equal((10, Right), (main.numberOfAnsweredQuestion, ((PracticeRun)main.exercise.Run).Right));
        return start;
    }

    /// <summary>
    /// Answers one question and checks that the program went on. A wrong answer needs Enter to
    /// continue, a right one only time. After the last question the count may stay the same, so the
    /// results popup counts as progress, too.
    /// </summary>
    void Answer(TheMain main, bool right)
    {
        var asked = main.numberOfAnsweredQuestion;
        Look($"{asked}");
        window.Answer(main, right);
        window.Pass(.5);
        if (!right)
            Look($"{asked}-wrong");
        window.Pass(1);
        if (!right)
            window.Press(PhysicalKey.Enter);
        window.Pass(.5);
        Assert.True(main.numberOfAnsweredQuestion > asked || main.resultsPopup != null, $"Question {main.value} is still there.");
    }
}
