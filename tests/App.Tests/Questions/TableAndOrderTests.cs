/*
 * Checks two kinds of questions whose answers depend on position: number tables with boxes to fill
 * in, and numbers to put in order. The table tests lay out a real scene in a headless window, in
 * Arabic and in English, because the side on which a column stands and the order of the boxes
 * depend on the reading direction. Questions reach their tables through the current TheMain, so
 * the constructor makes a new one current before each test. The order test needs no window and
 * compares only the generated answer.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class TableAndOrderTests : IDisposable
{
    readonly TheMain main = new();

    public TableAndOrderTests() => main.BecomeCurrent();

    public void Dispose() => Preferences.Reset();

    static List<Limitation> FixedNumber(int number) => [new(number, number), new(0, 0), new(1, 1)];

    /// <summary>Creates a question whose table asks for the numbers before and after 300 and 700.</summary>
    static TableFractionQuestion CreateNeighboursQuestion() =>
        new(
            new("", 0, 4, [], "2,0", "2,2", "3,0", "3,2", "", "")
            {
                FractionLimitations = [FixedNumber(300), FixedNumber(700), FixedNumber(1)],
            },
            [
                ["Neighbours"],
                ["after", "number", "before"],
                ["#@f0@ + @f2@#", "@f0@", "#@f0@ - @f2@#"],
                ["#@f1@ + @f2@#", "@f1@", "#@f1@ - @f2@#"],
                [],
                [],
            ],
            inTextBoxs: true
        );

    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public void Cells_that_the_answers_refer_to_are_boxes_in_reading_order(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        SceneObject scene = new() { Size = (1125, 2277) };
        // Both tables have to be assigned before prepareUI, which fills the one that fits the
        // question and leaves the other inactive.
        main.table3Columns = scene.Add(new NumberTable("table3Columns", 3).WithPlacement(Placement.Top(200, 1000, 700)));
        main.table3ColumnsAns = scene.Add(new NumberTable("table3ColumnsAns", 3).WithPlacement(Placement.Top(1000, 1000, 700)));
        var window = TestWindow.Show(scene);

        var generated = GeneratedQuestion.Create(CreateNeighboursQuestion());
        generated.Question.prepareUI(scene.Add(new SceneObject()));
        // Positions and the picture are right only after the layout has run.
        window.RunFrames();
        window.SavePicture($"table-{(isArabic ? "ar" : "en")}");

        // An answer such as "2,0" names a row and a column of the question's list, counted from 0
        // with the title and the header as rows 0 and 1. So "2,0" is 300 + 1 = 301 and "3,2" is
        // 700 - 1 = 699.
        Assert.Equal("301!299!701!699", generated.RightAnswer);
        Assert.Equal(4, main.table3Columns.Boxes.Count());
        // Just the cells named by answers become boxes; the middle column shows its numbers as
        // text.
        Assert.Equal(["300", "700"], main.table3Columns.Rows.Take(2).Select(row => row[1].Text.Value));
        Assert.False(main.table3ColumnsAns.Active);
        // the first column stands on the side where reading begins
        var (firstColumn, lastColumn) = (main.table3Columns.HeaderCells[0].Background, main.table3Columns.HeaderCells[2].Background);
        Assert.Equal(isArabic, firstColumn.Position.X > lastColumn.Position.X);
    }

    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public void Greater_numbers_stand_on_the_right_and_Tab_follows_the_reading_direction(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        NumberTable table = new("table", 3) { Size = (1000, 700) };
        var window = TestWindow.Show(table);
        // A null cell becomes a box. With firstColumnOnRight the column "after" stands on the
        // right in both languages, as on a number line.
        table.Show(
            "",
            ["after", "number", "before"],
            [
                [null, "300", null],
            ],
            firstColumnOnRight: true
        );
        window.RunFrames();
        var (boxAfter, boxBefore) = (table.Boxes.First(), table.Boxes.Last());
        Assert.True(boxAfter.Parent!.Position.X > boxBefore.Parent!.Position.X);
        // Only the order of the boxes changes with the language: Arabic starts at the right box,
        // English at the left one.
        Assert.Equal(isArabic ? boxAfter : boxBefore, table.FindAll<InputField>(shownOnly: true).First());
    }

    /// <summary>
    /// The numbers 5, 9 and 2 have the ranks 1, 2 and 0. The key "02,00,01" therefore asks for 9,
    /// then 2, then 5.
    /// </summary>
    [Theory]
    [InlineData("00,01,02", null, "2!5!9")] // smallest number first
    [InlineData("02,01,00", null, "9!5!2")]
    [InlineData("02,00,01", null, "9!2!5")] // the key can also name any other order
    [InlineData("01,00", new[] { 0, 2 }, "5!2")] // only the variables 0 and 2 are sorted, so they have the ranks 0 and 1
    public void The_answer_key_names_the_rank_of_the_number_at_each_place(string key, int[]? itemIndices, string expectedAnswer)
    {
        // Dots fill the ranks that the key doesn't use, as the constructor takes six.
        string[] ranks = [.. key.Split(','), ".", ".", ".", "."];
        var question = new AscendingAndDeAscendingQuestions(
            new(
                "",
                3,
                key.Split(',').Length,
                [new(5, 5), new(9, 9), new(2, 2)],
                ranks[0],
                ranks[1],
                ranks[2],
                ranks[3],
                ranks[4],
                ranks[5],
                qusPrefabNum: 172
            ),
            itemIndices?.ToList()
        );
        var generated = GeneratedQuestion.Create(question);
        Assert.Equal(expectedAnswer, generated.RightAnswer);
        // The fourth stored value is the letter of the screen layout.
        Assert.Equal("C", generated.StoredValues[3]);
    }
}
