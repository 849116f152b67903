/*
 * Plays the open lessons of the curriculum files to their end in one opened school, once in each
 * language, and gathers the faults it meets. OpenLessonIds picks the lessons, and Practise drives
 * each one through the static TheMain object until the results popup exists. Faults come back as
 * text instead of failing at once, so a bad lesson does not hide the ones after it, and the test
 * ends with the whole list.
 */
using System.Text.Json.Nodes;
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>
/// Practises each lesson that pupils can open to its end, without a window. Half of the answers are right, and no question comes twice.
/// </summary>
public class EveryLessonTests
{
    /// <summary>
    /// A lesson counts as open when it has a "questions" node and no "state" node.
    /// </summary>
    static IEnumerable<int> OpenLessonIds =>
        from file in Directory.GetFiles(Content.FilePath("school", "curriculum"))
        from unit in JsonNode.Parse(File.ReadAllText(file))!["units"]!.AsArray()
        from lesson in unit["lessons"]!.AsArray()
        where lesson["questions"] != null && lesson["state"] == null
        select (int)lesson["id"]!;

    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public async Task Every_lesson_can_be_practised_to_its_end(bool isArabic)
    {
        await using var school = await School.Open();
        Language.SetLanguage(isArabic);
        school.SignIn("salma");
        // The lesson's id is the seed, so a lesson that is reported meets the same random choices
        // when it is run again.
        var faults = OpenLessonIds
            .SelectMany(lessonId =>
                RandomSource.RunWithSeed(lessonId, () => Practise(school.Stage, lessonId)).Select(fault => $"Lesson {lessonId}: {fault}")
            )
            .ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    static List<string> Practise(Stage stage, int lessonId)
    {
        var practice = Practice.ForLesson($"{lessonId}");
        stage.ShowScene(ExerciseScene.Make(practice), Screens.Exercise);
        var main = TheMain.theMainObj;
        stage.WaitUntil(() => main.currentQuestion != null);
        List<string> faults = [];
        HashSet<string> fingerprints = [];
        while (main.resultsPopup == null)
        {
            var (position, description) = (main.numberOfAnsweredQuestion, $"{main.value} by {main.selectedAnswer}");
            var isRight = position % 2 == 0;
            if (!fingerprints.Add(QuestionFingerprint.Compute(main.currentQuestion!, main.currentQuestion!.answers)))
                faults.Add($"{description} looks like another one");
            stage.RunFrame(1);
            main.AnswerQuestion(isRight);
            // The flag must be the opposite of isRight after each answer, so a mistake at position
            // 3 must be gone from it after the right answer at position 4.
            if (((PracticeAttempt)practice.Progress).HasSeenMistake == isRight)
                faults.Add($"{description} should be {isRight}");
            stage.RunFrame(1);
            stage.RunFrame(1);
            if (!isRight)
            {
                main.nextButt.Press();
                stage.RunFrame(1);
            }
            // Without this way out the loop would never end on a question that stays. The popup is
            // checked as well, because the last question ends the practice without raising the
            // number.
            if (main.numberOfAnsweredQuestion == position && main.resultsPopup == null)
                return [.. faults, $"{description} is still there"];
        }
        return faults;
    }
}
