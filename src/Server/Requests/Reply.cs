using System.Globalization;

namespace Vantoq.Server;

/// <summary>Rows of fields, or a single text such as "success".</summary>
sealed class Reply
{
    readonly List<string> rows = [];

    public static implicit operator Reply(string text) => new() { rows = { text } };

    public static implicit operator Reply(List<Row> rows) => new Reply().Rows(rows);

    /// <summary>A row of one field that names the rows after it.</summary>
    public Reply Section(string name) => Row(name);

    /// <summary>Adds a row. True and false travel as 1 and 0.</summary>
    public Reply Row(params ReadOnlySpan<object?> fields)
    {
        var texts = new string[fields.Length];
        for (int i = 0; i < texts.Length; i++)
            texts[i] = UserText.Outgoing(Text(fields[i]));
        rows.Add(string.Join(Separators.Field, texts));
        return this;
    }

    static string Text(object? field) =>
        field switch
        {
            true => "1",
            false => "0",
            _ => Convert.ToString(field, CultureInfo.InvariantCulture) ?? "",
        };

    public Reply Rows(IEnumerable<Row> read)
    {
        foreach (var row in read)
            Row(row.Values);
        return this;
    }

    public Reply Then(Reply next)
    {
        rows.AddRange(next.rows);
        return this;
    }

    public override string ToString() => string.Join(Separators.Row, rows);
}
