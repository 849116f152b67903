using System.Text.RegularExpressions;

namespace Vantoq.Server;

/// <summary>
/// The program takes a reply with "error" in it for a failure and splits it at separators, so people's own texts
/// travel with a word joiner inside such passages. It is invisible, and taken out of what comes back.
/// </summary>
static partial class PeoplesText
{
    const string Joiner = "\u2060";

    [GeneratedRegex(@"(?i:er(?=ror))|\\(?=n)", RegexOptions.CultureInvariant)]
    private static partial Regex Misread { get; }

    public static string Incoming(string text) => text.Replace(Joiner, "");
    public static string Outgoing(string text)
        => Misread.Replace(text, "$0" + Joiner).Replace(Separators.Field, " ").Replace(Separators.NameValue, " ");
    /// <summary>For texts that the program splits further.</summary>
    public static string Without(this string text, string separators) => separators.Aggregate(text, (left, separator) => left.Replace(separator, ' '));
}
