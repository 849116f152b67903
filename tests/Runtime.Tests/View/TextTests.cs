using Avalonia.Headless.XUnit;
using Avalonia.Media.TextFormatting;

namespace Vantoq.Runtime.Tests;

public class TextTests
{
    [AvaloniaFact]
    public void Line_starts_are_places_in_the_written_text()
    {
        var text = new Text("one two <b>three</b> four\nfive") { Size = (200, 400), FontSize = 60 };
        Assert.Equal(
            ["one", "two", "three", "four", "five"],
            text.LineStarts.Select(start => text.Value[start..].Split(' ', '<', '\n')[0])
        );
        Assert.Equal(5 * 60 * 1.45, text.TextHeight, 3);
    }

    [AvaloniaTheory]
    [InlineData("two <b>wide words</b> here", "two wide words here", "<b>two wide words here</b>")]
    [InlineData("<b>two</b> wide words", "two wide words", "<b>two wide words</b>")]
    [InlineData("قال <b>two wide</b> words", "قال two wide words", "<b>قال two wide words</b>")]
    public void Only_what_is_marked_is_bold(string marked, string plain, string bold)
    {
        double Width(string value) =>
            new Text(value)
            {
                Size = (2000, 100),
                FontSize = 60,
                Direction = TextDirection.LeftToRight,
            }.TextWidth;
        Assert.InRange(Width(marked), Width(plain) + 3, Width(bold) - 3);
    }

    [AvaloniaTheory]
    [InlineData("25", 80)]
    [InlineData("A text of many words that has to become smaller", 40)]
    [InlineData("Incomprehensibilities", 35)]
    public void A_text_takes_the_largest_size_that_fits(string value, double atMost)
    {
        var text = new Text(value) { Size = (300, 150), LargestSize = 80 };
        Assert.InRange(text.ShownSize, 12, atMost);
        Assert.InRange(text.TextWidth, 0, 300);
        Assert.InRange(text.TextHeight, 0, 150);
        Assert.Equal(value.Split(' ').Length > 1, text.LineStarts.Count > 1);
    }

    [Theory]
    [InlineData("x² - 5y = -2, 4x-1", "x² − 5y = −2, 4x−1")]
    [InlineData("ax - (b-c)(b+c) 7-2y", "ax − (b−c)(b+c) 7−2y")]
    [InlineData("-3 و-6, 26 - Δ", "−3 و−6, 26 − Δ")]
    [InlineData("x-axis, two-thirds, 7-9 years, as-is", null)]
    public void Minus_signs_are_told_from_hyphens(string written, string? shown) => Assert.Equal(shown ?? written, MinusSign.In(written));

    [AvaloniaTheory]
    [InlineData("Alexandrina Victoria Bartholomew of Northumberland", TextDirection.LeftToRight, 1)]
    [InlineData("عبد الرحمن بن عبد العزيز الشمري المعروف بالخوارزمي", TextDirection.RightToLeft, -1)]
    [InlineData("\u200Eعبد الرحمن بن عبد العزيز الشمري المعروف بالخوارزمي", TextDirection.LeftToRight, -1)] // an Arabic name in an English list
    [InlineData("\u200Eصف أستاذ كمال\u200E · \u200E25/12/2026 15:43 – 15:44", TextDirection.LeftToRight, -1)]
    public void A_name_without_room_ends_early_in_readable_letters(string name, TextDirection direction, int end)
    {
        var text = new Text(name)
        {
            At = Place.Centre(0, 0, 300, 70),
            LargestSize = 42,
            Direction = direction,
            Colour = "#000000",
        };
        var enlarged = new SceneObject
        {
            At = Place.Centre(0, 0, 300, 70),
            Scale = (4, 4),
            Children = [text],
        };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFFFFF", Children = [enlarged] });
        Assert.Equal((36, 1), (text.ShownSize, text.LineStarts.Count));
        Assert.InRange(text.TextWidth, 240, 300);
        bool HasInk(int height) =>
            Enumerable.Range(1, 22).Any(x => window.ColourAt(text, (end * (text.TextWidth / 2 - x), height)) != "#FFFFFF");
        Assert.Equal((false, true), (HasInk(0), HasInk(-10))); // the text ends in an ellipsis, whose dots are on the baseline
    }

    [AvaloniaFact]
    public void Arabic_runs_from_the_right_though_a_long_latin_name_stands_in_it()
    {
        var text = new Text("<color=#FF0000>أهلًا</color> Alexandrina!")
        {
            At = Place.Centre(0, 0, 700, 90),
            FontSize = 60,
            Direction = TextDirection.RightToLeft,
            Colour = "#000000",
        };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFFFFF", Children = [text] });
        bool HasRed(int from) =>
            window
                .ColoursAt(text, Enumerable.Range(from, 300).SelectMany(x => Enumerable.Range(-20, 40).Select(y => new Vec(x, y))))
                .Contains("#FF0000");
        Assert.Equal((false, true), (HasRed(-350), HasRed(50)));
    }

    [AvaloniaTheory]
    [InlineData("1<color=#FF0000>8</color>888888\nما قيمة الرقم؟")]
    [InlineData("العدد 1<color=#FF0000>8</color>888888")]
    [InlineData("العدد <color=#FF0000>\\frac{1}{2}</color> × 888888")]
    [InlineData("العدد:\niiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiii, <color=#FF0000>\\frac{1}{2}</color>, 888888")] // the fraction begins a line
    public void A_number_keeps_its_order_though_a_digit_has_a_colour(string value)
    {
        var text = new Text(value)
        {
            At = Place.Centre(0, 0, 700, 180),
            FontSize = 60,
            Direction = TextDirection.RightToLeft,
            Colour = "#000000",
        };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFFFFF", Children = [text] });
        bool HasRed(int from) =>
            window
                .ColoursAt(text, Enumerable.Range(from, 300).SelectMany(x => Enumerable.Range(-150, 300).Select(y => new Vec(x, y))))
                .Contains("#FF0000");
        Assert.Equal((true, false), (HasRed(-300), HasRed(0)));
    }

    [AvaloniaTheory]
    [InlineData("Mathematics")]
    [InlineData("المتفوقين")]
    public void A_long_word_ends_early_in_its_own_line(string name)
    {
        for (var width = 60; width < 180; width += 4)
        {
            var text = new Text(name)
            {
                Size = (width, 85),
                LargestSize = 28,
                Direction = TextDirection.RightToLeft,
            };
            Assert.Equal((28, 1), (text.ShownSize, text.LineStarts.Count));
        }
    }

    [AvaloniaFact]
    public void A_number_stays_whole_however_small()
    {
        var text = new Text("1234567890")
        {
            Size = (100, 70),
            LargestSize = 42,
            Direction = TextDirection.RightToLeft,
        };
        Assert.InRange(text.ShownSize, 12, 20);
        Assert.InRange(text.TextWidth, 80, 100);
    }

    [AvaloniaFact]
    public void An_apostrophe_stays_with_its_word()
    {
        var text = new Text("Pythagoras' theorem") { Size = (200, 110), LargestSize = 60 };
        Assert.Equal([0, 12], text.LineStarts);
    }

    [AvaloniaTheory]
    [InlineData("aaaa bb\u00A0cc")]
    [InlineData("aaaa 7 × 8")]
    [InlineData("aaaa AB = 8")]
    [InlineData("aaaa 7 cats")]
    [InlineData("aaaa cat 7.")]
    [InlineData("aaaa w cm")]
    [InlineData("aaaa cat: 7")]
    public void Some_words_stay_together(string value)
    {
        var text = new Text(value)
        {
            Size = (230, 200),
            FontSize = 50,
            Direction = TextDirection.RightToLeft,
        };
        Assert.Equal([0, 5], text.LineStarts);
    }

    [AvaloniaTheory]
    [InlineData("مع سلمى 436 قلمًا", "مع سلمى|436 قلمًا")]
    [InlineData("هل العدد 436 زوجي؟", "هل العدد 436|زوجي؟")]
    [InlineData("أكتب العدد 43\u202F600 بالكلمات.", "أكتب|العدد 43\u202F600|بالكلمات.")]
    public void A_number_stays_with_its_noun_or_with_the_word_number(string value, string lines)
    {
        var text = new Text(value)
        {
            Size = (330, 200),
            FontSize = 50,
            Direction = TextDirection.RightToLeft,
        };
        Assert.Equal(
            lines,
            string.Concat(value.Select((letter, i) => i > 0 && text.LineStarts.Contains(i) ? $"|{letter}" : $"{letter}")).Replace(" |", "|")
        );
    }

    [AvaloniaTheory]
    [InlineData("", " عبد الرحمن الشمري", TextDirection.LeftToRight, true)] // an English line, however long a name it holds
    [InlineData("", " عبد الرحمن الشمري", TextDirection.RightToLeft, false)]
    [InlineData("\u200F", "\u200F، \u200FHHHHHHHHHHHH", TextDirection.RightToLeft, false)] // an Arabic list of English names
    [InlineData("\u200E", "\u200E · \u200E4 عبد الرحمن الشمري", TextDirection.RightToLeft, true)] // an English list of Arabic names
    public void A_line_begins_where_its_reader_does(string before, string after, TextDirection direction, bool isOnTheLeft)
    {
        var text = new Text($"{before}<color=#FF0000>HHHH</color>{after}")
        {
            At = Place.Centre(0, 0, 1000, 200),
            FontSize = 80,
            Direction = direction,
        };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFFFFF", Children = [text] });
        bool IsRed(int from) => Enumerable.Range(0, 20).Any(i => window.ColourAt(text, (from + 4 * i, 4)) == "#FF0000");
        var edge = (int)text.TextWidth / 2;
        Assert.Equal((isOnTheLeft, !isOnTheLeft), (IsRed(-edge + 10), IsRed(edge - 90)));
    }

    [AvaloniaTheory]
    [InlineData("HHHH HHHH", Align.Right)]
    [InlineData("ددددددد ددددددد", Align.Right)]
    [InlineData("HHHH HHHH", Align.Left)]
    [InlineData("ددددددد ددددددد", Align.Left)]
    [InlineData("ددددددد ددددددد", Align.Centre)]
    public void Lines_begin_below_each_other(string value, Align align)
    {
        var text = new Text(value)
        {
            At = Place.Centre(0, 0, 330, 240),
            FontSize = 80,
            Align = align,
            Direction = TextDirection.RightToLeft,
            Colour = "#000000",
        };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFFFFF", Children = [text] });
        Assert.Equal(2, text.LineStarts.Count);
        var side = align == Align.Right ? 1 : -1;
        bool HasInk(int line, int inside)
        {
            var places = Enumerable.Range(-10, 40).Select(y => new Vec(side * (190 - 2 * inside), line * 58 - y));
            return window.ColoursAt(text, places).Any(colour => colour != "#FFFFFF");
        }
        int Edge(int line) => Enumerable.Range(0, 100).First(inside => HasInk(line, inside));
        Assert.InRange(Edge(1) - Edge(-1), -2, 2);
    }

    [AvaloniaFact]
    public void An_arabic_heading_has_room_in_its_own_width()
    {
        var heading = new Text("أوراق 5 JD") { FontSize = 60, Direction = TextDirection.RightToLeft };
        heading.Size = heading.Unwrapped + (1, 0);
        Assert.Single(heading.LineStarts);
    }

    [AvaloniaTheory]
    [InlineData("aaaa (x + 1)^n bbbb")]
    [InlineData("aaaa bbbb")]
    public void Wherever_a_text_ends_early_its_dots_have_its_size(string written)
    {
        MarkedText Marked() => new(new Text(written) { Direction = TextDirection.LeftToRight }, 40, 900);
        Assert.All(Marked().Ends, end =>
        {
            var text = Marked();
            text.EndAt(end);
            List<TextRun> runs = [];
            for (var at = 0; text.GetTextRun(at) is var run and not TextEndOfParagraph; at += run.Length)
                runs.Add(run);
            Assert.Contains('…', runs[^1].Text.ToString());
            Assert.Equal(40, runs[^1].Properties!.FontRenderingEmSize);
        });
    }

    [AvaloniaTheory]
    [InlineData("الإجابة: <color=#2C7D4E>x + 12, 32</color>.", "الإجابة: [x + 12, 32].")]
    [InlineData("الأضلاع:\nAE = AD.", "الأضلاع:\n[AE = AD].")]
    [InlineData(@"الحجم \frac{4}{3} × \pi × المكعب", "الحجم [□] × المكعب")]
    [InlineData(@"Is 2 \ \frac{1}{2} km more than \frac{5}{2} - \frac{1}{4}?", "Is □ km more than □?")]
    [InlineData(@"If (x + 2)^3 = -8, x \less 0.", "If □, □.")]
    [InlineData(@"\frac{4}{16} = <color=#237A5C>\frac{1}{4}</color> = \frac{2}{8}", "□ □ □")]
    [InlineData(@"\frac{1}{2} + ... + \frac{1}{9} and \angle A", "□ and □")]
    [InlineData(@"From C:\Users\in\a.csv ^_^", @"From C:\Users\in\a.csv ^_^")]
    [InlineData(@"7\1, أ\كريم, Mr\ Smith", @"[7\1], أ\كريم, [Mr\ Smith]")]
    [InlineData("\u200F4 \u200F4\\3، 5", "\u200F[4] \u200F[4\\3]، [5]")] // a grade, and a class named "4\3"
    [InlineData(@"\ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \", @"\ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \ \")]
    public void Formulas_stand_between_words(string written, string shown)
    {
        var text = new MarkedText(new Text(written) { Direction = TextDirection.LeftToRight }, 40, 900);
        var runs = new List<TextRun>();
        for (int at = 0; text.GetTextRun(at) is not TextEndOfParagraph and var run; at += run.Length)
            runs.Add(run);
        Assert.Equal(
            shown,
            string.Concat(
                    runs.Where(run => run.Properties!.FontRenderingEmSize > 1).Select(run => run is TextCharacters ? $"{run.Text}" : "□")
                )
                .Replace('\u00A0', ' ')
                .Replace('\u2066', '[') // these marks enclose text that runs from left to right
                .Replace('\u2069', ']')
        );
    }

    [AvaloniaTheory]
    [InlineData("80 cm", '.')]
    [InlineData("<color=#26804A>80 cm</color>", '.')]
    [InlineData(@"1\frac{1}{3} m", '.')]
    [InlineData(@"-\frac{1}{2}", '؟')]
    public void A_sentences_mark_keeps_away_from_the_calculation_on_its_right(string calculation, char mark)
    {
        double Needed(string sentence) => WidthOf(sentence + mark) - WidthOf(sentence);
        Assert.InRange(Needed($"الطول {calculation}") - Needed("الطول"), 2, 30);

        static double WidthOf(string text) =>
            new Text(text) { FontSize = 60, Direction = TextDirection.RightToLeft }
                .Unwrapped
                .X;
    }

    [AvaloniaFact]
    public void A_fraction_keeps_away_from_the_arabic_letters_above()
    {
        double Height(string above) =>
            new Text(above + "\n\\frac{1}{2}") { FontSize = 60, Direction = TextDirection.RightToLeft }
                .Unwrapped
                .Y;
        Assert.InRange(Height("قسّم"), Height("n") + 10, Height("n") + 40);
    }
}
