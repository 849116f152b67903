/*
 * Checks where the exercise screen puts its widgets and how the keyboard moves between answer
 * boxes, in a headless window. A test fills the inherited `bank` and `listedQuestions` first and
 * only then calls StartExercise, after which the widgets can be reached through `main`. Layout
 * tests compare positions on the screen, mostly through ScreenPositionOf, so widgets with
 * different parents and pivots can be measured alike. Keyboard tests type real keys and judge the
 * outcome by RightCount, which becomes 1 only if the numbers landed in the intended boxes.
 */
using System.Text.Json;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;

namespace Vantoq.App.Tests;

public sealed class QuestionLayoutTests : ExerciseTest
{
    /// <summary>
    /// The space at the end keeps repeated copies apart as sentences. Seven copies make 322
    /// characters.
    /// </summary>
    const string Story = "There are 12 shelves in the school's library. ";

    /// <summary>
    /// The cases pair the lowest and highest canvas with long, empty and short texts, since a lack
    /// of room and a surplus of it can each push parts together.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(Stage.MinCanvasHeight, 7, true)]
    [InlineData(Stage.MaxCanvasHeight, 7, true)]
    [InlineData(Stage.MinCanvasHeight, 0, true)]
    [InlineData(Stage.MaxCanvasHeight, 1, false)]
    public void Parts_of_the_exercise_screen_never_overlap(double height, int sentenceCount, bool hasPicture)
    {
        Language.SetLanguage(isArabic: false);
        bank.Add(1, "1", () =>
            new SimpleQuestion(string.Concat(Enumerable.Repeat(Story, sentenceCount)), 0, 1, [], "1", "2", "3", "4", "", "")
        );
        listedQuestions.Add((1, 1));
        var window = StartExercise(height);
        // The picture goes straight into the running scene, so the layout has to make room for it
        // after the question was shown.
        if (hasPicture)
            main.textQuestion!.Add(
                new Picture
                {
                    Size = (900, 640),
                    Colour = Colours.Yellow,
                    CornerRadius = 30,
                }
            );
        window.SavePicture($"exercise-full-{height}-{sentenceCount}");
        ScreenLayout.AssertNoFaults(window);

        // Parts that a case doesn't have are null, and OfType drops them. An empty question text
        // is left out because it has nothing to show.
        var areas = new SceneObject?[]
        {
            main.questionsCount,
            sentenceCount > 0 ? main.textQuestionTMP : null,
            hasPicture ? main.textQuestion : null,
            main.buttonsGUI,
            main.nextButt,
        }
            .OfType<SceneObject>()
            .ToList();
        // Each pair is compared in both orders, which does no harm. Five parts give 25 pairs, of
        // which the 5 pairs of a part with itself pass at once.
        foreach (var first in areas)
        foreach (var second in areas)
            Assert.True(first == second || !AreOverlapping(first, second), $"{first.Name} stands on {second.Name}.");
        // The height of a choice on the screen is its top minus its bottom, as Y grows upwards. It
        // must be at least Sizes.TouchTarget even when a long text and a picture take up the room;
        // 1000 is only a generous upper limit.
        Assert.All(main.buttonsGUI!.Children, button =>
            Assert.InRange(ScreenPositionOf(button, 1).Y - ScreenPositionOf(button, 0).Y, Sizes.TouchTarget, 1000)
        );
    }

    [AvaloniaFact]
    public void The_steps_of_a_long_solution_dont_cover_the_choices()
    {
        Language.SetLanguage(isArabic: false);
        bank.Add(1, "1", () => new SimpleQuestion(string.Concat(Enumerable.Repeat(Story, 4)), 0, 1, [], "1", "2", "3", "4", "", ""));
        listedQuestions.Add((1, 1));
        var window = StartExercise(Stage.MinCanvasHeight);
        var question = main.CopyQuestion();
        // Nine steps above a question of four sentences on the lowest canvas leave the copied
        // question little room.
        QuestionsSolutionPopup.Open(question, [.. Enumerable.Repeat(Story, 9)], () => { });
        window.RunFor(1);
        // The content has to end within the question's own height, with one unit of tolerance. The
        // lower limit of 1 makes a layout without any content fail.
        Assert.InRange(question.Get<QuestionLayout>()!.ContentBottom, 1, question.Height + 1);
    }

    [AvaloniaFact]
    public void A_formula_is_larger_than_its_sentence_but_part_of_it_above_the_solution()
    {
        Language.SetLanguage(isArabic: false);
        bank.Add(1, "1", () => new SimpleQuestion("What is the answer?\n4 + 6 × 5", 0, 1, [], "34", "50", "3", "4", "", ""));
        listedQuestions.Add((1, 1));
        StartExercise();
        // The formula is taken out of the sentence and becomes a Text child of textQuestion;
        // Single also fails if it was added twice.
        var formula = main.textQuestion!.Children.OfType<Text>().Single();
        Assert.True(formula.FontSize > main.textQuestionTMP!.FontSize);
        // In the copy used for the solution, sentence and formula are one text again, joined by
        // the line break.
        Assert.EndsWith("?\n4 + 6 × 5", ((Text)main.CopyQuestion().Find("questionText")!).Value);
    }

    [AvaloniaTheory]
    [InlineData("Is 470 the number just before 480?", false)]
    [InlineData("Fill in the missing numbers.", false)]
    [InlineData("Round each number to the nearest thousand. Then work out 6541 + 3331.", false)]
    [InlineData("A number has 6 tens. How many ones is that if each of the tens is worth ten ones and there are three more?", false)]
    [InlineData("في الجدول عدد السيّاح الذين زاروا بلدًا. أكتب الأعداد مرتّبة من الأكبر إلى الأصغر.", true)]
    public void No_line_of_a_question_has_only_one_word(string question, bool isArabic)
    {
        Language.SetLanguage(isArabic);
        bank.Add(1, "5", () => new SimpleQuestion(question, 0, 1, [], "1", "2", "3", "4", "", ""));
        listedQuestions.Add((1, 1));
        StartExercise();
        var text = main.textQuestionTMP!;
        // Pairs each line start with the next one, and the last with the end of the text: starts 0
        // and 18 in a text of 30 characters give 0 to 18 and 18 to 30. Trim matters, because a
        // space left at the end of a line would make a single word look like two.
        string[] lines =
        [
            .. text.LineStarts.Zip(text.LineStarts.Skip(1).Append(text.Value.Length), (start, end) => text.Value[start..end].Trim()),
        ];
        Assert.All(lines, line => Assert.Contains(line, char.IsWhiteSpace));
        // A text that fits on one line would pass the check above without testing any line break.
        Assert.True(lines.Length > 1);
    }

    [AvaloniaTheory]
    [InlineData("A seller has 209 eggs. He puts 4 eggs in each box. How many boxes can he fill?", false)]
    [InlineData("قُسّمت كعكة إلى 3 قطع متساوية. أكل يوسف قطعة واحدة. ما الكسر الذي بقي من الكعكة؟", true)]
    public void Each_sentence_begins_on_a_new_line_if_that_needs_no_additional_line(string question, bool isArabic)
    {
        Language.SetLanguage(isArabic);
        bank.Add(1, "5", () => new SimpleQuestion(question, 0, 1, [], "1", "2", "3", "4", "", ""));
        listedQuestions.Add((1, 1));
        StartExercise();
        var text = main.textQuestionTMP!;
        // Both questions have three sentences and come without line breaks, so the two breaks in
        // Value were put in by the layout. With one break the last two expected numbers would be
        // equal, and a line wrapped elsewhere would add a start; either makes the lists differ.
        Assert.Equal([0, text.Value.IndexOf('\n') + 1, text.Value.LastIndexOf('\n') + 1], text.LineStarts);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Choices_in_words_always_have_the_same_order(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        // The terms are looked up after the language is set, so they match the words on the
        // buttons.
        var (yes, no, bothAreRight) = (Terms.Get("yes"), Terms.Get("no"), Terms.Get("twoISCorrect"));
        bank.Add(1, "1", () => new SimpleQuestion("?", 0, 1, [], "##" + bothAreRight, "##" + no, "##" + yes, "##7", "", ""));
        listedQuestions.Add((1, 1));
        StartExercise();
        // Showing the question ten times makes it unlikely that a chance order passes. The answers
        // are stored in the reverse of the expected order.
        for (int i = 0; i < 10; i++)
        {
            main.ShowSingleQuestion(1, 1);
            Assert.Equal(["7", yes, no, bothAreRight], main.buttonsGUI!.FindAll<AnswerButton>().Select(button => button.Choice));
        }
    }

    [AvaloniaFact]
    public void Units_stay_on_the_line_of_their_number_and_calculations_are_centred()
    {
        Language.SetLanguage(isArabic: false);
        bank.Add(1, "1", () =>
            new SimpleQuestion(string.Concat(Enumerable.Repeat("12 kg, ", 30)) + "\n5 × 8", 0, 1, [], "1", "2", "3", "4", "", "")
        );
        listedQuestions.Add((1, 1));
        StartExercise();
        var text = main.textQuestionTMP!;
        // Makes sure that the text wraps several times, as otherwise the next check would have
        // hardly any line starts to look at.
        Assert.True(text.LineStarts.Count > 4);
        // The letter k occurs only in "kg", so a line that starts with it has lost its number.
        Assert.DoesNotContain(text.LineStarts, start => text.Value[start] == 'k');
        Assert.Equal(Align.Centre, text.Align);
    }

    [AvaloniaTheory]
    [InlineData(PhysicalKey.Enter, "[2] , {0} , [1]")]
    [InlineData(PhysicalKey.Tab, "[2] , {0} , [1]")]
    [InlineData(PhysicalKey.Tab, "{0}\n---\n[1][2]")] // column arithmetic begins with the ones, and typing a digit already moves the focus to the next box
    public void Keys_move_the_focus_from_box_to_box_in_reading_order(PhysicalKey nextBoxKey, string notation)
    {
        Language.SetLanguage(isArabic: false);
        var tables = ContentCopies.Create();
        // The notation is stored under 9, the number that the question passes as qusPrefabNum. The
        // tables must be in use before the exercise starts.
        tables.Widgets[9] = JsonSerializer.SerializeToElement(notation);
        Terms.UseTables(tables);
        // The number in a box's brackets selects the answer it expects: box 1 wants 6 and box 2
        // wants 4. The range from 5 to 5 leaves x0 a single value.
        bank.Add(1, "11", () => new SimpleQuestion("?", 1, 2, [new(5, 5)], "6", "4", ".", ".", ".", ".", 0, 0, ["@x0@"], qusPrefabNum: 9));
        listedQuestions.Add((1, 1));
        var window = StartExercise();
        // The 4 is typed first because box 2 comes first in these notations. The first key only
        // moves on, while the closing Enter hands in the answer. Frames run in between so that the
        // focus can settle before the next key.
        foreach (var (number, key) in new[] { ("4", nextBoxKey), ("6", PhysicalKey.Enter) })
        {
            window.Type(number);
            window.RunFrames();
            window.Press(key);
            window.RunFrames();
        }
        Assert.Equal(1, RightCount);
    }

    [AvaloniaFact]
    public void After_the_last_box_Enter_returns_to_a_box_that_was_skipped()
    {
        var tables = ContentCopies.Create();
        tables.Widgets[9] = JsonSerializer.SerializeToElement("[] , [] , []");
        Terms.UseTables(tables);
        bank.Add(1, "11", () => new SimpleQuestion("?", 0, 3, [], "4", "5", "6", ".", ".", ".", qusPrefabNum: 9));
        listedQuestions.Add((1, 1));
        var window = StartExercise();
        // Tab leaves the first box empty and goes to the second.
        window.Press(PhysicalKey.Tab);
        // 5 goes into the second box and 6 into the third. Enter then finds the first box still
        // empty and returns there for the 4, and the last Enter hands in 4, 5, 6.
        foreach (var number in new[] { "5", "6", "4" })
        {
            window.Type(number);
            window.RunFrames();
            window.Press(PhysicalKey.Enter);
            window.RunFrames();
        }
        Assert.Equal(1, RightCount);
    }

    [AvaloniaFact]
    public void Typing_a_colon_moves_the_focus_from_the_hours_to_the_minutes()
    {
        var tables = ContentCopies.Create();
        tables.Widgets[9] = JsonSerializer.SerializeToElement("[] : []");
        Terms.UseTables(tables);
        bank.Add(1, "11", () => new SimpleQuestion("?", 0, 2, [], "8", "15", ".", ".", ".", ".", qusPrefabNum: 9));
        listedQuestions.Add((1, 1));
        var window = StartExercise();
        // The characters arrive one by one, as from a keyboard. The colon must not end up in a
        // box: the hours have to be 8 and the minutes 15.
        foreach (var character in "8:15")
            window.Type($"{character}");
        window.Press(PhysicalKey.Enter);
        Assert.Equal(1, RightCount);
    }

    [AvaloniaFact]
    public void A_question_doesnt_move_when_it_is_marked()
    {
        bank.Add(1, "5", () => new SimpleQuestion("5 + 3 = ?", 0, 1, [], "8", "2", "3", "4", "", ""));
        // The question is listed twice, so that another one still follows when the first is
        // marked.
        listedQuestions.AddRange([(1, 1), (1, 1)]);
        var window = StartExercise(Stage.MinCanvasHeight);
        // The top right corners are noted before anything is typed, to be compared once the
        // marking is shown.
        var (questionCorner, answerCorner) = (ScreenPositionOf(main.textQuestionTMP!, 1), ScreenPositionOf(main.txtAnswerObj!, 1));
        window.Type("7");
        window.Click(main.nextButt);
        window.RunFor(1.5);
        // The second box appears after the wrong answer 7. Without this check the test could pass
        // although nothing was marked.
        Assert.True(main.txtAnswerObjSecond!.Active);
        Assert.Equal((questionCorner, answerCorner), (ScreenPositionOf(main.textQuestionTMP!, 1), ScreenPositionOf(main.txtAnswerObj!, 1)));
    }

    [AvaloniaTheory]
    [InlineData("1")]
    [InlineData("5")]
    public void Replayed_answers_have_headings_that_say_whose_they_are(string answerMethod)
    {
        Language.SetLanguage(isArabic: false);
        bank.Add(1, answerMethod, () => new SimpleQuestion("5 + 3 = ?", 0, 1, [], "8", "7", "3", "4", "", ""));
        listedQuestions.Add((1, 1));
        StartExercise();
        // The first list holds the right answer and the second the pupil's, so 7 belongs under "My
        // answer".
        main.currentAnswer!.setAnswerValues(["8"], ["7"], "0");
        Assert.Equal(("7", "8"), (AnswerUnderHeading("My answer"), AnswerUnderHeading("Right answer")));

        // Finds the one visible text with this heading and goes up two levels to the widget that
        // it labels. That is an input field for typed answers and otherwise a choice button, so
        // the value is read in two ways.
        string AnswerUnderHeading(string heading)
        {
            var answer = main.canvas.FindAll<Text>(shownOnly: true).Single(text => text.Value == heading).Parent!.Parent!;
            return answer is InputField field ? field.Value : answer.GetRequired<AnswerButton>().Choice;
        }
    }

    [AvaloniaFact]
    public void Repeated_pictures_are_arranged_in_rows()
    {
        bank.Add(1, "1", () => new SimpleQuestion("?", 0, 1, [], "1", "2", "3", "4", "", ""));
        listedQuestions.Add((1, 1));
        var window = StartExercise(2000);
        var figures = main.textQuestion!;
        (figures.Get<Grid>()!.Enabled, figures.Get<Grid>()!.CellSize) = (true, (220, 220));
        for (int i = 0; i < 8; i++)
            figures.Add(new Picture { ImageName = "things/apple" });
        window.SavePicture("exercise-repeated");
        // Counts the different X positions as columns and the different Y positions as rows: 8
        // pictures make 4 by 2. Rounding keeps tiny fractions from counting as further columns or
        // rows.
        Assert.Equal(
            (4, 2),
            (
                figures.Children.Select(copy => Math.Round(copy.ToScreen((0, 0)).X)).Distinct().Count(),
                figures.Children.Select(copy => Math.Round(copy.ToScreen((0, 0)).Y)).Distinct().Count()
            )
        );
    }

    [AvaloniaFact]
    public void A_wide_figure_doesnt_change_the_size_of_the_answer_box()
    {
        bank.Add(1, "5", () => new SimpleQuestion("?", 0, 1, [], "1", "2", "3", "4", "", ""));
        listedQuestions.Add((1, 1));
        var window = StartExercise(2000);
        // Must be read before the picture is added, since it is the width to return to.
        var originalWidth = WidthOnScreen(main.txtAnswerObj!);
        // Three times the width of the content, so the figure has to be scaled down to fit, and
        // the answer box must not shrink along with it.
        var widePicture = main.textQuestion!.Add(new Picture { Size = (3 * QuestionLayout.ContentWidth, 300) });
        window.RunFrames();
        Assert.Equal((originalWidth, QuestionLayout.ContentWidth), (WidthOnScreen(main.txtAnswerObj!), WidthOnScreen(widePicture)));

        static double WidthOnScreen(SceneObject widget) => Math.Round(ScreenPositionOf(widget, 1).X - ScreenPositionOf(widget, 0).X);
    }

    /// <summary>
    /// Two areas overlap if they share more than one unit in both directions. Edges that touch, or
    /// that cross by a rounding error such as 0.5, don't count.
    /// </summary>
    static bool AreOverlapping(SceneObject first, SceneObject second)
    {
        var ((left, bottom), (right, top)) = (ScreenPositionOf(first, 0), ScreenPositionOf(first, 1));
        var ((otherLeft, otherBottom), (otherRight, otherTop)) = (ScreenPositionOf(second, 0), ScreenPositionOf(second, 1));
        return Math.Min(right, otherRight) - Math.Max(left, otherLeft) > 1 && Math.Min(top, otherTop) - Math.Max(bottom, otherBottom) > 1;
    }

    /// <summary>
    /// Share 0 is the bottom left corner and 1 the top right. Subtracting the pivot makes the
    /// result independent of it: with a width of 200 and a pivot of 0.5, the shares 0 and 1 lie at
    /// -100 and +100.
    /// </summary>
    static Vec ScreenPositionOf(SceneObject widget, double share) => widget.ToScreen(widget.Size * ((Vec)(share, share) - widget.Pivot));

    /// <summary>Dots and vowel marks of Arabic letters can reach beyond the area that the UI toolkit redraws.</summary>
    [AvaloniaFact]
    public void No_traces_of_the_previous_question_remain_on_the_screen()
    {
        Language.SetLanguage(isArabic: true);
        // The two questions have nearly the same words but break at different places, so letters
        // move and leftovers of the first text would show beside the second.
        bank.Add(1, "1", () => new SimpleQuestion("ما الزوج المرتّب\nالذي يحدّد النقطة C؟", 0, 1, [], "1", "2", "3", "4", "", ""));
        bank.Add(2, "1", () => new SimpleQuestion("ما الزوج المرتّب الذي\nيحدّد النقطة B؟", 0, 1, [], "1", "2", "3", "4", "", ""));
        listedQuestions.Add((1, 1));
        var window = StartExercise(2000);
        var firstPixels = ReadPixels(1);
        main.ShowSingleQuestion(2, 1);
        var pixelsAfterChange = ReadPixels(1);
        ReadPixels(2); // a change of the scaling makes the UI toolkit redraw everything
        var pixelsAfterFullRedraw = ReadPixels(1);
        // Proves that the second question was really drawn, as otherwise the comparison below
        // would say nothing about leftovers.
        Assert.NotEqual(firstPixels, pixelsAfterChange);
        // Compares the pictures byte by byte and tolerates small differences in shade: 200 and 206
        // pass, 200 and 210 don't.
        Assert.DoesNotContain(pixelsAfterChange.Zip(pixelsAfterFullRedraw), pixel => Math.Abs(pixel.First - pixel.Second) > 8);

        // Draws at the given scaling and copies the picture's bytes out while its buffer is
        // locked, as the buffer is released on return. RowBytes times the height also covers any
        // padding at the end of the rows.
        byte[] ReadPixels(double scaling)
        {
            window.SetRenderScaling(scaling);
            window.RunFrames();
            using var picture = window.CaptureRenderedFrame()!;
            using var buffer = picture.Lock();
            var pixels = new byte[buffer.RowBytes * buffer.Size.Height];
            System.Runtime.InteropServices.Marshal.Copy(buffer.Address, pixels, 0, pixels.Length);
            return pixels;
        }
    }
}
