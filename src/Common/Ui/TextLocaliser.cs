namespace Vantoq.Common;

/// <summary>
/// The key of a term, or a literal text such as the name of an exam. <c>IsLiteral</c> tells them apart, because a name can be the same as a key.
/// </summary>
public readonly record struct TermOrLiteral(string Text, bool IsLiteral)
{
    public static implicit operator TermOrLiteral(string term) => new(term, false);
}

/// <summary>A component for texts: shows the text of a term, and updates it when the language changes.</summary>
public sealed class TextLocaliser(string term) : Component
{
    string term = term;

    /// <summary>The key of the term to show. If there is no such term, the key itself is shown, because some callers pass a whole message.</summary>
    public string Term
    {
        get => term;
        set
        {
            term = value;
            UpdateText();
        }
    }

    protected override void OnShown()
    {
        Language.Changed += UpdateText;
        UpdateText();
    }

    protected override void OnHidden() => Language.Changed -= UpdateText;

    void UpdateText() => Owner.GetRequired<Text>().Value = Translate(term);

    public static string Translate(string term) => Terms.IsScreenText(term) ? Terms.Get(term) : term;

    /// <summary>Replaces the text of a term by a literal text, such as a name from the server.</summary>
    public static void ReplaceWithLiteral(Text text, string literal)
    {
        if (text.Get<TextLocaliser>() is { } localiser)
            text.Detach(localiser);
        text.Value = literal;
    }
}
