/*
 * Plays the practice page with a click on each choice and checks its counts, then draws many
 * random questions to check their choices. The page takes its questions from the test through Ask
 * instead of drawing them itself, so the test knows which choices are right.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class SmallPracticeTests : IDisposable
{
    public void Dispose() => Preferences.Reset();

    /// <summary>Answers one question of each kind: three correctly, one wrongly, and one with only some of its right choices.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Five_questions_are_counted_as_right_or_wrong(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        var scene = Page1.Create();
        var window = TestWindow.Show(scene);
        var page = scene.GetRequired<Page1>();
        List<(int Correct, int Wrong)> scores = [];
        foreach (var (kind, createQuestion) in MyObjects.QuestionKinds)
        {
            // The fixed seed gives the same question in every run, and so the same pictures.
            var question = RandomSource.RunWithSeed(3, createQuestion);
            page.Ask(question);
            window.RunFrames();
            // One kind gets a wrong choice, and another gets one of its right choices without the
            // rest. Both must count as wrong.
            var pressedChoices = kind switch
            {
                "Page1_sine" => question.Choices.Except(question.RightChoices).Take(1),
                "Page1_two" => question.RightChoices.Take(1),
                _ => question.RightChoices,
            };
            foreach (var choice in pressedChoices)
                window.Click(scene.Find<SpecialButton>(choice)!);
            window.SavePicture($"{kind}-{Language.CurrentName}");
            ScreenLayout.AssertNoFaults(window);
            window.Click(scene.Find<SpecialButton>("NextQuestion")!);
            // The counts are read after the click on the next question, when the answer has been
            // judged.
            scores.Add((page.Correct, page.Wrong));
        }
        // The counts add up over the five questions: the second and the fourth raise the wrong
        // ones, the others the right ones.
        Assert.Equal([(1, 0), (1, 1), (2, 1), (2, 2), (3, 2)], scores);
        Assert.Null(scene.Find<SpecialButton>(Terms.Get("Page1_sine"))); // no other question can be chosen after the fifth
    }

    [Fact]
    public void Every_question_has_four_choices_and_can_be_answered()
    {
        // The questions are random, so each kind is drawn 200 times to meet rare cases, such as
        // two equal choices.
        foreach (var (kind, createQuestion) in MyObjects.QuestionKinds)
            for (int i = 0; i < 200; i++)
            {
                var question = createQuestion();
                Assert.Equal(
                    (4, true),
                    (
                        question.Choices.Distinct().Count(),
                        question.RightChoices.Length > 0 && question.RightChoices.All(question.Choices.Contains)
                    )
                );
                Assert.DoesNotContain(question.Choices, choice => choice.StartsWith('[')); // a missing text is shown as its key in brackets
            }
    }
}
