namespace Vantoq.Questions;

/// <summary>
/// The ranges that a pupil draws on a number line by touching its ticks. A range has two ends, each open or closed; the first and the last tick stand
/// for infinity. Ranges never overlap or touch each other.
/// </summary>
public sealed class DrawnRanges(IReadOnlyList<string> tickValues, int maxRanges)
{
    public sealed record End(int Tick, bool IsClosed);

    /// <summary>
    /// The greatest distance, in ticks, at which a touch still counts as touching a range's end. It is smaller if the range's ends are on
    /// neighbouring ticks, so that pupils can also touch the range between them.
    /// </summary>
    static double MaxTouchDistance((End Left, End Right) range) => range.Right.Tick - range.Left.Tick > 1 ? .5 : .36;

    readonly List<(End Left, End Right)> ranges = [];

    /// <summary>The first end of a range that has no second end yet.</summary>
    End? unpairedEnd;
    int LastTick => tickValues.Count - 1;

    /// <summary>The ends of all ranges, in pairs from left to right. The end of an unfinished range comes last.</summary>
    public IEnumerable<End> Ends =>
        ranges.SelectMany(range => new[] { range.Left, range.Right }).Concat(unpairedEnd != null ? [unpairedEnd] : []);

    /// <summary>
    /// Where the finger touched the line, and whether a range was already drawn there. While a range has only one end, only this end counts.
    /// </summary>
    (double Position, bool WasOnRange) lastTouch;

    public void BeginTouch(double position)
    {
        var tick = (int)Math.Round(position);
        lastTouch = (position, unpairedEnd != null ? tick == unpairedEnd.Tick : RangeAt(position) >= 0);
        if (lastTouch.WasOnRange)
            return; // nothing changes until the finger is lifted, because a tap and a drag begin in the same way
        if (unpairedEnd != null)
            CompleteRange(new(tick, true));
        else if (ranges.Count < maxRanges)
            unpairedEnd = new(tick, true);
    }

    /// <summary>Ends a touch. If the finger was dragged, this draws a whole range, or moves an end to another tick.</summary>
    public void EndTouch(double position)
    {
        var tick = (int)Math.Round(position);
        var isDrag = tick != (int)Math.Round(lastTouch.Position) && Math.Abs(position - lastTouch.Position) >= .5;
        if (unpairedEnd != null && isDrag)
            CompleteRange(new(tick, true));
        else if (unpairedEnd != null && lastTouch.WasOnRange)
            unpairedEnd = unpairedEnd.IsClosed && unpairedEnd.Tick > 0 && unpairedEnd.Tick < LastTick ? ToggleClosed(unpairedEnd) : null;
        else if (lastTouch.WasOnRange)
            ChangeRange(RangeAt(lastTouch.Position), isDrag ? tick : null);
    }

    int RangeAt(double position) =>
        ranges.FindIndex(range => Math.Round(position) >= range.Left.Tick && Math.Round(position) <= range.Right.Tick);

    void CompleteRange(End secondEnd)
    {
        var firstEnd = unpairedEnd!;
        unpairedEnd = null;
        var (left, right) = firstEnd.Tick < secondEnd.Tick ? (firstEnd, secondEnd) : (secondEnd, firstEnd);
        if (firstEnd.Tick == secondEnd.Tick || ranges.Exists(range => left.Tick <= range.Right.Tick && right.Tick >= range.Left.Tick))
            return;
        ranges.Add((left, right));
        ranges.Sort((firstRange, secondRange) => firstRange.Left.Tick.CompareTo(secondRange.Left.Tick));
    }

    /// <summary>
    /// Changes the touched range. If an end was touched, it moves to the new tick; without a new tick, a closed end becomes open, and an open end
    /// closed. A tap between the ends removes the range.
    /// </summary>
    void ChangeRange(int rangeIndex, int? newTick)
    {
        var (left, right) = ranges[rangeIndex];
        var isLeftEnd = lastTouch.Position - left.Tick <= MaxTouchDistance(ranges[rangeIndex]);
        if (isLeftEnd || right.Tick - lastTouch.Position <= MaxTouchDistance(ranges[rangeIndex]))
        {
            var (touchedEnd, otherEnd) = isLeftEnd ? (left, right) : (right, left);
            ranges.RemoveAt(rangeIndex);
            unpairedEnd = otherEnd;
            CompleteRange(newTick is { } tick ? touchedEnd with { Tick = tick } : ToggleClosed(touchedEnd));
        }
        else if (newTick == null)
            ranges.RemoveAt(rangeIndex);
    }

    End ToggleClosed(End end) => end with { IsClosed = !end.IsClosed };

    // ---- the ranges as a text: "C,3!O,+inf" means 3 and more, where C is a closed end, and O an open one

    string TextOf(End end) =>
        end.Tick == 0 ? "O,-inf"
        : end.Tick == LastTick ? "O,+inf"
        : (end.IsClosed ? "C," : "O,") + tickValues[end.Tick];

    public string Text
    {
        get => string.Join('!', Ends.Select(TextOf));
        set
        {
            ranges.Clear();
            var ends = value.Split('!').Select(ParseEnd).ToList();
            unpairedEnd = ends.Count % 2 == 1 ? ends[^1] : null;
            foreach (var pair in ends.Chunk(2))
                if (pair is [{ } left, { } right])
                    ranges.Add((left, right)); // a range whose values aren't on this line is left out
        }
    }

    End? ParseEnd(string part)
    {
        if (part.Split(',') is not [var endLetter, var number])
            return null;
        var tick = number switch
        {
            "-inf" => 0,
            "+inf" => LastTick,
            _ => tickValues.ToList().IndexOf(number),
        };
        return tick < 0 ? null : new(tick, endLetter == "C");
    }
}
