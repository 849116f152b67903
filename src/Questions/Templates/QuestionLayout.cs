using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Shares out the middle of the exercise screen. A card holds what is asked: the words with their pictures, tables and boxes to fill in. It is as
/// high as they are, and the choices stand below it. Everything keeps its own size as long as there is room. The layout runs again by itself whenever
/// a part comes, goes or grows.
/// </summary>
public sealed partial class QuestionLayout : Layout
{
    const double Edge = 24,
        TextEdge = 56,
        ReadEdge = 36,
        Gap = 44;

    /// <summary>The room on the card for pictures, tables and boxes; texts keep more distance from its edge.</summary>
    public const double Width = Stage.CanvasWidth - 2 * (Sizes.Margin + Edge),
        TextWidth = Stage.CanvasWidth - 2 * (Sizes.Margin + TextEdge);
    public const double LargeLetters = 72;

    /// <summary>
    /// The sizes of letters, each with the height up to which a text takes it, and the least size of buttons and boxes. Only the last entry allows
    /// some that are smaller than fingers like them.
    /// </summary>
    static readonly (double Letters, double Height, double Touch)[] sizes =
    [
        (LargeLetters, 220, Sizes.Touch),
        (60, 360, Sizes.Touch),
        (50, Any, Sizes.Touch),
        (44, Any, Sizes.Touch),
        (44, Any, SmallestTouch),
    ];
    const double Any = double.MaxValue,
        SmallestTouch = .8 * Sizes.Touch;

    /// <summary>Lines with fractions in them are higher.</summary>
    const double HigherLines = 1.45;

    /// <summary>The largest scale of figures, and the smallest one before the text becomes smaller, too.</summary>
    const double LargestFigures = 1.2,
        SmallestFigures = .5,
        LeastToKeepTop = .85;

    /// <summary>The least scales of figures and choices in a question that is read above its solution.</summary>
    const double ReadableFigures = .7,
        ReadableChoices = .55;

    /// <summary>How much of the room that nobody needs lies above the card; the rest lies below the choices.</summary>
    const double ShareAbove = .3;

    /// <summary>Keeps the top of the card in place while all below it finds room: parts come and go while somebody looks at the question.</summary>
    public bool KeepsTop { get; set; }
    double begin;

    /// <summary>Above a solution the question is only read: it begins at the top, and its letters are smaller.</summary>
    bool isRead;

    /// <summary>The lower end of card and choices.</summary>
    public double Reach { get; private set; }

    /// <summary>The least height in which the question's figures can still be read.</summary>
    public double Least { get; private set; }

    public Picture card = null!;

    public Text text = null!;

    /// <summary>What stands below the text on the card, from top to bottom.</summary>
    public List<SceneObject> figures = [];
    public SceneObject choices = null!;

    /// <summary>Fades in what is new on the card. The card itself stays, or the screen would be empty for a moment.</summary>
    public void FadeIn()
    {
        foreach (var part in Object.Children)
            if (part != card)
                Motion.Fade(.15, 1, from: 0).Play(part);
    }

    protected override void Adopt(Func<SceneObject, SceneObject> cloneOf)
    {
        (card, text) = ((Picture)cloneOf(card), (Text)cloneOf(text));
        (figures, choices, isRead) = ([.. figures.Select(cloneOf)], cloneOf(choices), true);
    }

    /// <param name="Room">The card's width; above a solution it is narrower.</param>
    sealed record Part(SceneObject Object, Vec Size, double Room)
    {
        /// <summary>
        /// The scale of a figure. One that is too wide becomes smaller without the others. One that grows keeps the distance of texts from the card's
        /// edge.
        /// </summary>
        public double Scale(double most) => Math.Min(most, Math.Min((Room - 2 * Edge) / Size.X, Math.Max(1, TextWidth / Size.X)));
    }

    protected override double LayOut(Vec size, bool place)
    {
        if (!place || size.Y <= 0)
            return size.Y;
        double edge = isRead ? ReadEdge : TextEdge,
            largest = isRead ? 1 : LargestFigures;
        List<Part> shown =
        [
            .. figures
                .Where(area => area.Active)
                .Select(area => new Part(area, Natural(area), size.X))
                .Where(part => part.Size is { X: > 0, Y: > 0 }),
        ];
        double drawn = shown.Sum(part => part.Size.Y),
            buttons = choices.Active ? choices.DesiredSize(choices.Width).Y : 0;
        double small = ScaleOfChoices(size, buttons, drawn > 0 ? .35 : .55),
            below = buttons * small;
        var room = size.Y - 2 * edge - Gap * shown.Count - Sizes.Gap - below;
        var smallestTarget = SmallestTarget(shown);
        var words = FitText(touch => room - drawn * Math.Clamp(touch / smallestTarget, SmallestFigures, 1));
        if (isRead && buttons > 0) // choices become smaller before figures do, and before they would stand behind the steps
        {
            small = Math.Clamp((room + below - words - drawn) / buttons, Math.Min(small, ReadableChoices), small);
            room += below - buttons * small;
            below = buttons * small;
        }
        var scale = Math.Clamp((room - words) / drawn, .1, largest);
        if (KeepsTop)
            scale = Math.Clamp((room - words - begin) / drawn, Math.Min(scale, LeastToKeepTop), scale);
        var free = Math.Max(0, room - words - shown.Sum(part => part.Size.Y * part.Scale(scale)));
        if (!KeepsTop)
            begin = free * ShareAbove;
        double top = isRead ? 0 : Math.Min(begin, free),
            y = top + edge;

        if (words > 0)
        {
            var width = NarrowestWidth();
            Put(text, ((size.X - width) / 2, -y), (width, words));
            y += words + Gap;
        }
        foreach (var part in shown)
        {
            var (area, own, its) = (part.Object, part.Size, part.Scale(scale));
            Put(area, ((size.X - area.Width) / 2, -y - own.Y * (its - 1) / 2), (area.Width, own.Y));
            area.Scale = (its, its);
            y += own.Y * its + Gap;
        }
        y += edge - Gap;
        Put(card, (0, -top), (size.X, y - top));
        Put(choices, ((size.X - choices.Width) / 2, -y - Sizes.Gap + buttons * (1 - small) / 2), (choices.Width, buttons));
        choices.Scale = (small, small);
        Reach = y + (below > 0 ? Sizes.Gap + below : 0);
        Least =
            2 * edge
            + words
            + Gap * shown.Count
            + Sizes.Gap
            + shown.Sum(part => part.Size.Y * part.Scale(ReadableFigures))
            + buttons * ReadableChoices;
        return size.Y;
    }

    /// <summary>The scale of the choices. Above a solution they are only read, and leave room for the question.</summary>
    double ScaleOfChoices(Vec size, double height, double share) =>
        size.X >= choices.Width || height == 0 ? 1 : Math.Min(size.X / choices.Width, share * size.Y / height);

    // ---- text

    double TextHeight(double width) => text.Value != "" ? text.DesiredSize(width).Y : 0;

    /// <summary>Short texts have larger letters than long ones. Gives the text's height.</summary>
    double FitText(Func<double, double> roomWith)
    {
        var higher = text.Value.Contains(@"\frac") ? HigherLines : 1;
        foreach (var (letters, height, touch) in isRead ? sizes[1..] : sizes)
        {
            text.FontSize = letters;
            if (TextHeight(TextWidth) <= Math.Min(height * higher, roomWith(touch)))
                break;
        }
        BreakBetweenSentences();
        return TextHeight(TextWidth);
    }

    /// <summary>Begins a new line with each sentence, or only with the last one, if the text gets no higher and has no short line between others.</summary>
    void BreakBetweenSentences()
    {
        var written = text.Value = LastBlank().Replace(text.Value, "\u00A0");
        var height = TextHeight(TextWidth);
        if (!IsBetterWith(EndOfSentence()) && !IsBetterWith(LastSentence()))
            text.Value = written;

        bool IsBetterWith(Regex lineEnd)
        {
            text.Value = LastBlank().Replace(lineEnd.Replace(written, "\n"), "\u00A0");
            return text.Value != written && TextHeight(TextWidth) <= height && IsEven();
        }
    }

    bool IsEven()
    {
        const double shortest = .5;
        var starts = TextEngine.Current.Measure(text, (NarrowestWidth(), 0)).LineStarts;
        List<int> lengths = [.. starts.Zip(starts.Skip(1).Append(text.Value.Length), (start, end) => end - start)];
        return starts[^1] == text.Value.LastIndexOf('\n') + 1
            && lengths.Skip(1).SkipLast(1).All(length => length > shortest * lengths.Max());
    }

    /// <summary>The blank before a line's last word. It becomes a no-break space, so that this word never stands alone.</summary>
    [GeneratedRegex(@"(?<=[\p{L}\p{Mn}\d.,،:])(?<!<sprite) (?=[^\s{}\\]+$)", RegexOptions.Multiline)]
    private static partial Regex LastBlank();

    [GeneratedRegex(@"(?<=[.؟?!])\s")]
    private static partial Regex EndOfSentence();

    [GeneratedRegex(@"(?<=[.؟?!])\s(?!.*([.؟?!]\s|\n))", RegexOptions.Singleline)]
    private static partial Regex LastSentence();

    /// <summary>The narrowest width in which the text needs no more lines. So its lines are about equally long.</summary>
    double NarrowestWidth()
    {
        const double exactness = 8;
        double height = TextHeight(TextWidth),
            tooNarrow = 0,
            width = TextWidth;
        bool IsAsHigh(double tried) => Math.Abs(TextHeight(tried) - height) <= 1;
        var laid = TextEngine.Current.Measure(text, (width, 0));
        var tight = Math.Min(width, laid.Width + exactness);
        if (IsAsHigh(tight))
        {
            width = tight;
            if (laid.LineStarts.Count == 1)
                return width;
        }
        while (width - tooNarrow > exactness)
        {
            var tried = (tooNarrow + width) / 2;
            if (IsAsHigh(tried))
                width = tried;
            else
                tooNarrow = tried;
        }
        return width;
    }

    // ---- figures

    /// <summary>The size of an area: as wide as its widest child, unless it arranges them in a grid.</summary>
    static Vec Natural(SceneObject area)
    {
        var isGrid = area.Get<Grid>() is { Enabled: true };
        if (area.Get<Column>() is { } column)
            column.Enabled = !isGrid; // repeated pictures
        return (
            isGrid ? area.Width : area.Children.Where(child => child.Active).Select(child => child.Width).DefaultIfEmpty().Max(),
            area.DesiredSize(area.Width).Y
        );
    }

    /// <summary>The smallest button or box that a finger has to hit.</summary>
    static double SmallestTarget(List<Part> parts)
    {
        var targets =
            from part in parts
            from target in part.Object.All<Picture>(shownOnly: true)
            where target is Button or InputField
            select Math.Min(target.Size.X, target.Size.Y) * ScaleIn(part.Object, target);
        return targets.DefaultIfEmpty(double.PositiveInfinity).Min();
    }

    static double ScaleIn(SceneObject area, SceneObject o) => o == area ? 1 : o.Scale.X * ScaleIn(area, o.Parent!);
}
