/*
 * Draws a whole bar above its parts and asks for the matching equation with its solution. The
 * unknown is a repeated part, the remaining part or the whole, depending on the variant.
 */
namespace Vantoq.App.Topics;

/// <summary>A bar as long as its parts: which equation says the same, and what is its solution?</summary>
public sealed class Equations744() : EquationQuestion("q29", 3)
{
    protected override List<double> Numbers() => Variant == 2 ? [Between(20, 39), Between(1, 19)] : [Multiple(3, 12, 39), 0];

    /// <summary>
    /// A part of exactly half would equal x: 24 with 12 leaves 12. The other variants have b = 0
    /// and pass.
    /// </summary>
    protected override bool Fits(double a, double b) => a != 2 * b;

    protected override void Show()
    {
        Ask("q29");
        string whole = NumberText.Of(A),
            part = NumberText.Of(B);
        Picture(
            Variant switch
            {
                1 => new WholeFigure(whole, ["x", "x", "x"]),
                2 => new WholeFigure(whole, [part, "x"]),
                _ => new WholeFigure("y", [whole, whole, whole]),
            }
        );
        switch (Variant)
        {
            case 1:
                // A multiple of 3 makes A / 3 whole. For 12 the right pair is 3x = 12 and 4; x + 3
                // = 12 with 9 is true as well, but does not match the bar.
                Answer($"3x = {A}, {A / 3}", $"x + 3 = {A}, {A - 3}", $"x ÷ 3 = {A}, {A / 3}", $"x - 3 = {A}, {A + 3}");
                break;
            case 2:
                Answer($"{B} + x = {A}, {A - B}", $"{B} - x = {A}, {A + B}", $"{A} + x = {B}, {A - B}", $"{A} - x = {B}, {A + B}");
                break;
            default:
                Answer($"y ÷ 3 = {A}, {3 * A}", $"y + 3 = {A}, {A - 3}", $"3y = {A}, {3 * A}", $"y - 3 = {A}, {A + 3}");
                break;
        }
    }
}
