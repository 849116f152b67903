namespace Vantoq.Questions;

/// <summary>Creates a triangle from the two angles at its base.</summary>
static class TriangleFromAngles
{
    /// <summary>
    /// Creates a triangle with texts in its left, top and right angle. Angles are in degrees. If
    /// there is a text for the exterior angle, the base is extended to the right.
    /// </summary>
    public static Figure Create(double leftAngle, double rightAngle, List<string> texts, string exteriorText = "")
    {
        const double baseLength = 10;
        // an angle is named by three points, of which the middle one is its corner: a on the left, b at the top, c on the right
        var angles = new[] { "bac", "abc", "bca", "bcd" }.Zip(texts.Append(exteriorText)).Where(angle => angle.Second != "");
        var leftSide = baseLength * SinDegrees(rightAngle) / SinDegrees(leftAngle + rightAngle);
        var points = new Dictionary<string, Vec>
        {
            ["a"] = (0, 0),
            ["b"] = (leftSide * SinDegrees(90 - leftAngle), leftSide * SinDegrees(leftAngle)),
            ["c"] = (baseLength, 0),
        };
        if (exteriorText != "")
            points["d"] = (baseLength + points["b"].Y / 4, 0);
        return new LabelledGeometryFigure(points, exteriorText == "" ? [] : ["cd"], ["abc"])
        {
            // an empty text draws the mark of a right angle
            AngleTexts = angles.ToDictionary(angle => angle.First, angle => angle.Second == "90°" ? "" : angle.Second),
        };
    }

    static double SinDegrees(double degrees) => Math.Sin(degrees * Math.PI / 180);
}
