namespace Vantoq.Wire;

/// <summary>
/// A teacher or supervisor and one of his classes (<see cref="AdministrationEndpoints.Staff"/>). Somebody with three classes has three rows.
/// </summary>
public sealed class StaffRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public int Avatar => NumberAt(1);
    public string ClassName => TextAt(2);
    public string Username => TextAt(3);
    public string Name => TextAt(4);
    public bool IsActive => FlagAt(5);
    public string Grade => TextAt(8);
}
