using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Arranges the middle of the exercise screen. A card holds the question's text, pictures, tables and answer boxes; the answer choices are below the
/// card. If the height isn't sufficient, text and figures become smaller, and above a solution the choices, too. The layout is repeated whenever a
/// child appears, disappears or changes its size.
/// </summary>
public sealed partial class QuestionLayout : Layout
{
    const double CardPadding = 24,
        TextPadding = 56,
        ReadOnlyPadding = 36,
        Gap = 44;

    /// <summary>The width on the card for pictures, tables and boxes, and the smaller width for texts.</summary>
    public const double ContentWidth = Stage.CanvasWidth - 2 * (Sizes.Margin + CardPadding),
        TextWidth = Stage.CanvasWidth - 2 * (Sizes.Margin + TextPadding);
    public const double LargeFontSize = 72;

    /// <summary>
    /// The possible font sizes, from large to small. Each is used for texts up to a certain height, and only if the buttons and boxes on the card can
    /// have the minimum size for fingers. The last entry allows slightly smaller buttons.
    /// </summary>
    static readonly (double FontSize, double MaxTextHeight, double MinTouchSize)[] fontSizes =
    [
        (LargeFontSize, 220, Sizes.TouchTarget),
        (60, 360, Sizes.TouchTarget),
        (50, Unlimited, Sizes.TouchTarget),
        (44, Unlimited, Sizes.TouchTarget),
        (44, Unlimited, ReducedTouchSize),
    ];
    const double Unlimited = double.MaxValue,
        ReducedTouchSize = .8 * Sizes.TouchTarget;

    /// <summary>How much higher a text with fractions may be, because a line with fractions is higher.</summary>
    const double FractionLineFactor = 1.45;

    /// <summary>
    /// The largest scale of figures, the scale below which the text becomes smaller instead of the figures, and the smallest scale to which figures
    /// shrink so that the card's top edge can stay in place.
    /// </summary>
    const double MaxFigureScale = 1.2,
        MinFigureScale = .5,
        MinFigureScaleKeepingTopEdge = .85;

    /// <summary>The smallest scales at which figures and choices can be read. They apply to a question that is shown above its solution.</summary>
    const double MinReadableFigureScale = .7,
        MinReadableChoicesScale = .55;

    /// <summary>The share of the unused height that is left above the card. The rest is left below the choices.</summary>
    const double FreeHeightShareAbove = .3;

    /// <summary>
    /// Whether the card's top edge stays in place when the content below changes, so that the question doesn't jump while somebody reads it.
    /// </summary>
    public bool KeepsTopEdge { get; set; }
    double cardTop;

    /// <summary>
    /// Whether the question is shown above its solution and can't be answered. Its card then begins at the top, and its text is smaller.
    /// </summary>
    bool isReadOnly;

    /// <summary>The distance from the layout's top to the lower edge of the card and the choices.</summary>
    public double ContentBottom { get; private set; }

    /// <summary>The smallest height at which the question's figures can still be read.</summary>
    public double MinimumReadableHeight { get; private set; }

    public Picture card = null!;

    public Text text = null!;

    /// <summary>The pictures, tables and boxes below the text on the card, from top to bottom.</summary>
    public List<SceneObject> figures = [];
    public SceneObject choices = null!;

    /// <summary>
    /// Fades in the question's text, figures and choices. The card itself stays visible, so that the screen isn't empty for a moment.
    /// </summary>
    public void FadeIn()
    {
        foreach (var child in Owner.Children)
            if (child != card)
                Motion.Fade(.15, 1, fromOpacity: 0).Play(child);
    }

    protected override void ReplaceChildReferences(Func<SceneObject, SceneObject> cloneOf)
    {
        (card, text) = ((Picture)cloneOf(card), (Text)cloneOf(text));
        (figures, choices, isReadOnly) = ([.. figures.Select(cloneOf)], cloneOf(choices), true);
    }

    /// <summary>A visible figure on the card, its unscaled size, and the card's width. Above a solution, the card is narrower.</summary>
    sealed record VisibleFigure(SceneObject Area, Vec Size, double CardWidth)
    {
        /// <summary>
        /// Returns the figure's scale, which is at most the given maximum. Figures that are too wide for the card get a smaller scale. Enlarged
        /// figures are at most as wide as texts.
        /// </summary>
        public double ScaleUpTo(double maximum) =>
            Math.Min(maximum, Math.Min((CardWidth - 2 * CardPadding) / Size.X, Math.Max(1, TextWidth / Size.X)));
    }

    protected override double ArrangeChildren(Vec size, bool movesChildren)
    {
        if (!movesChildren || size.Y <= 0)
            return size.Y;
        double padding = isReadOnly ? ReadOnlyPadding : TextPadding,
            maxFigureScale = isReadOnly ? 1 : MaxFigureScale;
        List<VisibleFigure> visibleFigures =
        [
            .. figures
                .Where(area => area.Active)
                .Select(area => new VisibleFigure(area, NaturalSizeOf(area), size.X))
                .Where(figure => figure.Size is { X: > 0, Y: > 0 }),
        ];
        double figuresHeight = visibleFigures.Sum(figure => figure.Size.Y),
            choicesHeight = choices.Active ? choices.DesiredSize(choices.Width).Y : 0;
        double choicesScale = ScaleOfChoices(size, choicesHeight, figuresHeight > 0 ? .35 : .55),
            scaledChoicesHeight = choicesHeight * choicesScale;
        var availableHeight = size.Y - 2 * padding - Gap * visibleFigures.Count - Sizes.Spacing - scaledChoicesHeight;
        var smallestTargetSize = SmallestTargetSize(visibleFigures);
        var textHeight = FitText(touchSize =>
            availableHeight - figuresHeight * Math.Clamp(touchSize / smallestTargetSize, MinFigureScale, 1)
        );
        if (isReadOnly && choicesHeight > 0) // in a question that is shown above its solution, the choices become smaller before the figures do
        {
            choicesScale = Math.Clamp(
                (availableHeight + scaledChoicesHeight - textHeight - figuresHeight) / choicesHeight,
                Math.Min(choicesScale, MinReadableChoicesScale),
                choicesScale
            );
            availableHeight += scaledChoicesHeight - choicesHeight * choicesScale;
            scaledChoicesHeight = choicesHeight * choicesScale;
        }
        var commonFigureScale = Math.Clamp((availableHeight - textHeight) / figuresHeight, .1, maxFigureScale);
        if (KeepsTopEdge)
            commonFigureScale = Math.Clamp(
                (availableHeight - textHeight - cardTop) / figuresHeight,
                Math.Min(commonFigureScale, MinFigureScaleKeepingTopEdge),
                commonFigureScale
            );
        var freeHeight = Math.Max(
            0,
            availableHeight - textHeight - visibleFigures.Sum(figure => figure.Size.Y * figure.ScaleUpTo(commonFigureScale))
        );
        if (!KeepsTopEdge)
            cardTop = freeHeight * FreeHeightShareAbove;
        double top = isReadOnly ? 0 : Math.Min(cardTop, freeHeight),
            y = top + padding;

        if (textHeight > 0)
        {
            var textWidth = NarrowestWidth();
            SetChildRectangle(text, ((size.X - textWidth) / 2, -y), (textWidth, textHeight));
            y += textHeight + Gap;
        }
        foreach (var figure in visibleFigures)
        {
            var (area, figureSize, figureScale) = (figure.Area, figure.Size, figure.ScaleUpTo(commonFigureScale));
            SetChildRectangle(area, ((size.X - area.Width) / 2, -y - figureSize.Y * (figureScale - 1) / 2), (area.Width, figureSize.Y));
            area.Scale = (figureScale, figureScale);
            y += figureSize.Y * figureScale + Gap;
        }
        y += padding - Gap;
        SetChildRectangle(card, (0, -top), (size.X, y - top));
        SetChildRectangle(
            choices,
            ((size.X - choices.Width) / 2, -y - Sizes.Spacing + choicesHeight * (1 - choicesScale) / 2),
            (choices.Width, choicesHeight)
        );
        choices.Scale = (choicesScale, choicesScale);
        ContentBottom = y + (scaledChoicesHeight > 0 ? Sizes.Spacing + scaledChoicesHeight : 0);
        MinimumReadableHeight =
            2 * padding
            + textHeight
            + Gap * visibleFigures.Count
            + Sizes.Spacing
            + visibleFigures.Sum(figure => figure.Size.Y * figure.ScaleUpTo(MinReadableFigureScale))
            + choicesHeight * MinReadableChoicesScale;
        return size.Y;
    }

    /// <summary>
    /// Returns the scale of the choices. They are scaled down only if the layout is too narrow for them, as it is above a solution.
    /// </summary>
    double ScaleOfChoices(Vec size, double height, double maxHeightShare) =>
        size.X >= choices.Width || height == 0 ? 1 : Math.Min(size.X / choices.Width, maxHeightShare * size.Y / height);

    // ---- text

    double TextHeight(double width) => text.Value != "" ? text.DesiredSize(width).Y : 0;

    /// <summary>Sets the largest font size with which the text fits, and returns the text's height.</summary>
    double FitText(Func<double, double> availableHeightFor)
    {
        var lineFactor = text.Value.Contains(@"\frac") ? FractionLineFactor : 1;
        foreach (var (fontSize, maxTextHeight, touchSize) in isReadOnly ? fontSizes[1..] : fontSizes)
        {
            text.FontSize = fontSize;
            if (TextHeight(TextWidth) <= Math.Min(maxTextHeight * lineFactor, availableHeightFor(touchSize)))
                break;
        }
        BreakBetweenSentences();
        return TextHeight(TextWidth);
    }

    /// <summary>
    /// Begins a new line for each sentence, or only for the last sentence. Does neither if the text would become higher or its lines very uneven.
    /// </summary>
    void BreakBetweenSentences()
    {
        var originalText = text.Value = LastBlankPattern().Replace(text.Value, "\u00A0");
        var height = TextHeight(TextWidth);
        if (!IsBetterWith(SentenceBreakPattern()) && !IsBetterWith(LastSentenceBreakPattern()))
            text.Value = originalText;

        bool IsBetterWith(Regex lineEnd)
        {
            text.Value = LastBlankPattern().Replace(lineEnd.Replace(originalText, "\n"), "\u00A0");
            return text.Value != originalText && TextHeight(TextWidth) <= height && HasEvenLines();
        }
    }

    /// <summary>
    /// Whether the last sentence fits on the last line, and no line between the first and the last is shorter than half the longest one.
    /// </summary>
    bool HasEvenLines()
    {
        const double minimumShare = .5;
        var lineStarts = TextEngine.Current.Measure(text, (NarrowestWidth(), 0)).LineStarts;
        List<int> lengths = [.. lineStarts.Zip(lineStarts.Skip(1).Append(text.Value.Length), (start, end) => end - start)];
        return lineStarts[^1] == text.Value.LastIndexOf('\n') + 1
            && lengths.Skip(1).SkipLast(1).All(length => length > minimumShare * lengths.Max());
    }

    /// <summary>
    /// Matches the blank before the last word of a line. A no-break space replaces the blank, so that the word isn't alone on a line.
    /// </summary>
    [GeneratedRegex(@"(?<=[\p{L}\p{Mn}\d.,،:])(?<!<sprite) (?=[^\s{}\\]+$)", RegexOptions.Multiline)]
    private static partial Regex LastBlankPattern();

    /// <summary>Matches the blank after each sentence.</summary>
    [GeneratedRegex(@"(?<=[.؟?!])\s")]
    private static partial Regex SentenceBreakPattern();

    /// <summary>Matches the blank before the last sentence.</summary>
    [GeneratedRegex(@"(?<=[.؟?!])\s(?!.*([.؟?!]\s|\n))", RegexOptions.Singleline)]
    private static partial Regex LastSentenceBreakPattern();

    /// <summary>Finds the smallest width at which the text doesn't become higher. At this width, the lines are about equally long.</summary>
    double NarrowestWidth()
    {
        const double tolerance = 8;
        double height = TextHeight(TextWidth),
            tooNarrowWidth = 0,
            width = TextWidth;
        bool HasSameHeight(double candidateWidth) => Math.Abs(TextHeight(candidateWidth) - height) <= 1;
        var measuredText = TextEngine.Current.Measure(text, (width, 0));
        var tightWidth = Math.Min(width, measuredText.Width + tolerance);
        if (HasSameHeight(tightWidth))
        {
            width = tightWidth;
            if (measuredText.LineStarts.Count == 1)
                return width;
        }
        while (width - tooNarrowWidth > tolerance)
        {
            var middle = (tooNarrowWidth + width) / 2;
            if (HasSameHeight(middle))
                width = middle;
            else
                tooNarrowWidth = middle;
        }
        return width;
    }

    // ---- figures

    /// <summary>Returns the unscaled size of a figure area. Its width is that of its widest child, or the area's own width if it is a grid.</summary>
    static Vec NaturalSizeOf(SceneObject area)
    {
        var isGrid = area.Get<Grid>() is { Enabled: true };
        if (area.Get<Column>() is { } column)
            column.Enabled = !isGrid; // repeated pictures are arranged by the grid instead of the column
        return (
            isGrid ? area.Width : area.Children.Where(child => child.Active).Select(child => child.Width).DefaultIfEmpty().Max(),
            area.DesiredSize(area.Width).Y
        );
    }

    /// <summary>Returns the smallest side length of all buttons and input fields on the card, which fingers must be able to hit.</summary>
    static double SmallestTargetSize(List<VisibleFigure> visibleFigures)
    {
        var targets =
            from figure in visibleFigures
            from target in figure.Area.FindAll<Picture>(shownOnly: true)
            where target is Button or InputField
            select Math.Min(target.Size.X, target.Size.Y) * ScaleRelativeTo(figure.Area, target);
        return targets.DefaultIfEmpty(double.PositiveInfinity).Min();
    }

    static double ScaleRelativeTo(SceneObject area, SceneObject descendant) =>
        descendant == area ? 1 : descendant.Scale.X * ScaleRelativeTo(area, descendant.Parent!);
}
