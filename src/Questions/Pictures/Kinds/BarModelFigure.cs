namespace Vantoq.Questions;

/// <summary>
/// A bar model: a bar for the whole, and below it a bar cut into parts, whose widths follow
/// their numbers or the given sizes. The first part is on the left, in Arabic on the right.
/// </summary>
sealed class BarModelFigure(string total, List<string> parts, List<double>? partSizes = null) : Figure
{
    static readonly string[] backgrounds = ["#CFE6F2", "#F9DDE8", "#FBEBB4", "#D6EFE0"];
    const double BarHeight = 110;

    public override Vec Size => (900, 2 * BarHeight + 24);

    public override void Draw(ICanvas canvas)
    {
        DrawPart(canvas, total, 0, 0, Size.X, "#E8DDF0");
        var (widths, offset) = (CalculatePartWidths(), 0.0);
        for (int i = 0; i < parts.Count; i++)
        {
            var x = Language.IsArabic ? Size.X - offset - widths[i] : offset;
            DrawPart(canvas, parts[i], x, BarHeight + 24, widths[i], backgrounds[i % backgrounds.Length]);
            offset += widths[i];
        }
    }

    /// <summary>
    /// The widths of the parts. They follow the parts' numbers, but each part has room for its text if possible, and no larger number has a narrower
    /// part.
    /// </summary>
    double[] CalculatePartWidths()
    {
        var textWidths = parts.ConvertAll(part => Math.Min(Size.X / parts.Count, Math.Max(110, WidthOf(part, 58) + 40)));
        var numbers = partSizes ?? ParsePartNumbers() ?? textWidths;
        var widths = new double[parts.Count];
        var (minimumWidth, remainingWidth, remainingSum) = (0.0, Size.X, numbers.Sum());
        foreach (var i in Enumerable.Range(0, parts.Count).OrderBy(i => numbers[i]))
        {
            minimumWidth = Math.Max(minimumWidth, textWidths[i]);
            widths[i] = Math.Max(minimumWidth, numbers[i] / remainingSum * remainingWidth);
            (remainingWidth, remainingSum) = (remainingWidth - widths[i], remainingSum - numbers[i]);
        }
        return widths;
    }

    /// <summary>The numbers of the parts; null if they aren't known. A single unknown number is calculated as the rest of the whole.</summary>
    List<double>? ParsePartNumbers()
    {
        var numbers = parts.ConvertAll(ParseLength);
        var rest = ParseLength(total) - numbers.Sum();
        return numbers.Count(number => number == null) <= (rest > 0 ? 1 : 0) ? numbers.ConvertAll(number => number ?? rest ?? 0) : null;
    }

    static void DrawPart(ICanvas canvas, string text, double x, double y, double width, string background)
    {
        canvas.Rectangle((x + 3, y), (width - 6, BarHeight), background, Colours.Text, 4, 14);
        if (text == "?")
            UnknownNumberBox.Draw(canvas, (x + width / 2, y + BarHeight / 2), 84);
        else
            DrawText(canvas, text, (x + width / 2, y + BarHeight / 2), 58, bold: true, maxWidth: width - 24);
    }
}
