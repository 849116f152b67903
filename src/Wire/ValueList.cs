using System.Globalization;
using System.Text;

namespace Vantoq.Wire;

/// <summary>
/// Values joined by commas, as results and messages for support travel: whole numbers, null, True and False stand bare, texts stand in quotes.
/// Inside quotes, quotes and backslashes are doubled, and separators are plain text. Rows are joined by "?".
/// </summary>
public static class ValueList
{
    const char RowSeparator = '?';

    public static string Quoted(string text) => $"'{text.Replace(@"\", @"\\").Replace("'", "''")}'";

    /// <summary>Writes one row: texts quoted; numbers, flags and null bare.</summary>
    public static string Row(params ReadOnlySpan<object?> values)
    {
        var parts = new List<string>();
        foreach (var value in values)
            parts.Add(
                value switch
                {
                    null => "null",
                    string text => Quoted(text),
                    bool flag => flag ? "True" : "False",
                    int or long => Convert.ToString(value, CultureInfo.InvariantCulture)!,
                    _ => throw new ArgumentException($"A value list can't hold a {value.GetType().Name}."),
                }
            );
        return string.Join(",", parts);
    }

    public static string Rows(IEnumerable<string> rows) => string.Join(RowSeparator, rows);

    /// <summary>Reads one row; null stands for a bare null. Throws a <see cref="FormatException"/> for a text that is no value list.</summary>
    public static List<string?> Read(string list) => ReadRows(list) is [var row] ? row : throw new FormatException("One row was expected.");

    /// <summary>Reads rows joined by "?"; empty ones are left out.</summary>
    public static List<List<string?>> ReadRows(string list)
    {
        var rows = new List<List<string?>>();
        for (int at = 0; ; at++)
        {
            SkipBlanks(list, ref at);
            if (at < list.Length && list[at] != RowSeparator)
                rows.Add(ReadRow(list, ref at));
            if (at >= list.Length)
                return rows;
        }
    }

    static List<string?> ReadRow(string list, ref int at)
    {
        var values = new List<string?>();
        for (; ; at++)
        {
            SkipBlanks(list, ref at);
            values.Add(at < list.Length && list[at] is '\'' or '"' ? ReadQuoted(list, ref at) : ReadBare(list, ref at));
            SkipBlanks(list, ref at);
            if (at >= list.Length || list[at] == RowSeparator)
                return values;
            if (list[at] != ',')
                throw new FormatException($"A comma was expected at {at}.");
        }
    }

    static string ReadQuoted(string list, ref int at)
    {
        var quote = list[at++];
        var text = new StringBuilder();
        for (; at < list.Length; at++)
        {
            var next = at + 1 < list.Length ? list[at + 1] : '\0';
            if (list[at] == '\\' && next is '\\' or '\'' or '"')
                text.Append(list[++at]);
            else if (list[at] != quote)
                text.Append(list[at]);
            else if (next == quote)
                text.Append(list[++at]);
            else
            {
                at++;
                return text.ToString();
            }
        }
        throw new FormatException("A quoted text has no end.");
    }

    static string? ReadBare(string list, ref int at)
    {
        var start = at;
        while (at < list.Length && list[at] is not (',' or RowSeparator))
            at++;
        var word = list[start..at].Trim();
        if (word.Equals("null", StringComparison.OrdinalIgnoreCase))
            return null;
        if (word is "True" or "False" || long.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _))
            return word;
        throw new FormatException($"No value stands at {start}.");
    }

    static void SkipBlanks(string list, ref int at)
    {
        while (at < list.Length && char.IsWhiteSpace(list[at]))
            at++;
    }
}
