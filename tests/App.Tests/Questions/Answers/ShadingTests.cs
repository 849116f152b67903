/*
 * Tests questions answered by shading parts of a shape or filling columns of cells. The first test
 * judges plain arrays of flags through ShadingTask, without a window. The others register a
 * question through AddQuestion, start the exercise, click or drag in the headless window and
 * compare the stored answer, the result and the shown solution. AddQuestion has to run before
 * StartExercise, as it sets the language, the tables and the question list that the exercise
 * starts from.
 */
using System.Text.Json;
using Avalonia.Headless.XUnit;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

public sealed class ShadingTests : AnswerTest
{
    /// <summary>
    /// Flags are written in groups of five, read as the rows of a grid. For "inRowsAndColumns 3x2",
    /// three rows must have the same two columns shaded, so 11000 11000 10100 fails although it has
    /// six parts. For "inrows 2x3", two rows need three parts each in any columns, so 11100 and
    /// 01011 go together. "anywhere" only compares the number of parts.
    /// </summary>
    [Theory]
    [InlineData("3 anywhere", "01011", true)]
    [InlineData("3 anywhere", "01001", false)]
    [InlineData("3 anywhere", "11011", false)]
    [InlineData("3 anywhere", "00000", false)]
    [InlineData("6 inRowsAndColumns 3x2", "10010 10010 10010", true)]
    [InlineData("6 inRowsAndColumns 3x2", "11000 11000 10100", false)]
    [InlineData("4 inRowsAndColumns 2x2", "01010 00000 01010", true)]
    [InlineData("3 inRowsAndColumns 1x3", "00000 10101 00000", true)]
    [InlineData("3 inRowsAndColumns 1x3", "10000 10100 00000", false)]
    [InlineData("6 inrows 2x3", "11100 00000 00000 00000 01011", true)]
    [InlineData("6 inrows 2x3", "11100 11000 00000 00000 00000", false)]
    [InlineData("6 inrows 2x3", "11100 00111 00001 00000 00000", false)]
    [InlineData("6 inrows 2x3", "11100 11100 11100 00000 00000", false)]
    public void Shaded_parts_are_marked_by_number_and_arrangement(string taskDescription, string shadedFlags, bool isRight)
    {
        // Splitting at spaces and at "x" turns "6 inrows 2x3" into four words. "3 anywhere" gives
        // just two, so the missing sizes fall back to 1 and 0 below.
        var words = taskDescription.Split(' ', 'x');
        var task = new ShadingTask(
            words[0],
            Enum.Parse<Arrangement>(words[1], ignoreCase: true),
            int.Parse(words.ElementAtOrDefault(2) ?? "1"),
            int.Parse(words.ElementAtOrDefault(3) ?? "0")
        );
        bool[] shaded = [.. shadedFlags.Replace(" ", "").Select(part => part == '1')];
        Assert.Equal(isRight, task.IsRight(shaded));
        // The example solution made for the same number of parts has to pass the task's own
        // judgement, whatever the flags of this row are.
        Assert.True(task.IsRight(task.MakeExample(shaded.Length)));
        // Writing the flags to text and reading them back must not change the verdict, for right
        // and for wrong answers.
        Assert.Equal(isRight, task.IsRight(task.ParseStored(task.ToStored(shaded), shaded.Length)));
    }

    /// <summary>
    /// The limitations are numbered in order: x0 is the picture, x1 the number of parts, and x2 and
    /// x3 come from otherLimitations. Each has equal bounds, which leaves no room for chance. The
    /// number of parts to shade is x2, or x2 times x3 for "##S" and for pictures above 9999, so 2
    /// and 3 ask for six parts. A caller that meets this condition has to pass two further
    /// limitations.
    /// </summary>
    static SimpleQuestion CreateQuestion(
        string text,
        int pictureNumber,
        int partCount,
        string answer4,
        params Limitation[] otherLimitations
    ) =>
        new TexSimpleQuestion(
            new(
                text,
                2 + otherLimitations.Length,
                1,
                [new(pictureNumber, pictureNumber), new(partCount, partCount), .. otherLimitations],
                answer4 == "##S" || pictureNumber > 9999 ? "#@x2@ * @x3@#" : "#@x2@#",
                "6",
                "6",
                "6",
                "6",
                answer4,
                0,
                0,
                [@"##\frac{@x2@}{@x1@} "],
                stateLim: "@x0@",
                stateCountLim: "@x1@"
            )
        );

    /// <summary>
    /// The question text is looked up under the key "q" only when the bank calls the delegate, by
    /// which time the new tables are in use. Entry 41 describes a chart with a title, three names
    /// and eight cells per column. Its placeholders {0} to {3} take the question's labels in order.
    /// </summary>
    void AddQuestion(bool isArabic, string method, string arabicText, string englishText, Func<string, Question> createQuestion)
    {
        Language.SetLanguage(isArabic);
        var tables = ContentCopies.Create();
        tables.Texts["q"] = new(arabicText, englishText);
        const string columns = """{"kind":"columns","title":"{0}","names":["{1}","{2}","{3}"],"cells":8,"step":1}""";
        tables.Shadings[41] = JsonDocument.Parse(columns).RootElement;
        Terms.UseTables(tables);
        bank.Add(1, method, () => createQuestion(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true)));
        listedQuestions.Add((1, 1));
    }

    /// <summary>
    /// The first two rows need four shaded parts, the last two 2 * 3 = 6. The test goes through a
    /// wrong answer, its replay, an empty replay and a right answer, and compares the state after
    /// each step.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true, 26, 9, "6", "4", "0")]
    [InlineData(false, 60, 24, "6", "4", "0")]
    [InlineData(false, 21, 15, "##S", "2", "3")]
    [InlineData(true, 10001, 25, "6", "2", "3")]
    public void Parts_are_shaded_by_touching_them(
        bool isArabic,
        int pictureNumber,
        int partCount,
        string lastAnswer,
        string numerator,
        string factor
    )
    {
        AddQuestion(isArabic, "10", "أظلّل @l0@ من الشكل.", "Shade @l0@ of the shape.", text =>
            CreateQuestion(
                text,
                pictureNumber,
                partCount,
                lastAnswer,
                [new(int.Parse(numerator), int.Parse(numerator)), new(int.Parse(factor), int.Parse(factor))]
            )
        );
        var window = StartExercise();
        var pictureName = $"shading-{pictureNumber}";
        window.SavePicture(pictureName + "-1-open");
        ScreenLayout.AssertNoFaults(window);
        Assert.Equal(main.currentAnswer!.getNoAnswerString(), main.currentAnswer.getStudentAnswer());

        var buttons = PartButtons();
        // Part 2 is touched twice, and the second touch clears it again. That leaves parts 0 and
        // 1, too few for every row of the data.
        ClickParts(window, 0, 1, 2, 2);
        Assert.Equal([0, 1], ShadedIndices());
        window.SavePicture(pictureName + "-2-answered");
        AssertUnchangedAfterLeaving(window);
        Assert.Equal([0, 1], ShadedIndices());
        Assert.False(main.currentAnswer.getResult());
        var (isRight, answer) = CheckAnswer();
        Assert.False(isRight);
        // Checking a second time must give the same result and the same stored answer.
        Assert.Equal((isRight, answer), CheckAnswer());
        window.SavePicture(pictureName + "-3-wrong");
        // After a wrong answer, a shape with the solution is shown too. It is the last one found,
        // and its shaded parts have to satisfy the task.
        Assert.True(
            ShadingTask.ForQuestion(main.currentQuestion!).IsRight(main.AnsParents!.FindAll<FractionsGraphicsMgr>().Last().ShadedParts)
        );
        ShowMarkedAnswer(answer, "0");
        window.SavePicture(pictureName + "-4-replayed");
        ShowMarkedAnswer("NoAnswer", "0");
        window.SavePicture(pictureName + "-5-replayed-empty");

        // The exercise goes on from an empty answer, so the parts shaded before don't count
        // towards the right one.
        ShowWithAnswer(main.currentAnswer.getNoAnswerString());
        window.RunFrames();
        // the right number of parts, but other parts than in the example answer
        ClickParts(window, lastAnswer == "6" && pictureNumber < 9999 ? [1, 2, 4, 5] : [6, 7, 9, 11, 12, 14]);
        AssertUnchangedAfterLeaving(window);
        (isRight, answer) = CheckAnswer();
        Assert.True(isRight);
        window.SavePicture(pictureName + "-6-right");
        ShowMarkedAnswer(answer, "1");
        Assert.True(main.currentAnswer.getResult());

        // The buttons are looked up at every call, since showing an answer again may replace the
        // widget that held the earlier ones.
        List<Button> PartButtons() => main.AnsParents!.Find<FractionsGraphicsMgr>()!.btnChilds;
        int[] ShadedIndices() => [.. Enumerable.Range(0, partCount).Where(i => PartButtons()[i].GetRequired<PartHighlighter>().isClicked)];
        void ClickParts(Window window, params int[] indices)
        {
            foreach (var i in indices)
                window.Click(PartButtons()[i], pictureNumber == 26 ? OnSlice(i) : default);
        }
        // A slice is touched 180 from the centre of the shape, in the middle of its angle. With 9
        // parts, slice 0 is at -20 degrees and slice 1 at -60.
        Vec OnSlice(int i) => ((Vec)(0, 180)).Rotated(-360.0 / partCount * (i + .5));
    }

    [AvaloniaFact]
    public void Dragging_shades_or_clears_all_parts_like_the_first_one()
    {
        AddQuestion(false, "10", "", "Shade 1 part.", text => CreateQuestion(text, 60, 24, "6", new Limitation(1, 1)));
        var window = StartExercise();
        var parts = main.AnsParents!.Find<FractionsGraphicsMgr>()!;
        // Part 0 is clear at first, so this drag shades what it passes: parts 0, 1 and 2.
        window.Drag(parts.btnChilds[0], parts.btnChilds[2]);
        Assert.Equal([true, true, true, false], parts.ShadedParts[..4]);
        // Part 1 is shaded, so this drag clears parts 1 to 3, and part 3 stays clear instead of
        // being toggled. Part 0 alone remains, which is the one part asked for.
        window.Drag(parts.btnChilds[1], parts.btnChilds[3]);
        Assert.True(CheckAnswer().IsRight);
        // Once the answer has been checked, dragging must no longer change the parts.
        window.Drag(parts.btnChilds[0], parts.btnChilds[3]);
        Assert.Equal([true, false, false, false], parts.ShadedParts[..4]);
    }

    [AvaloniaFact]
    public void A_single_number_can_be_shown_in_a_column()
    {
        AddQuestion(false, "18", "", "Colour 7 cells.", text => new SimpleQuestion(
            text,
            3,
            1,
            [new(49, 49), new(9, 9), new(7, 7)],
            "#@x2@#",
            "6",
            "6",
            "6",
            "6",
            "6",
            stateLim: "@x0@",
            stateCountLim: "@x1@"
        ));
        var window = StartExercise();
        // Cells are stored from top to bottom, so the seventh from the end stands for the value 7.
        window.Click(main.AnsParents!.Find<ColumnRepresentationMgr>()!.allButtons[0][^7]);
        ScreenLayout.AssertNoFaults(window);
        Assert.Equal((true, "7"), CheckAnswer());
    }

    /// <summary>
    /// Three cells with a step of 5 need four labels, from 0 to 15. The empty name and title must
    /// not add texts of their own, or the list would be longer.
    /// </summary>
    [AvaloniaFact]
    public void The_scale_beside_a_column_follows_the_value_of_a_cell() =>
        Assert.Equal(
            ["0", "5", "10", "15"],
            ColumnRepresentationMgr.Make([""], [3], "", step: 5).FindAll<Text>().Select(text => text.Value)
        );

    /// <summary>
    /// The stored answer has five heights joined by "!", although the chart has three columns; the
    /// unused ones stay 0. The right answer is 3, 5 and 0.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Clicking_a_cell_fills_its_column_up_to_this_height(bool isArabic)
    {
        string[] labels = isArabic ? ["الحيوانات المفضلة", "حصان", "زرافة", "نمر"] : ["Favourite animals", "Horse", "Giraffe", "Tiger"];
        AddQuestion(
            isArabic,
            "18",
            "اختار 3 طلاب الحصان، و5 الزرافة، ولم يختر أحد النمر. أمثّل البيانات بالأعمدة.",
            "3 pupils chose the horse, 5 the giraffe and nobody the tiger. Draw the bar chart.",
            text => new SimpleQuestion(
                text,
                2,
                3,
                [new(41, 41), new(8, 8)],
                "##3",
                "##5",
                "0",
                "0",
                "0",
                ".",
                0,
                0,
                [.. labels.Select(word => "##" + word)],
                qusPrefabNum: -2,
                stateLim: "@x0@",
                stateCountLim: "@x1@"
            )
        );
        var window = StartExercise();
        window.SavePicture($"columns-{Language.CurrentName}-1-open");
        ScreenLayout.AssertNoFaults(window);
        Assert.Equal("0!0!0!0!0", main.currentAnswer!.getStudentAnswer());

        ClickCell(0, 3);
        ClickCell(1, 6);
        ClickCell(2, 1);
        Assert.Equal("3!6!1!0!0", main.currentAnswer.getStudentAnswer());
        // Clicking the top filled cell again empties the column, which is the only way here to get
        // back to 0.
        ClickCell(2, 1);
        window.SavePicture($"columns-{Language.CurrentName}-2-answered");
        AssertUnchangedAfterLeaving(window);
        Assert.Equal((false, "3!6!0!0!0"), CheckAnswer());
        Assert.Equal((false, "3!6!0!0!0"), CheckAnswer());
        window.SavePicture($"columns-{Language.CurrentName}-3-wrong");
        // The last chart found shows the solution, while the pupil's own one comes first and can
        // be brought back with the toggle below.
        Assert.Equal([3, 5, 0], main.AnsParents!.FindAll<ColumnRepresentationMgr>().Last().ColumnHeights);
        AssertShownWithSolution(window);
        window.Click(main.AnsParents!.Find<TogglesMgr>()!.Owner.Children[0]);
        window.SavePicture($"columns-{Language.CurrentName}-4-own");
        Assert.True(main.AnsParents.FindAll<ColumnRepresentationMgr>().First().Owner.Active);
        ShowMarkedAnswer("3!6!0!0!0", "0");
        window.SavePicture($"columns-{Language.CurrentName}-5-replayed");

        ShowWithAnswer("NoAnswer");
        window.RunFrames();
        ClickCell(0, 5);
        // Cell 2 lies inside the column just filled up to 5, so clicking it empties the column
        // instead of lowering it to 2.
        ClickCell(0, 2);
        Assert.Equal("0!0!0!0!0", main.currentAnswer.getStudentAnswer());
        ClickCell(0, 3);
        window.Drag(FindCell(1, 1), FindCell(1, 6));
        // A drag differs from a click: the column takes the height of the cell where the drag
        // ends. Going from 6 to 5 therefore leaves 5.
        window.Drag(FindCell(1, 6), FindCell(1, 5));
        Assert.Equal((true, "3!5!0!0!0"), CheckAnswer());
        // The answer has been checked, so this drag must leave the column at 5.
        window.Drag(FindCell(1, 5), FindCell(1, 2));
        Assert.Equal("3!5!0!0!0", main.currentAnswer.getStudentAnswer());
        window.SavePicture($"columns-{Language.CurrentName}-6-right");

        // Height 1 is the lowest cell and the last in the list, so ^height counts upwards from the
        // bottom.
        Button FindCell(int column, int height) => main.AnsParents!.Find<ColumnRepresentationMgr>()!.allButtons[column][^height];
        void ClickCell(int column, int height) => window.Click(FindCell(column, height));
    }
}
