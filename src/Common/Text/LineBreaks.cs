using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>
/// Breaks shaped Arabic into the lines of the text that will show it. A plain text that wrapped display order by itself
/// would put the end of a sentence first, so lines are measured in reading order and turned one by one.
/// </summary>
public static partial class LineBreaks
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

    static List<int> Starts(string paragraph, Text display)
    {
        var (measured, origins) = Samples(Glued(paragraph));
        var shown = display.Value;
        display.Value = string.Concat(measured.Select(ArabicTable.Convert)); // or the display would join letters that only touch in reading order
        List<int> starts = [.. display.LineStarts.Select(start => origins[start]).Distinct()];
        display.Value = shown;
        return starts;
    }

    static string Glued(string paragraph)
    {
        foreach (var part in DisplayOrder.LeftToRight(paragraph))
            paragraph = string.Concat(paragraph[..part.Start], DisplayOrder.Unbroken(paragraph[part]), paragraph[part.End..]);
        return paragraph;
    }

    /// <summary>Values are filled in after the lines are broken, so each placeholder is measured as a text about as long as its value.</summary>
    static (string Text, List<int> Origins) Samples(string paragraph)
    {
        var text = new StringBuilder();
        List<int> origins = [];
        var at = 0;
        foreach (Match mark in Placeholders().Matches(paragraph))
        {
            Add(paragraph[at..mark.Index], at, step: 1);
            Add(
                new string(
                    '0',
                    mark.ValueSpan[1] switch
                    {
                        'c' => 6,
                        'j' or 'J' => 10,
                        'w' => 16,
                        'p' => 2,
                        _ => 4,
                    }
                ),
                mark.Index,
                step: 0
            );
            at = mark.Index + mark.Length;
        }
        Add(paragraph[at..], at, step: 1);
        origins.Add(paragraph.Length);
        return (text.ToString(), origins);

        void Add(string part, int origin, int step)
        {
            text.Append(part);
            for (int i = 0; i < part.Length; i++)
                origins.Add(origin + i * step);
        }
    }

    [GeneratedRegex(@"@[a-zA-Z]\d+@")]
    private static partial Regex Placeholders();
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
