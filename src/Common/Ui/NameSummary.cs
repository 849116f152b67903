namespace Vantoq.Common;

/// <summary>Joins names for a message. Of a long list only the first names are shown, so that the message fits on the screen.</summary>
public static class NameSummary
{
    const int MaxNames = 12;

    public static string JoinWithCommas(IEnumerable<string> names) => string.Join(Terms.Get("ListComma"), Shorten(names));

    /// <summary>Joins names with line breaks.</summary>
    public static string JoinInLines(IEnumerable<string> names) => string.Join("\n", Shorten(names));

    static IEnumerable<string> Shorten(IEnumerable<string> names)
    {
        string[] allNames = [.. names];
        return allNames.Length > MaxNames ? [.. allNames.Take(MaxNames), "…"] : allNames;
    }
}
