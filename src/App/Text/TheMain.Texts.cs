namespace Vantoq.App;

// Texts under the names that questions know them by. They are as people write them; see ArabicForms.
public sealed partial class TheMain
{
    public string getTranslatedTerm(string term) => Terms.Get(term);
    public string getTranslatedTermWithOutFixing(string term, bool isQusText) => Terms.Get(term);
    public string fillVariables(string term, List<string> variables) => Terms.Filled(term, variables);

    public string texFixText(string text) => ArabicForms.WithFont(text);

    /// <summary>As many words as fit of the text's first line, for a heading.</summary>
    public string GetShortenText(string theText, int allowedQusTextLength)
    {
        var length = 0;
        return string.Concat(theText.Split('\n')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries).TakeWhile(word => (length += word.Length + 1) <= allowedQusTextLength).Select(word => word + " "));
    }
}
