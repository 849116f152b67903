namespace Vantoq.Questions;

/// <summary>A triangle by the angles on its base, in degrees, with texts in its angles: on the left, at the top and on the right.</summary>
static class AnglesFigure
{
    /// <summary>With a text for the angle outside, the base runs on to the right.</summary>
    public static Figure Of(double left, double right, List<string> texts, string outside = "")
    {
        const double below = 10;
        var angles = new[] { "bac", "abc", "bca", "bcd" }.Zip(texts.Append(outside)).Where(angle => angle.Second != "");
        var side = below * SineOf(right) / SineOf(left + right);
        var points = new Dictionary<string, Vec>
        {
            ["a"] = (0, 0),
            ["b"] = (side * SineOf(90 - left), side * SineOf(left)),
            ["c"] = (below, 0),
        };
        if (outside != "")
            points["d"] = (below + points["b"].Y / 4, 0);
        return new LinesFigure(points, outside == "" ? [] : ["cd"], ["abc"])
        {
            Angles = angles.ToDictionary(angle => angle.First, angle => angle.Second == "90°" ? "" : angle.Second),
        };
    }

    static double SineOf(double angle) => Math.Sin(angle * Math.PI / 180);
}
