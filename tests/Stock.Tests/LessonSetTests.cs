using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

public sealed class LessonSetTests : IDisposable
{
    public LessonSetTests() => QuestionStock.Banks = Banks.All;

    public void Dispose() => QuestionStock.Banks = [];

    [Fact]
    public void Every_lesson_builds_its_questions()
    {
        var sets = LessonsGeneralMgr.Lessons.Values.ToList();
        Assert.Equal(294, sets.Count);
        foreach (var set in sets)
            Assert.Equal(set.getQuestions().Keys, set.getQuestionsAnswerTypes().Keys);
    }

    /// <summary>Tests of the banks don't cover the forms that only lessons define.</summary>
    [AvaloniaFact]
    public void Questions_in_a_form_of_the_lessons_own_can_be_drawn()
    {
        var faults = LessonsGeneralMgr
            .Lessons.Values.Cast<QuestionSet>()
            .Append(new MainOrvy().Combined)
            .SelectMany(set =>
                set.Own.SelectMany(form =>
                    Chance
                        .WithSeed(form.Key, () => QuestionCheck.Of(form.Value.Build, form.Value.Ways, draws: 3))
                        .Select(fault => $"{set}, {form.Key}, {fault}")
                )
            )
            .ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void Questions_are_gathered_by_lesson_or_by_number()
    {
        var lessons = new LessonsGeneralMgr();
        lessons.prepareQuestions("161,,162", []);
        Assert.Equal(["S1_C2_U5_L1", "S1_C2_U5_L2"], lessons.assetBundlesToLoad);

        lessons.prepareQuestions("-1", ["1930_1", "1935_2"]); // both questions are in the same lesson
        Assert.Equal(["S1_C2_U4_L7"], lessons.assetBundlesToLoad);
        Assert.Contains(1943, lessons.questionsForExam.Keys);
        Assert.Equal(lessons.questionsForExam.Keys, lessons.questionsAnswerTypesForExam.Keys);

        lessons.prepareQuestions("-1", ["18_1"]); // two lessons have this question, and the first one in the books counts
        Assert.Equal(["S1_C5_U5_L6"], lessons.assetBundlesToLoad);
        Assert.Throws<KeyNotFoundException>(() => lessons.prepareQuestions("254,38", []));
    }

    [Fact]
    public void What_the_server_has_and_a_lesson_lacks_is_written_down()
    {
        List<string> written = [];
        void Keep(LogLevel level, string text) => written.Add(text);
        Log.Written += Keep;
        try
        {
            var lessons = new LessonsGeneralMgr();
            lessons.allLessonsQuestions.AddRange([
                ["1930", "290"],
                ["1999", "290"],
                ["1930", "38"],
                ["5", "-1"],
            ]);
            lessons.CheckQuestion("done");
            Assert.Collection(
                written,
                line => Assert.Contains("S1_C2_U4_L7 ---- Question Number = 1999 is missing!", line),
                line => Assert.Contains("Lesson with id = 38", line)
            );
        }
        finally
        {
            Log.Written -= Keep;
        }
    }
}
