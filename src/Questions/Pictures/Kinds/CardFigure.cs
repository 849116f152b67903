/*
 * Stacks the texts that aren't blank as centred bold lines on a pale card, which is as wide as its
 * widest line needs and grows in height with each line.
 */
namespace Vantoq.Questions;

/// <summary>Texts on a card, one below the other. Empty texts are left out.</summary>
sealed class CardFigure(List<string> texts) : Figure
{
    readonly List<string> lines = texts.FindAll(text => text.Trim() != "");
    const double LineFontSize = 68,
        NormalLineHeight = 100,
        Padding = 56;
    /// <summary>
    /// Measured on first use and then kept; 0 can mean "not measured yet" because the result is at
    /// least 200, even without lines.
    /// </summary>
    double Width =>
        field > 0 ? field : field = Math.Max(200, lines.Select(line => WidthOf(line, LineFontSize)).DefaultIfEmpty().Max() + 2 * Padding);
    /// <summary>
    /// One text containing "frac" raises the height of all lines from 100 to 170, so they stay
    /// evenly spaced.
    /// </summary>
    readonly double lineHeight = texts.Any(line => line.Contains("frac")) ? NormalLineHeight * 1.7 : NormalLineHeight;

    public override Vec Size => (Width, lines.Count * lineHeight + Padding);

    public override void Draw(ICanvas canvas)
    {
        DrawCard(canvas, default, Size, Colours.PaleBlue, "");
        for (int i = 0; i < lines.Count; i++)
            DrawText(canvas, lines[i], (Width / 2, Padding / 2 + (i + .5) * lineHeight), LineFontSize, bold: true);
    }
}
