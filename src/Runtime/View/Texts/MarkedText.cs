using System.Text.RegularExpressions;
using Avalonia.Media;
using Avalonia.Media.TextFormatting;

namespace Vantoq.Runtime;

/// <summary>Splits a text at its marks, such as "&lt;b&gt;", into runs to lay out, and knows where each of their characters stands in the text as written.</summary>
sealed partial class MarkedText : ITextSource
{
    // Between these two control characters the layout keeps the order of all others. They end with their paragraph.
    const string KeepOrder = "\u202D",
        OrderEnd = "\u202C";

    // These enclose a calculation in an Arabic line, which would turn "25 - 17" round.
    const string LeftToRight = "\u2066",
        LeftToRightEnd = "\u2069";

    readonly List<(int Start, TextRun Run)> runs = [];
    readonly List<int> origins = [];
    readonly Text text;
    readonly double size,
        width;
    readonly Stack<string> colours = [];
    List<(int From, int To)> calculations = [];
    int bold,
        end = int.MaxValue;

    public MarkedText(Text text, double size, double width)
    {
        (this.text, this.size, this.width) = (text, size, width);
        bold = text.Bold ? 1 : 0;
        colours.Push(text.Colour);
        Read(
            text.Direction == TextDirection.Plain
                ? text.Value
                : WithPlaces(DisplayOrder.WithCalculations(DisplayOrder.WithUnits(MinusSign.In(text.Value))))
        );
        Direction = FindDirection();
    }

    /// <summary>The style of the text where no mark changes it.</summary>
    public TextRunProperties Plain => Style(text.Bold, text.Colour);

    /// <summary>
    /// A direction mark at the text's beginning decides, or else most of its letters, because Arabic may begin with "x". What begins in Arabic is Arabic,
    /// however long the names in it are. English that may hold Arabic names runs to the left only if it has no Latin letters at all.
    /// </summary>
    public FlowDirection Direction { get; }

    FlowDirection FindDirection()
    {
        if (text.Direction == TextDirection.Plain || text.Value.StartsWith('\u200E'))
            return FlowDirection.LeftToRight;
        if (text.Value.StartsWith('\u200F'))
            return FlowDirection.RightToLeft;
        List<char> letters = [.. runs.SelectMany(r => r.Run.Text.ToArray()).Where(char.IsLetter)];
        int arabic = letters.Count(IsRightToLeft),
            other = letters.Count - arabic;
        return arabic > 0 && (text.Direction == TextDirection.LeftToRight ? other == 0 : arabic > other || IsRightToLeft(letters[0]))
            ? FlowDirection.RightToLeft
            : FlowDirection.LeftToRight;
    }

    static bool IsRightToLeft(char letter) => letter is >= '\u0590' and < '\u0900' or >= '\uFB1D' and <= '\uFEFC';

    public TextRun GetTextRun(int index)
    {
        var at = runs.BinarySearch((index, null!), byStart);
        var (start, run) = at < 0 ? runs.ElementAtOrDefault(~at - 1) : runs[at];
        if (run == null || index >= start + run.Length)
            return new TextEndOfParagraph();
        return index == start || run is not TextCharacters ? run : new TextCharacters(run.Text[(index - start)..], run.Properties!);
    }

    static readonly Comparer<(int Start, TextRun Run)> byStart = Comparer<(int Start, TextRun Run)>.Create(
        (one, other) => one.Start - other.Start
    );

    /// <summary>The place in the written text of a character of the laid-out one.</summary>
    public int Origin(int index) => Math.Min(index, end) is var at && at < origins.Count ? origins[at] : text.Value.Length;

    /// <summary>An apostrophe at its end belongs to the word.</summary>
    public bool IsInWord(int place) =>
        place > 0
        && place < text.Value.Length
        && char.IsLetterOrDigit(text.Value[place - 1])
        && (char.IsLetterOrDigit(text.Value[place]) || text.Value[place] is '\'' or '’');

    // ---- ending early

    /// <summary>Where the laid-out text can stop: after a word or a letter, never within a number, of which another one would be left.
    /// What stands in display order already stays whole.</summary>
    public IReadOnlyList<int> Ends =>
        text.Direction == TextDirection.Plain
            ? []
            :
            [
                .. PossibleEnds()
                    .Matches(string.Concat(runs.Select(r => r.Run is TextCharacters ? r.Run.Text.ToString() : "\uFFFC")))
                    .Select(found => found.Index),
            ];

    [GeneratedRegex(@"(?<=[\p{L}\p{M}])(?=\p{L})|(?<=[\p{L}\p{M}\p{N}])(?=[\p{P}\p{Cf}]*[ \n])")]
    private static partial Regex PossibleEnds();

    /// <summary>Leaves out the rest and adds "…". Within a word the last letter keeps the form that joins it to the next one.</summary>
    public void EndAt(int place)
    {
        var direction = DirectionAt(place);
        end = place;
        runs.RemoveAll(r => r.Start >= place);
        var (start, last) = runs[^1];
        var (left, rest) = (last.Text[..(place - start)], last.Text[(place - start)..]);
        var joiner = rest.Length > 0 && char.IsLetter(rest.Span[0]) ? "\u200D" : "";
        runs[^1] = (start, new TextCharacters($"{left}{joiner}", last.Properties!));
        var style = last.Properties is { } its && its != unseen ? its : Plain; // formulas and small pictures end with such a sign
        runs.Add((place + joiner.Length, new TextCharacters($"{LeftToRightEnd}…{direction}", style)));
    }

    /// <summary>Where an Arabic name in an English line is cut, or the other way round, "…" stands at the name's end, and not in front of it.</summary>
    string DirectionAt(int place)
    {
        var letters = runs.SelectMany(r => r.Run.Text.ToArray().Select((letter, i) => (IsLeft: r.Start + i < place, Letter: letter)))
            .Where(one => char.IsLetter(one.Letter))
            .ToList();
        if (letters.FindLastIndex(one => one.IsLeft) is not (>= 0 and var last))
            return "";
        var isArabic = IsRightToLeft(letters[last].Letter);
        if (last + 1 < letters.Count && IsRightToLeft(letters[last + 1].Letter) != isArabic)
            return ""; // the line goes on
        return isArabic ? "\u200F" : "\u200E";
    }

    void Read(string written)
    {
        var at = 0;
        if (text.Direction == TextDirection.Plain)
            Add(KeepOrder, 0);
        else
            calculations = [.. CalculationsIn(written)];
        foreach (Match mark in Marks().Matches(written))
        {
            AddWritten(written, at, mark.Index);
            at = mark.Index + mark.Length;
            Obey(mark);
        }
        AddWritten(written, at, written.Length);
    }

    void Obey(Match mark)
    {
        if (mark.Groups["sprite"] is { Success: true } sprite)
            AddSprite(sprite.Value, mark.Index);
        else if (mark.Groups["colour"] is { Success: true } colour)
            colours.Push(colour.Value);
        else if (mark.Value == "<b>")
            bold++;
        else if (mark.Value == "</b>")
            bold = Math.Max(0, bold - 1);
        else if (colours.Count > 1)
            colours.Pop();
    }

    void AddWritten(string written, int from, int to)
    {
        while (from < to)
        {
            var end = written.IndexOf('\n', from, to - from) + 1;
            var stop = end == 0 ? to : end;
            if (text.Direction == TextDirection.Plain && end != 0)
            {
                Add(written[from..(end - 1)], from);
                Add(OrderEnd, end - 1);
                Add("\n", end - 1);
                Add(KeepOrder, end);
            }
            else if (text.Direction != TextDirection.Plain)
                AddWithCalculations(written, from, stop);
            else
                Add(written[from..stop], from);
            from = stop;
        }
    }

    /// <summary>A calculation may go on behind a mark such as "&lt;b&gt;": the characters that enclose it stand only at its ends.</summary>
    void AddWithCalculations(string written, int from, int to)
    {
        var at = from;
        foreach (var (start, stop) in calculations.Where(part => part.From < to && part.To > from))
        {
            var (first, last) = (Math.Max(start, from), Math.Min(stop, to));
            Add(written[at..first], at);
            if (first == start)
            {
                if (start > 0 && written[start - 1] == 'و' && written[first..last].Any(char.IsLetter))
                    Add("\u202F", start); // the unit of "و12 kg" would touch it
                Add(LeftToRight, start);
            }
            Add(DisplayOrder.Unbroken(written[first..last]), first);
            if (last == stop)
            {
                Add(LeftToRightEnd, stop);
                if (MayNotTouch(written[start], Marks().Replace(written[stop..], "").FirstOrDefault()))
                    Add("\u200A", stop);
            }
            at = last;
        }
        Add(written[at..to], at);
    }

    /// <summary>
    /// A sentence's full stop stands on the left of a calculation at its end, so the two need a gap: ".80 cm" would be less than one, and a minus would
    /// touch the stop.
    /// </summary>
    static bool MayNotTouch(char first, char mark) =>
        mark == '.' && char.IsDigit(first) || mark is '.' or '؟' or '،' && first is '-' or '−' or Place;

    /// <summary>
    /// Finds the calculations in each line, passing over marks: a digit with a colour still belongs to its number. Whatever has a colour and no Arabic
    /// letters counts as a calculation, such as the answer "x + 12, 32". A small picture ends a calculation.
    /// </summary>
    IEnumerable<(int From, int To)> CalculationsIn(string written)
    {
        var marks = Marks().Matches(written).SelectMany(mark => Enumerable.Range(mark.Index, mark.Length)).ToHashSet();
        var plain = ColouredMathematics().Replace(written, passage => new string('X', passage.Length));
        foreach (Match line in Lines().Matches(written))
        {
            List<int> places = [.. Enumerable.Range(line.Index, line.Length).Where(place => !marks.Contains(place))];
            var read = string.Concat(places.Select(place => plain[place]));
            foreach (var part in IsCalculation(read) && read != "" ? [0..CalculationEnd(read)] : DisplayOrder.LeftToRight(read))
                yield return (places[part.Start.Value], places[part.End.Value - 1] + 1);
        }
    }

    [GeneratedRegex(@"(?<=<color=[^>]*>)[^<>\n\p{IsArabic}]+(?=</color>)")]
    private static partial Regex ColouredMathematics();

    [GeneratedRegex(@"(?:(?!<sprite)[^\n])+")]
    private static partial Regex Lines();

    /// <summary>A line without Arabic in an Arabic text.</summary>
    bool IsCalculation(string line) => text.Value.Any(DisplayOrder.IsArabicLetter) && !line.Any(DisplayOrder.IsArabicLetter);

    /// <summary>The full stop behind "AE = AD." stands on its left, where the Arabic sentence ends. English words keep theirs.</summary>
    static int CalculationEnd(string line) => line is [.., not '.', '.'] && !EnglishWord().IsMatch(line) ? line.Length - 1 : line.Length;

    [GeneratedRegex("[a-z]{3}")]
    private static partial Regex EnglishWord();

    void Add(string characters, int origin)
    {
        if (text.Font != "" || !text.Value.Contains("<b>"))
            AddRun(characters, origin, text.Font);
        else
            foreach (Match part in LatinPassages().Matches(characters))
                AddRun(part.Value, origin + part.Index, part.Groups["latin"].Success ? Fonts.Latin : text.Font);
    }

    /// <summary>A letter that the font lacks gets the weight of the text before it. So in texts with bold words, Latin letters get a font that has them.</summary>
    [GeneratedRegex(@"(?<latin>[A-Za-z][^\u0590-\u08FF\uFB1D-\uFEFC]*)|[^A-Za-z]+")]
    private static partial Regex LatinPassages();

    void AddRun(string characters, int origin, string font)
    {
        foreach (Match part in FormulasAndOthers().Matches(characters))
        {
            if (part.Value[0] == Place)
            {
                AddFormula(Source(origin + part.Index));
                continue;
            }
            runs.Add((origins.Count, new TextCharacters(part.Value, Style(bold > 0, colours.Peek(), font))));
            for (int i = 0; i < part.Length; i++)
                origins.Add(Source(origin + part.Index + i));
        }
    }

    [GeneratedRegex("\uFFFC|[^\uFFFC]+")]
    private static partial Regex FormulasAndOthers();

    void AddSprite(string name, int origin)
    {
        if (Pictures.Find(name) is not { } picture)
            return;
        AddInline([new Sprite(picture, size, Style(bold > 0, colours.Peek())), Unseen("0")], origin);
    }

    GenericTextRunProperties Style(bool bold, string colour, string? font = null) =>
        new(Fonts.Face(font ?? text.Font, bold), size, foregroundBrush: Brushes.Find(colour));

    [GeneratedRegex("""</?b>|<color="?(?<colour>#[0-9A-Fa-f]{6,8})"?>|</color>|<sprite name="?(?<sprite>[^">]*)"?>""")]
    private static partial Regex Marks();

    /// <summary>A small picture that stands in the line like a letter.</summary>
    sealed class Sprite(IImage picture, double size, TextRunProperties style) : DrawableTextRun
    {
        public override Avalonia.Size Size { get; } = new(size * 1.1 * picture.Size.Width / picture.Size.Height, size * 1.1);
        public override double Baseline => size * .9;
        public override TextRunProperties Properties => style;

        public override void Draw(DrawingContext context, Avalonia.Point origin) =>
            context.DrawImage(picture, new Avalonia.Rect(origin, Size));
    }
}
