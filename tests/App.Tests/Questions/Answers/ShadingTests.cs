using System.Text.Json;
using Avalonia.Headless.XUnit;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

public sealed class ShadingTests : AnswerTest
{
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
    public void Shaded_parts_are_marked(string wanted, string parts, bool right)
    {
        var words = wanted.Split(' ', 'x');
        var task = new ShadingTask(
            words[0],
            Enum.Parse<Arrangement>(words[1], ignoreCase: true),
            int.Parse(words.ElementAtOrDefault(2) ?? "1"),
            int.Parse(words.ElementAtOrDefault(3) ?? "0")
        );
        bool[] shaded = [.. parts.Replace(" ", "").Select(part => part == '1')];
        Assert.Equal(right, task.IsRight(shaded));
        Assert.True(task.IsRight(task.Example(shaded.Length)));
        Assert.Equal(right, task.IsRight(task.Read(task.Stored(shaded), shaded.Length)));
    }

    static SimpleQuestion Shade(string text, int picture, int parts, string answer4, params Limitation[] others) =>
        new TexSimpleQuestion(
            new(
                text,
                2 + others.Length,
                1,
                [new(picture, picture), new(parts, parts), .. others],
                answer4 == "##S" || picture > 9999 ? "#@x2@ * @x3@#" : "#@x2@#",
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

    void Ask(bool arabic, string method, string inArabic, string inEnglish, Func<string, Question> make)
    {
        Language.Choose(arabic);
        var tables = Written.Copy();
        tables.Texts["q"] = new(inArabic, inEnglish);
        const string columns = """{"kind":"columns","title":"{0}","names":["{1}","{2}","{3}"],"cells":8,"step":1}""";
        tables.Shadings[41] = JsonDocument.Parse(columns).RootElement;
        Terms.Use(tables);
        bank.Add(1, method, () => make(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true)));
        listed.Add((1, 1));
    }

    [AvaloniaTheory]
    [InlineData(true, 26, 9, "6", "4", "0")]
    [InlineData(false, 60, 24, "6", "4", "0")]
    [InlineData(false, 21, 15, "##S", "2", "3")]
    [InlineData(true, 10001, 25, "6", "2", "3")]
    public void Parts_are_shaded_by_touching_them(bool arabic, int picture, int parts, string last, string x2, string x3)
    {
        Ask(arabic, "10", "أظلّل @l0@ من الشكل.", "Shade @l0@ of the shape.", text =>
            Shade(text, picture, parts, last, [new(int.Parse(x2), int.Parse(x2)), new(int.Parse(x3), int.Parse(x3))])
        );
        var window = Start();
        var name = $"shading-{picture}";
        window.Save(name + "-1-open");
        Looks.AreFine(window);
        Assert.Equal(main.currentAnswer!.getNoAnswerString(), main.currentAnswer.getStudentAnswer());

        var buttons = Parts();
        Touch(window, 0, 1, 2, 2);
        Assert.Equal([0, 1], Shaded());
        window.Save(name + "-2-answered");
        LeaveAndComeBack(window);
        Assert.Equal([0, 1], Shaded());
        Assert.False(main.currentAnswer.getResult());
        var (isRight, answer) = Marked();
        Assert.False(isRight);
        Assert.Equal((isRight, answer), Marked());
        window.Save(name + "-3-wrong");
        Assert.True(ShadingTask.Of(main.currentQuestion!).IsRight(main.AnsParents!.All<FractionsGraphicsMgr>().Last().Shaded));
        Replay(answer, "0");
        window.Save(name + "-4-replayed");
        Replay("NoAnswer", "0");
        window.Save(name + "-5-replayed-empty");

        Return(main.currentAnswer.getNoAnswerString());
        window.Settle();
        Touch(window, last == "6" && picture < 9999 ? [1, 2, 4, 5] : [6, 7, 9, 11, 12, 14]); // other parts than the example answer has
        LeaveAndComeBack(window);
        (isRight, answer) = Marked();
        Assert.True(isRight);
        window.Save(name + "-6-right");
        Replay(answer, "1");
        Assert.True(main.currentAnswer.getResult());

        List<Button> Parts() => main.AnsParents!.Find<FractionsGraphicsMgr>()!.btnChilds;
        int[] Shaded() => [.. Enumerable.Range(0, parts).Where(i => Parts()[i].Need<PartHighlighter>().isClicked)];
        void Touch(Window window, params int[] touched)
        {
            foreach (var i in touched)
                window.Click(Parts()[i], picture == 26 ? OnSlice(i) : default);
        }
        Vec OnSlice(int i) => ((Vec)(0, 180)).Turned(-360.0 / parts * (i + .5));
    }

    [AvaloniaFact]
    public void A_finger_does_to_the_parts_on_its_way_what_it_did_to_the_first()
    {
        Ask(false, "10", "", "Shade 1 part.", text => Shade(text, 60, 24, "6", new Limitation(1, 1)));
        var window = Start();
        var parts = main.AnsParents!.Find<FractionsGraphicsMgr>()!;
        window.Drag(parts.btnChilds[0], parts.btnChilds[2]);
        Assert.Equal([true, true, true, false], parts.Shaded[..4]);
        window.Drag(parts.btnChilds[1], parts.btnChilds[3]);
        Assert.True(Marked().IsRight);
        window.Drag(parts.btnChilds[0], parts.btnChilds[3]);
        Assert.Equal([true, false, false, false], parts.Shaded[..4]);
    }

    [AvaloniaFact]
    public void A_single_number_fills_a_column_of_ten()
    {
        Ask(false, "18", "", "Colour 7 cells.", text => new SimpleQuestion(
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
        var window = Start();
        window.Click(main.AnsParents!.Find<ColumnRepresentationMgr>()!.allButtons[0][^7]);
        Looks.AreFine(window);
        Assert.Equal((true, "7"), Marked());
    }

    [AvaloniaFact]
    public void Numbers_beside_a_column_say_what_its_cells_are_worth() =>
        Assert.Equal(["0", "5", "10", "15"], ColumnRepresentationMgr.Make([""], [3], "", step: 5).All<Text>().Select(text => text.Value));

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Columns_are_filled_to_a_height(bool arabic)
    {
        string[] words = arabic ? ["الحيوانات المفضلة", "حصان", "زرافة", "نمر"] : ["Favourite animals", "Horse", "Giraffe", "Tiger"];
        Ask(
            arabic,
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
                [.. words.Select(word => "##" + word)],
                qusPrefabNum: -2,
                stateLim: "@x0@",
                stateCountLim: "@x1@"
            )
        );
        var window = Start();
        window.Save($"columns-{Language.Current}-1-open");
        Looks.AreFine(window);
        Assert.Equal("0!0!0!0!0", main.currentAnswer!.getStudentAnswer());

        Touch(0, 3);
        Touch(1, 6);
        Touch(2, 1);
        Assert.Equal("3!6!1!0!0", main.currentAnswer.getStudentAnswer());
        Touch(2, 1);
        window.Save($"columns-{Language.Current}-2-answered");
        LeaveAndComeBack(window);
        Assert.Equal((false, "3!6!0!0!0"), Marked());
        Assert.Equal((false, "3!6!0!0!0"), Marked());
        window.Save($"columns-{Language.Current}-3-wrong");
        Assert.Equal([3, 5, 0], main.AnsParents!.All<ColumnRepresentationMgr>().Last().Counts);
        IsShownWithSolution(window);
        window.Click(main.AnsParents!.Find<TogglesMgr>()!.Object.Children[0]);
        window.Save($"columns-{Language.Current}-4-own");
        Assert.True(main.AnsParents.All<ColumnRepresentationMgr>().First().Object.Active);
        Replay("3!6!0!0!0", "0");
        window.Save($"columns-{Language.Current}-5-replayed");

        Return("NoAnswer");
        window.Settle();
        Touch(0, 5);
        Touch(0, 2);
        Touch(0, 3);
        window.Drag(Cell(1, 1), Cell(1, 6));
        window.Drag(Cell(1, 6), Cell(1, 5));
        Assert.Equal((true, "3!5!0!0!0"), Marked());
        window.Drag(Cell(1, 5), Cell(1, 2));
        Assert.Equal("3!5!0!0!0", main.currentAnswer.getStudentAnswer());
        window.Save($"columns-{Language.Current}-6-right");

        Button Cell(int column, int height) => main.AnsParents!.Find<ColumnRepresentationMgr>()!.allButtons[column][^height];
        void Touch(int column, int height) => window.Click(Cell(column, height));
    }
}
