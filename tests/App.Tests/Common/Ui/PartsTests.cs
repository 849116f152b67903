/*
 * Builds screens from the shared parts and judges them by saved pictures, layout checks and the
 * colours of single pixels. Sheet gathers the parts on one canvas, and the test for both languages
 * shows it before it goes on to the loading panel and the popups. Two theories need no window, as
 * they check plain calculations for marks. The language is shared state that parts read while they
 * are built, so a test chooses it first and sets it back to Arabic afterwards.
 */
using Avalonia.Headless.XUnit;
using static Vantoq.Common.Parts;

namespace Vantoq.App.Tests;

public class PartsTests
{
    /// <summary>One of each part that screens are made of.</summary>
    static Picture Sheet()
    {
        // The texts depend on Language.IsArabic at this moment, so the language must be chosen
        // before Sheet is called.
        var progress = new ProgressBar { Value = .6 };
        var list = List().Placed(Place.Fill(50, 40, 50, 1480));
        list.Content.Add(
            ListRow(
                Language.IsArabic ? "جمع الكسور" : "Adding fractions",
                Language.IsArabic ? "٤ دروس" : "4 lessons",
                Illustration("apple", 100),
                Label("85%", bold: true).Sized(140, 80),
                () => { }
            )
        );
        list.Content.Add(ListRow(Language.IsArabic ? "سلمى" : "Salma", press: () => { }));
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Children =
            [
                Header("Details", () => { }, IconButton("help", () => { }).With(b => b.Add(Badge("3")))),
                Card(
                        Named("Details", Entry("name", "Details")),
                        Password(Entry("password", "Details")),
                        Choice("grade", Language.IsArabic ? "الصف الرابع" : "Grade 4"),
                        Tick("Save").With(t => t.On = true),
                        progress,
                        MainButton("Send", () => { }),
                        Beside(SecondButton("Yes", () => { }), SecondButton("No", () => { }, Colours.Purple)),
                        QuietButton("Close", () => { })
                    )
                    .Placed(Place.Top(200, 1025, 0)),
                list,
            ],
        };
    }

    /// <summary>Digits between Arabic letters would otherwise join the texts around them into one that runs from right to left.</summary>
    [AvaloniaFact]
    public void Arabic_classes_keep_their_order_in_an_english_line()
    {
        Language.Choose(false);
        // Built in English, so the parts must run from left to right: "huda", the red class, then
        // the same class without colour. The colour makes the two equal classes distinguishable in
        // the picture.
        var text = Label(Side.Joined("huda", "<color=#FF0000>4 ججج</color>", "4 ججج"), 80);
        Language.Choose(true);
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFFFFF", Children = [text.Placed(Place.Centre(0, 0, 1000, 200))] });
        // Looks at a strip 300 wide and 40 high around the middle line of the text. From -250 it
        // ends at 49, from 100 at 399, so red must be found left of the centre and not on the
        // right.
        bool HasRed(int from) =>
            window
                .ColoursAt(text, Enumerable.Range(from, 300).SelectMany(x => Enumerable.Range(-20, 40).Select(y => new Vec(x, y))))
                .Contains("#FF0000");
        Assert.Equal((true, false), (HasRed(-250), HasRed(100)));
    }

    /// <summary>
    /// A part counts once its ten is complete: 55 gives 5, and 99 still gives 9, so the tenth needs
    /// a full 100. A missing mark gives 0, as does 9.
    /// </summary>
    [Theory]
    [InlineData(null, 0)]
    [InlineData(9, 0)]
    [InlineData(10, 1)]
    [InlineData(55, 5)]
    [InlineData(99, 9)]
    [InlineData(100, 10)]
    public void A_dial_shows_the_tens_that_a_mark_has_reached(int? mark, int parts) => Assert.Equal(parts, MarkDial.PartsOf(mark));

    /// <summary>
    /// The share of right answers decides: 3 of 10 is 30% and red, 3 of 5 is 60% and orange, 4 of 5
    /// is 80% and green. The same 3 thus gives two colours.
    /// </summary>
    [Theory]
    [InlineData(3, 10, Colours.Red)]
    [InlineData(3, 5, Colours.Orange)]
    [InlineData(4, 5, Colours.Green)]
    public void A_bar_has_the_colour_of_its_mark(int right, int questions, string colour)
    {
        var bar = new ProgressBar();
        bar.ShowRight(right, questions);
        Assert.Equal(colour, bar.BarColour);
    }

    [AvaloniaTheory]
    [InlineData(true, "ar")]
    [InlineData(false, "en")]
    public void Parts_in_both_languages(bool arabic, string name)
    {
        Language.Choose(arabic);
        var window = TestWindow.Show(Sheet());
        window.Save("parts-" + name);
        Looks.AreFine(window);

        var overlay = LoadingCanvas(out var panel);
        window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background, Children = [Title("Details"), overlay] });
        // Shown by hand, as no request is sent; ShowFailure below likewise gets its error text
        // directly.
        overlay.Active = true;
        window.Pass(.2);
        window.Save("loading-" + name);
        panel.ShowFailure("error: HTTP 500");
        window.Save("failure-" + name);
        Looks.AreFine(window);
        // The panel would otherwise stay on the canvas behind the question.
        overlay.Active = false;
        Popup.Show(Question("Details", "ConnectionError", "Yes", () => { }, picture: Illustration("bell", 200)));
        window.Pass(1);
        window.Save("question-" + name);

        window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background });
        var popup = Popup.Show(UpdatePopup());
        window.Pass(1);
        window.Save("update-" + name);
        // Destroy takes the popup away without waiting for a closing animation, so it can't show
        // in the next picture.
        popup.Destroy();
        Popup.Show(MaintenancePopup(Terms.Get("MaintenanceText"), () => { }));
        window.Pass(1);
        window.Save("maintenance-" + name);
        Looks.AreFine(window);
        Language.Choose(true);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_mark_of_a_long_list_stands_beside_it_where_lines_end(bool arabic)
    {
        Language.Choose(arabic);
        var list = List().Placed(Place.Fill(50, 0, 50));
        // Forty rows are more than fit, so the list can be scrolled and its mark appears.
        for (int i = 0; i < 40; i++)
            list.Content.Add(ListRow($"{i}"));
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background, Children = [list] });
        // Set back before the check, so a failed assertion doesn't leave English on for later
        // tests. The window has already been built in the chosen language.
        Language.Choose(true);
        // Samples a point 22 outside the left (-1) or right (1) edge of the list. A colour other
        // than the background means that the mark is there: left in Arabic, right in English.
        string Beside(double side) => window.ColourAt(list, (side * (list.Width / 2 + 22), list.Height / 2 - 60));
        Assert.Equal((arabic, !arabic), (Beside(-1) != Colours.Background, Beside(1) != Colours.Background));
    }

    [AvaloniaFact]
    public void A_popup_dims_a_wide_window_from_edge_to_edge()
    {
        var stage = new Stage();
        var canvas = stage.Show(new Picture("Canvas") { Colour = Colours.Background });
        var window = TestWindow.ShowIn(stage, 1600, 900);
        Popup.Show(Message("Details", "Details"));
        window.Pass(1);
        var dimmed = window.ColourAt(canvas, (0, 950));
        // Without this check the comparison below would also pass if nothing were dimmed.
        Assert.NotEqual(Colours.Background, dimmed);
        // 1700 to 950 is nearly the 16 to 9 of the window, so these points lie near two opposite
        // corners, where a background that is too narrow would leave the canvas bright.
        Assert.Equal((dimmed, dimmed), (window.ColourAt(canvas, (-1700, 950)), window.ColourAt(canvas, (1700, -950))));
    }
}
