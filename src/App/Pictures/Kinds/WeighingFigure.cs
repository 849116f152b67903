/*
 * Draws a balance and scales each load to fit its pan. Draw finds the two ends of the beam first,
 * then the scales, and Put builds each side upwards from its end.
 */
namespace Vantoq.App;

/// <summary>Two pictures on the pans of a balance; the heavier side is lower.</summary>
sealed class WeighingFigure(Figure left, Figure right, string heavier) : Figure
{
    const double Width = 940, Pan = 400, Load = 290, Tilt = 50, Foot = 130;
    public override Vec Size => (Width, Load + Foot + 2 * Tilt + 52);
    public override void Draw(ICanvas canvas)
    {
        // The beam runs from the middle to its right end, and its negative to the left one. As y
        // grows downwards, "left" raises the right end by 50 and lowers the left by 50.
        Vec middle = (Width / 2, Size.Y - Foot), beam = (Width / 2 - Pan / 2, heavier switch { "left" => -Tilt, "right" => Tilt, _ => 0 });
        canvas.Polygon([middle, middle + (-80, Foot), middle + (80, Foot)], Colours.Blue);
        canvas.Line(middle - beam, middle + beam, Colours.Text, 14);
        var (leftScale, rightScale) = (Fitting(left), Fitting(right));
        if (left.Inside.Any(load => load is SortsFigure) && right.Inside.Any(load => load is SortsFigure)) leftScale = rightScale = Math.Min(leftScale, rightScale); // equal cubes look equal
        Put(canvas, left, leftScale, middle - beam);
        Put(canvas, right, rightScale, middle + beam);
    }
    static double Fitting(Figure load) => Math.Min((Pan - 40) / load.Size.X, Load / load.Size.Y);
    static void Put(ICanvas canvas, Figure load, double scale, Vec end)
    {
        canvas.Line(end, end - (0, 30), Colours.Text, 10);
        canvas.Rectangle(end - (Pan / 2, 52), (Pan, 24), Colours.Orange, radius: 12);
        // Sets the lower edge of the scaled load on the top of the pan, 52 above the end.
        using var _ = canvas.Shift(end - (load.Size.X * scale / 2, 52 + load.Size.Y * scale), 0, scale, scale);
        load.Draw(canvas);
    }
}
