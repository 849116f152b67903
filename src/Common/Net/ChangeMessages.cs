namespace Vantoq.Common;

/// <summary>
/// The messages for the result of a request that changes data. After a success, the callback and the log get the same message. After a refusal, the
/// log gets <paramref name="RefusalLogText"/>, and the callback <paramref name="Refusal"/>, unless the request has refusal messages of its own.
/// </summary>
public readonly record struct ChangeMessages(string Success, string RefusalLogText, string Refusal)
{
    public static readonly ChangeMessages Add = new("successfully added!", "Could not add:", "Error: Could not add");
    public static readonly ChangeMessages Edit = new("successfully edited!", "Could not edit:", "Error: Could not edit");
    public static readonly ChangeMessages Delete = new("successfully deleted!", "Could not delet:", "Error: Could not delet");
}
