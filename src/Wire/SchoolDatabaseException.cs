namespace Vantoq.Wire;

/// <summary>Thrown if the server can't use the school's database. <see cref="TextKey"/> is the key of a text that tells users what to do.</summary>
public sealed class SchoolDatabaseException(string textKey, string message, Exception? cause = null) : Exception(message, cause)
{
    public const string IsNewer = "SchoolIsNewer",
        IsBlocked = "SchoolIsBlocked",
        LacksKeys = "SchoolLacksKeys";
    public string TextKey => textKey;
}
