namespace Vantoq.Server;

/// <summary>Writes and reads account records. Each field has a name, a value and a type, and says whether it is unique and required.</summary>
static class AccountRecordFormat
{
    static readonly Dictionary<string, (string Type, bool IsUnique, bool IsRequired)> fieldDefinitions = new()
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

    /// <summary>The empty record for a new account, with the first eight fields.</summary>
    public static Reply EmptyRecord => Format([.. fieldDefinitions.Keys.Take(8).Select(name => (name, ""))]);

    public static Reply Format(params ReadOnlySpan<(string Name, string Value)> fields)
    {
        var entries = new List<string>();
        foreach (var (name, value) in fields)
        {
            var (type, isUnique, isRequired) = fieldDefinitions[name];
            entries.Add(
                string.Join(
                    Separators.NameValue,
                    name,
                    UserText.Encode(value),
                    type,
                    isUnique ? "true" : "false",
                    isRequired ? "true" : "false"
                )
            );
        }
        return string.Join(Separators.Field, entries);
    }

    /// <summary>
    /// Reads a record that a program has sent. If a field's name appears twice, the first value counts, so that no value can replace another field.
    /// </summary>
    public static Dictionary<string, string> Parse(string record)
    {
        var values = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var entry in record.Split(Separators.RecordField))
            if (entry.Split(Separators.RecordNameValue, 2) is [var name, var value])
                values.TryAdd(name.Trim(), value);
        foreach (var (name, value) in values)
            if (value.Length > MaxLengthOf(name))
                throw new RequestRefusedException($"{name} is {RefusalReasons.TextTooLong}");
        return values;
    }

    static int MaxLengthOf(string name) =>
        name switch
        {
            "displayname" or "phonenumber" => 100,
            "email" => 200,
            _ => 10_000,
        };
}
