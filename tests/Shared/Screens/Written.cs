namespace Vantoq.Tests;

/// <summary>What the content folder says. It is read once; each test gets a copy of its own to add to.</summary>
static class Written
{
    static readonly ContentTables all = ContentTables.Read(Content.Folder);

    public static ContentTables Copy()
    {
        var copy = new ContentTables();
        Add(all.Texts, copy.Texts);
        Add(all.Pictures, copy.Pictures);
        Add(all.Widgets, copy.Widgets);
        Add(all.Shadings, copy.Shadings);
        return copy;
    }

    static void Add<TKey, TEntry>(Dictionary<TKey, TEntry> entries, Dictionary<TKey, TEntry> to)
        where TKey : notnull
    {
        to.EnsureCapacity(entries.Count + 8);
        foreach (var (key, entry) in entries)
            to.Add(key, entry);
    }
}
