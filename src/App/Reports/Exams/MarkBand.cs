namespace Vantoq.App;

/// <summary>A range of an exam's marks, including both ends.</summary>
public sealed record MarkBand(int Highest, int Lowest)
{
    public bool Contains(int mark) => mark <= Highest && mark >= Lowest;

    public override string ToString() =>
        Highest == Lowest ? NumberText.Format(Lowest) : $"{NumberText.Format(Highest)}-{NumberText.Format(Lowest)}";

    /// <summary>The range as text for the screen, with the lower mark first.</summary>
    public string DisplayText =>
        Highest == Lowest ? $"{this}" : Terms.Format("FromTo", NumberText.Format(Lowest), NumberText.Format(Highest));

    /// <summary>
    /// Divides the marks of an exam into ranges, the best first: ten if the total mark
    /// is 100 or more, otherwise five, four or three, whichever makes them most equal.
    /// </summary>
    public static IReadOnlyList<MarkBand> Divide(int totalMark)
    {
        int[] possibleBandCounts = [5, 4, 3];
        var exactDivisor = Array.Find(possibleBandCounts, bandCount => totalMark % bandCount == 0);
        var preferredBandCount =
            totalMark >= 100 ? 10
            : exactDivisor > 0 ? exactDivisor
            : possibleBandCounts.Reverse().MinBy(bandCount => totalMark % bandCount);
        var bandCount = Math.Clamp(totalMark, 1, preferredBandCount); // an exam with a total mark of 2 gets only 2 ranges
        var marksPerBand = totalMark / bandCount;
        return
        [
            .. Enumerable
                .Range(0, bandCount)
                .Select(index => new MarkBand(
                    totalMark - index * marksPerBand,
                    index == bandCount - 1 ? 0 : totalMark - (index + 1) * marksPerBand + 1
                )),
        ];
    }
}
