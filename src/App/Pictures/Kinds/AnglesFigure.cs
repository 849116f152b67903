/*
 * Draws a triangle with an arc and a text in its angles. Of turns two base angles into corners on
 * a base of 6 units, with y upwards; At scales them by 100 and turns y round for the canvas. The
 * text at angles[i] belongs to corners[i], and an empty one leaves out the arc too.
 */
namespace Vantoq.App;

/// <summary>A triangle that stands on its first and last corner, with texts in its angles. Its base may run on, with a text in the angle outside.</summary>
sealed class AnglesFigure(List<Vec> corners, List<string> angles, string outside = "") : Figure
{
    const double Unit = 100, Edge = 12, Beyond = 170, Radius = 66, Away = 112;

    /// <summary>By the angles on the base, in degrees.</summary>
    public static AnglesFigure Of(double left, double right, List<string> texts)
    {
        const double wide = 6;
        double TangentOf(double angle) => Math.Tan(angle * Math.PI / 180);
        // The two pieces of the base, up / tan left and up / tan right, add up to 6: with 45 and
        // 45, up is 3. A right angle has no tangent, so the other angle alone gives the height.
        var up = left == 90 ? wide * TangentOf(right) : right == 90 ? wide * TangentOf(left) : wide / (1 / TangentOf(left) + 1 / TangentOf(right));
        return new([(0, 0), (left == 90 ? 0 : up / TangentOf(left), up), (wide, 0)], texts);
    }

    public override Vec Size => (corners[2].X * Unit + 2 * Edge + (outside == "" ? 0 : Beyond), corners[1].Y * Unit + 2 * Edge);
    Vec At(Vec corner) => (Edge + corner.X * Unit, Size.Y - Edge - corner.Y * Unit);

    public override void Draw(ICanvas canvas)
    {
        List<Vec> at = corners.ConvertAll(At);
        canvas.Polygon(at, "#CFE6F2", Colours.Blue, 7);
        for (int i = 0; i < 3; i++) if (angles[i] != "") Angle(canvas, at[i], at[(i + 1) % 3], at[(i + 2) % 3], angles[i]);
        if (outside == "") return;
        var end = at[2] + (Beyond, 0);
        canvas.Line(at[2], end, Colours.Blue, 7);
        Angle(canvas, at[2], end, at[1], outside);
    }
    static void Angle(ICanvas canvas, Vec corner, Vec one, Vec other, string text)
    {
        // Brings the turn between -180 and 180, so that the arc takes the inner angle: from 170 to
        // -170 is 20, not -340.
        double from = Towards(corner, one), sweep = (Towards(corner, other) - from + 540) % 360 - 180;
        canvas.Arc(corner, (Radius, Radius), from, sweep, Colours.Red, 6);
        var (sin, cos) = Math.SinCos((from + sweep / 2) * Math.PI / 180);
        var away = Math.Abs(sweep) < 45 ? Away * 1.4 : Away;
        Write(canvas, text, corner + (sin * away, -cos * away), 42, bold: true);
    }
    /// <summary>Clockwise from the top.</summary>
    static double Towards(Vec from, Vec to) => Math.Atan2(to.X - from.X, from.Y - to.Y) * 180 / Math.PI;
}
