namespace Vantoq.Common;

/// <summary>
/// A user's account: whatever fields the server sent, in its order. Fields are found by name, in any letter case;
/// the first of two equal names wins.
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
