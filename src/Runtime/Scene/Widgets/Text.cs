namespace Vantoq.Runtime;

/// <summary>
/// Plain: already shaped and in display order, drawn from left to right as it stands.
/// RightToLeft: as people write it; the display shapes it and finds its order.
/// LeftToRight: the same for English that may hold Arabic names, long ones too.
/// </summary>
public enum TextDirection
{
    Plain,
    RightToLeft,
    LeftToRight,
}

public enum Align
{
    Left,
    Centre,
    Right,
}

public enum VerticalAlign
{
    Middle,
    Top,
    Bottom,
}

/// <summary>
/// A text that wraps in its rectangle. Knows &lt;b&gt;, &lt;color=#RRGGBB&gt; and &lt;sprite name="…"&gt;, and formulas in the small TeX vocabulary of the questions.
/// </summary>
public sealed class Text(string value = "", string name = "") : SceneObject(name)
{
    /// <summary>Smaller letters are hard to read.</summary>
    public const double ReadableSize = 36;

    string text = value,
        colour = "#3D4D65",
        font = "";
    double size = 40,
        opacity = 1,
        largest;
    bool bold,
        wraps = true,
        hasEvenLines;
    Align align = Align.Centre;
    VerticalAlign verticalAlign;
    TextDirection direction;
    (double Width, double Height, TextMeasure Result)? measured;

    public string Value
    {
        get => text;
        set => SetMeasured(ref text, value ?? "");
    }
    public double FontSize
    {
        get => size;
        set => SetMeasured(ref size, value);
    }

    /// <summary>Above 0: the text takes the largest size up to this one with which it fits its rectangle.
    /// Before its letters would be hard to read, it ends early with "…".</summary>
    public double LargestSize
    {
        get => largest;
        set => SetMeasured(ref largest, value);
    }
    public bool Bold
    {
        get => bold;
        set => SetMeasured(ref bold, value);
    }
    public bool Wraps
    {
        get => wraps;
        set => SetMeasured(ref wraps, value);
    }

    /// <summary>Centred lines are about equally long, so that no last word stands alone.</summary>
    public bool HasEvenLines
    {
        get => hasEvenLines;
        set => SetMeasured(ref hasEvenLines, value);
    }

    /// <summary>The name of another font than the program's own; empty for that one.</summary>
    public string Font
    {
        get => font;
        set => SetMeasured(ref font, value);
    }
    public TextDirection Direction
    {
        get => direction;
        set => SetMeasured(ref direction, value);
    }
    public string Colour
    {
        get => colour;
        set => Set(ref colour, value, Change.Look);
    }
    public double Opacity
    {
        get => opacity;
        set => Set(ref opacity, value, Change.Look);
    }
    public Align Align
    {
        get => align;
        set => Set(ref align, value, Change.Look);
    }
    public VerticalAlign VerticalAlign
    {
        get => verticalAlign;
        set => Set(ref verticalAlign, value, Change.Look);
    }

    /// <summary>Index of the first character of each laid-out line.</summary>
    public IReadOnlyList<int> LineStarts => Measured(Size).LineStarts;

    /// <summary>The size that the letters take, which differs from <see cref="FontSize"/> when that is found by itself.</summary>
    public double ShownSize => Measured(Size).FontSize;

    /// <summary>Off: it had no room and ends with "…".</summary>
    public bool IsWhole => Measured(Size).IsWhole;

    /// <summary>The height of the laid-out lines.</summary>
    public double TextHeight => Measured(Size).Height;
    public double TextWidth => Measured(Size).Width;

    /// <summary>The size of its lines where none has to wrap.</summary>
    public Vec Unwrapped => TextEngine.Current.Measure(this, (10_000, 0)) is var laid ? (laid.Width, laid.Height) : default;

    public override Vec DesiredSize(double width) =>
        (width, HasEvenLines ? TextEngine.Current.Height(this, width) : Measured((width, 0)).Height);

    TextMeasure Measured(Vec room)
    {
        if (measured is { } known && known.Width == room.X && (LargestSize == 0 || known.Height == room.Y))
            return known.Result;
        var result = TextEngine.Current.Measure(this, room);
        measured = (room.X, room.Y, result);
        return result;
    }

    void SetMeasured<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        measured = null;
        field = value;
        Changed(Change.Look | Change.Place);
    }
}

public sealed record TextMeasure(IReadOnlyList<int> LineStarts, double Width, double Height, double FontSize, bool IsWhole = true);

/// <summary>Measures texts. The view provides it; it needs the drawing libraries, but no window.</summary>
public abstract class TextEngine
{
    public static TextEngine Current
    {
        get => field ?? throw new InvalidOperationException("No text engine was started.");
        set;
    }
    public abstract TextMeasure Measure(Text text, Vec room);

    public virtual double Height(Text text, double width) => Measure(text, (width, 0)).Height;

    /// <summary>Makes a font file usable by the font's name. A missing or damaged one gives false.</summary>
    public virtual bool AddFont(string file) => false;
}
