namespace Vantoq.Tests;

/// <summary>Texts and pictures of the content folder, which is read only once. Each test gets its own copy, and can add to it.</summary>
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
