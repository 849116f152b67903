namespace Vantoq.Common;

/// <summary>What the callback hears after the server has done a command (Done) or refused it (Refused). RefusedNote is for the log.</summary>
public readonly record struct Command(string Done, string RefusedNote, string Refused)
{
    public static readonly Command Add = new("successfully added!", "Could not add:", "Error: Could not add");
    public static readonly Command Edit = new("successfully edited!", "Could not edit:", "Error: Could not edit");
    public static readonly Command Delete = new("successfully deleted!", "Could not delet:", "Error: Could not delet");
}
