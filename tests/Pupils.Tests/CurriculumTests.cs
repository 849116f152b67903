using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

public class CurriculumTests
{
    [AvaloniaTheory]
    [InlineData(true, 2277)]
    [InlineData(false, 2000)]
    public async Task A_pupil_finds_the_way_from_the_units_to_an_exercise(bool arabic, double height)
    {
        await using var school = await School.Open();
        Language.Choose(arabic);
        school.SignIn("salma");
        var stage = new Stage
        {
            Scenes =
            {
                [Screens.Units] = UnitsScene.Make,
                [Screens.Lessons] = LessonsScene.Make,
                [Screens.Exercise] = () => new SceneObject("Exercise"),
            },
        };
        stage.Show(UnitsScene.Make(), Screens.Units);
        var window = TestWindow.Show(stage, height);
        var units = stage.Find<UnitsViewer>()!;
        window.Until(() => units.list.Content.Children.Count > 0);
        window.Pass(3); // the points count up slowly
        window.Save($"units-{(arabic ? "ar" : "en")}");
        Assert.NotEqual("", units.badge.points.Value);
        Assert.Equal((true, false), (units.badge.levelBox.Active, units.badge.gradeRank.Parent!.Active));

        window.Click(units.FirstUnit());
        window.Until(() => stage.Find<LessonGui>() is { } shown && shown.list.Content.Children.Count > 0);
        window.Pass(3);
        window.Save($"lessons-{(arabic ? "ar" : "en")}");
        var list = stage.Find<LessonGui>()!.list;
        var lesson = list.Content.Children.Skip(1).First(row => row is Button { Interactable: true }); // skips the first row, which is the preparation for the unit
        list.BringIntoSight(lesson);
        window.Settle();
        window.Click(lesson);
        window.Until(() => stage.SceneName == Screens.Exercise);
        Assert.Equal("Lesson" + Assert.IsType<Practice>(ExerciseSceneMode.Opened).Lessons, lesson.Name);
    }

    /// <summary>One lesson of the unit is closed, so it needn't be passed. The pupil has left out the unit before it.</summary>
    [AvaloniaFact]
    public async Task Whoever_has_passed_a_unit_is_led_to_the_next()
    {
        await using var school = await School.Open();
        school.SignIn("salma");
        school.Change(
            $"""
            DELETE FROM practice_lessons WHERE lesson_id = 204;
            INSERT INTO closed_lessons (school_id, lesson_id, account_id) SELECT 1, 204, id FROM accounts WHERE username = 'huda';
            INSERT INTO practices (id, pupil_id, type, grade, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash)
                VALUES (999999, {SignedIn.PupilId}, 1, 4, 9, 10, 9, 1, 60, 0, 0, '{Times.Text(Clock.Now)}', 'all');
            INSERT INTO practice_lessons SELECT 999999, id FROM lessons WHERE unit_id = 402 AND id <> 204;
            """
        );
        var stage = new Stage { Scenes = { [Screens.Units] = UnitsScene.Make } };
        LessonGui.unitChosenid = "402";
        stage.Show(LessonsScene.Make(), Screens.Lessons);
        var window = TestWindow.Show(stage);
        window.Until(() => stage.Find<LessonGui>()!.list.Content.Children.Count > 0);
        window.Click(stage.Root.All<SpecialButton>(shownOnly: true).Single(button => button.Colour == Colours.Blue));
        window.Arrive(Screens.Units);
        Assert.Equal("Unit403", stage.Find<UnitsViewer>()!.list.Content.Children.Single(row => row.Find("Play") != null).Name);
    }

    [AvaloniaFact]
    public async Task Staff_tries_out_units_and_lessons_that_pupils_cannot_open_yet()
    {
        await using var school = await School.Open();
        school.Change("UPDATE units SET state = 0 WHERE id = 403");
        school.Change("UPDATE lessons SET state = 0 WHERE id = 215");
        school.SignIn("salma");
        var stage = new Stage();
        var window = TestWindow.Show(stage);
        LessonGui.unitChosenid = "401";
        foreach (var (name, scene) in new[] { ("units", UnitsScene.Make), ("lessons", (Func<SceneObject>)LessonsScene.Make) })
        {
            Assert.Contains(false, Open());
            SignedIn.ChecksQuestions = true;
            try
            {
                Assert.DoesNotContain(false, Open());
            }
            finally
            {
                SignedIn.ChecksQuestions = false;
            }

            List<bool> Open()
            {
                stage.Show(scene(), name);
                var list = stage.Find<ScrollView>()!;
                window.Until(() => list.Content.Children.Count > 0);
                window.Save($"{name}-{(SignedIn.ChecksQuestions ? "staff" : "pupils")}");
                return [.. list.Content.Children.OfType<Button>().Select(row => row.Interactable)];
            }
        }
    }
}
