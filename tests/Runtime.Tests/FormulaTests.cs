using Avalonia.Headless.XUnit;

namespace Vantoq.Runtime.Tests;

public class FormulaTests
{
    const double Size = 50;

    static readonly string[] mathematics =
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
    static readonly string[] words =
    [
        "Which number equals \\frac{6}{8}?\nWrite a fraction.",
        @"الكسر هو \frac{3}{4}.",
        @"ما ناتج \frac{1}{3} + \frac{2}{3}؟",
    ];

    [AvaloniaFact]
    public void Every_kind_is_drawn()
    {
        var samples = mathematics.Concat(words).ToArray();
        var scene = new Picture("Canvas") { Colour = "#FFF8EE" };
        for (int i = 0; i < samples.Length; i++)
            scene
                .Add(
                    new Picture
                    {
                        At = Place.Held((0, 1), (0, 1), (15 + i % 3 * 370, -15 - i / 3 * 250), (355, 235)),
                        Colour = "#FFFFFF",
                        Radius = 24,
                    }
                )
                .Add(
                    new Text(samples[i])
                    {
                        At = Place.Fill(10, 0, 10, 0),
                        FontSize = 36,
                        Direction = TextDirection.RightToLeft,
                    }
                );
        TestWindow.Show(scene).Save("formulas");
    }

    [AvaloniaTheory]
    [InlineData("x=3", "x  =  3")] // the display sets the spaces around operators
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
    [InlineData("\\frac{1}{2", "\\frac{1}{2}")] // a missing brace
    [InlineData("}x", "x")]
    public void Both_are_the_same_formula(string written, string plain) => Assert.Equal(Outline(plain), Outline(written));

    [AvaloniaTheory]
    [InlineData("3 - 2 = 1", "3|−|2|=|1")]
    [InlineData("two-thirds", "two-thirds")]
    [InlineData("\\foo x", "\\foo|x")]
    [InlineData("100% & _ #", "100%|&|_|#")]
    [InlineData("x^", "x")]
    [InlineData("\\mathbb{R}\\phi", "ℝ|∅")]
    [InlineData("\\sqrt[3]{27}", "27|3")]
    public void Characters_stand_as_written(string written, string shown) =>
        Assert.Equal(shown, string.Join("|", Words(Formula.Of(written, Size).Box)));

    [AvaloniaFact]
    public void Lines_stand_as_high_as_those_of_plain_texts()
    {
        var (line, fraction) = (Formula.Of("x = 5", Size), Formula.Of(@"x = \frac{1}{2}", Size));
        Assert.Equal(new Text("x = 5") { FontSize = Size, Width = 900 }.TextHeight, line.Height, 3);
        Assert.InRange(fraction.Height, line.Height * 1.1, line.Height * 1.6);
        // The fraction bar is at the middle height of operators beside it.
        var (_, _, bar) = Leaves(fraction.Box).Single(l => l.Box is Stroke);
        var plus = Letters.Shape("+", Size, false, null);
        Assert.Equal((plus.Ascent - plus.Descent) / 2, bar, Size * .15);
    }

    [AvaloniaFact]
    public void Whatever_is_written_can_be_shown()
    {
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
        var chance = new Random(7);
        for (int i = 0; i < 3000; i++)
        {
            var text = string.Concat(Enumerable.Range(0, chance.Next(1, 60)).Select(_ => pieces[chance.Next(pieces.Length)]));
            var formula = Formula.Of(text, Size, false, chance.Next(-5, 400));
            Assert.True(double.IsFinite(formula.Width) && double.IsFinite(formula.Height), text);
            Assert.InRange(new Text(text) { Direction = TextDirection.RightToLeft, Width = 300 }.TextHeight, 1, 100_000);
        }
        foreach (var piece in pieces)
            Formula.Of(string.Concat(Enumerable.Repeat(piece, 20000)), Size, false, 300);
    }

    /// <summary>Exponents are nested, and too many would overflow the stack. Anybody can send such an answer, which staff then open.</summary>
    [AvaloniaFact]
    public void A_tower_of_exponents_has_an_end()
    {
        static double WidthOf(int exponents) => Formula.Of(string.Concat(Enumerable.Repeat("x^", exponents)), Size).Width;
        Assert.True(WidthOf(2) < WidthOf(10));
        Assert.Equal(WidthOf(100), WidthOf(2000));
    }

    /// <summary>Every character with its position, rounded.</summary>
    static string Outline(string tex) =>
        string.Join(" ", Leaves(Formula.Of(tex, Size).Box).Select(l => $"{(l.Box as Glyphs)?.Text}@{l.X:0.0},{l.Up:0.0}"));

    static IEnumerable<string> Words(Box box) => Leaves(box).Select(l => l.Box).OfType<Glyphs>().Select(g => g.Text);

    static IEnumerable<(Box Box, double X, double Up)> Leaves(Box box, double x = 0, double up = 0) =>
        box is Compound compound ? compound.Parts.SelectMany(p => Leaves(p.Box, x + p.X, up + p.Up))
        : box is Gap ? []
        : [(box, x, up)];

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
    public void Formulas_are_written_as_people_type_them(string written, string typed) => Assert.Equal(typed, TypedFormula.Of(written));
}
