/*
 * Renders a fraction question with its sentence and four choices in a headless window, once in
 * Arabic and once in English, and saves a picture of it. The texts come from tables installed for
 * the test, and language and tables are static state that the test class resets afterwards. The
 * automatic check covers only placeholders left in the question's text, so faults of layout have
 * to be found in the picture.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class FractionScreenTests : IDisposable
{
    readonly TheMain main = new();

    /// <summary>
    /// Without this, the tables and preferences set here would remain in force for tests that run
    /// later in the same process.
    /// </summary>
    public void Dispose()
    {
        Terms.UseTables(null);
        Preferences.Reset();
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Fractions_are_shown_within_their_sentence(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        var tables = new ContentTables();
        tables.Texts["q"] = new(
            "أكل سامي @f0@ من الكعكة، وأكلت ليلى @f1@ منها في @x0@ دقائق.\nأجد ناتج @f0@ + @f1@ في أبسط صورة.",
            "Sami ate @f0@ of the cake. Layla ate @f1@ of it in @x0@ minutes.\nFind @f0@ + @f1@ in its simplest form."
        );
        // Must come before getTranslatedTerm("q"), which looks the text up in these tables.
        Terms.UseTables(tables);
        main.BecomeCurrent();
        var text = Widgets.Label("", 50).WithPlacement(Placement.Top(100, 1040, 500));
        var scene = new Picture("Canvas") { Colour = Colours.Background, Children = [text] };
        var window = TestWindow.Show(scene, 2000);

        // The numerator is 1 to 3 and the denominator 5 to 8, so the fractions are proper without
        // any rule.
        List<Limitation> limitationsOfFraction = [new LimitationFixed(0), new Limitation(1, 4), new Limitation(5, 9)];
        var question = new FractionQuestion(
            main.getTranslatedTerm("q"),
            1,
            1,
            [new Limitation(3, 9)],
            [limitationsOfFraction, limitationsOfFraction],
            [],
            "#@f0@ + @f1@#",
            "#@f0@ ds+ @f1@#",
            "#@f0@ - @f1@#",
            "#@f0@ * @f1@#",
            "",
            "",
            0,
            0,
            null
        );
        question.getLimitations();
        question.prepareUI(scene);
        text.Value = question.getQuestion();
        question.getAnswer();
        for (int i = 0; i < 4; i++)
            scene.Add(
                new Text(new[] { question.solution1, question.solution2, question.solution3, question.solution4 }[i])
                {
                    Placement = Placement.Top(700 + i * 180, 600, 160),
                    FontSize = 60,
                }
            );
        window.SavePicture("fractions-" + Language.CurrentName);
        Assert.DoesNotContain('@', text.Value);
    }
}
