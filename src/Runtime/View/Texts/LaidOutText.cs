using Avalonia;
using Avalonia.Media;
using Avalonia.Media.TextFormatting;

namespace Vantoq.Runtime;

/// <summary>A text that is divided into lines for a certain width. Both measuring and drawing use this class, so the lines are the same.</summary>
sealed class LaidOutText : IDisposable
{
    /// <summary>The height of a line, as a multiple of the font size. The Arabic font's own line height would be much larger.</summary>
    public const double LineHeight = 1.45;

    /// <summary>The distance from a line's middle down to its baseline, as a share of the font size.</summary>
    public const double BaselineDrop = .34;

    /// <summary>The smallest height of a line above and below its baseline, as shares of the font size.</summary>
    public const double MinAscent = LineHeight / 2 + BaselineDrop,
        MinDescent = LineHeight - MinAscent;

    /// <summary>
    /// Extra space above a line with fractions, as a share of the font size. Without this space, the fractions could touch the line above.
    /// </summary>
    const double SpaceAboveTallLine = .4;

    /// <summary>The smallest font size. Only texts that can't be shortened get so small.</summary>
    const int MinFontSize = 12;

    readonly TextLayout layout;
    readonly MarkupTextSource source;
    readonly VerticalAlign verticalAlign;
    readonly Align align;

    /// <summary>The distance of the lines from the left edge of their rectangle, after balancing has made them narrower.</summary>
    double leftOffset;

    /// <summary>Lays a text out with this font size. If an end index is given, the text is cut there and ends with "…".</summary>
    LaidOutText(Text text, double fontSize, double width, int? endIndex = null)
    {
        (FontSize, verticalAlign, align, source) = (
            fontSize,
            text.VerticalAlign,
            text.Align,
            new MarkupTextSource(text, fontSize, text.Wraps ? width : double.PositiveInfinity)
        );
        var paragraph = new GenericTextParagraphProperties(
            source.Direction,
            ToTextAlignment(text.Align),
            true,
            false,
            source.DefaultStyle,
            text.Wraps ? TextWrapping.Wrap : TextWrapping.NoWrap,
            double.NaN,
            0,
            0
        );
        if (endIndex is { } endPosition)
            source.TruncateAt(endPosition);
        IsComplete = endIndex == null;
        layout = new TextLayout(source, paragraph, maxWidth: width);
        ComputeBaselines();
    }

    readonly List<double> baselines = [];

    /// <summary>Computes the position of each line's baseline, and the height of all lines. Lines with tall formulas are higher.</summary>
    void ComputeBaselines()
    {
        var previousLineReachesDown = false;
        foreach (var line in layout.TextLines)
        {
            List<MarkupTextSource.InlineFormula> formulas = [.. line.TextRuns.OfType<MarkupTextSource.InlineFormula>()];
            double minAscent = MinAscent * FontSize,
                ascent = formulas.Select(formula => formula.Baseline).Append(minAscent).Max(),
                descent = formulas.Select(formula => formula.Size.Height - formula.Baseline).Append(MinDescent * FontSize).Max();
            if (previousLineReachesDown && ascent > minAscent)
                Height += SpaceAboveTallLine * FontSize;
            previousLineReachesDown = descent > MinDescent * FontSize || source.Direction == FlowDirection.RightToLeft;
            baselines.Add(Height + ascent);
            Height += ascent + descent;
        }
    }

    public double FontSize { get; }
    public bool IsComplete { get; }
    public double Height { get; private set; }
    public double Width => layout.TextLines.Max(WidthOf);
    public int[] LineStarts => [.. layout.TextLines.Select(line => source.OriginalIndexOf(line.FirstTextSourceIndex))];

    public static LaidOutText Create(Text text, Vec availableSize) =>
        LayOut(text, availableSize) is var layout && NeedsBalancing(text) ? layout.Balanced(text, availableSize.X) : layout;

    public static bool NeedsBalancing(Text text) => text is { BalancesLines: true, Align: Align.Centre, Wraps: true };

    /// <summary>Lays the text out again in the smallest width for which it needs no more lines. This makes the lines about equally long.</summary>
    LaidOutText Balanced(Text text, double availableWidth)
    {
        const double precision = 12;
        if (layout.TextLines.Count == 1 || !IsComplete)
            return this;
        double tooNarrow = Width / 2,
            wideEnough = Math.Min(availableWidth, Width + 1); // + 1, because the longest line needs slightly more space than its measured width
        using (var widestLayout = new LaidOutText(text, FontSize, wideEnough))
            if (widestLayout.Height > Height)
                wideEnough = availableWidth;
        while (wideEnough - tooNarrow > precision)
        {
            var middle = (tooNarrow + wideEnough) / 2;
            using var trialLayout = new LaidOutText(text, FontSize, middle);
            if (trialLayout.Height <= Height && !trialLayout.LineStarts.Any(trialLayout.source.IsInWord))
                wideEnough = middle;
            else
                tooNarrow = middle;
        }
        layout.Dispose();
        return new(text, FontSize, wideEnough) { leftOffset = (availableWidth - wideEnough) / 2 };
    }

    /// <summary>Lays a text out with its final font size, but without balancing its lines.</summary>
    public static LaidOutText LayOut(Text text, Vec availableSize)
    {
        if (text.MaxFontSize == 0)
            return new(text, text.FontSize, availableSize.X);
        var fontSize = FindLastFitting(MinFontSize, (int)text.MaxFontSize + 1, availableSize, fontSize =>
            new(text, fontSize, availableSize.X)
        );
        var readableFontSize = Math.Min(Text.MinReadableFontSize, text.MaxFontSize);
        return fontSize < readableFontSize && Truncated(text, readableFontSize, availableSize) is { } shortened
            ? shortened
            : new(text, fontSize, availableSize.X);
    }

    /// <summary>Cuts the text so that it fits with this font size, and adds "…". Returns null if that isn't possible.</summary>
    static LaidOutText? Truncated(Text text, double fontSize, Vec availableSize)
    {
        var possibleEnds = new MarkupTextSource(text, fontSize, availableSize.X).PossibleEndIndexes;
        LaidOutText EndingAt(int possibleEndIndex) => new(text, fontSize, availableSize.X, possibleEnds[possibleEndIndex]);
        var lastFittingIndex = FindLastFitting(-1, possibleEnds.Count, availableSize, EndingAt);
        return lastFittingIndex < 0 ? null : EndingAt(lastFittingIndex);
    }

    /// <summary>
    /// Finds by binary search the largest number below the end whose layout fits. Returns the given lower bound if no larger number fits.
    /// </summary>
    static int FindLastFitting(int lastKnownFitting, int end, Vec availableSize, Func<int, LaidOutText> createLayout)
    {
        while (end - lastKnownFitting > 1)
        {
            var middle = (lastKnownFitting + end) / 2;
            using var trialLayout = createLayout(middle);
            if (trialLayout.Fits(availableSize))
                lastKnownFitting = middle;
            else
                end = middle;
        }
        return lastKnownFitting;
    }

    /// <summary>Whether the text fits this size, and no word is divided between two lines.</summary>
    bool Fits(Vec availableSize) => Width <= availableSize.X && Height <= availableSize.Y && !LineStarts.Any(source.IsInWord);

    public void Draw(DrawingContext context, Size size)
    {
        var top = verticalAlign switch
        {
            VerticalAlign.Top => 0,
            VerticalAlign.Bottom => size.Height - Height,
            _ => (size.Height - Height) / 2,
        };
        foreach (var (line, baselineOffset) in layout.TextLines.Zip(baselines))
        {
            var baseline = top + baselineOffset;
            var x = leftOffset + TrailingSpaceCorrection(line);
            line.Draw(context, new Point(x, baseline - line.Baseline));
            IncludeDiacriticsInRepaint(context, new Point(x + line.Start, baseline), line.Width, FontSize);
        }
    }

    /// <summary>
    /// A line's width. For lines from right to left, the toolkit's own value wrongly leaves out a space that isn't at the line's end.
    /// </summary>
    double WidthOf(TextLine line) =>
        source.Direction == FlowDirection.RightToLeft && (line.NewLineLength > 0 || line == layout.TextLines[^1])
            ? line.WidthIncludingTrailingWhitespace
            : line.Width;

    /// <summary>
    /// How far a line must be moved to be aligned with the others. The toolkit aligns it wrongly, because it counts the space at which it has broken
    /// the line.
    /// </summary>
    double TrailingSpaceCorrection(TextLine line)
    {
        if (line.TrailingWhitespaceLength is var trailingSpaceCount && trailingSpaceCount == 0 || trailingSpaceCount == line.Length)
            return 0;
        var wordBounds = line.GetTextBounds(line.FirstTextSourceIndex, line.Length - trailingSpaceCount);
        double spaceBefore = wordBounds.Min(part => part.Rectangle.Left),
            spaceAfter = layout.MaxWidth - wordBounds.Max(part => part.Rectangle.Right);
        return align switch
        {
            Align.Left => -spaceBefore,
            Align.Right => spaceAfter,
            _ => (spaceAfter - spaceBefore) / 2,
        };
    }

    /// <summary>
    /// Draws a transparent rectangle over a line and the diacritics above and below its letters. Without it, the toolkit wouldn't repaint the place
    /// of the diacritics when the text disappears, and parts of them would remain visible.
    /// </summary>
    public static void IncludeDiacriticsInRepaint(DrawingContext context, Point baseline, double width, double fontSize) =>
        context.DrawRectangle(
            Avalonia.Media.Brushes.Transparent,
            null,
            new Rect(baseline.X, baseline.Y - 1.25 * fontSize, width, 1.8 * fontSize)
        );

    public void Dispose() => layout.Dispose();

    static TextAlignment ToTextAlignment(Align align) =>
        align switch
        {
            Align.Left => TextAlignment.Left,
            Align.Right => TextAlignment.Right,
            _ => TextAlignment.Center,
        };
}
