namespace Vantoq.Runtime;

/// <summary>
/// How a text is stored. Plain: Arabic letters are already joined and in display order, so the text is drawn as it is. RightToLeft and LeftToRight:
/// as people write it, so letters are joined and ordered when the text is drawn. RightToLeft is for Arabic texts, LeftToRight for English texts,
/// which may contain Arabic names.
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
/// A text that wraps in its rectangle. It can contain the tags &lt;b&gt;, &lt;color=#RRGGBB&gt; and &lt;sprite name="…"&gt;, and TeX formulas
/// unless its direction is Plain.
/// </summary>
public sealed class Text(string value = "", string name = "") : SceneObject(name)
{
    /// <summary>The smallest font size that is still easy to read.</summary>
    public const double MinReadableFontSize = 36;

    string text = value,
        colour = "#3D4D65",
        font = "";
    double fontSize = 40,
        opacity = 1,
        maxFontSize;
    bool isBold,
        wraps = true,
        balancesLines;
    Align align = Align.Centre;
    VerticalAlign verticalAlign;
    TextDirection direction;
    (double Width, double Height, TextMeasure Result)? cachedMeasure;

    public string Value
    {
        get => text;
        set => SetAndRemeasure(ref text, value ?? "");
    }
    public double FontSize
    {
        get => fontSize;
        set => SetAndRemeasure(ref fontSize, value);
    }

    /// <summary>
    /// If above 0, the text gets the largest font size up to this one with which it fits its rectangle. A text that would need hard-to-read letters
    /// is cut, and ends with "…", unless its direction is Plain.
    /// </summary>
    public double MaxFontSize
    {
        get => maxFontSize;
        set => SetAndRemeasure(ref maxFontSize, value);
    }
    public bool IsBold
    {
        get => isBold;
        set => SetAndRemeasure(ref isBold, value);
    }
    public bool Wraps
    {
        get => wraps;
        set => SetAndRemeasure(ref wraps, value);
    }

    /// <summary>Makes the lines of a centred text about equally long, so that the last line doesn't hold a single word.</summary>
    public bool BalancesLines
    {
        get => balancesLines;
        set => SetAndRemeasure(ref balancesLines, value);
    }

    /// <summary>The font's name; empty for the program's default font.</summary>
    public string Font
    {
        get => font;
        set => SetAndRemeasure(ref font, value);
    }
    public TextDirection Direction
    {
        get => direction;
        set => SetAndRemeasure(ref direction, value);
    }
    public string Colour
    {
        get => colour;
        set => Set(ref colour, value, Change.Appearance);
    }
    public double Opacity
    {
        get => opacity;
        set => Set(ref opacity, value, Change.Appearance);
    }
    public Align Align
    {
        get => align;
        set => Set(ref align, value, Change.Appearance);
    }
    public VerticalAlign VerticalAlign
    {
        get => verticalAlign;
        set => Set(ref verticalAlign, value, Change.Appearance);
    }

    /// <summary>The index of each line's first character in the text.</summary>
    public IReadOnlyList<int> LineStarts => MeasureCached(Size).LineStarts;

    /// <summary>The font size with which the text is drawn. With <see cref="MaxFontSize"/> it can differ from <see cref="FontSize"/>.</summary>
    public double EffectiveFontSize => MeasureCached(Size).FontSize;

    /// <summary>False if the text didn't fit its rectangle, and was cut and ends with "…".</summary>
    public bool IsComplete => MeasureCached(Size).IsComplete;

    /// <summary>The height of all lines together.</summary>
    public double TextHeight => MeasureCached(Size).Height;
    public double TextWidth => MeasureCached(Size).Width;

    /// <summary>The size that the text has without wrapping.</summary>
    public Vec UnwrappedSize => TextEngine.Current.Measure(this, (10_000, 0)) is var measure ? (measure.Width, measure.Height) : default;

    public override Vec DesiredSize(double width) =>
        (width, BalancesLines ? TextEngine.Current.MeasureHeight(this, width) : MeasureCached((width, 0)).Height);

    /// <summary>Measures the text for a rectangle of this size, or returns the last result if it still holds.</summary>
    TextMeasure MeasureCached(Vec availableSize)
    {
        if (cachedMeasure is { } cached && cached.Width == availableSize.X && (MaxFontSize == 0 || cached.Height == availableSize.Y))
            return cached.Result;
        var result = TextEngine.Current.Measure(this, availableSize);
        cachedMeasure = (availableSize.X, availableSize.Y, result);
        return result;
    }

    void SetAndRemeasure<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        cachedMeasure = null;
        field = value;
        MarkChanged(Change.Appearance | Change.Placement);
    }
}

/// <summary>The result of measuring a text. IsComplete is false if the text had to be cut to fit.</summary>
public sealed record TextMeasure(IReadOnlyList<int> LineStarts, double Width, double Height, double FontSize, bool IsComplete = true);

/// <summary>Measures texts. The implementation needs the drawing libraries, but no window.</summary>
public abstract class TextEngine
{
    public static TextEngine Current
    {
        get => field ?? throw new InvalidOperationException("No text engine was started.");
        set;
    }
    public abstract TextMeasure Measure(Text text, Vec availableSize);

    public virtual double MeasureHeight(Text text, double width) => Measure(text, (width, 0)).Height;

    /// <summary>Loads a font file, so that texts can use the font by its name. Returns false if the file is missing or damaged.</summary>
    public virtual bool AddFont(string file) => false;
}
