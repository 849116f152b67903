namespace Vantoq.Questions;

/// <summary>A triangle that stands on its first and last corner, with texts in its angles. Its base may run on, with a text in the angle outside.</summary>
sealed class AnglesFigure(List<Vec> corners, List<string> angles, string outside = "") : Figure
{
    const double Unit = 100,
        Edge = 12,
        Beyond = 170;

    /// <summary>An angle without a text has a square.</summary>
    const string RightAngle = "";

    /// <summary>By the angles on the base, in degrees.</summary>
    public static AnglesFigure Of(double left, double right, List<string> texts)
    {
        const double usual = 6,
            lowest = 2.6,
            highest = 6;
        double TangentOf(double angle) => Math.Tan(angle * Math.PI / 180);
        var steepness =
            left == 90 ? TangentOf(right)
            : right == 90 ? TangentOf(left)
            : 1 / (1 / TangentOf(left) + 1 / TangentOf(right));
        var up = Math.Clamp(usual * steepness, lowest, highest); // a flat or a steep one leaves its texts no room
        var wide = up / steepness;
        return new([(0, 0), (left == 90 ? 0 : up / TangentOf(left), up), (wide, 0)], texts);
    }

    public override Vec Size => (corners[2].X * Unit + 2 * Edge + (outside == "" ? 0 : Beyond), corners[1].Y * Unit + 2 * Edge);

    Vec At(Vec corner) => (Edge + corner.X * Unit, Size.Y - Edge - corner.Y * Unit);

    public override void Draw(ICanvas canvas)
    {
        List<Vec> at = corners.ConvertAll(At);
        canvas.Polygon(at, "#CFE6F2", Colours.Blue, 7);
        for (int i = 0; i < 3; i++)
            if (angles[i] != "")
                LinesFigure.Angle(canvas, at[i], at[(i + 1) % 3], at[(i + 2) % 3], angles[i] == "90°" ? RightAngle : angles[i]);
        if (outside == "")
            return;
        var end = at[2] + (Beyond, 0);
        canvas.Line(at[2], end, Colours.Blue, 7);
        LinesFigure.Angle(canvas, at[2], end, at[1], outside);
    }
}
