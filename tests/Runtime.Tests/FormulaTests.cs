/*
 * Checks how formulas in TeX notation are laid out, measured and turned into plain text.
 * Formula.GetOrCreate builds a tree of boxes, and LeavesOf flattens it to the visible parts with
 * their positions, which the helpers turn into strings to compare. Other tests check line heights,
 * random broken input and deep nesting, and one saves a picture of all samples for people to look
 * at. The last test covers TypedFormula, which converts TeX to text without a layout.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Runtime.Tests;

public class FormulaTests
{
    /// <summary>
    /// Shared by the layout tests, because positions and heights can be compared only at one font
    /// size.
    /// </summary>
    const double FontSize = 50;

    /// <summary>
    /// Each sample shows other commands, such as fractions, roots, brackets that grow, tables and
    /// colours.
    /// </summary>
    static readonly string[] formulaSamples =
    [
        @"\frac{ \ \ 3 \ }{ \ \ 4 \ }",
        @"2 \ \ \frac{1}{2} + 3 \frac{11}{12} = x",
        @"\frac{x+3}{2} = \frac{5}{y^2}",
        @"\sqrt{16} + 2\sqrt[3]{27} = 10",
        @"\sqrt{\frac{9}{25}} \ \sqrt[12]{x^2+y^2}",
        @"\left( - \frac{2}{3} \right)^{\frac{1}{2}}",
        @"{(3x - 2)}^\circ = 45^\circ, a_1",
        @"\overline{ST} \fontsize{70}{≅} \fontsize{60}{\overline{WX}}",
        @"\Delta ABC \underline\simeq \Delta KLM",
        @"m\angle ABC = 40^\circ",
        @"\overline{WX} \parallel \overline{ZY} \perp \overrightarrow{AB}",
        @"$E$ = \{$\large \bf x$ | $\large \bf x$ \less 4, $\large \bf x$ \in \mathbb{W}\}",
        @"(- \infty,3] \cup [5,\infty)",
        @"3\times10^{-5} \div 2 \geq -7",
        @"\left\{\frac{1}{2}, \left[\frac{3}{4}\right]\right\} = \left|\frac{x}{2}\right|",
        @"\begin{array}{|c|c|} \hline x & y \\ \hline 1 & \frac{1}{2} \\ \hline\end{array}",
        @"\color{#0779AC}{x} + 5 = \color{#E73A33}9 \color{#3D4D65} - 1",
        @"2\fontsize{70}{\pi} \approx 6.28 , 50\%",
        @"A = 25\text{ cm}^2 , \underline{3}.141",
        @"\begin{array}{r|l}\color{red}{2} & 12 \\ \hline \color{red}{2} & 6 \\ \hline \color{red}{3} & 3 \\ \hline & 1 \end{array}",
    ];
    /// <summary>
    /// Sentences that contain formulas, also in Arabic, where the text runs from right to left but
    /// the formula inside doesn't.
    /// </summary>
    static readonly string[] sentenceSamples =
    [
        "Which number equals \\frac{6}{8}?\nWrite a fraction.",
        @"الكسر هو \frac{3}{4}.",
        @"ما ناتج \frac{1}{3} + \frac{2}{3}؟",
    ];

    [AvaloniaFact]
    public void Every_kind_of_formula_is_drawn()
    {
        var samples = formulaSamples.Concat(sentenceSamples).ToArray();
        var scene = new Picture("Canvas") { Colour = "#FFF8EE" };
        // Puts three samples in a row. Sample 4 has column 1 and row 1, so its card starts at
        // (385, -265) from the top left corner.
        for (int i = 0; i < samples.Length; i++)
            scene
                .Add(
                    new Picture
                    {
                        Placement = Placement.AnchoredAt((0, 1), (0, 1), (15 + i % 3 * 370, -15 - i / 3 * 250), (355, 235)),
                        Colour = "#FFFFFF",
                        CornerRadius = 24,
                    }
                )
                .Add(
                    new Text(samples[i])
                    {
                        Placement = Placement.Fill(10, 0, 10, 0),
                        FontSize = 36,
                        Direction = TextDirection.RightToLeft,
                    }
                );
        TestWindow.Show(scene).SavePicture("formulas");
    }

    /// <summary>
    /// Both spellings are laid out, and their characters and positions, rounded to one decimal,
    /// must be equal. Colours aren't part of the comparison. The cases also tell a sign from an
    /// operator: the minus in "= -5" belongs to the number, while the one in "8 -2" gets gaps on
    /// both sides.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("x=3", "x  =  3")] // spaces in the text don't change the gaps around operators
    [InlineData("3\\times4", "3 × 4")]
    [InlineData("= -5", "=-5")]
    [InlineData("8 -2\\sqrt{3}", "8 - 2\\sqrt{3}")]
    [InlineData("\\{ 1, - 2 \\}", "\\{1, -2\\}")]
    [InlineData("\\{x | - 5 < x\\}", "\\{x | -5 < x\\}")]
    [InlineData("|-5| -3", "|-5| - 3")]
    [InlineData("\\angle\u00A0F", "\\angle F")]
    [InlineData("2^10", "2^{10}")]
    [InlineData("x^-3", "x^{-3}")]
    [InlineData("x^\\circ", "x°")]
    [InlineData("\\frac{ \\ \\ 3 \\ }{4}", "\\frac{3}{4}")]
    [InlineData("\\sqrt 25", "\\sqrt{25}")]
    [InlineData("\\sqrt[2]{25}", "\\sqrt{25}")]
    [InlineData("$\\overline{$BD$}$", "\\overline{BD}")]
    [InlineData("\\color{red}{x}y", "{\\color{red}x}y")]
    [InlineData("\\droidsansarabic5\\timesx", "5 × x")]
    [InlineData("\\frac{1}{2", "\\frac{1}{2}")] // a missing brace is added
    [InlineData("}x", "x")]
    public void Formulas_with_the_same_meaning_look_the_same(string written, string expected) =>
        Assert.Equal(FormatCharacterPositions(expected), FormatCharacterPositions(written));

    /// <summary>
    /// The expected text lists the characters in the order of the boxes, so the index of a root
    /// comes after its content. A hyphen within a word stays, but between numbers it becomes a
    /// minus sign. Lines of fractions and roots have no text and are left out.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("3 - 2 = 1", "3|−|2|=|1")]
    [InlineData("two-thirds", "two-thirds")]
    [InlineData("\\foo x", "\\foo|x")]
    [InlineData("100% & _ #", "100%|&|_|#")]
    [InlineData("x^", "x")]
    [InlineData("\\mathbb{R}\\phi", "ℝ|∅")]
    [InlineData("\\sqrt[3]{27}", "27|3")]
    public void Formulas_show_the_right_characters(string written, string expected) =>
        Assert.Equal(expected, string.Join("|", TextsOf(Formula.GetOrCreate(written, FontSize).Box)));

    [AvaloniaFact]
    public void Formulas_on_one_line_are_as_high_as_plain_text()
    {
        // The same line is measured as a formula and as a plain text, so that lines with and
        // without formulas keep the same spacing. A fraction may make its line higher, but at most
        // 1.6 times.
        var (line, fraction) = (Formula.GetOrCreate("x = 5", FontSize), Formula.GetOrCreate(@"x = \frac{1}{2}", FontSize));
        Assert.Equal(new Text("x = 5") { FontSize = FontSize, Width = 900 }.TextHeight, line.Height, 3);
        Assert.InRange(fraction.Height, line.Height * 1.1, line.Height * 1.6);
        // The fraction bar is as high as the middle of an operator beside it.
        var (_, _, fractionBarY) = LeavesOf(fraction.Box).Single(l => l.Box is OutlineBox);
        // Half of ascent minus descent is the height of the operator's middle above the baseline.
        // The bar may differ from it by 50 x .15 = 7.5.
        var plus = FormulaFont.CreateBox("+", FontSize, false, null);
        Assert.Equal((plus.Ascent - plus.Descent) / 2, fractionBarY, FontSize * .15);
    }

    [AvaloniaFact]
    public void Any_input_can_be_laid_out()
    {
        // Fragments that are often invalid when joined: unclosed braces, commands without
        // arguments, an environment that is never ended, and half of a surrogate pair.
        string[] pieces =
        [
            .. @"x 12 - + ( ) { } [ ] $ ^ _ & \ \\ \{ \} \frac \sqrt \overline \left \right \bf \mathbb".Split(' '),
            .. @"\begin{array}{r|l} \end{array} \begin{center} \end{center} \hline \vspace \color{red} \fontsize{60} \fontsize".Split(' '),
            " ",
            "\\ ",
            "\n",
            "\uFE8E",
            "\ud83d",
        ];
        // The fixed seed repeats the same 3000 texts in each run, so a failure can be reproduced;
        // the text is also the message of the assertion.
        var random = new Random(7);
        for (int i = 0; i < 3000; i++)
        {
            var text = string.Concat(Enumerable.Range(0, random.Next(1, 60)).Select(_ => pieces[random.Next(pieces.Length)]));
            // The available width runs from -5 to 399, so zero and negative widths are tried, too.
            // None may lead to an endless or undefined size.
            var formula = Formula.GetOrCreate(text, FontSize, false, random.Next(-5, 400));
            Assert.True(double.IsFinite(formula.Width) && double.IsFinite(formula.Height), text);
            Assert.InRange(new Text(text) { Direction = TextDirection.RightToLeft, Width = 300 }.TextHeight, 1, 100_000);
        }
        // Long repetitions test nesting and length; the loop passes if no call throws or overflows
        // the stack.
        foreach (var piece in pieces)
            Formula.GetOrCreate(string.Concat(Enumerable.Repeat(piece, 20000)), FontSize, false, 300);
    }

    /// <summary>Too many nested exponents would overflow the stack, and crash the program of staff who open an answer that contains them.</summary>
    [AvaloniaFact]
    public void The_nesting_depth_of_exponents_is_limited()
    {
        static double WidthOf(int exponentCount) =>
            Formula.GetOrCreate(string.Concat(Enumerable.Repeat("x^", exponentCount)), FontSize).Width;
        // Below the limit, more exponents make the formula wider. Equal widths for 100 and 2000
        // show that the limit has been reached by 100.
        Assert.True(WidthOf(2) < WidthOf(10));
        Assert.Equal(WidthOf(100), WidthOf(2000));
    }

    /// <summary>Lists the characters and lines of a formula with their rounded positions, such as "x@0.0,0.0".</summary>
    static string FormatCharacterPositions(string tex) =>
        string.Join(" ", LeavesOf(Formula.GetOrCreate(tex, FontSize).Box).Select(l => $"{(l.Box as GlyphBox)?.Text}@{l.X:0.0},{l.Y:0.0}"));

    /// <summary>
    /// Gives only the characters, since boxes for lines aren't GlyphBoxes.
    /// </summary>
    static IEnumerable<string> TextsOf(Box box) => LeavesOf(box).Select(l => l.Box).OfType<GlyphBox>().Select(g => g.Text);

    /// <summary>
    /// Walks down the tree and adds up the offsets, because each part's position is relative to its
    /// parent: a part at 5 inside a part at 20 is reported at 25. Empty boxes are dropped, and any
    /// other box without parts is a leaf.
    /// </summary>
    static IEnumerable<(Box Box, double X, double Y)> LeavesOf(Box box, double x = 0, double y = 0) =>
        box is CompoundBox compound ? compound.Parts.SelectMany(p => LeavesOf(p.Box, x + p.X, y + p.Y))
        : box is EmptyBox ? []
        : [(box, x, y)];

    /// <summary>
    /// Brackets are added only where the plain text would otherwise change its meaning: 1/(2x), but
    /// 7/8. A no-break space joins a whole number to its fraction, so that 3 and 5/8 don't read as
    /// 35/8. Text without a formula stays as it is.
    /// </summary>
    [Theory]
    [InlineData(@"What is \frac{ \ \ 7 \ }{ \ \ 8 \ } + 3\frac{5}{8}?", "What is 7/8 + 3\u00A05/8?")]
    [InlineData(@"2y − x \leq 2", "2y − x ≤ 2")]
    [InlineData(@"7^0 + x^{2} + 10^{-3}", "7⁰ + x² + 10⁻³")]
    [InlineData(@"\sqrt{16} + \sqrt[3]{x+1}", "√16 + ∛(x+1)")]
    [InlineData(@"\frac{x+1}{\sqrt{9}} \times 20\%", "(x+1)/√9 × 20%")]
    [InlineData(@"\sqrt{6x} - 1 = \frac{1}{2x}", "√(6x) - 1 = 1/(2x)")]
    [InlineData(@"2{\frac{1}{2}} + \frac{1}{4}x^2", "2\u00A01/2 + 1/4 x²")]
    [InlineData(@"x\sqrt[5]{2} \in \{1, x\}", "x ⁵√2 ∈ {1, x}")]
    [InlineData(@"0.\overline{3} < P(\overline{A})", "0.333… < P(A\u0305)")]
    [InlineData(@"90^\circ \\ \overline{AB} \parallel \text{CD}", "90° \n AB ∥ CD")]
    [InlineData("ما ناتج \\frac{1}{2}؟", "ما ناتج 1/2؟")]
    [InlineData("No formula: 3 + 4", "No formula: 3 + 4")]
    public void Formulas_convert_to_the_plain_text_that_people_would_type(string tex, string expected) =>
        Assert.Equal(expected, TypedFormula.FromTex(tex));
}
