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
    const double SmallestSize = 12;

    readonly TextLayout layout;
    readonly MarkedText marked;
    readonly Stand stand;

    LaidText(Text text, double size, double width)
    {
        (FontSize, stand, marked) = (size, text.Stand, new MarkedText(text, size));
        var paragraph = new GenericTextParagraphProperties(marked.Direction, Side(text.Align), true, false, marked.Plain, text.Wraps ? TextWrapping.Wrap : TextWrapping.NoWrap, double.NaN, 0, 0);
        layout = new TextLayout(marked, paragraph, maxWidth: width);
    }

    public double FontSize { get; }
    public double Step => FontSize * LineStep;
    public double Height => Step * layout.TextLines.Count;
    public double Width => layout.TextLines.Max(line => line.Width);
    public int[] LineStarts => [.. layout.TextLines.Select(line => marked.Origin(line.FirstTextSourceIndex))];

    public static LaidText Make(Text text, Vec room) => new(text, text.LargestSize > 0 ? FittingSize(text, room) : text.FontSize, room.X);

    /// <summary>The largest whole size with which the text fits its rectangle without a broken word.</summary>
    static double FittingSize(Text text, Vec room)
    {
        double fits = SmallestSize, tooLarge = Math.Floor(text.LargestSize) + 1;
        while (tooLarge - fits > 1)
        {
            var size = Math.Floor((fits + tooLarge) / 2);
            using var tried = new LaidText(text, size, room.X);
            if (tried.Width <= room.X && tried.Height <= room.Y && !tried.LineStarts.Any(start => IsInWord(text.Value, start))) fits = size; else tooLarge = size;
        }
        return fits;
    }

    static bool IsInWord(string value, int place) => place > 0 && place < value.Length && char.IsLetterOrDigit(value[place - 1]) && char.IsLetterOrDigit(value[place]);

    public void Draw(DrawingContext context, Size room)
    {
        var y = stand switch { Stand.Top => 0, Stand.Bottom => room.Height - Height, _ => (room.Height - Height) / 2 };
        foreach (var line in layout.TextLines)
        {
            var baseline = y + Step / 2 + FontSize * BaselineDrop;
            line.Draw(context, new Point(0, baseline - line.Baseline));
            ClaimMarks(context, new Point(line.Start, baseline), line.Width, FontSize);
            y += Step;
        }
    }

    /// <summary>The marks above and below some letters are left out when the toolkit reckons what to draw anew, so traces of them would stay when a text goes.</summary>
    public static void ClaimMarks(DrawingContext context, Point baseline, double width, double letters)
        => context.DrawRectangle(Avalonia.Media.Brushes.Transparent, null, new Rect(baseline.X, baseline.Y - 1.25 * letters, width, 1.8 * letters));

    public void Dispose() => layout.Dispose();

    static TextAlignment Side(Align align) => align switch { Align.Left => TextAlignment.Left, Align.Right => TextAlignment.Right, _ => TextAlignment.Center };
}
