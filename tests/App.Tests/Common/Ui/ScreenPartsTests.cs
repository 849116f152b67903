/*
 * Checks the common widgets in both languages, partly by their values and partly by how they are
 * drawn. CreateSampleScreen puts many of them on one canvas; the test of both languages shows that
 * screen, then the loading panel and several popups, saving a picture of each state and looking
 * for layout faults along the way. Other tests read pixel colours from the window to find out
 * where something was drawn. Language is shared by all of them, so it has to be set before widgets
 * are built and returned to Arabic at the end.
 */
using Avalonia.Headless.XUnit;
using static Vantoq.Common.Widgets;

namespace Vantoq.App.Tests;

public class ScreenPartsTests
{
    /// <summary>Creates a screen with examples of common widgets, such as a list, a form and buttons.</summary>
    static Picture CreateSampleScreen()
    {
        // Texts are picked by Language.IsArabic while the screen is built, so a later change of
        // language wouldn't translate them.
        var progress = new ProgressBar { Value = .6 };
        var list = ScrollableList().WithPlacement(Placement.Fill(50, 40, 50, 1480));
        list.Content.Add(
            ListRow(
                Language.IsArabic ? "جمع الكسور" : "Adding fractions",
                Language.IsArabic ? "٤ دروس" : "4 lessons",
                Illustration("apple", 100),
                Label("85%", bold: true).WithSize(140, 80),
                () => { }
            )
        );
        // A row with nothing but a name and an action, next to the full one above, shows that the
        // other arguments of ListRow may be left out.
        list.Content.Add(ListRow(Language.IsArabic ? "سلمى" : "Salma", onPress: () => { }));
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Children =
            [
                Header("Details", () => { }, IconButton("help", () => { }).Configure(button => button.Add(CounterBadge("3")))),
                Card(
                        LabelledInput("Details", TextInput("name", "Details")),
                        PasswordInput(TextInput("password", "Details")),
                        DropdownField("grade", Language.IsArabic ? "الصف الرابع" : "Grade 4"),
                        CheckBox("Save").Configure(checkBox => checkBox.IsOn = true),
                        progress,
                        PrimaryButton("Send", () => { }),
                        SideBySide(SecondaryButton("Yes", () => { }), SecondaryButton("No", () => { }, Colours.Purple)),
                        TextButton("Close", () => { })
                    )
                    .WithPlacement(Placement.Top(200, 1025, 0)),
                list,
            ],
        };
    }

    /// <summary>A digit between two Arabic texts must not join them into one text that runs from right to left.</summary>
    [AvaloniaFact]
    public void Arabic_class_names_keep_their_order_in_an_English_line()
    {
        Language.SetLanguage(false);
        // JoinTexts runs while English is set, so the order must be "huda", red class, plain class
        // from left to right. Both classes have the same text, and the colour tells which one was
        // drawn where.
        var text = Label(LayoutDirection.JoinTexts("huda", "<color=#FF0000>4 ججج</color>", "4 ججج"), 80);
        Language.SetLanguage(true);
        var window = TestWindow.Show(
            new Picture("Canvas") { Colour = "#FFFFFF", Children = [text.WithPlacement(Placement.Centre(0, 0, 1000, 200))] }
        );
        // Collects the colours of 300 by 40 points, with y from -20 to 19. The first call covers x
        // from -250 to 49 and the second from 100 to 399; if the order were reversed, red would
        // turn up in the second.
        bool ContainsRed(int left) =>
            window
                .ColoursAt(text, Enumerable.Range(left, 300).SelectMany(x => Enumerable.Range(-20, 40).Select(y => new Vec(x, y))))
                .Contains("#FF0000");
        Assert.Equal((true, false), (ContainsRed(-250), ContainsRed(100)));
    }

    /// <summary>
    /// Tens are rounded down: 9 fills nothing, 10 fills one segment, 55 five and 99 nine. Ten
    /// segments need the full 100, and no mark at all counts as 0.
    /// </summary>
    [Theory]
    [InlineData(null, 0)]
    [InlineData(9, 0)]
    [InlineData(10, 1)]
    [InlineData(55, 5)]
    [InlineData(99, 9)]
    [InlineData(100, 10)]
    public void A_dial_fills_a_segment_for_each_ten_percent_of_a_mark(int? mark, int segmentCount) =>
        Assert.Equal(segmentCount, MarkDial.ReachedSegmentCount(mark));

    /// <summary>
    /// The colour follows the ratio and not the count: 3 of 10 (30%) is red, while 3 of 5 (60%) is
    /// orange and 4 of 5 (80%) is green. The limits between the colours lie somewhere between these
    /// values.
    /// </summary>
    [Theory]
    [InlineData(3, 10, Colours.Red)]
    [InlineData(3, 5, Colours.Orange)]
    [InlineData(4, 5, Colours.Green)]
    public void The_colour_of_a_progress_bar_depends_on_the_score(int rightCount, int questionCount, string colour)
    {
        var bar = new ProgressBar();
        bar.ShowScore(rightCount, questionCount);
        Assert.Equal(colour, bar.BarColour);
    }

    [AvaloniaTheory]
    [InlineData(true, "ar")]
    [InlineData(false, "en")]
    public void Parts_of_screens_are_shown_without_layout_faults_in_both_languages(bool isArabic, string languageCode)
    {
        Language.SetLanguage(isArabic);
        var window = TestWindow.Show(CreateSampleScreen());
        window.SavePicture("parts-" + languageCode);
        ScreenLayout.AssertNoFaults(window);

        var overlay = ScreenLoadingPanel(out var panel);
        // A new window for the panel, so that the sample screen isn't behind it in the pictures.
        window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background, Children = [TitleText("Details"), overlay] });
        overlay.Active = true;
        // Gives the panel a moment to be drawn before its picture is taken.
        window.RunFor(.2);
        window.SavePicture("loading-" + languageCode);
        // Brings up the error state without a server, by handing the panel the text of a failure.
        panel.ShowFailure("error: HTTP 500");
        window.SavePicture("failure-" + languageCode);
        ScreenLayout.AssertNoFaults(window);
        // Hides the panel, so the question appears over the plain canvas and not over an error.
        overlay.Active = false;
        Popup.Show(ConfirmationPopup("Details", "ConnectionError", "Yes", () => { }, picture: Illustration("bell", 200)));
        // Popups open with an animation, so the picture has to wait until it is over.
        window.RunFor(1);
        window.SavePicture("question-" + languageCode);

        window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        var popup = Popup.Show(UpdatePopup());
        window.RunFor(1);
        window.SavePicture("update-" + languageCode);
        // Removes the popup immediately; with a closing animation it could still be visible behind
        // the maintenance popup.
        popup.Destroy();
        Popup.Show(MaintenancePopup(Terms.Get("MaintenanceText"), () => { }));
        window.RunFor(1);
        window.SavePicture("maintenance-" + languageCode);
        ScreenLayout.AssertNoFaults(window);
        Language.SetLanguage(true);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_scroll_bar_of_a_list_stands_on_the_side_where_lines_end(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        var list = ScrollableList().WithPlacement(Placement.Fill(50, 0, 50));
        // Enough rows to exceed the height of the list, without which there would be nothing to
        // scroll.
        for (int i = 0; i < 40; i++)
            list.Content.Add(ListRow($"{i}"));
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background, Children = [list] });
        // Comes after the window is built and before the assertion, so the list keeps its layout
        // and a failure can't leave the language changed for other tests.
        Language.SetLanguage(true);
        // Measures from the centre of the list: half its width plus 22 is a point just outside its
        // left (-1) or right (1) edge. The scroll bar is taken to be there if the colour differs
        // from the background.
        string ColourBeside(double direction) => window.ColourAt(list, (direction * (list.Width / 2 + 22), list.Height / 2 - 60));
        Assert.Equal((isArabic, !isArabic), (ColourBeside(-1) != Colours.Background, ColourBeside(1) != Colours.Background));
    }

    [AvaloniaFact]
    public void A_popup_dims_a_wide_window_from_edge_to_edge()
    {
        // Uses a stage of its own in a window that is wider than it is high, where a background
        // made for a narrow canvas wouldn't reach the sides.
        var stage = new Stage();
        var canvas = stage.ShowScene(new Picture("Canvas") { Colour = Colours.Background });
        var window = TestWindow.ShowWithSize(stage, 1600, 900);
        Popup.Show(MessagePopup("Details", "Details"));
        window.RunFor(1);
        // The colour in the middle, near one edge, serves as the measure for the two outer points;
        // it must differ from the background, or three points without dimming would agree as well.
        var dimmed = window.ColourAt(canvas, (0, 950));
        Assert.NotEqual(Colours.Background, dimmed);
        // The two points have opposite signs in x and y, so both sides are covered, and a
        // background shifted to one side would be noticed.
        Assert.Equal((dimmed, dimmed), (window.ColourAt(canvas, (-1700, 950)), window.ColourAt(canvas, (1700, -950))));
    }
}
