/*
 * Places two equally wide cards at the edges and the empty sign midway between them, all centred
 * at height 90.
 */
namespace Vantoq.Questions;

/// <summary>Two numbers with an empty circle for the sign between them.</summary>
public sealed class CompareFigure(string left, string right) : Figure
{
    const double Large = 76,
        Air = 40,
        Sign = 120;
    /// <summary>
    /// The wider text sets the width of both cards; it is measured once, and the minimum of 200
    /// keeps the result above the unset 0.
    /// </summary>
    double Side => field > 0 ? field : field = Math.Max(200, Math.Max(WidthOf(left, Large), WidthOf(right, Large)) + 2 * Air);

    public override Vec Size => (2 * Side + Sign + 2 * Air, 180);

    public override void Draw(ICanvas canvas)
    {
        Card(canvas, (0, 10), (Side, 160), Colours.PaleBlue, "");
        Card(canvas, (Size.X - Side, 10), (Side, 160), Colours.PaleBlue, "");
        EmptySign.Draw(canvas, (Size.X / 2, 90), Sign);
        Write(canvas, left, (Side / 2, 90), Large, bold: true);
        Write(canvas, right, (Size.X - Side / 2, 90), Large, bold: true);
    }
}
