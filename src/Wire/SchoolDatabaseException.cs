namespace Vantoq.Wire;

/// <summary>The server can't use the school's database. The text with this key tells people what to do.</summary>
public sealed class SchoolDatabaseException(string textKey, string message, Exception? cause = null) : Exception(message, cause)
{
    public const string IsNewer = "SchoolIsNewer",
        IsBlocked = "SchoolIsBlocked",
        LacksKeys = "SchoolLacksKeys";
    public string TextKey => textKey;
}
