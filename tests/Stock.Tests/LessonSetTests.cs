/*
 * Checks that each lesson's question set can be built, drawn from and looked up, using the shared
 * lesson table in LessonsGeneralMgr. Questions come from the static QuestionStock.Banks, which the
 * constructor fills and Dispose empties; xUnit creates a new instance for each test, so this
 * happens around every one.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>Tests of the lessons' own sets of questions.</summary>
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

    /// <summary>The tests of the banks don't cover these questions.</summary>
    [AvaloniaFact]
    public void Questions_that_only_lessons_define_can_be_drawn()
    {
        // Each question is drawn three times with its own key as the seed, so a reported fault
        // comes back on the next run. The combined set of MainOrvy is appended to those in the
        // lesson table.
        var faults = LessonsGeneralMgr
            .Lessons.Values.Cast<QuestionSet>()
            .Append(new MainOrvy().Combined)
            .SelectMany(set =>
                set.OwnQuestions.SelectMany(form =>
                    RandomSource
                        .RunWithSeed(form.Key, () =>
                            QuestionCheck.FindFaults(form.Value.Build, form.Value.AnswerMethodIds, instanceCount: 3)
                        )
                        .Select(fault => $"{set}, {form.Key}, {fault}")
                )
            )
            .ToList();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void Questions_are_found_by_lesson_or_by_number()
    {
        var lessons = new LessonsGeneralMgr();
        // The empty entry between the commas is skipped, so two ids give two bundles.
        lessons.prepareQuestions("161,,162", []);
        Assert.Equal(["S1_C2_U5_L1", "S1_C2_U5_L2"], lessons.assetBundlesToLoad);

        // With -1 as the lesson, the lesson is found from the question names. The same object is
        // reused, so the next check also shows that the earlier bundles are dropped.
        lessons.prepareQuestions("-1", ["1930_1", "1935_2"]); // both questions are in the same lesson
        Assert.Equal(["S1_C2_U4_L7"], lessons.assetBundlesToLoad);
        // Nobody asked for 1943: finding a lesson by one question brings in others of that lesson
        // too.
        Assert.Contains(1943, lessons.questionsForExam.Keys);
        Assert.Equal(lessons.questionsForExam.Keys, lessons.questionsAnswerTypesForExam.Keys);

        lessons.prepareQuestions("-1", ["18_1"]); // two lessons have this question, and the one that comes first in the books is used
        Assert.Equal(["S1_C5_U5_L6"], lessons.assetBundlesToLoad);
        Assert.Throws<KeyNotFoundException>(() => lessons.prepareQuestions("254,38", []));
    }

    [Fact]
    public void Questions_that_the_server_has_and_a_lesson_lacks_are_logged()
    {
        List<string> written = [];
        void AddLine(LogLevel level, string text) => written.Add(text);
        Log.OnWrite += AddLine;
        try
        {
            var lessons = new LessonsGeneralMgr();
            // Each row holds a question number and a lesson id. The first row matches and the last
            // has lesson -1, so neither logs a line; only the middle two do, in this order.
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
            // The event is static, so a handler left behind after a failed assertion would keep
            // collecting lines from later tests.
            Log.OnWrite -= AddLine;
        }
    }
}
