namespace Vantoq.Common;

/// <summary>Names of people and things in a message: only the first few, so that the message fits on its screen.</summary>
public static class NameSummary
{
    const int Most = 12;

    public static string Of(IEnumerable<string> names) => string.Join(Terms.Get("ListComma"), First(names));

    /// <summary>For names that need a line each.</summary>
    public static string InLines(IEnumerable<string> names) => string.Join("\n", First(names));

    static IEnumerable<string> First(IEnumerable<string> names)
    {
        string[] all = [.. names];
        return all.Length > Most ? [.. all.Take(Most), "…"] : all;
    }
}
