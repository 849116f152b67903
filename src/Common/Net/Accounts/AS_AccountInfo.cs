namespace Vantoq.Common;

/// <summary>
/// A user's account record, from the server or for a new account: a list of fields with names. Upper and lower case don't matter in names. If two
/// fields have the same name, the first one is used.
/// </summary>
public sealed class AS_AccountInfo
{
    public List<AS_MySQLField> fields = [];
    public AS_CustomInfo? customInfo = new();

    public string? this[string name]
    {
        get => AS_MySQLFieldMethods.GetFieldValue(this, name);
        set => AS_MySQLFieldMethods.SetFieldValue(this, name, value ?? "");
    }
    public string Id => this["id"] ?? "";
}
