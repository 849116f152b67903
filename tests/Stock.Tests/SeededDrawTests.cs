/*
 * Draws questions through ExamDraw.Bring from a row of text fields that ends with the seed, and
 * compares what comes out. The first test leaves the values NULL, so the seed has to decide the
 * numbers; the second supplies values and changes only the seed and isSame. Both sample the ready
 * questions, show each one alone in a preview scene before drawing, and collect the faults so that
 * one run reports them together.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>The server says what a pupil's questions are drawn from, and staff's program finds out whether that was answered. So nothing else may decide them.</summary>
public sealed class SeededDrawTests : WholeStockTest
{
    /// <summary>With 1 every question is drawn, which takes a minute.</summary>
    const int EachSoMany = 20;

    [AvaloniaFact]
    public void From_one_seed_comes_one_question_whatever_was_drawn_before()
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        var (faults, others, all) = (new List<string>(), 0, 0);
        foreach (var (place, number) in ReadyQuestions.All.Index().Where(question => question.Index % EachSoMany == 0))
        {
            AnsweredQuestion Draw(int seed, bool arabic)
            {
                Language.Choose(arabic);
                main.ShowAlone(number, 1);
                return ExamDraw.Bring(main, new(["-", $"{number}", "1", "-", "1", "NULL", "NULL", "", "", "", $"{seed}"]), hasSameValues: false, turn: 0).Result;
            }
            // place is a multiple of 20 here, so the division turns 0, 20, 40 into 0, 1, 2, and
            // the languages take turns. place % 2 alone would be 0 for each sampled question.
            var arabic = place / EachSoMany % 2 == 0;
            var first = Draw(seed: number, arabic);
            // Another seed may give the same values by chance, so this is counted and isn't a
            // fault. The draw also comes between the two with the same seed, so a result left over
            // from it would show up as a difference.
            if (Draw(seed: number + 1, arabic).Values != first.Values) others++;
            // months and letters have other names, but they are the same ones
            var (again, translated) = (Draw(seed: number, arabic), Draw(seed: number, !arabic));
            // In the same language the whole records must be equal, but in the other one only the
            // method and the values without letters.
            if (again != first || (translated.Method, Numbers(translated)) != (first.Method, Numbers(first))) faults.Add($"{first}\n{again}\n{translated}");
            all++;
        }
        Assert.True(faults.Count == 0, string.Join("\n\n", faults));
        // The product is rounded down: of 45 questions, at least 40 must change with the seed.
        Assert.InRange(others, all * 9 / 10, all);
    }

    /// <summary>Nobody writes what another one chooses.</summary>
    [AvaloniaFact]
    public void Where_a_teacher_has_set_the_numbers_everybody_answers_in_the_same_way()
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        var (faults, others) = (new List<string>(), 0);
        foreach (var number in ReadyQuestions.All.Where((_, place) => place % EachSoMany == 0))
        {
            main.ShowAlone(number, 1);
            // Drawn once for each question, outside Draw, so that the seed is the only difference
            // between the four draws of a group.
            var values = ExamStock.Draw(number, 1);
            AnsweredQuestion Draw(int seed, bool isSame)
                => ExamDraw.Bring(main, new(["-", $"{number}", "1", "-", "1", values, "NULL", "", "", "", $"{seed}"]), isSame, turn: 0).Result;
            var drawn = Enumerable.Range(1, 4).Select(seed => Draw(seed, isSame: true)).ToList();
            if (drawn.DistinctBy(question => (question.Method, question.Values)).Count() > 1) faults.Add(string.Join('\n', drawn));
            // A question may keep its method with each of the four seeds, so the test asks only
            // that some question changes it.
            if (Enumerable.Range(1, 4).Select(seed => Draw(seed, isSame: false).Method).Distinct().Count() > 1) others++;
        }
        Assert.True(faults.Count == 0, string.Join("\n\n", faults));
        Assert.True(others > 0);
    }
    /// <summary>
    /// A value with a letter becomes empty but keeps its place: "3!May!7" gives "3!!7" in either
    /// language, and a missing value would still be noticed.
    /// </summary>
    static string Numbers(AnsweredQuestion question) => string.Join('!', question.Drawn.Select(value => value.Any(char.IsLetter) ? "" : value));
}
