namespace Vantoq.Wire;

/// <summary>A pupil in the administrator's list, or one of the classes that come before them (<see cref="AdministrationEndpoints.Pupils"/>).</summary>
public sealed class SchoolPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public bool IsClass => Id == "-1";
    public string Id => Text(0);
    public string Name => Text(1);
    public string Username => Text(2);
    public int Avatar => Number(3);
    public string ClassName => Text(4);
    public string Class => Text(5);
    public bool ClassIsActive => Flag(6);
    public string Grade => Text(7);
    public bool IsActive => Flag(8);
}
