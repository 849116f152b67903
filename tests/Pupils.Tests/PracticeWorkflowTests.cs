/*
 * Drives the program's own scenes through a window, from sign-in over units and lessons to the
 * exercise and back, and compares the points and stars on the screens before and after a practice.
 * PractiseLesson is the common middle part and gives eight right answers out of ten, from which
 * the expected numbers are worked out. Two tests put an UnreliableConnection between the program
 * and the server, to see that a result which could not be sent is neither lost nor counted twice.
 * The stage and window fields must be set, by the test or by SignInAndOpen, before any helper is
 * used.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Vantoq.Desktop;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>A pupil's way from the start of the program to new points on the home screen, with the program's own scenes and server.</summary>
public sealed class PracticeWorkflowTests : IAsyncLifetime
{
    School school = null!;
    Stage stage = null!;
    Window window = null!;
    /// <summary>
    /// Keeps the pictures of the test cases apart, so each test sets it before the first screen is
    /// checked.
    /// </summary>
    string picturePrefix = "";

    public async ValueTask InitializeAsync() => school = await School.Open();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    T FindComponent<T>()
        where T : Component => stage.Find<T>()!;

    void Click(string name) => window.Click(stage.Find(name)!);

    /// <summary>Waits until the scene is shown and filled, and all animations have ended.</summary>
    void WaitForScene(string scene)
    {
        window.WaitForScene(scene);
        window.RunFor(3);
        CheckScreen(scene);
    }

    void CheckScreen(string pictureName)
    {
        window.SavePicture($"road-{picturePrefix}-{pictureName}");
        ScreenLayout.AssertNoFaults(window);
    }

    /// <summary>
    /// Reads the number from the screen and not from the server, so it only works on a scene that
    /// has a BadgeInfoMgr, and it throws if the text is not a whole number.
    /// </summary>
    int ShownPoints => int.Parse(FindComponent<BadgeInfoMgr>().points.Value);

    /// <summary>The number of stars, up to 30, that the pupil has earned in a lesson. A lesson that shows no number has all of them.</summary>
    static int StarsOf(SceneObject lesson) =>
        lesson.FindAll<Text>().FirstOrDefault(text => text.Value.EndsWith("/30")) is { } stars ? int.Parse(stars.Value.Split('/')[0]) : 30;

    [AvaloniaTheory]
    [InlineData(true, 2000)]
    [InlineData(false, 2436)]
    public void Points_that_a_pupil_earns_appear_on_all_screens_up_to_the_home_screen(bool isArabic, double height)
    {
        picturePrefix = $"{(isArabic ? "ar" : "en")}-{height}";
        Language.SetLanguage(isArabic);
        RandomSource.Seed(3);
        window = TestWindow.Show(stage = StageFactory.CreateStage(), height);
        WaitForScene(Screens.SignIn);
        window.Type(stage.Find<InputField>("username")!, "salma");
        window.Type(stage.Find<InputField>("password")!, "1234");
        window.Press(PhysicalKey.Enter);
        WaitForScene(Screens.PupilHome);
        // The demonstration pupil may already have points, so later checks use the difference to
        // this number.
        var pointsBefore = ShownPoints;

        Click("Practise");
        WaitForScene(Screens.Units);
        Assert.Equal(pointsBefore, ShownPoints);
        var (lessonName, starsBefore) = PractiseLesson();
        window.WaitUntil(() => !TheMain.theMainObj.CanvasForLoading.Owner.Active);
        window.RunFor(1.5);
        CheckScreen("Results");
        Click("ResultWrong");
        // The practice and the replay of its mistakes both run in the Exercise scene, so the
        // scene's name alone would not show that the replay has begun.
        window.WaitUntil(() => TheMain.theMainObj.exercise is Replay);
        WaitForScene(Screens.Exercise);
        CheckScreen("Mistakes");
        // Only the mistakes are shown again: 10 - 8 = 2.
        Assert.Equal(10 - RightAnswerCount, TheMain.theMainObj.numberOfExerciseQuestions);
        // Runs twice, once for each mistake. The click on the last one leads to the list of
        // lessons.
        for (int i = RightAnswerCount; i < 10; i++)
        {
            window.RunFor(.6);
            window.Click(TheMain.theMainObj.nextButt);
        }
        WaitForScene(Screens.Lessons);
        // A lesson holds at most 30 stars, and points grow only with new stars. With 25 stars
        // before, eight right answers would earn min(8, 30 - 25) = 5 points.
        var earned = Math.Min(RightAnswerCount, 30 - starsBefore);
        Assert.Equal((pointsBefore + earned, starsBefore + earned), (ShownPoints, StarsOf(stage.Find(lessonName)!)));
        Assert.Contains(stage.Find(lessonName)!.FindAll<Text>(), text => text.Value.StartsWith($"{RightAnswerCount}/10"));
        var list = FindComponent<LessonGui>().list;
        // Single also checks that exactly one row has a blue "Play" sign. The next check makes
        // sure that the list has scrolled to it.
        var nextLesson = list.Content.Children.Single(row => row.Find<Picture>("Play")?.Colour == Colours.Blue);
        Assert.True(list.ContainsScreenPoint(nextLesson.ToScreen(default)), "The next lesson is out of sight.");
        Click("BackBtn");
        WaitForScene(Screens.Units);
        Assert.Equal(pointsBefore + earned, ShownPoints);
        Assert.NotNull(FindComponent<UnitsViewer>().FirstUnit().Find("Play")); // the "Play" sign marks the unit in which the pupil goes on
        Click("BackBtn");
        WaitForScene(Screens.PupilHome);
        Assert.Equal(pointsBefore + earned, ShownPoints);
    }

    [AvaloniaTheory]
    [InlineData(UnreliableConnection.State.LosesRequests)]
    [InlineData(UnreliableConnection.State.LosesReplies)]
    public void A_result_counts_once_although_it_was_sent_again_after_a_lost_connection(UnreliableConnection.State fault)
    {
        picturePrefix = $"{fault}";
        // The program talks to this connection, which passes its requests on to the school's
        // server and can be told to fail.
        using var connection = new UnreliableConnection(school.Server.Address);
        AS_Credentials.phpScriptsLocation = connection.Address;
        SignInAndOpen(Screens.Units);
        var pointsBefore = ShownPoints;
        // The fault begins only when the first question is there, so the lists and questions still
        // load and the sending of the result is what fails.
        var (lessonName, starsBefore) = PractiseLesson(onFirstQuestion: () => connection.CurrentState = fault);

        var connectionPanel = TheMain.theMainObj.CanvasForLoading;
        // In the first round the retry goes out while the fault is still on, so the error has to
        // come back. In the second the connection works again before the click. The result is thus
        // sent three times in all.
        for (int i = 0; i < 2; i++)
        {
            window.WaitUntil(() => connectionPanel.errorObj.Active);
            window.RunFor(1);
            CheckScreen("NotSaved");
            // No points may be announced while the result is unsaved. The text is compared up to
            // its first "@", where the placeholder for the number starts.
            Assert.DoesNotContain(stage.Root.FindAll<Text>(shownOnly: true), text =>
                text.Value.StartsWith(Terms.Get("PointsWon").Split("@")[0])
            );
            if (i == 1)
                connection.CurrentState = UnreliableConnection.State.Working;
            window.Click(connectionPanel.retryObj);
        }
        window.WaitUntil(() => !connectionPanel.Owner.Active);
        Click("Finish");
        WaitForScene(Screens.Lessons);
        // When only replies are lost, the server has received the result more than once, yet
        // points and stars must rise by 8 and not by 16 or 24. There is no limit of 30 in this
        // sum, so the chosen lesson must have had at most 22 stars.
        Assert.Equal((pointsBefore + RightAnswerCount, starsBefore + RightAnswerCount), (ShownPoints, StarsOf(stage.Find(lessonName)!)));
    }

    /// <summary>The pupil gives up after the connection is lost, and closes the program.</summary>
    [AvaloniaTheory]
    [InlineData(UnreliableConnection.State.LosesRequests)]
    [InlineData(UnreliableConnection.State.LosesReplies)]
    public void An_unsent_result_is_sent_when_the_pupil_next_opens_the_home_screen(UnreliableConnection.State fault)
    {
        picturePrefix = $"given-up-{fault}";
        using var connection = new UnreliableConnection(school.Server.Address);
        AS_Credentials.phpScriptsLocation = connection.Address;
        SignInAndOpen(Screens.Units);
        var pointsBefore = ShownPoints;
        PractiseLesson(onFirstQuestion: () => connection.CurrentState = fault);
        window.WaitUntil(() => TheMain.theMainObj.CanvasForLoading.errorObj.Active);
        window.RunFor(1);
        CheckScreen("NotSaved");

        UnsentPractices.ResendAll(() => { }); // sending the result again fails, too
        // The caller object is gone when the request has ended, so the connection is not repaired
        // while the failing request is still under way.
        window.WaitUntil(() => stage.Find<AS_CoroutineCaller>() == null);
        // With the memory emptied, the result can only come from the file on disk, as after a real
        // restart.
        EncryptedStore.ClearMemory();
        connection.CurrentState = UnreliableConnection.State.Working;
        // A local function, so each call reads the folder again and the wait at the end sees the
        // file disappear.
        string[] UnsentFiles() => Directory.GetFiles(Path.Combine(Settings.DataFolder, "kept"));
        Assert.Single(UnsentFiles());
        SignInAndOpen(Screens.PupilHome);
        // Both must come true: the file is removed, and the home screen shows the eight new
        // points.
        window.WaitUntil(() => UnsentFiles().Length == 0 && ShownPoints == pointsBefore + RightAnswerCount);
    }

    void SignInAndOpen(string scene)
    {
        school.SignIn("salma");
        // The setting decides with which scene the new stage opens. It goes back to the sign-in
        // scene right after the window is made, so that it does not reach later stages.
        Settings.Set("FirstScene", scene);
        window = TestWindow.Show(stage = StageFactory.CreateStage());
        Settings.Set("FirstScene", Screens.SignIn);
        WaitForScene(scene);
    }

    // ---- practising

    const int RightAnswerCount = 8;

    /// <summary>
    /// Practises the lesson with the fewest stars, from the list of units to the last answer. Returns the lesson's name and the stars it had before.
    /// </summary>
    (string Lesson, int Stars) PractiseLesson(Action? onFirstQuestion = null)
    {
        window.Click(FindComponent<UnitsViewer>().FirstUnit());
        WaitForScene(Screens.Lessons);
        var list = FindComponent<LessonGui>().list;
        // Rows that cannot be clicked are left out. The lesson with the fewest stars leaves the
        // most room below 30, and among equals MinBy takes the first.
        var lesson = list.Content.Children.Where(row => row is Button { Interactable: true }).MinBy(StarsOf)!;
        // Name and stars are read now, because the list is built anew after the practice and the
        // row has to be found again by name.
        var lessonBefore = (lesson.Name, StarsOf(lesson));
        list.ScrollIntoView(lesson);
        window.RunFrames();
        window.Click(lesson);

        // The scene's name changes before the first question is ready, so both are awaited.
        window.WaitUntil(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        window.RunFor(1);
        var main = TheMain.theMainObj;
        onFirstQuestion?.Invoke();
        // Each fourth answer is wrong. The number runs from 1 to 10, so 4 and 8 are wrong, which
        // leaves the eight of RightAnswerCount.
        while (main.resultsPopup == null)
            AnswerQuestion(main, isRight: main.numberOfAnsweredQuestion % 4 != 0);
        Assert.Equal((10, RightAnswerCount), (main.numberOfAnsweredQuestion, ((PracticeAttempt)main.exercise.Progress).RightCount));
        return lessonBefore;
    }

    void AnswerQuestion(TheMain main, bool isRight)
    {
        var answeredCount = main.numberOfAnsweredQuestion;
        CheckScreen($"{answeredCount}");
        window.AnswerQuestion(main, isRight);
        window.RunFor(.5);
        if (!isRight)
            CheckScreen($"{answeredCount}-wrong");
        window.RunFor(1);
        // Only a wrong answer waits for the pupil. The Enter key is used here, where other tests
        // click the button.
        if (!isRight)
            window.Press(PhysicalKey.Enter);
        window.RunFor(.5);
        Assert.True(main.numberOfAnsweredQuestion > answeredCount || main.resultsPopup != null, $"Question {main.value} is still there.");
    }
}
