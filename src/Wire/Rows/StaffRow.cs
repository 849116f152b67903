namespace Vantoq.Wire;

/// <summary>A teacher or supervisor with one of the classes that they follow, if any (<see cref="AdministrationEndpoints.Staff"/>).</summary>
public sealed class StaffRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public int Avatar => Number(1);
    public string ClassName => Text(2);
    public string Username => Text(3);
    public string Name => Text(4);
    public bool IsActive => Flag(5);
    public string Grade => Text(8);
}
