/*
 * Sets two numbers on cards of equal width, with the circle of EmptySign halfway between them.
 */
namespace Vantoq.App;

/// <summary>Two numbers with an empty circle for the sign between them.</summary>
sealed class CompareFigure(string left, string right) : Figure
{
    const double Large = 76, Air = 40, Sign = 120;
    /// <summary>
    /// The wider text decides for both cards, with 40 free on either side: 150 gives 230, while
    /// anything up to 120 gives 200.
    /// </summary>
    readonly double side = Math.Max(200, Math.Max(WidthOf(left, Large), WidthOf(right, Large)) + 2 * Air);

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
