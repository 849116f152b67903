using System.Xml;
using System.Xml.Linq;

namespace Vantoq.Common;

public static partial class AS_Methods
{
    /// <summary>Creates an account record with empty fields, for registering a new account.</summary>
    public static AS_AccountInfo prepareAccountInfo() =>
        new()
        {
            fields =
            [
                new("id", type: AS_MySQLFieldType.Int, mustBeUnique: true, isRequired: true),
                new("username", mustBeUnique: true, isRequired: true),
                new("password", isRequired: true),
                new("email", mustBeUnique: true, isRequired: true),
                new("isactive", type: AS_MySQLFieldType.Bool, isRequired: true),
                new("acctype", type: AS_MySQLFieldType.Int, isRequired: true),
                new("country", type: AS_MySQLFieldType.Int, isRequired: true),
                new("custominfo"),
            ],
        };

    /// <summary>Reads an account record from a server's reply.</summary>
    public static AS_AccountInfo ToAccountInfo(string text) =>
        new()
        {
            fields =
            [
                .. text.Replace(Separators.WordJoiner, "")
                    .Split(fieldsSeparator, StringSplitOptions.RemoveEmptyEntries)
                    .Select(entry =>
                        entry.Split(fieldNameValueSeparator) is [var name, var value, var type, var unique, var required, ..]
                            ? new AS_MySQLField(name, value, AS_MySQLFieldHelper.GetEnumType(type), IsTrue(unique), IsTrue(required))
                            : throw new FormatException("A field of an account record has fewer than five parts.")
                    ),
            ],
        };

    static bool IsTrue(string text) => text.Equals("true", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Converts an account record to text for a request. Returns null if a value contains a separator, or if checkForOmmit is true and a required
    /// field is empty.
    /// </summary>
    public static string? AccInfoToString(AS_AccountInfo accInfo, bool checkForOmmit)
    {
        foreach (var field in accInfo.fields)
        {
            var problem =
                checkForOmmit && field.isRequired && field.stringValue == "" ? " field can not be empty!"
                : field.stringValue.Contains(regSeparator) || field.stringValue.Contains(regValueSeparator) ? " field holds a separator!"
                : null;
            if (problem == null)
                continue;
            Log(nameof(AS_Methods), LogLevel.Error, "Failed to serialize AccountInfo - " + field.name + problem);
            return null;
        }
        return string.Join(regSeparator, accInfo.fields.Select(f => f.name + regValueSeparator + f.stringValue));
    }

    public static string XmlSerializeToString(AS_CustomInfo info)
    {
        using var writer = new StringWriter();
        info.ToXml().Save(writer);
        return writer.ToString();
    }

    /// <summary>Reads an account's additional data from XML. An invalid text gives the default data, so that it doesn't prevent the login.</summary>
    public static AS_CustomInfo XmlDeserializeFromString(string objectData)
    {
        if (objectData == "")
            return new();
        try
        {
            return AS_CustomInfo.FromXml(XElement.Parse(objectData));
        }
        catch (Exception e) when (e is XmlException or FormatException or OverflowException or ArgumentException)
        {
            Log(nameof(AS_Methods), LogLevel.Error, $"The custom info could not be read. {e.Message}");
            return new();
        }
    }
}
