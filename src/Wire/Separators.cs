namespace Vantoq.Wire;

/// <summary>What separates the parts of requests and replies.</summary>
public static class Separators
{
    /// <summary>Between the rows of a reply: a backslash and the letter n, not a line feed.</summary>
    public const string Row = @"\n";
    public const string Field = "$#@(_fields_separator_*&%^";
    public const string NameValue = "$#@(_field_name_value_separator_*&%^";

    /// <summary>Between the fields of an account record that the program sends.</summary>
    public const string RecordField = "__#__";
    public const string RecordValue = "__^__";

    /// <summary>An unseen sign inside people's own texts, where they could be taken for a failure or a separator. Program and server take it out of what they read.</summary>
    public const string Joiner = "\u2060";

    /// <summary>Between the steps of a worked solution.</summary>
    public const string SolutionStep = "&StepsSplitter&";

    /// <summary>The header that carries the session token both ways.</summary>
    public const string SessionHeader = "X-Session";

    /// <summary>The header by which the server knows a computer again.</summary>
    public const string ComputerHeader = "X-Computer";

    /// <summary>The header with the number of a request that changes something. It is the same when the request is sent again.</summary>
    public const string NumberHeader = "X-Request";
}
