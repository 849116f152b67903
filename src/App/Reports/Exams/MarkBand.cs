namespace Vantoq.App;

/// <summary>A range of an exam's marks, with both ends.</summary>
public sealed record MarkBand(int High, int Low)
{
    public bool Holds(int mark) => mark <= High && mark >= Low;

    public override string ToString() => High == Low ? NumberText.Of(Low) : $"{NumberText.Of(High)}-{NumberText.Of(Low)}";

    /// <summary>The lower end first, as people count.</summary>
    public string InWords => High == Low ? $"{this}" : Terms.Filled("FromTo", NumberText.Of(Low), NumberText.Of(High));

    /// <summary>Divides an exam's marks, the best first: into ten bands from a hundred on, otherwise into five, four or three, whichever is most even.</summary>
    public static IReadOnlyList<MarkBand> Of(int total)
    {
        int[] counts = [5, 4, 3];
        var even = Array.Find(counts, count => total % count == 0);
        var wanted =
            total >= 100 ? 10
            : even > 0 ? even
            : counts.Reverse().MinBy(count => total % count);
        var count = Math.Clamp(total, 1, wanted); // no band without a mark
        var width = total / count;
        return
        [
            .. Enumerable
                .Range(0, count)
                .Select(place => new MarkBand(total - place * width, place == count - 1 ? 0 : total - (place + 1) * width + 1)),
        ];
    }
}
