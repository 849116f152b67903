namespace Vantoq.App;

/// <summary>
/// Ranges as pupils draw them by touching a number line: two marks make a range, its ends are closed or open, and the line's own ends
/// are infinite. Ranges never touch each other, so the ends in order say exactly what is drawn.
/// </summary>
public sealed class DrawnRanges(IReadOnlyList<string> values, int most)
{
    public sealed record End(int At, bool IsClosed);

    /// <summary>How near to an end a touch means that end, and not the range beside it.</summary>
    const double EndReach = .36;

    readonly List<(End Left, End Right)> ranges = [];
    End? begun;
    int Last => values.Count - 1;

    /// <summary>In pairs from left to right, and after them an end that has no other one yet.</summary>
    public IEnumerable<End> Ends => ranges.SelectMany(range => new[] { range.Left, range.Right }).Concat(begun != null ? [begun] : []);

    public void Touch(double place)
    {
        var mark = (int)Math.Round(place);
        if (begun != null)
            Complete(mark);
        else if (ranges.FindIndex(range => place >= range.Left.At - EndReach && place <= range.Right.At + EndReach) is >= 0 and var touched)
            Change(touched, place);
        else if (ranges.Count < most && !ranges.Exists(range => mark >= range.Left.At && mark <= range.Right.At))
            begun = new(mark, true);
    }

    /// <summary>A range can be drawn in one go as well.</summary>
    public void Release(double place)
    {
        if (begun != null && (int)Math.Round(place) != begun.At)
            Complete((int)Math.Round(place));
    }

    void Complete(int mark)
    {
        var (first, second) = (begun!, new End(mark, true));
        begun = null;
        var (left, right) = first.At < mark ? (first, second) : (second, first);
        if (first.At == mark || ranges.Exists(range => left.At <= range.Right.At && right.At >= range.Left.At))
            return;
        ranges.Add((left, right));
        ranges.Sort((one, other) => one.Left.At.CompareTo(other.Left.At));
    }

    /// <summary>A touch on an end opens or closes it, one on the line between them takes the range away.</summary>
    void Change(int range, double place)
    {
        var (left, right) = ranges[range];
        if (Math.Abs(place - left.At) <= EndReach)
            ranges[range] = (Turned(left), right);
        else if (Math.Abs(place - right.At) <= EndReach)
            ranges[range] = (left, Turned(right));
        else
            ranges.RemoveAt(range);
    }

    End Turned(End end) => end with { IsClosed = !end.IsClosed };

    // ---- as a text: "C,3!O,+inf" is 3 and more

    string TextOf(End end) =>
        end.At == 0 ? "O,-inf"
        : end.At == Last ? "O,+inf"
        : (end.IsClosed ? "C," : "O,") + values[end.At];

    public string Text
    {
        get => string.Join('!', Ends.Select(TextOf));
        set
        {
            ranges.Clear();
            var ends = value.Split('!').Select(Read).ToList();
            begun = ends.Count % 2 == 1 ? ends[^1] : null;
            foreach (var pair in ends.Chunk(2))
                if (pair is [{ } left, { } right])
                    ranges.Add((left, right)); // what doesn't stand on this line isn't shown
        }
    }

    End? Read(string part)
    {
        if (part.Split(',') is not [var kind, var number])
            return null;
        var at = number switch
        {
            "-inf" => 0,
            "+inf" => Last,
            _ => values.ToList().IndexOf(number),
        };
        return at < 0 ? null : new(at, kind == "C");
    }
}
