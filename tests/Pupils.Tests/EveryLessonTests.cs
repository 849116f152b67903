using System.Text.Json.Nodes;
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Practises each lesson that pupils can open to its end, without a window. Half of the answers are right, and no question comes twice.</summary>
public class EveryLessonTests
{
    static IEnumerable<int> OpenLessons =>
        from file in Directory.GetFiles(Content.File("school", "curriculum"))
        from unit in JsonNode.Parse(File.ReadAllText(file))!["units"]!.AsArray()
        from lesson in unit["lessons"]!.AsArray()
        where lesson["questions"] != null && lesson["state"] == null
        select (int)lesson["id"]!;

    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public async Task A_practice_can_be_played_to_its_end(bool arabic)
    {
        await using var school = await School.Open();
        Language.Choose(arabic);
        school.SignIn("salma");
        var faults = OpenLessons
            .SelectMany(lesson =>
                Chance.WithSeed(lesson, () => Practise(school.Stage, lesson)).Select(fault => $"Lesson {lesson}: {fault}")
            )
            .ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    static List<string> Practise(Stage stage, int lesson)
    {
        var practice = Practice.OfLesson($"{lesson}");
        stage.Show(ExerciseScene.Make(practice), Screens.Exercise);
        var main = TheMain.theMainObj;
        stage.Until(() => main.currentQuestion != null);
        List<string> faults = [];
        HashSet<string> fingerprints = [];
        while (main.resultsPopup == null)
        {
            var (position, question) = (main.numberOfAnsweredQuestion, $"{main.value} by {main.selectedAnswer}");
            var right = position % 2 == 0;
            if (!fingerprints.Add(QuestionFingerprint.Of(main.currentQuestion!, main.currentQuestion!.answers)))
                faults.Add($"{question} looks like another one");
            stage.Frame(1);
            main.Answer(right);
            if (((PracticeRun)practice.Run).SawMistake == right)
                faults.Add($"{question} should be {right}");
            stage.Frame(1);
            stage.Frame(1);
            if (!right)
            {
                main.nextButt.Press();
                stage.Frame(1);
            }
            if (main.numberOfAnsweredQuestion == position && main.resultsPopup == null)
                return [.. faults, $"{question} is still there"];
        }
        return faults;
    }
}
