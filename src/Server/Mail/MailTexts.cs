namespace Vantoq.Server;

/// <summary>The texts of emails and of the pages behind their links, in both languages.</summary>
sealed class MailTexts(Dictionary<string, TextEntry> texts)
{
    /// <summary>Returns a text, with a value in place of its placeholder "@x0@".</summary>
    public string TextOf(string key, bool isEnglish, string value = "") =>
        (isEnglish ? texts[key].En : texts[key].Ar).Replace("@x0@", value);

    /// <summary>
    /// Returns a text that contains a name or an address. Invisible characters around the name keep the name's own reading direction.
    /// </summary>
    public string TextWithName(string key, bool isEnglish, string name) => TextOf(key, isEnglish, $"\u2068{name}\u2069");

    /// <summary>The HTML attributes for a page's language and reading direction.</summary>
    public static string LanguageAttributes(bool isEnglish) => isEnglish ? "lang=\"en\" dir=\"ltr\"" : "lang=\"ar\" dir=\"rtl\"";
}
