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

/// <summary>A field of an account record, with its value as text.</summary>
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
