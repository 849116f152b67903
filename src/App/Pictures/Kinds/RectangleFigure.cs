/*
 * Draws a box whose proportions depend on shape, with a text inside. Size adds a strip below or at
 * the right only for a measure that isn't empty, and Draw centres the measures in those strips.
 */
namespace Vantoq.App;

/// <summary>A rectangle, a "long" one or a "square", with its measures.</summary>
sealed class RectangleFigure(string width, string height, string shape, string inside) : Figure
{
    const double Measures = 90;
    /// <summary>
    /// Follows the text once it is wider than 60: 100 gives 130.
    /// </summary>
    double Side => Measures + Math.Max(0, WidthOf(height) - Measures + 30);
    Vec Body => shape switch { "square" => (330, 330), "long" => (525, 210), _ => (520, 300) };

    public override Vec Size => (Body.X + (height == "" ? 0 : Side + 10), Body.Y + (width == "" ? 0 : Measures));
    public override void Draw(ICanvas canvas)
    {
        canvas.Rectangle((4, 4), Body - (8, 8), "#CFE6F2", Colours.Blue, 7, 4);
        Write(canvas, inside, Body * .5, 56, bold: true, room: Body.X - 40);
        if (width != "") Write(canvas, width, (Body.X / 2, Body.Y + Measures / 2), bold: true);
        if (height != "") Write(canvas, height, (Body.X + Side / 2, Body.Y / 2), bold: true);
    }
}
