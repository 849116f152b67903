namespace Vantoq.Wire;

/// <summary>
/// A class of the user's school (<see cref="AdministrationEndpoints.Classes"/>, <see cref="AdministrationEndpoints.ClassesWithPupilCounts"/>,
/// <see cref="EventEndpoints.ClassesToInvite"/>, <see cref="LevelEndpoints.Leaderboard"/>).
/// </summary>
public sealed class ClassRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public string Name => TextAt(1);
    public string Grade => TextAt(2);
    public bool IsActive => FlagAt(3);

    /// <summary>
    /// Whether the class already has a teacher, or a supervisor if the request was about supervisors. Only
    /// <see cref="AdministrationEndpoints.Classes"/> sends this column.
    /// </summary>
    public bool IsAssigned => FlagAt(4);

    /// <summary>The number of active pupils. Only <see cref="AdministrationEndpoints.ClassesWithPupilCounts"/> sends this column.</summary>
    public int PupilCount => NumberAt(4);

    /// <summary>The number of active teachers. Only <see cref="AdministrationEndpoints.ClassesWithTeacherCounts"/> sends this column.</summary>
    public int TeacherCount => NumberAt(5);
}
