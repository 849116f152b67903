namespace Vantoq.Questions.Topics;

/// <summary>Creates figures of polygons. Corners are in clockwise order, and y increases upwards. Side 0 begins at the first corner.</summary>
static class Shapes
{
    public static Figure Polygon(
        IReadOnlyList<Vec> corners,
        string fill = Figure.ShapeFill,
        string name = "",
        params IReadOnlyList<string> sideTexts
    ) => new PolygonFromCornersFigure(corners, [.. sideTexts.Select((text, side) => new SideText(side, text))], fill, name);

    /// <summary>Creates a triangle with the given lengths, true to scale. The third side is the base.</summary>
    public static Figure Triangle(double leftLength, double rightLength, double baseLength, string unit)
    {
        var x = (leftLength * leftLength + baseLength * baseLength - rightLength * rightLength) / (2 * baseLength);
        return Polygon(
            [(0, 0), (x, Math.Sqrt(leftLength * leftLength - x * x)), (baseLength, 0)],
            sideTexts: [.. new[] { leftLength, rightLength, baseLength }.Select(length => $"{NumberText.Format(length)} {unit}")]
        );
    }

    /// <summary>Creates a regular polygon that stands on a side. A heightFactor below 1 makes it flatter and thereby irregular.</summary>
    public static Figure RegularPolygon(int sideCount, double heightFactor = 1, string name = "") =>
        Polygon(
            [.. Enumerable.Range(0, sideCount).Select(i => ((Vec)(0, -1)).Rotated((i + .5) * -360 / sideCount) * (1, heightFactor))],
            name: name
        );
}
