namespace Vantoq.Common;

/// <summary>On a plain text: breaks Arabic in display order into lines that read from the top.</summary>
public sealed class TextArabicLinesFix : Component
{
    /// <summary>Breaks the text with which the scene begins, too.</summary>
    public bool fixOnStart;

    protected override void Start()
    {
        if (fixOnStart)
            FixLines(Object.Need<Text>().Value);
    }

    public string FixLines(string text)
    {
        var display = Object.Need<Text>();
        return display.Value = string.Join('\n', text.ReplaceLineEndings("\n").Split('\n').SelectMany(Lines)).TrimEnd('\n');

        IEnumerable<string> Lines(string paragraph)
        {
            var read = DisplayOrder.Turn(paragraph);
            foreach (var part in DisplayOrder.LeftToRight(read))
                read = string.Concat(read[..part.Start], DisplayOrder.Unbroken(read[part]), read[part.End..]);
            display.Value = string.Concat(read.Select(ArabicTable.Convert)); // or the display would join letters that only touch in reading order
            List<int> starts = [.. display.LineStarts, read.Length];
            return starts.Zip(starts.Skip(1), (start, end) => DisplayOrder.Turn(read[start..end].Trim(), read));
        }
    }
}
