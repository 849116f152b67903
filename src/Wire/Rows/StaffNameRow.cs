namespace Vantoq.Wire;

/// <summary>What somebody who works at a school is called, and the school, in the language of whoever asks.</summary>
public sealed class StaffNameRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public const string Columns = "displayname,schoolname";

    public string Name => Text(0);
    public string School => Text(1);
}
