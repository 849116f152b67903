/*
 * Draws both texts centred on cards of one shared width, which also determines the figure's size
 * and so the place of the right card and the sign.
 */
namespace Vantoq.Questions;

/// <summary>Two numbers, and between them an empty circle for the missing sign: &lt;, &gt; or =.</summary>
public sealed class ComparisonFigure(string leftText, string rightText) : Figure
{
    const double NumberFontSize = 76,
        Padding = 40,
        SignSize = 120;
    /// <summary>
    /// Measures the texts only on first use. If the wider one measures 180, both cards become 180 +
    /// 2 * 40 = 260 wide.
    /// </summary>
    double CardWidth =>
        field > 0
            ? field
            : field = Math.Max(200, Math.Max(WidthOf(leftText, NumberFontSize), WidthOf(rightText, NumberFontSize)) + 2 * Padding);

    /// <summary>
    /// The padding here separates the sign's space from the cards: the narrowest figure is 400 +
    /// 120 + 80 = 600 wide.
    /// </summary>
    public override Vec Size => (2 * CardWidth + SignSize + 2 * Padding, 180);

    public override void Draw(ICanvas canvas)
    {
        DrawCard(canvas, (0, 10), (CardWidth, 160), Colours.PaleBlue, "");
        DrawCard(canvas, (Size.X - CardWidth, 10), (CardWidth, 160), Colours.PaleBlue, "");
        EmptyComparisonSign.Draw(canvas, (Size.X / 2, 90), SignSize);
        DrawText(canvas, leftText, (CardWidth / 2, 90), NumberFontSize, bold: true);
        DrawText(canvas, rightText, (Size.X - CardWidth / 2, 90), NumberFontSize, bold: true);
    }
}
