namespace Vantoq.Wire;

/// <summary>
/// A pupil in the administrator's list (<see cref="AdministrationEndpoints.Pupils"/>). The list begins with rows about the school's classes, which
/// have "-1" instead of a pupil's id.
/// </summary>
public sealed class SchoolPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public bool IsClass => Id == "-1";
    public string Id => TextAt(0);
    public string Name => TextAt(1);
    public string Username => TextAt(2);
    public int Avatar => NumberAt(3);
    public string ClassName => TextAt(4);
    public string ClassId => TextAt(5);
    public bool IsClassActive => FlagAt(6);
    public string Grade => TextAt(7);
    public bool IsActive => FlagAt(8);
}
