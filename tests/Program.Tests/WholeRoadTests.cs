/*
 * Plays one pupil's visit from signing in to a finished lesson and back home, and compares the
 * points and stars with those read on the way in. InitializeAsync opens a school for each case and
 * DisposeAsync closes it. The test itself sets the stage and window that the helpers share, so
 * they can't be used before Screens.Show. Arrive waits for a scene and pictures it through Look,
 * and Answer takes one question to the next.
 */
using Avalonia.Headless.XUnit;
using Vantoq.Desktop;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>From the start of the program to new points at home, as a pupil goes, with the program's own scenes and server.</summary>
public sealed class WholeRoadTests : IAsyncLifetime
{
    School school = null!;
    Stage stage = null!;
    Window window = null!;
    string pictures = "";

    public async ValueTask InitializeAsync() => school = await School.Open();
    public ValueTask DisposeAsync() => school.DisposeAsync();

    T On<T>() where T : Component => stage.Find<T>()!;
    void Click(string name) => window.Click(stage.Find(name)!);
    /// <summary>The scene is there and filled, and what moves has come to rest.</summary>
    void Arrive(string scene)
    {
        // A scene without an ErrorProvider passes the last condition too, because null isn't true.
        School.WaitFor(window, () => stage.SceneName == scene && stage.Find("TransitionCanvas") == null && stage.Find<ErrorProvider>()?.Object.Active != true);
        window.Pass(3);
        Look(scene);
    }
    void Look(string what)
    {
        // Language and height are part of the name, as in road-ar-2000-Results, so the two cases
        // don't overwrite each other's pictures.
        window.Save($"road-{pictures}-{what}");
        Looks.AreFine(window);
    }
    /// <summary>
    /// Reads the text on the badge, so it must be a plain number that has finished counting up; the
    /// pause in Arrive gives it time.
    /// </summary>
    int Points => int.Parse(On<BadgeInfoMgr>().points.Value);
    /// <summary>The stars that a lesson has earned, of 30.</summary>
    static int Stars(SceneObject lesson) => int.Parse(lesson.Find("Points")?.All<Text>().First().Value.Split('/')[0] ?? "30");

    [AvaloniaTheory]
    [InlineData(true, 2000)]
    [InlineData(false, 2436)]
    public void A_pupil_practises_and_comes_home_with_new_points(bool arabic, double height)
    {
        pictures = $"{(arabic ? "ar" : "en")}-{height}";
        Language.Choose(arabic);
        Chance.Seed(3);
        window = Screens.Show(stage = Scenes.Open(), height);
        Arrive("LoginScene");
        window.Type(stage.Find<InputField>("username")!, "salma");
        window.Type(stage.Find<InputField>("password")!, "1234");
        window.Press(Avalonia.Input.PhysicalKey.Enter);
        Arrive("StudentGUIScene");
        var before = Points;

        Click("Practise");
        Arrive("UnitsScene");
        Assert.Equal(before, Points);
        var unit = On<UnitsViewer>().list.Content.Children.First(row => row is Button { Interactable: true }).Name;
        Click(unit);
        Arrive("LessonsScene");
        // Takes the open lesson with the fewest stars, to leave room for new ones. A row without a
        // Points part counts as 30 and so comes last.
        var lesson = On<LessonGui>().list.Content.Children.Where(row => row is Button { Interactable: true }).MinBy(Stars)!;
        // Kept by name, since the list is built again after the practice.
        var (name, stars) = (lesson.Name, Stars(lesson));
        window.Click(lesson);

        School.WaitFor(window, () => stage.SceneName == "ExerciseScene" && TheMain.theMainObj.currentQuestion != null);
        var main = TheMain.theMainObj;
        window.Pass(1);
        while (main.resultsPopup == null) Answer(main, right: main.numberOfAnsweredQuestion % 4 != 0);
        School.WaitFor(window, () => !main.CanvasForLoading.Object.Active);
        window.Pass(1.5);
        Look("Results");
        // Answers are wrong when the counter divides by 4. As it goes from 1 to 10, that is at 4
        // and 8, which leaves 8 right.
        Assert.Equal((10, 8), (main.numberOfAnsweredQuestion, main.numberOfCorrectAnswer));

        Click("Finish");
        Arrive("LessonsScene");
        // A lesson holds 30 stars at most: with 20 before, all 8 count, but with 25 only 5 do.
        var earned = Math.Min(8, 30 - stars);
        Assert.Equal((before + earned, stars + earned), (Points, Stars(stage.Find(name)!)));
        Assert.Contains(stage.Find(name)!.All<Text>(), text => text.Value == "8/10");
        Click("BackBtn");
        Arrive("UnitsScene");
        Assert.Equal(before + earned, Points);
        Click("BackBtn");
        Arrive("StudentGUIScene");
        Assert.Equal(before + earned, Points);
    }

    /// <summary>
    /// A right answer moves on by itself, while a wrong one waits for the button. After the last
    /// question the counter stays and the results appear, so either sign counts as progress.
    /// </summary>
    void Answer(TheMain main, bool right)
    {
        var asked = main.numberOfAnsweredQuestion;
        Look($"{asked}");
        window.Answer(main, right);
        window.Pass(.5);
        if (!right) Look($"{asked}-wrong");
        window.Pass(1);
        if (!right) window.Click(main.nextButt);
        window.Pass(.5);
        Assert.True(main.numberOfAnsweredQuestion > asked || main.resultsPopup != null, $"Question {main.value} is still there.");
    }
}
