namespace Vantoq.Server;

/// <summary>Account records: a column's name, value, kind, and whether it is unique and required.</summary>
static class Records
{
    static readonly Dictionary<string, (string Type, bool Unique, bool Required)> columns = new()
    {
        ["id"] = ("int(11)", true, true),
        ["username"] = ("varchar(100)", true, true),
        ["password"] = ("varchar(1000)", false, true),
        ["email"] = ("varchar(100)", true, true),
        ["isactive"] = ("bool", false, true),
        ["acctype"] = ("int(11)", false, true),
        ["country"] = ("int(11)", false, true),
        ["custominfo"] = ("longtext", false, false),
        ["displayname"] = ("varchar(100)", false, false),
        ["phonenumber"] = ("varchar(100)", false, false),
        ["internalpass"] = ("varchar(1000)", false, false),
        ["avatar"] = ("int(11)", false, false),
    };

    /// <summary>What a new account fills in: the first eight columns.</summary>
    public static Reply EmptyForm => Form([.. columns.Keys.Take(8).Select(name => (name, ""))]);

    public static Reply Form(params ReadOnlySpan<(string Name, string Value)> fields)
    {
        var entries = new List<string>();
        foreach (var (name, value) in fields)
        {
            var (type, unique, required) = columns[name];
            entries.Add(
                string.Join(
                    Separators.NameValue,
                    name,
                    UserText.Outgoing(value),
                    type,
                    unique ? "true" : "false",
                    required ? "true" : "false"
                )
            );
        }
        return string.Join(Separators.Field, entries);
    }

    /// <summary>Reads a record that the program sends. A value that smuggles in a second field of a name changes nothing: the first one counts.</summary>
    public static Dictionary<string, string> Read(string record)
    {
        var values = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var entry in record.Split(Separators.RecordField))
            if (entry.Split(Separators.RecordValue, 2) is [var name, var value])
                values.TryAdd(name.Trim(), value);
        foreach (var (name, value) in values)
            if (value.Length > Longest(name))
                throw new Refusal($"{name} is {Reasons.TooLong}");
        return values;
    }

    static int Longest(string name) =>
        name switch
        {
            "displayname" or "phonenumber" => 100,
            "email" => 200,
            _ => 10_000,
        };
}
