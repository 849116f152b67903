using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>Texts of any length that people wrote: a list's row shows how they begin, and a press the whole.</summary>
public static class LongText
{
    const int LongestStart = 60;

    public static string Start(string text)
    {
        var line = text.Split('\n')[0];
        return line.Length > LongestStart ? line[..LongestStart] + "…" : line;
    }

    public static void Open(TermOrName title, IEnumerable<string> paragraphs, params SceneObject[] buttons)
    {
        var list = List("Report");
        foreach (var text in paragraphs)
            list.Content.Add(Label(text, Sizes.Text, align: Side.AtStart));
        SceneObject sheet = null!;
        sheet = Popup.Show(Sheet(title, () => Close(sheet), list, buttons));
    }
}
