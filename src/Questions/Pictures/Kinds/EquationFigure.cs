namespace Vantoq.Questions;

/// <summary>One line of mathematics, which runs from left to right in every language.</summary>
sealed class EquationFigure(string text) : Figure
{
    const double Large = 84;
    readonly string[] parts = text.Replace(" - ", " − ").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The part stands for the unknown number. Labels can't hold a "?", so they have "___".</summary>
    static bool IsUnknown(string part) => part == "?" || part.All(letter => letter == '_');

    static double PartWidth(string part) => IsUnknown(part) || part == EmptySign.Mark ? 110 : WidthOf(part, Large);

    const double Gap = 26,
        Air = 40;

    public override Vec Size =>
        (parts.Sum(PartWidth) + Gap * (parts.Length - 1) + 2 * Air, parts.Any(part => part.Contains("frac")) ? 220 : 150);

    public override void Draw(ICanvas canvas)
    {
        var x = Air;
        foreach (var part in parts)
        {
            var width = PartWidth(part);
            if (IsUnknown(part))
                Unknown.Draw(canvas, (x + width / 2, Size.Y / 2), 110);
            else if (part == EmptySign.Mark)
                EmptySign.Draw(canvas, (x + width / 2, Size.Y / 2), 110);
            else
                Write(canvas, part, (x + width / 2, Size.Y / 2), Large, bold: true);
            x += width + Gap;
        }
    }
}
