namespace Vantoq.Common;

/// <summary>The key of a term, or a text as people wrote it. The flag tells them apart, because an exam can have a name that is a key, too.</summary>
public readonly record struct TermOrName(string Text, bool IsWritten)
{
    public static implicit operator TermOrName(string term) => new(term, false);
}

/// <summary>Gives its text the words of a term, in the language of the moment.</summary>
public sealed class Localised(string term) : Component
{
    string term = term;

    /// <summary>The key of the words. A key without words shows itself, as some messages are written out in full.</summary>
    public string Term
    {
        get => term;
        set
        {
            term = value;
            Write();
        }
    }

    protected override void Shown()
    {
        Language.Changed += Write;
        Write();
    }

    protected override void Hidden() => Language.Changed -= Write;

    void Write() => Object.Need<Text>().Value = Words(term);

    public static string Words(string term) => Terms.IsOfScreens(term) ? Terms.Get(term) : term;

    /// <summary>Gives a text what the server or people wrote, in place of its term.</summary>
    public static void Replace(Text text, string written)
    {
        if (text.Get<Localised>() is { } words)
            text.Detach(words);
        text.Value = written;
    }
}
