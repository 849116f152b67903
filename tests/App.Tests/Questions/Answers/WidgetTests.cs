/*
 * Tests the widgets that Widget.Make builds from a short text notation, with labels, answer boxes
 * and fractions. CreateWidget fills in the labels, ShowWidgets puts the widgets below each other
 * in a window, and the tests then compare positions and sizes. They rely on the order of a
 * widget's children: labels first, then boxes, then fixed texts such as the names of place values.
 * The last test creates a widget from the current question instead of from a notation.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class WidgetTests : IDisposable
{
    /// <summary>
    /// xUnit creates and disposes an instance for every test case, so preferences changed in one
    /// don't reach the next.
    /// </summary>
    public void Dispose() => Preferences.Reset();

    /// <summary>
    /// Label n replaces {n} wherever it occurs in the notation. Zip ends with the shorter list, so
    /// fields without a label keep their value.
    /// </summary>
    static SceneObject CreateWidget(string notation, params string[] labels)
    {
        var widget = Widget.Make(notation);
        foreach (var (field, label) in widget.Children[0].Children.Zip(labels))
            ((Text)field).Value = label;
        return widget;
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Widgets_are_arranged_like_exercises_in_schoolbooks(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        string firstWord = Terms.Get("quotient"),
            secondWord = Terms.Get("remainder");
        SceneObject[] widgets =
        [
            CreateWidget("{0} × [] = {1}", "5", "30"),
            CreateWidget("{0} ÷ {1} = []  <remainder> []", "17", "5"),
            CreateWidget("{0} , {1} , [] , [] , []", "1240", "1250"),
            CreateWidget("[]/[] + {0}/{1} = [] []/[]", "3", "4"),
            CreateWidget("{0}^[] = 10^3 × []^{1}", "5", "2"),
            CreateWidget("{2} []  {3} []\n{0} = {1} + []", "3.25", "3", firstWord, secondWord),
            CreateWidget("<theNumber> | {0} | {1} | {0}\n<nextNo> | [] | [] | []", "12", "99"),
            CreateWidget(" | {0} | {1}\n+ | {2} | {3}\n | [] | []", "4", "5", "2", "3"),
            CreateWidget("{0} , [] , [] , [] , [] , []", "312")
                .Configure(series =>
                {
                    // Fills the series with 313, 314 and so on, to show boxes with typed numbers
                    // in the picture too.
                    foreach (var (box, i) in series.FindAll<InputField>().Select((box, i) => (box, i)))
                        box.Value = $"{313 + i}";
                }),
            CreateWidget("{1}[]\n+ {0}\n---\n[][]{2}", "1 4 9 7", "393", "8"),
            CreateWidget("> <theNumber> | <nextNo>\n[] | []"),
        ];
        ShowWidgets(widgets).SavePicture("widgets-" + Language.CurrentName);

        // Numbers and boxes run from left to right in both languages, but a line with words runs in the direction of its language.
        var (remainder, quotient) = (widgets[1].Children[1].Children[1], widgets[1].Children[1].Children[0]);
        // The notation puts the quotient's box before the remainder's. In Arabic the line is
        // mirrored, and the remainder has to be on the left.
        Assert.Equal(isArabic, remainder.Position.X < quotient.Position.X);
        Assert.True(widgets[2].Children[1].Children[0].Position.X < widgets[2].Children[1].Children[2].Position.X);
        // Column arithmetic is filled in from the ones to the left, and place values from left to right.
        var (columnBoxes, placeValueBoxes) = (widgets[^2].Children[1].Children, widgets[^1].Children[1].Children);
        // The children are in the order of filling in, not of the notation, so in column
        // arithmetic a later box is further to the left.
        Assert.True(columnBoxes[1].Position.X > columnBoxes[2].Position.X && columnBoxes[0].Position.X > columnBoxes[1].Position.X);
        Assert.True(placeValueBoxes[0].Position.X < placeValueBoxes[1].Position.X);
        // The size is multiplied by the scale on screen, since a widget that was shrunk to fit
        // could otherwise have boxes too narrow to touch.
        Assert.All(widgets, widget => Assert.All(widget.FindAll<InputField>(), box => Assert.True(box.Size.X * box.ScreenScale.X >= 60)));
    }

    /// <summary>
    /// The column doesn't stretch its children, so a widget's width is its own and can be measured
    /// by the tests.
    /// </summary>
    static Avalonia.Controls.Window ShowWidgets(params SceneObject[] widgets) =>
        TestWindow.Show(
            new Picture("Canvas")
            {
                Children =
                [
                    new SceneObject
                    {
                        Placement = Placement.Top(20, 1085, 0),
                        Components =
                        [
                            new Column
                            {
                                FitsHeightToChildren = true,
                                ChildrenFillWidth = false,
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
    public void Names_of_place_values_stand_above_their_boxes()
    {
        var widget = CreateWidget("<hundreds><tens><ones>\n{0}\n---\n[][]0", "3 4 5");
        ShowWidgets(widget);
        var (boxes, names) = (widget.Children[1].Children, widget.Children[2].Children);
        // Names are listed from the ones upwards, against the order of the notation.
        Assert.Equal(
            [Terms.Get("ones"), Terms.Get("tens"), Terms.Get("hundreds")],
            names.OfType<Text>().Take(3).Select(name => name.Value)
        );
        // The ones have a fixed 0 instead of a box, so the two boxes belong to tens and hundreds,
        // and the first name is skipped.
        Assert.Equal(boxes.Select(box => box.Position.X), names.Skip(1).Take(2).Select(name => name.Position.X));
        Assert.All(boxes.Zip(names.Skip(1)), pair => Assert.True(pair.Second.Position.Y > pair.First.Position.Y));
    }

    [AvaloniaFact]
    public void A_long_widget_fits_the_screen()
    {
        var widget = CreateWidget("{0} + [] + [] + [] + [] + [] + [] = {0}\n[]/[]\n[]/[]", "1250000");
        ShowWidgets(widget);
        Assert.InRange(widget.Width, 900, 1060);
        foreach (var part in widget.FindAll<InputField>().Concat<SceneObject>(widget.FindAll<Text>()))
            Assert.All(new[] { -.499, .499 }, side =>
                Assert.True(widget.ContainsScreenPoint(part.ToScreen(part.Size * side)), $"{part.Path} leaves the area.")
            );
    }

    [AvaloniaFact]
    public void Boxes_stay_large_if_smaller_ones_wouldnt_make_the_table_fit_better()
    {
        var table = CreateWidget("{0} | {0}\n[] | []", "A heading that is too long");
        ShowWidgets(table);
        // The heading is what makes this table too wide. Its boxes must keep their normal width
        // and be over 88 high on screen.
        Assert.All(table.FindAll<InputField>(), box =>
            Assert.Equal((AnswerBox.Width, true), (box.Width, box.Height * box.ScreenScale.Y > 88))
        );
    }

    /// <summary>If the width of a box depended on the right answer, pupils would see how many digits that has.</summary>
    [AvaloniaFact]
    public void The_width_of_a_box_depends_on_the_typed_text_and_not_on_the_right_answer()
    {
        // The right answer has ten characters and is known before the widget is made, yet the
        // empty box has to have the normal width.
        new TheMain
        {
            currentQuestion = new SimpleQuestion("", 1, 2, [], "", ".", ".", ".", ".", ".", 0, 0, []) { theCorrectAnswer = "0.00000045" },
        }.BecomeCurrent();
        var widget = CreateWidget("{0} = []", "4.5");
        var window = ShowWidgets(widget);
        var box = widget.Find<InputField>()!;
        Assert.Equal(AnswerBox.Width, box.Width);
        window.Type(box, "0.00000045");
        Assert.True(box.Width >= AnswerBox.WidthFor(box.Value.Length, AnswerBox.ComfortableFontSize));
        // A shorter text must let the box shrink back, once frames have run.
        box.Value = "0.5";
        window.RunFrames();
        Assert.Equal(AnswerBox.Width, box.Width);
    }

    [AvaloniaFact]
    public void A_widget_without_a_layout_has_simple_boxes_and_hides_the_answers()
    {
        // With x0 = 4 the labels are 4, 8 and 9, and the two answers are 8 and 9. Labels equal to
        // an answer must not be shown, which leaves one text and two boxes.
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
        main.BecomeCurrent();
        // The limitations have to be drawn and the texts prepared first, because the widget is
        // made from the current question's values.
        question.getLimitations();
        question.prepareUI(null);
        var widget = SceneTemplates.Create("TFPrefab_99999Q");
        Assert.Equal((1, 2), (widget.Children[0].Children.Count, widget.Children[1].Children.Count));
        // Without a current question there is nothing to build the widget from, so the same name
        // gives null.
        main.currentQuestion = null;
        Assert.Null(SceneTemplates.TryCreate("TFPrefab_99999Q"));
    }
}
