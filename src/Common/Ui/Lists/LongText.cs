using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>Shows long texts that people have written: their beginning in the row of a list, and the whole text in a popup.</summary>
public static class LongText
{
    const int MaxPreviewLength = 60;

    /// <summary>The beginning of a text that somebody has written. It keeps its own reading order, even if the screen is in the other language.</summary>
    public static string PreviewOf(string text)
    {
        const char startOfIsolate = '\u2068',
            endOfIsolate = '\u2069'; // invisible Unicode characters: the first letter between them decides the reading order there
        var firstLine = text.Split('\n')[0];
        return $"{startOfIsolate}{(firstLine.Length > MaxPreviewLength ? firstLine[..MaxPreviewLength] + "…" : firstLine)}{endOfIsolate}";
    }

    public static void ShowInFull(TermOrLiteral title, IEnumerable<string> paragraphs, params SceneObject[] buttons)
    {
        var list = ScrollableList("Report");
        foreach (var line in paragraphs.SelectMany(text => text.Split('\n')))
            list.Content.Add(
                Label(line, Sizes.FontSize, align: LayoutDirection.AlignStart)
                    .Configure(label => label.Direction = TextDirection.RightToLeft) // only if it is in Arabic: people write in both languages
            );
        SceneObject popup = null!;
        popup = Popup.Show(FullScreenPopup(title, () => Close(popup), list, buttons));
    }
}
