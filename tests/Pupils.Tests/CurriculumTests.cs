/*
 * Opens the unit and lesson screens as a pupil sees them, each test with a school of its own. The
 * tests sign in, show a scene on a Stage and wait until its list has rows, because the content
 * comes after the scene. A Stage's Scenes table says how to build the scenes that the program
 * itself may change to. LessonGui.unitChosenid is static and tells the lesson screen which unit to
 * show, so a test that skips the unit screen sets it beforehand.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

public class CurriculumTests
{
    [AvaloniaTheory]
    [InlineData(true, 2277)]
    [InlineData(false, 2000)]
    public async Task A_pupil_can_open_a_unit_and_practise_a_lesson_in_it(bool isArabic, double height)
    {
        await using var school = await School.Open();
        Language.SetLanguage(isArabic);
        school.SignIn("salma");
        // The exercise is an empty object, since the test only checks that the scene is reached
        // and which lesson was chosen.
        var stage = new Stage
        {
            Scenes =
            {
                [Screens.Units] = UnitsScene.Make,
                [Screens.Lessons] = LessonsScene.Make,
                [Screens.Exercise] = () => new SceneObject("Exercise"),
            },
        };
        stage.ShowScene(UnitsScene.Make(), Screens.Units);
        var window = TestWindow.Show(stage, height);
        var units = stage.Find<UnitsViewer>()!;
        window.WaitUntil(() => units.list.Content.Children.Count > 0);
        window.RunFor(3); // the points count up slowly
        window.SavePicture($"units-{(isArabic ? "ar" : "en")}");
        Assert.NotEqual("", units.badge.points.Value);
        Assert.Equal((true, false), (units.badge.levelBox.Active, units.badge.gradeRank.Parent!.Active));

        window.Click(units.FirstUnit());
        // Until the scene has changed there is no LessonGui, so the wait covers both its
        // appearance and its first rows.
        window.WaitUntil(() => stage.Find<LessonGui>() is { } lessons && lessons.list.Content.Children.Count > 0);
        window.RunFor(3);
        window.SavePicture($"lessons-{(isArabic ? "ar" : "en")}");
        var list = stage.Find<LessonGui>()!.list;
        // skips the first row, which is the preparation for the unit
        var lesson = list.Content.Children.Skip(1).First(row => row is Button { Interactable: true });
        // The row may lie below the visible part, where a click wouldn't reach it. The frames
        // after scrolling let the new position take effect.
        list.ScrollIntoView(lesson);
        window.RunFrames();
        window.Click(lesson);
        window.WaitUntil(() => stage.SceneName == Screens.Exercise);
        // A row is named after its lesson, as Lesson207 would be for 207, so the names agree only
        // if the practice holds just the clicked lesson.
        Assert.Equal("Lesson" + Assert.IsType<Practice>(ExerciseSceneMode.Current).LessonIds, lesson.Name);
    }

    /// <summary>One lesson of the unit is closed, so it needn't be passed. The pupil has left out the unit before it.</summary>
    [AvaloniaFact]
    public async Task After_passing_a_unit_a_button_leads_to_the_next_one()
    {
        await using var school = await School.Open();
        school.SignIn("salma");
        // Gives the pupil one practice, 9 of 10 right, that covers the lessons of unit 402 except
        // 204. Lesson 204 loses its practices and is closed by the teacher instead. The pupil's id
        // comes from CurrentUser, so signing in has to come first.
        school.ExecuteSql(
            $"""
            DELETE FROM practice_lessons WHERE lesson_id = 204;
            INSERT INTO closed_lessons (school_id, lesson_id, account_id) SELECT 1, 204, id FROM accounts WHERE username = 'huda';
            INSERT INTO practices (id, pupil_id, type, grade, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash)
                VALUES (999999, {CurrentUser.PupilId}, 1, 4, 9, 10, 9, 1, 60, 0, 0, '{Times.Format(Clock.Now)}', 'all');
            INSERT INTO practice_lessons SELECT 999999, id FROM lessons WHERE unit_id = 402 AND id <> 204;
            """
        );
        var stage = new Stage { Scenes = { [Screens.Units] = UnitsScene.Make } };
        // Has to be set before the lesson scene is built and shown.
        LessonGui.unitChosenid = "402";
        stage.ShowScene(LessonsScene.Make(), Screens.Lessons);
        var window = TestWindow.Show(stage);
        window.WaitUntil(() => stage.Find<LessonGui>()!.list.Content.Children.Count > 0);
        // The button is known by its colour alone; Single fails if no blue button is shown, or
        // more than one.
        window.Click(stage.Root.FindAll<SpecialButton>(shownOnly: true).Single(button => button.Colour == Colours.Blue));
        window.WaitForScene(Screens.Units);
        // Just one row may carry the Play mark, and it must be the unit after 402, not the earlier
        // one that was left out.
        Assert.Equal("Unit403", stage.Find<UnitsViewer>()!.list.Content.Children.Single(row => row.Find("Play") != null).Name);
    }

    [AvaloniaFact]
    public async Task Question_staff_can_open_units_and_lessons_that_are_closed_for_pupils()
    {
        await using var school = await School.Open();
        // State 0 closes a unit or a lesson for pupils. It is set before the screens load, so that
        // both lists have a row that can't be pressed.
        school.ExecuteSql("UPDATE units SET state = 0 WHERE id = 403");
        school.ExecuteSql("UPDATE lessons SET state = 0 WHERE id = 215");
        school.SignIn("salma");
        var stage = new Stage();
        var window = TestWindow.Show(stage);
        LessonGui.unitChosenid = "401";
        foreach (var (sceneName, createScene) in new[] { ("units", UnitsScene.Make), ("lessons", (Func<SceneObject>)LessonsScene.Make) })
        {
            Assert.Contains(false, ShowAndReadWhichRowsOpen());
            // The same scene is shown twice, first as a pupil and then with this flag. The flag is
            // static and is cleared in any case, so that the next round starts as a pupil again.
            CurrentUser.ChecksQuestions = true;
            try
            {
                Assert.DoesNotContain(false, ShowAndReadWhichRowsOpen());
            }
            finally
            {
                CurrentUser.ChecksQuestions = false;
            }

            // Builds the scene anew on each call, so the rows follow the flag as it is now.
            // Returns one value for each button in the list, true if it can be pressed; other rows
            // are left out.
            List<bool> ShowAndReadWhichRowsOpen()
            {
                stage.ShowScene(createScene(), sceneName);
                var list = stage.Find<ScrollView>()!;
                window.WaitUntil(() => list.Content.Children.Count > 0);
                window.SavePicture($"{sceneName}-{(CurrentUser.ChecksQuestions ? "staff" : "pupils")}");
                return [.. list.Content.Children.OfType<Button>().Select(row => row.Interactable)];
            }
        }
    }
}
