namespace Vantoq.Questions;

/// <summary>
/// A side of a line. Right and left are meant literally only for a vertical line. For any other line, Right means above it, and Left below it.
/// </summary>
public enum LineSide
{
    None,
    Right,
    Left,
}

/// <summary>
/// The solutions of an inequality: a solid or dashed line, and one side of it. A pupil's answer gives two points of the line, "1,2,3,6!r!d"; the
/// right answer gives its slope and constant, "2!0!r!d", or for x = 3 "none!3!r!d".
/// </summary>
public sealed record HalfPlane(IReadOnlyList<Vec> Points, LineSide Side, bool IsDashed)
{
    /// <summary>How far a point may be from the line and still count as on it. Slopes are stored with few decimals, such as 0.33 for 1/3.</summary>
    const double Tolerance = .02;
    public static HalfPlane Empty => new([], LineSide.None, false);

    /// <summary>Reads a pupil's answer such as "1,2,3,6!r!d": two points, the side, and "d" for a dashed line.</summary>
    public static HalfPlane Parse(string text) =>
        text.Split('!') is [var points, var side, var style]
            ? new(GridGeometry.ParsePoints(points), ParseSide(side), style is "d" or "D")
            : Empty;

    public override string ToString() =>
        $"{string.Join(',', Points.Select(GridGeometry.Format))}!{Side switch { LineSide.Right => "r", LineSide.Left => "l", _ => "" }}!{(IsDashed ? "d" : "s")}";

    static LineSide ParseSide(string text) =>
        text.ToLowerInvariant() switch
        {
            "r" => LineSide.Right,
            "l" => LineSide.Left,
            _ => LineSide.None,
        };

    /// <summary>Reads a right answer such as "2!0!r!d": slope, constant, side, and "d" for a dashed line.</summary>
    public static HalfPlane ParseCorrectAnswer(string text)
    {
        var parts = text.Split('!');
        var constant = double.Parse(parts[1], NumberText.Culture);
        Vec[] points =
            parts[0] == "none"
                ? [(constant, 2), (constant, 4)]
                : [(0, constant), (1, constant + double.Parse(parts[0], NumberText.Culture))];
        return new(points, ParseSide(parts[2]), parts[3] is "d" or "D");
    }

    public bool IsSameAs(HalfPlane other) => Side == other.Side && IsDashed == other.IsDashed && HasSameLineAs(other);

    public bool HasSameLineAs(HalfPlane other) =>
        Points.Count == 2 && Points[0] != Points[1] && Points.All(point => Math.Abs(other.DistanceAbove(point)) < Tolerance);

    /// <summary>How far a point lies above the line, or to the right of a vertical line. It is negative on the other side.</summary>
    double DistanceAbove(Vec point)
    {
        var (start, direction) = (Points[0], Points[1] - Points[0]);
        return direction.X == 0 ? point.X - start.X : point.Y - start.Y - direction.Y / direction.X * (point.X - start.X);
    }

    public LineSide SideContaining(Vec point) =>
        DistanceAbove(point) switch
        {
            > Tolerance => LineSide.Right,
            < -Tolerance => LineSide.Left,
            _ => LineSide.None,
        };
}
