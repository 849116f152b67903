using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class WidgetTests : IDisposable
{
    public void Dispose() => Preferences.Reset();

    static SceneObject Filled(string notation, params string[] labels)
    {
        var widget = Widget.Make(notation);
        foreach (var (field, label) in widget.Children[0].Children.Zip(labels))
            ((Text)field).Value = label;
        return widget;
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Widgets_look_like_exercises(bool arabic)
    {
        Language.Choose(arabic);
        string word = Terms.Get("quotient"),
            other = Terms.Get("remainder");
        SceneObject[] widgets =
        [
            Filled("{0} × [] = {1}", "5", "30"),
            Filled("{0} ÷ {1} = []  <remainder> []", "17", "5"),
            Filled("{0} , {1} , [] , [] , []", "1240", "1250"),
            Filled("[]/[] + {0}/{1} = [] []/[]", "3", "4"),
            Filled("{0}^[] = 10^3 × []^{1}", "5", "2"),
            Filled("{2} []  {3} []\n{0} = {1} + []", "3.25", "3", word, other),
            Filled("<theNumber> | {0} | {1} | {0}\n<nextNo> | [] | [] | []", "12", "99"),
            Filled(" | {0} | {1}\n+ | {2} | {3}\n | [] | []", "4", "5", "2", "3"),
            Filled("{0} , [] , [] , [] , [] , []", "312")
                .With(run =>
                {
                    foreach (var (box, i) in run.All<InputField>().Select((box, i) => (box, i)))
                        box.Value = $"{313 + i}";
                }),
            Filled("{1}[]\n+ {0}\n---\n[][]{2}", "1 4 9 7", "393", "8"),
            Filled("> <theNumber> | <nextNo>\n[] | []"),
        ];
        Show(widgets).Save("widgets-" + Language.Current);

        // Numbers and boxes run from left to right in both languages, but a line with words runs in the direction of its language.
        var (remainder, quotient) = (widgets[1].Children[1].Children[1], widgets[1].Children[1].Children[0]);
        Assert.Equal(arabic, remainder.Position.X < quotient.Position.X);
        Assert.True(widgets[2].Children[1].Children[0].Position.X < widgets[2].Children[1].Children[2].Position.X);
        // Column arithmetic is filled in from the ones to the left, and place values from left to right.
        var (column, places) = (widgets[^2].Children[1].Children, widgets[^1].Children[1].Children);
        Assert.True(column[1].Position.X > column[2].Position.X && column[0].Position.X > column[1].Position.X);
        Assert.True(places[0].Position.X < places[1].Position.X);
        Assert.All(widgets, widget => Assert.All(widget.All<InputField>(), box => Assert.True(box.Size.X * box.ScreenScale.X >= 60)));
    }

    static Avalonia.Controls.Window Show(params SceneObject[] widgets) =>
        TestWindow.Show(
            new Picture("Canvas")
            {
                Children =
                [
                    new SceneObject
                    {
                        At = Place.Top(20, 1085, 0),
                        Components =
                        [
                            new Column
                            {
                                FitHeight = true,
                                ChildWidth = false,
                                Spacing = (0, 50),
                            },
                        ],
                        Children = widgets,
                    },
                ],
            },
            2850
        );

    [AvaloniaFact]
    public void The_names_of_places_stand_above_their_boxes()
    {
        var widget = Filled("<hundreds><tens><ones>\n{0}\n---\n[][]0", "3 4 5");
        Show(widget);
        var (boxes, names) = (widget.Children[1].Children, widget.Children[2].Children);
        Assert.Equal(
            [Terms.Get("ones"), Terms.Get("tens"), Terms.Get("hundreds")],
            names.OfType<Text>().Take(3).Select(name => name.Value)
        );
        Assert.Equal(boxes.Select(box => box.Position.X), names.Skip(1).Take(2).Select(name => name.Position.X));
        Assert.All(boxes.Zip(names.Skip(1)), pair => Assert.True(pair.Second.Position.Y > pair.First.Position.Y));
    }

    [AvaloniaFact]
    public void A_long_widget_fits_the_screen()
    {
        var widget = Filled("{0} + [] + [] + [] + [] + [] + [] = {0}\n[]/[]\n[]/[]", "1250000");
        Show(widget);
        Assert.InRange(widget.Width, 900, 1060);
        foreach (var part in widget.All<InputField>().Concat<SceneObject>(widget.All<Text>()))
            Assert.All(new[] { -.499, .499 }, side =>
                Assert.True(widget.Covers(part.ToScreen(part.Size * side)), $"{part.Path} leaves the area.")
            );
    }

    [AvaloniaFact]
    public void Boxes_stay_large_where_small_ones_give_nothing_more_room()
    {
        var table = Filled("{0} | {0}\n[] | []", "A heading that is too long");
        Show(table);
        Assert.All(table.All<InputField>(), box => Assert.Equal((AnswerBox.Width, true), (box.Width, box.Height * box.ScreenScale.Y > 88)));
    }

    /// <summary>Otherwise the width of a box would show how many digits the right answer has.</summary>
    [AvaloniaFact]
    public void Boxes_are_as_wide_as_what_is_typed_and_not_as_the_right_answer()
    {
        new TheMain
        {
            currentQuestion = new SimpleQuestion("", 1, 2, [], "", ".", ".", ".", ".", ".", 0, 0, []) { theCorrectAnswer = "0.00000045" },
        }.TakeOver();
        var widget = Filled("{0} = []", "4.5");
        var window = Show(widget);
        var box = widget.Find<InputField>()!;
        Assert.Equal(AnswerBox.Width, box.Width);
        window.Type(box, "0.00000045");
        Assert.True(box.Width >= AnswerBox.WidthFor(box.Value.Length, AnswerBox.EasyLetters));
        box.Value = "0.5";
        window.Settle();
        Assert.Equal(AnswerBox.Width, box.Width);
    }

    [AvaloniaFact]
    public void A_widget_without_a_layout_shows_numbered_boxes_and_no_answers()
    {
        var question = new SimpleQuestion(
            "",
            1,
            2,
            [new(4, 4)],
            "#@x0@*2#",
            "@l2@",
            ".",
            ".",
            ".",
            ".",
            0,
            0,
            ["@x0@", "#@x0@*2#", "9"],
            qusPrefabNum: 99999
        );
        var main = new TheMain { currentQuestion = question };
        main.TakeOver();
        question.getLimitations();
        question.prepareUI(null);
        var widget = Resources.Make("TFPrefab_99999Q");
        Assert.Equal((1, 2), (widget.Children[0].Children.Count, widget.Children[1].Children.Count));
        main.currentQuestion = null;
        Assert.Null(Resources.TryMake("TFPrefab_99999Q"));
    }
}
