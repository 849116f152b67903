namespace Vantoq.Server;

/// <summary>What mails and the pages behind their links say, in both languages.</summary>
sealed class MailWords(Dictionary<string, TextEntry> texts)
{
    public string Text(string key, bool english, string value = "") => (english ? texts[key].En : texts[key].Ar).Replace("@x0@", value);

    /// <summary>A text with a name or an address in it, which keeps its own reading direction.</summary>
    public string TextWithName(string key, bool english, string name) => Text(key, english, $"\u2068{name}\u2069");

    /// <summary>The HTML attributes for a page's language and reading direction.</summary>
    public static string Language(bool english) => english ? "lang=\"en\" dir=\"ltr\"" : "lang=\"ar\" dir=\"rtl\"";
}
