/*
 * Turns account records from the server's text into lists of named text fields and back, and
 * checks and changes those fields on the way. ToAccountInfo reads a reply and prepareAccountInfo
 * makes a blank record; from then on lookups and changes go through GetIndex, which the indexer
 * reaches too. Custom info lives twice, as an object and as XML in the "custominfo" field, and the
 * two agree only after SerializeCustomInfo or DeSerializeCustomInfo has run. So call
 * SerializeCustomInfo before AccInfoToString, which sends the fields alone.
 */
using System.Text;
using System.Xml.Serialization;

namespace Vantoq.App;

/// <summary>
/// GetEnumType tests the members in this order and falls back to the one with value 0, so
/// UNSPECIFIED has to stay first.
/// </summary>
public enum AS_MySQLFieldType { UNSPECIFIED, Bool, Int, Float, Double, Varchar, LongText }

/// <summary>One field of an account, as the server's table has it. Values are always texts.</summary>
public sealed record AS_MySQLField(string name = "", string stringValue = "", AS_MySQLFieldType type = AS_MySQLFieldType.Varchar, bool mustBeUnique = false, bool isRequired = false, string comment = "")
{
    /// <summary>
    /// Declared by hand because a positional property of a record class can only be set at
    /// creation, while SetFieldValue changes the value in place. It counts in the record's equality
    /// and hash code, so a field shouldn't be a dictionary key while its value can still change.
    /// </summary>
    public string stringValue { get; set; } = stringValue;
}

/// <summary>
/// A user's account: whatever fields the server sent, in its order. Fields are found by name, in any letter case;
/// the first of two equal names wins.
/// </summary>
public sealed class AS_AccountInfo
{
    public List<AS_MySQLField> fields = [];
    /// <summary>
    /// Starts with the defaults of AS_CustomInfo, not with what the "custominfo" field holds; that
    /// takes DeSerializeCustomInfo.
    /// </summary>
    public AS_CustomInfo? customInfo = new();

    /// <summary>
    /// Reading gives null for a missing field and "" for an empty one. Writing null stores "", and
    /// writing to a name the account lacks changes nothing, because no field is ever added here.
    /// </summary>
    public string? this[string name]
    {
        get => AS_MySQLFieldMethods.GetFieldValue(this, name);
        set => AS_MySQLFieldMethods.SetFieldValue(this, name, value ?? "");
    }
    internal string Id => this["id"] ?? "";
}

public static partial class AS_MySQLFieldMethods
{
    public static int GetIndex(List<AS_MySQLField> fields, string name) => fields.FindIndex(f => f.name.Equals(name, StringComparison.OrdinalIgnoreCase));
    public static AS_MySQLField? GetField(List<AS_MySQLField> fields, string name) => GetIndex(fields, name) is >= 0 and var i ? fields[i] : null;
    /// <summary>
    /// Unlike the overload for an account, this gives "" for a missing field too, so a caller can't
    /// tell the two cases apart.
    /// </summary>
    public static string GetFieldValue(List<AS_MySQLField> fields, string name) => GetField(fields, name)?.stringValue ?? "";
    /// <summary>Nothing, where the account has no such field.</summary>
    public static string? GetFieldValue(AS_AccountInfo accountInfo, string fieldKey) => GetField(accountInfo.fields, fieldKey)?.stringValue;
    public static bool SetFieldValue(AS_AccountInfo accountInfo, string fieldKey, string fieldVal) => SetFieldValue(accountInfo.fields, fieldKey, fieldVal);
    /// <summary>
    /// Changes the first field of that name and returns false, with the list untouched, if there is
    /// none.
    /// </summary>
    public static bool SetFieldValue(List<AS_MySQLField> fields, string name, string value)
    {
        if (GetField(fields, name) is not { } field) return false;
        field.stringValue = value;
        return true;
    }

    /// <summary>For logs: passwords are left out.</summary>
    public static string ToReadableString(AS_AccountInfo accountInfo) => "(FieldName, Value, Type, Unique?, Required?)\n" + string.Concat(accountInfo.fields.Select(f =>
        $"({f.name}, {(IsSecret(f.name) ? "•••" : f.stringValue)}, {f.type}{(f.mustBeUnique ? ", MUST BE UNIQUE" : "")}{(f.isRequired ? ", IS REQUIRED" : "")})\n"));
    /// <summary>
    /// Compares whole names, so a field with another name, such as "oldpassword", is printed with
    /// its value.
    /// </summary>
    static bool IsSecret(string field) => field.ToLowerInvariant() is "password" or "internalpass";

    const string NoCustomInfo = "There is no custom info field in account info. Is there one in your database? If not try setting up your database again or contact customer support.";

    /// <summary>Writes the record's custom info into its "custominfo" field.</summary>
    public static bool SerializeCustomInfo(AS_AccountInfo accountInfo)
    {
        // Stops before the field is touched, so the text it holds survives a null object.
        if (accountInfo.customInfo == null) return Fail("The custom info field of Account Info has not been set. Uploading a null field will erase the previously stored value of custom info from the database!\nAborting. Feel free to change this.");
        // Fail runs only if SetFieldValue found no field; as it returns false itself, the whole
        // expression is then false and the error is logged.
        return SetFieldValue(accountInfo, "custominfo", AS_Methods.XmlSerializeToString(accountInfo.customInfo)) || Fail(NoCustomInfo);
    }
    public static bool DeSerializeCustomInfo(AS_AccountInfo accountInfo)
    {
        if (accountInfo["custominfo"] is not { } text) return Fail(NoCustomInfo);
        // Empty or unreadable text gives default custom info here, so the true below means that
        // the field exists, not that its text could be read.
        accountInfo.customInfo = AS_Methods.XmlDeserializeFromString<AS_CustomInfo>(text);
        return true;
    }
    static bool Fail(string message)
    {
        AS_Methods.Log(nameof(AS_MySQLFieldMethods), LogLevel.Error, message);
        return false;
    }
}

public static class AS_MySQLFieldHelper
{
    /// <summary>
    /// Takes the first member whose name occurs in the column type, in any letter case:
    /// "varchar(50)" gives Varchar and "tinyint(1)" gives Int. Without a match, as for "text", the
    /// result is UNSPECIFIED, which Problem doesn't check.
    /// </summary>
    public static AS_MySQLFieldType GetEnumType(string mySQLType)
        => Enum.GetValues<AS_MySQLFieldType>().FirstOrDefault(t => mySQLType.Contains(t.ToString(), StringComparison.OrdinalIgnoreCase));

    /// <summary>The first field that can't be sent as it is gives the message.</summary>
    public static bool CheckMySQLFields(List<AS_MySQLField> fields, ref string errorMessage)
    {
        foreach (var field in fields)
        {
            // These three are passed over whatever they hold, even when empty and required. The
            // message is changed only on failure, for example to "Email can not be empty!".
            if (field.name.ToLowerInvariant() is "id" or "isactive" or "custominfo" || Problem(field) is not { } problem) continue;
            errorMessage = AS_Methods.UppercaseFirst(field.name) + problem;
            return false;
        }
        return true;
    }
    static string? Problem(AS_MySQLField field)
    {
        var value = field.stringValue;
        // Decided before the type, so an optional number may stay empty instead of failing to
        // parse.
        if (value == "") return field.isRequired ? " can not be empty!" : null;
        return field.type switch
        {
            AS_MySQLFieldType.Bool when !(int.TryParse(value, NumberText.Culture, out var flag) && flag is 0 or 1) => " must be either 0 or 1",
            AS_MySQLFieldType.Int when !int.TryParse(value, NumberText.Culture, out _) => " must be a natural number (1, 2, 5, 10, 1439, .. )!",
            AS_MySQLFieldType.Float when !float.TryParse(value, NumberText.Culture, out _) => " must be a real number (1.2345, 3.14, .. )!",
            AS_MySQLFieldType.Double when !double.TryParse(value, NumberText.Culture, out _) => " must be a real number in scientific format: 1.2345E+123 !",
            _ => null,
        };
    }
}

// ---- how records travel

public static partial class AS_Methods
{
    /// <summary>The fields of an account that doesn't exist yet.</summary>
    public static AS_AccountInfo prepareAccountInfo() => new()
    {
        fields = [
            new("id", type: AS_MySQLFieldType.Int, mustBeUnique: true, isRequired: true),
            new("username", mustBeUnique: true, isRequired: true),
            new("password", isRequired: true),
            new("email", mustBeUnique: true, isRequired: true),
            new("isactive", type: AS_MySQLFieldType.Bool, isRequired: true),
            new("acctype", type: AS_MySQLFieldType.Int, isRequired: true),
            new("country", type: AS_MySQLFieldType.Int, isRequired: true),
            new("custominfo")],
    };

    /// <summary>Reads a record as the server sends it.</summary>
    public static AS_AccountInfo ToAccountInfo(string text) => new()
    {
        fields = [.. text.Split(fieldsSeparator, StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split(fieldNameValueSeparator) is [var name, var value, var type, var unique, var required, ..]
            ? new AS_MySQLField(name, value, AS_MySQLFieldHelper.GetEnumType(type), IsTrue(unique), IsTrue(required))
            : throw new FormatException("A field of an account record has fewer than five parts."))],
    };
    /// <summary>
    /// Anything but the word itself counts as false, "1" included.
    /// </summary>
    static bool IsTrue(string text) => text.Equals("true", StringComparison.OrdinalIgnoreCase);

    /// <summary>The form in which records go to the server; nothing, if a required field is empty or a value would add fields of its own.</summary>
    public static string? AccInfoToString(AS_AccountInfo accInfo, bool checkForOmmit)
    {
        foreach (var field in accInfo.fields)
        {
            // The switch governs only the check for empty required fields; separators are refused
            // either way, since one inside a value would shift the borders of the record.
            var fault = checkForOmmit && field.isRequired && field.stringValue == "" ? " field can not be empty!"
                : field.stringValue.Contains(regSeparator) || field.stringValue.Contains(regValueSeparator) ? " field holds a separator!" : null;
            if (fault == null) continue;
            Log(nameof(AS_Methods), LogLevel.Error, "Failed to serialize AccountInfo - " + field.name + fault);
            return null;
        }
        // Only names and values travel, in list order; types and flags stay behind.
        return string.Join(regSeparator, accInfo.fields.Select(f => f.name + regValueSeparator + f.stringValue));
    }

    public static string XmlSerializeToString(object objectInstance)
    {
        using var writer = new StringWriter(new StringBuilder());
        // Uses the object's runtime type, so reading the text back needs that same type as T.
        new XmlSerializer(objectInstance.GetType()).Serialize(writer, objectInstance);
        return writer.ToString();
    }
    /// <summary>An empty or damaged text gives a fresh record: what it held is decoration, and must not keep anybody from logging in.</summary>
    public static T XmlDeserializeFromString<T>(string objectData) where T : new()
    {
        // Returns early because the serializer would throw on empty text, and a record without
        // custom info would then be logged as an error.
        if (objectData == "") return new();
        try
        {
            using var reader = new StringReader(objectData);
            return (T)new XmlSerializer(typeof(T)).Deserialize(reader)!;
        }
        catch (InvalidOperationException e)
        {
            // XmlSerializer wraps reading faults in InvalidOperationException; the message of the
            // outer one usually gives just the position in the text.
            Log(nameof(AS_Methods), LogLevel.Error, $"A {typeof(T).Name} could not be read. {e.Message}");
            return new();
        }
    }
}
