namespace Vantoq.Common;

public static partial class AS_MySQLFieldMethods
{
    public static int GetIndex(List<AS_MySQLField> fields, string name) =>
        fields.FindIndex(f => f.name.Equals(name, StringComparison.OrdinalIgnoreCase));

    public static AS_MySQLField? GetField(List<AS_MySQLField> fields, string name) =>
        GetIndex(fields, name) is >= 0 and var i ? fields[i] : null;

    public static string GetFieldValue(List<AS_MySQLField> fields, string name) => GetField(fields, name)?.stringValue ?? "";

    /// <summary>The value of an account's field; null if the account has no field with this name.</summary>
    public static string? GetFieldValue(AS_AccountInfo accountInfo, string fieldKey) => GetField(accountInfo.fields, fieldKey)?.stringValue;

    public static bool SetFieldValue(AS_AccountInfo accountInfo, string fieldKey, string fieldVal) =>
        SetFieldValue(accountInfo.fields, fieldKey, fieldVal);

    public static bool SetFieldValue(List<AS_MySQLField> fields, string name, string value)
    {
        if (GetField(fields, name) is not { } field)
            return false;
        field.stringValue = value;
        return true;
    }

    /// <summary>Lists an account's fields for the log, without the passwords.</summary>
    public static string ToReadableString(AS_AccountInfo accountInfo) =>
        "(FieldName, Value, Type, Unique?, Required?)\n"
        + string.Concat(
            accountInfo.fields.Select(f =>
                $"({f.name}, {(IsSecret(f.name) ? "•••" : f.stringValue)}, {f.type}{(f.mustBeUnique ? ", MUST BE UNIQUE" : "")}{(f.isRequired ? ", IS REQUIRED" : "")})\n"
            )
        );

    public static bool IsSecret(string field) => field.ToLowerInvariant() is "password" or "internalpass";

    const string NoCustomInfo =
        "There is no custom info field in account info. Is there one in your database? If not try setting up your database again or contact customer support.";

    /// <summary>Writes an account's additional data as XML into the field "custominfo".</summary>
    public static bool SerializeCustomInfo(AS_AccountInfo accountInfo)
    {
        if (accountInfo.customInfo == null)
            return LogFailure(
                "The custom info field of Account Info has not been set. Uploading a null field will erase the previously stored value of custom info from the database!\nAborting. Feel free to change this."
            );
        return SetFieldValue(accountInfo, "custominfo", AS_Methods.XmlSerializeToString(accountInfo.customInfo))
            || LogFailure(NoCustomInfo);
    }

    public static bool DeSerializeCustomInfo(AS_AccountInfo accountInfo)
    {
        if (accountInfo["custominfo"] is not { } text)
            return LogFailure(NoCustomInfo);
        accountInfo.customInfo = AS_Methods.XmlDeserializeFromString(text);
        return true;
    }

    static bool LogFailure(string message)
    {
        AS_Methods.Log(nameof(AS_MySQLFieldMethods), LogLevel.Error, message);
        return false;
    }
}
