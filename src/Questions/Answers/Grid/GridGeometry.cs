using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>Compares what was drawn on squared paper with the right answer.</summary>
public static partial class GridGeometry
{
    const double Near = 1e-6;

    /// <summary>The points of an answer such as "1,3!2,5".</summary>
    public static List<Vec> Points(string text) => [.. Pairs().Matches(text).Select(pair => (Vec)(Number(pair, 1), Number(pair, 2)))];

    [GeneratedRegex(@"(-?\d+(?:\.\d+)?),(-?\d+(?:\.\d+)?)")]
    private static partial Regex Pairs();

    static double Number(Match pair, int part) => double.Parse(pair.Groups[part].ValueSpan, NumberText.Culture);

    public static string Text(Vec point) => $"{NumberText.Of(point.X)},{NumberText.Of(point.Y)}";

    /// <summary>Whether these are the figure's corners one after the other, from any of them and in either direction.</summary>
    public static bool IsShape(IReadOnlyList<Vec> drawn, IReadOnlyList<Vec> corners) =>
        Corners(drawn) is { Count: > 0 } own
        && own.Count == corners.Count
        && Enumerable
            .Range(0, corners.Count)
            .Any(first =>
                new[] { 1, -1 }.Any(way =>
                    own.Select((point, i) => point == corners[(first + way * i + corners.Count * 2) % corners.Count]).All(same => same)
                )
            );

    /// <summary>The corners alone: some pupils tap every dot along a side, so points on a straight line between their neighbours are left out.</summary>
    public static List<Vec> Corners(IReadOnlyList<Vec> drawn) =>
        [.. drawn.Where((point, i) => !IsBetween(drawn[(i + drawn.Count - 1) % drawn.Count], point, drawn[(i + 1) % drawn.Count]))];

    static bool IsBetween(Vec one, Vec point, Vec other) => (point - one).Length + (other - point).Length - (other - one).Length < Near;

    /// <summary>Two points make the same line as two others.</summary>
    public static bool IsLine(IReadOnlyList<Vec> drawn, IReadOnlyList<Vec> right) =>
        drawn.Count == 2 && drawn[0] != drawn[1] && drawn.All(point => Math.Abs(Across(right[1] - right[0], point - right[0])) < Near);

    static double Across(Vec a, Vec b) => a.X * b.Y - a.Y * b.X;
}
