using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class SmallPracticeTests : IDisposable
{
    public void Dispose() => Preferences.Reset();

    /// <summary>Each kind once: answered rightly, wrongly, or not to its end.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Five_questions_are_counted_as_right_or_wrong(bool arabic)
    {
        Language.Choose(arabic);
        var scene = Page1.Make();
        var window = TestWindow.Show(scene);
        var page = scene.Need<Page1>();
        List<(int Correct, int Wrong)> counted = [];
        foreach (var (kind, draw) in MyObjects.Kinds)
        {
            var question = Chance.WithSeed(3, draw);
            page.Ask(question);
            window.Settle();
            var chosen = kind switch
            {
                "Page1_sine" => question.Choices.Except(question.Right).Take(1),
                "Page1_two" => question.Right.Take(1),
                _ => question.Right,
            };
            foreach (var choice in chosen)
                window.Click(scene.Find<SpecialButton>(choice)!);
            window.Save($"{kind}-{Language.Current}");
            Looks.AreFine(window);
            window.Click(scene.Find<SpecialButton>("NextQuestion")!);
            counted.Add((page.Correct, page.Wrong));
        }
        Assert.Equal([(1, 0), (1, 1), (2, 1), (2, 2), (3, 2)], counted);
        Assert.Null(scene.Find<SpecialButton>(Terms.Get("Page1_sine"))); // there are no more questions
    }

    [Fact]
    public void Every_question_has_four_choices_and_can_be_answered()
    {
        foreach (var (kind, draw) in MyObjects.Kinds)
            for (int i = 0; i < 200; i++)
            {
                var question = draw();
                Assert.Equal(
                    (4, true),
                    (question.Choices.Distinct().Count(), question.Right.Length > 0 && question.Right.All(question.Choices.Contains))
                );
                Assert.DoesNotContain(question.Choices, choice => choice.StartsWith('[')); // a text that isn't there
            }
    }
}
