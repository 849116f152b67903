namespace Vantoq.Common;

/// <summary>
/// Breaks shaped Arabic into the lines of the text that will show it. A plain text that wrapped display order by itself
/// would put the end of a sentence first, so lines are measured in reading order and turned one by one.
/// </summary>
public static class LineBreaks
{
    /// <summary>Takes shaped texts in reading order, gives lines in display order. Without a display every paragraph is one line.</summary>
    public static IEnumerable<string> Break(string shaped, Text? display) =>
        shaped
            .ReplaceLineEndings("\n")
            .Split('\n')
            .SelectMany(paragraph => Lines(paragraph, display).Select(line => DisplayOrder.Turn(line, paragraph)));

    static IEnumerable<string> Lines(string paragraph, Text? display)
    {
        if (display == null || paragraph == "")
            return [paragraph];
        var starts = Starts(paragraph, display);
        return starts
            .Select((start, i) => paragraph[start..(i + 1 < starts.Count ? starts[i + 1] : paragraph.Length)].Trim())
            .Where(line => line != "");
    }

    static IReadOnlyList<int> Starts(string paragraph, Text display)
    {
        var shown = display.Value;
        display.Value = string.Concat(Glued(paragraph).Select(ArabicTable.Convert)); // or the display would join letters that only touch in reading order
        var starts = display.LineStarts;
        display.Value = shown;
        return starts;
    }

    static string Glued(string paragraph)
    {
        foreach (var part in DisplayOrder.LeftToRight(paragraph))
            paragraph = string.Concat(paragraph[..part.Start], DisplayOrder.Unbroken(paragraph[part]), paragraph[part.End..]);
        return paragraph;
    }
}

/// <summary>On a plain text: breaks Arabic in display order into lines that read from the top.</summary>
public sealed class TextArabicLinesFix : Component
{
    /// <summary>Does it for the text of the scene's design.</summary>
    public bool fixOnStart;

    protected override void Start()
    {
        if (fixOnStart)
            FixLines(Object.Need<Text>().Value);
    }

    public string FixLines(string text)
    {
        var display = Object.Need<Text>();
        var read = string.Join('\n', text.ReplaceLineEndings("\n").Split('\n').Select(DisplayOrder.Turn));
        return display.Value = string.Join('\n', LineBreaks.Break(read, display)).TrimEnd('\n');
    }
}
