/*
 * Draws short texts, numbers and sums as cards, columns, bars and boxes with arrows. A figure
 * takes its texts when it is made and offers a Size; Draw then sets them out from (0, 0) with the
 * same constants, so a spacing changed in one has to suit the other. A "?" in an equation, a bar,
 * a machine or a column's result becomes the box of Unknown, while "()" in an equation becomes the
 * circle of EmptySign.
 */
namespace Vantoq.App;

/// <summary>Texts on a card, one below the other.</summary>
sealed class CardFigure(List<string> lines) : Figure
{
    const double Large = 68, Step = 100, Air = 56;
    readonly double width = Math.Max(300, lines.Select(line => WidthOf(line, Large)).DefaultIfEmpty().Max() + 2 * Air);
    /// <summary>
    /// One line with a fraction raises the step of the whole card from 100 to 170, so the lines
    /// stay evenly spaced.
    /// </summary>
    readonly double step = lines.Any(line => line.Contains("frac")) ? Step * 1.7 : Step;

    public override Vec Size => (width, lines.Count * step + Air);
    public override void Draw(ICanvas canvas)
    {
        Card(canvas, default, Size, Colours.PaleBlue, "");
        for (int i = 0; i < lines.Count; i++) Write(canvas, lines[i], (width / 2, Air / 2 + (i + .5) * step), Large, bold: true);
    }
}

/// <summary>One line of mathematics, which runs from left to right in every language.</summary>
sealed class EquationFigure(string text) : Figure
{
    const double Large = 84;
    readonly string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    /// <summary>
    /// The two drawn signs aren't measured as text: 110 has to agree with the size that Draw passes
    /// for them.
    /// </summary>
    static double PartWidth(string part) => part is "?" or EmptySign.Mark ? 110 : WidthOf(part, Large);
    const double Gap = 26, Air = 40;

    public override Vec Size => (parts.Sum(PartWidth) + Gap * (parts.Length - 1) + 2 * Air, parts.Any(part => part.Contains("frac")) ? 220 : 150);
    public override void Draw(ICanvas canvas)
    {
        var x = Air;
        foreach (var part in parts)
        {
            var width = PartWidth(part);
            if (part == "?") Unknown.Draw(canvas, (x + width / 2, Size.Y / 2), 110);
            else if (part == EmptySign.Mark) EmptySign.Draw(canvas, (x + width / 2, Size.Y / 2), 110);
            else Write(canvas, part, (x + width / 2, Size.Y / 2), Large, bold: true);
            x += width + Gap;
        }
    }
}

/// <summary>The place of a number that is looked for.</summary>
static class Unknown
{
    public static void Draw(ICanvas canvas, Vec centre, double size)
    {
        canvas.Rectangle(centre - (size / 2, size / 2), (size, size), "#FFF6D6", Colours.Yellow, 5, 20);
        canvas.Text("?", centre, size * .6, Colours.Orange, true);
    }
}

/// <summary>The empty circle for a sign that is looked for: &lt;, &gt; or =.</summary>
static class EmptySign
{
    public const string Mark = "()";
    public static void Draw(ICanvas canvas, Vec centre, double size) => canvas.Ellipse(centre, (size / 2, size / 2), "#FFF6D6", Colours.Yellow, 6);
}

/// <summary>Large numbers below one another, each with one digit underlined: place 100 marks the hundreds.</summary>
sealed class DigitFigure(List<string> numbers, List<double> places) : Figure
{
    const double Digit = 66, Step = 140, Large = 92, Air = 46;

    public override Vec Size => (numbers.Max(number => number.Length) * Digit + 2 * Air, numbers.Count * Step + 20);
    public override void Draw(ICanvas canvas)
    {
        Card(canvas, default, Size, Colours.PaleBlue, "");
        for (int row = 0; row < numbers.Count; row++)
        {
            double left = (Size.X - numbers[row].Length * Digit) / 2, middle = (row + .5) * Step;
            // The logarithm counts the digits behind the marked one: in 4725, place 100 gives 4 -
            // 1 - 2 = 1, the 7. Rounding removes the small error a logarithm can have. Characters
            // are counted as digits, so this holds for plain whole numbers with a power of ten in
            // places.
            var marked = numbers[row].Length - 1 - (int)Math.Round(Math.Log10(places[row]));
            for (int i = 0; i < numbers[row].Length; i++)
                Write(canvas, numbers[row][i].ToString(), (left + (i + .5) * Digit, middle), Large, i == marked ? Colours.Red : Colours.Text, true);
            canvas.Line((left + marked * Digit + 6, middle + 56), (left + (marked + 1) * Digit - 6, middle + 56), Colours.Red, 8);
        }
    }
}

/// <summary>Two numbers with an empty circle for the sign between them.</summary>
sealed class CompareFigure(string left, string right) : Figure
{
    const double Large = 76, Air = 40, Sign = 120;
    readonly double side = Math.Max(200, Math.Max(WidthOf(left, Large), WidthOf(right, Large)) + 2 * Air);

    /// <summary>
    /// Air lies on both sides of the sign: with cards 200 wide the figure is 600, the circle
    /// reaches from 240 to 360 and the right card begins at 400.
    /// </summary>
    public override Vec Size => (2 * side + Sign + 2 * Air, 180);
    public override void Draw(ICanvas canvas)
    {
        Card(canvas, (0, 10), (side, 160), Colours.PaleBlue, "");
        Card(canvas, (Size.X - side, 10), (side, 160), Colours.PaleBlue, "");
        EmptySign.Draw(canvas, (Size.X / 2, 90), Sign);
        Write(canvas, left, (side / 2, 90), Large, bold: true);
        Write(canvas, right, (Size.X - side / 2, 90), Large, bold: true);
    }
}

/// <summary>Written arithmetic: digits stand below one another, the points too.</summary>
sealed class ColumnFigure(List<string> rows, string sign, string result) : Figure
{
    const double Digit = 62, Step = 92, Large = 76, Air = 46;
    /// <summary>
    /// Columns behind the point, and columns in front of it plus one for the sign: "12.5" and
    /// "3.25" alone give 2 and 3. The result counts too, so that a long one fits; a number without
    /// a point adds nothing to after.
    /// </summary>
    readonly int after = rows.Append(result).Max(row => row.Length - Math.Min(row.Length, Whole(row) + 1)), before = rows.Append(result).Max(Whole) + 1;
    /// <summary>How many digits stand before the point.</summary>
    static int Whole(string number) => number.IndexOf('.') is var point and >= 0 ? point : number.Length;

    public override Vec Size => ((before + after) * Digit + 2 * Air, (rows.Count + 1) * Step + 2 * Air);
    public override void Draw(ICanvas canvas)
    {
        Card(canvas, default, Size, Colours.Card);
        for (int i = 0; i < rows.Count; i++) WriteDigits(canvas, rows[i], Air + (i + .5) * Step);
        Write(canvas, sign, (Air + Digit * .3, Air + (rows.Count - .5) * Step), Large, Colours.Blue, true);
        var line = Air + rows.Count * Step;
        canvas.Line((Air, line), (Size.X - Air, line), Colours.Text, 6);
        if (result is "" or "?") Unknown.Draw(canvas, (Size.X / 2, line + Step / 2 + 8), 76); else WriteDigits(canvas, result, line + Step / 2 + 6);
    }
    void WriteDigits(ICanvas canvas, string number, double y)
    {
        // The point takes no column but stands on the border between two. With before at 3, "12.5"
        // puts the 1 and the 2 at 1.5 and 2.5 digits, the point at 3 and the 5 at 3.5. Numbers
        // with fewer whole digits start farther right, which keeps the points in line.
        var point = Whole(number);
        for (int i = 0; i < number.Length; i++)
            Write(canvas, number[i].ToString(), (Air + (before - point + i + (i < point ? .5 : i == point ? 0 : -.5)) * Digit, y), Large, bold: true);
    }
}

/// <summary>A bar for the whole over a bar cut into its parts.</summary>
sealed class WholeFigure(string total, List<string> parts) : Figure
{
    static readonly string[] grounds = ["#CFE6F2", "#F9DDE8", "#FBEBB4", "#D6EFE0"];
    const double Height = 110;

    public override Vec Size => (900, 2 * Height + 24);
    public override void Draw(ICanvas canvas)
    {
        Part(canvas, total, 0, 0, Size.X, "#E8DDF0");
        // The length of the text, not the value of the number, decides a part's share, and 190 is
        // the least for short ones. Weights of 190, 190 and 380 are stretched to 225, 225 and 450
        // of the 900.
        var weights = parts.ConvertAll(part => Math.Max(190, WidthOf(part, 58) + 60));
        var x = 0.0;
        for (int i = 0; i < parts.Count; i++)
        {
            var width = weights[i] / weights.Sum() * Size.X;
            Part(canvas, parts[i], x, Height + 24, width, grounds[i % grounds.Length]);
            x += width;
        }
    }
    static void Part(ICanvas canvas, string text, double x, double y, double width, string ground)
    {
        canvas.Rectangle((x + 3, y), (width - 6, Height), ground, Colours.Text, 4, 14);
        if (text == "?") Unknown.Draw(canvas, (x + width / 2, y + Height / 2), 84); else Write(canvas, text, (x + width / 2, y + Height / 2), 58, bold: true, room: width - 24);
    }
}

/// <summary>A number goes in, a rule works on it, a number comes out.</summary>
sealed class MachineFigure(string input, string rule, string output) : Figure
{
    /// <summary>
    /// The places in Draw hang together across this width: input card from 5 to 205, arrow to 300,
    /// rule to 640, arrow to 730, output card from 735 to 935.
    /// </summary>
    public override Vec Size => (940, 220);
    public override void Draw(ICanvas canvas)
    {
        Arrow.Draw(canvas, (210, 110), (300, 110));
        Arrow.Draw(canvas, (640, 110), (730, 110));
        canvas.Rectangle((300, 20), (340, 180), Colours.Purple, "", 4, 36);
        Write(canvas, rule, (470, 110), 70, "#FFFFFF", true, 300);
        End(canvas, input, 105);
        End(canvas, output, 835);
    }
    static void End(ICanvas canvas, string text, double x)
    {
        if (text == "?") { Unknown.Draw(canvas, (x, 110), 120); return; }
        Card(canvas, (x - 100, 50), (200, 120), Colours.PaleBlue, "");
        Write(canvas, text, (x, 110), 64, bold: true, room: 180);
    }
}

static class Arrow
{
    public static void Draw(ICanvas canvas, Vec from, Vec to, string colour = Colours.Faint, double width = 7)
    {
        var way = to - from;
        // Leads 24 back from the tip and is turned to both sides for the head. It divides by the
        // length, so from and to have to differ.
        var back = way * (-24 / way.Length);
        canvas.Line(from, to, colour, width);
        canvas.Polygon([to + back.Turned(32), to, to + back.Turned(-32)], "", colour, width, closed: false);
    }
}

/// <summary>A run of boxes with arrows between them: patterns and counting.</summary>
sealed class StepsFigure(List<string> texts) : Figure
{
    const double Gap = 54, Height = 130;
    /// <summary>
    /// The widest text sets one width for the whole row; 130 equals Height, so short texts get
    /// square boxes. Max needs at least one text.
    /// </summary>
    readonly double box = Math.Max(130, texts.Max(text => WidthOf(text, 56)) + 40);

    public override Vec Size => (texts.Count * box + (texts.Count - 1) * Gap, Height);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < texts.Count; i++)
        {
            var x = i * (box + Gap);
            // The arrow belongs to the box after it, so the first has none; 6 free at both ends
            // leaves 42 of the gap.
            if (i > 0) Arrow.Draw(canvas, (x - Gap + 6, Height / 2), (x - 6, Height / 2));
            if (texts[i] == "?") canvas.Rectangle((x, 0), (box, Height), "#FFF6D6", Colours.Yellow, 5, 22); else Card(canvas, (x, 0), (box, Height), Colours.PaleBlue, "");
            Write(canvas, texts[i], (x + box / 2, Height / 2), 56, texts[i] == "?" ? Colours.Orange : Colours.Text, true);
        }
    }
}
