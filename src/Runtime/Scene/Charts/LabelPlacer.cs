namespace Vantoq.Runtime;

/// <summary>Finds positions for labels beside a drawing's points, where they cover no lines and no other texts if possible.</summary>
/// <param name="areaSize">The drawing's size, if labels shouldn't leave it.</param>
public sealed class LabelPlacer(Vec? areaSize = null)
{
    const double LetterHeightShare = .8;

    /// <summary>By how many degrees a label's direction may differ from the preferred direction. The first angle without overlaps is used.</summary>
    static readonly double[] anglesToTry = [0, 30, -30, 60, -60, 90, -90, 180, 130, -130];

    readonly List<(Vec Centre, Vec Size)> texts = [];
    readonly List<(Vec From, Vec To)> lines = [];

    /// <summary>The size of a label's letters, without the free space above and below them.</summary>
    public static Vec LetterSizeOf(double width, double fontSize) => (width, fontSize * LetterHeightShare);

    public void OccupyText(Vec centre, Vec size) => texts.Add((centre, size));

    public void OccupyLine(IReadOnlyList<Vec> points) => lines.AddRange(points.Zip(points.Skip(1)));

    /// <summary>
    /// Finds a position for a label at this distance from a point, in this direction or a similar one. Returns the label's centre, and remembers the
    /// position as occupied.
    /// </summary>
    public Vec PlaceBeside(Vec point, double distance, Vec size, Vec direction) =>
        PlaceAtFirstFree(anglesToTry.Select(angle => (CentreBeside(point, distance, size, direction.Rotated(angle)), size))).Centre;

    /// <summary>
    /// Returns the first position where a label covers nothing, or else the position where it covers least, and occupies this position.
    /// </summary>
    public (Vec Centre, Vec Size, bool IsFree) PlaceAtFirstFree(IEnumerable<(Vec Centre, Vec Size)> candidates)
    {
        var (bestCandidate, lowestScore) = (default((Vec Centre, Vec Size)), int.MaxValue);
        foreach (var candidate in candidates)
        {
            if (ComputeOverlapScore(candidate.Centre, candidate.Size) is var overlapScore && overlapScore < lowestScore)
                (bestCandidate, lowestScore) = (candidate, overlapScore);
            if (lowestScore == 0)
                break;
        }
        texts.Add(bestCandidate);
        return (bestCandidate.Centre, bestCandidate.Size, lowestScore == 0);
    }

    /// <summary>Whether a label in exactly this direction from the point would cover nothing.</summary>
    public bool IsFree(Vec point, double distance, Vec size, Vec direction) =>
        ComputeOverlapScore(CentreBeside(point, distance, size, direction), size) == 0;

    static Vec CentreBeside(Vec point, double distance, Vec size, Vec direction)
    {
        direction *= 1 / direction.Length;
        return point + direction * (distance + (Math.Abs(direction.X) * size.X + Math.Abs(direction.Y) * size.Y) / 2);
    }

    /// <summary>How much a label would cover: 4 for each text, 4 for leaving the drawing, and 1 for each line.</summary>
    int ComputeOverlapScore(Vec centre, Vec size) =>
        4 * texts.Count(text => IsWithin(text.Centre - centre, (text.Size + size) * .5))
        + 4 * (areaSize is not { } area || IsWithin(centre - area * .5, (area - size) * .5) ? 0 : 1)
        + lines.Count(line => Crosses(line.From - centre, line.To - centre, size * .5));

    static bool IsWithin(Vec distance, Vec limits) => Math.Abs(distance.X) < limits.X && Math.Abs(distance.Y) < limits.Y;

    /// <summary>Whether a line crosses a rectangle whose centre is (0, 0).</summary>
    static bool Crosses(Vec from, Vec to, Vec halfSize)
    {
        var direction = to - from;
        return Math.Min(from.X, to.X) < halfSize.X
            && Math.Max(from.X, to.X) > -halfSize.X
            && Math.Min(from.Y, to.Y) < halfSize.Y
            && Math.Max(from.Y, to.Y) > -halfSize.Y
            && Math.Abs(direction.X * from.Y - direction.Y * from.X)
                < Math.Abs(direction.X) * halfSize.Y + Math.Abs(direction.Y) * halfSize.X;
    }
}
