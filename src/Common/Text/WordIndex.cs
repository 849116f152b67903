namespace Vantoq.Common;

/// <summary>Finds the keys of texts by their words. More texts are read while the program runs, so the index adds those that are new.</summary>
sealed class WordIndex(Func<Term, string?> wordOf)
{
    readonly Dictionary<string, List<(string Key, int Place)>> keys = [];
    int listed;

    public IReadOnlyList<(string Key, int Place)> KeysOf(string text, Dictionary<string, Term> texts)
    {
        if (listed < texts.Count)
            foreach (var (key, term) in texts.Skip(listed))
                Add(key, wordOf(term), listed++);
        return keys.GetValueOrDefault(text, []);
    }

    void Add(string key, string? text, int place)
    {
        if (text == null)
            return;
        if (!keys.TryGetValue(text, out var others))
            keys[text] = others = [];
        others.Add((key, place));
    }
}
