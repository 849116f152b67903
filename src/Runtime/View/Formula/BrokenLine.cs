namespace Vantoq.Runtime;

/// <summary>
/// Breaks a row of boxes into lines. A calculation keeps together where a line has room for it, and in Arabic all that runs from left to right.
/// Arabic stands in display order, so its first words are at the right end: there the first line is filled from.
/// </summary>
sealed class BrokenLine
{
    /// <summary>What never comes apart, with the gap on its left. Its place counts from the left.</summary>
    readonly record struct Word(int Place, Gap Before, List<Box> Boxes)
    {
        public double Width => Before.Width + Boxes.Sum(box => box.Width);
        public string Text { get; } = string.Concat(Boxes.Select(Letters));
    }

    readonly double width;
    readonly List<List<Word>> runs = [];

    public BrokenLine(List<Box> boxes, double width)
    {
        this.width = width;
        List<Word> words = [.. Words(boxes)];
        var line = string.Join(' ', words.Select(word => word.Text));
        var isArabic = line.Any(DisplayOrder.IsArabicLetter);
        List<Range> calculations = [.. DisplayOrder.LeftToRight(line)];
        var at = -1; // of the blank before the word
        foreach (var word in words)
        {
            if (at > 0 && (isArabic ? calculations.Exists(part => part.Start.Value < at && at < part.End.Value) : BeginsWithOperator(word)))
                runs[^1].Add(word);
            else
                runs.Add([word]);
            at += word.Text.Length + 1;
        }
        if (isArabic)
            runs.Reverse();
    }

    public IEnumerable<IReadOnlyList<Box>> Lines()
    {
        List<Word> line = [];
        foreach (var part in runs.SelectMany(run => WidthOf(run) <= width ? [run] : run.Select(word => new List<Word> { word })))
        {
            if (line.Count > 0 && WidthOf([.. line, .. part]) > width)
            {
                yield return Shown(line);
                line = [];
            }
            line.AddRange(part);
        }
        yield return Shown(line);
    }

    static IEnumerable<Word> Words(List<Box> boxes)
    {
        var (start, before) = (0, new Gap(0));
        for (int i = 1; i < boxes.Count; i++)
        {
            if (boxes[i] is not Gap { Breaks: true } gap)
                continue;
            yield return new(start, before, boxes[start..i]);
            (start, before) = (i + 1, gap);
        }
        yield return new(start, before, boxes[start..]);
    }

    static bool BeginsWithOperator(Word word) => word.Text is [var first, ..] && (Symbols.IsRelation(first) || Symbols.CanBeSign(first));

    static string Letters(Box box) =>
        box switch
        {
            Glyphs glyphs => glyphs.Text,
            Compound compound => string.Concat(compound.Parts.Select(part => Letters(part.Box))),
            _ => "",
        };

    static double WidthOf(List<Word> words) => words.Sum(word => word.Width) - words.MinBy(word => word.Place).Before.Width;

    static List<Box> Shown(List<Word> words) =>
        [.. words.OrderBy(word => word.Place).SelectMany(word => word.Boxes.Prepend(word.Before)).Skip(1)];
}
