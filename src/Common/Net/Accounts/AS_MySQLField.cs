namespace Vantoq.Common;

public enum AS_MySQLFieldType
{
    UNSPECIFIED,
    Bool,
    Int,
    Float,
    Double,
    Varchar,
    LongText,
}

/// <summary>One field of an account, as the server's table has it. Values are always texts.</summary>
public sealed record AS_MySQLField(
    string name = "",
    string stringValue = "",
    AS_MySQLFieldType type = AS_MySQLFieldType.Varchar,
    bool mustBeUnique = false,
    bool isRequired = false,
    string comment = ""
)
{
    public string stringValue { get; set; } = stringValue;
}
