/*
 * Checks how texts are measured, wrapped, shrunk, truncated, aligned and ordered, for Arabic,
 * Latin and mixed content with markup and formulas. Many tests create a Text without a window and
 * read its computed values, such as LineStarts, TextWidth and EffectiveFontSize. Where the order
 * or side of glyphs matters, the text is shown in a TestWindow and the colours of sample points
 * are read, with y growing upwards from the middle of the text. Two tests read the text runs of
 * MarkupTextSource directly.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Media.TextFormatting;

namespace Vantoq.Runtime.Tests;

public class TextTests
{
    [AvaloniaFact]
    public void Line_starts_are_positions_in_the_text_with_its_markup()
    {
        // A width of 200 at font size 60 leaves room for one word per line.
        var text = new Text("one two <b>three</b> four\nfive") { Size = (200, 400), FontSize = 60 };
        // Cuts the first word out of the raw value at each line start. A start before "<b>" would
        // give an empty string instead of "three", so positions count the markup and point behind
        // the tag.
        Assert.Equal(
            ["one", "two", "three", "four", "five"],
            text.LineStarts.Select(start => text.Value[start..].Split(' ', '<', '\n')[0])
        );
        // Five lines, each 1.45 times the font size high: 435 units.
        Assert.Equal(5 * 60 * 1.45, text.TextHeight, 3);
    }

    [AvaloniaTheory]
    [InlineData("two <b>wide words</b> here", "two wide words here", "<b>two wide words here</b>")]
    [InlineData("<b>two</b> wide words", "two wide words", "<b>two wide words</b>")]
    [InlineData("قال <b>two wide</b> words", "قال two wide words", "<b>قال two wide words</b>")]
    public void Only_marked_words_are_bold(string marked, string plain, string bold)
    {
        // The generous width keeps the text on one line, so the widths can be compared directly.
        double WidthOf(string value) =>
            new Text(value)
            {
                Size = (2000, 100),
                FontSize = 60,
                Direction = TextDirection.LeftToRight,
            }.TextWidth;
        // Bold letters are wider, so a partly bold text must lie between the plain and the fully
        // bold one. The 3 units on either side rule out that nothing or everything became bold.
        Assert.InRange(WidthOf(marked), WidthOf(plain) + 3, WidthOf(bold) - 3);
    }

    [AvaloniaTheory]
    [InlineData("25", 80)]
    [InlineData("A text of many words that has to become smaller", 40)]
    [InlineData("Incomprehensibilities", 35)]
    public void A_text_gets_the_largest_font_size_that_fits(string value, double maxExpectedSize)
    {
        var text = new Text(value) { Size = (300, 150), MaxFontSize = 80 };
        Assert.InRange(text.EffectiveFontSize, 12, maxExpectedSize);
        Assert.InRange(text.TextWidth, 0, 300);
        Assert.InRange(text.TextHeight, 0, 150);
        // A text of several words has to use several lines, while a single word or number must get
        // smaller and not be broken.
        Assert.Equal(value.Split(' ').Length > 1, text.LineStarts.Count > 1);
    }

    /// <summary>
    /// A hyphen becomes a minus sign before a number or within a calculation, and stays between
    /// words and in ranges: "7-2y" changes but "7-9 years" does not. A null expectation means that
    /// the text is returned as written.
    /// </summary>
    [Theory]
    [InlineData("x² - 5y = -2, 4x-1", "x² − 5y = −2, 4x−1")]
    [InlineData("ax - (b-c)(b+c) 7-2y", "ax − (b−c)(b+c) 7−2y")]
    [InlineData("-3 و-6, 26 - Δ", "−3 و−6, 26 − Δ")]
    [InlineData("x-axis, two-thirds, 7-9 years, as-is", null)]
    public void Minus_signs_are_distinguished_from_hyphens(string written, string? expected) =>
        Assert.Equal(expected ?? written, MinusSign.ReplaceHyphens(written));

    /// <summary>
    /// The font may shrink from 42 to 36 and no further; what does not fit then is cut off. Arabic
    /// names end on the left even where a left-to-right mark begins the line.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("Alexandrina Victoria Bartholomew of Northumberland", TextDirection.LeftToRight, 1)]
    [InlineData("عبد الرحمن بن عبد العزيز الشمري المعروف بالخوارزمي", TextDirection.RightToLeft, -1)]
    [InlineData("\u200Eعبد الرحمن بن عبد العزيز الشمري المعروف بالخوارزمي", TextDirection.LeftToRight, -1)] // an Arabic name in an English list
    [InlineData("\u200Eصف أستاذ كمال\u200E · \u200E25/12/2026 15:43 – 15:44", TextDirection.LeftToRight, -1)]
    public void A_long_name_is_truncated_at_a_readable_font_size(string name, TextDirection direction, int endDirection)
    {
        var text = new Text(name)
        {
            Placement = Placement.Centre(0, 0, 300, 70),
            MaxFontSize = 42,
            Direction = direction,
            Colour = "#000000",
        };
        // Enlarging four times gives the sample points enough pixels to tell dots from gaps.
        // Coordinates passed to ColourAt remain those of the text itself.
        var enlarged = new SceneObject
        {
            Placement = Placement.Centre(0, 0, 300, 70),
            Scale = (4, 4),
            Children = [text],
        };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFFFFF", Children = [enlarged] });
        Assert.Equal((36, 1), (text.EffectiveFontSize, text.LineStarts.Count));
        Assert.InRange(text.TextWidth, 240, 300);
        // endDirection is 1 if the text ends on the right, and -1 if it ends on the left
        bool HasInkNearEnd(int y) =>
            Enumerable.Range(1, 22).Any(x => window.ColourAt(text, (endDirection * (text.TextWidth / 2 - x), y)) != "#FFFFFF");
        Assert.Equal((false, true), (HasInkNearEnd(0), HasInkNearEnd(-10))); // the text ends in an ellipsis, whose dots are on the baseline
    }

    [AvaloniaFact]
    public void Arabic_text_starts_on_the_right_even_with_a_long_latin_name_in_it()
    {
        var text = new Text("<color=#FF0000>أهلًا</color> Alexandrina!")
        {
            Placement = Placement.Centre(0, 0, 700, 90),
            FontSize = 60,
            Direction = TextDirection.RightToLeft,
            Colour = "#000000",
        };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFFFFF", Children = [text] });
        // Samples a strip 300 units wide. The two strips cover most of the left and right halves
        // of the box, and the red word, which comes first, must be in the right one.
        bool HasRedInRange(int startX) =>
            window
                .ColoursAt(text, Enumerable.Range(startX, 300).SelectMany(x => Enumerable.Range(-20, 40).Select(y => new Vec(x, y))))
                .Contains("#FF0000");
        Assert.Equal((false, true), (HasRedInRange(-350), HasRedInRange(50)));
    }

    /// <summary>
    /// Numbers and calculations run from left to right even in a right-to-left line. The red part
    /// comes near the beginning of its number or calculation, so it has to appear in the left half;
    /// a reversed order would move it to the right.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("1<color=#FF0000>8</color>888888\nما قيمة الرقم؟")]
    [InlineData("العدد 1<color=#FF0000>8</color>888888")]
    [InlineData("العدد <color=#FF0000>\\frac{1}{2}</color> × 888888")]
    [InlineData("العدد:\niiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiiii, <color=#FF0000>\\frac{1}{2}</color>, 888888")] // the fraction begins a line
    public void A_number_with_a_coloured_digit_keeps_the_order_of_its_digits(string value)
    {
        var text = new Text(value)
        {
            Placement = Placement.Centre(0, 0, 700, 180),
            FontSize = 60,
            Direction = TextDirection.RightToLeft,
            Colour = "#000000",
        };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFFFFF", Children = [text] });
        bool HasRedInRange(int startX) =>
            window
                .ColoursAt(text, Enumerable.Range(startX, 300).SelectMany(x => Enumerable.Range(-150, 300).Select(y => new Vec(x, y))))
                .Contains("#FF0000");
        Assert.Equal((true, false), (HasRedInRange(-300), HasRedInRange(0)));
    }

    [AvaloniaTheory]
    [InlineData("Mathematics")]
    [InlineData("المتفوقين")]
    public void A_long_word_is_truncated_on_a_single_line(string name)
    {
        // Tries 30 widths from 60 to 176. At none of them may the word wrap or its font shrink
        // below 28.
        for (var width = 60; width < 180; width += 4)
        {
            var text = new Text(name)
            {
                Size = (width, 85),
                MaxFontSize = 28,
                Direction = TextDirection.RightToLeft,
            };
            Assert.Equal((28, 1), (text.EffectiveFontSize, text.LineStarts.Count));
        }
    }

    /// <summary>
    /// Cutting digits off would change the number, so the font goes far below 42 instead. A width
    /// of at least 80 shows that the digits still fill the box.
    /// </summary>
    [AvaloniaFact]
    public void A_long_number_gets_smaller_and_is_never_truncated()
    {
        var text = new Text("1234567890")
        {
            Size = (100, 70),
            MaxFontSize = 42,
            Direction = TextDirection.RightToLeft,
        };
        Assert.InRange(text.EffectiveFontSize, 12, 20);
        Assert.InRange(text.TextWidth, 80, 100);
    }

    [AvaloniaFact]
    public void An_apostrophe_stays_with_its_word()
    {
        var text = new Text("Pythagoras' theorem") { Size = (200, 110), MaxFontSize = 60 };
        // The word and its apostrophe take indexes 0 to 10 and the space 11, so the second line
        // starts at 12. A break before the apostrophe would give 10.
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
    public void Words_that_belong_together_stay_on_one_line(string value)
    {
        var text = new Text(value)
        {
            Size = (230, 200),
            FontSize = 50,
            Direction = TextDirection.RightToLeft,
        };
        // "aaaa " has five characters, so the rest moves to the second line as a whole. With "aaaa
        // 7 × 8", a break inside the calculation could give a start at 7, before the "×".
        Assert.Equal([0, 5], text.LineStarts);
    }

    [AvaloniaTheory]
    [InlineData("مع سلمى 436 قلمًا", "مع سلمى|436 قلمًا")]
    [InlineData("هل العدد 436 زوجي؟", "هل العدد 436|زوجي؟")]
    [InlineData("أكتب العدد 43\u202F600 بالكلمات.", "أكتب|العدد 43\u202F600|بالكلمات.")]
    public void A_number_stays_with_its_noun_or_with_the_word_number(string value, string expectedLines)
    {
        var text = new Text(value)
        {
            Size = (330, 200),
            FontSize = 50,
            Direction = TextDirection.RightToLeft,
        };
        // Rebuilds the value with "|" at each line start except the first, then removes the space
        // that ended the line before, to match the notation of the expected lines.
        Assert.Equal(
            expectedLines,
            string.Concat(value.Select((letter, i) => i > 0 && text.LineStarts.Contains(i) ? $"|{letter}" : $"{letter}")).Replace(" |", "|")
        );
    }

    /// <summary>
    /// Direction decides for plain text, but marks at the start override it: the last case is set
    /// from right to left and still begins on the left because of U+200E.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("", " عبد الرحمن الشمري", TextDirection.LeftToRight, true)] // an English line with a long Arabic name
    [InlineData("", " عبد الرحمن الشمري", TextDirection.RightToLeft, false)]
    [InlineData("\u200F", "\u200F، \u200FHHHHHHHHHHHH", TextDirection.RightToLeft, false)] // an Arabic list of English names
    [InlineData("\u200E", "\u200E · \u200E4 عبد الرحمن الشمري", TextDirection.RightToLeft, true)] // an English list of Arabic names
    public void A_line_begins_on_the_side_where_its_language_is_read_first(
        string before,
        string after,
        TextDirection direction,
        bool beginsOnTheLeft
    )
    {
        var text = new Text($"{before}<color=#FF0000>HHHH</color>{after}")
        {
            Placement = Placement.Centre(0, 0, 1000, 200),
            FontSize = 80,
            Direction = direction,
        };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFFFFF", Children = [text] });
        // Looks at 20 points over 76 units. The calls begin 10 units inside the left end and 90
        // units before the right end, so both examine the outermost part of the line for the red
        // letters.
        bool HasRedInRange(int startX) => Enumerable.Range(0, 20).Any(i => window.ColourAt(text, (startX + 4 * i, 4)) == "#FF0000");
        var halfWidth = (int)text.TextWidth / 2;
        Assert.Equal((beginsOnTheLeft, !beginsOnTheLeft), (HasRedInRange(-halfWidth + 10), HasRedInRange(halfWidth - 90)));
    }

    [AvaloniaTheory]
    [InlineData("HHHH HHHH", Align.Right)]
    [InlineData("ددددددد ددددددد", Align.Right)]
    [InlineData("HHHH HHHH", Align.Left)]
    [InlineData("ددددددد ددددددد", Align.Left)]
    [InlineData("ددددددد ددددددد", Align.Centre)]
    public void Wrapped_lines_are_aligned_with_each_other(string value, Align align)
    {
        var text = new Text(value)
        {
            Placement = Placement.Centre(0, 0, 330, 240),
            FontSize = 80,
            Align = align,
            Direction = TextDirection.RightToLeft,
            Colour = "#000000",
        };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFFFFF", Children = [text] });
        Assert.Equal(2, text.LineStarts.Count);
        // Centred text is checked on the left; its two lines hold the same word, so their edges
        // must agree there too.
        var alignedSide = align == Align.Right ? 1 : -1;
        // lineOffset is 1 for the upper line, and -1 for the lower one
        bool HasInk(int lineOffset, int inset)
        {
            // Starts 190 units from the middle, 25 outside the box, and moves 2 units inwards per
            // inset. A line is 80 * 1.45 = 116 units high, so the middles of the two lines are at
            // 58 and -58.
            var points = Enumerable.Range(-10, 40).Select(y => new Vec(alignedSide * (190 - 2 * inset), lineOffset * 58 - y));
            return window.ColoursAt(text, points).Any(colour => colour != "#FFFFFF");
        }
        int InsetOfFirstInk(int lineOffset) => Enumerable.Range(0, 100).First(inset => HasInk(lineOffset, inset));
        // Two steps of inset are 4 units, which is the largest difference allowed between the
        // edges.
        Assert.InRange(InsetOfFirstInk(1) - InsetOfFirstInk(-1), -2, 2);
    }

    [AvaloniaFact]
    public void An_arabic_heading_fits_on_one_line_at_its_unwrapped_width()
    {
        var heading = new Text("أوراق 5 JD") { FontSize = 60, Direction = TextDirection.RightToLeft };
        // The font size is fixed, so a measured width that was too small would show as a second
        // line.
        heading.Size = heading.UnwrappedSize + (1, 0);
        Assert.Single(heading.LineStarts);
    }

    [AvaloniaTheory]
    [InlineData("aaaa (x + 1)^n bbbb")]
    [InlineData("aaaa bbbb")]
    public void The_ellipsis_of_a_truncated_text_has_the_font_size_of_the_text(string written)
    {
        MarkupTextSource CreateSource() => new(new Text(written) { Direction = TextDirection.LeftToRight }, 40, 900);
        Assert.All(CreateSource().PossibleEndIndexes, endIndex =>
        {
            // Truncating changes the source, so every end index gets a fresh one.
            var source = CreateSource();
            source.TruncateAt(endIndex);
            List<TextRun> runs = [];
            for (var index = 0; source.GetTextRun(index) is var run and not TextEndOfParagraph; index += run.Length)
                runs.Add(run);
            Assert.Contains('…', runs[^1].Text.ToString());
            // The source was made with font size 40. A cut beside the exponent must not give the
            // ellipsis another size.
            Assert.Equal(40, runs[^1].Properties!.FontRenderingEmSize);
        });
    }

    [AvaloniaTheory]
    // in the expected texts, "□" stands for a formula, and "[…]" for a part that runs from left to right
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
    public void Formulas_are_recognised_between_words(string written, string expected)
    {
        // Runs are read one after another, each starting where the last one ended, until the end
        // of the paragraph.
        var source = new MarkupTextSource(new Text(written) { Direction = TextDirection.LeftToRight }, 40, 900);
        var runs = new List<TextRun>();
        for (int index = 0; source.GetTextRun(index) is not TextEndOfParagraph and var run; index += run.Length)
            runs.Add(run);
        // Runs with a font size of 1 or less are left out. Runs of characters give their text and
        // other kinds give "□", so the result shows what was taken for a formula; a colour change
        // splits one, as in "□ □ □". No-break spaces are made plain for the comparison.
        Assert.Equal(
            expected,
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
    public void Punctuation_keeps_a_gap_from_the_calculation_before_it(string calculation, char punctuation)
    {
        double WidthOfPunctuationAfter(string sentence) => WidthOf(sentence + punctuation) - WidthOf(sentence);
        // Subtracting the sentence without the mark leaves the width that the mark adds. After a
        // calculation this must be 2 to 30 units more than after a plain word, which is the gap.
        Assert.InRange(WidthOfPunctuationAfter($"الطول {calculation}") - WidthOfPunctuationAfter("الطول"), 2, 30);

        static double WidthOf(string text) =>
            new Text(text) { FontSize = 60, Direction = TextDirection.RightToLeft }
                .UnwrappedSize
                .X;
    }

    [AvaloniaFact]
    public void A_fraction_keeps_a_gap_from_arabic_letters_in_the_line_above()
    {
        double HeightWithFirstLine(string firstLine) =>
            new Text(firstLine + "\n\\frac{1}{2}") { FontSize = 60, Direction = TextDirection.RightToLeft }
                .UnwrappedSize
                .Y;
        // Both texts have the same fraction below, so the difference in height comes from the
        // first line. Arabic letters reach below the baseline and "n" does not, hence 10 to 40
        // units more.
        Assert.InRange(HeightWithFirstLine("قسّم"), HeightWithFirstLine("n") + 10, HeightWithFirstLine("n") + 40);
    }
}
