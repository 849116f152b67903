namespace Vantoq.Wire;

/// <summary>A class to which the user can give exams (<see cref="PupilEndpoints.ClassesOfStaff"/>).</summary>
public sealed class TaughtClassRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Grade => TextAt(0);
    public string Id => TextAt(1);
    public string Name => TextAt(2);
}
