namespace Vantoq.Common;

public static class AS_MySQLFieldHelper
{
    public static AS_MySQLFieldType GetEnumType(string mySQLType) =>
        Enum.GetValues<AS_MySQLFieldType>().FirstOrDefault(t => mySQLType.Contains(t.ToString(), StringComparison.OrdinalIgnoreCase));

    /// <summary>Checks the values of an account's fields. Returns false and an error message about the first invalid value.</summary>
    public static bool CheckMySQLFields(List<AS_MySQLField> fields, ref string errorMessage)
    {
        foreach (var field in fields)
        {
            if (field.name.ToLowerInvariant() is "id" or "isactive" or "custominfo" || FindProblem(field) is not { } problem)
                continue;
            errorMessage = AS_Methods.UppercaseFirst(field.name) + problem;
            return false;
        }
        return true;
    }

    static string? FindProblem(AS_MySQLField field)
    {
        var value = field.stringValue;
        if (value == "")
            return field.isRequired ? " can not be empty!" : null;
        return field.type switch
        {
            AS_MySQLFieldType.Bool when !(int.TryParse(value, NumberText.Culture, out var flag) && flag is 0 or 1) =>
                " must be either 0 or 1",
            AS_MySQLFieldType.Int when !int.TryParse(value, NumberText.Culture, out _) =>
                " must be a natural number (1, 2, 5, 10, 1439, .. )!",
            AS_MySQLFieldType.Float when !float.TryParse(value, NumberText.Culture, out _) => " must be a real number (1.2345, 3.14, .. )!",
            AS_MySQLFieldType.Double when !double.TryParse(value, NumberText.Culture, out _) =>
                " must be a real number in scientific format: 1.2345E+123 !",
            _ => null,
        };
    }
}
