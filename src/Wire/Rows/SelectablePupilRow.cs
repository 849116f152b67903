namespace Vantoq.Wire;

/// <summary>A pupil whom a teacher can choose for an exam (<see cref="PupilEndpoints.PupilsOfTeacher"/>).</summary>
public sealed class SelectablePupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public string Name => TextAt(1);
    public string ClassId => TextAt(2);
    public string ClassName => TextAt(3);
    public int MasteryLevel => NumberAt(4);
    public string MasteryLevelName => TextAt(5);
    public int Avatar => NumberAt(6);
}
