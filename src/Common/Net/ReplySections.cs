namespace Vantoq.Common;

/// <summary>Splits a reply into its named sections. Each section begins with a row whose only field is the section's name.</summary>
public static class ReplySections
{
    public static Dictionary<string, ReplyRows> Split(ReplyRows rows, params string[] names)
    {
        var sections = names.ToDictionary(name => name, _ => new ReplyRows());
        ReplyRows? currentSection = null;
        foreach (var row in rows)
            if (row is [var name] && sections.TryGetValue(name, out var section))
                currentSection = section;
            else
                currentSection?.Add(row);
        return sections;
    }
}
