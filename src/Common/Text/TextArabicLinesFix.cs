namespace Vantoq.Common;

/// <summary>
/// Added to a plain text widget: breaks an Arabic text into lines. The text is already in display order, from left to right, so the widget itself
/// would put the text's beginning into the last line.
/// </summary>
public sealed class TextArabicLinesFix : Component
{
    /// <summary>Whether the widget's initial text is broken into lines. Later texts are set with <see cref="FixLines"/>.</summary>
    public bool fixOnStart;

    protected override void OnStart()
    {
        if (fixOnStart)
            FixLines(Owner.GetRequired<Text>().Value);
    }

    public string FixLines(string text)
    {
        var textWidget = Owner.GetRequired<Text>();
        return textWidget.Value = string.Join('\n', text.ReplaceLineEndings("\n").Split('\n').SelectMany(BreakLines)).TrimEnd('\n');

        IEnumerable<string> BreakLines(string paragraph)
        {
            var logicalText = DisplayOrder.ConvertOrder(paragraph);
            foreach (var range in DisplayOrder.FindLeftToRightRanges(logicalText))
                logicalText = string.Concat(
                    logicalText[..range.Start],
                    DisplayOrder.WithNoBreakSpaces(logicalText[range]),
                    logicalText[range.End..]
                );
            textWidget.Value = string.Concat(logicalText.Select(ArabicTable.Convert)); // isolated shapes, so that the widget joins no letters
            List<int> lineStarts = [.. textWidget.LineStarts, logicalText.Length];
            return lineStarts.Zip(lineStarts.Skip(1), (start, end) =>
                DisplayOrder.ConvertOrder(logicalText[start..end].Trim(), logicalText)
            );
        }
    }
}
