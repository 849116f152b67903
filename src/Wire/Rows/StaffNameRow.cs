namespace Vantoq.Wire;

/// <summary>The name of a member of staff and of the school, in the language of the user who sends the request.</summary>
public sealed class StaffNameRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public const string Columns = "displayname,schoolname";

    public string Name => TextAt(0);
    public string SchoolName => TextAt(1);
}
