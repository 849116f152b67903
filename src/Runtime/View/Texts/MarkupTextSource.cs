using System.Text.RegularExpressions;
using Avalonia.Media;
using Avalonia.Media.TextFormatting;

namespace Vantoq.Runtime;

/// <summary>
/// Gives a text to the toolkit's layout: splits it at its tags, such as "&lt;b&gt;", into runs with one style each, and replaces its formulas.
/// </summary>
sealed partial class MarkupTextSource : ITextSource
{
    // Control characters. Between these two, all characters are drawn from left to right in the given order. Each line needs its own pair.
    const string OverrideStart = "\u202D",
        OverrideEnd = "\u202C";

    // Control characters around a calculation in an Arabic line, which would otherwise be shown in reverse order ("17 - 25").
    const string IsolateStart = "\u2066",
        IsolateEnd = "\u2069";

    readonly List<(int Start, TextRun Run)> runs = [];

    /// <summary>For each character of the runs, its index in the original text.</summary>
    readonly List<int> originalIndexes = [];
    readonly Text text;
    readonly double fontSize,
        availableWidth;
    readonly Stack<string> colourStack = [];
    List<(int Start, int End)> calculations = [];
    int boldDepth,
        endIndex = int.MaxValue;

    public MarkupTextSource(Text text, double fontSize, double availableWidth)
    {
        (this.text, this.fontSize, this.availableWidth) = (text, fontSize, availableWidth);
        boldDepth = text.IsBold ? 1 : 0;
        colourStack.Push(text.Colour);
        ReadMarkup(
            text.Direction == TextDirection.Plain
                ? text.Value
                : ReplaceFormulas(
                    DisplayOrder.KeepCalculationsOnOneLine(DisplayOrder.KeepUnitsWithNumbers(MinusSign.ReplaceHyphens(text.Value)))
                )
        );
        Direction = FindDirection();
    }

    /// <summary>The style of the parts to which no tag applies.</summary>
    public TextRunProperties DefaultStyle => CreateStyle(text.IsBold, text.Colour);

    /// <summary>
    /// The direction of the whole text; left to right for texts in display order. For others, a direction mark at the beginning decides. Without one,
    /// the text runs from right to left if its first letter or most of its letters are Arabic, and a text marked as English only if all are.
    /// </summary>
    public FlowDirection Direction { get; }

    FlowDirection FindDirection()
    {
        if (text.Direction == TextDirection.Plain || text.Value.StartsWith('\u200E'))
            return FlowDirection.LeftToRight;
        if (text.Value.StartsWith('\u200F'))
            return FlowDirection.RightToLeft;
        List<char> letters = [.. runs.SelectMany(entry => entry.Run.Text.ToArray()).Where(char.IsLetter)];
        int arabicCount = letters.Count(IsRightToLeft),
            otherCount = letters.Count - arabicCount;
        return
            arabicCount > 0
            && (text.Direction == TextDirection.LeftToRight ? otherCount == 0 : arabicCount > otherCount || IsRightToLeft(letters[0]))
            ? FlowDirection.RightToLeft
            : FlowDirection.LeftToRight;
    }

    static bool IsRightToLeft(char letter) => letter is >= '\u0590' and < '\u0900' or >= '\uFB1D' and <= '\uFEFC';

    public TextRun GetTextRun(int index)
    {
        var runIndex = runs.BinarySearch((index, null!), runComparer);
        var (start, run) = runIndex < 0 ? runs.ElementAtOrDefault(~runIndex - 1) : runs[runIndex];
        if (run == null || index >= start + run.Length)
            return new TextEndOfParagraph();
        return index == start || run is not TextCharacters ? run : new TextCharacters(run.Text[(index - start)..], run.Properties!);
    }

    static readonly Comparer<(int Start, TextRun Run)> runComparer = Comparer<(int Start, TextRun Run)>.Create(
        (first, second) => first.Start - second.Start
    );

    /// <summary>Converts a character's index in the laid-out text to its index in the original text.</summary>
    public int OriginalIndexOf(int index) =>
        Math.Min(index, endIndex) is var runIndex && runIndex < originalIndexes.Count ? originalIndexes[runIndex] : text.Value.Length;

    /// <summary>Whether a line break before this character would divide a word. An apostrophe behind a letter belongs to the word.</summary>
    public bool IsInWord(int index) =>
        index > 0
        && index < text.Value.Length
        && char.IsLetterOrDigit(text.Value[index - 1])
        && (char.IsLetterOrDigit(text.Value[index]) || text.Value[index] is '\'' or '’');

    // ---- shortening a text that doesn't fit

    /// <summary>
    /// The indexes where the text may be cut: behind a word or a letter, but never within a number, because a wrong number would remain. Empty for
    /// texts that are already in display order.
    /// </summary>
    public IReadOnlyList<int> PossibleEndIndexes =>
        text.Direction == TextDirection.Plain
            ? []
            :
            [
                .. PossibleEndPattern()
                    .Matches(string.Concat(runs.Select(entry => entry.Run is TextCharacters ? entry.Run.Text.ToString() : "\uFFFC")))
                    .Select(match => match.Index),
            ];

    /// <summary>Matches the positions between two letters, and those between a word or number and the next space.</summary>
    [GeneratedRegex(@"(?<=[\p{L}\p{M}])(?=\p{L})|(?<=[\p{L}\p{M}\p{N}])(?=[\p{P}\p{Cf}]*[ \n])")]
    private static partial Regex PossibleEndPattern();

    /// <summary>Cuts the text at this index and adds "…". Within an Arabic word, an invisible joiner keeps the last letter's joined form.</summary>
    public void TruncateAt(int index)
    {
        var directionMark = DirectionMarkAt(index);
        endIndex = index;
        runs.RemoveAll(entry => entry.Start >= index);
        var (start, lastRun) = runs[^1];
        var (keptText, removedText) = (lastRun.Text[..(index - start)], lastRun.Text[(index - start)..]);
        var joiner = removedText.Length > 0 && char.IsLetter(removedText.Span[0]) ? "\u200D" : "";
        runs[^1] = (start, new TextCharacters($"{keptText}{joiner}", lastRun.Properties!));
        var style = lastRun.Properties is { } lastStyle && lastStyle != invisibleStyle ? lastStyle : DefaultStyle; // formulas and inline pictures end with an invisible character, whose style doesn't suit "…"
        runs.Add((index + joiner.Length, new TextCharacters($"{IsolateEnd}…{directionMark}", style)));
    }

    /// <summary>
    /// A direction mark for the end of a cut text. Without it, "…" could stand at the wrong end if an Arabic name in an English text is cut, or an
    /// English name in an Arabic text.
    /// </summary>
    string DirectionMarkAt(int index)
    {
        // IsLeft: whether the letter is before the cut, so that it remains
        var letters = runs.SelectMany(entry =>
                entry.Run.Text.ToArray().Select((letter, i) => (IsLeft: entry.Start + i < index, Letter: letter))
            )
            .Where(entry => char.IsLetter(entry.Letter))
            .ToList();
        if (letters.FindLastIndex(entry => entry.IsLeft) is not (>= 0 and var lastKeptIndex))
            return "";
        var isArabic = IsRightToLeft(letters[lastKeptIndex].Letter);
        if (lastKeptIndex + 1 < letters.Count && IsRightToLeft(letters[lastKeptIndex + 1].Letter) != isArabic)
            return ""; // the cut is where the language changes, so the whole text's direction is right for "…"
        return isArabic ? "\u200F" : "\u200E";
    }

    /// <summary>Splits a text at its tags, and adds a run for each part.</summary>
    void ReadMarkup(string markup)
    {
        var position = 0;
        if (text.Direction == TextDirection.Plain)
            AddText(OverrideStart, 0);
        else
            calculations = [.. FindCalculations(markup)];
        foreach (Match tag in TagPattern().Matches(markup))
        {
            AddPassage(markup, position, tag.Index);
            position = tag.Index + tag.Length;
            ApplyTag(tag);
        }
        AddPassage(markup, position, markup.Length);
    }

    void ApplyTag(Match tag)
    {
        if (tag.Groups["sprite"] is { Success: true } sprite)
            AddSprite(sprite.Value, tag.Index);
        else if (tag.Groups["colour"] is { Success: true } colour)
            colourStack.Push(colour.Value);
        else if (tag.Value == "<b>")
            boldDepth++;
        else if (tag.Value == "</b>")
            boldDepth = Math.Max(0, boldDepth - 1);
        else if (colourStack.Count > 1)
            colourStack.Pop();
    }

    /// <summary>Adds a part of the text that contains no tags, line by line.</summary>
    void AddPassage(string markup, int start, int end)
    {
        while (start < end)
        {
            var lineEnd = markup.IndexOf('\n', start, end - start) + 1;
            var passageEnd = lineEnd == 0 ? end : lineEnd;
            if (text.Direction == TextDirection.Plain && lineEnd != 0)
            {
                AddText(markup[start..(lineEnd - 1)], start);
                AddText(OverrideEnd, lineEnd - 1);
                AddText("\n", lineEnd - 1);
                AddText(OverrideStart, lineEnd);
            }
            else if (text.Direction != TextDirection.Plain)
                AddWithCalculations(markup, start, passageEnd);
            else
                AddText(markup[start..passageEnd], start);
            start = passageEnd;
        }
    }

    /// <summary>
    /// Adds a part of a line, with control characters at the ends of its calculations. A calculation can begin or end in another part.
    /// </summary>
    void AddWithCalculations(string markup, int passageStart, int passageEnd)
    {
        var position = passageStart;
        foreach (var (start, end) in calculations.Where(part => part.Start < passageEnd && part.End > passageStart))
        {
            var (overlapStart, overlapEnd) = (Math.Max(start, passageStart), Math.Min(end, passageEnd));
            AddText(markup[position..overlapStart], position);
            if (overlapStart == start)
            {
                if (start > 0 && markup[start - 1] == 'و' && markup[overlapStart..overlapEnd].Any(char.IsLetter))
                    AddText("\u202F", start); // a narrow space, because the unit in "و12 kg" would touch the "و"
                AddText(IsolateStart, start);
            }
            AddText(DisplayOrder.WithNoBreakSpaces(markup[overlapStart..overlapEnd]), overlapStart);
            if (overlapEnd == end)
            {
                AddText(IsolateEnd, end);
                if (NeedsGap(markup[start], TagPattern().Replace(markup[end..], "").FirstOrDefault()))
                    AddText("\u200A", end);
            }
            position = overlapEnd;
        }
        AddText(markup[position..passageEnd], position);
    }

    /// <summary>
    /// Whether a thin space is needed between a calculation and the punctuation mark behind it. In an Arabic line the mark is on the calculation's
    /// left: ".80 cm" would look like less than 1 cm, and a minus would touch the mark.
    /// </summary>
    static bool NeedsGap(char firstCharacter, char nextCharacter) =>
        nextCharacter == '.' && char.IsDigit(firstCharacter)
        || nextCharacter is '.' or '؟' or '،' && firstCharacter is '-' or '−' or FormulaPlaceholder;

    /// <summary>
    /// Finds the parts of each line that run from left to right, such as calculations. Tags inside a number don't divide it. A coloured passage
    /// without Arabic letters, such as the answer "x + 12, 32", is always one part.
    /// </summary>
    IEnumerable<(int Start, int End)> FindCalculations(string markup)
    {
        var tagIndexes = TagPattern().Matches(markup).SelectMany(tag => Enumerable.Range(tag.Index, tag.Length)).ToHashSet();
        var withoutColouredMathematics = ColouredMathematicsPattern().Replace(markup, passage => new string('X', passage.Length));
        foreach (Match line in LinePattern().Matches(markup))
        {
            List<int> textIndexes = [.. Enumerable.Range(line.Index, line.Length).Where(index => !tagIndexes.Contains(index))];
            var lineText = string.Concat(textIndexes.Select(index => withoutColouredMathematics[index]));
            foreach (
                var part in IsLineWithoutArabic(lineText) && lineText != ""
                    ? [0..CalculationEnd(lineText)]
                    : DisplayOrder.FindLeftToRightRanges(lineText)
            )
                yield return (textIndexes[part.Start.Value], textIndexes[part.End.Value - 1] + 1);
        }
    }

    /// <summary>Matches the content of a colour tag if it has no Arabic letters.</summary>
    [GeneratedRegex(@"(?<=<color=[^>]*>)[^<>\n\p{IsArabic}]+(?=</color>)")]
    private static partial Regex ColouredMathematicsPattern();

    /// <summary>Matches a line, or the part of a line before or behind an inline picture.</summary>
    [GeneratedRegex(@"(?:(?!<sprite)[^\n])+")]
    private static partial Regex LinePattern();

    /// <summary>Whether a line has no Arabic letters, although the whole text has some.</summary>
    bool IsLineWithoutArabic(string line) => text.Value.Any(DisplayOrder.IsArabicLetter) && !line.Any(DisplayOrder.IsArabicLetter);

    /// <summary>
    /// Where the calculation in a line without Arabic ends: before a full stop, as in "AE = AD.", because the stop belongs to the Arabic sentence. In
    /// a line with English words, the stop belongs to them, and the whole line counts.
    /// </summary>
    static int CalculationEnd(string line) =>
        line is [.., not '.', '.'] && !EnglishWordPattern().IsMatch(line) ? line.Length - 1 : line.Length;

    [GeneratedRegex("[a-z]{3}")]
    private static partial Regex EnglishWordPattern();

    void AddText(string characters, int originalIndex)
    {
        if (text.Font != "" || !text.Value.Contains("<b>"))
            AddRun(characters, originalIndex, text.Font);
        else
            foreach (Match part in LatinPassagePattern().Matches(characters))
                AddRun(part.Value, originalIndex + part.Index, part.Groups["latin"].Success ? Fonts.Latin : text.Font);
    }

    /// <summary>
    /// Matches a passage that begins with a Latin letter, or one without Latin letters. In texts with bold words, Latin letters need the Latin font,
    /// or they could wrongly be bold, too.
    /// </summary>
    [GeneratedRegex(@"(?<latin>[A-Za-z][^\u0590-\u08FF\uFB1D-\uFEFC]*)|[^A-Za-z]+")]
    private static partial Regex LatinPassagePattern();

    void AddRun(string characters, int originalIndex, string font)
    {
        foreach (Match part in FormulaOrTextPattern().Matches(characters))
        {
            if (part.Value[0] == FormulaPlaceholder)
            {
                AddFormula(IndexWithoutPlaceholders(originalIndex + part.Index));
                continue;
            }
            runs.Add((originalIndexes.Count, new TextCharacters(part.Value, CreateStyle(boldDepth > 0, colourStack.Peek(), font))));
            for (int i = 0; i < part.Length; i++)
                originalIndexes.Add(IndexWithoutPlaceholders(originalIndex + part.Index + i));
        }
    }

    [GeneratedRegex("\uFFFC|[^\uFFFC]+")]
    private static partial Regex FormulaOrTextPattern();

    void AddSprite(string name, int originalIndex)
    {
        if (ImageCache.Find(name) is not { } picture)
            return;
        AddInline(
            [new InlinePicture(picture, fontSize, CreateStyle(boldDepth > 0, colourStack.Peek())), InvisibleCharacter("0")],
            originalIndex
        );
    }

    GenericTextRunProperties CreateStyle(bool isBold, string colour, string? font = null) =>
        new(Fonts.TypefaceOf(font ?? text.Font, isBold), fontSize, foregroundBrush: BrushCache.FromColour(colour));

    [GeneratedRegex("""</?b>|<color="?(?<colour>#[0-9A-Fa-f]{6,8})"?>|</color>|<sprite name="?(?<sprite>[^">]*)"?>""")]
    private static partial Regex TagPattern();

    /// <summary>An image that is as high as the letters, and is laid out like one.</summary>
    sealed class InlinePicture(IImage picture, double fontSize, TextRunProperties style) : DrawableTextRun
    {
        public override Avalonia.Size Size { get; } = new(fontSize * 1.1 * picture.Size.Width / picture.Size.Height, fontSize * 1.1);
        public override double Baseline => fontSize * .9;
        public override TextRunProperties Properties => style;

        public override void Draw(DrawingContext context, Avalonia.Point origin) =>
            context.DrawImage(picture, new Avalonia.Rect(origin, Size));
    }
}
