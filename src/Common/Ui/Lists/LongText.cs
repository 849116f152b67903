using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>Shows long texts that people have written: their beginning in the row of a list, and the whole text in a popup.</summary>
public static class LongText
{
    const int MaxPreviewLength = 60;

    public static string PreviewOf(string text)
    {
        var firstLine = text.Split('\n')[0];
        return firstLine.Length > MaxPreviewLength ? firstLine[..MaxPreviewLength] + "…" : firstLine;
    }

    public static void ShowInFull(TermOrLiteral title, IEnumerable<string> paragraphs, params SceneObject[] buttons)
    {
        var list = ScrollableList("Report");
        foreach (var text in paragraphs)
            list.Content.Add(Label(text, Sizes.FontSize, align: LayoutDirection.AlignStart));
        SceneObject popup = null!;
        popup = Popup.Show(FullScreenPopup(title, () => Close(popup), list, buttons));
    }
}
