namespace Vantoq.Questions;

/// <summary>
/// Ranges as pupils draw them by touching a number line: two marks make a range, its ends are closed or open, and the line's own ends
/// are infinite. Ranges never touch each other, so the ends in order say exactly what is drawn.
/// </summary>
public sealed class DrawnRanges(IReadOnlyList<string> values, int most)
{
    public sealed record End(int At, bool IsClosed);

    /// <summary>
    /// How near to an end, in marks, a touch changes that end. Where the ends are neighbours it is less, so that the range between them can be
    /// touched, too.
    /// </summary>
    static double Reach((End Left, End Right) range) => range.Right.At - range.Left.At > 1 ? .5 : .36;

    readonly List<(End Left, End Right)> ranges = [];
    End? begun;
    int Last => values.Count - 1;

    /// <summary>The ends of all ranges in pairs from left to right, and after them the end of a range that is only begun.</summary>
    public IEnumerable<End> Ends => ranges.SelectMany(range => new[] { range.Left, range.Right }).Concat(begun != null ? [begun] : []);

    /// <summary>Where the finger came down, and whether an end or a range was there already.</summary>
    (double At, bool OnDrawing) touch;

    public void Touch(double place)
    {
        var mark = (int)Math.Round(place);
        touch = (place, begun != null ? mark == begun.At : RangeAt(place) >= 0);
        if (touch.OnDrawing)
            return; // Release tells whether this was a touch or the beginning of a drag
        if (begun != null)
            Complete(new(mark, true));
        else if (ranges.Count < most)
            begun = new(mark, true);
    }

    /// <summary>A drag draws a whole range, or moves an end to another mark.</summary>
    public void Release(double place)
    {
        var mark = (int)Math.Round(place);
        var isDrawn = mark != (int)Math.Round(touch.At) && Math.Abs(place - touch.At) >= .5;
        if (begun != null && isDrawn)
            Complete(new(mark, true));
        else if (begun != null && touch.OnDrawing)
            begun = begun.IsClosed && begun.At > 0 && begun.At < Last ? Turned(begun) : null;
        else if (touch.OnDrawing)
            Change(RangeAt(touch.At), isDrawn ? mark : null);
    }

    int RangeAt(double place) => ranges.FindIndex(range => Math.Round(place) >= range.Left.At && Math.Round(place) <= range.Right.At);

    void Complete(End second)
    {
        var first = begun!;
        begun = null;
        var (left, right) = first.At < second.At ? (first, second) : (second, first);
        if (first.At == second.At || ranges.Exists(range => left.At <= range.Right.At && right.At >= range.Left.At))
            return;
        ranges.Add((left, right));
        ranges.Sort((one, other) => one.Left.At.CompareTo(other.Left.At));
    }

    /// <summary>A touch on an end opens or closes it, one on the line between them takes the range away.</summary>
    void Change(int range, int? to)
    {
        var (left, right) = ranges[range];
        var isLeft = touch.At - left.At <= Reach(ranges[range]);
        if (isLeft || right.At - touch.At <= Reach(ranges[range]))
        {
            var (held, other) = isLeft ? (left, right) : (right, left);
            ranges.RemoveAt(range);
            begun = other;
            Complete(to is { } mark ? held with { At = mark } : Turned(held));
        }
        else if (to == null)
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
                    ranges.Add((left, right)); // a range with values that this line doesn't have is left out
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
