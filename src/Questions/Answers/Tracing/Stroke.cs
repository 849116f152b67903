namespace Vantoq.Questions;

/// <summary>A stroke that the pupil traces with a finger from its beginning to its end.</summary>
public sealed class Stroke(IReadOnlyList<Vec> points)
{
    /// <summary>How far the finger may be from the stroke, and how far ahead it may jump along it. A longer jump could skip a loop.</summary>
    const double Tolerance = 17,
        LookAhead = 24,
        FingerStep = 4;

    public IReadOnlyList<Vec> Points => points;

    /// <summary>The index of the last point that the finger has reached. At 0, nothing is drawn yet.</summary>
    public int ReachedIndex { get; set; }

    /// <summary>
    /// The finger has already been near all points of the stroke up to this index, so they may be skipped. This lets pupils cut a sharp corner, such
    /// as the one in a 3.
    /// </summary>
    int coveredIndex;

    public bool IsDone => ReachedIndex == points.Count - 1;

    public void Complete() => ReachedIndex = points.Count - 1;

    /// <summary>Follows the finger from one position to the next in small steps.</summary>
    public void Follow(Vec start, Vec end)
    {
        var steps = Math.Max(1, (int)Math.Ceiling((end - start).Length / FingerStep));
        for (int i = 0; i <= steps && !IsDone; i++)
            Follow(start + (end - start) * ((double)i / steps));
    }

    void Follow(Vec finger)
    {
        var (nearestIndex, bestDistance, pathLength) = (ReachedIndex, (points[ReachedIndex] - finger).Length, 0.0);
        if (bestDistance > Tolerance + LookAhead)
            return;
        for (
            coveredIndex = Math.Max(coveredIndex, ReachedIndex);
            coveredIndex + 1 < points.Count && (points[coveredIndex + 1] - finger).Length <= Tolerance;
            coveredIndex++
        ) { }
        for (
            int i = ReachedIndex + 1;
            i < points.Count && ((pathLength += (points[i] - points[i - 1]).Length) <= LookAhead || i <= coveredIndex);
            i++
        )
            if ((points[i] - finger).Length is var distance && distance <= bestDistance)
                (nearestIndex, bestDistance) = (i, distance);
        if (bestDistance <= Tolerance)
            ReachedIndex = nearestIndex;
        if (ReachedIndex > 0 && points.Count - ReachedIndex <= 6)
            Complete(); // the last few points needn't be reached, because fingers stop a little too early
    }
}
