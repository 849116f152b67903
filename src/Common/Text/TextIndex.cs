namespace Vantoq.Common;

/// <summary>
/// An index that finds the keys of texts with a given wording. Further texts are loaded while the program runs, so each search first adds the new
/// ones.
/// </summary>
sealed class TextIndex(Func<BilingualText, string?> textOf)
{
    readonly Dictionary<string, List<(string Key, int Position)>> keysByText = [];
    int indexedCount;

    public IReadOnlyList<(string Key, int Position)> FindKeys(string text, Dictionary<string, BilingualText> texts)
    {
        if (indexedCount < texts.Count)
            foreach (var (key, entry) in texts.Skip(indexedCount))
                Add(key, textOf(entry), indexedCount++);
        return keysByText.GetValueOrDefault(text, []);
    }

    void Add(string key, string? text, int position)
    {
        if (text == null)
            return;
        if (!keysByText.TryGetValue(text, out var entries))
            keysByText[text] = entries = [];
        entries.Add((key, position));
    }
}
