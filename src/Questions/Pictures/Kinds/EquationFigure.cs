namespace Vantoq.Questions;

/// <summary>One line of mathematics, which runs from left to right in every language.</summary>
sealed class EquationFigure(string text) : Figure
{
    const double TextFontSize = 84;
    readonly string[] parts = text.Replace(" - ", " − ").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Whether a part stands for the unknown number: "?", or "___" in labels, which can't hold a "?".</summary>
    static bool IsUnknown(string part) => part == "?" || part.All(character => character == '_');

    static double PartWidthOf(string part) => IsUnknown(part) || part == EmptyComparisonSign.Code ? 110 : WidthOf(part, TextFontSize);

    const double Gap = 26,
        Padding = 40;

    public override Vec Size =>
        (parts.Sum(PartWidthOf) + Gap * (parts.Length - 1) + 2 * Padding, parts.Any(part => part.Contains("frac")) ? 220 : 150);

    public override void Draw(ICanvas canvas)
    {
        var x = Padding;
        foreach (var part in parts)
        {
            var width = PartWidthOf(part);
            if (IsUnknown(part))
                UnknownNumberBox.Draw(canvas, (x + width / 2, Size.Y / 2), 110);
            else if (part == EmptyComparisonSign.Code)
                EmptyComparisonSign.Draw(canvas, (x + width / 2, Size.Y / 2), 110);
            else
                DrawText(canvas, part, (x + width / 2, Size.Y / 2), TextFontSize, bold: true);
            x += width + Gap;
        }
    }
}
