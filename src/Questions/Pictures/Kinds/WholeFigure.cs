namespace Vantoq.Questions;

/// <summary>A bar for the whole over a bar cut into its parts, which are as wide as their numbers or their sizes say. The first part stands where reading begins.</summary>
sealed class WholeFigure(string total, List<string> parts, List<double>? sizes = null) : Figure
{
    static readonly string[] backgrounds = ["#CFE6F2", "#F9DDE8", "#FBEBB4", "#D6EFE0"];
    const double Height = 110;

    public override Vec Size => (900, 2 * Height + 24);

    public override void Draw(ICanvas canvas)
    {
        Part(canvas, total, 0, 0, Size.X, "#E8DDF0");
        var (widths, before) = (Widths(), 0.0);
        for (int i = 0; i < parts.Count; i++)
        {
            var x = Language.IsArabic ? Size.X - before - widths[i] : before;
            Part(canvas, parts[i], x, Height + 24, widths[i], backgrounds[i % backgrounds.Length]);
            before += widths[i];
        }
    }

    /// <summary>The widths of the parts follow their numbers, but each has room for its text, and no larger number gets less than a smaller one.</summary>
    double[] Widths()
    {
        var texts = parts.ConvertAll(part => Math.Min(Size.X / parts.Count, Math.Max(110, WidthOf(part, 58) + 40)));
        var numbers = sizes ?? Numbers() ?? texts;
        var widths = new double[parts.Count];
        var (least, left, sum) = (0.0, Size.X, numbers.Sum());
        foreach (var i in Enumerable.Range(0, parts.Count).OrderBy(i => numbers[i]))
        {
            least = Math.Max(least, texts[i]);
            widths[i] = Math.Max(least, numbers[i] / sum * left);
            (left, sum) = (left - widths[i], sum - numbers[i]);
        }
        return widths;
    }

    /// <summary>The numbers of the parts, if they can be told. One of them may be unknown: it is the rest of the whole.</summary>
    List<double>? Numbers()
    {
        var known = parts.ConvertAll(LengthIn);
        var rest = LengthIn(total) - known.Sum();
        return known.Count(number => number == null) <= (rest > 0 ? 1 : 0) ? known.ConvertAll(number => number ?? rest ?? 0) : null;
    }

    static void Part(ICanvas canvas, string text, double x, double y, double width, string background)
    {
        canvas.Rectangle((x + 3, y), (width - 6, Height), background, Colours.Text, 4, 14);
        if (text == "?")
            Unknown.Draw(canvas, (x + width / 2, y + Height / 2), 84);
        else
            Write(canvas, text, (x + width / 2, y + Height / 2), 58, bold: true, room: width - 24);
    }
}
