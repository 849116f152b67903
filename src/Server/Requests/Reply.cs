using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantoq.Server;

/// <summary>Rows of fields, or a single text such as "success".</summary>
sealed class Reply
{
    readonly List<string> rows = [];

    public static implicit operator Reply(string text) => new() { rows = { text } };
    public static implicit operator Reply(List<Row> rows) => new Reply().Rows(rows);

    /// <summary>A row of one field that names the rows after it.</summary>
    public Reply Section(string name) => Row(name);
    public Reply Row(params ReadOnlySpan<object?> fields)
    {
        var texts = new string[fields.Length];
        for (int i = 0; i < texts.Length; i++) texts[i] = PeoplesText.Outgoing(Convert.ToString(fields[i], CultureInfo.InvariantCulture) ?? "");
        rows.Add(string.Join(Separators.Field, texts));
        return this;
    }
    public Reply Rows(IEnumerable<Row> read)
    {
        foreach (var row in read) Row(row.Values);
        return this;
    }
    public override string ToString() => string.Join(Separators.Row, rows);
}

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
