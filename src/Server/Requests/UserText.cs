using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Server;

/// <summary>
/// The program takes a reply with "error" in it for a failure and splits it at separators, so people's own texts
/// travel with a word joiner inside such passages.
/// </summary>
static partial class UserText
{
    [GeneratedRegex(@"(?i:er(?=ror))|\\(?=n)", RegexOptions.CultureInvariant)]
    private static partial Regex Misread { get; }

    public static string Incoming(string text) => text.Replace(Separators.Joiner, "");

    public static string Outgoing(string text) =>
        Misread.Replace(text, "$0" + Separators.Joiner).Replace(Separators.Field, " ").Replace(Separators.NameValue, " ");

    /// <summary>
    /// A name as it may be shown: one line, without invisible characters that would turn or hide the text beside it. Null if nothing readable is left.
    /// </summary>
    public static string? Name(string text, int longest = 100)
    {
        if (text.Length > 10 * longest)
            throw new Refusal($"a name is {Reasons.TooLong}"); // the search for tags below takes half a minute in a million characters
        var name = string.Concat(text.EnumerateRunes().Select(InName));
        name = Mark.Replace(name, " ").Trim();
        return name.Length > longest ? throw new Refusal($"a name is {Reasons.TooLong}")
            : name.EnumerateRunes().All(IsUnseen) ? null
            : name;
    }

    static string InName(Rune sign) =>
        Rune.IsWhiteSpace(sign) ? " "
        : IsUnseen(sign) && !Joins(sign) ? ""
        : $"{sign}";

    /// <summary>The program would take them for colours and pictures.</summary>
    [GeneratedRegex("</?(b|color|sprite)[^>]*>")]
    private static partial Regex Mark { get; }

    /// <summary>Invisible joiners, which some words and many emojis need.</summary>
    static bool Joins(Rune sign) => sign.Value is 0x200C or 0x200D;

    public static bool IsUnseen(Rune sign) =>
        Rune.GetUnicodeCategory(sign) is UnicodeCategory.Format or UnicodeCategory.Control or UnicodeCategory.PrivateUse;

    /// <summary>For texts that the program splits further.</summary>
    public static string Without(this string text, string separators) =>
        separators.Aggregate(text, (left, separator) => left.Replace(separator, ' '));
}
