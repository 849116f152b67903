using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class TableAndOrderTests : IDisposable
{
    readonly TheMain main = new();

    public TableAndOrderTests() => main.TakeOver();

    public void Dispose() => Preferences.Reset();

    static List<Limitation> Whole(int number) => [new(number, number), new(0, 0), new(1, 1)];

    /// <summary>The numbers before and after 300 and 700 are asked for.</summary>
    static TableFractionQuestion Neighbours() =>
        new(
            new("", 0, 4, [], "2,0", "2,2", "3,0", "3,2", "", "") { Fractions = [Whole(300), Whole(700), Whole(1)] },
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
    public void Cells_named_by_the_answers_are_boxes_in_reading_order(bool arabic)
    {
        Language.Choose(arabic);
        SceneObject scene = new() { Size = (1125, 2277) };
        main.table3Columns = scene.Add(new NumberTable("table3Columns", 3).Placed(Place.Top(200, 1000, 700)));
        main.table3ColumnsAns = scene.Add(new NumberTable("table3ColumnsAns", 3).Placed(Place.Top(1000, 1000, 700)));
        var window = TestWindow.Show(scene);

        var drawn = GeneratedQuestion.Of(Neighbours());
        drawn.Question.prepareUI(scene.Add(new SceneObject()));
        window.Settle();
        window.Save($"table-{(arabic ? "ar" : "en")}");

        Assert.Equal("301!299!701!699", drawn.RightAnswer);
        Assert.Equal(4, main.table3Columns.Boxes.Count());
        Assert.Equal(["300", "700"], main.table3Columns.Rows.Take(2).Select(row => row[1].Text.Value));
        Assert.False(main.table3ColumnsAns.Active);
        // the first column stands where the reading starts
        var (first, last) = (main.table3Columns.Heads[0].Place, main.table3Columns.Heads[2].Place);
        Assert.Equal(arabic, first.Position.X > last.Position.X);
    }

    [AvaloniaTheory, InlineData(true), InlineData(false)]
    public void Greater_numbers_stand_on_the_right_and_the_keys_begin_where_the_reading_does(bool arabic)
    {
        Language.Choose(arabic);
        NumberTable table = new("table", 3) { Size = (1000, 700) };
        var window = TestWindow.Show(table);
        table.Show(
            "",
            ["after", "number", "before"],
            [
                [null, "300", null],
            ],
            fromRight: true
        );
        window.Settle();
        var (after, before) = (table.Boxes.First(), table.Boxes.Last());
        Assert.True(after.Parent!.Position.X > before.Parent!.Position.X);
        Assert.Equal(arabic ? after : before, table.All<InputField>(shownOnly: true).First());
    }

    [Theory]
    [InlineData("00,01,02", null, "2!5!9")] // from the smallest
    [InlineData("02,01,00", null, "9!5!2")]
    [InlineData("02,00,01", null, "9!2!5")] // any order that a key names
    [InlineData("01,00", new[] { 0, 2 }, "5!2")] // ranks among two items of three variables
    public void The_key_names_the_rank_for_each_place(string key, int[]? items, string right)
    {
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
            items?.ToList()
        );
        var drawn = GeneratedQuestion.Of(question);
        Assert.Equal(right, drawn.RightAnswer);
        Assert.Equal("C", drawn.Stored[3]);
    }
}
