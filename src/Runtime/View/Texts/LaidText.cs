using Avalonia;
using Avalonia.Media;
using Avalonia.Media.TextFormatting;

namespace Vantoq.Runtime;

/// <summary>A text laid out in a width. Measuring and drawing both use this, so their lines agree.</summary>
sealed class LaidText : IDisposable
{
    /// <summary>The distance of lines in parts of the font size; the Arabic font's own is twice the letters' size.</summary>
    public const double LineStep = 1.45;

    /// <summary>How far below a line's middle the letters stand.</summary>
    public const double BaselineDrop = .34;

    /// <summary>How far a line reaches at least above and below its baseline.</summary>
    public const double Above = LineStep / 2 + BaselineDrop,
        Below = LineStep - Above;

    /// <summary>
    /// Extra room above a line with fractions. Without it they would touch Arabic letters in the line above, or look like one fraction with those there.
    /// </summary>
    const double AboveTall = .4;

    /// <summary>The smallest size, for texts that can't be cut.</summary>
    const int SmallestSize = 12;

    readonly TextLayout layout;
    readonly MarkedText marked;
    readonly VerticalAlign verticalAlign;
    readonly Align align;

    /// <summary>How far from the left the lines begin after they were evened.</summary>
    double left;

    LaidText(Text text, double size, double width, int? end = null)
    {
        (FontSize, verticalAlign, align, marked) = (
            size,
            text.VerticalAlign,
            text.Align,
            new MarkedText(text, size, text.Wraps ? width : double.PositiveInfinity)
        );
        var paragraph = new GenericTextParagraphProperties(
            marked.Direction,
            Side(text.Align),
            true,
            false,
            marked.Plain,
            text.Wraps ? TextWrapping.Wrap : TextWrapping.NoWrap,
            double.NaN,
            0,
            0
        );
        if (end is { } place)
            marked.EndAt(place);
        IsWhole = end == null;
        layout = new TextLayout(marked, paragraph, maxWidth: width);
        PlaceLines();
    }

    readonly List<double> baselines = [];

    void PlaceLines()
    {
        var reachesDown = false;
        foreach (var line in layout.TextLines)
        {
            List<MarkedText.Inline> formulas = [.. line.TextRuns.OfType<MarkedText.Inline>()];
            double least = Above * FontSize,
                above = formulas.Select(formula => formula.Baseline).Append(least).Max(),
                below = formulas.Select(formula => formula.Size.Height - formula.Baseline).Append(Below * FontSize).Max();
            if (reachesDown && above > least)
                Height += AboveTall * FontSize;
            reachesDown = below > Below * FontSize || marked.Direction == FlowDirection.RightToLeft;
            baselines.Add(Height + above);
            Height += above + below;
        }
    }

    public double FontSize { get; }
    public bool IsWhole { get; }
    public double Height { get; private set; }
    public double Width => layout.TextLines.Max(WidthOf);
    public int[] LineStarts => [.. layout.TextLines.Select(line => marked.Origin(line.FirstTextSourceIndex))];

    public static LaidText Make(Text text, Vec room) => Lay(text, room) is var laid && IsEvened(text) ? laid.Evened(text, room.X) : laid;

    public static bool IsEvened(Text text) => text is { HasEvenLines: true, Align: Align.Centre, Wraps: true };

    /// <summary>Laid out anew in the least width that needs no more lines.</summary>
    LaidText Evened(Text text, double room)
    {
        const double exactness = 12;
        if (layout.TextLines.Count == 1 || !IsWhole)
            return this;
        double tooNarrow = Width / 2,
            enough = Math.Min(room, Width + 1); // the longest line itself needs a little more than it measures
        using (var longest = new LaidText(text, FontSize, enough))
            if (longest.Height > Height)
                enough = room;
        while (enough - tooNarrow > exactness)
        {
            var middle = (tooNarrow + enough) / 2;
            using var tried = new LaidText(text, FontSize, middle);
            if (tried.Height <= Height && !tried.LineStarts.Any(tried.marked.IsInWord))
                enough = middle;
            else
                tooNarrow = middle;
        }
        layout.Dispose();
        return new(text, FontSize, enough) { left = (room - enough) / 2 };
    }

    /// <summary>Lays a text out in its final size; its lines may still be uneven.</summary>
    public static LaidText Lay(Text text, Vec room)
    {
        if (text.LargestSize == 0)
            return new(text, text.FontSize, room.X);
        var size = LastFitting(SmallestSize, (int)text.LargestSize + 1, room, size => new(text, size, room.X));
        var readable = Math.Min(Text.ReadableSize, text.LargestSize);
        return size < readable && Shortened(text, readable, room) is { } shortened ? shortened : new(text, size, room.X);
    }

    /// <summary>As much of the text as has room in letters of this size, with "…" at its end. Null if the text must stay whole.</summary>
    static LaidText? Shortened(Text text, double size, Vec room)
    {
        var ends = new MarkedText(text, size, room.X).Ends;
        LaidText To(int i) => new(text, size, room.X, ends[i]);
        var last = LastFitting(-1, ends.Count, room, To);
        return last < 0 ? null : To(last);
    }

    /// <summary>A binary search for the last number before the end whose layout fits. The first number isn't tried.</summary>
    static int LastFitting(int first, int end, Vec room, Func<int, LaidText> lay)
    {
        while (end - first > 1)
        {
            var middle = (first + end) / 2;
            using var tried = lay(middle);
            if (tried.Fits(room))
                first = middle;
            else
                end = middle;
        }
        return first;
    }

    /// <summary>Whether the text has room without a word broken in two.</summary>
    bool Fits(Vec room) => Width <= room.X && Height <= room.Y && !LineStarts.Any(marked.IsInWord);

    public void Draw(DrawingContext context, Size room)
    {
        var top = verticalAlign switch
        {
            VerticalAlign.Top => 0,
            VerticalAlign.Bottom => room.Height - Height,
            _ => (room.Height - Height) / 2,
        };
        foreach (var (line, below) in layout.TextLines.Zip(baselines))
        {
            var baseline = top + below;
            var x = left + FromEdge(line);
            line.Draw(context, new Point(x, baseline - line.Baseline));
            ClaimMarks(context, new Point(x + line.Start, baseline), line.Width, FontSize);
        }
    }

    /// <summary>In a line from right to left, the toolkit takes the blank behind the first word for one at the line's end.</summary>
    double WidthOf(TextLine line) =>
        marked.Direction == FlowDirection.RightToLeft && (line.NewLineLength > 0 || line == layout.TextLines[^1])
            ? line.WidthIncludingTrailingWhitespace
            : line.Width;

    /// <summary>The toolkit counts the blank at which it breaks a line, and the line would stand beside the others by that much.</summary>
    double FromEdge(TextLine line)
    {
        if (line.TrailingWhitespaceLength is var blanks && blanks == 0 || blanks == line.Length)
            return 0;
        var words = line.GetTextBounds(line.FirstTextSourceIndex, line.Length - blanks);
        double before = words.Min(part => part.Rectangle.Left),
            behind = layout.MaxWidth - words.Max(part => part.Rectangle.Right);
        return align switch
        {
            Align.Left => -before,
            Align.Right => behind,
            _ => (behind - before) / 2,
        };
    }

    /// <summary>
    /// Draws an invisible rectangle over the letters and their marks. The toolkit leaves out marks above and below letters when it works out what to
    /// paint anew, so traces of them would stay when a text goes.
    /// </summary>
    public static void ClaimMarks(DrawingContext context, Point baseline, double width, double letters) =>
        context.DrawRectangle(
            Avalonia.Media.Brushes.Transparent,
            null,
            new Rect(baseline.X, baseline.Y - 1.25 * letters, width, 1.8 * letters)
        );

    public void Dispose() => layout.Dispose();

    static TextAlignment Side(Align align) =>
        align switch
        {
            Align.Left => TextAlignment.Left,
            Align.Right => TextAlignment.Right,
            _ => TextAlignment.Center,
        };
}
