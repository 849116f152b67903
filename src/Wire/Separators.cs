namespace Vantoq.Wire;

/// <summary>The texts that separate rows and fields in requests and replies, and the names of HTTP headers.</summary>
public static class Separators
{
    /// <summary>Separates the rows of a reply. It is a backslash and the letter n, not a line feed.</summary>
    public const string Row = @"\n";
    public const string Field = "$#@(_fields_separator_*&%^";
    public const string NameValue = "$#@(_field_name_value_separator_*&%^";

    /// <summary>Separates the fields of an account record that the program sends.</summary>
    public const string RecordField = "__#__";

    /// <summary>Separates a field's name from its value in an account record that the program sends.</summary>
    public const string RecordNameValue = "__^__";

    /// <summary>
    /// An invisible character. The sender puts it into users' texts that could be mistaken for an error or a separator, and the receiver removes it.
    /// </summary>
    public const string WordJoiner = "\u2060";

    /// <summary>Separates the steps of a worked solution.</summary>
    public const string SolutionStep = "&StepsSplitter&";

    /// <summary>The HTTP header with the session token, in requests and in replies.</summary>
    public const string SessionHeader = "X-Session";

    /// <summary>The HTTP header with a secret by which the server recognises a computer.</summary>
    public const string ComputerHeader = "X-Computer";

    /// <summary>
    /// The HTTP header with the id of a request that changes data. A repeated request has the same id, so that the server doesn't execute it twice.
    /// </summary>
    public const string RequestIdHeader = "X-Request";
}
