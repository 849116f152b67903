using System.Globalization;
using System.Text;

namespace Vantoq.Wire;

/// <summary>
/// Formats and reads values joined by commas, such as 12,'it''s',True,null. Only texts have quotes; quotes and backslashes in them are doubled. Rows
/// are joined by "?". Results of practices and messages to support are sent in this format.
/// </summary>
public static class ValueList
{
    const char RowSeparator = '?';

    public static string Quote(string text) => $"'{text.Replace(@"\", @"\\").Replace("'", "''")}'";

    /// <summary>Formats a row. Values can be texts, whole numbers, true, false or null.</summary>
    public static string FormatRow(params ReadOnlySpan<object?> values)
    {
        var formatted = new List<string>();
        foreach (var value in values)
            formatted.Add(
                value switch
                {
                    null => "null",
                    string text => Quote(text),
                    bool flag => flag ? "True" : "False",
                    int or long => Convert.ToString(value, CultureInfo.InvariantCulture)!,
                    _ => throw new ArgumentException($"A value list can't hold a {value.GetType().Name}."),
                }
            );
        return string.Join(",", formatted);
    }

    public static string JoinRows(IEnumerable<string> rows) => string.Join(RowSeparator, rows);

    /// <summary>Reads the values of a single row. Throws a <see cref="FormatException"/> if the text is invalid or has several rows.</summary>
    public static List<string?> ParseSingleRow(string text) =>
        ParseRows(text) is [var row] ? row : throw new FormatException("One row was expected.");

    /// <summary>Reads rows joined by "?", and skips empty rows.</summary>
    public static List<List<string?>> ParseRows(string text)
    {
        var rows = new List<List<string?>>();
        for (int position = 0; ; position++)
        {
            SkipBlanks(text, ref position);
            if (position < text.Length && text[position] != RowSeparator)
                rows.Add(ParseRow(text, ref position));
            if (position >= text.Length)
                return rows;
        }
    }

    static List<string?> ParseRow(string text, ref int position)
    {
        var values = new List<string?>();
        for (; ; position++)
        {
            SkipBlanks(text, ref position);
            values.Add(
                position < text.Length && text[position] is '\'' or '"'
                    ? ParseQuoted(text, ref position)
                    : ParseUnquoted(text, ref position)
            );
            SkipBlanks(text, ref position);
            if (position >= text.Length || text[position] == RowSeparator)
                return values;
            if (text[position] != ',')
                throw new FormatException($"A comma was expected at {position}.");
        }
    }

    static string ParseQuoted(string text, ref int position)
    {
        var quote = text[position++];
        var result = new StringBuilder();
        for (; position < text.Length; position++)
        {
            var next = position + 1 < text.Length ? text[position + 1] : '\0';
            if (text[position] == '\\' && next is '\\' or '\'' or '"')
                result.Append(text[++position]);
            else if (text[position] != quote)
                result.Append(text[position]);
            else if (next == quote)
                result.Append(text[++position]);
            else
            {
                position++;
                return result.ToString();
            }
        }
        throw new FormatException("A quoted text has no end.");
    }

    static string? ParseUnquoted(string text, ref int position)
    {
        var start = position;
        while (position < text.Length && text[position] is not (',' or RowSeparator))
            position++;
        var valueText = text[start..position].Trim();
        if (valueText.Equals("null", StringComparison.OrdinalIgnoreCase))
            return null;
        if (valueText is "True" or "False" || long.TryParse(valueText, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _))
            return valueText;
        throw new FormatException($"No value stands at {start}.");
    }

    static void SkipBlanks(string text, ref int position)
    {
        while (position < text.Length && char.IsWhiteSpace(text[position]))
            position++;
    }
}
