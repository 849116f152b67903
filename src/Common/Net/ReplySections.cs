namespace Vantoq.Common;

/// <summary>A reply in sections: a row of one field names the section of the rows after it.</summary>
public static class ReplySections
{
    public static Dictionary<string, ReplyRows> Split(ReplyRows rows, params string[] names)
    {
        var sections = names.ToDictionary(name => name, _ => new ReplyRows());
        ReplyRows? current = null;
        foreach (var row in rows)
            if (row is [var name] && sections.TryGetValue(name, out var section))
                current = section;
            else
                current?.Add(row);
        return sections;
    }
}
