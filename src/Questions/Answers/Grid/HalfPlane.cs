namespace Vantoq.Questions;

/// <summary>A side of a line: right means above it too, left below it.</summary>
public enum Half
{
    None,
    Right,
    Left,
}

/// <summary>
/// The solutions of an inequality as they are drawn: a line through two points, solid or dashed, and one side of it.
/// As a text "1,2,3,6!r!d". Right answers name the line by its slope and constant instead: "2!0!r!d", and "none!3!r!d" for x = 3.
/// </summary>
public sealed record HalfPlane(IReadOnlyList<Vec> Points, Half Side, bool IsDashed)
{
    /// <summary>The tolerance for slopes that are stored with few decimals, such as 0.33. Wrong lines are much further off.</summary>
    const double Near = .02;
    public static HalfPlane Empty => new([], Half.None, false);

    public static HalfPlane Read(string text) =>
        text.Split('!') is [var points, var side, var style] ? new(GridGeometry.Points(points), SideOf(side), style is "d" or "D") : Empty;

    public override string ToString() =>
        $"{string.Join(',', Points.Select(GridGeometry.Text))}!{Side switch { Half.Right => "r", Half.Left => "l", _ => "" }}!{(IsDashed ? "d" : "s")}";

    static Half SideOf(string text) =>
        text.ToLowerInvariant() switch
        {
            "r" => Half.Right,
            "l" => Half.Left,
            _ => Half.None,
        };

    public static HalfPlane ReadCorrect(string text)
    {
        var parts = text.Split('!');
        var constant = double.Parse(parts[1], NumberText.Culture);
        Vec[] points =
            parts[0] == "none"
                ? [(constant, 2), (constant, 4)]
                : [(0, constant), (1, constant + double.Parse(parts[0], NumberText.Culture))];
        return new(points, SideOf(parts[2]), parts[3] is "d" or "D");
    }

    public bool IsSameAs(HalfPlane right) => Side == right.Side && IsDashed == right.IsDashed && HasLineOf(right);

    public bool HasLineOf(HalfPlane right) =>
        Points.Count == 2 && Points[0] != Points[1] && Points.All(point => Math.Abs(right.Above(point)) < Near);

    /// <summary>How far a point lies above the line, or to the right of an upright one.</summary>
    double Above(Vec point)
    {
        var (one, way) = (Points[0], Points[1] - Points[0]);
        return way.X == 0 ? point.X - one.X : point.Y - one.Y - way.Y / way.X * (point.X - one.X);
    }

    public Half SideWith(Vec point) =>
        Above(point) switch
        {
            > Near => Half.Right,
            < -Near => Half.Left,
            _ => Half.None,
        };
}
