using System.Globalization;

namespace Vantoq.Server;

/// <summary>A script's reply: rows of fields, or a single text such as "success".</summary>
sealed class Reply
{
    readonly List<string> rows = [];

    public static implicit operator Reply(string text) => new() { rows = { text } };

    public static implicit operator Reply(List<Row> rows) => new Reply().AddRows(rows);

    /// <summary>Begins a section of the reply, with a row whose only field is the section's name.</summary>
    public Reply AddSection(string name) => AddRow(name);

    /// <summary>Adds a row. True and false are sent as 1 and 0.</summary>
    public Reply AddRow(params ReadOnlySpan<object?> fields)
    {
        var texts = new string[fields.Length];
        for (int i = 0; i < texts.Length; i++)
            texts[i] = UserText.Encode(Format(fields[i]));
        rows.Add(string.Join(Separators.Field, texts));
        return this;
    }

    static string Format(object? field) =>
        field switch
        {
            true => "1",
            false => "0",
            _ => Convert.ToString(field, CultureInfo.InvariantCulture) ?? "",
        };

    public Reply AddRows(IEnumerable<Row> databaseRows)
    {
        foreach (var row in databaseRows)
            AddRow(row.Values);
        return this;
    }

    public Reply Append(Reply next)
    {
        rows.AddRange(next.rows);
        return this;
    }

    public override string ToString() => string.Join(Separators.Row, rows);
}
