/*
 * Opens the exercise with a single long-worded addition, once in Arabic and once in English at the
 * lowest height, and checks how it stands on the screen before a choice is made and marked.
 * Pictures are saved before and after the marking.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class ExerciseLookTests : ExerciseTest
{
    [AvaloniaTheory]
    [InlineData(true, 2277)]
    [InlineData(false, Stage.LowestHeight)]
    public void A_question_stands_on_its_screen(bool arabic, double height)
    {
        Language.Choose(arabic);
        var tables = Written.Copy();
        tables.Texts["q"] = new(
            "وفّرت ليلى @x0@ دينارًا في الشهر الأول، و @x1@ دينارًا في الشهر الثاني. كم دينارًا وفّرت في الشهرين؟",
            "Layla saved @x0@ dinars in the first month and @x1@ dinars in the second month. How many dinars did she save in both months?"
        );
        Terms.Use(tables);
        // The first of the four choices is the right one. If 200 and 300 are drawn, the choices
        // are 500, 510, 600 and -100.
        bank.Add(1, "1", () =>
            new SimpleQuestion(
                TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true),
                2,
                1,
                [new(110, 990), new(110, 990)],
                "#@x0@ + @x1@#",
                "#@x0@ + @x1@ + 10#",
                "#@x0@ + @x1@ + 100#",
                "#@x0@ - @x1@#",
                "",
                ""
            )
        );
        listed.Add((1, 1));
        var window = Start(height);
        window.Save($"exercise-{Language.Current}-{height}");
        Looks.AreFine(window);
        window.Click(main.button1!);
        window.Click(main.nextButt);
        window.Pass(.5);
        window.Save($"exercise-{Language.Current}-{height}-marked");
    }
}
