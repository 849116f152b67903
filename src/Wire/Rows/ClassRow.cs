namespace Vantoq.Wire;

/// <summary>A class of the administrator's school (<see cref="AdministrationEndpoints.Classes"/>, <see cref="AdministrationEndpoints.AllClasses"/>).</summary>
public sealed class ClassRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public string Name => Text(1);
    public string Grade => Text(2);
    public bool IsActive => Flag(3);

    /// <summary>Only in <see cref="AdministrationEndpoints.Classes"/>: a teacher, or a supervisor if these were asked for, has the class already.</summary>
    public bool IsFollowed => Flag(4);

    /// <summary>Only in <see cref="AdministrationEndpoints.AllClasses"/>.</summary>
    public int Pupils => Number(4);

    /// <summary>In the count of teachers (<see cref="AdministrationEndpoints.TeachersOfClasses"/>).</summary>
    public int Teachers => Number(5);
}
