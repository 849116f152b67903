/*
 * Shows one addition question with a long text, in Arabic at a height of 2277 and in English at
 * the lowest height, and fails if the layout has faults. The text and the question are put in
 * place before the exercise starts. Then the first choice is marked, and a picture is kept of both
 * states.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class ExerciseAppearanceTests : ExerciseTest
{
    [AvaloniaTheory]
    [InlineData(true, 2277)]
    [InlineData(false, Stage.MinCanvasHeight)]
    public void A_question_is_shown_without_layout_faults(bool isArabic, double height)
    {
        Language.SetLanguage(isArabic);
        var tables = ContentCopies.Create();
        tables.Texts["q"] = new(
            "وفّرت ليلى @x0@ دينارًا في الشهر الأول، و @x1@ دينارًا في الشهر الثاني. كم دينارًا وفّرت في الشهرين؟",
            "Layla saved @x0@ dinars in the first month and @x1@ dinars in the second month. How many dinars did she save in both months?"
        );
        Terms.UseTables(tables);
        // The text "q" is looked up only when the question is created, so the tables have to be in
        // use by then.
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
        listedQuestions.Add((1, 1));
        var window = StartExercise(height);
        window.SavePicture($"exercise-{Language.CurrentName}-{height}");
        ScreenLayout.AssertNoFaults(window);
        window.Click(main.button1!);
        window.Click(main.nextButt);
        window.RunFor(.5);
        window.SavePicture($"exercise-{Language.CurrentName}-{height}-marked");
    }
}
