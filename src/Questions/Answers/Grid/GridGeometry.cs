using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>Reads and compares points, lines and polygons that were drawn on squared paper.</summary>
public static partial class GridGeometry
{
    const double Tolerance = 1e-6;

    /// <summary>Reads the points of an answer such as "1,3!2,5".</summary>
    public static List<Vec> ParsePoints(string text) =>
        [.. PointPattern().Matches(text).Select(match => (Vec)(ParseCoordinate(match, 1), ParseCoordinate(match, 2)))];

    /// <summary>Matches a point such as "1,-2.5". The groups are x and y.</summary>
    [GeneratedRegex(@"(-?\d+(?:\.\d+)?),(-?\d+(?:\.\d+)?)")]
    private static partial Regex PointPattern();

    static double ParseCoordinate(Match match, int group) => double.Parse(match.Groups[group].ValueSpan, NumberText.Culture);

    public static string Format(Vec point) => $"{NumberText.Format(point.X)},{NumberText.Format(point.Y)}";

    /// <summary>Whether the drawn points make the polygon with these corners. Pupils may begin at any corner and go in either direction.</summary>
    public static bool IsSamePolygon(IReadOnlyList<Vec> drawnPoints, IReadOnlyList<Vec> corners) =>
        CornersOf(drawnPoints) is { Count: > 0 } drawnCorners
        && drawnCorners.Count == corners.Count
        && Enumerable
            .Range(0, corners.Count)
            .Any(startIndex =>
                new[] { 1, -1 }.Any(direction =>
                    drawnCorners
                        .Select((point, i) => point == corners[(startIndex + direction * i + corners.Count * 2) % corners.Count])
                        .All(isEqual => isEqual)
                )
            );

    /// <summary>The corners of a drawn polygon. Points on a straight side are left out, because some pupils tap every dot along a side.</summary>
    public static List<Vec> CornersOf(IReadOnlyList<Vec> drawnPoints) =>
        [
            .. drawnPoints.Where(
                (point, i) =>
                    !IsBetween(
                        drawnPoints[(i + drawnPoints.Count - 1) % drawnPoints.Count],
                        point,
                        drawnPoints[(i + 1) % drawnPoints.Count]
                    )
            ),
        ];

    static bool IsBetween(Vec start, Vec point, Vec end) =>
        (point - start).Length + (end - point).Length - (end - start).Length < Tolerance;

    /// <summary>Whether two drawn points lie on the line through two other points.</summary>
    public static bool IsSameLine(IReadOnlyList<Vec> drawnPoints, IReadOnlyList<Vec> correctPoints) =>
        drawnPoints.Count == 2
        && drawnPoints[0] != drawnPoints[1]
        && drawnPoints.All(point => Math.Abs(CrossProduct(correctPoints[1] - correctPoints[0], point - correctPoints[0])) < Tolerance);

    static double CrossProduct(Vec a, Vec b) => a.X * b.Y - a.Y * b.X;
}
