namespace Vantoq.Tests;

/// <summary>Copies of the texts and pictures in the content folder, to which tests can add their own. The folder is read only once.</summary>
static class ContentCopies
{
    static readonly ContentTables original = ContentTables.ReadAll(Content.Folder);

    public static ContentTables Create()
    {
        var copy = new ContentTables();
        CopyEntries(original.Texts, copy.Texts);
        CopyEntries(original.Pictures, copy.Pictures);
        CopyEntries(original.Widgets, copy.Widgets);
        CopyEntries(original.Shadings, copy.Shadings);
        return copy;
    }

    static void CopyEntries<TKey, TEntry>(Dictionary<TKey, TEntry> source, Dictionary<TKey, TEntry> target)
        where TKey : notnull
    {
        target.EnsureCapacity(source.Count + 8);
        foreach (var (key, entry) in source)
            target.Add(key, entry);
    }
}
