namespace Vantoq.App;

/// <summary>A range of an exam's marks, with both ends.</summary>
public sealed record MarkBand(int High, int Low)
{
    public bool Holds(int mark) => mark <= High && mark >= Low;
    public override string ToString() => $"{NumberText.Of(High)}-{NumberText.Of(Low)}";

    /// <summary>Divides an exam's marks, the best first: into ten bands from a hundred on, otherwise into five, four or three of about the same width.</summary>
    public static IReadOnlyList<MarkBand> Of(int total)
    {
        int[] counts = [5, 4, 3];
        var count = total >= 100 ? 10 : Array.Find(counts, count => total % count == 0) is > 0 and var even ? even : counts.Reverse().MinBy(count => total % count);
        count = Math.Clamp(total, 1, count); // no band without a mark
        var width = total / count;
        return [.. Enumerable.Range(0, count).Select(place => new MarkBand(total - place * width, place == count - 1 ? 0 : total - (place + 1) * width + 1))];
    }
}
