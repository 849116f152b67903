namespace Vantoq.Questions;

/// <summary>A line that a finger follows from its beginning to its end.</summary>
public sealed class Stroke(IReadOnlyList<Vec> line)
{
    /// <summary>How far beside the line a finger may go, and how far ahead it is looked for: not so far that it could leave out a loop.</summary>
    const double Tolerance = 17,
        Ahead = 24,
        FingerStep = 4;

    public IReadOnlyList<Vec> Line => line;

    /// <summary>The last point that was reached; nothing is drawn at 0.</summary>
    public int Reached { get; set; }

    /// <summary>The last point up to which the finger has covered the line without a gap. Nobody goes to the very end of a sharp corner, as in a 3.</summary>
    int under;

    public bool IsDone => Reached == line.Count - 1;

    public void Complete() => Reached = line.Count - 1;

    /// <summary>Follows the finger from one place to the next.</summary>
    public void Follow(Vec from, Vec to)
    {
        var steps = Math.Max(1, (int)Math.Ceiling((to - from).Length / FingerStep));
        for (int i = 0; i <= steps && !IsDone; i++)
            Follow(from + (to - from) * ((double)i / steps));
    }

    void Follow(Vec finger)
    {
        var (nearest, best, way) = (Reached, (line[Reached] - finger).Length, 0.0);
        if (best > Tolerance + Ahead)
            return;
        for (under = Math.Max(under, Reached); under + 1 < line.Count && (line[under + 1] - finger).Length <= Tolerance; under++) { }
        for (int i = Reached + 1; i < line.Count && ((way += (line[i] - line[i - 1]).Length) <= Ahead || i <= under); i++)
            if ((line[i] - finger).Length is var distance && distance <= best)
                (nearest, best) = (i, distance);
        if (best <= Tolerance)
            Reached = nearest;
        if (Reached > 0 && line.Count - Reached <= 6)
            Complete(); // nobody stops at the very end
    }
}
