using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Server;

/// <summary>
/// Encodes people's own texts for replies. Programs take a reply that contains "error" for a failure, and split replies at separators. So an
/// invisible word joiner is put into "error" and into the separator of rows, and the other separators become blanks.
/// </summary>
static partial class UserText
{
    /// <summary>
    /// Finds texts that programs would misread: the "er" of "error" and the backslash of "\n". An invisible word joiner is put behind each match.
    /// </summary>
    [GeneratedRegex(@"(?i:er(?=ror))|\\(?=n)", RegexOptions.CultureInvariant)]
    private static partial Regex MisreadPattern { get; }

    /// <summary>Removes the word joiners that <see cref="Encode"/> has added.</summary>
    public static string Decode(string text) => text.Replace(Separators.WordJoiner, "");

    public static string Encode(string text) =>
        MisreadPattern.Replace(text, "$0" + Separators.WordJoiner).Replace(Separators.Field, " ").Replace(Separators.NameValue, " ");

    /// <summary>
    /// Returns a name as it may be shown: in one line, without invisible characters that would turn or hide the text beside it. Null if nothing
    /// readable is left.
    /// </summary>
    public static string? CleanName(string text, int maxLength = 100)
    {
        // very long texts are refused before the search for tags, which takes half a minute for a million characters
        if (text.Length > 10 * maxLength)
            throw new RequestRefusedException($"a name is {RefusalReasons.TextTooLong}");
        var name = string.Concat(text.EnumerateRunes().Select(CleanCharacter));
        name = TagPattern.Replace(name, " ").Trim();
        return name.Length > maxLength ? throw new RequestRefusedException($"a name is {RefusalReasons.TextTooLong}")
            : name.EnumerateRunes().All(IsInvisible) ? null
            : name;
    }

    static string CleanCharacter(Rune character) =>
        Rune.IsWhiteSpace(character) ? " "
        : IsInvisible(character) && !IsJoiner(character) ? ""
        : $"{character}";

    /// <summary>Tags such as &lt;b&gt; or &lt;color=red&gt;, which programs would take for formatting.</summary>
    [GeneratedRegex("</?(b|color|sprite)[^>]*>")]
    private static partial Regex TagPattern { get; }

    /// <summary>Whether a character is an invisible joiner, which some words and many emojis need.</summary>
    static bool IsJoiner(Rune character) => character.Value is 0x200C or 0x200D;

    public static bool IsInvisible(Rune character) =>
        Rune.GetUnicodeCategory(character) is UnicodeCategory.Format or UnicodeCategory.Control or UnicodeCategory.PrivateUse;

    /// <summary>Replaces separators by blanks, for texts that programs split at them.</summary>
    public static string WithoutSeparators(this string text, string separators) =>
        separators.Aggregate(text, (remainingText, separator) => remainingText.Replace(separator, ' '));
}
